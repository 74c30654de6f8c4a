namespace Zererizoz.Engine;

/// <summary>A text as it comes out in its rectangle.</summary>
/// <param name="Letters">without colour tags.</param>
/// <param name="FontSize">after it has shrunk to fit.</param>
/// <param name="Area">what its lines cover, in the object's own space and without the air above and below them.</param>
/// <param name="CutsWord">a word is wider than a line, and goes on in the next one.</param>
/// <param name="UnknownLetters">those that no font has, and that show as boxes.</param>
public sealed record TextPrint(string Letters, float FontSize, Area Area, bool CutsWord, string UnknownLetters);

public sealed partial class Text
{
    public TextPrint Print()
    {
        float size = Arrange(), air = (LineHeight - 1) / 2 * size;
        bool isWhole = Break(size, Rectangle.RealSize);
        int widest = Enumerable.Range(0, Lines.Lines.Count).MaxBy(i => Lines.Lines[i].Width);
        float top = LineStart(0, size).Y + Ascent * size - air, height = HeightOf(Lines.Lines.Count, size) - 2 * air;
        var unknown = Words.Words.SelectMany(word => word.Shape.Glyphs.Where(glyph => glyph.Id == 0).Select(glyph => Words.Text[word.Start + glyph.Letter]));
        var area = new Area(LineStart(widest, size).X, top - height, Lines.Lines[widest].Width * size, height);
        return new(Words.Text, size, area, !isWhole, string.Concat(unknown));
    }
}
