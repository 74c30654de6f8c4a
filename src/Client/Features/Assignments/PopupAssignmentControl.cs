namespace Zererizoz.Client;

/// <summary>The tasks of today, and what was left of yesterday's.</summary>
public sealed partial class PopupAssignmentControl : Behaviour
{
    const string Bundle = "gui_assignment";
    const int TodayTab = 0, PastTab = 1;

    [Child("PopupBackground/Toggles")] Tabs tabs;
    [Child("Popup")] SceneObject dialogs;

    readonly WindowPart<RewardVideoDialog> videos = new(Bundle, "PanelPopupFreeExchange");

    protected override void Wake()
    {
        Requests.SendLastTaskInfo();
        tabs.Page<TodayPage>(TodayTab, Bundle, "Display0", shown: page => page.Fill());
        tabs.Page<YesterdayPage>(PastTab, Bundle, "Display1", page => page.Dialogs = dialogs, page =>
        {
            Requests.SendLastTaskInfo();
            page.Fill();
        });
        tabs.Show(TodayTab);
        MarkTabs();
        Ui.DayChange.Begun.On(this, () =>
        {
            ShowToday();
            Requests.SendLastTaskInfo();
        });
    }

    /// <summary>A new day has begun, or its hunts have come.</summary>
    public void ShowToday()
    {
        tabs.TellShown<TodayPage>(page => page.Fill());
        MarkTabs();
    }

    public void DisplayMenuPage(int num) => tabs.Show(num);

    /// <summary>The server has told what was done yesterday.</summary>
    public void UpdateDisplay1()
    {
        tabs.TellShown<YesterdayPage>(page => page.Fill());
        MarkTabs();
    }

    /// <summary>Tasks have been bought back.</summary>
    public void UpdatePastAssignment()
    {
        tabs.Tell<YesterdayPage>(page => page.CloseMsgPopup());
        UpdateDisplay1();
    }

    void MarkTabs()
    {
        tabs.SetNotice(TodayTab, Config.TaskEntryList.Any(task => AssignmentCounts.GetAssignmentCount(task) > 0));
        tabs.SetNotice(PastTab, Config.TaskEntryList.Any(task => task.IsLastTask && AssignmentCounts.GetPastAssignmentCount(task) > 0));
    }

    internal void OpenFreeExchangePopup() => videos.Show(dialogs).ShowState();

    public void UpdateViewAdvertisementPopup() => videos.Tell(made => made.ShowState());

    /// <summary>The picture of a task, or of a card beside the tasks.</summary>
    internal static Sprite Picture(object name) => Config.LoadBundleAsset<Sprite>(Bundle, $"img_task_{name}");

    // --- Called by name only ---

    /// <summary>Lists one of yesterday's tasks that pay in items, without its rewards.</summary>
    public void InstantiatePastNormalAssignment(int AssId)
    {
        if (Config.TaskEntryList.Find(AssId) is { IsLastTask: true } task) tabs.Tell<YesterdayPage>(page => page.ListWithoutRewards(task));
    }
}
