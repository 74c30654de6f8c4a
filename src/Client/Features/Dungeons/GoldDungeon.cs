namespace Zererizoz.Client;

/// <summary>A daily dungeon for gold: monsters carry it to an exit.</summary>
public partial class GoldDungeon(WPDGoldDungeon row) : IRecord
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
    public int PlayCount { get; set; } // the selected hero's today
    public int PlayCountOfLastDate { get; set; }
    public List<GoldDungeonDifficulty> GoldDungeonDifficultyList { get; } = [];
    int IRecord.Id => GoldDungeonId;
}

public partial class GoldDungeonDifficulty(WPDGoldDungeonDifficulty row)
{
    public int GoldDungeonId { get; } = row.goldDungeonId;
    public int Tradition { get; } = row.tradition; // of the heroes who play it
    public int RecommandPower { get; } = row.recommandPower;
    public List<AvailableReward> GoldDungeonAvailableRewardList { get; } = [];
}
