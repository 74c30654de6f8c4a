using SkiaSharp;

namespace Zererizoz.Content;

/// <summary>
/// Noise for the surfaces of drawings, as black pixels of varying opacity. Each texture joins itself at its edges, so that
/// frames can repeat it.
/// </summary>
static class Textures
{
    const int Side = 128;

    /// <summary>By name, as addresses for image elements.</summary>
    public static IEnumerable<KeyValuePair<string, string>> All =>
    [
        new("grain", Noise(1 / 128f, 18 / 128f, octaves: 4, seed: 3)),
        new("clouds", Noise(6 / 128f, 6 / 128f, octaves: 4, seed: 5)),
    ];

    static string Noise(float across, float along, int octaves, float seed)
    {
        var info = new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var bitmap = new SKBitmap(info);
        using (var canvas = new SKCanvas(bitmap))
        using (var shader = SKShader.CreatePerlinNoiseFractalNoise(across, along, octaves, seed, new SKSizeI(Side, Side)))
        using (var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Src }) canvas.DrawPaint(paint);
        // The noise stays close to the middle; stretched, it reaches from clear to black.
        foreach (ref var pixel in bitmap.GetPixelSpan().Cast())
            pixel = (uint)Math.Clamp(((int)(pixel >> 24) - 128) * 3 + 100, 0, 255) << 24;
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return "data:image/png;base64," + Convert.ToBase64String(png.ToArray());
    }

    static Span<uint> Cast(this Span<byte> bytes) => System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(bytes);
}
