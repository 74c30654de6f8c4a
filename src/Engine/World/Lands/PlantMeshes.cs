using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>Puts all that grows on a piece of land into a mesh for each look: a meadow is drawn in one call.</summary>
sealed class PlantMeshes(Land land, Bundle resources)
{
    const int MostPoints = 60_000;

    readonly record struct Standing(Mesh Mesh, Matrix4x4 Place);

    readonly Model[] models = Array.ConvertAll(land.PlantModels, name =>
    {
        var model = resources.Load<Model>(name);
        if (model == null) Log.Error($"Land: there is no model '{name}'");
        return model;
    });

    readonly ILookup<(int, int), Land.Plant> byPlace = land.Plants.ToLookup(plant => Square(plant.Place.X, plant.Place.Z));

    const float Side = 8;

    static (int, int) Square(float x, float z) => ((int)MathF.Floor(x / Side), (int)MathF.Floor(z / Side));

    public IEnumerable<(Mesh, Material)> In(Vector2 low, Vector2 high)
    {
        var looks = new Dictionary<string, (Material Material, List<Standing> Parts)>();
        var (fromX, fromZ) = Square(low.X, low.Y);
        var (toX, toZ) = Square(high.X, high.Y);
        for (int z = fromZ; z <= toZ; z++)
        for (int x = fromX; x <= toX; x++)
            foreach (var plant in byPlace[(x, z)])
            {
                if (plant.Place.X < low.X || plant.Place.X >= high.X || plant.Place.Z < low.Y || plant.Place.Z >= high.Y) continue;
                if (models[plant.Model] is not { } model) continue;
                var place = Matrix4x4.CreateScale(plant.Size * model.Scale) * Matrix4x4.CreateRotationY(plant.Yaw * MathF.PI / 180)
                    * Matrix4x4.CreateTranslation(plant.Place);
                foreach (var part in model.Parts)
                {
                    string look = LookOf(part.Material);
                    if (!looks.TryGetValue(look, out var all)) looks[look] = all = (part.Material, []);
                    all.Parts.Add(new(part.Mesh, place));
                }
            }
        foreach (var (material, parts) in looks.Values)
            foreach (var group in Groups(parts)) yield return (Merge(group, 0), material);
    }

    /// <summary>Materials of different models may look the same.</summary>
    static string LookOf(Material m) => m == null ? "" : $"{m.Color}{m.Glow}{m.Surface}{m.TwoSided}{m.IsLit}{m.Texture?.GetHashCode()}";

    static IEnumerable<Standing[]> Groups(List<Standing> parts)
    {
        int first = 0, points = 0;
        for (int i = 0; i < parts.Count; i++)
        {
            points += parts[i].Mesh.Points.Length;
            if (points <= MostPoints) continue;
            yield return [.. parts[first..i]];
            (first, points) = (i, parts[i].Mesh.Points.Length);
        }
        yield return [.. parts[first..]];
    }

    static Mesh Merge(Standing[] parts, int detail)
    {
        int count = parts.Sum(p => p.Mesh.AtDetail(detail).Points.Length), first = 0;
        var points = new Vector3[count];
        var normals = new Vector3[count];
        var colors = new Color[count];
        var triangles = new List<ushort>(count * 2);
        foreach (var (whole, place) in parts)
        {
            var mesh = whole.AtDetail(detail);
            for (int i = 0; i < mesh.Points.Length; i++)
            {
                points[first + i] = Vector3.Transform(mesh.Points[i], place);
                normals[first + i] = Vector3.Normalize(Vector3.TransformNormal(mesh.Normals[i], place));
                colors[first + i] = mesh.Colors[i];
            }
            foreach (ushort corner in mesh.Triangles) triangles.Add((ushort)(first + corner));
            first += mesh.Points.Length;
        }
        return new()
        {
            Name = "Plants", Points = points, Normals = normals, Colors = colors, Triangles = [.. triangles],
            Lowest = points.Aggregate(Vector3.Min), Highest = points.Aggregate(Vector3.Max),
            MakeCoarse = detail < Mesh.CoarsestDetail ? () => Merge(parts, detail + 1) : null,
        };
    }
}
