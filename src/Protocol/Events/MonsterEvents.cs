/*
 * Tells the client about monsters: coming into sight, moving, fighting, dying and leaving drops. A
 * single creature is addressed by the long monsterInstanceId; the int monsterId in the kill
 * message is another number and can't be used to find it. Health is the value after the event,
 * next to the damage or healing behind it. A drop has an id of its own and lives on after its
 * monster, until somebody loots it or its time runs out.
 */
namespace Zererizoz.Protocol;

public sealed partial class SEBMonsterInterestAreaEnterEventBody : SEBServerEventBody
{
    public PDMonsterInstance monster;
}

public sealed partial class SEBMonsterInterestAreaExitEventBody : SEBServerEventBody
{
    public long monsterInstanceId;
}

public sealed partial class SEBMonsterAddEventBody : SEBServerEventBody
{
    /// <summary>
    /// Has the same content as the enter message above, so look for the instance id first, or one
    /// monster could be created twice.
    /// </summary>
    public PDMonsterInstance monster;
}

public sealed partial class SEBMonsterMoveEventBody : SEBServerEventBody
{
    public long monsterInstanceId;
    public PDVector3 position;
    public float rotationY;
}

public sealed partial class SEBMonsterTeleportEventBody : SEBServerEventBody
{
    public long monsterInstanceId;
    public PDVector3 position;
    public float rotationY;
}

public sealed partial class SEBMonsterOwnershipChangeEventBody : SEBServerEventBody
{
    public long monsterInstanceId;
    /// <summary>
    /// Store it together with ownerType; an old type beside a new owner would be misread.
    /// </summary>
    public int ownerId; // a hero
    public MonsterOwnerType ownerType;
}

// Combat

public sealed partial class SEBMonsterBeginAttackEventBody : SEBServerEventBody
{
    public long monsterInstanceId;
    public int attackMotionNo;
    public PDVector3 position;
    public float rotationY;
    public int accountHeroId; // the target
}

public sealed partial class SEBMonsterBeginCastEventBody : SEBServerEventBody
{
    public long monsterInstanceId;
    public PDVector3 position;
    public float rotationY;
    /// <summary>
    /// The cast aims at a spot and names no hero, unlike the attack above.
    /// </summary>
    public PDVector3 targetPosition;
}

public sealed partial class SEBMonsterHitEventBody : SEBServerEventBody
{
    public long monsterInstanceId;
    public int maxHP;
    /// <summary>
    /// Stored as it comes: if a hit of 30 leaves 70, this is 70, and taking the 30 off again would
    /// show 40.
    /// </summary>
    public int hp;
    public float moveSpeed;
    public PDHitResult hitResult;
    public PDHeroKiller killer;
}

public sealed partial class SEBMonsterReflectionDamageHitEventBody : SEBServerEventBody
{
    public long monsterInstanceId;
    public int hp;
    public int damage;
    public int hpDamage;
    public PDAttacker attacker;
    public PDHeroKiller killer;
    /// <summary>
    /// Reflected and abnormal-state damage carry a time, while the plain hit message above has no
    /// such field of its own.
    /// </summary>
    public DateTime time;
}

public sealed partial class SEBMonsterHPRestorationEventBody : SEBServerEventBody
{
    public long monsterInstanceId;
    public int hp;
    public int restoredHP;
}

public sealed partial class SEBMonsterAbnormalStateHitEventBody : SEBServerEventBody
{
    public long monsterInstanceId;
    public int hp;
    /// <summary>
    /// Tells apart several states on one monster, so that the finished message can end the right
    /// one.
    /// </summary>
    public long abnormalStateInstanceId;
    public int damage;
    public int hpDamage;
    public PDAttacker attacker;
    public PDHeroKiller killer;
    public DateTime time;
}

public sealed partial class SEBMonsterAbnormalStateFinishedEventBody : SEBServerEventBody
{
    public long monsterInstanceId;
    /// <summary>
    /// If these three values were ignored, the monster would keep the limit and speed it had under
    /// the state.
    /// </summary>
    public int maxHP;
    public int hp;
    public float moveSpeed;
    public long abnormalStateInstanceId;
}

/// <summary>A kill that counts for the player's hero and its quests.</summary>
public sealed partial class SEBMonsterKillEventBody : SEBServerEventBody
{
    /// <summary>
    /// Use this day and not the client's clock: a kill just before midnight can arrive after it and
    /// would then count for the wrong day.
    /// </summary>
    public DateTime date; // the day it counts for
    public int monsterId;
    public bool isBoss;
}

// The boss of a continent

public sealed partial class SEBContinentBossMonsterSpawnedEventBody : SEBServerEventBody
{
    public int continentId;
}

public sealed partial class SEBContinentBossMonsterDeadEventBody : SEBServerEventBody
{
    public int continentId;
    /// <summary>
    /// Id and name come together, so the killer can be announced even when that hero isn't in
    /// sight.
    /// </summary>
    public int killerId;
    public string killerName;
}

// What monsters leave behind

public sealed partial class SEBMonsterDropEventBody : SEBServerEventBody
{
    public long monsterInstanceId;
    public PDDropObject dropObject;
}

/// <summary>Nobody picked it up in time.</summary>
public sealed partial class SEBDropObjectLifeEndEventBody : SEBServerEventBody
{
    /// <summary>
    /// The drop's own id, the number that the looted message below calls dropObjectId.
    /// </summary>
    public long id;
}

public sealed partial class SEBDropObjectLootedEventBody : SEBServerEventBody
{
    public long dropObjectId;
    /// <summary>
    /// Says who took the drop, not what it gave; the gain follows only for the player's hero, in
    /// the acquired message below.
    /// </summary>
    public int accountHeroId;
}

/// <summary>The player's hero picked something up.</summary>
public sealed partial class SEBDropObjectAcquiredEventBody : SEBServerEventBody
{
    public long gold;
    public long ownGold;
    public long accumulateGold;
    /// <summary>
    /// Test this and gear separately. Where only gold was picked up, both are null.
    /// </summary>
    public PDInventorySlot changedInventorySlot; // null: no slot changed
    public PDAccountHeroGearEx gear; // null: it was no gear
}
