/*
 * Follows heroes in flight and with their pets. A flight is told in stages: a take-off motion that
 * may be cancelled, the start and completion of take-off, the same two for landing, and the end.
 * Several stages carry a moveSpeed that replaces the former one, so a skipped message leaves the
 * hero at the wrong pace.
 */
namespace Zererizoz.Protocol;

// Flying

public sealed partial class SEBMountFPAutoRecoveryEventBody : SEBServerEventBody
{
    public int fp;
    /// <summary>
    /// Time left, to be counted down from arrival. The consume message below sends fp alone and
    /// leaves this countdown as it is.
    /// </summary>
    public float fpAutoRecovryRemainingTime;
}

public sealed partial class SEBConsumeMountFPEventBody : SEBServerEventBody
{
    public int fp;
}

public sealed partial class SEBStartTakeOffMotionEventBody : SEBServerEventBody
{
    public int accountHeroId;
}

public sealed partial class SEBHeroTakeOffMotionCanceledEventBody : SEBServerEventBody
{
    /// <summary>
    /// Neither the motion nor its cancelling sends a speed; the first new one comes with the
    /// take-off itself, so there is none to undo here.
    /// </summary>
    public int accountHeroId;
}

public sealed partial class SEBStartTakeOffEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public float moveSpeed;
}

public sealed partial class SEBCompleteTakeOffEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public float moveSpeed;
}

public sealed partial class SEBStartLandingEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public float moveSpeed;
}

public sealed partial class SEBCompleteLandingEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public float moveSpeed;
}

public sealed partial class SEBEndFlyEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public PDVector3 position;
    public float rotationY;
}

/// <summary>The player's own flight ended, with what is in sight at the landing place.</summary>
public sealed partial class SEBMyEndFlyEventBody : SEBServerEventBody
{
    public PDVector3 position;
    public float rotationY;
    /// <summary>
    /// The six lists match those of SEBInterestTargetChangeEventBody and can be handled alike:
    /// added ones are full objects, removed ones ids. Skipping them would leave the sights of the
    /// old place on show.
    /// </summary>
    public PDAccountHero[] addedAccountHeroes;
    public PDMonsterInstance[] addedMonsters;
    public PDDropObject[] addedDropObjects;
    public int[] removedAccountHeroes;
    public long[] removedMonsters;
    public long[] removedDropObjects;
}

public sealed partial class SEBHeroMountTierChangeEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public int tier;
}

// Pets

public sealed partial class SEBParticipatePetEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public int petId;
}

public sealed partial class SEBUnParticipatePetEventBody : SEBServerEventBody
{
    /// <summary>
    /// No pet id is sent, so the reader takes away whichever pet it has stored for this hero.
    /// </summary>
    public int accountHeroId;
}

public sealed partial class SEBRidePetEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public int petId;
    public float moveSpeed; // the hero's, from now on
}

public sealed partial class SEBUnRidePetEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public float moveSpeed;
}

public sealed partial class SEBLevelUpPetEventBody : SEBServerEventBody
{
    /// <summary>
    /// Neither hero nor pet is named, so this can only be applied to the player's own hero.
    /// </summary>
    public float moveSpeed; // the hero's, from now on
}
