using System.Numerics;

namespace Zererizoz.Client;

/// <summary>A monster that is in the scene, whether or not it is shown. What its whole kind has stands in <see cref="Monster"/>.</summary>
public sealed class Mob(PDMonsterInstance monsterInstance)
{
    /// <summary>From so far away a monster's object may be made, squared.</summary>
    const float VisibleDistance = 1600;

    int hp = monsterInstance.hp;

    public long InstanceId { get; set; } = monsterInstance.instanceId;
    public int InstanceType { get; set; } = monsterInstance.instanceType; // a MonsterInstanceType
    public int MonsterId { get; set; } = monsterInstance.monsterId;
    public int MonsterCharacterId { get; set; } = monsterInstance.monsterCharacterId; // its model
    public string Name { get; set; } = Config.Dic[monsterInstance.nameKey];
    public int Level { get; set; } = monsterInstance.level;
    public int MaxHP { get; set; } = monsterInstance.maxHP;
    public int HpBar { get; set; } = monsterInstance.hp; // as bars show it: see MoveBar
    public int HpRecovery { get; set; } = monsterInstance.hpRecovery;
    public float AttackRange { get; set; } = monsterInstance.attackRange;
    public float AttackSpeed { get; set; } = monsterInstance.attackSpeed;
    public float HitRange { get; set; } = monsterInstance.hitRange;
    public float MoveSpeed { get; set; } = monsterInstance.moveSpeed;
    public float VisibilityDistance { get; set; } = monsterInstance.visibilityDistance;
    public float Scale { get; set; } = monsterInstance.scale;
    public int MonsterSkillId { get; set; } = monsterInstance.skillId;
    public Vector3 Position { get; set; } = monsterInstance.position;
    public float RotationY { get; set; } = monsterInstance.rotationY;
    public Vector3 SpawnedPosition { get; } = monsterInstance.spawnedPosition;
    public float SpawnedRotationY { get; } = monsterInstance.spawnedRotationY;

    /// <summary>Its last wound has been seen, or would have been. What it leaves behind appears then.</summary>
    public bool HasFallen { get; set; }

    /// <summary>How many of its story's moments the hero has heard in this fight. Those before he came back to it have passed.</summary>
    public int MomentsHeard { get; set; } = GreatFoe.MomentsReached(monsterInstance.monsterId, monsterInstance.hp, monsterInstance.maxHP);

    /// <summary>What the hero has last done right in the last of them; null for nothing yet.</summary>
    public FoeAnswer Answer { get; set; }

    /// <summary>So long the hero has for it, in real time: the server doesn't wait for a game that hangs.</summary>
    public float AsksUntil { get; set; }

    public bool Asks => Answer is not { Part: 0 } && Clock.RealNow < AsksUntil;

    /// <summary>What hits leave of it: it can only be set lower.</summary>
    public int Hp
    {
        get => hp;
        set => hp = Math.Min(hp, value);
    }

    /// <summary>The server has told its HP.</summary>
    public void UpdateHp(int newHp) => hp = newHp;

    /// <inheritdoc cref="AccountHero.MoveBar"/>
    public void MoveBar(int change) => HpBar = Math.Max(HpBar + change, Hp);

    public void UpdatePosition(Vector3 position, float rotationY) => (Position, RotationY) = (position, rotationY);

    public bool CanCreateUser(Vector3 position) => Vector3.DistanceSquared(position, Position) < VisibleDistance;
}
