/*
 * Computes a whole land in its constructor: first the grid, ways, rivers and hills, then Shape,
 * which makes heights, furnishes them, paints them and finds the walkable cells. Two kinds of
 * coordinates run through it: places in the world, and places from the land's middle, which differ
 * by places.Center. Furnishing fills trunks, plants and Standing, which painting and the search
 * for open cells read afterwards. Chance comes from seeds made of the place's Id, so the order of
 * draws shapes the result.
 */
using System.Numerics;
using Zererizoz.Engine;

namespace Zererizoz.Content;

/// <summary>Makes a land of its plan around the places that the game data has: heights, ways, colours and where one can walk.</summary>
sealed partial class LandShaper
{
    /// <summary>How far the land goes on beyond where one can walk, and the height of flights.</summary>
    const float Beyond = 34, Sky = 20, Cell = 1;

    readonly LandPlan plan;
    readonly Places places;
    readonly Noise noise;
    /// <summary>
    /// Drawn from only outside the parallel loops: Random is not thread-safe, and the order of
    /// draws must stay the same.
    /// </summary>
    readonly Random random;
    readonly Ways ways;
    /// <summary>
    /// Distance to the nearest way for each corner of the grid, row by row, (side + 1) squared in
    /// all.
    /// </summary>
    readonly float[] toWay;
    readonly List<(Vector2 At, float Radius, float Height)> hills = [];
    readonly (Ways Course, float Width)[] rivers;
    /// <summary>
    /// Cells along one side; corners are one more.
    /// </summary>
    readonly int side;
    /// <summary>
    /// The corner with the smallest X and Z, in the world.
    /// </summary>
    readonly Vector2 origin;

    public LandShaper(LandPlan plan, Places places)
    {
        (this.plan, this.places) = (plan, places);
        noise = new(places.Id * 31 + 7);
        random = new(places.Id * 131 + 5);
        // Always a multiple of 4, and half of it covers radius and margin: radius 50 gives 84 / 2
        // = 42, times 4 = 168 cells, 84 to each side.
        side = (int)MathF.Ceiling((places.Radius + Beyond) / Cell / 2) * 4;
        origin = places.Center - new Vector2(side * Cell / 2);
        // Halls join rooms; spokes run from the middle to each portal; otherwise the ways are made
        // from all places and patches.
        ways = plan.IsEnclosed ? Ways.Straight(plan.Halls)
            : plan.HasSpokes ? Ways.Straight(places.Portals.Select(portal => (Vector2.Zero, FromMiddle(portal.At))))
            : new([.. places.All.Select(FromMiddle), .. plan.Patches.Select(patch => patch.At)], noise);
        // Each point is paired with the next: a, b, c gives the stretches a-b and b-c.
        rivers = [.. plan.Rivers.Select(river => (Ways.Straight(river.Points.Zip(river.Points.Skip(1))), river.Width))];
        toWay = new float[(side + 1) * (side + 1)];
        // Needs ways and origin, and must be filled before hills are put, since these keep away
        // from ways.
        Parallel.For(0, toWay.Length, i => toWay[i] = ways.Distance(new Vector2(i % (side + 1), i / (side + 1)) * Cell + origin - places.Center));
        foreach (var kind in plan.AllHills)
            for (int i = 0; i < kind.Count; i++) PutHill(kind);
        Land = Shape();
    }

    /// <summary>
    /// Set at the end of the constructor; until then the methods get a bare land handed to them.
    /// </summary>
    public Land Land { get; }

    /// <summary>What nobody can reach though somebody will want to.</summary>
    public List<string> Mistakes { get; } = [];

    static Vector2 Flat(Vector3 place) => new(place.X, place.Z);

    Vector2 FromMiddle(Vector3 place) => Flat(place) - places.Center;

    /// <summary>
    /// Takes the nearest corner's value instead of measuring anew; beyond the grid, that of its
    /// edge.
    /// </summary>
    float ToWay(Vector2 at)
    {
        var corner = (at + places.Center - origin) / Cell;
        return toWay[Math.Clamp((int)(corner.Y + 0.5f), 0, side) * (side + 1) + Math.Clamp((int)(corner.X + 0.5f), 0, side)];
    }

    void PutHill(LandPlan.Hills kind)
    {
        // After 60 failed tries the hill is left out, so a crowded land may get fewer than Count.
        for (int tries = 0; tries < 60; tries++)
        {
            float radius = kind.Radius * (0.7f + 0.6f * random.NextSingle()), reach = places.Radius - radius * 0.5f;
            var at = new Vector2(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1) * reach;
            // Places are drawn from a square, and its corners are thrown away to leave a circle.
            if (at.Length() > reach || ToWay(at) < radius + 3) continue;
            if (plan.Things.Exists(thing => Vector2.Distance(thing.At, at) < radius + 5)
                || plan.Patches.Exists(patch => Vector2.Distance(patch.At, at) < radius + patch.Radius)) continue;
            if (places.AirPortals.Exists(portal => Vector2.Distance(FromMiddle(portal.At), at) < radius + AroundPlaces)) continue;
            // Hills may overlap a little: two of radius 10 need 16 between their middles.
            if (hills.Exists(hill => Vector2.Distance(hill.At, at) < (hill.Radius + radius) * 0.8f)) continue;
            hills.Add((at, radius, kind.Height * (0.7f + 0.6f * random.NextSingle())));
            return;
        }
    }

