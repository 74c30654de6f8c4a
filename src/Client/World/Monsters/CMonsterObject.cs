using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// A monster in the scene. The server gives each of them to one client, which moves it and reports its steps; all others
/// follow. What it does to heroes comes from the server for everybody, and is seen when its blow lands.
/// </summary>
public partial class CMonsterObject : CObject
{
    /// <summary>What is known of it here. It has one before it has an object.</summary>
    public Mob Record { get; set; }

    public Monster Kind { get; set; }

    /// <summary>2 for the boss of a mode.</summary>
    public int MonsterType { get; set; } = 1;

    /// <summary>The player's own hero.</summary>
    public SceneObject Owner { get; private set; }

    /// <summary>Whom it chases and strikes.</summary>
    public SceneObject Target { get; protected set; }

    protected InGameController Scene;
    Vector3 lastPosition;

    public long InstanceId { get; set; }
    public bool isBoss => MonsterType == 2;

    // --- The names by which others know some of it ---

    public Mob m_mob { get => Record; set => Record = value; }
    public Mob MobData { get => Record; set => Record = value; }
    public Monster m_monster { get => Kind; set => Kind = value; }
    public int m_nType { get => MonsterType; set => MonsterType = value; }
    public SceneObject m_trnfOwner => Owner;
    public SceneObject m_trnfTarget { get => Target; set => Target = value; }
    public Ownership m_ownerShip { get => Ownership; set => Ownership = value; }
    public float m_fmoveTime => ReportedAt;
    public bool m_bCC { get => IsStunned; set => IsStunned = value; }
    public bool m_bAttack { get => Strikes; set => Strikes = value; }
    public Vector3 m_vcTargetPosition => TargetPosition;
    public int m_nSkillId { get => SkillId; set => SkillId = value; }
    public bool m_bUseSkill { get => UsesSkill; set => UsesSkill = value; }

    // --- Its life ---

    public void SetMonsterType(int type) => MonsterType = type;

    protected override void Wake() => Scene = InGameController.Inst;

    /// <param name="spawnedPosition">where the monster belongs. The origin stands for the place where it is.</param>
    public void Init(Mob mob, Vector3 spawnedPosition, float spawnedRotationY)
    {
        (Record, InstanceId, Kind) = (mob, mob.InstanceId, Config.MonsterList.Find(mob.MonsterId));
        if (Kind != null) Object.LocalScale *= Kind.Scale;
        homePosition = spawnedPosition == default ? Position : spawnedPosition;
        homeRotationY = spawnedRotationY;
        FetchParts();
        SetUpWalk();
        HpText = Find<Text>("HpText");
        if (HpText != null) HpText.Content = $"{mob.Hp}/{mob.MaxHP}";
        if (IsFieldBoss) Log.Info($"MonsterObject Start {InstanceId} {mob.InstanceType}");
        if (Scene.OwnershipOf(InstanceId) is not { } change) return;
        Scene.ReceiveMonsterOwnershipChangeEvent(change);
        if (Ownership == Ownership.Target) Report();
    }

    protected override void Start()
    {
        base.Start();
        startPosition = Position;
        FindOwner();
        if (IsFieldBoss) Run(ChangeTargets);
    }

    void FindOwner()
    {
        var hero = Owner == null ? Scene?.FindHero(Scene.PlayerId) : null;
        if (hero == null) return;
        Owner = hero.Object;
        if (Target == null) Target = Owner;
    }

    protected override void Frame()
    {
        if (Object.Tag != "Mob" || Kind == null || IsStunned) return;
        bool hasMoved = Vector3.DistanceSquared(Position, lastPosition) >= 1e-10f;
        Running = hasMoved;
        State = hasMoved ? ActorState.Move : ActorState.Idle;
        if (Ownership == Ownership.Target) Chase();
        else if (Ownership == Ownership.Controller) Return();
        PlayNextAttack();
        lastPosition = Position;
    }

    // --- The record ---

    public override void AddDamage(int damage, int baseClass, int weaponIndex) { }

    public override void AddHp(int amount) => Record.UpdateHp(Record.Hp + amount);

    public override void AddSkillDamage(int damage)
    {
        if (Record != null) Record.Hp -= damage;
    }

    // --- Effects and sounds ---

    protected InGame View => Scene.View;

    void PlaySound(string name, float volume)
    {
        if (IsHeard) SoundController.Instance.PlayMonsterSoundFalloff(name, Position, volume);
    }

    string SoundOf(string act) => $"sound_mon_{Kind.MonsterCharacterId:0000}_{act}";
}
