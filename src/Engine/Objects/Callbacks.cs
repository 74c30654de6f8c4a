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
        var (has, _) = TypeOf(behaviour);
        if ((has & Has.Frame) != 0) frames.Remove(behaviour);
        if ((has & Has.LateFrame) != 0) lateFrames.Remove(behaviour);
        if ((has & Has.PhysicsStep) != 0) physicsSteps.Remove(behaviour);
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
        /// <summary>Those of one order. Who leaves leaves a gap, so that a running loop keeps its place; the next run closes it.</summary>
        sealed class Rank(int order)
        {
            public readonly int Order = order;
            public readonly List<Behaviour> Members = [];
            public bool HasGaps;
        }

        // A new array for each new order: a running loop goes on over the old one.
        Rank[] ranks = [];
        readonly Dictionary<Behaviour, (Rank, int)> places = new(ReferenceEqualityComparer.Instance);

        public void Add(Behaviour behaviour, int order)
        {
            var rank = Array.Find(ranks, r => r.Order == order);
            if (rank == null) ranks = [.. ranks.Append(rank = new Rank(order)).OrderBy(r => r.Order)];
            places[behaviour] = (rank, rank.Members.Count);
            rank.Members.Add(behaviour);
        }

        public void Remove(Behaviour behaviour)
        {
            if (!places.Remove(behaviour, out var place)) return;
            var (rank, index) = place;
            rank.Members[index] = null;
            rank.HasGaps = true;
        }

        public void Run()
        {
            foreach (var rank in ranks)
            {
                if (rank.HasGaps) CloseGaps(rank);
                // Who joins meanwhile has the next turn.
                int count = rank.Members.Count;
                for (int i = 0; i < count; i++)
                    if (rank.Members[i] != null) rank.Members[i].Guarded(callback);
            }
        }

        void CloseGaps(Rank rank)
        {
            rank.Members.RemoveAll(static member => (object)member == null);
            for (int i = 0; i < rank.Members.Count; i++) places[rank.Members[i]] = (rank, i);
            rank.HasGaps = false;
        }
    }
}
