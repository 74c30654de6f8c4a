using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>Shows a land, piece by piece so that cameras leave out what they don't see, and lets agents walk and fly there.</summary>
public sealed partial class Ground : Behaviour
{
    /// <summary>The side of a piece, in cells.</summary>
    const int Piece = 32;

    /// <summary>How many metres the soil's picture covers.</summary>
    const float PictureSize = 9;

    [Setting] public Land Land { get; set; }

    protected override void Wake()
    {
        if (Land == null) return;
        foreach (var storey in Land.Storeys()) Navigation.Add(Object.Scene, storey);
        var soil = new Material { Name = "Soil", Texture = Picture("lands/soil") };
        var plants = new PlantMeshes(Land, App.Resources);
        for (int z = 0; z < Land.Depth; z += Piece)
        for (int x = 0; x < Land.Width; x += Piece)
        {
            int toX = Math.Min(x + Piece, Land.Width), toZ = Math.Min(z + Piece, Land.Depth);
            Show($"Soil {x} {z}", SoilOf(x, z, toX, toZ), soil);
            foreach (var (mesh, material) in plants.In(Corner(x, z), Corner(toX, toZ))) Show($"Plants {x} {z}", mesh, material);
        }
        if (Land.WaterHeight is { } height) Show("Water", WaterAt(height), new Material { Name = "Water", Color = Land.WaterColor, Surface = Surface.Glass });
    }

    Texture Picture(string name) => App.Resources.Load<Sprite>(name)?.Texture is { } picture
        ? new(picture.Width, picture.Height, picture.Pixels) { Repeats = true, KeepsSmallerCopies = true } : null;

    void Show(string name, Mesh mesh, Material material)
    {
        var part = new SceneObject(name, Object).Add<ModelPart>();
        (part.Mesh, part.Material) = (mesh, material);
    }

    Vector2 Corner(int x, int z) => Land.Origin + new Vector2(x, z) * Land.Cell;

    Mesh SoilOf(int fromX, int fromZ, int toX, int toZ)
    {
        int row = Land.Width + 1, width = toX - fromX + 1, depth = toZ - fromZ + 1;
        var points = new Vector3[width * depth];
        var normals = new Vector3[points.Length];
        var colors = new Color[points.Length];
        var texturePoints = new Vector2[points.Length];
        var triangles = new List<ushort>((width - 1) * (depth - 1) * 6);
        for (int z = 0; z < depth; z++)
        for (int x = 0; x < width; x++)
        {
            int to = z * width + x, from = (fromZ + z) * row + fromX + x;
            var at = Corner(fromX + x, fromZ + z);
            points[to] = new(at.X, Land.Heights[from], at.Y);
            colors[to] = Land.Colors[from];
            texturePoints[to] = at / PictureSize;
            float slopeX = Land.HeightAt(at.X - Land.Cell, at.Y) - Land.HeightAt(at.X + Land.Cell, at.Y);
            float slopeZ = Land.HeightAt(at.X, at.Y - Land.Cell) - Land.HeightAt(at.X, at.Y + Land.Cell);
            normals[to] = Vector3.Normalize(new(slopeX, 2 * Land.Cell, slopeZ));
            if (x + 1 == width || z + 1 == depth) continue;
            int a = to, b = to + 1, c = to + width, d = c + 1;
            // The shorter diagonal follows ridges and valleys.
            bool isRising = MathF.Abs(Land.Heights[from] - Land.Heights[from + row + 1]) < MathF.Abs(Land.Heights[from + 1] - Land.Heights[from + row]);
            foreach (int corner in isRising ? [a, c, d, a, d, b] : (ReadOnlySpan<int>)[a, c, b, b, c, d]) triangles.Add((ushort)corner);
        }
        return new()
        {
            Name = "Soil", Points = points, Normals = normals, Colors = colors, TexturePoints = texturePoints, Triangles = [.. triangles],
            Lowest = points.Aggregate(Vector3.Min), Highest = points.Aggregate(Vector3.Max),
        };
    }

    Mesh WaterAt(float height)
    {
        Vector2 low = Corner(0, 0), high = Corner(Land.Width, Land.Depth);
        Vector3[] points = [new(low.X, height, low.Y), new(low.X, height, high.Y), new(high.X, height, high.Y), new(high.X, height, low.Y)];
        return new()
        {
            Name = "Water", Points = points, Normals = [.. points.Select(_ => Vector3.UnitY)], Colors = [.. points.Select(_ => Color.White)],
            Triangles = [0, 1, 2, 0, 2, 3], Lowest = points[0], Highest = points[2],
        };
    }
}
