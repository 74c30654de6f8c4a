using System.Numerics;
using Zererizoz.Client;
using Zererizoz.Client.Tests;
using Zererizoz.Engine;
using Zererizoz.Engine.Desktop;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

/// <summary>
/// The program from one start to its end, in a real window and with its own realm, and somebody in front of it who has
/// only a mouse and a keyboard. What would trouble him is collected in <see cref="Complaints"/>.
/// </summary>
class Sitting : IDisposable
{
    const int FramesPerSecond = 60;

    /// <summary>Without a graphics card painting takes most of the time, so only some frames are painted.</summary>
    const int FramesPerLook = 60;

    /// <summary>Seconds for which a world full of life may look the same.</summary>
    const float LongestStillness = 5;

    readonly OwnRealm realm;
    readonly DesktopWindow window;
    byte[] lastPicture = [];
    float changedAt;
    Vector2 lastTap;

    /// <param name="later">than the morning at which sittings begin.</param>
    /// <param name="foreign">the kind of another server's data: see <see cref="ForeignRealm"/>.</param>
    public Sitting(string dataFolder, TimeSpan later = default, bool promotes = false, string foreign = null)
    {
        var calendar = new FrameClock();
        calendar.Skip(later);
        App = new(dataFolder) { Calendar = calendar };
        App.Logged += Hear;
        realm = new(App);
        ForeignRealm.Settle(Realm, foreign);
        Realm.Options.Promotes = Realm.Data.Tables.gameConfig.isTeamBattlefieldWinnerPredictionEvent = promotes;
        var connection = App.Part<ConnectionSettings>();
        Cable = new(connection.Link.Network, connection.Link.Time, Cable.Delay);
        App.Web.Delay = 2 * Cable.Delay;
        connection.Link = connection.Link with { Network = Cable };
        Program.StartGame(App, new() { GateServerApiUrl = realm.GateAddress });
        window = DesktopWindow.Open(App, new() { FrameLength = 1f / FramesPerSecond, OpensBrowser = false });
        Assert.NotNull(window);
    }

    public App App { get; }
    public Realm Realm => realm.Realm;
    public Cable Cable { get; }

    /// <summary>Errors in the log, assets that are missing, and a screen that stood still.</summary>
    public List<string> Complaints { get; } = [];

    /// <summary>Whether he looks now and then if the screen still moves. Otherwise only the frames of pictures are painted.</summary>
    public bool IsWatchful { get; init; } = true;

    /// <summary>Where pictures are left: artifacts/pictures.</summary>
    public static string PictureFolder => Directory.CreateDirectory(Path.Combine(BuiltContent.Folder, "..", "pictures")).FullName;

    void Hear(LogKind kind, string line)
    {
        if (kind == LogKind.Error || line.StartsWith("Cannot Find", StringComparison.Ordinal)) Complaints.Add($"{App.Time.RealNow:0.0} s: {line}");
    }

    // --- Time ---

    public void Frame()
    {
        if (App.Time.FrameCount == 0 || IsWatchful && App.Time.FrameCount % FramesPerLook == 0) window.Frame(Look);
        else App.Frame(1f / FramesPerSecond);
    }

    /// <summary>What he waits for comes later if the server is farther away than usual.</summary>
    public void Wait(float seconds) => Pass(seconds + 2 * (float)Math.Max(0, Cable.Delay - Cable.UsualDelay));

    void Pass(float seconds)
    {
        for (float end = App.Time.RealNow + seconds; App.Time.RealNow < end;) Frame();
    }

    /// <param name="meanwhile">what the player does while he waits.</param>
    public void Until(string what, Func<bool> reached, float seconds = 30, Action meanwhile = null)
    {
        for (float end = App.Time.RealNow + seconds; !reached(); Frame())
        {
            if (App.Time.RealNow > end) GiveUp($"It never came: {what}");
            meanwhile?.Invoke();
        }
    }

    public void Until(string path, float seconds = 30) => Until(path, () => IsShown(path), seconds);

    void GiveUp(string why)
    {
        Picture("failure");
        Complaints.Insert(0, why);
        Assert.Fail(string.Join('\n', Complaints));
    }

    // --- Eyes ---

    public static bool IsShown(string path) => SceneObject.Named(path) is { IsActiveInTree: true };

    public void Paint() => window.Frame(() => { });

