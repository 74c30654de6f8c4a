/*
 * Plans a way across one map in three stages. Find snaps both ends to open ground and tries a
 * straight walk; if that is blocked, Search runs A* over the cells and Pull reduces its chain to
 * the corners that need a turn. The scratch arrays, queue and cell list belong to the finder and
 * are reused, so one finder can serve only one Find at a time. The caller's path is cleared and
 * refilled in place.
 */
using System.Numerics;

namespace Zererizoz.Engine;

public enum PathState { Complete, Partial, Invalid }

/// <summary>A way over a map: its corners, first the start and last the goal or the nearest reachable place to it.</summary>
public sealed class NavigationPath
{
    public PathState State { get; internal set; } = PathState.Invalid;
    public List<Vector3> Corners { get; } = [];

    public float Length
    {
        get
        {
            float sum = 0;
            for (int i = 1; i < Corners.Count; i++) sum += Vector3.Distance(Corners[i - 1], Corners[i]);
            return sum;
        }
    }
}

/// <summary>Finds ways from cell to cell, then pulls them straight.</summary>
sealed class PathFinder(NavigationMap map)
{
    const float Diagonal = 1.41421356f;

    readonly float[] cost = new float[map.Width * map.Depth];
    readonly int[] cameFrom = new int[map.Width * map.Depth];
    /// <summary>
    /// Holds the number of the search that last wrote a cell; cost and cameFrom count only where it
    /// equals the current one, which spares clearing the arrays.
    /// </summary>
    readonly int[] seenIn = new int[map.Width * map.Depth];
    readonly PriorityQueue<int, float> open = new();
    readonly List<int> cells = [];
    int search;

    public void Find(Vector3 from, Vector3 to, NavigationPath path)
    {
        path.Corners.Clear();
        path.State = PathState.Invalid;
        if (!map.Nearest(from, map.Cell * 4, out var start)) return;
        bool reachesGoal = map.Nearest(to, map.Cell, out var goal);
        // Nearest may fill its result even when it fails, so the raw point is restored; it then
        // only steers the search.
        if (!reachesGoal) goal = to;

        path.Corners.Add(start);
        if (reachesGoal && map.Straight(start, goal, out _))
        {
            path.Corners.Add(goal);
            path.State = PathState.Complete;
            return;
        }
        int last = Search(map.CellAt(start), goal);
        bool complete = reachesGoal && last == map.CellAt(goal);
        path.State = complete ? PathState.Complete : PathState.Partial;
        Pull(start, complete ? goal : map.Middle(last), last, path.Corners);
    }

    /// <returns>the goal's cell, or the reachable cell nearest to it.</returns>
    int Search(int start, Vector3 goal)
    {
        search++;
        open.Clear();
        var (goalX, goalZ) = map.Place(goal);
        int nearest = start;
        float nearestWay = Estimate(start);
        // The start is its own predecessor, which is how Pull knows where the chain ends.
        Reach(start, start, 0);
        while (open.TryDequeue(out int cell, out float priority))
        {
            float estimate = Estimate(cell);
            // A cell reached again more cheaply is queued twice; the dearer, outdated entry is
            // dropped here, with a little slack for rounding.
            if (priority > cost[cell] + estimate + 1e-3f) continue;
            if (estimate < nearestWay) (nearest, nearestWay) = (cell, estimate);
            if (estimate == 0) return cell;
            int x = cell % map.Width, z = cell / map.Width;
            for (int dz = -1; dz <= 1; dz++)
            for (int dx = -1; dx <= 1; dx++)
            {
                if ((dx | dz) == 0 || !map.IsOpen(x + dx, z + dz)) continue;
                bool diagonal = dx != 0 && dz != 0;
                // Straight refuses to cut corners too, so the neighbours found here can be walked
                // between.
                if (diagonal && (!map.IsOpen(x + dx, z) || !map.IsOpen(x, z + dz))) continue;
                Reach(cell + dz * map.Width + dx, cell, cost[cell] + (diagonal ? Diagonal : 1));
            }
        }
        return nearest;

        float Estimate(int cell)
        {
            int dx = Math.Abs(cell % map.Width - goalX), dz = Math.Abs(cell / map.Width - goalZ);
            // Cheapest way on an empty grid: 5 cells by 2 gives 5 + 0.414 × 2 ≈ 5.83.
            return Math.Max(dx, dz) + (Diagonal - 1) * Math.Min(dx, dz);
        }

        void Reach(int cell, int from, float way)
        {
            if (seenIn[cell] == search && cost[cell] <= way) return;
            (seenIn[cell], cost[cell], cameFrom[cell]) = (search, way, from);
            open.Enqueue(cell, way + Estimate(cell));
        }
    }

    /// <summary>From each corner on goes straight to the farthest cell in sight.</summary>
    void Pull(Vector3 start, Vector3 end, int last, List<Vector3> corners)
    {
        cells.Clear();
        for (int cell = last; cameFrom[cell] != cell; cell = cameFrom[cell]) cells.Add(cell);
        cells.Reverse();
        var from = start;
        int at = 0;
        while (!map.Straight(from, end, out _) && at < cells.Count)
        {
            // The next cell is taken without a sight test, so every round moves on. If leaps 1, 2
            // and 4 succeed and 8 fails, single steps continue from the fourth.
            int far = at;
            // Sight grows in leaps and is then narrowed down: long ways have hundreds of cells.
            for (int leap = 1; at + leap < cells.Count && map.Straight(from, map.Middle(cells[at + leap]), out _); leap *= 2) far = at + leap;
            while (far + 1 < cells.Count && map.Straight(from, map.Middle(cells[far + 1]), out _)) far++;
            from = map.Middle(cells[far]);
            corners.Add(from);
            at = far + 1;
        }
        // A partial way ends in the middle of its last cell, which may already be the last corner.
        if (corners[^1] != end) corners.Add(end);
    }
}
