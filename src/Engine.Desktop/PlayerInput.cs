using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Zererizoz.Engine.Desktop;

/// <summary>Hands on what the player did, in its order: the mouse as touch 0, the wheel, keys and text.</summary>
sealed unsafe class PlayerInput(App app, SystemWindow window)
{
    /// <summary>Of an input method, in milliseconds.</summary>
    const int LongestThought = 30;

    readonly TextEntry text = new(window.Handle, app.Input);
    Vector2 point;
    bool isDown;

    /// <summary>The player asked to switch between window and full screen; that is no matter of the game.</summary>
    public event Action FullScreenSwitched;

    /// <param name="area">the picture's part of the window.</param>
    public void Take(in SDL_Event e, PixelArea area)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION: Move(e.motion.x, e.motion.y, area); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                if (text.IsComposing) AwaitLetters(area);
                text.Finish();
                Move(e.button.x, e.button.y, area);
                Turn(e.button.down);
                break;
            // Another program takes the mouse, and is told when the button goes up.
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                text.Finish();
                Turn(down: false);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Add(new(InputKind.Wheel, point, Wheel: MathF.Abs(e.wheel.x) > MathF.Abs(e.wheel.y) ? -e.wheel.x : e.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT: text.Write(e.text.GetText()); break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING: text.Compose(e.edit.GetText()); break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsFullScreenSwitch(e.key):
                if (!e.key.repeat) FullScreenSwitched?.Invoke();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP: Press(e.key); break;
        }
    }

    /// <summary>An input method answers key by key: in a slow frame the click would overtake the last letters.</summary>
    void AwaitLetters(PixelArea area)
    {
        SDL_Event e;
        for (int silence = 0; silence < LongestThought; silence++)
        {
            SDL_Delay(1);
            SDL_PumpEvents();
            for (; SDL_PeepEvents(&e, 1, SDL_EventAction.SDL_GETEVENT, (uint)SDL_EventType.SDL_EVENT_KEY_DOWN, (uint)SDL_EventType.SDL_EVENT_TEXT_INPUT) == 1; silence = 0)
                Take(e, area);
        }
    }

    void Move(float x, float y, PixelArea area)
    {
        if (area.IsEmpty) return;
        float density = window.PixelDensity;
        var now = area.ToPicture(new(x * density, window.SizeInPixels.Height - y * density), app.Picture);
        if (now != point) Add(new(InputKind.PointerMove, point = now));
    }

    /// <summary>Letters are composed only while a field takes them, and the list of what to choose from stands below its caret.</summary>
    public void FollowCaret(PixelArea area)
    {
        if (app.Ui.InputMethod.Caret is not { } caret)
        {
            text.Follow(null);
            return;
        }
        float density = window.PixelDensity, top = window.SizeInPixels.Height - area.Y - caret.Top;
        text.Follow(new((area.X + caret.X) / density, top / density, caret.Width / density, caret.Height / density));
    }

    void Turn(bool down)
    {
        if (down == isDown) return;
        Add(new((isDown = down) ? InputKind.PointerDown : InputKind.PointerUp, point));
    }

    void Press(SDL_KeyboardEvent key)
    {
        var known = Keys.Find(key.key);
        Tell(known);
        if (!key.down || !WritesDigits(key.mod)) Tell(Keys.FindBelowDigit(key.key));
        if (known == Key.Escape && key.down && !key.repeat) Add(new(InputKind.Back));

        void Tell(Key name)
        {
            if (name != Key.None) Add(new(key.down ? InputKind.KeyDown : InputKind.KeyUp, Key: name));
        }
    }

    /// <summary>The number pad does so with NumLock, or else with Shift.</summary>
    static bool WritesDigits(SDL_Keymod held) => (held & SDL_Keymod.SDL_KMOD_NUM) != 0 ^ (held & SDL_Keymod.SDL_KMOD_SHIFT) != 0;

    static bool IsFullScreenSwitch(SDL_KeyboardEvent key) =>
        key.key == SDL_Keycode.SDLK_F11 || key.key == SDL_Keycode.SDLK_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;

    void Add(InputEvent e) => app.Input.Add(e);
}
