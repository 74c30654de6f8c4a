using System.Reflection;
using System.Runtime.CompilerServices;

namespace Zererizoz.Engine;

/// <summary>All running routines, resumed in the order in which they were started.</summary>
sealed class Routines(Clocks time)
{
    readonly List<Routine> running = [];
    readonly Dictionary<MethodInfo, Type> stepsOf = [];
    long physicsSteps, frameEnds;
    int depth;

    /// <param name="method">what the steps came from, if it is known.</param>
    public Routine Start(Behaviour owner, IEnumerator<Wait> steps, MethodInfo method = null)
    {
        var routine = new Routine(owner, steps, method);
        if (!owner.IsActiveInTree)
        {
            if (!owner.IsDestroyed) Log.Error($"'{owner.Name}' is hidden, so its routine {steps.GetType().Name} doesn't start");
            routine.Stop();
            return routine;
        }
        // It takes its place before its first step, which may start others.
        owner.HasStartedRoutines = true;
        running.Add(routine);
        Advance(routine);
        return routine;
    }

    public void Stop(Behaviour owner, MethodInfo method)
    {
        if (!stepsOf.TryGetValue(method, out var steps))
            stepsOf[method] = steps = method.GetCustomAttribute<IteratorStateMachineAttribute>()?.StateMachineType;
        foreach (var routine in running)
            if (ReferenceEquals(routine.Owner, owner) && (routine.Method == method || IsOf(routine.Steps.GetType(), steps))) routine.Stop();
    }

    /// <summary>Inside generic classes the compiler names the open type.</summary>
    static bool IsOf(Type type, Type steps) => type == steps || (type.IsGenericType && type.GetGenericTypeDefinition() == steps);

    public void StopAll(Behaviour owner)
    {
        foreach (var routine in running)
            if (ReferenceEquals(routine.Owner, owner)) routine.Stop();
    }

    public void RunFrame() => Resume(Wait.Kind.Frame);

    public void RunPhysicsStep()
    {
        physicsSteps++;
        Resume(Wait.Kind.PhysicsStep);
    }

    /// <summary>A wait for the end of the frame that begins in here ends with the next frame.</summary>
    public void RunEndOfFrame()
    {
        frameEnds++;
        Resume(Wait.Kind.EndOfFrame);
    }

    void Resume(Wait.Kind phase)
    {
        depth++;
        int count = running.Count;
        for (int i = 0; i < count; i++)
        {
            var routine = running[i];
            if (routine.IsRunning && PhaseOf(routine.WaitsFor) == phase && routine.AsleepSince != CountOf(phase) && IsDue(routine))
                Advance(routine);
        }
        if (--depth == 0) running.RemoveAll(static r => !r.IsRunning);
    }

    static Wait.Kind PhaseOf(Wait wait) => wait.Sort is Wait.Kind.PhysicsStep or Wait.Kind.EndOfFrame ? wait.Sort : Wait.Kind.Frame;

    long CountOf(Wait.Kind phase) => phase switch
    {
        Wait.Kind.PhysicsStep => physicsSteps,
        Wait.Kind.EndOfFrame => frameEnds,
        _ => time.FrameCount,
    };

    bool IsDue(Routine routine) => routine.WaitsFor.Sort switch
    {
        Wait.Kind.Seconds => time.Game >= routine.Due,
        Wait.Kind.RealSeconds => time.Real >= routine.Due,
        Wait.Kind.Until => Holds(routine, (Func<bool>)routine.WaitsFor.Source),
        Wait.Kind.Pending => ((Pending)routine.WaitsFor.Source).IsDone,
        _ => true,
    };

    /// <summary>A condition that fails ends its routine, as an error in a step would.</summary>
    static bool Holds(Routine routine, Func<bool> condition)
    {
        try
        {
            return condition();
        }
        catch (Exception e)
        {
            Log.Exception(e, $"a routine's condition on '{routine.Owner.Name}'");
            routine.Stop();
            return false;
        }
    }

    void Advance(Routine routine)
    {
        if (routine.Step())
        {
            var wait = routine.WaitsFor;
            routine.AsleepSince = CountOf(PhaseOf(wait));
            routine.Due = wait.Length + (wait.Sort == Wait.Kind.RealSeconds ? time.Real : time.Game);
        }
        else if (routine.IsDone) WakeWaiting(routine);
    }

    /// <summary>Who waits for a routine goes on in the moment it ends.</summary>
    void WakeWaiting(Routine ended)
    {
        for (int i = 0; i < running.Count; i++)
            if (running[i].IsRunning && ReferenceEquals(running[i].WaitsFor.Source, ended)) Advance(running[i]);
    }
}
