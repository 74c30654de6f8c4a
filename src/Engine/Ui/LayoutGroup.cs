using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>Arranges an object's children in sibling order. Hidden and ignored ones leave no gap.</summary>
public abstract partial class LayoutGroup : UiPart
{
    readonly List<Rectangle> children = [];
    Vector4 padding;
    Alignment alignment = Alignment.TopLeft;

    /// <summary>Room at the left, at the bottom, at the right and at the top.</summary>
    [Setting] public Vector4 Padding { get => padding; set => Change(ref padding, value); }

    /// <summary>Where the children stand together if there is room left.</summary>
    [Setting] public Alignment Alignment { get => alignment; set => Change(ref alignment, value); }

    /// <summary>The size that holds all children.</summary>
    internal abstract float? Wanted(Axis axis);

    /// <summary>Gives the children their places and sizes along one axis.</summary>
    internal abstract void Place(Axis axis);

    /// <summary>Those that take part, as they are now.</summary>
    private protected List<Rectangle> Children
    {
        get
        {
            children.Clear();
            foreach (var child in Object.ChildStore.Span)
            {
                var rectangle = child.RectangleOrNone;
                if (!child.Active || (object)rectangle == null) continue;
                if (rectangle.LayoutElement is not { IsOn: true, IsIgnored: true }) children.Add(rectangle);
            }
            return children;
        }
    }

    private protected float PaddingOf(Axis axis) => axis == Axis.Horizontal ? padding.X + padding.Z : padding.Y + padding.W;

    /// <summary>The way in which it gets longer with each child.</summary>
    private protected abstract Axis Growth { get; }

    /// <summary>Where something of this length starts, from the left or the top.</summary>
    private protected float StartOf(Axis axis, float length)
    {
        float free = Rectangle.Length(axis) - PaddingOf(axis) - length, start = axis == Axis.Horizontal ? padding.X : padding.W;
        if (axis == Growth && Object.Get<LayoutScroll>() is { } scroll)
        {
            scroll.Fit(axis, -free);
            if (scroll.Enabled) return start - scroll.Offset;
        }
        int side = axis == Axis.Horizontal ? (int)alignment % 3 : (int)alignment / 3;
        return start + free * side / 2;
    }

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Switched();
    }

    internal override void Attached()
    {
        Object.NeedRectangle().LayoutGroup = this;
        Switched();
    }

    internal override void Detached()
    {
        if (ReferenceEquals(Rectangle.LayoutGroup, this)) Rectangle.LayoutGroup = null;
    }

    internal override void ObjectShown() => Switched();
    internal override void Switched() => Rectangle.LayoutChanged();
}

/// <summary>
/// Children side by side or one below the other. Each is as long as its layout element, its text or its own layout wants, or
/// else stays as it is.
/// </summary>
public sealed partial class RowLayout : LayoutGroup
{
    Axis direction;
    float spacing;
    bool stretches = true;

    [Setting] public Axis Direction { get => direction; set => Change(ref direction, value); }
    [Setting] public float Spacing { get => spacing; set => Change(ref spacing, value); }

    /// <summary>Across the row, children fill the room that there is.</summary>
    [Setting] public bool Stretches { get => stretches; set => Change(ref stretches, value); }

    private protected override Axis Growth => direction;

    internal override float? Wanted(Axis axis)
    {
        float sum = 0, largest = 0;
        var children = Children;
        foreach (var child in children)
        {
            float length = LengthOf(child, axis);
            sum += length;
            largest = Math.Max(largest, length);
        }
        return PaddingOf(axis) + (axis == direction ? sum + spacing * Math.Max(children.Count - 1, 0) : largest);
    }

    static float LengthOf(Rectangle child, Axis axis) => child.Wanted(axis) ?? child.Length(axis);

    internal override void Place(Axis axis)
    {
        if (axis == direction) PlaceAlong(axis);
        else PlaceAcross(axis);
    }

