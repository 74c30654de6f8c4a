using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>The ways to lay an image's texture over its area.</summary>
static class ImageShapes
{
    const float MostTiles = 4000;

    /// <summary>One stretched quad, of which only a part shows.</summary>
    /// <param name="source">the part of the texture, with its origin at the top left.</param>
    public static void Part(QuadList quads, Area area, Area shown, Area source, Color color)
    {
        shown = shown.Overlap(area);
        if (shown.Width <= 0 || shown.Height <= 0) return;
        float u = source.Width / area.Width, v = source.Height / area.Height;
        quads.Add(shown, new(source.X + (shown.X - area.X) * u, source.Y + (area.Top - shown.Top) * v, shown.Width * u, shown.Height * v), color);
    }

    /// <summary>Corners keep their size, edges stretch along one side, the middle along both.</summary>
    public static void Frame(QuadList quads, Area area, Area shown, Area source, Sprite sprite, Color color)
    {
        var border = sprite.Border / sprite.Density;
        // A rectangle smaller than the borders squeezes them.
        if (border.X + border.Z > area.Width) border *= area.Width / (border.X + border.Z);
        if (border.Y + border.W > area.Height) border *= area.Height / (border.Y + border.W);
        float u = source.Width / sprite.Area.Width, v = source.Height / sprite.Area.Height;
        Span<float> x = [area.X, area.X + border.X, area.Right - border.Z, area.Right];
        Span<float> y = [area.Top, area.Top - border.W, area.Y + border.Y, area.Y];
        Span<float> s = [source.X, source.X + sprite.Border.X * u, source.Right - sprite.Border.Z * u, source.Right];
        Span<float> t = [source.Y, source.Y + sprite.Border.W * v, source.Top - sprite.Border.Y * v, source.Top];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                var part = new Area(x[column], y[row + 1], x[column + 1] - x[column], y[row] - y[row + 1]);
                if (part.Width <= 0 || part.Height <= 0) continue;
                var piece = new Area(s[column], t[row], s[column + 1] - s[column], t[row + 1] - t[row]);
                if (!sprite.IsTiled) Part(quads, part, shown, piece, color);
                else Tiles(quads, part, shown, piece,
                    new(column == 1 ? piece.Width / u / sprite.Density : part.Width, row == 1 ? piece.Height / v / sprite.Density : part.Height), color);
            }
    }

    /// <summary>The source again and again, from the top left; what sticks out is cut off.</summary>
    public static void Tiles(QuadList quads, Area area, Area shown, Area source, Vector2 tile, Color color)
    {
        // Tiles too small to be told apart would only cost time.
        if (area.Width / tile.X * (area.Height / tile.Y) > MostTiles)
        {
            Part(quads, area, shown, source, color);
            return;
        }
        var end = shown.Overlap(area);
        for (float y = area.Top - tile.Y; y > area.Y - tile.Y; y -= tile.Y)
            for (float x = area.X; x < area.Right; x += tile.X)
                Part(quads, new(x, y, tile.X, tile.Y), end, source, color);
    }

    /// <summary>The part of the area that a clock's hand has passed, starting at the top.</summary>
    public static void Pie(QuadList quads, Area area, Area source, Color color, float amount, bool isBackwards)
    {
        quads.AreUpright = amount == 1;
        if (amount == 1)
        {
            quads.Add(area, source, color);
            return;
        }
        // Eight pieces, each from one corner or middle of an edge to the next, so every piece is a triangle.
        for (int piece = 0; piece < 8 && piece < amount * 8; piece++)
        {
            var (first, last) = (OnEdge(piece), OnEdge(Math.Min(piece + 1, amount * 8)));
            if (isBackwards) (first, last) = (first with { X = -first.X }, last with { X = -last.X });
            var (center, a, b) = (CornerAt(default), CornerAt(first), CornerAt(last));
            if (isBackwards) quads.Corners4(center, a, b, center);
            else quads.Corners4(center, b, a, center);
        }

        Corner CornerAt(Vector2 at) => new(
            new(area.Center.X + at.X * area.Width / 2, area.Center.Y + at.Y * area.Height / 2),
            new(source.Center.X + at.X * source.Width / 2, source.Center.Y - at.Y * source.Height / 2), color);
    }

    /// <summary>Where the hand meets the edge of a square from -1 to 1, after so many eighths of a turn.</summary>
    static Vector2 OnEdge(float eighths)
    {
        var (sin, cos) = MathF.SinCos(eighths * MathF.PI / 4);
        return new Vector2(sin, cos) / MathF.Max(MathF.Abs(sin), MathF.Abs(cos));
    }
}
