namespace Zererizoz.Engine;

/// <summary>What a layout should know of an object.</summary>
public sealed partial class LayoutElement : UiPart
{
    float preferredWidth = -1, preferredHeight = -1, growsWide, growsHigh;
    bool isIgnored;

    /// <summary>Below zero, the object's text or own layout decides.</summary>
    [Setting] public float PreferredWidth { get => preferredWidth; set => Change(ref preferredWidth, value); }
    [Setting] public float PreferredHeight { get => preferredHeight; set => Change(ref preferredHeight, value); }

    /// <summary>Its share of the room that a row has left.</summary>
    [Setting] public float GrowsWide { get => growsWide; set => Change(ref growsWide, value); }
    [Setting] public float GrowsHigh { get => growsHigh; set => Change(ref growsHigh, value); }

    /// <summary>The layout leaves the object where it is and takes no account of it.</summary>
    [Setting] public bool IsIgnored { get => isIgnored; set => Change(ref isIgnored, value); }

    internal float Preferred(Axis axis) => axis == Axis.Horizontal ? preferredWidth : preferredHeight;
    internal float Grows(Axis axis) => axis == Axis.Horizontal ? growsWide : growsHigh;

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Switched();
    }

    internal override void Attached()
    {
        Object.NeedRectangle().LayoutElement = this;
        Switched();
    }

    internal override void Detached()
    {
        if (ReferenceEquals(Rectangle.LayoutElement, this)) Rectangle.LayoutElement = null;
        Switched();
    }

    internal override void Switched() => Rectangle.LayoutChanged();
}

/// <summary>Makes an object as large as its text or its layout needs.</summary>
public sealed partial class SizeFitter : UiPart
{
    [Setting] public bool FitsWidth { get; set; }
    [Setting] public bool FitsHeight { get; set; }

    internal bool Fits(Axis axis) => axis == Axis.Horizontal ? FitsWidth : FitsHeight;

    internal override void Attached()
    {
        Object.NeedRectangle().SizeFitter = this;
        Switched();
    }

    internal override void Detached()
    {
        if (ReferenceEquals(Rectangle.SizeFitter, this)) Rectangle.SizeFitter = null;
    }

    internal override void ObjectShown() => Switched();
    internal override void Switched() => Rectangle.LayoutChanged();
}
