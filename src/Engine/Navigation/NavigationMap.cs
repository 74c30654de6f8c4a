using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>The storeys of a scene that agents move on, as bits of a mask.</summary>
[Flags]
public enum NavigationAreas { None = 0, Walkable = 1, Flightable = 2, All = 3 }

/// <summary>
/// One storey of a scene's ground: a grid of cells, each open or closed, with a height at every corner. It is baked with
/// the agents' girth already taken off its edges; obstacles close cells while they are active.
/// </summary>
public sealed class NavigationMap
{
    readonly bool[] open;
    readonly float[] heights;
    readonly byte[] obstacles;

    /// <param name="open">width × depth cells, x running fastest.</param>
    /// <param name="heights">(width + 1) × (depth + 1) corners.</param>
    public NavigationMap(NavigationAreas area, Vector2 origin, float cell, int width, int depth, bool[] open, float[] heights)
    {
        if (open.Length != width * depth || heights.Length != (width + 1) * (depth + 1))
            throw new ArgumentException($"a map of {width} × {depth} cells needs {width * depth} cells and {(width + 1) * (depth + 1)} corners");
        (Area, Origin, Cell, Width, Depth) = (area, origin, cell, width, depth);
        (this.open, this.heights, obstacles) = (open, heights, new byte[open.Length]);
    }

    public NavigationAreas Area { get; }
    public Vector2 Origin { get; }
    public float Cell { get; }
    public int Width { get; }
    public int Depth { get; }

    /// <summary>Grows whenever an obstacle comes, goes or moves: agents under way plan anew.</summary>
    public int Version { get; private set; }

    internal bool IsOpen(int x, int z) => (uint)x < (uint)Width && (uint)z < (uint)Depth && IsOpen(z * Width + x);

    internal bool IsOpen(int cell) => open[cell] && obstacles[cell] == 0;

    internal int CellAt(Vector3 point)
    {
        var (x, z) = Place(point);
        return (uint)x < (uint)Width && (uint)z < (uint)Depth ? z * Width + x : -1;
    }

    internal (int X, int Z) Place(Vector3 point) =>
        ((int)MathF.Floor((point.X - Origin.X) / Cell), (int)MathF.Floor((point.Z - Origin.Y) / Cell));

    internal Vector3 Middle(int cell) => OnGround(Origin.X + (cell % Width + 0.5f) * Cell, Origin.Y + (cell / Width + 0.5f) * Cell);

    internal Vector3 OnGround(float x, float z) => new(x, HeightAt(x, z), z);

    public float HeightAt(float x, float z)
    {
        float u = Math.Clamp((x - Origin.X) / Cell, 0, Width - 0.001f), v = Math.Clamp((z - Origin.Y) / Cell, 0, Depth - 0.001f);
        int i = (int)u, k = (int)v, row = Width + 1, at = k * row + i;
        (u, v) = (u - i, v - k);
        return (heights[at] * (1 - u) + heights[at + 1] * u) * (1 - v) + (heights[at + row] * (1 - u) + heights[at + row + 1] * u) * v;
    }

    /// <summary>Closes or opens the cells under a box around a place.</summary>
    internal void Obstruct(Vector3 center, Vector2 size, float yaw, bool add)
    {
        float reach = size.Length() / 2, sin = MathF.Sin(yaw * MathF.PI / 180), cos = MathF.Cos(yaw * MathF.PI / 180);
        var (fromX, fromZ) = Place(center - new Vector3(reach, 0, reach));
        var (toX, toZ) = Place(center + new Vector3(reach, 0, reach));
        for (int z = Math.Max(fromZ, 0); z <= Math.Min(toZ, Depth - 1); z++)
        for (int x = Math.Max(fromX, 0); x <= Math.Min(toX, Width - 1); x++)
        {
            float dx = Origin.X + (x + 0.5f) * Cell - center.X, dz = Origin.Y + (z + 0.5f) * Cell - center.Z;
            float along = dx * cos - dz * sin, across = dx * sin + dz * cos;
            if (MathF.Abs(along) > size.X / 2 || MathF.Abs(across) > size.Y / 2) continue;
            obstacles[z * Width + x] += add ? (byte)1 : (byte)255;
        }
        Version++;
    }

    /// <summary>The open place nearest to a point, at most so far away.</summary>
    public bool Nearest(Vector3 point, float distance, out Vector3 found)
    {
        found = default;
        int here = CellAt(point);
        if (here >= 0 && IsOpen(here))
        {
            found = OnGround(point.X, point.Z);
            return MathF.Abs(found.Y - point.Y) <= MathF.Max(distance, Cell);
        }
        float best = distance * distance;
        bool any = false;
        var (px, pz) = Place(point);
        int rings = (int)MathF.Ceiling(distance / Cell) + 1;
        for (int z = Math.Max(pz - rings, 0); z <= Math.Min(pz + rings, Depth - 1); z++)
        for (int x = Math.Max(px - rings, 0); x <= Math.Min(px + rings, Width - 1); x++)
        {
            if (!IsOpen(x, z)) continue;
            float nx = Math.Clamp(point.X, Origin.X + x * Cell + Skin, Origin.X + (x + 1) * Cell - Skin);
            float nz = Math.Clamp(point.Z, Origin.Y + z * Cell + Skin, Origin.Y + (z + 1) * Cell - Skin);
            float away = (nx - point.X) * (nx - point.X) + (nz - point.Z) * (nz - point.Z);
            if (away > best) continue;
            (best, any, found) = (away, true, OnGround(nx, nz));
        }
        return any;
    }

