namespace Zererizoz.Client;

/// <summary>A mine in which heroes dig for gold and diamonds, a number of times a day.</summary>
public partial class RedevevMine(WPDRedevevMine row) : PlayMode(PlayerLocation.RedevevMine)
{
    public int RequiredMainQuestId { get; } = row.requiredMainQuestId;
    public int MiningCount { get; } = row.miningCount; // a day
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public float StartRadius { get; } = (float)row.startRadius;
    public float SafezoneXPosition { get; } = (float)row.safezoneXPosition;
    public float SafezoneYPosition { get; } = (float)row.safezoneYPosition;
    public float SafezoneZPosition { get; } = (float)row.safezoneZPosition;
    public float SafezoneRadius { get; } = (float)row.safezoneRadius;
    public int LocationId { get; } = row.locationId;
    public override bool PkEnabled { get; } = row.pkEnabled;
    public int MiningCountOfLastDate { get => PlayCountOfLastDate; set => PlayCountOfLastDate = value; } // the selected hero's
    public List<RedevevMineMineral> RedevevMineMineralList { get; } = [];
    public List<RedevevMineMineralArrange> RedevevMineMineralArrangeList { get; } = [];
    public List<RedevevMineEventSchedule> RedevevMineEventScheduleList { get; } = [];

    public RedevevMineMineral Mineral(int mineralId) => RedevevMineMineralList.Find(static mineral => mineral.MineralId, mineralId);

    public string SceneName => "Velmoria";

    // --- The mode ---

    public override string Name => Say("LOCATION_NAME_012");
    public override int PartyLocationId => LocationNo.Mine;
    public override bool IsLeftAtWill => true;
    public override void GoBack(RunCall call) => Ui.GoInto(SceneName);
    public override int Menu => MenuNo.Mine;
    public override int TaskId => AssignmentId.Mine;
    public override string LineKey => "cloud";
    public override DayContent Line => new(Menu, "Q-LOG_DESC_0015", PlaysLeft, PlaysLeft, 30);
    protected override int PlaysADay => MiningCount;
    public override int PlaysLeft => Config.GameConfig.RedevevMineMiningCount;
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<RedevevMineUIControl>();

    public override void EndDay() => (MiningCountOfLastDate, Config.GameConfig.RedevevMineMiningCount) = (MiningCount - PlaysLeft, MiningCount);
}

public partial class RedevevMineMineral(WPDRedevevMineMineral row) : IRecord
{
    public int MineralId { get; } = row.mineralId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int Type { get; } = row.type;
    public int Size { get; } = row.size;
    public int OwnGold { get; } = row.ownGold;
    public int MagicPowder { get; } = row.magicPowder;
    public int OwnDia { get; } = row.ownDia;
    public int MiningDuration { get; } = row.miningDuration; // seconds
    public int RegenDuration { get; } = row.regenDuration;
    public float MiningRange { get; } = (float)row.miningRange; // how near the hero has to be
    int IRecord.Id => MineralId;
}

/// <summary>A crater where a mineral grows.</summary>
public partial class RedevevMineMineralArrange(WPDRedevevMineMineralArrange row)
{
    public int MineId { get; } = row.mineId; // one of the mine's copies
    public int ArrangeId { get; } = row.arrangeId;
    public int MineralId { get; } = row.mineralId;
    public float XPosition { get; } = (float)row.xPosition;
    public float YPosition { get; } = (float)row.yPosition;
    public float ZPosition { get; } = (float)row.zPosition;
    public float XRotation { get; } = (float)row.xRotation;
    public float YRotation { get; } = (float)row.yRotation;
    public float ZRotation { get; } = (float)row.zRotation;
}

/// <summary>Hours of the day in which mining yields more.</summary>
public partial class RedevevMineEventSchedule(WPDRedevevMineEventSchedule row)
{
    public int ScheduleId { get; } = row.scheduleId;
    public int StartTime { get; } = row.startTime; // seconds after midnight
    public int EndTime { get; } = row.endTime;
    public float RewardFactor { get; } = (float)row.rewardFactor;
}
