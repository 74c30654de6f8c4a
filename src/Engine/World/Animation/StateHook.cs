namespace Zererizoz.Engine;

/// <summary>What an animator is doing: a state by its name and tag, and how much of its movement has passed.</summary>
/// <param name="Part">1 at the end, where it stays; of a movement that loops also the rounds before.</param>
/// <param name="Length">in seconds, at the speed at which it plays.</param>
public readonly record struct AnimatorState(string Name, string Tag, float Part, float Length);

/// <summary>
/// Called when an animator enters and leaves a state. Each animator has its own, which may keep things between the calls. On
/// leaving, the new state is the current one already; then it is entered.
/// </summary>
public abstract class StateHook
{
    public virtual void Enter(Animator animator, AnimatorState state, int layer) { }
    public virtual void Exit(Animator animator, AnimatorState state, int layer) { }
}

/// <summary>The hooks that animators can name. The game makes its own known at its start.</summary>
public sealed class StateHooks
{
    readonly Dictionary<string, Func<StateHook>> makers = [];
    readonly HashSet<string> missing = [];

    public void Add<T>() where T : StateHook, new() => makers[typeof(T).Name] = () => new T();

    internal StateHook Make(string name)
    {
        if (makers.TryGetValue(name, out var make)) return make();
        if (missing.Add(name)) Log.Warning($"an animator names the state hook '{name}', which is unknown");
        return null;
    }
}

/// <summary>A hook as a controller names it, with numbers for its fields: "hook MultiPlayState Count=3".</summary>
sealed record HookMaker(string Name, (string Field, int Value)[] Values)
{
    public StateHook Make()
    {
        var hook = App.Current.Part<StateHooks>().Make(Name);
        if (hook == null) return null;
        foreach (var (field, value) in Values) hook.GetType().GetField(field)?.SetValue(hook, value);
        return hook;
    }
}
