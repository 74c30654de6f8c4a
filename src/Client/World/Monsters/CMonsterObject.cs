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

    protected InGameController m_inGameController;
    Vector3 m_vcPreUpdatePos;

    public long InstanceId { get; set; }
    public Mob MobData => m_mob;
    public bool isBoss => m_nType == 2;

    public void SetMonsterType(int nType) => m_nType = nType;

    protected override void Wake() => m_inGameController = InGameController.Inst;

    /// <param name="spawnedPosition">where the monster belongs. The origin stands for the place where it is.</param>
    public void Init(Mob mob, Vector3 spawnedPosition, float fSpawnedRotationY)
    {
        (m_mob, InstanceId, m_monster) = (mob, mob.InstanceId, Config.MonsterList.Find(mob.MonsterId));
        if (m_monster != null) Object.LocalScale *= m_monster.Scale;
        m_vcSpawnedPosition = spawnedPosition == default ? Position : spawnedPosition;
        m_fSpawnedRotationY = fSpawnedRotationY;
        FetchParts();
        SetUpWalk();
        m_hpText = Find<Text>("HpText");
        if (m_hpText != null) m_hpText.Content = $"{mob.Hp}/{mob.MaxHP}";
        if (IsFieldBoss) Log.Info($"MonsterObject Start {InstanceId} {mob.InstanceType}");
        if (m_inGameController.OwnershipOf(InstanceId) is not { } change) return;
        m_inGameController.ReceiveMonsterOwnershipChangeEvent(change);
        if (m_ownerShip == Ownership.Target) Report();
    }

    protected override void Start()
    {
        base.Start();
        m_vc3OriginPos = Position;
        FindOwner();
        if (IsFieldBoss) Run(ChangeTargets);
    }

    void FindOwner()
    {
        var hero = m_trnfOwner == null ? m_inGameController?.FindHero(m_inGameController.PlayerId) : null;
        if (hero == null) return;
        m_trnfOwner = hero.Object;
        if (m_trnfTarget == null) m_trnfTarget = m_trnfOwner;
    }

    protected override void Frame()
    {
        if (Object.Tag != "Mob" || m_monster == null || m_bCC) return;
        bool hasMoved = Vector3.DistanceSquared(Position, m_vcPreUpdatePos) >= 1e-10f;
        Running = hasMoved;
        m_state = hasMoved ? ActorState.Move : ActorState.Idle;
        if (m_ownerShip == Ownership.Target) Chase();
        else if (m_ownerShip == Ownership.Controller) Return();
        PlayNextAttack();
        m_vcPreUpdatePos = Position;
    }

    // --- The record ---

    public override void AddDamage(int nDmg, int nCharIdx, int nWeaponIdx) { }

    public override void AddHp(int nHeal) => m_mob.UpdateHp(m_mob.Hp + nHeal);

    public override void AddSkillDamage(int nDmg)
    {
        if (m_mob != null) m_mob.Hp -= nDmg;
    }

    // --- Effects and sounds ---

    protected InGame View => m_inGameController.View;

    void PlaySound(string name, float volume)
    {
        if (IsHeard) SoundController.Instance.PlayMonsterSoundFalloff(name, Position, volume);
    }

    string SoundOf(string act) => $"sound_mon_{m_monster.MonsterCharacterId:0000}_{act}";
}
