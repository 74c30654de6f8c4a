/*
 * Tests paths, agents, obstacles and ground queries on small grids whose answers can be worked out
 * by hand. xUnit builds a new instance for each case, so each starts with its own App and with
 * Plan's map in the active scene; Dispose ends that App. Agents move as app.Frame runs, so a test
 * sets a destination or a velocity, runs frames of a sixtieth of a second, and then looks at
 * position, path and state. Two tests add a second map for shapes that Plan doesn't have.
 */
using System.Numerics;
using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class NavigationTests : IDisposable
{
    readonly App app = new();
    readonly NavigationMap map;

    /// <summary>'#' is closed; the first line lies farthest along z. One cell is one unit.</summary>
    static readonly string[] Plan =
    [
        "..........",
        "..........",
        ".#######..",
        ".......#..",
        ".......#..",
        "##.....#..",
        "##.....#..",
        "..........",
    ];

    public NavigationTests()
    {
        int width = Plan[0].Length, depth = Plan.Length;
        var open = new bool[width * depth];
        // Cells are stored row by row along x, from the lowest z up, while Plan is written from
        // the highest z down. So the rows are turned over: z 0 reads Plan[7], and z 5, the long
        // wall, reads Plan[2], which is closed for x 1 to 7.
        for (int z = 0; z < depth; z++)
        for (int x = 0; x < width; x++) open[z * width + x] = Plan[depth - 1 - z][x] == '.';
        // The heights have one entry more along each side than there are cells, here 11 * 9. Their
        // zeros keep the ground flat, so the tests can expect y to be 0.
        map = new(NavigationAreas.Walkable, Vector2.Zero, 1, width, depth, open, new float[(width + 1) * (depth + 1)]);
        Navigation.Add(app.Scenes.Active, map);
    }

    public void Dispose() => app.Dispose();

    /// <summary>
    /// leastCorners includes start and end, so a straight way has 2. The second case needs 4,
    /// because the shortest way leaves the pocket through the open column at x 0 and bends at both
    /// corners of the wall's left end.
    /// </summary>
    [Theory]
    [InlineData(2.5f, 0.5f, 9.5f, 0.5f, PathState.Complete, 2)]  // straight along the lower edge
    [InlineData(5.5f, 3.5f, 5.5f, 6.5f, PathState.Complete, 4)]  // out of the pocket and around the wall
    [InlineData(5.5f, 3.5f, -5, 3.5f, PathState.Partial, 2)]     // the goal lies off the ground
    [InlineData(-50, -50, 5, 5, PathState.Invalid, 0)]
    public void Finds_ways(float x, float z, float toX, float toZ, PathState state, int leastCorners)
    {
        var path = Navigation.Path(new(x, 0, z), new(toX, 0, toZ));

        Assert.Equal(state, path.State);
        Assert.True(path.Corners.Count >= leastCorners);
        // A list of corners could still cut through a wall, so each leg is checked against the
        // map. Without corners, as in the invalid case, the loop does nothing.
        for (int i = 1; i < path.Corners.Count; i++) Assert.True(map.Straight(path.Corners[i - 1], path.Corners[i], out _));
        // Only a complete path must end on the goal itself; a partial one stops short of it.
        if (state == PathState.Complete) Assert.Equal(new Vector3(toX, 0, toZ), path.Corners[^1]);
    }

    [Fact]
    public void An_agent_walks_around_the_wall_turns_and_stops_exactly_on_its_goal()
    {
        var agent = NewAgent(new(5.5f, 0, 3.5f));
        agent.SetDestination(new(5.5f, 0, 6.5f));
        // Arrival ends the loop early. An agent that gets stuck uses up the 600 frames, ten
        // seconds, and then fails the exact comparison below.
        for (int i = 0; i < 600 && agent.HasPath; i++)
        {
            app.Frame(1 / 60f);
            Assert.True(map.IsOpen(map.CellAt(agent.Position)));
        }
        Assert.Equal(new Vector3(5.5f, 0, 6.5f), agent.Position);
        app.Frame(1 / 60f);
        Assert.Equal(Vector3.Zero, agent.Velocity);
        Assert.Equal(0, agent.RemainingDistance);
    }

    [Fact]
    public void An_obstacle_in_the_way_makes_an_agent_plan_anew()
    {
        var agent = NewAgent(new(8.5f, 0, 0.5f));
        agent.SetDestination(new(8.5f, 0, 7.5f));
        app.Frame(1 / 60f);
        // Columns 8 and 9 are open from end to end, so the way is straight: start and goal only.
        Assert.Equal(2, agent.Corners.Count);

        var gate = new SceneObject("gate") { Position = new(8.5f, 0, 4.5f) };
        // Centred on (8.5, 4.5), a size of 4 by 1 covers x 6.5 to 10.5 and z 4 to 5, which shuts
        // both open columns beside the wall.
        gate.Add<NavigationObstacle>().Size = new(4, 1);
        // An obstacle that was hidden and shown again must still close the way.
        gate.Active = false;
        gate.Active = true;
        app.Frame(1 / 60f);
        Assert.NotEqual(PathState.Invalid, agent.PathState);
        // Either answer will do: a detour through the pocket and the column at x 0, which has more
        // corners, or a path that ends before the gate.
        Assert.True(agent.Corners.Count > 2 || agent.PathState == PathState.Partial);

        gate.Destroy();
        app.Frame(1 / 60f);
        app.Frame(1 / 60f);
        Assert.Equal(PathState.Complete, agent.PathState);
        Assert.Equal(2, agent.Corners.Count);
    }

    /// <summary>A wall, and how far along it one comes who walks against it for two seconds at a metre each.</summary>
    [Theory]
    [InlineData(1, 0, 45, 1.41f)]   // straight ahead, steered to the right
    [InlineData(1, 0, 0, 0)]        // steered against it
    [InlineData(1, 1, 90, 1.41f)]   // a slanted wall is a staircase of cells
    [InlineData(1, 1, 70, 0.85f)]
    [InlineData(2, 1, 90, 1.79f)]
    [InlineData(2, 1, 45, 0.63f)]
    [InlineData(1, 3, 30, 1.33f)]
    public void Who_is_steered_into_a_wall_slides_along_it(int back, int aside, float yaw, float way)
    {
        const int size = 30;
        // z is the outer loop and x the inner one, which gives the order the map expects. The wall
        // runs at right angles to (aside, back) in x and z: with 1 and 0 all cells from z 15 on
        // are closed, with 1 and 1 the edge is a diagonal.
        bool[] open = [.. from z in Enumerable.Range(0, size) from x in Enumerable.Range(0, size) select (z - 15) * back + (x - 15) * aside < 0];
        var ground = new NavigationMap(NavigationAreas.Walkable, new(100, 0), 1, size, size, open, new float[(size + 1) * (size + 1)]);
        Navigation.Add(app.Scenes.Active, ground);
        var agent = NewAgent(new(113.5f, 0, 13.5f));
        agent.TurnsAlongWay = false;
        // Yaw 0 looks along z and 90 along x. The expected way is two seconds times the part of
        // this unit vector that runs along the wall: 2 * sin 45° = 1.41 in the first case, 2 *
        // 2/√5 = 1.79 for a 2:1 slope at 90.
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(yaw));
        agent.Velocity = new(sin, 0, cos);
        // These four seconds are not measured, to leave out the approach. In the first case the
        // wall is 1.5 ahead and is met after about 2.1 seconds.
        for (int i = 0; i < 60 * 4; i++) app.Frame(1 / 60f);
        var before = agent.Position;
        for (int i = 0; i < 60 * 2; i++)
        {
            var last = agent.Position;
            app.Frame(1 / 60f);
            Assert.True(ground.IsOpen(ground.CellAt(agent.Position)));
            // At speed 1 a frame covers 1/60, so this leaves a tenth for rounding and catches a
            // sudden shift from one step of the staircase to the next.
            Assert.True(Vector3.Distance(last, agent.Position) < 1.1f / 60, "he jumps");
        }
        Assert.InRange(Vector3.Distance(before, agent.Position), way - 0.12f, way + 0.12f);
    }

    [Theory]
    [InlineData(-3.2f, -7.17f, 15)]
    [InlineData(-2.6f, -8, -10)]
    [InlineData(-5, -8, 40)]
    public void Nobody_hangs_on_a_bench_that_stands_aslant(float x, float z, float yaw)
    {
        // Pairs of column and row in world units, since the map begins at -10 with cells of 1.
        // They form a slanted staircase whose far edge lies at z -4.
        HashSet<(int, int)> bench = [(-7, -5), (-6, -6), (-5, -6), (-4, -7)];
        bool[] open = [.. from row in Enumerable.Range(-10, 12) from column in Enumerable.Range(-10, 12) select !bench.Contains((column, row))];
        Navigation.Add(app.Scenes.Active, new(NavigationAreas.Walkable, new(-10), 1, 12, 12, open, new float[13 * 13]));
        var agent = NewAgent(new(x, 0, z));
        agent.TurnsAlongWay = false;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(yaw));
        agent.Velocity = 5 * new Vector3(sin, 0, cos);
        for (int i = 0; i < 120; i++) app.Frame(1 / 60f);
        // The bench ends at z -4, so beyond -3 he has surely passed it.
        Assert.True(agent.Position.Z > -3, $"he hangs at {agent.Position}");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_herd_gathers_around_its_prey_unless_it_walks_through_each_other(bool goesAround)
    {
        // They start only 0.1 apart, so a distance above 0.5 at the end must come from giving way
        // to each other.
        var herd = Enumerable.Range(0, 3).Select(i => NewAgent(new(8.5f, 0, 0.5f + i * 0.1f))).ToList();
        foreach (var agent in herd)
        {
            (agent.Room, agent.GoesAround, agent.StoppingDistance) = (0.3f, goesAround, 1.5f);
            agent.SetDestination(new(8.5f, 0, 7.5f));
        }
        for (int i = 0; i < 300 && herd.Exists(agent => agent.HasPath); i++) app.Frame(1 / 60f);

        Assert.DoesNotContain(herd, agent => agent.HasPath || !map.IsOpen(map.CellAt(agent.Position)));
        // Skipping the first i + 1 takes each pair once, three in all.
        var pairs = herd.SelectMany((one, i) => herd.Skip(i + 1).Select(other => Vector3.Distance(one.Position, other.Position)));
        // This checks both directions: those who don't go around must end with at least one pair
        // no more than 0.5 apart.
        Assert.Equal(goesAround, pairs.Min() > 0.5f);
    }

    [Fact]
    public void Who_finds_somebody_standing_on_his_goal_arrives_all_the_same()
    {
        var goal = new Vector3(8.5f, 0, 7.5f);
        NewAgent(goal).Room = 0.3f;
        var late = NewAgent(new(8.5f, 0, 0.5f));
        (late.Room, late.GoesAround) = (0.3f, true);
        late.SetDestination(goal);
        // Only the end of the path is asked for, not the place, since the goal itself is taken.
        for (int i = 0; i < 400 && late.HasPath; i++) app.Frame(1 / 60f);
        Assert.False(late.HasPath);
    }

    [Fact]
    public void Calls_on_an_agent_that_is_off_or_off_the_ground_do_nothing()
    {
        var agent = NewAgent(new(8.5f, 0, 0.5f));
        agent.Enabled = false;
        Assert.False(agent.SetDestination(new(8.5f, 0, 7.5f)));
        agent.Velocity = Vector3.One;
        // A whole second in one frame, so that a velocity wrongly applied would show plainly.
        app.Frame(1);
        Assert.Equal(new Vector3(8.5f, 0, 0.5f), agent.Position);

        var lost = NewAgent(new(500, 0, 500));
        Assert.False(lost.SetDestination(Vector3.Zero));
        Assert.False(lost.IsOnGround);
    }

    [Fact]
    public void Questions_about_the_ground()
    {
        // The point lies inside the wall, 0.4 above its lower edge at z 5 and 0.6 below its upper
        // one, so the lower edge is nearest.
        Assert.True(Navigation.Nearest(new(3.5f, 0, 5.4f), out var near, 2));
        Assert.Equal(5, near.Z, 0.01f);
        Assert.False(Navigation.Nearest(new(-9, 0, -9), out _, 2));
        // The line goes from the pocket straight up into the wall, and must end where the wall
        // begins, at z 5.
        Assert.True(Navigation.Blocked(new(5.5f, 0, 4.5f), new(5.5f, 0, 7.5f), out var end));
        Assert.Equal(5, end.Z, 0.01f);
        Assert.True(Navigation.ClosestEdge(new(5.5f, 0, 4.8f), out var edge));
        Assert.Equal(5, edge.Z, 0.01f);
    }

    NavigationAgent NewAgent(Vector3 at)
    {
        var o = new SceneObject("agent") { Position = at };
        return o.Add<NavigationAgent>();
    }
}
