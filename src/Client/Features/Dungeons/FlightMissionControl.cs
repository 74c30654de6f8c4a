namespace Zererizoz.Client;

/// <summary>Tells of the missions that begin soon.</summary>
public sealed partial class FlightMissionControl : Behaviour
{
    public enum MissionNoticeType { None, DararTomb, BossAnnihilation, TradeShip, Arena, TeamBattleField, GuildBattleField, TournamentArenaTrial }

    /// <summary>The player wants to go to the mission that is shown.</summary>
    public readonly Signal<MissionNoticeType> OnClickNotice = new();

    public readonly Signal OnMissionUpdated = new();
}
