namespace Zererizoz.Engine;

/// <summary>The moments of a frame at which the engine's systems do their work, in this order.</summary>
public enum Phase { Input, Physics, Navigation, Animation, Layout, Draw }

/// <summary>
/// One running game: its scenes, clocks and services. It runs without a window, frame by frame, driven by a test or by
/// the window. Games on different threads don't know of each other.
/// </summary>
public sealed partial class App : IDisposable
{
    [ThreadStatic] static App current;

    readonly List<Action>[] works = [.. Enum.GetValues<Phase>().Select(_ => new List<Action>())];
    object[] parts = [];
    bool isLogging, isDisposed;

    /// <param name="dataFolder">where the game keeps its files; none for a temporary folder, which ends with the game.</param>
    /// <param name="deviceFolder">where it keeps what several data folders share: bundles, and the device's settings. None for the data folder itself.</param>
    public App(string dataFolder = null, string deviceFolder = null)
    {
        current = this;
        hasTemporaryFolder = dataFolder == null;
        this.dataFolder = dataFolder ?? Path.Combine(Path.GetTempPath(), $"game-{Guid.NewGuid():N}");
        Routines = new(Time);
        Calls = new(Time);
        Scenes = new(this);
        Web = new(Time);
        this.deviceFolder = deviceFolder ?? this.dataFolder;
        Bundles = new(Web, AssetKinds, Path.Combine(this.deviceFolder, "bundles"));
        Resources = new("Resources", AssetKinds);
        Ui = new(this);
        Tweens = new(this);
        StandardKinds.AddTo(this);
        Templates.AddKinds(this);
        WorldAssets.AddKinds(this);
    }

    /// <summary>The game that runs on this thread.</summary>
    public static App Current => current;

    /// <summary>For a thread that runs several games in turn. A frame does so by itself.</summary>
    public void MakeCurrent() => current = this;

    public Clocks Time { get; } = new();
    public Scenes Scenes { get; }
    public ComponentClasses Components { get; } = new();
    public UserInterface Ui { get; }
    public Tweens Tweens { get; }
    public InputQueue Input { get; } = new();
    public Picture Picture { get; } = new();
    public Display Display { get; } = new();
    public ISoundDevice SoundDevice { get; set; } = new SilentDevice();

    /// <summary>Decides all that the game leaves to chance. Unless it is replaced, every game is played alike.</summary>
    public Random Chance { get; init; } = new(0);

    /// <summary>Where nobody looks, a picture now and then tells whether it can be drawn.</summary>
    public int FramesPerPicture { get; init; } = 1;

    internal bool DrawsNow => Time.FrameCount % FramesPerPicture == 0;

    /// <summary>Off where many games share a process: each would hold up all of them, and search the memory of all.</summary>
    public bool CollectsGarbage { get; init; } = true;

    /// <summary>For moments at which much was given up and nobody sees a frame stutter. Assets that nothing refers to any more are garbage like any other.</summary>
    public void CollectGarbage(GCCollectionMode mode = GCCollectionMode.Optimized)
    {
        if (CollectsGarbage) GC.Collect(2, mode, blocking: false);
    }

    /// <summary>The device's date and time of day.</summary>
    public TimeProvider Calendar { get; init; } = TimeProvider.System;

    internal ObjectIndex Index { get; } = new();
    internal Callbacks Callbacks { get; } = new();
    internal Routines Routines { get; }
    internal DelayedCalls Calls { get; }
    internal NamedCalls NamedCalls { get; } = new();
    internal MissingChildren Missing { get; } = new();
    internal ReleaseList Release { get; } = new();

    /// <summary>How many exceptions were caught and logged since the start.</summary>
    public int ExceptionCount { get; internal set; }

    /// <summary>Every line of the log.</summary>
    public event Action<LogKind, string> Logged;

    internal void WriteLog(LogKind kind, string text)
    {
        // A listener that fails or writes to the log itself would never end.
        if (Logged == null || isLogging)
        {
            Console.Error.WriteLine(text);
            return;
        }
        isLogging = true;
        try
        {
            Logged(kind, text);
        }
        catch (Exception e)
        {
            Console.Error.WriteLine($"{text}\n(a listener of the log failed: {e})");
        }
        isLogging = false;
    }

    /// <summary>Adds a system's work to a moment of every frame.</summary>
    public void Each(Phase phase, Action work) => works[(int)phase].Add(work);

    /// <summary>Runs one frame.</summary>
    /// <param name="seconds">real time since the last one.</param>
    public void Frame(float seconds)
    {
        current = this;
        Time.Advance(seconds);
        Web.Service();
        Bundles.Service();
        Work(Phase.Input);
        Callbacks.RunStarts();
        while (Time.BeginPhysicsStep())
        {
            Callbacks.RunPhysicsSteps();
            Work(Phase.Physics);
            Routines.RunPhysicsStep();
        }
        // What a trigger brought with it has started, too, before the first frame callback hands out news.
        Callbacks.RunStarts();
        Callbacks.RunFrames();
        Calls.Run();
        Routines.RunFrame();
        Work(Phase.Navigation);
        Work(Phase.Animation);
        Callbacks.RunLateFrames();
        Work(Phase.Layout);
        Picture.Clear();
        Work(Phase.Draw);
        Routines.RunEndOfFrame();
        Release.Run();
        Scenes.RunChanges();
        preferences?.Service();
    }

    void Work(Phase phase)
    {
        // Work that is added meanwhile comes along.
        var list = works[(int)phase];
        for (int i = 0; i < list.Count; i++) Guarded(list[i]);
    }

    static void Guarded(Action work)
    {
        try
        {
            work();
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{work.Method.DeclaringType?.Name}.{work.Method.Name}");
        }
    }

    /// <summary>The game's own process-wide objects: one of each type, made on first use, living as long as the game runs.</summary>
    public T Part<T>() where T : class, new()
    {
        int slot = PartSlot<T>.Number;
        if (slot >= parts.Length) Array.Resize(ref parts, slot + 16);
        return (T)(parts[slot] ??= new T());
    }

    /// <summary>Ends the game: everything is destroyed and gets its last callbacks.</summary>
    public void Dispose()
    {
        if (isDisposed) return;
        isDisposed = true;
        current = this;
        foreach (var handler in Delegate.EnumerateInvocationList(Quitting)) Guarded(handler);
        Scenes.DestroyAll();
        foreach (var part in parts)
            if (part is IDisposable ending) Guarded(ending.Dispose);
        Guarded(EndServices);
        current = null;
    }

    /// <summary>Raised once, before everything ends.</summary>
    public event Action Quitting;

    /// <summary>The game wants to end; the window or the test closes it after the frame.</summary>
    public bool WantsToQuit { get; private set; }

    public void Quit() => WantsToQuit = true;
}

/// <summary>Numbers the part types, so that finding one is an array access. The numbers mean nothing else.</summary>
static class PartSlots
{
    static int last = -1;
    public static int Next() => Interlocked.Increment(ref last);
}

static class PartSlot<T>
{
    public static readonly int Number = PartSlots.Next();
}
