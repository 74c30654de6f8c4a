using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// A monster in the scene. The server gives each of them to one client, which moves it and reports its steps; all others
/// follow. What it does to heroes comes from the server for everybody, and is seen when its blow lands.
/// </summary>
public partial class CMonsterObject : CObject
{
    public Mob m_mob;
    public Monster m_monster; // its kind
    public int m_nType = 1; // 2 for the boss of a mode

    /// <summary>The player's own hero.</summary>
    public SceneObject m_trnfOwner;

    /// <summary>Whom it chases and strikes.</summary>
    public SceneObject m_trnfTarget;

    protected InGameController Scene;
    Vector3 lastPosition;

    public long InstanceId { get; set; }
    public Mob MobData => m_mob;
    public bool isBoss => m_nType == 2;

    public void SetMonsterType(int type) => m_nType = type;

    protected override void Wake() => Scene = InGameController.Inst;

    /// <param name="spawnedPosition">where the monster belongs. The origin stands for the place where it is.</param>
    public void Init(Mob mob, Vector3 spawnedPosition, float spawnedRotationY)
    {
        (m_mob, InstanceId, m_monster) = (mob, mob.InstanceId, Config.MonsterList.Find(mob.MonsterId));
        if (m_monster != null) Object.LocalScale *= m_monster.Scale;
        homePosition = spawnedPosition == default ? Position : spawnedPosition;
        homeRotationY = spawnedRotationY;
        FetchParts();
        SetUpWalk();
        m_hpText = Find<Text>("HpText");
        if (m_hpText != null) m_hpText.Content = $"{mob.Hp}/{mob.MaxHP}";
        if (IsFieldBoss) Log.Info($"MonsterObject Start {InstanceId} {mob.InstanceType}");
        if (Scene.OwnershipOf(InstanceId) is not { } change) return;
        Scene.ReceiveMonsterOwnershipChangeEvent(change);
        if (m_ownerShip == Ownership.Target) Report();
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
        var hero = m_trnfOwner == null ? Scene?.FindHero(Scene.PlayerId) : null;
        if (hero == null) return;
        m_trnfOwner = hero.Object;
        if (m_trnfTarget == null) m_trnfTarget = m_trnfOwner;
    }

    protected override void Frame()
    {
        if (Object.Tag != "Mob" || m_monster == null || m_bCC) return;
        bool hasMoved = Vector3.DistanceSquared(Position, lastPosition) >= 1e-10f;
        Running = hasMoved;
        m_state = hasMoved ? ActorState.Move : ActorState.Idle;
        if (m_ownerShip == Ownership.Target) Chase();
        else if (m_ownerShip == Ownership.Controller) Return();
        PlayNextAttack();
        lastPosition = Position;
    }

    // --- The record ---

    public override void AddDamage(int damage, int baseClass, int weaponIndex) { }

    public override void AddHp(int amount) => m_mob.UpdateHp(m_mob.Hp + amount);

    public override void AddSkillDamage(int damage)
    {
        if (m_mob != null) m_mob.Hp -= damage;
    }

    // --- Effects and sounds ---

    protected InGame View => Scene.View;

    void PlaySound(string name, float volume)
    {
        if (IsHeard) SoundController.Instance.PlayMonsterSoundFalloff(name, Position, volume);
    }

    string SoundOf(string act) => $"sound_mon_{m_monster.MonsterCharacterId:0000}_{act}";
}
