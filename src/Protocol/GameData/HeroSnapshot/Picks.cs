/*
 * Describes what a hero may draw and what was drawn but not yet fetched. On offer are products,
 * with a separate gear row for those of type 1, and pets. Drawn things wait in warehouse slots,
 * where a slot of type 1 points to its gear by a string id. The two gear classes share nearly the
 * same long list of values, written out in both, so a new gear value belongs in both. Drawn pets
 * wait in WPDPickPetWarehouseSlot instead.
 */
namespace Zererizoz.Protocol;

/// <summary>Something that may be drawn.</summary>
public sealed partial class WPDPickAvailableProduct : WPDPacketData
{
    public int storeId;
    public int categoryId;
    /// <summary>
    /// Links a product of type 1 to its WPDPickAvailableProductGear.
    /// </summary>
    public int productNo;
    /// <summary>
    /// Check this before looking for a gear row, as other types have none to find.
    /// </summary>
    public int type; // 1 gear, with a WPDPickAvailableProductGear
    public int gearId;
    public int gearGrade;
    public int itemId;
    public int sortNo;
}

/// <summary>The gear of the WPDPickAvailableProduct of type 1 with the same number.</summary>
public sealed partial class WPDPickAvailableProductGear : WPDPacketData
{
    /// <summary>
    /// The only key to the product: this class has no storeId or categoryId, so a lookup goes by
    /// this number alone.
    /// </summary>
    public int productNo;

    /// <summary>
    /// From here to hpAmp come the gear's plain values. Only the two speeds are doubles, here and
    /// in the opt_ block, so code that treats the values alike must not cast them to int.
    /// </summary>
    public int gearId;
    public int grade;
    public bool owned;
    public bool identified;
    public int enchantLevel;
    public int elemental;
    public int elementalLevel;
    public int attrEnchantLevel;
    public int socketCount;
    public int strength;
    public int agility;
    public int intelligence;
    public int stamina;
    public int maxHp;
    public int maxMp;
    public int physicalOffense;
    public int magicalOffense;
    public int physicalDefense;
    public int magicalDefense;
    public int accuracy;
    public int dodge;
    public int critical;
    public int block;
    public double attackSpeed;
    public double moveSpeed;
    public int physicalOffenseAmp;
    public int magicalOffenseAmp;
    public int physicalDefenseAmp;
    public int magicalDefenseAmp;
    public int hpAmp;

    /// <summary>
    /// Kept apart from the plain value of the same name: a gear with strength 10 and opt_strength 3
    /// sends both numbers, not 13. This block also has values without a plain twin, from opt_mpAmp
    /// to opt_allStat, except opt_hpAmp.
    /// </summary>
    public int opt_strength;
    public int opt_agility;
    public int opt_intelligence;
    public int opt_stamina;
    public int opt_maxHp;
    public int opt_maxMp;
    public int opt_physicalOffense;
    public int opt_magicalOffense;
    public int opt_physicalDefense;
    public int opt_magicalDefense;
    public int opt_accuracy;
    public int opt_dodge;
    public int opt_critical;
    public int opt_block;
    public double opt_attackSpeed;
    public double opt_moveSpeed;
    public int opt_physicalOffenseAmp;
    public int opt_magicalOffenseAmp;
    public int opt_physicalDefenseAmp;
    public int opt_magicalDefenseAmp;
    public int opt_hpAmp;
    public int opt_mpAmp;
    public int opt_hpPerSecond;
    public int opt_mpPerSecond;
    public int opt_hpPerHit;
    public int opt_mpPerHit;
    public int opt_addDamage;
    public int opt_damageReduction;
    public int opt_damageReflex;
    public int opt_allStat;

    /// <summary>
    /// A third set, for five values only. Strength, for one, is thus spread over strength,
    /// opt_strength and bless_strength.
    /// </summary>
    public int bless_strength;
    public int bless_agility;
    public int bless_intelligence;
    public int bless_stamina;
    public int bless_critical;

