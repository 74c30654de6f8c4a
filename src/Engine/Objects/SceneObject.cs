namespace Zererizoz.Engine;

/// <summary>
/// A thing in a scene: a place in the tree, a placement in space, and components. Objects outside every scene are
/// templates: writable and copyable, but never woken, drawn or found.
/// </summary>
public sealed partial class SceneObject : EngineObject
{
    readonly List<Component> components = [];
    string name = "", tag = "";

    /// <summary>A new object below another one, or at the root of the active scene.</summary>
    public SceneObject(string name, SceneObject parent = null)
    {
        this.name = name ?? "";
        Settle(parent, keepPlacement: false);
    }

    SceneObject() { }

    /// <summary>A new object outside every scene: the root of a template.</summary>
    public static SceneObject NewTemplate(string name) => new() { name = name ?? "" };

    public override string Name
    {
        get => name;
        set
        {
            if (IsIndexed) scene.App.Index.Rename(this, name, value ?? "");
            name = value ?? "";
        }
    }

    /// <summary>One word that look-ups and triggers go by; not inherited.</summary>
    public string Tag
    {
        get => tag;
        set
        {
            if (IsIndexed) scene.App.Index.Retag(this, tag, value ?? "");
            tag = value ?? "";
        }
    }

    /// <summary>One of 32 layers, by which cameras and rays choose; not inherited.</summary>
    public int Layer { get; set; }

    /// <summary>The elements of templates that it is made from, the innermost first; none if code made it.</summary>
    public IReadOnlyList<TemplateLine> Origin { get; internal set; } = [];

    bool IsIndexed => scene != null && !IsDestroyed;
    internal SceneObject PreviousNamesake, NextNamesake;

    // --- Components ---

    public IReadOnlyList<Component> Components => components.FindAll(c => !c.IsDestroyed);

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type));

    Component Add(Component component)
    {
        Attach(component);
        if (IsActiveInTree) component.Show();
        return component;
    }

    /// <summary>Adds a component without waking it, for builders that set it up before its object is shown.</summary>
    internal void Attach(Component component)
    {
        component.Object = this;
        component.IsDestroyed = IsDestroyed;
        if (IsDestroyed) return;
        components.Add(component);
        component.TakeSignals();
        component.Attached();
    }

    internal void Forget(Component component)
    {
        // A destroyed object keeps its parts, for code that still runs inside it.
        if (!IsDestroyed) components.Remove(component);
    }

    // --- The end ---

    /// <summary>Gone at once for everybody who looks; its last callbacks and its release come at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        LeaveSiblings();
        MarkDestroyed();
        HideParts();
        scene?.App.Release.Add(this);
    }

    public void Destroy(float afterSeconds)
    {
        if (!IsDestroyed && scene != null) scene.App.Calls.Add(null, Destroy, afterSeconds);
    }

    public void DestroyChildren()
    {
        foreach (var child in Children) child.Destroy();
    }

    void MarkDestroyed()
    {
        if (scene != null) scene.App.Index.Remove(this);
        IsDestroyed = true;
        foreach (var component in components) component.IsDestroyed = true;
        foreach (var child in children.Span) child.MarkDestroyed();
    }

    void HideParts()
    {
        for (int i = 0; i < components.Count; i++) components[i].HideAtOnce();
        foreach (var child in children.Span) child.HideParts();
    }

    internal void Release()
    {
        MarkHidden();
        for (int i = 0; i < components.Count; i++) components[i].Release();
        foreach (var child in children.Span) child.Release();
    }
}
