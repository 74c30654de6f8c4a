namespace Zererizoz.Engine;

public sealed partial class Button : Control, IClickHandler
{
    readonly List<Func<bool>> begun = [];

    /// <summary>What code listens to. Clearing it leaves the template's calls.</summary>
    public readonly Signal Clicked = new();

    /// <summary>For what a quick player presses several times in a row, such as an arrow. On any other button, a double click is one press.</summary>
    [Setting] public bool TakesDoubleClicks { get; set; }

    [Setting] public TemplateCall[] ClickCalls { get; set; } = [];

    /// <summary>As if clicked; works also while the player can't.</summary>
    public void Press()
    {
        App.Ui.Presses++;
        App.Ui.Selected = Object;
        TemplateCall.Run(ClickCalls);
        Clicked.Raise();
    }

    /// <summary>A button that has come up anew meanwhile is another question, and can be pressed.</summary>
    internal void StayPressed(Func<bool> isUnderWay)
    {
        if (TakesDoubleClicks || !IsRunning) return;
        begun.Add(isUnderWay);
        if (begun.Count == 1) Run(WaitForEnd());
    }

    private protected override bool StaysPressed => begun.Count > 0;

    IEnumerator<Wait> WaitForEnd()
    {
        yield return Wait.While(() => begun.Exists(static isUnderWay => isUnderWay()));
        begun.Clear();
        ShowState();
    }

    protected override void Hidden()
    {
        begun.Clear();
        base.Hidden();
    }

    void IClickHandler.Click(PointerEvent e)
    {
        if (!IsUsable || StaysPressed) return;
        App.Ui.Pressed = this;
        try
        {
            Press();
        }
        finally
        {
            App.Ui.Pressed = null;
        }
    }
}
