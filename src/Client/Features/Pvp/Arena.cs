namespace Zererizoz.Client;

/// <summary>A fight of everyone against everyone, at times of the day.</summary>
public partial class Arena(WPDArena row) : FlightMission(PlayerLocation.Arena, row.requiredMainQuestId, row.requiredMountTier, row.startDelayTime)
{
    public int RecommendPower { get; } = row.recommendPower;
    public override string SceneName { get; } = row.sceneName;
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public int StartDelayTime { get; } = row.startDelayTime; // seconds from an opening to the fight
    public int LimitTime { get; } = row.limitTime;
    public int ResurrectionInvincibleTime { get; } = row.resurrectionInvincibleTime;
    public int MaxMemberCount { get; } = row.maxMemberCount;
    public int PointPerKill { get; } = row.pointPerKill;
    public int WinnerPoint { get; } = row.winnerPoint;
    public int WinnerBuffDuration { get; } = row.winnerBuffDuration;
    public int LocationId { get; } = row.locationId;
    public int TeleportConsumeFp { get; } = row.teleportConsumeFp;
    public int MaxPlayCount { get; } = row.maxPlayCount; // a day
    public List<BaseBuff> ArenaWinnerBuffList { get; } = [];
    public List<AvailableReward> ArenaAvailableRewardList { get; } = [];
    public void ClearBuffEndTime() => ArenaWinnerBuffList.EndAt(0);

    // --- The mode ---

    public override int PartyLocationId => LocationNo.Arena;
    public override bool IsBattle => true;
    public override bool? Praises(int killsInARow) => killsInARow < 10;
    public override int Menu => MenuNo.Arena;
    public override int TaskId => AssignmentId.Arena;
    public override string LineKey => "arena";
    protected override string LineTextKey => "Q-LOG_DESC_0006";
    protected override int PlaysADay => MaxPlayCount;
    public override bool PaysNothing => IsUsedUp;
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<ArenaUIControl>();
    public override QuestWay QuestWay => QuestWay.CursedDock; // a server's quest may say so of the air portal
    public override int PlaceId => 4;
    public override void Ask(bool entersAtOnce) => Ui.SendArenaInfo(entersAtOnce);

    public override TimedCard Card => new("Arena", StartDelayTime)
    {
        CardKey = "A10_BTN_014", TitleKey = "A10_NAME_005", ScheduleKey = "A10_TXT_180",
        Picture = 4, PopupPicture = 8, PlaysKey = "A10_TXT_163", Rewards = ArenaAvailableRewardList, RecommendPower = RecommendPower,
        Rules = Say("A10_TXT_907"),
    };

    public TimedStanding StandingOf(ArenaInfoResponseBody body) => new(TimedStanding.HeroesInside, body.memberCount, MaxMemberCount,
        BestResult.Of(body.bestRecord?.name, body.bestRecord?.point), body.myBestRecord?.point)
    {
        IsEventForOthers = body.isEvent && !body.isEventEnterable,
    };
}
