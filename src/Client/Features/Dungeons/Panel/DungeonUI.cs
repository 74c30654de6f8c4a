namespace Zererizoz.Client;

/// <summary>
/// What the HUD shows inside a play mode: clock, lines, the way out, and room for a result. What they say is the affair of the
/// mode's <see cref="ModePanel"/>.
/// </summary>
public sealed partial class DungeonUI : Behaviour
{
    internal const string Bundle = "gui_indungeon";

    public readonly Signal ClosePopupEvent = new(), AbyssTowerChallengeEvent = new();
    public readonly Signal<bool> SwitchUICameraEvent = new(), SetAutoToggleEvent = new(), SetAutoToggleArrowEvent = new();
    public readonly Signal<int> UpdateBossAnnihilationRankingEvent = new(), SendMoneyBuffUseEvent = new();
    public readonly Signal<string, int, GameUI.ToastPosition> ToastingEvent = new();
    public readonly Signal<TeamBattleFieldResult> OpenTeamBattleFieldResultEvent = new();
    public readonly Signal<BattleFieldResult> OpenBattleFieldResultEvent = new();
    public readonly Signal<TournamentArenaTrialResult> OpenTournamentArenaTrialResultPopupEvent = new();
    public readonly Signal<TournamentArenaFinalResult> OpenTournamentArenaFinalResultPopupEvent = new();

    [Child("PanelBackground/ImageTimeBg/ButtonOut")] public Button OutButton;
    [Child("PanelBackground/ImageTimeBg/ImageOutArrow")] SceneObject outArrow;
    [Child("PanelBackground/ButtonBuff")] public Button BuffButton;
    [Child("PanelBackground/ImageInfoBg")] public SceneObject Info;
    [Child("PanelBackground/ImageInfoBg/TitleTextList/TextTitle")] public Text Title;
    [Child("PanelBackground/ImageInfoBg/ImageBg")] public SceneObject Lines;
    [Child("PanelBackground/ImageInfoBg/ImageBg/ButtonNext2")] Button next;
    [Child("PanelBackground/ImageInfoBg/ImageBg/ButtonNext2/ImageOutArrow")] SceneObject nextArrow;
    [Child("PanelBackground")] SceneObject background;
    [Child("PanelResult")] SceneObject resultPanel;

    Toggle autoToggle;

    /// <summary>Null in a place that has no panel of its own.</summary>
    public ModePanel Mode { get; private set; }

    /// <summary>The mode whose panel this is.</summary>
    public PlayerLocation OpenedFor { get; private set; }

    public void OpenDungeonPanel(PlayerLocation location)
    {
        OpenedFor = location;
        Mode = Config.ModeAt(location)?.AddPanel(Object);
        Tell(mode => mode.AdaptDisplay());
    }

    public void Tell(Action<ModePanel> news)
    {
        if (Mode != null) news(Mode);
    }

    public void Toast(string text) => ToastingEvent.Raise(text, 0, GameUI.ToastPosition.Center);

    // --- Results ---

    public void DisplayDungeonClear(Body eventBody, bool isWait, float waitTime) => Conclude(mode => mode.DisplayDungeonClear(eventBody), isWait, waitTime);
    public void DisplayDungeonFail(Body eventBody, bool isWait, float waitTime) => Conclude(mode => mode.DisplayDungeonFail(eventBody), isWait, waitTime);
    public void UpdateDungeonAbandon(Body responseBody) => Conclude(mode => mode.UpdateDungeonAbandon(responseBody));

    void Conclude(Action<ModePanel> show, bool isWait = false, float waitTime = 0)
    {
        if (isWait) Run(Later());
        else Tell(show);
        Ui.AssignmentLine.UpdateAssignSet(false);

        IEnumerator<Wait> Later()
        {
            yield return Wait.Seconds(waitTime);
            Conclude(show);
        }
    }

