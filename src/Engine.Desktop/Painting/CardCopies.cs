namespace Zererizoz.Engine.Desktop;

/// <summary>
/// Copies on the graphics card of things that the engine keeps in memory. They are made on first use, kept up to date, and
/// released when nothing has used them for a while.
/// </summary>
abstract class CardCopies<TSource, TCopy> : IDisposable where TSource : class where TCopy : class
{
    const float SecondsBetweenSweeps = 2, SecondsUnused = 15;

    readonly Dictionary<TSource, Entry> entries = new(ReferenceEqualityComparer.Instance);
    float now, sweptAt;

    sealed class Entry
    {
        public TCopy Copy;
        public float LastUse;
    }

    public int Count => entries.Count;

    protected abstract TCopy Make(TSource source);
    protected abstract void Update(TSource source, TCopy copy);
    protected abstract void Release(TCopy copy);

    public TCopy Find(TSource source)
    {
        if (entries.TryGetValue(source, out var entry)) Update(source, entry.Copy);
        else entries.Add(source, entry = new() { Copy = Make(source) });
        entry.LastUse = now;
        return entry.Copy;
    }

    public void EndFrame()
    {
        now = Clock.RealNow;
        if (now - sweptAt < SecondsBetweenSweeps) return;
        sweptAt = now;
        ReleaseUnused(SecondsUnused);
    }

    void ReleaseUnused(float seconds)
    {
        foreach (var (source, entry) in entries)
        {
            if (now - entry.LastUse < seconds) continue;
            Release(entry.Copy);
            entries.Remove(source); // allowed while looping over a dictionary
        }
    }

    public void Dispose() => ReleaseUnused(0);
}
