namespace Zererizoz.Client;

// Events, offers and purchases. Game data comes without the events that aren't on.
partial class HeroLoginLoad
{
    void LoadRankingEvents()
    {
        config.LevelUpMasterEvent?.Reset();
        foreach (int entryId in login.levelUpMasterEventEntryRewardLogs)
            config.LevelUpMasterEvent?.LevelUpMasterEventEntryList.Find(static entry => entry.EntryId, entryId)?.IsRewarded = true;
        Rank(config.BossSlayerEvent, login.bossSlayerEventRanking, login.bossSlayerEventRewardReceived);
        Rank(config.ChargeMasterEvent, login.chargeMasterEventRanking, login.chargeMasterEventRewardReceived);
        Rank(config.ConsumeMasterEvent, login.consumeMasterEventRanking, login.consumeMasterEventRewardReceived);
        config.SuperCashbackEvent?.Reset();
        config.SuperCashbackEvent?.LastEntryId = login.superCashbackEventEntryId;
        if (config.SuperCashbackEvent?.ClaimEntry is not { } day) return;
        (day.MyRanking, day.IsRewarded) = (login.superCashbackEventRanking, login.superCashbackEventRewardReceived);
        day.CashbackBonusUnOwnDia = login.superCashbackEventCashbackBonusUnOwnDia;
    }

    static void Rank(RankingEvent ranked, int ranking, bool isRewarded)
    {
        if (ranked == null) return;
        ranked.Reset();
        ranked.MyRanking = ranking;
        if (ranking >= 1) ranked.RankingList.Find(static row => row.Ranking, ranking)?.IsRewarded = isRewarded;
    }

    void LoadChargeRewards()
    {
        hero.TotalConsumedDia = login.totalConsumedDia;
        hero.ContinuationChargeDayCount = login.continuationChargeDayCount;
        hero.LastChargeTime = login.lastChargeTime?.Date;
        hero.DailyAccumulateChargeDia = login.dailyAccumulateChargeDia;
        SetRewarded(config.AccumulateChargeEntryList, login.accumulateChargeRewardReceiveEntryIds);
        SetRewarded(config.AccumulateConsumeEntryList, login.accumulateConsumeRewardReceiveEntryIds);
        SetRewarded(config.DailyChargeEntryList, login.dailyChargeRewardReceiveEntryIds);
        SetRewarded(config.ContinuationChargeEntryList, login.continuationChargeRewardReceiveList);
    }

    static void SetRewarded<TStep>(Table<TStep> steps, int[] rewardedIds) where TStep : RewardStep
    {
        foreach (var step in steps) step.IsRewarded = rewardedIds.Contains(step.EntryId);
    }

    void LoadPackageEvents()
    {
        if (config.DungeonKingEvent is { } king)
        {
            king.DungeonKingEventClearCount = login.dungeonKingEventClearCount;
            foreach (int entryId in login.dungeonKingEventEntryLogs)
                king.DungeonKingEventEntryList.Find(static entry => entry.EntryId, entryId)?.IsRewarded = true;
        }
        Continue(config.LevelUpPackageEvent, login.levelUpPackageRemainingTime, login.levelUpPackageEventEntryLogs);
        Continue(config.LevelUpPackageEvent2, login.levelUpPackage2RemainingTime, login.levelUpPackageEvent2EntryLogs);
        Continue(config.LevelUpPackageEvent3, login.levelUpPackage3RemainingTime, login.levelUpPackageEvent3EntryLogs);
    }

    void Continue(LevelUpPackage package, float remainingTime, int[] rewardedIds)
    {
        if (package == null) return;
        package.RewardEndTime = remainingTime + now;
        foreach (int entryId in rewardedIds) package.EntryList.Find(static entry => entry.EntryId, entryId)?.IsRewarded = true;
    }

    void LoadRewardCards()
    {
        config.Day30RewardEvent.Renew(login.day30StartDate, login.day30EndDate, login.day30LastRewardDate, login.day30LastRewardDay);
        config.Day30DiaRewardEvent.Renew(login.day30DiaStartDate, login.day30DiaEndDate, login.day30DiaLastRewardDate, login.day30DiaLastRewardDay);
        config.Day180RewardEvent?.Renew(login.day180StartDate, login.day180EndDate, login.day180LastRewardDate, login.day180LastRewardDay);

        hero.HeroDailyBenefitProductList = [.. from row in login.dailyBenefitProducts select new HeroDailyBenefitProduct(row)];
        if (config.FirstChargeEvent is not { } first) return;
        first.FirstChargeEventAccomplished = login.firstChargeEventAccomplished;
        first.FirstChargeEventRewardReceived = login.firstChargeEventRewardReceived;
    }

