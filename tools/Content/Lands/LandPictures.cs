using System.Runtime.InteropServices;
using SkiaSharp;
using Zererizoz.Engine;

namespace Zererizoz.Content;

/// <summary>A land from above, such as the heights that the game reads from a picture's alpha.</summary>
static class LandPictures
{
    /// <summary>The lowest whole height, which a pixel without alpha stands for.</summary>
    public static int ZeroOf(Land land) => (int)MathF.Floor(land.Heights.Min());

    /// <summary>A pixel for each metre, the lowest row the one with the lowest z.</summary>
    public static byte[] Heights(Land land)
    {
        int side = (int)(land.Width * land.Cell), zero = ZeroOf(land);
        return Picture(side, (x, z) =>
        {
            // Flights go as high as the highest pixel, and that is above everything.
            float height = x == 0 && z == 0 ? land.Sky : land.HeightAt(land.Origin.X + x, land.Origin.Y + z);
            return Color.White with { A = (byte)Math.Clamp(MathF.Round(height - zero), 0, 255) };
        });
    }

    /// <param name="paint">gets x and z.</param>
    public static byte[] Picture(int side, Func<int, int, Color> paint)
    {
        var pixels = new Color[side * side];
        Parallel.For(0, side, z =>
        {
            for (int x = 0; x < side; x++) pixels[(side - 1 - z) * side + x] = paint(x, z);
        });
        using var image = SKImage.FromPixelCopy(new(side, side, SKColorType.Rgba8888, SKAlphaType.Unpremul), MemoryMarshal.AsBytes<Color>(pixels).ToArray());
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
