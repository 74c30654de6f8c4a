/*
 * Applies one login response to Hero and Config in a single pass driven by Run, with the Load
 * methods copying a group each and Ui and scene refreshed in between. The order matters:
 * EnterScene sets Hero.MyAccountHero, which LoadNewServerEvent compares, and hands the heroes to
 * the scene before LoadSocialLife looks for the player there. Hero and Config can hold state from
 * an earlier entry, so many steps clear or overwrite before they fill. End times are reckoned from
 * the one reading in now.
 */
namespace Zererizoz.Client;

/// <summary>
/// Brings the selected hero up to date when it enters play: what belongs to this stay in play and to this day. The scene is
/// populated, and the interface told what changed. Remaining times become points in real time since the start.
/// </summary>
sealed partial class HeroLoginLoad(HeroLoginResponseBody login, InGameController scene)
{
    /// <summary>
    /// Read once when the loader is created, so end times share one base. The remaining times count
    /// from this moment, and a loader kept waiting before Run would not shift them.
    /// </summary>
    readonly float now = Clock.RealNow;

    public void Run()
    {
        Ui.ClearToastQueue(GameUI.ToastPosition.Center);
        LoadBalances();
        LoadPlayCounts();
        LoadFieldOfHonor();
        LoadActualTraining();
        LoadTimers();
        LoadCostumes();
        LoadAdvanceQuests();
        // Sets the flag on each collection both ways: one without a row in the response is
        // switched off.
        foreach (var collection in Config.PetCollectionList)
            collection.IsActivate = login.petCollections.Any(row => row.id == collection.PetCollectionId);
        LoadTrophies();
        LoadDailyQuests();
        (Hero.ConLoginCount, Hero.AccLoginCount) = (login.continuationLoginCount, login.accumulateLoginCount);
        Hero.CheerAccountHeroList.AddRange(login.cheerAccountHeroes);
        LoadElixirs();
        RememberedBlessing.Resume(Hero);
        // Later steps rely on this one, so a step that needs MyAccountHero or the player in the
        // scene belongs below it.
        EnterScene();
        LoadWinnerAndWorldBuffs();
        LoadItemUses();
        if (login.arenaStatue != null) scene.CreateArenaStatue(login.arenaStatue);
        LoadSocialLife();
        (Hero.MountTierId, Hero.MountTierExp) = (login.mountTier, login.mountTierExp);
        (Hero.MountLevel, Hero.MountLevelExp) = (login.mountLevel, login.mountLevelExp);
        LoadRankingEvents();
        LoadChargeRewards();
        // A buff id below 1 means there is no buff. The remaining time is passed on as it is,
        // without adding now.
        if (login.fullMoonBuffId >= 1) Hero.SetFullMonBuff(login.fullMoonBuffId, login.fullMoonBuffRemainingTime);
        LoadPackageEvents();
        LoadRewardCards();
        LoadEssenceExchange();
        // Written for each continent, so a boss that is gone is unmarked too.
        foreach (var land in Config.ContinentList) land.IsSpawned = login.spawnedContinentBossMonsters.Contains(land.ContinentId);
        LoadBattlefields();
        (Hero.IsSharingEventReceiver, Hero.IsSharingEventRewarded) = (login.isSharingEventReceiver, login.isSharingEventRewarded);
        // The party is dropped before ShowHero, which refreshes the party member count.
        Hero.MyParty = null;
        Ui.ForgetPartyOnMap();
        ShowHero();
        AskForWhatIsDue();
        LoadOffers();
        LoadMount();
        LoadNewServerEvent();
        (Hero.TotalEnchantCountAchieveTrophy, Hero.TotalEnchantCountFameTrophy) = (login.achieveTrophyEnchantCount, login.fameTrophyEnchantCount);
        Ui.NoticeAcquirableAchieve();
        LoadAdvertisements();
        LoadLimitedPickEvents();
        LoadSeasonPasses();
        Ui.MenuMarks.CheckLimitedPickEventAvailable();
        // Counted once more near the end, after costumes, mount and trophies have been loaded, and
        // before the corner display below is set.
        Ui.RecountBattlePower();
        Ui.HeroCorner.SetBattlePower();
        Ui.HeroCorner.SetHP();
        // Last, so that the windows that open by themselves find the login fully applied.
        Ui.Greetings.Begin(Greetings());
    }

    void LoadBalances()
    {
        (Hero.VIPLevel, Hero.VIPPoint) = (login.vipLevel, login.vipPoint);
        (Hero.Dia, Hero.TotalPurchasedDia, Hero.AccumulateGold) = (login.dia, login.totalPurchasedDia, login.accumulateGold);
        Hero.PvpModeId = login.pvpModeId;
        // The mode is also written to the device's preferences, so the stored choice follows the
        // server's.
        App.Current.Preferences.Set(PreferenceKeys.FieldPvpModeId, login.pvpModeId);
        Hero.PkPoint = login.pkPoint;
        Ui.PvpModePanel.UpdatePvpModeButton();
        Hero.SmallPotionPrefered = login.smallPotionPrefered;
    }

