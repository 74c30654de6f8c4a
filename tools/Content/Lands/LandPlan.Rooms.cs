using System.Numerics;
using Zererizoz.Engine;

namespace Zererizoz.Content;

/// <summary>
/// A land with rooms is an enclosed place, such as a dungeon. It owes nothing to the game data, and its middle is the scene's origin:
/// <code>
/// view   Dungeon                                     the behaviour that plays the scene
/// level  12                                          the height of the floor; 0 if it isn't told
/// room   at 0 -40 size 14 12                         heroes begin in the first; all must be reached from there
/// room   at 0 40 radius 12                           round; two radii make a ship's deck
/// hall   0 -40  0 -2  18 -2  width 6                 a corridor from point to point, and the way that is trodden there
/// rim    4 over 3 rough 1.5                          rock around the rooms, or below 0 an abyss or the sea; "rough" makes a cave of them
/// floor  keep/flag keep/oldflag every 2 2            in rows, every other one shifted; a plank is "every 0.7 3"
/// edge   keep/wall every 4 hides 4 3                 all around the rooms, looking inwards; the model is as long as "every" says
/// edge   keep/torch every 9 apart blocks 0.8 0.8             single things along the walls
/// grow   nature/rock every 3 edge -1 2               so far within and beyond the rooms' border
/// add    Barrier at 0 -47 turn 90 name Stage/Noway_01      a template of the bundle, for what has tags, colliders or behaviours
/// </code>
/// "floor" and "edge" keep to a part of the place if they name one as a room is named: "at 0 40 radius 14".
/// </summary>
sealed partial class LandPlan
{
    public sealed record Flooring(string[] Models, Vector2 Every, Room Within);

    /// <param name="IsApart">otherwise the pieces touch each other, and are stretched to fit.</param>
    public sealed record Edging(string[] Models, float Every, Vector2 Blocks, Vector2 Hides, bool IsApart, Room Within);

    public string View;
    public float Level, Roughness;
    public readonly List<Room> Rooms = [];
    public readonly List<(Vector2 From, Vector2 To)> Halls = [];
    public readonly List<Flooring> Floorings = [];
    public readonly List<Edging> Edgings = [];

    /// <summary>Their models are the names of templates.</summary>
    public readonly List<Thing> Additions = [];

    public bool IsEnclosed => Rooms.Count > 0;

    void ReadEnclosure(Line line)
    {
        switch (line.Kind)
        {
            case "view": View = line.Word("a behaviour"); break;
            case "level": Level = line.Number1("a height"); break;
            case "room": Rooms.Add(ReadRoom(line) ?? throw line.Wrong("a room needs a size or a radius")); break;
            case "hall": ReadHall(line); break;
            case "floor": Floorings.Add(new(Every: Pair(line, "every", new(2)), Within: ReadRoom(line), Models: Models(line))); break;
            case "edge": Edgings.Add(ReadEdging(line)); break;
            case "add": Additions.Add(ReadPlacing(line) with { Model = line.Word("a template") }); break;
            default: throw line.Wrong($"no land has '{line.Kind}'");
        }
    }

    /// <returns>null if the line tells neither a size nor a radius.</returns>
    static Room ReadRoom(Line line)
    {
        var (at, size, radius) = (Pair(line, "at", default), Pair(line, "size", default), Pair(line, "radius", default));
        if (radius != default) return new(at, radius, Vector2.UnitY, IsRound: true);
        return size != default ? new(at, size / 2, Vector2.UnitY) : null;
    }

    void ReadHall(Line line)
    {
        float width = line.Option("width", 6f);
        var points = ReadPoints(line);
        foreach (var (from, to) in points.Zip(points.Skip(1)))
        {
            Halls.Add((from, to));
            Rooms.Add(Room.Between(from, to, width));
        }
    }

    static Edging ReadEdging(Line line) => new(
        Every: line.Option("every", 4f), Blocks: Pair(line, "blocks", default), Hides: Pair(line, "hides", default), IsApart: line.Has("apart"),
        Within: ReadRoom(line), Models: Models(line));
}
