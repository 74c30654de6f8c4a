using System.Runtime.InteropServices;
using SkiaSharp;

namespace Zererizoz.Engine;

/// <summary>One look of a glyph.</summary>
/// <param name="Size">in quarters of a pixel.</param>
/// <param name="Shift">how far right of a whole pixel it stands, in quarters of a pixel.</param>
/// <param name="Outline">how far it is thickened all around, in quarters of a pixel.</param>
readonly record struct GlyphKey(FontFace Face, ushort Id, short Size, byte Shift, byte Outline);

/// <summary>A painted glyph.</summary>
/// <param name="Left">from the pen to the left edge, in pixels.</param>
/// <param name="Top">from the base line up to the top edge, in pixels.</param>
readonly record struct Glyph(AtlasPlace Place, int Left, int Top)
{
    public bool IsEmpty => Place.Width == 0;
}

/// <summary>Paints glyphs in white into the atlas.</summary>
sealed class GlyphPainter : IDisposable
{
    readonly SKPaint plain = new() { Color = SKColors.White, IsAntialias = true };
    readonly SKPaint thick = new()
    {
        Color = SKColors.White, IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round,
    };
    readonly SKTextBlobBuilder builder = new();
    SKSurface surface;

    public void Use(Texture texture)
    {
        surface?.Dispose();
        var info = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        surface = SKSurface.Create(info, Marshal.UnsafeAddrOfPinnedArrayElement(texture.Pixels, 0), texture.Width * 4);
    }

    /// <summary>The room that a glyph needs; its place is still to be found.</summary>
    public static Glyph Measure(GlyphKey key)
    {
        var bounds = key.Face.Bounds(key.Id, key.Size / 4f);
        if (bounds.Width <= 0 || bounds.Height <= 0) return default;
        float shift = key.Shift / 4f, outline = key.Outline / 4f;
        int left = (int)MathF.Floor(bounds.Left + shift - outline) - 1, top = (int)MathF.Floor(bounds.Top - outline) - 1;
        int right = (int)MathF.Ceiling(bounds.Right + shift + outline) + 1, bottom = (int)MathF.Ceiling(bounds.Bottom + outline) + 1;
        return new(new(0, 0, right - left, bottom - top), left, -top);
    }

    public void Paint(GlyphKey key, Glyph glyph)
    {
        var place = glyph.Place;
        ReadOnlySpan<ushort> id = [key.Id];
        builder.AddRun(id, key.Face.Raster(key.Size / 4f), new SKPoint(place.X - glyph.Left + key.Shift / 4f, place.Y + glyph.Top));
        using var blob = builder.Build();
        thick.StrokeWidth = key.Outline / 2f;
        surface.Canvas.DrawText(blob, 0, 0, key.Outline == 0 ? plain : thick);
        surface.Flush();
    }

    public void Dispose()
    {
        surface?.Dispose();
        builder.Dispose();
        plain.Dispose();
        thick.Dispose();
    }
}
