namespace Zererizoz.Engine;

/// <summary>
/// Tells what happens to an object, also beside a control, which gets its events all the same. It takes only events that
/// somebody listens to: one that only waits for clicks never keeps a drag from the list around it.
/// </summary>
public sealed partial class PointerTrigger : Behaviour, IPressHandler, IClickHandler, IHoverHandler, IDragHandler, IDropHandler
{
    const float HoldTime = 0.4f;

    public readonly Signal<PointerEvent> Pressed = new(), Released = new(), Clicked = new(), Entered = new(), Left = new();
    public readonly Signal<PointerEvent> DragStarted = new(), Dragged = new(), DragEnded = new(), Dropped = new();

    // What the template calls
    [Setting] public TemplateCall[] ClickCalls { get; set; } = [];
    [Setting] public TemplateCall[] PressCalls { get; set; } = [];
    [Setting] public TemplateCall[] ReleaseCalls { get; set; } = [];

    /// <summary>Called once the finger has stayed down for a moment.</summary>
    [Setting] public TemplateCall[] HoldCalls { get; set; } = [];

    /// <summary>Takes off everything that code listens to.</summary>
    public void Clear()
    {
        Signal<PointerEvent>[] all = [Pressed, Released, Clicked, Entered, Left, DragStarted, Dragged, DragEnded, Dropped];
        foreach (var signal in all) signal.Clear();
    }

    internal bool HasHandlersFor<T>()
    {
        if (typeof(T) == typeof(IPressHandler))
            return Pressed.HasHandlers || Released.HasHandlers || PressCalls.Length + ReleaseCalls.Length + HoldCalls.Length > 0;
        if (typeof(T) == typeof(IClickHandler)) return Clicked.HasHandlers || ClickCalls.Length > 0;
        if (typeof(T) == typeof(IHoverHandler)) return Entered.HasHandlers || Left.HasHandlers;
        if (typeof(T) == typeof(IDragHandler)) return DragStarted.HasHandlers || Dragged.HasHandlers || DragEnded.HasHandlers;
        return Dropped.HasHandlers;
    }

    void IHoverHandler.Enter(PointerEvent e) => Entered.Raise(e);
    void IHoverHandler.Leave(PointerEvent e) => Left.Raise(e);
    void IDragHandler.StartDrag(PointerEvent e) => DragStarted.Raise(e);
    void IDragHandler.Drag(PointerEvent e) => Dragged.Raise(e);
    void IDragHandler.EndDrag(PointerEvent e) => DragEnded.Raise(e);
    void IDropHandler.Drop(PointerEvent e) => Dropped.Raise(e);

    void IPressHandler.Press(PointerEvent e)
    {
        TemplateCall.Run(PressCalls);
        Pressed.Raise(e);
        if (HoldCalls.Length > 0) CallLater(Hold, HoldTime);
    }

    void Hold() => TemplateCall.Run(HoldCalls);

    void IPressHandler.Release(PointerEvent e)
    {
        if (HoldCalls.Length > 0) CancelCalls(Hold);
        TemplateCall.Run(ReleaseCalls);
        Released.Raise(e);
    }

    void IClickHandler.Click(PointerEvent e)
    {
        TemplateCall.Run(ClickCalls);
        Clicked.Raise(e);
    }
}