    /// <summary>How far beyond the border a place is; below 0 within it.</summary>
    float Outside(Vector2 at)
    {
        if (plan.IsEnclosed) return OutsideRooms(at);
        float distance = at.Length();
        // Keeps the division below away from zero.
        if (distance < 1) return -places.Radius;
        // Noise is read along a circle, so the wavering border closes without a seam.
        var direction = at / distance * 3;
        return distance - places.Radius * (1 + 0.05f * noise.At(direction.X + 50, direction.Y + 50));
    }

    /// <param name="at">from the land's middle.</param>
    float Height(Vector2 at)
    {
        if (plan.IsEnclosed) return HeightAroundRooms(at);
        float way = ToWay(at), outside = Outside(at);
        // Near ways the relief is weaker: 0.6 of it on a way, 0.8 at 6 from it, all from 12 on.
        float height = plan.Relief * noise.Rolling(at.X / plan.ReliefOver, at.Y / plan.ReliefOver) * float.Lerp(0.6f, 1, Smooth(way / 12)) * Flatness(at);
        if (plan.Mounds > 0) height += Mounds(at, way) * Flatness(at);
        foreach (var hill in hills)
        {
            float away = Vector2.Distance(at, hill.At) / hill.Radius + 0.18f * noise.At(at.X / 4, at.Y / 4);
            // Flat on top: full height is reached where away is below about 0.44.
            if (away < 1) height += hill.Height * Smooth((1 - away) * 1.8f) * (1 + 0.15f * noise.At(at.X / 3 + 9, at.Y / 3));
        }
        if (outside > 0)
        {
            float t = Smooth(outside / plan.RimOver);
            // A positive rim is added to the ground as a wall; otherwise the ground sinks or
            // levels to the rim's height itself.
            height = plan.Rim > 0 ? height + plan.Rim * t * (0.75f + 0.35f * noise.Rolling(at.X / 14, at.Y / 14)) : float.Lerp(height, plan.Rim, t);
        }
        // Comes after the rim, so rivers cut through it. The bank rises over 6 from the river's
        // edge.
        foreach (var river in rivers) height = float.Lerp(Bed(), height, Smooth((river.Course.Distance(at) - river.Width / 2) / 6));
        return MathF.Min(height, Sky - 0.6f);

        float Bed() => (plan.WaterHeight ?? 0) - 1.2f;
    }

    /// <summary>Ways are worn into the turf, and low terraces lie beside them; not where things were built, and only low ones where herds fight.</summary>
    float Mounds(Vector2 at, float toWay)
    {
        // The parameter hides the table of the same name. Terraces start 0.5 from the way's edge
        // and have full room at 5.5.
        float fromWay = toWay - plan.WayWidth / 2, room = Smooth((fromWay - 0.5f) / 5);
        foreach (var thing in plan.Things) room = MathF.Min(room, Smooth((Vector2.Distance(thing.At, at) - thing.Girth - 2) / 5));
        foreach (var herd in places.Herds) room = MathF.Min(room, 0.6f + 0.4f * Smooth((Vector2.Distance(FromMiddle(herd.At), at) - 6) / 10));
        float terrace = Smooth(noise.Rolling(at.X / 13 + 20, at.Y / 13) * 5 + 0.2f), bumps = 0.5f + 0.5f * noise.At(at.X / 3.3f, at.Y / 3.3f + 40);
        // The first part is -0.16 on the way and fades to 0 at 0.8 beyond its edge.
        return 0.16f * (Smooth((fromWay + 0.6f) / 1.4f) - 1) + plan.Mounds * room * (0.75f * terrace + 0.25f * bumps);
    }

    /// <summary>Squares are level, so that their slabs lie well.</summary>
    float Flatness(Vector2 at)
    {
        // 0 within a patch, 1 from 8 beyond its edge; the nearest edge decides.
        float flat = 1;
        foreach (var patch in plan.Patches) flat = MathF.Min(flat, Smooth((Vector2.Distance(patch.At, at) - patch.Radius) / 8));
        return flat;
    }

