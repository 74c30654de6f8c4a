/*
 * Holds the table rows that bound the attribute values of gear. HeroGear finds a GearAttr by gear,
 * type and attribute, and a GearOptionAttr by gear, grade and attribute, to tell how far ultimate
 * gear can still grow.
 */
namespace Zererizoz.Client;

// Between what values the attributes of a kind of gear lie.

public partial class GearAttr(WPDGearAttr row)
{
    public int GearId { get; } = row.gearId;
    public int Type { get; } = row.type; // 1 base attribute, 2 option
    public int AttrId { get; } = row.attrId;
    public float MinValue { get; } = row.minValue;
    public float MaxValue { get; } = row.maxValue;
    /// <summary>
    /// The cast cuts the fraction off: 12.9 becomes 12.
    /// </summary>
    public int UltimateNormalEnchantMaxValue { get; init; } = (int)row.ultimateNormalEnchantMaxValue;
}

public partial class GearOptionAttr(WPDGearOptionAttr row)
{
    public int GearId { get; } = row.gearId;
    /// <summary>
    /// Part of the key here, so the same option can have another range at each grade.
    /// </summary>
    public int Grade { get; } = row.grade;
    public int AttrId { get; } = row.attrId;
    public int MinValue { get; } = row.minValue;
    public int MaxValue { get; } = row.maxValue;
    public int UltimateNormalEnchantMaxValue { get; } = (int)row.ultimateNormalEnchantMaxValue;
}

public partial class GearUltimateAttr(WPDGearUltimateAttr row)
{
    public int GearId { get; } = row.gearId;
    public int Type { get; } = row.type;
    public int AttrId { get; } = row.attrId;
    public double MinValue { get; } = row.minValue;
    public double MaxValue { get; } = row.maxValue;
    public int GemId { get; } = row.gemId;
}
