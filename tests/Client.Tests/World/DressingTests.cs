using System.Numerics;
using Xunit;
using Zererizoz.Engine;

namespace Zererizoz.Client.Tests;

public sealed class DressingTests : IDisposable
{
    readonly App app = new();
    readonly SceneObject body;
    readonly SwitchEquipment dresser;

    public DressingTests()
    {
        app.AssetKinds.Add<SceneObject>("part", file =>
        {
            var part = SceneObject.NewTemplate(file.Name);
            new SceneObject("mesh " + file.Name, part).Add<ModelPart>();
            return part;
        });
        app.AssetKinds.Add("look", file => new Material { Glow = Color.White });
        app.AddBundle("equip_1", "part", [.. new[] { "0", "1002", "8000", "8001", "8002", "9000", "9001", "10000", "11000" }.Select(n => (n, ""))]);
        app.AddBundle("costume", "part", ("7", ""));
        app.AddBundle("effect_1", "look", ("armor7", ""), ("armor9", ""), ("weapon7", ""));

        var model = new SceneObject("hero");
        body = new SceneObject("Character", new SceneObject("Skin", model));
        dresser = model.Add<SwitchEquipment>();
        dresser.Init(1, Array.Empty<PDAccountHeroGear>());
        Run();
    }

    public void Dispose() => app.Dispose();

    void Run()
    {
        for (int i = 0; i < 20; i++) app.Frame(0.02f);
    }

    string[] Drawn => [.. body.Children.Where(c => c.Active).Select(c => c.Name["mesh ".Length..]).Order(StringComparer.Ordinal)];

    [Fact]
    public void A_hero_without_gear_wears_plain_parts()
    {
        Assert.Equal(["0", "10000", "11000", "8000", "9000"], Drawn);
        Assert.False(dresser.IsEquippedSlot(8));
    }

    [Fact]
    public void What_was_put_on_last_is_seen()
    {
        dresser.ChangeEquipment(8, 8001, 0);
        dresser.ChangeEquipment(8, 8002, 0);
        Run();
        Assert.Contains("8002", Drawn);
        Assert.DoesNotContain("8001", Drawn);
        Assert.Equal(8002, dresser.GetGearid(8));
    }

    [Fact]
    public void A_plain_part_that_waits_for_its_turn_gives_way_to_gear()
    {
        dresser.Init(1, Array.Empty<PDAccountHeroGear>());
        dresser.ChangeEquipment(9, 9001, 0);
        Run();
        Assert.Equal(["0", "10000", "11000", "8000", "9001"], Drawn);
    }

    [Fact]
    public void A_costume_takes_the_armours_place_and_leaves_the_weapon()
    {
        dresser.ChangeEquipment(6, 1002, 0);
        Run();
        dresser.SetCostume(7, null);
        dresser.ChangeEquipment(8, 8001, 0);
        Run();
        Assert.Equal(["1002", "7"], Drawn);

        dresser.RemoveCostume();
        dresser.ChangeEquipment(9, 9001, 0);
        Run();
        Assert.Equal(["1002", "9001"], Drawn);
    }

    [Theory]
    [InlineData(6, null)]
    [InlineData(8, "armor7")]
    [InlineData(10, "armor9")]
    public void Enchanted_parts_look_it_from_seven_on(int level, string look)
    {
        dresser.ChangeEquipment(9, 9001, level);
        Run();
        var material = body.Need("mesh 9001").Get<ModelPart>().Material;
        Assert.Equal(look == null, material != Running.Config.LoadBundleAsset<Material>("effect_1", look ?? "armor7"));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1002, 0)]
    [InlineData(2010, 1)]
    [InlineData(3005, 0)]
    [InlineData(4008, 1)]
    [InlineData(4009, 2)]
    public void Weapons_are_held_by_their_kind(int gearId, int index) => Assert.Equal(index, SwitchEquipment.WeaponIndexOf(gearId));

    [Theory]
    [InlineData(-1, -1)]
    [InlineData(6, 0)]
    [InlineData(8, 7)]
    [InlineData(16, 15)]
    public void Looks_change_at_thresholds(int level, int look) => Assert.Equal(look, SwitchEquipment.LookLevelOf(level));
}
