using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// Moves what hangs on its object: bones, and in windows also rectangles, colours and active flags. A
/// <see cref="Engine.Controller"/> says how; the game steers it by parameters. It stands still while its object is hidden
/// and begins anew when it is shown; switched off, it leaves the movement's end behind.
/// </summary>
public sealed partial class Animator : Behaviour
{
    Controller controller;
    AnimatorLayer[] layers = [];
    Pose[] pose = [];
    (SceneObject Object, Vector3 Position, Quaternion Rotation, Vector3 Scale)[] bones = [];

    /// <summary>Where everything lay before it was first moved: another controller starts from there, not from a pose.</summary>
    readonly Dictionary<string, (SceneObject, Vector3, Quaternion, Vector3)> rest = [];
    readonly Dictionary<Clip, Action<float>[]> values = [];

    internal float[] Values { get; private set; } = [];

    /// <summary>Can be exchanged at any time: parameters that both know keep their values, and the running state is left.</summary>
    [Setting]
    public Controller Controller
    {
        get => controller;
        set
        {
            if (ReferenceEquals(controller, value)) return;
            foreach (var layer in layers) layer.Leave();
            var old = (controller, Values);
            controller = value;
            Values = value == null ? [] : Array.ConvertAll(value.Parameters, p =>
                old.controller is { } c && Array.FindIndex(c.Parameters, o => o.Name == p.Name) is var i and >= 0 ? old.Values[i] : p.Default);
            layers = value == null ? [] : [.. value.Layers.Select((_, i) => new AnimatorLayer(this, value, i))];
            bones = null;
            values.Clear();
        }
    }

    /// <summary>The state in which it begins when it is shown, if that isn't the controller's first one.</summary>
    [Setting] public string FirstState { get; set; } = "";

    // --- Parameters; those that the controller doesn't have are harmless ---

    public IReadOnlyList<AnimatorParameter> Parameters => controller?.Parameters ?? [];

    public bool GetBool(string parameter) => GetFloat(parameter) != 0;
    public int GetInt(string parameter) => (int)GetFloat(parameter);
    public float GetFloat(string parameter) => Index(parameter) is var i and >= 0 ? Values[i] : 0;

    public void Set(string parameter, bool value) => Set(parameter, value ? 1f : 0);
    public void Set(string parameter, int value) => Set(parameter, (float)value);

    public void Set(string parameter, float value)
    {
        if (Index(parameter) is var i and >= 0) Values[i] = value;
    }

    /// <summary>Sets a trigger. It stays set until a transition uses it or it is reset.</summary>
    public void Fire(string trigger) => Set(trigger, true);
    public void Reset(string trigger) => Set(trigger, false);

    /// <summary>A trigger is set, and no transition has used it yet.</summary>
    public bool HasTrigger
    {
        get
        {
            for (int i = 0; i < Values.Length; i++)
                if (Values[i] != 0 && controller.Parameters[i].Kind == ParameterKind.Trigger) return true;
            return false;
        }
    }

    public void ResetTriggers()
    {
        for (int i = 0; i < Values.Length; i++)
            if (controller.Parameters[i].Kind == ParameterKind.Trigger) Values[i] = 0;
    }

    int Index(string parameter)
    {
        if (controller == null) return -1;
        var parameters = controller.Parameters;
        for (int i = 0; i < parameters.Length; i++)
            if (parameters[i].Name == parameter) return i;
        return -1;
    }

    // --- States ---

    public AnimatorState State(int layer = 0) => (uint)layer < (uint)layers.Length ? layers[layer].Current : new("", "", 0, 0);

    /// <summary>The calls of the running state's movement in their order, and which of them it has yet to make.</summary>
    public IEnumerable<(ClipEvent Call, bool IsAhead)> Calls(int layer = 0) => (uint)layer < (uint)layers.Length ? layers[layer].Calls : [];

    /// <summary>Goes to a state at once, at a part of its movement; on a hidden object it starts when that is shown.</summary>
    /// <returns>false if there is no such state.</returns>
    public bool Play(string state, int layer = 0, float at = 0, float blend = 0)
    {
        if ((uint)layer >= (uint)layers.Length || layers[layer].Find(state) is var index && index < 0) return false;
        layers[layer].Go(index, at, blend);
        layers[layer].WasPlayed = !IsRunning;
        if (IsRunning) layers[layer].TellHooks();
        return true;
    }

