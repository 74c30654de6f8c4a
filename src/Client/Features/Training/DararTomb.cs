namespace Zererizoz.Client;

/// <summary>A tomb that opens at times of the day; its heroes hold out against waves of monsters.</summary>
public partial class DararTomb(WPDDararTomb row) : FlightMission(PlayerLocation.DararTomb, row.requiredMainQuestId, row.requiredMountTier, row.startDelayTime)
{
    public int EnterCount { get; } = row.enterCount; // a day
    public int WaveCount { get; } = row.waveCount;
    public string SceneName { get; } = row.sceneName; // with "_01" behind it for advanced classes
    public int StartDelayTime { get; } = row.startDelayTime; // how long it can be entered after each opening, in seconds
    public int LimitTime { get; } = row.limitTime;
    public int RewardDuration { get; } = row.rewardDuration;
    public int MaxMemberCount { get; } = row.maxMemberCount;
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public float StartRadius { get; } = (float)row.startRadius;
    public float SpawnXPosition { get; } = (float)row.spawnXPosition;
    public float SpawnYPosition { get; } = (float)row.spawnYPosition;
    public float SpawnZPosition { get; } = (float)row.spawnZPosition;
    public float SpawnRadius { get; } = (float)row.spawnRadius;
    public int BossTargetingInterval { get; } = row.bossTargetingInterval;
    public int MonsterPoint { get; } = row.monsterPoint;
    public int BossPoint { get; } = row.bossPoint;
    public int Exp2xUnOwnDia { get; } = row.exp2xUnOwnDia; // what twice and three times the experience cost
    public int Exp3xUnOwnDia { get; } = row.exp3xUnOwnDia;
    public int LocationId { get; } = row.locationId;
    public int TeleportConsumeFp { get; } = row.teleportConsumeFp;
    public List<DararTombDifficulty> DararTombDifficultyList { get; } = [];
    public List<TraditionReward> DararTombAvailableRewardList { get; } = [];

    // --- The mode ---

    public override string Name => Say(Hero.IsAdvanced ? "A10_BTN_052" : "A10_NAME_003");
    public override int PartyLocationId => 104;
    public override int Menu => MenuNo.Tomb;
    public override int TaskId => 3;
    public override string LineKey => "anku";
    protected override string LineTextKey => "Q-LOG_DESC_0003";
    protected override int PlaysADay => EnterCount;
    public override bool HasEntriesLeft => !IsUsedUp;
    protected override int ExtraPlays(VIPLevel level) => level.AdditionalTombEnterCount;
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<DararTombUIControl>();
}

public partial class DararTombDifficulty(WPDDararTombDifficulty row)
{
    public int Tradition { get; } = row.tradition; // of the heroes who play it
    public bool IsAdvanced { get; } = row.isAdvanced; // for advanced classes
    public int RecommendPower { get; } = row.recommendPower;
    public int Exp { get; } = row.exp;
    public int OwnGold { get; } = row.ownGold;
    public int BestPoint { get; set; } // the selected hero's
}
