using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// What moves the player's own hero: joystick, buttons and every automatic mode, each in a file of its own. What he is doing is one value,
/// <see cref="Doing"/>; what he has been told to do is his <see cref="Errand"/>, and an <see cref="Activity"/> carries him on with it.
/// </summary>
public partial class PlayerControl : Behaviour
{
    /// <summary>All that he does at this moment: it decides what else he may begin.</summary>
    public Doing Doing { get; private set; }

    /// <summary>A blow or a skill that began with a button isn't over. Until then no other can begin so, and the stick rests.</summary>
    public bool ActsByHand { get => Doing.Has(Underway.Button) || IsSentToFoe; set => Doing = Doing.With(Underway.Button, value); }

    /// <summary>Neither a button nor a finger has set off the blow. The server is told so, and the same of a skill.</summary>
    public bool IsBlowAutomatic { get => !Doing.Has(Underway.BlowByHand); set => Doing = Doing.With(Underway.BlowByHand, !value); }
    public bool IsSkillAutomatic { get => !Doing.Has(Underway.SkillByHand); set => Doing = Doing.With(Underway.SkillByHand, !value); }

    public bool IsRidingSequence { get => Doing.Has(Underway.Ride); set => Doing = Doing.With(Underway.Ride, value); }
    public bool IsFlyingSequence { get => Doing.Has(Underway.Flight); set => Doing = Doing.With(Underway.Flight, value); }
    public bool IsFlyCasting { get => Doing.Has(Underway.FlyCast); set => Doing = Doing.With(Underway.FlyCast, value); }

    // --- The names by which others know the parts of it ---

    public bool m_bAuto => Doing.Fights;
    public bool IsAutoAttack => Doing.Fights;
    public bool m_bAutoMove => GoesHisWay;
    public bool IsAutoMove => GoesHisWay;
    public Vector3 m_vecAutoQuestPos => Hero.AutomovePosition;
    public bool m_bInDigging => Doing.Digs;
    public bool m_bInCollecting => Doing.Collects;
    public bool m_bUseSkill => Doing.UsesSkill;
    public bool m_bEntering => Doing.Has(Underway.Portal);
    public SceneObject m_trnfTarget => TargetObject;
    public CMonsterObject m_monsterObject => Target as CMonsterObject;
    public CPlayerObject m_targetPlayer => Target as CPlayerObject;
    public bool m_bOpenTargetHp => IsTargetShown;
    public bool m_bAttackButton { get => ActsByHand; set => ActsByHand = value; }
    public bool m_bAutoAttack { get => IsBlowAutomatic; set => IsBlowAutomatic = value; }
    public bool m_bAutoSkill { get => IsSkillAutomatic; set => IsSkillAutomatic = value; }
    public Vector3 m_vcStartAutoBattlePosition { get => BattleCenter; set => BattleCenter = value; }
    public Dictionary<int, LinkedPlaceEntranceInfo> m_linkedPlaceInfoDic => MissionsBehindPortals;

    // --- What he works with ---

    CPlayerObject figure;
    InGame view;
    NavigationAgent agent;
    Animator animator;

    CJoyStick joystick;
    Toggle autoToggle;

    // --- Attacks and skills ---

    public int CastingSkillIndex { get; set; }

    // --- Automatic modes ---

    int autoSkillSlot = -1;
    int ultimateBuff;

    /// <summary>Around it he looks for targets if he is to stay near. It is where he began, and moves on with him in a mode.</summary>
    public Vector3 BattleCenter { get; set; }

    /// <summary>Automatic battle goes on after the player's interruption.</summary>
    bool HasBattleErrand
    {
        get => Hero.Errand.Goal == Goal.Battle;
        set => Hero.Follow(Goal.Battle, value);
    }

    /// <summary>What the hero was at when he died, or what the player has chosen since.</summary>
    Errand errandBeforeDead;

    public bool IsAutoBeforeDead => errandBeforeDead.Goal == Goal.Battle;
    public bool IsAutoQuestBeforeDead => errandBeforeDead.Goal == Goal.MainQuest;
    public bool IsAutoDailyQuestBeforeDead => errandBeforeDead.Goal == Goal.DailyQuest;
    public bool IsAutoSuppressionQuestBeforeDead => errandBeforeDead.Goal == Goal.SuppressionQuest;
}
