/*
 * Checks a piece of gear by itself: how it is filled from server records, how its values are
 * stored by attribute and kind, and how levels, sockets and runes turn into totals and battle
 * points. Values are reached in two ways, by named properties and by SetOption and GetOption with
 * an attribute number and a kind, and several tests write one way and read the other. Kinds,
 * levels and limits come from Config, which a test fills before it asks the gear. Whether gear
 * fits also depends on the inherited hero.
 */
using System.Reflection;
using Xunit;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

public sealed class GearTests : HeroTest
{
    [Theory]
    [InlineData(typeof(PDAccountHeroGearEx))]
    [InlineData(typeof(PDPickEntryGear))]
    public void Each_value_of_a_record_finds_its_place(Type record)
    {
        object row = Activator.CreateInstance(record);
        var numbers = record.GetFields().Where(field => field.FieldType == typeof(int) || field.FieldType == typeof(float)).ToArray();
        // Each field gets a number of its own, so a value that lands in the wrong property is
        // noticed.
        for (int i = 0; i < numbers.Length; i++) numbers[i].SetValue(row, Convert.ChangeType(100 + i, numbers[i].FieldType));
        // The constructor is chosen by the run-time type of the record, so one test serves both
        // records.
        var gear = (HeroGear)Activator.CreateInstance(typeof(HeroGear), row);

        var expected = numbers.ToDictionary(field => PlainName(field.Name), field => Convert.ToSingle(field.GetValue(row)));
        var found = typeof(HeroGear).GetProperties()
            .Where(value => value.CanWrite && expected.ContainsKey(PlainName(value.Name)))
            .ToDictionary(value => PlainName(value.Name), value => Convert.ToSingle(value.GetValue(gear)));
        // Fields without a matching property drop out silently above, so the count makes sure that
        // none gets lost. Adjust it when a record or HeroGear gains a value.
        Assert.Equal(record == typeof(PDPickEntryGear) ? 58 : 88, found.Count);
        Assert.All(found, value => Assert.Equal(expected[value.Key], value.Value));

        // Record and gear spell some names differently; this brings both to one form. Should two
        // names of one side become equal, ToDictionary throws.
        static string PlainName(string name) => name.ToLowerInvariant().Replace("blessing", "bless").Replace("ultimate", "ult")
            .Replace("additional", "add").Replace("reflection", "reflex").Replace("offence", "offense").Replace("elementalid", "elemental");
    }

    [Fact]
    public void Sockets_and_runes_may_be_missing_and_levels_from_use_stay()
    {
        Config.GearRuneList = [new(new() { runeId = 3, attrId = 5 })];
        var record = new PDAccountHeroGearEx
        {
            id = new("ABCDEF00-0000-0000-0000-000000000001"), skillDegree = 4, equipRequirementIgnored = true,
            sockets = [new() { itemId = 8 }, new(), null], runes = [new() { id = 3, value = 2 }],
        };
        var gear = new HeroGear(record);
        Assert.Equal("abcdef00-0000-0000-0000-000000000001", gear.AccountHeroGearId);
        // An empty socket and a null one count as sockets but yield no entry in the list. The
        // rune's attribute comes from GearRuneList by its ID.
        Assert.Equal((3, 8, 5), (gear.SocketCount, gear.HeroGearSocketList.Single().ItemId, gear.HeroGearRuneList.Single().AttrId));
        Assert.True(gear.EquipRequirementIgnored);
        // An update without sockets and runes empties both lists, while the skill degree stays 4
        // although the record says 9.
        gear.UpdateHeroGear(new() { skillDegree = 9 });
        Assert.Equal((4, 0, 0, 0), (gear.SkillDegree, gear.SocketCount, gear.HeroGearSocketList.Count, gear.HeroGearRuneList.Count));
    }

    /// <summary>
    /// Fractions are cut off, not rounded: 1.75 becomes 1 and 99.9 becomes 99. An attribute or kind
    /// without a place is ignored when set and reads as 0.
    /// </summary>
    [Theory]
    [InlineData(15, 1, 1.75f, 1)]
    [InlineData(5, 2, 99.9f, 99)]
    [InlineData(20, 1, 5, 0)] // no such base value
    [InlineData(99, 2, 5, 0)]
    [InlineData(1, 6, 5, 0)]
    public void Values_are_set_by_attribute_and_kind(int attrId, int kind, float value, float stored)
    {
        var gear = new HeroGear();
        gear.SetOption(attrId, kind, value);
        Assert.Equal(stored, gear.GetOption(attrId, kind));
    }

