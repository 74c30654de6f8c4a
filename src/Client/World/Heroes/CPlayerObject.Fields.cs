using System.Numerics;

namespace Zererizoz.Client;

/// <summary>A hero in the scene, the player's own or another's.</summary>
public partial class CPlayerObject : CObject
{
    public int Id { get; set; }

    /// <summary>What is known of him here. Others have one before they have an object.</summary>
    public AccountHero Record { get; private set; }

    /// <summary>The player steers him.</summary>
    public bool IsOwn { get; set; }

    /// <summary>Null for other heroes.</summary>
    public PlayerControl Control { get; private set; }

    /// <summary>1 to 4, also for those of an advanced class.</summary>
    public int BaseClass { get; private set; }

    public bool IsStunned { get; set; }
    public bool IsAttackedByHero { get; set; }
    public int AttackerId { get; set; }

    /// <summary>The hero who attacks him, if he is in sight.</summary>
    public SceneObject Attacker => InGameController.Inst.FindHero(AttackerId) is var hero && hero != null ? hero.Object : null;

    public int ContinuousKillCount { get; set; }

    /// <summary>Where he last died.</summary>
    public Vector3 FellAt { get; set; }

    // --- His body, and what he has with him ---

    /// <summary>All that is seen of him: his body, and what carries him through the air.</summary>
    [Child("Skin", Optional = true)] public SceneObject Skin { get; private set; }

    [Child("Skin/Character", Optional = true)] public SceneObject Body { get; private set; }
    [Child("Skin/Character/Bip01/Bip01 Pelvis/pos_middleFX", Optional = true)] public SceneObject Waist { get; private set; }
    public Vector3 OriginalScale { get; set; } = Vector3.One;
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

    public bool HasAttackBuff { get; set; }
    public bool HasDefenceBuff { get; set; }
    public bool HasCriticalBuff { get; set; }
    public bool HasUltimateAttackBuff { get; set; }
    public bool HasUltimateCriticalBuff { get; set; }
    public bool HasRecoveryBuff { get; set; }
    public Routine resetCCRoutine;
    public float StunSeconds { get; set; }

    /// <summary>By the effect's name. A second one of the same name has a key of its own.</summary>
    public Dictionary<string, SceneObject> LastingEffects { get; } = [];

    internal SceneObject BuffAura, SecondBuffAura;
    public SceneObject BuffEffectPosition { get; set; }

    /// <summary>The names of the effects with which his enchanted weapon and shield shine.</summary>
    public string WeaponShine { get; set; } = "";
    public string ShieldShine { get; set; } = "";

    // --- The names by which others know some of it ---

    public AccountHero m_accountHero => Record;
    public AccountHero AccountHeroData => Record;
    public bool m_bPlayer { get => IsOwn; set => IsOwn = value; }
    public PlayerControl m_playerControl => Control;
    public PlayerControl playerControl => Control;
    public int m_nCharId => BaseClass;
    public int CharacterId => BaseClass;
    public bool m_bCC { get => IsStunned; set => IsStunned = value; }
    public bool bCC => IsStunned;
    public bool m_bIsAttackByHero { get => IsAttackedByHero; set => IsAttackedByHero = value; }
    public int m_nAttackerId { get => AttackerId; set => AttackerId = value; }
    public Vector3 m_vcRivivePosition { get => FellAt; set => FellAt = value; }
    public SceneObject m_trnfSkin => Skin;
    public SceneObject SkinTransform => Skin;
    public SceneObject m_trnfSkinCharacter => Body;
    public SceneObject SkinCharacter => Body;
    public SceneObject m_trnfMiddleFX => Waist;
    public Vector3 m_vecOriginScale { get => OriginalScale; set => OriginalScale = value; }
    public SwitchEquipment m_switchEquipment => Dresser;
    public int m_nWeaponIdx { get => WeaponIndex; set => WeaponIndex = value; }
    public CPetObject m_petObject => Pet;
    public CVehicleObject m_vehicleObject => Vehicle;
    public CCollectorObject m_collectObject => Tool;
    public HeroSkill m_skillSummon { get => SummonSkill; set => SummonSkill = value; }
    public Vector3 m_vcTargetPosition => TargetPosition;
    public bool m_bPredictableTarget { get => PredictableTarget; set => PredictableTarget = value; }
    public bool m_bAttackBuff { get => HasAttackBuff; set => HasAttackBuff = value; }
    public bool m_bDefenceBuff { get => HasDefenceBuff; set => HasDefenceBuff = value; }
    public bool m_bCriticalBuff { get => HasCriticalBuff; set => HasCriticalBuff = value; }
    public bool m_bAttackBuff2 { get => HasUltimateAttackBuff; set => HasUltimateAttackBuff = value; }
    public bool m_bCriticalBuff2 { get => HasUltimateCriticalBuff; set => HasUltimateCriticalBuff = value; }
    public bool m_bRecoveryIncreaseBuff { get => HasRecoveryBuff; set => HasRecoveryBuff = value; }
    public float m_flCC { get => StunSeconds; set => StunSeconds = value; }
    public Dictionary<string, SceneObject> m_trnfDurationEffect => LastingEffects;
    public SceneObject m_trnfDurationEffect1 { get => BuffAura; set => BuffAura = value; }
    public SceneObject m_trnfDurationEffect2 { get => SecondBuffAura; set => SecondBuffAura = value; }
    public string m_strPrevWeaponName { get => WeaponShine; set => WeaponShine = value; }
    public string m_strPrevShieldName { get => ShieldShine; set => ShieldShine = value; }
}
