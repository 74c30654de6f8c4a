/*
 * Merges the meshes of a figure's parts and counts the users of each result. Of builds a key from
 * the meshes' numbers and merges only if that key is new; Release takes one use back and forgets
 * the entry with the last. So each Of needs one Release, as Figure does between Renew and Forget.
 */
namespace Zererizoz.Engine;

/// <summary>Meshes put together from several, shared by all figures that wear the same and forgotten with the last one.</summary>
sealed class MergedMeshes
{
    readonly Dictionary<string, Entry> byParts = [];
    readonly Dictionary<Mesh, Entry> byMesh = new(ReferenceEqualityComparer.Instance as IEqualityComparer<Mesh>);
    /// <summary>
    /// Held weakly, so that a number doesn't keep its mesh in memory. Numbers only grow and are not
    /// given twice.
    /// </summary>
    readonly System.Runtime.CompilerServices.ConditionalWeakTable<Mesh, string> numbers = [];
    int lastNumber;

    sealed class Entry(string parts, Mesh mesh)
    {
        public string Parts => parts;
        public Mesh Mesh => mesh;
        public int Users;
    }

    public Mesh Of(Mesh[] meshes)
    {
        if (meshes.Length == 1) return meshes[0];
        // The comma keeps 1 and 12 apart from 11 and 2. The order of the meshes counts too.
        string key = string.Concat(meshes.Select(m => numbers.GetValue(m, _ => $"{++lastNumber},")));
        if (!byParts.TryGetValue(key, out var entry))
        {
            var mesh = Merge(meshes, detail: 0);
            byParts[key] = byMesh[mesh] = entry = new(key, mesh);
        }
        entry.Users++;
        return entry.Mesh;
    }

    public void Release(Mesh mesh)
    {
        // A single mesh, which Of hands back uncounted, isn't found here and is left alone.
        if (!byMesh.TryGetValue(mesh, out var entry) || --entry.Users > 0) return;
        byMesh.Remove(mesh);
        byParts.Remove(entry.Parts);
    }

    static Mesh Merge(Mesh[] whole, int detail)
    {
        // Each coarser step is merged anew from the parts' own coarser meshes, so the corners must
        // be shifted by those meshes' point counts.
        var meshes = Array.ConvertAll(whole, m => m.AtDetail(detail));
        var triangles = new List<ushort>(meshes.Sum(m => m.Triangles.Length));
        int first = 0;
        foreach (var mesh in meshes)
        {
            foreach (ushort corner in mesh.Triangles) triangles.Add((ushort)(first + corner));
            first += mesh.Points.Length;
        }
        return new()
        {
            Name = string.Join('+', meshes.Select(m => m.Name)),
            Points = [.. meshes.SelectMany(m => m.Points)],
            Normals = [.. meshes.SelectMany(m => m.Normals)],
            Colors = [.. meshes.SelectMany(m => m.Colors)],
            TexturePoints = meshes.All(m => m.TexturePoints.Length > 0) ? [.. meshes.SelectMany(m => m.TexturePoints)] : [],
            Bones = [.. meshes.SelectMany(m => m.Bones)],
            Weights = [.. meshes.SelectMany(m => m.Weights)],
            Triangles = [.. triangles],
            Lowest = meshes.Select(m => m.Lowest).Aggregate(System.Numerics.Vector3.Min),
            Highest = meshes.Select(m => m.Highest).Aggregate(System.Numerics.Vector3.Max),
            MakeCoarse = detail < Mesh.CoarsestDetail ? () => Merge(whole, detail + 1) : null,
        };
    }
}
