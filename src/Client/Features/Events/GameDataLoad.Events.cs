/*
 * Builds the event part of config from the rows in data. New-server and special events are
 * replaced one at a time, each only if its own row is present, while the event list, the
 * new-server rewards, the sharing event and the limited pick events are set anew at each call.
 * Parents are built first and child rows are then hung onto them by a shared key. None of these
 * methods reads what another one writes, so they don't depend on an order among themselves.
 */
namespace Zererizoz.Client;

partial class GameDataLoad
{
    /// <summary>Events that the data lacks stay as an earlier load left them.</summary>
    void LoadNewServerEvents()
    {
        if (data.levelUpMasterEvent != null)
        {
            // The new event replaces the old one in config at once, and entries is the list inside
            // it. Filling entries therefore fills the event itself.
            var entries = (config.LevelUpMasterEvent = new(data.levelUpMasterEvent)).LevelUpMasterEventEntryList;
            Fill(entries, data.levelUpMasterEventEntries, row => new(row));
            // Needs the filled list: a reward row finds its entry by comparing entryId with
            // EntryId.
            AttachKnown(
                data.levelUpMasterEventEntryRewards, row => row.entryId, entries, entry => entry.EntryId,
                (entry, row) => entry.RewardList.Add(new(row.rewardNo, row.itemId, row.count)));
        }
        if (data.bossSlayerEvent != null)
        {
            var rankings = (config.BossSlayerEvent = new(data.bossSlayerEvent)).RankingList;
            // The rankings of the three races share a shape: a place and the least amount it
            // takes, here kills, further down the diamonds charged or consumed.
            Fill(rankings, data.bossSlayerEventRankings, row => new(row.ranking, row.minKillCount));
            // Rewards are matched by the ranking number and not by position, so a row with ranking
            // 2 goes to the element whose Ranking is 2.
            AttachKnown(
                data.bossSlayerEventRankingRewards, row => row.ranking, rankings, ranking => ranking.Ranking,
                (ranking, row) => ranking.RewardList.Add(new(row.rewardNo, row.itemId, row.count)));
        }
        if (data.chargeMasterEvent != null)
        {
            var rankings = (config.ChargeMasterEvent = new(data.chargeMasterEvent)).RankingList;
            Fill(rankings, data.chargeMasterEventRankings, row => new(row.ranking, row.minChargeUnOwnDia));
            AttachKnown(
                data.chargeMasterEventRankingRewards, row => row.ranking, rankings, ranking => ranking.Ranking,
                (ranking, row) => ranking.RewardList.Add(new(row.rewardNo, row.itemId, row.count)));
        }
        if (data.consumeMasterEvent != null)
        {
            var rankings = (config.ConsumeMasterEvent = new(data.consumeMasterEvent)).RankingList;
            Fill(rankings, data.consumeMasterEventRankings, row => new(row.ranking, row.minConsumeUnOwnDia));
            AttachKnown(
                data.consumeMasterEventRankingRewards, row => row.ranking, rankings, ranking => ranking.Ranking,
                (ranking, row) => ranking.RewardList.Add(new(row.rewardNo, row.itemId, row.count)));
        }
        if (data.superCashbackEvent != null)
        {
            // Rankings and entries are two independent lists here, and no reward rows are attached
            // to either.
            var cashback = config.SuperCashbackEvent = new(data.superCashbackEvent);
            Fill(cashback.SuperCashbackEventRankingList, data.superCashbackEventRankings, row => new(row));
            Fill(cashback.SuperCashbackEventEntryList, data.superCashbackEventEntries, row => new(row));
        }
    }

    /// <inheritdoc cref="LoadNewServerEvents"/>
    void LoadSpecialEvents()
    {
        if (data.firstChargeEvent != null)
        {
            config.FirstChargeEvent = new(data.firstChargeEvent);
            Fill(config.FirstChargeEvent.FirstChargeEventRewardList, data.firstChargeEventRewards, row => new(row));
        }
        if (data.levelUpPackageEvent != null)
        {
            config.LevelUpPackageEvent = new(data.levelUpPackageEvent);
            Fill(
                config.LevelUpPackageEvent.EntryList, data.levelUpPackageEventEntries,
                row => new(row.entryId, row.requiredHeroLevel, row.moneyType, row.amount));
        }
        if (data.levelUpPackageEvent2 != null)
        {
            config.LevelUpPackageEvent2 = new(data.levelUpPackageEvent2);
            // Entries of this package also carry an item and its count, which those of the first
            // and third package lack.
            Fill(
                config.LevelUpPackageEvent2.EntryList, data.levelUpPackageEvent2Entries,
                row => new(row.entryId, row.requiredHeroLevel, row.moneyType, row.amount, row.itemId, row.itemCount));
        }
        if (data.levelUpPackageEvent3 != null)
        {
            config.LevelUpPackageEvent3 = new(data.levelUpPackageEvent3);
            Fill(
                config.LevelUpPackageEvent3.EntryList, data.levelUpPackageEvent3Entries,
                row => new(row.entryId, row.requiredHeroLevel, row.moneyType, row.amount));
        }
        if (data.dungeonKingEvent != null)
        {
            config.DungeonKingEvent = new(data.dungeonKingEvent);
            Fill(config.DungeonKingEvent.DungeonKingEventEntryList, data.dungeonKingEventEntries, row => new(row));
            // Leaves the whole method, so for a viewer the list of winner rewards isn't filled.
            // Code for another event has to go above this block, or a viewer's load would skip it.
            if (isForViewer) return;
            Fill(
                config.DungeonKingEvent.DungeonKingEventWinnerRewardList, data.dungeonKingEventWinnerRewards,
                row => new(row.rewardNo, row.itemId, row.count, row.owned));
        }
    }

    void LoadEventList()
    {
        config.EventList = Build(data.eventLists, row => new Event(row));
        // Sorts the list in place by SortNo; the order of the rows in the data doesn't decide.
        config.EventList.Sort(entry => entry.SortNo);
    }

    void LoadNewServerRewards() =>
        config.NewServerEventRewardEntryList = Build(data.newServerEventRewardEntries, row => new NewServerEventRewardEntry(row));

    /// <summary>Only one event counts: the first one that runs now, by the device's clock.</summary>
    void LoadSharingEvent()
    {
        // Read once, so that the rows are compared with the same moment.
        var now = Clock.DeviceTime.DateTime;
        // Both ends are included: an event from 10:00 to 12:00 still runs at exactly 12:00. If
        // several overlap, the one that stands first in the data wins.
        var running = Array.Find(data.sharingEvents, row => row.startTime <= now && now <= row.endTime);
        // The list holds one event or none, and is empty rather than null when nothing runs. It is
        // decided at loading, so an event that starts later is found only by another load.
        config.SharingEventList = running == null ? [] : [new(running)];
    }

    void LoadLimitedPickEvents()
    {
        // Must come before both calls below, which look up the parent events in this list by
        // eventId.
        config.LimitedPickEventList = Build(data.limitedPickEvents, row => new LimitedPickEvent(row));
        Attach(
            data.limitedPickEventEntries, row => row.eventId, config.LimitedPickEventList,
            (pick, row) => pick.LimitedPickEventEntryList.Add(new(row)));
        // Independent of the entries above: rewards hang on the event itself, not on one of its
        // entries.
        Attach(
            data.limitedPickEventRewards, row => row.eventId, config.LimitedPickEventList,
            (pick, row) => pick.LimitedPickEventRewardList.Add(new(row)));
    }
}
