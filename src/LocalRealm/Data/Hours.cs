namespace Zererizoz.LocalRealm;

/// <summary>When a mode opens, each day alike. The game data's schedule, the card's text and the realm's check all come from here.</summary>
/// <param name="Times">in seconds after midnight, the earliest first. No opening may last beyond midnight.</param>
/// <param name="Words">for the mode's card, which stresses what follows the last blank.</param>
sealed record Hours(int[] Times, Words Words)
{
    const int Day = 24 * 3600;

    /// <param name="minutes">a divisor of the day's.</param>
    /// <param name="first">the minute of the day's first opening.</param>
    public static Hours Every(int minutes, int first) =>
        new([.. Enumerable.Range(0, Day / 60 / minutes).Select(i => (first + i * minutes) * 60)], ($"Opens every {minutes}\u00A0min", $"입장 주기 {minutes}분"));

    /// <summary>The rows of the mode's schedule, numbered from 1.</summary>
    public T[] As<T>(Func<int, int, T> row) => [.. Times.Select((time, i) => row(i + 1, time))];

    /// <returns>the last opening up to that moment, which may have been yesterday's.</returns>
    public DateTime Last(DateTime now) => Array.FindLastIndex(Times, time => time <= now.TimeOfDay.TotalSeconds) is >= 0 and var last
        ? now.Date.AddSeconds(Times[last]) : now.Date.AddSeconds(Times[^1] - Day);
}
