using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>A control whose handle the player moves along its rectangle.</summary>
public abstract partial class Track : Control, IDragHandler
{
    Rectangle handle;
    float grip;

    [Setting] public Axis Direction { get; set; }

    /// <summary>A child of this object; its anchors follow the value.</summary>
    [Setting] public Rectangle Handle { get => handle; set => Use(ref handle, value); }

    /// <summary>Where the handle stands, from 0 at the left or below to 1.</summary>
    private protected abstract float Part { get; set; }

    /// <summary>The part of the track that the handle covers.</summary>
    private protected virtual float HandleLength => 0;

    private protected override void Pressed(PointerEvent e)
    {
        // On the handle the finger keeps its place on it; beside it, the handle comes to the finger.
        float at = PartOf(e.Point);
        bool isOnHandle = Handle != null && Handle.IsAt(e.Point);
        grip = isOnHandle ? at - Part * (1 - HandleLength) : HandleLength / 2;
        if (!isOnHandle) Follow(e);
    }

    void IDragHandler.StartDrag(PointerEvent e) { }
    void IDragHandler.EndDrag(PointerEvent e) { }

    void IDragHandler.Drag(PointerEvent e)
    {
        if (IsUsable) Follow(e);
    }

    void Follow(PointerEvent e)
    {
        if (HandleLength < 1) Part = Math.Clamp((PartOf(e.Point) - grip) / (1 - HandleLength), 0, 1);
    }

    float PartOf(Vector2 screenPoint)
    {
        var (point, area) = (Rectangle.ToLocal(screenPoint), Rectangle.Area);
        return Direction == Axis.Horizontal ? (point.X - area.X) / area.Width : (point.Y - area.Y) / area.Height;
    }

    /// <summary>A part that follows the value.</summary>
    private protected void Use(ref Rectangle field, Rectangle part)
    {
        field = part;
        ShowPart();
    }

    protected override void Shown()
    {
        base.Shown();
        ShowPart();
    }

    private protected void ShowPart()
    {
        // While it is made, the direction may still be unknown.
        if (!Object.IsBeingMade) PlaceParts();
    }

    private protected virtual void PlaceParts()
    {
        if (Handle == null) return;
        float start = Part * (1 - HandleLength);
        SetAnchors(Handle, start, start + HandleLength);
    }

    private protected void SetAnchors(Rectangle part, float min, float max)
    {
        bool isHorizontal = Direction == Axis.Horizontal;
        part.AnchorMin = isHorizontal ? part.AnchorMin with { X = min } : part.AnchorMin with { Y = min };
        part.AnchorMax = isHorizontal ? part.AnchorMax with { X = max } : part.AnchorMax with { Y = max };
    }
}

/// <summary>Chooses a number.</summary>
public sealed partial class Slider : Track
{
    float value, min, max = 1;
    bool isWhole;
    Rectangle fill;

    /// <summary>The new value, each time it really changes, whoever changed it.</summary>
    public readonly Signal<float> Changed = new();

    [Setting] public TemplateCall[] ChangeCalls { get; set; } = [];

    [Setting] public float Min { get => min; set => SetRange(ref min, value); }
    [Setting] public float Max { get => max; set => SetRange(ref max, value); }

    /// <summary>Whole numbers only.</summary>
    [Setting] public bool IsWhole { get => isWhole; set => SetRange(ref isWhole, value); }

    [Setting] public float Value { get => value; set => Set(value, tells: true); }

    /// <summary>A child that covers the track up to the value.</summary>
    [Setting] public Rectangle Fill { get => fill; set => Use(ref fill, value); }

    public void SetSilently(float value) => Set(value, tells: false);

    private protected override float Part
    {
        get => max > min ? (value - min) / (max - min) : 0;
        set => Value = min + value * (max - min);
    }

    void SetRange<T>(ref T field, T value)
    {
        field = value;
        // While it is made, the value may come before its range.
        if (!Object.IsBeingMade) Value = this.value;
        ShowPart();
    }

    void Set(float value, bool tells)
    {
        if (!Object.IsBeingMade) value = Math.Clamp(isWhole ? MathF.Round(value) : value, min, Math.Max(min, max));
        if (this.value == value) return;
        this.value = value;
        ShowPart();
        if (!tells || Object.IsBeingMade) return;
        TemplateCall.Run(ChangeCalls, value);
        Changed.Raise(value);
    }

    private protected override void PlaceParts()
    {
        base.PlaceParts();
        if (Fill != null) SetAnchors(Fill, 0, Part);
    }
}

/// <summary>Shows and chooses the place in something long: 1 is the top, or the right end.</summary>
public sealed partial class ScrollBar : Track
{
    float value, length = 0.2f;

    public readonly Signal<float> Changed = new();

    [Setting] public float Value { get => value; set => Set(value, tells: true); }

    /// <summary>The part that is seen at a time.</summary>
    [Setting]
    public float Length
    {
        get => length;
        set
        {
            if (length == value) return;
            length = Math.Clamp(value, 0, 1);
            ShowPart();
        }
    }

    public void SetSilently(float value) => Set(value, tells: false);

    private protected override float Part { get => value; set => Value = value; }
    private protected override float HandleLength => length;

    void Set(float value, bool tells)
    {
        value = Math.Clamp(value, 0, 1);
        if (this.value == value) return;
        this.value = value;
        ShowPart();
        if (tells && !Object.IsBeingMade) Changed.Raise(value);
    }
}
