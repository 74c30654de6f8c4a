using System.Numerics;

namespace Zererizoz.Client;

/// <summary>A hero in the scene, the player's own or another's.</summary>
public partial class CPlayerObject : CObject
{
    public int Id { get; set; }
    public int m_nCharId; // the base class, 1 to 4
    public int m_nWeaponIdx;
    public bool m_bPlayer;
    public bool m_bCC;
    [Child("Skin", Optional = true)] public SceneObject m_trnfSkin;
    [Child("Skin/Character", Optional = true)] public SceneObject m_trnfSkinCharacter;
    [Child("Skin/Character/Bip01/Bip01 Pelvis/pos_middleFX", Optional = true)] public SceneObject m_trnfMiddleFX;
    public PlayerControl m_playerControl; // none for other heroes
    public AccountHero m_accountHero;
    public Vector3 m_vcRivivePosition; // where the hero last died
    public HeroSkill m_skillSummon;
    public Vector3 m_vcTargetPosition;
    public bool m_bPredictableTarget = true;
    public CPetObject m_petObject;
    public CVehicleObject m_vehicleObject;
    public CCollectorObject m_collectObject;
    public SwitchEquipment m_switchEquipment;
    public string m_strPrevWeaponName = "";
    public string m_strPrevShieldName = "";
    public Vector3 m_vecOriginScale = Vector3.One;
    public bool m_bIsAttackByHero;
    public int m_nAttackerId;
    public int SkillId { get; set; }
    public List<SEBMonsterHitEventBody> SkillReceivedBodyList { get; } = [];
    public List<SEBHeroHitEventBody> SkillReceivedPlayerBodyList { get; } = [];
    public SEBMonsterHitEventBody AttackReceiveBody { get; set; }
    public SEBHeroHitEventBody AttackReceiveHeroHitBody { get; set; }
    public int SkillCount { get; set; }
    public bool m_bAttackBuff;
    public bool m_bDefenceBuff;
    public bool m_bCriticalBuff;
    public bool m_bAttackBuff2;
    public bool m_bCriticalBuff2;
    public bool m_bRecoveryIncreaseBuff;
    public Routine resetCCRoutine;
    public float m_flCC;
    public readonly Dictionary<string, SceneObject> m_trnfDurationEffect = [];
    public SceneObject m_trnfDurationEffect1;
    public SceneObject m_trnfDurationEffect2;
    public int ContinuousKillCount { get; set; }
    public SceneObject BuffEffectPosition { get; set; }

    public bool bCC => m_bCC;
    public int CharacterId => m_nCharId;
    public int WeaponIndex { get => m_nWeaponIdx; set => m_nWeaponIdx = value; }
    public AccountHero AccountHeroData => m_accountHero;
    public HeroSkill SummonSkill { get => m_skillSummon; set => m_skillSummon = value; }
    public PlayerControl playerControl => m_playerControl;
    public Vector3 TargetPosition => m_vcTargetPosition;
    public bool PredictableTarget { get => m_bPredictableTarget; set => m_bPredictableTarget = value; }
    public SceneObject SkinCharacter => m_trnfSkinCharacter;
    public SceneObject SkinTransform => m_trnfSkin;
}
