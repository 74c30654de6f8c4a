namespace Zererizoz.Engine;

public sealed partial class SceneObject
{
    // --- In all scenes: active objects only ---

    /// <summary>
    /// An active object by its name, or by a path whose first name it has; hidden children along the rest of the path are
    /// found too.
    /// </summary>
    /// <param name="first">the scene to look in before the others; the active one if none is given.</param>
    public static SceneObject Named(string path, Scene first = null)
    {
        path = path.TrimStart('/');
        int slash = path.IndexOf('/');
        var top = App.Current.Index.Named(slash < 0 ? path : path[..slash], first ?? App.Current.Scenes.Active);
        return slash < 0 || (object)top == null ? top : top.Find(path[(slash + 1)..]);
    }

    /// <summary>The active objects with a tag.</summary>
    public static SceneObject[] Tagged(string tag, Scene first = null) => App.Current.Index.Tagged(tag, first ?? App.Current.Scenes.Active);

    /// <summary>A component of an active object.</summary>
    public static T Any<T>(Scene first = null) where T : class
    {
        foreach (var scene in App.Current.Scenes.AllFrom(first))
            foreach (var root in scene.Objects)
                if (root.FirstInChildren<T>() is { } found) return found;
        return null;
    }

    /// <summary>Every component of a type on active objects.</summary>
    public static List<T> All<T>(Scene first = null) where T : class
    {
        var found = new List<T>();
        foreach (var scene in App.Current.Scenes.AllFrom(first))
            foreach (var root in scene.Objects) root.Collect(found, hidden: false);
        return found;
    }

    /// <summary>Calls a method by name on the active object of that name, as a device answers.</summary>
    /// <returns>whether somebody had the method.</returns>
    public static bool SendTo(string objectName, string method, string text) =>
        Named(objectName) is var o && o != null && o.Send(method, text);

    // --- From this object on ---

    /// <summary>A descendant by its path, hidden ones included: names with "/" between them, the first match in sibling order.</summary>
    /// <remarks>The path "." is this object itself, and the step ".." leads to the parent.</remarks>
    /// <returns>none if there is no such child.</returns>
    public SceneObject Find(string path) => FindFrom(path);

    public T Find<T>(string path) where T : class
    {
        var found = FindFrom(path);
        return (object)found == null ? null : found.Get<T>();
    }

    /// <summary>Finds a descendant that must exist.</summary>
    /// <exception cref="InvalidOperationException">names the path, and this object with all above it, so the template is among them.</exception>
    public SceneObject Need(string path) =>
        FindFrom(path) is var found && (object)found != null ? found : throw new InvalidOperationException($"'{FullPath}' has no child '{path}'");

    /// <inheritdoc cref="Need(string)"/>
    public T Need<T>(string path) where T : class =>
        Need(path).Get<T>() is { } part ? part : throw new InvalidOperationException($"'{FullPath}': its child '{path}' has no {typeof(T).Name}");

    /// <summary>Its name, after those of all above it.</summary>
    public string FullPath => (object)parent == null ? name : $"{parent.FullPath}/{name}";

    SceneObject FindFrom(ReadOnlySpan<char> path)
    {
        if (path is ".") return this;
        int slash = path.IndexOf('/');
        var step = slash < 0 ? path : path[..slash];
        if (step is "..") return slash < 0 || (object)parent == null ? parent : parent.FindFrom(path[(slash + 1)..]);
        foreach (var child in children.Span)
        {
            if (!step.SequenceEqual(child.name)) continue;
            if (slash < 0) return child;
            // Of several children with one name, the first that leads on counts.
            if (child.FindFrom(path[(slash + 1)..]) is var found && (object)found != null) return found;
        }
        return null;
    }

    /// <summary>This object or the first descendant of that name, depth first. Skeletons are searched so.</summary>
    public SceneObject FindDeep(string wanted)
    {
        if (name == wanted) return this;
        foreach (var child in children.Span)
        {
            var found = child.FindDeep(wanted);
            if ((object)found != null) return found;
        }
        return null;
    }

    public T Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found && IsThere(component)) return found;
        return null;
    }

    /// <summary>All components of a type, as they are now.</summary>
    public IEnumerable<T> GetAll<T>() where T : class => components.ToArray().Where(IsThere).OfType<T>();

    public T GetInParents<T>() where T : class
    {
        for (var o = this; (object)o != null; o = o.parent)
            if (o.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>The components of this object and of all below it, depth first.</summary>
    /// <param name="hidden">also of objects that are not active in the tree. A template is searched by its own flags.</param>
    public List<T> GetInChildren<T>(bool hidden = false) where T : class
    {
        var found = new List<T>();
        Collect(found, hidden);
        return found;
    }

    void Collect<T>(List<T> found, bool hidden) where T : class
    {
        if (!hidden && !IsVisible) return;
        foreach (var component in components)
            if (component is T match && IsThere(component)) found.Add(match);
        foreach (var child in children.Span) child.Collect(found, hidden);
    }

    T FirstInChildren<T>() where T : class
    {
        if (!IsVisible) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in children.Span)
            if (child.FirstInChildren<T>() is { } found) return found;
        return null;
    }

    bool IsVisible => IsTemplate ? active : IsActiveInTree;

    /// <summary>Code that still runs inside a destroyed object finds its parts as they were.</summary>
    bool IsThere(Component component) => !component.IsDestroyed || IsDestroyed;

    /// <summary>Calls a method by name on each behaviour of the object that has it.</summary>
    /// <returns>whether one had it.</returns>
    public bool Send(string method, object argument = null)
    {
        bool heard = false;
        // Without a copy of the list, for footsteps come all the time.
        for (int i = 0; i < components.Count; i++)
            if (components[i] is Behaviour behaviour) heard |= behaviour.Call(method, argument);
        return heard;
    }
}
