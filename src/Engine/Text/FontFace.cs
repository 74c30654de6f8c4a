using SkiaSharp;
using HB = HarfBuzzSharp;

namespace Zererizoz.Engine;

/// <summary>One opened font file: HarfBuzz arranges its glyphs, Skia paints them.</summary>
sealed class FontFace : IDisposable
{
    readonly SKTypeface typeface;
    readonly Dictionary<float, SKFont> rasters = [];
    readonly ushort[] id = new ushort[1];
    readonly float[] width = new float[1];
    readonly SKRect[] bounds = new SKRect[1];

    FontFace(string file, SKTypeface typeface)
    {
        this.typeface = typeface;
        UnitsPerEm = typeface.UnitsPerEm;
        using var content = HB.Blob.FromFile(file);
        using var face = new HB.Face(content, 0) { UnitsPerEm = UnitsPerEm };
        Shaper = new HB.Font(face);
        Shaper.SetScale(UnitsPerEm, UnitsPerEm);
    }

    public HB.Font Shaper { get; }
    public int UnitsPerEm { get; }

    /// <returns>none if the file is no font.</returns>
    public static FontFace Open(string file) => SKTypeface.FromFile(file, 0) is { } typeface ? new(file, typeface) : null;

    public bool Has(int letter) => Shaper.TryGetNominalGlyph((uint)letter, out _);

    public SKFont Raster(float size)
    {
        if (rasters.TryGetValue(size, out var font)) return font;
        return rasters[size] = new(typeface, size) { Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None, Subpixel = true };
    }

    /// <summary>The glyph's ink around its pen point; y grows downwards.</summary>
    public SKRect Bounds(ushort glyph, float size)
    {
        id[0] = glyph;
        Raster(size).GetGlyphWidths(id, width, bounds, null);
        return bounds[0];
    }

    /// <summary>HarfBuzz keeps the whole file in memory, and the garbage collector gives nothing of it back.</summary>
    public void Dispose()
    {
        Shaper.Dispose();
        foreach (var raster in rasters.Values) raster.Dispose();
        typeface.Dispose();
    }
}
