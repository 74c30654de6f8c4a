namespace Zererizoz.Engine;

/// <summary>
/// Finds what settings name. Objects and their components are looked for near the object that has the setting: among its
/// descendants, then among its parent's, and so on outwards. Assets come from the template's own bundle, or else from
/// what all share.
/// </summary>
sealed class TemplateReferences(App app, Bundle bundle) : IReferences
{
    /// <summary>Whose setting is read.</summary>
    public SceneObject At { get; set; }

    public object Find(Type type, string name)
    {
        if (type == typeof(TemplateCall)) return TemplateCall.Read(name, this);
        if (type == typeof(SceneObject) || type == typeof(EngineObject)) return FindObject(name);
        if (type.IsInterface || type.IsAssignableTo(typeof(Component))) return FindComponent(type, name);
        return bundle?.Load(type, name) ?? app.Resources.Load(type, Templates.Common + name) ?? app.Resources.Load(type, name) ?? FindElsewhere(type, name);
    }

    /// <summary>An asset of another bundle, whose name stands before it.</summary>
    object FindElsewhere(Type type, string name)
    {
        int slash = name.IndexOf('/');
        return slash < 0 ? null : app.Bundles.Named?.Invoke(name[..slash])?.Load(type, name[(slash + 1)..]);
    }

    object FindComponent(Type type, string name)
    {
        var found = FindObject(name);
        return found == null ? null : found.Components.FirstOrDefault(type.IsInstanceOfType);
    }

    SceneObject FindObject(string path)
    {
        if (path == "this") return At;
        for (var around = At; around != null; around = around.Parent)
        {
            if (around.Find(path) is var found && found != null) return found;
            if (FindFrom(around, path) is var self && self != null) return self;
        }
        return At.Scene?.Objects.Select(root => FindFrom(root, path)).FirstOrDefault(found => found != null);
    }

    /// <summary>A path that starts with the object's own name.</summary>
    static SceneObject FindFrom(SceneObject top, string path)
    {
        int slash = path.IndexOf('/');
        if (slash < 0) return top.Name == path ? top : null;
        return top.Name == path[..slash] ? top.Find(path[(slash + 1)..]) : null;
    }
}
