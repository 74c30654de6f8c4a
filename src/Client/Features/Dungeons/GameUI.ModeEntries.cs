namespace Zererizoz.Client;

// The ways into the modes that have hours, limits or parties, and out of them. Each ends with a change of scenes.
public sealed partial class GameUI
{
    static readonly Window<SceneObject> EnterAlertWindow = new("popup", "PanelPopupEnterAlertPopup")
    {
        Name = "PanelPopupEnterAlert", CloseButtons = ["EnterAlertPopup/CloseButton", "EnterAlertPopup/Button1"],
    };

    /// <summary>Tells a hero that this opening is an event for others.</summary>
    public void OpenEnterAlertPopup() => Open(EnterAlertWindow);

    // --- Entering ---

    /// <summary>The player takes his hero into a mode. If the hero can't follow, his player hears why.</summary>
    public void GoInto(string scene)
    {
        if (!HasHero(out var control) || !control.RefusesOrders()) Run(SceneChanger.LoadScene, scene);
    }

    /// <param name="fieldNo">1 the battlefield of teams, 2 that of guilds.</param>
    public void EnterBattleField(int fieldNo)
    {
        FlightMission field = fieldNo switch { 1 => Config.TeamBattlefield, 2 => Config.GuildBattlefield, _ => null };
        if (!CanSetOut(field?.RequiredMountTier ?? 0) || field == null) return;
        OnCloseTrainingPopup();
        GoInto(field.SceneToEnter);
    }

    /// <summary>Goes on to the next floor; above the last one there is none.</summary>
    public void SendAbyssTowerEnter()
    {
        if (Config.AbyssTower.AbyssTowerFloorList.Find(floor => floor.Floor == Hero.AbyssTowerFloor + 1) is { } next) GoInto(next.SceneName);
    }

    // --- How it stands in a mode. Who has asked from the HUD's notice wants in, not to read. ---

    void Answer(FlightMission mission, TimedStanding standing)
    {
        if (!mission.EntersAtOnce || HasTurnedAway)
        {
            ShowStanding(mission, standing);
            return;
        }
        mission.EntersAtOnce = false;
        mission.TryToEnter(standing);
    }

    void ShowStanding(FlightMission mission, TimedStanding standing) => TellTraining(window => window.OpenEnterPopup(mission, standing));

    public void UpdateArenaInfo(ArenaInfoResponseBody body) => Answer(Config.Arena, Config.Arena.StandingOf(body));
    public void UpdateBossAnnihilationInfo(BossAnnihilationInfoResponseBody body) =>
        Answer(Config.BossAnnihilation, Config.BossAnnihilation.StandingOf(body));
    public void UpdateTournamentArenaTrialInfo(TournamentArenaTrialInfoResponseBody body) =>
        Answer(Config.TournamentArenaTrial, Config.TournamentArenaTrial.StandingOf(body));
    public void UpdateTeamBattlefieldInfo(TeamBattlefieldInfoResponseBody body) =>
        Answer(Config.TeamBattlefield, Config.TeamBattlefield.StandingOf(body));
    public void UpdateGuildBattlefieldInfo(GuildBattlefieldInfoResponseBody body) =>
        Answer(Config.GuildBattlefield, Config.GuildBattlefield.StandingOf(body));

    // --- The server has let the hero in. A quest needs no window for it. ---

    public void UpdateCursedDockCreate(long instanceid)
    {
        if (!Config.CursedDock.IsOnQuest)
        {
            UpdatePartyRoom(Config.CursedDock);
            return;
        }
        var stay = Hero.InDungeonInfo;
        (stay.Location, stay.DungeonId, stay.PartyInstanceId) = (PlayerLocation.CursedDock, 1, instanceid);
        Run(SceneChanger.LoadScene, Config.CursedDock.SceneName);
    }

    public void UpdateFieldOfHonorChallenge() => Run(SceneChanger.LoadScene, "FieldOfHonor");

    public void UpdateSkyDungeonStart()
    {
        HeroCorner.SetFP();
        if (Config.SkyDungeonList.Find(Hero.SkyDungeonId) is { } dungeon) Run(SceneChanger.LoadScene, dungeon.SceneName);
    }

    // --- Leaving ---

    /// <summary>Loads the town or a region. Automatic battle that began on the way in ends with the mode.</summary>
    public void ReturnTo(int continentId)
    {
        Hero.FightsAtOnce = false;
        Run(SceneChanger.LoadScene, FieldScene.Of(continentId));
    }

    // --- Called by name only ---

    public void SendBossAnnihilationEnter() => Config.BossAnnihilation.Enter();
}
