/*
 * Holds the settings of the gold dungeon, copied once from its data row into read-only properties,
 * and describes the mode to code that knows it only as a PlayMode: its name, menu, quest way,
 * daily plays and HUD panel. Rows of GoldDungeonDifficulty carry what varies with the heroes'
 * tradition.
 */
namespace Zererizoz.Client;

/// <summary>A daily dungeon for gold: monsters carry it to an exit.</summary>
public partial class GoldDungeon(WPDGoldDungeon row) : PlayMode(PlayerLocation.GoldDungeon), IRecord
{
    public int GoldDungeonId { get; } = row.goldDungeonId;
    public int RequiredMainQuestId { get; } = row.requiredMainQuestId;
    public int EnterCount { get; } = row.enterCount; // a day
    public int WaveCount { get; } = row.waveCount;
    public int StartDelayTime { get; } = row.startDelayTime;
    public int LimitTime { get; } = row.limitTime;
    public int RewardDuration { get; } = row.rewardDuration;
    public int WaveInterval { get; } = row.waveInterval;
    public int SpawnInterval { get; } = row.spawnInterval;
    /// <summary>
    /// The positions and radii are narrowed to float by an explicit cast, so they can differ
    /// slightly from the row's values.
    /// </summary>
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public float StartRadius { get; } = (float)row.startRadius;
    public float SpawnXPosition { get; } = (float)row.spawnXPosition;
    public float SpawnYPosition { get; } = (float)row.spawnYPosition;
    public float SpawnZPosition { get; } = (float)row.spawnZPosition;
    public float SpawnRadius { get; } = (float)row.spawnRadius;
    public float TargetXPosition { get; } = (float)row.targetXPosition; // the exit
    public float TargetYPosition { get; } = (float)row.targetYPosition;
    public float TargetZPosition { get; } = (float)row.targetZPosition;
    public float TargetRadius { get; } = (float)row.targetRadius;
    public int LocationId { get; } = row.locationId;
    /// <summary>
    /// Starts empty, because the constructor reads only its own row; the difficulties have to be
    /// added afterwards.
    /// </summary>
    public List<GoldDungeonDifficulty> GoldDungeonDifficultyList { get; } = [];
    /// <summary>
    /// Implemented explicitly, so Id is reached only through an IRecord reference.
    /// </summary>
    int IRecord.Id => GoldDungeonId;

    // --- The mode ---

    public override string Name => Say("A07_NAME_037");
    public string SceneName => "GoldDungeon";
    public override QuestWay QuestWay => QuestWay.GoldDungeon;
    public override int PartyLocationId => LocationNo.DailyDungeon;
    public override int Menu => MenuNo.GoldDungeon;
    public override int TaskId => AssignmentId.GoldDungeon;
    public override string LineKey => "seint";
    protected override string LineTextKey => "Q-LOG_DESC_0013";
    /// <summary>
    /// Hands the row's daily limit to the base class under the name it asks for.
    /// </summary>
    protected override int PlaysADay => EnterCount;
    public override bool HasEntriesLeft => !IsUsedUp;
    /// <summary>
    /// Adds a new panel to the given HUD at each call, so a second call adds a second one.
    /// </summary>
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<GoldDungeonUIControl>();
}

public partial class GoldDungeonDifficulty(WPDGoldDungeonDifficulty row)
{
    public int GoldDungeonId { get; } = row.goldDungeonId;
    public int Tradition { get; } = row.tradition; // of the heroes who play it
    public int RecommandPower { get; } = row.recommandPower;
    /// <summary>
    /// Empty at first too, and filled from outside the constructor.
    /// </summary>
    public List<AvailableReward> GoldDungeonAvailableRewardList { get; } = [];
}
