/*
 * Describes the sets that reward wearing several good pieces. Counts judges a single piece; adding
 * up the pieces and comparing the sum with Count is left to the caller, and GetBuffValue then
 * reads the bonus for an attribute.
 */
namespace Zererizoz.Client;

// Bonuses for several pieces worn that are good enough. Higher ids are better sets and stand first in their tables.

public partial class EquippedGearEnchantSet(WPDEquippedGearEnchantSet row) : IRecord
{
    public int SetId { get; } = row.setId;
    public int EnchantLevel { get; } = row.enchantLevel; // or awakening level
    public int Count { get; } = row.count;
    public List<EquippedGearEnchantSetBuff> EquippedGearEnchantSetBuffList { get; } = [];
    public float GetBuffValue(int attrId) => EquippedGearEnchantSetBuffList.ValueOf(attrId);
    /// <summary>
    /// The higher of the two levels decides: a set that asks for 10 takes a piece with enchant
    /// level 3 and awakening level 10.
    /// </summary>
    public bool Counts(HeroGear gear) => Math.Max(gear.EnchantLevel, gear.AwakeningLevel) >= EnchantLevel;
    int IRecord.Id => SetId;
}

public partial class EquippedGearEnchantSetBuff(WPDEquippedGearEnchantSetBuff row) : BaseBuff(row.attrId, (float)row.value)
{
    public int SetId { get; } = row.setId;
}

public partial class EquippedGearGradeSet(WPDEquippedGearGradeSet row) : IRecord
{
    public int SetId { get; } = row.setId;
    public int Grade { get; } = row.grade;
    public int Count { get; } = row.count;
    public bool Blessed { get; } = row.blessed; // only blessed pieces count
    public List<EquippedGearGradeSetBuff> EquippedGearGradeSetBuffList { get; } = [];
    public float GetBuffValue(int attrId) => EquippedGearGradeSetBuffList.ValueOf(attrId);
    /// <summary>
    /// A higher grade counts as well. If Blessed is false, the second condition holds for every
    /// piece.
    /// </summary>
    public bool Counts(HeroGear gear) => gear.Grade >= Grade && (gear.IsBlessed || !Blessed);
    int IRecord.Id => SetId;
}

public partial class EquippedGearGradeSetBuff(WPDEquippedGearGradeSetBuff row) : BaseBuff(row.attrId, (float)row.value)
{
    public int SetId { get; } = row.setId;
}
