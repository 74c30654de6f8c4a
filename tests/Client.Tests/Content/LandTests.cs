/*
 * Checks that the built lands agree with where the realm's tables and spawn rules put heroes,
 * people and monsters. The tests about ways load a Land, add its storeys to the navigation of the
 * active scene and only then ask for paths. Others read the land's grid of open cells directly, or
 * compare distances in the tables without loading anything. On turns a place from the data into a
 * point on the ground, as the paths need a height that the data lacks.
 */
using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

public class LandTests
{
    /// <summary>
    /// One set of tables serves all the tests, which only read it. It is static because the
    /// theory's data below is collected without an object of the class.
    /// </summary>
    static readonly GameData data = new(DateTimeOffset.UnixEpoch, []);

    public static TheoryData<int> Continents => [.. data.Tables.continents.Select(continent => continent.continentId)];

    [Theory, MemberData(nameof(Continents))]
    public void Whoever_arrives_can_walk_to_all_that_the_game_data_has_there(int continentId)
    {
        using var app = new App();
        app.Resources = app.Bundles.OpenFile(BuiltContent.Resources);
        var maps = app.Bundles.OpenFile(Path.Combine(BuiltContent.Bundles, "gui_map"));
        // Region numbers have two digits: 0 is Town, 3 is Region_03.
        string name = continentId == 0 ? "Town" : $"Region_{continentId:00}";
        var land = maps.Load<Land>(name);
        // Has to be done before the first call of Navigation.Path, which finds its way over these
        // storeys.
        foreach (var storey in land.Storeys()) Navigation.Add(app.Scenes.Active, storey);

        var tables = data.Tables;
        var continent = tables.continents.Single(c => c.continentId == continentId);
        var start = On(land, continent.startXPosition, continent.startZPosition);
        // Each place is a label with x and z. Herds appear twice: by their position in the tables,
        // and by each spot where one of their monsters stands, as the middle may be open while an
        // edge lies in a wall. A bossMonsterId of 0 means that there is no boss to reach.
        var places = tables.portals.Where(p => p.continentId == continentId).Select(p => ($"portal {p.portalId}", p.startXPosition, p.startZPosition))
            .Concat(tables.npcs.Where(n => n.continentId == continentId).Select(n => ($"person {n.npcId}", n.xPosition, n.zPosition)))
            .Concat(tables.continentMonsterPositions.Where(m => m.continentId == continentId)
                .Select(m => ($"herd {m.monsterCharacterId}", m.xPosition, m.zPosition)))
            .Concat(from kind in Monsters.Kinds(continentId)
                    from spot in Herds.SpotsOf(continentId, kind)
                    select ($"one of herd {kind}", (double)spot.x, (double)spot.z))
            .Concat(continent.bossMonsterId == 0 ? [] : [("boss", continent.spawnXPosition, continent.spawnZPosition)]);
        // A path that leads only part of the way counts as cut off, too. All labels are collected,
        // so a failure names every place at once.
        string[] cutOff = [.. places.Where(place => Navigation.Path(start, On(land, place.Item2, place.Item3), NavigationAreas.Walkable)
            .State != PathState.Complete).Select(place => place.Item1)];
        Assert.Empty(cutOff);

        var scene = maps.Load<SceneFile>(name).ToTemplate();
        foreach (var portal in tables.portals.Where(p => p.continentId == continentId))
            Assert.Equal("Portal", scene.Need($"Portal:{portal.portalId}").Tag);
        var picture = maps.Load<Sprite>($"MapImage_{name}");
        // The map's picture has two pixels for each unit of land: 300 cells of 0.5 make 150 units
        // and so 300 pixels.
        Assert.Equal(land.Width * land.Cell * 2, picture.Size.X);
    }

    [Fact]
    public void Who_hunts_talks_or_arrives_does_not_see_a_regions_boss()
    {
        // A boss must be at least 40 from whoever stands at a point, and 40 + 16 = 56 from the
        // middle of a herd, whose monsters are spread around it.
        const double sight = 40, herd = 16;
        var tables = data.Tables;
        (int Of, double X, double Z, double Wide)[] places =
        [
            .. tables.portals.Select(p => (p.continentId, p.startXPosition, p.startZPosition, 0.0)),
            .. tables.npcs.Select(n => (n.continentId, n.xPosition, n.zPosition, 0.0)),
            .. tables.continents.Select(c => (c.continentId, c.startXPosition, c.startZPosition, 0.0)),
            .. tables.continentMonsterPositions.Select(m => (m.continentId, m.xPosition, m.zPosition, herd)),
        ];
        // The lair is given from the continent's middle, and At moves it to the coordinates of the
        // tables. Continents is written with its namespace because this class has a property of
        // the same name.
        Assert.Empty(from continent in tables.continents
                     where continent.bossMonsterId != 0
                     let lair = Monsters.BossLairOf(continent.continentId)
                     let boss = LocalRealm.Continents.At(continent.continentId, lair.X, lair.Z)
                     from place in places
                     where place.Of == continent.continentId && double.Hypot(place.X - boss.x, place.Z - boss.z) < sight + place.Wide
                     select place);
    }

