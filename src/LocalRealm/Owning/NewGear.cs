using System.Reflection;

namespace Zererizoz.LocalRealm;

/// <summary>Makes gear whose values are rolled as its game data says.</summary>
static class NewGear
{
    /// <summary>The fields of the attributes, by kind of value and from number 1. An attribute that a kind lacks has null.</summary>
    static readonly FieldInfo[][] fields = [[], Fields(""), Fields("opt"), Fields("blessing"), Fields("ult"), Fields("gem")];

    static FieldInfo[] Fields(string prefix)
    {
        string[] names =
        [
            "strength", "agility", "intelligence", "stamina", "maxHP", "maxMP", "physicalOffense", "magicalOffense", "physicalDefense",
            "magicalDefense", "accuracy", "dodge", "critical", "block", "attackSpeed", "moveSpeed", "physicalOffenseAmp",
            "magicalOffenseAmp", "hpAmp", "mpAmp", "hpPerSecond", "mpPerSecond", "hpPerHit", "mpPerHit", "additionalDamage",
            "damageReduction", "damageReflection", "allStat", "physicalDefenseAmp", "magicalDefenseAmp",
        ];
        const BindingFlags anyCase = BindingFlags.IgnoreCase | BindingFlags.Instance | BindingFlags.Public;
        return [.. names.Select(name => typeof(PDAccountHeroGearEx).GetField(prefix + name, anyCase))];
    }

    public static float Get(PDAccountHeroGearEx gear, int type, int attrId) => Convert.ToSingle(fields[type][attrId - 1]?.GetValue(gear));

    public static void Set(PDAccountHeroGearEx gear, int type, int attrId, double value)
    {
        var field = fields[type][attrId - 1];
        field.SetValue(gear, Convert.ChangeType(value, field.FieldType));
    }

    /// <returns>all base values, options and blessings that gear can have. Those that this one lacks are 0.</returns>
    public static PDAccountHeroGearAttribute[] ValuesOf(PDAccountHeroGearEx gear) =>
    [
        .. from type in (int[])[GearValue.Base, GearValue.Option, GearValue.Blessing]
           from attrId in Enumerable.Range(1, fields[type].Length)
           where fields[type][attrId - 1] != null
           select new PDAccountHeroGearAttribute(type, attrId, Get(gear, type, attrId)),
    ];

    /// <summary>Turns gear into another kind: its values are rolled anew, and its blessing is gone.</summary>
    public static void Become(GameData data, PDAccountHeroGearEx gear, int gearId, Random luck)
    {
        foreach (var old in ValuesOf(gear)) Set(gear, old.type, old.id, 0);
        gear.gearId = gearId;
        foreach (var (type, attrId, value) in Roll(data, gearId, gear.grade, luck)) Set(gear, type, attrId, value);
    }

    /// <param name="grade">from 1. Each grade above brings one option more.</param>
    public static PDAccountHeroGearEx Make(GameData data, int gearId, int grade, Random luck, bool owned = false)
    {
        var gear = Blank.Of<PDAccountHeroGearEx>();
        (gear.id, gear.grade, gear.owned, gear.identified, gear.elemental) = (Guid.NewGuid(), grade, owned, true, 1);
        var row = data.Gear(gearId);
        Become(data, gear, gearId, luck);
        gear.sockets = [.. Enumerable.Range(1, luck.Next(row.minSocketCount, row.maxSocketCount + 1)).Select(no => new PDSocket { no = no })];
        return gear;
    }

    /// <summary>Gear as monsters leave it: some is blessed, and some has to be identified first.</summary>
    public static PDAccountHeroGearEx Find(GameData data, int gearId, int grade, Random luck)
    {
        const double Blessed = 0.1, Unidentified = 0.25;
        var gear = Make(data, gearId, grade, luck);
        if (luck.NextDouble() < Blessed) Bless(data, gear, luck);
        gear.identified = luck.NextDouble() >= Unidentified;
        return gear;
    }

