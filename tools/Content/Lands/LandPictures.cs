using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;
using Zererizoz.Engine;

namespace Zererizoz.Content;

/// <summary>A land from above: the map that players see, and the heights that the game reads from a picture's alpha.</summary>
static class LandPictures
{
    const int PixelsPerMetre = 2;

    /// <summary>The game tells by this colour where one can walk.</summary>
    static readonly Color walkable = new(134, 118, 93, 154);
    static readonly Color border = new(58, 45, 32, 220), hill = new(92, 80, 62, 170), water = new(76, 118, 142, 170), beyond = new(70, 62, 50, 170);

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

    public static byte[] Map(Land land)
    {
        int side = (int)(land.Width * land.Cell * PixelsPerMetre);
        return Picture(side, (x, z) =>
        {
            if (IsOpen(land, x, z)) return HasNeighbour(land, x, z, open: false) ? border : walkable;
            if (HasNeighbour(land, x, z, open: true)) return border;
            var at = land.Origin + new Vector2(x + 0.5f, z + 0.5f) / PixelsPerMetre;
            float edge = MathF.Min(MathF.Min(x, z), side - 1 - MathF.Max(x, z)) / (float)PixelsPerMetre;
            float height = land.HeightAt(at.X, at.Y);
            var color = land.WaterHeight > height ? water : Color.Between(hill, beyond, height / 12);
            return color with { A = (byte)(color.A * Math.Clamp(edge / 24, 0, 1)) };
        });
    }

    static bool HasNeighbour(Land land, int x, int z, bool open) =>
        IsOpen(land, x - 1, z) == open || IsOpen(land, x + 1, z) == open || IsOpen(land, x, z - 1) == open || IsOpen(land, x, z + 1) == open;

    static bool IsOpen(Land land, int x, int z)
    {
        (x, z) = ((int)(x / land.Cell / PixelsPerMetre), (int)(z / land.Cell / PixelsPerMetre));
        return (uint)x < (uint)land.Width && (uint)z < (uint)land.Depth && land.Open[z * land.Width + x];
    }

    static byte[] Picture(int side, Func<int, int, Color> paint)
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
