using static Zererizoz.Protocol.AttributeId;
using static Zererizoz.Protocol.GearKind;

namespace Zererizoz.LocalRealm;

/// <summary>
/// All gear, by rule: each kind in tiers 1 to 8 for the base classes and 9 to 10, the ultimate ones (no emblems), for the advanced. A
/// gear's number tells kind and tier, and names its model: weapons 1001 to 6010, shields 7001, armor 8001 to 11036, emblems
/// 15001, jewelry 20001 to 20210.
/// </summary>
public static class Gears
{
    public const int Tiers = GearRank.LastPlainTier, UltimateTiers = 2, Grades = 5;
    public const int MaxEnchantLevel = 15, WeaponElement = 3;
    public const int WeaponSlot = (int)EnGearSlot.Weapon, ShieldSlot = (int)EnGearSlot.Shield;

    internal static readonly int[] Levels = [1, 20, 40, 60, 80, 100, 150, 200, 300, 400];

    /// <summary>The best tier that is worn at a total level, the ultimate ones included.</summary>
    internal static int TierAt(int level) => Array.FindLastIndex(Levels, needed => needed <= level) + 1;

    internal static readonly Words[] TierNames =
    [
        ("Traveller's", "여행자의"), ("Iron", "강철"), ("Knight's", "기사의"), ("Royal", "왕실"), ("Dragonbone", "용골"),
        ("Moonlit", "달빛"), ("Stormforged", "폭풍"), ("Sunking's", "태양왕의"), ("Ultimate", "궁극의"), ("Eternal", "영원의"),
    ];

    /// <param name="Attributes">the values that every such gear has, and how strong they are at tier 1.</param>
    internal sealed record Kind(int Type, Words Name, bool TwoHand, float Range, params (int Attribute, double Strength)[] Attributes)
    {
        public bool IsWeapon => Type < 200;
        public bool IsJewelry => Type > 400;

        /// <summary>Jewelry and emblems have none, which is 0.</summary>
        public int Element => Type switch { < 200 => WeaponElement, Helmet => 1, Suit => 2, Gauntlet or Shield => 4, Boots => 5, _ => 0 };
    }

    internal static readonly Kind[] Kinds =
    [
        new(Sword, ("Sword", "검"), false, 2.5f, (PhysicalOffense, 24), (Accuracy, 6)),
        new(Axe, ("Axe", "도끼"), true, 3, (PhysicalOffense, 36), (Critical, 50)),
        new(Bow, ("Bow", "활"), false, 9, (PhysicalOffense, 26), (Accuracy, 8)),
        new(Crossbow, ("Crossbow", "석궁"), true, 6, (PhysicalOffense, 34), (Critical, 60)),
        new(Wand, ("Wand", "완드"), false, 8, (MagicalOffense, 28), (Accuracy, 6)),
        new(Staff, ("Staff", "지팡이"), true, 8, (MagicalOffense, 38), (Critical, 50)),
        new(Shield, ("Shield", "방패"), false, 0, (PhysicalDefense, 14), (Block, 20)),
        new(Helmet, ("Helmet", "투구"), false, 0, (PhysicalDefense, 8), (MagicalDefense, 8)),
        new(Suit, ("Suit", "갑옷"), false, 0, (PhysicalDefense, 14), (MaxHp, 160)),
        new(Gauntlet, ("Gauntlets", "장갑"), false, 0, (PhysicalDefense, 6), (Accuracy, 6)),
        new(Boots, ("Boots", "장화"), false, 0, (PhysicalDefense, 6), (Dodge, 6)),
        new(Necklace, ("Necklace", "목걸이"), false, 0, (MagicalDefense, 10), (MaxHp, 80)),
        new(Earring, ("Earring", "귀걸이"), false, 0, (MagicalDefense, 8), (Accuracy, 4)),
        new(Ring, ("Ring", "반지"), false, 0, (MagicalDefense, 6), (Critical, 30)),
        new(Emblem, ("Emblem", "문장"), false, 0, (MaxHp, 120), (Accuracy, 5)),
    ];

