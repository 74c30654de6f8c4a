using System.Numerics;

namespace Zererizoz.Engine;

// What an input field needs: places between letters, and how they show.
public sealed partial class Text
{
    /// <summary>How thick the line is, as a part of the font size.</summary>
    const float Underline = 0.08f;

    static readonly Color SelectionColor = new(168, 206, 255, 192);

    int selectionStart, selectionEnd, composedLetters;
    bool showsCaret;

    /// <param name="end">where the caret stands.</param>
    /// <param name="composed">so many letters before the caret are underlined, since they are still being composed.</param>
    internal void Select(int start, int end, bool showsCaret, int composed = 0)
    {
        if ((selectionStart, selectionEnd, this.showsCaret, composedLetters) == (start, end, showsCaret, composed)) return;
        (selectionStart, selectionEnd, this.showsCaret, composedLetters) = (start, end, showsCaret, composed);
        LookChanged();
    }

    /// <summary>The base line's point before a letter, in the object's own space.</summary>
    internal Vector2 PlaceOf(int letter)
    {
        float size = Arrange();
        return PlaceOf(letter, LineOf(letter), size);
    }

    /// <summary>The caret's bar, seen from the lower left of the picture.</summary>
    internal Area CaretOnScreen
    {
        get
        {
            float size = Arrange();
            int line = LineOf(selectionEnd);
            var bar = Bar(line, PlaceOf(selectionEnd, line, size).X, 0, size);
            Vector2 low = Rectangle.ToScreen(new(bar.X, bar.Y)), high = Rectangle.ToScreen(new(bar.X, bar.Top));
            return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }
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
        DrawBars(quads, white, Math.Min(selectionStart, selectionEnd), Math.Max(selectionStart, selectionEnd), size, LineHeight, SelectionColor);
        DrawBars(quads, white, selectionEnd - composedLetters, selectionEnd, size, Underline, ShownColor);
        if (!showsCaret) return;
        int line = LineOf(selectionEnd);
        quads.Add(Bar(line, PlaceOf(selectionEnd, line, size).X - 1, 2, size), white, ShownColor.Premultiplied);
    }

    /// <summary>Word by word, for in two-way text what is written together needn't stand together.</summary>
    void DrawBars(QuadList quads, Area white, int first, int last, float size, float height, Color color)
    {
        for (int i = 0; i < Lines.Lines.Count && first < last; i++)
        {
            var line = Lines.Lines[i];
            float start = LineStart(i, size).X;
            for (int k = line.FirstPiece; k < line.FirstPiece + line.PieceCount; k++)
            {
                var piece = Lines.Pieces[k];
                int from = Math.Max(first, piece.Start), to = Math.Min(last, piece.Start + piece.Length);
                if (from >= to) continue;
                float a = PlaceIn(piece, from), b = PlaceIn(piece, to);
                quads.Add(Bar(i, start + Math.Min(a, b) * size, MathF.Abs(b - a) * size, size) with { Height = height * size }, white, color.Premultiplied);
            }
        }
    }

    Area Bar(int line, float x, float width, float size) =>
        new(x, LineStart(line, size).Y - (LineHeight - Ascent) * size, width, LineHeight * size);
}
