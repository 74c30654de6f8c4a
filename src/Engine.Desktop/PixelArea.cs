using System.Numerics;

namespace Zererizoz.Engine.Desktop;

/// <summary>A part of the window, or of a picture in memory, in pixels with the origin at the lower left.</summary>
readonly record struct PixelArea(int X, int Y, int Width, int Height)
{
    const float Shape = 16f / 9;

    public bool IsEmpty => Width <= 0 || Height <= 0;

    /// <summary>The largest 16:9 part in the middle of a window; the rest stays black.</summary>
    public static PixelArea Middle(int width, int height)
    {
        int w = Math.Min(width, (int)MathF.Round(height * Shape)), h = Math.Min(height, (int)MathF.Round(width / Shape));
        return new((width - w) / 2, (height - h) / 2, w, h);
    }

    /// <summary>As large as this one, or as fits into a size, in the same shape.</summary>
    public PixelArea ShrunkTo(int width, int height)
    {
        float scale = Math.Min(1, Math.Min(width / (float)Math.Max(Width, 1), height / (float)Math.Max(Height, 1)));
        return new(0, 0, Round(Width * scale), Round(Height * scale));
    }

    /// <summary>A part given in fractions of this one. Neighbours share their edges: each edge is rounded, not each size.</summary>
    public PixelArea Part(Area part)
    {
        int left = Round(part.X * Width), bottom = Round(part.Y * Height);
        return new(X + left, Y + bottom, Math.Max(0, Round(part.Right * Width) - left), Math.Max(0, Round(part.Top * Height) - bottom));
    }

    public PixelArea Overlap(PixelArea other)
    {
        int x = Math.Max(X, other.X), y = Math.Max(Y, other.Y);
        int right = Math.Min(X + Width, other.X + other.Width), top = Math.Min(Y + Height, other.Y + other.Height);
        return new(x, y, Math.Max(0, right - x), Math.Max(0, top - y));
    }

    /// <summary>Where a point of the window lies in a picture that fills this part.</summary>
    public Vector2 ToPicture(Vector2 point, Picture picture) =>
        (point - new Vector2(X, Y)) * new Vector2((float)picture.Width / Width, (float)picture.Height / Height);

    static int Round(float v) => (int)MathF.Round(v, MidpointRounding.AwayFromZero);
}
