namespace Zererizoz.Client;

/// <summary>Opens and closes every feature window; see <see cref="Window{T}"/>.</summary>
public sealed partial class GameUI
{
    readonly record struct OpenWindow(SceneObject Object, EngineObject Control, Action Close);

    readonly Dictionary<FeatureWindow, OpenWindow> openWindows = new(ReferenceEqualityComparer.Instance);

    /// <summary>The open window and its page as one code, such as <see cref="Popup.Inventory"/>; 0 for none.</summary>
    public int PopupCode;

    internal IEnumerable<SceneObject> OpenWindows => openWindows.Values.Select(open => open.Object).Where(window => !window.IsDestroyed);

    /// <summary>Whether the world is covered by anything that the player can close.</summary>
    internal bool HasWindows => HasWindowsApartFrom(null) || copies.Exists(static copy => !copy.IsDestroyed);

    bool HasWindowsApartFrom(FeatureWindow one)
    {
        // Asked in every frame, so without a query.
        foreach (var (window, open) in openWindows)
            if (window != one && !window.CoversNothing && !open.Object.IsDestroyed) return true;
        return false;
    }

    readonly List<SceneObject> copies = [];

    /// <summary>
    /// The rule for all that comes unasked. Whoever speaks to the player, or opens a window for him, waits until the hero lives and is in town or in the
    /// field, and nothing else has the player's eye: what he is about to press must stay under his finger.
    /// </summary>
    internal bool CanBeSpokenTo => CanBeToldNews && !IsPresentingNews;

    /// <summary>The same for the news, which comes before everybody else.</summary>
    internal bool CanBeToldNews =>
        Whereabouts.InScene.IsField() && HasHero(out var hero) && !hero.Dead && !IsSceneChanging && LoadingScreen.Progress == null && UICamera1.Enabled
        && !HasWindows && !ModalPanel.Instance().IsOpen && !ChapterOpening.IsOpen && !IsRunInFront;

    public Greetings Greetings { get; } = new();

    /// <summary>For windows that change their page by themselves.</summary>
    public void SetPopupPage(int page) => PopupCode = page;

    /// <returns>the open window's control; none while it is closed.</returns>
    public T Find<T>(Window<T> window) where T : EngineObject =>
        openWindows.TryGetValue(window, out var open) && !open.Object.IsDestroyed ? (T)open.Control : null;

    internal bool IsOpen(FeatureWindow window) => openWindows.TryGetValue(window, out var open) && !open.Object.IsDestroyed;

    /// <summary>Tells a window something that matters only while it is open.</summary>
    internal void WhenOpen<T>(Window<T> window, Action<T> tell) where T : EngineObject
    {
        if (Find(window) is { } control) tell(control);
    }

    /// <summary>Opens a window. One that is open already stays as it is.</summary>
    /// <param name="begin">listens to the new window's signals and shows its first page.</param>
    /// <returns>whether the window is open now.</returns>
    public bool Open<T>(Window<T> window, Action<T> begin = null) where T : EngineObject
    {
        if (Find(window) != null)
        {
            if (!window.StartsAnew) return true;
            Close(window);
        }
        // What was loaded ahead is at hand at once; everything else is read now.
        var template = Config.LoadBundleAsset<SceneObject>(window.Bundle, window.Template);
        if (template == null) return false;

        App.Ui.Surprise();
        var opened = template.Copy(window.IsOnTop ? TopCanvas : MainCanvas);
        opened.Name = window.Name ?? window.Template;
        if (!window.IsPlaced) opened.Rectangle.Fill();
        var control = typeof(T) == typeof(SceneObject) ? opened as T : opened.Get<T>();
        Action close = () =>
        {
            if (window.Remains?.Invoke(this) == true) PopupCode = (int)window.Code;
            else Close(window);
        };
        openWindows[window] = new(opened, control, close);
        if (!window.StaysOpen) PopupClear.On(opened, close);
        WireCloseButtons(window, opened);
        if (window != InDungeonPanel) HudMenus.FoldBottomMenu();

        int underWay = Config.ListSendedCommands.Count;
        if (window.Code != 0) PopupCode = (int)window.Code;
        begin?.Invoke(control);
        if (window.Asks) ShowBusyUntilAnswered([.. Config.ListSendedCommands.Names.Skip(underWay)], opened);
        return true;
    }

