namespace Zererizoz.Engine;

public sealed partial class Button : Control, IClickHandler
{
    /// <summary>What code listens to. Clearing it leaves the template's calls.</summary>
    public readonly Signal Clicked = new();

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
