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
/// The one dialog of a scene. A new one replaces the one on screen. It stands on an object that is always active and shows
/// and hides the panel.
/// </summary>
public sealed partial class ModalPanel : Behaviour
{
    ModalPanelDetails asked;
    SceneObject modelPanelObject;
    Text question;
    Image iconImage;
    Button button1, button2, button3;

    /// <summary>The panel of the loaded scene; none, with an error in the log, where there is none.</summary>
    public static ModalPanel Instance()
    {
        var panels = App.Current.Part<Panels>();
        if (panels.Current == null) panels.Current = SceneObject.Any<ModalPanel>();
        if (panels.Current == null) Log.Error("There needs to be one active ModalPanel in the scene.");
        return panels.Current == null ? null : panels.Current;
    }

    sealed class Panels { public ModalPanel Current; }

    /// <summary>A dialog is on screen, or about to be.</summary>
    public bool IsOpen => asked != null || (modelPanelObject != null && modelPanelObject.Active);

    protected override void Start()
    {
        Init();
        if (asked != null) NewChoice(asked);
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

    /// <summary>A button closes the dialog first and acts then, so that its action may ask the next question. Before the panel has started, the dialog waits for it.</summary>
    public void NewChoice(ModalPanelDetails details)
    {
        asked = modelPanelObject == null ? details : null;
        if (modelPanelObject == null) return;
        Show(details.question, details.iconImage);
        SetUp(button1, details.button1Details);
        SetUp(button2, details.button2Details);
        SetUp(button3, details.button3Details);
    }

    void SetUp(Button button, EventButtonDetails details)
    {
        button.Object.Active = details != null;
        if (details == null) return;
        button.Clicked.Clear();
        button.Clicked.On(this, ClosePanel);
        if (details.action != null) button.Clicked.On(this, details.action);
        button.Find<Text>("Text").Content = details.buttonTitle;
    }

    // The older forms act first and close then, and leave the captions as they were.

    public void Choice(string question, Action cancelEvent, Sprite iconImage = null) => Choose(question, iconImage, null, null, cancelEvent);

    public void Choice(string question, Action yesEvent, Action noEvent) => Choose(question, null, yesEvent, noEvent, null);

    public void Choice(string question, Action yesEvent, Action noEvent, Action cancelEvent) => Choose(question, null, yesEvent, noEvent, cancelEvent);

    public void Choice(string question, Sprite iconImage, Action yesEvent, Action noEvent, Action cancelEvent) =>
        Choose(question, iconImage, yesEvent, noEvent, cancelEvent);

    void Choose(string question, Sprite icon, Action yes, Action no, Action cancel)
    {
        if (modelPanelObject == null) return;
        Show(question, icon);
        foreach (var (button, action) in (ReadOnlySpan<(Button, Action)>)[(button1, yes), (button2, no), (button3, cancel)])
        {
            button.Object.Active = action != null;
            if (action == null) continue;
            button.Clicked.Clear();
            button.Clicked.On(this, action);
            button.Clicked.On(this, ClosePanel);
        }
    }

    void Show(string text, Sprite icon)
    {
        modelPanelObject.Active = true;
        question.Content = text;
        iconImage.Object.Active = icon != null;
        if (icon != null) iconImage.Sprite = icon;
    }

    public void SetQuestion(string text)
    {
        if (question != null) question.Content = text;
        else if (asked != null) asked.question = text;
    }

    /// <summary>Stays as it was left, also for the dialogs that follow.</summary>
    public void SetButton1(bool isEnabled)
    {
        if (button1 != null) button1.IsInteractable = isEnabled;
    }

    public void ClosePanel()
    {
        asked = null;
        var panel = modelPanelObject == null ? SceneObject.Named("Canvas2/Modal Panel", Object.Scene) : modelPanelObject;
        if (panel != null) panel.Active = false;
    }
}
