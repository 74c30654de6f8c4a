namespace Zererizoz.Protocol;

/// <summary>A piece of equipment.</summary>
public sealed partial class WPDGear : WPDPacketData
{
    public int gearId;
    public string name;
    public string nameKey;
    public string description;
    public string descriptionKey;
    public int gearType;
    public int heroId; // who can wear it
    public int tier;
    public int requiredHeroLevel;
    public bool twoHand; // takes both hands
    public bool isUltimateGear;
    public int attackMotionCount;
    public double attackRange;
    public int minSocketCount;
    public int maxSocketCount;
    public int nextTierGearId;
    public int ultimateComposeResultGearId1;
    public int ultimateComposeResultGearId2;
    public int requiredStrength;
    public int requiredAgility;
    public int requiredIntelligence;
    public int requiredStamina;
}

public sealed partial class WPDGearTier : WPDPacketData
{
    public int tier;
    public int maxElementalLevel;
    public bool attrEnchantEnabled;
    public int maxAwakeningLevel;
}

/// <summary>A kind of gear.</summary>
public sealed partial class WPDGearType : WPDPacketData
{
    public int gearType;
    public int category;
    public string name;
    public string nameKey;
    public int attrEnchantMaterialItemId;
    public bool attrEnchantEnabled;
    public bool runeEnchantEnabled;
}

/// <summary>A rune that fits a kind of gear.</summary>
public sealed partial class WPDGearTypeRune : WPDPacketData
{
    public int gearType;
    public int runeId;
}

/// <summary>A grade of gears and items.</summary>
public sealed partial class WPDGrade : WPDPacketData
{
    public int grade;
    public string name;
    public string nameKey;
    public int maxGearAttrEnchantLevel;
    public bool runeEnchantEnabled;
}

public sealed partial class WPDGearGrade : WPDPacketData
{
    public int gearId;
    public int grade;
    public int maxSkillDegree;
    public int maxDurability;
}

public sealed partial class WPDElemental : WPDPacketData
{
    public int elemental;
    public string name;
    public string nameKey;
}

public sealed partial class WPDGearElementalLevel : WPDPacketData
{
    public int elementalLevel;
    public int value;
}
