/*
 * Holds the tower's fixed data, copied once from its table rows, and answers what the game asks of
 * a play mode. The hero's progress isn't kept here but on Hero: AbyssTowerFloor is the number of
 * floors cleared, so the mode's name shows that number plus one, the floor being tried.
 * AbyssTowerPage reads both to build the lobby.
 */
namespace Zererizoz.Client;

/// <summary>A tower whose floors a hero clears alone, one after the other. Cleared floors can be swept every day.</summary>
public partial class AbyssTower(WPDAbyssTower row) : PlayMode(PlayerLocation.AbyssTower)
{
    public int RequiredMainQuestId { get; } = row.requiredMainQuestId;
    public int StartDelayTime { get; } = row.startDelayTime;
    public int LimitTime { get; } = row.limitTime;
    public int LocationId { get; } = row.locationId;
    /// <summary>
    /// Starts empty and is filled after construction. AbyssTowerPage takes its Count for the number
    /// of the top floor, so the floors must run from 1 without gaps.
    /// </summary>
    public List<AbyssTowerFloor> AbyssTowerFloorList { get; } = [];

    // --- The mode ---

    public override string Name => Say("A28_TXT_003", Hero.AbyssTowerFloor + 1);
    public override int PartyLocationId => LocationNo.AbyssTower;
    public override int Menu => MenuNo.AbyssTower;
    public override string LineKey => "infinite";
    /// <summary>
    /// Gives 1 while a sweep can still be made and 0 after it, then the sweeps made today and the
    /// one that a day allows.
    /// </summary>
    public override DayContent Line => new(Menu, "Q-LOG_DESC_0015", Hero.CanSweepAbyssTower ? 1 : 0, Hero.AbyssTowerSweepCount, 1);
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<AbyssTowerUIControl>();

    /// <summary>Of the tower only the sweep is counted.</summary>
    public override void EndDay() => Hero.AbyssTowerSweepCount = 0;
}

public partial class AbyssTowerFloor(WPDAbyssTowerFloor row)
{
    public int Floor { get; } = row.floor; // from 1
    public string SceneName { get; } = row.sceneName;
    public int RecommendPower { get; } = row.recommendPower;
    public int ClearOwnGold { get; } = row.clearOwnGold;
    public int ClearStarEssense { get; } = row.clearStarEssense;
    public int ClearItemId { get; } = row.clearItemId;
    public int ClearItemCount { get; } = row.clearItemCount;
    public int SweepOwnGold { get; } = row.sweepOwnGold;
    public int SweepStarEssense { get; } = row.sweepStarEssense;
    public int SweepItemId { get; } = row.sweepItemId;
    public int SweepItemCount { get; } = row.sweepItemCount;
    /// <summary>
    /// The row's coordinates are narrowed to float once, here, so readers need no casts.
    /// </summary>
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public float SpawnXPosition { get; } = (float)row.spawnXPosition;
    public float SpawnYPosition { get; } = (float)row.spawnYPosition;
    public float SpawnZPosition { get; } = (float)row.spawnZPosition;
    public float SpawnRadius { get; } = (float)row.spawnRadius;
}

// --- Called by name only ---

/// <summary>One thing that a floor gives. Today's floors name theirs themselves.</summary>
public sealed record AbyssTowerFloorRewardItem(int Floor, int Type, int ItemId, int Count);
