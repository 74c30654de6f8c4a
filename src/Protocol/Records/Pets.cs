/*
 * Describes pets in two ways: PDAccountHeroPetEx is one that a hero has, with its options and its
 * place, and PDPetInstance is a template with a list of attributes. A completed collection is no
 * more than its id.
 */
namespace Zererizoz.Protocol;

/// <summary>A pet with everything about it.</summary>
public sealed partial class PDAccountHeroPetEx : PDPacketData
{
    public Guid accountHeroPetId;
    public int petId;
    public int level;

    // options
    public int optDodge;
    public int optHPAmp;
    public int optHpPerHit;
    public int optAddDamage;
    public int optDamageReduction;
    public int optDamageReflection;
    public int optMaxHP;
    public int optAccuracy;
    public int optPhysicalOffenseAmp;
    public int optMagicalOffenseAmp;
    public int optPhysicalDefenseAmp;
    public int optMagicalDefenseAmp;

    public bool owned;
    /// <summary>
    /// The three slot fields are plain integers and cannot be null, so a number alone does not
    /// prove that the pet lies there.
    /// </summary>
    public int inventorySlotNo;
    public int pickWarehouseSlotNo;
    public int equippedPetSlotId; // when worn
}

/// <summary>A completed pet collection.</summary>
public sealed partial class PDAccountHeroPetCollection : PDPacketData
{
    public int id; // WPDPetCollection
}

/// <summary>A ready-made pet that a main quest gives.</summary>
public sealed partial class PDPetInstance : PDPacketData
{
    public int id;
    public int level;
    public PDPetInstanceAttribute[] attributes;
}

public sealed partial class PDPetInstanceAttribute : PDPacketData
{
    /// <summary>
    /// Repeats the id of the PDPetInstance that holds this attribute.
    /// </summary>
    public int petInstanceId;
    public int id; // WPDAttr
    public float value;
}
