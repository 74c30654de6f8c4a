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
        for (int letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            if (Rune.IsValid(letter)) Add(new(InputKind.Text, Text: new Rune(letter).ToString()));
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

    void ReadPressedKeys()
    {
        for (var key = (KeyboardKey)Raylib.GetKeyPressed(); key != KeyboardKey.Null; key = (KeyboardKey)Raylib.GetKeyPressed())
        {
            if (IsFullScreenSwitch(key))
            {
                FullScreenSwitched?.Invoke();
                continue;
            }
            if (Keys.Find(key) is not (var known and not Key.None)) continue;
            Add(new(InputKind.KeyDown, Key: known));
            if (known == Key.Escape) Add(new(InputKind.Back));
            held.Add(key); // a quick tap is already over; its release is told next time
        }
    }

    static bool IsFullScreenSwitch(KeyboardKey key) =>
        key == KeyboardKey.F11 ||
        key == KeyboardKey.Enter && (Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt));

    void Add(InputEvent e) => app.Input.Add(e);
}
