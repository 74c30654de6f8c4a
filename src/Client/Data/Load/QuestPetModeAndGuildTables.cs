namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadQuestPetModeAndGuildTables()
    {
        LoadCursedDock();
        config.MarketCategoryList = Build(data.marketCategories, row => new MarketCategory(row));
        config.LocationList = Build(data.locations, row => new Location(row));
        LoadMine();
        config.SystemMessageList = Build(data.systemMessages, row => new SystemMessage(row));
        config.MenuActivationList = Build(data.menuActivations, row => new MenuActivation(row));
        config.GrowthEntryList = Build(data.growthEntries, row => new GrowthEntry(row));
        config.HeroLevelGrowthEntryList = Build(data.heroLevelGrowthEntries, row => new HeroLevelGrowthEntry(row));
        config.HeroSetGearList = Build(data.heroSetGears, row => new HeroSetGear(row));
        config.MoneyBuffList = Build(data.moneyBuffs, row => new MoneyBuff(row));
        Attach(
            data.moneyBuffAttrs, row => row.buffId, config.MoneyBuffList,
            (buff, row) => buff.MoneyBuffAttrList.Add(new(row.attrId, (float)row.value)));
        LoadQuestRewards();
        config.MarbleRecipe = new(data.marbleRecipe);
        LoadPets();
        LoadSoloModes();
        if (!isForViewer) LoadTournament();
        LoadBattlefields();
        config.LinkPlaceList = Build(data.linkPlaces, row => new LinkPlace(row));
        config.ActualTraining = new(data.actualTraining);
        config.BeadLevelList = Build(data.beadLevels, row => new BeadLevel(row));
        config.BeadMakeStepList = Build(data.beadMakeSteps, row => new BeadMakeStep(row));
        config.BeadSocketExtendRecipeList = Build(data.beadSocketExtendRecipes, row => new BeadSocketExtendRecipe(row));
        config.PvpModeList = Build(data.pvpModes, row => new PvpMode(row));
        config.ChaoticStepList = Build(data.chaoticSteps, row => new ChaoticStep(row));
        LoadGuilds();
        LoadPartyDungeons();
        Attach(
            data.gearGradeDisassembleResults, row => row.gearId, config.GearList,
            (gear, row) => gear.GearGradeDisassembleResultList.Add(new(row)));
        LoadConstellations();
        config.MainQuestAdjustTokenList = Build(data.mainQuestAdjustTokens, row => new MainQuestAdjustToken(row));
        config.GameTipList = Build(data.gameTips, row => new GameTip(row));
        LoadBanWords();
        Attach(data.gearGrades, row => row.gearId, config.GearList, (gear, row) => gear.GearGradeList.Add(new(row)));
        Attach(
            data.gearSkillDegreeSteps, row => (row.gearId, row.grade),
            config.GearList.SelectMany(gear => gear.GearGradeList), grade => (grade.GearId, grade.Grade),
            (grade, row) => grade.GearSkillDegreeStepList.Add(new(row)));
        Attach(
            data.continentBossMonsterAvailableRewards, row => row.continentId, config.ContinentList,
            (continent, row) => continent.ContinentBossMonsterAvailableRewardList.Add(new(row.rewardNo, row.itemId)));
        Attach(
            data.continentBossMonsterSpawnSchedules, row => row.continentId, config.ContinentList,
            (continent, row) => continent.ContinentBossMonsterSpawnScheduleList.Add(new(row.scheduleId, row.spawnTime)));
        config.MountTierList = Build(data.mountTiers, row => new MountTier(row));
        SortForPlay(config.MountTierList, tier => tier.Tier);
    }

    void LoadCursedDock()
    {
        if (data.cursedDock == null) return;
        var dock = config.CursedDock = new(data.cursedDock) { CursedDockNpc = new(data.cursedDockNpc) };
        Fill(dock.CursedDockClearGradeList, data.cursedDockClearGrades, row => new(row));
        Fill(dock.CursedDockWayPointList, data.cursedDockWayPoints, row => new(row));
        Fill(dock.CursedDockAvailableRewardList, data.cursedDockAvailableRewards, row => new(row.rewardNo, row.itemId));
    }

    void LoadMine()
    {
        var mine = config.RedevevMine = new(data.redevevMine);
        Fill(mine.RedevevMineMineralList, data.redevevMineMinerals, row => new(row));
        Fill(mine.RedevevMineMineralArrangeList, data.redevevMineMineralArranges, row => new(row));
        Fill(mine.RedevevMineEventScheduleList, data.redevevMineEventSchedules, row => new(row));
    }

    void LoadQuestRewards()
    {
        config.DailyQuestRewardList = Build(data.dailyQuestRewards, row => new DailyQuestReward(row));
        config.DailyQuestRewardItemList = Build(data.dailyQuestRewardItems, row => new DailyQuestRewardItem(row));
        config.DailyQuestRoundRewardList = Build(data.dailyQuestRoundRewards, row => new DailyQuestRoundReward(row));
        config.DailyQuestRoundRewardItemList = Build(data.dailyQuestRoundRewardItems, row => new DailyQuestRoundRewardItem(row));
        config.SuppressionQuestRoundRewardList = Build(data.suppressionQuestRoundRewards, row => new SuppressionQuestRoundReward(row));
    }

    void LoadPets()
    {
        config.PetPhaseList = Build(data.petPhases, row => new PetPhase(row));
        config.PetList = Build(data.pets, row => new Pet(row));
        Attach(data.petLevels, row => row.petId, config.PetList, (pet, row) => pet.PetLevelList.Add(new(row)));
        if (!isForViewer) config.PetOptionAttrList = Build(data.petOptionAttrs, row => new PetOptionAttr(row));
    }

    void LoadSoloModes()
    {
        config.FOH = new(data.fieldOfHonor);
        Fill(config.FOH.FieldOfHonorRankingRewardList, data.fieldOfHonorRankingRewards, row => new(row));
        Attach(
            data.fieldOfHonorRankingRewardItems, row => (row.minRank, row.maxRank),
            config.FOH.FieldOfHonorRankingRewardList, reward => (reward.MinRank, reward.MaxRank),
            (reward, row) => reward.FieldOfHonorRankingRewardItemList.Add(new(row)));

        config.AbyssTower = new(data.abyssTower);
        Fill(config.AbyssTower.AbyssTowerFloorList, data.abyssTowerFloors, row => new(row));

        var arena = config.Arena = new(data.arena);
        Fill(arena.ArenaWinnerBuffList, data.arenaWinnerBuffs, row => new(row.attrId, (float)row.value));
        Fill(arena.ArenaAvailableRewardList, data.arenaAvailableRewards, row => new(row.rewardNo, (int)row.itemId));
        Fill(arena.OpenScheduleList, data.arenaOpenSchedules, row => new(row.scheduleId, row.openTime));
    }

    /// <summary>Data without a tournament leaves the earlier one, but may still bring other rewards, times and buffs for it.</summary>
    void LoadTournament()
    {
        if (data.tournamentArenaTrial != null) config.TournamentArenaTrial = new(data.tournamentArenaTrial);
        else Log.Info("tournamentArenaTrial is null");
        var trial = config.TournamentArenaTrial;
        Fill(trial?.TournamentArenaTrialAvailableRewardList, data.tournamentArenaTrialAvailableRewards, row => new(row.rewardNo, row.itemId));
        config.TournamentArenaTrialRewardList = Build(data.tournamentArenaTrialRewards, row => new TournamentArenaTrialReward(row));
        Fill(trial?.OpenScheduleList, data.tournamentArenaTrialOpenSchedules, row => new(row.scheduleId, row.openTime));

        if (data.tournamentArenaFinal != null) config.TournamentArenaFinal = new(data.tournamentArenaFinal);
        config.TournamentArenaTrialRankingRewardList =
            Build(data.tournamentArenaTrialRankingRewards, row => new TournamentArenaTrialRankingReward(row));
        config.TournamentArenaFinalRewardList = Build(data.tournamentArenaFinalRewards, row => new TournamentArenaFinalReward(row));
        config.TournamentArenaFinalRankingRewardList =
            Build(data.tournamentArenaFinalRankingRewards, row => new TournamentArenaFinalRankingReward(row));
        Fill(
            config.TournamentArenaFinal?.TournamentArenaWinnerBuffList, data.tournamentArenaWinnerBuffs,
            row => new(row.attrId, (float)row.value));
        config.TournamentArenaTrialResurrectionList =
            Build(data.tournamentArenaTrialResurrections, row => new TournamentArenaTrialResurrection(row));
        config.TournamentArenaFinalResurrectionList =
            Build(data.tournamentArenaFinalResurrections, row => new TournamentArenaFinalResurrection(row));
    }

    void LoadBattlefields()
    {
        if (data.teamBattlefield != null)
        {
            var field = config.TeamBattlefield = new(data.teamBattlefield);
            Fill(field.TeamBattlefieldAvailableRewardList, data.teamBattlefieldAvailableRewards, row => new(row.rewardNo, (int)row.itemId));
        }
        if (data.jobBattlefield != null)
        {
            var field = config.JobBattlefield = new(data.jobBattlefield);
            Fill(field.JobBattlefieldAvailableRewardList, data.jobBattlefieldAvailableRewards, row => new(row.rewardNo, (int)row.itemId));
            Fill(field.JobBattlefieldWinnerBuffList, data.jobBattlefieldWinnerBuffs, row => new(row.attrId, (float)row.value));
        }
        if (data.guildBattlefield != null)
        {
            var field = config.GuildBattlefield = new(data.guildBattlefield);
            Fill(field.GuildBattlefieldAvailableRewardList, data.guildBattlefieldAvailableRewards, row => new(row.rewardNo, (int)row.itemId));
            Fill(field.GuildBattlefieldWinnerBuffList, data.guildBattlefieldWinnerBuffs, row => new(row.attrId, (float)row.value));
        }
    }

    void LoadGuilds()
    {
        config.GuildDonationEntryList = Build(data.guildDonationEntries, row => new GuildDonationEntry(row));
        config.GuildBuffList = Build(data.guildBuffs, row => new GuildBuff(row));
        Attach(data.guildBuffLevels, row => row.buffId, config.GuildBuffList, (buff, row) => buff.GuildBuffLevelList.Add(new(row)));
        config.GuildProductList = Build(data.guildProducts, row => new GuildProduct(row));
        config.GuildDungeonList = Build(data.guildDungeons, row => new GuildDungeon(row));
        Attach(
            data.guildDungeonAvailableRewards, row => row.dungeonId, config.GuildDungeonList,
            (dungeon, row) => dungeon.GuildDungeonAvailableRewardList.Add(new(row.rewardNo, row.itemId)));
        config.GuildMemberGradeList = Build(data.guildMemberGrades, row => new GuildMemberGrade(row));
    }

    void LoadPartyDungeons()
    {
        var chamber = config.SecretChamber = new(data.secretChamber);
        Fill(chamber.SecretChamberAvailableRewardList, data.secretChamberAvailableRewards, row => new(row.rewardNo, row.itemId));
        Fill(chamber.SecretChamberFloorList, data.secretChamberFloors, row => new(row));
        Attach(
            data.secretChamberFloorPortals, row => row.floor, chamber.SecretChamberFloorList, floor => floor.Floor,
            (floor, row) => floor.SecretChamberFloorPortalList.Add(new(row)));

        var city = config.FallenCity = new(data.fallenCity);
        Fill(city.FallenCityAvailableRewardList, data.fallenCityAvailableRewards, row => new(row.rewardNo, row.itemId));
        Fill(city.FallenCityHiddenBossMonsterList, data.fallenCityHiddenBossMonsters, row => new(row));
    }

    void LoadConstellations()
    {
        config.ConstellationList = Build(data.constellations, row => new Constellation(row));
        Attach(
            data.constellationSteps, row => row.constellationId, config.ConstellationList,
            (constellation, row) => constellation.ConstellationStepList.Add(new(row)));

        var steps = config.ConstellationList.SelectMany(constellation => constellation.ConstellationStepList);
        Attach(
            data.constellationCycles, row => (row.constellationId, row.step), steps, step => (step.ConstellationId, step.Step),
            (step, row) => step.ConstellationCycleList.Add(new(row)));

        var cycles = steps.SelectMany(step => step.ConstellationCycleList);
        Attach(
            data.constellationCycleBuffs, row => (row.constellationId, row.step, row.cycle),
            cycles, cycle => (cycle.ConstellationId, cycle.Step, cycle.Cycle),
            (cycle, row) => cycle.ConstellationCycleBuffList.Add(new(row.attrId, (float)row.value)));
        Attach(
            data.constellationStepEntries, row => (row.constellationId, row.step, row.cycle),
            cycles, cycle => (cycle.ConstellationId, cycle.Step, cycle.Cycle),
            (cycle, row) => cycle.ConstellationStepEntryList.Add(new(row)));

        Attach(
            data.constellationStepEntryBuffs, row => (row.constellationId, row.step, row.cycle, row.entryId),
            cycles.SelectMany(cycle => cycle.ConstellationStepEntryList),
            entry => (entry.ConstellationId, entry.Step, entry.Cycle, entry.EntryId),
            (entry, row) => entry.ConstellationStepEntryBuffList.Add(new(row.attrId, (float)row.value)));
    }

    /// <summary>Long words come first, so that they aren't masked in part by shorter ones.</summary>
    void LoadBanWords()
    {
        var words = Build(data.banWords, row => new BanWord(row));
        config.NameBanWordList = OfType(1);
        config.ChatBanWordList = OfType(2);

        Table<BanWord> OfType(int type)
        {
            var table = new Table<BanWord>(words.Where(word => word.Type == type));
            SortForPlay(table, word => -word.Word.Length);
            return table;
        }
    }
}
