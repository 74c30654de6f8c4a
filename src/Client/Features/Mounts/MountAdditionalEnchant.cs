namespace Zererizoz.Client;

/// <summary>A line of steps; the values of each step replace those of the one before.</summary>
public partial class MountAdditionalEnchant(WPDMountAdditionalEnchant row) : IRecord
{
    public int EnchantId { get; } = row.enchantId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public int RequiredMountTier { get; } = row.requiredMountTier;
    public int CurrentEntry { get; set; } // the step that the selected hero has reached
    public List<MountAdditionalEnchantEntry> MountAdditionalEnchantEntryList { get; } = [];

    public bool IsLastEntry => GetNextMountAdditionalEnchantEntry() == null;
    public MountAdditionalEnchantEntry GetCurrentMountAdditionalEnchantEntry() => GetEntry(CurrentEntry);
    public MountAdditionalEnchantEntry GetNextMountAdditionalEnchantEntry() => GetEntry(CurrentEntry + 1);
    public int GetOptionValue(int attrId) => GetCurrentMountAdditionalEnchantEntry()?.GetOptionValue(attrId) ?? 0;
    public float GetPercentage() => 100f * CurrentEntry / MountAdditionalEnchantEntryList.Count;

    MountAdditionalEnchantEntry GetEntry(int entryId) => MountAdditionalEnchantEntryList.Find(static entry => entry.EntryId, entryId);
    int IRecord.Id => EnchantId;
}

public partial class MountAdditionalEnchantEntry(WPDMountAdditionalEnchantEntry row)
{
    public int EnchantId { get; } = row.enchantId;
    public int EntryId { get; } = row.entryId; // from 1
    public int RequiredGold { get; } = row.requiredGold;
    public int EnchantItemId { get; } = row.enchantItemId;
    public int EnchantItemCount { get; } = row.enchantItemCount;
    public List<BaseBuff> MountAdditionalEnchantEntryAttrList { get; } = []; // whole numbers
    public int GetOptionValue(int attrId) => (int)MountAdditionalEnchantEntryAttrList.ValueOf(attrId);
}
