/*
 * Tells the client about heroes: who comes into sight or leaves it, how they move, and how their
 * level, skills, gear and looks change. Where a type has accountHeroId, the reader has to find
 * that hero first. Types without one, such as those for experience and skill degrees, name nobody
 * and so fit only the client's own hero. The new level, speed or slot content is sent outright and
 * replaces the stored one.
 */
namespace Zererizoz.Protocol;

/// <summary>The same user logged in elsewhere.</summary>
public sealed partial class SEBUserLoginDuplicatedEventBody : SEBServerEventBody;

// In and out of sight

public sealed partial class SEBHeroEnterEventBody : SEBServerEventBody
{
    public PDAccountHero accountHero;
}

public sealed partial class SEBHeroExitEventBody : SEBServerEventBody
{
    public int accountHeroId;
}

public sealed partial class SEBHeroInterestAreaEnterEventBody : SEBServerEventBody
{
    public PDAccountHero accountHero;
}

public sealed partial class SEBHeroInterestAreaExitEventBody : SEBServerEventBody
{
    public int accountHeroId;
}

/// <summary>Everything that came into sight or left it, at once.</summary>
public sealed partial class SEBInterestTargetChangeEventBody : SEBServerEventBody
{
    /// <summary>
    /// What comes into sight arrives as full objects, what leaves it as bare ids. An array left
    /// unset is null, not empty, so guard before looping.
    /// </summary>
    public PDAccountHero[] addedAccountHeroes;
    public PDMonsterInstance[] addedMonsters;
    public PDDropObject[] addedDropObjects;
    /// <summary>
    /// Hero ids are ints, while monster and drop ids are longs. The three removed lists belong to
    /// separate lookups, since the same number may occur in more than one.
    /// </summary>
    public int[] removedAccountHeroes;
    public long[] removedMonsters;
    public long[] removedDropObjects;
}

// Moving

public sealed partial class SEBHeroMoveEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public PDVector3 position;
    public float rotationY;
}

/// <summary>A hero jumped within the same place.</summary>
public sealed partial class SEBTeleportSameEventBody : SEBServerEventBody
{
    public int accountHeroId;
    /// <summary>
    /// The fields match those of a move, but the hero has to be set down here at once instead of
    /// walking over.
    /// </summary>
    public PDVector3 position;
    public float rotationY;
}

// Levels, skills, gear and looks

public sealed partial class SEBExpAcquisitionEventBody : SEBServerEventBody
{
    /// <summary>
    /// The gain, already counted in the values below. If 500 was gained and exp reads 120 at a new
    /// level, store 120 and don't add the 500.
    /// </summary>
    public long acquiredExp;

    // the hero afterwards
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
}

public sealed partial class SEBHeroLevelChangeEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public int level;
    /// <summary>
    /// The new limit comes with the level, but current health doesn't, so the stored hp has to be
    /// kept.
    /// </summary>
    public int maxHP;
}

public sealed partial class SEBHeroSkillDegreeChangedEventBody : SEBServerEventBody
{
    public int skillId;
    public int skillDegree;
}

public sealed partial class SEBHeroGearEnchantLevelChangedEventBody : SEBServerEventBody
{
    public int accountHeroId;
    /// <summary>
    /// The piece is found by hero and slot, with no gear id, so the reader must already know what
    /// the slot holds.
    /// </summary>
    public int gearSlotId;
    public int enchantLevel;
}

public sealed partial class SEBEquipGearEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public int gearSlotId;
    /// <summary>
    /// An int, while the skill degree message below names a single piece by Guid, so the two can't
    /// share a lookup.
    /// </summary>
    public int gearId;
    public int enchantLevel;
    public float moveSpeed; // the hero's, from now on
}

public sealed partial class SEBUnequipGearEventBody : SEBServerEventBody
{
    public int accountHeroId;
    /// <summary>
    /// The slot alone says what comes off; no gear id is sent.
    /// </summary>
    public int gearSlotId;
    public float moveSpeed; // the hero's, from now on
}

public sealed partial class SEBGearSkillDegreeChangedEventBody : SEBServerEventBody
{
    public Guid gearId; // the piece, not its kind
    public int skillDegree;
}

public sealed partial class SEBCostumeChangedEventBody : SEBServerEventBody
{
    public int accountHeroId;
    /// <summary>
    /// The id and the visible flag are applied together: 7 with false keeps costume 7 chosen but
    /// hidden.
    /// </summary>
    public int costumeId;
    public bool costumeVisible;
}

public sealed partial class SEBHeroAdvanceQuestClearCountChangedEventBody : SEBServerEventBody
{
    public int heroAdvanceQuestId;
    public int status;
    public int clearCount;
}

public sealed partial class SEBHeroAdvanceEventBody : SEBServerEventBody
{
    public int accountHeroId;
    /// <summary>
    /// Changes what the hero is, while accountHeroId keeps saying who it is. Mixing up the two ints
    /// would change the wrong hero.
    /// </summary>
    public int heroId; // the new class
}

public sealed partial class SEBPKPointChangeEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public int pkPoint;
}

public sealed partial class SEBUserVipLevelChangedEventBody : SEBServerEventBody
{
    public int userVipLevel;
}
