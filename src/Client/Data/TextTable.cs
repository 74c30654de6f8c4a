namespace Zererizoz.Client;

/// <summary>
/// The game's texts by key: <c>Config.Dic["A03_BTN_011"]</c>. A missing one shows its key, and the log names it once.
/// </summary>
public sealed class TextTable : Dictionary<string, string>
{
    readonly HashSet<string> missing = [];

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
            return key;
        }
        set => base[key] = value;
    }
}
