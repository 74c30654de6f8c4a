namespace Zererizoz.Client;

/// <summary>
/// A panel of the start scene. It waits hidden until the view shows it, and tells the flow what the player does. Its texts
/// stand in its template.
/// </summary>
public abstract class StartPanel : Behaviour
{
    protected Intro View => Any<Intro>();
    protected IntroController Flow => (IntroController)View.Controller;

    public bool IsOpen { get => Object.Active; set => Object.Active = value; }

    /// <summary>What a button does, with its sound.</summary>
    protected void Wire(Button button, Action action)
    {
        button.Clicked.On(this, View.Sound_Button_Play);
        button.Clicked.On(this, action);
    }
}
