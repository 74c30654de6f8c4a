namespace Zererizoz.Client;

/// <summary>A battle between sides, to which heroes are let in once a day.</summary>
public abstract class Battlefield(PlayerLocation location, int requiredMainQuestId, int requiredMountTier, int startDelayTime, int openTime)
    : FlightMission(location, requiredMainQuestId, requiredMountTier, startDelayTime, new OpenSchedule(1, openTime))
{
    public override bool IsBattle => true;
    public override bool? Praises(int killsInARow) => killsInARow < 10;
    public override int Menu => MenuNo.Arena;
    public override DayContent Line => new(Menu, "Q-LOG_DESC_0007", IsEnterAdmitted ? 1 : 0, PlayCount, 1);
    protected override string RefusalNow => IsEnterAdmitted && !IsUsedUp ? null : RefusalOfClosed;
}

/// <summary>Two teams fight for points, once a day.</summary>
public partial class TeamBattlefield(WPDTeamBattlefield row)
    : Battlefield(PlayerLocation.TeamBattleField, row.requiredMainQuestId, row.requiredMountTier, row.startDelayTime, row.openTime)
{
    public int RecommendPower { get; } = row.recommendPower;
    public override string SceneName { get; } = row.sceneName;
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public float StartRadius { get; } = (float)row.startRadius;
    public int StartDelayTime { get; } = row.startDelayTime; // how long it can be entered, in seconds
    public int BattleDelayTime { get; } = row.battleDelayTime; // for the teams to get ready
    public int LimitTime { get; } = row.limitTime;
    public int ResurrectionInvincibleTime { get; } = row.resurrectionInvincibleTime;
    public int OpenTime { get; } = row.openTime; // seconds after midnight
    public int MaxMemberCount { get; } = row.maxMemberCount;
    public int MaxMemberCountPerTeam { get; } = row.maxMemberCountPerTeam;
    public int PointPerKill { get; } = row.pointPerKill;
    public int RewardDuration { get; } = row.rewardDuration;
    public int MaxPlayCount { get; } = row.maxPlayCount; // a day
    public int WinPoint { get; } = row.winPoint;
    public int LocationId { get; } = row.locationId;
    public List<AvailableReward> TeamBattlefieldAvailableRewardList { get; } = [];

    // --- The mode ---

    public override string Name => Say("A10_TXT_190");
    public override int TaskId => AssignmentId.TeamBattlefield;
    public override string LineKey => "teamfight";
    protected override int PlaysADay => MaxPlayCount;
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<TeamBattlefieldUIControl>();
    public override void Ask(bool entersAtOnce) => Ui.SendTeamBattlefieldInfo(entersAtOnce);
    protected override void SetOut() => Ui.EnterBattleField(1);

    public override TimedCard Card => new("TeamBattleField", StartDelayTime)
    {
        CardKey = "A10_TXT_190", TitleKey = "A10_NAME_016", ScheduleKey = "A10_TXT_193",
        Picture = 5, PopupPicture = 9, Rewards = TeamBattlefieldAvailableRewardList, RecommendPower = RecommendPower,
    };

    public TimedStanding StandingOf(TeamBattlefieldInfoResponseBody body) => new(TimedStanding.HeroesInside, body.memberCount, MaxMemberCount,
        BestResult.Of(body.bestRecord?.name, body.bestRecord?.point), body.myBestRecord?.point)
    {
        IsEventForOthers = body.isEvent && !body.isEventEnterable,
    };
}

