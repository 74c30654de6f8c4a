namespace Zererizoz.Client;

/// <summary>
/// Brings the selected hero up to date when it enters play: what belongs to this stay in play and to this day. The scene is
/// populated, and the interface told what changed. Remaining times become points in real time since the start.
/// </summary>
sealed partial class HeroLoginLoad(HeroLoginResponseBody login, InGameController scene)
{
    readonly ConfigStore config = Config;
    readonly Character hero = Config.SelectedPlayCharacter;
    readonly GameUI ui = GameUI.Inst;
    readonly float now = Clock.RealNow;

    public void Run()
    {
        ui.ClearToastQueue(GameUI.ToastPosition.Center);
        LoadBalances();
        LoadPlayCounts();
        LoadFieldOfHonor();
        LoadActualTraining();
        LoadTimers();
        LoadCostumes();
        LoadAdvanceQuests();
        foreach (var collection in config.PetCollectionList)
            collection.IsActivate = login.petCollections.Any(row => row.id == collection.PetCollectionId);
        LoadTrophies();
        LoadDailyQuests();
        (hero.ConLoginCount, hero.AccLoginCount) = (login.continuationLoginCount, login.accumulateLoginCount);
        hero.CheerAccountHeroList.AddRange(login.cheerAccountHeroes);
        LoadElixirs();
        RememberedBlessing.Resume(hero);
        EnterScene();
        LoadWinnerAndWorldBuffs();
        LoadItemUses();
        if (login.arenaStatue != null) scene.CreateArenaStatue(login.arenaStatue);
        LoadSocialLife();
        (hero.MountTierId, hero.MountTierExp) = (login.mountTier, login.mountTierExp);
        (hero.MountLevel, hero.MountLevelExp) = (login.mountLevel, login.mountLevelExp);
        LoadRankingEvents();
        LoadChargeRewards();
        if (login.fullMoonBuffId >= 1) hero.SetFullMonBuff(login.fullMoonBuffId, login.fullMoonBuffRemainingTime);
        LoadPackageEvents();
        LoadRewardCards();
        LoadEssenceExchange();
        foreach (int continentId in login.spawnedContinentBossMonsters)
            if (config.ContinentList.Find(continentId) is { } continent) continent.IsSpawned = true;
        LoadBattlefields();
        (hero.IsSharingEventReceiver, hero.IsSharingEventRewarded) = (login.isSharingEventReceiver, login.isSharingEventRewarded);
        hero.MyParty = null;
        ui.ForgetPartyOnMap();
        ShowHero();
        AskForWhatIsDue();
        LoadOffers();
        LoadMount();
        LoadNewServerEvent();
        (hero.TotalEnchantCountAchieveTrophy, hero.TotalEnchantCountFameTrophy) = (login.achieveTrophyEnchantCount, login.fameTrophyEnchantCount);
        ui.NoticeAcquirableAchieve();
        LoadAdvertisements();
        LoadLimitedPickEvents();
        LoadSeasonPasses();
        ui.MenuMarks.CheckLimitedPickEventAvailable();
        ui.RecountBattlePower();
        ui.HeroCorner.SetBattlePower();
        ui.HeroCorner.SetHP();
        ui.Greetings.Begin(Greetings());
    }

    void LoadBalances()
    {
        (hero.VIPLevel, hero.VIPPoint) = (login.vipLevel, login.vipPoint);
        (hero.Dia, hero.TotalPurchasedDia, hero.AccumulateGold) = (login.dia, login.totalPurchasedDia, login.accumulateGold);
        hero.PvpModeId = login.pvpModeId;
        App.Current.Preferences.Set(PreferenceKeys.FieldPvpModeId, login.pvpModeId);
        hero.PkPoint = login.pkPoint;
        ui.PvpModePanel.UpdatePvpModeButton();
        hero.SmallPotionPrefered = login.smallPotionPrefered;
    }

    void LoadTimers()
    {
        hero.LoginTime = login.dailyAccumulatePlayTime;
        config.GameConfig.RedevevMineMiningCount = config.RedevevMine.MiningCount - login.redevevMineMiningCount;
        config.RedevevMine.MiningCountOfLastDate = login.redevevMineMiningCountOfLastDate;
        hero.SetRevivalCount(login.date, login.revivalCount);
        hero.SetFreeItemPickDuration(login.freeItemPickElapsedTime);
        hero.SetFreePetPickDuration();
        config.FreeItemPickAdvertisementCount = login.freeItemPickAdvertisementCount;
        config.FreePetPickAdvertisementCount = login.freePetPickAdvertisementCount;
        hero.Fp = login.fp;
        ui.HeroCorner.SetFP();
        hero.Date = login.date;
        (hero.PatternId, hero.PatternEndTime) = (login.patternId, login.patternRemainingTime + now);
        hero.FpAutoRecoveryRemainintTime = login.fpAutoRecoveryRemainingTime + now;
        ui.PotionSlots.SetHpPotionSlot(login.automaticHpPotionId, login.manualHpPotionId);
    }

    void LoadCostumes()
    {
        hero.HeroCostumeList.Clear();
        foreach (var row in login.costumes) hero.HeroCostumeList.Add(new(row.id, row.level));
        (hero.CostumeId, hero.CostumeVisible) = (login.costumeId, login.costumeVisible);
        (hero.CostumeCollectionId, hero.CostumeCollectionActivated) = (login.costumeCollectionId, login.costumeCollectionActivated);
    }

    void LoadElixirs()
    {
        foreach (var row in login.elixirBuffs)
            if (config.ItemList.Find(row.itemId) is { } elixir) hero.StartElixir(elixir, now + row.remainingTime);
    }