    /// <summary>Whatever else was open or under way makes room for a result.</summary>
    public void InitResultDisplay()
    {
        ClosePopupEvent.Raise();
        Ui.TargetPanels.CloseAll();
        StopRoutines();
        CloseAllPopup();
        ShowWaiting(false);
        countdown.Active = false;
        resultPanel.Active = outArrow.Active = true;
    }

    /// <summary>Whether the fight's result or a dialog stands in the middle of the screen.</summary>
    internal bool IsInFront => (resultPanel != null && resultPanel.Active) || alertDialog.IsShown || buffDialog.IsShown;

    public SceneObject CreateResult(string template) => CreateObject(resultPanel, template);

    /// <summary>Leaves nothing of the panel but its result.</summary>
    public void HideBackground() => background.Active = false;

    /// <summary>A panel shows one result in its life.</summary>
    public void DestroyResultPopup()
    {
        if (resultPanel != null) resultPanel.Destroy();
    }

    // --- Parts ---

    /// <returns>null if the bundle has no such template.</returns>
    public static SceneObject CreateObject(SceneObject parent, string assetName)
    {
        var template = Config.LoadBundleAsset<SceneObject>(Bundle, assetName);
        if (template == null) return null;
        var copy = template.Copy(parent);
        copy.Name = assetName;
        return copy;
    }

    public InfoLine CreateTextInfo() => CreateObject(Lines, "TextInfo0").Get<InfoLine>();

    /// <param name="goOn">null locks the button.</param>
    /// <param name="captionKey">null leaves "Once more".</param>
    public void ShowNextButton(Action goOn, string captionKey = null)
    {
        if (captionKey != null) next.Need<Text>("Text").Content = Say(captionKey);
        next.Object.MoveLast();
        next.Object.Active = true;
        next.IsInteractable = nextArrow.Active = goOn != null;
        next.Clicked.Clear();
        if (goOn != null) next.Clicked.On(this, goOn);
    }

    // --- Beginners are shown where automatic battle is switched on ---

    /// <param name="hintsWhenIdle">says in words, too, that the hero waits for his player.</param>
    public void HookAutoPlayToggle(bool hintsWhenIdle = false)
    {
        autoToggle = Named("Canvas/PanelMenuRight/ToggleAuto").Get<Toggle>();
        autoToggle.Changed.On(this, ShowAutoPlayerArrow);
        Run(PointAtAutoPlay(hintsWhenIdle));
    }

    /// <summary>Automatic battle may begin by itself when the hero has arrived, or has heard who speaks there.</summary>
    IEnumerator<Wait> PointAtAutoPlay(bool hints)
    {
        const float glance = 0.25f, idle = 2;
        for (float since = 0; since < idle; since += glance)
        {
            if (Ui.IsSceneChanging || !Ui.IsMovable || !autoToggle.IsWithinReach) since = 0;
            yield return Wait.Seconds(glance);
        }
        ShowAutoPlayerArrow(autoToggle.IsOn);
        bool isSteered = GameUI.HasHero(out var control) && control.Doing.IsSteered;
        if (hints && !autoToggle.IsOn && !isSteered) Toast(Say(Hero.IsFirstPlay ? "A07_TXT_163" : "A28_TXT_920"));
    }

    void ShowAutoPlayerArrow(bool isOn)
    {
        if (Hero.Tradition == 0) SetAutoToggleArrowEvent.Raise(!isOn);
    }

    public void OffAutoPlayToggleArrow()
    {
        if (autoToggle == null) return;
        autoToggle.Changed.Off(this);
        SetAutoToggleArrowEvent.Raise(false);
    }

    // --- Called by name only ---

    public void DungeonAbandon() => Tell(mode => mode.AbandonDungeon());
    public void CheckTrainingReward() => ModeResults.CheckTrainingReward();
    public void CloseSelf() => Ui.CloseDungeonPanel();
    public void UpdateDungeonKillCount() => Tell(mode => mode.UpdateDungeonKillCount());
}
