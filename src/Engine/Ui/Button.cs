namespace Zererizoz.Engine;

public sealed partial class Button : Control, IClickHandler
{
    /// <summary>What code listens to. Clearing it leaves the template's calls.</summary>
    public readonly Signal Clicked = new();

    /// <summary>Whether who clicks twice presses it twice. Off where each press costs the player something.</summary>
    public bool TakesDoubleClicks { get; set; } = true;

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
