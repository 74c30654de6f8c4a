using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// Brings what fingers and mouse do to the objects that take it: from the topmost graphic on to the nearest ancestor with a
/// handler. What lies below that graphic gets nothing.
/// </summary>
sealed class Pointers(UserInterface ui, Clocks time)
{
    /// <summary>In seconds. A touch pad tells a stroke in many small parts, of which none comes later than this after the one before.</summary>
    const float StrokePause = 0.3f;

    readonly List<Pointer> pointers = [];

    /// <summary>How far the wheel stands from its last notch. Fine ones tell the way there in parts, too.</summary>
    float offNotch;
    float lastWheelTurn;

    (SceneObject Object, Vector2 Point, double Time) lastClick = (null, default, -UserInterface.DoubleClick);

    sealed class Pointer(int touch)
    {
        public readonly PointerEvent Event = new() { Touch = touch };

        /// <summary>Who got the press and waits for the release, who may get a click, who may be dragged.</summary>
        public SceneObject Pressed, Clickable, Draggable;

        public SceneObject Under;
        public bool IsDown;

        public bool IsDragging => (object)Event.Dragged != null;
    }

    public SceneObject UnderMouse => pointers.Find(static p => p.Event.Touch == 0)?.Under;

    public void Take(InputEvent e)
    {
        var pointer = pointers.Find(p => p.Event.Touch == e.Touch);
        if (pointer == null) pointers.Add(pointer = new(e.Touch));
        pointer.Event.Move = e.Point - pointer.Event.Point;
        pointer.Event.Point = e.Point;
        var hits = ui.Hits(e.Point);
        var under = hits.Count > 0 ? hits[0].Object : null;
        Hover(pointer, under);
        switch (e.Kind)
        {
            case InputKind.PointerDown: Press(pointer, under); break;
            case InputKind.PointerMove: Move(pointer); break;
            case InputKind.PointerUp: Release(pointer, under); break;
            case InputKind.Wheel: Turn(pointer, under, e.Wheel); break;
        }
    }

    /// <summary>Ends all touches without a click.</summary>
    public void Cancel()
    {
        foreach (var pointer in pointers.ToArray())
        {
            EndPress(pointer);
            EndDrag(pointer);
            Hover(pointer, null);
            pointer.IsDown = false;
        }
        pointers.Clear();
    }

    /// <summary>Fingers that are down hold and drag on, but end without a click.</summary>
    public void VoidClicks()
    {
        foreach (var pointer in pointers) pointer.Event.IsVoid |= pointer.IsDown;
    }

    void Press(Pointer pointer, SceneObject under)
    {
        if (pointer.IsDown) return;
        pointer.IsDown = true;
        pointer.Event.Start = pointer.Event.Point;
        pointer.Pressed = Nearest<IPressHandler>(under);
        pointer.Clickable = Nearest<IClickHandler>(under);
        pointer.Event.IsVoid = ui.IsSurprised || BelongsToLastClick(pointer.Clickable, pointer.Event.Point);
        if (pointer.Event.IsVoid) pointer.Clickable = null;
        pointer.Draggable = Nearest<IDragHandler>(under);
        var control = under == null ? null : under.GetInParents<Control>();
        ui.Selected = control != null && control.IsUsable ? control.Object : null;
        Tell<IPressHandler>(pointer.Pressed, static (handler, e) => handler.Press(e), pointer);
    }

    /// <summary>
    /// Who clicks twice out of habit means one press of what the first click hit. That may have brought another button to the same place meanwhile, or
    /// another thing to the same button.
    /// </summary>
    bool BelongsToLastClick(SceneObject clickable, Vector2 point)
    {
        var button = clickable == null ? null : clickable.Get<Button>();
        if (button is { MeansLastTime: true }) return true;
        if (time.InputSince >= lastClick.Time + UserInterface.DoubleClick) return false;
        if (Vector2.Distance(point, lastClick.Point) >= ui.DragThreshold) return false;
        bool eachCounts = clickable == null || button is { TakesDoubleClicks: true };
        return !eachCounts || !ReferenceEquals(clickable, lastClick.Object);
    }

