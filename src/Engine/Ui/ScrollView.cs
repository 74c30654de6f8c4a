using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// Shows a part of something larger, which the player drags, flicks or turns with the wheel. The content is a child of the
/// viewport; a <see cref="Mask"/> there hides what stands out.
/// </summary>
public sealed partial class ScrollView : Behaviour, IDragHandler, IWheelHandler, IAfterLayout
{
    /// <summary>What a second leaves of the speed.</summary>
    const float Slowing = 0.135f;

    /// <summary>Beyond the end, the content follows the finger this far, as a part of its way.</summary>
    const float Resistance = 0.5f;

    const float StepPerNotch = 80, SpringSeconds = 0.1f;

    Vector2 speed, shownPosition, lastCorner;
    ScrollBar wideBar, highBar;
    bool isDragged;

    /// <summary>The place in the content, each time it changes.</summary>
    public readonly Signal<Vector2> Moved = new();

    [Setting] public Rectangle Content { get; set; }

    /// <summary>Without one, the own rectangle.</summary>
    [Setting] public Rectangle Viewport { get; set; }

    [Setting] public bool ScrollsWide { get; set; }
    [Setting] public bool ScrollsHigh { get; set; } = true;
    [Setting] public ScrollBar WideBar { get => wideBar; set => Use(ref wideBar, value, SetWide); }
    [Setting] public ScrollBar HighBar { get => highBar; set => Use(ref highBar, value, SetHigh); }

    Rectangle View => Viewport != null ? Viewport : Object.RectangleOrNone;

    /// <summary>From 0 at the left end to 1 at the right.</summary>
    public float HorizontalPosition { get => ScrollPosition.X; set => ScrollPosition = ScrollPosition with { X = value }; }

    /// <summary>From 0 at the bottom to 1 at the top.</summary>
    public float VerticalPosition { get => ScrollPosition.Y; set => ScrollPosition = ScrollPosition with { Y = value }; }

    public Vector2 ScrollPosition
    {
        get
        {
            var (hidden, corner) = (Excess, Corner);
            return new(hidden.X > 0 ? -corner.X / hidden.X : 0, hidden.Y > 0 ? -corner.Y / hidden.Y : 1);
        }
        set
        {
            if (Content == null) return;
            // A list that was filled just now gets its size first.
            Content.ArrangeNow();
            speed = default;
            Corner = Within(-value * Vector2.Max(Excess, Vector2.Zero));
        }
    }

    /// <summary>How much of the content doesn't fit into the view.</summary>
    Vector2 Excess => Content == null ? default : Content.RealSize - View.RealSize;

    /// <summary>The content's lower left corner, seen from the view's.</summary>
    Vector2 Corner
    {
        get
        {
            if (Content == null) return default;
            var (place, area, view) = (Content.Place, Content.Area, View.Area);
            return new(place.X + area.X - view.X, place.Y + area.Y - view.Y);
        }
        set
        {
            var move = value - Corner;
            if (!ScrollsWide) move.X = 0;
            if (!ScrollsHigh) move.Y = 0;
            Content.AnchoredPosition += new Vector3(move, 0);
        }
    }

    /// <summary>Content that is smaller than the view stands at the left and at the top.</summary>
    Vector2 Within(Vector2 corner)
    {
        var hidden = Excess;
        return new(Math.Clamp(corner.X, -Math.Max(hidden.X, 0), 0), hidden.Y > 0 ? Math.Clamp(corner.Y, -hidden.Y, 0) : -hidden.Y);
    }

    internal override void Attached() => Object.NeedRectangle();

    protected override void Shown() => App.Ui.AfterLayout.Add(this);

    protected override void Hidden()
    {
        App.Ui.AfterLayout.Remove(this);
        (isDragged, speed) = (false, default);
    }

    void Use(ref ScrollBar field, ScrollBar bar, Action<float> set)
    {
        if (field != null) field.Changed.Off(set);
        field = bar;
        if (bar != null) bar.Changed.On(this, set);
    }

    void SetWide(float value) => HorizontalPosition = value;
    void SetHigh(float value) => VerticalPosition = value;

    void IDragHandler.StartDrag(PointerEvent e)
    {
        isDragged = true;
        speed = default;
    }

    void IDragHandler.Drag(PointerEvent e)
    {
        if (Content == null) return;
        var move = e.Move / View.Canvas.Scale;
        var corner = Corner;
        bool isBeyond = Vector2.Distance(corner, Within(corner)) > 0.5f;
        Corner = corner + (isBeyond ? move * Resistance : move);
    }

    void IDragHandler.EndDrag(PointerEvent e) => isDragged = false;

    void IWheelHandler.Turn(PointerEvent e)
    {
        if (Content == null) return;
        speed = default;
        float step = -e.Wheel * StepPerNotch;
        Corner = Within(Corner + (ScrollsHigh ? new Vector2(0, step) : new Vector2(-step, 0)));
    }

    /// <summary>The content runs on and comes back from beyond its ends; the bars show where it is.</summary>
    void IAfterLayout.AfterLayout(float seconds)
    {
        if (Content == null) return;
        if (!isDragged) RunOn(seconds);
        else if (seconds > 0) speed = Vector2.Lerp(speed, (Corner - lastCorner) / seconds, 0.5f);
        lastCorner = Corner;
        var position = ScrollPosition;
        ShowBar(wideBar, position.X, View.Width / Math.Max(Content.Width, 1));
        ShowBar(highBar, position.Y, View.Height / Math.Max(Content.Height, 1));
        if (position == shownPosition) return;
        shownPosition = position;
        Moved.Raise(position);
    }

    void RunOn(float seconds)
    {
        var corner = Corner;
        var goal = Within(corner);
        var away = goal - corner;
        if (!ScrollsWide) away.X = 0;
        if (!ScrollsHigh) away.Y = 0;
        // Rounding must not keep it busy for ever.
        if (away.Length() > 0.01f)
        {
            speed = default;
            Corner = away.Length() < 0.5f ? corner + away : corner + away * (1 - MathF.Exp(-seconds / SpringSeconds));
        }
        else if (speed != Vector2.Zero)
        {
            Corner = corner + speed * seconds;
            speed *= MathF.Pow(Slowing, seconds);
            if (speed.Length() < 5) speed = default;
        }
    }

    static void ShowBar(ScrollBar bar, float position, float length)
    {
        if (bar == null) return;
        bar.Length = length;
        bar.SetSilently(position);
        bar.Object.Active = length < 1;
    }
}

/// <summary>Does its work each frame when everything has its place.</summary>
interface IAfterLayout
{
    /// <param name="seconds">real time since the last frame.</param>
    void AfterLayout(float seconds);
}
