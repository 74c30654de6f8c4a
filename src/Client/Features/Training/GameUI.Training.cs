namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupTrainingControl> TrainingWindow = new("gui_training", "PanelPopupTraining", Popup.Training);

    public PopupTrainingControl m_popTrainingCtrl => Find(TrainingWindow);

    public void CheckPlayerTraining() => NotBuilt();
    public void CloseEnterAlertPopup() => NotBuilt();
    public void CloseTrainingPopup() => NotBuilt();
    public void CloseTrainingResPopup() => NotBuilt();
    public void GoToArena() => NotBuilt();
    public void GoToCursedDock() => NotBuilt();
    public void GoToLastTaskReward() => NotBuilt();
    public void GoToStoryDungeon() => NotBuilt();
    public bool IsDeadTipLowLevelEntryActualTraining() => NotBuilt<bool>();
    public void OpenArenaTrainingPopup() => NotBuilt();
    public void OpenBossAnnihilationTrainingPopup() => NotBuilt();
    public void OpenDararTombTrainingPopup() => NotBuilt();
    public void OpenDungeonPopup() => NotBuiltWindow();
    public void OpenDungeonPopup(int nType) => NotBuiltWindow();
    public void OpenEnterAlertPopup() => NotBuilt();
    public void OpenTradeShipTrainingPopup() => NotBuilt();
    public void OpenTrainingFailPopup(object exp, object gold, object point, string titlename) => NotBuilt();
    public void OpenTrainingPopup() => NotBuiltWindow();
    public void OpenTrainingPopup(int nType) => NotBuiltWindow();
    public void OpenTrainingResPopup() => NotBuilt();
    public void SendAbyssTowerEnter() => NotBuilt();
    public void SendActualTrainingEnter() => NotBuilt();
    public void SendArenaEnter() => NotBuilt();
    public void SendBossAnnihilationEnter() => NotBuilt();
    public void SendDararTombEnter() => NotBuilt();
    public void SendTeamBattlefieldEnter() => NotBuilt();
    public void SendTournamentArenaFinalEnter() => NotBuilt();
    public void SendTournamentArenaTrialEnter() => NotBuilt();
    public void SendTradeShipEnter() => NotBuilt();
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
}
