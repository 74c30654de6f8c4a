using System.Numerics;
using Zererizoz.Engine;

namespace Zererizoz.Content;

// Enclosed places: a level floor in the rooms, and rock or an abyss around them.
sealed partial class LandShaper
{
    /// <summary>How far a floor's stones may reach under the walls, and how near two rooms' borders are when they are one.</summary>
    const float UnderWalls = 1.1f, SameBorder = 0.02f;

    /// <summary>So far from the rooms, all has sunk into the fog.</summary>
    const float Gloom = 16;

    float OutsideRooms(Vector2 at)
    {
        float nearest = float.MaxValue;
        foreach (var room in plan.Rooms) nearest = MathF.Min(nearest, room.Outside(at));
        // Roughness only widens: what a room promises stays free.
        return nearest - plan.Roughness * (noise.At(at.X / 3.5f, at.Y / 3.5f) + 1) / 2;
    }

    float HeightAroundRooms(Vector2 at)
    {
        float crags = plan.Rim > 0 ? 1 + 0.35f * noise.Rolling(at.X / 5, at.Y / 5) : 1;
        return plan.Level + plan.Rim * crags * Smooth(OutsideRooms(at) / plan.RimOver);
    }

    /// <summary>The floor darkens towards the walls, and what lies beyond them fades, so that the eye stays in the rooms.</summary>
    Color[] Enclose(Color[] colors)
    {
        if (!plan.IsEnclosed) return colors;
        Parallel.For(0, colors.Length, i =>
        {
            var at = origin + new Vector2(i % (side + 1), i / (side + 1)) * Cell;
            float outside = OutsideRooms(at);
            var rock = Color.Between(plan.Steep, Color.Black, 0.15f + 0.15f * noise.At(at.X / 2, at.Y / 2));
            var floor = Color.Between(colors[i], Color.Black, 0.25f * Smooth(1 + outside / 3));
            colors[i] = Color.Between(Color.Between(floor, rock, outside + 0.5f), plan.Fog, 0.85f * Smooth(outside / Gloom)) with { A = colors[i].A };
        });
        return colors;
    }

    static bool IsWithin(Room part, Vector2 at) => part == null || part.Outside(at) < 0;

    /// <summary>Where two floors meet, the one that is told first lies.</summary>
    void Lay(LandPlan.Flooring flooring, Land land)
    {
        var (every, earlier) = (flooring.Every, plan.Floorings.TakeWhile(other => other != flooring).ToList());
        int columns = (int)(places.Radius / every.X) + 1, rows = (int)(places.Radius / every.Y) + 1;
        for (int x = -columns; x <= columns; x++)
        for (int z = -rows; z <= rows; z++)
        {
            var at = new Vector2(x + 0.5f, z + (x & 1) * 0.5f) * every;
            if (!IsWithin(flooring.Within, at) || earlier.Exists(other => IsWithin(other.Within, at))) continue;
            if (Outside(at) > UnderWalls / 2 || Corners(at).Any(corner => Outside(corner) > UnderWalls)) continue;
            if (plan.Pavings.Exists(paving => Vector2.Distance(paving.At, at) < paving.Radius)) continue;
            Plant(AnyOf(flooring.Models), at, random.Next(2) * 180, 1, land);
        }

        Vector2[] Corners(Vector2 at) => [at + every / 2, at - every / 2, at + every * new Vector2(0.5f, -0.5f), at + every * new Vector2(-0.5f, 0.5f)];
    }

    void Stand(LandPlan.Edging edging)
    {
        foreach (var wall in Walls(edging.Within).Where(wall => wall.Count > 3))
        {
            float[] way = new float[wall.Count];
            for (int i = 1; i < way.Length; i++) way[i] = way[i - 1] + Vector2.Distance(wall[i - 1], wall[i]);
            int count = Math.Max((int)MathF.Round(way[^1] / edging.Every), edging.IsApart ? 0 : 1);
            for (int i = 0; i < count; i++)
            {
                Vector2 from = At(i), to = At(i + 1);
                var piece = new LandPlan.Thing(AnyOf(edging.Models), (from + to) / 2, YawOf(to - from) + 90, 1, edging.Blocks, edging.Hides);
                Standing.Add(edging.IsApart ? piece with { At = At(i + 0.5f) } : piece with { Stretch = Vector2.Distance(from, to) / edging.Every });
            }

            Vector2 At(float piece) => wall[Array.FindIndex(way, length => length >= way[^1] * piece / count - 0.001f)];
        }
    }

    /// <returns>the stretches of the rooms' sides that no other room opens.</returns>
    IEnumerable<List<Vector2>> Walls(Room within)
    {
        foreach (var (index, room) in plan.Rooms.Index())
        foreach (var points in room.Sides())
        {
            List<Vector2> wall = [];
            foreach (var point in points)
                if (IsWall(point)) wall.Add(point);
                else if (wall.Count > 0)
                {
                    yield return wall;
                    wall = [];
                }
            yield return wall;

            // A border that two rooms share belongs to the first.
            bool IsWall(Vector2 at) => IsWithin(within, at)
                && plan.Rooms.Index().All(other => other.Item.Outside(at) > (other.Index < index ? SameBorder : -SameBorder) || other.Index == index);
        }
    }
}
