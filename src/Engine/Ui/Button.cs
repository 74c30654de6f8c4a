namespace Zererizoz.Engine;

public sealed partial class Button : Control, IClickHandler
{
    /// <summary>What code listens to. Clearing it leaves the template's calls.</summary>
    public readonly Signal Clicked = new();

    /// <summary>For what a quick player presses several times in a row, such as an arrow. On any other button, a double click is one press.</summary>
    [Setting] public bool TakesDoubleClicks { get; set; }

    [Setting] public TemplateCall[] ClickCalls { get; set; } = [];

    /// <summary>As if clicked; works also while the player can't.</summary>
    public void Press()
    {
        App.Ui.Selected = Object;
        TemplateCall.Run(ClickCalls);
        Clicked.Raise();
    }

    void IClickHandler.Click(PointerEvent e)
    {
        if (IsUsable) Press();
    }
}