    /// <summary>
    /// Callers rely on the clamp and pass values below 0 or above 1.
    /// </summary>
    static float Smooth(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    Land Shape()
    {
        int row = side + 1;
        var heights = new float[row * row];
        Parallel.For(0, row, z =>
        {
            for (int x = 0; x < row; x++) heights[z * row + x] = Height(origin + new Vector2(x, z) * Cell - places.Center);
        });
        // Heights alone are enough to furnish by. Painting must follow, since shadows fall around
        // the trunks, and so must Open, since it closes the cells under Standing.
        var bare = new Land { Origin = origin, Cell = Cell, Width = side, Depth = side, Heights = heights };
        Furnish(bare);
        var (colors, covers) = Paint(bare);
        return new()
        {
            Origin = origin, Cell = Cell, Width = side, Depth = side, Heights = heights, Open = Open(bare),
            Colors = Enclose(colors), Covers = Enclose(covers), Marks = plan.Marks,
            Sky = places.AirPortals.Count > 0 || places.Herds.Count > 0 ? Sky : 0, WaterHeight = plan.WaterHeight,
            WaterColor = plan.WaterColor.WithAlpha(0.72f), PlantModels = [.. plantModels], Plants = [.. plants],
        };
    }

    /// <summary>
    /// Rise per metre, measured across 2 metres on each axis, the steeper one counting. Takes a
    /// place in the world.
    /// </summary>
    float Slope(Land land, Vector2 at) => MathF.Max(
        MathF.Abs(land.HeightAt(at.X + 1, at.Y) - land.HeightAt(at.X - 1, at.Y)), MathF.Abs(land.HeightAt(at.X, at.Y + 1) - land.HeightAt(at.X, at.Y - 1))) / 2;

    bool IsDry(Land land, Vector2 at, float above) => plan.WaterHeight is not { } water || land.HeightAt(at.X, at.Y) > water + above;

    bool IsGood(Land land, Vector2 world) => plan.IsEnclosed
        ? Outside(world) < -0.7f
        : Outside(world - places.Center) < -1 && Slope(land, world) < 0.62f && IsDry(land, world, 0.15f);

    /// <summary>
    /// Keeps only cells that can be reached from the start, so good ground that is cut off counts
    /// as closed. The places must lie within the grid, for they are looked up by index.
    /// </summary>
    bool[] Open(Land land)
    {
        var open = new bool[side * side];
        Parallel.For(0, open.Length, i => open[i] = IsGood(land, origin + new Vector2(i % side + 0.5f, i / side + 0.5f) * Cell));
        foreach (var thing in Standing.SelectMany(thing => thing.Solids)) Close(open, thing);
        var reached = Reach(open, side, CellOf(Flat(places.Start)));
        foreach (var place in places.All.Where(place => !reached[CellOf(Flat(place))]))
            Mistakes.Add($"nobody can walk to {FromMiddle(place)}");
        return reached;

        int CellOf(Vector2 at) => (int)((at.Y - origin.Y) / Cell) * side + (int)((at.X - origin.X) / Cell);
    }

    void Close(bool[] open, LandPlan.Thing thing)
    {
        // Walkers have girth, too.
        var half = thing.Blocks * thing.Size / 2 + new Vector2(0.3f);
        // Each cell's middle is turned into the thing's own axes and compared with its half sides.
        // At a turn of 90 its width lies along Z.
        float angle = thing.Turn * MathF.PI / 180, sin = MathF.Sin(angle), cos = MathF.Cos(angle), reach = half.Length() + Cell;
        var middle = thing.At + places.Center - origin;
        for (int z = (int)((middle.Y - reach) / Cell); z <= (middle.Y + reach) / Cell; z++)
        for (int x = (int)((middle.X - reach) / Cell); x <= (middle.X + reach) / Cell; x++)
        {
            // A negative number becomes huge as uint, so one comparison checks both ends.
            if ((uint)x >= (uint)side || (uint)z >= (uint)side) continue;
            var away = new Vector2(x + 0.5f, z + 0.5f) * Cell - middle;
            if (MathF.Abs(away.X * cos - away.Y * sin) <= half.X && MathF.Abs(away.X * sin + away.Y * cos) <= half.Y) open[z * side + x] = false;
        }
    }

    /// <summary>
    /// Floods from the start to the four neighbours, with a stack of its own instead of recursion,
    /// which could run too deep.
    /// </summary>
    static bool[] Reach(bool[] open, int width, int start)
    {
        var reached = new bool[open.Length];
        var next = new Stack<int>([start]);
        while (next.TryPop(out int cell))
        {
            if ((uint)cell >= (uint)open.Length || !open[cell] || reached[cell]) continue;
            reached[cell] = true;
            next.Push(cell + width);
            next.Push(cell - width);
            // Without these checks a step sideways would wrap into the next row. Steps off the
            // first or last row are dropped when popped.
            if (cell % width > 0) next.Push(cell - 1);
            if (cell % width < width - 1) next.Push(cell + 1);
        }
        return reached;
    }
}
