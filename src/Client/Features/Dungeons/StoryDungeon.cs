namespace Zererizoz.Client;

/// <summary>The dungeons of the continents, as one play mode. Each has plays of its own.</summary>
public sealed class StoryDungeons() : PlayMode(PlayerLocation.Dungeon)
{
    public override string Name => InGameController.Inst.DungeonName;
    public override int PartyLocationId => LocationNo.StoryDungeon;
    public override QuestWay QuestWay => QuestWay.StoryDungeon;
    public override int Menu => MenuNo.Dungeons;
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<StoryDungeonUIControl>();

    public override int PlaysLeft
    {
        get
        {
            const int playsADay = 3;
            return Config.ContinentList.SelectMany(land => land.StoryDungeonList)
                .Where(dungeon => dungeon.RequiredMainQuestId < Hero.MainQuestId).Sum(dungeon => Math.Max(playsADay - dungeon.PlayCount, 0));
        }
    }

    /// <summary>Of the dungeon that he has chosen.</summary>
    public override bool HasEntriesLeft => StoryDungeon.Find(Hero.StoryDungeonId) is not { } chosen || StoryDungeonEntry.IsLeftAfter(chosen.PlayCount);

    public override void ResetPlays()
    {
        foreach (var continent in Config.ContinentList) continent.ResetStoryDungeonCount();
    }
}

/// <summary>A dungeon of a continent that a hero plays alone, at several difficulties.</summary>
public partial class StoryDungeon(WPDStoryDungeon row) : IRecord
{
    public int StoryDungeonId { get; } = row.storyDungeonId;
    public int ContinentId { get; } = row.continentId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int RequiredMainQuestId { get; } = row.requiredMainQuestId;
    public int EnterCount { get; } = Config.GameConfig.StoryDungeonEnterCount; // a day
    public int LimitTime { get; } = Config.GameConfig.StoryDungeonLimitTime;
    public string SceneName { get; } = row.sceneName;
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public int LocationId { get; } = row.locationId;

    /// <summary>What turning all reward cards costs, then what the second, third and fourth cost each.</summary>
    public int[] RewardPickUnOwnDia { get; } =
        [row.rewardPickAllUnOwnDia, row.rewardPick2UnOwnDia, row.rewardPick3UnOwnDia, row.rewardPick4UnOwnDia];

    public int PlayCount { get; set; } // the selected hero's today
    public List<StoryDungeonDifficulty> StoryDungeonDifficultyList { get; } = [];
    public List<StoryDungeonObstacle> StoryDungeonObstacleList { get; } = [];
    int IRecord.Id => StoryDungeonId;

    /// <returns>null if no continent has it.</returns>
    public static StoryDungeon Find(int id) =>
        Config.ContinentList.SelectMany(land => land.StoryDungeonList).FirstOrDefault(dungeon => dungeon.StoryDungeonId == id);

    /// <summary>A clear counts for the hero and among the day's activities, be it played or swept.</summary>
    public static void CountClear(int difficulty)
    {
        const int storyDungeons = 4;
        switch (difficulty)
        {
            case 1: Hero.AddDifficulty1DungeonClearCount(); break;
            case 2: Hero.AddDifficulty2DungeonClearCount(); break;
            case 3: Hero.AddDifficulty3DungeonClearCount(); break;
        }
        foreach (var activity in Config.DailyActiveEntryList.Where(entry => entry.ObjectType == storyDungeons)) activity.CurrentObjectCount++;
    }
}

public partial class StoryDungeonDifficulty(WPDStoryDungeonDifficulty row)
{
    public int StoryDungeonId { get; } = row.storyDungeonId;
    public int Difficulty { get; } = row.difficulty; // from 1
    public int RecommandPower { get; } = row.recommandPower;
    public int OwnGold { get; } = row.ownGold;
    public int Exp { get; } = row.exp;
    public int MonsterId { get; } = row.monsterId; // its boss

    /// <summary>A hero who was faster than this can have the rewards without playing.</summary>
    public int SweepLimitTime { get; } = Config.StoryDungeonClearGradeList.Find(1)?.PlayTimeLimit ?? 0;
    public int BestPlayTime { get; set; } // the selected hero's, in seconds
    public int StoryDungeonClearGradeId { get; set; } // the selected hero's; 0 for none
    public List<AvailableReward> StoryDungeonAvailableRewardList { get; } = [];
}

/// <summary>A barrier that stands in the scene only during the dungeon.</summary>
public partial class StoryDungeonObstacle(WPDStoryDungeonObstacle row)
{
    public int StoryDungeonId { get; } = row.storyDungeonId;
    public int ObstacleId { get; } = row.obstacleId;
}

public partial class StoryDungeonClearGrade(WPDStoryDungeonClearGrade row) : IRecord
{
    public int StoryDungeonClearGradeId { get; } = row.storyDungeonClearGradeId;
    public int PlayTimeLimit { get; } = row.playTimeLimit; // seconds
    public int GoldRewardRate { get; } = row.goldRewardRate;
    public int ExpRewardRate { get; } = row.expRewardRate;
    int IRecord.Id => StoryDungeonClearGradeId;
}

/// <summary>The item that a further play of the day takes.</summary>
public partial class StoryDungeonAdditionalEnter(WPDStoryDungeonAdditionalEnter row)
{
    public int Difficulty { get; } = row.difficulty;
    public int Turn { get; } = row.turn;
    public int ItemId { get; } = row.itemId;
}
