namespace Zererizoz.Engine;

/// <summary>A part of an object of the interface, with a switch of its own.</summary>
public abstract partial class UiPart : Component
{
    bool enabled = true;

    [Setting]
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            Switched();
        }
    }

    public Rectangle Rectangle => Object.RectangleOrNone;

    internal bool IsOn => enabled && !IsDestroyed;

    internal override void Attached() => Object.NeedRectangle();

    /// <summary>The part came, went or was switched on or off.</summary>
    internal virtual void Switched() { }
}