    void LoadTimers()
    {
        Hero.LoginTime = login.dailyAccumulatePlayTime;
        // What is stored is the number left: a MiningCount of 5 and 2 in the login give 3. The
        // last date's number below is stored without subtraction.
        Config.GameConfig.RedevevMineMiningCount = Config.RedevevMine.MiningCount - login.redevevMineMiningCount;
        Config.RedevevMine.MiningCountOfLastDate = login.redevevMineMiningCountOfLastDate;
        Hero.SetRevivalCount(login.date, login.revivalCount);
        Hero.SetFreeItemPickDuration(login.freeItemPickElapsedTime);
        Hero.SetFreePetPickDuration();
        Config.FreeItemPickAdvertisementCount = login.freeItemPickAdvertisementCount;
        Config.FreePetPickAdvertisementCount = login.freePetPickAdvertisementCount;
        Hero.Fp = login.fp;
        Ui.HeroCorner.SetFP();
        Hero.Date = login.date;
        (Hero.PatternId, Hero.PatternEndTime) = (login.patternId, login.patternRemainingTime + now);
        // Stored as a point on the real-time clock, despite a name that speaks of remaining time:
        // 30 seconds left when now is 100 is kept as 130.
        Hero.FpAutoRecoveryRemainintTime = login.fpAutoRecoveryRemainingTime + now;
        Ui.PotionSlots.SetHpPotionSlot(login.automaticHpPotionId, login.manualHpPotionId);
    }

    void LoadCostumes()
    {
        // Emptied first, or another entry into play would list the costumes twice.
        Hero.HeroCostumeList.Clear();
        foreach (var row in login.costumes) Hero.HeroCostumeList.Add(new(row.id, row.level));
        (Hero.CostumeId, Hero.CostumeVisible) = (login.costumeId, login.costumeVisible);
        (Hero.CostumeCollectionId, Hero.CostumeCollectionActivated) = (login.costumeCollectionId, login.costumeCollectionActivated);
    }

    void LoadElixirs()
    {
        // Elixirs unknown to Config.ItemList are skipped; for the others the remaining time
        // becomes an end time.
        foreach (var row in login.elixirBuffs)
            if (Config.ItemList.Find(row.itemId) is { } elixir) Hero.StartElixir(elixir, now + row.remainingTime);
    }

    void EnterScene()
    {
        Hero.StartCharacterLoginTime = Config.GameConfig.GetCurrentServerTime();
        Hero.IsGM = login.isGM;
        (Hero.ArenaWinnerId, Hero.TournamentArenaWinnerId) = (login.arenaWinnerId, login.tournamentArenaWinnerId);
        // Has to be in place before the scene receives the players and before later steps compare
        // the hero's id.
        Hero.MyAccountHero = new(login.myAccountHero);
        Ui.RecountBattlePower();
        scene.ReceiveEnterPlayer(login.myAccountHero, login.accountHeroes, login.monsters, login.dropObjects);
    }

    void LoadWinnerAndWorldBuffs()
    {
        // A buff is given an end time only while some time remains; zero leaves the list
        // untouched.
        if (login.arenaWinnerBuffRemainingTime > 0) Config.Arena.ArenaWinnerBuffList.EndAt(login.arenaWinnerBuffRemainingTime + now);
        if (login.tournamentArenaWinnerBuffRemainingTime > 0)
            Config.TournamentArenaFinal?.TournamentArenaWinnerBuffList.EndAt(login.tournamentArenaWinnerBuffRemainingTime + now);
        // The buffs are listed by heroId, and the one used is matched with the hero's
        // ParentHeroId, not the account hero's id.
        if (Array.Find(login.worldBuffs, buff => buff.heroId == Hero.ParentHeroId) is { } own) Hero.WorldBuff.SetValue(own.rate, 100);
    }

    void LoadItemUses()
    {
        Log.Info($"itemTypeUseCounts : {login.itemTypeUseCounts.Length}");
        // The count is stored with the server's current date, which ties it to today. Item types
        // missing from Config are passed over.
        foreach (var row in login.itemTypeUseCounts)
            if (Config.ItemTypeList.Find(row.itemType) is { } type)
                (type.CurDate, type.UseCount) = (Config.GameConfig.GetCurrentServerTime().Date, row.count);
    }

    void LoadSocialLife()
    {
        Hero.PossiblePraise = login.possiblePraise;
        Hero.EnemyIdList.AddRange(login.enemyIds);
        (Hero.Heart, Hero.BeadMakeStepId) = (login.heart, login.beadMakeStepId);
        foreach (var row in login.guildBuffs) Hero.SetGuildBuff(row.buffId, row.level, row.remainingTime);
        Hero.GuildAutoJoinRefused = login.guildAutoJoinRefused;
        // What follows is for guild members, so steps that concern each hero have to stand above
        // this line.
        if (login.guildId == null) return;
        Hero.Guild = new($"{login.guildId}")
        {
            Name = login.guildName, GuildPoint = login.guildPoint, GuildMemberGrade = login.guildMemberGrade,
        };
        // Comes after Hero.Guild is set, so the HUD is refreshed with the guild in place. The
        // player may be missing from the scene.
        var player = scene.FindPlayer();
        if (player != null) player.UpdateHud();
    }

