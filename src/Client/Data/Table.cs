using System.Collections.ObjectModel;

namespace Zererizoz.Client;

/// <summary>
/// A list of records that keeps its order and finds them by any key: the first match wins, as if the list were walked,
/// but it is walked only once a key.
/// </summary>
public sealed class Table<T> : Collection<T>
{
    readonly Dictionary<object, object> indexes = [];

    public Table() { }

    public Table(IEnumerable<T> records)
    {
        foreach (var record in records) Items.Add(record);
    }

    /// <param name="key">a static lambda such as <c>static item => item.ItemId</c>; each gets an index of its own.</param>
    /// <returns>the first record with that key, or none.</returns>
    public T Find<TKey>(Func<T, TKey> key, TKey value) where TKey : notnull
    {
        if (!indexes.TryGetValue(key, out var index)) indexes[key] = index = IndexBy(key);
        return ((Dictionary<TKey, T>)index).GetValueOrDefault(value);
    }

    public T Find(Predicate<T> match)
    {
        foreach (var record in this)
            if (match(record)) return record;
        return default;
    }

    /// <summary>Equal records keep their order.</summary>
    public void Sort<TKey>(Func<T, TKey> by)
    {
        var sorted = Items.OrderBy(by).ToList();
        for (int i = 0; i < sorted.Count; i++) Items[i] = sorted[i];
        indexes.Clear();
    }

    public new List<T>.Enumerator GetEnumerator() => ((List<T>)Items).GetEnumerator();

    Dictionary<TKey, T> IndexBy<TKey>(Func<T, TKey> key)
    {
        var index = new Dictionary<TKey, T>(Count);
        foreach (var record in this) index.TryAdd(key(record), record);
        return index;
    }

    protected override void InsertItem(int index, T item)
    {
        indexes.Clear();
        base.InsertItem(index, item);
    }

    protected override void SetItem(int index, T item)
    {
        indexes.Clear();
        base.SetItem(index, item);
    }

    protected override void RemoveItem(int index)
    {
        indexes.Clear();
        base.RemoveItem(index);
    }

    protected override void ClearItems()
    {
        indexes.Clear();
        base.ClearItems();
    }
}

/// <summary>A record that its table finds by one number: <c>Config.ItemList.Find(itemId)</c>.</summary>
public interface IRecord
{
    int Id { get; }
}

public static class TableLookups
{
    /// <returns>the first record with that id, or none.</returns>
    public static T Find<T>(this Table<T> table, int id) where T : class, IRecord => table.Find(static record => record.Id, id);

    /// <summary>For records that cannot do without the one they name.</summary>
    public static T Get<T>(this Table<T> table, int id) where T : class, IRecord =>
        table.Find(id) ?? throw new GameDataException($"there is no {typeof(T).Name} {id}");

    /// <summary>For the short lists inside records. The key is a static lambda, so that a look-up leaves no garbage.</summary>
    /// <returns>the first record with that key, or none.</returns>
    public static T Find<T, TKey>(this List<T> records, Func<T, TKey> key, TKey value)
    {
        foreach (var record in records)
            if (EqualityComparer<TKey>.Default.Equals(key(record), value)) return record;
        return default;
    }
}
