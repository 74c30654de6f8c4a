namespace Zererizoz.Client;

/// <summary>Fires once a tap, and again and again, ever faster, while it is held.</summary>
public sealed partial class RepeatButton : Behaviour, IPressHandler, IHoverHandler, IClickHandler
{
    [Setting] public float startInterval { get; set; } = 0.2f;
    [Setting] public float intervalDecrement { get; set; } = 0.035f;
    [Setting] public float minInterval { get; set; }

    public readonly Signal OnRepeatClick = new();

    public void Press(PointerEvent e)
    {
        StopRepeat();
        Run(Repeat);
    }

    IEnumerator<Wait> Repeat()
    {
        for (float delay = startInterval; ; delay = Math.Clamp(delay - intervalDecrement, minInterval, startInterval))
        {
            yield return delay > Clock.FrameLength ? Wait.Seconds(delay) : Wait.Frame;
            App.Ui.Clicked.Raise(Object);
            OnRepeatClick.Raise();
        }
    }

    public void StopRepeat() => Stop(Repeat);

    public void Release(PointerEvent e) => StopRepeat();
    public void Enter(PointerEvent e) { }
    public void Leave(PointerEvent e) => StopRepeat();
    public void Click(PointerEvent e) => OnRepeatClick.Raise();
}