    [Fact]
    public void Blessings_ultimate_values_and_gems_have_few_attributes()
    {
        var gear = new HeroGear();
        // Each attribute is set to its own number. A place that is missing reads as 0 and one
        // shared with a later attribute as the later number, so only true places pass the
        // comparisons below.
        for (int attrId = 1; attrId < 32; attrId++)
            for (int kind = GearValue.Blessing; kind <= GearValue.Gem; kind++) gear.SetOption(attrId, kind, attrId);
        Assert.Equal((4, 13, 0), (gear.BlessStamina, gear.BlessCritical, (int)gear.GetOption(1, GearValue.Blessing)));
        int[] ids = [.. Enumerable.Range(1, 40)];
        Assert.Equal([5, 7, 8, 9, 10, 11, 12, 17, 18, 19, 23, 25, 26, 27, 29, 30], ids.Where(id => gear.GetUltimateOption(id) == id));
        Assert.Equal([5, 11, 12, 14, 23, 25, 26, 27], ids.Where(id => gear.GetGemOption(id) == id));
    }

    /// <summary>
    /// Values missing from the server's list become 0, like base 8 and options 17 and 28, except
    /// for base 17 and 30 and option 29, which stay. A value that is listed wins even if it is 0,
    /// as for option 30.
    /// </summary>
    [Fact]
    public void Composed_gear_keeps_the_amplifications_that_the_server_leaves_out()
    {
        var gear = new HeroGear();
        (int Kind, int AttrId, int Before, int After)[] values =
        [
            (GearValue.Base, 7, 100, 200), (GearValue.Base, 8, 100, 0), (GearValue.Base, 17, 50, 50), (GearValue.Base, 18, 50, 3), (GearValue.Base, 30, 50, 50),
            (GearValue.Option, 17, 5, 0), (GearValue.Option, 28, 5, 0), (GearValue.Option, 29, 5, 5), (GearValue.Option, 30, 5, 0),
        ];
        foreach (var value in values) gear.SetOption(value.AttrId, value.Kind, value.Before);
        gear.Become(Helmet, [new(GearValue.Base, 7, 200), new(GearValue.Base, 18, 3), new(GearValue.Option, 30, 0)]);
        Assert.Equal(values.Select(value => (value.Kind, value.AttrId, (float)value.After)),
            values.Select(value => (value.Kind, value.AttrId, gear.GetOption(value.AttrId, value.Kind))));
    }

    [Theory]
    [InlineData(Sword, 165)] // (100 + 10) x 1.5: only weapons grow with their use
    [InlineData(Helmet, 110)]
    public void Levels_and_use_make_gear_stronger(int kind, int offense)
    {
        Config.GearEnchantLevelAttrList =
        [
            new(new() { gearId = kind, enchantLevel = 2, attrId = 7, value = 10.6 }),
            new(new() { gearId = kind, enchantLevel = 2, attrId = 9, value = 10 }),
        ];
        // The highest step reached counts: degree 5 takes the factor 1.5, neither the 1.2 from 0
        // nor the 9 that needs 6.
        var steps = from step in ((int, double)[])[(0, 1.2), (5, 1.5), (6, 9)]
            select new GearSkillDegreeStep(new() { requiredSkillDegree = step.Item1, offenseFactor = step.Item2 });
        var grade = new GearGrade(new() { grade = 3 });
        grade.GearSkillDegreeStepList.AddRange(steps);
        Config.GearList.Find(kind).GearGradeList.Add(grade);
        var gear = new HeroGear { GearId = kind, Grade = 3, EnchantLevel = 2, SkillDegree = 5, PhysicalOffense = 100 };
        // The level adds 10 of its 10.6. GetOption still gives the bare 100, and the 10 for
        // defense has no effect, since the gear has no defense of its own.
        Assert.Equal((offense, 100, 0), (gear.PhysicalOffense, (int)gear.GetOption(7, GearValue.Base), gear.PhysicalDefense));
    }

