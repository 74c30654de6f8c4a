namespace Zererizoz.Protocol;

/// <summary>The kinds of gear. Their hundreds are weapons, shields, armor, jewelry and emblems.</summary>
public static class GearKind
{
    /// <remarks>The realm's own game data have no heavy crossbows.</remarks>
    public const int
        Sword = 101, Axe = 102, Bow = 103, Crossbow = 104, Wand = 105, Staff = 106, HeavyCrossbow = 107, Shield = 201, Helmet = 301, Suit = 302,
        Gauntlet = 303, Boots = 304, Necklace = 401, Earring = 402, Ring = 403, Emblem = 501;

    /// <summary>Where a kind is worn; earrings and rings, of which heroes wear two, on the left. -1 for an unknown kind.</summary>
    public static int SlotOf(int kind) => kind switch
    {
        Necklace => 1, Earring => 2, Ring => 4, >= Sword and <= HeavyCrossbow => 6, Shield => 7, >= Helmet and <= Boots => kind - Helmet + 8, Emblem => 12,
        _ => -1,
    };

    /// <returns>the kind that is worn in a slot; 0 for the weapon's, which goes by the class.</returns>
    public static int WornIn(int slot) => slot switch
    {
        1 => Necklace, 2 or 3 => Earring, 4 or 5 => Ring, 7 => Shield, >= 8 and <= 11 => Helmet + slot - 8, 12 => Emblem, _ => 0,
    };

    /// <summary>The weapon that a class begins with, or an advanced one fights with.</summary>
    public static int WeaponOf(int heroId) => heroId < 5 ? Sword + (heroId - 1) * 2 : Sword + (heroId / 10 - 1) * 2 + heroId % 10 - 1;
}

/// <summary>The tiers and grades at which gear becomes something else.</summary>
public static class GearRank
{
    /// <summary>From here on, gear can be composed into ultimate gear.</summary>
    public const int FirstFineTier = 6;

    /// <summary>From here on, all gear is ultimate, and only advanced classes wear it.</summary>
    public const int FirstUltimateTier = LastPlainTier + 1;

    public const int LastPlainTier = 8;

    /// <summary>Grades. All ultimate gear is legendary.</summary>
    public const int Unique = 4, Legend = 5;

    /// <summary>In which texts write the name of such gear.</summary>
    public static string ColorOf(int grade) => grade switch
    {
        0 or 1 => "FFFFFF", 2 => "74E521", 3 => "10D5FF", Unique => "FC29FF", Legend => "FF7200", _ => "",
    };

    /// <summary>Ultimate gear is composed of it, and feeds on it.</summary>
    public static bool IsFine(int tier, int grade) => tier >= FirstFineTier && grade == Unique;
}

/// <summary>Where a value of a piece of gear comes from.</summary>
public static class GearValue
{
    public const int Base = 1, Option = 2, Blessing = 3, Ultimate = 4, Gem = 5;
}
