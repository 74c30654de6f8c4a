namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupTrainingControl> TrainingWindow = new("gui_training", "PanelPopupTraining", Popup.Training)
    {
        IsNotBuilt = true, Closed = ui => ui.CheckTrainingAfterWindow(),
    };

    public PopupTrainingControl m_popTrainingCtrl => Find(TrainingWindow);

    public void OpenTrainingPopup() => Open(TrainingWindow, WireModeEntries);

    public void OpenTrainingPopup(int nType)
    {
        OpenTrainingPopup();
        if (m_popTrainingCtrl == null) return;
        m_popTrainingCtrl.DisplayMenuPage(nType);
        m_nPopup = (int)Popup.Training + nType;
    }

    public void CloseTrainingPopup() => Close(TrainingWindow);

    void WireModeEntries(PopupTrainingControl window)
    {
        window.DararTombEnterEvent.On(this, () => EnterFlightDungeon(1));
        window.TradeShipEnterEvent.On(this, () => EnterFlightDungeon(2));
        window.BossAnnihilationEnterEvent.On(this, () => EnterFlightDungeon(3));
        window.ArenaEnterEvent.On(this, () => EnterFlightDungeon(4));
        window.TournamentArenaTrialEnterEvent.On(this, () => EnterFlightDungeon(5));
        window.TeamBattleFieldEnterEvent.On(this, () => EnterBattleField(1));
        window.GuildBattleFieldEnterEvent.On(this, () => EnterBattleField(2));
    }

    /// <summary>Goes on to the next floor; above the last one there is none.</summary>
    public void SendAbyssTowerEnter()
    {
        if (Config.AbyssTower.AbyssTowerFloorList.Find(floor => floor.Floor == Hero.AbyssTowerFloor + 1) is { } next) Run(LoadScene, next.SceneName);
    }

    public void CloseEnterAlertPopup() => NotBuilt();
    public void GoToArena() => NotBuilt();
    public void GoToCursedDock() => NotBuilt();
    public void GoToLastTaskReward() => NotBuiltWindow();
    public void GoToStoryDungeon() => NotBuilt();
    public void OnCloseTrainingPopup() => NotBuilt();
    public void OpenArenaTrainingPopup() => NotBuilt();
    public void OpenBossAnnihilationTrainingPopup() => NotBuilt();
    public void OpenDararTombTrainingPopup() => NotBuilt();
    public void OpenDungeonPopup() => NotBuiltWindow();
    public void OpenDungeonPopup(int nType) => NotBuiltWindow();
    public void OpenEnterAlertPopup() => NotBuilt();
    public void OpenTradeShipTrainingPopup() => NotBuilt();
    public void SendActualTrainingEnter() => NotBuilt();
    public void SendArenaEnter() => NotBuiltMission();
    public void SendBossAnnihilationEnter() => NotBuiltMission();
    public void SendDararTombEnter() => NotBuiltMission();
    public void SendTeamBattlefieldEnter() => NotBuilt();
    public void SendTournamentArenaFinalEnter() => NotBuilt();
    public void SendTournamentArenaTrialEnter() => NotBuiltMission();
    public void SendTradeShipEnter() => NotBuiltMission();
    public void UpdateArenaInfo(ArenaInfoResponseBody body) => NotBuilt();
    public void UpdateBossAnnihilationInfo(BossAnnihilationInfoResponseBody body) => NotBuilt();
    public void UpdateCursedDockCreate(int instanceid) => NotBuilt();
    public void UpdateCursedDockExit(CursedDockExitResponseBody body) => NotBuilt();
    public void UpdateDararTombEnter(DararTombEnterResponseBody body) => NotBuilt();
    public void UpdateFieldOfHonorChallenge() => NotBuilt();
    public void UpdateGuildBattlefieldInfo(GuildBattlefieldInfoResponseBody body) => NotBuilt();
    public void UpdateSkyDungeonStart() => NotBuilt();
    public void UpdateTeamBattlefieldInfo(TeamBattlefieldInfoResponseBody body) => NotBuilt();
    public void UpdateTournamentArenaTrialInfo(TournamentArenaTrialInfoResponseBody body) => NotBuilt();
    public void UpdateTradeShipEnter(TradeShipEnterResponseBody body) => NotBuilt();

    /// <summary>Tells the player so, and brings down a hero who was being carried there.</summary>
    static void NotBuiltMission([System.Runtime.CompilerServices.CallerMemberName] string member = "")
    {
        NotBuiltWindow(member);
        var (hero, player) = (Config.SelectedPlayCharacter, InGameController.Inst.FindPlayer());
        hero.Teleport = false;
        if (!hero.IsFlying && player.m_vehicleObject != null) player.UpdateFlying(bFlying: false, bAnimated: true, bSend: false);
    }
}
