using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>The points and triangles of one simple shape, before it takes its place in a mesh.</summary>
sealed class Shape
{
    public List<Vector3> Points { get; } = [];
    public List<Color> Colors { get; } = [];
    public List<int> Triangles { get; } = [];

    /// <summary>Neighbouring faces that meet at a smaller angle are shaded as one round surface.</summary>
    public float Crease { get; set; } = 50;

    public int Add(Vector3 point, Color color)
    {
        Points.Add(point);
        Colors.Add(color);
        return Points.Count - 1;
    }

    public void Triangle(int a, int b, int c)
    {
        if (a == b || b == c || a == c) return;
        Triangles.AddRange([a, b, c]);
    }

    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>Turns all triangles if they look inwards: shapes are built without care for their direction.</summary>
    public void FaceOutwards()
    {
        var middle = Vector3.Zero;
        foreach (var p in Points) middle += p;
        middle /= Math.Max(1, Points.Count);
        float volume = 0;
        for (int i = 0; i < Triangles.Count; i += 3)
        {
            Vector3 a = Points[Triangles[i]], b = Points[Triangles[i + 1]], c = Points[Triangles[i + 2]];
            volume += Vector3.Dot(a - middle, Vector3.Cross(b - a, c - a));
        }
        if (volume < 0) Flip();
    }

    public void Flip()
    {
        for (int i = 0; i < Triangles.Count; i += 3) (Triangles[i + 1], Triangles[i + 2]) = (Triangles[i + 2], Triangles[i + 1]);
    }

    /// <summary>Colours the points from the bottom to the top.</summary>
    public void Shade(Color bottom, Color top)
    {
        float low = Points.Min(p => p.Y), high = Points.Max(p => p.Y);
        for (int i = 0; i < Points.Count; i++) Colors[i] = Color.Between(bottom, top, (Points[i].Y - low) / Math.Max(high - low, 1e-5f));
    }

    /// <summary>Moves each point a little, always the same way for the same number: for rocks, leaves and old walls.</summary>
    public void Roughen(float amount, int number)
    {
        for (int i = 0; i < Points.Count; i++)
        {
            // Points in one place stay together, so that no seam opens.
            var p = Points[i];
            uint place =
                Mix((uint)(int)MathF.Round(p.X * 500) + Mix((uint)(int)MathF.Round(p.Y * 500) + Mix((uint)(int)MathF.Round(p.Z * 500) + (uint)number)));
            Points[i] = p + amount * new Vector3(Part(place), Part(place * 31), Part(place * 977));
        }

        static float Part(uint n) => Mix(n) / (float)uint.MaxValue - 0.5f;
        static uint Mix(uint n)
        {
            n = (n ^ 61) ^ (n >> 16);
            n *= 9;
            n ^= n >> 4;
            n *= 0x27d4eb2d;
            return n ^ (n >> 15);
        }
    }
}
