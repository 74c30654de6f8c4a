namespace Zererizoz.Client;

/// <summary>A daily dungeon for experience.</summary>
public partial class ExpDungeon(WPDExpDungeon row) : PlayMode(PlayerLocation.ExpDungeon), IRecord
{
    public int ExpDungeonId { get; } = row.expDungeonId;
    public int RequiredMainQuestId { get; } = row.requiredMainQuestId;
    public int EnterCount { get; } = row.enterCount; // a day
    public int WaveCount { get; } = row.waveCount;
    public int StartDelayTime { get; } = row.startDelayTime;
    public int LimitTime { get; } = row.limitTime;
    public int RewardDuration { get; } = row.rewardDuration;
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public int LocationId { get; } = row.locationId;

    /// <summary>What turning all reward cards costs, then what the second, third and fourth cost each.</summary>
    public int[] RewardPickUnOwnDia { get; } =
        [row.rewardPickAllUnOwnDia, row.rewardPick2UnOwnDia, row.rewardPick3UnOwnDia, row.rewardPick4UnOwnDia];

    public List<ExpDungeonDifficulty> ExpDungeonDifficultyList { get; } = [];
    int IRecord.Id => ExpDungeonId;

    // --- The mode ---

    public override string Name => Say("A07_NAME_036");
    public string SceneName => "a01_pvp_01";
    public override QuestWay QuestWay => QuestWay.ExpDungeon;
    public override int PartyLocationId => LocationNo.DailyDungeon;
    public override int Menu => MenuNo.ExpDungeon;
    public override int TaskId => AssignmentId.ExpDungeon;
    public override string LineKey => "moco";
    protected override string LineTextKey => "Q-LOG_DESC_0002";
    protected override int PlaysADay => EnterCount;
    public override bool HasEntriesLeft => !IsUsedUp;
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<EXPDungeonUIControl>();
}

public partial class ExpDungeonDifficulty(WPDExpDungeonDifficulty row)
{
    public int ExpDungeonId { get; } = row.expDungeonId;
    public int Tradition { get; } = row.tradition; // of the heroes who play it
    public int Exp { get; } = row.exp;
    public int RecommandPower { get; } = row.recommandPower;
    public int BestPlayTime { get; set; } // the selected hero's, in seconds
    public List<AvailableReward> ExpDungeonAvailableRewardList { get; } = [];
}

public partial class ExpDungeonClearGrade(WPDExpDungeonClearGrade row)
{
    public int ExpDungeonClearGradeId { get; } = row.expDungeonClearGradeId;
    public int PlayTimeLimit { get; } = row.playTimeLimit;
    public int ExpRewardRate { get; } = row.expRewardRate;
}
