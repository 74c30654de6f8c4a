using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zererizoz.Engine.Desktop;

/// <summary>The window that a player sees a running game in: it feeds real time and input, and paints each frame's picture.</summary>
public sealed class Window : IDisposable
{
    readonly App app;
    readonly WindowOptions options;
    readonly PlayerInput input;
    readonly PosixSignalRegistration[] signals;
    readonly FramePace pace = new();
    PixelArea area;
    bool isFullScreen;
    volatile bool isClosing;

    /// <summary>Shows a game until the player closes the window or the game ends itself.</summary>
    /// <returns>the process's exit code.</returns>
    public static int Run(App app, WindowOptions options = null)
    {
        using var screen = NativeScreen.Find(out string obstacle);
        if (screen == null)
        {
            Console.Error.WriteLine(obstacle);
            return 1;
        }
        using var window = new Window(app, options ?? new(), screen);
        window.Run();
        return 0;
    }

    Window(App app, WindowOptions options, NativeScreen screen)
    {
        (this.app, this.options) = (app, options);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // The game goes on while its window is minimised: the server does too.
        var flags = ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow;
        Raylib.SetConfigFlags((options.HasSmoothEdges ?? NativeScreen.HasGraphicsCard) ? flags | ConfigFlags.Msaa4xHint : flags);
        Raylib.InitWindow(options.Width, options.Height, options.Title);
        Raylib.SetExitKey(KeyboardKey.Null);
        int monitor = Raylib.GetCurrentMonitor();
        (app.Display.ScreenWidth, app.Display.ScreenHeight) = (Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        int millimetres = Raylib.GetMonitorPhysicalWidth(monitor);
        if (millimetres > 0) app.Display.DotsPerInch = app.Display.ScreenWidth * 25.4f / millimetres;
        input = new(app, new(screen));
        (app.Ui.Clipboard.Read, app.Ui.Clipboard.Write) = (Raylib.GetClipboardText_, Raylib.SetClipboardText);
        input.FullScreenSwitched += () => app.Display.IsFullScreen = !isFullScreen;
        app.Ui.Clipboard.Read = ReadClipboard;
        app.Ui.Clipboard.Write = Raylib.SetClipboardText;
        // Whoever plays by a script has no browser.
        if (options.Script == null) app.AddressOpened += OpenBrowser;
        signals = [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP }.Select(s => PosixSignalRegistration.Create(s, CloseInPeace))];
    }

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
        using var sound = SoundDevice.Open();
        if (sound != null) app.SoundDevice = sound;
        using var painter = new Painter();
        using var smaller = new SmallerPicture();
        using var steps = options.Script?.Invoke(this).GetEnumerator();
        int framesToStep = 1;
        while (!isClosing)
        {
            FollowDisplay();
            app.Frame(options.FrameLength ?? pace.SecondsSinceLastFrame());
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Raylib_cs.Color.Black);
            Paint(painter, smaller);
            if (steps != null && --framesToStep <= 0)
            {
                if (steps.MoveNext()) framesToStep = steps.Current;
                else isClosing = true;
            }
            input.CountTaps();
            Raylib.EndDrawing();
            ReadInput();
            if (options.FrameLength == null) pace.Wait(app.Display.FrameCap, AskForInput);
            if (app.WantsToQuit) isClosing = true;
        }
        app.SoundDevice = new SilentDevice(); // the game may still want to stop its sounds
    }

    void FollowDisplay()
    {
        if (isFullScreen != app.Display.IsFullScreen)
        {
            isFullScreen = app.Display.IsFullScreen;
            Raylib.ToggleBorderlessWindowed();
        }
        area = PixelArea.Middle(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var size = area.ShrunkTo(app.Display.Width, app.Display.Height);
        (app.Picture.Width, app.Picture.Height) = (Math.Max(size.Width, 16), Math.Max(size.Height, 9));
    }

    void Paint(Painter painter, SmallerPicture smaller)
    {
        if (area.IsEmpty) return;
        EdgeSmoothing.Switch(app.Display.Quality > 0);
        var size = new PixelArea(0, 0, app.Picture.Width, app.Picture.Height);
        if (size.Height >= area.Height)
        {
            painter.Paint(app.Picture, area);
            return;
        }
        smaller.Begin(size);
        painter.Paint(app.Picture, size);
        smaller.Show(area);
    }

    void AskForInput()
    {
        input.CountTaps();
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
        fixed (byte* pixels = picture.Pixels)
        {
            var image = new Raylib_cs.Image { Data = pixels, Width = picture.Width, Height = picture.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
            isSaved = Raylib.ExportImage(image, file);
        }
        if (!isSaved) throw new IOException($"The picture could not be saved to {file}");
    }

    public void Dispose()
    {
        foreach (var signal in signals) signal.Dispose();
        Raylib.CloseWindow();
    }
}
