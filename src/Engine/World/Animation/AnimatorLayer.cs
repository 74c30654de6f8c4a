namespace Zererizoz.Engine;

/// <summary>One layer of a running animator: its state, and how far its movement has gone.</summary>
sealed class AnimatorLayer(Animator animator, Controller controller, int number)
{
    /// <summary>So many changes within one frame are a circle in the controller.</summary>
    const int MostChanges = 16;

    readonly Controller.Layer layer = controller.Layers[number];
    readonly StateHook[][] hooks = new StateHook[controller.Layers[number].States.Length][];
    readonly Pose[] now = new Pose[controller.Bones.Length], before = new Pose[controller.Bones.Length];
    readonly bool[] moves = new bool[controller.Bones.Length];

    int state, hookedState = -1;
    int entry, hookedEntry = -1;
    bool isTelling, isPosed;
    float time, eventsUntil, faded, fade;

    public bool WasPlayed;

    Controller.State State => layer.States[state];

    Controller.Movement Movement
    {
        get
        {
            var choice = State.Movements;
            if (choice.Length == 0) return null;
            return State.ChosenBy < 0 ? choice[0] : choice[Math.Clamp((int)animator.Values[State.ChosenBy], 0, choice.Length - 1)];
        }
    }

    float Length => Movement?.Clip.Length ?? 1;
    float Speed => State.Speed * (State.SpeedBy < 0 ? 1 : animator.Values[State.SpeedBy]);
    bool Loops => Movement?.Clip.Loops ?? false;

    /// <summary>A loop's time goes on; the end of any other movement is the end.</summary>
    public AnimatorState Current => Describe(state, Loops ? time / Length : Math.Min(time / Length, 1));

    AnimatorState Describe(int index, float part) => new(layer.States[index].Name, layer.States[index].Tag, part, Length / MathF.Max(Speed, 1e-3f));

    public IEnumerable<(ClipEvent Call, bool IsAhead)> Calls => Movement == null ? [] : Movement.Clip.Events.Select(call => (call, call.Time > eventsUntil));

    public int Find(string name) => Array.FindIndex(layer.States, s => s.Name == name);

    public void Go(int to, float at, float blend)
    {
        if (isPosed) now.CopyTo(before, 0);
        state = to;
        time = at * Length;
        eventsUntil = at > 0 ? time : -1;
        (faded, fade) = (0, isPosed ? blend : 0);
        entry++;
    }

    /// <summary>Tells the hooks of what has happened since the last time: first the left state's, then the new one's.</summary>
    public void TellHooks()
    {
        if (isTelling) return;
        isTelling = true;
        for (int i = 0; hookedEntry != entry && i < MostChanges; i++)
        {
            int left = hookedState;
            hookedState = -1;
            if (left >= 0) Tell(left, isEntering: false);
            // A hook may have sent the animator on already.
            hookedEntry = entry;
            hookedState = state;
            Tell(state, isEntering: true);
        }
        isTelling = false;
    }

    /// <summary>The controller goes, and with it the state and all calls that it hasn't made.</summary>
    public void Leave()
    {
        eventsUntil = float.MaxValue;
        if (hookedState >= 0) Tell(hookedState, isEntering: false);
        hookedState = -1;
        hookedEntry = entry;
    }

