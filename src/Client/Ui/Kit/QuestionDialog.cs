namespace Zererizoz.Client;

/// <summary>
/// A question over one window, in the templates "Question" and "Alert". One button agrees, and all others hide it:
/// <code>
/// readonly WindowPart&lt;QuestionDialog&gt; alert = new("gui_pet", "PopupAlert");
///
/// alert.Show(Object).AskOnce(Say("A31_TXT_039"), Dismantle);
/// </code>
/// </summary>
public partial class QuestionDialog : Behaviour
{
    [Setting] Text question;
    [Setting] Button agree;

    protected override void Wake()
    {
        foreach (var button in Object.GetInChildren<Button>(hidden: true)) button.Does(Hide);
    }

    /// <summary>The question stays after a yes, for the reply to close or for the next question.</summary>
    /// <param name="text">null leaves the template's.</param>
    public void Ask(string text, Action agreed)
    {
        if (text != null) question.Content = text;
        agree.Does(agreed);
    }

    /// <summary>A yes hides it first, and acts then.</summary>
    public void AskOnce(string text, Action agreed) => Ask(text, Hide + agreed);

    public void Hide() => Object.Active = false;
}
