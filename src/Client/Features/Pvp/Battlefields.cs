namespace Zererizoz.Client;

/// <summary>Two teams fight for points, once a day.</summary>
public partial class TeamBattlefield(WPDTeamBattlefield row)
    : FlightMission(row.requiredMainQuestId, row.requiredMountTier, row.startDelayTime, new OpenSchedule(1, row.openTime))
{
    public int RecommendPower { get; } = row.recommendPower;
    public string SceneName { get; } = row.sceneName;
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
}

/// <summary>Guilds fight each other, once a day.</summary>
public partial class GuildBattlefield(WPDGuildBattlefield row)
    : FlightMission(row.requiredMainQuestId, row.requiredMountTier, row.startDelayTime, new OpenSchedule(1, row.openTime))
{
    public int RecommendPower { get; } = row.recommendPower;
    public string SceneName { get; } = row.sceneName;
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
}

/// <summary>Classes fight each other.</summary>
public partial class JobBattlefield(WPDJobBattlefield row)
    : FlightMission(row.requiredMainQuestId, row.requiredMountTier, row.startDelayTime, new OpenSchedule(1, row.openTime))
{
    public int RecommendPower { get; } = row.recommendPower;
    public string SceneName { get; } = row.sceneName;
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
    public void SetBuff(float endTime) => JobBattlefieldWinnerBuffList.EndAt(endTime);
    public void ClearBuff() => JobBattlefieldWinnerBuffList.EndAt(0);
}