    void WireCloseButtons(FeatureWindow window, SceneObject opened)
    {
        foreach (string path in window.CloseButtons)
        {
            var button = opened.Find<Button>(path);
            if (button == null) continue;
            button.Clicked.Clear();
            button.Clicked.On(opened, () => OnClose(window));
        }
    }

    /// <summary>The player closes a window.</summary>
    public void OnClose(FeatureWindow window)
    {
        if (window.Code != 0) PopupCode = 0;
        Greetings.End(window);
        Close(window);
    }

    /// <summary>Closes a window and leaves the code to the caller. A closed one stays closed.</summary>
    public void Close(FeatureWindow window)
    {
        if (!openWindows.TryGetValue(window, out var open) || open.Object.IsDestroyed) return;
        window.Closing?.Invoke(this);
        openWindows.Remove(window);
        PopupClear.Off(open.Close);
        open.Object.Destroy();
        if (window.Asks) BusySign.SetLoading(false, false);
        window.Closed?.Invoke(this);
    }

    /// <summary>An open window closes by its name, too: "ClosePetPopup", or "OnClosePetPopup" for what its own button does.</summary>
    bool CloseNamed(string method)
    {
        var (window, _) = openWindows.FirstOrDefault(open => method.EndsWith($"Close{open.Value.Object.Name.Replace("PanelPopup", "")}Popup"));
        if (window == null) return false;
        if (method.StartsWith("On")) OnClose(window);
        else Close(window);
        return true;
    }

    /// <summary>For what can be on the screen several times over, and is nobody's business afterwards.</summary>
    internal SceneObject CopyOntoCanvas(string bundle, string template)
    {
        App.Ui.Surprise();
        var copy = Config.LoadBundleAsset<SceneObject>(bundle, template).Copy(MainCanvas);
        copy.Name = template;
        copy.Rectangle.Fill();
        copies.RemoveAll(other => other.IsDestroyed);
        copies.Add(copy);
        return copy;
    }

    /// <summary>
    /// The rule for what opens with a reply, such as a card or a sheet: it does so only for a player who still waits for it. Whoever has closed the window,
    /// turned the page or chosen something else has pressed something since he asked.
    /// </summary>
    internal static bool HasTurnedAway => Config.ListSendedCommands.IsOvertaken;

    /// <summary>Opens in a window what the player has asked to see.</summary>
    internal void WhenAwaited<T>(Window<T> window, Action<T> show) where T : EngineObject
    {
        if (!HasTurnedAway) WhenOpen(window, show);
    }

    // --- The busy sign of a window that waits for its data ---

    internal static bool IsUnanswered(ClientCommandName command) => Config.ListSendedCommands.Contains(command);

    /// <summary>
    /// For a press that would ask, or pay, by what an answer under way is about to change. Until that is there it counts for nothing, and its button looks
    /// pressed.
    /// </summary>
    internal static bool MustWaitFor(params ClientCommandName[] commands)
    {
        bool isUnderWay = IsUnderWay();
        if (isUnderWay) App.Current.Ui.LookPressedWhile(IsUnderWay);
        return isUnderWay;

        bool IsUnderWay() => Array.Exists(commands, IsUnanswered);
    }

    void ShowBusyUntilAnswered(ClientCommandName[] asked, SceneObject window)
    {
        if (asked.Length == 0) return;
        BusySign.SetLoading(true, true);
        Run(EndBusy(asked, window));
    }

    IEnumerator<Wait> EndBusy(ClientCommandName[] asked, SceneObject window)
    {
        yield return Wait.While(() => window != null && Array.Exists(asked, IsUnanswered));
        // A closed window took its sign along; the one that shows now is another's.
        if (window != null) BusySign.SetLoading(false, false);
    }

    // --- Busy sign ---

    [Child(".")] public BusySign BusySign { get; private set; }
}
