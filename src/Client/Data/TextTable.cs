namespace Zererizoz.Client;

/// <summary>
/// The game's texts by key: <c>Config.Dic["A03_BTN_011"]</c>. Where the server lacks one, the text that came with the game stands in, since
/// it need not know all of our captions and hints. What the game lacks as well says its key, and the log names it once.
/// </summary>
public sealed class TextTable : Dictionary<string, string>
{
    /// <summary>The files with what our own realm alone does, and tells by its texts: its rules in words, and its story.</summary>
    static readonly string[] OfOwnRealm = ["RULES.txt", "STORY.txt"];

    readonly HashSet<string> missing = [];

    Dictionary<string, string> builtIn;

    /// <summary>The device's code of the language in which texts stand in; null for none.</summary>
    public string Language { get; init; }

    /// <summary>While game data is loaded, a missing text is an error: the data and the texts don't belong together.</summary>
    internal bool IsStrict { get; set; }

    public new string this[string key]
    {
        get
        {
            if (IsStrict) return base[key];
            if (key == null) return "";
            if (Find(key) is { } text) return text;
            if (missing.Add(key)) Log.Error($"There is no text {key}");
            return key;
        }
        set => base[key] = value;
    }

    /// <returns>null if neither the server nor the game has such a text.</returns>
    public string Find(string key) =>
        key == null ? null
        : TryGetValue(key, out string text) ? text
        : Language == null ? null
        : (builtIn ??= ReadBuiltIn(Language, forOthers: true)).GetValueOrDefault(key);

    /// <summary>The lands are full of things from our own realm's story. Only with a server that tells it, they have a meaning.</summary>
    public bool TellsStory => ContainsKey("STORY_END_01");

    /// <summary>The texts that come with the game: in Korean, or else in English.</summary>
    /// <param name="forOthers">for other servers: what only our own realm does is empty.</param>
    public static Dictionary<string, string> ReadBuiltIn(string language, bool forOthers = false) =>
        (from file in Directory.Exists(BuiltContent.Texts) ? Directory.GetFiles(BuiltContent.Texts, "*.txt") : []
         let isSilent = forOthers && OfOwnRealm.Contains(Path.GetFileName(file))
         from line in File.ReadLines(file)
         let parts = line.Split('|', StringSplitOptions.TrimEntries)
         select (parts[0], isSilent ? "" : parts[language == "ko" ? 2 : 1].Replace("\\n", "\n"))).ToDictionary();
}
