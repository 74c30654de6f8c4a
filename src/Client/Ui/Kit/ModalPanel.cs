namespace Zererizoz.Client;

/// <summary>One button of a dialog: its caption, and what it does besides closing the dialog.</summary>
public sealed class EventButtonDetails
{
    public string buttonTitle;
    public Sprite buttonBackground;
    public Action action;
}

/// <summary>What a dialog asks: a question, an icon if there is one, and one to three buttons.</summary>
public sealed class ModalPanelDetails
{
    public string title;
    public string question;
    public Sprite iconImage;
    public Sprite panelBackgroundImage;
    public EventButtonDetails button1Details, button2Details, button3Details;
}

/// <summary>
/// The one dialog of a scene, in front of everything else. A new one replaces the one on screen. It stands on an object that is always active and
/// shows and hides the panel.
/// </summary>
public sealed partial class ModalPanel : Behaviour
{
    /// <summary>What was asked of the panel before it had started, in its order.</summary>
    Action waiting;
    SceneObject modelPanelObject;
    Text question;
    Image iconImage;
    Button button1, button2, button3;

    /// <summary>The panel of the loaded scene; null, with an error in the log, where there is none.</summary>
    public static ModalPanel Instance()
    {
        var panels = App.Current.Part<Panels>();
        if (panels.Current == null) panels.Current = SceneObject.Any<ModalPanel>();
        if (panels.Current == null) Log.Error("There needs to be one active ModalPanel in the scene.");
        return panels.Current == null ? null : panels.Current;
    }

    sealed class Panels { public ModalPanel Current; }

    ModalPanelDetails latest;

    /// <summary>What is asked just now, so that a countdown can tell its own question from another; null for nothing.</summary>
    public ModalPanelDetails OnScreen => IsOpen ? latest : null;

    /// <summary>A dialog is on screen, or about to be.</summary>
    public bool IsOpen => waiting != null || (modelPanelObject != null && modelPanelObject.Active);

    protected override void Start()
    {
        Init();
        var asked = waiting;
        waiting = null;
        asked?.Invoke();
    }

    void Init()
    {
        var dialogue = SceneObject.Named("Canvas2/Modal Panel/Model Dialogue Panel", Object.Scene);
        question = dialogue.Find<Text>("Question Panel/Text");
        iconImage = dialogue.Find<Image>("Question Panel/Image");
        button1 = dialogue.Find<Button>("Button Panel/Button1");
        button2 = dialogue.Find<Button>("Button Panel/Button2");
        button3 = dialogue.Find<Button>("Button Panel/Button3");
        modelPanelObject = dialogue.Parent;
    }

    /// <summary>
    /// A button closes the dialog first and acts then, so that its action may ask the next question. Before the panel has started, the
    /// dialog waits for it.
    /// </summary>
    public void NewChoice(ModalPanelDetails details)
    {
        latest = details;
        if (MustWait(() => NewChoice(details))) return;
        Show(details.question, details.iconImage);
        SetUp(button1, details.button1Details);
        SetUp(button2, details.button2Details);
        SetUp(button3, details.button3Details);
    }

    bool MustWait(Action later)
    {
        if (modelPanelObject == null) waiting += later;
        return modelPanelObject == null;
    }

    void SetUp(Button button, EventButtonDetails details)
    {
        button.Object.Active = details != null;
        if (details == null) return;
        button.Clicked.Clear();
        button.Clicked.On(this, ClosePanel);
        if (details.action != null) button.Clicked.On(this, details.action);
        button.Need<Text>("Text").Content = details.buttonTitle;
    }

    // The older forms act first and close then, and leave the captions as they were.

    public void Choice(string question, Action cancelEvent, Sprite iconImage = null) => Choose(question, iconImage, (3, cancelEvent));
    public void Choice(string question, Action yesEvent, Action noEvent) => Choose(question, null, (1, yesEvent), (2, noEvent));
    public void Choice(string question, Action yesEvent, Action noEvent, Action cancelEvent) => Choice(question, null, yesEvent, noEvent, cancelEvent);

    public void Choice(string question, Sprite iconImage, Action yesEvent, Action noEvent, Action cancelEvent) =>
        Choose(question, iconImage, (1, yesEvent), (2, noEvent), (3, cancelEvent));

    void Choose(string question, Sprite icon, params (int Number, Action Action)[] choices)
    {
        latest = null;
        if (MustWait(() => Choose(question, icon, choices))) return;
        Show(question, icon);
        Button[] buttons = [button1, button2, button3];
        foreach (var button in buttons) button.Object.Active = false;
        foreach (var (number, action) in choices)
        {
            var button = buttons[number - 1];
            button.Object.Active = true;
            button.Clicked.Clear();
            if (action != null) button.Clicked.On(this, action);
            button.Clicked.On(this, ClosePanel);
        }
    }

    /// <summary>Answers a question as its last button does. A dialog with one button asks nothing, and stays.</summary>
    public void TakeBack()
    {
        if (modelPanelObject == null) return;
        var last = button3.Object.Active ? button3 : button2;
        if (!last.Object.Active) return;
        App.Ui.Clicked.Raise(last.Object);
        last.Press();
    }

    void Show(string text, Sprite icon)
    {
        App.Ui.Surprise();
        modelPanelObject.Active = true;
        modelPanelObject.MoveLast(); // cards and number pads may have come onto its canvas since
        question.Content = text;
        iconImage.Object.Active = icon != null;
        if (icon != null) iconImage.Sprite = icon;
    }

    public void SetQuestion(string text)
    {
        if (!MustWait(() => SetQuestion(text))) question.Content = text;
    }

    /// <summary>Stays as it was left, also for the dialogs that follow.</summary>
    public void SetButton1(bool isEnabled)
    {
        if (!MustWait(() => SetButton1(isEnabled))) button1.IsInteractable = isEnabled;
    }

    public void ClosePanel()
    {
        waiting = null;
        var panel = modelPanelObject == null ? SceneObject.Named("Canvas2/Modal Panel", Object.Scene) : modelPanelObject;
        if (panel != null) panel.Active = false;
    }
}
