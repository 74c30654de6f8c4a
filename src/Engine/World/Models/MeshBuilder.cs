/*
 * Gathers shapes in lists that Build copies into one mesh. Add moves a shape's points into place,
 * finds the direction and size of each face, and gives every corner a normal from the faces around
 * its point. Corners with the same point and normal share one entry, while a sharp edge gets
 * several. The lists grow from shape to shape, but the table of made points holds for one shape
 * only.
 */
using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>Collects shapes into one mesh: turns them into their place, hangs them on bones and shades them smoothly.</summary>
sealed class MeshBuilder
{
    /// <summary>
    /// Points, normals and colors run in step. Bones and weights have four entries for each point
    /// with a skin and none without, so they line up only if all shapes have a skin or none has.
    /// </summary>
    readonly List<Vector3> points = [], normals = [];
    readonly List<Color> colors = [];
    readonly List<byte> bones = [];
    readonly List<float> weights = [];
    readonly List<ushort> triangles = [];

    /// <summary>What the points of the current shape have become, each once for every normal that it has.</summary>
    readonly Dictionary<(int Point, Vector3 Normal), ushort> made = [];

    public void Add(Shape shape, Matrix4x4 place, Skin skin, bool mirrored, Line line)
    {
        var at = new Vector3[shape.Points.Count];
        for (int i = 0; i < at.Length; i++)
        {
            at[i] = Vector3.Transform(shape.Points[i], place);
            if (mirrored) at[i].X = -at[i].X;
        }
        // A mirrored place turns the triangles round.
        bool flips = mirrored ^ place.GetDeterminant() < 0;
        var corners = shape.Triangles;
        var faces = new Vector3[corners.Count / 3];
        for (int f = 0; f < faces.Length; f++)
        {
            // The cross product is twice as long as the face's area, which later serves as its
            // weight. The sign keeps it pointing outwards after a mirroring.
            Vector3 a = at[corners[f * 3]], b = at[corners[f * 3 + 1]], c = at[corners[f * 3 + 2]];
            faces[f] = Vector3.Cross(b - a, c - a) * (flips ? -1 : 1);
        }
        var facesOf = FacesOf(shape, at.Length);
        // Compared as a cosine: with a crease of 30 degrees (0.866), a neighbour turned by 40
        // (0.766) is left out and the edge stays hard.
        float crease = MathF.Cos(shape.Crease * MathF.PI / 180);
        made.Clear();

        Span<ushort> corner = stackalloc ushort[3];
        for (int f = 0; f < faces.Length; f++)
        {
            // A face with almost no area has no direction, and normalizing it could give NaN.
            if (faces[f].LengthSquared() < 1e-14f) continue;
            for (int k = 0; k < 3; k++)
            {
                // Flipped triangles are read backwards, 2, 1, 0, so that their winding agrees with
                // the turned normal.
                int point = corners[f * 3 + (flips ? 2 - k : k)];
                var normal = Normal(faces, facesOf[point], faces[f], crease);
                if (!made.TryGetValue((point, normal), out corner[k]))
                    made[(point, normal)] = corner[k] = Add(at[point], normal, shape.Colors[point], skin, mirrored, line);
            }
            triangles.AddRange(corner);
        }
    }

    static List<int>[] FacesOf(Shape shape, int count)
    {
        var faces = new List<int>[count];
        // Three corners make a face, so corner 7 belongs to face 2. Points that no triangle uses
        // stay null and are not asked for.
        for (int i = 0; i < shape.Triangles.Count; i++) (faces[shape.Triangles[i]] ??= []).Add(i / 3);
        return faces;
    }

    /// <summary>The larger a neighbouring face, the more it says.</summary>
    static Vector3 Normal(Vector3[] faces, List<int> around, Vector3 own, float crease)
    {
        // The faces are added at full length, so one with four times the area pulls four times as
        // hard.
        var sum = Vector3.Zero;
        var direction = Vector3.Normalize(own);
        foreach (int f in around)
        {
            float length = faces[f].Length();
            // The rounding error grows with the face, which must at least find itself.
            if (length > 0 && Vector3.Dot(faces[f], direction) >= crease * length - 1e-5f * MathF.Max(length, 1)) sum += faces[f];
        }
        var normal = Vector3.Normalize(sum);
        // Rounded, so that corners of one surface find each other.
        return new(MathF.Round(normal.X, 3), MathF.Round(normal.Y, 3), MathF.Round(normal.Z, 3));
    }

    ushort Add(Vector3 point, Vector3 normal, Color color, Skin skin, bool mirrored, Line line)
    {
        // Checked before adding, so the highest index given out is 65,534 and the cast below can't
        // overflow.
        if (points.Count == ushort.MaxValue) throw line.Wrong("the part has more than 65,535 points");
        points.Add(point);
        normals.Add(normal);
        colors.Add(color);
        if (skin != null)
        {
            Span<byte> follows = stackalloc byte[4];
            Span<float> pulls = stackalloc float[4];
            skin.Weigh(point, mirrored, follows, pulls);
            bones.AddRange(follows);
            weights.AddRange(pulls);
        }
        return (ushort)(points.Count - 1);
    }

    public Mesh Build(string name, Func<Mesh> makeCoarse = null)
    {
        // Any point replaces these extremes. Without points they would remain, so the bounds fall
        // back to zero.
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var p in points) (low, high) = (Vector3.Min(low, p), Vector3.Max(high, p));
        return new()
        {
            Name = name,
            Points = [.. points],
            Normals = [.. normals],
            Colors = [.. colors],
            Triangles = [.. triangles],
            Bones = [.. bones],
            Weights = [.. weights],
            Lowest = points.Count == 0 ? default : low,
            Highest = points.Count == 0 ? default : high,
            MakeCoarse = makeCoarse,
        };
    }
}