    public bool equipRequirementIgnored;
}

/// <summary>A pet that may be drawn.</summary>
public sealed partial class WPDPickPetAvailableProduct : WPDPacketData
{
    public int storeId;
    public int categoryId;
    public int productNo;
    public int petId;
    /// <summary>
    /// Leads to the level in WPDPetInstance and to the attributes in WPDPetInstanceAttr, since this
    /// row holds neither.
    /// </summary>
    public int petInstanceId;
    public int sortNo;
}

/// <summary>A slot for drawn items that wait to be fetched, like WPDInventory.</summary>
public sealed partial class WPDPickProductWarehouseSlotItem : WPDPacketData
{
    public int accountHeroId;
    public int slotNo;
    /// <summary>
    /// Tells which of the next fields to read: 1 means eq_AccountHeroGearId, 2 means the cm_
    /// fields.
    /// </summary>
    public int slotType; // 1 gear, 2 item
    /// <summary>
    /// Matches accountHeroGearId of a WPDPickProductWarehouseSlotGear, which holds the gear's
    /// values.
    /// </summary>
    public string eq_AccountHeroGearId;
    public int cm_ItemId;
    public bool cm_Owned;
    public int cm_Count;
}

/// <summary>A gear that was drawn and waits to be fetched.</summary>
public sealed partial class WPDPickProductWarehouseSlotGear : WPDPacketData
{
    /// <summary>
    /// A string key for this one gear. The number in gearId can be the same for two gears, so it
    /// can't tell them apart.
    /// </summary>
    public string accountHeroGearId;
    public int accountHeroId;

    public int gearId;
    public int grade;
    public bool owned;
    public bool identified;
    public int enchantLevel;
    public int elemental;
    public int elementalLevel;
    public int attrEnchantLevel;
    public int socketCount;
    public int strength;
    public int agility;
    public int intelligence;
    public int stamina;
    public int maxHp;
    public int maxMp;
    public int physicalOffense;
    public int magicalOffense;
    public int physicalDefense;
    public int magicalDefense;
    public int accuracy;
    public int dodge;
    public int critical;
    public int block;
    public double attackSpeed;
    public double moveSpeed;
    public int physicalOffenseAmp;
    public int magicalOffenseAmp;
    public int physicalDefenseAmp;
    public int magicalDefenseAmp;
    public int hpAmp;

    public int opt_strength;
    public int opt_agility;
    public int opt_intelligence;
    public int opt_stamina;
    public int opt_maxHp;
    public int opt_maxMp;
    public int opt_physicalOffense;
    public int opt_magicalOffense;
    public int opt_physicalDefense;
    public int opt_magicalDefense;
    public int opt_accuracy;
    public int opt_dodge;
    public int opt_critical;
    public int opt_block;
    public double opt_attackSpeed;
    public double opt_moveSpeed;
    public int opt_physicalOffenseAmp;
    public int opt_magicalOffenseAmp;
    public int opt_physicalDefenseAmp;
    public int opt_magicalDefenseAmp;
    public int opt_hpAmp;
    public int opt_mpAmp;
    public int opt_hpPerSecond;
    public int opt_mpPerSecond;
    public int opt_hpPerHit;
    public int opt_mpPerHit;
    public int opt_addDamage;
    public int opt_damageReduction;
    public int opt_damageReflex;
    public int opt_allStat;

    public int bless_strength;
    public int bless_agility;
    public int bless_intelligence;
    public int bless_stamina;
    public int bless_critical;

    /// <summary>
    /// Has no counterpart in WPDPickAvailableProductGear, so copying from there leaves it at 0.
    /// </summary>
    public int skillDegree;

    /// <summary>
    /// Slot 0 is a real slot, so test for below 0. An object whose slotNo was never set reads as
    /// slot 0, not as being in none.
    /// </summary>
    public int slotNo; // below 0: in no slot
    public bool equipRequirementIgnored;
}