    protected override void Shown()
    {
        App.Part<Animators>().Add(this);
        foreach (var layer in layers)
        {
            if (!layer.WasPlayed) layer.Go(Math.Max(layer.Find(FirstState), 0), 0, 0);
            layer.WasPlayed = false;
        }
    }

    protected override void Hidden()
    {
        App.Part<Animators>().Remove(this);
        if (!Object.IsActiveInTree || IsDestroyed) return;
        foreach (var layer in layers) layer.Finish();
        Apply();
    }

    // --- Moving ---

    /// <summary>Whether a call made by the animator itself ended what it was doing.</summary>
    internal bool IsStopped(AnimatorLayer layer) => !IsRunning || Array.IndexOf(layers, layer) < 0;

    internal void Run(float seconds)
    {
        foreach (var layer in layers) layer.Run(seconds);
        if (IsRunning) Apply();
    }

    void Apply()
    {
        if (layers.Length == 0) return;
        HoldBones();
        foreach (var layer in layers) layer.AddTo(pose);
        for (int i = 0; i < bones.Length; i++)
        {
            ref readonly var bone = ref bones[i];
            if ((object)bone.Object == null || bone.Object.IsDestroyed) continue;
            ref readonly var moved = ref pose[i];
            // A figure with a larger or smaller body moves as much farther or less far.
            bone.Object.SetPlacement(bone.Position + moved.Move * bone.Scale, bone.Rotation * moved.Turn, bone.Scale * moved.Scale);
        }
    }

    /// <summary>
    /// Bones are looked up once, before the first pose or by this call. After that they may hang anywhere, as when a rider's body
    /// is put onto its mount.
    /// </summary>
    public void HoldBones()
    {
        if (bones != null || controller == null) return;
        pose = new Pose[controller.Bones.Length];
        bones = Array.ConvertAll(controller.Bones, name =>
        {
            if (rest.TryGetValue(name, out var known) && known.Item1 != null) return known;
            var found = Locate(name);
            return rest[name] = (object)found == null ? default : (found, found.LocalPosition, found.LocalRotation, found.LocalScale);
        });
    }

    SceneObject Locate(string name)
    {
        var found = name is "" or "." ? Object : name.Contains('/') ? Object.Find(name) : FindBone(Object, name);
        return found == null ? null : found;
    }

    /// <summary>Depth first, but not into what another animator moves: a rider's mount has bones of the same names.</summary>
    static SceneObject FindBone(SceneObject at, string name)
    {
        foreach (var child in at.ChildStore.Span)
        {
            if (child.Name == name) return child;
            if (child.Get<Animator>() == null && FindBone(child, name) is var found && found != null) return found;
        }
        return null;
    }

    internal void SetValues(Clip clip, float time)
    {
        if (!values.TryGetValue(clip, out var setters))
            values[clip] = setters =
                [.. clip.Values.Select(v => Locate(v.Target) is var target && target != null ? v.Bind(target) : null).Where(s => s != null)];
        foreach (var set in setters) set(time);
    }
}

/// <summary>All animators that run, in the order in which they were shown.</summary>
sealed class Animators
{
    readonly List<Animator> running = [];
    readonly App app = App.Current;

    public Animators() => app.Each(Phase.Animation, Run);

    public void Add(Animator animator) => running.Add(animator);

    /// <summary>Leaves a gap, so that a running loop keeps its place.</summary>
    public void Remove(Animator animator)
    {
        int index = running.FindLastIndex(a => ReferenceEquals(a, animator));
        if (index >= 0) running[index] = null;
    }

    void Run()
    {
        running.RemoveAll(static a => (object)a == null);
        float seconds = app.Time.FrameLength;
        int count = running.Count;
        for (int i = 0; i < count; i++)
        {
            var animator = running[i];
            if ((object)animator == null) continue;
            try
            {
                animator.Run(seconds);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"the animator of '{animator.Name}'");
            }
        }
    }
}
