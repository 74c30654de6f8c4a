using Zererizoz.Wire;

namespace Zererizoz.LocalRealm;

/// <summary>What a realm is told when it starts. Nothing is needed: the plain one lives in memory and forgets all.</summary>
public sealed record RealmOptions
{
    /// <summary>Carries the realtime link: memory for a game in the same process, TCP for a realm on its own.</summary>
    public LinkNetwork Network { get; init; } = new MemoryNetwork();

    /// <summary>Of the realtime server, on this machine only; 0 takes a free one.</summary>
    public int LinkPort { get; init; }

    /// <summary>
    /// Of the web servers, on this machine only; 0 takes a free one. With null, only <see cref="Realm.Handle"/> reaches them. With
    /// the link in memory it serves nothing but the pages for the player's browser.
    /// </summary>
    public int? WebPort { get; init; }

    /// <summary>Keeps accounts and heroes. With null, they end with the realm.</summary>
    public string SaveFile { get; init; }

    /// <summary>The asset bundles to hand out. With null, the game loads no bundle.</summary>
    public string BundleFolder { get; init; }

    /// <summary>The pictures to hand out, in a folder for each language. With null, there are none.</summary>
    public string PictureFolder { get; init; }

    /// <summary>Text files of the screens, as <see cref="Texts.Read"/> takes them, or folders of them.</summary>
    public IReadOnlyList<string> TextFiles { get; init; } = [];

    /// <summary>
    /// Ids of the languages offered, the first one for players who speak none of them. With a single one nobody is asked.
    /// </summary>
    public IReadOnlyList<int> Languages { get; init; } = [Language.English, Language.Korean];

    /// <summary>For replies to requests that don't tell it: that of the player in whose own game the realm is, or else English.</summary>
    public Func<int> PlayersLanguage { get; init; } = () => Language.English;

    /// <summary>Shared with the client; the auth server's messages are enciphered with it.</summary>
    public string AuthPassphrase { get; init; } = AuthCipher.UsualPassphrase;

    /// <summary>Older builds of the client are sent to <see cref="UpdateUrl"/>.</summary>
    public int OldestBuild { get; init; }

    public string UpdateUrl { get; init; } = "";

    /// <summary>System settings beside the usual ones, or in their place.</summary>
    public IReadOnlyDictionary<string, string> SystemSettings { get; set; } = new Dictionary<string, string>();

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Realms with the same seed have the same luck.</summary>
    public int Seed { get; init; }

    public Action<string> Log { get; init; } = _ => { };

    /// <summary>Hears of trouble with the save and of faults in the realm, which the player must learn of even if he reads no log.</summary>
    public Action<string> Warn { get; init; } = Console.Error.WriteLine;

    internal Mouthpiece Mouthpiece { get; set; } = new();

    /// <summary>
    /// Whether events come to players by themselves: the banner, the calendar, coupons, flash sales, lucky bags and the vote. See
    /// <see cref="Unlocks.PromotesTo"/> for who is spared them.
    /// </summary>
    public bool Promotes { get; set; }
}

/// <summary>The languages that the realm's own texts speak, by the ids of the auth server.</summary>
public static class Language
{
    public const int English = (int)EnServerLanguage.English;
    public const int Korean = (int)EnServerLanguage.Korean;
}
