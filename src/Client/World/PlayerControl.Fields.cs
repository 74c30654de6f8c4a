using System.Numerics;

namespace Zererizoz.Client;

/// <summary>What moves the player's own hero: joystick, buttons and every automatic mode.</summary>
public partial class PlayerControl : Behaviour
{
    Character m_character;
    CPlayerObject m_playerObject;
    InGame m_inGame;
    GameUI m_gameUI;
    NavigationAgent m_nav;
    Animator m_ani;

    CJoyStick joystick;
    Toggle m_toggleAuto;

    // --- The target: a monster or a hero ---

    public SceneObject m_trnfTarget;
    public CMonsterObject m_monsterObject;
    public CPlayerObject m_targetPlayer;
    bool m_bOpenTargetHp; // its panel is shown

    // --- Attacks and skills ---

    public int CastingSkillIndex { get; set; }
    public bool m_bAttackButton; // an attack that began with a button is under way
    public bool m_bAutoSkill = true, m_bAutoAttack = true; // the current one didn't begin with a button
    public bool m_bUseSkill;
    bool m_bAttack;
    int m_nRsvSkillIdx = -1; // cast as soon as the hero is near enough

    // --- Automatic modes ---

    public bool m_bAuto, m_bAutoMove;
    int m_nAutoSkillIdx = -1;
    int m_nUltimateBuffSkillIdx;
    public Vector3 m_vcStartAutoBattlePosition;

    public bool IsRidingSequence { get; set; }
    public bool IsFlyingSequence { get; set; }
    public bool IsFlyCasting { get; set; }

    /// <summary>Automatic battle goes on after the player's interruption.</summary>
    bool m_bAutoBattle
    {
        get => m_character.Pursuit.Goal == Goal.Battle;
        set => m_character.Follow(Goal.Battle, value);
    }

    /// <summary>What the hero was after when he died.</summary>
    Goal goalBeforeDead;

    public bool IsAutoBeforeDead => goalBeforeDead == Goal.Battle;
    public bool IsAutoQuestBeforeDead => goalBeforeDead == Goal.MainQuest;
    public bool IsAutoDailyQuestBeforeDead => goalBeforeDead == Goal.DailyQuest;
    public bool IsAutoSuppressionQuestBeforeDead => goalBeforeDead == Goal.SuppressionQuest;

    public bool m_bInDigging, m_bInCollecting;

    public bool IsAutoAttack => m_bAuto;
    public bool IsAutoMove => m_bAutoMove;
}
