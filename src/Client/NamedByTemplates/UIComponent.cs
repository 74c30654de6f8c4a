namespace Zererizoz.Client;

/// <summary>Carries whatever its owner attaches to an interface object.</summary>
public partial class UIComponent : Behaviour
{
    public virtual object stateData { get; set; }
}

/// <summary>Tells its owner of clicks, and who was clicked.</summary>
public sealed partial class UIButton : UIComponent
{
    public readonly Signal<UIButton> Clicked = new();

    public Button button => Get<Button>();
    public Text label => button.Object.GetInChildren<Text>(hidden: true).FirstOrDefault();

    protected override void Wake() => button.Clicked.On(this, () => Clicked.Raise(this));
}

/// <summary>A window that opens once and is gone when it closes.</summary>
public partial class UIPopup : UIComponent
{
    public const int kStatus_Init = 0, kStatus_Opened = 1, kStatus_Closed = 2;

    public readonly Signal<UIPopup> Closed = new();

    public virtual int status { get; private set; }
    public virtual bool opened => status == kStatus_Opened;
    public virtual bool closed => status == kStatus_Closed;

    public virtual void Open()
    {
        if (opened) return;
        if (closed) throw new InvalidOperationException($"'{Name}' has been closed; a popup opens once");
        Object.SetParent(SceneObject.Named("RootCanvas/PopupLayer"), keepPlacement: false);
        status = kStatus_Opened;
    }

    public virtual void Close() => Close(raiseEvent: true);

    public virtual void Close(bool raiseEvent)
    {
        if (!opened) return;
        status = kStatus_Closed;
        // A destroyed object's events are silent, so the last one comes first.
        if (raiseEvent) Closed.Raise(this);
        Object.Destroy();
    }
}

/// <summary>A message to scroll through, with one button.</summary>
public sealed partial class UIMessageBox : UIPopup
{
    [Child("Frame/Body/Scroll View")] public ScrollView scrollRect;
    [Child("Frame/Body/Scroll View/Viewport/Content/Text")] public Text messageLabel;
    [Child("Frame/Body/OKButton")] UIButton okButton;

    protected override void Wake() => okButton.Clicked.On(this, _ => Close());

    public static UIMessageBox Create() => ResourceUtil.LoadTemplate("UIMessageBox").Copy().Get<UIMessageBox>();

    /// <param name="owner">on whose behalf the handler listens.</param>
    public static UIMessageBox Show(string message, EngineObject owner, Action<UIPopup> closed)
    {
        var box = Create();
        if (closed != null) box.Closed.On(owner, closed);
        box.messageLabel.Content = message;
        box.Open();
        return box;
    }
}
