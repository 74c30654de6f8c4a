/*
 * Fills the config with story, daily and timed dungeons, shop products, and the events and reward
 * steps tied to charging, levelling or ranking. LoadDungeonProductAndEventTables calls the other
 * loaders, which share data and config and follow one pattern: make the parent, fill its list,
 * then match child rows to it by key. MountTierList, ContinentList and ActualTraining aren't made
 * here and must exist beforehand. Modes and events that occur once are single objects with lists
 * of their own, while dungeons and products are tables. Events missing from the data are passed
 * over, and some rewards are left out for the viewer.
 */
namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadDungeonProductAndEventTables()
    {
        // The tiers come from an earlier step; only their levels are added here, matched by tier.
        Attach(data.mountTierLevels, row => row.tier, config.MountTierList, (tier, row) => tier.MountTierLevelList.Add(new(row)));
        LoadStoryDungeons();
        LoadDailyDungeons();
        LoadTimedModes();

        config.InAppProductList = Build(data.inAppProducts, row => new InAppProduct(row));
        // Prices are added to the product objects in the list built just above, so that list must
        // not be rebuilt afterwards.
        Attach(
            data.inAppProductPrices, row => row.inAppProductId, config.InAppProductList,
            (product, row) => product.InAppProductPriceList.Add(new(row)));
        LoadNewServerEvents();
        LoadRewardSteps();

        // Adds to the ActualTraining object that is already in the config, so the step that
        // creates it has to run first and must not replace it later.
        Fill(config.ActualTraining.ActualTrainingAdditionalEnterList, data.actualTrainingAdditionalEnters, row => new(row));
        config.StoryDungeonAdditionalEnterList = Build(data.storyDungeonAdditionalEnters, row => new StoryDungeonAdditionalEnter(row));
        config.HelpEntryList = Build(data.helpEntries, row => new HelpEntry(row));
        LoadRewardCards();
        LoadSpecialEvents();
    }

    void LoadStoryDungeons()
    {
        // Holds the dungeons of all continents in one table, so that the rows below, which carry a
        // storyDungeonId but no continent, can find theirs. It's gone after this method; the
        // continents keep the dungeons.
        var dungeons = new Table<StoryDungeon>();
        Attach(data.storyDungeons, row => row.continentId, config.ContinentList, (continent, row) =>
        {
            // The dungeon is added here first and then read back as the last element, which puts
            // the same object into both lists. Difficulties attached through the local table
            // therefore show up under the continent.
            dungeons.Add(new(row));
            continent.StoryDungeonList.Add(dungeons[^1]);
        });
        config.StoryDungeonClearGradeList = Build(data.storyDungeonClearGrades, row => new StoryDungeonClearGrade(row));
        Attach(
            data.storyDungeonDifficulties, row => row.storyDungeonId, dungeons,
            (dungeon, row) => dungeon.StoryDungeonDifficultyList.Add(new(row)));
        // Needs the difficulties from the call above, since it searches them as parents. A row
        // with storyDungeonId 5 and difficulty 2 goes to difficulty 2 of dungeon 5, not to the
        // same difficulty of another dungeon.
        Attach(
            data.storyDungeonAvailableRewards, row => (row.storyDungeonId, row.difficulty),
            dungeons.SelectMany(dungeon => dungeon.StoryDungeonDifficultyList),
            difficulty => (difficulty.StoryDungeonId, difficulty.Difficulty),
            (difficulty, row) => difficulty.StoryDungeonAvailableRewardList.Add(new(row.rewardNo, row.itemId)));
        Attach(
            data.storyDungeonObstacles, row => row.storyDungeonId, dungeons,
            (dungeon, row) => dungeon.StoryDungeonObstacleList.Add(new(row)));
    }

    void LoadDailyDungeons()
    {
        // Three levels are built from the top down: dungeons, then their difficulties, then the
        // rewards of a difficulty. In another order the children would find no parent.
        config.ExpDungeonList = Build(data.expDungeons, row => new ExpDungeon(row));
        Attach(
            data.expDungeonDifficulties, row => row.expDungeonId, config.ExpDungeonList,
            (dungeon, row) => dungeon.ExpDungeonDifficultyList.Add(new(row)));
        // Here the second half of the key is called tradition in the rows as well as on the
        // difficulty objects, unlike in the story dungeons, which use difficulty.
        Attach(
            data.expDungeonAvailableRewards, row => (row.expDungeonId, row.tradition),
            config.ExpDungeonList.SelectMany(dungeon => dungeon.ExpDungeonDifficultyList),
            difficulty => (difficulty.ExpDungeonId, difficulty.Tradition),
            (difficulty, row) => difficulty.ExpDungeonAvailableRewardList.Add(new(row.rewardNo, row.itemId)));
        config.ExpDungeonClearGradeList = Build(data.expDungeonClearGrades, row => new ExpDungeonClearGrade(row));

        // Gold dungeons repeat the steps of the exp dungeons with their own tables, but have no
        // clear grades in this method.
        config.GoldDungeonList = Build(data.goldDungeons, row => new GoldDungeon(row));
        Attach(
            data.goldDungeonDifficulties, row => row.goldDungeonId, config.GoldDungeonList,
            (dungeon, row) => dungeon.GoldDungeonDifficultyList.Add(new(row)));
        Attach(
            data.goldDungeonAvailableRewards, row => (row.goldDungeonId, row.tradition),
            config.GoldDungeonList.SelectMany(dungeon => dungeon.GoldDungeonDifficultyList),
            difficulty => (difficulty.GoldDungeonId, difficulty.Tradition),
            (difficulty, row) => difficulty.GoldDungeonAvailableRewardList.Add(new(row.rewardNo, row.itemId)));
    }

    void LoadTimedModes()
    {
        // A mode is one object, so its rows need no parent key: all of them go straight into its
        // lists. The object is made anew on each load, and the local points to the one in the
        // config.
        var tomb = config.DararTomb = new(data.dararTomb);
        Fill(tomb.DararTombDifficultyList, data.dararTombDifficulties, row => new(row));
        Fill(tomb.DararTombAvailableRewardList, data.dararTombAvailableRewards, row => new(row.tradition, row.isAdvanced, row.rewardNo, row.itemId));
        Fill(tomb.OpenScheduleList, data.dararTombOpenSchedules, row => new(row.scheduleId, row.openTime));

        var boss = config.BossAnnihilation = new(data.bossAnnihilation);
        Fill(boss.BossAnnihilationDifficultyList, data.bossAnnihilationDifficulties, row => new(row));
        // The boss rows pass a fixed false where those of the tomb and the ship pass isAdvanced.
        Fill(boss.BossAnnihilationAvailableRewardList, data.bossAnnihilationAvailableRewards, row => new(row.tradition, false, row.rewardNo, row.itemId));
        Fill(boss.OpenScheduleList, data.bossAnnihilationOpenSchedules, row => new(row.scheduleId, row.openTime));

        var ship = config.TradeShip = new(data.tradeShip);
        Fill(ship.TradeShipDifficultyList, data.tradeShipDifficulties, row => new(row));
        Fill(ship.TradeShipAvailableRewardList, data.tradeShipAvailableRewards, row => new(row.tradition, row.isAdvanced, row.rewardNo, row.itemId));
        Fill(ship.TradeShipObstacleList, data.tradeShipObstacles, row => new(row));
        Fill(ship.TradeShipStepList, data.tradeShipSteps, row => new(row));
        Fill(ship.OpenScheduleList, data.tradeShipOpenSchedules, row => new(row.scheduleId, row.openTime));
        Fill(ship.TradeShipObjectList, data.tradeShipObjects, row => new(row));
    }

    /// <summary>Events that the data lacks stay as an earlier load left them.</summary>
    void LoadNewServerEvents()
    {
        // The null check covers the whole event. Without the event object, its entry and reward
        // rows aren't read either.
        if (data.levelUpMasterEvent != null)
        {
            // The assignment's value is the new event itself, so this stores it in the config and
            // takes its still unfilled entry list in one go.
            var entries = (config.LevelUpMasterEvent = new(data.levelUpMasterEvent)).LevelUpMasterEventEntryList;
            Fill(entries, data.levelUpMasterEventEntries, row => new(row));
            // Runs after Fill, because a reward is added to the entry with its entryId. The key of
            // an entry is given explicitly as EntryId.
            AttachKnown(
                data.levelUpMasterEventEntryRewards, row => row.entryId, entries, entry => entry.EntryId,
                (entry, row) => entry.RewardList.Add(new(row.rewardNo, row.itemId, row.count)));
        }
        if (data.bossSlayerEvent != null)
        {
            // This event and the next two have the same shape: a ranking carries its own threshold
            // and rewards. The threshold is a kill count here, and an amount of UnOwnDia charged
            // or consumed in the others.
            var rankings = (config.BossSlayerEvent = new(data.bossSlayerEvent)).RankingList;
            Fill(rankings, data.bossSlayerEventRankings, row => new(row.ranking, row.minKillCount));
            // Matched by ranking: two reward rows with ranking 1 both land in the RewardList of
            // ranking 1.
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
            // Rankings and entries are two independent lists here. No reward rows are matched to
            // them, so their order doesn't matter.
            var cashback = config.SuperCashbackEvent = new(data.superCashbackEvent);
            Fill(cashback.SuperCashbackEventRankingList, data.superCashbackEventRankings, row => new(row));
            Fill(cashback.SuperCashbackEventEntryList, data.superCashbackEventEntries, row => new(row));
        }
    }

    /// <summary>
    /// Four sets of steps, each matched against its own list only. An entryId of 1 can therefore
    /// occur in all four without mixing up their rewards.
    /// </summary>
    void LoadRewardSteps()
    {
        config.ContinuationChargeEntryList = Build(data.continuationChargeEntries, row => new ContinuationChargeEntry(row));
        // The list must be complete before its rewards are attached, and the same holds for the
        // three pairs below.
        AttachKnown(
            data.continuationChargeEntryRewards, row => row.entryId, config.ContinuationChargeEntryList,
            (entry, row) => entry.RewardList.Add(new(row.rewardNo, row.itemId, row.count)));
        config.DailyChargeEntryList = Build(data.dailyChargeEntries, row => new DailyChargeEntry(row));
        AttachKnown(
            data.dailyChargeEntryRewards, row => row.entryId, config.DailyChargeEntryList,
            (entry, row) => entry.RewardList.Add(new(row.rewardNo, row.itemId, row.count)));
        config.AccumulateChargeEntryList = Build(data.accumulateChargeEntries, row => new AccumulateChargeEntry(row));
        AttachKnown(
            data.accumulateChargeEntryRewards, row => row.entryId, config.AccumulateChargeEntryList,
            (entry, row) => entry.RewardList.Add(new(row.rewardNo, row.itemId, row.count)));
        config.AccumulateConsumeEntryList = Build(data.accumulateConsumeEntries, row => new AccumulateConsumeEntry(row));
        AttachKnown(
            data.accumulateConsumeEntryRewards, row => row.entryId, config.AccumulateConsumeEntryList,
            (entry, row) => entry.RewardList.Add(new(row.rewardNo, row.itemId, row.count)));
    }

    void LoadRewardCards()
    {
        // Made without a row of its own; the event consists of the rewards filled in below.
        config.Day30RewardEvent = new();
        Fill(config.Day30RewardEvent.Day30RewardList, data.day30Rewards, row => new(row));
        // Leaves this method only, so LoadSpecialEvents still runs for the viewer. The dia
        // rewards, the 180-day event and the daily benefit products aren't loaded then.
        if (isForViewer) return;
        config.Day30DiaRewardEvent = new();
        Fill(config.Day30DiaRewardEvent.Day30DiaRewardList, data.day30DiaRewards, row => new(row));
        // Takes a single object from the data and has no rows to fill in, unlike the two events
        // before it.
        config.Day180RewardEvent = new(data.day180Reward);
        config.DailyBenefitProductList = Build(data.dailyBenefitProducts, row => new DailyBenefitProduct(row));
        // Several rows may share a productId, for instance one for each day; they all join the
        // list of that product.
        Attach(
            data.dailyBenefitProductRewards, row => row.productId, config.DailyBenefitProductList,
            (product, row) => product.DailyBenefitProductRewardList.Add(new(row.day, row.itemId, row.itemCount, row.itemOwned)));
    }

    /// <inheritdoc cref="LoadNewServerEvents"/>
    void LoadSpecialEvents()
    {
        // As each event has its own check, one that is missing doesn't hold up those below it.
        if (data.firstChargeEvent != null)
        {
            config.FirstChargeEvent = new(data.firstChargeEvent);
            Fill(config.FirstChargeEvent.FirstChargeEventRewardList, data.firstChargeEventRewards, row => new(row));
        }
        if (data.levelUpPackageEvent != null)
        {
            config.LevelUpPackageEvent = new(data.levelUpPackageEvent);
            // The object must be new before its list is filled, as the rows go into the list of
            // the event just stored.
            Fill(
                config.LevelUpPackageEvent.EntryList, data.levelUpPackageEventEntries,
                row => new(row.entryId, row.requiredHeroLevel, row.moneyType, row.amount));
        }
        if (data.levelUpPackageEvent2 != null)
        {
            config.LevelUpPackageEvent2 = new(data.levelUpPackageEvent2);
            // Entries of this event also carry an item and its count, which those of the first and
            // third don't.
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
            // The viewer gets the entries but not the winners' rewards. This ends the whole
            // method, though only when the event is present, so a step added after this block
            // would run for the viewer in one case and not in the other.
            if (isForViewer) return;
            Fill(
                config.DungeonKingEvent.DungeonKingEventWinnerRewardList, data.dungeonKingEventWinnerRewards,
                row => new(row.rewardNo, row.itemId, row.count, row.owned));
        }
    }
}
