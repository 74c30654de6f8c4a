using System.Numerics;

namespace Zererizoz.Engine;

public enum TouchStep : byte { Began, Moved, Held, Ended }

/// <summary>A finger, or the mouse with its button down, which is touch 0.</summary>
public readonly record struct Touch(int Id, Vector2 Point, Vector2 Move, TouchStep Step)
{
    /// <summary>Where a touch has gone within the frame in which it began. It tells so in the next one.</summary>
    internal Vector2 Next { get; init; }

    /// <summary>It has ended within that frame, too.</summary>
    internal bool IsLifted { get; init; }
}

// For code that looks once a frame instead of waiting for events.
public sealed partial class InputQueue
{
    /// <summary>One notch of the wheel zooms like two fingers that moved this many pixels apart.</summary>
    const float PixelsPerNotch = 60;

    readonly List<Touch> touches = [];
    readonly HashSet<Key> held = [], pressed = [];
    float wheel;

    /// <summary>The touches of this frame; those that ended in it are still there.</summary>
    public IReadOnlyList<Touch> Touches => touches;

    public bool IsHeld(Key key) => held.Contains(key);

    /// <summary>The key went down in this frame.</summary>
    public bool IsPressed(Key key) => pressed.Contains(key);

    /// <summary>The back key, or Escape, was pressed in this frame.</summary>
    public bool IsBackPressed { get; private set; }

    /// <summary>How many pixels two fingers moved apart in this frame; the wheel counts like them.</summary>
    public float Zoom => wheel * PixelsPerNotch + (touches.Count == 2 ? Spread(touches[0], touches[1]) : 0);

    static float Spread(Touch a, Touch b) => Vector2.Distance(a.Point, b.Point) - Vector2.Distance(a.Point - a.Move, b.Point - b.Move);

    /// <summary>Somebody has used the back key: the game doesn't see it.</summary>
    internal void TakeBack() => IsBackPressed = false;

    internal void BeginFrame()
    {
        pressed.Clear();
        IsBackPressed = false;
        wheel = 0;
        for (int i = touches.Count - 1; i >= 0; i--)
        {
            var touch = touches[i];
            if (touch.Step == TouchStep.Ended) touches.RemoveAt(i);
            else touches[i] = GoOn(touch);
        }
    }

    Touch GoOn(Touch touch)
    {
        var move = touch.Step == TouchStep.Began ? touch.Next - touch.Point : default;
        var step = touch.IsLifted ? TouchStep.Ended : move != default ? TouchStep.Moved : TouchStep.Held;
        return new(touch.Id, touch.Point + move, move, step);
    }

    void Note(InputEvent e)
    {
        int touch = touches.FindIndex(t => t.Id == e.Touch && t.Step != TouchStep.Ended && !t.IsLifted);
        switch (e.Kind)
        {
            case InputKind.PointerDown when touch < 0: touches.Add(new(e.Touch, e.Point, default, TouchStep.Began) { Next = e.Point }); break;
            case InputKind.PointerMove when touch >= 0: MoveTouch(touch, e.Point, TouchStep.Moved); break;
            case InputKind.PointerUp when touch >= 0: MoveTouch(touch, e.Point, TouchStep.Ended); break;
            case InputKind.Wheel: wheel += e.Wheel; break;
            case InputKind.KeyDown when held.Add(e.Key): pressed.Add(e.Key); break;
            case InputKind.KeyUp: held.Remove(e.Key); break;
            case InputKind.Back: IsBackPressed = true; break;
        }
    }

    void MoveTouch(int index, Vector2 point, TouchStep step)
    {
        var touch = touches[index];
        if (touch.Step != TouchStep.Began)
        {
            touches[index] = touch with { Point = point, Move = touch.Move + point - touch.Point, Step = step };
            return;
        }
        // Whoever looks for the begin must find it, and where it was. So a quick tap ends in the next frame.
        touches[index] = touch with { Next = point, IsLifted = step == TouchStep.Ended };
    }
}