    internal readonly record struct Gear(Kind Kind, int Id, int HeroId, int Tier)
    {
        public bool IsUltimate => Tier > Tiers;

        /// <summary>Ultimate gear asks no more of its wearer than the least gear that it is composed of.</summary>
        public int DemandingTier => !IsUltimate ? Tier : Tier == Tiers + 1 ? GearRank.FirstFineTier : Tiers;

        public int Level => Levels[DemandingTier - 1];

        /// <summary>How much more a value is worth at this tier than at the first.</summary>
        public double Growth => 1 + (Tier - 1) * 0.9 + (Tier - 1) * (Tier - 1) * 0.35;
    }

    /// <summary>A class's gear of a kind and tier. Jewelry and emblems fit all classes, which are class 0.</summary>
    public static int Id(int type, int heroId, int tier)
    {
        int kind = type / 100, index = type % 100;
        int armorInTier = tier <= Tiers
            ? (tier - 1) * 3 + heroId
            : Tiers * 3 + (tier - Tiers - 1) * 6 + Array.IndexOf(HeroClass.Advanced, heroId) + 1;
        return kind switch
        {
            1 => index * 1000 + tier,
            2 => 7000 + tier * 2 - 1,
            3 => (index + 7) * 1000 + armorInTier,
            4 => 20000 + (index - 1) * 100 + tier,
            _ => 15000 + tier,
        };
    }

    internal static IEnumerable<Gear> All =>
        from kind in Kinds
        from tier in Enumerable.Range(1, Tiers + UltimateTiers)
        from heroId in Wearers(kind, tier > Tiers)
        select new Gear(kind, Id(kind.Type, heroId, tier), heroId, tier);

    static int[] Wearers(Kind kind, bool isUltimate) => kind.Type switch
    {
        Shield => [isUltimate ? 11 : 1],
        < 200 => [isUltimate ? HeroClass.Advanced[kind.Type - Sword] : (kind.Type - Sword) / 2 + 1],
        < 400 => isUltimate ? HeroClass.Advanced : [1, 2, 3],
        Emblem when isUltimate => [],
        _ => [0],
    };

    internal static void Fill(WPDGameDatas data, Texts texts)
    {
        Gear[] all = [.. All];
        // Who may wear gear that isn't made for one class; clients look it up while they load.
        texts.Add("A03_TXT_213", ("All classes", "모든 직업"));
        texts.Add("A03_TXT_493", ("All advanced classes", "모든 상급 직업"));
        data.gearTypes =
        [
            .. from kind in Kinds
               select new WPDGearType
               {
                   gearType = kind.Type, category = kind.Type / 100,
                   nameKey = texts.Add("GEARTYPE_NAME", kind.Type, kind.Name),
                   attrEnchantMaterialItemId = kind.Element == 0 ? 0 : Items.ElementStone + kind.Element, attrEnchantEnabled = kind.Element > 0,
                   runeEnchantEnabled = kind.Type < 400,
               },
        ];
        data.gearTiers =
        [
            .. from tier in Enumerable.Range(1, Tiers + UltimateTiers)
               select new WPDGearTier
               {
                   tier = tier, maxElementalLevel = tier * 2, attrEnchantEnabled = tier >= 2,
                   maxAwakeningLevel = tier > Tiers ? 10 : 0,
               },
        ];
        data.grades = [.. from grade in Enumerable.Range(1, Grades)
                          select new WPDGrade
                          {
                              grade = grade, nameKey = texts.Add("GRADE_NAME", grade, ItemData.GradeNames[grade - 1]),
                              maxGearAttrEnchantLevel = grade * 3, runeEnchantEnabled = grade >= 2,
                          }];
        data.elementals = [.. ItemData.Elements.Select((name, i) => new WPDElemental
        {
            elemental = i + 1, nameKey = texts.Add("ELEMENT_NAME", i + 1, name),
        })];
        data.gearElementalLevels =
        [
            .. from level in Enumerable.Range(1, 20)
               select new WPDGearElementalLevel { elementalLevel = level, value = level * 15 },
        ];
        data.gears = [.. from gear in all select Row(gear, texts)];
        FillAttributes(data, all);
        FillGrades(data, all);
        FillSets(data);
        data.heroSetGears = [.. from heroId in Classes.Basic.Concat(HeroClass.Advanced) from gear in SetOf(heroId) select gear];
    }

