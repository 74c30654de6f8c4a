/*
 * Holds a hero's pets as plain rows: in an inventory slot, equipped, or drawn and waiting to be
 * fetched. Those three classes repeat the same twelve opt_ values inline, so one row describes a
 * whole pet. A pet given as a reward or draw splits instead into a WPDPetInstance and its
 * WPDPetInstanceAttr rows, joined by petInstanceId. WPDAccountHeroInfo carries an array of each
 * class.
 */
namespace Zererizoz.Protocol;

public sealed partial class WPDPetInventorySlot : WPDPacketData
{
    public int accountHeroId;
    public int slotNo;
    /// <summary>
    /// Identifies the single pet the hero has, whereas petId is a number that several pets may
    /// share.
    /// </summary>
    public string accountHeroPetId;
    public int petId;
    public int level;
    public bool owned;

    /// <summary>
    /// The equipped and waiting pets repeat this block, so a bonus added here has to be added there
    /// too.
    /// </summary>
    public int opt_dodge;
    public int opt_hpAmp;
    public int opt_hpPerHit;
    public int opt_addDamage;
    public int opt_damageReduction;
    public int opt_damageReflex;
    public int opt_maxHp;
    public int opt_accuracy;
    public int opt_physicalOffenseAmp;
    public int opt_magicalOffenseAmp;
    public int opt_physicalDefenseAmp;
    public int opt_magicalDefenseAmp;
}

public sealed partial class WPDEquippedPet : WPDPacketData
{
    public int accountHeroId;
    public string accountHeroPetId;
    public int slotId;
    public int petId;
    public int level;
    public bool owned;

    public int opt_dodge;
    public int opt_hpAmp;
    public int opt_hpPerHit;
    public int opt_addDamage;
    public int opt_damageReduction;
    public int opt_damageReflex;
    public int opt_maxHp;
    public int opt_accuracy;
    public int opt_physicalOffenseAmp;
    public int opt_magicalOffenseAmp;
    public int opt_physicalDefenseAmp;
    public int opt_magicalDefenseAmp;
}

/// <summary>A pet that was drawn and waits to be fetched.</summary>
public sealed partial class WPDPickPetWarehouseSlot : WPDPacketData
{
    public int accountHeroId;
    public string accountHeroPetId;
    public int slotNo;
    public int petId;
    public int level;
    public bool owned;

    public int opt_dodge;
    public int opt_hpAmp;
    public int opt_hpPerHit;
    public int opt_addDamage;
    public int opt_damageReduction;
    public int opt_damageReflex;
    public int opt_maxHp;
    public int opt_accuracy;
    public int opt_physicalOffenseAmp;
    public int opt_magicalOffenseAmp;
    public int opt_physicalDefenseAmp;
    public int opt_magicalDefenseAmp;
}

/// <summary>A pet with given values, as a reward or a draw gives it.</summary>
public sealed partial class WPDPetInstance : WPDPacketData
{
    public int petInstanceId;
    public int level;
}

public sealed partial class WPDPetInstanceAttr : WPDPacketData
{
    /// <summary>
    /// Not unique here: a pet instance with three attributes takes three rows.
    /// </summary>
    public int petInstanceId;
    public int attrId;
    /// <summary>
    /// A double, while the opt_ values are ints, so a cast between them drops any fraction.
    /// </summary>
    public double value;
}
