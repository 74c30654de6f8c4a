using System.Numerics;

namespace Zererizoz.Engine;

public enum InputKind : byte { PointerDown, PointerMove, PointerUp, Wheel, KeyDown, KeyUp, Text, Composing, Back }

/// <summary>The keys that the game or a text field asks for.</summary>
public enum Key : byte
{
    None, Enter, Escape, Backspace, Delete, Tab, Left, Right, Up, Down, Home, End, Space, Shift, Control,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Keypad0, Keypad1, Keypad2, Keypad3, Keypad4, Keypad5, Keypad6, Keypad7, Keypad8, Keypad9,
}

/// <summary>
/// One thing that the player did. Points are in picture pixels with the origin at the lower left; the mouse is touch 0. What he is
/// composing isn't written yet: each event tells all of it, and the text that follows takes its place.
/// </summary>
public readonly record struct InputEvent(InputKind Kind, Vector2 Point = default, int Touch = 0, float Wheel = 0, Key Key = Key.None, string Text = null);

/// <summary>What the player did since the last frame. A window or a test fills it; the frame's Input phase empties it.</summary>
public sealed partial class InputQueue
{
    readonly Queue<InputEvent> events = new();

    public void Add(InputEvent e) => events.Enqueue(e);

    internal bool TryTake(out InputEvent e)
    {
        if (!events.TryDequeue(out e)) return false;
        Note(e);
        return true;
    }
}
