/*
 * Tests the desktop window from outside: hiding, mouse and keys, scaling, full screen, the signal
 * to end and a missing display. Most tests make an App, set up its scene and hand Screen.Run an
 * iterator, which acts between frames and gives control back to the window with each yield. Real
 * input comes from xdotool, a separate process, so those tests wait for an effect with a time
 * limit instead of counting on the next frame. What the game has noticed is collected by handlers
 * on Phase.Draw and compared after the run.
 */
using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using Zererizoz.Engine;
using Zererizoz.Engine.Desktop;

namespace Zererizoz.WindowTests;

public partial class WindowTests
{
    /// <summary>A field to write into that fills the right half of the picture.</summary>
    static InputField NewField()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var field = new SceneObject("Field", canvas);
        field.Add<Image>();
        (field.Rectangle.AnchorMin, field.Rectangle.AnchorMax) = (new(0.5f, 0), Vector2.One);
        return field.Add<InputField>();
    }

    [Fact]
    public void A_hidden_window_paints_nothing_while_its_game_goes_on()
    {
        using var app = new App();
        using var window = DesktopWindow.Open(app, new() { Width = 320, Height = 180, FrameLength = 1 / 60f });
        // Counted from here, since the frame count need not be 0 once the window is open.
        long first = app.Time.FrameCount;

        Show(false);
        for (int i = 0; i < 5; i++) window.Frame();
        Show(true);
        window.Frame();

        // Five hidden frames and one visible one make six steps of the game, but only the last is
        // painted.
        Assert.Equal((6, 1), (app.Time.FrameCount - first, window.PaintedFrames));

        static unsafe void Show(bool on) => Assert.True(on ? SDL3.SDL_ShowWindow(Screen.Window) : SDL3.SDL_HideWindow(Screen.Window));
    }

    [Fact]
    public void A_window_at_rest_makes_no_garbage()
    {
        using var app = new App();
        // The field has the focus, so the measurement covers a window in which somebody could be
        // writing.
        NewField().Focus();
        Screen.Run(app, Measure);

        static IEnumerable<int> Measure(DesktopWindow window)
        {
            // The first 60 let everything that is made only once come into being before the count
            // begins.
            yield return 60;
            // The count covers this thread alone, so work on other threads doesn't disturb it.
            long before = GC.GetAllocatedBytesForCurrentThread();
            yield return 60;
            Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        }
    }

    [Fact]
    public void Clicks_keys_wheel_and_text_reach_the_game_even_when_its_frames_are_slow()
    {
        using var app = new App();
        // At 20 frames a second one frame lasts 50 milliseconds, so a key held for 20 can go down
        // and up within a single one.
        app.Display.FrameCap = 20;
        var field = NewField();
        var told = new List<string>();
        app.Each(Phase.Draw, () =>
        {
            // Moves and holds are left out, so that a click leaves exactly two entries however
            // many frames it lasts.
            told.AddRange(app.Input.Touches.Where(t => t.Step is TouchStep.Began or TouchStep.Ended).Select(t => $"{t.Step} {t.Id} {t.Point.X} {t.Point.Y}"));
            if (app.Input.IsBackPressed) told.Add("back");
            if (app.Input.Zoom != 0) told.Add(app.Input.Zoom > 0 ? "closer" : "farther");
        });
        Screen.Run(app, Play, isLive: true);

        // The mouse clicks at 480, 90 counted from the top, while the game counts y upwards: 360 -
        // 90 = 270.
        Assert.Equal(["Began 0 480 270", "Ended 0 480 270", "closer", "back"], told);
        // Ten characters were typed and BackSpace took the last one.
        Assert.Equal("é 한국 Прив", field.Content);

        IEnumerable<int> Play(DesktopWindow window)
        {
            Desktop.GiveKeys("é한국Приве");
            (string Action, Func<bool> HasArrived)[] actions =
            [
                ("search --sync --onlyvisible --name Zererizoz mousemove --window %1 480 90 sleep 0.3 click 1", () => field.IsFocused),
                ("click 4", () => told.Contains("closer")),
                ("type \"é 한국 Приве\"", () => field.Content.Length == 10),
                ("key KP_Left", () => field.Selection == (9, 9)),
                ("key KP_End", () => field.Selection == (10, 10)),
                ("keydown BackSpace sleep 0.02 keyup BackSpace", () => field.Content.Length == 9),
                ("keydown Escape sleep 0.02 keyup Escape", () => !field.IsFocused),
                ("keydown Escape sleep 0.02 keyup Escape", () => told.Contains("back")), // the first one only ended the writing
            ];
            foreach (var (action, hasArrived) in actions)
            {
                using var player = Process.Start("xdotool", action);
                // An action is over when xdotool has ended and its effect is there. After 60
                // seconds the loop goes on regardless, and the comparisons after the run report
                // what is missing.
                for (var time = Stopwatch.StartNew(); !(player.HasExited && hasArrived()) && time.Elapsed < TimeSpan.FromSeconds(60);) yield return 1;
            }
        }
    }

    [Fact]
    public void A_click_counts_where_it_was_made_though_the_mouse_has_moved_on()
    {
        using var app = new App();
        NewField();
        var told = new List<(TouchStep, Vector2)>();
        app.Each(Phase.Draw, () =>
        {
            told.AddRange(app.Input.Touches.Select(t => (t.Step, t.Point)));
            // Frames of at least 400 milliseconds make sure that the mouse has long moved on when
            // the game gets to see the click.
            Thread.Sleep(400);
        });
        Screen.Run(app, Play, isLive: true);
        // The mouse ends both times at 10, 10, which must not appear. Heights are turned over
        // again: 90 from the top becomes 270, and 300 becomes 60.
        Assert.Equal(
            [(TouchStep.Began, new(480, 270)), (TouchStep.Ended, new(480, 270)), (TouchStep.Began, new(100, 60)), (TouchStep.Ended, new(200, 60))], told);

        IEnumerable<int> Play(DesktopWindow window)
        {
            // A tap, then a stroke, each within one frame.
            const string Window = "mousemove --window %1";
            // The pause of one second is longer than two of the slow frames, so the tap and the
            // stroke don't fall into the same one.
            using var player = Process.Start("xdotool",
                $"search --sync --onlyvisible --name Zererizoz {Window} 480 90 click 1 {Window} 10 10 sleep 1 {Window} 100 300 mousedown 1 "
                + $"{Window} 200 300 mouseup 1 {Window} 10 10");
            for (var time = Stopwatch.StartNew(); told.Count < 4 && time.Elapsed < TimeSpan.FromSeconds(15);) yield return 1;
        }
    }

    [Fact]
    public void Letters_keep_their_place_among_the_keys_of_a_slow_frame()
    {
        using var app = new App();
        var field = NewField();
        string submitted = null;
        field.Submitted.On(field, () => submitted = field.Content);
        app.Each(Phase.Draw, () => Thread.Sleep(400));
        Screen.Run(app, Play, isLive: true);
        // If the frame took its keys first and its letters afterwards, BackSpace would find
        // nothing to delete and the x would stay.
        Assert.Equal("owl", submitted);

        IEnumerable<int> Play(DesktopWindow window)
        {
            field.Focus();
            yield return 2;
            // With one millisecond between keys, all of them can fall into a single frame of 400.
            using var player = Process.Start("xdotool", "search --sync --onlyvisible --name Zererizoz windowfocus key --delay 1 o x BackSpace w l Return");
            for (var time = Stopwatch.StartNew(); submitted == null && time.Elapsed < TimeSpan.FromSeconds(15);) yield return 1;
        }
    }

    [Fact]
    public void A_world_with_fewer_pixels_fills_the_picture_and_leaves_the_interface_sharp()
    {
        using var app = new App();
        (app.Display.Width, app.Display.Height) = (320, 180);
        // The pass is 2 wide and its square 1, so white covers just the left half of the picture.
        var pass = new QuadPass { Size = new(2, 1) };
        Corner Corner(float x, float y) => new(new(x, y), default, Color.White);
        pass.Add(Texture.OneWhitePixel(), null, Blending.Normal, Corner(0, 1), Corner(0, 0), Corner(1, 0), Corner(1, 1));
        // The depth of -1 puts the world beneath the white square.
        var world = new WorldPass { Background = new(0, 0, 150), Depth = -1 };
        app.Each(Phase.Draw, () => app.Picture.Add(world));
        app.Each(Phase.Draw, () => app.Picture.Add(pass));
        Texture shown = null;
        // The world's 320 x 180 grows to 640 x 360 in a picture 480 high, which leaves black bars
        // of 60 above and below. That is why 55 and 425 are black but 65 and 415 are not, and the
        // edge between 319 and 320 shows that the square is sharp.
        Screen.Run(app, Look, height: 480);

        (int X, int Y, Color Color)[] expected =
        [
            (5, 65, Color.White), (5, 415, Color.White), (319, 240, Color.White), (320, 240, world.Background.Value), (635, 415, world.Background.Value),
            (5, 55, Color.Black), (5, 425, Color.Black),
        ];
        // Puts the colours seen at the same points beside the expected ones, so a failure shows
        // all points at once.
        Assert.Equal(expected, expected.Select(e => e with { Color = shown.At(e.X, e.Y) }));

        IEnumerable<int> Look(DesktopWindow window)
        {
            yield return 1;
            shown = window.ReadPicture();
        }
    }

    [Fact]
    public void Full_screen_covers_the_panel_and_leads_back_to_the_window_as_it_was()
    {
        // Made before the app and therefore disposed of after it.
        using var desktop = new Desktop();
        using var app = new App();
        Screen.Run(app, Switch, isLive: true);

        IEnumerable<int> Switch(DesktopWindow window)
        {
            (int, int) screen = (1920, 1080), small = (640, 360), large = default;
            (Action Act, Func<bool> HasCome)[] steps =
            [
                (() => { }, () => Size() == small),
                (() => Press("F11"), () => Size() == screen && app.Display.IsFullScreen),
                (() => app.Display.IsFullScreen = false, () => Size() == small),
                (Maximize, () => Size() is (> 1280, < 1080)),
                (() =>
                {
                    // The size of the maximized window isn't known beforehand. It is noted just
                    // before full screen, for the last step to compare with.
                    large = Size();
                    Press("alt+Return");
                }, () => Size() == screen),
                (() => Press("F11"), () => Size() == large),
            ];
            for (int i = 0; i < steps.Length; i++)
            {
                steps[i].Act();
                // Keys and changes of size arrive some time after Act, so the sign is asked for
                // again in each round, for up to 15 seconds.
                for (var time = Stopwatch.StartNew(); !steps[i].HasCome();)
                {
                    Assert.True(time.Elapsed < TimeSpan.FromSeconds(15), $"Step {i} ended at {Size()}");
                    yield return 1;
                }
                yield return 20; // sizes pass by on the way
                // Asked a second time after the pause, so that a size that was only passed through
                // doesn't count as reached.
                Assert.True(steps[i].HasCome(), $"After step {i} came {Size()}");
            }
        }

        (int, int) Size() => (app.Picture.Width, app.Picture.Height);
        // Dispose only lets go of the handle and doesn't wait for xdotool, so the key may come
        // later.
        static void Press(string key) => Process.Start("xdotool", $"search --sync --onlyvisible --name Zererizoz windowactivate --sync key {key}").Dispose();
        static unsafe void Maximize() => Assert.True(SDL3.SDL_MaximizeWindow(Screen.Window));
    }

    [Fact]
    public void Where_all_is_twice_as_large_so_is_the_window_but_pictures_keep_their_size()
    {
        using var app = new App();
        // 192 is twice the usual 96 dots per inch, so a window of 640 x 360 gets 1280 x 720
        // pixels, whereas Screen.Run must still give 640 x 360.
        SetDesktop("-f", "RESOURCE_MANAGER", "8s", "-set", "RESOURCE_MANAGER", "Xft.dpi: 192");
        try
        {
            using (var window = DesktopWindow.Open(app, new() { Width = 640, Height = 360 })) window.Frame();
            Assert.Equal((1280, 720), (app.Picture.Width, app.Picture.Height));
            Screen.Run(app, _ => [1]);
            Assert.Equal((640, 360), (app.Picture.Width, app.Picture.Height));
        }
        finally
        {
            // The setting belongs to the whole display and would otherwise stay on for other
            // windows.
            SetDesktop("-remove", "RESOURCE_MANAGER");
        }

        static void SetDesktop(params string[] change)
        {
            using var xprop = Process.Start("xprop", ["-root", .. change]);
            xprop.WaitForExit();
        }
    }

    [Fact]
    public void A_request_to_end_closes_the_window_in_peace()
    {
        using var app = new App();
        Screen.Run(app, Wait);

        static IEnumerable<int> Wait(DesktopWindow window)
        {
            yield return 1;
            // Signal 15 is SIGTERM, sent to the test's own process; unless it is caught, it ends
            // the whole test run. A return of 0 means that it was sent.
            Assert.Equal(0, kill(Environment.ProcessId, 15));
            for (var time = Stopwatch.StartNew(); time.Elapsed < TimeSpan.FromSeconds(20);) yield return 1;
            // Reached only if the iterator is still being run after 20 seconds; a window that
            // closes leaves it unfinished.
            Assert.Fail("The window stays open.");
        }
    }

    [Fact]
    public void Without_a_display_it_says_so_in_one_line()
    {
        string display = Environment.GetEnvironmentVariable("DISPLAY");
        var errors = new StringWriter();
        var console = Console.Error;
        using var app = new App();
        try
        {
            Console.SetError(errors);
            Desktop.SetEnvironment("DISPLAY", "");
            Assert.NotEqual(0, DesktopWindow.Run(app));
        }
        finally
        {
            // Environment and console belong to the whole process, so both are restored even if
            // the assertion fails.
            Desktop.SetEnvironment("DISPLAY", display);
            Console.SetError(console);
        }
        // Empty entries are dropped, so the line break at the end doesn't count as a second line.
        Assert.Single(errors.ToString().Split('\n', StringSplitOptions.RemoveEmptyEntries));
    }

    [LibraryImport("libc")]
    private static partial int kill(int process, int signal);
}