    void LoadOffers()
    {
        if (login.flashProduct != null) config.FlashProduct = new(login.flashProduct);
        config.FlashProductBuyCount = login.flashProductBuyCount;
        hero.EventId = login.progressPickEventId;
        ui.EventIcons.UpdatePickEventButton(login.progressPickEventId);
        ui.UpdateCharacterButton();
        if (login.isFirstPurchase) config.SendTrackEvent("first_InAppPurchase");
        config.SendTrackEvent("Enter_World1");
        config.SendOfferwallTracking("Lv1", mayRepeat: false);
    }

    void LoadNewServerEvent()
    {
        var constants = config.GameConfig;
        var state = config.NewServerEvent = new(
            login.userVipLevel, login.newServerEventStartDate, login.newServerEventEndDate, login.activateAccountHeroId,
            login.activateVipLevel, login.newServerEventRewardReceiveDays);
        var today = constants.GetCurrentServerTime().Date;
        var opened = ServerDate.ParseOrNone(config.SelectedServerOpenTime);
        bool canActivate = state.ActivateAccountHeroId == 0 && today <= opened?.Date.AddDays(constants.NewServerEventActivationAvailableDay);
        bool isOwn = state.ActivateAccountHeroId == hero.MyAccountHero.AccountHeroId && state.NewServerEventEndDate >= today;
        bool isVisible = (canActivate && state.ActivateVipLevel >= constants.NewServerEventMinimumVipLevel) || isOwn;

        if (canActivate && state.NewServerEventStartDate == null) Requests.SendActivateNewServerEvent();
        ui.HudMenus.SetVisibleNewServerEventButton(isVisible);
        if (isVisible && state.NewServerEventStartDate != null) ui.MenuMarks.SetVisibleNewServerEventRewardable();
    }

    /// <summary>Rewards that were earned but not had come at once, except where the player fetches them with a button.</summary>
    void LoadAdvertisements()
    {
        config.AccountHeroAdvertisementList =
            [.. from row in login.advertisementPlays
                select new AccountHeroAdvertisement(row.contentId, row.rewardDate, row.rewardCount, row.remainingTime, row.progressCount)];
        if (config.AccountHeroAdvertisementList.Find(static state => state.ContentId, VideoPlace.FieldOfHonor) is { } challenges)
            config.FOH.AddChallengeCount = challenges.RewardCount;
        foreach (var state in config.AccountHeroAdvertisementList)
            if (state.ContentId is not (VideoPlace.Assignments or VideoPlace.Dungeons)
                && state.ProgressCount >= config.AdvertisementList.Find(state.ContentId)?.TargetCount)
                Requests.SendAdvertisementRewardReceive(state.ContentId);
        foreach (var place in config.AdvertisementList) GameUI.AdopReward(place.ZoneId);
    }

    void LoadLimitedPickEvents()
    {
        foreach (var row in login.limitedPickEvents)
            foreach (var entryRow in row.entries)
                config.LimitedPickEventList.Find(row.eventId)?.LimitedPickEventEntryList
                    .Find(static entry => entry.EntryNo, entryRow.entryNo)?.RemainingCount = entryRow.remainingCount;
        config.AccountHeroLimitedPickEventList =
            [.. from row in login.accountHeroLimitedPickEvents
                select new AccountHeroLimitedPickEvent(row.eventId, row.totalPickCount, [.. row.receivedLimitedPickEventRewardNos.Order()])];
    }

    /// <summary>Several states of one event are one.</summary>
    void LoadSeasonPasses()
    {
        hero.HeroDeduzPassEventList = [];
        foreach (var row in login.deduzPassEvents)
        {
            hero.HeroDeduzPassEventList.Add(new(row));
            var pass = hero.HeroDeduzPassEventList.Find(static pass => pass.EventId, row.eventId);
            foreach (var entry in row.entries) pass.HeroDeduzPassEventEntryList.Add(new(entry.eventId, entry.entryId, entry.progressCount, entry.received));
            foreach (var reward in row.rewards) pass.HeroDeduzPassEventRewardList.Add(new(reward.eventId, reward.level, reward.rewardedSpecialPass));
        }
    }
}
