using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Zererizoz.Engine.Desktop;

/// <summary>Hands on what the player did: the mouse as touch 0, the wheel, keys and text.</summary>
sealed class PlayerInput(App app, QuickTaps taps)
{
    readonly List<KeyboardKey> held = [];
    Vector2 point;
    bool isDown;
    int downs;

    /// <summary>The player asked to switch between window and full screen; that is no matter of the game.</summary>
    public event Action FullScreenSwitched;

    /// <summary>To be called before the window asks the system: then it knows of every tap that is counted here.</summary>
    public void CountTaps() => downs += taps.Count();

    /// <summary>Takes what came since the window last asked the system. Must run after each time it asks, or taps are lost.</summary>
    /// <param name="area">the picture's part of the window.</param>
    public void Read(PixelArea area)
    {
        if (!area.IsEmpty) ReadMouse(area);
        ReadReleasedKeys();
        ReadPressedKeys();
    }

    void ReadMouse(PixelArea area)
    {
        var mouse = Raylib.GetMousePosition();
        var now = area.ToPicture(new(mouse.X, Raylib.GetScreenHeight() - mouse.Y), app.Picture);
        if (now != point) Add(new(InputKind.PointerMove, point = now));
        bool down = Raylib.IsMouseButtonDown(MouseButton.Left);
        if (!down && !isDown && downs > 0 && Raylib.IsCursorOnScreen())
        {
            Add(new(InputKind.PointerDown, point));
            Add(new(InputKind.PointerUp, point));
        }
        downs = 0;
        if (down != isDown) Add(new((isDown = down) ? InputKind.PointerDown : InputKind.PointerUp, point));
        float wheel = Raylib.GetMouseWheelMove();
        if (wheel != 0) Add(new(InputKind.Wheel, point, Wheel: wheel));
    }

    void ReadReleasedKeys()
    {
        for (int i = held.Count - 1; i >= 0; i--)
        {
            if (Raylib.IsKeyDown(held[i]))
            {
                if (Raylib.IsKeyPressedRepeat(held[i])) Add(new(InputKind.KeyDown, Key: Keys.Find(held[i])));
                continue;
            }
            Add(new(InputKind.KeyUp, Key: Keys.Find(held[i])));
            held.RemoveAt(i);
        }
    }

    /// <summary>
    /// The window library tells pressed keys and written letters apart, without the order between them. So each letter follows the key that
    /// writes it; letters of held keys come first.
    /// </summary>
    void ReadPressedKeys()
    {
        KeyboardKey[] keys = [.. Taken(Raylib.GetKeyPressed).Select(key => (KeyboardKey)key)];
        Queue<int> letters = new(Taken(Raylib.GetCharPressed));
        Write(letters, letters.Count - keys.Count(Writes));
        foreach (var key in keys)
        {
            Press(key);
            if (Writes(key)) Write(letters, 1);
        }
    }

    static IEnumerable<int> Taken(Func<int> next)
    {
        for (int taken = next(); taken != 0; taken = next()) yield return taken;
    }

    static bool Writes(KeyboardKey key) =>
        key is (>= KeyboardKey.Space and <= KeyboardKey.Grave) or (>= KeyboardKey.Kp0 and <= KeyboardKey.KpAdd) or KeyboardKey.KpEqual;

    void Write(Queue<int> letters, int count)
    {
        for (; count > 0 && letters.TryDequeue(out int letter); count--)
            if (Rune.IsValid(letter)) Add(new(InputKind.Text, Text: new Rune(letter).ToString()));
    }

    void Press(KeyboardKey key)
    {
        if (IsFullScreenSwitch(key))
        {
            FullScreenSwitched?.Invoke();
            return;
        }
        if (Keys.Find(key) is not (var known and not Key.None)) return;
        Add(new(InputKind.KeyDown, Key: known));
        if (known == Key.Escape) Add(new(InputKind.Back));
        held.Add(key); // a quick tap is already over; its release is told next time
    }

    static bool IsFullScreenSwitch(KeyboardKey key) =>
        key == KeyboardKey.F11 ||
        key == KeyboardKey.Enter && (Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt));

    void Add(InputEvent e) => app.Input.Add(e);
}
