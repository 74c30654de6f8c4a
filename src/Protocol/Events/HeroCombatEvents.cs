/*
 * Carries what happens to heroes in combat: attacks, casts, hits, abnormal states, healing,
 * revival and potions. Health travels as the value after the event, beside the amount that changed
 * it, so hp is stored as it comes and damage isn't taken off again. The two potion messages have
 * no accountHeroId, since they concern the player's own hero.
 */
namespace Zererizoz.Protocol;

public sealed partial class SEBHeroBeginAttackEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public int attackMotionNo;
    public PDVector3 position;
    public float rotationY;
}

public sealed partial class SEBHeroBeginCastEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public int mp;
    public int skillId;
    public int skillDegree;
    public PDVector3 heroPosition;
    public float heroRotationY;
    public PDVector3 targetPosition;
}

public sealed partial class SEBHeroHitEventBody : SEBServerEventBody
{
    public int accountHeroId; // who was hit
    public int maxHP;
    /// <summary>
    /// Test for 0 or less rather than for exactly 0, as the value can go below it, and read killer
    /// only in that case.
    /// </summary>
    public int hp; // 0 or less: the hero died
    public float moveSpeed;
    public PDHitResult hitResult;
    public PDKiller killer; // counts only when the hero died
}

/// <summary>A hero's own damage came back from its target.</summary>
public sealed partial class SEBHeroReflectionDamageHitEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public int hp;
    /// <summary>
    /// Kept apart from hpDamage, so the two figures may differ. Neither is needed to work out hp,
    /// which is already the outcome.
    /// </summary>
    public int damage;
    public int hpDamage;
    public PDAttacker attacker;
    public PDKiller killer;
}

public sealed partial class SEBHeroHPRestorationEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public int hp;
    public int restoredHP;
}

/// <summary>An abnormal state hurt a hero.</summary>
public sealed partial class SEBHeroAbnormalStateHitEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public int hp;
    /// <summary>
    /// Names one running state, not its kind. The finished message below carries the same sort of
    /// id, which tells the reader which state to end.
    /// </summary>
    public long abnormalStateInstanceId;
    public int damage;
    public int hpDamage;
    public PDAttacker attacker;
    public PDKiller killer;
}

public sealed partial class SEBHeroAbnormalStateFinishedEventBody : SEBServerEventBody
{
    public int accountHeroId;
    /// <summary>
    /// Store maxHP, hp and moveSpeed together when a state ends; taking over hp alone could leave
    /// it above an outdated maxHP.
    /// </summary>
    public int maxHP;
    public int hp;
    public float moveSpeed;
    public long abnormalStateInstanceId;
}

public sealed partial class SEBHeroRevivalEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public int hp;
    public PDVector3 position;
    public float rotationY;
    /// <summary>
    /// A duration, not a clock time, so the reader counts it down from the message's arrival.
    /// </summary>
    public float revivalInvincibilityRemainingTime; // seconds; 0: none
}

// Potions of the player's own hero

public sealed partial class SEBHPPotionUsedEventBody : SEBServerEventBody
{
    public int hp;
    public int restoredHP;
    public PDInventorySlot changedInventorySlot;
}

public sealed partial class SEBAutoHpPotionChangeEventBody : SEBServerEventBody
{
    public int hpPotionId;
    public int count;
}
