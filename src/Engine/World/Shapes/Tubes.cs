using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>One ring of a tube: its height, its half width and half depth, where its middle lies, and its colour.</summary>
readonly record struct Ring(float Height, float X, float Z, Vector2 Middle, Color Color)
{
    public static Ring Between(in Ring a, in Ring b, in Ring c, in Ring d, float t) => new(
        Curve(a.Height, b.Height, c.Height, d.Height, t),
        MathF.Max(0, Curve(a.X, b.X, c.X, d.X, t)),
        MathF.Max(0, Curve(a.Z, b.Z, c.Z, d.Z, t)),
        new(Curve(a.Middle.X, b.Middle.X, c.Middle.X, d.Middle.X, t), Curve(a.Middle.Y, b.Middle.Y, c.Middle.Y, d.Middle.Y, t)),
        Color.Between(b.Color, c.Color, t));

    /// <summary>A smooth curve through b and c, with a and d as their neighbours.</summary>
    static float Curve(float a, float b, float c, float d, float t) =>
        b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
}

/// <summary>Shapes around an upright middle line: limbs, pots, towers, hats, gems; with four sides also beams and roofs.</summary>
static class Tubes
{
    /// <param name="square">0 for round rings, towards 1 for ever squarer ones; 1 with four sides is a box.</param>
    /// <param name="open">without lids.</param>
    public static Shape Build(IReadOnlyList<Ring> rings, int sides, float square = 0, bool open = false)
    {
        var shape = new Shape();
        int first = 0;
        foreach (var ring in rings)
        {
            for (int i = 0; i < sides; i++)
            {
                var (x, z) = Corner(i, sides, square);
                shape.Add(new(ring.Middle.X + x * ring.X, ring.Height, ring.Middle.Y + z * ring.Z), ring.Color);
            }
            if (shape.Points.Count > sides) Join(shape, first - sides, first, sides);
            first += sides;
        }
        if (!open)
        {
            Close(shape, rings[0], 0, sides, up: false);
            Close(shape, rings[^1], first - sides, sides, up: true);
        }
        shape.FaceOutwards();
        return shape;
    }

    /// <summary>More rings between the given ones, along a smooth curve.</summary>
    public static List<Ring> Smooth(List<Ring> rings, int steps)
    {
        var smooth = new List<Ring>();
        for (int i = 0; i < rings.Count - 1; i++)
        {
            var (before, after) = (rings[Math.Max(i - 1, 0)], rings[Math.Min(i + 2, rings.Count - 1)]);
            for (int k = 0; k < steps; k++) smooth.Add(Ring.Between(before, rings[i], rings[i + 1], after, (float)k / steps));
        }
        smooth.Add(rings[^1]);
        return smooth;
    }

    public static Shape Ball(Vector3 size, int sides, Color bottom, Color top, float from = 0, float to = 1)
    {
        int levels = Math.Max(3, (int)MathF.Round((sides / 2 + 1) * (to - from)) + 1);
        var rings = new List<Ring>();
        for (int i = 0; i < levels; i++)
        {
            float part = from + (to - from) * i / (levels - 1), angle = part * MathF.PI;
            float width = part is <= 0 or >= 1 ? 0 : MathF.Sin(angle);
            rings.Add(new(-MathF.Cos(angle) * size.Y, width * size.X, width * size.Z, default, Color.Between(bottom, top, part)));
        }
        return Build(rings, sides);
    }

    static (float X, float Z) Corner(int i, int sides, float square)
    {
        // Half a step on, a side faces front; the corners of a box lie on its width, not on the circle.
        float angle = (i + 0.5f) * MathF.Tau / sides;
        float x = MathF.Sin(angle), z = MathF.Cos(angle);
        if (square >= 1) return (MathF.Sign(x), MathF.Sign(z));
        if (square <= 0) return (x, z);
        float power = 1 - 0.8f * square;
        return (MathF.Sign(x) * MathF.Pow(MathF.Abs(x), power), MathF.Sign(z) * MathF.Pow(MathF.Abs(z), power));
    }

    static void Join(Shape shape, int low, int high, int sides)
    {
        for (int i = 0; i < sides; i++)
        {
            int next = (i + 1) % sides;
            shape.Quad(low + i, high + i, high + next, low + next);
        }
    }

    static void Close(Shape shape, in Ring ring, int first, int sides, bool up)
    {
        if (ring.X <= 1e-5f && ring.Z <= 1e-5f) return;
        for (int i = 1; i < sides - 1; i++)
            if (up) shape.Triangle(first, first + i + 1, first + i);
            else shape.Triangle(first, first + i, first + i + 1);
    }
}
