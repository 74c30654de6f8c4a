namespace Zererizoz.Client;

/// <summary>The dungeons in the sky, as one play mode.</summary>
public sealed class SkyDungeons() : PlayMode(PlayerLocation.SkyDungeon)
{
    public override string Name => InGameController.Inst.DungeonName;
    public override QuestWay QuestWay => QuestWay.CursedDock; // any party dungeon will do
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<SkyDungeonUIControl>();
    public override string NameOf(RunCall call) => Config.SkyDungeonList.Find(call.DungeonId)?.Name;
    public override void GoBack(RunCall call) => Requests.SendSkyDungeonEnter(call.RunId, call.DungeonId);
}

/// <summary>A party dungeon that only heroes with a good flying mount reach.</summary>
public partial class SkyDungeon(WPDSkyDungeon row) : IRecord, IPartyDungeon
{
    public int DungeonId { get; } = row.dungeonId;
    public int ContinentId { get; } = row.continentId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int RequiredMainQuestId { get; } = row.requiredMainQuestId;
    public int MaxMemberCount { get; } = row.maxMemberCount;
    public string SceneName { get; } = row.sceneName;
    public int StartDelayTime { get; } = row.startDelayTime;
    public int LimitTime { get; } = row.limitTime;
    public int RewardDuration { get; } = row.rewardDuration;
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public float StartRadius { get; } = (float)row.startRadius;
    public int LocationId { get; } = row.locationId;
    public int RequiredConsumeFp { get; } = row.requiredConsumeFp; // flight points that entering takes
    public int RequiredMountTier { get; } = row.requiredMountTier;

    /// <summary>What turning all reward cards costs, then what the second, third and fourth cost each.</summary>
    public int[] RewardPickUnOwnDia { get; } =
        [row.rewardPickAllUnOwnDia, row.rewardPick2UnOwnDia, row.rewardPick3UnOwnDia, row.rewardPick4UnOwnDia];

    public List<DungeonParty> DungeonPartyList { get; } = [];
    public List<AvailableReward> SkyDungeonAvailableRewardList { get; } = [];
    public string CardPicture => $"skydungeon_{DungeonId:000}";
    public List<AvailableReward> Rewards => SkyDungeonAvailableRewardList;
    public List<SkyDungeonObstacle> SkyDungeonObstacleList { get; } = [];
    public bool isOpen => RequiredMainQuestId < Hero.MainQuestId;
    public bool Enterable => Hero is var hero && hero.MountTier?.Tier >= RequiredMountTier && hero.Fp >= RequiredConsumeFp;
    int IRecord.Id => DungeonId;
}

public partial class SkyDungeonObstacle(WPDSkyDungeonObstacle row)
{
    public int DungeonId { get; } = row.dungeonId;
    public int ObstacleId { get; } = row.obstacleId;
}

public partial class SkyDungeonClearGrade(WPDSkyDungeonClearGrade row)
{
    public int ClearGradeId { get; } = row.clearGradeId;
    public int PlayTimeLimit { get; } = row.playTimeLimit;
    public float GoldRewardFactor { get; } = (float)row.goldRewardFactor;
    public float ExpRewardFactor { get; } = (float)row.expRewardFactor;
}
