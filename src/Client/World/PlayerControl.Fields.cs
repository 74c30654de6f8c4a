using System.Numerics;

namespace Zererizoz.Client;

/// <summary>What moves the player's own hero: joystick, buttons and every automatic mode.</summary>
public partial class PlayerControl : Behaviour
{
    public SceneObject m_trnfTarget;
    public CMonsterObject m_monsterObject;
    public CPlayerObject m_targetPlayer;
    public int m_nTargetDistance;
    public int m_nAutoBattleRangeType;
    public Vector3 m_vcStartAutoBattlePosition;
    public int CastingSkillIndex { get; set; }
    public bool m_bAutoBattle;
    public bool m_bAttackButton;
    public bool m_bAutoSkill;
    public bool m_bAutoAttack;
    public bool m_bIsDead;
    public bool m_bAuto;
    public bool m_bAutoMove;
    public bool m_bUseSkill;
    public bool m_bAttack;
    public bool m_bAutoFindTarget;
    public bool m_bTempMovable;
    public int m_nAutoSkillIdx;
    public int m_nRsvSkillIdx;
    public bool m_bOpenTargetHp;
    public SceneObject m_trnfChar;
    public float m_fmoveTime;
    public Character m_character;
    public CPlayerObject m_playerObject;
    public int m_location;
    public GameUI m_gameUI;
    public bool m_bInDigging;
    public int m_nMineralId;
    public SceneObject m_trnfMineral;
    public long m_lnMineralInstanceId;
    public bool m_bInCollecting;
    public int m_nMineralArrangeId;
    public bool IsRidingSequence { get; set; }
    public bool IsFlyingSequence { get; set; }
    public bool IsFlyCasting { get; set; }
    public bool IsAutoBeforeDead { get; set; }
    public bool IsAutoQuestBeforeDead { get; set; }
    public bool IsAutoDailyQuestBeforeDead { get; set; }
    public bool IsAutoSuppressionQuestBeforeDead { get; set; }
    public int m_nUltimateBuffSkillIdx;
    public int m_DirectionIdx;
    public Vector3 m_vecDirection;
    public bool m_bEntering;
    public Vector3 m_oldTargetPosition;
    public bool _isFirst;
    public int m_nForceMovePlaceId;
}
