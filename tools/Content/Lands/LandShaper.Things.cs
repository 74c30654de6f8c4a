using System.Numerics;
using Zererizoz.Engine;

namespace Zererizoz.Content;

// What stands, lies and grows on a land. Places are given from its middle.
sealed partial class LandShaper
{
    const int RingsToABand = 5;

    /// <summary>Room that rows leave to people, gates and herds, and to single things.</summary>
    const float AroundPlaces = 2.5f, AroundThings = 1;

    /// <summary>Nothing great grows so near to people and herds: it would hide them, and whoever talks or fights there.</summary>
    const float Clearing = 16;

    readonly List<(Vector2 At, float Girth)> trunks = [];
    readonly List<string> plantModels = [];
    readonly List<Land.Plant> plants = [];

    /// <summary>What one can walk around; it is shown as an object of its own, so that it can turn transparent.</summary>
    public List<LandPlan.Thing> Standing { get; } = [];

    /// <summary>What comes first has the room.</summary>
    void Furnish(Land land)
    {
        trunks.AddRange(places.AirPortals.Select(portal => (FromMiddle(portal.At), AroundPlaces))); // heroes take off below them
        plan.Things.ForEach(Stand);
        plan.Trails.ForEach(Stand);
        foreach (var row in plan.Rows) Stand(row, land);
        plan.Edgings.ForEach(Stand);
        foreach (var flooring in plan.Floorings) Lay(flooring, land);
        foreach (var paving in plan.Pavings) Pave(paving, land);
        foreach (var growth in plan.Growths) Grow(growth, land);
    }

