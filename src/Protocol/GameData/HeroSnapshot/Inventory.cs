namespace Zererizoz.Protocol;

/// <summary>A slot of the bag: eq_ for a gear, cm_ for an item. The gears themselves are WPDAccountHeroGear.</summary>
public sealed partial class WPDInventory : WPDPacketData
{
    public int accountHeroId;
    public int slotNo;
    public bool isExtraSlot; // usable until the hero's extraInventorySlotsEndTime
    public int inventoryType; // 1 gear, 2 item
    public string eq_AccountHeroGearId;
    public int cm_ItemId;
    public bool cm_Owned;
    public int cm_Count;
}

/// <summary>A gear that the hero owns and does not wear.</summary>
public abstract partial class WPDStoredGear : WPDPacketData
{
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
    public int awakeningLevel;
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

    public int ult_maxHp;
    public int ult_physicalOffense;
    public int ult_magicalOffense;
    public int ult_physicalDefense;
    public int ult_magicalDefense;
    public int ult_accuracy;
    public int ult_dodge;
    public int ult_physicalOffenseAmp;
    public int ult_magicalOffenseAmp;
    public int ult_physicalDefenseAmp;
    public int ult_magicalDefenseAmp;
    public int ult_hpAmp;
    public int ult_hpPerHit;
    public int ult_addDamage;
    public int ult_damageReduction;
    public int ult_damageReflex;

    public int gem_maxHp;
    public int gem_accuracy;
    public int gem_dodge;
    public int gem_block;
    public int gem_hpPerHit;
    public int gem_addDamage;
    public int gem_damageReduction;
    public int gem_damageReflex;

    public int skillDegree;
}

/// <summary>A gear in the bag.</summary>
public sealed partial class WPDAccountHeroGear : WPDStoredGear
{
    public int slotNo; // below 0: in no slot
    public bool isExtraSlot;
    public bool equipRequirementIgnored;
}

/// <summary>A filled socket of a gear in the bag.</summary>
public sealed partial class WPDSocket : WPDPacketData
{
    public string accountHeroGearId;
    public int socketNo;
    public int itemId;
}

public sealed partial class WPDInventorySlotGearRune : WPDPacketData
{
    public string accountHeroGearId;
    public int runeId;
    public double value;
}
