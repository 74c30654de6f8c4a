using System.Globalization;

namespace Zererizoz.Engine;

/// <summary>
/// Sprites that are drawn by a rule instead of one by one, so that each of thousands of ids has a picture:
/// <code>
/// sprite item_{id}
///   drawing  [id/1000] 10:potion 17:orb 20:powder herb stone scroll
///   tone     [id] red blue green
/// sprite button_{tone}
///   drawing  button
///   face     [tone] wood:#4A2C16 gold:#D9A441
/// </code>
/// The first line is the pattern of the names. Each further line is a parameter of the drawing: one value, or several of
/// which the word in brackets chooses, which is the name's or an earlier parameter's. "word:value" is for that word only;
/// the values without a word are for all other numbers, in turn, and for themselves. Of several rules for a name, and of
/// several lines for a parameter, the first that fits counts.
/// </summary>
public sealed class SpriteFamily
{
    readonly List<SpriteRule> rules = [];

    public SpriteFamily(string text)
    {
        int number = 0;
        foreach (string line in text.Split('\n'))
        {
            number++;
            var words = line.Split([' ', '\t', '\r'], StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith("//")) continue;
            try
            {
                if (words[0] == "sprite" && words.Length == 2) rules.Add(new(words[1]));
                else if (rules.Count > 0 && words.Length > 1) rules[^1].Add(words[0], words[1..]);
                else throw new FormatException("neither 'sprite NAME' nor a parameter with its values");
            }
            catch (FormatException e)
            {
                throw new FormatException($"line {number}: {e.Message}");
            }
        }
    }

    public IReadOnlyList<SpriteRule> Rules => rules;

    /// <summary>The picture of a name that only a rule knows, or one of those that all bundles share.</summary>
    internal static Sprite Make(App app, Bundle bundle, string name)
    {
        string own = name[(name.LastIndexOf('/') + 1)..];
        foreach (string file in bundle.Names<SpriteFamily>())
            foreach (var rule in bundle.Load<SpriteFamily>(file)?.Rules ?? [])
                if (rule.Values(own) is { } values && bundle.Load<Sprite>(rule.PictureOf(values)) is { } drawn)
                    return drawn.Named(own);
        return ReferenceEquals(bundle, app.Resources) ? null : app.Resources.Load<Sprite>(Templates.Common + name);
    }
}

/// <summary>One rule of a <see cref="SpriteFamily"/>.</summary>
public sealed class SpriteRule
{
    /// <param name="Key">what chooses; none if there is one value only.</param>
    sealed record Parameter(string Name, string Key, int Divisor, Dictionary<string, string> ByWord, string[] InTurn);

    /// <summary>Pictures are drawn for all that ids below this need.</summary>
    const int LargestId = 99_999;

    readonly string start, key, end;
    readonly List<Parameter> parameters = [];

    internal SpriteRule(string pattern)
    {
        int open = pattern.IndexOf('{'), close = pattern.IndexOf('}');
        if (open < 0) (start, key, end) = (pattern, null, "");
        else if (close > open) (start, key, end) = (pattern[..open], pattern[(open + 1)..close], pattern[(close + 1)..]);
        else throw new FormatException($"'{pattern}' has no closing bracket");
    }

    internal void Add(string name, string[] words)
    {
        if (!words[0].StartsWith('['))
        {
            parameters.Add(new(name, null, 1, [], [string.Join(' ', words)]));
            return;
        }
        var choice = words[0].Trim('[', ']').Split('/');
        int divisor = 1;
        if (choice[0] != key && !parameters.Exists(p => p.Name == choice[0]) || choice.Length > 1 && (!int.TryParse(choice[1], out divisor) || divisor < 1))
            throw new FormatException($"nothing can be chosen by {words[0]}");
        var byWord = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var pair in words.Skip(1).Select(w => w.Split(':', 2)).Where(w => w.Length == 2)) byWord[pair[0]] = pair[1];
        parameters.Add(new(name, choice[0], divisor, byWord, [.. words.Skip(1).Where(w => !w.Contains(':'))]));
    }

    /// <returns>the drawing's parameters for a sprite's name; none if the rule isn't for it.</returns>
    public Dictionary<string, string> Values(string name)
    {
        bool fits = name.Length >= start.Length + end.Length && name.StartsWith(start, StringComparison.OrdinalIgnoreCase) &&
            name.EndsWith(end, StringComparison.OrdinalIgnoreCase) && (key != null || name.Length == start.Length);
        if (!fits) return null;
        string word = name[start.Length..^end.Length];
        var values = new Dictionary<string, string>();
        foreach (var p in parameters)
            if (!values.ContainsKey(p.Name) && Choose(p, p.Key == key ? word : values.GetValueOrDefault(p.Key ?? "")) is { } chosen) values[p.Name] = chosen;
        return parameters.TrueForAll(p => values.ContainsKey(p.Name)) ? values : null;
    }

    static string Choose(Parameter p, string by)
    {
        if (p.Key == null) return p.InTurn[0];
        if (by == null) return null;
        bool isNumber = int.TryParse(by, NumberStyles.None, CultureInfo.InvariantCulture, out int number);
        number /= p.Divisor;
        if (isNumber && p.ByWord.TryGetValue(number.ToString(CultureInfo.InvariantCulture), out string value) || p.ByWord.TryGetValue(by, out value))
            return value;
        if (!isNumber) return Array.Find(p.InTurn, v => v.Equals(by, StringComparison.OrdinalIgnoreCase));
        return p.InTurn.Length > 0 ? p.InTurn[number % p.InTurn.Length] : null;
    }

    /// <summary>Every different picture that the rule's names need.</summary>
    public Dictionary<string, Dictionary<string, string>> Pictures()
    {
        var pictures = new Dictionary<string, Dictionary<string, string>>();
        var words = parameters.Where(p => p.Key == key).SelectMany(p => p.ByWord.Keys.Concat(p.InTurn)).Append("");
        if (parameters.Exists(p => p.Key != null && p.InTurn.Length > 0))
            words = words.Concat(Enumerable.Range(0, LargestId + 1).Select(n => n.ToString(CultureInfo.InvariantCulture)));
        foreach (string word in words)
            if (Values(start + word + end) is { } values) pictures[PictureOf(values)] = values;
        return pictures;
    }

    /// <summary>The name under which the picture with these parameters lies in the bundle.</summary>
    public string PictureOf(Dictionary<string, string> values) => $"{start}{{}}{end}/{string.Join(' ', values.Values)}";
}
