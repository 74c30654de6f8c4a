using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// Lets the player drag the children of a layout that has no room for all of them, or turn them with the wheel. A bar beside them shows
/// where they are then. While all fit, it does nothing.
/// </summary>
public sealed partial class LayoutScroll : Graphic, IDragHandler, IWheelHandler
{
    const float StepPerNotch = 80, BarWidth = 5, BarDistance = 4, GrooveAlpha = 0.3f;

    float hidden, offset;
    ScrollView dragged;

    public Axis Direction { get; private set; }

    /// <summary>How far the children are moved to the left or up.</summary>
    public float Offset
    {
        get => offset;
        set
        {
            value = Math.Clamp(value, 0, hidden);
            if (offset == value) return;
            offset = value;
            LookChanged();
            Rectangle.LayoutChanged();
        }
    }

    /// <summary>The list in which the layout stands; null if there is none.</summary>
    ScrollView ListAround
    {
        get
        {
            var list = Object.Parent.GetInParents<ScrollView>();
            return list != null && list.ScrollsHigh ? list : null;
        }
    }

    /// <summary>Called by the layout.</summary>
    /// <param name="excess">how much longer the children are than their room.</param>
    internal void Fit(Axis direction, float excess)
    {
        const float Tolerance = 0.5f;
        (Direction, hidden) = (direction, excess > Tolerance ? excess : 0);
        offset = Math.Clamp(offset, 0, hidden);
        Enabled = hidden > 0;
        if (Rectangle.Mask != null) Rectangle.Mask.Enabled = Enabled;
        else if (Enabled) Object.Add<Mask>();
        if (Enabled) LookChanged();
    }

    /// <summary>Brings a child into view.</summary>
    public void Reveal(Rectangle child)
    {
        Rectangle.ArrangeNow();
        var (place, area, view) = (child.Place, child.Area, Rectangle.Area);
        var (before, behind) = Direction == Axis.Horizontal
            ? (view.X - place.X - area.X, place.X + area.Right - view.Right)
            : (place.Y + area.Top - view.Top, view.Y - place.Y - area.Y);
        if (before > 0) Offset -= before;
        else if (behind > 0) Offset += behind;
    }

    void IDragHandler.StartDrag(PointerEvent e)
    {
        var way = Vector2.Abs(e.Point - e.Start);
        dragged = Direction == Axis.Horizontal && way.Y > way.X ? ListAround : null;
        if (dragged != null) ((IDragHandler)dragged).StartDrag(e);
    }

    void IDragHandler.Drag(PointerEvent e)
    {
        if (dragged != null) ((IDragHandler)dragged).Drag(e);
        else Offset += (Direction == Axis.Horizontal ? -e.Move.X : e.Move.Y) / Rectangle.Canvas.Scale;
    }

    void IDragHandler.EndDrag(PointerEvent e)
    {
        if (dragged != null) ((IDragHandler)dragged).EndDrag(e);
    }

    /// <summary>In a list, the wheel turns a column until its end, and a row not at all.</summary>
    void IWheelHandler.Turn(PointerEvent e)
    {
        var list = ListAround;
        float before = offset;
        if (list == null || Direction == Axis.Vertical) Offset -= e.Wheel * StepPerNotch;
        if (list != null && offset == before) ((IWheelHandler)list).Turn(e);
    }

    internal override void Build(QuadList quads, float scale)
    {
        var (texture, source) = App.Ui.Atlas.Find(null);
        quads.Texture = texture;
        var area = Rectangle.Area;
        bool isWide = Direction == Axis.Horizontal;
        float length = isWide ? area.Width : area.Height;
        float handle = length * length / (length + hidden), start = (length - handle) * offset / Math.Max(hidden, 1);
        quads.Add(Bar(0, length), source, ShownColor.WithAlpha(GrooveAlpha).Premultiplied);
        quads.Add(Bar(start, handle), source, ShownColor.Premultiplied);

        Area Bar(float from, float size) => isWide
            ? new(area.X + from, area.Y - BarDistance - BarWidth, size, BarWidth)
            : new(area.Right + BarDistance, area.Top - from - size, BarWidth, size);
    }
}
