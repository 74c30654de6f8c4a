namespace Zererizoz.Engine;

/// <summary>Something that the player uses. Its state shows by the colours and sprites of its face.</summary>
public abstract partial class Control : Behaviour, IPressHandler, IHoverHandler
{
    bool isInteractable = true, isPressed, isHovered;

    /// <summary>Binds the player, not code.</summary>
    [Setting]
    public bool IsInteractable
    {
        get => isInteractable;
        set
        {
            if (isInteractable == value) return;
            isInteractable = value;
            ShowState();
        }
    }

    /// <summary>The graphic that shows the state; without one, that of the own object.</summary>
    [Setting] public Graphic Face { get; set; }

    [Setting] public Color HoverColor { get; set; } = Color.White;
    [Setting] public Color PressedColor { get; set; } = new(200, 200, 200);
    [Setting] public Color DisabledColor { get; set; } = new(160, 160, 160, 200);

    /// <summary>Without a sprite for a state, the face keeps its own.</summary>
    [Setting] public Sprite PressedSprite { get; set; }
    [Setting] public Sprite DisabledSprite { get; set; }

    public Rectangle Rectangle => Object.RectangleOrNone;

    /// <summary>Whether the player can use it now, the groups around it included.</summary>
    public bool IsUsable
    {
        get
        {
            if (!isInteractable || !IsRunning) return false;
            for (var r = Rectangle; (object)r != null; r = r.Object.ParentRectangle)
                if (r.Group is { IsOn: true, IsInteractable: false }) return false;
            return true;
        }
    }

    internal override void Attached() => Object.NeedRectangle();

    /// <summary>The player put a finger on it, and it can be used.</summary>
    private protected virtual void Pressed(PointerEvent e) { }

    protected override void Shown() => ShowState();

    protected override void Hidden() => (isPressed, isHovered) = (false, false);

    void IPressHandler.Press(PointerEvent e)
    {
        isPressed = true;
        ShowState();
        if (IsUsable) Pressed(e);
    }

    void IPressHandler.Release(PointerEvent e)
    {
        isPressed = false;
        ShowState();
    }

    void IHoverHandler.Enter(PointerEvent e)
    {
        isHovered = true;
        ShowState();
    }

    void IHoverHandler.Leave(PointerEvent e)
    {
        isHovered = false;
        ShowState();
    }

    internal void ShowState()
    {
        var face = Face != null ? Face : Rectangle.Graphic;
        if (face == null) return;
        bool isUsable = IsUsable;
        face.Tint = !isUsable ? DisabledColor : isPressed ? PressedColor : isHovered ? HoverColor : Color.White;
        if (face is Image image) image.StateSprite = !isUsable ? DisabledSprite : isPressed ? PressedSprite : null;
    }
}
