namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadMounts()
    {
        config.MountTierList = Build(data.mountTiers, row => new MountTier(row));
        Attach(data.mountTierLevels, row => row.tier, config.MountTierList, (tier, row) => tier.MountTierLevelList.Add(new(row)));
    }

    void LoadMountBreaths()
    {
        config.MountBreathList = Build(data.mountBreaths, row => new MountBreath(row));
        Attach(data.mountBreathTiers, row => row.breathId, config.MountBreathList, (breath, row) => breath.MountBreathTierList.Add(new(row)));
        var tiers = config.MountBreathList.SelectMany(breath => breath.MountBreathTierList);
        Attach(
            data.mountBreathTierLevels, row => (row.breathId, row.tier), tiers, tier => (tier.BreathId, tier.Tier),
            (tier, row) => tier.MountBreathTierLevelList.Add(new(row)));
        Attach(
            data.mountBreathTierLevelAttr, row => (row.breathId, row.tier, row.level),
            tiers.SelectMany(tier => tier.MountBreathTierLevelList), level => (level.BreathId, level.Tier, level.Level),
            (level, row) => level.MountBreathTierLevelAttrList.Add(new(row.attrId, (int)row.value)));

        config.MountBreathEnchantSetList = Build(data.mountBreathEnchantSets, row => new MountBreathEnchantSet(row));
        Attach(
            data.mountBreathEnchantSetBuffs, row => row.mountBreathEnchantSetId, config.MountBreathEnchantSetList,
            (set, row) => set.MountBreathEnchantSetBuffList.Add(new(row.attrId, (int)row.value)));
    }

    void LoadMountEnchants()
    {
        config.MountAdditionalEnchantList = Build(data.mountAddtionalEnchats, row => new MountAdditionalEnchant(row));
        Attach(
            data.mountAddtionalEnchantEntries, row => row.enchantId, config.MountAdditionalEnchantList,
            (enchant, row) => enchant.MountAdditionalEnchantEntryList.Add(new(row)));
        Attach(
            data.mountAdditionalEnchantEntryAttrs, row => (row.enchantId, row.entryId),
            config.MountAdditionalEnchantList.SelectMany(enchant => enchant.MountAdditionalEnchantEntryList),
            entry => (entry.EnchantId, entry.EntryId),
            (entry, row) => entry.MountAdditionalEnchantEntryAttrList.Add(new(row.attrId, (int)row.value)));
    }
}
