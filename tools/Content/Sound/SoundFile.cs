using System.Globalization;
using System.Text.RegularExpressions;

namespace Zererizoz.Content;

/// <summary>
/// Sounds and tunes as text:
/// <code>
/// loudness -28                 in LUFS, for all that follow; as does "varies 0.05", by which each playing differs a little
/// sound sound_gui_check
///   bell    E6/0.1 B6/0.3
///   hiss    4000>800/0.05 volume 0.4
/// sound BGM_S_Town
///   tempo   96
///   echo    0.3
///   part verse
///     flute   D5 E5/2 - | G5/3 -  volume 0.5
///     drum    80/0.3 -/0.7        repeat 8
///     chords  G D
///     pluck   r3 f3/0.5 r4/0.5 chord/2
///   part end
///     bell    G5/4
///   plays verse verse end
/// </code>
/// A line is a voice that plays one note after the other: a note or a number of hertz, several at once with "+", gliding with
/// "&gt;", its length in beats behind "/"; "-" is a rest and "|" means nothing. A beat is a second unless a tempo is told.
/// "chords" names the chords of a part, such as "G F#m Bb". A line below it that has "r3", "t3" or "f3" (a chord's root in the third
/// octave, and the third and fifth above it) or "chord" (all three, close to middle C) is played once for each of them.
/// "loops" lets the end ring on into the beginning. What stands before the first part plays from the beginning, beside the parts.
/// "like NAME 0.8" takes over the voices of a sound above, at 0.8 of their pitch.
/// "{1-12}" or "{1,4-6}" in a name makes as many sounds, each a little higher or lower.
/// </summary>
sealed partial class SoundFile
{
    /// <param name="Chords">those that it follows; one that is null if it has notes of its own.</param>
    sealed record Line(string Voice, string[] Words, string[] Chords, float Pitch = 1);

    sealed class Entry(string name, float loudness, float variation)
    {
        public string Name => name;
        public float Loudness => loudness;
        public float Variation => variation;
        public float Tempo, Echo;
        public bool Loops;
        public readonly List<Line> Throughout = [];
        public readonly Dictionary<string, List<Line>> Parts = [];
        public string[] Order = [], Chords = [];
        public List<Line> Latest;
    }

    /// <param name="Variation">how far each playing may lie above its pitch and below its loudness, as a part of them.</param>
    public readonly record struct Sound(string Name, short[] Samples, float Variation);

    readonly List<Entry> entries = [];
    float loudness = -28, variation;

    public SoundFile(string text)
    {
        int number = 0;
        foreach (string line in text.Split('\n'))
        {
            number++;
            var words = line.Split([' ', '\t', '\r'], StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith("//")) continue;
            try
            {
                Read(words);
            }
            catch (Exception e) when (e is FormatException or IndexOutOfRangeException or ArgumentException)
            {
                throw new FormatException($"line {number}: {e.Message}");
            }
        }
    }

    void Read(string[] words)
    {
        if (words[0] == "loudness") loudness = Number(words[1]);
        else if (words[0] == "varies") variation = Number(words[1]);
        else if (words[0] == "sound") entries.Add(new(words[1], loudness, variation));
        else if (entries.Count == 0) throw new FormatException("it stands under no sound");
        else Read(entries[^1], words);
    }

    void Read(Entry entry, string[] words)
    {
        switch (words[0])
        {
            case "tempo": entry.Tempo = Number(words[1]); break;
            case "echo": entry.Echo = Number(words[1]); break;
            case "loops": entry.Loops = true; break;
            case "like": Copy(Find(words[1]), entry, words.Length > 2 ? Number(words[2]) : 1); break;
            case "part": entry.Parts.Add(words[1], entry.Latest = []); break;
            case "chords": entry.Chords = [.. words[1..].Where(word => word != "|").Select(Checked)]; break;
            case "plays":
                if (Array.Find(words[1..], part => !entry.Parts.ContainsKey(part)) is { } unknown) throw new FormatException($"there is no part '{unknown}'");
                entry.Order = words[1..];
                break;
            default:
                var line = new Line(words[0], words[1..], words.Any(word => ChordTone().IsMatch(word)) ? entry.Chords : [null]);
                // A trial that nobody plays, so that a mistake shows with its line.
                Play(null, line, 1, 0);
                (entry.Latest ?? entry.Throughout).Add(line);
                break;
        }
    }

    Entry Find(string name) => entries.Find(entry => entry.Name == name) ?? throw new FormatException($"there is no sound '{name}' above");

    static void Copy(Entry from, Entry to, float pitch)
    {
        (to.Tempo, to.Echo) = (from.Tempo, from.Echo);
        to.Throughout.AddRange(from.Throughout.Select(line => line with { Pitch = line.Pitch * pitch }));
    }

    public IEnumerable<Sound> Make() =>
        entries.SelectMany(entry => Names(entry.Name).Select((name, number) => (entry, name, number))).AsParallel()
            .Select(x => new Sound(x.name, Make(x.entry, x.name == x.entry.Name ? 1 : PitchOf(x.number)), x.entry.Variation));

