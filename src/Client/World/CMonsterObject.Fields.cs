/*
 * Holds the state of a monster that other classes may read and set, and overrides what CObject
 * leaves abstract. Init fills the mob, its instance number, its monster entry and the spawn
 * values. The overrides only call NotBuilt, so none of them changes these fields itself.
 */
using System.Numerics;

namespace Zererizoz.Client;

/// <summary>A monster in the scene.</summary>
public partial class CMonsterObject : CObject
{
    public bool m_bOverAttackInfo;
    public float m_fReturnTime;
    public Vector3 m_vcPreUpdatePos;
    /// <summary>
    /// Copied from the mob in Init; assigning m_mob alone doesn't update it.
    /// </summary>
    public long InstanceId { get; set; }
    public Vector3 m_vc3OriginPos;
    public int m_nOwner;
    public int m_nSkillId;
    public int CastingSkillIndex { get; set; }
    public int SkillCount { get; set; }
    public SceneObject m_trnfOwner;
    public SceneObject m_trnfTarget;
    /// <summary>
    /// Hides CObject's property of this name, so it is separate from DebuffEffect.
    /// </summary>
    public SceneObject m_trnfDebuffEffect;
    public SceneObject m_trnfDamagePos;
    public SceneObject m_trnfHitEffect;
    public GameUI _gameUI;
    public int m_nType;
    public bool m_bUseSkill;
    public float m_fmoveTime;
    public float m_fHitEffectValue;
    public InGameController m_inGameController;
    public bool m_bAttack;
    public bool m_bBulletAttack;
    public bool m_bCC;
    public Mob m_mob;
    public Mob MobData => m_mob;
    /// <summary>
    /// Null when the list has no entry for the mob's MonsterId; Init allows for that.
    /// </summary>
    public Monster m_monster;
    public PlayerLocation m_location;
    public bool m_bInAttack;
    /// <summary>
    /// Null until somebody assigns a list.
    /// </summary>
    public List<SEBHeroHitEventBody> AttackReceiveBodyList { get; set; }
    public Vector3 m_vcTargetPosition;
    public Vector3 m_vcSpawnedPosition;
    public float m_fSpawnedRotationY;
    public bool m_bSearchDeley;
    public float m_fBossTargetingInterval;
    public Routine saveRoutine;
    /// <summary>
    /// Hides CObject's property of this name: a write through a CMonsterObject doesn't reach
    /// LastHp.
    /// </summary>
    public int m_nLastHP;

    public override void PlayDeadSound() => NotBuilt();
    public override void UpdateSkill(float fRotationY, int nSkillId, Vector3 targetPosition) => NotBuilt();
    public override void RemoveObject() => NotBuilt();
    public override void AddDamage(int nDmg, int nCharIdx, int nWeaponIdx) => NotBuilt();
    public override void AddHp(int nHeal) => NotBuilt();
    public override void AddSkillDamage(int nDmg) => NotBuilt();
    public override void AddAbnormalState(AbnormalState abnormalState, long lnAbnormalStateInstanceId, int nSkillLevel, int nSkillId, int attackerId) => NotBuilt();
    public override void RemoveAbnormalState(long lnAbnormalStateInstanceId, object body) => NotBuilt();
    public override void SetPositionByForce(Vector3 position, float fRotationY) => NotBuilt();
    public override bool SetDestination(Vector3 position) => NotBuilt<bool>();
}
