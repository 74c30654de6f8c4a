using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>Boxes with broken edges, which catch the light, and with a top of another size.</summary>
static class Boxes
{
    public static Shape Build(Vector3 size, Vector2 top, float edge, Color bottom, Color high)
    {
        var shape = new Shape { Crease = 20 };
        var half = size / 2;
        edge = MathF.Min(edge, MathF.Min(half.X, MathF.Min(half.Y, half.Z)) * 0.9f);

        // Each corner has a point on each of its three faces; without an edge they are one.
        int Point(int corner, int axis)
        {
            var sign = new Vector3((corner & 1) * 2 - 1, (corner >> 1 & 1) * 2 - 1, (corner >> 2 & 1) * 2 - 1);
            var inset = new Vector3(edge);
            inset[axis] = 0;
            var p = sign * (half - inset);
            if (sign.Y > 0) (p.X, p.Z) = (p.X * top.X, p.Z * top.Y);
            return shape.Add(p, sign.Y > 0 ? high : bottom);
        }

        var points = new int[8, 3];
        for (int corner = 0; corner < 8; corner++)
            for (int axis = 0; axis < 3; axis++) points[corner, axis] = edge > 0 || axis == 0 ? Point(corner, axis) : points[corner, 0];

        for (int axis = 0; axis < 3; axis++)
        {
            int u = 1 << (axis + 1) % 3, v = 1 << (axis + 2) % 3, w = 1 << axis;
            for (int side = 0; side <= w; side += w)
                Quad(shape, points[side, axis], points[side | u, axis], points[side | u | v, axis], points[side | v, axis]);
            if (edge <= 0) continue;
            // The edges along this axis join the two faces beside it.
            int b = (axis + 1) % 3, c = (axis + 2) % 3;
            foreach (int corner in (int[])[0, u, v, u | v])
                Quad(shape, points[corner, b], points[corner | w, b], points[corner | w, c], points[corner, c]);
        }
        if (edge > 0)
            for (int corner = 0; corner < 8; corner++) Outwards(shape, points[corner, 0], points[corner, 1], points[corner, 2]);
        return shape;
    }

    static void Quad(Shape shape, int a, int b, int c, int d)
    {
        Outwards(shape, a, b, c);
        Outwards(shape, a, c, d);
    }

    /// <summary>The box lies around its middle, so every face looks away from it.</summary>
    static void Outwards(Shape shape, int a, int b, int c)
    {
        Vector3 p = shape.Points[a], q = shape.Points[b], r = shape.Points[c];
        if (Vector3.Dot(Vector3.Cross(q - p, r - p), p + q + r) >= 0) shape.Triangle(a, b, c);
        else shape.Triangle(a, c, b);
    }
}
