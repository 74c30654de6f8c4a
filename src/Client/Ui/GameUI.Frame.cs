namespace Zererizoz.Client;

// Every frame the interface follows the clock and the hero.
public sealed partial class GameUI
{
    const float updateInterval = 0.5f;

    [Child("Canvas/PanelMenuRightTop/Grid/ButtonMenuAdvanceQuest/ContentsNoticeMark")] SceneObject advanceQuestMark;
    [Child("Canvas/PanelCharacterInfo/ImageFPTimer/Text")] Text fpTimer;

    CountdownText fpCountdown;

    /// <summary>The day may change. It does so only once between one noon and the next.</summary>
    bool m_bFlag = true;

    /// <summary>It is the back key that is closing the windows.</summary>
    bool isGoingBack;

    // Frames since the last reading, and since the last status log
    float timeleft = updateInterval, accum, accum2;
    int frames, frames2;

    protected override void Frame()
    {
        ShowEvents();
        if (App.Input.IsBackPressed)
        {
            if (m_tutorialCtrl != null) return;
            GoBack();
        }
        if (m_bClicked) TouchWorld();
        else TouchBesideTarget();
        CoolPotions();
        BeginDay();
        CoolSkills();
        EndBuffs();
        ShowBuffTimes();
        ShowInventoryFullWarning();
        // It writes texts; twice a second is soon enough.
        if (Clock.FrameCount % 30 == 0) UpdateAssignSet(false);
        MeasureFrames();
        ShowFPTimer();
        OpenQueuedQuestPopup();
        MarkAdvanceQuest();
    }

    /// <summary>The back key closes what is open. With nothing open it leads to the settings, or out of the game.</summary>
    void GoBack()
    {
        if (Any<WebPageView>() is { TakesBackKey: true }) return;
        if (PopupClear.HasHandlers)
        {
            isGoingBack = true;
            CloseWindows();
            isGoingBack = false;
        }
        else if (Config.ServiceMode != EnServiceMode.Rirarovev) OpenConfigPopup();
        else if (couponDialog.Active) CloseCouponPopup();
        else if (m_popLuxuryShopCtrl != null) OnCloseLuxuryMarketPopup();
        else ExitGame();
    }

    void BeginDay()
    {
        var constants = Config.GameConfig;
        var now = constants.GetCurrentServerTime();
        if (m_bFlag && (now.TimeOfDay == TimeSpan.Zero || now.Date > constants.GetPreviousServerTime().Date))
        {
            constants.UpdatePreviousServerTime();
            UpdateLastData(now);
            m_bFlag = false;
        }
        if (now.Hour == 12) m_bFlag = true;
    }

    void MeasureFrames()
    {
        if (Clock.FrameLength <= 0) return;
        float rate = Clock.Scale / Clock.FrameLength;
        (timeleft, accum, frames) = (timeleft - Clock.FrameLength, accum + rate, frames + 1);
        if (timeleft <= 0)
        {
            int fps = (int)(accum / frames);
            if (fps != shownFps) (shownFps, m_sFps) = (fps, $"{fps} FPS");
            (timeleft, accum, frames) = (updateInterval, 0, 0);
        }
        (accum2, frames2) = (accum2 + rate, frames2 + 1);
        if (!isTrue || !Config.IsSwitchedOn("statusLoggingYn")) return;
        fps2 = accum2 / frames2;
        (accum2, frames2, isTrue) = (0, 0, false);
        StatusLogging();
    }

    void ShowFPTimer()
    {
        fpCountdown ??= new(fpTimer, seconds => Say("A02_TXT_166", FormatFPTime(seconds)));
        fpCountdown.Show(Math.Max(Config.SelectedPlayCharacter.FpAutoRecoveryRemainintTime - Clock.RealNow, 0));
    }

    void OpenQueuedQuestPopup()
    {
        if (m_nPopup != 0 || m_listSubQuestQueue.Count == 0) return;
        var next = DeQueueQuestPopup();
        if (next != EnSubQuestType.None) OpenQuestPopup((int)next);
    }

    void MarkAdvanceQuest()
    {
        var hero = Config.SelectedPlayCharacter;
        if (!hero.IsAdvanced && hero.CompleteAdvanceQuest && hero.TotalLevel >= Config.GameConfig.HeroAdvanceActivationLevel) advanceQuestMark.Active = true;
    }

    /// <summary>Seconds that are left, in a text that is written anew only when they change.</summary>
    sealed class CountdownText(Text text, Func<int, string> write)
    {
        int shown = -1;

        public void Show(float secondsLeft)
        {
            int whole = (int)secondsLeft;
            if (whole == shown) return;
            shown = whole;
            text.Content = write(whole);
        }
    }
}
