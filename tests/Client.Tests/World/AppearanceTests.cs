/*
 * Runs two clients on one realm, where the actor changes his hero and the watcher must see it.
 * Begin prepares the hero, joins the watcher and waits until he sees the actor; each test calls it
 * first. The order of calls matters, since Scene, Player and Requests are static though there are
 * two games: they are read for the actor after actor.Ask, and for the watcher after watcher.Until.
 * AssertSeen ends most tests by checking both the object in sight and a newly made one.
 */
using System.Numerics;
using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>One player changes his hero, and a second one watches.</summary>
public sealed class AppearanceTests : IDisposable
{
    const int Weapon = 6, Shield = 7, Fox = 2001;

    PlayedGame actor, watcher;

    /// <summary>
    /// Looked up at each use, because the object is another one after the hero has left the
    /// watcher's sight and come back.
    /// </summary>
    CPlayerObject Seen => PlayedGame.Scene.FindHero(actor.Saved.Id);

    public void Dispose()
    {
        watcher.Dispose();
        actor.Dispose();
    }

    void Begin(Action<Realm, Hero> prepare)
    {
        actor = Veteran(prepare);
        watcher = actor.Join("Bruno");
        FillPools("effect_common");
        watcher.Until(() => Seen != null);
    }

    /// <summary>The watcher sees the change at once, and also in the object that he makes after having walked out of sight.</summary>
    void AssertSeen(Func<bool> isChanged)
    {
        watcher.Until(isChanged, 1);
        var near = PlayedGame.Player.Position;
        // The moves are given straight to the watcher's scene, and the actor himself stays where
        // he is. Fifty units away his object is dropped, so the one made on his return must get
        // the change from what the client has kept.
        PlayedGame.Scene.ReceiveMoveHeroEvent(actor.Saved.Id, near + Vector3.UnitX * 50, 0);
        Assert.True(Seen == null);
        PlayedGame.Scene.ReceiveMoveHeroEvent(actor.Saved.Id, near, 0);
        watcher.Until(() => Seen != null && isChanged(), 1);
    }

    [Fact]
    public void A_worn_weapon_begins_to_glow_with_its_eleventh_enchantment()
    {
        Begin((realm, hero) =>
        {
            // One level below the glow. The certain, nearly free recipe then makes a single
            // request enough to reach 11.
            hero.Worn.First(gear => gear.equippedGearSlotId == Weapon).enchantLevel = 10;
            var recipe = realm.Data.Tables.gearEnchantRecipes.First(row => row.enchantLevel == 11);
            (recipe.successRate, recipe.material1ItemCount, recipe.material2ItemCount) = (Odds.Certain, 0, 0);
            new Bag(hero).Put(recipe.orichalcumId, recipe.orichalcumCount);
        });
        bool Glows() => Seen.Dresser.RightHand.Children.Any(light => light.Active && light.Name.Contains("wfx_swd_11"));
        watcher.Until(() => Seen.Dresser.FindPart(Weapon)?.EnchantLevel == 10, 1);
        Assert.False(Glows());

        actor.Ask(() => Requests.SendEnchantGear(Own.GetEquippedHeroGear(Weapon).AccountHeroGearId, true, false, 0));
        AssertSeen(() => Seen.Dresser.FindPart(Weapon)?.EnchantLevel == 11 && Glows());
    }

    [Theory]
    [InlineData(Weapon, "wfx_swd_15"), InlineData(Shield, "wfx_shield_15")]
    public void What_is_taken_off_leaves_no_light_in_the_hand(int slot, string light)
    {
        Begin(null);
        bool Glows() => Seen.LastingEffects.ContainsKey(light);
        watcher.Until(() => Seen.Dresser.IsEquippedSlot(slot), 1);
        // Only the watcher's picture of the gear is raised to 15, to have a light there that the
        // unequipping must remove.
        Seen.Dresser.SetEquipmentMaterial(slot, 15);
        Assert.True(Glows());
        actor.Ask(() => Requests.SendUnequipGear(slot));
        AssertSeen(() => !Seen.Dresser.IsEquippedSlot(slot) && !Glows());
    }

    [Fact]
    public void A_weapon_that_falls_back_below_seven_shines_no_more()
    {
        Begin((_, hero) => hero.Worn.First(gear => gear.equippedGearSlotId == Weapon).enchantLevel = 7);
        bool Shines() => Seen.Object.GetInChildren<Engine.ModelPart>().Any(part => part.Material is { } look && look.Glow != Engine.Color.Black);
        watcher.Until(Shines, 1);
        // Set directly on the dresser, without the realm, as only the change of look from 7 to 6
        // is tested.
        Seen.Dresser.SetEquipmentMaterial(Weapon, 6);
        Assert.False(Shines());
    }

    [Fact]
    public void A_hero_grows_with_his_advanced_class_and_so_does_his_pet()
    {
        const int advanced = 12;
        Begin((realm, hero) =>
        {
            hero.SendOut(hero.TakeInPet(Fox));
            // Every quest for the advance counts as fulfilled, so that the request below isn't
            // refused for them.
            foreach (var quest in realm.Data.Tables.heroAdvanceQuests) hero.Of<AdvanceQuests>().Clears[quest.advanceQuestId] = quest.targetCount;
        });
        watcher.Until(() => Seen.Pet != null);
        // The expected sizes are worked out from the present ones before the advance. Measured
        // afterwards, they would include the growth already.
        float size = Seen.Object.LocalScale.Y * Config.DefaultCharacterList.Get(advanced).ViewScale;
        float petSize = Seen.Pet.Object.LocalScale.Y * Config.PetList.Get(Fox).AdvanceViewScale;
        bool HasGrown(CPlayerObject hero) => hero.Pet != null && (hero.Object.LocalScale.Y, hero.Pet.Object.LocalScale.Y) == (size, petSize);
        Assert.False(HasGrown(Seen));

        actor.Ask(() => Requests.SendAccountHeroAdvance(advanced));
        PlayedGame.Player.UpdateParticipatePet();
        actor.Until(() => HasGrown(PlayedGame.Player), 1);
        AssertSeen(() => HasGrown(Seen));
    }

    [Fact]
    public void The_mount_on_a_hero_s_back_becomes_that_of_the_next_tier()
    {
        Begin((realm, hero) =>
        {
            var tier = realm.Data.Tables.mountTiers.First(row => row.tier == 1);
            (hero.MountTier, hero.Of<Stable>().Level, hero.Of<Stable>().TierExp) = (1, Mounts.LevelsPerTier, tier.evolutionTierUpRequiredExp - 1);
            new Bag(hero).Put(tier.evolutionMaterialItemId, tier.evolutionMaterialItemCount);
        });
        // The list pattern matches only if there is exactly one mount, so an old one left beside
        // the new one fails too.
        static bool Carries(CPlayerObject hero, string mount) => hero.Object.GetInChildren<CVehicleObject>() is [var one] && one.Name.StartsWith(mount);
        Assert.True(Carries(Seen, "Mount_Tier01"));

        actor.Ask(() => Requests.SendEvolveMount());
        Assert.True(Carries(PlayedGame.Player, "Mount_Tier02"));
        AssertSeen(() => Carries(Seen, "Mount_Tier02"));
    }
}
