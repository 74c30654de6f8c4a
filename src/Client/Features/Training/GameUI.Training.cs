/*
 * Opens and closes the training window, connects its signals to the server requests, and offers
 * short ways to its pages and missions. The short ways open the window first and then tell it what
 * to display through TellTraining, which reaches only an open window. PopupCode is set by
 * OpenTrainingPopup(int) alone and goes back to 0 in OnCloseTrainingPopup.
 */
namespace Zererizoz.Client;

// The training window, from which the timed modes and the battles between heroes are reached.
public sealed partial class GameUI
{
    const int TimedPage = PopupTrainingControl.TimedPage;

    /// <summary>
    /// No close buttons are listed here, because OpenTrainingPopup connects the button itself to
    /// OnCloseTrainingPopup, which does more than close the window.
    /// </summary>
    static readonly Window<PopupTrainingControl> TrainingWindow = new("gui_training", "PanelPopupTraining", Popup.Training)
    {
        CloseButtons = [], Closed = ui => ui.TrainingStrip.CheckTrainingAfterWindow(),
    };

    public PopupTrainingControl TrainingPopup => Find(TrainingWindow);

    public void OpenTrainingPopup() => Open(TrainingWindow, window =>
    {
        Requests.SendGetTime(); // its countdowns go by the server's clock
        WireRequests(window);
        window.GoRanking.On(this, GoFieldOfHonorRanking);
        window.GoHonor.On(this, GoHonor);
        window.ToastingEvent.On(this, DisplayToastMessage);
        // These two signals belong to GameUI and their handlers to the window, so the window is
        // passed as the subscriber, where the lines above pass this.
        OnMissionNoticeUpdated.On(window, window.UpdateMissionNotice);
        OnBattleFieldNoticeUpdated.On(window, window.UpdateBattleFieldNotice);
        On(window.Object, "PopupBackground/ButtonClose", OnCloseTrainingPopup);
        MenuMarks.UpdateTrainingNotice();
    });

    /// <summary>
    /// Closes the window and leaves PopupCode and the assignments alone; OnCloseTrainingPopup sees
    /// to those as well.
    /// </summary>
    public void CloseTrainingPopup() => Close(TrainingWindow);

    public void OnCloseTrainingPopup()
    {
        // Callers such as EnterFlightDungeon come here whether or not the window is open. Without
        // it nothing is touched, so a PopupCode set for something else survives.
        if (TrainingPopup == null) return;
        PopupCode = 0;
        CloseTrainingPopup();
        UpdateAssignSet(false);
    }

    void WireRequests(PopupTrainingControl window)
    {
        window.StartTrainingEvent.On(this, Requests.SendStartTraining);
        window.EndTrainingEvent.On(this, Requests.SendEndTraining);
        window.ReceiveTrainingEvent.On(this, Requests.SendReceiveTraining);
        window.ReceiveTraining2xEvent.On(this, Requests.SendReceiveTraining2x);
        window.ReceiveTraining4xEvent.On(this, Requests.SendReceiveTraining4x);
        window.FieldOfHonorMatchingRankerListEvent.On(this, Requests.SendFieldOfHonorMatchingRankerList);
        window.FieldOfHonorTopRankerListEvent.On(this, Requests.SendFieldOfHonorTopRankerList);
        window.FieldOfHonorChallengeEvent.On(this, Requests.SendFieldOfHonorChallenge);
        window.FieldOfHonorBattleRecordListEvent.On(this, Requests.SendFieldOfHonorBattleRecordList);
        window.FieldOfHonorWaitingTimeRemoveEvent.On(this, Requests.SendFieldOfHonorWaitingTimeRemove);
        window.FieldOfhonorRankingRewardReceiveEvent.On(this, Requests.SendFieldOfHonorRankingRewardReceive);
        window.AbyssTowerInfoEvent.On(this, Requests.SendAbyssTowerInfo);
        // Goes through the method of GameUI instead of straight to Requests, because the sweep is
        // sent only if there is room for its items.
        window.AbyssTowerSweepEvent.On(this, SendAbyssTowerSweep);
        window.AbyssTowerEnterEvent.On(this, SendAbyssTowerEnter);
        window.ActualTrainingEnterEvent.On(this, Requests.SendActualTrainingEnter);
    }

    // --- Short ways to its pages ---

    public void OpenTrainingPopup(int page)
    {
        GoToTrainingPage(page);
        // Page 2 gives the value of Popup.Training plus 2. The GoTo methods below reach the same
        // pages without setting the code.
        PopupCode = (int)Popup.Training + page;
    }

    public void GoToArena() => GoToMission(Config.Arena);
    public void GoToTournamentArena() => GoToMission(Config.TournamentArenaTrial);

    /// <summary>
    /// Only displays the mission in the window. Unlike OpenMissionPopup it doesn't call Ask, so
    /// this method itself requests no standing from the server.
    /// </summary>
    void GoToMission(FlightMission mission)
    {
        OpenTrainingPopup();
        TellTraining(window => window.DisplayMission(mission));
    }

    void GoToTrainingPage(int page)
    {
        OpenTrainingPopup();
        TellTraining(window => window.DisplayMenuPage(page));
    }

    public void GoToActualTraining() => GoToTrainingPage(PopupTrainingControl.ActualPage);
    public void GoToSpecificTraining() => GoToTrainingPage(TimedPage);
    public void GoToRedevevMine() => GoToTrainingPage(PopupTrainingControl.MinePage);
    public void GoToFieldOfHonor() => GoToTrainingPage(PopupTrainingControl.HonorPage);
    public void GotoInfiniteTop() => GoToTrainingPage(PopupTrainingControl.TowerPage);
    public void GoToBattleField() => GoToTrainingPage(PopupTrainingControl.BattlefieldPage);

    [Child(".")] public TrainingStrip TrainingStrip { get; private set; }

    // --- Called by name only ---

    public void OpenDararTombTrainingPopup() => OpenMissionPopup(Config.DararTomb);
    public void OpenBossAnnihilationTrainingPopup() => OpenMissionPopup(Config.BossAnnihilation);
    public void OpenTradeShipTrainingPopup() => OpenMissionPopup(Config.TradeShip);
    public void OpenArenaTrainingPopup() => OpenMissionPopup(Config.Arena);

    /// <summary>The reply opens the popup from which the mission is entered.</summary>
    void OpenMissionPopup(FlightMission mission)
    {
        GoToTrainingPage(TimedPage);
        // Passing false matters: for the modes that go through GameUI.Ask it also clears an
        // EntersAtOnce left over from an earlier notice, which would otherwise lead the hero
        // straight in.
        mission.Ask(entersAtOnce: false);
    }
}
