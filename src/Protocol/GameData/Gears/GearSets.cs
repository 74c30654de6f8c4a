namespace Zererizoz.Protocol;

/// <summary>A bonus for wearing so many gears of an enchant or awakening level.</summary>
public sealed partial class WPDEquippedGearEnchantSet : WPDPacketData
{
    public int setId;
    public int enchantLevel;
    public int count;
}

public sealed partial class WPDEquippedGearEnchantSetBuff : WPDPacketData
{
    public int setId;
    public int attrId;
    public double value;
}

/// <summary>A bonus for wearing so many gears of a grade.</summary>
public sealed partial class WPDEquippedGearGradeSet : WPDPacketData
{
    public int setId;
    public int grade;
    public int count;
    public bool blessed; // only blessed gears count
}

public sealed partial class WPDEquippedGearGradeSetBuff : WPDPacketData
{
    public int setId;
    public int attrId;
    public double value;
}
