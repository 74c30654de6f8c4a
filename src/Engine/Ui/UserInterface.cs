using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>The running game's interface as a whole: its canvases, its fonts, and who is touched or selected.</summary>
public sealed class UserInterface
{
    readonly App app;
    readonly List<Canvas> canvases = [];
    readonly List<Graphic> hits = [];
    readonly Pointers pointers;
    SceneObject selected;
    Atlas atlas;
    Font defaultFont;

    readonly List<IAfterLayout> afterLayout = [], afterThisLayout = [];
    double lastLayout;

    internal UserInterface(App app)
    {
        this.app = app;
        pointers = new(this, app.Time);
        app.Each(Phase.Input, ReadInput);
        app.Each(Phase.Layout, Arrange);
        app.Each(Phase.Draw, Draw);
    }

    internal Atlas Atlas => atlas ??= app.Part<Atlas>();

    /// <summary>Takes the memory for the letters and small pictures of a long play at once. Bit by bit, it would hold up a frame now and then.</summary>
    public void TakeRoomForPictures() => Atlas.TakeRoom();

    internal Layouts Layouts { get; } = new();
    internal TextReading TextReading { get; } = new();
    internal TextLines TextLines { get; } = new();

    /// <summary>Graphics build their quads in it and keep a copy of the right size.</summary>
    internal QuadList NewQuads { get; } = new();
    internal List<IAfterLayout> AfterLayout => afterLayout;
    public Clipboard Clipboard { get; } = new();
    public InputMethod InputMethod { get; } = new();

    /// <summary>The language chooses among the shapes of Chinese characters in texts without a font of their own.</summary>
    public string Language
    {
        get;
        set
        {
            field = value;
            defaultFont = null;
        }
    } = "en";

    /// <summary>Finds a text of the game by the key that a template names; none for an unknown one.</summary>
    public Func<string, string> Words { get; set; }

    internal Font DefaultFont => defaultFont ??= new("Plain", Language);

    // --- The player ---

    /// <summary>Seconds in which a second click at the same place belongs to the first.</summary>
    public const float DoubleClick = 0.4f;

    /// <summary>The player clicks on something, which hears of it next.</summary>
    public readonly Signal<SceneObject> Clicked = new();

    /// <summary>How often the player has turned to a button or a toggle. Whoever keeps the number knows later whether he has done so since.</summary>
    public int Presses { get; internal set; }

    /// <summary>The control whose press is being handled, and those that have asked the player for it, as "Buy" does by the "yes" of its question.</summary>
    internal Control[] InUse { get; set; } = [];

    /// <summary>Whether the player's press of a button or a toggle is being handled.</summary>
    public bool IsHandlingPress => InUse.Length > 0;

    /// <summary>
    /// What the press that is being handled has begun takes a while, such as a request. As long, its button shows that it counts, and so does the one that has
    /// asked before.
    /// </summary>
    public void LookPressedWhile(Func<bool> isUnderWay)
    {
        foreach (var control in InUse) control.LookPressedWhile(isUnderWay);
    }

    /// <summary>In seconds. Nobody answers sooner to what he hasn't expected.</summary>
    const float Reaction = 0.3f;

    double surprisedAt = -Reaction;

    /// <summary>The player's next presses are still meant for what has lain there before.</summary>
    public bool IsSurprised => IsTooNew(surprisedAt);

    /// <summary>Whether the player presses without having seen what has shown since that moment.</summary>
    internal bool IsTooNew(double since) => app.Time.InputSince < since + Reaction;

    /// <summary>Something comes up. Unless the player has just pressed for it, what he presses in this moment is ignored.</summary>
    public void Surprise()
    {
        if (IsHandlingPress) return;
        surprisedAt = app.Time.Real;
        pointers.VoidClicks();
    }

    /// <summary>Whether the game has asked somebody for something and has no answer yet. Null if it never asks.</summary>
    public Func<bool> Awaits { get; set; }

    /// <summary>
    /// Shows what stands in an empty list. It says that there is nothing only once all answers are there, for one of them may bring the rows, and goes on
    /// saying so until there is one. To be called in each frame.
    /// </summary>
    public void ShowEmptiness(SceneObject note, bool isEmpty) => note.Active = isEmpty && (note.Active || Awaits?.Invoke() != true);

    /// <summary>Off, the player can't touch anything. Touches in progress end without a click.</summary>
    public bool TakesInput
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (!value) pointers.Cancel();
        }
    } = true;

    /// <summary>How far a touch moves until it is a drag, in pixels.</summary>
    public float DragThreshold { get; set; } = 10;

    /// <summary>The object of the control that was used last. Handlers read from its name which one of many it was.</summary>
    public SceneObject Selected
    {
        get => selected == null ? null : selected;
        set
        {
            if (selected == value) return;
            var last = selected;
            selected = value;
            if (last != null) last.Tell<ISelectHandler, bool>(static (handler, isSelected) => handler.Select(isSelected), false);
            if (value != null) value.Tell<ISelectHandler, bool>(static (handler, isSelected) => handler.Select(isSelected), true);
        }
    }

    /// <summary>Every graphic below a point of the picture that takes touches, front to back.</summary>
    public IReadOnlyList<Graphic> Hits(Vector2 screenPoint)
    {
        hits.Clear();
        for (int i = canvases.Count - 1; i >= 0; i--)
            if (canvases[i].IsShown) canvases[i].Hits(screenPoint, hits);
        return hits;
    }

    /// <summary>Whether the mouse is over a control that a click would use.</summary>
    public bool PointsAtControl => pointers.UnderMouse is var under && under != null && under.GetInParents<Control>() is var control
        && control != null && control.IsUsable && !control.IsBackdrop;

    /// <summary>Whether the interface lies between the player's finger and the world.</summary>
    public bool IsTouched(Vector2 screenPoint) => Hits(screenPoint).Count > 0;

    void ReadInput()
    {
        app.Input.BeginFrame();
        while (app.Input.TryTake(out var e))
        {
            if (!TakesInput) continue;
            if (e.Kind is InputKind.PointerDown or InputKind.PointerMove or InputKind.PointerUp or InputKind.Wheel) pointers.Take(e);
            else if (selected != null && selected.IsActiveInTree)
                selected.Tell<IKeyHandler, InputEvent>(static (handler, key) => handler.Take(key), e);
        }
    }

    void Arrange()
    {
        float seconds = (float)(app.Time.Real - lastLayout);
        lastLayout = app.Time.Real;
        Layouts.Run();
        // They may come and go meanwhile.
        afterThisLayout.Clear();
        afterThisLayout.AddRange(afterLayout);
        foreach (var one in afterThisLayout) one.AfterLayout(seconds);
        Layouts.Run();
    }

    // --- Canvases ---

    internal void Add(Canvas canvas) => canvases.Add(canvas);
    internal void Remove(Canvas canvas) => canvases.Remove(canvas);

    void Draw()
    {
        SortCanvases(); // touches go by it, too
        if (!app.DrawsNow) return;
        foreach (var canvas in canvases)
            if (canvas.IsShown) canvas.Draw(app.Picture);
    }

    /// <summary>By depth, those of the same depth in the order in which they came. Nearly always there is nothing to do.</summary>
    void SortCanvases()
    {
        for (int i = 1; i < canvases.Count; i++)
            for (int k = i; k > 0 && canvases[k - 1].Depth > canvases[k].Depth; k--)
                (canvases[k - 1], canvases[k]) = (canvases[k], canvases[k - 1]);
    }
}
