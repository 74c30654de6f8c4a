/*
 * Holds gear in the forms that different views need, from a full piece with each source of its
 * attributes apart, down to the few numbers that others see on its wearer. The full piece and the
 * reward card spell out attributes as named fields, while ready-made and dropped gear list them as
 * entries of type, id and value. A gearId is the kind of gear, and a Guid is one particular piece.
 * The records only carry values: nothing here adds base, options, blessing and the rest together,
 * so a new attribute has to be added to each form that should show it.
 */
namespace Zererizoz.Protocol;

/// <summary>A piece of gear with everything about it.</summary>
public sealed partial class PDAccountHeroGearEx : PDPacketData
{
    /// <summary>
    /// This one piece; gearId below is its kind, shared by all pieces like it.
    /// </summary>
    public Guid id;
    public int gearId;
    public int grade;
    public bool owned;
    public bool identified;
    public int enchantLevel;
    public int elemental;
    public int elementalLevel;
    public int attrEnchantLevel;
    public int awakeningLevel;

    // base values
    public int strength;
    public int agility;
    public int intelligence;
    public int stamina;
    public int maxHP;
    public int maxMP;
    public int physicalOffense;
    public int magicalOffense;
    public int physicalDefense;
    public int magicalDefense;
    public int accuracy;
    public int dodge;
    public int critical;
    public int block;
    /// <summary>
    /// The two speeds are floats among integers, here and in the options; code that treats the
    /// attributes alike must not cut off their fractions.
    /// </summary>
    public float attackSpeed;
    public float moveSpeed;
    public int physicalOffenseAmp;
    public int magicalOffenseAmp;
    public int physicalDefenseAmp;
    public int magicalDefenseAmp;
    public int hpAmp;

    // options
    public int optStrength;
    /// <summary>
    /// The options repeat the base attributes under the prefix opt, and each is a value of its own:
    /// strength 10 with optStrength 3 travels as 10 and 3, not as 13.
    /// </summary>
    public int optAgility;
    public int optIntelligence;
    public int optStamina;
    public int optMaxHP;
    public int optMaxMP;
    public int optPhysicalOffense;
    public int optMagicalOffense;
    public int optPhysicalDefense;
    public int optMagicalDefense;
    public int optAccuracy;
    public int optDodge;
    public int optCritical;
    public int optBlock;
    public float optAttackSpeed;
    public float optMoveSpeed;
    public int optPhysicalOffenseAmp;
    public int optMagicalOffenseAmp;
    public int optPhysicalDefenseAmp;
    public int optMagicalDefenseAmp;
    public int optHPAmp;
    /// <summary>
    /// From here to optAllStat the options have no counterpart among the base values.
    /// </summary>
    public int optMPAmp;
    public int optHPPerSecond;
    public int optMPPerSecond;
    public int optHPPerHit;
    public int optMPPerHit;
    public int optAdditionalDamage;
    public int optDamageReduction;
    public int optDamageReflection;
    public int optAllStat;

    // blessing
    public int blessingStrength;
    /// <summary>
    /// Blessing touches only the four basic attributes and critical; there are no fields for
    /// others.
    /// </summary>
    public int blessingAgility;
    public int blessingIntelligence;
    public int blessingStamina;
    public int blessingCritical;

    // ultimate values
    public int ultMaxHp;
    /// <summary>
    /// The spelling changes here: ultMaxHp against optMaxHP above. A lookup by name has to heed the
    /// case, and also ultAddDamage and ultDamageReflex beside optAdditionalDamage and
    /// optDamageReflection.
    /// </summary>
    public int ultPhysicalOffense;
    public int ultMagicalOffense;
    public int ultPhysicalDefense;
    public int ultMagicalDefense;
    public int ultAccuracy;
    public int ultDodge;
    public int ultPhysicalOffenseAmp;
    public int ultMagicalOffenseAmp;
    public int ultPhysicalDefenseAmp;
    public int ultMagicalDefenseAmp;
    public int ultHpAmp;
    public int ultHpPerHit;
    public int ultAddDamage;
    public int ultDamageReduction;
    public int ultDamageReflex;

    // gems
    public int gemMaxHp;
    /// <summary>
    /// The gems' share stands apart from the sockets below, which tell only which item sits where.
    /// </summary>
    public int gemAccuracy;
    public int gemDodge;
    public int gemBlock;
    public int gemHpPerHit;
    public int gemAddDamage;
    public int gemDamageReduction;
    public int gemDamageReflex;

    public int skillDegree;
    public bool equipRequirementIgnored;
    /// <summary>
    /// The length is the number of sockets, not of gems: with three sockets and one gem there are
    /// three entries, two of them with itemId 0.
    /// </summary>
    public PDSocket[] sockets; // one for each socket, empty ones too
    public int equippedGearSlotId; // when worn
    public PDAccountHeroGearRune[] runes;
}

public sealed partial class PDSocket : PDPacketData
{
    /// <summary>
    /// Names the socket within its piece of gear, so an entry is understood without its place in
    /// the array.
    /// </summary>
    public int no;
    public int itemId; // 0: empty
}

public sealed partial class PDAccountHeroGearRune : PDPacketData
{
    public int id; // WPDGearRune
    /// <summary>
    /// Belongs to this piece; the table entry behind id can't give it back if it is lost.
    /// </summary>
    public float value; // as rolled
}

/// <summary>Worn gear, as far as others see it.</summary>
public sealed partial class PDAccountHeroGear : PDPacketData
{
    /// <summary>
    /// Only the kind: there is no Guid, so this record can't be traced to the piece itself.
    /// </summary>
    public int gearId;
    public int enchantLevel;
    public int equippedGearSlotId;
}

