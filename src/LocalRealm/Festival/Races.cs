/*
 * Ranks heroes by bosses slain, dia charged and dia spent, pays back part of a day's spending and
 * rewards levels. Scores grow in OnDeed: the ranked races add to the month's tally under the name
 * of a Race, the cashback to the day's. Rankings are not stored but worked out from these tallies
 * whenever they are needed, with residents among the heroes. Race holds what differs between the
 * ranked races, so that one Rank, FinalPlace and Reward serve all three. A claim looks for its
 * mark in a tally first and sets it only after its Deal has closed.
 */
namespace Zererizoz.LocalRealm;

/// <summary>The races of a new server: to levels, for bosses, charging and spending, and each day's cashback.</summary>
sealed class Races : Festivity
{
    /// <summary>
    /// NotHis is the answer to whatever the hero or the entry fails: too low a level, the wrong
    /// place, a reward already had or none left.
    /// </summary>
    const int Over = 101, Trading = 102, NotHis = 103, NoRoom = 104;
    /// <summary>
    /// Levels is a mark per entry in the month's tally; the two of the cashback lie in the day's.
    /// </summary>
    const string Levels = "LevelRaceRewards", Spent = "CashbackSpent", Repaid = "CashbackRepaid";

    /// <param name="Name">of its count in the month.</param>
    sealed record Race(string Name, int Turn, int[] Minimums, IEnumerable<(int Place, int ItemId, int Count)> Rewards)
    {
        /// <summary>
        /// The mark stands beside the score in the month's tally, for example BossRaceRewarded
        /// beside BossRace.
        /// </summary>
        public string Rewarded => $"{Name}Rewarded";
    }

    /// <summary>
    /// The minimums go to Rank as they are, and Rank wants more: with a minKillCount of 50, 50
    /// kills win no place and 51 do. The resident for that place has 51 too, but comes after a hero
    /// with the same score.
    /// </summary>
    Race Bosses => new("BossRace", 0, [.. Tables.bossSlayerEventRankings.Select(row => row.minKillCount)],
        Tables.bossSlayerEventRankingRewards.Select(row => (row.ranking, row.itemId, row.count)));

    /// <summary>
    /// The turn of 4 starts the row of residents at another one than the turn of 0 does for bosses.
    /// </summary>
    Race Charges => new("ChargeRace", 4, [.. Tables.chargeMasterEventRankings.Select(row => row.minChargeUnOwnDia)],
        Tables.chargeMasterEventRankingRewards.Select(row => (row.ranking, row.itemId, row.count)));

    Race Spending => new("SpendingRace", 8, [.. Tables.consumeMasterEventRankings.Select(row => row.minConsumeUnOwnDia)],
        Tables.consumeMasterEventRankingRewards.Select(row => (row.ranking, row.itemId, row.count)));

    /// <summary>The three ranked races have the same periods.</summary>
    WPDBossSlayerEvent Periods => Tables.bossSlayerEvent;

    /// <summary>
    /// Scores grow only in this period, and places count only in that of IsFinal.
    /// </summary>
    bool IsRunning => IsBetween(Periods.startTime, Periods.endTime);
    bool IsFinal => IsBetween(Periods.rewardStartTime, Periods.rewardEndTime);