    static float YawOf(Vector2 direction) => float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Y));

    string AnyOf(string[] models) => models[random.Next(models.Length)];

    bool IsFree(Vector2 at, float girth) => !trunks.Exists(trunk => Vector2.Distance(trunk.At, at) < trunk.Girth + girth);

    float FromWaysEdge(Vector2 at) => ways.Distance(at) - plan.WayWidth / 2;

    /// <returns>even places on a circle, and the direction to its middle.</returns>
    static IEnumerable<(Vector2 At, Vector2 Inwards)> Circle(Vector2 middle, float radius, int count, float firstAngle = 0) =>
        from i in Enumerable.Range(0, count)
        let angle = firstAngle + MathF.Tau * i / count
        let outwards = new Vector2(MathF.Sin(angle), MathF.Cos(angle))
        select (middle + outwards * radius, -outwards);

    // --- What was built ---

    void Stand(LandPlan.Thing thing)
    {
        Standing.Add(thing);
        // A wall joins a gatehouse.
        if (thing.Blocks != default && thing.Opening == 0) trunks.Add((thing.At, thing.Girth));
    }

    void Stand(LandPlan.Row row, Land land)
    {
        float girth = row.First.Girth;
        var spots = row.Radius is { } radius
            ? Circle(row.First.At, radius, (int)MathF.Round(MathF.Tau * radius / row.Every))
            : ways.Along(row.Every).Select((step, i) => Beside(step.At, i % 2 == 0 ? step.Right : -step.Right));
        // All are chosen before the first one stands: the pieces of a wall touch each other.
        foreach (var (at, looks) in spots.Where(spot => HasRoom(spot.At)).ToList())
            Stand(row.First with { Model = AnyOf(row.Models), At = at, Turn = YawOf(looks) + row.First.Turn });

        (Vector2 At, Vector2 Inwards) Beside(Vector2 way, Vector2 outwards) => (way + outwards * (plan.WayWidth / 2 + row.Away + 0.2f), -outwards);

        bool HasRoom(Vector2 at) =>
            FromWaysEdge(at) >= row.Away && IsFree(at, girth * 0.8f) && IsDry(land, at + places.Center, 0.3f)
            && (plan.IsEnclosed && girth == 0 || places.All.All(place => Vector2.Distance(FromMiddle(place), at) > girth + AroundPlaces))
            && plan.Things.TrueForAll(thing => Vector2.Distance(thing.At, at) > girth + AroundThings)
            && plan.Patches.TrueForAll(patch => IsAround(patch) || Vector2.Distance(patch.At, at) > patch.Radius + girth / 2);

        bool IsAround(LandPlan.Patch patch) => row.Radius != null && patch.At == row.First.At;
    }

    void Pave(LandPlan.Paving paving, Land land)
    {
        var (length, depth) = (paving.Every.X, paving.Every.Y);
        for (int ring = 0; paving.Radius - ring * depth > length; ring++)
        {
            // Stones come nearest to each other at their inner edge.
            float radius = paving.Radius - (ring + 0.5f) * depth;
            foreach (var (at, inwards) in Circle(paving.At, radius, (int)(MathF.Tau * (radius - depth / 2) / length), firstAngle: ring))
                Plant(ring % RingsToABand == 0 && paving.Band != null ? paving.Band : AnyOf(paving.Models), at, YawOf(inwards), 1, land);
        }
    }

    // --- What grows ---

    void Grow(LandPlan.Growth growth, Land land)
    {
        float reach = side * Cell / 2 - 2, loose = growth.IsTrodden ? 0.15f : 1;
        for (float z = -reach; z < reach; z += growth.Every)
        for (float x = -reach; x < reach; x += growth.Every)
        {
            var at = new Vector2(x, z) + new Vector2(random.NextSingle(), random.NextSingle()) * growth.Every * loose;
            if (growth.IsTrodden ? !IsTrodden(at) : !CanGrow(growth, at, land)) continue;
            string model = AnyOf(growth.Models);
            float size = float.Lerp(growth.Sizes.X, growth.Sizes.Y, random.NextSingle()), yaw = random.Next(360);
            if (growth.Girth > 0) trunks.Add((at, growth.Girth * size));
            if (growth.Girth > 0 && Outside(at) < 6) Standing.Add(new(model, at, yaw, size, new(growth.Girth * 2), growth.Hides, IsGrown: true));
            else Plant(model, at, yaw, size, land, isPaving: growth.IsTrodden);
        }
    }

    void Plant(string model, Vector2 at, float yaw, float size, Land land, bool isPaving = true)
    {
        if (!plantModels.Contains(model)) plantModels.Add(model);
        var world = at + places.Center;
        plants.Add(new((ushort)plantModels.IndexOf(model), new(world.X, land.HeightAt(world.X, world.Y) - (isPaving ? 0 : 0.05f), world.Y), yaw, size,
            isPaving));
    }

    bool IsPatch(Vector2 at, float beyond) => plan.Patches.Exists(patch => Vector2.Distance(patch.At, at) < patch.Radius + beyond);

    bool IsTrodden(Vector2 at) =>
        (FromWaysEdge(at) < 0 || IsPatch(at, 0)) && !plan.Pavings.Exists(paving => Vector2.Distance(paving.At, at) < paving.Radius + 0.25f);

    bool CanGrow(LandPlan.Growth growth, Vector2 at, Land land)
    {
        var world = at + places.Center;
        if (noise.Rolling(at.X / 16 + growth.Every, at.Y / 16) * 0.5f + 0.5f < growth.Groves) return false;
        if (Outside(at) > 0 && random.NextSingle() > growth.Beyond || IsPatch(at, MathF.Max(growth.Away - 1, 0))) return false;
        if (Outside(at) < growth.Edge.X || Outside(at) > growth.Edge.Y) return false;
        if (!plan.IsEnclosed && (!IsDry(land, world, 0.3f) || Slope(land, world) > (growth.Girth > 0 ? 0.9f : 0.6f))) return false;
        if (growth.Girth >= 1 && places.People.Concat(places.Herds).Any(place => Vector2.Distance(FromMiddle(place.At), at) < Clearing)) return false;
        // Crowns fade only for the hero, not for those whom he fights.
        if (growth.Hides != default && places.Herds.Exists(herd => Vector2.Distance(FromMiddle(herd.At), at) < Clearing + growth.Hides.X / 2)) return false;
        // Where herds fight, small plants would hide what they drop.
        if (growth.Girth == 0 && places.Herds.Exists(herd => Vector2.Distance(FromMiddle(herd.At), at) < Clearing) && random.Next(3) > 0) return false;
        float fromWay = FromWaysEdge(at);
        return fromWay >= growth.Away && fromWay <= growth.Within && IsFree(at, growth.Girth > 0 ? growth.Girth + 1.5f : 0);
    }
}
