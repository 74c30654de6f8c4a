/*
 * Copies the state of events, reward cards, offers and passes from the login response into Config
 * and Hero, and sends the requests that follow from it. Rank, SetRewarded and Continue hold the
 * steps that several events share. Entries are looked up by id, and an event or entry that isn't
 * found is skipped, mostly through null-conditional access. Remaining times are added to now, the
 * clock reading the whole loader shares.
 */
namespace Zererizoz.Client;

// Events, offers and purchases. Game data comes without the events that aren't on.
partial class HeroLoginLoad
{
    void LoadRankingEvents()
    {
        // The reset goes first, since the loop below can set rewarded flags but not take them
        // back.
        Config.LevelUpMasterEvent?.Reset();
        foreach (int entryId in login.levelUpMasterEventEntryRewardLogs)
            Config.LevelUpMasterEvent?.LevelUpMasterEventEntryList.Find(static entry => entry.EntryId, entryId)?.IsRewarded = true;
        Rank(Config.BossSlayerEvent, login.bossSlayerEventRanking, login.bossSlayerEventRewardReceived);
        Rank(Config.ChargeMasterEvent, login.chargeMasterEventRanking, login.chargeMasterEventRewardReceived);
        Rank(Config.ConsumeMasterEvent, login.consumeMasterEventRanking, login.consumeMasterEventRewardReceived);
        Config.SuperCashbackEvent?.Reset();
        Config.SuperCashbackEvent?.LastEntryId = login.superCashbackEventEntryId;
        // Without the event or a claim entry the method ends here, so a step that doesn't depend
        // on them belongs above this line.
        if (Config.SuperCashbackEvent?.ClaimEntry is not { } day) return;
        (day.MyRanking, day.IsRewarded) = (login.superCashbackEventRanking, login.superCashbackEventRewardReceived);
        day.CashbackBonusUnOwnDia = login.superCashbackEventCashbackBonusUnOwnDia;
    }

    /// <summary>
    /// Resets the event, then takes over the hero's rank and marks the ranking row with that
    /// number. Rank 3 marks the row whose Ranking is 3; a rank below 1 marks none, and neither does
    /// a rank that has no row.
    /// </summary>
    static void Rank(RankingEvent ranked, int ranking, bool isRewarded)
    {
        if (ranked == null) return;
        ranked.Reset();
        ranked.MyRanking = ranking;
        if (ranking >= 1) ranked.RankingList.Find(static row => row.Ranking, ranking)?.IsRewarded = isRewarded;
    }

    void LoadChargeRewards()
    {
        Hero.TotalConsumedDia = login.totalConsumedDia;
        Hero.ContinuationChargeDayCount = login.continuationChargeDayCount;
        // Keeps the day without the time; a null time stays null.
        Hero.LastChargeTime = login.lastChargeTime?.Date;
        Hero.DailyAccumulateChargeDia = login.dailyAccumulateChargeDia;
        SetRewarded(Config.AccumulateChargeEntryList, login.accumulateChargeRewardReceiveEntryIds);
        SetRewarded(Config.AccumulateConsumeEntryList, login.accumulateConsumeRewardReceiveEntryIds);
        SetRewarded(Config.DailyChargeEntryList, login.dailyChargeRewardReceiveEntryIds);
        SetRewarded(Config.ContinuationChargeEntryList, login.continuationChargeRewardReceiveList);
    }

    /// <summary>
    /// Writes the flag of every step, true or false, so what was marked before is undone without a
    /// reset. With steps 1 to 4 and the ids 2 and 4, steps 2 and 4 become true, 1 and 3 false.
    /// </summary>
    static void SetRewarded<TStep>(Table<TStep> steps, int[] rewardedIds) where TStep : RewardStep
    {
        foreach (var step in steps) step.IsRewarded = rewardedIds.Contains(step.EntryId);
    }

