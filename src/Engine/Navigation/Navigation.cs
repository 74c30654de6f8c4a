using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>The storeys of the loaded scenes, and the questions that the game asks about them.</summary>
public sealed class Navigation
{
    readonly List<(Scene Scene, NavigationMap Map, PathFinder Finder)> maps = [];
    readonly List<NavigationAgent> agents = [];

    public Navigation() => App.Current.Each(Phase.Navigation, Run);

    static Navigation Running => App.Current.Part<Navigation>();

    /// <summary>Adds a storey that lives as long as its scene.</summary>
    public static void Add(Scene scene, NavigationMap map) => Running.maps.Add((scene, map, new PathFinder(map)));

    internal List<NavigationAgent> Agents => agents;

    internal void Add(NavigationAgent agent) => agents.Add(agent);
    internal void Remove(NavigationAgent agent) => agents.RemoveAll(a => ReferenceEquals(a, agent));

    internal IEnumerable<NavigationMap> Maps
    {
        get
        {
            maps.RemoveAll(m => !m.Scene.IsLoaded && m.Scene.Objects.Count == 0);
            return maps.Select(m => m.Map);
        }
    }

    /// <summary>The storey of the given areas that is open nearest to a point.</summary>
    internal static NavigationMap MapAt(Vector3 point, float distance, NavigationAreas areas, out Vector3 found)
    {
        NavigationMap best = null;
        found = default;
        foreach (var map in Running.Maps)
        {
            if ((map.Area & areas) == 0 || !map.Nearest(point, distance, out var candidate)) continue;
            if (best != null && Vector3.DistanceSquared(candidate, point) >= Vector3.DistanceSquared(found, point)) continue;
            (best, found) = (map, candidate);
        }
        return best;
    }

    /// <summary>The nearest place within a distance on which an agent can stand.</summary>
    public static bool Nearest(Vector3 point, out Vector3 found, float distance, NavigationAreas areas = NavigationAreas.All) =>
        MapAt(point, distance, areas, out found) != null;

    public static NavigationPath Path(Vector3 from, Vector3 to, NavigationAreas areas = NavigationAreas.All)
    {
        var path = new NavigationPath();
        if (MapAt(from, 4, areas, out var start) is { } map) Running.Find(map, start, to, path);
        return path;
    }

    internal void Find(NavigationMap map, Vector3 from, Vector3 to, NavigationPath path) =>
        maps.Find(m => ReferenceEquals(m.Map, map)).Finder.Find(from, to, path);

    /// <summary>Goes straight over the ground.</summary>
    /// <returns>true if something was in the way; <paramref name="end"/> is the last place before it.</returns>
    public static bool Blocked(Vector3 from, Vector3 to, out Vector3 end, NavigationAreas areas = NavigationAreas.All)
    {
        end = from;
        return MapAt(from, 1, areas, out var start) is not { } map || !map.Straight(start, to, out end);
    }

    /// <summary>The nearest place at which the ground ends.</summary>
    public static bool ClosestEdge(Vector3 point, out Vector3 edge, NavigationAreas areas = NavigationAreas.All)
    {
        edge = default;
        if (MapAt(point, 4, areas, out var start) is not { } map) return false;
        float best = float.MaxValue;
        for (int i = 0; i < 32; i++)
        {
            float angle = i * MathF.Tau / 32, reach = MathF.Max(map.Width, map.Depth) * map.Cell;
            map.Straight(start, start + new Vector3(MathF.Sin(angle) * reach, 0, MathF.Cos(angle) * reach), out var end);
            float away = Vector3.DistanceSquared(end with { Y = start.Y }, start);
            if (away < best) (best, edge) = (away, end);
        }
        return true;
    }

    void Run()
    {
        for (int i = 0; i < agents.Count; i++) agents[i].Move(App.Current.Time.FrameLength);
    }
}
