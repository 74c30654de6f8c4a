/*
 * Holds a letter as it is shown: its texts, the money in it and what is attached. Title and
 * content each come as a type, a text and arguments for the placeholders, so that a letter can be
 * written out or be looked up by key. An attachment is one flat record for both items and gear,
 * with the prefixes cm_ and eq_ keeping the two sets of fields apart.
 */
namespace Zererizoz.Protocol;

public sealed partial class PDMail : PDPacketData
{
    public Guid id;
    public int titleType; // 1: the text itself, 2: a text key
    public string title; // with placeholders for the arguments
    /// <summary>
    /// Fill the title only; the content has its own arguments, and the two lists aren't shared.
    /// </summary>
    public PDMailTextArgument[] titleTextArgs;
    public int contentType; // 1: the text itself, 2: a text key
    public string content; // with placeholders for the arguments
    public PDMailTextArgument[] contentTextArgs;
    /// <summary>
    /// Has no type beside it as the other texts do, so it is looked up in each case.
    /// </summary>
    public string senderName; // a text key
    public int ownGold;
    public int ownDia;
    public int bonusDia;
    public int magicPowder;
    /// <summary>
    /// Counted from when the letter was made ready to send; the receiver has to note when it came
    /// to know what is left later.
    /// </summary>
    public int remainTime; // seconds
    public bool opened;
    /// <summary>
    /// Kept apart from opened, so a letter may have been read while this is still false.
    /// </summary>
    public bool received;
    public PDMailAttachment[] mailAttachments;
}

public sealed partial class PDMailTextArgument : PDPacketData
{
    /// <summary>
    /// Each argument has its own type, whatever the text around it has: a title of type 2 may take
    /// a name of type 1, put in as it stands, and another argument looked up by its key.
    /// </summary>
    public int valueType; // 1: the text itself, 2: a text key
    public string value;
}

/// <summary>Items or one piece of gear. All fields always travel; the type tells which ones count.</summary>
public sealed partial class PDMailAttachment : PDPacketData
{
    public int attachmentNo;
    /// <summary>
    /// The numbers are those of ThingKind. GiftKind looks alike but has 1 for an item, so its
    /// numbers can't be used here.
    /// </summary>
    public int type; // 1 gear (eq_), 2 items (cm_)

    // items
    public int cm_itemId;
    /// <summary>
    /// For items only; gear is a single piece for each attachment.
    /// </summary>
    public int cm_count;
    public bool cm_owned;

    // gear
    public int eq_gearId;
    /// <summary>
    /// From here on the fields describe gear that has no Guid yet, so a claimed piece can't be
    /// found again by this record.
    /// </summary>
    public int eq_grade;
    public bool eq_owned;
    public bool eq_identified;
    public int eq_enchantLevel;
    public int eq_elemental;
    public int eq_elementalLevel;
    /// <summary>
    /// Only the number of sockets; gems and runes have no fields here.
    /// </summary>
    public int eq_socketCount;

    // base values
    public int eq_strength;
    /// <summary>
    /// Named a little differently from PDAccountHeroGearEx, as eq_maxHp against maxHP, so copying
    /// between them goes field by field and not by matching names.
    /// </summary>
    public int eq_agility;
    public int eq_intelligence;
    public int eq_stamina;
    public int eq_maxHp;
    public int eq_maxMp;
    public int eq_physicalOffense;
    public int eq_magicalOffense;
    public int eq_physicalDefense;
    public int eq_magicalDefense;
    public int eq_accuracy;
    public int eq_dodge;
    public int eq_critical;
    public int eq_block;
    public float eq_attackSpeed;
    public float eq_moveSpeed;
    public int eq_physicalOffenseAmp;
    public int eq_magicalOffenseAmp;
    public int eq_physicalDefenseAmp;
    public int eq_magicalDefenseAmp;
    public int eq_hpAmp;

    // options
    public int eq_opt_strength;
    public int eq_opt_agility;
    public int eq_opt_intelligence;
    public int eq_opt_stamina;
    public int eq_opt_maxHp;
    public int eq_opt_maxMp;
    public int eq_opt_physicalOffense;
    public int eq_opt_magicalOffense;
    public int eq_opt_physicalDefense;
    public int eq_opt_magicalDefense;
    public int eq_opt_accuracy;
    public int eq_opt_dodge;
    public int eq_opt_critical;
    public int eq_opt_block;
    public float eq_opt_attackSpeed;
    public float eq_opt_moveSpeed;
    public int eq_opt_physicalOffenseAmp;
    public int eq_opt_magicalOffenseAmp;
    public int eq_opt_physicalDefenseAmp;
    public int eq_opt_magicalDefenseAmp;
    public int eq_opt_hpAmp;
    /// <summary>
    /// From here to eq_opt_allStat there is no base value of the same kind.
    /// </summary>
    public int eq_opt_mpAmp;
    public int eq_opt_hpPerSecond;
    public int eq_opt_mpPerSecond;
    public int eq_opt_hpPerHit;
    public int eq_opt_mpPerHit;
    /// <summary>
    /// The counterpart of optAdditionalDamage in the full form, as eq_opt_damageReflex is of
    /// optDamageReflection.
    /// </summary>
    public int eq_opt_addDamage;
    public int eq_opt_damageReduction;
    public int eq_opt_damageReflex;
    public int eq_opt_allStat;

    // blessing
    public int eq_bless_strength;
    /// <summary>
    /// The same five attributes that blessing has in the full form.
    /// </summary>
    public int eq_bless_agility;
    public int eq_bless_intelligence;
    public int eq_bless_stamina;
    public int eq_bless_critical;
}