    void LoadPackageEvents()
    {
        if (Config.DungeonKingEvent is { } king)
        {
            king.DungeonKingEventClearCount = login.dungeonKingEventClearCount;
            foreach (int entryId in login.dungeonKingEventEntryLogs)
                king.DungeonKingEventEntryList.Find(static entry => entry.EntryId, entryId)?.IsRewarded = true;
        }
        Continue(Config.LevelUpPackageEvent, login.levelUpPackageRemainingTime, login.levelUpPackageEventEntryLogs);
        Continue(Config.LevelUpPackageEvent2, login.levelUpPackage2RemainingTime, login.levelUpPackageEvent2EntryLogs);
        Continue(Config.LevelUpPackageEvent3, login.levelUpPackage3RemainingTime, login.levelUpPackageEvent3EntryLogs);
    }

    /// <summary>
    /// Makes the remaining seconds an end time on the real-time clock: 3600 left when now is 120
    /// ends at 3720. A package that isn't in the game data is skipped, and so is an id without an
    /// entry.
    /// </summary>
    void Continue(LevelUpPackage package, float remainingTime, int[] rewardedIds)
    {
        if (package == null) return;
        package.RewardEndTime = remainingTime + now;
        foreach (int entryId in rewardedIds) package.EntryList.Find(static entry => entry.EntryId, entryId)?.IsRewarded = true;
    }

    void LoadRewardCards()
    {
        // Both 30-day cards are taken to be present; the 180-day card may be missing.
        Config.Day30RewardEvent.Renew(login.day30StartDate, login.day30EndDate, login.day30LastRewardDate, login.day30LastRewardDay);
        Config.Day30DiaRewardEvent.Renew(login.day30DiaStartDate, login.day30DiaEndDate, login.day30DiaLastRewardDate, login.day30DiaLastRewardDay);
        Config.Day180RewardEvent?.Renew(login.day180StartDate, login.day180EndDate, login.day180LastRewardDate, login.day180LastRewardDay);

        Hero.HeroDailyBenefitProductList = [.. from row in login.dailyBenefitProducts select new HeroDailyBenefitProduct(row)];
        // The first-charge flags are the last step because a missing event ends the method here.
        if (Config.FirstChargeEvent is not { } first) return;
        first.FirstChargeEventAccomplished = login.firstChargeEventAccomplished;
        first.FirstChargeEventRewardReceived = login.firstChargeEventRewardReceived;
    }

    void LoadOffers()
    {
        // A login without a flash product leaves the one in Config as it is, while the buy count
        // below is replaced either way.
        if (login.flashProduct != null) Config.FlashProduct = new(login.flashProduct);
        Config.FlashProductBuyCount = login.flashProductBuyCount;
        Hero.EventId = login.progressPickEventId;
        Ui.EventIcons.UpdatePickEventButton(login.progressPickEventId);
        Ui.UpdateCharacterButton();
        if (login.isFirstPurchase) Config.SendTrackEvent("first_InAppPurchase");
        Config.SendTrackEvent("Enter_World1");
        Config.SendOfferwallTracking("Lv1", mayRepeat: false);
    }

