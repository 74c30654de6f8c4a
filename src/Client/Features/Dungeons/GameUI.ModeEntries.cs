namespace Zererizoz.Client;

// The ways into the modes that have hours, limits or parties, and out of them. Each ends with a change of scenes.
public sealed partial class GameUI
{
    const string IsClosed = "A10_TXT_033", IsCrowded = "A10_TXT_116", BossIsDead = "A10_TXT_151";

    static readonly Window<SceneObject> EnterAlertWindow = new("popup", "PanelPopupEnterAlertPopup")
    {
        Name = "PanelPopupEnterAlert", CloseButtons = ["EnterAlertPopup/CloseButton", "EnterAlertPopup/Button1"],
    };

    static bool QuestLeadsInto(QuestWay mode) => Hero.MainQuest?.Way == mode;

    /// <summary>Tells a hero that this opening is an event for others.</summary>
    public void OpenEnterAlertPopup() => Open(EnterAlertWindow);

    // --- Entering ---

    /// <param name="nDv">1 the battlefield of teams, 2 that of guilds.</param>
    public void EnterBattleField(int nDv)
    {
        var (requiredTier, scene) = nDv switch
        {
            1 => (Config.TeamBattlefield.RequiredMountTier, Config.TeamBattlefield.SceneName),
            2 => (Config.GuildBattlefield.RequiredMountTier, Config.GuildBattlefield.SceneName),
            _ => (0, null),
        };
        if (!CanSetOut(requiredTier) || scene == null) return;
        LeaveTrainingPopup();
        Run(LoadScene, scene);
    }

    public void SendDararTombEnter() => _controller.SendDararTombEnter();
    public void SendTradeShipEnter() => _controller.SendTradeShipEnter();
    public void SendArenaEnter() => _controller.SendArenaEnter();
    public void SendTournamentArenaTrialEnter() => _controller.SendTournamentArenaTrialEnter();
    public void SendTournamentArenaFinalEnter() => _controller.SendTournamentArenaFinalEnter();
    public void SendActualTrainingEnter() => _controller.SendActualTrainingEnter();
    public void SendTeamBattlefieldEnter() => _controller.SendTeamBattlefieldEnter();
    public void SendGuildBattlefieldEnter() => _controller.SendGuildBattlefieldEnter();

    /// <summary>The clock says whether it is open: who flies to the portal hasn't asked the server since this opening began.</summary>
    public void SendBossAnnihilationEnter()
    {
        var hunt = Config.BossAnnihilation;
        string refusal = QuestLeadsInto(QuestWay.BossAnnihilation) ? null : hunt.isFinished ? (hunt.isOpened ? BossIsDead : IsClosed) : hunt.IsEnterAdmitted ? null : IsClosed;
        if (refusal == null) _controller.SendBossAnnihilationEnter();
        else Tell(refusal);
    }

    /// <summary>Goes on to the next floor; above the last one there is none.</summary>
    public void SendAbyssTowerEnter()
    {
        if (Config.AbyssTower.AbyssTowerFloorList.Find(floor => floor.Floor == Hero.AbyssTowerFloor + 1) is { } next) Run(LoadScene, next.SceneName);
    }

    // --- How it stands in a mode. Who has asked from the HUD's notice wants in, not to read. ---

    bool WantsIn()
    {
        bool wants = m_bDirect;
        m_bDirect = false;
        return wants;
    }

    public void UpdateArenaInfo(ArenaInfoResponseBody body)
    {
        if (!WantsIn()) TellTraining(window => window.UpdateArenaInfo(body));
        else if (body.memberCount >= Config.Arena.MaxMemberCount) Tell(IsCrowded);
        else if (body.isEvent && !body.isEventEnterable) OpenEnterAlertPopup();
        else if (!Config.Arena.IsEnterAdmitted) Tell(IsClosed);
        else EnterFlightDungeon(4);
    }

    public void UpdateBossAnnihilationInfo(BossAnnihilationInfoResponseBody body)
    {
        var hunt = Config.BossAnnihilation;
        if (!WantsIn()) TellTraining(window => window.UpdateBossAnnihilationInfo(body));
        else if (body.memberCount >= hunt.MaxMemberCount) Tell(IsCrowded);
        else if (!hunt.IsEnterAdmitted) Tell(IsClosed);
        else if (hunt.isFinished) Tell(BossIsDead);
        else EnterFlightDungeon(3);
    }

    public void UpdateTournamentArenaTrialInfo(TournamentArenaTrialInfoResponseBody body)
    {
        if (!WantsIn()) TellTraining(window => window.UpdateTournamentArenaTrialInfo(body));
        else if (!Config.TournamentArenaTrial.IsEnterAdmitted) Tell(IsClosed);
        else EnterFlightDungeon(5);
    }

    public void UpdateTeamBattlefieldInfo(TeamBattlefieldInfoResponseBody body)
    {
        var field = Config.TeamBattlefield;
        if (!WantsIn()) TellTraining(window => window.UpdateTeamBattlefieldInfo(body));
        else if (body.memberCount >= field.MaxMemberCount) Tell(IsCrowded);
        else if (body.isEvent && !body.isEventEnterable) OpenEnterAlertPopup();
        else if (!field.IsEnterAdmitted || field.PlayCount >= field.MaxPlayCount) Tell(IsClosed);
        else EnterBattleField(1);
    }

    public void UpdateGuildBattlefieldInfo(GuildBattlefieldInfoResponseBody body)
    {
        var field = Config.GuildBattlefield;
        if (!WantsIn()) TellTraining(window => window.UpdateGuildBattlefieldInfo(body));
        else if (Hero.Guild == null) Tell("A10_TXT_197");
        else if (body.memberCount >= field.MaxMemberCount) Tell(IsCrowded);
        else if (body.campMemberCount >= field.MaxMemberCountPerGuild) Tell("A10_TXT_198");
        else if (!field.IsEnterAdmitted || field.PlayCount >= field.MaxPlayCount) Tell(IsClosed);
        else EnterBattleField(2);
    }

    // --- The server has let the hero in. A quest needs no window for it. ---

    public void UpdateCursedDockCreate(long instanceid)
    {
        if (!QuestLeadsInto(QuestWay.CursedDock))
        {
            UpdatePartyRoom(Config.CursedDock);
            return;
        }
        var stay = Hero.InDungeonInfo;
        (stay.Location, stay.DungeonId, stay.PartyInstanceId) = (PlayerLocation.CursedDock, 1, instanceid);
        Run(LoadScene, Config.CursedDock.SceneName);
    }

    public void UpdateFieldOfHonorChallenge() => Run(LoadScene, "FieldOfHonor");

    public void UpdateSkyDungeonStart()
    {
        SetFP();
        if (Config.SkyDungeonList.Find(Hero.SkyDungeonId) is { } dungeon) Run(LoadScene, dungeon.SceneName);
    }

    // --- Leaving ---

    /// <summary>Loads the town or a region.</summary>
    public void ReturnTo(int continentId) => Run(LoadScene, FieldScene.Of(continentId));

    /// <summary>The hero as the server has him when he gives a run up.</summary>
    public void UpdateAccountHero(PDAccountHero accountHero) => _controller.UpdateAccountHero(accountHero);
}
