using System.Reflection;

namespace Zererizoz.Engine;

/// <summary>Lower orders get their frame callbacks first; without the attribute it is 0.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FrameOrderAttribute(int order) : Attribute
{
    public int Order => order;
}

/// <summary>
/// Who gets which callback. A behaviour stands only in the lists of callbacks that its class really has, so objects
/// without work cost nothing.
/// </summary>
sealed class Callbacks
{
    [Flags]
    enum Has { Frame = 1, LateFrame = 2, PhysicsStep = 4 }

    readonly Dictionary<Type, (Has Has, int Order)> types = [];
    readonly Queue<Behaviour> starts = new();
    readonly Turn frames = new(Behaviour.Callback.Frame);
    readonly Turn lateFrames = new(Behaviour.Callback.LateFrame);
    readonly Turn physicsSteps = new(Behaviour.Callback.PhysicsStep);

    public void JoinStart(Behaviour behaviour) => starts.Enqueue(behaviour);

    public void Join(Behaviour behaviour)
    {
        var (has, order) = TypeOf(behaviour);
        if ((has & Has.Frame) != 0) frames.Add(behaviour, order);
        if ((has & Has.LateFrame) != 0) lateFrames.Add(behaviour, order);
        if ((has & Has.PhysicsStep) != 0) physicsSteps.Add(behaviour, order);
    }

    public void Leave(Behaviour behaviour)
    {
        var (has, order) = TypeOf(behaviour);
        if ((has & Has.Frame) != 0) frames.Remove(behaviour, order);
        if ((has & Has.LateFrame) != 0) lateFrames.Remove(behaviour, order);
        if ((has & Has.PhysicsStep) != 0) physicsSteps.Remove(behaviour, order);
    }

    /// <summary>Runs every pending start, those that starts bring with them included.</summary>
    public void RunStarts()
    {
        while (starts.TryDequeue(out var behaviour)) behaviour.RunStart();
    }

    public void RunFrames() => frames.Run();
    public void RunLateFrames() => lateFrames.Run();
    public void RunPhysicsSteps() => physicsSteps.Run();

    (Has, int) TypeOf(Behaviour behaviour)
    {
        var type = behaviour.GetType();
        if (types.TryGetValue(type, out var known)) return known;
        Has has = 0;
        foreach (var callback in Enum.GetValues<Has>())
            if (type.GetMethod(callback.ToString(), BindingFlags.Instance | BindingFlags.NonPublic, [])?.DeclaringType != typeof(Behaviour))
                has |= callback;
        return types[type] = (has, type.GetCustomAttribute<FrameOrderAttribute>()?.Order ?? 0);
    }

    /// <summary>One kind of callback: behaviours by order, then in the order in which they joined.</summary>
    sealed class Turn(Behaviour.Callback callback)
    {
        readonly SortedList<int, List<Behaviour>> byOrder = [];
        readonly Dictionary<Behaviour, int> places = new(ReferenceEqualityComparer.Instance as IEqualityComparer<Behaviour>);

        public void Add(Behaviour behaviour, int order)
        {
            if (!byOrder.TryGetValue(order, out var list)) byOrder[order] = list = [];
            places[behaviour] = list.Count;
            list.Add(behaviour);
        }

        /// <summary>Leaves a gap, so that a running loop keeps its place; the next run closes the gaps.</summary>
        public void Remove(Behaviour behaviour, int order)
        {
            if (places.Remove(behaviour, out int place)) byOrder[order][place] = null;
        }

        public void Run()
        {
            for (int k = 0; k < byOrder.Count; k++)
            {
                var list = byOrder.Values[k];
                CloseGaps(list);
                int count = list.Count;
                for (int i = 0; i < count; i++)
                    if (list[i] != null) list[i].Guarded(callback);
            }
        }

        void CloseGaps(List<Behaviour> list)
        {
            int kept = 0;
            for (int i = 0; i < list.Count; i++)
            {
                if ((object)list[i] == null) continue;
                if (kept != i) places[list[kept] = list[i]] = kept;
                kept++;
            }
            list.RemoveRange(kept, list.Count - kept);
        }
    }
}