    [Fact]
    public void Ultimate_gear_grows_by_awaking()
    {
        AddKind(new() { gearId = 1, gearType = Helmet, isUltimateGear = true });
        // This must not count: ultimate gear goes by its awakening level, not its enchant level.
        // So 1000 grows by 1500 ten-thousandths to 1150, without the 7.
        Config.GearEnchantLevelAttrList = [new(new() { gearId = 1, enchantLevel = 9, attrId = 5, value = 7 })];
        Config.UltimateAwakeLevelList = [new(new() { gearId = 1, awakeLevel = 2, weightingFactor = 1500 })];
        var gear = new HeroGear { GearId = 1, EnchantLevel = 9, AwakeningLevel = 2, MaxHp = 1000 };
        Assert.Equal((1150, 2), (gear.MaxHp, gear.EnchantAwakeningLevel));
    }

    [Fact]
    public void Everything_about_a_piece_adds_to_its_total()
    {
        Config.ItemTypeList = [new(new())];
        Config.ItemList = [new(new() { itemId = 8, ru_attrId = 5, ru_attrValue = 15 })];
        Config.GearRuneList = [new(new() { runeId = 3, attrId = 5 }), new(new() { runeId = 4, attrId = 5 })];
        // The entry with 99 belongs to level 0 and must never be added, not even when the gear is
        // at level 0.
        Config.GearList.Find(Helmet).GearAttrEnchantLevelAttrList.AddRange(
            [new(new() { attrId = 5, value = 99 }), new(new() { attrEnchantLevel = 1, attrId = 5, value = 2.25 })]);
        var gear = new HeroGear
        {
            GearId = Helmet, AttrEnchantLevel = 1, MaxHp = 100, OptMaxHp = 20, UltimateMaxHp = 40, GemMaxHp = 50,
            Stamina = 5, OptStamina = 3, BlessStamina = 2, OptAllStat = 4,
            HeroGearSocketList = [new(1, 8), new(2, 8)], HeroGearRuneList = [new("", 3, 1.5f), new("", 4, 1000)],
        };
        // Stamina from four sources, 5 + 3 + 2 + 4 = 14, gives 10 HP each, and both sockets hold
        // the item worth 15. Of the runes only the 1.5 is in the sum, not the 1000.
        Assert.Equal(1.5f + 2.25f + 100 + 14 * 10 + 20 + 2 * 15 + 40 + 50, gear.TotalMaxHp);
        gear.AttrEnchantLevel = 0;
        // Without the level only its 2.25 is missing from 383.75.
        Assert.Equal(381.5f, gear.TotalMaxHp);
    }

    [Fact]
    public void The_battle_point_is_rounded_by_attribute_and_the_one_at_other_levels_once()
    {
        int[] attributes = [5, 7, 8, 9, 10, 11, 12, 13, 14, 23, 25, 26, 27];
        SetWeights(5000, attributes);
        var gear = new HeroGear { GearId = Helmet };
        Assert.Equal((0, 0), (gear.BattlePoint, gear.GetBattlePoint(0, 0)));
        foreach (int attrId in attributes) gear.SetOption(attrId, GearValue.Option, 21);
        // Each of the 13 attributes is worth 21 x 0.5 = 10.5. BattlePoint counts 10 for each,
        // which makes 130; GetBattlePoint adds up 136.5 first and drops the half at the end.
        Assert.Equal((130, 136), (gear.BattlePoint, gear.GetBattlePoint(0, 0)));

        gear.OptHpAmp = 10000; // twice the HP: 21 instead of 10.5
        Assert.Equal((141, 147), (gear.BattlePoint, gear.GetBattlePoint(0, 0)));
        Config.GearEnchantLevelAttrList = [new(new() { gearId = Helmet, enchantLevel = 1, attrId = 5, value = 10 })];
        Config.GearList.Find(Helmet).GearAttrEnchantLevelAttrList.AddRange(
            from attrId in (int[])[13, 14] select new GearAttrEnchantLevelAttr(new() { attrEnchantLevel = 1, attrId = attrId, value = 4 }));
        // 10 x 2 x 0.5 more, and 4 x 0.5 more: for critical hits the other level doesn't count.
        Assert.Equal((157, 149), (gear.GetBattlePoint(1, 0), gear.GetBattlePoint(0, 1)));
    }

