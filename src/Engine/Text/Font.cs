using System.Runtime.InteropServices;
using HB = HarfBuzzSharp;

namespace Zererizoz.Engine;

[Flags]
public enum FontCut { Plain = 0, Bold = 1, Serif = 2 }

/// <summary>
/// A typeface with everything that it falls back to: Latin and Cyrillic first, then Korean, Japanese and Chinese, Arabic and
/// signs. The language chooses among the shapes of Chinese characters.
/// </summary>
public sealed class Font
{
    /// <summary>Chats bring ever new words; this many are remembered.</summary>
    const int MostWords = 20000;

    readonly FontFiles files;
    readonly HB.Language language;
    readonly Dictionary<string, ShapedWord> rightwards = [], leftwards = [];
    readonly List<ShapedGlyph> glyphs = [];
    readonly Font[] cuts = new Font[(int)(FontCut.Bold | FontCut.Serif) + 1];

    /// <param name="language">such as "ko", "ja", "zh-Hans" or "zh-Hant".</param>
    public Font(string name, string language = "en", FontCut cut = FontCut.Plain)
    {
        Name = name;
        Language = language;
        Cut = cut;
        this.language = new(language);
        files = App.Current.Part<FontFiles>();
    }

    public string Name { get; }
    public string Language { get; }
    public FontCut Cut { get; }

    /// <summary>The same typeface for texts that are bold or have serifs.</summary>
    internal Font With(FontCut cut) => (cut | Cut) == Cut ? this : cuts[(int)cut] ??= new(Name, Language, cut | Cut);

    /// <summary>Arranges the glyphs of a word, which runs in one direction.</summary>
    internal ShapedWord Shape(ReadOnlySpan<char> word, bool isLeftwards)
    {
        var known = isLeftwards ? leftwards : rightwards;
        var bySpan = known.GetAlternateLookup<ReadOnlySpan<char>>();
        if (bySpan.TryGetValue(word, out var shaped)) return shaped;
        if (known.Count >= MostWords) known.Clear();
        bySpan[word] = shaped = ShapeAnew(word, isLeftwards);
        return shaped;
    }

    ShapedWord ShapeAnew(ReadOnlySpan<char> word, bool isLeftwards)
    {
        glyphs.Clear();
        for (int start = 0; start < word.Length;)
        {
            int end = FindRun(word, start, out var face, out var script);
            if (face == null) break;
            int before = glyphs.Count;
            ShapeRun(word, start, end, face, script, isLeftwards);
            // Glyphs come from left to right, so a later run stands before the earlier ones.
            if (isLeftwards && before > 0) MoveToStart(before);
            start = end;
        }
        float width = 0;
        foreach (var glyph in glyphs) width += glyph.Advance;
        return new([.. glyphs], width);
    }

    /// <summary>The longest part from here on that one font file and one script can write.</summary>
    int FindRun(ReadOnlySpan<char> word, int start, out FontFace face, out HB.Script script)
    {
        (face, script) = (null, HB.Script.Common);
        int i = start;
        while (i < word.Length)
        {
            System.Text.Rune.DecodeFromUtf16(word[i..], out var letter, out int length);
            var own = HB.UnicodeFunctions.Default.GetScript(letter.Value);
            bool isAnyScript = own == HB.Script.Common || own == HB.Script.Inherited;
            // Marks and signs stay with the letters before them as long as their font has them.
            bool fits = (isAnyScript || script == HB.Script.Common || own == script) && face != null && face.Has(letter.Value);
            if (!fits && face != null) break;
            face ??= files.FaceFor(letter.Value, Cut);
            if (!isAnyScript) script = own;
            i += length;
        }
        return i;
    }

    void ShapeRun(ReadOnlySpan<char> word, int start, int end, FontFace face, HB.Script script, bool isLeftwards)
    {
        using var buffer = new HB.Buffer();
        buffer.AddUtf16(word, start, end - start);
        buffer.Direction = isLeftwards ? HB.Direction.RightToLeft : HB.Direction.LeftToRight;
        buffer.Script = script;
        buffer.Language = language;
        face.Shaper.Shape(buffer);
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        float unit = 1f / face.UnitsPerEm;
        for (int i = 0; i < infos.Length; i++)
        {
            var (info, place) = (infos[i], places[i]);
            glyphs.Add(new(face, (ushort)info.Codepoint, (int)info.Cluster, place.XOffset * unit, place.YOffset * unit, place.XAdvance * unit));
        }
    }

    void MoveToStart(int from)
    {
        var all = CollectionsMarshal.AsSpan(glyphs);
        all[..from].Reverse();
        all[from..].Reverse();
        all.Reverse();
    }
}

/// <summary>One glyph of a word. All lengths are parts of the font size.</summary>
/// <param name="Letter">where its letter stands in the word.</param>
readonly record struct ShapedGlyph(FontFace Face, ushort Id, int Letter, float X, float Y, float Advance);

/// <summary>A word's glyphs from left to right, for every font size.</summary>
sealed record ShapedWord(ShapedGlyph[] Glyphs, float Width);
