using System.Numerics;

namespace Zererizoz.Client;

public enum ActorState { Idle, Move, Attack }

/// <summary>A character in the world: a hero or a monster.</summary>
public abstract partial class CObject : Behaviour
{
    /// <summary>Raised each time somebody sets <see cref="Running"/>, also to what it was.</summary>
    public readonly Signal<bool> OnMoveStateChanged = new();

    public Animator m_ani;
    public NavigationAgent m_nav;
    public ActorState m_state;
    public Text m_hpText;
    public bool m_bDead;
    public int m_nLastHP; // as the server last said
    public readonly List<AbnormalStateInstance> m_listAbnormalState = [];

    protected override void Start()
    {
        FetchParts();
        m_hpText = Find<Text>("HpText");
    }

    protected void FetchParts()
    {
        if (m_ani == null) m_ani = Get<Animator>();
        if (m_nav == null) m_nav = Get<NavigationAgent>();
    }

    /// <summary>Whoever walked to a place that the server named stands still on arriving there.</summary>
    protected override void Frame()
    {
        if (m_state != ActorState.Move || m_nav.Velocity != default) return;
        if (m_ani == null || m_ani.State().Tag is not ("Move" or "Ride")) return;
        Running = false;
        m_state = ActorState.Idle;
    }

    public bool Running
    {
        get => m_ani != null && m_ani.GetBool("run");
        set
        {
            FetchParts();
            if (m_ani == null) return;
            m_ani.Set("run", value);
            OnMoveStateChanged.Raise(value);
        }
    }

    /// <summary>Walks to a position that the server named.</summary>
    public void UpdatePosition(Vector3 position)
    {
        if (IsDestroyed) return;
        FetchParts();
        if (m_state != ActorState.Move && Vector3.DistanceSquared(Position, position) >= 1e-10f)
        {
            Running = true;
            m_state = ActorState.Move;
        }
        m_nav.SetDestination(position);
    }

    /// <param name="attackNo">0 to 3; others only turn the character and end its run.</param>
    public void UpdateAttack(int attackNo, float rotationY)
    {
        m_state = ActorState.Attack;
        TurnTo(rotationY);
        FetchParts();
        if (m_ani == null) return;
        m_ani.Set("run", false);
        if (attackNo is >= 0 and <= 3) m_ani.Fire($"attack{attackNo + 1}");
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
    protected static bool IsHeard => GameUI.Inst != null && GameUI.Inst.LoadingCtrl != null && !GameUI.Inst.LoadingCtrl.IsLoadingActiveSelf;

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
