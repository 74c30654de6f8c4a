namespace Zererizoz.Engine;

/// <summary>Something that the player uses. All that it shows lights up under the pointer, and is tinted while pressed or switched off.</summary>
public abstract partial class Control : Behaviour, IPressHandler, IHoverHandler
{
    /// <summary>A control that covers this part of its canvas is a backdrop, which the pointer leaves as it is.</summary>
    const float BackdropPart = 0.25f;

    static readonly Color DisabledCaption = new(205, 196, 184);

    bool isInteractable = true, isPressed, isHovered;

    /// <summary>Whose press has brought it up; none if it came by itself.</summary>
    Control[] askers = [];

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

    /// <summary>The image that changes its sprite with the state; without one, that of the own object.</summary>
    [Setting] public Graphic Face { get; set; }

    /// <summary>A text or picture that names the control. It turns grey while the control is switched off.</summary>
    [Setting] public Graphic Caption { get; set; }

    /// <summary>The part of each colour that is added to it under the pointer.</summary>
    [Setting] public Color HoverLight { get; set; } = new(66, 54, 50);

    [Setting] public Color PressedColor { get; set; } = new(200, 200, 200);
    [Setting] public Color DisabledColor { get; set; } = new(160, 160, 160, 200);

    /// <summary>Without a sprite for a state, the face keeps its own.</summary>
    [Setting] public Sprite PressedSprite { get; set; }
    [Setting] public Sprite DisabledSprite { get; set; }

    /// <summary>For what the player presses besides, such as a blow: he hasn't turned to something else by it.</summary>
    [Setting] public bool IsByTheWay { get; set; }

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

    /// <summary>A click would reach it: it can be used, and nothing lies over it.</summary>
    public bool IsWithinReach =>
        IsUsable && App.Ui.Hits(Rectangle.ToScreen(Rectangle.Area.Center)) is [var front, ..] && front.Object.GetInParents<Control>() == this;

    internal override void Attached() => Object.NeedRectangle();

    /// <summary>The player put a finger on it, and it can be used.</summary>
    private protected virtual void Pressed(PointerEvent e) { }

    /// <summary>The player presses it. All that happens in this call is his wish.</summary>
    private protected void Use(Action tell)
    {
        var (ui, outer) = (App.Ui, App.Ui.InUse);
        if (!ui.IsHandlingPress && !IsByTheWay) ui.Presses++;
        // A question lies over what has asked it. What stays within reach, such as the tab of a page, means something else when it is pressed again.
        (ui.Selected, ui.InUse) = (Object, [this, .. askers.Where(static asker => asker.IsRunning && !asker.IsWithinReach)]);
        try
        {
            tell();
        }
        finally
        {
            ui.InUse = outer;
        }
    }

    private protected virtual bool LooksPressed => isPressed;

    /// <inheritdoc cref="UserInterface.LookPressedWhile"/>
    internal virtual void LookPressedWhile(Func<bool> isUnderWay) { }

    protected override void Shown()
    {
        askers = App.Ui.InUse;
        ShowState();
    }

    protected override void Hidden()
    {
        (isPressed, isHovered, askers) = (false, false, []);
        Show(null);
    }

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
        if (!IsRunning) return;
        bool isUsable = IsUsable, looksPressed = LooksPressed;
        if (!isUsable) Show(new(DisabledColor));
        else if (!looksPressed && !isHovered || IsBackdrop) Show(Shine.Plain);
        else Show(looksPressed ? new(PressedColor) : new(Color.White, HoverLight.WithAlpha(0)));
        if ((Face != null ? Face : Rectangle.Graphic) is Image image) image.StateSprite = !isUsable ? DisabledSprite : looksPressed ? PressedSprite : null;
        if (Caption != null) Caption.StateColor = isUsable ? null : DisabledCaption;
    }

    public bool IsBackdrop =>
        Rectangle.Canvas is var canvas && canvas != null && Rectangle.Width * Rectangle.Height >= canvas.Width * canvas.Height * BackdropPart;

    void Show(Shine? shine)
    {
        if (Rectangle.Shine == shine) return;
        Rectangle.Shine = shine;
        Canvas.OrderChanged(Object);
    }
}

/// <summary>How a control's state shows on its graphics, down to the next control inside it.</summary>
/// <param name="Tint">is multiplied with their colours.</param>
/// <param name="Light">the part of their colours that is added to them.</param>
readonly record struct Shine(Color Tint, Color Light = default)
{
    public static readonly Shine Plain = new(Color.White);
}
