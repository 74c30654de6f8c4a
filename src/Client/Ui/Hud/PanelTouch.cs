using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Lies behind the whole interface and gets the touches that nothing else takes: they turn the camera and pick what stands in the world.</summary>
public sealed partial class PanelTouch : Behaviour, IPressHandler, IWheelHandler
{
    const int NoFinger = -100;

    readonly List<int> fingers = [];
    int firstFinger = NoFinger;

    /// <summary>Raised before the finger counts.</summary>
    public readonly Signal<PointerEvent> OnPanelTouchDown = new();

    /// <summary>Raised while the finger still counts.</summary>
    public readonly Signal<PointerEvent> OnPanelTouchUp = new();

    /// <summary>The finger that began is lifted, however far it came.</summary>
    public readonly Signal OnPanelTouchClicked = new();

    /// <summary>Notches of the wheel.</summary>
    public readonly Signal<float> Turned = new();

    public int TouchCount => fingers.Count;

    /// <summary>Whether a touch there goes into the world. A quick one is over before anybody who looks once a frame finds it among the fingers.</summary>
    public static bool IsReachedAt(Vector2 point) => App.Current.Ui.Hits(point) is [var front, ..] && front.Object.Get<PanelTouch>() != null;

    protected override void Start() => Object.MoveFirst();

    void IPressHandler.Press(PointerEvent e)
    {
        OnPanelTouchDown.Raise(e);
        fingers.Add(e.Touch);
        if (fingers.Count == 1) firstFinger = e.Touch;
    }

    void IPressHandler.Release(PointerEvent e)
    {
        OnPanelTouchUp.Raise(e);
        if (e.Touch == firstFinger)
        {
            firstFinger = NoFinger;
            if (!e.IsVoid) OnPanelTouchClicked.Raise();
        }
        fingers.Remove(e.Touch);
    }

    void IWheelHandler.Turn(PointerEvent e) => Turned.Raise(e.Wheel);

    /// <param name="pointerIndex">below <see cref="TouchCount"/>, in the order in which the fingers came.</param>
    /// <returns>an empty touch if the device has no such finger any more.</returns>
    public Touch GetFingerTouch(int pointerIndex)
    {
        foreach (var touch in App.Input.Touches)
            if (touch.Id == fingers[pointerIndex]) return touch;
        return default;
    }

    /// <summary>Forgets fingers that were lifted while nobody could tell.</summary>
    public void RemoveFingerIdList() => fingers.Clear();
}

/// <summary>Lets a drag begin after the same way of the finger on every screen.</summary>
public sealed partial class DragThreshold : Behaviour
{
    const float inchToCm = 2.54f;

    [Setting] public float dragThresholdCM { get; set; } = 0.5f;

    protected override void Wake() => App.Ui.DragThreshold = (int)(dragThresholdCM * App.Display.DotsPerInch / inchToCm);
}
