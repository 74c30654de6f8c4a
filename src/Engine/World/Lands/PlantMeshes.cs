/*
 * Joins the plants of a land piece into a few meshes. Of puts every part of every plant in its
 * place, groups the parts by kind and look, and splits groups that have too many points. Each
 * Thicket then holds a call to Merge, which runs once for each step of detail that is asked for.
 * The loaded models, their heights and the trimmed stones are shared by all pieces that use the
 * same PlantMeshes.
 */
using System.Numerics;

namespace Zererizoz.Engine;

enum PlantKind { Paving, Small, Great }

/// <summary>All plants of one kind and look on a piece of land, as one mesh. Each step of detail is made when it is first seen.</summary>
sealed class Thicket(PlantKind kind, Material material, Func<int, Mesh> make)
{
    /// <summary>
    /// One slot for each step from 0 to the coarsest, both included; a detail beyond that throws.
    /// </summary>
    readonly Mesh[] meshes = new Mesh[Mesh.CoarsestDetail + 1];

    public PlantKind Kind => kind;
    public Material Material => material;

    public Mesh AtDetail(int detail) => meshes[detail] ??= make(detail);
}

/// <summary>Puts what grows on a piece of land together, so that a meadow is drawn in a few calls.</summary>
sealed class PlantMeshes(Land land, Bundle resources, Material plain)
{
    /// <summary>
    /// Corners are ushorts, so a merged mesh must stay below 65,536 points. Parts are counted at
    /// full detail.
    /// </summary>
    const int MostPoints = 60_000;

    /// <summary>Metres: what is higher casts a shadow, and is drawn however far it is.</summary>
    const float SmallHeight = 0.8f;

    readonly record struct Standing(Mesh Mesh, Matrix4x4 Place);

    /// <summary>
    /// Plants name their model by its index, so a missing one keeps its place as null; Of then
    /// skips its plants.
    /// </summary>
    readonly Model[] models = Array.ConvertAll(land.PlantModels, name =>
    {
        var model = resources.Load<Model>(name);
        if (model == null) Log.Error($"Land: there is no model '{name}'");
        return model;
    });

    readonly Dictionary<(Mesh, int Detail), Mesh> trimmed = [];

    /// <summary>
    /// The top of the highest part at size 1. A missing model has 0, since KindOf is asked about
    /// its plants too.
    /// </summary>
    float[] Heights => field ??= Array.ConvertAll(models, model => model?.Parts.Max(part => part.Mesh.Highest.Y * model.Scale) ?? 0);

    /// <summary>
    /// The matrix order matters: size and turn come before the move, or plants would swing round
    /// the world's origin.
    /// </summary>
    public Thicket[] Of(IEnumerable<Land.Plant> plants) =>
    [
        .. from plant in plants
           let model = models[plant.Model]
           where model != null
           let size = plant.Size * model.Scale
           let place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(float.DegreesToRadians(plant.Yaw)) * Matrix4x4.CreateTranslation(plant.Place)
           from part in model.Parts
           let material = part.Material ?? plain
           group (Material: material, Part: new Standing(part.Mesh, place)) by (Kind: KindOf(plant), Look: LookOf(material)) into alike
           from parts in Groups([.. alike.Select(one => one.Part)])
           select new Thicket(alike.Key.Kind, alike.First().Material, detail => Merge(parts, alike.Key.Kind, detail)),
    ];

    /// <summary>
    /// The plant's own size counts, so one model can be of two kinds: 0.5 metres high, it is small
    /// at size 1.5 (0.75) and great at size 2 (1).
    /// </summary>
    public PlantKind KindOf(Land.Plant plant) =>
        plant.IsPaving ? PlantKind.Paving : Heights[plant.Model] * plant.Size <= SmallHeight ? PlantKind.Small : PlantKind.Great;

    /// <summary>Materials of different models may look the same.</summary>
    static object LookOf(Material m) => (m.Color, m.Glow, m.Surface, m.TwoSided, m.IsLit, m.Texture);

    /// <summary>
    /// Cuts the parts into runs, in order. Of three parts with 25,000 points each, the third would
    /// make 75,000, so the first two go out and the third begins a new run.
    /// </summary>
    static IEnumerable<Standing[]> Groups(Standing[] parts)
    {
        int first = 0, points = 0;
        for (int i = 0; i < parts.Length; i++)
        {
            points += parts[i].Mesh.Points.Length;
            if (points <= MostPoints) continue;
            yield return parts[first..i];
            (first, points) = (i, parts[i].Mesh.Points.Length);
        }
        yield return parts[first..];
    }

    /// <summary>Stones keep their outline however far they are, but lose their underside, and then their edges.</summary>
    Mesh AtDetail(Mesh whole, PlantKind kind, int detail)
    {
        if (kind != PlantKind.Paving) return whole.AtDetail(detail);
        // The least Y of a normal that stays: -0.9 drops only what faces almost straight down, 0.7
        // keeps what is within about 45 degrees of straight up.
        if (!trimmed.TryGetValue((whole, detail), out var mesh)) trimmed[(whole, detail)] = mesh = FacingUp(whole, least: detail == 0 ? -0.9f : 0.7f);
        return mesh;
    }

    static Mesh FacingUp(Mesh mesh, float least)
    {
        // The normal of a triangle's first corner decides for the whole triangle.
        ushort[] corners = [.. mesh.Triangles.Chunk(3).Where(triangle => mesh.Normals[triangle[0]].Y > least).SelectMany(triangle => triangle)];
        // The old numbers of the points that stay; their position here is the new number. Corners
        // 5, 7, 9, 5, 9, 2 keep 5, 7, 9, 2 and become 0, 1, 2, 0, 2, 3.
        ushort[] kept = [.. corners.Distinct()];
        return new()
        {
            Points = Kept(mesh.Points), Normals = Kept(mesh.Normals), Colors = Kept(mesh.Colors),
            Triangles = Array.ConvertAll(corners, corner => (ushort)Array.IndexOf(kept, corner)),
        };

        T[] Kept<T>(T[] all) => Array.ConvertAll(kept, corner => all[corner]);
    }

    Mesh Merge(Standing[] wholes, PlantKind kind, int detail)
    {
        var parts = Array.ConvertAll(wholes, part => part with { Mesh = AtDetail(part.Mesh, kind, detail) });
        int count = parts.Sum(part => part.Mesh.Points.Length), first = 0;
        var points = new Vector3[count];
        var normals = new Vector3[count];
        var colors = new Color[count];
        var triangles = new List<ushort>(count * 2);
        foreach (var (mesh, place) in parts)
        {
            for (int i = 0; i < mesh.Points.Length; i++)
            {
                points[first + i] = Vector3.Transform(mesh.Points[i], place);
                // The place scales all axes alike, so the same matrix serves for normals, and
                // normalizing takes the size out again.
                normals[first + i] = Vector3.Normalize(Vector3.TransformNormal(mesh.Normals[i], place));
            }
            mesh.Colors.CopyTo(colors, first);
            foreach (ushort corner in mesh.Triangles) triangles.Add((ushort)(first + corner));
            first += mesh.Points.Length;
        }
        return new() { Name = "Plants", Points = points, Normals = normals, Colors = colors, Triangles = [.. triangles] };
    }
}
