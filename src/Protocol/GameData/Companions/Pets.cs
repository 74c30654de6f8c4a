/*
 * Describes pets, their stats by level, their extra attributes and the collections they complete.
 * Level and option rows join a pet by petId; entries and buffs join a collection by
 * petCollectionId, and an entry links the two sides.
 */
namespace Zererizoz.Protocol;

public sealed partial class WPDPetPhase : WPDPacketData
{
    /// <summary>
    /// The id is all a phase has; WPDPet points to it through its own phaseId.
    /// </summary>
    public int phaseId;
}

public sealed partial class WPDPet : WPDPacketData
{
    public int petId;
    public string name;
    public string nameKey;
    public int phaseId;
    public int heroId;
    public int requiredHeroLevel;
    public bool ridable; // carries its hero
    public double viewScale;
    public double advanceViewScale;
    public bool isTransform;
}

public sealed partial class WPDPetLevel : WPDPacketData
{
    public int petId;
    public int level;
    public int requiredHeart;
    public int disassembleHeart;
    public int qualityDisassembleUnOwnDia;
    public int qualityDisassembleHeart;
    public int physicalOffense;
    public int magicalOffense;
    public int physicalDefense;
    public int magicalDefense;
    public int accuracy;
    public int maxHp;
    public double moveSpeed;
    public int dodge;
    public int addDamage;
    public int hpPerHit;
    public int hpAmp;
}

/// <summary>An extra attribute that a pet may have, with the range in which it is rolled.</summary>
public sealed partial class WPDPetOptionAttr : WPDPacketData
{
    public int petId;
    public int attrId;
    /// <summary>
    /// The range hangs on pet and attribute, not on level: with 1.5 and 3, a roll lies between
    /// those at any level.
    /// </summary>
    public double minValue;
    public double maxValue;
}

public sealed partial class WPDPetCollection : WPDPacketData
{
    public int petCollectionId;
    public int requiredItemId;
    public int requiredItemCount;
    public int sortNo;
}

/// <summary>A pet that the collection needs.</summary>
public sealed partial class WPDPetCollectionEntry : WPDPacketData
{
    public int petCollectionId;
    public int petId;
    /// <summary>
    /// Set for each pet, so one collection can ask for level 10 of one and level 30 of another.
    /// </summary>
    public int requiredPetLevel;
}

public sealed partial class WPDPetCollectionBuff : WPDPacketData
{
    public int petCollectionId;
    public int attrId;
    public float value; // four bytes, unlike most buffs
}
