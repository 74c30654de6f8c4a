namespace Zererizoz.Client;

/// <summary>A party dungeon with two hidden bosses, which enough kills call up.</summary>
public partial class FallenCity(WPDFallenCity row) : PlayMode(PlayerLocation.FallenCity), IPartyDungeon
{
    public int RequiredMainQuestId { get; } = row.requiredMainQuestId;
    public int EnterCount { get; } = row.enterCount; // a day
    public int MaxMemberCount { get; } = row.maxMemberCount;
    public int StartDelayTime { get; } = row.startDelayTime;
    public int LimitTime { get; } = row.limitTime;
    public int RewardDuration { get; } = row.rewardDuration;
    public int Exp { get; } = row.exp;
    public int OwnGold { get; } = row.ownGold;
    public float FailRewardFactor { get; } = (float)row.failRewardFactor;
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public float StartRadius { get; } = (float)row.startRadius;
    public string SceneName { get; } = row.sceneName;
    public int BossMonsterId { get; } = row.bossMonsterId;
    public int LocationId { get; } = row.locationId;
    public int RequiredMountTier { get; } = row.requiredMountTier;

    /// <summary>What turning all reward cards costs, then what the second, third and fourth cost each.</summary>
    public int[] RewardPickUnOwnDia { get; } =
        [row.rewardPickAllUnOwnDia, row.rewardPick2UnOwnDia, row.rewardPick3UnOwnDia, row.rewardPick4UnOwnDia];

    public PDFallenCityMonsterInstance[] MonsterList { get; set; } = []; // of this run, from its start until they are shown
    public List<DungeonParty> DungeonPartyList { get; } = [];
    public List<AvailableReward> FallenCityAvailableRewardList { get; } = [];
    public List<FallenCityHiddenBossMonster> FallenCityHiddenBossMonsterList { get; } = [];

    // --- The mode ---

    public override string Name => Say("A07_NAME_038");
    public override int PartyLocationId => LocationNo.PartyDungeon;
    public override QuestWay QuestWay => QuestWay.CursedDock; // any party dungeon will do
    public override int Menu => MenuNo.PartyDungeons;
    public override int TaskId => AssignmentId.FallenCity;
    public override string LineKey => "atown";
    protected override string LineTextKey => "Q-LOG_DESC_0015";
    public string CardPicture => "img_partydg_02";
    public List<AvailableReward> Rewards => FallenCityAvailableRewardList;
    protected override int PlaysADay => EnterCount;
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<FallenCityUIControl>();
    public override void GoBack(RunCall call) => Ui.ForcedJoin.JoinParty(PopupDungeonControl.PartyPage, PartyDungeonNo.FallenCity, call.RunId);
}

public partial class FallenCityHiddenBossMonster(WPDFallenCityHiddenBossMonster row)
{
    public int ArrangeId { get; } = row.arrangeId;
    public int MonsterId { get; } = row.monsterId;
    public int RequiredMonsterId { get; } = row.requiredMonsterId; // whose kills call it
    public int RequiredMonsterCount { get; } = row.requiredMonsterCount;
}
