using System.Numerics;

namespace Zererizoz.Client;

public enum ActorState { Idle, Move, Attack }

/// <summary>A character in the world: a hero or a monster.</summary>
public abstract partial class CObject : Behaviour
{
    /// <summary>Raised each time somebody sets <see cref="Running"/>, also to what it was.</summary>
    public readonly Signal<bool> OnMoveStateChanged = new();

    public Animator Animator { get; protected set; }
    public NavigationAgent Agent { get; private set; }
    public ActorState State { get; protected set; }
    public Text HpText { get; protected set; }

    /// <summary>Only heroes keep it; a monster that has died is no more.</summary>
    protected bool IsFallen { get; set; }

    /// <summary>As the server last said.</summary>
    public int LastHp { get; set; }

    public List<AbnormalStateInstance> AbnormalStates { get; } = [];

    // --- The names by which others know them ---

    public Animator m_ani => Animator;
    public NavigationAgent m_nav => Agent;
    public ActorState m_state { get => State; set => State = value; }
    public Text m_hpText => HpText;
    public bool m_bDead { get => IsFallen; set => IsFallen = value; }
    public int m_nLastHP { get => LastHp; set => LastHp = value; }
    public List<AbnormalStateInstance> m_listAbnormalState => AbnormalStates;
    public SceneObject m_trnfDebuffEffect => DebuffEffect;

    // --- Moving ---

    protected override void Start()
    {
        FetchParts();
        HpText = Find<Text>("HpText");
    }

    protected void FetchParts()
    {
        if (Animator == null) Animator = Get<Animator>();
        if (Agent == null) Agent = Get<NavigationAgent>();
    }

    /// <summary>Whoever walked to a place that the server named stands still on arriving there.</summary>
    protected override void Frame()
    {
        if (State != ActorState.Move || Agent.Velocity != default) return;
        if (Animator == null || Animator.State().Tag is not ("Move" or "Ride")) return;
        Running = false;
        State = ActorState.Idle;
    }

    public bool Running
    {
        get => Animator != null && Animator.GetBool("run");
        set
        {
            FetchParts();
            if (Animator == null) return;
            Animator.Set("run", value);
            OnMoveStateChanged.Raise(value);
        }
    }

    /// <summary>Walks to a position that the server named.</summary>
    public void UpdatePosition(Vector3 position)
    {
        if (IsDestroyed) return;
        FetchParts();
        if (State != ActorState.Move && Vector3.DistanceSquared(Position, position) >= 1e-10f)
        {
            Running = true;
            State = ActorState.Move;
        }
        Agent.SetDestination(position);
    }

    /// <param name="attackNo">0 to 3; others only turn the character and end its run.</param>
    public void UpdateAttack(int attackNo, float rotationY)
    {
        State = ActorState.Attack;
        TurnTo(rotationY);
        FetchParts();
        if (Animator == null) return;
        Animator.Set("run", false);
        if (attackNo is >= 0 and <= 3) Animator.Fire($"attack{attackNo + 1}");
    }

    /// <summary>Turns about the vertical axis alone.</summary>
    protected void TurnTo(float yaw) => Object.Angles = Object.Angles with { Y = yaw };

    public void Face(Vector3 point)
    {
        point.Y = Position.Y;
        if (point != Position) Object.LookAt(point);
    }

    /// <summary>Where blows are seen to land.</summary>
    public Vector3 HitPoint => Find("pos_damage") is var chest && chest != null ? chest.Position : Position;

    /// <summary>Nothing is heard behind the loading screen.</summary>
    protected static bool IsHeard => Ui != null && Ui.LoadingCtrl != null && !Ui.LoadingCtrl.IsLoadingActiveSelf;

    public abstract void PlayDeadSound();
    public abstract void UpdateSkill(float rotationY, int skillId, Vector3 targetPosition);
    public abstract void RemoveObject();
    public abstract void AddDamage(int damage, int baseClass, int weaponIndex);
    public abstract void AddHp(int amount);
    public abstract void AddSkillDamage(int damage);
    public abstract void AddAbnormalState(AbnormalState abnormalState, long abnormalStateInstanceId, int skillLevel, int skillId, int attackerId);
    public abstract void RemoveAbnormalState(long abnormalStateInstanceId, object body);
    public abstract void SetPositionByForce(Vector3 position, float rotationY);
    public abstract bool SetDestination(Vector3 position);
}
