using System.Numerics;

namespace Zererizoz.Client;

/// <summary>A hero in the scene, the player's own or another's.</summary>
public partial class CPlayerObject : CObject
{
    public int Id { get; set; }
    public AccountHero AccountHeroData { get; private set; }

    /// <summary>The player steers him.</summary>
    public bool IsOwn { get; set; }

    /// <summary>Null for other heroes.</summary>
    public PlayerControl Control { get; private set; }

    /// <summary>1 to 4, also for those of an advanced class.</summary>
    public int BaseClass { get; private set; }

    public bool IsStunned { get; set; }
    public bool IsAttackedByHero { get; set; }
    public int AttackerId { get; set; }
    public Vector3 m_vcRivivePosition; // where the hero last died
    public int ContinuousKillCount { get; set; }

    // --- His body, and what he has with him ---

    [Child("Skin", Optional = true)] public SceneObject SkinTransform { get; private set; }
    [Child("Skin/Character", Optional = true)] public SceneObject SkinCharacter { get; private set; }
    [Child("Skin/Character/Bip01/Bip01 Pelvis/pos_middleFX", Optional = true)] public SceneObject m_trnfMiddleFX;
    public Vector3 m_vecOriginScale = Vector3.One;
    public SwitchEquipment Dresser { get; private set; }
    public int WeaponIndex { get; set; }
    public CPetObject Pet { get; private set; }
    public CVehicleObject Vehicle { get; private set; }

    /// <summary>Borne in the mine.</summary>
    public CCollectorObject Tool { get; private set; }

    // --- Blows and skills ---

    public HeroSkill SummonSkill { get; set; }
    public Vector3 TargetPosition { get; private set; }
    public bool PredictableTarget { get; set; } = true;
    public int SkillId { get; set; }
    public int SkillCount { get; set; }
    public List<SEBMonsterHitEventBody> SkillReceivedBodyList { get; } = [];
    public List<SEBHeroHitEventBody> SkillReceivedPlayerBodyList { get; } = [];
    public SEBMonsterHitEventBody AttackReceiveBody { get; set; }
    public SEBHeroHitEventBody AttackReceiveHeroHitBody { get; set; }

    // --- What is done to him, and seen ---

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
    public SceneObject BuffEffectPosition { get; set; }
    public string m_strPrevWeaponName = "";
    public string m_strPrevShieldName = "";

    // --- The names by which others know some of it ---

    public AccountHero m_accountHero => AccountHeroData;
    public bool m_bPlayer { get => IsOwn; set => IsOwn = value; }
    public PlayerControl m_playerControl => Control;
    public PlayerControl playerControl => Control;
    public int m_nCharId => BaseClass;
    public int CharacterId => BaseClass;
    public bool m_bCC { get => IsStunned; set => IsStunned = value; }
    public bool bCC => IsStunned;
    public bool m_bIsAttackByHero { get => IsAttackedByHero; set => IsAttackedByHero = value; }
    public int m_nAttackerId { get => AttackerId; set => AttackerId = value; }
    public SceneObject m_trnfSkin => SkinTransform;
    public SceneObject m_trnfSkinCharacter => SkinCharacter;
    public SwitchEquipment m_switchEquipment => Dresser;
    public int m_nWeaponIdx { get => WeaponIndex; set => WeaponIndex = value; }
    public CPetObject m_petObject => Pet;
    public CVehicleObject m_vehicleObject => Vehicle;
    public CCollectorObject m_collectObject => Tool;
    public HeroSkill m_skillSummon { get => SummonSkill; set => SummonSkill = value; }
    public Vector3 m_vcTargetPosition => TargetPosition;
    public bool m_bPredictableTarget { get => PredictableTarget; set => PredictableTarget = value; }
}
