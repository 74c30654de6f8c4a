namespace Zererizoz.Engine;

public sealed partial class SceneObject
{
    /// <summary>
    /// An active object of any scene by its name, or by a path whose first name it has; hidden children along the rest
    /// of the path are found too.
    /// </summary>
    /// <param name="first">the scene to look in before the others.</param>
    public static SceneObject Named(string path, Scene first = null)
    {
        path = path.TrimStart('/');
        int slash = path.IndexOf('/');
        var index = App.Current.Index;
        if (slash < 0) return index.Named(path, first);
        var top = index.Named(path[..slash], first);
        return top == null ? null : top.Find(path[(slash + 1)..]);
    }

    /// <summary>The active objects with a tag.</summary>
    public static SceneObject[] Tagged(string tag) => App.Current.Index.Tagged(tag);

    /// <summary>A component of an active object of any scene.</summary>
    public static T Any<T>(Scene first = null) where T : class => All<T>(first).FirstOrDefault();

    /// <summary>Every component of a type on active objects, the given scene's first.</summary>
    public static IEnumerable<T> All<T>(Scene first = null) where T : class =>
        App.Current.Scenes.All.OrderBy(s => ReferenceEquals(s, first) ? 0 : 1).SelectMany(s => s.Objects)
            .Where(o => o.IsActiveInTree).SelectMany(o => o.GetInChildren<T>());

    /// <summary>A descendant by its path, hidden ones included: names with "/" between them, the first match in sibling order.</summary>
    /// <returns>none if there is no such child.</returns>
    public SceneObject Find(string path)
    {
        var rest = path.AsSpan();
        var at = this;
        while (true)
        {
            int slash = rest.IndexOf('/');
            var step = slash < 0 ? rest : rest[..slash];
            at = step is ".." ? at.Parent : at.ChildNamed(step);
            if ((object)at == null || slash < 0) return at;
            rest = rest[(slash + 1)..];
        }
    }

    public T Find<T>(string path) where T : class => Find(path) is var o && o != null ? o.Get<T>() : null;

    SceneObject ChildNamed(ReadOnlySpan<char> wanted)
    {
        foreach (var child in children.Span)
            if (child.name.Length == wanted.Length && wanted.SequenceEqual(child.name)) return child;
        return null;
    }

    /// <summary>This object or the first descendant of that name, depth first. Skeletons are searched so.</summary>
    public SceneObject FindDeep(string wanted)
    {
        if (name == wanted) return this;
        foreach (var child in children.Span)
        {
            var found = child.FindDeep(wanted);
            if (found != null) return found;
        }
        return null;
    }

    public T Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found && !component.IsDestroyed) return found;
        return null;
    }

    public IEnumerable<T> GetAll<T>() where T : class => components.ToArray().Where(c => !c.IsDestroyed).OfType<T>();

    public T GetInParents<T>() where T : class
    {
        for (var o = this; o != null; o = o.parent)
            if (o.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>The components of this object and of all below it, depth first.</summary>
    /// <param name="hidden">also of hidden objects.</param>
    public List<T> GetInChildren<T>(bool hidden = false) where T : class
    {
        var found = new List<T>();
        Collect(found, hidden);
        return found;
    }

    void Collect<T>(List<T> found, bool hidden) where T : class
    {
        if (!hidden && !active) return;
        foreach (var component in components)
            if (component is T match && !component.IsDestroyed) found.Add(match);
        foreach (var child in children.Span) child.Collect(found, hidden);
    }

    /// <summary>Calls a method by name on each behaviour of the object that has it.</summary>
    /// <returns>whether one had it.</returns>
    public bool Send(string method, object argument = null)
    {
        bool heard = false;
        foreach (var behaviour in GetAll<Behaviour>()) heard |= behaviour.Call(method, argument);
        return heard;
    }
}