    /// <summary>Keeps points that lie on an edge inside their cell.</summary>
    const float Skin = 0.001f;

    /// <summary>
    /// Walks by an offset, and along the edge where the ground ends. A slanted wall is a staircase of cells; to whoever walks along it, it is straight.
    /// </summary>
    /// <returns>where the walk ends.</returns>
    public Vector3 Slide(Vector3 at, Vector3 offset)
    {
        var way = new Vector2(offset.X, offset.Z);
        for (int steps = (int)MathF.Ceiling(way.Length() * 4 / Cell), i = 0; i < steps; i++)
        {
            var step = KeepOff(new(at.X, at.Z), way / steps);
            var goal = at + new Vector3(step.X, 0, step.Y);
            if (Straight(at, goal, out at)) continue;
            // At a cell's corner, only one of its sides is in the way.
            Straight(at, at with { X = goal.X }, out at);
            Straight(at, at with { Z = goal.Z }, out at);
        }
        return at;
    }

    /// <returns>what a short step comes to, once it neither leads into the edge nor ends too near to it.</returns>
    Vector2 KeepOff(Vector2 from, Vector2 step)
    {
        // So much is open only around a point that lies in an open cell itself.
        const float clear = 0.8f, stairs = 2, clearSlope = 0.02f;
        float openness = Openness(from + step, 1, out _), length = step.Length();
        if (openness >= clear || openness > Openness(from, 1, out _)) return step;
        Openness(from + step, stairs, out var away);
        if (away != default) step -= away * MathF.Min(Vector2.Dot(step, away) / away.LengthSquared(), 0);
        openness = Openness(from + step, 1, out away);
        if (openness >= clear || away.Length() * Cell < clearSlope) return step;
        return step + Vector2.Normalize(away) * MathF.Min((clear - openness) / away.Length(), length);
    }

    /// <summary>How much of the ground around a point is open, from 0 to 1.</summary>
    /// <param name="reach">1 looks two cells far; more blurs the single cells.</param>
    /// <param name="rise">how fast that grows, and in which direction.</param>
    float Openness(Vector2 at, float reach, out Vector2 rise)
    {
        float open = 0;
        rise = default;
        var place = (at - Origin) / Cell - new Vector2(0.5f);
        for (int x = (int)MathF.Ceiling(place.X - 2 * reach); x <= place.X + 2 * reach; x++)
        for (int z = (int)MathF.Ceiling(place.Y - 2 * reach); z <= place.Y + 2 * reach; z++)
        {
            if (!IsOpen(x, z)) continue;
            var (across, acrossSlope) = Bell((place.X - x) / reach);
            var (along, alongSlope) = Bell((place.Y - z) / reach);
            open += across * along / (reach * reach);
            rise += new Vector2(acrossSlope * along, across * alongSlope) / (reach * reach * reach * Cell);
        }
        return open;
    }

    /// <summary>A smooth hill from -2 to 2. Hills at all whole numbers add up to 1.</summary>
    static (float Height, float Slope) Bell(float t)
    {
        float away = MathF.Abs(t), rest = MathF.Max(2 - away, 0);
        var (height, slope) = away < 1
            ? ((4 - 6 * away * away + 3 * away * away * away) / 6, 1.5f * away * away - 2 * away)
            : (rest * rest * rest / 6, -rest * rest / 2);
        return (height, slope * MathF.Sign(t));
    }

    /// <summary>Walks straight from one point to another.</summary>
    /// <param name="end">the goal, or the last open point before a closed cell.</param>
    /// <returns>whether the way is clear.</returns>
    public bool Straight(Vector3 from, Vector3 to, out Vector3 end)
    {
        float dx = to.X - from.X, dz = to.Z - from.Z;
        var (x, z) = Place(from);
        var (goalX, goalZ) = Place(to);
        end = from;
        if (!IsOpen(x, z)) return false;
        int stepX = Math.Sign(dx), stepZ = Math.Sign(dz);
        float toNextX = stepX == 0 ? float.MaxValue : (Origin.X + (x + (stepX > 0 ? 1 : 0)) * Cell - from.X) / dx;
        float toNextZ = stepZ == 0 ? float.MaxValue : (Origin.Y + (z + (stepZ > 0 ? 1 : 0)) * Cell - from.Z) / dz;
        float acrossX = stepX == 0 ? float.MaxValue : Cell / MathF.Abs(dx), acrossZ = stepZ == 0 ? float.MaxValue : Cell / MathF.Abs(dz);
        while (x != goalX || z != goalZ)
        {
            float at = MathF.Min(toNextX, toNextZ);
            if (at > 1) break;
            bool corner = MathF.Abs(toNextX - toNextZ) < 1e-5f;
            int nextX = x, nextZ = z;
            if (corner || toNextX < toNextZ) { nextX += stepX; toNextX += acrossX; }
            if (corner || toNextX >= toNextZ && nextX == x) { nextZ += stepZ; toNextZ += acrossZ; }
            // Through a corner both neighbours must be open, or an agent would slip between two walls.
            if (!IsOpen(nextX, nextZ) || corner && (!IsOpen(nextX, z) || !IsOpen(x, nextZ)))
            {
                float safe = MathF.Max(0, at - Skin / MathF.Max(MathF.Sqrt(dx * dx + dz * dz), Skin));
                end = OnGround(from.X + dx * safe, from.Z + dz * safe);
                return false;
            }
            (x, z) = (nextX, nextZ);
        }
        end = OnGround(to.X, to.Z);
        return true;
    }
}
