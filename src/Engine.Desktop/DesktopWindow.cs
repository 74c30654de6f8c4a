using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zererizoz.Engine.Desktop;

/// <summary>The window that a player sees a running game in: it feeds real time and input, and paints each frame's picture.</summary>
public sealed class DesktopWindow : IDisposable
{
    /// <summary>A window that nobody sees paints nothing, and its game goes on at this pace.</summary>
    const int UnseenFrameCap = 24;

    readonly App app;
    readonly WindowOptions options;
    readonly NativeScreen screen;
    readonly PlayerInput input;
    readonly SoundDevice sound;
    readonly Painter painter;
    readonly PosixSignalRegistration[] signals;
    readonly FramePace pace = new();
    Action askForInput;
    PixelArea area;
    bool isFullScreen, showsHand;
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
        if (NativeScreen.Find(out string obstacle) is { } screen) return new(app, options ?? new(), screen);
        Console.Error.WriteLine(obstacle);
        return null;
    }

    DesktopWindow(App app, WindowOptions options, NativeScreen screen)
    {
        (this.app, this.options, this.screen) = (app, options, screen);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // The game goes on while its window is minimised: the server does too.
        var flags = ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow;
        Raylib.SetConfigFlags((options.HasSmoothEdges ?? NativeScreen.HasGraphicsCard) ? flags | ConfigFlags.Msaa4xHint : flags);
        Raylib.InitWindow(options.Width, options.Height, options.Title);
        if (options.Icon != null) ShowIcon(options.Icon);
        Raylib.SetExitKey(KeyboardKey.Null);
        int monitor = Raylib.GetCurrentMonitor();
        (app.Display.ScreenWidth, app.Display.ScreenHeight) = (Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        int millimetres = Raylib.GetMonitorPhysicalWidth(monitor);
        if (millimetres > 0) app.Display.DotsPerInch = app.Display.ScreenWidth * 25.4f / millimetres;
        input = new(app);
        input.FullScreenSwitched += () => app.Display.IsFullScreen = !isFullScreen;
        app.Ui.Clipboard.Read = ReadClipboard;
        app.Ui.Clipboard.Write = Raylib.SetClipboardText;
        if (options.OpensBrowser) app.AddressOpened += OpenBrowser;
        signals = [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP }.Select(s => PosixSignalRegistration.Create(s, CloseInPeace))];
        sound = SoundDevice.Open();
        if (sound != null) app.SoundDevice = sound;
        painter = new();
    }

    static unsafe void ShowIcon(Texture icon)
    {
        fixed (byte* pixels = icon.Pixels) Raylib.SetWindowIcon(ImageOf(icon, pixels));
    }

    static unsafe Raylib_cs.Image ImageOf(Texture texture, byte* pixels) =>
        new() { Data = pixels, Width = texture.Width, Height = texture.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };

    static void OpenBrowser(string url)
    {
        try
        {
            Process.Start(new ProcessStartInfo(url) { UseShellExecute = true })?.Dispose();
        }
        catch (Exception e) when (e is Win32Exception or InvalidOperationException)
        {
            Log.Error($"No browser opens {url}: {e.Message}");
        }
    }

    static string ReadClipboard()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.None); // an empty one is no reason for a warning
        string text = Raylib.GetClipboardText_() ?? "";
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        return text;
    }

    /// <summary>Lets the game finish its frame and save what it wants to.</summary>
    void CloseInPeace(PosixSignalContext signal)
    {
        signal.Cancel = true;
        isClosing = true;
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
        FollowDisplay();
        app.Frame(options.FrameLength ?? pace.SecondsSinceLastFrame());
        ShowCursor();
        bool isSeen = look != null || !(Raylib.IsWindowMinimized() || Raylib.IsWindowHidden());
        if (isSeen) Show(look);
        else AskForInput();
        if (options.FrameLength == null) pace.Wait(isSeen ? app.Display.FrameCap : UnseenFrameCap, askForInput ??= AskForInput);
    }

    void Show(Action look)
    {
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        Paint();
        look?.Invoke();
        Raylib.EndDrawing();
        ReadInput();
        PaintedFrames++;
    }

    void FollowDisplay()
    {
        if (isFullScreen != app.Display.IsFullScreen)
        {
            isFullScreen = app.Display.IsFullScreen;
            Raylib.ToggleBorderlessWindowed();
        }
        area = PixelArea.Middle(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        (app.Picture.Width, app.Picture.Height) = (Math.Max(area.Width, 16), Math.Max(area.Height, 9));
    }

    void ShowCursor()
    {
        if (showsHand == app.Ui.PointsAtControl) return;
        showsHand = !showsHand;
        Raylib.SetMouseCursor(showsHand ? MouseCursor.PointingHand : MouseCursor.Default);
    }

    void Paint()
    {
        if (area.IsEmpty) return;
        EdgeSmoothing.Switch(app.Display.Quality > 0);
        painter.Paint(app.Picture, area, area.ShrunkTo(app.Display.Width, app.Display.Height));
    }

    void AskForInput()
    {
        Raylib.PollInputEvents();
        ReadInput();
    }

    void ReadInput()
    {
        input.Read(area);
        if (Raylib.WindowShouldClose()) isClosing = true;
    }

    /// <summary>What the window shows now, bars included. For the steps of a script.</summary>
    public unsafe Texture ReadPicture()
    {
        int width = Raylib.GetRenderWidth(), height = Raylib.GetRenderHeight();
        byte* pixels = Rlgl.ReadScreenPixels(width, height);
        try
        {
            return new(width, height, new ReadOnlySpan<byte>(pixels, width * height * 4).ToArray());
        }
        finally
        {
            Raylib.MemFree(pixels);
        }
    }

    /// <summary>Saves what the window shows now as a PNG file.</summary>
    public unsafe void SavePicture(string file)
    {
        var picture = ReadPicture();
        bool isSaved;
        fixed (byte* pixels = picture.Pixels) isSaved = Raylib.ExportImage(ImageOf(picture, pixels), file);
        if (!isSaved) throw new IOException($"The picture could not be saved to {file}");
    }

    public void Dispose()
    {
        foreach (var signal in signals) signal.Dispose();
        app.SoundDevice = new SilentDevice(); // the game may still want to stop its sounds
        painter.Dispose();
        sound?.Dispose();
        Raylib.CloseWindow();
        GC.KeepAlive(input); // the connection has called it until now
        screen.Dispose();
    }
}
