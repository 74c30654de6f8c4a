/*
 * Builds a plate from a flat outline: a front and a back, joined around the side by bands. Build
 * first brings the outline into counter-clockwise order; Inset, IsEar and the winding of the
 * triangles depend on it, since nothing here turns them outwards afterwards. The inner outline
 * keeps the number and order of the corners, so one index means the same corner in front, back,
 * around and Triangles.
 */
using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>Flat shapes cut along an outline: blades, shields, leaves, wings, signs.</summary>
static class Plates
{
    /// <param name="edge">how far the full thickness begins inside the outline; 0 cuts straight.</param>
    /// <param name="bulge">how far the middle of the front stands out.</param>
    public static Shape Build(List<Vector2> outline, float thickness, float edge, float bulge, Color color, Color rim)
    {
        // This turns the caller's own list around, not a copy.
        if (Area(outline) < 0) outline.Reverse();
        var shape = new Shape { Crease = 30 };
        var inner = edge > 0 ? Inset(outline, edge) : outline;
        int[] front = [.. inner.Select(p => shape.Add(new(p, thickness / 2 + bulge * 0.6f), color))];
        int[] back = [.. inner.Select(p => shape.Add(new(p, -thickness / 2), color))];

        if (edge > 0)
        {
            int[] around = [.. outline.Select(p => shape.Add(new(p, 0), rim))];
            // Band wants the ring that lies further back first, or its quads would face inwards.
            Band(shape, around, front);
            Band(shape, back, around);
        }
        else Band(shape, back, front);

        // A bulging front is a fan up to one middle point, so only the back needs the cut
        // triangles. Thickness 0.1 and bulge 0.05 put the front ring at 0.08 and the middle at
        // 0.1.
        if (bulge != 0) Fan(shape, front, bulge + thickness / 2, color);
        foreach (var (a, b, c) in Triangles(inner))
        {
            if (bulge == 0) shape.Triangle(front[a], front[b], front[c]);
            shape.Triangle(back[a], back[c], back[b]);
        }
        return shape;
    }

    static void Band(Shape shape, int[] low, int[] high)
    {
        for (int i = 0; i < low.Length; i++)
        {
            int next = (i + 1) % low.Length;
            shape.Quad(low[i], low[next], high[next], high[i]);
        }
    }

    static void Fan(Shape shape, int[] around, float height, Color color)
    {
        var middle = Vector3.Zero;
        foreach (int i in around) middle += shape.Points[i];
        int top = shape.Add((middle / around.Length) with { Z = height }, color);
        for (int i = 0; i < around.Length; i++) shape.Triangle(around[i], around[(i + 1) % around.Length], top);
    }

    static float Area(List<Vector2> outline)
    {
        // Twice the signed area, of which only the sign is used. The unit square run
        // counter-clockwise gives 0 + 1 + 1 + 0 = 2.
        float area = 0;
        for (int i = 0; i < outline.Count; i++) area += Cross(outline[i], outline[(i + 1) % outline.Count]);
        return area;
    }

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>The outline moved inwards; at sharp tips it stays behind, so that they keep their shape.</summary>
    static List<Vector2> Inset(List<Vector2> outline, float edge)
    {
        int count = outline.Count;
        var inner = new List<Vector2>(count);
        for (int i = 0; i < count; i++)
        {
            Vector2 p = outline[i], before = outline[(i + count - 1) % count], after = outline[(i + 1) % count];
            Vector2 a = Vector2.Normalize(p - before), b = Vector2.Normalize(after - p);
            var inwards = new Vector2(-a.Y, a.X) + new Vector2(-b.Y, b.X);
            float square = inwards.LengthSquared();
            // A right-angled corner has square = 2 and moves by edge along both sides: (1, 0) of
            // the unit square goes to (0.9, 0.1) for edge 0.1. The cap of 2.5 edges takes over at
            // tips sharper than about 47 degrees. Where the outline turns straight back, the
            // normals cancel and the point steps back along its side.
            inner.Add(square < 1e-6f ? p - a * edge : p + inwards * MathF.Min(2 * edge / square, edge * 2.5f / MathF.Sqrt(square)));
        }
        return inner;
    }

    /// <summary>Cuts off one ear after the other.</summary>
    static IEnumerable<(int, int, int)> Triangles(List<Vector2> outline)
    {
        var left = Enumerable.Range(0, outline.Count).ToList();
        // Each round removes one corner, so the loop ends after Count - 2 triangles.
        while (left.Count > 2)
        {
            int ear = 0;
            while (ear < left.Count && !IsEar(outline, left, ear)) ear++;
            // A knotted outline has none: any corner then serves.
            if (ear == left.Count) ear = 0;
            yield return (left[(ear + left.Count - 1) % left.Count], left[ear], left[(ear + 1) % left.Count]);
            left.RemoveAt(ear);
        }
    }

    static bool IsEar(List<Vector2> outline, List<int> left, int at)
    {
        int before = left[(at + left.Count - 1) % left.Count], tip = left[at], after = left[(at + 1) % left.Count];
        Vector2 a = outline[before], b = outline[tip], c = outline[after];
        // A corner that is straight or bends inwards can't be cut off.
        if (Cross(b - a, c - b) <= 0) return false;
        foreach (int i in left)
        {
            if (i == before || i == tip || i == after) continue;
            var p = outline[i];
            // A remaining corner inside the triangle or on its border blocks the cut.
            if (Cross(b - a, p - a) >= 0 && Cross(c - b, p - b) >= 0 && Cross(a - c, p - c) >= 0) return false;
        }
        return true;
    }
}
