namespace Zererizoz.Client;

// How the interface begins and ends.
public sealed partial class GameUI
{
    float lastLogTime = -1;

    protected override void Wake()
    {
        App.Part<Roots>().Ui = this;
        _controller = new(this);
        SoundController.Instance.Initialize();
        App.Ui.Clicked.On(this, ClickSound.Play);
        App.Ui.Awaits = () => Config.ListSendedCommands.IsAny;
        ApplyQuality(App.Preferences.GetInt(PreferenceKeys.QualityLevelId, 2));
        StatusMeter.InitPingData();
    }

    /// <summary>An unknown level leaves the picture as it is.</summary>
    static void ApplyQuality(int level)
    {
        var display = App.Current.Display;
        (display.Quality, display.FrameCap, display.Width, display.Height) = level switch
        {
            0 => (0, 24, 1280, 720),
            1 => (2, 24, 1280, 720),
            2 => (3, 30, 1280, 720),
            3 => (3, 60, 1920, 1080),
            _ => (display.Quality, display.FrameCap, display.Width, display.Height),
        };
    }

    protected override void Start()
    {
        Log.Info("GameUI Start()");
        PrintTime();
        InitializeGameUI();
        PrintTime();
        LoadingScreen.StartLoading();
        MenuMarks.UpdateIllustButton();
        NoticeAcquirableAchieve();
        Run(StartGetTime);
        Run(StatusMeter.StartTimer);
        Run(WindowPreloader.StartLoadResources);
        Run(WindowPreloader.ReadSlowOnes);
        Run(MenuMarks.CheckContentsNotice);
        if (Config.IsSwitchedOn("statusLoggingYn")) Run(StatusMeter.StatusLoggingRoutine);
        if (Hero.MainQuestId == 1) WelcomeScreen.OpenStartAdventurePopup();
        Config.PlayerInfo(false);
        MenuMarks.UpdateAssignmentButton();
        AssignmentLine.UpdateAssignSet(false);
        DescribeGoldBars();
        Config.SetGameUIFont();
    }

    protected override void Destroyed()
    {
        if (Config.SelectedPlayCharacter?.MainQuest is { } quest) quest.UpdateMainQuest -= MainQuestLine.OnUpdateMainQuest;
    }

    /// <summary>Writes how long it took since the last time.</summary>
    public void PrintTime()
    {
        Log.Info(lastLogTime < 0 ? "0" : $"{Clock.RealNow - lastLogTime}");
        lastLogTime = Clock.RealNow;
    }

    public void MuteBGM(bool isMute) => SoundController.Instance.MuteBgm(isMute);

    // --- Called by name only ---

    /// <summary>How many fingers are on the world.</summary>
    public int GetTouchPanelCount() => touchPanel.TouchCount;

    public void NoticeAtStart() => NoticeAcquirableAchieve();

    /// <summary>The camera looks at the hero until the player begins to play.</summary>
    public void GameStartingFocus()
    {
        if (HasHero(out var hero)) Camera.Main.Get<CameraControl>().FocusAction(hero.Object);
    }

    /// <summary>Makes a hidden copy of every gear that heroes wear, one a frame.</summary>
    public IEnumerator<Wait> PreinstantiateEquipments()
    {
        foreach (var gear in Config.GearList.Where(gear => gear.CharacterId != 0))
        {
            if (gear.GearObject == null) gear.LoadGearObject();
            if (gear.GearObject != null) gear.GearObject.Copy(MainCanvas).Active = false;
            yield return Wait.Frame;
        }
    }
}
