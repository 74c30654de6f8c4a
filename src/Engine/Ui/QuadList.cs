using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>The quads of one graphic in its object's own space, all from one texture. Colours are premultiplied.</summary>
sealed class QuadList
{
    Corner[] corners = [];
    int count;
    Vector2 lowest, highest;

    public Texture Texture { get; set; }

    /// <summary>Text lies on whole pixels, counted from this point, as long as its object is neither turned nor scaled.</summary>
    public Vector2? PixelOrigin { get; set; }

    /// <summary>All quads are upright, so they can be cut to any upright area.</summary>
    public bool AreUpright { get; set; }

    /// <summary>Before this quad lie shadows and the like, which keep their own colours.</summary>
    public int FirstOwn { get; set; }

    public int Count => count / 4;

    /// <summary>Four a quad: top left, bottom left, bottom right, top right.</summary>
    public Span<Corner> Corners => corners.AsSpan(0, count);

    public Vector2 Lowest => lowest;
    public Vector2 Highest => highest;

    public void Clear()
    {
        count = 0;
        (lowest, highest) = (new(float.MaxValue), new(float.MinValue));
        PixelOrigin = null;
        FirstOwn = 0;
        AreUpright = true;
    }

    /// <param name="texture">the part of the texture, with its origin at the texture's top left.</param>
    public void Add(Area area, Area texture, Color color)
    {
        Corners4(
            new(new(area.X, area.Top), new(texture.X, texture.Y), color),
            new(new(area.X, area.Y), new(texture.X, texture.Top), color),
            new(new(area.Right, area.Y), new(texture.Right, texture.Top), color),
            new(new(area.Right, area.Top), new(texture.Right, texture.Y), color));
    }

    public void Corners4(in Corner topLeft, in Corner bottomLeft, in Corner bottomRight, in Corner topRight)
    {
        if (count == corners.Length) Array.Resize(ref corners, Math.Max(count * 2, 64));
        (corners[count], corners[count + 1], corners[count + 2], corners[count + 3]) = (topLeft, bottomLeft, bottomRight, topRight);
        count += 4;
        Include(topLeft.Point);
        Include(bottomLeft.Point);
        Include(bottomRight.Point);
        Include(topRight.Point);
    }

    void Include(Vector2 point) => (lowest, highest) = (Vector2.Min(lowest, point), Vector2.Max(highest, point));

    /// <summary>Takes another list's quads over, in an array of just their size.</summary>
    public void CopyFrom(QuadList other)
    {
        if (corners.Length != other.count) corners = new Corner[other.count];
        other.Corners.CopyTo(corners);
        (count, lowest, highest) = (other.count, other.lowest, other.highest);
        (Texture, PixelOrigin, AreUpright) = (other.Texture, other.PixelOrigin, other.AreUpright);
    }

    /// <summary>Adds the quads to a canvas's picture.</summary>
    /// <param name="world">from the object's own space to the canvas.</param>
    /// <param name="scale">pixels in one unit.</param>
    /// <param name="tint">is multiplied with each colour.</param>
    public void AddTo(QuadPass pass, in Matrix4x4 world, float scale, Color tint, Area? clip)
    {
        if (count == 0) return;
        var flat = new Matrix3x2(world.M11, world.M12, world.M21, world.M22, world.M41, world.M42);
        if (PixelOrigin is { } origin && flat.M11 == 1 && flat.M22 == 1 && flat.M12 == 0 && flat.M21 == 0)
            flat.Translation += ToPixel(origin + flat.Translation, scale);
        bool isCut = false;
        if (clip is { } area && !IsInside(area, flat, out isCut)) return;

        bool isUpright = AreUpright && flat.M12 == 0 && flat.M21 == 0;
        if (isCut && isUpright) AddCut(pass, flat, tint, clip.Value);
        else Put(pass.Take(Texture, isCut ? clip : null, Count), flat, tint);
    }

    static Vector2 ToPixel(Vector2 point, float scale) =>
        new(MathF.Round(point.X * scale) / scale - point.X, MathF.Round(point.Y * scale) / scale - point.Y);

    /// <returns>false if nothing of it is inside.</returns>
    bool IsInside(Area area, in Matrix3x2 flat, out bool isCut)
    {
        Vector2 a = Vector2.Transform(lowest, flat), b = Vector2.Transform(highest, flat);
        Vector2 c = Vector2.Transform(new(lowest.X, highest.Y), flat), d = Vector2.Transform(new(highest.X, lowest.Y), flat);
        Vector2 low = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), high = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        isCut = low.X < area.X || low.Y < area.Y || high.X > area.Right || high.Y > area.Top;
        return low.X < area.Right && low.Y < area.Top && high.X > area.X && high.Y > area.Y;
    }

    void Put(Span<Corner> target, in Matrix3x2 flat, Color tint)
    {
        var source = Corners;
        // Seen from behind, a quad's corners run the other way round, and nobody would paint it.
        int turn = flat.GetDeterminant() < 0 ? 3 : 0;
        bool isTinted = tint != Color.White;
        for (int i = 0; i < source.Length; i++)
        {
            ref readonly var corner = ref source[i];
            target[i ^ turn] = new(Vector2.Transform(corner.Point, flat), corner.Texture, isTinted ? corner.Color * tint : corner.Color);
        }
    }

    /// <summary>Cutting each quad itself keeps a list's edge in one batch with all the rest.</summary>
    void AddCut(QuadPass pass, in Matrix3x2 flat, Color tint, Area clip)
    {
        Span<Corner> quad = stackalloc Corner[4];
        var source = Corners;
        for (int i = 0; i < source.Length; i += 4)
        {
            for (int k = 0; k < 4; k++)
                quad[k] = new(Vector2.Transform(source[i + k].Point, flat), source[i + k].Texture, source[i + k].Color * tint);
            if (!Cut(quad, clip)) continue;
            if (flat.GetDeterminant() < 0) quad.Reverse();
            quad.CopyTo(pass.Take(Texture, null, 1));
        }
    }

    /// <returns>false if nothing is left.</returns>
    static bool Cut(Span<Corner> quad, Area clip)
    {
        var (from, to) = (quad[1].Point, quad[3].Point);
        var size = to - from;
        if (size.X == 0 || size.Y == 0) return false;
        Vector2 low = new(clip.X, clip.Y), high = new(clip.Right, clip.Top);
        // As parts of the quad, from its lower left corner on, whichever way it is mirrored.
        var a = (Vector2.Clamp(from, low, high) - from) / size;
        var b = (Vector2.Clamp(to, low, high) - from) / size;
        if (a.X >= b.X || a.Y >= b.Y) return false;

        Corner topLeft = quad[0], bottomLeft = quad[1], bottomRight = quad[2], topRight = quad[3];
        quad[0] = At(a.X, b.Y);
        quad[1] = At(a.X, a.Y);
        quad[2] = At(b.X, a.Y);
        quad[3] = At(b.X, b.Y);
        return true;

        Corner At(float x, float y) => Between(Between(bottomLeft, bottomRight, x), Between(topLeft, topRight, x), y);
    }

    static Corner Between(in Corner a, in Corner b, float t) => new(
        Vector2.Lerp(a.Point, b.Point, t), Vector2.Lerp(a.Texture, b.Texture, t), a.Color == b.Color ? a.Color : Color.Between(a.Color, b.Color, t));
}
