using System.Numerics;

namespace Zererizoz.Engine;

// What an input field needs: places between letters, and how they show.
public sealed partial class Text
{
    static readonly Color SelectionColor = new(168, 206, 255, 192);

    int selectionStart, selectionEnd;
    bool showsCaret;

    /// <param name="end">where the caret stands.</param>
    internal void Select(int start, int end, bool showsCaret)
    {
        if ((selectionStart, selectionEnd, this.showsCaret) == (start, end, showsCaret)) return;
        (selectionStart, selectionEnd, this.showsCaret) = (start, end, showsCaret);
        LookChanged();
    }

    /// <summary>The base line's point before a letter, in the object's own space.</summary>
    internal Vector2 PlaceOf(int letter)
    {
        float size = Arrange();
        return PlaceOf(letter, LineOf(letter), size);
    }

    /// <summary>The place between two letters that is nearest to a point of the own space.</summary>
    internal int LetterAt(Vector2 point)
    {
        float size = Arrange();
        int line = 0;
        while (line < lines.Lines.Count - 1 && point.Y < LineStart(line, size).Y - (LineHeight - Ascent) * size) line++;
        int best = lines.Lines[line].Start;
        for (int letter = best; letter <= lines.Lines[line].End; letter++)
        {
            if (letter < words.Text.Length && char.IsLowSurrogate(words.Text[letter])) continue;
            if (MathF.Abs(PlaceOf(letter, line, size).X - point.X) < MathF.Abs(PlaceOf(best, line, size).X - point.X)) best = letter;
        }
        return best;
    }

    /// <summary>The place above or below another one.</summary>
    internal int LetterBeside(int letter, int lines) => LetterAt(PlaceOf(letter) - new Vector2(0, lines * LineHeight * lineSpacing * Arrange()));

    int LineOf(int letter)
    {
        for (int i = lines.Lines.Count - 1; i > 0; i--)
            if (lines.Lines[i].Start <= letter) return i;
        return 0;
    }

    Vector2 PlaceOf(int letter, int lineIndex, float size)
    {
        var (line, start) = (lines.Lines[lineIndex], LineStart(lineIndex, size));
        float x = 0;
        for (int i = line.FirstPiece; i < line.FirstPiece + line.PieceCount; i++)
        {
            var piece = lines.Pieces[i];
            if (letter < piece.Start || letter > piece.Start + piece.Length) continue;
            float before = 0;
            foreach (var glyph in piece.Shape.Glyphs)
                if (piece.Start + glyph.Letter < letter) before += glyph.Advance;
            x = piece.X + ((piece.Level & 1) == 1 ? piece.Shape.Width - before : before);
            if (letter < piece.Start + piece.Length) break;
        }
        return start + new Vector2(x * size, 0);
    }

    void DrawCaret(QuadList quads, float size)
    {
        var (_, white) = App.Ui.Atlas.Find(null);
        int from = Math.Min(selectionStart, selectionEnd), to = Math.Max(selectionStart, selectionEnd);
        for (int i = 0; i < lines.Lines.Count && from < to; i++)
        {
            int first = Math.Max(from, lines.Lines[i].Start), last = Math.Min(to, lines.Lines[i].End);
            if (first >= last) continue;
            float a = PlaceOf(first, i, size).X, b = PlaceOf(last, i, size).X;
            quads.Add(Bar(i, Math.Min(a, b), MathF.Abs(b - a), size), white, SelectionColor.Premultiplied);
        }
        if (!showsCaret) return;
        int line = LineOf(selectionEnd);
        quads.Add(Bar(line, PlaceOf(selectionEnd, line, size).X - 1, 2, size), white, ShownColor.Premultiplied);
    }

    Area Bar(int line, float x, float width, float size) =>
        new(x, LineStart(line, size).Y - (LineHeight - Ascent) * size, width, LineHeight * size);
}
