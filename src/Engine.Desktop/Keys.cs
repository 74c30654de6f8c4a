using SDL;

namespace Zererizoz.Engine.Desktop;

static class Keys
{
    /// <summary>The engine's name for a key; none for those that it doesn't tell apart.</summary>
    public static Key Find(SDL_Keycode key) => key switch
    {
        >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z => Key.A + (byte)(key - SDL_Keycode.SDLK_A),
        >= SDL_Keycode.SDLK_0 and <= SDL_Keycode.SDLK_9 => Key.Digit0 + (byte)(key - SDL_Keycode.SDLK_0),
        >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12 => Key.F1 + (byte)(key - SDL_Keycode.SDLK_F1),
        >= SDL_Keycode.SDLK_KP_1 and <= SDL_Keycode.SDLK_KP_9 => Key.Keypad1 + (byte)(key - SDL_Keycode.SDLK_KP_1),
        SDL_Keycode.SDLK_KP_0 => Key.Keypad0,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_ESCAPE => Key.Escape,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_LSHIFT or SDL_Keycode.SDLK_RSHIFT => Key.Shift,
        SDL_Keycode.SDLK_LCTRL or SDL_Keycode.SDLK_RCTRL => Key.Control,
        _ => Key.None,
    };

    /// <summary>What stands below the digit of a number pad's key.</summary>
    public static Key FindBelowDigit(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_KP_1 => Key.End,
        SDL_Keycode.SDLK_KP_2 => Key.Down,
        SDL_Keycode.SDLK_KP_4 => Key.Left,
        SDL_Keycode.SDLK_KP_6 => Key.Right,
        SDL_Keycode.SDLK_KP_7 => Key.Home,
        SDL_Keycode.SDLK_KP_8 => Key.Up,
        SDL_Keycode.SDLK_KP_PERIOD => Key.Delete,
        _ => Key.None,
    };
}
