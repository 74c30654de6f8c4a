using System.Numerics;
using Xunit;
using Zererizoz.Engine;

namespace Zererizoz.Client.Tests;

public sealed class MapGeometryTests : IDisposable
{
    readonly App app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("Town", 32, 40)]
    [InlineData("Region_07", 332, -8)]
    [InlineData("Region_10", 1432, 1132)]
    [InlineData("Region_00", 0, 0)]
    [InlineData("Region_11", 0, 0)]
    [InlineData("Region", 0, 0)]
    [InlineData("GoldDungeon", 20, -28)]
    public void A_picture_lies_where_its_continent_is_or_where_its_scene_says(string scene, float x, float y)
    {
        _ = new SceneObject("MapImage_Offset") { Position = new(5, 99, -7) };
        Assert.Equal(new(x, y), MapViewUtil.GetMapOffset(scene, 4));
    }

    [Fact]
    public void A_unit_of_the_world_is_two_pixels_there_and_back()
    {
        Assert.Equal(new(20, -6), MapViewUtil.ToMapPosition(new Vector3(18, 50, 7), new(32, 40), 0.5f, 4));
        Assert.Equal(new(18, 3, 7), MapViewUtil.ToWorldPosition(new(20, -6), new(32, 40), 3, 0.5f, 4));
    }

    [Theory]
    [InlineData(134, 118, 93, true)]
    [InlineData(139, 118, 93, true)]
    [InlineData(140, 118, 93, false)]
    [InlineData(128, 123, 93, true)]
    [InlineData(128, 124, 93, false)]
    [InlineData(134, 200, 93, true)]
    [InlineData(134, 118, 200, true)]
    [InlineData(134, 112, 99, false)]
    [InlineData(134, 118, 87, false)]
    public void Colours_tell_where_one_can_walk(byte red, byte green, byte blue, bool isWalkable) =>
        Assert.Equal(isWalkable, MapViewPopup.IsWalkable(new Color(red, green, blue)));

    [Theory, MemberData(nameof(LandTests.Continents), MemberType = typeof(LandTests))]
    public void A_lands_picture_takes_taps_on_its_open_ground_alone(int continentId)
    {
        app.Resources = app.Bundles.OpenFile(BuiltContent.Resources);
        var maps = app.Bundles.OpenFile(Path.Combine(BuiltContent.Bundles, "gui_map"));
        string scene = FieldScene.Of(continentId);
        var (land, picture, offset) = (maps.Load<Land>(scene), maps.Load<Sprite>($"MapImage_{scene}"), MapViewUtil.GetMapOffset(scene, 4));

        var taken = land.Open.Index().Where(cell => MapViewPopup.IsWalkable(picture, MapViewUtil.ToMapPosition(
            land.Origin + new Vector2(cell.Index % land.Width + 0.6f, cell.Index / land.Width + 0.6f) * land.Cell, offset, 0.5f, 4))).ToArray();

        Assert.DoesNotContain(taken, cell => !cell.Item);
        // The rest lies under the crowns of trees.
        Assert.InRange((float)taken.Length / land.Open.Count(isOpen => isOpen), 0.9f, 1);
        Assert.False(MapViewPopup.IsWalkable(picture, picture.Size));
    }

    [Fact]
    public void Each_stretch_of_a_way_begins_with_a_dot() => Assert.Equal(
        [new(0, 0), new(20, 0), new(40, 0), new(50, 0), new(50, 0), new(50, 20), new(50, 40)],
        MapViewPopup.DotsAlong([new(0, 0), new(50, 0), new(50, 0), new(50, 50)], 20).Select(Vector2.Round));
}
