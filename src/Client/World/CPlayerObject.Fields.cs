/*
 * Keeps a hero's state in public fields and properties that other code may read and write, and
 * overrides what CObject declares. Nothing here checks a value or reacts to a change, so whoever
 * writes one must keep the related ones in step. The overrides go to NotBuilt and pass it none of
 * their arguments.
 */
using System.Numerics;

namespace Zererizoz.Client;

/// <summary>A hero in the scene, the player's own or another's.</summary>
public partial class CPlayerObject : CObject
{
    public int Id { get; set; }
    public int m_nCharId;
    public int m_nWeaponIdx;
    public bool m_bPlayer;
    public bool m_bCC;
    public SceneObject m_trnfSkinCharacter;
    public SceneObject m_trnfSkin;
    public PlayerControl m_playerControl;
    public AccountHero m_accountHero;
    public SceneObject m_trnfHUD;
    public SceneObject m_trnfDebuffEffect;
    public SceneObject m_trnfMiddleFX;
    public Vector3 m_vcRivivePosition;
    public HeroSkill m_skillSummon;
    public Vector3 m_vcTargetPosition;
    public GameUI m_gameUI;
    public bool m_bPredictableTarget;
    public bool IsInFlyingLiftSequence { get; set; }
    public SwitchEquipment m_switchEquipment;
    public string m_strPrevWeaponName;
    public string m_strPrevShieldName;
    /// <summary>
    /// Starts as the zero vector, not (1, 1, 1), so it must be written before it can serve as a
    /// scale.
    /// </summary>
    public Vector3 m_vecOriginScale;
    public bool m_bIsAttackByHero;
    public int m_nAttackerId;
    public int SkillId { get; set; }
    /// <summary>
    /// No list is made here: this one and the next are null until someone assigns them, and an Add
    /// before that throws.
    /// </summary>
    public List<SEBMonsterHitEventBody> SkillReceivedBodyList { get; set; }
    public List<SEBHeroHitEventBody> SkillReceivedPlayerBodyList { get; set; }
    /// <summary>
    /// Holds a single hit, null at first; the next assignment replaces it.
    /// </summary>
    public SEBMonsterHitEventBody AttackReceiveBody { get; set; }
    public SEBHeroHitEventBody AttackReceiveHeroHitBody { get; set; }
    public int SkillCount { get; set; }
    public bool m_bAttackBuff;
    public bool m_bDefenceBuff;
    public bool m_bCriticalBuff;
    public bool m_bAttackBuff2;
    public bool m_bCriticalBuff2;
    public bool m_bRecoveryIncreaseBuff;
    /// <summary>
    /// Null until a routine is stored, so check before using it.
    /// </summary>
    public Routine resetCCRoutine;
    public float m_flCC;
    public SceneObject m_trnfDurationEffect1;
    public SceneObject m_trnfDurationEffect2;
    public int ContinuousKillCount { get; set; }
    public int m_nLastHP;
    public SceneObject BuffEffectPosition { get; set; }

    public override void PlayDeadSound() => NotBuilt();
    public override void UpdateSkill(float fRotationY, int nSkillId, Vector3 targetPosition) => NotBuilt();
    public override void RemoveObject() => NotBuilt();
    public override void AddDamage(int nDmg, int nCharIdx, int nWeaponIdx) => NotBuilt();
    public override void AddHp(int nHeal) => NotBuilt();
    public override void AddSkillDamage(int nDmg) => NotBuilt();
    public override void AddAbnormalState(AbnormalState abnormalState, long lnAbnormalStateInstanceId, int nSkillLevel, int nSkillId, int attackerId) => NotBuilt();
    public override void RemoveAbnormalState(long lnAbnormalStateInstanceId, object body) => NotBuilt();
    public override void SetPositionByForce(Vector3 position, float fRotationY) => NotBuilt();
    /// <summary>
    /// The answer comes from NotBuilt&lt;bool&gt;, and position plays no part in it.
    /// </summary>
    public override bool SetDestination(Vector3 position) => NotBuilt<bool>();
}
