namespace Zererizoz.Client.Tests;

/// <summary>
/// The time of realm, link and device in a test. It begins on a Wednesday morning and passes only with the frames, so neither
/// the day on which a test runs nor a busy machine changes what happens.
/// </summary>
public sealed class FrameClock : TimeProvider
{
    public static readonly DateTimeOffset Start = new(2026, 3, 4, 9, 0, 0, TimeSpan.Zero);

    TimeSpan passed, skipped;

    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;

    public override TimeZoneInfo LocalTimeZone => Zone;
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public void Pass(double seconds) => passed += TimeSpan.FromSeconds(seconds);

    /// <summary>Moves the date and the time of day, and no stopwatch.</summary>
    public void Skip(TimeSpan span) => skipped += span;

    public override DateTimeOffset GetUtcNow() => Start + passed + skipped;
    public override long GetTimestamp() => passed.Ticks;
}
