namespace Zererizoz.Client;

// The play modes, each with all that the game knows of it outside of a run.
public partial class ConfigStore
{
    public StoryDungeons StoryDungeons { get; } = new();
    public SkyDungeons SkyDungeons { get; } = new();
    public GuildDungeons GuildDungeons { get; } = new();

    /// <summary>Game data may come without some of them.</summary>
    public List<PlayMode> PlayModes { get; private set; } = [];

    /// <summary>Those that open at times of the day. Of several that are open, the HUD names the first.</summary>
    public List<FlightMission> FlightMissions { get; private set; } = [];

    /// <returns>null for a place that is no mode's.</returns>
    public PlayMode ModeAt(PlayerLocation location) => PlayModes.Find(static mode => mode.Location, location);

    /// <param name="placeId">from which it is entered.</param>
    /// <returns>null for a place that no mission has.</returns>
    public FlightMission MissionAt(int placeId) => placeId == 0 ? null : FlightMissions.Find(static mission => mission.PlaceId, placeId);

    /// <summary>New game data have come.</summary>
    internal void ListPlayModes()
    {
        FlightMission[] timed = [TeamBattlefield, GuildBattlefield, Arena, TournamentArenaTrial, BossAnnihilation, DararTomb, TradeShip];
        PlayMode[] others =
        [
            StoryDungeons, ExpDungeonList.FirstOrDefault(), GoldDungeonList.FirstOrDefault(), CursedDock, FallenCity, SecretChamber, SkyDungeons,
            GuildDungeons, ActualTraining, RedevevMine, AbyssTower, FOH, TournamentArenaFinal,
        ];
        FlightMissions = [.. timed.OfType<FlightMission>()];
        PlayModes = [.. others.OfType<PlayMode>(), .. FlightMissions];
    }
}
