using System.Numerics;

namespace Zererizoz.Engine.Tests;

/// <summary>A game with one canvas, whose units are the picture's pixels, and a player with one finger.</summary>
sealed class UiStage : IDisposable
{
    readonly Dictionary<int, Vector2> fingers = [];

    public UiStage()
    {
        App = new();
        App.Logged += (_, line) => Told.Add($"log: {line}");
        Canvas = new SceneObject("Canvas");
        Canvas.Add<Canvas>();
    }

    public App App { get; }
    public SceneObject Canvas { get; }

    /// <summary>What handlers told, in order.</summary>
    public List<string> Told { get; } = [];

    public string TakeTold()
    {
        string told = string.Join(" ", Told);
        Told.Clear();
        return told;
    }

    /// <summary>An image by its lower left corner in the parent.</summary>
    public SceneObject Box(string name, float x, float y, float width, float height, SceneObject parent = null)
    {
        var o = new SceneObject(name, parent == null ? Canvas : parent);
        o.Add<Image>();
        var r = o.Rectangle;
        (r.AnchorMin, r.AnchorMax, r.Pivot) = (Vector2.Zero, Vector2.Zero, Vector2.Zero);
        (r.Size, r.AnchoredPosition) = (new(width, height), new(x, y, 0));
        return o;
    }

    public T Box<T>(string name, float x, float y, float width, float height, SceneObject parent = null) where T : Component, new() =>
        Box(name, x, y, width, height, parent).Add<T>();

    public void Frame(float seconds = 1 / 60f) => App.Frame(seconds);

    public void Run(float seconds)
    {
        for (float t = 0; t < seconds; t += 1 / 60f) Frame();
    }

    public void Press(Vector2 point, int touch = 0) => Point(InputKind.PointerDown, point, touch);
    public void Move(Vector2 by, int touch = 0) => Point(InputKind.PointerMove, fingers[touch] + by, touch);
    public void Lift(int touch = 0) => Point(InputKind.PointerUp, fingers[touch], touch);

    void Point(InputKind kind, Vector2 point, int touch)
    {
        fingers[touch] = point;
        App.Input.Add(new(kind, point, touch));
        Frame();
    }

    public static Vector2 MiddleOf(SceneObject o) => o.Rectangle.ToScreen(o.Rectangle.Area.Center);

    /// <summary>A click for itself, not the second half of a double one.</summary>
    public void Click(SceneObject o)
    {
        Run(UserInterface.DoubleClick);
        Press(MiddleOf(o));
        Lift();
    }

    public void ClickTwice(SceneObject o, Action meanwhile = null)
    {
        Click(o);
        meanwhile?.Invoke();
        Press(MiddleOf(o));
        Lift();
    }

    public void Drag(SceneObject o, float x, float y)
    {
        Press(MiddleOf(o));
        for (int i = 0; i < 4; i++) Move(new(x / 4, y / 4));
        Lift();
    }

    public void Type(string text)
    {
        App.Input.Add(new(InputKind.Text, Text: text));
        Frame();
    }

    public void Keys(params Key[] keys)
    {
        foreach (var key in keys) App.Input.Add(new(InputKind.KeyDown, Key: key));
        foreach (var key in keys) App.Input.Add(new(InputKind.KeyUp, Key: key));
        Frame();
    }

    public void Dispose() => App.Dispose();
}
