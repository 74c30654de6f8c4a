namespace Zererizoz.Client;

// What the levels of a gear add to its attributes.

public partial class GearEnchantLevelAttr(WPDGearEnchantLevelAttr row)
{
    public int GearId { get; } = row.gearId;
    public int EnchantLevel { get; } = row.enchantLevel;
    public int AttrId { get; } = row.attrId;
    public float Value { get; } = (float)row.value;
}

public partial class GearAttrEnchantLevelAttr(WPDGearAttrEnchantLevelAttr row)
{
    public int GearId { get; } = row.gearId;
    public int AttrEnchantLevel { get; } = row.attrEnchantLevel;
    public int AttrId { get; } = row.attrId;
    public float Value { get; } = (float)row.value;
}

public partial class GearElementalLevel(WPDGearElementalLevel row) : IRecord
{
    public int ElementalLevel { get; } = row.elementalLevel;
    public int Value { get; } = row.value;
    int IRecord.Id => ElementalLevel;
}

public partial class GearRune(WPDGearRune row) : IRecord
{
    public int RuneId { get; } = row.runeId;
    public int AttrId { get; } = row.attrId; // the attribute that it raises
    public int MaterialItemId { get; } = row.materialItemId;
    int IRecord.Id => RuneId;
}

/// <summary>A rune that a type of gear carries.</summary>
public partial class GearTypeRune(WPDGearTypeRune row)
{
    public int GearType { get; } = row.gearType;
    public int RuneId { get; } = row.runeId;
}

public partial class GearRuneEnchantSetting(WPDGearRuneEnchantSetting row)
{
    public int GearId { get; } = row.gearId;
    public int Grade { get; } = row.grade;
    public int RuneId { get; } = row.runeId;
    public float MaxValue { get; } = (float)row.maxValue;
}

public partial class GearUltimateNormalEnchantResult(WPDUltimateNormalEnchantResult row)
{
    public int MaterialGearId { get; } = row.materialGearId; // the gear used up
    public int AttrId { get; } = row.attrId;
    public int Type { get; } = row.type; // 1 base attribute, 2 option
    public float Value { get; } = row.value;
}
