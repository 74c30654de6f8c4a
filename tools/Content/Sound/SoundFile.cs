using System.Globalization;
using System.Text.RegularExpressions;

namespace Zererizoz.Content;

/// <summary>
/// Sounds and tunes as text:
/// <code>
/// sound sound_gui_check
///   bell    E6/0.1 B6/0.3
///   hiss    4000>800/0.05 volume 0.4
/// sound BGM_S_Town
///   tempo   96
///   echo    0.3
///   flute   D5 E5/2 - | G5/3  volume 0.5
///   pluck   G3+B3+D4 G3/0.5   repeat 8  at 4
/// </code>
/// A line is a voice that plays one note after the other: a note or a number of hertz, several at once with "+", gliding with
/// "&gt;", its length in beats behind "/"; "-" is a rest and "|" means nothing. A beat is a second unless a tempo is told.
/// "loops" lets the end ring on into the beginning. "{1-12}" or "{1,4-6}" in a name makes as many sounds, each a little higher or lower.
/// </summary>
sealed partial class SoundFile
{
    sealed class Entry(string name)
    {
        public string Name => name;
        public float Tempo = 60, Echo;
        public bool Loops;
        public readonly List<(string Voice, string[] Words)> Parts = [];
    }

    readonly List<Entry> entries = [];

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
        if (words[0] == "sound") entries.Add(new(words[1]));
        else if (entries.Count == 0) throw new FormatException("it stands under no sound");
        else if (words[0] == "tempo") entries[^1].Tempo = Number(words[1]);
        else if (words[0] == "echo") entries[^1].Echo = Number(words[1]);
        else if (words[0] == "loops") entries[^1].Loops = true;
        else
        {
            // A trial that nobody plays, so that a mistake shows with its line.
            Play(null, words[0], words[1..], 60, 1);
            entries[^1].Parts.Add((words[0], words[1..]));
        }
    }

    /// <summary>Each sound's name with its samples.</summary>
    public IEnumerable<(string Name, short[] Samples)> Make() =>
        entries.SelectMany(entry => Names(entry.Name).Select((name, number) => (entry, name, number))).AsParallel()
            .Select(x => (x.name, Make(x.entry, x.name == x.entry.Name ? 1 : PitchOf(x.number))));

    /// <summary>A few steps up and down, so that neighbours differ.</summary>
    static float PitchOf(int number) => MathF.Pow(2, (number * 3 % 7 - 3) / 24f);

    static short[] Make(Entry entry, float pitch)
    {
        var mixer = new Mixer();
        foreach (var (voice, words) in entry.Parts) Play(mixer, voice, words, entry.Tempo, pitch);
        return mixer.Finish(entry.Echo, entry.Loops);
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

    static void Play(Mixer mixer, string voice, string[] words, float tempo, float pitch)
    {
        float volume = 1, start = 0, repeat = 1;
        var notes = new List<string>();
        for (int i = 0; i < words.Length; i++)
        {
            if (words[i] == "volume") volume = Number(words[++i]);
            else if (words[i] == "at") start = Number(words[++i]);
            else if (words[i] == "repeat") repeat = Number(words[++i]);
            else if (words[i] != "|") notes.Add(words[i]);
        }
        float second = 60 / tempo, at = start * second;
        for (int round = 0; round < repeat; round++)
            foreach (string note in notes)
            {
                var parts = note.Split('/');
                float length = (parts.Length > 1 ? Number(parts[1]) : 1) * second;
                if (parts[0] != "-")
                    foreach (string one in parts[0].Split('+')) Play(mixer, voice, one, at, length, volume, pitch);
                at += length;
            }
    }

    static void Play(Mixer mixer, string voice, string note, float at, float length, float volume, float pitch)
    {
        var ends = note.Split('>');
        var (from, to) = (Pitch(ends[0]) * pitch, Pitch(ends[^1]) * pitch);
        if (!Mixer.Voices.Contains(voice)) throw new FormatException($"there is no voice '{voice}', only {string.Join(", ", Mixer.Voices)}");
        mixer?.Add(voice, at, length, from, to, volume);
    }

    /// <summary>"A4" is 440 hertz; "#" and "b" are half a step up and down.</summary>
    public static float Pitch(string text)
    {
        if (char.IsDigit(text[0])) return Number(text);
        int step = "C D EF G A B".IndexOf(text[0]), octave = text[^1] - '0';
        if (step < 0 || octave is < 0 or > 9) throw new FormatException($"'{text}' is no note like C4 or F#5");
        if (text.Length > 2) step += text[1] == '#' ? 1 : -1;
        return 440 * MathF.Pow(2, (step - 9) / 12f + octave - 4);
    }

    static float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number : throw new FormatException($"'{text}' is no number");

    [GeneratedRegex(@"\{(\d[^}]*)}")]
    private static partial Regex Numbers();
}