    void Tell(int index, bool isEntering)
    {
        hooks[index] ??= [.. layer.States[index].Hooks.Select(h => h.Make()).Where(h => h != null)];
        foreach (var hook in hooks[index])
            try
            {
                if (isEntering) hook.Enter(animator, Describe(index, 0), number);
                else hook.Exit(animator, Describe(index, 1), number);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"{hook.GetType().Name} of '{animator.Name}'");
            }
    }

    public void Run(float seconds)
    {
        faded += seconds;
        for (int i = 0; i < MostChanges; i++)
        {
            TellHooks();
            if (animator.IsStopped(this)) return;
            if (Follow(FindWay())) continue;
            if (seconds <= 0) return;
            int entered = entry;
            seconds = Advance(seconds);
            // An event may have sent the animator elsewhere, which then has the rest of the frame.
            if (entered == entry && seconds <= 0 && FindWay() == null) return;
        }
    }

    /// <summary>Goes on to the next moment at which the state may end by itself, and makes the calls on the way.</summary>
    /// <returns>what is left of the time.</returns>
    float Advance(float seconds)
    {
        float speed = Speed, length = Length;
        if (speed <= 0) return 0;
        float end = time + seconds * speed;
        foreach (var way in State.Transitions)
            if (way.After >= 0 && time < way.After * length && end > way.After * length && AreMet(way)) end = way.After * length;
        float left = seconds - (end - time) / speed;
        time = end;
        if (Movement?.Clip.Events.Length > 0) CallEvents();
        return left;
    }

    /// <summary>Those since the last time, in order; in a loop each round has its own.</summary>
    void CallEvents()
    {
        var clip = Movement.Clip;
        var (entered, after, until) = (entry, eventsUntil, time);
        eventsUntil = until;
        for (float round = clip.Loops ? MathF.Floor(MathF.Max(after, 0) / clip.Length) * clip.Length : 0; round <= until; round += clip.Length)
        {
            foreach (var e in clip.Events)
            {
                if (round + e.Time <= after || round + e.Time > until) continue;
                animator.Object.Send(e.Method, e.Argument);
                if (entered != entry || animator.IsStopped(this)) return;
            }
            if (!clip.Loops) return;
        }
    }

    Controller.Transition FindWay()
    {
        foreach (var way in layer.FromAny)
            if ((way.To != state || way.IsAgain) && AreMet(way) && IsTime(way)) return way;
        foreach (var way in State.Transitions)
            if (AreMet(way) && IsTime(way)) return way;
        return null;
    }

    bool IsTime(Controller.Transition way) => way.After < 0 || time >= way.After * Length - 1e-5f;

    bool AreMet(Controller.Transition way)
    {
        foreach (var condition in way.Conditions)
            if (!condition.IsMet(animator.Values)) return false;
        return true;
    }

    bool Follow(Controller.Transition way)
    {
        if (way == null) return false;
        foreach (var condition in way.Conditions)
            if (controller.Parameters[condition.Parameter].Kind == ParameterKind.Trigger) animator.Values[condition.Parameter] = 0;
        Go(way.To, 0, way.Blend);
        return true;
    }

    public void Finish()
    {
        if (!Loops) time = Length;
        fade = 0;
    }

    /// <summary>Puts the layer's movement over what the layers below it did.</summary>
    public void AddTo(Span<Pose> pose)
    {
        var movement = Movement;
        if (movement == null && number > 0 && faded >= fade) return;
        float share = fade <= 0 || faded >= fade ? 1 : Ease(faded / fade);
        int from = 0, to = 0;
        float part = 0;
        if (movement is { Clip.StepCount: > 0 }) (from, to, part) = movement.Clip.At(Loops ? time % Length : time);
        for (int b = 0; b < pose.Length; b++)
        {
            int place = movement == null || movement.Clip.StepCount == 0 ? -1 : movement.Places[b];
            bool isMoved = place >= 0 || number == 0;
            // What an upper layer doesn't move keeps the lower one's pose, also while it fades out.
            var goal = place < 0 ? number == 0 ? Pose.Rest : pose[b] : Pose.Between(movement.Clip.Steps[from + place], movement.Clip.Steps[to + place], part);
            if (share < 1 && (isMoved || moves[b])) goal = Pose.Between(before[b], goal, share);
            if (share >= 1) moves[b] = isMoved;
            now[b] = pose[b] = goal;
        }
        isPosed = true;
        if (movement?.Clip.Values.Length > 0) animator.SetValues(movement.Clip, Loops ? time % Length : time);
    }

    static float Ease(float t) => t * t * (3 - 2 * t);
}