    /// <summary>A few steps up and down, so that neighbours differ.</summary>
    static float PitchOf(int number) => MathF.Pow(2, (number * 3 % 7 - 3) / 24f);

    static short[] Make(Entry entry, float pitch)
    {
        var mixer = new Mixer();
        float second = entry.Tempo > 0 ? 60 / entry.Tempo : 1, at = 0;
        PlayAll(entry.Throughout);
        foreach (string part in entry.Order) at = PlayAll(entry.Parts[part]);
        return mixer.Finish(entry.Echo, entry.Loops, isTune: entry.Tempo > 0, entry.Loudness);

        float PlayAll(List<Line> lines)
        {
            float end = lines.Select(line => Play(mixer, line with { Pitch = line.Pitch * pitch }, second, at)).DefaultIfEmpty(at).Max();
            mixer.LastUntil(end);
            return end;
        }
    }

    static IEnumerable<string> Names(string pattern)
    {
        var list = Numbers().Match(pattern);
        if (!list.Success) return [pattern];
        return list.Groups[1].Value.Split(',').SelectMany(Count)
            .SelectMany(number => Names(pattern[..list.Index] + number + pattern[(list.Index + list.Length)..]));

        static IEnumerable<string> Count(string range) => range.Split('-') is [var first, var last]
            ? Enumerable.Range(int.Parse(first), int.Parse(last) - int.Parse(first) + 1).Select(n => n.ToString($"D{first.Length}"))
            : [range];
    }

    /// <param name="beat">in seconds.</param>
    /// <param name="from">the second at which its part begins.</param>
    /// <returns>the second at which the line ends.</returns>
    static float Play(Mixer mixer, Line line, float beat, float from)
    {
        float volume = 1, start = 0, repeat = 1;
        var notes = new List<string>();
        var words = line.Words;
        for (int i = 0; i < words.Length; i++)
        {
            if (words[i] == "volume") volume = Number(words[++i]);
            else if (words[i] == "at") start = Number(words[++i]);
            else if (words[i] == "repeat") repeat = Number(words[++i]);
            else if (words[i] != "|") notes.Add(words[i]);
        }
        float at = from + start * beat;
        for (int round = 0; round < repeat; round++)
            foreach (string chord in line.Chords)
                foreach (string note in notes)
                {
                    var parts = note.Split('/');
                    float length = (parts.Length > 1 ? Number(parts[1]) : 1) * beat;
                    if (parts[0] != "-")
                        foreach (string one in parts[0].Replace("chord", "r*+t*+f*").Split('+')) Play(mixer, line, one, chord, at, length, volume);
                    at += length;
                }
        return at;
    }

    static void Play(Mixer mixer, Line line, string note, string chord, float at, float length, float volume)
    {
        var ends = note.Split('>');
        var (from, to) = (Pitch(ends[0], chord) * line.Pitch, Pitch(ends[^1], chord) * line.Pitch);
        if (!Voices.Names.Contains(line.Voice)) throw new FormatException($"there is no voice '{line.Voice}', only {string.Join(", ", Voices.Names)}");
        mixer?.Add(line.Voice, at, length, from, to, volume);
    }

    /// <summary>"A4" is 440 hertz; "#" and "b" are half a step up and down.</summary>
    /// <param name="chord">what "r", "t" and "f" are the root, the third and the fifth of.</param>
    public static float Pitch(string text, string chord = null)
    {
        if (char.IsDigit(text[0])) return Number(text);
        if (chord != null && ChordTone().IsMatch(text))
        {
            int tone = StepOf(chord) + text[0] switch { 'r' => 0, 't' => chord.EndsWith('m') ? 3 : 4, _ => 7 };
            // As one of the whole chord it lies close to the others, from the G below middle C on.
            return text[1] == '*' ? Hertz((tone + 5) % 12 + 7, 3) : Hertz(tone, text[1] - '0');
        }
        if (!Note().IsMatch(text)) throw new FormatException($"'{text}' is no note like C4 or F#5");
        return Hertz(StepOf(text), text[^1] - '0');
    }

    static float Hertz(int step, int octave) => 440 * MathF.Pow(2, (step - 9) / 12f + octave - 4);

    /// <summary>How many half steps a note, or a chord's root, lies above C.</summary>
    static int StepOf(string name) => "C D EF G A B".IndexOf(name[0]) + (name.Length < 2 ? 0 : name[1] == '#' ? 1 : name[1] == 'b' ? -1 : 0);

    static string Checked(string chord) => Chord().IsMatch(chord) ? chord : throw new FormatException($"'{chord}' is no chord like G, Bb or F#m");

    static float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number : throw new FormatException($"'{text}' is no number");

    [GeneratedRegex(@"\{(\d[^}]*)}")]
    private static partial Regex Numbers();

    [GeneratedRegex("^[A-G][#b]?[0-9]$")]
    private static partial Regex Note();

    [GeneratedRegex("^[A-G][#b]?m?$")]
    private static partial Regex Chord();

    [GeneratedRegex(@"\b[rtf][0-9*]|\bchord")]
    private static partial Regex ChordTone();
}
