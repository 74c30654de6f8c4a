using System.Numerics;
using System.Runtime.InteropServices;

namespace Zererizoz.Engine;

public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject Object => (object)Collider == null ? null : Collider.Object;
}

/// <summary>Rays, overlaps and triggers, as far as the game needs them: nothing falls or bounces.</summary>
public sealed class Physics
{
    public const int AllLayers = -1;

    /// <summary>In metres: a ray may pass a shape so closely that it counts as a hit.</summary>
    const float Margin = 0.01f;

    readonly List<Collider> colliders = [];
    readonly HashSet<(Collider Trigger, Collider Other)> touching = [];
    readonly List<(Collider, Collider)> changed = [];
    readonly List<RayHit> hits = [];

    /// <summary>Of all that are on, measured once a step: most pairs are far apart, and that is all there is to know of them.</summary>
    readonly List<Box> boxes = [];

    long number;

    public Physics() => App.Current.Each(Phase.Physics, RunTriggers);

    static Physics Running => App.Current.Part<Physics>();

    internal void Add(Collider collider)
    {
        collider.Number = ++number;
        colliders.Add(collider);
    }

    internal void Remove(Collider collider) => colliders.RemoveAll(c => ReferenceEquals(c, collider));

    /// <summary>The first shape on a ray's way. Triggers don't stop rays unless they are asked for.</summary>
    public static bool Ray(Vector3 origin, Vector3 direction, out RayHit hit, float length = 1000, int layers = AllLayers, bool triggers = false)
    {
        hit = default;
        var physics = Running;
        physics.Find(physics.hits, origin, direction, length, layers, triggers);
        foreach (var candidate in physics.hits)
            if ((object)hit.Collider == null || candidate.Distance < hit.Distance) hit = candidate;
        return (object)hit.Collider != null;
    }

    /// <summary>Every shape on a ray's way, the nearest first.</summary>
    public static RayHit[] RayAll(Vector3 origin, Vector3 direction, float length = 1000, int layers = AllLayers, bool triggers = false)
    {
        var found = new List<RayHit>();
        RayAll(found, origin, direction, length, layers, triggers);
        return [.. found.OrderBy(h => h.Distance)];
    }

    /// <summary>Fills a list with every shape on a ray's way, in no order: for those who ask in every frame.</summary>
    public static void RayAll(List<RayHit> found, Vector3 origin, Vector3 direction, float length = 1000, int layers = AllLayers, bool triggers = false) =>
        Running.Find(found, origin, direction, length, layers, triggers);

    /// <summary>Every shape that a ball touches, triggers included, in the order in which they came into the world.</summary>
    public static Collider[] Overlap(Vector3 center, float radius, int layers = AllLayers) =>
        [.. Running.colliders.Where(c => c.IsOn && Matches(c, layers) && Vector3.DistanceSquared(c.Nearest(center), center) <= radius * radius)
            .OrderBy(c => c.Number)];

    void Find(List<RayHit> found, Vector3 origin, Vector3 direction, float length, int layers, bool triggers)
    {
        found.Clear();
        if (direction == default) return;
        direction = Vector3.Normalize(direction);
        var end = origin + direction * length;
        var way = new Box(null, (Vector3.Min(origin, end) - new Vector3(Margin), Vector3.Max(origin, end) + new Vector3(Margin)));
        foreach (var collider in colliders)
        {
            if (!collider.IsOn || (collider.IsTrigger && !triggers) || !Matches(collider, layers)) continue;
            // Most shapes are nowhere near, which costs less to see than where the ray would hit them.
            if (!way.Meets(new(collider, collider.Bounds))) continue;
            if (collider.Hit(origin, direction, length, out var normal) is { } distance)
                found.Add(new(collider, origin + direction * distance, normal, distance));
        }
    }

    static bool Matches(Collider collider, int layers) => (layers >> collider.Object.Layer & 1) != 0;

    /// <summary>
    /// Compares who touches whom with the step before. What is already inside counts as coming, and both partners are told.
    /// </summary>
    void RunTriggers()
    {
        changed.Clear();
        foreach (var pair in touching)
            if (!pair.Trigger.IsOn || !pair.Other.IsOn || !pair.Trigger.Touches(pair.Other)) changed.Add(pair);
        foreach (var (trigger, other) in changed)
        {
            touching.Remove((trigger, other));
            Tell(trigger, other, came: false);
        }

        changed.Clear();
        MeasureBoxes();
        var all = CollectionsMarshal.AsSpan(boxes);
        foreach (ref readonly var box in all)
        {
            var trigger = box.Collider;
            if (!trigger.IsTrigger) continue;
            foreach (ref readonly var near in all)
            {
                if (!box.Meets(near)) continue;
                var other = near.Collider;
                // Of two triggers the elder one speaks for the pair.
                if (other.IsTrigger && other.Number < trigger.Number) continue;
                if (ReferenceEquals(other.Object, trigger.Object)) continue;
                if (!touching.Contains((trigger, other)) && trigger.Touches(other)) changed.Add((trigger, other));
            }
        }
        foreach (var (trigger, other) in changed)
        {
            // An earlier pair's handler may have taken one of them away.
            if (!trigger.IsOn || !other.IsOn) continue;
            touching.Add((trigger, other));
            Tell(trigger, other, came: true);
        }
    }

    void MeasureBoxes()
    {
        boxes.Clear();
        foreach (var collider in colliders)
            if (collider.IsOn) boxes.Add(new(collider, collider.Bounds));
    }

    static void Tell(Collider a, Collider b, bool came)
    {
        TellOne(a, b, came);
        TellOne(b, a, came);
    }

    static void TellOne(Collider listener, Collider other, bool came)
    {
        if (listener.IsDestroyed) return;
        foreach (var behaviour in listener.Object.GetAll<Behaviour>()) behaviour.Touched(other, came);
    }
}

public abstract partial class Behaviour
{
    /// <summary>A shape came into this object's trigger, or this object's shape into a trigger.</summary>
    protected virtual void TouchBegan(Collider other) { }
    protected virtual void TouchEnded(Collider other) { }

    internal void Touched(Collider other, bool came)
    {
        try
        {
            if (came) TouchBegan(other);
            else TouchEnded(other);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{GetType().Name}.{(came ? nameof(TouchBegan) : nameof(TouchEnded))} of '{Object.Name}'");
        }
    }
}
