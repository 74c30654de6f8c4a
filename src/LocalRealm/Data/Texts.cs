namespace Zererizoz.LocalRealm;

/// <summary>A text in both languages that the realm speaks.</summary>
public readonly record struct Words(string English, string Korean)
{
    public static implicit operator Words((string English, string Korean) words) => new(words.English, words.Korean);

    public string In(int languageId) => languageId == Language.Korean ? Korean : English;

    public static Words operator +(Words first, Words second) =>
        new($"{first.English} {second.English}", $"{first.Korean} {second.Korean}");
    public static Words operator +(Words first, int number) => first + new Words($"{number}", $"{number}");
}

/// <summary>All texts that players read, by their keys.</summary>
public sealed class Texts
{
    const char Separator = '|';

    readonly Dictionary<string, Words> all = [];
    readonly HashSet<string> read = [];

    public IReadOnlyDictionary<string, Words> All => all;

    /// <returns>the key.</returns>
    public string Add(string key, Words words)
    {
        all.Add(key, words);
        return key;
    }

    /// <summary>Names a record: the key is made of the kind and the record's number, as in ITEM_NAME_0007.</summary>
    public string Add(string kind, int number, Words words) => Add($"{kind}_{number:0000}", words);

    /// <summary>
    /// Reads a text file, or all of a folder. A line holds a key and its languages side by side,
    /// <c>A01_BTN_019 | Close | 닫기</c>; \n breaks a line of the text, # begins a comment. What is read takes the place of the
    /// realm's own words.
    /// </summary>
    public void Read(string path)
    {
        IEnumerable<string> files = Directory.Exists(path) ? Directory.EnumerateFiles(path, "*.txt").Order(StringComparer.Ordinal) : [path];
        foreach (string file in files)
        {
            foreach (var (index, line) in File.ReadLines(file).Index())
            {
                if (string.IsNullOrWhiteSpace(line) || line[0] == '#') continue;
                string[] parts = [.. from part in line.Split(Separator) select part.Trim().Replace("\\n", "\n")];
                if (parts.Length != 3) throw new InvalidDataException($"{file}, line {index + 1}: not a key, its English and its Korean text");
                if (!read.Add(parts[0])) throw new InvalidDataException($"{file}, line {index + 1}: {parts[0]} has a text already");
                all[parts[0]] = new(parts[1], parts[2]);
            }
        }
    }

    public WPDClientTexts In(int languageId) => new()
    {
        languageId = languageId,
        clientTexts = [.. from text in all
                          select new WPDClientText
                          {
                              name = text.Key,
                              value = text.Value.In(languageId),
                          }],
    };
}