/// <summary>Guilds fight each other, once a day.</summary>
public partial class GuildBattlefield(WPDGuildBattlefield row)
    : Battlefield(PlayerLocation.GuildBattleField, row.requiredMainQuestId, row.requiredMountTier, row.startDelayTime, row.openTime)
{
    public int RecommendPower { get; } = row.recommendPower;
    public override string SceneName { get; } = row.sceneName;
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public float StartRadius { get; } = (float)row.startRadius;
    public int StartDelayTime { get; } = row.startDelayTime; // seconds from the opening to the battle
    public int LimitTime { get; } = row.limitTime;
    public int ResurrectionInvincibleTime { get; } = row.resurrectionInvincibleTime;
    public int OpenTime { get; } = row.openTime; // seconds after midnight
    public int MaxMemberCount { get; } = row.maxMemberCount;
    public int MaxMemberCountPerGuild { get; } = row.maxMemberCountPerGuild;
    public int PointPerKill { get; } = row.pointPerKill;
    public int RewardDuration { get; } = row.rewardDuration;
    public int MaxPlayCount { get; } = row.maxPlayCount; // a day
    public int LocationId { get; } = row.locationId;
    public List<AvailableReward> GuildBattlefieldAvailableRewardList { get; } = [];
    public List<BaseBuff> GuildBattlefieldWinnerBuffList { get; } = [];

    public override bool IsRealEnterAdmitted => base.IsRealEnterAdmitted && Fulfils(FlightMissionConditions.Guild);
    public void SetBuff(float endTime) => GuildBattlefieldWinnerBuffList.EndAt(endTime);
    public void ClearBuff() => GuildBattlefieldWinnerBuffList.EndAt(0);

    // --- The mode ---

    public override string Name => Say("A10_TXT_192");
    public override int TaskId => AssignmentId.GuildBattlefield;
    public override string LineKey => "guildfight";
    protected override int PlaysADay => MaxPlayCount;
    public override ModePanel AddPanel(SceneObject hud) => hud.Add<GuildBattlefieldUIControl>();
    public override void Ask(bool entersAtOnce) => Ui.SendGuildBattlefieldInfo(entersAtOnce);
    protected override void SetOut() => Ui.EnterBattleField(2);

    protected override string RefusalOf(TimedStanding standing) =>
        Hero.Guild == null ? "A10_TXT_197" : standing.IsSideFull && !standing.IsFull ? "A10_TXT_198" : base.RefusalOf(standing);

    public override TimedCard Card => new("GuildBattleField", StartDelayTime)
    {
        CardKey = "A10_TXT_192", TitleKey = "A10_NAME_018", ScheduleKey = "A10_TXT_195",
        Picture = 7, PopupPicture = 11, Rewards = GuildBattlefieldAvailableRewardList, RecommendPower = RecommendPower,
    };

    public TimedStanding StandingOf(GuildBattlefieldInfoResponseBody body) => new(TimedStanding.HeroesInside, body.memberCount, MaxMemberCount,
        BestResult.Of(body.bestRecord?.name, body.bestRecord?.point), body.myBestRecord?.point)
    {
        IsSideFull = body.campMemberCount >= MaxMemberCountPerGuild,
    };

    // It is nothing for a hero without a guild.
    public override int PlaysLeft => Hero.Guild == null ? 0 : base.PlaysLeft;
    public override int PlaysLeftYesterday => Hero.Guild == null ? 0 : base.PlaysLeftYesterday;
}

/// <summary>Classes fight each other.</summary>
public partial class JobBattlefield(WPDJobBattlefield row)
    : FlightMission(PlayerLocation.JobBattleField, row.requiredMainQuestId, row.requiredMountTier, row.startDelayTime, new OpenSchedule(1, row.openTime))
{
    public int RecommendPower { get; } = row.recommendPower;
    public override string SceneName { get; } = row.sceneName;
    public float StartXPosition { get; } = (float)row.startXPosition;
    public float StartYPosition { get; } = (float)row.startYPosition;
    public float StartZPosition { get; } = (float)row.startZPosition;
    public float StartRadius { get; } = (float)row.startRadius;
    public int StartDelayTime { get; } = row.startDelayTime;
    public int LimitTime { get; } = row.limitTime;
    public int OpenTime { get; } = row.openTime;
    public int MaxMemberCount { get; } = row.maxMemberCount;
    public int MaxMemberCountPerJob { get; } = row.maxMemberCountPerJob;
    public int PointPerKill { get; } = row.pointPerKill;
    public int RewardDuration { get; } = row.rewardDuration;
    public int MaxPlayCount { get; } = row.maxPlayCount;
    public int LocationId { get; } = row.locationId;
    public List<AvailableReward> JobBattlefieldAvailableRewardList { get; } = [];
    public List<BaseBuff> JobBattlefieldWinnerBuffList { get; } = [];

    // No scene plays it.
    public override string Name => null;
    public override ModePanel AddPanel(SceneObject hud) => null;
    public override TimedCard Card => null;
    public override void Ask(bool entersAtOnce) { }

    // --- Called by name only ---

    public void SetBuff(float endTime) => JobBattlefieldWinnerBuffList.EndAt(endTime);
    public void ClearBuff() => JobBattlefieldWinnerBuffList.EndAt(0);
}
