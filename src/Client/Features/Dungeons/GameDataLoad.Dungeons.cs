namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadCursedDock()
    {
        if (data.cursedDock == null) return;
        var dock = config.CursedDock = new(data.cursedDock) { CursedDockNpc = new(data.cursedDockNpc) };
        Fill(dock.CursedDockClearGradeList, data.cursedDockClearGrades, row => new(row));
        Fill(dock.CursedDockWayPointList, data.cursedDockWayPoints, row => new(row));
        Fill(dock.CursedDockAvailableRewardList, data.cursedDockAvailableRewards, row => new(row.rewardNo, row.itemId));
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

    void LoadStoryDungeons()
    {
        var dungeons = new Table<StoryDungeon>();
        Attach(data.storyDungeons, row => row.continentId, config.ContinentList, (continent, row) =>
        {
            dungeons.Add(new(row));
            continent.StoryDungeonList.Add(dungeons[^1]);
        });
        config.StoryDungeonClearGradeList = Build(data.storyDungeonClearGrades, row => new StoryDungeonClearGrade(row));
        Attach(
            data.storyDungeonDifficulties, row => row.storyDungeonId, dungeons,
            (dungeon, row) => dungeon.StoryDungeonDifficultyList.Add(new(row)));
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
        config.ExpDungeonList = Build(data.expDungeons, row => new ExpDungeon(row));
        Attach(
            data.expDungeonDifficulties, row => row.expDungeonId, config.ExpDungeonList,
            (dungeon, row) => dungeon.ExpDungeonDifficultyList.Add(new(row)));
        Attach(
            data.expDungeonAvailableRewards, row => (row.expDungeonId, row.tradition),
            config.ExpDungeonList.SelectMany(dungeon => dungeon.ExpDungeonDifficultyList),
            difficulty => (difficulty.ExpDungeonId, difficulty.Tradition),
            (difficulty, row) => difficulty.ExpDungeonAvailableRewardList.Add(new(row.rewardNo, row.itemId)));
        config.ExpDungeonClearGradeList = Build(data.expDungeonClearGrades, row => new ExpDungeonClearGrade(row));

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

    void LoadStoryDungeonPrices() =>
        config.StoryDungeonAdditionalEnterList = Build(data.storyDungeonAdditionalEnters, row => new StoryDungeonAdditionalEnter(row));

    void LoadSkyDungeons()
    {
        config.SkyDungeonList = Build(data.skyDungeons, row => new SkyDungeon(row));
        AttachKnown(
            data.skyDungeonAvailableRewards, row => row.dungeonId, config.SkyDungeonList,
            (dungeon, row) => dungeon.SkyDungeonAvailableRewardList.Add(new(row.rewardNo, row.itemId)));
        AttachKnown(
            data.skyDungeonObstacles, row => row.dungeonId, config.SkyDungeonList,
            (dungeon, row) => dungeon.SkyDungeonObstacleList.Add(new(row)));
        config.SkyDungeonClearGradeList = Build(data.skyDungeonClearGrades, row => new SkyDungeonClearGrade(row));
    }
}
