/*
 * Keeps calls in a queue sorted by due game time, and lists those with an owner by method too, so
 * that they can be found and cancelled. Run takes out what is due and passes it to Call, which
 * requeues a repeating entry or unlists a single one before calling its method. A cancelled entry
 * leaves the list at once but stays queued until its time comes.
 */
namespace Zererizoz.Engine;

/// <summary>Methods to call after some game seconds. Equal times fire in the order of scheduling.</summary>
sealed class DelayedCalls(Clocks time)
{
    sealed record Entry(Behaviour Owner, Action Method, float Every)
    {
        public bool Cancelled;
    }

    readonly PriorityQueue<Entry, (double Due, long Number)> queue = new();
    readonly Dictionary<Action, List<Entry>> byMethod = [];
    readonly List<(Entry Entry, double Due)> due = [];
    long number;

    /// <param name="owner">with whom the call ends; none for calls that nobody cancels.</param>
    public void Add(Behaviour owner, Action method, float seconds, float every = 0)
    {
        var entry = new Entry(owner, method, every);
        if ((object)owner != null)
        {
            if (owner.IsDestroyed) return;
            owner.HasDelayedCalls = true;
            if (!byMethod.TryGetValue(method, out var same)) byMethod[method] = same = [];
            same.Add(entry);
        }
        queue.Enqueue(entry, (time.Game + Math.Max(seconds, 0), number++));
    }

    public bool IsPending(Behaviour owner, Action method) =>
        byMethod.TryGetValue(method, out var same) && same.Exists(e => ReferenceEquals(e.Owner, owner));

    public void Cancel(Behaviour owner, Action method)
    {
        if (!byMethod.TryGetValue(method, out var same)) return;
        foreach (var entry in same)
            if (ReferenceEquals(entry.Owner, owner)) entry.Cancelled = true;
        same.RemoveAll(static e => e.Cancelled);
        if (same.Count == 0) byMethod.Remove(method);
    }

    public void CancelAll(Behaviour owner)
    {
        foreach (var method in byMethod.Keys.ToArray()) Cancel(owner, method);
    }

    /// <summary>Calls what is due. What these calls schedule comes in a later frame, however short its delay.</summary>
    public void Run()
    {
        while (queue.TryPeek(out var entry, out var when) && when.Due <= time.Game)
        {
            queue.Dequeue();
            due.Add((entry, when.Due));
        }
        // Methods run only after the queue is drained; otherwise one that schedules itself again
        // with no delay would keep the loop above going forever.
        foreach (var (entry, at) in due) Call(entry, at);
        due.Clear();
    }

    void Call(Entry entry, double at)
    {
        if (entry.Cancelled) return;
        // Counting from the due time avoids drift, and missed turns are not made up: with Every 1,
        // due at 5 and run at 7.5, the next is due at 7.5, not 6.
        if (entry.Every > 0) queue.Enqueue(entry, (Math.Max(at + entry.Every, time.Game), number++));
        else Forget(entry);
        if ((object)entry.Owner != null && entry.Owner.IsDestroyed) return;
        try
        {
            entry.Method();
        }
        catch (Exception e)
        {
            Log.Exception(e, $"the delayed call {entry.Method.Method.Name}");
        }
    }

    void Forget(Entry entry)
    {
        // Calls without an owner were never listed, so nothing is removed for them.
        if (!byMethod.TryGetValue(entry.Method, out var same) || !same.Remove(entry)) return;
        if (same.Count == 0) byMethod.Remove(entry.Method);
    }
}
