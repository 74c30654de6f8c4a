global using static Zererizoz.Client.Running;
global using Zererizoz.Engine;
global using Zererizoz.Protocol;

using System.Runtime.CompilerServices;

namespace Zererizoz.Client;

/// <summary>What every file of the game reaches without asking for it: the parts of the game that runs on this thread.</summary>
public static class Running
{
    /// <summary>The running game's one store: game data, texts, settings, account and login state.</summary>
    public static ConfigStore Config => App.Current.Part<ConfigStore>();

    /// <summary>The hero whom the player plays.</summary>
    public static Character Hero => Config.SelectedPlayCharacter;

    /// <summary>A text of the game with values in its places.</summary>
    public static string Say(string key, params object[] values) => string.Format(Config.Dic[key], values);

    public static Random Chance => App.Current.Chance;

    /// <summary>Stands in a body that isn't written yet: says so once in the log.</summary>
    public static void NotBuilt([CallerMemberName] string member = "", [CallerFilePath] string file = "") =>
        App.Current.Part<NotBuiltBodies>().Report(file, member);

    public static T NotBuilt<T>([CallerMemberName] string member = "", [CallerFilePath] string file = "")
    {
        NotBuilt(member, file);
        return default;
    }

    /// <summary>Stands in the opener of a window that isn't written yet: the player hears of it, too.</summary>
    public static void NotBuiltWindow([CallerMemberName] string member = "", [CallerFilePath] string file = "")
    {
        NotBuilt(member, file);
        GameUI.Inst.OnDisplayMessage(Config.Dic["A99_TXT_900"]);
    }
}

/// <summary>The few objects of a running game that everything else is found through.</summary>
sealed class Roots
{
    public GameUI Ui { get; set; }
    public InGameController PlayScene { get; set; }
    public PeerEngine Peer { get; set; }
}

sealed class NotBuiltBodies
{
    readonly HashSet<(string, string)> reported = [];

    public void Report(string file, string member)
    {
        if (reported.Add((file, member))) Log.Warning($"not built: {Path.GetFileName(file).Split('.')[0]}.{member}");
    }
}