    /// <summary>
    /// Class 0 means gear for all classes, but when it is ultimate, class 1 is refused and 21
    /// accepted. Class 21 also wears ordinary gear of class 2, but not its ultimate gear.
    /// </summary>
    [Theory]
    [InlineData(0, false, 1, true)]
    [InlineData(0, true, 1, false)]
    [InlineData(0, true, 21, true)]
    [InlineData(2, false, 21, true)]
    [InlineData(2, true, 21, false)]
    [InlineData(21, true, 21, true)]
    [InlineData(2, false, 1, false)]
    public void Gear_is_made_for_classes(int gearClass, bool isUltimate, int heroClass, bool fits)
    {
        Config.DefaultCharacterList = [new(new() { heroId = gearClass })];
        AddKind(new() { gearId = 1, gearType = Helmet, heroId = gearClass, isUltimateGear = isUltimate });
        // GetGearEquipable is given no hero; its answer follows the class set here.
        hero.CharacterId = heroClass;
        Assert.Equal(fits, new HeroGear { GearId = 1 }.GetGearEquipable());
    }

    /// <summary>
    /// Level 0 adds no "+0", and a single blessed value is enough for the word in front. A grade
    /// without a color leaves the color tag empty.
    /// </summary>
    [Theory]
    [InlineData(3, 7, 1, "<color=#10D5FF>Blessed Blade +7</color>")]
    [InlineData(1, 0, 0, "<color=#FFFFFF>Blade</color>")]
    [InlineData(6, 10, 0, "<color=#>Blade +10</color>")]
    public void A_name_tells_grade_blessing_and_level(int grade, int level, int blessing, string name)
    {
        (Config.Dic["blade"], Config.Dic["A03_TXT_049"]) = ("Blade", "Blessed");
        AddKind(new() { gearId = 1, gearType = Sword, nameKey = "blade" });
        Assert.Equal(name, new HeroGear { GearId = 1, Grade = grade, EnchantLevel = level, BlessAgility = blessing }.ItemName);
    }

    [Fact]
    public void Ultimate_gear_is_finished_when_each_value_is_at_its_maximum()
    {
        AddKind(new() { gearId = 1, gearType = Helmet, isUltimateGear = true });
        var gear = new HeroGear { GearId = 1, Grade = 2, MaxHp = 50, OptDodge = 10 };
        // Without any known maximum there is nothing to reach: the rate is 0 and the gear can't be
        // enchanted.
        Assert.Equal((false, 0), (gear.IsEnchantable, gear.GetUltimateNormalEnchantRate()));
        Config.GearAttrList =
        [
            new(new() { gearId = 1, type = 2, attrId = 5, ultimateNormalEnchantMaxValue = 900 }),
            new(new() { gearId = 1, type = 1, attrId = 5, ultimateNormalEnchantMaxValue = 100 }),
        ];
        Config.GearOptionAttrList = [new(new() { gearId = 1, grade = 2, attrId = 12, ultimateNormalEnchantMaxValue = 10 })];
        // The rate is the average of the single shares: HP at 50 of 100 and dodge at 10 of 10 give
        // (50 + 100) / 2 = 75. Dividing the sums, 60 by 110, would give about 54.
        Assert.Equal((true, 75), (gear.IsEnchantable, gear.GetUltimateNormalEnchantRate()));
        gear.MaxHp = 100;
        Assert.Equal((false, 100), (gear.IsEnchantable, gear.GetUltimateNormalEnchantRate()));
    }

    [Fact]
    public void Gear_of_an_unknown_kind_is_worth_nothing_and_harms_nobody()
    {
        var gear = new HeroGear { GearId = 12345, MaxHp = 10 };
        Assert.Null(gear.Gear);
        // Without an entry for the kind the properties fall back to neutral values instead of
        // throwing; -1 stands for no slot.
        Assert.Equal((-1, 0, "", false), (gear.EquippedSlotId, gear.Tier, gear.Name, gear.CheckCharacterType));
        Assert.False(hero.IsWearable(gear));
    }
}
