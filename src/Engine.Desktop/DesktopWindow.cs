using SDL;
using static SDL.SDL3;

namespace Zererizoz.Engine.Desktop;

/// <summary>The window that a player sees a running game in: it feeds real time and input, and paints each frame's picture.</summary>
public sealed class DesktopWindow : IDisposable
{
    /// <summary>A window that nobody sees paints nothing, and its game goes on at this pace.</summary>
    const int UnseenFrameCap = 24;

    /// <summary>In milliseconds.</summary>
    const int SoundCheckPause = 10_000;

    readonly App app;
    readonly WindowOptions options;
    readonly SystemWindow window;
    readonly PlayerInput input;
    readonly Painter painter;
    readonly EndRequests endRequests;
    readonly FramePace pace = new();
    PixelArea area;
    bool isFullScreen, showsHand;
    SoundDevice sound;
    ulong nextSoundCheck;
    volatile bool isClosing;

    public int PaintedFrames { get; private set; }

    /// <summary>Shows a game until the player closes the window or the game ends itself.</summary>
    /// <returns>the process's exit code.</returns>
    public static int Run(App app, WindowOptions options = null)
    {
        using var window = Open(app, options);
        if (window == null) return 1;
        window.Run();
        return 0;
    }

    /// <summary>For whoever calls <see cref="Frame"/> by himself.</summary>
    /// <returns>none, after a line that says why, where no window can be opened.</returns>
    public static DesktopWindow Open(App app, WindowOptions options = null)
    {
        options ??= new();
        if (SystemWindow.Open(options, out string obstacle) is { } window) return new(app, options, window);
        Console.Error.WriteLine(obstacle);
        return null;
    }

    DesktopWindow(App app, WindowOptions options, SystemWindow window)
    {
        (this.app, this.options, this.window) = (app, options, window);
        window.Describe(app.Display);
        if (options.Icon != null) window.ShowIcon(options.Icon);
        input = new(app, window);
        input.FullScreenSwitched += () => app.Display.IsFullScreen = !isFullScreen;
        app.Ui.Clipboard.Read = SDL_GetClipboardText;
        app.Ui.Clipboard.Write = text => SDL_SetClipboardText(text);
        if (options.OpensBrowser) app.AddressOpened += OpenBrowser;
        endRequests = new(() => isClosing = true); // the game finishes its frame and saves what it wants to
        FollowSound();
        painter = new(window.Drawing);
    }

    static void OpenBrowser(string url)
    {
        if (!SDL_OpenURL(url)) Log.Error($"No browser opens {url}: {SDL_GetError()}");
    }

    void Run()
    {
        using var steps = options.Script?.Invoke(this).GetEnumerator();
        int framesToStep = 1;
        Action step = steps == null ? null : Step;
        while (!isClosing && !app.WantsToQuit) Frame(step);

        void Step()
        {
            if (--framesToStep > 0) return;
            if (steps.MoveNext()) framesToStep = steps.Current;
            else isClosing = true;
        }
    }

    /// <summary>Plays one frame of the game and shows it.</summary>
    /// <param name="look">is called while the painted picture can be read.</param>
    public void Frame(Action look = null)
    {
        ReadEvents();
        FollowDisplay();
        if (options.IsPlayed) FollowSound();
        app.Frame(options.FrameLength ?? pace.SecondsSinceLastFrame());
        ShowCursor();
        input.FollowCaret(area);
        bool isSeen = look != null || window.IsSeen;
        if (isSeen) Show(look);
        if (options.FrameLength == null) pace.Wait(isSeen ? app.Display.FrameCap : UnseenFrameCap);
    }

    void ReadEvents()
    {
        while (SystemWindow.TryTake(out var e))
            switch (e.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT: isClosing = true; break;
                // The desktop has keys and menus for it, too.
                case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN: app.Display.IsFullScreen = isFullScreen = true; break;
                case SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN: app.Display.IsFullScreen = isFullScreen = false; break;
                default: input.Take(e, area); break;
            }
    }

    void FollowDisplay()
    {
        if (isFullScreen != app.Display.IsFullScreen) window.FillScreen(isFullScreen = app.Display.IsFullScreen);
        var (width, height) = window.SizeInPixels;
        area = PixelArea.Middle(width, height);
        (app.Picture.Width, app.Picture.Height) = (Math.Max(area.Width, 16), Math.Max(area.Height, 9));
    }

    /// <summary>A sound server may start after the game, or anew.</summary>
    void FollowSound()
    {
        if (SDL_GetTicks() < nextSoundCheck) return;
        nextSoundCheck = SDL_GetTicks() + SoundCheckPause;
        if (sound != null && SoundDevice.IsConnected) return;
        sound?.Dispose();
        sound = SoundDevice.Open();
        app.SoundDevice = sound ?? (ISoundDevice)new SilentDevice();
    }

    void ShowCursor()
    {
        if (showsHand == app.Ui.PointsAtControl) return;
        window.ShowHand(showsHand = !showsHand);
    }

    void Show(Action look)
    {
        painter.Paint(app.Picture, area, area.ShrunkTo(app.Display.Width, app.Display.Height), isSmooth: app.Display.Quality > 0);
        look?.Invoke();
        window.ShowPicture();
        PaintedFrames++;
    }

    /// <summary>What the window shows now, bars included. For the steps of a script.</summary>
    public Texture ReadPicture()
    {
        var (width, height) = window.SizeInPixels;
        return painter.Read(width, height);
    }

    /// <summary>Saves what the window shows now as a PNG file.</summary>
    public void SavePicture(string file) => File.WriteAllBytes(file, PictureFile.ToPng(ReadPicture()));

    public void Dispose()
    {
        endRequests.Dispose();
        app.SoundDevice = new SilentDevice(); // the game may still want to stop its sounds
        painter.Dispose();
        sound?.Dispose();
        window.Dispose();
    }
}