    /// <summary>
    /// Decides whether the new-server event can still be started, whether it is this hero's own,
    /// and from both whether its button shows. It compares the id in Hero.MyAccountHero, which
    /// EnterScene has to have set before.
    /// </summary>
    void LoadNewServerEvent()
    {
        var constants = Config.GameConfig;
        var state = Config.NewServerEvent = new(
            login.userVipLevel, login.newServerEventStartDate, login.newServerEventEndDate, login.activateAccountHeroId,
            login.activateVipLevel, login.newServerEventRewardReceiveDays);
        var today = constants.GetCurrentServerTime().Date;
        var opened = ServerDate.ParseOrNone(Config.SelectedServerOpenTime);
        // Needs an event that no hero has activated yet and a day within the allowed span, the
        // last day included: opened on day 1 with 7 days allowed, day 8 still counts and day 9
        // doesn't. If the open time can't be parsed, opened is null, the comparison is false and
        // activation is off.
        bool canActivate = state.ActivateAccountHeroId == 0 && today <= opened?.Date.AddDays(constants.NewServerEventActivationAvailableDay);
        // The end day itself still counts. A null end date makes the comparison false.
        bool isOwn = state.ActivateAccountHeroId == Hero.MyAccountHero.AccountHeroId && state.NewServerEventEndDate >= today;
        // The VIP level matters only while the event is open for activation; the hero's own
        // running event shows without it.
        bool isVisible = (canActivate && state.ActivateVipLevel >= constants.NewServerEventMinimumVipLevel) || isOwn;

        // A start date means the event already runs, so activation isn't asked for again.
        if (canActivate && state.NewServerEventStartDate == null) Requests.SendActivateNewServerEvent();
        Ui.HudMenus.SetVisibleNewServerEventButton(isVisible);
        if (isVisible && state.NewServerEventStartDate != null) Ui.MenuMarks.SetVisibleNewServerEventRewardable();
    }

    /// <summary>Rewards that were earned but not had come at once, except where the player fetches them with a button.</summary>
    void LoadAdvertisements()
    {
        // Has to be replaced first, because the steps below read the list.
        Config.AccountHeroAdvertisementList =
            [.. from row in login.advertisementPlays
                select new AccountHeroAdvertisement(row.contentId, row.rewardDate, row.rewardCount, row.remainingTime, row.progressCount)];
        if (Config.AccountHeroAdvertisementList.Find(static state => state.ContentId, VideoPlace.FieldOfHonor) is { } challenges)
            Config.FOH.AddChallengeCount = challenges.RewardCount;
        // Asks for the reward once progress reaches the target: with a TargetCount of 5, a
        // ProgressCount of 5 sends and 4 doesn't. For a contentId without an advertisement in
        // Config the target is null, the comparison is false and nothing is sent.
        foreach (var state in Config.AccountHeroAdvertisementList)
            if (state.ContentId is not (VideoPlace.Assignments or VideoPlace.Dungeons)
                && state.ProgressCount >= Config.AdvertisementList.Find(state.ContentId)?.TargetCount)
                Requests.SendAdvertisementRewardReceive(state.ContentId);
        foreach (var place in Config.AdvertisementList) GameUI.AdopReward(place.ZoneId);
    }

    void LoadLimitedPickEvents()
    {
        // Overwrites the remaining count of the entries the server names. An unknown event ends
        // the chain at the first lookup, an unknown entry at the second; the other rows go on.
        foreach (var row in login.limitedPickEvents)
            foreach (var entryRow in row.entries)
                Config.LimitedPickEventList.Find(row.eventId)?.LimitedPickEventEntryList
                    .Find(static entry => entry.EntryNo, entryRow.entryNo)?.RemainingCount = entryRow.remainingCount;
        // The received reward numbers are stored in ascending order.
        Config.AccountHeroLimitedPickEventList =
            [.. from row in login.accountHeroLimitedPickEvents
                select new AccountHeroLimitedPickEvent(row.eventId, row.totalPickCount, [.. row.receivedLimitedPickEventRewardNos.Order()])];
    }

    /// <summary>Several states of one event are one.</summary>
    void LoadSeasonPasses()
    {
        // Starts from an empty list, so passes from an earlier entry into play don't pile up.
        Hero.HeroDeduzPassEventList = [];
        foreach (var row in login.deduzPassEvents)
        {
            Hero.HeroDeduzPassEventList.Add(new(row));
            var pass = Hero.HeroDeduzPassEventList.Find(static pass => pass.EventId, row.eventId);
            foreach (var entry in row.entries) pass.HeroDeduzPassEventEntryList.Add(new(entry.eventId, entry.entryId, entry.progressCount, entry.received));
            foreach (var reward in row.rewards) pass.HeroDeduzPassEventRewardList.Add(new(reward.eventId, reward.level, reward.rewardedSpecialPass));
        }
    }
}
