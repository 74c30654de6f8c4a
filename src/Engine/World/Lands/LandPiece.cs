using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>A square of a land. Its meshes are made when a camera first sees it.</summary>
sealed class LandPiece
{
    /// <summary>The side in cells.</summary>
    public const int Side = 12;

    /// <summary>How many metres the soil's picture covers.</summary>
    const float PictureSize = 9;

    /// <summary>How far plants may reach beyond their piece, for their size.</summary>
    static readonly Vector3 Overhang = new(1, 0, 1), Treetop = new(2.5f, 6, 2.5f);

    readonly Land land;
    readonly PlantMeshes meshes;
    readonly IEnumerable<Land.Plant> plants;
    readonly int fromX, fromZ, width, depth;

    public LandPiece(Land land, int fromX, int fromZ, IEnumerable<Land.Plant> plants, PlantMeshes meshes)
    {
        (this.land, this.fromX, this.fromZ, this.plants, this.meshes) = (land, fromX, fromZ, plants, meshes);
        (width, depth) = (Math.Min(Side, land.Width - fromX) + 1, Math.Min(Side, land.Depth - fromZ) + 1);
        Vector3 low = Point(0, 0), high = low;
        for (int i = 0; i < width * depth; i++) (low, high) = (Vector3.Min(low, Point(i % width, i / width)), Vector3.Max(high, Point(i % width, i / width)));
        Relief = high.Y - low.Y;
        foreach (var plant in plants)
        {
            var reach = (meshes.KindOf(plant) == PlantKind.Great ? Treetop : Overhang) * plant.Size;
            (low, high) = (Vector3.Min(low, plant.Place - reach with { Y = 0 }), Vector3.Max(high, plant.Place + reach + Vector3.UnitY));
        }
        (Lowest, Highest) = (low, high);
    }

    /// <summary>The corners of a box around the soil and all that grows on it.</summary>
    public Vector3 Lowest { get; }
    public Vector3 Highest { get; }

    /// <summary>From its lowest point to its highest.</summary>
    public float Relief { get; }

    public Mesh Soil => field ??= MakeSoil();
    public Thicket[] Thickets => field ??= meshes.Of(plants);

    public float DistanceTo(Vector3 place) => Vector3.Distance(place, Vector3.Clamp(place, Lowest, Highest));

    int Corner(int x, int z) => (fromZ + z) * (land.Width + 1) + fromX + x;

    Vector3 Point(int x, int z) => new(land.Origin.X + (fromX + x) * land.Cell, land.Heights[Corner(x, z)], land.Origin.Y + (fromZ + z) * land.Cell);

    T[] ForCorners<T>(Func<int, int, T> value) => [.. Enumerable.Range(0, width * depth).Select(i => value(i % width, i / width))];

    Mesh MakeSoil()
    {
        var points = ForCorners(Point);
        var triangles = new List<ushort>(points.Length * 6);
        for (int z = 0; z < depth - 1; z++)
        for (int x = 0; x < width - 1; x++)
        {
            int a = z * width + x, b = a + 1, c = a + width, d = c + 1;
            // The shorter diagonal follows ridges and valleys.
            bool isRising = MathF.Abs(points[a].Y - points[d].Y) < MathF.Abs(points[b].Y - points[c].Y);
            foreach (int corner in isRising ? [a, c, d, a, d, b] : (ReadOnlySpan<int>)[a, c, b, b, c, d]) triangles.Add((ushort)corner);
        }
        return new()
        {
            Name = "Soil", Points = points, Normals = Array.ConvertAll(points, Normal), Triangles = [.. triangles],
            Colors = ForCorners((x, z) => land.Colors[Corner(x, z)]), Covers = ForCorners((x, z) => land.Covers[Corner(x, z)]),
            TexturePoints = Array.ConvertAll(points, point => new Vector2(point.X, -point.Z) / PictureSize),
        };
    }

    /// <summary>Slopes catch the light as if they were steeper, or a camera that looks down would not see them.</summary>
    Vector3 Normal(Vector3 at) => Vector3.Normalize(new(
        land.HeightAt(at.X - land.Cell, at.Z) - land.HeightAt(at.X + land.Cell, at.Z), 1.1f * land.Cell,
        land.HeightAt(at.X, at.Z - land.Cell) - land.HeightAt(at.X, at.Z + land.Cell)));
}
