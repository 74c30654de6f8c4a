namespace Zererizoz.Engine;

/// <summary>A child that a behaviour binds before it wakes.</summary>
/// <param name="Type"><see cref="SceneObject"/>, or the component that the child must have.</param>
public sealed record ChildNeed(string Path, Type Type, bool IsOptional);

/// <summary>
/// What templates and tests know of a component class: how to make one, what can be set, which children it needs. The
/// build writes it for each class with <see cref="SettingAttribute"/> or <see cref="ChildAttribute"/>.
/// </summary>
public sealed class ComponentClass
{
    readonly Func<Component> make;

    /// <param name="make">none for classes of which there can't be one.</param>
    /// <param name="parent">the class that it derives from.</param>
    public ComponentClass(Type type, Func<Component> make, ComponentClass parent, Setting[] settings, ChildNeed[] children)
    {
        this.make = make;
        Type = type;
        Settings = parent == null ? settings : settings.Length == 0 ? parent.Settings : [.. parent.Settings, .. settings];
        Children = parent == null ? children : children.Length == 0 ? parent.Children : [.. parent.Children, .. children];
    }

    public Type Type { get; }
    public bool IsAbstract => make == null;

    /// <summary>What a template can set, inherited settings first.</summary>
    public IReadOnlyList<Setting> Settings { get; }

    public IReadOnlyList<ChildNeed> Children { get; }

    public Component Make() => make();

    /// <summary>Letter case is ignored.</summary>
    /// <returns>none if there is no such setting.</returns>
    public Setting Setting(string name)
    {
        // From the end, since a derived class may replace an inherited setting.
        for (int i = Settings.Count - 1; i >= 0; i--)
            if (Settings[i].Name.Equals(name, StringComparison.OrdinalIgnoreCase)) return Settings[i];
        return null;
    }
}

/// <summary>The component classes of one assembly. The build writes one, named ComponentList, into each.</summary>
public interface IComponentList
{
    IReadOnlyList<string> Names { get; }
    ComponentClass Named(string name);
}

/// <summary>The component classes that templates can name: the engine's, and those that the game adds at its start.</summary>
public sealed class ComponentClasses
{
    readonly Dictionary<string, IComponentList> lists = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, ComponentClass> known = new(StringComparer.OrdinalIgnoreCase);

    internal ComponentClasses() => Add(new ComponentList());

    public IEnumerable<string> Names => lists.Keys;

    /// <summary>Of two classes with the same name, the one added last counts.</summary>
    public void Add(IComponentList list)
    {
        foreach (string name in list.Names)
        {
            lists[name] = list;
            known.Remove(name);
        }
    }

    /// <summary>A class by its name, letter case ignored; nested ones as "Outer.Inner".</summary>
    /// <returns>none if there is no such class.</returns>
    public ComponentClass Named(string name)
    {
        if (known.TryGetValue(name, out var found)) return found;
        if (!lists.TryGetValue(name, out var list)) return null;
        string exact = list.Names.First(n => n.Equals(name, StringComparison.OrdinalIgnoreCase));
        return known[name] = list.Named(exact);
    }
}
