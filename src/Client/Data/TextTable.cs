namespace Zererizoz.Client;

/// <summary>
/// The game's texts by key: <c>Config.Dic["A03_BTN_011"]</c>. The log names a missing one once. In its place stands the
/// text that came with the game, since a server need not know all of our captions and hints; failing that, its key.
/// </summary>
public sealed class TextTable : Dictionary<string, string>
{
    readonly HashSet<string> missing = [];

    Dictionary<string, string> builtIn;

    /// <summary>The language of the texts that stand in; null for none.</summary>
    public string Language { get; init; }

    /// <summary>While game data is loaded, a missing text is an error: the data and the texts don't belong together.</summary>
    internal bool IsStrict { get; set; }

    public new string this[string key]
    {
        get
        {
            if (IsStrict) return base[key];
            if (key == null) return "";
            if (TryGetValue(key, out string text)) return text;
            if (missing.Add(key)) Log.Error($"There is no text {key}");
            return Language == null ? key : (builtIn ??= ReadBuiltIn(Language)).GetValueOrDefault(key, key);
        }
        set => base[key] = value;
    }

    /// <summary>The texts that come with the game: in Korean, or else in English.</summary>
    public static Dictionary<string, string> ReadBuiltIn(string language) =>
        (from file in Directory.Exists(BuiltContent.Texts) ? Directory.GetFiles(BuiltContent.Texts, "*.txt") : []
         from line in File.ReadLines(file)
         let parts = line.Split('|', StringSplitOptions.TrimEntries)
         select (parts[0], parts[language == "Korean" ? 2 : 1].Replace("\\n", "\n"))).ToDictionary();
}
