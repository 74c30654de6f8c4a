using System.Numerics;

namespace Zererizoz.Engine;

public sealed partial class Rectangle
{
    internal Vector2 ArrangedSize { get; private set; }

    /// <summary>Whether it arranges its children or takes its size from what it holds.</summary>
    internal bool ArrangesItself => LayoutGroup is { IsOn: true } || SizeFitter is { IsOn: true };

    internal int Depth
    {
        get
        {
            int depth = 0;
            for (var o = Object.Parent; (object)o != null; o = o.Parent) depth++;
            return depth;
        }
    }

    /// <summary>Arranges everything that waits for it, so that places and sizes can be read at once.</summary>
    public void ArrangeNow() => App.Ui.Layouts.Run();

    /// <summary>The outermost layout that asks this rectangle for its size is arranged anew, in this frame.</summary>
    internal void LayoutChanged()
    {
        var outermost = ArrangesItself ? this : null;
        for (var r = Object.ParentRectangle; r is { LayoutGroup.IsOn: true }; r = r.Object.ParentRectangle) outermost = r;
        if ((object)outermost != null && !Object.IsTemplate) App.Ui.Layouts.Changed(outermost);
    }

    internal void Arrange()
    {
        // Heights can depend on widths, for texts break their lines.
        Arrange(Axis.Horizontal);
        Arrange(Axis.Vertical);
    }

    void Arrange(Axis axis)
    {
        if (SizeFitter is { IsOn: true } fitter && fitter.Fits(axis) && Wanted(axis) is { } wanted) SetLength(axis, wanted);
        ArrangedSize = RealSize;
        if (LayoutGroup is not { IsOn: true } group) return;
        group.Place(axis);
        foreach (var child in Object.ChildStore.Span)
            if (child.Active && child.RectangleOrNone is { ArrangesItself: true } inner) inner.Arrange(axis);
    }

    /// <summary>The size that it should have, by its layout element or by what it holds.</summary>
    /// <returns>none if it may be as it is.</returns>
    internal float? Wanted(Axis axis)
    {
        if (LayoutElement is { IsOn: true } element && element.Preferred(axis) is >= 0 and var preferred) return preferred;
        float? inner = LayoutGroup is { IsOn: true } group ? group.Wanted(axis) : null;
        float? own = Graphic is { IsOn: true } graphic ? graphic.Wanted(axis) : null;
        return inner > own || own == null ? inner : own;
    }

    internal float Length(Axis axis) => axis == Axis.Horizontal ? Width : Height;

    internal void SetLength(Axis axis, float length)
    {
        if (Length(axis) == length) return;
        if (axis == Axis.Horizontal) Width = length;
        else Height = length;
    }

    /// <summary>Puts it at a distance from its parent's top left.</summary>
    internal void PlaceAt(Axis axis, float start)
    {
        var (min, max, at) = (anchorMin, anchorMax, anchoredPosition);
        float length = Length(axis);
        if (axis == Axis.Horizontal)
        {
            (AnchorMin, AnchorMax) = (min with { X = 0 }, max with { X = 0 });
            AnchoredPosition = at with { X = start + pivot.X * length };
        }
        else
        {
            (AnchorMin, AnchorMax) = (min with { Y = 1 }, max with { Y = 1 });
            AnchoredPosition = at with { Y = -start - (1 - pivot.Y) * length };
        }
        SetLength(axis, length);
    }
}
