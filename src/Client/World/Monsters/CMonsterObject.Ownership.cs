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

    public Ownership m_ownerShip;
    public float m_fmoveTime; // when its place was last reported

    protected bool IsAtTarget; // it stands before its target

    Vector3 startPosition; // where it was when the player met it, and returns to
    Vector3 homePosition;
    float homeRotationY;
    float attackRange;
    float seenDeadAt; // when the player's hero was seen dead
    float teleportAskedAt = float.MinValue, plannedAt = float.MinValue;

    bool IsFieldBoss => m_mob.InstanceType == MonsterInstanceType.kType_ContinentBossMonster;

    void SetUpWalk()
    {
        // It comes a little nearer than it must, so that a small step of its target isn't out of its reach.
        const float nearer = 0.5f, stopsBefore = 1.3f;
        attackRange = m_mob.AttackRange - nearer;
        if (m_nav != null)
        {
            (m_nav.Speed, m_nav.StoppingDistance) = (m_mob.MoveSpeed, MathF.Max(m_mob.AttackRange - stopsBefore, 0));
            // A herd gathers around its prey; what can't be pushed back walks through it.
            (m_nav.Room, m_nav.GoesAround) = (Get<CapsuleCollider>().Radius * Object.LocalScale.X, m_monster is { KnockBackImmune: false });
        }
        if (m_ani != null) m_ani.Set("speed", m_mob.MoveSpeed * 0.3f);
    }

    // --- What the server says ---

    /// <param name="owner">none if that hero isn't in the scene.</param>
    public void SetMonsterOwnership(MonsterOwnerType ownerType, int ownerId, SceneObject owner)
    {
        bool isOwn = ownerId == Scene.PlayerId;
        switch (ownerType)
        {
            case MonsterOwnerType.None:
                m_ownerShip = Ownership.None;
                break;
            case MonsterOwnerType.Controller:
                m_ownerShip = isOwn ? Ownership.Controller : Ownership.Subcontroller;
                break;
            case MonsterOwnerType.Target:
                m_ownerShip = isOwn ? Ownership.Target : Ownership.Subordination;
                GoFor(owner);
                break;
        }
    }

    protected virtual void GoFor(SceneObject hero) => m_trnfTarget = hero;

    /// <summary>Lets go of the player's hero. Whom it turns to instead is the server's choice.</summary>
    public void ChangeTarget()
    {
        if (m_ownerShip != Ownership.Target) return;
        Running = true;
        m_ani.Reset("attack1");
    }

    /// <summary>Bosses of the field turn to others now and then.</summary>
    IEnumerator<Wait> ChangeTargets()
    {
        float interval = Config.ContinentList.Find(Hero.ContinentId)?.BossTargetingInterval ?? 0;
        while (true)
        {
            if (m_ownerShip != Ownership.Target) yield return Wait.Until(() => m_ownerShip == Ownership.Target);
            yield return Wait.Seconds(interval);
            if (Scene.HeroManager.Count > 1) ChangeTarget();
        }
    }

    public void SetMonsterTeleport() => SetPositionByForce(homePosition, -1);

    public override void SetPositionByForce(Vector3 position, float rotationY)
    {
        if (m_nav != null)
        {
            Running = false;
            m_state = ActorState.Idle;
            m_nav.ClearPath();
            if (rotationY != -1) TurnTo(rotationY);
        }
        Position = position;
    }

    public override bool SetDestination(Vector3 position) => m_nav != null && m_nav.SetDestination(position);

    // --- The chase ---

    void Chase()
    {
        if (IsDead(m_trnfOwner)) GoHome();
        if (IsFieldBoss && m_trnfTarget != null && Position.SquaredAcross(homePosition) > m_monster.ActivityRange * m_monster.ActivityRange)
            AskForTeleport();
        float sight = m_mob.VisibilityDistance + Config.GameConfig.MonsterReturnDistance;
        float way = m_trnfTarget == null ? float.MaxValue : Position.SquaredAcross(m_trnfTarget.Position);
        if (way > sight * sight || Hero.IsFlying)
        {
            m_ani.Reset("attack1");
            Walk(startPosition);
        }
        else if (m_bAttack) return;
        else if (way <= attackRange * attackRange || m_bUseSkill) Stand();
        else Follow();
    }

    void Follow()
    {
        const float reportEvery = 0.25f;
        FaceTarget();
        Walk(m_trnfTarget.Position);
        if (IsAtTarget) Stop(AttackSequence);
        IsAtTarget = false;
        if (Clock.Now > m_fmoveTime + reportEvery) Report();
    }

    void Stand()
    {
        if (!IsAtTarget)
        {
            IsAtTarget = true;
            Run(AttackSequence);
        }
        m_nav.ClearPath();
        plannedAt = float.MinValue;
    }

    /// <summary>Looks at its target between its blows, until the target or the monster is out of the fight.</summary>
    protected IEnumerator<Wait> AttackSequence()
    {
        while (m_ownerShip == Ownership.Target && !m_bCC)
        {
            if (m_bAttack) yield return Wait.Until(() => !m_bAttack);
            if (IsDead(m_trnfTarget))
            {
                yield return Wait.Seconds(LooksAtTheDead);
                m_ani.Reset("attack1");
                GoHome();
                m_ownerShip = Ownership.Controller;
                break;
            }
            FaceTarget();
            Report();
            yield return Wait.Seconds(1);
        }
        IsAtTarget = m_bAttack = false;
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
        if (seenDeadAt == 0 && IsDead(m_trnfOwner)) seenDeadAt = Clock.Now;
        if (seenDeadAt != 0 && Clock.Now > seenDeadAt + LooksAtTheDead && m_ani.State().Tag != "attack")
        {
            GoHome();
            seenDeadAt = 0;
        }
        ReturnPosition();
    }

    void ReturnPosition()
    {
        SearchPlayer();
        if (Clock.Now > m_fmoveTime + 1) Report();
        bool isThere = m_nav.StoppingDistance >= m_nav.RemainingDistance;
        if (isThere) m_state = ActorState.Idle;
        if (Running == isThere) Running = !isThere;
    }

    void SearchPlayer()
    {
        FindOwner();
        if (m_trnfOwner == null || m_trnfOwner.Tag != "Player" || Hero.IsFlying) return;
        if (Position.SquaredAcross(m_trnfOwner.Position) < m_mob.VisibilityDistance * m_mob.VisibilityDistance) m_trnfTarget = m_trnfOwner;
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
        bool isSame = Vector3.DistanceSquared(m_nav.Destination, goal) < step * step;
        if (isSame && (m_nav.HasPath || Clock.Now < plannedAt + tryAgain)) return;
        plannedAt = Clock.Now;
        m_nav.SetDestination(goal);
    }

    void FaceTarget()
    {
        if (m_trnfTarget != null) Face(m_trnfTarget.Position);
    }

    protected void Report()
    {
        Scene.SendMonsterMovementEvent(InstanceId, Position, Object.Angles.Y);
        m_fmoveTime = Clock.Now;
    }

    static bool IsDead(SceneObject hero) => hero != null && hero.Tag == "Dead";

    // --- Called by name only ---

    /// <summary>It has done with the player's hero, and goes home.</summary>
    public void KillHero()
    {
        if (m_ownerShip != Ownership.Target) return;
        m_ownerShip = Ownership.Controller;
        Stop(AttackSequence);
        IsAtTarget = false;
        GoHome();
    }

    /// <summary>It goes for another player's hero, as that one's client moves it.</summary>
    public void SetUserTarget(CPlayerObject obj)
    {
        if (obj == null || obj.AccountHeroData.Hp == 0 || !long.TryParse(obj.Object.Name, out long id) || id == -1) return;
        m_trnfOwner = m_trnfTarget = obj.Object;
        m_ownerShip = Ownership.Subordination;
    }
}
