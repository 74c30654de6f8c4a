namespace Zererizoz.Protocol;

/// <summary>An attribute that a gear has, with the range in which it is rolled.</summary>
public sealed partial class WPDGearAttr : WPDPacketData
{
    public int gearId;
    public int type; // a gear with an attribute of type 1 can be enchanted
    public int attrId;
    public int minValue;
    public int maxValue;
    public double ultimateNormalEnchantMaxValue;
}

/// <summary>An extra attribute that a gear of one grade may have, with the range in which it is rolled.</summary>
public sealed partial class WPDGearOptionAttr : WPDPacketData
{
    public int gearId;
    public int grade;
    public int attrId;
    public int minValue;
    public int maxValue;
    public double ultimateNormalEnchantMaxValue;
}

/// <summary>An attribute of an ultimate gear, with the range in which it is rolled.</summary>
public sealed partial class WPDGearUltimateAttr : WPDPacketData
{
    public int gearId;
    public int type;
    public int attrId;
    public double minValue;
    public double maxValue;
    public int gemId;
}

/// <summary>What an enchant level adds to a gear.</summary>
public sealed partial class WPDGearEnchantLevelAttr : WPDPacketData
{
    public int gearId;
    public int enchantLevel;
    public int attrId;
    public double value;
}

/// <summary>What an attribute-enchant level adds to a gear.</summary>
public sealed partial class WPDGearAttrEnchantLevelAttr : WPDPacketData
{
    public int gearId;
    public int attrEnchantLevel;
    public int attrId;
    public double value;
}

/// <summary>A step of practice with a gear of one grade.</summary>
public sealed partial class WPDGearSkillDegreeStep : WPDPacketData
{
    public int gearId;
    public int grade;
    public int step;
    public int requiredSkillDegree;
    public double offenseFactor;
}

public sealed partial class WPDGearRune : WPDPacketData
{
    public int runeId;
    public int attrId;
    public int materialItemId;
}
