using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// What stands still under a scene's sun: the ground, and the things that were there when the sun rose and have neither moved nor
/// gone since. Only a window asks for its shadows, so without one they cost nothing.
/// </summary>
sealed class Scenery : IScenery
{
    readonly Dictionary<ModelPart, Caster> standing = new(ReferenceEqualityComparer.Instance);
    readonly List<Ground> grounds = [];

    /// <param name="Material">as it was at first: a house that the camera looks through keeps its shadow.</param>
    readonly record struct Caster(Matrix4x4 World, Material Material);

    public int Version { get; private set; }

    public void Add(Ground ground) => grounds.Add(ground);
    public void Remove(Ground ground) => grounds.RemoveAll(known => ReferenceEquals(known, ground));

    public void Begin(Scene scene, List<ModelPart> things, Material plain)
    {
        standing.Clear();
        Version++;
        foreach (var thing in things)
            if (thing.Object.Scene == scene && (thing.Material ?? plain) is { Surface: Surface.Solid, IsLit: true } material)
                standing[thing] = new(thing.Object.World, material);
    }

    public void Remove(ModelPart thing)
    {
        if (standing.Remove(thing)) Version++;
    }

    /// <summary>Whether a thing belongs to the scenery; one that has moved leaves it.</summary>
    public bool Holds(ModelPart thing, in Matrix4x4 world)
    {
        if (!standing.TryGetValue(thing, out var caster)) return false;
        if (caster.World == world) return true;
        Remove(thing);
        return false;
    }

    public void AddCasters(Vector3 around, float reach, List<MeshDraw> casters)
    {
        foreach (var (thing, (world, material)) in standing)
            if (thing.Mesh != null && Vector3.Distance(Vector3.Transform(thing.Middle, world), around) < reach + thing.Radius * Sight.ScaleOf(world))
                casters.Add(new(thing.Mesh, material, world));
        foreach (var ground in grounds) ground.AddCasters(around, reach, casters);
    }
}
