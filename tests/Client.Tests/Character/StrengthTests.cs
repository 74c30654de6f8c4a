using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class StrengthTests
{
    [Fact]
    public void Game_and_realm_add_up_every_source_of_strength_alike()
    {
        using var game = Veteran();
        game.AssertEquallyStrong();
        var tables = game.Realm.Data.Tables;
        var weapon = game.Saved.Worn.First(gear => gear.equippedGearSlotId == 6);
        (string Source, Action<Hero> Grow)[] sources =
        [
            ("enchanting", _ => weapon.enchantLevel = 9),
            ("a blessing", _ => weapon.blessingStrength = 7),
            ("options", _ => (weapon.optAllStat, weapon.optHPAmp, weapon.optDamageReflection) = (3, 450, 11)),
            ("sets", hero => hero.Gears.AddRange([.. Enumerable.Range(2, 4).Select(slot => Jewel(slot, slot < 4 ? GearKind.Earring : GearKind.Ring))])),
            ("a tradition", hero => hero.Self.tradition = 1),
            ("the mount", hero => hero.Of<Stable>().Level = 7),
            ("breaths", hero => hero.Of<Stable>().Breaths.AddRange(tables.mountBreaths.Select(row => new Protocol.PDAccountHeroMountBreath
            {
                breathId = row.breathId, tier = 2, level = 3,
            }))),
            ("a charm", hero => hero.Of<Stable>().Charms[2] = 4),
            ("a costume", hero => hero.CostumeId = hero.Of<Wardrobe>().Costumes[1].id),
            ("a collection", hero => (hero.Of<Wardrobe>().CollectionId, hero.Of<Wardrobe>().IsCollectionApplied) = (1, true)),
            ("stars", hero => hero.Of<StarMap>().Entries.AddRange(Enumerable.Range(0, 14).Select(star => new Protocol.WPDAHConstellationStepEntry
            {
                constellationId = 8, step = 1, cycle = star / 12 + 1, entryId = star % 12 + 1, activated = true,
            }))),
        ];
        foreach (var (source, grow) in sources)
        {
            int before = Own.BattlePower;
            game.Change(grow);
            game.AssertEquallyStrong();
            Assert.True(Own.BattlePower > before, $"{source} made no difference");
        }
        game.Restart();
        game.AssertEquallyStrong();
        Assert.Equal(Own.BattlePower, HeroForms.ForOthers(game.Realm.Data, game.Saved).battlePower);
        Assert.InRange(Math.Min(Own.EnchantBuffID, Own.GradeBuffID), 1, int.MaxValue);

        Protocol.PDAccountHeroGearEx Jewel(int slot, int type)
        {
            var gear = NewGear.Make(game.Realm.Data, Gears.Id(type, 1, 1), 3, new Random(slot));
            (gear.equippedGearSlotId, gear.enchantLevel) = (slot, 7);
            return gear;
        }
    }

    [Fact]
    public void A_hero_does_not_inherit_the_breaths_and_charms_of_the_one_before()
    {
        using var game = Veteran();
        (Running.Config.MountBreathList[0].CurrentTier, Running.Config.MountAdditionalEnchantList[0].CurrentEntry) = (2, 3);
        game.Reenter();
        Assert.Equal((0, 0), (Running.Config.MountBreathList[0].CurrentTier, Running.Config.MountAdditionalEnchantList[0].CurrentEntry));
    }
}
