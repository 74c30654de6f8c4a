/*
 * Holds the settings of the escort dungeon and presents it to the rest of the game as a play mode
 * and a party dungeon. The constructors copy the numbers from the server's rows, while the
 * escorted character, grades, way points, parties and rewards are added afterwards from outside.
 * The overrides give the common mode code its name, menu, task, panel and way back. Of the
 * escorted character, Hp is the one value that changes during play.
 */
namespace Zererizoz.Client;

/// <summary>A dungeon in which a party escorts someone across the dock.</summary>
public partial class CursedDock(WPDCursedDock row) : PlayMode(PlayerLocation.CursedDock), IPartyDungeon
{
    public int RequiredMainQuestId { get; } = row.requiredMainQuestId;
    public int EnterCount { get; } = row.enterCount; // a day
    public int MaxMemberCount { get; } = row.maxMemberCount;
    public int StartDelayTime { get; } = row.startDelayTime;
    public int LimitTime { get; } = row.limitTime;
    public int RewardDuration { get; } = row.rewardDuration;
    public int Exp { get; } = row.exp;
    public int OwnGold { get; } = row.ownGold;
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public float StartRadius { get; } = (float)row.startRadius;
    public float EndXPosition { get; } = (float)row.endXPosition; // where the escort ends
    public float EndYPosition { get; } = (float)row.endYPosition;
    public float EndZPosition { get; } = (float)row.endZPosition;
    public int LocationId { get; } = row.locationId;
    public int RequiredMountTier { get; } = row.requiredMountTier;

    /// <summary>What turning all reward cards costs, then what the second, third and fourth cost each.</summary>
    public int[] RewardPickUnOwnDia { get; } =
        [row.rewardPickAllUnOwnDia, row.rewardPick2UnOwnDia, row.rewardPick3UnOwnDia, row.rewardPick4UnOwnDia];

    /// <summary>
    /// Not set by the constructor, so it is null until the loading code assigns it.
    /// </summary>
    public CursedDockNpc CursedDockNpc { get; set; }
    public List<CursedDockClearGrade> CursedDockClearGradeList { get; } = [];
    /// <summary>
    /// Nothing here sorts by WayPointNo; whoever fills the list has to add the points in their
    /// order.
    /// </summary>
    public List<CursedDockWayPoint> CursedDockWayPointList { get; } = []; // in the order in which they are passed
    public string SceneName => "CursedDock";
    public List<DungeonParty> DungeonPartyList { get; } = [];
    public List<AvailableReward> CursedDockAvailableRewardList { get; } = [];

    // --- The mode ---

    public override string Name => Say("A07_NAME_035");
    public override int PartyLocationId => LocationNo.PartyDungeon;
    public override QuestWay QuestWay => QuestWay.CursedDock;
    public override int Menu => MenuNo.CursedDock;
    public override int TaskId => AssignmentId.CursedDock;
    public override string LineKey => "eren";
    protected override string LineTextKey => "Q-LOG_DESC_0012";
    public string CardPicture => "img_partydg_01";
    /// <summary>
    /// The same list, not a copy, so rewards added later show up here too.
    /// </summary>
    public List<AvailableReward> Rewards => CursedDockAvailableRewardList;
    protected override int PlaysADay => EnterCount;
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<CursedDockUIControl>();
    /// <summary>
    /// Goes back to the very run that the call names, by its RunId, through the party page of the
    /// dungeon window.
    /// </summary>
    public override void GoBack(RunCall call) => Ui.ForcedJoin.JoinParty(PopupDungeonControl.PartyPage, PartyDungeonNo.CursedDock, call.RunId);
}

/// <summary>The one whom the party escorts.</summary>
public partial class CursedDockNpc(WPDCursedDockNpc row)
{
    /// <summary>
    /// Looked up once, at construction, so the texts in Config.Dic must be loaded before this row
    /// is read.
    /// </summary>
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int Level { get; } = row.level;
    public int MaxHp { get; } = row.maxHp;
    /// <summary>
    /// Starts full, so that HpPercent gives 100 until the first report arrives.
    /// </summary>
    public int Hp { get; set; } = row.maxHp; // as the server has told it last
    /// <summary>
    /// The cast to float comes before the division, as whole numbers would give 0 for anything
    /// below full health. The result is cut, not rounded: 199 of 200 gives 99, and 1 of 200 gives 0
    /// although he still lives.
    /// </summary>
    public int HpPercent => (int)((float)Hp / MaxHp * 100);
    public int PhysicalDefense { get; } = row.physicalDefense;
    public int MagicalDefense { get; } = row.magicalDefense;
    public int Dodge { get; } = row.dodge;
    public float MoveSpeed { get; } = (float)row.moveSpeed;
}

public partial class CursedDockClearGrade(WPDCursedDockClearGrade row)
{
    public int ClearGradeId { get; } = row.clearGradeId;
    public int NpcRemainHpRate { get; } = row.npcRemainHpRate;
    public int RewardRate { get; } = row.rewardRate;
}

public partial class CursedDockWayPoint(WPDCursedDockWayPoint row)
{
    public int WayPointNo { get; } = row.wayPointNo;
    public float XPosition { get; } = (float)row.xPosition;
    public float YPosition { get; } = (float)row.yPosition;
    public float ZPosition { get; } = (float)row.zPosition;
}
