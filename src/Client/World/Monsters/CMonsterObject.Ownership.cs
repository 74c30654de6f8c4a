using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Who moves a monster, as this client sees it.</summary>
public enum Ownership
{
    None,
    Subordination, // another client: it chases that one's hero
    Subcontroller, // another client, without a target
    Controller, // this client: it walks home
    Target, // this client: it chases the player's own hero
}

public partial class CMonsterObject
{
    const float LooksAtTheDead = 0.7f;

    public Ownership Ownership { get; protected set; }

    /// <summary>When its place was last told to the server.</summary>
    public float ReportedAt { get; private set; }

    protected bool IsAtTarget; // it stands before its target

    Vector3 startPosition; // where it was when the player met it, and returns to
    Vector3 homePosition;
    float homeRotationY;
    float attackRange;
    float seenDeadAt; // when the player's hero was seen dead
    float teleportAskedAt = float.MinValue, plannedAt = float.MinValue;

    bool IsFieldBoss => Record.InstanceType == MonsterInstanceType.kType_ContinentBossMonster;

    void SetUpWalk()
    {
        // It comes a little nearer than it must, so that a small step of its target isn't out of its reach.
        const float nearer = 0.5f, stopsBefore = 1.3f;
        attackRange = Record.AttackRange - nearer;
        if (Agent != null)
        {
            (Agent.Speed, Agent.StoppingDistance) = (Record.MoveSpeed, MathF.Max(Record.AttackRange - stopsBefore, 0));
            // A herd gathers around its prey; what can't be pushed back walks through it.
            (Agent.Room, Agent.GoesAround) = (Get<CapsuleCollider>().Radius * Object.LocalScale.X, Kind is { KnockBackImmune: false });
        }
        if (Animator != null) Animator.Set("speed", Record.MoveSpeed * 0.3f);
    }

    // --- What the server says ---

    /// <param name="owner">none if that hero isn't in the scene.</param>
    public void SetMonsterOwnership(MonsterOwnerType ownerType, int ownerId, SceneObject owner)
    {
        bool isOwn = ownerId == Scene.PlayerId;
        switch (ownerType)
        {
            case MonsterOwnerType.None:
                Ownership = Ownership.None;
                break;
            case MonsterOwnerType.Controller:
                Ownership = isOwn ? Ownership.Controller : Ownership.Subcontroller;
                break;
            case MonsterOwnerType.Target:
                Ownership = isOwn ? Ownership.Target : Ownership.Subordination;
                GoFor(owner);
                break;
        }
    }

    protected virtual void GoFor(SceneObject hero) => Target = hero;

    /// <summary>Lets go of the player's hero. Whom it turns to instead is the server's choice.</summary>
    public void ChangeTarget()
    {
        if (Ownership != Ownership.Target) return;
        Running = true;
        Animator.Reset("attack1");
    }

    /// <summary>Bosses of the field turn to others now and then.</summary>
    IEnumerator<Wait> ChangeTargets()
    {
        float interval = Config.ContinentList.Find(Hero.ContinentId)?.BossTargetingInterval ?? 0;
        while (true)
        {
            if (Ownership != Ownership.Target) yield return Wait.Until(() => Ownership == Ownership.Target);
            yield return Wait.Seconds(interval);
            if (Scene.HeroManager.Count > 1) ChangeTarget();
        }
    }

    public void SetMonsterTeleport() => SetPositionByForce(homePosition, -1);

    public override void SetPositionByForce(Vector3 position, float rotationY)
    {
        if (Agent != null)
        {
            Running = false;
            State = ActorState.Idle;
            Agent.ClearPath();
            if (rotationY != -1) TurnTo(rotationY);
        }
        Position = position;
    }

    public override bool SetDestination(Vector3 position) => Agent != null && Agent.SetDestination(position);

    // --- The chase ---

    void Chase()
    {
        if (IsDead(Owner)) GoHome();
        if (IsFieldBoss && Target != null && Position.SquaredAcross(homePosition) > Kind.ActivityRange * Kind.ActivityRange)
            AskForTeleport();
        float sight = Record.VisibilityDistance + Config.GameConfig.MonsterReturnDistance;
        float way = Target == null ? float.MaxValue : Position.SquaredAcross(Target.Position);
        if (way > sight * sight || Hero.IsFlying)
        {
            Animator.Reset("attack1");
            Walk(startPosition);
        }
        else if (Strikes) return;
        else if (way <= attackRange * attackRange || UsesSkill) Stand();
        else Follow();
    }

