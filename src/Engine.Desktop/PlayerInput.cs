using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Zererizoz.Engine.Desktop;

/// <summary>Hands on what the player did: the mouse as touch 0, the wheel, keys and text.</summary>
sealed class PlayerInput(App app)
{
    readonly MouseSteps mouse = new();
    readonly List<KeyboardKey> held = [];
    Vector2 windowPoint, point;
    bool isDown;

    /// <summary>The player asked to switch between window and full screen; that is no matter of the game.</summary>
    public event Action FullScreenSwitched;

    /// <summary>Takes what came since the window last asked the system. Must run after each time it asks, or keys are lost.</summary>
    /// <param name="area">the picture's part of the window.</param>
    public void Read(PixelArea area)
    {
        if (!area.IsEmpty) ReadMouse(area);
        ReadReleasedKeys();
        ReadPressedKeys();
    }

    void ReadMouse(PixelArea area)
    {
        bool hasNews = false;
        for (; mouse.TryTake(out var step); hasNews = true)
        {
            windowPoint = step.Point;
            if (step.IsDown is { } down) Turn(down, area);
        }
        MovePointer(area);
        // Another program has taken the mouse meanwhile, and was told that the button went up.
        if (!hasNews && isDown && !Raylib.IsMouseButtonDown(MouseButton.Left)) Turn(false, area);
        float wheel = Raylib.GetMouseWheelMove();
        if (wheel != 0) Add(new(InputKind.Wheel, point, Wheel: wheel));
    }

    void MovePointer(PixelArea area)
    {
        var now = area.ToPicture(new(windowPoint.X, Raylib.GetScreenHeight() - windowPoint.Y), app.Picture);
        if (now != point) Add(new(InputKind.PointerMove, point = now));
    }

    void Turn(bool down, PixelArea area)
    {
        if (down == isDown) return;
        MovePointer(area);
        Add(new((isDown = down) ? InputKind.PointerDown : InputKind.PointerUp, point));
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