    [Theory]
    [InlineData("Town", -47.1f, 9.1f, true)] // through the west gate
    [InlineData("Town", -46.2f, 13.8f, false)] // the wall on either side of it
    [InlineData("Town", -48, 4.4f, false)]
    [InlineData("Town", -4.2f, -5.8f, false)] // a bench
    [InlineData("flydg_04", 5.2f, -30.3f, false)] // a pillar at the edge
    public void Nobody_walks_through_masonry(string name, float x, float z, bool isOpen)
    {
        using var app = new App();
        var land = app.Bundles.OpenFile(Path.Combine(BuiltContent.Bundles, "gui_map")).Load<Land>(name);
        // The Town's rows are measured from the middle of the town, so that is added. The other
        // land's rows already are its own coordinates.
        var middle = name == "Town" ? LocalRealm.Continents.At(0, 0, 0) : default;
        // Open is stored row by row, with cells counted as one unit wide. With an origin of -60 on
        // both axes, a width of 120 and the middle at 0, (-47.1, 9.1) is column 12 in row 69, so
        // index 69 * 120 + 12 = 8292.
        Assert.Equal(isOpen, land.Open[(int)(middle.z + z - land.Origin.Y) * land.Width + (int)(middle.x + x - land.Origin.X)]);
    }

    /// <summary>Where the realm puts heroes and monsters, as x and z in turn; the first place is the start.</summary>
    public static TheoryData<string, int[]> Dungeons => new()
    {
        { "Story_01_Mill", [0, -40, 0, -22, 18, -2, 0, 16, 0, 40] },
        { "Story_02_Hollow", [0, -40, 0, -22, -18, -2, 0, 16, 0, 40] },
        { "Story_03_Quarry", [0, -40, 0, -22, 18, -2, 0, 16, 0, 40] },
        { "Story_04_Galleon", [0, -40, 0, -22, -18, -2, 0, 16, 0, 40] },
        { "Story_05_Roost", [0, -40, 0, -22, 18, -2, 0, 16, 0, 40] },
        { "a01_pvp_01", [0, -15, 11, 0, 0, 11, -11, 0] },
        { "GoldDungeon", [0, 10, 0, 40, 0, -40] },
    };

    [Theory, MemberData(nameof(Dungeons))]
    public void A_dungeon_has_level_room_around_its_places_and_no_way_out(string name, int[] places)
    {
        using var app = new App();
        var land = app.Bundles.OpenFile(Path.Combine(BuiltContent.Bundles, "gui_map")).Load<Land>(name);
        foreach (var storey in land.Storeys()) Navigation.Add(app.Scenes.Active, storey);

        var start = On(land, places[0], places[1]);
        // Twelve points, 30 degrees apart, on a circle of radius 5 around each place but the
        // start. Five places thus give 4 * 12 = 48 spots, and each has to be at height 0, open and
        // within reach.
        var spots = from place in places.Chunk(2).Skip(1)
                    from turn in Enumerable.Range(0, 12)
                    select On(land, place[0] + 5 * Math.Sin(turn * Math.Tau / 12), place[1] + 5 * Math.Cos(turn * Math.Tau / 12));
        Assert.DoesNotContain(spots, spot =>
            spot.Y != 0 || !IsOpen(spot) || Navigation.Path(start, spot, NavigationAreas.Walkable).State != PathState.Complete);
        // A point off to the side that must be closed in each of these dungeons. It has to lie
        // within the grid, or the index would be out of range.
        Assert.False(IsOpen(new(32, 0, -40)));

        bool IsOpen(Vector3 at) => land.Open[(int)(at.Z - land.Origin.Y) * land.Width + (int)(at.X - land.Origin.X)];
    }

    static Vector3 On(Land land, double x, double z) => new((float)x, land.HeightAt((float)x, (float)z), (float)z);
}
