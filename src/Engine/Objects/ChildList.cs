using System.Collections;

namespace Zererizoz.Engine;

/// <summary>
/// An object's children as they stood when the list was taken. Loops run over it while handlers add, remove,
/// re-parent and destroy; nothing is copied unless that really happens.
/// </summary>
public readonly struct ChildList(SceneObject[] items, int count) : IReadOnlyList<SceneObject>
{
    public int Count => count;

    public SceneObject this[int index] =>
        (uint)index < (uint)count ? items[index] : throw new ArgumentOutOfRangeException(nameof(index), index, $"the object has {count} children");

    public Enumerator GetEnumerator() => new(items, count);
    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator(SceneObject[] items, int count) : IEnumerator<SceneObject>
    {
        int index = -1;

        public readonly SceneObject Current => items[index];
        readonly object IEnumerator.Current => Current;
        public bool MoveNext() => ++index < count;
        public void Reset() => index = -1;
        public readonly void Dispose() { }
    }
}

/// <summary>The storage behind <see cref="ChildList"/>: an array that is copied only if a snapshot of it is out.</summary>
struct ChildStore
{
    static readonly SceneObject[] None = [];

    SceneObject[] items;
    int count;
    bool snapshotOut;

    public readonly int Count => count;
    public readonly SceneObject this[int index] => items[index];
    public readonly ReadOnlySpan<SceneObject> Span => items.AsSpan(0, count);

    public ChildList Snapshot()
    {
        snapshotOut = true;
        return new ChildList(items ?? None, count);
    }

    public void Insert(int index, SceneObject child)
    {
        // Appending never disturbs a snapshot: it keeps its own count.
        if (items == null || count == items.Length) Renew(Math.Max(4, count * 2));
        else if (snapshotOut && index < count) Renew(items.Length);
        if (index < count) Array.Copy(items, index, items, index + 1, count - index);
        items[index] = child;
        count++;
    }

    public int Remove(SceneObject child)
    {
        int index = IndexOf(child);
        if (index < 0) return index;
        if (snapshotOut) Renew(items.Length);
        Array.Copy(items, index + 1, items, index, --count - index);
        items[count] = null;
        return index;
    }

    public readonly int IndexOf(SceneObject child)
    {
        // The last child is the one most often asked for: it was just added.
        for (int i = count - 1; i >= 0; i--)
            if (ReferenceEquals(items[i], child)) return i;
        return -1;
    }

    void Renew(int capacity)
    {
        var copy = new SceneObject[capacity];
        if (count > 0) Array.Copy(items, copy, count);
        items = copy;
        snapshotOut = false;
    }
}
