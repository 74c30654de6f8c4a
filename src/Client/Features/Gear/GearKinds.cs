/*
 * Wraps the table rows for type, tier, grade and element, each found in its Config list by the id
 * it gives as IRecord. Gear and HeroGear combine their permissions, so a flag here is often only
 * one of two conditions.
 */
namespace Zererizoz.Client;

// What gears are classed by.

public partial class GearType(WPDGearType row) : IRecord
{
    public int GearTypeId { get; } = row.gearType;
    public int Category { get; } = row.category;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int AttrEnchantMaterialItemId { get; } = row.attrEnchantMaterialItemId;
    /// <summary>
    /// Counts only together with the flag of the same name in GearTier.
    /// </summary>
    public bool AttrEnchantEnabled { get; } = row.attrEnchantEnabled;
    public bool RuneEnchantEnabled { get; } = row.runeEnchantEnabled;
    int IRecord.Id => GearTypeId;
}

public partial class GearTier(WPDGearTier row) : IRecord
{
    public int Tier { get; } = row.tier;
    /// <summary>
    /// HeroGear.Best gives its preview this elemental level.
    /// </summary>
    public int MaxElementalLevel { get; } = row.maxElementalLevel;
    public bool AttrEnchantEnabled { get; } = row.attrEnchantEnabled;
    int IRecord.Id => Tier;
}

public partial class Grade(WPDGrade row) : IRecord
{
    public int GradeId { get; } = row.grade;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int MaxGearAttrEnchantLevel { get; } = row.maxGearAttrEnchantLevel;
    /// <summary>
    /// Counts only together with the type's flag: a piece bears runes if both are set.
    /// </summary>
    public bool RuneEnchantEnabled { get; } = row.runeEnchantEnabled;
    int IRecord.Id => GradeId;
}

public partial class Elemental(WPDElemental row) : IRecord
{
    public int ElementalId { get; } = row.elemental;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    int IRecord.Id => ElementalId;
}
