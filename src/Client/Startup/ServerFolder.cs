namespace Zererizoz.Client;

/// <summary>
/// What the game keeps for a player means something only to the server that it came from: his sign-in, texts and game data, notes on his heroes. So a
/// data folder belongs to the first server that it is used with, and every other one has a folder of its own in there.
/// </summary>
public static class ServerFolder
{
    /// <summary>The save of the realm that comes with the game.</summary>
    public const string Save = "realm.json";

    /// <summary>Ends the names of empty files. They name the servers that a folder belongs to.</summary>
    const string Mark = ".server";

    /// <summary>An empty file in folders from before there were marks. All servers shared their sign-in.</summary>
    const string Shared = App.SignInFile + ".shared";

    /// <param name="gate">the address of a server elsewhere; null for the realm that comes with the game.</param>
    public static string Find(string dataFolder, string gate = null)
    {
        string name = NameOf(gate), own = OwnFolder(dataFolder, gate);
        if (!Has(dataFolder, "*" + Mark))
        {
            if (Has(dataFolder, App.SignInFile)) Put(dataFolder, Shared);
            if (IsFreeFor(gate, dataFolder)) Put(dataFolder, name + Mark);
        }
        if (Array.Find([OwnFolder(dataFolder, null), dataFolder], folder => Has(folder, name + Mark)) is { } marked) return marked;
        if (!Directory.Exists(own)) Make(own, dataFolder, takesSignIn: gate != null && new Uri(gate).IsLoopback && Has(dataFolder, Shared));
        return own;
    }

    /// <summary>Who plays in a realm that is served from his own data folder is at home there. The port of before may be somebody else's by now.</summary>
    public static void ServeFrom(string dataFolder, string gate)
    {
        string home = Find(dataFolder), before = Has(dataFolder, NameOf(gate) + Mark) ? dataFolder : OwnFolder(dataFolder, gate);
        // Who had first played elsewhere was a stranger here with earlier versions. His hero is that stranger's.
        if (Has(before, App.SignInFile) && !Has(home, App.SignInFile + "*")) CopySignIn(before, home);
        foreach (string mark in Directory.GetFiles(home, "*" + Mark)) File.Delete(mark);
        Put(home, NameOf(null) + Mark);
        Put(home, NameOf(gate) + Mark);
    }

    static string OwnFolder(string dataFolder, string gate) => Path.Combine(dataFolder, "servers", NameOf(gate));

    static string NameOf(string gate)
    {
        if (gate == null) return "home";
        var address = new Uri(gate);
        return Uri.EscapeDataString(address.Authority + address.AbsolutePath.TrimEnd('/'));
    }

    /// <summary>In a folder from before there were marks, a realm's save shows that the player was at home, a sign-in alone that he was elsewhere.</summary>
    static bool IsFreeFor(string gate, string folder) =>
        gate == null ? Has(folder, Save + "*") || !Has(folder, App.SignInFile) : !Has(folder, Save + "*");

    /// <param name="takesSignIn">a realm at this machine may know the player by it from before.</param>
    static void Make(string folder, string dataFolder, bool takesSignIn)
    {
        Directory.CreateDirectory(folder);
        if (takesSignIn) CopySignIn(dataFolder, folder);
    }

    static void CopySignIn(string from, string to)
    {
        foreach (string file in Directory.GetFiles(from, App.SignInFile + "*")) File.Copy(file, Path.Combine(to, Path.GetFileName(file)));
    }

    static bool Has(string folder, string files) => Directory.Exists(folder) && Directory.GetFiles(folder, files).Length > 0;
    static void Put(string folder, string name) => File.Create(Path.Combine(folder, name)).Dispose();
}
