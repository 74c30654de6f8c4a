using System.Runtime.InteropServices;

namespace Zererizoz.Engine;

/// <summary>Finds the objects of all loaded scenes by name and by tag.</summary>
sealed class ObjectIndex
{
    /// <summary>
    /// All objects of one name in the order in which they came, linked through the objects themselves: an open window
    /// may have hundreds called "Text", and each must leave without a search.
    /// </summary>
    internal struct Namesakes
    {
        public SceneObject First, Last;
    }

    readonly Dictionary<string, Namesakes> byName = [];
    readonly Dictionary<string, List<SceneObject>> byTag = [];

    public void Add(SceneObject o)
    {
        AddName(o, o.Name);
        if (o.Tag != "") AddTag(o, o.Tag);
    }

    public void Remove(SceneObject o)
    {
        RemoveName(o, o.Name);
        if (o.Tag != "") RemoveTag(o, o.Tag);
    }

    public void Rename(SceneObject o, string from, string to)
    {
        RemoveName(o, from);
        AddName(o, to);
    }

    public void Retag(SceneObject o, string from, string to)
    {
        if (from != "") RemoveTag(o, from);
        if (to != "") AddTag(o, to);
    }

    /// <summary>The first active object of that name, of the preferred scene if it has one.</summary>
    public SceneObject Named(string name, Scene preferred)
    {
        SceneObject elsewhere = null;
        byName.TryGetValue(name, out var namesakes);
        for (var o = namesakes.First; (object)o != null; o = o.NextNamesake)
        {
            if (!o.IsActiveInTree) continue;
            if (ReferenceEquals(o.Scene, preferred)) return o;
            if ((object)elsewhere == null) elsewhere = o;
        }
        return elsewhere;
    }

    /// <summary>The active objects with a tag, the preferred scene's first.</summary>
    public SceneObject[] Tagged(string tag, Scene preferred) =>
        byTag.TryGetValue(tag, out var list) ? [.. list.Where(o => o.IsActiveInTree).OrderBy(o => ReferenceEquals(o.Scene, preferred) ? 0 : 1)] : [];

    void AddName(SceneObject o, string name)
    {
        ref var namesakes = ref CollectionsMarshal.GetValueRefOrAddDefault(byName, name, out _);
        (o.PreviousNamesake, o.NextNamesake) = (namesakes.Last, null);
        if ((object)namesakes.Last == null) namesakes.First = o;
        else namesakes.Last.NextNamesake = o;
        namesakes.Last = o;
    }

    void RemoveName(SceneObject o, string name)
    {
        var (previous, next) = (o.PreviousNamesake, o.NextNamesake);
        if ((object)previous != null) previous.NextNamesake = next;
        if ((object)next != null) next.PreviousNamesake = previous;
        (o.PreviousNamesake, o.NextNamesake) = (null, null);
        if ((object)previous != null && (object)next != null) return;

        if ((object)previous == null && (object)next == null)
        {
            byName.Remove(name);
            return;
        }
        ref var namesakes = ref CollectionsMarshal.GetValueRefOrNullRef(byName, name);
        if ((object)previous == null) namesakes.First = next;
        else namesakes.Last = previous;
    }

    void AddTag(SceneObject o, string tag)
    {
        if (!byTag.TryGetValue(tag, out var list)) byTag[tag] = list = [];
        list.Add(o);
    }

    void RemoveTag(SceneObject o, string tag) => byTag[tag].RemoveAt(byTag[tag].FindLastIndex(x => ReferenceEquals(x, o)));
}
