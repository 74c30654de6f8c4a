namespace Zererizoz.Client;

/// <summary>A party dungeon of floors that portals join.</summary>
public partial class SecretChamber(WPDSecretChamber row) : PlayMode(PlayerLocation.SecretChamber), IPartyDungeon
{
    public int RequiredMainQuestId { get; } = row.requiredMainQuestId;
    public int EnterCount { get; } = row.enterCount; // a day
    public int MaxMemberCount { get; } = row.maxMemberCount;
    public int StartDelayTime { get; } = row.startDelayTime;
    public int LimitTime { get; } = row.limitTime;
    public int RewardDuration { get; } = row.rewardDuration;
    public int BeadPowder { get; } = row.beadPowder;
    public int Exp { get; } = row.exp;
    public int OwnGold { get; } = row.ownGold;
    public float ClearCrackRewardFactor { get; } = (float)row.clearCrackRewardFactor;
    public float FailRewardFactor { get; } = (float)row.failRewardFactor;
    public int LocationId { get; } = row.locationId;
    public int RequiredMountTier { get; } = row.requiredMountTier;
    public string SceneName => SecretChamberFloorList[0].SceneName;
    public List<DungeonParty> DungeonPartyList { get; } = [];
    public List<AvailableReward> SecretChamberAvailableRewardList { get; } = [];
    public List<SecretChamberFloor> SecretChamberFloorList { get; } = []; // from 1 to 6: the fifth is the boss's, the sixth hidden

    // --- The mode ---

    public override string Name => Say("A07_NAME_039");
    public override int PartyLocationId => LocationNo.PartyDungeon;
    public override QuestWay QuestWay => QuestWay.CursedDock; // any party dungeon will do
    public override int Menu => MenuNo.SecretChamber;
    public override int TaskId => AssignmentId.SecretChamber;
    public override string LineKey => "secret";
    protected override string LineTextKey => "Q-LOG_DESC_0016";
    public string CardPicture => "img_partydg_03";
    public List<AvailableReward> Rewards => SecretChamberAvailableRewardList;
    protected override int PlaysADay => EnterCount;
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<SecretChamberUIControl>();
    public override void GoBack(RunCall call) => Ui.ForcedJoin.JoinParty(PopupDungeonControl.PartyPage, PartyDungeonNo.SecretChamber, call.RunId);
}

public partial class SecretChamberFloor(WPDSecretChamberFloor row)
{
    public int Floor { get; } = row.floor;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public string SceneName { get; } = row.sceneName;
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public float StartRadius { get; } = (float)row.startRadius;
    public int MonsterId { get; } = row.monsterId; // its boss
    public List<SecretChamberFloorPortal> SecretChamberFloorPortalList { get; } = [];
}

public partial class SecretChamberFloorPortal(WPDSecretChamberFloorPortal row)
{
    public int Floor { get; } = row.floor;
    public int PortalId { get; } = row.portalId; // its place in the floor's list, from 1
    public float XPosition { get; } = (float)row.xPosition;
    public float YPosition { get; } = (float)row.yPosition;
    public float ZPosition { get; } = (float)row.zPosition;
}
