global using static Zererizoz.Client.AtHand;

namespace Zererizoz.Client;

/// <summary>What every window reaches without asking for it, beside what <see cref="Running"/> has.</summary>
public static class AtHand
{
    /// <summary>The HUD with all windows; null outside the play scenes.</summary>
    public static GameUI Ui => GameUI.Inst;

    /// <summary>All that a player can ask of the servers.</summary>
    public static GameUIController Requests => Ui._controller;

    /// <param name="key">of a text with places for minutes and seconds. An hour is sixty minutes.</param>
    public static string SayMinutes(string key, int seconds) => Say(key, $"{seconds / 60:00}", $"{seconds % 60:00}");

    /// <param name="key">of a text with places for the hours, the minutes and the seconds. Each gets two digits, and days count as hours.</param>
    public static string SayClock(string key, TimeSpan time) => Say(key, $"{(int)time.TotalHours:00}", $"{time.Minutes:00}", $"{time.Seconds:00}");

    public static string SayClock(string key, double seconds) => SayClock(key, TimeSpan.FromSeconds((long)seconds));
}
