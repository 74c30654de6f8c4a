using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What fighting brings in gear, and does to it.</summary>
public sealed class FoundGearTests
{
    const int Weapon = (int)EnGearSlot.Weapon;

    [Fact]
    public void Some_loot_is_blessed_and_some_unidentified_which_the_hero_is_not_offered()
    {
        using var game = Alone();
        var luck = new Random(1);
        HeroGear[] found = [.. Enumerable.Range(0, 200).Select(_ => new HeroGear(NewGear.Find(game.Realm.Data, Gears.Id(GearKind.Sword, 1, 1), 5, luck)))];
        Assert.InRange(found.Count(gear => gear.IsBlessed), 5, 40);
        Assert.InRange(found.Count(gear => !gear.Identified), 25, 80);

        foreach (bool isIdentified in (bool[])[false, true])
        {
            var slot = new InventorySlot { SlotNo = 50, SlotItem = found.First(gear => gear.Identified == isIdentified) };
            Own.InventoryList.Add(slot);
            Requests.GearInventorySlotList.Add(slot);
            Ui.OfferCards.OpenGearPopup();
            Assert.Equal(isIdentified, IsShown("PanelGame/ImageEqmpt"));
        }
    }

    [Fact]
    public void Kills_raise_a_weapon_to_its_next_step_and_no_further_than_its_grade_allows()
    {
        const int Most = 1000;
        using var game = Hunt.Begin((_, hero) => hero.Worn.First(gear => gear.equippedGearSlotId == Weapon).skillDegree = Most - 1);
        var weapon = game.Saved.Worn.First(gear => gear.equippedGearSlotId == Weapon);
        weapon.physicalOffense = 100;
        int Offense() => HeroValues.Offense(game.Realm.Data, game.Saved);

        game.Slay(game.Meet(1.2f));
        game.Until(() => Toasts.Contains(Say("A02_TXT_149", 1)), 5);
        int raised = Offense();
        weapon.skillDegree--;
        Assert.Equal(3, raised - Offense());
        weapon.skillDegree++;

        game.Restart();
        Assert.Equal(Most, Own.GetEquippedHeroGear(Weapon).SkillDegree);
    }

    [Fact]
    public void A_weapon_that_is_mastered_strikes_as_hard_as_at_its_last_step()
    {
        using var game = Veteran((_, hero) =>
        {
            var weapon = hero.Worn.First(gear => gear.equippedGearSlotId == Weapon);
            (weapon.grade, weapon.skillDegree) = (Gears.Grades, 100_000); // the best grade has the most steps
        });
        game.AssertEquallyStrong();
    }
}
