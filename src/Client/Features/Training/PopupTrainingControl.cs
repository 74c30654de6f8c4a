namespace Zererizoz.Client;

/// <summary>The training window: its eight tabs and their marks, and what its pages share. Each page is a behaviour of its own.</summary>
public sealed partial class PopupTrainingControl : Behaviour
{
    public const int OfflinePage = 0, ActualPage = 1, TimedPage = 2, MinePage = 3, HonorPage = 4, TowerPage = 5, BossPage = 6, BattlefieldPage = 7;
    internal const string Bundle = "gui_training";

    public readonly Signal StartTrainingEvent = new(), EndTrainingEvent = new(), ReceiveTrainingEvent = new(), ReceiveTraining2xEvent = new(),
        ReceiveTraining4xEvent = new(), AbyssTowerInfoEvent = new(), AbyssTowerSweepEvent = new(), AbyssTowerEnterEvent = new(),
        ActualTrainingEnterEvent = new();
    public readonly Signal FieldOfHonorMatchingRankerListEvent = new(), FieldOfHonorTopRankerListEvent = new(), FieldOfHonorBattleRecordListEvent = new(),
        FieldOfHonorWaitingTimeRemoveEvent = new(), FieldOfhonorRankingRewardReceiveEvent = new(), GoRanking = new(), GoHonor = new();
    public readonly Signal<int, int, bool> FieldOfHonorChallengeEvent = new();
    public readonly Signal<string, int, GameUI.ToastPosition> ToastingEvent = new();

    [Child("PopupBackground/Toggles")] Tabs tabs;
    [Child("Popup")] internal SceneObject Dialogs;

    readonly WindowPart<QuestionDialog> alert = new(Bundle, "PopupAlert");

    /// <summary>The page that is shown.</summary>
    public int CurrentPage => tabs.Current;

    PagedView missionShelf, battlefieldShelf;

    internal static Sprite Picture(string name) => Config.LoadBundleAsset<Sprite>(Bundle, name);

    protected override void Wake()
    {
        AddPage<OfflineTrainingPage>(OfflinePage);
        AddPage<ActualTrainingPage>(ActualPage, Ui.IsMenuActivated(MenuNo.CoralIsland));
        AddPage<MinePage>(MinePage, Config.RedevevMine.RequiredMainQuestId < Hero.MainQuestId);
        AddPage<FieldOfHonorPage>(HonorPage, Ui.IsMenuActivated(MenuNo.FieldOfHonor));
        AddPage<AbyssTowerPage>(TowerPage, Ui.IsMenuActivated(MenuNo.AbyssTower));
        AddPage<FieldBossPage>(BossPage);
        tabs.Page<PagedView>(TimedPage, Bundle, "Display2", made: shelf => ShowCards(missionShelf = shelf, Missions));
        tabs.Page<PagedView>(BattlefieldPage, Bundle, "Display7",
            made: shelf => ShowCards(battlefieldShelf = shelf, Config.TeamBattlefield, Config.GuildBattlefield));
    }

    void AddPage<T>(int number, bool isOpen = true) where T : TrainingPage
    {
        tabs.Page<T>(number, Bundle, $"Display{number}", made: page => page.Join(this), shown: page =>
        {
            page.Activate();
            Ui.MenuMarks.UpdateTrainingNotice(); // a new page has none of its marks yet
        });
        tabs[number].Object.Active = isOpen;
    }

    protected override void Shown() => DisplayMenuPage(OfflinePage);

    public void DisplayMenuPage(int num)
    {
        if (num != CurrentPage) tabs.Show(num);
    }

    /// <summary>Shows the timed modes from where the card of one of them stands.</summary>
    public void DisplayMission(FlightMission mission)
    {
        DisplayMenuPage(TimedPage);
        missionShelf.TurnTo(Missions.OfType<FlightMission>().ToList().IndexOf(mission));
    }

    // --- Marks ---

    public void SetMark(bool isActive, int toggleIndex) => tabs.SetNotice(toggleIndex, isActive);
    public void UpdateBattleFieldNotice(bool canBattleField) => SetMark(canBattleField, BattlefieldPage);

    public void UpdateMissionNotice(bool canSpecialMission, bool canRedevevMine)
    {
        SetMark(canSpecialMission, TimedPage);
        SetMark(canRedevevMine, MinePage);
    }

    public void SetMarkButtonMenu(bool isActive, int toggleIndex, int buttonIndex)
    {
        string button = toggleIndex == TowerPage ? "ButtonClear" : $"ImageBg/MenuBox/ButtonMenu{buttonIndex}";
        if (Find($"PopupBackground/Displays/Display{toggleIndex}/{button}/ContentsNoticeMark") is { } mark) mark.Active = isActive;
    }

    // --- The alert ---

    /// <param name="callBack">closes the alert itself; with null, the alert only tells something.</param>
    public void OpenAlertPopup(string text, Action callBack) => alert.Show(Dialogs).Ask(text, callBack ?? CloseAlertPopup);

    public void CloseAlertPopup() => alert.Hide();

    public void OpenChargePopup()
    {
        CloseAlertPopup();
        Ui.OpenLuxuryMarketPopup(PopupLuxuryShopControl.Charge);
    }

    // --- News for the pages ---

    public void UpdateTrainingButton() => tabs.Tell<OfflineTrainingPage>(page => page.UpdateTrainingButton());
    public void UpdateReceiveTraining() => tabs.Tell<OfflineTrainingPage>(page => page.UpdateReceiveTraining());
    public void RefuseReceiveTraining() => tabs.Tell<OfflineTrainingPage>(page => page.Activate());
    public void UpdateViewAdvertisementRewardReceive() => tabs.Tell<ActualTrainingPage>(page => page.UpdateViewAdvertisementRewardReceive());
    public void UpdateAbyssTowerInfo(int topFloor) => tabs.Tell<AbyssTowerPage>(page => page.UpdateAbyssTowerInfo(topFloor));
    public void UpdateAbyssTowerSweep() => tabs.Tell<AbyssTowerPage>(page => page.UpdateAbyssTowerSweep());
    public void UpdateContinetnBossInfo(ContinentBossInfoResponseBody body) => tabs.Tell<FieldBossPage>(page => page.ShowBoss(body.continentId));
    public void ChangeFieldBossStatus() => tabs.Tell<FieldBossPage>(page => page.ShowStatus());

    // --- The names by which others know them ---

    internal SceneObject m_trnfPopup => Dialogs;
    public int m_nMenu => CurrentPage;
}

/// <summary>A page of the training window.</summary>
public abstract partial class TrainingPage : Behaviour
{
    protected PopupTrainingControl Window { get; private set; }

    internal void Join(PopupTrainingControl window)
    {
        Window = window;
        Init();
        Ui.DayChange.Begun.On(this, BeginDay);
    }

    /// <summary>Called on the first visit.</summary>
    protected abstract void Init();

    /// <summary>Called on every visit.</summary>
    public virtual void Activate() { }

    /// <summary>What the page counts by the day begins anew.</summary>
    protected virtual void BeginDay() { }

    protected void Toast(string key, params object[] values) => Window.ToastingEvent.Raise(Say(key, values), 0, GameUI.ToastPosition.Center);
}
