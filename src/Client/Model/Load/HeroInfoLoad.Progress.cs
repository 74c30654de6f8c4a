using static Zererizoz.Client.GameDataLoad;

namespace Zererizoz.Client;

// How far the hero has come: in the story, with achievements, monsters, dungeons and constellations.
partial class HeroInfoLoad
{
    void LoadMainQuest()
    {
        config.ChapterList.Get(info.mainQuestComplete.chapterId).CompletedCount = info.mainQuestComplete.mainQuestCompletedCount;
        if (info.mainQuest != null)
        {
            hero.MainQuest = new(info.mainQuest);
            ForEach(info.mainQuestDialogues, row => hero.MainQuest.MainQuestDialogueList.Add(new(row)));
        }
        var gears = LoadGearInstances();
        LoadPetInstances();
        ForEach(info.mainQuestRewards, row => hero.MainQuest.MainQuestRewardList.Add(new(row, FindGearOf(row))));

        GearInstance FindGearOf(WPDMainQuestReward reward) =>
            gears.Find(gear => gear.GearInstanceId == reward.gearInstanceId && gear.RewardId == reward.rewardId)
            ?? gears.Find(gear => gear.GearInstanceId == reward.gearInstanceId);
    }

    List<GearInstance> LoadGearInstances()
    {
        var gears = new List<GearInstance>();
        ForEach(info.gearInstances, row => gears.Add(
            new(row.gearInstanceId, row.grade, row.owned, row.enchantLevel, row.elemental, row.elementalLevel, row.socketCount)
            {
                RewardId = row.rewardId,
            }));
        Attach(
            info.gearInstanceAttrs, row => (row.gearInstanceId, row.rewardId), gears, gear => (gear.GearInstanceId, gear.RewardId),
            (gear, row) => gear.GearInstanceAttrList.Add(new(row.type, row.attrId, (float)row.value)));
        return gears;
    }

    void LoadPetInstances()
    {
        config.PetInstanceList = Build(info.petInstances, row => new PetInstance(row.petInstanceId, row.level));
        foreach (var row in info.petInstanceAttrs)
            if (config.PetInstanceList.Find(row.petInstanceId) is { } pet)
                pet.PetInstanceAttrList.Add(new(row.petInstanceId, row.attrId, (float)row.value));
            else
            {
                Log.Error($"nPetInstanceId : {row.petInstanceId}");
                Log.Error($"petInstanceAttrs[i].attrId : {row.attrId}");
            }
    }

    void LoadAchievements()
    {
        foreach (var master in config.AchieveMasterList) master.AccountHeroAchieveEntryList.Clear();
        Attach(
            info.accountHeroAchieveEntries, row => row.achieveMasterId, config.AchieveMasterList,
            (master, row) => master.AccountHeroAchieveEntryList.Add(new(row)));
    }

    void LoadMonsterBook()
    {
        foreach (var continent in config.ContinentList) continent.MonsterBookList.Clear();
        AttachKnown(
            info.accountHeroMonsterBooks, row => row.continentId, config.ContinentList,
            (continent, row) => continent.MonsterBookList.Add(new(row)));
        Order(ref info.monsterBookBuffs, row => row.attrId);
        AttachKnown(info.monsterBookBuffs, row => row.continentId, config.ContinentList, (continent, row) =>
        {
            var book = continent.MonsterBookList.Find(static book => book.MonsterCharacterId, row.monsterCharacterId);
            if (book == null) throw new GameDataException($"there is no MonsterBook {row.monsterCharacterId}");
            book.MonsterBookBuffList.Add(new(row.attrId, (float)row.value));
        });
    }

    void LoadDungeonRecords()
    {
        Attach(
            info.storyDungeonDifficulties, row => (row.storyDungeonId, row.difficulty),
            config.ContinentList.SelectMany(continent => continent.StoryDungeonList).SelectMany(dungeon => dungeon.StoryDungeonDifficultyList),
            difficulty => (difficulty.StoryDungeonId, difficulty.Difficulty),
            (difficulty, row) => (difficulty.StoryDungeonClearGradeId, difficulty.BestPlayTime) = (row.storyDungeonClearGradeId, row.bestPlayTime));
        Attach(
            info.expDungeonDifficulties, row => (row.expDungeonId, row.tradition),
            config.ExpDungeonList.SelectMany(dungeon => dungeon.ExpDungeonDifficultyList),
            difficulty => (difficulty.ExpDungeonId, difficulty.Tradition),
            (difficulty, row) => difficulty.BestPlayTime = row.bestPlayTime);
    }

    void LoadTimedModeRecords()
    {
        Attach(
            info.dararTombDifficulties, row => row.tradition, config.DararTomb.DararTombDifficultyList, difficulty => difficulty.Tradition,
            (difficulty, row) => difficulty.BestPoint = row.point);
        Attach(
            info.bossAnnihilationDifficulties, row => row.tradition,
            config.BossAnnihilation.BossAnnihilationDifficultyList, difficulty => difficulty.Tradition,
            (difficulty, row) => difficulty.BestDamage = row.damage);
        Attach(
            info.tradeShipDifficulties, row => row.tradition, config.TradeShip.TradeShipDifficultyList, difficulty => difficulty.Tradition,
            (difficulty, row) => difficulty.BestPoint = row.point);
    }

    void LoadConstellations()
    {
        foreach (var constellation in config.ConstellationList) constellation.Reset();
        Attach(info.constellationStepEntries, row => row.constellationId, config.ConstellationList, (constellation, row) =>
        {
            var step = constellation.GetConstellationStep(row.step);
            if (step?.GetConstellationStepEntry(row.cycle, row.entryId) is not { } entry)
                throw new GameDataException($"there is no ConstellationStepEntry {(row.step, row.cycle, row.entryId)}");
            step.IsActivated = true;
            (entry.Activated, entry.CurrentFailPoint) = (row.activated, row.failPoint);
            if (entry.Activated) step.InitMaxCycleEntry(row.cycle, row.entryId);
            else if (row.entryId == 1) step.InitMaxCycleEntry(row.cycle, 0);
        });
    }
}
