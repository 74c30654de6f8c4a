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

    Animator animator;
    NavigationAgent agent;
    CPlayerObject hero;
    float nextLookTime; // of the next look at the owner
    bool isBehind; // it has fallen behind
    Vector3 originalScale = Vector3.One;
    float scale = 1, followerScale = 1, bodyHeight = 1, legSpeed = 1;
    Vector3 wasAt;

    public bool IsRiding { get; private set; }
    public SceneObject RidePositionTransform { get; private set; }
    public NavigationAgent NavAgent => agent;

    /// <summary>Set, the pet is there at once: its agent finds its ground anew.</summary>
    public new Vector3 Position
    {
        get => Object.Position;
        set
        {
            agent.Enabled = false;
            Object.Position = value;
            agent.Enabled = true;
        }
    }

    protected override void Wake()
    {
        RidePositionTransform = Object.FindDeep("pos_Ride");
        (animator, agent) = (Get<Animator>(), Get<NavigationAgent>());
        agent.StoppingDistance = StopsAt;
        originalScale = Object.LocalScale;
        float height = Object.GetInChildren<ModelPart>().Select(part => part.Mesh.Highest.Y * part.Object.WorldScale.Y).DefaultIfEmpty().Max();
        followerScale = Math.Clamp(HighestFollower / height, LeastFollowerScale, 1);
        if (Object.FindDeep("Root") is { } body) bodyHeight = (body.Position.Y - Position.Y) / Object.WorldScale.Y;
        Resize();
    }

    public void SetOwner(CPlayerObject owner)
    {
        hero = owner;
        ChangeMoveSpeed(owner.NavAgentMoveSpeed);
        owner.OnChangedMoveSpeed.On(this, ChangeMoveSpeed);
    }

    public void ChangeMoveSpeed(float moveSpeed) => agent.Speed = moveSpeed;
    public void SetRunningAnimation(bool isOn) => animator.Set("run", isOn);

    public void ChangeScale(float factor)
    {
        scale = factor;
        Resize();
    }

    void Resize() => Object.LocalScale = originalScale * scale * (IsRiding ? 1 : followerScale);

    public void Kill()
    {
        if (IsRiding) EndRiding();
        Object.Destroy();
    }

    // --- Following ---

    protected override void Frame()
    {
        if (isSent) SetRunningAnimation(!HasArrived);
        else if (Clock.Now > nextLookTime && !IsRiding && hero != null) Follow();
        if (isBehind && agent.Speed <= Gallop) agent.Speed += Clock.FrameLength;
        else if (agent.Speed >= Trot) agent.Speed -= Clock.FrameLength;
        KeepPace();
    }

    /// <summary>The legs are as fast as the ground beneath them.</summary>
    void KeepPace()
    {
        if (Clock.FrameLength <= 0) return;
        float speed = Vector3.Distance(Position, wasAt) / Clock.FrameLength, gallop = GallopOfHeight * bodyHeight * Object.WorldScale.Y;
        wasAt = Position;
        legSpeed = float.Lerp(legSpeed, Math.Clamp(speed / gallop, SlowestLegs, FastestLegs), LegsFollow);
        animator.Set("speed", legSpeed);
    }

    void Follow()
    {
        nextLookTime = Clock.Now + LooksEvery;
        float behind = Vector3.Distance(Position, hero.Position);
        SetRunningAnimation(behind > FollowsFrom);
        if (behind <= FollowsFrom) return;
        agent.SetDestination(hero.Position);
        isBehind = behind > HurriesFrom;
    }

    // --- In a scene of the story it goes its own way ---

    bool isSent;

    public bool HasArrived => agent.RemainingDistance < 0.05f;

    public void Send(Vector3 place)
    {
        const float stroll = 1.8f;
        isSent = true;
        (agent.Speed, agent.StoppingDistance, isBehind) = (stroll, 0, false);
        agent.SetDestination(place);
    }

    public void FollowAgain()
    {
        isSent = false;
        (agent.Speed, agent.StoppingDistance) = (Trot, StopsAt);
    }

    // --- Carrying: the pet goes where its owner's object goes ---

    public void StartRiding()
    {
        IsRiding = true;
        agent.Enabled = false;
        Resize();
        Object.SetParent(hero.Skin);
        (Object.LocalPosition, Object.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        hero.OnMoveStateChanged.On(this, SetRunningAnimation);
        SetRunningAnimation(hero.Running);
        hero.SleepCollect();
    }

    public void EndRiding()
    {
        IsRiding = false;
        Object.SetParent(null);
        Resize();
        agent.Enabled = true;
        hero.OnMoveStateChanged.Off(this);
        hero.AwakeCollect();
    }
}
