using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>The box around a shape, along the world's axes.</summary>
readonly record struct Box(Collider Collider, (Vector3 Lowest, Vector3 Highest) Bounds)
{
    public bool Meets(in Box other) =>
        Bounds.Lowest.X <= other.Bounds.Highest.X && Bounds.Highest.X >= other.Bounds.Lowest.X &&
        Bounds.Lowest.Z <= other.Bounds.Highest.Z && Bounds.Highest.Z >= other.Bounds.Lowest.Z &&
        Bounds.Lowest.Y <= other.Bounds.Highest.Y && Bounds.Highest.Y >= other.Bounds.Lowest.Y;
}

/// <summary>A shape that rays hit. As a trigger it lets everything through and tells who comes and goes.</summary>
public abstract partial class Collider : Component
{
    [Setting] public bool IsTrigger { get; set; }

    /// <summary>A collider that is off is in nobody's way.</summary>
    [Setting] public bool Enabled { get; set; } = true;

    /// <summary>The shape's middle in the object's own space.</summary>
    [Setting] public Vector3 Center { get; set; }

    internal long Number;

    internal bool IsOn => Enabled && !IsDestroyed && Object.IsActiveInTree;

    internal override void ObjectShown() => App.Part<Physics>().Add(this);
    internal override void ObjectHidden() => App.Part<Physics>().Remove(this);

    protected Vector3 WorldCenter => Object.ToWorld(Center);

    /// <summary>The box around the shape, along the world's axes.</summary>
    internal abstract (Vector3 Lowest, Vector3 Highest) Bounds { get; }

    /// <summary>The point of the shape nearest to another point; that point itself if it is inside.</summary>
    public abstract Vector3 Nearest(Vector3 point);

    /// <returns>the way along the ray, or none.</returns>
    internal abstract float? Hit(Vector3 origin, Vector3 direction, float length, out Vector3 normal);

    internal bool Touches(Collider other)
    {
        if (!new Box(this, Bounds).Meets(new(other, other.Bounds))) return false;
        // Two convex shapes: a few steps from one's nearest point to the other's find where they come closest.
        var point = other.Nearest(WorldCenter);
        for (int i = 0; i < 8; i++)
        {
            var mine = Nearest(point);
            if (Vector3.DistanceSquared(mine, point) < 1e-6f) return true;
            var theirs = other.Nearest(mine);
            if (Vector3.DistanceSquared(theirs, point) < 1e-8f) return false;
            point = theirs;
        }
        return Vector3.DistanceSquared(Nearest(point), point) < 1e-4f;
    }
}

public sealed partial class BoxCollider : Collider
{
    [Setting] public Vector3 Size { get; set; } = Vector3.One;

    internal override (Vector3, Vector3) Bounds
    {
        get
        {
            var world = Object.World;
            var half = Size / 2;
            var reach = Vector3.Abs(new Vector3(world.M11, world.M12, world.M13)) * half.X
                + Vector3.Abs(new Vector3(world.M21, world.M22, world.M23)) * half.Y
                + Vector3.Abs(new Vector3(world.M31, world.M32, world.M33)) * half.Z;
            return (WorldCenter - reach, WorldCenter + reach);
        }
    }

    public override Vector3 Nearest(Vector3 point)
    {
        var local = Object.ToLocal(point);
        var inside = Vector3.Clamp(local, Center - Size / 2, Center + Size / 2);
        return inside == local ? point : Object.ToWorld(inside);
    }

    internal override float? Hit(Vector3 origin, Vector3 direction, float length, out Vector3 normal)
    {
        normal = default;
        Vector3 from = Object.ToLocal(origin), way = Object.ToLocal(origin + direction * length) - from;
        Vector3 low = Center - Size / 2, high = Center + Size / 2;
        float enter = 0, leave = 1;
        int side = -1;
        for (int axis = 0; axis < 3; axis++)
        {
            if (MathF.Abs(way[axis]) < 1e-9f)
            {
                if (from[axis] < low[axis] || from[axis] > high[axis]) return null;
                continue;
            }
            float a = (low[axis] - from[axis]) / way[axis], b = (high[axis] - from[axis]) / way[axis];
            if (a > b) (a, b) = (b, a);
            if (a > enter) (enter, side) = (a, axis);
            leave = MathF.Min(leave, b);
            if (enter > leave) return null;
        }
        // A ray that begins inside doesn't hit the shape around it.
        if (side < 0) return null;
        var local = Vector3.Zero;
        local[side] = -MathF.Sign(way[side]);
        normal = Vector3.Normalize(Vector3.Transform(local, Object.Rotation));
        return enter * length;
    }
}

/// <summary>An upright capsule; with a height of at most twice the radius a ball.</summary>
public sealed partial class CapsuleCollider : Collider
{
    [Setting] public float Radius { get; set; } = 0.5f;
    [Setting] public float Height { get; set; } = 2;

    float WorldRadius => Radius * MathF.Max(MathF.Abs(Object.WorldScale.X), MathF.Abs(Object.WorldScale.Z));
    float HalfCore => MathF.Max(0, Height * MathF.Abs(Object.WorldScale.Y) / 2 - WorldRadius);

    internal override (Vector3, Vector3) Bounds
    {
        get
        {
            var reach = new Vector3(WorldRadius, HalfCore + WorldRadius, WorldRadius);
            return (WorldCenter - reach, WorldCenter + reach);
        }
    }

    public override Vector3 Nearest(Vector3 point)
    {
        var core = NearestOfCore(point);
        var way = point - core;
        float distance = way.Length();
        return distance <= WorldRadius ? point : core + way * (WorldRadius / distance);
    }

    Vector3 NearestOfCore(Vector3 point)
    {
        var center = WorldCenter;
        return center with { Y = Math.Clamp(point.Y, center.Y - HalfCore, center.Y + HalfCore) };
    }

    internal override float? Hit(Vector3 origin, Vector3 direction, float length, out Vector3 normal)
    {
        normal = default;
        float radius = WorldRadius, way = 0;
        if (Vector3.Distance(NearestOfCore(origin), origin) <= radius) return null;
        // The distance to the shape is a safe step along the ray.
        for (int i = 0; i < 64 && way <= length; i++)
        {
            var point = origin + direction * way;
            var core = NearestOfCore(point);
            float gap = Vector3.Distance(core, point) - radius;
            if (gap < 1e-3f)
            {
                normal = Vector3.Normalize(point - core);
                return way;
            }
            way += gap;
        }
        return null;
    }
}
