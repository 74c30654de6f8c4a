using System.Numerics;

namespace Zererizoz.Client;

/// <summary>The man who is seen across the dock. The master's client walks him from way point to way point; all others follow its reports.</summary>
public sealed partial class CCursedDockNpcControl : Behaviour
{
    public enum NpcState { None, Move, Wait, Moved, LastMove }

    const float ReportsEvery = 0.1f;

    NavigationAgent m_nav;
    Animator m_ani;
    NpcState m_state;
    float m_fmoveTime;

    /// <summary>The way point that he is bound for, or has reached last.</summary>
    public int NowWayPointIdx { get; set; } = -1;

    /// <summary>The wave that held him up has fallen.</summary>
    public bool IsReadyToGoOn => m_state == NpcState.Wait && Scene.MonstersCount() == 0;

    static CursedDock Dock => Config.CursedDock;
    static CursedDockController Scene => CursedDockController.Inst;

    protected override void Wake() => (m_nav, m_ani) = (Get<NavigationAgent>(), Get<Animator>());

    public void StartMove()
    {
        var points = Dock.CursedDockWayPointList;
        if (!Scene.IsMaster || ++NowWayPointIdx > points.Count) return;
        var point = points.ElementAtOrDefault(NowWayPointIdx);
        m_state = point == null ? NpcState.LastMove : NpcState.Move;
        WalkTo(point == null ? new(Dock.EndXPosition, Dock.EndYPosition, Dock.EndZPosition) : new(point.XPosition, point.YPosition, point.ZPosition));
    }

    public void StopMove()
    {
        m_state = NpcState.Wait;
        m_nav.ClearPath();
    }

    /// <summary>Who comes in the middle of the way hears where he is.</summary>
    public void UpdatePosition(Vector3 position, float fRotationY)
    {
        const float farthestStep = 8;
        var here = Object.Position;
        if (here.SquaredAcross(position) > farthestStep * farthestStep) Object.Position = position with { Y = here.Y };
        WalkTo(position);
        Object.Angles = Object.Angles with { Y = fRotationY };
    }

    /// <summary>The escort was struck down. The server keeps count of his health, so this is his death.</summary>
    public void AddDamage()
    {
        (Object.Tag, m_state) = ("Dead", NpcState.None);
        m_ani.Fire("dead");
    }

    void WalkTo(Vector3 goal)
    {
        (m_nav.Speed, m_fmoveTime) = (Dock.CursedDockNpc.MoveSpeed, Clock.Now);
        m_nav.SetDestination(goal);
    }

    protected override void Frame()
    {
        // Between two reports his legs go on.
        const float lingers = 0.4f;
        m_ani.Set("run", m_nav.HasPath || m_state == NpcState.None && Clock.Now < m_fmoveTime + lingers);
        if (Scene == null || m_state == NpcState.None) return;
        if (m_state == NpcState.Wait)
        {
            if (IsReadyToGoOn) StartMove();
            return;
        }
        bool isAtTheEnd = m_state == NpcState.LastMove && !m_nav.HasPath;
        if (!isAtTheEnd && Clock.Now <= m_fmoveTime + ReportsEvery) return;
        Scene.SendCursedDockNpcMoveEvent(Object.Position, Object.Angles.Y);
        m_fmoveTime = Clock.Now;
        if (isAtTheEnd) StopMove();
    }
}

/// <summary>On the dock a monster goes for the escort, whoever's client moves it.</summary>
public sealed partial class CCursedDockMonsterObject : CMonsterObject
{
    protected override void Start()
    {
        base.Start();
        if (m_inGameController is CursedDockController dock) m_trnfTarget = dock.cursedDockNpc.Object;
    }

    protected override void GoFor(SceneObject hero) { }

    protected override void Frame()
    {
        const float nearer = 0.5f, reportsEvery = 0.25f;
        if (m_ownerShip != Ownership.Target) base.Frame();
        if (m_ownerShip != Ownership.Target || m_bCC || Object.Tag != "Mob" || m_trnfTarget == null) return;
        float reach = m_mob.AttackRange - nearer;
        Running = Position.SquaredAcross(m_trnfTarget.Position) > reach * reach;
        if (Running)
        {
            if (!m_nav.HasPath) SetDestination(m_trnfTarget.Position);
            if (Clock.Now > m_fmoveTime + reportsEvery) Report();
        }
        else
        {
            m_nav.ClearPath();
            if (m_bInAttack || m_bAttack) return;
            m_bInAttack = true;
            Run(AttackSequence);
        }
    }
}
