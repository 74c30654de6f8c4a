namespace Zererizoz.Engine;

/// <summary>Finds the objects of all loaded scenes by name and by tag.</summary>
sealed class ObjectIndex
{
    readonly Dictionary<string, List<SceneObject>> byName = [];
    readonly Dictionary<string, List<SceneObject>> byTag = [];

    public void Add(SceneObject o)
    {
        Put(byName, o.Name, o);
        if (o.Tag != "") Put(byTag, o.Tag, o);
    }

    public void Remove(SceneObject o)
    {
        Take(byName, o.Name, o);
        if (o.Tag != "") Take(byTag, o.Tag, o);
    }

    public void Renamed(SceneObject o, string from, string to)
    {
        Take(byName, from, o);
        Put(byName, to, o);
    }

    public void Retagged(SceneObject o, string from, string to)
    {
        if (from != "") Take(byTag, from, o);
        if (to != "") Put(byTag, to, o);
    }

    /// <summary>The first active object of that name, of the preferred scene if it has one.</summary>
    public SceneObject Named(string name, Scene preferred)
    {
        SceneObject found = null;
        if (!byName.TryGetValue(name, out var list)) return null;
        foreach (var o in list)
        {
            if (!o.IsActiveInTree) continue;
            if (preferred == null || ReferenceEquals(o.Scene, preferred)) return o;
            found = (object)found == null ? o : found;
        }
        return found;
    }

    public SceneObject[] Tagged(string tag) => byTag.TryGetValue(tag, out var list) ? [.. list.Where(o => o.IsActiveInTree)] : [];

    static void Put(Dictionary<string, List<SceneObject>> index, string key, SceneObject o)
    {
        if (!index.TryGetValue(key, out var list)) index[key] = list = [];
        list.Add(o);
    }

    static void Take(Dictionary<string, List<SceneObject>> index, string key, SceneObject o)
    {
        if (!index.TryGetValue(key, out var list)) return;
        int place = list.FindLastIndex(x => ReferenceEquals(x, o));
        if (place >= 0) list.RemoveAt(place);
        if (list.Count == 0) index.Remove(key);
    }
}
