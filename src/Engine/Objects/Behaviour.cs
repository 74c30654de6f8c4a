namespace Zererizoz.Engine;

/// <summary>
/// A component with a life: <see cref="Wake"/> inside the call that first makes its object active, <see cref="Start"/>
/// before its first frame, then <see cref="Frame"/>, <see cref="LateFrame"/> and <see cref="PhysicsStep"/> while it is
/// enabled on an active object. Only the most derived override of each runs.
/// </summary>
public abstract partial class Behaviour : Component
{
    enum Life : byte { New, Awake, Started }

    Life life;
    bool enabled = true;
    bool running;

    /// <summary>Whether it ever did, so that the end of the many that never do costs nothing.</summary>
    internal bool HasStartedRoutines, HasDelayedCalls;

    protected virtual void Wake() { }
    protected virtual void Start() { }
    protected virtual void Frame() { }
    protected virtual void LateFrame() { }
    protected virtual void PhysicsStep() { }
    protected virtual void Shown() { }
    protected virtual void Hidden() { }
    protected virtual void Destroyed() { }

    [Setting]
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value || IsDestroyed) return;
            enabled = value;
            if (life == Life.New || !Object.IsActiveInTree) return;
            if (enabled) Resume();
            else Pause();
        }
    }

    public bool IsRunning => running && !IsDestroyed;

    internal sealed override void ObjectShown()
    {
        if (life == Life.New)
        {
            BindChildren();
            life = Life.Awake;
            Guarded(Callback.Wake);
        }
        if (enabled && Object.IsActiveInTree) Resume();
    }

    internal sealed override void ObjectHidden()
    {
        Pause();
        if (!Object.IsActiveInTree) StopRoutines();
    }

    void Resume()
    {
        if (running || IsDestroyed) return;
        running = true;
        Guarded(Callback.Shown);
        if (!running) return;
        if (life == Life.Started) App.Callbacks.Join(this);
        else App.Callbacks.JoinStart(this);
    }

    void Pause()
    {
        if (!running) return;
        running = false;
        App.Callbacks.Leave(this);
        Guarded(Callback.Hidden);
    }

    private protected sealed override void Finish()
    {
        if (life != Life.New) Guarded(Callback.Destroyed);
        if (HasStartedRoutines) App.Routines.StopAll(this);
        if (HasDelayedCalls) App.Calls.CancelAll(this);
    }

    internal void RunStart()
    {
        if (life == Life.Started || !IsRunning) return;
        life = Life.Started;
        Guarded(Callback.Start);
        if (IsRunning) App.Callbacks.Join(this);
    }

    internal enum Callback { Wake, Start, Shown, Hidden, Destroyed, Frame, LateFrame, PhysicsStep }

    /// <summary>An error in a callback is logged and ends that callback alone.</summary>
    internal void Guarded(Callback callback)
    {
        try
        {
            switch (callback)
            {
                case Callback.Wake: Wake(); break;
                case Callback.Start: Start(); break;
                case Callback.Shown: Shown(); break;
                case Callback.Hidden: Hidden(); break;
                case Callback.Destroyed: Destroyed(); break;
                case Callback.Frame: Frame(); break;
                case Callback.LateFrame: LateFrame(); break;
                case Callback.PhysicsStep: PhysicsStep(); break;
            }
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{GetType().Name}.{callback} of '{Object.Name}'");
        }
    }

    // --- Children that the class declares ---

    /// <summary>The build writes it for members with <see cref="ChildAttribute"/>.</summary>
    protected virtual void BindChildren() { }

    protected T BindChild<T>(string path, bool optional) where T : class
    {
        var child = Object.Find(path);
        var found = child == null ? null : child as T ?? child.Get<T>();
        if (found == null && !optional) App.Missing.Report(this, path, child == null ? null : typeof(T));
        return found;
    }

    // --- Routines: see Wait for what a step can wait for ---

    /// <summary>Starts a routine; its first step runs inside this call.</summary>
    public Routine Run(IEnumerator<Wait> steps) => App.Routines.Start(this, steps);

    public Routine Run(Func<IEnumerator<Wait>> method) => App.Routines.Start(this, method(), method.Method);

    public Routine Run<T>(Func<T, IEnumerator<Wait>> method, T argument) => App.Routines.Start(this, method(argument), method.Method);

    /// <summary>Stops every running copy of a routine that was started from this method.</summary>
    public void Stop(Func<IEnumerator<Wait>> method) => App.Routines.Stop(this, method.Method);

    public void Stop<T>(Func<T, IEnumerator<Wait>> method) => App.Routines.Stop(this, method.Method);

    public void Stop(Routine routine) => routine?.Stop();

    /// <summary>Stops all routines of this behaviour. One that calls it runs on to its next wait; what is started after the call lives.</summary>
    public void StopRoutines()
    {
        if (HasStartedRoutines) App.Routines.StopAll(this);
    }

    // --- Delayed calls: they go on while the object is hidden ---

    public void CallLater(Action method, float seconds) => App.Calls.Add(this, method, seconds);

    public void CallRepeatedly(Action method, float seconds, float every) => App.Calls.Add(this, method, seconds, every);

    /// <summary>Cancels all pending calls of the method.</summary>
    public void CancelCalls(Action method) => App.Calls.Cancel(this, method);

    public void CancelCalls() => App.Calls.CancelAll(this);

    public bool IsCallPending(Action method) => App.Calls.IsPending(this, method);

    // --- Calls by name: templates, clip events, device answers ---

    /// <summary>Calls a method of this behaviour by its name, with one argument or none. A routine method is started.</summary>
    /// <returns>false if there is no such method.</returns>
    public virtual bool Call(string method, object argument = null) => CallOn(this, method, argument);

    /// <summary>Calls a method by its name on whoever answers for this behaviour. A routine runs here.</summary>
    protected bool CallOn(object deputy, string method, object argument) => App.NamedCalls.Invoke(this, deputy, method, argument);
}