    void Follow()
    {
        const float reportEvery = 0.25f;
        FaceTarget();
        Walk(Target.Position);
        if (IsAtTarget) Stop(AttackSequence);
        IsAtTarget = false;
        if (Clock.Now > ReportedAt + reportEvery) Report();
    }

    void Stand()
    {
        if (!IsAtTarget)
        {
            IsAtTarget = true;
            Run(AttackSequence);
        }
        Agent.ClearPath();
        plannedAt = float.MinValue;
    }

    /// <summary>Looks at its target between its blows, until the target or the monster is out of the fight.</summary>
    protected IEnumerator<Wait> AttackSequence()
    {
        while (Ownership == Ownership.Target && !IsStunned)
        {
            if (Strikes) yield return Wait.Until(() => !Strikes);
            if (IsDead(Target))
            {
                yield return Wait.Seconds(LooksAtTheDead);
                Animator.Reset("attack1");
                GoHome();
                Ownership = Ownership.Controller;
                break;
            }
            FaceTarget();
            Report();
            yield return Wait.Seconds(1);
        }
        IsAtTarget = Strikes = false;
    }

    /// <summary>A boss that was lured away from its place jumps back, if the server agrees.</summary>
    void AskForTeleport()
    {
        if (Clock.Now < teleportAskedAt + 1 || Scene.SetTeleportMonsterInstanceId.Contains(InstanceId)) return;
        teleportAskedAt = Clock.Now;
        Scene.SendMonsterTeleport(InstanceId, homePosition, homeRotationY);
    }

    // --- The way home ---

    void Return()
    {
        if (seenDeadAt == 0 && IsDead(Owner)) seenDeadAt = Clock.Now;
        if (seenDeadAt != 0 && Clock.Now > seenDeadAt + LooksAtTheDead && Animator.State().Tag != "attack")
        {
            GoHome();
            seenDeadAt = 0;
        }
        ReturnPosition();
    }

    void ReturnPosition()
    {
        SearchPlayer();
        if (Clock.Now > ReportedAt + 1) Report();
        bool isThere = Agent.StoppingDistance >= Agent.RemainingDistance;
        if (isThere) State = ActorState.Idle;
        if (Running == isThere) Running = !isThere;
    }

    void SearchPlayer()
    {
        FindOwner();
        if (Owner == null || Owner.Tag != "Player" || Hero.IsFlying) return;
        if (Position.SquaredAcross(Owner.Position) < Record.VisibilityDistance * Record.VisibilityDistance) Target = Owner;
    }

    // --- Steps ---

    void GoHome()
    {
        Running = true;
        Walk(startPosition);
    }

    /// <summary>It is told where to go in every frame; the way is worked out when the goal has moved, or now and then if there was none.</summary>
    void Walk(Vector3 goal)
    {
        const float step = 0.3f, tryAgain = 0.5f;
        bool isSame = Vector3.DistanceSquared(Agent.Destination, goal) < step * step;
        if (isSame && (Agent.HasPath || Clock.Now < plannedAt + tryAgain)) return;
        plannedAt = Clock.Now;
        Agent.SetDestination(goal);
    }

    void FaceTarget()
    {
        if (Target != null) Face(Target.Position);
    }

    protected void Report()
    {
        Scene.SendMonsterMovementEvent(InstanceId, Position, Object.Angles.Y);
        ReportedAt = Clock.Now;
    }

    static bool IsDead(SceneObject hero) => hero != null && hero.Tag == "Dead";

    // --- Called by name only ---

    /// <summary>It has done with the player's hero, and goes home.</summary>
    public void KillHero()
    {
        if (Ownership != Ownership.Target) return;
        Ownership = Ownership.Controller;
        Stop(AttackSequence);
        IsAtTarget = false;
        GoHome();
    }

    /// <summary>It goes for another player's hero, as that one's client moves it.</summary>
    public void SetUserTarget(CPlayerObject hero)
    {
        if (hero == null || hero.Record.Hp == 0 || !long.TryParse(hero.Object.Name, out long id) || id == -1) return;
        Owner = Target = hero.Object;
        Ownership = Ownership.Subordination;
    }
}