    void EnterScene()
    {
        hero.StartCharacterLoginTime = config.GameConfig.GetCurrentServerTime();
        hero.IsGM = login.isGM;
        (hero.ArenaWinnerId, hero.TournamentArenaWinnerId) = (login.arenaWinnerId, login.tournamentArenaWinnerId);
        hero.MyAccountHero = new(login.myAccountHero);
        ui.RecountBattlePower();
        scene.ReceiveEnterPlayer(login.myAccountHero, login.accountHeroes, login.monsters, login.dropObjects);
    }

    void LoadWinnerAndWorldBuffs()
    {
        if (login.arenaWinnerBuffRemainingTime > 0) config.Arena.ArenaWinnerBuffList.EndAt(login.arenaWinnerBuffRemainingTime + now);
        if (login.tournamentArenaWinnerBuffRemainingTime > 0)
            config.TournamentArenaFinal?.TournamentArenaWinnerBuffList.EndAt(login.tournamentArenaWinnerBuffRemainingTime + now);
        if (Array.Find(login.worldBuffs, buff => buff.heroId == hero.ParentHeroId) is { } own) hero.WorldBuff.SetValue(own.rate, 100);
    }

    void LoadItemUses()
    {
        Log.Info($"itemTypeUseCounts : {login.itemTypeUseCounts.Length}");
        foreach (var row in login.itemTypeUseCounts)
            if (config.ItemTypeList.Find(row.itemType) is { } type)
                (type.CurDate, type.UseCount) = (config.GameConfig.GetCurrentServerTime().Date, row.count);
    }

    void LoadSocialLife()
    {
        hero.PossiblePraise = login.possiblePraise;
        hero.EnemyIdList.AddRange(login.enemyIds);
        (hero.Heart, hero.BeadMakeStepId) = (login.heart, login.beadMakeStepId);
        foreach (var row in login.guildBuffs) hero.SetGuildBuff(row.buffId, row.level, row.remainingTime);
        hero.GuildAutoJoinRefused = login.guildAutoJoinRefused;
        if (login.guildId == null) return;
        hero.Guild = new($"{login.guildId}")
        {
            Name = login.guildName, GuildPoint = login.guildPoint, GuildMemberGrade = login.guildMemberGrade,
        };
        var player = scene.FindPlayer();
        if (player != null) player.UpdateHud();
    }

    /// <summary>Progress is kept in the game data, where another hero may have left his.</summary>
    void LoadMount()
    {
        foreach (var breath in config.MountBreathList) (breath.CurrentTier, breath.CurrentLevel) = (0, 0);
        foreach (var enchant in config.MountAdditionalEnchantList) enchant.CurrentEntry = 0;
        foreach (var row in login.mountBreaths)
            if (config.MountBreathList.Find(row.breathId) is { } breath) (breath.CurrentTier, breath.CurrentLevel) = (row.tier, row.level);
        foreach (var row in login.mountAdditionalEnchants)
            if (config.MountAdditionalEnchantList.Find(row.enchantId) is { } enchant) enchant.CurrentEntry = row.entryId;
    }

    // --- The interface ---

    void ShowHero()
    {
        ui.PetRideButton.UpdateRidePetButton(false);
        (ui.Reconnection.ReConnAutoTryCount, ui.Reconnection.ReConnTryCount) = (0, 0);
        ui.HeroCorner.SetPartyMemberCount();
        ui.RecountBattlePower();
        ui.UpdateBuffs();
    }

    /// <summary>Windows that open by themselves.</summary>
    IEnumerable<Greeting> Greetings()
    {
        yield return new(ui.ReturnToUltimateOffer, GameUI.UltimateRefineryWindow);
        var constants = config.GameConfig;
        bool wasAskedForReview = App.Current.Preferences.Has($"{hero.CharacterAccountId}");
        if (!wasAskedForReview && hero.ConLoginCount >= 2 && hero.TotalLevel >= constants.ReviewTargetLevel
            && config.SystemSettingList.GetValueOrDefault("ReviewEventYn") == "Y") yield return new(ui.OpenAppraisalPopup, GameUI.AppraisalWindow);
        if (hero.MainQuestId >= 2)
        {
            yield return new(ui.OpenContinuationPopup, GameUI.RewardWindow);
            if (hero.TotalLevel >= constants.SpecialPackagePopupHeroLevel || hero.VIPLevel >= constants.SpecialPackagePopupVipLevel)
                yield return new(ui.OpenPackagePopup, GameUI.PackageWindow);
        }
        yield return new(EntryBanners.OpenBannerPopup);
        yield return new(ShowFirstNotice);
    }

    /// <summary>Requests that wait for the hero's entry.</summary>
    void AskForWhatIsDue()
    {
        bool canBeInvited = config.SharingEventList.Count > 0 && !hero.IsSharingEventReceiver && !hero.IsSharingEventRewarded;
        if (canBeInvited && config.ConnectMode != EnConnectMode.CLIENT_ONLY) ui.FirebaseDynamicLinkReceive();

        config.PurchaseProductBuyCountList =
            [.. from row in login.purchaseProductBuyCounts select new PurchaseProductBuyCount(row.productId, row.eventCount, row.count)];
        ui.RetryPurchase();
        if (ui.IsMenuActivated(MenuNo.Assignments)) Requests.SendLastTaskInfo();
        Requests.SendGetTime();
    }

    /// <summary>Once, after the start.</summary>
    void ShowFirstNotice()
    {
        if (config.ServiceMode == EnServiceMode.Rirarovev || config.ShowNotice || !config.ShowFirstNotice()) return;
        config.ShowNotice = true;
        if (config.ShowHelpShiftWithWebView()) ui.OpenWebView(config.SystemSettingList.GetValueOrDefault("helpshiftUrl"));
        else config.ShowHelpShift(1);
    }
}
