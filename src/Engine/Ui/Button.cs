namespace Zererizoz.Engine;

public sealed partial class Button : Control, IClickHandler
{
    int underWay, lastPress;
    bool hasAsked;
    double doneAt = double.NegativeInfinity;

    /// <summary>What code listens to. Clearing it leaves the template's calls.</summary>
    public readonly Signal Clicked = new();

    /// <summary>For what a quick player presses several times in a row, such as an arrow. On any other button, a double click is one press.</summary>
    [Setting] public bool TakesDoubleClicks { get; set; }

    [Setting] public TemplateCall[] ClickCalls { get; set; } = [];

    /// <summary>As if clicked; works also while the player can't.</summary>
    public void Press() => Use(() =>
    {
        TemplateCall.Run(ClickCalls);
        Clicked.Raise();
    });

    void IClickHandler.Click(PointerEvent e)
    {
        if (IsUsable) Press();
    }

    /// <summary>
    /// Whoever presses again still means the last time while he can't know that it counted: what he has agreed to is under way, or what he has begun here is
    /// over only now. If he has pressed something else since, he means that.
    /// </summary>
    internal bool MeansLastTime => !TakesDoubleClicks && App.Ui.Presses == lastPress && (hasAsked ? underWay > 0 : underWay == 0 && App.Ui.IsTooNew(doneAt));

    private protected override bool LooksPressed => base.LooksPressed || underWay > 0;

    internal override void LookPressedWhile(Func<bool> isUnderWay)
    {
        if (IsRunning) Run(WaitForEnd(isUnderWay));
    }

    IEnumerator<Wait> WaitForEnd(Func<bool> isUnderWay)
    {
        underWay++;
        (lastPress, hasAsked) = (App.Ui.Presses, App.Ui.InUse[0] != this);
        ShowState();
        yield return Wait.While(isUnderWay);
        underWay--;
        doneAt = App.Time.Real;
        ShowState();
    }

    protected override void Hidden()
    {
        underWay = 0;
        base.Hidden();
    }
}