    static WPDGear Row(Gear gear, Texts texts)
    {
        var (kind, id, heroId, tier) = gear;
        int needed = heroId == 0 ? 0 : (gear.DemandingTier - 1) * 12, stat = Classes.MainStat(heroId);
        int[] results = UltimatesOf(gear);
        return new()
        {
            gearId = id, nameKey = texts.Add("GEAR_NAME", id, TierNames[tier - 1] + kind.Name), descriptionKey = "",
            gearType = kind.Type, heroId = heroId, tier = tier, requiredHeroLevel = gear.Level, twoHand = kind.TwoHand,
            isUltimateGear = gear.IsUltimate,
            attackMotionCount = kind.IsWeapon ? 3 : 0, attackRange = kind.Range, minSocketCount = kind.IsJewelry ? 0 : 1,
            maxSocketCount = kind.IsJewelry ? 0 : 4,
            nextTierGearId = tier < Tiers ? Id(kind.Type, heroId, tier + 1) : 0,
            ultimateComposeResultGearId1 = results.ElementAtOrDefault(0), ultimateComposeResultGearId2 = results.ElementAtOrDefault(1),
            requiredStrength = stat == Strength ? needed : 0, requiredAgility = stat == Agility ? needed : 0,
            requiredIntelligence = stat == Intelligence ? needed : 0,
        };
    }

    /// <summary>Only the last plain tier leads to the higher ultimate one. Armour has a result for each class that its wearer can advance to.</summary>
    static int[] UltimatesOf(Gear gear) => gear.Tier is < GearRank.FirstFineTier or > Tiers ? [] :
    [
        .. from heroId in Wearers(gear.Kind, isUltimate: true)
           where Classes.BaseOf(heroId) == gear.HeroId
           select Id(gear.Kind.Type, heroId, gear.Tier == Tiers ? Tiers + 2 : Tiers + 1),
    ];

    /// <summary>What each level of an element adds to gear of the first tier.</summary>
    static (int Attribute, double Strength)[] GiftsOf(int element) => element == WeaponElement
        ? [(PhysicalOffense, 1), (MagicalOffense, 1)]
        : [(PhysicalDefense, 0.5), (MagicalDefense, 0.5),
            element switch { 1 => (Accuracy, 0.5), 2 => (MaxHp, 8), 4 => (Block, 0.5), _ => (Dodge, 0.5) }];

    internal static readonly (int Attribute, double Strength)[] Options =
        [(MaxHp, 60), (Accuracy, 3), (Dodge, 3), (Critical, 20), (HpPerHit, 2)];

    static void FillAttributes(WPDGameDatas data, Gear[] all)
    {
        data.gearAttrs =
        [
            .. from gear in all
               from attribute in gear.Kind.Attributes
               let value = attribute.Strength * gear.Growth
               select new WPDGearAttr
               {
                   gearId = gear.Id, type = 1, attrId = attribute.Attribute, minValue = (int)(value * 0.9),
                   maxValue = (int)(value * 1.1),
                   ultimateNormalEnchantMaxValue = gear.IsUltimate ? (int)(value * 2) : 0,
               },
        ];
        data.gearOptionAttrs =
        [
            .. from gear in all
               from grade in Enumerable.Range(2, Grades - 1)
               from option in Options
               let value = option.Strength * gear.Growth * grade / 2
               select new WPDGearOptionAttr
               {
                   gearId = gear.Id, grade = grade, attrId = option.Attribute, minValue = (int)(value * 0.5) + 1,
                   maxValue = (int)value + 1,
                   ultimateNormalEnchantMaxValue = gear.IsUltimate ? (int)(value * 2) + 1 : 0,
               },
        ];
        data.gearEnchantLevelAttrs =
        [
            .. from gear in all
               where !gear.IsUltimate
               from level in Enumerable.Range(1, MaxEnchantLevel)
               let first = gear.Kind.Attributes[0]
               select new WPDGearEnchantLevelAttr
               {
                   gearId = gear.Id, enchantLevel = level, attrId = first.Attribute,
                   value = Math.Floor(first.Strength * gear.Growth * level * (0.08 + level * 0.006)),
               },
        ];
        data.gearAttrEnchantLevelAttrs =
        [
            .. from gear in all
               where gear.Kind.Element > 0 && gear.Tier > 1
               from level in Enumerable.Range(1, Grades * 3)
               from gift in GiftsOf(gear.Kind.Element)
               select new WPDGearAttrEnchantLevelAttr
               {
                   gearId = gear.Id, attrEnchantLevel = level, attrId = gift.Attribute,
                   value = level * (int)Math.Ceiling(gift.Strength * gear.Growth),
               },
        ];
    }

