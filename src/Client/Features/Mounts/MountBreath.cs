namespace Zererizoz.Client;

/// <summary>A breath of the hero's mount. It grows by levels, and at the end of each tier into the next tier.</summary>
public partial class MountBreath(WPDMountBreath row) : IRecord
{
    public int BreathId { get; } = row.breathId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public int RequiredMountTier { get; } = row.requiredMountTier;
    public int CurrentLevel { get; set; } // the selected hero's, within the tier
    public int CurrentTier { get; set; }
    public List<MountBreathTier> MountBreathTierList { get; } = [];

    public bool IsLastTier => GetNextMountBreathTier() == null;
    public bool IsLastLevel => GetCurrentMountBreathTier() is { } tier && tier.GetLevel(CurrentLevel + 1) == null;

    public MountBreathTier GetCurrentMountBreathTier() => GetTier(CurrentTier);
    public MountBreathTier GetNextMountBreathTier() => GetTier(CurrentTier + 1);
    public MountBreathTierLevel GetCurrentMountBreathLevel() => GetCurrentMountBreathTier()?.GetLevel(CurrentLevel);

    /// <returns>what the next enchant leads to, or none at the very end.</returns>
    public MountBreathTierLevel GetNextMountBreathLevel()
    {
        bool isFirst = CurrentTier < 1 || CurrentLevel < 1;
        var tier = isFirst ? GetNextMountBreathTier() : GetCurrentMountBreathTier();
        return tier == null ? null : tier.GetLevel(CurrentLevel + 1) ?? GetNextMountBreathTier()?.GetLevel(1);
    }

    public int GetBuffValue(int attrId) => GetCurrentMountBreathLevel()?.GetOptionValue(attrId) ?? 0;

    MountBreathTier GetTier(int tier) => MountBreathTierList.Find(static entry => entry.Tier, tier);
    int IRecord.Id => BreathId;
}

public partial class MountBreathTier(WPDMountBreathTier row)
{
    public int BreathId { get; } = row.breathId;
    public int Tier { get; } = row.tier;
    public int EnchantItemId { get; } = row.enchantItemId;
    public int EnchantItemCount { get; } = row.enchantItemCount;
    public int EvolutionItemId { get; } = row.evolutionItemId; // to the next tier
    public int EvolutionItemCount { get; } = row.evolutionItemCount;
    public List<MountBreathTierLevel> MountBreathTierLevelList { get; } = [];
    public MountBreathTierLevel GetLevel(int level) => MountBreathTierLevelList.Find(static entry => entry.Level, level);
}

public partial class MountBreathTierLevel(WPDMountBreathTierLevel row)
{
    public int BreathId { get; } = row.breathId;
    public int Tier { get; } = row.tier;
    public int Level { get; } = row.level;
    public List<BaseBuff> MountBreathTierLevelAttrList { get; } = []; // whole numbers
    public int GetOptionValue(int attrId) => (int)MountBreathTierLevelAttrList.ValueOf(attrId);
}

/// <summary>A bonus for several breaths of a tier. Only the last set that the hero reaches counts.</summary>
public partial class MountBreathEnchantSet(WPDMountBreathEnchantSet row) : IRecord
{
    public int MountBreathEnchantSetId { get; } = row.mountBreathEnchantSetId;
    public int Tier { get; } = row.tier;
    public int BreathCount { get; } = row.breathCount;
    public List<BaseBuff> MountBreathEnchantSetBuffList { get; } = []; // whole numbers
    public int GetBuffValue(int attrId) => (int)MountBreathEnchantSetBuffList.ValueOf(attrId);
    int IRecord.Id => MountBreathEnchantSetId;
}
