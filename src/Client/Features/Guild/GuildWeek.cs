namespace Zererizoz.Client;

/// <summary>The guild's bosses come anew each Monday.</summary>
static class GuildWeek
{
    /// <summary>Never 0: at midnight a whole week is left.</summary>
    public static double SecondsLeft()
    {
        var now = ServerNow;
        return (now.Date.AddDays(7 - ((int)now.DayOfWeek + 6) % 7) - now).TotalSeconds;
    }
}