    public void Picture(string name) => window.Frame(() => window.SavePicture(Path.Combine(PictureFolder, $"{name}.png")));

    void Look()
    {
        byte[] picture = window.ReadPicture().Pixels;
        // Start screens and windows that cover the world may rest.
        bool mustMove = GameUI.Inst != null && (GameUI.Inst.IsSceneChanging || CanTap("Canvas/JoystickImg"));
        if (!mustMove || !picture.AsSpan().SequenceEqual(lastPicture)) changedAt = App.Time.RealNow;
        lastPicture = picture;
        if (App.Time.RealNow - changedAt < LongestStillness) return;
        window.SavePicture(Path.Combine(PictureFolder, $"still-{changedAt:0}.png"));
        Complaints.Add($"The screen has stood still since second {changedAt:0}");
        changedAt = App.Time.RealNow;
    }

    // --- Hands ---

    /// <summary>The middle of an object on the screen, if it is there and nothing covers it.</summary>
    public Vector2? Reach(SceneObject target)
    {
        if (target == null || !target.IsActiveInTree || !App.Ui.TakesInput) return null;
        var point = Middle(target.Rectangle);
        if (App.Ui.Hits(point) is not [var top, ..]) return null;
        for (var hit = top.Object; hit != null; hit = hit.Parent)
            if (hit == target) return point;
        return null;
    }

    public bool CanTap(string path) => Reach(SceneObject.Named(path)) != null;

    /// <summary>Waits until it can be reached and has stopped moving, and clicks on it.</summary>
    public void Tap(string path) => Tap(Aim(path, () => SceneObject.Named(path)));

    public void Tap(SceneObject target) => Tap(Aim(target.FullPath, () => target));

    /// <summary>Keeps the button down until it shows what else it can do.</summary>
    public void Hold(string path)
    {
        var point = Aim(path, () => SceneObject.Named(path));
        Drag(point, point, 1.2f);
    }

    Vector2 Aim(string path, Func<SceneObject> target)
    {
        Vector2? point = null;
        Until($"a free way to {path}", () =>
        {
            (var before, point) = (point, Reach(target()));
            return before != null && point != null && Vector2.Distance(before.Value, point.Value) < 0.5f;
        }, meanwhile: () => ScrollTo(target()));
        return point.Value;
    }

    /// <summary>Turns the wheel over a list or a row of tabs, if the middle of what he wants there is out of sight.</summary>
    void ScrollTo(SceneObject target)
    {
        if (target?.GetInParents<LayoutScroll>() is { Enabled: true } tabs) Turn(tabs.Rectangle, tabs.Direction == Axis.Vertical);
        if (target?.GetInParents<ScrollView>() is { Viewport: { } view } list) Turn(view, list.ScrollsHigh);

        void Turn(Rectangle view, bool isHigh)
        {
            Vector2 point = Middle(target.Rectangle), way = point - Middle(view);
            if (!view.IsAt(point)) App.Input.Add(new(InputKind.Wheel, Middle(view), Wheel: Math.Sign(isHigh ? way.Y : -way.X)));
        }
    }

    static Vector2 Middle(Rectangle rectangle) => rectangle.ToScreen(rectangle.Area.Center);

    public void Tap(Vector2 point)
    {
        if (Vector2.Distance(point, lastTap) < App.Ui.DragThreshold) Pass(UserInterface.DoubleClick); // sooner, it would belong to the last one
        while (App.Ui.IsSurprised) Frame(); // he looks first
        lastTap = point;
        Drag(point, point, 0.05f);
    }

    public void Drag(Vector2 from, Vector2 to, float seconds)
    {
        App.Input.Add(new(InputKind.PointerMove, from));
        App.Input.Add(new(InputKind.PointerDown, from));
        Frame();
        if (to != from) App.Input.Add(new(InputKind.PointerMove, to));
        Pass(seconds);
        App.Input.Add(new(InputKind.PointerUp, to));
        Pass(0.1f);
    }

    public void Type(string text)
    {
        foreach (char letter in text)
        {
            App.Input.Add(new(InputKind.Text, Text: letter.ToString()));
            Pass(0.1f);
        }
    }

    public void PressBack()
    {
        App.Input.Add(new(InputKind.Back));
        Pass(0.1f);
    }

    public virtual void Dispose()
    {
        window.Dispose();
        realm.Dispose();
        App.Dispose();
    }
}
