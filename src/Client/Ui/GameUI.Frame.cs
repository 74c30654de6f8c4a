namespace Zererizoz.Client;

// Every frame the interface follows the clock and the hero.
public sealed partial class GameUI
{
    /// <summary>It is the back key that is closing the windows.</summary>
    bool isGoingBack;

    public DayChange DayChange { get; } = new();

    protected override void Frame()
    {
        EventIcons.ShowEvents();
        if (App.Input.IsBackPressed)
        {
            if (m_tutorialCtrl != null) return;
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
        if (Clock.FrameCount % 30 == 0) UpdateAssignSet(false);
        StatusMeter.MeasureFrames();
        Overheads.SortCrowd();
        HeroCorner.ShowFPTimer();
        HandInAfterWindows();
        QuestPopupQueue.OpenQueuedQuestPopup();
        MenuMarks.MarkAdvanceQuest();
    }

    /// <summary>The back key closes what is open. With nothing open it leads to the settings, or out of the game.</summary>
    void GoBack()
    {
        if (Any<WebPageView>() is { TakesBackKey: true } || EntryBanners.PutAwayTopmost()) return;
        if (PopupClear.HasHandlers)
        {
            isGoingBack = true;
            CloseWindows();
            isGoingBack = false;
        }
        else if (Config.ServiceMode != EnServiceMode.Rirarovev) OpenConfigPopup();
        else if (CouponDialog.IsCouponDialogShown) CouponDialog.CloseCouponPopup();
        else if (m_popLuxuryShopCtrl != null) OnCloseLuxuryMarketPopup();
        else ExitGame();
    }
}
