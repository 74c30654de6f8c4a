/*
 * Describes mounts, their breaths and their additional enchants as rows joined by ids. A mount
 * grows by level within a tier and then by tier; breaths have tiers and levels too, found under
 * their breathId. Breaths and additional enchants each name the mount tier they require.
 */
namespace Zererizoz.Protocol;

/// <summary>Enchanting leads to the tier's next level, evolution to the next tier.</summary>
public sealed partial class WPDMountTier : WPDPacketData
{
    public int tier;
    public string name;
    public string nameKey;
    /// <summary>
    /// Set for the tier as a whole: WPDMountTierLevel has no such field, so the need is the same at
    /// each level of the tier.
    /// </summary>
    public int enchantLevelUpRequiredExp;
    public int enchantMaterialItemId;
    public int enchantMaterialItemCount;
    public int enchantExp;
    public int enchantJackpotExp;
    public int evolutionTierUpRequiredExp;
    public int evolutionMaterialItemId;
    public int evolutionMaterialItemCount;
    public int evolutionExp;
    public bool freeFlyEnabled;
}

public sealed partial class WPDMountTierLevel : WPDPacketData
{
    public int tier;
    public int level;
    /// <summary>
    /// The stats of a mount level are fixed fields, so a new stat needs a new field; breaths and
    /// additional enchants need only another attrId row.
    /// </summary>
    public int physicalOffense;
    public int magicalOffense;
    public int physicalDefense;
    public int magicalDefense;
    public int accuracy;
    public int dodge;
    public int maxHP;
    public int hpPerHit;
    public double moveSpeed;
    public int fpConsume;
}

public sealed partial class WPDMountBreath : WPDPacketData
{
    public int breathId;
    public string name;
    public string nameKey;
    public int requiredMountTier;
}

public sealed partial class WPDMountBreathTier : WPDPacketData
{
    public int breathId;
    public int tier;
    public int enchantItemId;
    public int enchantItemCount;
    public int evolutionItemId;
    public int evolutionItemCount;
}

public sealed partial class WPDMountBreathTierLevel : WPDPacketData
{
    public int breathId;
    public int tier;
    public int level;
}

public sealed partial class WPDMountBreathTierLevelAttr : WPDPacketData
{
    public int breathId;
    public int tier;
    public int level;
    public int attrId;
    /// <summary>
    /// Not interchangeable with the double of the constellation buffs, which takes eight bytes.
    /// </summary>
    public float value; // four bytes, unlike most buffs
}

/// <summary>A bonus for so many breaths of a tier.</summary>
public sealed partial class WPDMountBreathEnchantSet : WPDPacketData
{
    public int mountBreathEnchantSetId;
    public int tier;
    /// <summary>
    /// With tier 2 and breathCount 3, the set asks for three breaths of tier 2.
    /// </summary>
    public int breathCount;
}

public sealed partial class WPDMountBreathEnchantSetBuff : WPDPacketData
{
    public int mountBreathEnchantSetId;
    public int attrId;
    public float value; // four bytes, unlike most buffs
}

public sealed partial class WPDMountAdditionalEnchant : WPDPacketData
{
    public int enchantId;
    public string name;
    public string nameKey;
    public int requiredMountTier;
}

public sealed partial class WPDMountAdditionalEnchantEntry : WPDPacketData
{
    public int enchantId;
    public int entryId;
    /// <summary>
    /// Gold and items are priced for each entry, while the mount tier is required once, by the
    /// enchant.
    /// </summary>
    public int requiredGold;
    public int enchantItemId;
    public int enchantItemCount;
}

public sealed partial class WPDMountAdditionalEnchantEntryAttr : WPDPacketData
{
    public int enchantId;
    public int entryId;
    public int attrId;
    public float value; // four bytes, unlike most buffs
}
