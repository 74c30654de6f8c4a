global using static Zererizoz.Client.Running;
global using Zererizoz.Engine;
global using Zererizoz.Protocol;

namespace Zererizoz.Client;

/// <summary>What every file of the game reaches without asking for it: the parts of the game that runs on this thread.</summary>
public static class Running
{
    /// <summary>The running game's one store: game data, texts, settings, account and login state.</summary>
    public static ConfigStore Config => App.Current.Part<ConfigStore>();

    /// <summary>The hero whom the player plays.</summary>
    public static Character Hero => Config.SelectedPlayCharacter;

    /// <summary>A text of the game with values in its places.</summary>
    public static string Say(string key, params object[] values) =>
        values.Length == 0 ? Config.Dic[key] : KoreanParticles.Settle(string.Format(GroupedNumbers.Instance, Config.Dic[key], values));

    /// <summary>The time by the server's clock, which all events and days go by.</summary>
    public static DateTime ServerNow => Config.GameConfig.GetCurrentServerTime();

    /// <summary>Whether the server's clock has reached a start, but not yet an end.</summary>
    public static bool IsNowWithin(DateTime start, DateTime end) => ServerNow is var now && start <= now && now < end;

    public static Random Chance => App.Current.Chance;
}

/// <summary>The few objects of a running game that everything else is found through.</summary>
sealed class Roots
{
    public GameUI Ui { get; set; }
    public PeerEngine Peer { get; set; }
}
