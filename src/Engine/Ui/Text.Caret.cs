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
        while (line < Lines.Lines.Count - 1 && point.Y < LineStart(line, size).Y - (LineHeight - Ascent) * size) line++;
        int best = Lines.Lines[line].Start;
        for (int letter = best; letter <= Lines.Lines[line].End; letter++)
        {
            if (letter < Words.Text.Length && char.IsLowSurrogate(Words.Text[letter])) continue;
            if (MathF.Abs(PlaceOf(letter, line, size).X - point.X) < MathF.Abs(PlaceOf(best, line, size).X - point.X)) best = letter;
        }
        return best;
    }

    /// <summary>The place above or below another one.</summary>
    internal int LetterBeside(int letter, int lines) => LetterAt(PlaceOf(letter) - new Vector2(0, lines * LineHeight * lineSpacing * Arrange()));

    int LineOf(int letter)
    {
        for (int i = Lines.Lines.Count - 1; i > 0; i--)
            if (Lines.Lines[i].Start <= letter) return i;
        return 0;
    }

    Vector2 PlaceOf(int letter, int lineIndex, float size)
    {
        var (line, start) = (Lines.Lines[lineIndex], LineStart(lineIndex, size));
        float x = 0;
        for (int i = line.FirstPiece; i < line.FirstPiece + line.PieceCount; i++)
        {
            var piece = Lines.Pieces[i];
            if (letter < piece.Start || letter > piece.Start + piece.Length) continue;
            x = PlaceIn(piece, letter);
            if (letter < piece.Start + piece.Length) break;
        }
        return start + new Vector2(x * size, 0);
    }

    /// <summary>From the line's left end, as a part of the font size.</summary>
    static float PlaceIn(in TextPiece piece, int letter)
    {
        float before = 0;
        foreach (ref readonly var glyph in piece.Shape.Glyphs.AsSpan())
            if (piece.Start + glyph.Letter < letter) before += glyph.Advance;
        return piece.X + ((piece.Level & 1) == 1 ? piece.Shape.Width - before : before);
    }

    void DrawCaret(QuadList quads, float size)
    {
        var (_, white) = App.Ui.Atlas.Find(null);
        for (int i = 0; i < Lines.Lines.Count && selectionStart != selectionEnd; i++) DrawSelection(quads, white, i, size);
        if (!showsCaret) return;
        int line = LineOf(selectionEnd);
        quads.Add(Bar(line, PlaceOf(selectionEnd, line, size).X - 1, 2, size), white, ShownColor.Premultiplied);
    }

    /// <summary>Word by word, for in two-way text what is selected together needn't stand together.</summary>
    void DrawSelection(QuadList quads, Area white, int lineIndex, float size)
    {
        var line = Lines.Lines[lineIndex];
        float start = LineStart(lineIndex, size).X;
        int first = Math.Min(selectionStart, selectionEnd), last = Math.Max(selectionStart, selectionEnd);
        for (int i = line.FirstPiece; i < line.FirstPiece + line.PieceCount; i++)
        {
            var piece = Lines.Pieces[i];
            int from = Math.Max(first, piece.Start), to = Math.Min(last, piece.Start + piece.Length);
            if (from >= to) continue;
            float a = PlaceIn(piece, from), b = PlaceIn(piece, to);
            quads.Add(Bar(lineIndex, start + Math.Min(a, b) * size, MathF.Abs(b - a) * size, size), white, SelectionColor.Premultiplied);
        }
    }

    Area Bar(int line, float x, float width, float size) =>
        new(x, LineStart(line, size).Y - (LineHeight - Ascent) * size, width, LineHeight * size);
}
