using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Zererizoz.Engine.Desktop;

/// <summary>A window of the desktop, whose pixels OpenGL draws.</summary>
sealed unsafe class SystemWindow : IDisposable
{
    readonly SDL_GLContextState* context;
    readonly SDL_Cursor* arrow = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT),
        hand = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER);

    /// <returns>none, and why, if this machine can't show it.</returns>
    public static SystemWindow Open(WindowOptions options, out string obstacle)
    {
        obstacle = null;
        SDL_SetAppMetadata(options.Title, null, null);
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"); // the game is asked to end in the same way with a window and without
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"); // the field shows what is being composed
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2", "0"); // window managers that look at each click first would have a quick one count twice
        // By X11 many Wayland desktops would enlarge the picture, which blurs it. Without a session the library of Wayland would only complain.
        bool hasSession = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") != null;
        foreach (string system in hasSession ? (string[])["wayland", "x11"] : ["x11"])
            if (OpenOn(system, options, out obstacle) is { } window) return window;
        return null;
    }

    /// <param name="system">the player's own choice in the environment goes before it.</param>
    static SystemWindow OpenOn(string system, WindowOptions options, out string obstacle)
    {
        obstacle = null;
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, system);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            obstacle = $"There is no display to open a window on: {SDL_GetError()}.";
            return null;
        }
        // Some machines have no smooth edges to offer.
        foreach (int samples in options.HasSmoothEdges ?? HasGraphicsCard ? (int[])[4, 0] : [0])
            if (Make(options, samples) is { } made) return made;
        obstacle = $"This display can't draw with OpenGL 3.3: {SDL_GetError()}.";
        SDL_Quit();
        return null;
    }

    static bool HasGraphicsCard => File.Exists("/dev/dri/renderD128") || File.Exists("/dev/nvidia0");

    static SystemWindow Make(WindowOptions options, int samples)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_MULTISAMPLEBUFFERS, samples > 0 ? 1 : 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_MULTISAMPLESAMPLES, samples);
        const SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        float scale = options.IsPlayed ? DesktopScale(options.Width, options.Height) : 1;
        var window = SDL_CreateWindow(options.Title, (int)(options.Width * scale), (int)(options.Height * scale), flags);
        if (window == null) return null;
        var context = SDL_GL_CreateContext(window);
        if (context != null) return new(window, context);
        SDL_DestroyWindow(window);
        return null;
    }

    /// <summary>
    /// X11 counts in pixels, and leaves it to each program to be as large as the player likes things. Other desktops see to it themselves.
    /// </summary>
    /// <returns>at most what the screen has room for.</returns>
    static float DesktopScale(int width, int height)
    {
        var display = SDL_GetPrimaryDisplay();
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(display, &room)) return 1;
        float largest = Math.Min((float)room.w / width, (float)room.h / height);
        return Math.Clamp(SDL_GetDisplayContentScale(display), 1, Math.Max(largest, 1));
    }

    SystemWindow(SDL_Window* window, SDL_GLContextState* context)
    {
        Handle = window;
        this.context = context;
        SDL_GL_SetSwapInterval(0); // the game keeps its frames apart itself
    }

    public SDL_Window* Handle { get; }
    public GL Drawing { get; } = GL.GetApi(name => SDL_GL_GetProcAddress(name));

    public (int Width, int Height) SizeInPixels
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(Handle, &width, &height);
            return (width, height);
        }
    }

    /// <summary>How many pixels there are to each unit in which events tell places.</summary>
    public float PixelDensity => SDL_GetWindowPixelDensity(Handle);

    public bool IsSeen =>
        (SDL_GetWindowFlags(Handle) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) == 0;

    public void Describe(Display display)
    {
        var mode = SDL_GetDesktopDisplayMode(SDL_GetDisplayForWindow(Handle));
        if (mode != null) (display.ScreenWidth, display.ScreenHeight) = ((int)(mode->w * mode->pixel_density), (int)(mode->h * mode->pixel_density));
        display.DotsPerInch = 96 * SDL_GetWindowDisplayScale(Handle);
    }

    public void ShowIcon(Texture icon)
    {
        fixed (byte* pixels = icon.Pixels)
        {
            var surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PIXELFORMAT_RGBA32, (nint)pixels, icon.Width * 4);
            SDL_SetWindowIcon(Handle, surface);
            SDL_DestroySurface(surface);
        }
    }

    public void ShowHand(bool shows) => SDL_SetCursor(shows ? hand : arrow);
    public void FillScreen(bool fills) => SDL_SetWindowFullscreen(Handle, fills);
    public void ShowPicture() => SDL_GL_SwapWindow(Handle);

    /// <summary>Takes what came first of all that has come since.</summary>
    public static bool TryTake(out SDL_Event e)
    {
        fixed (SDL_Event* next = &e) return SDL_PollEvent(next);
    }

    public void Dispose()
    {
        Drawing.Dispose();
        SDL_GL_DestroyContext(context);
        SDL_Quit();
    }
}