    void PlaceAlong(Axis axis)
    {
        var children = Children;
        float length = spacing * Math.Max(children.Count - 1, 0), shares = 0;
        foreach (var child in children)
        {
            length += LengthOf(child, axis);
            shares += Share(child, axis);
        }
        float free = shares > 0 ? Math.Max(Rectangle.Length(axis) - PaddingOf(axis) - length, 0) : 0;
        float at = StartOf(axis, length + free);
        foreach (var child in children)
        {
            float own = LengthOf(child, axis) + (shares > 0 ? free * Share(child, axis) / shares : 0);
            child.SetLength(axis, own);
            child.PlaceAt(axis, at);
            at += own + spacing;
        }
    }

    static float Share(Rectangle child, Axis axis) => child.LayoutElement is { IsOn: true } element ? element.Grows(axis) : 0;

    void PlaceAcross(Axis axis)
    {
        float room = Rectangle.Length(axis) - PaddingOf(axis);
        foreach (var child in Children)
        {
            float own = stretches ? room : LengthOf(child, axis);
            child.SetLength(axis, own);
            child.PlaceAt(axis, StartOf(axis, own));
        }
    }
}

/// <summary>Children in cells of one size, row by row.</summary>
public sealed partial class GridLayout : LayoutGroup
{
    Vector2 cellSize = new(100), spacing;
    int columns, rows;

    [Setting] public Vector2 CellSize { get => cellSize; set => Change(ref cellSize, value); }
    [Setting] public Vector2 Spacing { get => spacing; set => Change(ref spacing, value); }

    /// <summary>0 is as many as there is room for.</summary>
    [Setting] public int Columns { get => columns; set => Change(ref columns, value); }

    /// <summary>Above 0, the cells fill column by column, and the grid grows to the right.</summary>
    [Setting] public int Rows { get => rows; set => Change(ref rows, value); }

    private protected override Axis Growth => rows > 0 ? Axis.Horizontal : Axis.Vertical;

    internal override float? Wanted(Axis axis)
    {
        if (axis == Axis.Horizontal && rows == 0 && columns == 0) return null;
        return PaddingOf(axis) + Length(axis, Counts(Children.Count), cellSize, spacing);
    }

    (int Columns, int Rows) Counts(int cells)
    {
        if (rows > 0) return ((cells + rows - 1) / rows, rows);
        int across = columns;
        if (across == 0) across = Math.Max((int)((Rectangle.Width - PaddingOf(Axis.Horizontal) + spacing.X + 0.01f) / (cellSize.X + spacing.X)), 1);
        return (across, (cells + across - 1) / across);
    }

    static float Length(Axis axis, (int Columns, int Rows) counts, Vector2 cell, Vector2 spacing) => axis == Axis.Horizontal
        ? Math.Max(counts.Columns * (cell.X + spacing.X) - spacing.X, 0)
        : Math.Max(counts.Rows * (cell.Y + spacing.Y) - spacing.Y, 0);

    internal override void Place(Axis axis)
    {
        var children = Children;
        var counts = Counts(children.Count);
        // Too few for a row, the cells still keep to a right edge.
        if (Alignment is Alignment.TopRight or Alignment.Right or Alignment.BottomRight) counts.Columns = Math.Min(counts.Columns, children.Count);
        float start = StartOf(axis, Length(axis, counts, cellSize, spacing));
        float cell = axis == Axis.Horizontal ? cellSize.X : cellSize.Y, step = cell + (axis == Axis.Horizontal ? spacing.X : spacing.Y);
        for (int i = 0; i < children.Count; i++)
        {
            var (column, row) = rows > 0 ? (i / rows, i % rows) : (i % counts.Columns, i / counts.Columns);
            children[i].SetLength(axis, cell);
            children[i].PlaceAt(axis, start + (axis == Axis.Horizontal ? column : row) * step);
        }
    }
}