    /// <summary>Progress is kept in the game data, where another hero may have left his.</summary>
    void LoadMount()
    {
        // Zeroing has to precede the rows: a breath or enchant without a row ends at 0, one with a
        // row at the row's values.
        foreach (var breath in Config.MountBreathList) (breath.CurrentTier, breath.CurrentLevel) = (0, 0);
        foreach (var enchant in Config.MountAdditionalEnchantList) enchant.CurrentEntry = 0;
        foreach (var row in login.mountBreaths)
            if (Config.MountBreathList.Find(row.breathId) is { } breath) (breath.CurrentTier, breath.CurrentLevel) = (row.tier, row.level);
        foreach (var row in login.mountAdditionalEnchants)
            if (Config.MountAdditionalEnchantList.Find(row.enchantId) is { } enchant) enchant.CurrentEntry = row.entryId;
    }

    // --- The interface ---

    void ShowHero()
    {
        Ui.PetRideButton.UpdateRidePetButton(false);
        (Ui.Reconnection.ReConnAutoTryCount, Ui.Reconnection.ReConnTryCount) = (0, 0);
        Ui.HeroCorner.SetPartyMemberCount();
        Ui.RecountBattlePower();
        Ui.UpdateBuffs();
    }

    /// <summary>Windows that open by themselves.</summary>
    IEnumerable<Greeting> Greetings()
    {
        yield return new(Ui.ReturnToUltimateOffer, GameUI.UltimateRefineryWindow);
        if (Ui.OwesRelocation) yield return Ui.RelocationGreeting;
        var constants = Config.GameConfig;
        // The mere presence of the key counts, not its value; the key is the hero's
        // CharacterAccountId.
        bool wasAskedForReview = App.Current.Preferences.Has($"{Hero.CharacterAccountId}");
        // The conditions must hold together: not asked before, a second login in a row or later,
        // the target level reached, and the setting equal to "Y". A missing setting differs from
        // "Y" and so keeps the window closed.
        if (!wasAskedForReview && Hero.ConLoginCount >= 2 && Hero.TotalLevel >= constants.ReviewTargetLevel
            && Config.SystemSettingList.GetValueOrDefault("ReviewEventYn") == "Y") yield return new(Ui.OpenAppraisalPopup, GameUI.AppraisalWindow);
        // With a main quest below 2 neither window in this block comes. The package window then
        // needs the hero level or the VIP level, not both.
        if (Hero.MainQuestId >= 2)
        {
            yield return new(Ui.OpenContinuationPopup, GameUI.RewardWindow);
            if (Hero.TotalLevel >= constants.SpecialPackagePopupHeroLevel || Hero.VIPLevel >= constants.SpecialPackagePopupVipLevel)
                yield return new(Ui.OpenPackagePopup, GameUI.PackageWindow);
        }
        yield return new(EntryBanners.OpenBannerPopup);
        yield return new(ShowFirstNotice);
    }

    /// <summary>Requests that wait for the hero's entry.</summary>
    void AskForWhatIsDue()
    {
        // An invitation is possible while a sharing event exists and the hero has neither received
        // nor been rewarded for one.
        bool canBeInvited = Config.SharingEventList.Count > 0 && !Hero.IsSharingEventReceiver && !Hero.IsSharingEventRewarded;
        if (canBeInvited && Config.ConnectMode != EnConnectMode.CLIENT_ONLY) Ui.FirebaseDynamicLinkReceive();

        // Replaced before RetryPurchase, so a purchase taken up again meets this login's buy
        // counts.
        Config.PurchaseProductBuyCountList =
            [.. from row in login.purchaseProductBuyCounts select new PurchaseProductBuyCount(row.productId, row.eventCount, row.count)];
        Ui.RetryPurchase();
        if (Ui.IsMenuActivated(MenuNo.Assignments)) Requests.SendLastTaskInfo();
        Requests.SendGetTime();
    }

    /// <summary>Once, after the start.</summary>
    void ShowFirstNotice()
    {
        // Checked from left to right, so Config.ShowFirstNotice() is called only if the two tests
        // before it let the notice through.
        if (Config.ServiceMode == EnServiceMode.Rirarovev || Config.ShowNotice || !Config.ShowFirstNotice()) return;
        // Set before anything opens; a later call in the same session then returns at the check
        // above.
        Config.ShowNotice = true;
        if (Config.ShowHelpShiftWithWebView()) Ui.OpenWebView(Config.SystemSettingList.GetValueOrDefault("helpshiftUrl"));
        else Config.ShowHelpShift(1);
    }
}