    void Move(Pointer pointer)
    {
        if (!pointer.IsDown || pointer.Draggable == null) return;
        if (!pointer.IsDragging && !StartDrag(pointer)) return;
        Tell<IDragHandler>(pointer.Draggable, static (handler, e) => handler.Drag(e), pointer);
    }

    bool StartDrag(Pointer pointer)
    {
        if (Vector2.Distance(pointer.Event.Point, pointer.Event.Start) < ui.DragThreshold) return false;
        pointer.Clickable = null;
        if (!ReferenceEquals(pointer.Pressed, pointer.Draggable)) EndPress(pointer);
        pointer.Event.Dragged = pointer.Draggable;
        Tell<IDragHandler>(pointer.Draggable, static (handler, e) => handler.StartDrag(e), pointer);
        return true;
    }

    void Release(Pointer pointer, SceneObject under)
    {
        if (!pointer.IsDown) return;
        pointer.IsDown = false;
        EndPress(pointer);
        if (!pointer.Event.IsVoid && pointer.Clickable == Nearest<IClickHandler>(under)) Click(pointer);
        if (pointer.IsDragging) Tell<IDropHandler>(Nearest<IDropHandler>(under), static (handler, e) => handler.Drop(e), pointer);
        EndDrag(pointer);
        // A lifted finger is nowhere; the mouse stays where it is.
        if (pointer.Event.Touch == 0) return;
        Hover(pointer, null);
        pointers.Remove(pointer);
    }

    /// <summary>
    /// A touch of what takes no clicks, such as the world, is a first half, too: it may open a window. One of a greyed button is none, so the next press
    /// counts as soon as the button can be used.
    /// </summary>
    void Click(Pointer pointer)
    {
        var clickable = pointer.Clickable;
        if (clickable == null || clickable.Get<Control>() is not { IsUsable: false }) lastClick = (clickable, pointer.Event.Point, time.Real);
        if (clickable == null) return;
        ui.Clicked.Raise(clickable);
        Tell<IClickHandler>(clickable, static (handler, e) => handler.Click(e), pointer);
    }

    void Turn(Pointer pointer, SceneObject under, float wheel)
    {
        if (time.RealNow - lastWheelTurn > StrokePause) offNotch = 0;
        (pointer.Event.Wheel, pointer.Event.PageTurn) = (wheel, offNotch != 0 ? 0 : wheel < 0 ? 1 : -1);
        (offNotch, lastWheelTurn) = ((offNotch + wheel) % 1, time.RealNow);
        Tell<IWheelHandler>(Nearest<IWheelHandler>(under), static (handler, e) => handler.Turn(e), pointer);
    }

    static void EndPress(Pointer pointer)
    {
        var pressed = pointer.Pressed;
        pointer.Pressed = null;
        Tell<IPressHandler>(pressed, static (handler, e) => handler.Release(e), pointer);
    }

    static void EndDrag(Pointer pointer)
    {
        Tell<IDragHandler>(pointer.Event.Dragged, static (handler, e) => handler.EndDrag(e), pointer);
        pointer.Event.Dragged = null;
    }

    /// <summary>Leaving a child for its parent leaves the child alone.</summary>
    static void Hover(Pointer pointer, SceneObject under)
    {
        var last = pointer.Under;
        if (ReferenceEquals(last, under)) return;
        pointer.Under = under;
        for (var o = last; o != null; o = o.Parent)
            if (!IsInside(under, o)) Tell<IHoverHandler>(o, static (handler, e) => handler.Leave(e), pointer);
        for (var o = under; o != null; o = o.Parent)
            if (!IsInside(last, o)) Tell<IHoverHandler>(o, static (handler, e) => handler.Enter(e), pointer);
    }

    static void Tell<T>(SceneObject o, Action<T, PointerEvent> call, Pointer pointer) where T : class
    {
        if (o != null) o.Tell(call, pointer.Event);
    }

    static bool IsInside(SceneObject o, SceneObject outer)
    {
        for (; o != null; o = o.Parent)
            if (ReferenceEquals(o, outer)) return true;
        return false;
    }

    static SceneObject Nearest<T>(SceneObject o) where T : class
    {
        while (o != null && !o.Hears<T>()) o = o.Parent;
        return o;
    }
}