/// <summary>A changed attribute. The client sends the ones it was given back to keep them.</summary>
public sealed partial class PDAccountHeroGearAttribute : PDPacketData
{
    /// <summary>
    /// Goes with id and value as one whole; all three have to be sent back as they came.
    /// </summary>
    public int type;
    public int id; // WPDAttr
    public float value;

    /// <summary>
    /// Needed beside the constructor below, which would otherwise leave no way to create the record
    /// without arguments.
    /// </summary>
    public PDAccountHeroGearAttribute() { }

    public PDAccountHeroGearAttribute(int type, int id, float value)
    {
        this.type = type;
        this.id = id;
        this.value = value;
    }
}

/// <summary>Gear behind a reward card: values as in <see cref="PDAccountHeroGearEx"/>, no instance yet.</summary>
public sealed partial class PDPickEntryGear : PDPacketData
{
    /// <summary>
    /// Without an instance there is no Guid, and no enchant level, socket or rune either; those
    /// fields exist only in the full form.
    /// </summary>
    public int gearId;
    public int grade;

    // base values
    public int strength;
    public int agility;
    /// <summary>
    /// Fields bear the same names as in the full form, so values can be carried over one by one; an
    /// attribute added there has to be added here too if cards should show it.
    /// </summary>
    public int intelligence;
    public int stamina;
    public int maxHP;
    public int maxMP;
    public int physicalOffense;
    public int magicalOffense;
    public int physicalDefense;
    public int magicalDefense;
    public int accuracy;
    public int dodge;
    public int critical;
    public int block;
    public float attackSpeed;
    public float moveSpeed;
    public int physicalOffenseAmp;
    public int magicalOffenseAmp;
    public int physicalDefenseAmp;
    public int magicalDefenseAmp;
    public int hpAmp;

    // options
    public int optStrength;
    public int optAgility;
    public int optIntelligence;
    public int optStamina;
    public int optMaxHP;
    public int optMaxMP;
    public int optPhysicalOffense;
    public int optMagicalOffense;
    public int optPhysicalDefense;
    public int optMagicalDefense;
    public int optAccuracy;
    public int optDodge;
    public int optCritical;
    public int optBlock;
    public float optAttackSpeed;
    public float optMoveSpeed;
    public int optPhysicalOffenseAmp;
    public int optMagicalOffenseAmp;
    public int optPhysicalDefenseAmp;
    public int optMagicalDefenseAmp;
    public int optHPAmp;
    public int optMPAmp;
    public int optHPPerSecond;
    public int optMPPerSecond;
    public int optHPPerHit;
    public int optMPPerHit;
    public int optAdditionalDamage;
    public int optDamageReduction;
    public int optDamageReflection;
    /// <summary>
    /// The last of the options; blessing follows, but ultimate values and gems have no place on a
    /// card.
    /// </summary>
    public int optAllStat;

    // blessing
    public int blessingStrength;
    public int blessingAgility;
    public int blessingIntelligence;
    public int blessingStamina;
    public int blessingCritical;
}

/// <summary>Ready-made gear that a main quest gives.</summary>
public sealed partial class PDGearInstance : PDPacketData
{
    /// <summary>
    /// An integer, unlike the Guid of a piece that a hero has.
    /// </summary>
    public int id;
    public int grade;
    public bool owned;
    public int enchantLevel;
    public int elemental;
    public int elementalLevel;
    /// <summary>
    /// Only how many; unlike PDSocket entries, this can't say what sits in them.
    /// </summary>
    public int socketCount;
    /// <summary>
    /// Holds just the attributes the gear has, where the full form has a field for each.
    /// </summary>
    public PDGearInstanceAttribute[] attributes;
}

public sealed partial class PDGearInstanceAttribute : PDPacketData
{
    /// <summary>
    /// The id of the PDGearInstance it belongs to, so an entry can be matched even outside its
    /// array.
    /// </summary>
    public int gearInstanceId;
    public int type;
    public int id; // WPDAttr
    public float value;
}

public sealed partial class PDGearDropObjectAttribute : PDPacketData
{
    /// <summary>
    /// The same three values as in PDAccountHeroGearAttribute, but the types are unrelated and
    /// don't convert into each other.
    /// </summary>
    public int type;
    public int id; // WPDAttr
    public float value;
}

public sealed partial class PDGearDisassembleResultItem : PDPacketData
{
    public int itemId;
    /// <summary>
    /// One flag covers the whole count, so owned and unowned items of one kind need an entry each.
    /// </summary>
    public bool owned;
    public int count;
}

// Gear on statues and on ranked heroes

public sealed partial class PDArenaStatueEquippedGear : PDPacketData
{
    /// <summary>
    /// The particular piece, which the gear on ranked heroes below doesn't tell.
    /// </summary>
    public Guid accountHeroGearId;
    public int gearId;
    public int enchantLevel;
    public int elemental;
    public int elementalLevel;
    public int slotId;
}

public sealed partial class PDGuildBattlefieldStatueEquippedGear : PDPacketData
{
    /// <summary>
    /// Field for field like the arena statue's gear, yet a type of its own; a change that both
    /// statues need has to be made twice.
    /// </summary>
    public Guid accountHeroGearId;
    public int gearId;
    public int enchantLevel;
    public int elemental;
    public int elementalLevel;
    public int slotId;
}

public sealed partial class PDRankingEquippedGear : PDPacketData
{
    /// <summary>
    /// The wearer stands in each entry, so the gear of several ranked heroes can lie in one list
    /// and be sorted out by this.
    /// </summary>
    public int accountHeroId;
    public int gearId;
    /// <summary>
    /// Given here, but not for statues.
    /// </summary>
    public int grade;
    public int enchantLevel;
    public int elemental;
    public int elementalLevel;
    public int slotId;
}
