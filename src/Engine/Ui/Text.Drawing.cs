/*
 * Turns a text into quads, working from back to front: selection and caret, then the shadow's and
 * the outline's copies, then the letters themselves. Each pass goes from lines to pieces to
 * glyphs, which are looked up in the interface's atlas. Lines are arranged first, since every
 * later step reads them and the size that comes with them. Positions are worked out in whole
 * pixels from the rectangle's top left and turned back into units for the quad.
 */
using System.Numerics;

namespace Zererizoz.Engine;

public sealed partial class Text
{
    /// <summary>From this size on, in pixels, nobody sees where between two pixels a letter stands.</summary>
    const float LargestShifted = 40;

    // Letters are placed in whole pixels from the rectangle's top left, so that they stay sharp.
    internal override void Build(QuadList quads, float scale)
    {
        quads.Texture = App.Ui.Atlas.Texture;
        float size = Arrange();
        var area = Rectangle.Area;
        quads.PixelOrigin = new(area.X, area.Top);
        DrawCaret(quads, size);
        if (Object.Get<Shadow>() is { IsOn: true } shadow)
            DrawLines(quads, size, scale, new(shadow.Over(ShownColor), 0, shadow.Distance));
        if (Object.Get<Outline>() is { IsOn: true } outline)
            DrawLines(quads, size, scale, new(outline.Over(ShownColor), outline.Thickness * scale, default));
        // Quads before this index are selection, caret and copies; the text's own letters start
        // here.
        quads.FirstOwn = quads.Count;
        DrawLines(quads, size, scale, default);
    }

    /// <summary>How the letters are drawn once more behind themselves.</summary>
    /// <param name="Color">none is each letter's own.</param>
    /// <param name="Outline">in pixels.</param>
    readonly record struct Copy(Color? Color, float Outline, Vector2 Shift);

    void DrawLines(QuadList quads, float size, float scale, Copy copy)
    {
        var area = Rectangle.Area;
        for (int i = 0; i < Lines.Lines.Count; i++)
        {
            var line = Lines.Lines[i];
            var start = LineStart(i, size);
            // Measures from the rectangle's top down to the line's bottom. The first line is drawn
            // even if it is too tall.
            if (hidesOverflow && i > 0 && area.Top - start.Y + (LineHeight - Ascent) * size > area.Height + 0.01f) break;
            // Pixels count downwards here but units upwards, so both the base line and the shift
            // change sign.
            float x = MathF.Round((start.X - area.X + copy.Shift.X) * scale), y = MathF.Round((area.Top - start.Y - copy.Shift.Y) * scale);
            for (int k = line.FirstPiece; k < line.FirstPiece + line.PieceCount; k++)
                if (!Lines.Pieces[k].IsBlank) DrawPiece(quads, Lines.Pieces[k], new(x, y), size * scale, scale, copy);
        }
    }

    /// <param name="pen">in pixels from the rectangle's top left, y downwards.</param>
    /// <param name="size">in pixels.</param>
    void DrawPiece(QuadList quads, in TextPiece piece, Vector2 pen, float size, float scale, Copy copy)
    {
        var (atlas, area) = (App.Ui.Atlas, Rectangle.Area);
        float x = piece.X;
        foreach (ref readonly var letter in piece.Shape.Glyphs.AsSpan())
        {
            float exact = pen.X + (x + letter.X) * size;
            float whole = size < LargestShifted ? MathF.Floor(exact) : MathF.Round(exact);
            // Moves on before the test for an empty glyph, so that spaces keep their width.
            x += letter.Advance;
            // The shift counts quarter pixels: 10.6 gives whole 10 and shift 2.
            byte shift = size < LargestShifted ? (byte)((exact - whole) * 4) : (byte)0, outline = (byte)Math.Clamp(copy.Outline * 4, 0, 255);
            // The size is keyed in quarter pixels too: 18.3 becomes 73. The cap of 4000 keeps it
            // within a short.
            var glyph = atlas.Find(new GlyphKey(letter.Face, letter.Id, (short)Math.Min(size * 4 + 0.5f, 4000), shift, outline));
            if (glyph.IsEmpty) continue;
            float left = whole + glyph.Left, top = pen.Y - MathF.Round(letter.Y * size) - glyph.Top;
            float width = glyph.Place.Width / scale, height = glyph.Place.Height / scale;
            quads.Add(new(area.X + left / scale, area.Top - top / scale - height, width, height),
                atlas.Part(glyph.Place), (copy.Color ?? ColorAt(piece.Start + letter.Letter)).Premultiplied);
        }
    }

    Color ColorAt(int letter)
    {
        // Searching from the back finds the last change at or before the letter, which needs them
        // ordered by Start.
        int change = Words.Colors.Length - 1;
        while (change >= 0 && Words.Colors[change].Start > letter) change--;
        if (change < 0 || Words.Colors[change].Color is not { } color) return ShownColor;
        // A tag's colour still fades with the whole text.
        return color * Color.White.WithAlpha(ShownColor.A / 255f);
    }

    /// <summary>Where the pen starts a line, in the object's own space.</summary>
    Vector2 LineStart(int line, float size)
    {
        var area = Rectangle.Area;
        float free = area.Width - Lines.Lines[line].Width * size, freeHeight = area.Height - HeightOf(Lines.Lines.Count, size);
        // The remainder picks the column, the quotient the row: Right is 5, so it takes all of the
        // free width and half of the free height.
        float x = area.X + free * ((int)alignment % 3) / 2, y = area.Top - freeHeight * ((int)alignment / 3) / 2;
        return new(x, y - (Ascent + line * LineHeight * lineSpacing) * size);
    }
}
