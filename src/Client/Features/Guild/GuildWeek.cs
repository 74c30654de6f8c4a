namespace Zererizoz.Client;

/// <summary>The guild's bosses come anew each Monday.</summary>
static class GuildWeek
{
    /// <summary>Never 0: at midnight a whole week is left.</summary>
    public static double SecondsLeft()
    {
        var now = Config.GameConfig.GetCurrentServerTime();
        return (now.Date.AddDays(7 - ((int)now.DayOfWeek + 6) % 7) - now).TotalSeconds;
    }

    /// <param name="key">of a text with places for all hours, the minutes and the seconds.</param>
    public static string Clock(string key, TimeSpan left) => Say(key, $"{(int)left.TotalHours:00}", $"{left.Minutes:00}", $"{left.Seconds:00}");
}
