using System.Runtime.InteropServices;

namespace Zererizoz.Engine;

/// <summary>A word in its line, or what a line break has left of it. Lengths are parts of the font size.</summary>
/// <param name="X">from the line's left end.</param>
readonly record struct TextPiece(ShapedWord Shape, int Start, int Length, byte Level, bool IsBlank, float X);

/// <param name="Width">without the blanks at its end.</param>
readonly record struct TextLine(int FirstPiece, int PieceCount, int Start, int End, float Width);

/// <summary>Breaks a text's words into lines of a certain width.</summary>
sealed class TextLines
{
    /// <summary>A text in a box of its own preferred width must not break because of rounding.</summary>
    const float Tolerance = 0.001f;

    readonly List<TextPiece> pieces = [];
    readonly List<TextLine> lines = [];
    TextWords words;
    Font font;
    float limit;

    /// <summary>A word, and how many of its letters stand in the line before.</summary>
    readonly record struct Place(int Word, int Letter);

    public IReadOnlyList<TextLine> Lines => lines;
    public IReadOnlyList<TextPiece> Pieces => pieces;

    /// <param name="limit">the width of a line; infinite breaks only at the text's own line ends.</param>
    /// <returns>false if a word had to be cut.</returns>
    public bool Break(TextWords words, Font font, float limit)
    {
        (this.words, this.font, this.limit) = (words, font, limit);
        pieces.Clear();
        lines.Clear();
        bool isWhole = true;
        for (var from = new Place(0, 0); from.Word < words.Words.Length;)
        {
            var end = FindEnd(from);
            isWhole &= end.Letter == 0;
            AddLine(from, end);
            from = end;
        }
        if (lines.Count == 0 || words.Words[^1].IsLineEnd) lines.Add(new(pieces.Count, 0, words.Text.Length, words.Text.Length, 0));
        return isWhole;
    }

    /// <summary>Blanks at a line's end may stand out of it.</summary>
    Place FindEnd(Place from)
    {
        float width = 0;
        int breakAt = -1;
        for (int i = from.Word; i < words.Words.Length; i++)
        {
            var word = words.Words[i];
            if (word.IsLineEnd) return new(i + 1, 0);
            if (i > from.Word && word.MayStartLine) breakAt = i;
            int letter = i == from.Word ? from.Letter : 0;
            width += letter == 0 ? word.Width : Shape(word, letter, word.Length).Width;
            if (word.IsBlank || width <= limit + Tolerance) continue;
            return breakAt >= 0 ? new(breakAt, 0) : Cut(i, letter, isFirst: i == from.Word, width - limit);
        }
        return new(words.Words.Length, 0);
    }

    /// <summary>A word that is wider than a line goes on in the next one. Each line has one letter at least.</summary>
    Place Cut(int index, int from, bool isFirst, float excess)
    {
        var word = words.Words[index];
        float room = Shape(word, from, word.Length).Width - excess + Tolerance;
        int end = from;
        while (end < word.Length)
        {
            int next = end + (char.IsHighSurrogate(words.Text[word.Start + end]) ? 2 : 1);
            if (next >= word.Length || Shape(word, from, next).Width > room) break;
            end = next;
        }
        if (end == from && isFirst) end += char.IsHighSurrogate(words.Text[word.Start + end]) ? 2 : 1;
        return end >= word.Length ? new(index + 1, 0) : new(index, end);
    }

    ShapedWord Shape(TextWord word, int from, int end) =>
        from == 0 && end == word.Length ? word.Shape : font.Shape(words.Text.AsSpan(word.Start + from, end - from), (word.Level & 1) == 1);

    void AddLine(Place from, Place end)
    {
        int first = pieces.Count, textStart = words.Words[from.Word].Start + from.Letter, textEnd = textStart;
        for (int i = from.Word; i < end.Word || i == end.Word && end.Letter > 0; i++)
        {
            var word = words.Words[i];
            if (word.IsLineEnd) break;
            int start = i == from.Word ? from.Letter : 0, stop = i == end.Word ? end.Letter : word.Length;
            pieces.Add(new(Shape(word, start, stop), word.Start + start, stop - start, word.Level, word.IsBlank, 0));
            textEnd = word.Start + stop;
        }
        float width = Arrange(CollectionsMarshal.AsSpan(pieces)[first..]);
        lines.Add(new(first, pieces.Count - first, textStart, textEnd, width));
    }

    /// <summary>Puts a line's pieces in the order in which they are seen, and side by side.</summary>
    /// <returns>the width without the blanks at the end.</returns>
    float Arrange(Span<TextPiece> line)
    {
        int seen = line.Length;
        while (seen > 0 && line[seen - 1].IsBlank) seen--;
        if (words.HasTwoWays) Reorder(line[..seen]);
        float x = 0, width = 0;
        for (int i = 0; i < line.Length; i++)
        {
            line[i] = line[i] with { X = x };
            x += line[i].Shape.Width;
            if (i < seen) width = x;
        }
        return width;
    }

    /// <summary>Each stretch of a level and above is turned round, from the highest level down.</summary>
    static void Reorder(Span<TextPiece> line)
    {
        for (int level = 2; level >= 1; level--)
            for (int i = 0; i < line.Length; i++)
            {
                int end = i;
                while (end < line.Length && line[end].Level >= level) end++;
                line[i..end].Reverse();
                i = Math.Max(i, end - 1);
            }
    }
}
