using System.Numerics;

namespace Zererizoz.Content;

/// <summary>Paths between places: as short in all as they can be, and a little winding.</summary>
sealed class Ways
{
    /// <summary>The distance to ways where there are none.</summary>
    const float Nowhere = 1000;

    readonly List<(Vector2 From, Vector2 To)> steps = [];

    Ways() { }

    public static Ways Straight(IEnumerable<(Vector2 From, Vector2 To)> steps)
    {
        var ways = new Ways();
        ways.steps.AddRange(steps);
        return ways;
    }

    public Ways(Vector2[] places, Noise noise)
    {
        var joined = new List<Vector2> { places[0] };
        var left = places.Skip(1).ToList();
        while (left.Count > 0)
        {
            var (from, to) = (from a in joined from b in left orderby Vector2.DistanceSquared(a, b) select (a, b)).First();
            joined.Add(to);
            left.Remove(to);
            Wind(from, to, noise);
        }
        if (steps.Count == 0) steps.Add((places[0], places[0]));
    }

    void Wind(Vector2 from, Vector2 to, Noise noise)
    {
        float length = Vector2.Distance(from, to);
        int count = Math.Max(1, (int)(length / 5));
        var side = length > 0 ? new Vector2(to.Y - from.Y, from.X - to.X) / length : default;
        var last = from;
        for (int i = 1; i <= count; i++)
        {
            float t = (float)i / count;
            var straight = Vector2.Lerp(from, to, t);
            var next = straight + side * (noise.At(straight.X / 17, straight.Y / 17) * MathF.Sin(t * MathF.PI) * MathF.Min(9, length / 7));
            steps.Add((last, next));
            last = next;
        }
    }

    /// <summary>Places on the ways, so far apart, and the direction to the right there.</summary>
    public IEnumerable<(Vector2 At, Vector2 Right)> Along(float every)
    {
        float next = every / 2;
        foreach (var (from, to) in steps)
        {
            float length = Vector2.Distance(from, to);
            for (; next < length; next += every) yield return (Vector2.Lerp(from, to, next / length), new Vector2(to.Y - from.Y, from.X - to.X) / length);
            next -= length;
        }
    }

    public float Distance(Vector2 at)
    {
        float best = Nowhere * Nowhere;
        foreach (var (from, to) in steps)
        {
            var way = to - from;
            float t = way == default ? 0 : Math.Clamp(Vector2.Dot(at - from, way) / way.LengthSquared(), 0, 1);
            best = MathF.Min(best, Vector2.DistanceSquared(at, from + way * t));
        }
        return MathF.Sqrt(best);
    }
}

/// <summary>Smooth random numbers from -1 to 1 over a plane, the same for the same seed.</summary>
sealed class Noise(int seed)
{
    public float At(float x, float y)
    {
        int ix = (int)MathF.Floor(x), iy = (int)MathF.Floor(y);
        float u = x - ix, v = y - iy;
        (u, v) = (u * u * (3 - 2 * u), v * v * (3 - 2 * v));
        return float.Lerp(float.Lerp(Corner(ix, iy), Corner(ix + 1, iy), u), float.Lerp(Corner(ix, iy + 1), Corner(ix + 1, iy + 1), u), v);
    }

    /// <summary>Large waves with smaller ones on them.</summary>
    public float Rolling(float x, float y) => (At(x, y) + At(x * 2.1f + 7, y * 2.1f) / 2 + At(x * 4.3f, y * 4.3f + 3) / 4) / 1.75f;

    float Corner(int x, int y)
    {
        uint hash = (uint)(x * 374761393 + y * 668265263 + seed * 1274126177);
        hash = (hash ^ hash >> 13) * 1274126177;
        return ((hash ^ hash >> 16) & 0xffff) / 32767.5f - 1;
    }
}
