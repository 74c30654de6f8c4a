/*
 * Sets up a tiny world for the tests derived from it: the constructor empties the tables of the
 * shared Config, fills in a few rows and makes one hero from them. Tests then change Config or the
 * hero, mostly through Wear, TakeOff and AddKind, and read the outcome from the hero or from
 * Values. Since Config is static, the tables must be replaced for every test, which happens
 * because xUnit constructs the class anew each time.
 */
using System.Reflection;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

/// <summary>A game whose tables are so small that every sum can be done by hand, and one hero of class 1 at level 30.</summary>
public abstract class HeroTest : IDisposable
{
    /// <summary>
    /// Gear types that also serve as gear ids, so a test can write GearId = Helmet.
    /// </summary>
    protected const int Helmet = 301, Sword = 101, TwoHander = 102, Shield = 201, Earring = 402;
    protected static readonly DateTime noon = new(2026, 1, 5, 12, 0, 0);

    protected readonly App app = new();
    protected readonly Character hero;

    protected HeroTest()
    {
        // Must come before the rows below are set, or it would wipe them. Tables are recognised by
        // their generic type name, so a new table in ConfigStore is emptied without a change here.
        foreach (var table in typeof(ConfigStore).GetProperties().Where(property => property.PropertyType.Name == "Table`1"))
            table.SetValue(Config, Activator.CreateInstance(table.PropertyType));
        Config.GameConfig = new()
        {
            ServerTime = noon, TrainingTimeMaxAmount = 100, PickFreeInterval = 500, PickPetFreeInterval = 600,
            ExtraInventorySlotCount = 10,
        };
        Config.GearTierList = [new(new())];
        Config.GearTypeList = [.. from type in (int[])[Helmet, Sword, TwoHander, Shield, Earring] select new GearType(new() { gearType = type })];
        foreach (int type in (int[])[Helmet, Sword, Shield, Earring]) AddKind(new() { gearId = type, gearType = type });
        // Added apart from the others for its twoHand flag.
        AddKind(new() { gearId = TwoHander, gearType = TwoHander, twoHand = true });
        var level = new WPDHeroLevel
        {
            heroId = 1, level = 30, maxHp = 1000, physicalOffense = 50, physicalDefense = 30, accuracy = 45, critical = 3, block = 2,
            attackSpeed = 1, moveSpeed = 5,
        };
        Config.CharacterLevelList = [new(level, null)];
        // Pairs of attribute and weight. With 20 strength, 10 agility and 15 stamina they give 15
        // x 10 maximum HP, 20 x 2 offence, 20 x 1 defence and 10 x 3 accuracy.
        Config.StatWeightingFactorList = [.. from weight in (int[][])[[5, 10], [7, 2], [9, 1], [11, 3]]
            select new StatWeightingFactor(new() { heroId = 1, attrId = weight[0], value = weight[1] })];
        Config.ChaoticStepList = [new(new() { factor = 1 }), new(new() { chaoticStepId = 2, factor = 0.5 })];

        // Made last, when the rows for its class and level are in place. Its 900 HP lie below the
        // maximum of 1250.
        hero = Config.SelectedPlayCharacter = new(new WPDAccountHero
        {
            accountHeroId = 7, heroId = 1, level = 30, inventorySlotCount = 50, hp = 900,
            strength = 12, statStrength = 8, agility = 6, statAgility = 4, stamina = 10, statStamina = 5,
            maxHp = 100, physicalOffense = 20, physicalDefense = 10, accuracy = 5, critical = 7, block = 4, attackSpeed = 1,
        });
    }

    public void Dispose() => app.Dispose();

    protected static Gear AddKind(WPDGear row)
    {
        var kind = new Gear(row);
        Config.GearList.Add(kind);
        return kind;
    }

    /// <summary>
    /// Replaces the whole list, so attributes not named here have no row afterwards.
    /// </summary>
    protected static void SetWeights(int weight, params int[] attributes) =>
        Config.AttrList = [.. from attrId in attributes select new Attr(new() { attrId = attrId, weightingFactor = weight })];

    /// <summary>
    /// Slot 0 means the gear's own slot. Gear already in that slot stays in the list, and the
    /// totals are brought up to date at once.
    /// </summary>
    protected HeroGear Wear(HeroGear gear, int slotId = 0)
    {
        hero.EquippedHeroGearList.Add(new() { SlotId = slotId == 0 ? gear.EquippedSlotId : slotId, HeroGear = gear });
        hero.UpdateBattlePower();
        return gear;
    }

    protected void TakeOff(HeroGear gear)
    {
        hero.EquippedHeroGearList.RemoveAll(worn => worn.HeroGear == gear);
        hero.UpdateBattlePower();
    }

    protected void Wait(float seconds)
    {
        // Steps of a quarter second, rounded up: 0.6 seconds become three frames, or 0.75 seconds.
        for (; seconds > 0; seconds -= 0.25f) app.Frame(0.25f);
    }

    /// <summary>All totals, base stats and speeds, and the battle power.</summary>
    protected Dictionary<string, object> Values() => typeof(Character).GetProperties()
        .Where(value => value.Name.StartsWith("Total") || value.Name.StartsWith("Character") || value.Name.StartsWith("Equipment")
            || value.Name.EndsWith("Speed") || value.Name == nameof(Character.BattlePower))
        .ToDictionary(value => value.Name, value => value.GetValue(hero));
}
