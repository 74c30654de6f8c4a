using System.Numerics;

namespace Zererizoz.Client;

/// <summary>A pet that follows its hero or carries him.</summary>
public sealed partial class CPetObject : Behaviour, IRidingObject
{
    const float LooksEvery = 0.25f, StopsAt = 3, FollowsFrom = 3.5f, HurriesFrom = 6;
    const float Trot = 6, Gallop = 10;

    /// <summary>A pet that is large enough for a rider would hide the hero whom it follows. It is that large only under him.</summary>
    const float HighestFollower = 1, LeastFollowerScale = 0.45f;

    /// <summary>The gallop, as it was drawn, covers so many times the height of the animal's body in a second.</summary>
    const float GallopOfHeight = 12;
    const float SlowestLegs = 0.4f, FastestLegs = 2.4f, LegsFollow = 0.2f;

    Animator m_animator;
    NavigationAgent m_nav;
    CPlayerObject m_ownerPlayer;
    float m_flUpdateTime; // of the next look at the owner
    bool m_bSpeed; // it has fallen behind
    Vector3 m_vecOriginScale = Vector3.One;
    float scale = 1, followerScale = 1, bodyHeight = 1, legSpeed = 1;
    Vector3 wasAt;

    public bool IsRiding { get; private set; }
    public SceneObject RidePositionTransform { get; private set; }
    public NavigationAgent NavAgent => m_nav;

    /// <summary>Set, the pet is there at once: its agent finds its ground anew.</summary>
    public new Vector3 Position
    {
        get => Object.Position;
        set
        {
            m_nav.Enabled = false;
            Object.Position = value;
            m_nav.Enabled = true;
        }
    }

    protected override void Wake()
    {
        RidePositionTransform = Object.FindDeep("pos_Ride");
        (m_animator, m_nav) = (Get<Animator>(), Get<NavigationAgent>());
        m_nav.StoppingDistance = StopsAt;
        m_vecOriginScale = Object.LocalScale;
        float height = Object.GetInChildren<ModelPart>().Select(part => part.Mesh.Highest.Y * part.Object.WorldScale.Y).DefaultIfEmpty().Max();
        followerScale = Math.Clamp(HighestFollower / height, LeastFollowerScale, 1);
        if (Object.FindDeep("Root") is { } body) bodyHeight = (body.Position.Y - Position.Y) / Object.WorldScale.Y;
        Resize();
    }

    public void SetOwner(CPlayerObject owner)
    {
        m_ownerPlayer = owner;
        ChangeMoveSpeed(owner.NavAgentMoveSpeed);
        owner.OnChangedMoveSpeed.On(this, ChangeMoveSpeed);
    }

    public void ChangeMoveSpeed(float moveSpeed) => m_nav.Speed = moveSpeed;
    public void SetRunningAnimation(bool flag) => m_animator.Set("run", flag);

    public void ChangeScale(float fScale)
    {
        scale = fScale;
        Resize();
    }

    void Resize() => Object.LocalScale = m_vecOriginScale * scale * (IsRiding ? 1 : followerScale);

    public void Kill()
    {
        if (IsRiding) EndRiding();
        Object.Destroy();
    }

    // --- Following ---

    protected override void Frame()
    {
        if (isSent) SetRunningAnimation(!HasArrived);
        else if (Clock.Now > m_flUpdateTime && !IsRiding && m_ownerPlayer != null) Follow();
        if (m_bSpeed && m_nav.Speed <= Gallop) m_nav.Speed += Clock.FrameLength;
        else if (m_nav.Speed >= Trot) m_nav.Speed -= Clock.FrameLength;
        KeepPace();
    }

    /// <summary>The legs are as fast as the ground beneath them.</summary>
    void KeepPace()
    {
        if (Clock.FrameLength <= 0) return;
        float speed = Vector3.Distance(Position, wasAt) / Clock.FrameLength, gallop = GallopOfHeight * bodyHeight * Object.WorldScale.Y;
        wasAt = Position;
        legSpeed = float.Lerp(legSpeed, Math.Clamp(speed / gallop, SlowestLegs, FastestLegs), LegsFollow);
        m_animator.Set("speed", legSpeed);
    }

    void Follow()
    {
        m_flUpdateTime = Clock.Now + LooksEvery;
        float behind = Vector3.Distance(Position, m_ownerPlayer.Position);
        SetRunningAnimation(behind > FollowsFrom);
        if (behind <= FollowsFrom) return;
        m_nav.SetDestination(m_ownerPlayer.Position);
        m_bSpeed = behind > HurriesFrom;
    }

    // --- In a scene of the story it goes its own way ---

    bool isSent;

    public bool HasArrived => m_nav.RemainingDistance < 0.05f;

    public void Send(Vector3 place)
    {
        const float stroll = 1.8f;
        isSent = true;
        (m_nav.Speed, m_nav.StoppingDistance, m_bSpeed) = (stroll, 0, false);
        m_nav.SetDestination(place);
    }

    public void FollowAgain()
    {
        isSent = false;
        (m_nav.Speed, m_nav.StoppingDistance) = (Trot, StopsAt);
    }

    // --- Carrying: the pet goes where its owner's object goes ---

    public void StartRiding()
    {
        IsRiding = true;
        m_nav.Enabled = false;
        Resize();
        Object.SetParent(m_ownerPlayer.SkinTransform);
        (Object.LocalPosition, Object.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        m_ownerPlayer.OnMoveStateChanged.On(this, SetRunningAnimation);
        SetRunningAnimation(m_ownerPlayer.Running);
        m_ownerPlayer.SleepCollect();
    }

    public void EndRiding()
    {
        IsRiding = false;
        Object.SetParent(null);
        Resize();
        m_nav.Enabled = true;
        m_ownerPlayer.OnMoveStateChanged.Off(this);
        m_ownerPlayer.AwakeCollect();
    }
}
