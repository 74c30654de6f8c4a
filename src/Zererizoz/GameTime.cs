using Zererizoz.Engine;

namespace Zererizoz;

/// <summary>
/// The own realm's time. It passes with the game's frames, so that the realm keeps up with a game that a script hurries. But a computer that has slept, or
/// whose clock is put right, comes to another time of day, while its seconds have stood still; the realm comes along.
/// </summary>
sealed class GameTime(Clocks clocks, TimeProvider calendar) : TimeProvider
{
    /// <summary>Less is no leap.</summary>
    static readonly TimeSpan Sway = TimeSpan.FromSeconds(1);

    readonly DateTimeOffset began = calendar.GetUtcNow();
    readonly TimeSpan beganAt = clocks.SinceStart;
    readonly long stopwatch = calendar.GetTimestamp();
    TimeSpan leapt;

    public override TimeZoneInfo LocalTimeZone => calendar.LocalTimeZone;
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;
    public override long GetTimestamp() => clocks.SinceStart.Ticks;
    public override DateTimeOffset GetUtcNow() => began + leapt + clocks.SinceStart - beganAt;

    /// <summary>To be called once a frame.</summary>
    public void FollowCalendar()
    {
        var ahead = calendar.GetUtcNow() - began - calendar.GetElapsedTime(stopwatch);
        if ((ahead - leapt).Duration() > Sway) leapt = ahead;
    }
}
