using System.Globalization;
using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>A mistake in a description, with its file and line.</summary>
public sealed class DescriptionException(string file, int line, string message) : FormatException($"{file}({line}): {message}");

/// <summary>
/// One line of a readable description (models, clips, animators, effects) and the lines indented below it. A line begins
/// with its kind; then come values, and options by name in any order:
/// <code>
/// ball 0.1 0.12 0.1  at 0 0.2 0.05  on head  color skin
/// </code>
/// "#" at the start of a line makes it a comment. Whoever reads a line asks for what it knows and ends with
/// <see cref="Done"/>, which reports what is left over.
/// </summary>
public sealed class Line
{
    readonly string file;
    readonly string[] words;
    readonly bool[] used;

    Line(string file, int number, string[] words)
    {
        this.file = file;
        this.words = words;
        Number = number;
        used = new bool[words.Length];
        if (words.Length > 0) used[0] = true;
    }

    public int Number { get; }
    public string Kind => words[0];

    /// <summary>File and number: no two lines have the same.</summary>
    public string Place => $"{file}({Number})";
    public List<Line> Below { get; } = [];

    /// <summary>A description's lines, the indented ones below their heads.</summary>
    public static List<Line> ReadAll(string text, string file)
    {
        var top = new List<Line>();
        var open = new Stack<(int Indent, Line Line)>();
        int number = 0;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var content = raw.Trim();
            if (content == "" || content[0] == '#') continue;
            int indent = raw.Length - raw.TrimStart().Length;
            var line = new Line(file, number, Split(content));
            while (open.Count > 0 && open.Peek().Indent >= indent) open.Pop();
            (open.Count > 0 ? open.Peek().Line.Below : top).Add(line);
            open.Push((indent, line));
        }
        return top;
    }

    /// <summary>The line with all below it as if nobody had read it yet, whatever became of the reading before.</summary>
    public Line Fresh()
    {
        var fresh = new Line(file, Number, words);
        foreach (var line in Below) fresh.Below.Add(line.Fresh());
        return fresh;
    }

    /// <summary>Words with blanks between them; what stands in quotes is one word.</summary>
    static string[] Split(string text)
    {
        if (!text.Contains('"')) return text.Split([' ', '\t'], StringSplitOptions.RemoveEmptyEntries);
        var words = new List<string>();
        var parts = text.Split('"');
        for (int i = 0; i < parts.Length; i++)
            if (i % 2 == 1) words.Add(parts[i]);
            else words.AddRange(parts[i].Split([' ', '\t'], StringSplitOptions.RemoveEmptyEntries));
        return [.. words];
    }

    public DescriptionException Wrong(string message) => new(file, Number, message);

    // --- Values, in their order ---

    /// <summary>The next word that nobody has taken.</summary>
    public string Word(string what) => TryWord() ?? throw Wrong($"'{Kind}' needs {what}");

    public string TryWord()
    {
        int i = Array.IndexOf(used, false);
        return i < 0 ? null : Take(i);
    }

    /// <summary>All words up to one of these options, as one text: for names with blanks.</summary>
    public string WordsUntil(params string[] ends)
    {
        int first = Array.IndexOf(used, false), i = first;
        while (i >= 0 && i < words.Length && !used[i] && !ends.Contains(words[i])) used[i++] = true;
        return first < 0 || i == first ? throw Wrong($"'{Kind}' needs a name") : string.Join(' ', words[first..i]);
    }

    public float Number1(string what) => ToNumber(Word(what));

    /// <summary>The numbers that come next, as many as there are.</summary>
    public float[] Numbers()
    {
        int first = Array.IndexOf(used, false);
        return first < 0 ? [] : NumbersFrom(first);
    }

    /// <summary>The numbers of a line that begins with them: a row of a table.</summary>
    public float[] Row()
    {
        used[0] = false;
        var numbers = NumbersFrom(0);
        return numbers.Length > 0 ? numbers : throw Wrong($"'{Kind}' is no number");
    }

    // --- Options, by name ---

    public bool Has(string option) => Find(option) >= 0;

    public string Option(string option, string otherwise = null)
    {
        int i = Find(option);
        if (i < 0) return otherwise;
        return i + 1 < words.Length && !used[i + 1] ? Take(i + 1) : throw Wrong($"'{option}' needs a value");
    }

    public float Option(string option, float otherwise) => Option(option) is { } word ? ToNumber(word) : otherwise;

    public float[] OptionNumbers(string option)
    {
        int i = Find(option);
        if (i < 0) return null;
        var numbers = NumbersFrom(i + 1);
        return numbers.Length > 0 ? numbers : throw Wrong($"'{option}' needs numbers");
    }

    public Vector3 Option(string option, Vector3 otherwise)
    {
        if (OptionNumbers(option) is not { } numbers) return otherwise;
        return numbers.Length switch
        {
            1 => new(numbers[0]),
            3 => new(numbers),
            _ => throw Wrong($"'{option}' takes one number or three"),
        };
    }

    /// <summary>Several names after an option, with "," between them.</summary>
    public string[] OptionNames(string option) => Option(option)?.Split(',') ?? [];

    /// <summary>Reports a word that nobody asked for: a mistyped option, or one too many. Then the line can be read once more.</summary>
    public void Done()
    {
        int i = Array.IndexOf(used, false);
        if (i >= 0) throw Wrong($"'{Kind}' doesn't know '{words[i]}'");
        Array.Clear(used, 1, used.Length - 1);
    }

    public void NothingBelow()
    {
        if (Below.Count > 0) throw Below[0].Wrong($"'{Kind}' takes no lines below it");
    }

    int Find(string option)
    {
        for (int i = 1; i < words.Length; i++)
            if (words[i] == option && !used[i])
            {
                used[i] = true;
                return i;
            }
        return -1;
    }

    string Take(int i)
    {
        used[i] = true;
        return words[i];
    }

    float[] NumbersFrom(int first)
    {
        int end = first;
        while (end < words.Length && !used[end] && IsNumber(words[end], out _)) used[end++] = true;
        return Array.ConvertAll(words[first..end], ToNumber);
    }

    static bool IsNumber(string word, out float number) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number);

    public float ToNumber(string word) => IsNumber(word, out float number) && float.IsFinite(number) ? number : throw Wrong($"'{word}' is no number");
}
