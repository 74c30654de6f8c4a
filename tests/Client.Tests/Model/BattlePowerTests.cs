/*
 * Checks how a hero's battle power follows from weighted attributes and worn gear, which gear may
 * be put on, and which set bonus is in force. Weights are in ten-thousandths, so with
 * SetWeights(10000, AddDamage) a point of added damage is a point of power and the expected sums
 * can be read off the gear. The tests dress the hero with Wear and TakeOff and then query it. Set
 * bonuses need a further UpdateSetBuff call after the gear has changed.
 */
using Xunit;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

public sealed class BattlePowerTests : HeroTest
{
    const int AddDamage = AttributeId.AddDamage;

    [Fact]
    public void Battle_power_adds_up_whole_parts()
    {
        // At a weight of 0.3333 the hero's 1250 HP give 416.6, 110 offense 36.7 and 80 accuracy
        // 26.7. Each part loses its fraction before the sum, so adding first and cutting once
        // would give more.
        SetWeights(3333, 5, 7, 9, 11, 13, 14);
        hero.UpdateBattlePower();
        Assert.Equal(416 + 36 + 19 + 26 + 3 + 1, hero.BattlePower);
    }

    [Fact]
    public void Battle_power_is_reckoned_in_single_precision()
    {
        // In double precision the product would stay just below 7 and be cut to 6; in single
        // precision it rounds to 7.
        SetWeights(7000, AddDamage);
        Wear(new() { GearId = Sword, OptAddDamage = 10 }); // 10 times the single that is nearest to 0.7 lies below 7
        Assert.Equal(7, hero.BattlePower);
    }

    [Theory]
    [InlineData(Sword, 11, 11 + 5 + 20 + 30)]
    [InlineData(TwoHander, 100, 100 + 20 + 30)] // takes the shield's place, too
    [InlineData(Shield, 1, 10 + 1 + 20 + 30)]
    [InlineData(Earring, 40, 10 + 5 + 40 + 30)] // replaces the worse one
    [InlineData(Helmet, 3, 10 + 5 + 20 + 30 + 3)]
    public void Gear_tells_what_it_would_change(int kind, int value, int power)
    {
        SetWeights(10000, AddDamage);
        // The worn pieces add 10 + 5 + 20 + 30 = 65. The earrings sit in two slots with different
        // values, so that the choice of the one to replace shows in the result.
        foreach (var (worn, amount, slot) in ((int, int, int)[])[(Sword, 10, 0), (Shield, 5, 0), (Earring, 20, 2), (Earring, 30, 3)])
            Wear(new() { GearId = worn, OptAddDamage = amount }, slot);
        Assert.Equal(65, hero.BattlePower);
        // The forecast must leave the hero as it was, so the values are compared before and after
        // it.
        var before = Values();
        Assert.Equal(power, hero.GetExpectBattlePower(new() { GearId = kind, OptAddDamage = value }));
        Assert.Equal(before, Values());
    }

    [Fact]
    public void A_shield_takes_the_place_of_a_weapon_for_two_hands()
    {
        SetWeights(10000, AddDamage);
        Wear(new() { GearId = TwoHander, OptAddDamage = 100 });
        // The two-hander's 100 has to go completely, which leaves just the 5 of the shield.
        Assert.Equal(5, hero.GetExpectBattlePower(new() { GearId = Shield, OptAddDamage = 5 }));
        Assert.Equal(3, hero.GetExpectBattlePower(new() { GearId = Shield, OptAddDamage = 3 }));
    }

    [Fact]
    public void Gear_must_be_wearable_without_what_it_replaces()
    {
        AddKind(new() { gearId = 1, gearType = Helmet, requiredStrength = 24 });
        AddKind(new() { gearId = 2, gearType = Helmet, heroId = 0, requiredHeroLevel = 31 });
        // The 50 strength of the piece itself must not help to meet its own requirement of 24.
        var strong = new HeroGear { GearId = 1, Strength = 50 };
        Assert.False(hero.IsWearable(strong));
        var helmet = Wear(new() { GearId = Helmet, Strength = 5 });
        // The worn helmet lifts strength to 25, but it would make room for the new one, so its 5
        // points don't count. The same 5 points on a sword do, as the sword stays on.
        Assert.False(hero.IsWearable(strong));
        TakeOff(helmet);
        Wear(new() { GearId = Sword, Strength = 5 });
        Assert.True(hero.IsWearable(strong));
        Assert.Equal((25, true), (hero.CharacterStrength, strong.GetGearEquipable()));
        Assert.False(hero.IsWearable(new() { GearId = 2 }));
        Assert.True(hero.IsWearable(new() { GearId = 2, EquipRequirementIgnored = true }));
    }

    [Fact]
    public void Only_the_best_set_counts_and_its_changes_are_told()
    {
        Config.EquippedGearEnchantSetList =
        [
            new(new() { setId = 2, enchantLevel = 10, count = 2 }) { EquippedGearEnchantSetBuffList = { Accuracy(40.5) } },
            new(new() { setId = 1, enchantLevel = 5, count = 1 }) { EquippedGearEnchantSetBuffList = { Accuracy(10) } },
        ];
        // The helmet's grade 4 is enough for this set, yet GradeBuffID stays 0 until the helmet is
        // also blessed.
        Config.EquippedGearGradeSetList = [new(new() { setId = 1, grade = 3, count = 1, blessed = true })];
        var told = new List<string>();

        var helmet = Wear(new() { GearId = Helmet, EnchantLevel = 5, Grade = 4 });
        // The first update puts set 1 in force, 80 + 10 accuracy, without telling about it.
        Update(isFirst: true);
        Assert.Equal((1, 0, 90), (hero.EnchantBuffID, hero.GradeBuffID, hero.TotalAccuracy));
        Assert.False(hero.CheckEnchantSetOptionNotification());
        Assert.True(hero.CheckGradeSetOptionNotification());

        helmet.AwakeningLevel = 10;
        Update();
        Assert.True(hero.CheckEnchantSetOptionNotification());
        Assert.Empty(told);

        var sword = Wear(new() { GearId = Sword, EnchantLevel = 12 });
        Update();
        // Two pieces now reach level 10, so set 2 takes over: 80 + 40.5 without the fraction. Set
        // 1 is met as well but adds nothing, or it would be 130.
        Assert.Equal(120, hero.TotalAccuracy);
        TakeOff(sword);
        helmet.BlessCritical = 1;
        Update();
        // The list was still empty before the sword was put on, so both messages come from the
        // last two updates.
        Assert.Equal(["1,0 6 3", "2,1 6 3"], told);

        static EquippedGearEnchantSetBuff Accuracy(double value) => new(new() { attrId = 11, value = value });
        void Update(bool isFirst = false) => hero.UpdateSetBuff((text, type, position) => told.Add($"{text} {type} {position}"), isFirst);
    }
}
