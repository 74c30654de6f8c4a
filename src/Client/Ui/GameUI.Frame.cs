namespace Zererizoz.Client;

// Every frame the interface follows the clock and the hero.
public sealed partial class GameUI
{
    public DayChange DayChange { get; } = new();

    protected override void Frame()
    {
        EventIcons.ShowEvents();
        if (App.Input.IsBackPressed)
        {
            if (TutorialPopup != null) return;
            GoBack();
        }
        WorldTouches.FollowTouches();
        PotionSlots.CoolPotions();
        DayChange.AskAtMidnight();
        SkillBar.CoolSkills();
        BuffExpiry.EndBuffs();
        BuffPanel.ShowBuffTimes();
        WarningButtons.ShowInventoryFullWarning();
        // It writes texts; twice a second is soon enough.
        if (Clock.FrameCount % 30 == 0) AssignmentLine.UpdateAssignSet(false);
        StatusMeter.MeasureFrames();
        Overheads.SortCrowd();
        HeroCorner.ShowFPTimer();
        Greetings.GoOnWhenFree();
        HandIn.GoOnWhenFree();
        QuestPopupQueue.OpenQueuedQuestPopup();
        MenuMarks.MarkAdvanceQuest();
        MainQuestLine.CountFinds();
    }

    /// <summary>The back key closes what lies in front, as its own button does. With nothing open it leads to the settings, or out of the game.</summary>
    void GoBack()
    {
        if (Any<WebPageView>() is { TakesBackKey: true } || WayOut.TakeFrontmost()) return;
        if (PopupClear.HasHandlers)
        {
            if (IsListening) CloseNpcTalkPopup();
            CloseWindows();
        }
        else if (WayOut.IsWorldCovered) Log.Info("What lies in front must be answered");
        else if (Config.ServiceMode == EnServiceMode.Rirarovev) ExitGame();
        else OpenConfigPopup();
    }
}
