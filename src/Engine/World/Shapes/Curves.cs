/*
 * Sweeps a cross-section along a list of knots and joins each ring of points to the one before.
 * Smooth can first add knots in between, and Hoop makes a circle of knots and passes it to Build
 * as a closed curve. Rings lie one after the other in the shape, so ring i starts at point i *
 * sides; Join and Close rely on that. Build needs at least two knots.
 */
using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>A point of a curve with the shape's half width there.</summary>
readonly record struct Knot(Vector3 Point, float Radius, Color Color);

/// <summary>Shapes along a line that may go anywhere: horns, tails, bows, branches, rings.</summary>
static class Curves
{
    /// <param name="flat">the cross-section's height compared with its width.</param>
    public static Shape Build(List<Knot> knots, int sides, float flat = 1, bool closed = false)
    {
        var shape = new Shape();
        var across = FirstAcross(knots[1].Point - knots[0].Point);
        for (int i = 0; i < knots.Count; i++)
        {
            var along = Direction(knots, i, closed);
            // Carried along the curve, the cross-section doesn't twist.
            across = Vector3.Normalize(across - along * Vector3.Dot(across, along));
            var up = Vector3.Cross(along, across);
            for (int k = 0; k < sides; k++)
            {
                // Half a step on, so that with four sides the angles are 45, 135, 225 and 315
                // degrees and a side, not a corner, faces across.
                float angle = (k + 0.5f) * MathF.Tau / sides;
                var offset = across * MathF.Sin(angle) + up * (MathF.Cos(angle) * flat);
                shape.Add(knots[i].Point + offset * knots[i].Radius, knots[i].Color);
            }
            if (i > 0) Join(shape, (i - 1) * sides, i * sides, sides);
        }
        if (closed) Join(shape, (knots.Count - 1) * sides, 0, sides);
        else
        {
            Close(shape, knots[0], 0, sides, end: false);
            Close(shape, knots[^1], (knots.Count - 1) * sides, sides, end: true);
        }
        shape.FaceOutwards();
        return shape;
    }

    /// <summary>
    /// Each section gives as many knots as there are steps, starting with its own first knot, since
    /// t = 0 yields b. Four knots in 3 steps make 3 * 3 + 1 = 10 when open and 4 * 3 = 12 when
    /// closed.
    /// </summary>
    public static List<Knot> Smooth(List<Knot> knots, int steps, bool closed)
    {
        var smooth = new List<Knot>();
        int count = knots.Count;
        // Past the ends a closed curve wraps around, while an open one repeats its end knot.
        Knot At(int i) => knots[closed ? (i + count) % count : Math.Clamp(i, 0, count - 1)];
        for (int i = 0; i < (closed ? count : count - 1); i++)
            for (int k = 0; k < steps; k++)
            {
                float t = (float)k / steps;
                var (a, b, c, d) = (At(i - 1), At(i), At(i + 1), At(i + 2));
                var point = b.Point + 0.5f * t * (c.Point - a.Point
                    + t * (2 * a.Point - 5 * b.Point + 4 * c.Point - d.Point + t * (3 * (b.Point - c.Point) + d.Point - a.Point)));
                smooth.Add(new(point, float.Lerp(b.Radius, c.Radius, t), Color.Between(b.Color, c.Color, t)));
            }
        if (!closed) smooth.Add(knots[^1]);
        return smooth;
    }

    /// <summary>A ring lying flat.</summary>
    public static Shape Hoop(float radius, float thickness, int sides, int around, float flat, Color color)
    {
        var knots = new List<Knot>();
        for (int i = 0; i < around; i++)
        {
            float angle = i * MathF.Tau / around;
            knots.Add(new(new(MathF.Sin(angle) * radius, 0, MathF.Cos(angle) * radius), thickness, color));
        }
        return Build(knots, sides, flat, closed: true);
    }

    /// <summary>
    /// Near the vertical the cross product would shrink towards zero, so X serves; Build takes out
    /// the part of it that runs along the curve.
    /// </summary>
    static Vector3 FirstAcross(Vector3 along) =>
        MathF.Abs(Vector3.Normalize(along).Y) > 0.9f ? Vector3.UnitX : Vector3.Normalize(Vector3.Cross(Vector3.UnitY, along));

    static Vector3 Direction(List<Knot> knots, int i, bool closed)
    {
        int count = knots.Count;
        var before = knots[closed ? (i + count - 1) % count : Math.Max(i - 1, 0)].Point;
        var after = knots[closed ? (i + 1) % count : Math.Min(i + 1, count - 1)].Point;
        // Normalizing a zero vector would give NaN, which Build would carry into the later rings.
        return before == after ? Vector3.UnitY : Vector3.Normalize(after - before);
    }

    static void Join(Shape shape, int from, int to, int sides)
    {
        for (int k = 0; k < sides; k++)
        {
            int next = (k + 1) % sides;
            shape.Quad(from + k, from + next, to + next, to + k);
        }
    }

    /// <summary>
    /// The two ends wind in opposite ways to match the sides, because FaceOutwards turns all
    /// triangles or none. A pointed end has no opening to fill.
    /// </summary>
    static void Close(Shape shape, in Knot knot, int first, int sides, bool end)
    {
        if (knot.Radius <= 1e-5f) return;
        for (int k = 1; k < sides - 1; k++)
            if (end) shape.Triangle(first, first + k, first + k + 1);
            else shape.Triangle(first, first + k + 1, first + k);
    }
}
