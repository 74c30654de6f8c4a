using System.Numerics;

namespace Zererizoz.Client;

/// <summary>The man who is seen across the dock. The master's client walks him from way point to way point; all others follow its reports.</summary>
public sealed partial class CCursedDockNpcControl : Behaviour
{
    public enum NpcState { None, Move, Wait, Moved, LastMove }

    const float ReportsEvery = 0.1f;

    NavigationAgent agent;
    Animator animator;
    NpcState state;
    float lastReportTime;

    /// <summary>The way point that he is bound for, or has reached last.</summary>
    public int NowWayPointIdx { get; set; } = -1;

    /// <summary>The wave that held him up has fallen.</summary>
    public bool IsReadyToGoOn => state == NpcState.Wait && Scene.MonstersCount() == 0;

    static CursedDock Dock => Config.CursedDock;
    static CursedDockController Scene => CursedDockController.Inst;

    protected override void Wake() => (agent, animator) = (Get<NavigationAgent>(), Get<Animator>());

    public void StartMove()
    {
        var points = Dock.CursedDockWayPointList;
        if (!Scene.IsMaster || ++NowWayPointIdx > points.Count) return;
        var point = points.ElementAtOrDefault(NowWayPointIdx);
        state = point == null ? NpcState.LastMove : NpcState.Move;
        WalkTo(point == null ? new(Dock.EndXPosition, Dock.EndYPosition, Dock.EndZPosition) : new(point.XPosition, point.YPosition, point.ZPosition));
    }

    public void StopMove()
    {
        state = NpcState.Wait;
        agent.ClearPath();
    }

    /// <summary>Who comes in the middle of the way hears where he is.</summary>
    public void UpdatePosition(Vector3 position, float rotationY)
    {
        const float farthestStep = 8;
        var here = Object.Position;
        if (here.SquaredAcross(position) > farthestStep * farthestStep) Object.Position = position with { Y = here.Y };
        WalkTo(position);
        Object.Angles = Object.Angles with { Y = rotationY };
    }

    /// <summary>The escort was struck down. The server keeps count of his health, so this is his death.</summary>
    public void AddDamage()
    {
        (Object.Tag, state) = ("Dead", NpcState.None);
        animator.Fire("dead");
    }

    void WalkTo(Vector3 goal)
    {
        lastReportTime = Clock.Now;
        agent.SetDestination(goal);
    }

    protected override void Frame()
    {
        // Between two reports his legs go on.
        const float lingers = 0.4f;
        animator.Set("run", agent.HasPath || state == NpcState.None && Clock.Now < lastReportTime + lingers);
        if (Scene == null || state == NpcState.None) return;
        if (state == NpcState.Wait)
        {
            if (IsReadyToGoOn) StartMove();
            return;
        }
        bool isAtTheEnd = state == NpcState.LastMove && !agent.HasPath;
        if (!isAtTheEnd && Clock.Now <= lastReportTime + ReportsEvery) return;
        Scene.SendCursedDockNpcMoveEvent(Object.Position, Object.Angles.Y);
        lastReportTime = Clock.Now;
        if (isAtTheEnd) StopMove();
    }
}

/// <summary>On the dock a monster goes for the escort, whoever's client moves it.</summary>
public sealed partial class CCursedDockMonsterObject : CMonsterObject
{
    protected override void Start()
    {
        base.Start();
        if (Scene is CursedDockController dock) Target = dock.cursedDockNpc.Object;
    }

    protected override void GoFor(SceneObject hero) { }

    protected override void Frame()
    {
        const float nearer = 0.5f, reportsEvery = 0.25f;
        if (Ownership != Ownership.Target) base.Frame();
        if (Ownership != Ownership.Target || IsStunned || Object.Tag != "Mob" || Target == null) return;
        float reach = Record.AttackRange - nearer;
        Running = Position.SquaredAcross(Target.Position) > reach * reach;
        if (Running)
        {
            if (!Agent.HasPath) SetDestination(Target.Position);
            if (Clock.Now > ReportedAt + reportsEvery) Report();
        }
        else
        {
            Agent.ClearPath();
            if (IsAtTarget || Strikes) return;
            IsAtTarget = true;
            Run(AttackSequence);
        }
    }
}
