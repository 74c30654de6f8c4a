/*
 * Describes blows and what comes of them: who struck, who was struck, what the hit did and which
 * states are in force. Attackers, killers and hit targets are three separate families, each an
 * abstract base with one subclass for heroes and one for monsters. The Kind attribute on a
 * subclass bears a number that its base declares, so a new subclass needs a number of its own
 * within the family. A PDHitResult holds its attacker by the base type, and a reader has to look
 * at the actual subclass to learn who it was.
 */
namespace Zererizoz.Protocol;

/// <summary>Who struck.</summary>
[KindTagged]
public abstract partial class PDAttacker : PDPacketData
{
    /// <summary>
    /// Numbers count within one family only: 1 is a hero here and in the other two, but each base
    /// declares its own.
    /// </summary>
    public const int kType_Hero = 1;
    public const int kType_Monster = 2;
}

[Kind(kType_Hero)]
public sealed partial class PDHeroAttacker : PDAttacker
{
    public int accountHeroId;
    public string name;
}

[Kind(kType_Monster)]
public sealed partial class PDMonsterAttacker : PDAttacker
{
    /// <summary>
    /// One monster in the world, not its kind.
    /// </summary>
    public long monsterInstanceId;
}

/// <summary>Who struck the last blow.</summary>
[KindTagged]
public abstract partial class PDKiller : PDPacketData
{
    public const int kType_Hero = 1;
    public const int kType_Monster = 2;
}

[Kind(kType_Hero)]
public sealed partial class PDHeroKiller : PDKiller
{
    public int accountHeroId;
    public string name;

    /// <summary>
    /// Has to be written out, because the constructor below takes away the implicit one, and
    /// without it new PDHeroKiller() with no arguments wouldn't compile.
    /// </summary>
    public PDHeroKiller() { }

    public PDHeroKiller(int accountHeroId, string name)
    {
        this.accountHeroId = accountHeroId;
        this.name = name;
    }
}

[Kind(kType_Monster)]
public sealed partial class PDMonsterKiller : PDKiller
{
    /// <summary>
    /// The one monster that struck; monsterId below is its kind, which many instances may share.
    /// </summary>
    public long instanceId;
    public int monsterId;

    public PDMonsterKiller() { }

    public PDMonsterKiller(long instanceId, int monsterId)
    {
        this.instanceId = instanceId;
        this.monsterId = monsterId;
    }
}

/// <summary>One of those whom a skill struck, and where it stood. The client makes these.</summary>
[KindTagged]
public abstract partial class PDHitTarget : PDPacketData
{
    public const int kType_Hero = 1;
    public const int kType_Monster = 2;

    /// <summary>
    /// Stands in the base, with the rotation, so that it can be read without knowing whether a hero
    /// or a monster was struck.
    /// </summary>
    public PDVector3 position;
    public float rotationY;
}

[Kind(kType_Hero)]
public sealed partial class PDHeroHitTarget : PDHitTarget
{
    public int accountHeroId;
}

[Kind(kType_Monster)]
public sealed partial class PDMonsterHitTarget : PDHitTarget
{
    public long monsterInstanceId;
}

/// <summary>What one hit did.</summary>
public sealed partial class PDHitResult : PDPacketData
{
    public PDAttacker attacker;
    public int skillId;
    public int skillLevel;
    public bool isDodged;
    public bool isCritical;
    public bool isBlocked;
    public int damage;
    public int hpDamage;
    public int addedDamage;
    public int absorbedHP;
    public int reflectedDamage;
    /// <summary>
    /// One occurrence of a state, as in PDAbnormalStateEffect.instanceId, while abnormalStateId is
    /// its kind.
    /// </summary>
    public long abnormalStateInstanceId;
    public int abnormalStateId;
    /// <summary>
    /// Names occurrences rather than kinds, so that of two effects of one kind a single one can be
    /// taken away.
    /// </summary>
    public long[] removedAbnormalStateEffects; // instance ids
    /// <summary>
    /// A DateTime, which carries no offset, unlike the DateTimeOffset of the battlefield records;
    /// mind the zone when comparing the two.
    /// </summary>
    public DateTime time;
    public int hitCount;
    public PDVector3 position;
    public float rotationY;
}

/// <summary>A buff or debuff in force on a hero or a monster.</summary>
public sealed partial class PDAbnormalStateEffect : PDPacketData
{
    public long instanceId;
    public int abnormalStateId;
    public int skillId; // the skill that caused it
    public int skillLevel;
}