    static void FillGrades(WPDGameDatas data, Gear[] all)
    {
        data.gearGrades =
        [
            .. from gear in all
               from grade in Enumerable.Range(1, Grades)
               select new WPDGearGrade
               {
                   gearId = gear.Id, grade = grade, maxSkillDegree = gear.Kind.IsWeapon ? 1000 * grade : 0,
                   maxDurability = 100 * grade,
               },
        ];
        data.gearSkillDegreeSteps =
        [
            .. from gear in all
               where gear.Kind.IsWeapon
               from grade in Enumerable.Range(1, Grades)
               from step in Enumerable.Range(1, grade)
               select new WPDGearSkillDegreeStep
               {
                   gearId = gear.Id, grade = grade, step = step, requiredSkillDegree = step * 1000,
                   offenseFactor = 1 + step * 0.03,
               },
        ];
        data.gearGradeDisassembleResults =
        [
            .. from gear in all
               from grade in Enumerable.Range(1, Grades)
               select new WPDGearGradeDisassembleResult
               {
                   gearId = gear.Id, grade = grade, magicPowder = gear.Tier * grade * grade * 5,
               },
        ];
        data.gearDisassembleResults =
        [
            .. from grade in Enumerable.Range(1, Grades)
               from tier in Enumerable.Range(1, Tiers + UltimateTiers)
               select new WPDGearDisassembleResult
               {
                   grade = grade, tier = tier, acquireItemId = Items.JewelShard + Math.Min(grade, 4),
                   acquireRate = 3000 + grade * 1000, minAmount = 1, maxAmount = 1 + tier / 2,
               },
        ];
    }

    /// <summary>Sets of well enchanted gear, or of gear of a high grade; higher numbers are better. Each gives two bonuses, in parts of 10,000.</summary>
    static void FillSets(WPDGameDatas data)
    {
        (int Level, int Count)[] enchantSets = [(5, 6), (7, 6), (9, 8), (11, 8), (13, 10), (15, 11)];
        data.equippedGearEnchantSets = [.. enchantSets.Select((set, i) => new WPDEquippedGearEnchantSet
        {
            setId = i + 1, enchantLevel = set.Level, count = set.Count,
        })];
        data.equippedGearEnchantSetBuffs =
        [
            .. from set in data.equippedGearEnchantSets
               from buff in new[] { PhysicalOffenseAmp, MagicalOffenseAmp }
               select new WPDEquippedGearEnchantSetBuff
               {
                   setId = set.setId, attrId = buff, value = 250 * set.setId,
               },
        ];
        data.equippedGearGradeSets =
        [
            .. from set in Enumerable.Range(1, 6)
               select new WPDEquippedGearGradeSet
               {
                   setId = set, grade = Math.Min(set + 1, Grades), count = set > 5 ? 11 : 8, blessed = set > 4,
               },
        ];
        data.equippedGearGradeSetBuffs =
        [
            .. from set in data.equippedGearGradeSets
               from buff in new[] { PhysicalDefenseAmp, MagicalDefenseAmp }
               select new WPDEquippedGearGradeSetBuff
               {
                   setId = set.setId, attrId = buff, value = 250 * set.setId,
               },
        ];
    }

    static IEnumerable<WPDHeroSetGear> SetOf(int heroId) =>
        from tier in Enumerable.Range(1, heroId < 5 ? Tiers : Tiers + UltimateTiers)
        let wearer = tier > Tiers ? heroId : Classes.BaseOf(heroId)
        from type in new[] { WeaponOf(heroId), Shield, Helmet, Suit, Gauntlet, Boots, Necklace, Earring, Ring, Emblem }
        select new WPDHeroSetGear
        {
            heroId = heroId, tier = tier, gearId = Id(type, type > 400 ? 0 : wearer, type == Emblem ? Math.Min(tier, Tiers) : tier),
            grade = Math.Min(2 + tier / 3, Grades), enchantLevel = Math.Min(3 + tier, MaxEnchantLevel),
        };
}
