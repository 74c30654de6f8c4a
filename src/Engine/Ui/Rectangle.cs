using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// An object's place and size in the interface. Two anchors are points of the parent, given as parts of its size from 0 to
/// 1 with the origin at the lower left; the rectangle keeps its distance to them and grows with what is between them. The
/// pivot, a part of the own size, is the point that is placed, and about which the object turns and grows.
/// Setting anchors or pivot keeps all other numbers, so the rectangle moves.
/// </summary>
public sealed partial class Rectangle : Component
{
    Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), size = new(100);
    Vector3 anchoredPosition;

    // What follows from the numbers above and from the parent. Whoever is stale has stale children only.
    Vector2 realSize;
    Vector3 place;
    bool isStale = true;

    // The parts of the object that the interface's walks ask for.
    internal Graphic Graphic;
    internal CanvasGroup Group;
    internal Mask Mask;
    internal Shine? Shine;
    internal LayoutGroup LayoutGroup;
    internal LayoutElement LayoutElement;
    internal SizeFitter SizeFitter;

    /// <summary>The canvas that last drew it.</summary>
    internal Canvas DrawnBy;

    [Setting] public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }
    [Setting] public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }
    [Setting] public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>What the rectangle has beyond the distance between its anchors. With both anchors in one point that is its size.</summary>
    [Setting] public Vector2 Size { get => size; set => Set(ref size, value); }

    /// <summary>The pivot's distance to its point between the anchors.</summary>
    [Setting]
    public Vector3 AnchoredPosition
    {
        get => anchoredPosition;
        set
        {
            if (anchoredPosition == value) return;
            place += value - anchoredPosition;
            anchoredPosition = value;
            Object.PlacementChanged();
        }
    }

    /// <summary>The lower left corner's distance to the minimum anchor. With both offsets zero the rectangle fills its anchors.</summary>
    [Setting]
    public Vector2 OffsetMin
    {
        get => Flat(anchoredPosition) - size * pivot;
        set
        {
            var change = value - OffsetMin;
            Size -= change;
            AnchoredPosition += new Vector3(change * (Vector2.One - pivot), 0);
        }
    }

    /// <summary>The upper right corner's distance to the maximum anchor.</summary>
    [Setting]
    public Vector2 OffsetMax
    {
        get => Flat(anchoredPosition) + size * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            Size += change;
            AnchoredPosition += new Vector3(change * pivot, 0);
        }
    }

    /// <summary>The real width, whatever the anchors are.</summary>
    public float Width { get => RealSize.X; set => Size = size with { X = value - (Width - size.X) }; }

    /// <summary>The real height, whatever the anchors are.</summary>
    public float Height { get => RealSize.Y; set => Size = size with { Y = value - (Height - size.Y) }; }

    public Vector2 RealSize
    {
        get
        {
            Resolve();
            return realSize;
        }
    }

    /// <summary>The rectangle in the object's own space: the pivot is its origin.</summary>
    public Area Area
    {
        get
        {
            Resolve();
            return new(-pivot.X * realSize.X, -pivot.Y * realSize.Y, realSize.X, realSize.Y);
        }
    }

    /// <summary>The pivot's place relative to the parent's.</summary>
    internal Vector3 Place
    {
        get
        {
            Resolve();
            return place;
        }
        set => AnchoredPosition += value - Place;
    }

    /// <summary>Makes it fill its parent.</summary>
    public void Fill() => (AnchorMin, AnchorMax, Size, AnchoredPosition) = (Vector2.Zero, Vector2.One, Vector2.Zero, Vector3.Zero);

    internal override void Attached()
    {
        Object.TakeRectangle(this);
        SizeChanged();
    }

    void Set(ref Vector2 number, Vector2 value)
    {
        if (number == value) return;
        number = value;
        SizeChanged();
    }

    /// <summary>It must be painted anew.</summary>
    internal void PictureChanged()
    {
        if ((object)DrawnBy != null) DrawnBy.Changed();
    }

    /// <summary>The own or the parent's size changed, or what it is measured from.</summary>
    internal void SizeChanged()
    {
        if (isStale) return;
        isStale = true;
        Object.PlacementChanged();
        if (ArrangesItself && !Object.IsTemplate) App.Ui.Layouts.Resized(this);
        foreach (var child in Object.ChildStore.Span) child.ParentResized();
    }

    void Resolve()
    {
        if (!isStale) return;
        var parent = Object.ParentRectangle;
        var (parentSize, parentPivot) = (object)parent == null ? (Vector2.Zero, Vector2.Zero) : (parent.RealSize, parent.pivot);
        isStale = false;
        realSize = size + (anchorMax - anchorMin) * parentSize;
        var anchor = anchorMin + (anchorMax - anchorMin) * pivot - parentPivot;
        place = new Vector3(anchor * parentSize, 0) + anchoredPosition;
    }

    static Vector2 Flat(Vector3 v) => new(v.X, v.Y);
}
