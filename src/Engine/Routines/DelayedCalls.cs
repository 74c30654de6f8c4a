namespace Zererizoz.Engine;

/// <summary>Methods to call after some game seconds. Equal times fire in the order of scheduling.</summary>
sealed class DelayedCalls(Clocks time)
{
    sealed record Entry(Behaviour Owner, Action Method, float Every)
    {
        public bool Cancelled;
    }

    readonly PriorityQueue<Entry, (double Due, long Number)> queue = new();
    readonly Dictionary<(Behaviour, Action), List<Entry>> byMethod = [];
    long number;

    public void Add(Behaviour owner, Action method, float seconds, float every = 0)
    {
        var entry = new Entry(owner, method, every);
        if (!byMethod.TryGetValue((owner, method), out var same)) byMethod[(owner, method)] = same = [];
        same.Add(entry);
        Enqueue(entry, seconds);
    }

    public bool IsPending(Behaviour owner, Action method) => byMethod.ContainsKey((owner, method));

    public void Cancel(Behaviour owner, Action method)
    {
        if (!byMethod.Remove((owner, method), out var entries)) return;
        foreach (var entry in entries) entry.Cancelled = true;
    }

    public void CancelAll(Behaviour owner)
    {
        if (byMethod.Count == 0) return;
        foreach (var (who, method) in byMethod.Keys.Where(k => ReferenceEquals(k.Item1, owner)).ToList()) Cancel(who, method);
    }

    public void Run()
    {
        double now = time.Game;
        while (queue.TryPeek(out var entry, out var when) && when.Due <= now)
        {
            queue.Dequeue();
            if (entry.Cancelled) continue;
            if (entry.Every > 0) Enqueue(entry, entry.Every);
            else Forget(entry);
            if ((object)entry.Owner != null && entry.Owner.IsDestroyed) continue;
            try
            {
                entry.Method();
            }
            catch (Exception e)
            {
                Log.Exception(e, $"the delayed call {entry.Method.Method.Name}");
            }
        }
    }

    void Enqueue(Entry entry, float seconds) => queue.Enqueue(entry, (time.Game + Math.Max(seconds, 0), number++));

    void Forget(Entry entry)
    {
        var key = (entry.Owner, entry.Method);
        if (!byMethod.TryGetValue(key, out var same)) return;
        same.Remove(entry);
        if (same.Count == 0) byMethod.Remove(key);
    }
}