    /// <summary>Raises one of the four stats, or the critical hit, by as much as tier and grade are worth.</summary>
    public static void Bless(GameData data, PDAccountHeroGearEx gear, Random luck)
    {
        const int CriticalPerPoint = 10;
        int points = data.Gear(gear.gearId).tier * 2 + luck.Next(1, gear.grade + 1);
        switch (luck.Next(5))
        {
            case 0: gear.blessingStrength = points; break;
            case 1: gear.blessingAgility = points; break;
            case 2: gear.blessingIntelligence = points; break;
            case 3: gear.blessingStamina = points; break;
            default: gear.blessingCritical = points * CriticalPerPoint; break;
        }
    }

    /// <summary>A weapon or a piece of armour for the hero's own class, of the best tier that is worn at a level.</summary>
    public static int IdFor(Hero hero, int level, bool isWeapon, Random luck)
    {
        int classId = hero.BaseClass;
        int type = isWeapon ? GearKind.WeaponOf(classId) : luck.OneOf([GearKind.Helmet, GearKind.Suit, GearKind.Gauntlet, GearKind.Boots]);
        return Gears.Id(type, classId, TierFor(level));
    }

    /// <summary>Jewelry, the other weapon of the hero's class, or the shield of those who bear one.</summary>
    public static int RarityFor(Hero hero, int level, Random luck)
    {
        int classId = hero.BaseClass, weapon = GearKind.WeaponOf(classId);
        int[] types = [GearKind.Necklace, GearKind.Earring, GearKind.Ring, weapon + 1, weapon == GearKind.Sword ? GearKind.Shield : weapon + 1];
        return Gears.Id(luck.OneOf(types), classId, TierFor(level));
    }

    /// <summary>What a box or a chest holds: gear of its kind and grade, for the hero's class and level.</summary>
    public static PDAccountHeroGearEx InBox(GameData data, WPDItem box, Hero hero, Random luck)
    {
        const int weapons = 1, jewelry = 3;
        int gearId = box.value1 == jewelry
            ? Gears.Id(luck.OneOf([GearKind.Necklace, GearKind.Earring, GearKind.Ring]), hero.BaseClass, TierFor(hero.TotalLevel))
            : IdFor(hero, hero.TotalLevel, isWeapon: box.value1 == weapons, luck);
        return Make(data, gearId, box.grade, luck);
    }

    static int TierFor(int level) => Math.Clamp(Gears.TierAt(level), 1, Gears.Tiers);

    /// <returns>the base values, and then the options.</returns>
    public static (int Type, int AttrId, double Value)[] Roll(GameData data, int gearId, int grade, Random luck)
    {
        var possible = data.Tables.gearOptionAttrs.Where(option => option.gearId == gearId && option.grade == grade).ToArray();
        luck.Shuffle(possible);
        return
        [
            .. data.Tables.gearAttrs.Where(row => row.gearId == gearId).Select(row => (GearValue.Base, row.attrId, Between(row.minValue, row.maxValue))),
            .. possible.Take(grade - 1).Select(row => (GearValue.Option, row.attrId, Between(row.minValue, row.maxValue))),
        ];

        double Between(double least, double most) => Math.Round(least + luck.NextDouble() * (most - least));
    }

    /// <summary>Puts on a hero what his class fights in.</summary>
    public static void Wear(GameData data, Hero hero, int tier, int grade, int enchantLevel = 0)
    {
        int classId = hero.Self.heroId, wearer = tier > Gears.Tiers ? classId : Classes.BaseOf(classId), weapon = GearKind.WeaponOf(classId);
        int[] types = [weapon, GearKind.Helmet, GearKind.Suit, GearKind.Gauntlet, GearKind.Boots];
        foreach (int type in weapon == GearKind.Sword && tier > 1 ? [.. types, GearKind.Shield] : types)
        {
            var gear = Make(data, Gears.Id(type, wearer, tier), grade, new Random(hero.Id + type), owned: true);
            (gear.equippedGearSlotId, gear.enchantLevel) = (GearKind.SlotOf(type), enchantLevel);
            hero.Gears.Add(gear);
        }
    }
}