    /// <summary>All races list their ranks in the same three fields.</summary>
    static T[] Listed<T>(IEnumerable<Standing> ranks) where T : PDPacketData, new() => [.. ranks.Select(one =>
        Alike<PDBossSlayerEventRankingInstance, T>.Of(new() { ranking = one.Place, accountHeroId = one.Hero.Id, name = one.Hero.Self.name }))];

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<LevelUpMasterEventInfoCommandBody, LevelUpMasterEventInfoResponseBody>((_, _) => new LevelUpMasterEventInfoResponseBody
        {
            rewardLogCounts = [.. Tables.levelUpMasterEventEntries.Select(step => new PDLevelUpMasterEventEntryRewardLogCount
            {
                entryId = step.entryId, rewardLogCount = Given(step),
            })],
        });
        commands.Play<LevelUpMasterEventEntryRewardReceiveCommandBody, LevelUpMasterEventEntryRewardReceiveResponseBody>(RewardLevel);
        commands.Play<BossSlayerEventInfoCommandBody, BossSlayerEventInfoResponseBody>((_, _) => new BossSlayerEventInfoResponseBody
        {
            isFinal = IsFinal,
            rankings = Listed<PDBossSlayerEventRankingInstance>(Rank(Bosses)),
        });
        commands.Play<BossSlayerEventRewardReceiveCommandBody, BossSlayerEventRewardReceiveResponseBody>((player, command) =>
            Reward(player, Bosses, command.ranking, changes => new BossSlayerEventRewardReceiveResponseBody { changedInventorySlots = changes }));
        commands.Play<ChargeMasterEventInfoCommandBody, ChargeMasterEventInfoResponseBody>((_, _) => new ChargeMasterEventInfoResponseBody
        {
            isFinal = IsFinal,
            rankings = Listed<PDChargeMasterEventRankingInstance>(Rank(Charges)),
        });
        commands.Play<ChargeMasterEventRewardReceiveCommandBody, ChargeMasterEventRewardReceiveResponseBody>((player, command) =>
            Reward(player, Charges, command.ranking, changes => new ChargeMasterEventRewardReceiveResponseBody { changedInventorySlots = changes }));
        commands.Play<ConsumeMasterEventInfoCommandBody, ConsumeMasterEventInfoResponseBody>((_, _) => new ConsumeMasterEventInfoResponseBody
        {
            isFinal = IsFinal,
            rankings = Listed<PDConsumeMasterEventRankingInstance>(Rank(Spending)),
        });
        commands.Play<ConsumeMasterEventRewardReceiveCommandBody, ConsumeMasterEventRewardReceiveResponseBody>((player, command) =>
            Reward(player, Spending, command.ranking, changes => new ConsumeMasterEventRewardReceiveResponseBody { changedInventorySlots = changes }));
        // The ranking listed is today's and still moves. The one that is paid is yesterday's,
        // which lastEntryId names; its day is over, so it is final.
        commands.Play<SuperCashbackEventInfoCommandBody, SuperCashbackEventInfoResponseBody>((_, _) => new SuperCashbackEventInfoResponseBody
        {
            entryId = EntryOf(daysAgo: 0), lastEntryId = EntryOf(daysAgo: 1), isLastRankingFinal = true,
            rankings = Listed<PDSuperCashbackEventRankingInstance>(RankDay(Realm.Today, daysAgo: 0)),
        });
        commands.Play<SuperCashbackEventRewardReceiveCommandBody, SuperCashbackEventRewardReceiveResponseBody>(Repay);
    }

    public override void OnDeed(Hero hero, Deed deed)
    {
        switch (deed)
        {
            case Deed.Slew { IsBoss: true } when IsRunning:
                Realm.ThisMonth(hero).Add(Bosses.Name, deed.Count);
                break;
            case Deed.Charged when IsRunning:
                Realm.ThisMonth(hero).Add(Charges.Name, deed.Count);
                break;
            // Dia spent in trade does not count, and of the rest only the tradeable part. The
            // day's sum grows on any day, as EntryOf decides later whether the day belongs to the
            // event; the month's sum grows only while the races run.
            case Deed.Spent { Currency: Currency.Dia, IsTrade: false, Tradeable: var spent }:
                Realm.Today(hero).Add(Spent, spent);
                if (IsRunning) Realm.ThisMonth(hero).Add(Spending.Name, spent);
                break;
        }
    }

    public override void OnMidnight(Player player)
    {
        // At midnight the day that has just ended is yesterday, which is the day Cashback reads.
        var (place, bonus) = Cashback(player.Hero);
        // The pattern keeps the entry id and at once tests that yesterday was a day of the event.
        // A hero without a place is told 0.
        if (EntryOf(daysAgo: 1) is var ended and > 0)
            player.Send(new SEBSuperCashbackEventRankingDeterminedEventBody { entryId = ended, ranking = place, cashbackBonusUnOwnDia = bonus });
        if (!IsFinal) return;
        player.Send(new SEBBossSlayerEventRankingDeterminedEventBody { ranking = FinalPlace(player.Hero, Bosses) });
        player.Send(new SEBChargeMasterEventRankingDeterminedEventBody { ranking = FinalPlace(player.Hero, Charges) });
        player.Send(new SEBConsumeMasterEventRankingDeterminedEventBody { ranking = FinalPlace(player.Hero, Spending) });
    }

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var (hero, counts) = (player.Hero, Realm.ThisMonth(player.Hero));
        // The races' marks are read from the month's tally, but that of the cashback from today's,
        // because yesterday's cashback can be claimed only today.
        entry.levelUpMasterEventEntryRewardLogs = [.. counts.All(Levels).Keys];
        (entry.bossSlayerEventRanking, entry.bossSlayerEventRewardReceived) = Result(Bosses);
        (entry.chargeMasterEventRanking, entry.chargeMasterEventRewardReceived) = Result(Charges);
        (entry.consumeMasterEventRanking, entry.consumeMasterEventRewardReceived) = Result(Spending);
        (entry.superCashbackEventEntryId, entry.superCashbackEventRewardReceived) = (EntryOf(daysAgo: 1), Realm.Today(hero)[Repaid] > 0);
        (entry.superCashbackEventRanking, entry.superCashbackEventCashbackBonusUnOwnDia) = Cashback(hero);

        (int, bool) Result(Race race) => (FinalPlace(hero, race), counts[race.Rewarded] > 0);
    }

    // --- Levels ---

    int Given(WPDLevelUpMasterEventEntry step) => Realm.Accounts.Heroes.Sum(hero => Realm.ThisMonth(hero)[Levels, step.entryId]);

    Reply<LevelUpMasterEventEntryRewardReceiveResponseBody> RewardLevel(Player player, LevelUpMasterEventEntryRewardReceiveCommandBody command)
    {
        var (hero, id) = (player.Hero, command.entryId);
        var step = Array.Find(Tables.levelUpMasterEventEntries, row => row.entryId == id);
        if (!IsBetween(Tables.levelUpMasterEvent.rewardStartTime, Tables.levelUpMasterEvent.rewardEndTime)) return Over;
        if (Realm.IsTrading(player)) return Trading;
        // The level must exceed the required one: for 50 the hero needs 51. The heroes' marks
        // added up are also the number given out, so with a limitCount of 100 the claim passes at
        // 99 and fails at 100.
        if (step == null || hero.TotalLevel <= step.requiredHeroLevel || Realm.ThisMonth(hero)[Levels, id] > 0 || Given(step) >= step.limitCount) return NotHis;
        var deal = new Deal(hero).Give(from row in Tables.levelUpMasterEventEntryRewards where row.entryId == id select new Stack(row.itemId, row.count));
        if (deal.Close() != null) return NoRoom;
        // The mark is set before the reply is built, so that the count sent there includes this
        // reward.
        Realm.ThisMonth(hero)[Levels, id] = 1;
        return new LevelUpMasterEventEntryRewardReceiveResponseBody { rewardLogCount = Given(step), changedInventorySlots = deal.Changes };
    }

    // --- Ranks ---

    List<Standing> Rank(Race race) => Rank(race.Minimums, hero => Realm.ThisMonth(hero)[race.Name], race.Turn);

    /// <summary>
    /// 0 stands both for no place and for any time outside the reward period.
    /// </summary>
    int FinalPlace(Hero hero, Race race) => IsFinal ? PlaceOf(hero, Rank(race)) : 0;

    Reply<TReply> Reward<TReply>(Player player, Race race, int place, Func<PDInventorySlot[], TReply> reply) where TReply : ResponseBody, new()
    {
        if (!IsFinal) return Over;
        if (Realm.IsTrading(player)) return Trading;
        // Asking for place 0 must fail on its own, since FinalPlace is 0 for a hero without a
        // place and the two would match.
        if (place < 1 || place != FinalPlace(player.Hero, race) || Realm.ThisMonth(player.Hero)[race.Rewarded] > 0) return NotHis;
        var deal = new Deal(player.Hero).Give(from row in race.Rewards where row.Place == place select new Stack(row.ItemId, row.Count));
        if (deal.Close() != null) return NoRoom;
        Realm.ThisMonth(player.Hero)[race.Rewarded] = 1;
        // The caller's function only wraps the changed slots in the reply type of its race, and
        // runs only on success.
        return reply(deal.Changes);
    }

    // --- Cashback ---

    /// <returns>0 for a day outside the event.</returns>
    int EntryOf(int daysAgo) =>
        Array.Find(Tables.superCashbackEventEntries, row => Season.Read(row.eventDate).Date == Today.AddDays(-daysAgo))?.entryId ?? 0;

    /// <summary>
    /// The minimum falls by 100 with each ranking: 1,000 for the first, 900 for the second, 100 for
    /// the tenth. As Rank wants more, the first place takes 1,001 dia. The tally and daysAgo must
    /// mean the same day, for daysAgo only picks the entry that turns the residents.
    /// </summary>
    List<Standing> RankDay(Func<Hero, Tally> day, int daysAgo) =>
        Rank([.. Tables.superCashbackEventRankings.Select(row => 1_100 - row.ranking * 100)], hero => day(hero)[Spent], turn: EntryOf(daysAgo));

    /// <summary>What the hero has earned yesterday.</summary>
    (int Place, int Bonus) Cashback(Hero hero) =>
        EntryOf(daysAgo: 1) > 0 && RankDay(Realm.Yesterday, daysAgo: 1).Find(one => one.Hero == hero) is { } own
            ? (own.Place, (int)(own.Score * Tables.superCashbackEventRankings[own.Place - 1].cashbackRate)) : (0, 0);

    Reply<SuperCashbackEventRewardReceiveResponseBody> Repay(Player player, SuperCashbackEventRewardReceiveCommandBody command)
    {
        // The bonus is the dia spent times the rate of the place, cut to a whole number: 1,001 at
        // a rate of 0.5 gives 500. No period needs checking here, as place is 0 if yesterday was
        // not a day of the event.
        var (place, bonus) = Cashback(player.Hero);
        if (place == 0 || place != command.ranking || Realm.Today(player.Hero)[Repaid] > 0) return NotHis;
        if (new Deal(player.Hero).Give(Currency.Dia, bonus, isBound: false).Close() != null) return NoRoom;
        // The mark is in today's tally although the spending was yesterday's, and the test above
        // looks for it there.
        Realm.Today(player.Hero)[Repaid] = 1;
        return new SuperCashbackEventRewardReceiveResponseBody { dia = player.Hero.Self.dia };
    }
}
