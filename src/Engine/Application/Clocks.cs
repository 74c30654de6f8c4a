namespace Zererizoz.Engine;

/// <summary>The clocks of one running game. One source feeds them all.</summary>
public sealed class Clocks
{
    public const float PhysicsStepLength = 0.02f;

    /// <summary>After a long pause the game goes on from where it was instead of catching up.</summary>
    const float LongestFrame = 0.33f;

    double untilPhysicsStep = PhysicsStepLength;
    float frameLength;
    bool inPhysicsStep;

    internal double Game { get; private set; }
    internal double Real { get; private set; }

    /// <summary>Game seconds; they follow the scale.</summary>
    public float Now => (float)Game;

    /// <summary>Seconds since the start; never scaled, paused or set back.</summary>
    public float RealNow => (float)Real;

    /// <summary>The same as <see cref="RealNow"/>, exact also after days.</summary>
    public TimeSpan SinceStart => TimeSpan.FromSeconds(Real);

    /// <summary>The last frame's length in game seconds; a physics step's inside one.</summary>
    public float FrameLength => inPhysicsStep ? PhysicsStepLength : frameLength;

    /// <summary>The last frame's length in real seconds, whole also if the game has hung.</summary>
    public float RealFrameLength { get; private set; }

    /// <summary>What the player has done since the last frame may have happened at this moment already: a window doesn't tell when.</summary>
    internal double InputSince => Real - RealFrameLength;

    /// <summary>How fast game time runs; 0 stops it.</summary>
    public float Scale { get; set => field = Math.Max(value, 0); } = 1;

    public long FrameCount { get; private set; }

    internal void Advance(float seconds)
    {
        seconds = Math.Max(seconds, 0);
        RealFrameLength = seconds;
        Real += seconds;
        frameLength = Math.Min(seconds, LongestFrame) * Scale;
        Game += frameLength;
        untilPhysicsStep -= frameLength;
        FrameCount++;
    }

    internal bool BeginPhysicsStep()
    {
        inPhysicsStep = untilPhysicsStep <= 0;
        if (inPhysicsStep) untilPhysicsStep += PhysicsStepLength;
        return inPhysicsStep;
    }
}

/// <summary>The running game's clocks, at hand everywhere.</summary>
public static class Clock
{
    static Clocks Clocks => App.Current.Time;

    public static float Now => Clocks.Now;
    public static float RealNow => Clocks.RealNow;
    public static float FrameLength => Clocks.FrameLength;
    public static float RealFrameLength => Clocks.RealFrameLength;
    public static long FrameCount => Clocks.FrameCount;
    public static float Scale { get => Clocks.Scale; set => Clocks.Scale = value; }

    /// <summary>The date and time of day on the device, which may differ from the server's.</summary>
    public static DateTimeOffset DeviceTime => App.Current.Calendar.GetLocalNow();
}
