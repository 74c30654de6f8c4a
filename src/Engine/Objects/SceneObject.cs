namespace Zererizoz.Engine;

/// <summary>
/// A thing in a scene: a place in the tree, a placement in space, and components. Objects outside every scene are
/// templates: writable and copyable, but never woken, drawn or found.
/// </summary>
public sealed partial class SceneObject : EngineObject
{
    readonly List<Component> components = [];
    ChildStore children;
    SceneObject parent;
    Scene scene;
    bool active = true;
    string name = "", tag = "";

    /// <summary>A new object below another one, or at the root of the active scene.</summary>
    public SceneObject(string name, SceneObject parent = null) : this(name, parent == null ? App.Current.Scenes.Active : null)
    {
        if (parent != null) SetParent(parent, keepPlacement: false);
    }

    internal SceneObject(string name, Scene scene)
    {
        this.name = name;
        if (scene == null) return;
        scene.Roots.Insert(scene.Roots.Count, this);
        Enter(scene);
        ActivityChanged(wasActive: false);
    }

    /// <summary>A new object outside every scene: the root of a template.</summary>
    public static SceneObject NewTemplate(string name) => new(name, (Scene)null);

    public override string Name
    {
        get => name;
        set
        {
            if (scene != null) scene.App.Index.Renamed(this, name, value ?? "");
            name = value ?? "";
        }
    }

    /// <summary>One word that look-ups and triggers go by; not inherited.</summary>
    public string Tag
    {
        get => tag;
        set
        {
            if (scene != null) scene.App.Index.Retagged(this, tag, value ?? "");
            tag = value ?? "";
        }
    }

    /// <summary>One of 32 layers, by which cameras and rays choose; not inherited.</summary>
    public int Layer { get; set; }

    /// <summary>The scene that the object stands in; none for templates.</summary>
    public Scene Scene => scene;

    public bool IsTemplate => scene == null;

    // --- The tree ---

    public SceneObject Parent { get => parent == null ? null : parent; set => SetParent(value); }

    public SceneObject Root => parent == null ? this : parent.Root;

    public ChildList Children => children.Snapshot();

    public int ChildCount => children.Count;

    public SceneObject Child(int index) => (uint)index < (uint)children.Count ? children[index] : null;

    internal ref ChildStore ChildStore => ref children;

    /// <summary>Moves the object below another one, or to its scene's root.</summary>
    /// <param name="keepPlacement">true keeps the place in the world, false the place relative to the parent.</param>
    public void SetParent(SceneObject newParent, bool keepPlacement = true)
    {
        if (IsDestroyed || ReferenceEquals(newParent, parent)) return;
        for (var p = newParent; p != null; p = p.parent)
            if (ReferenceEquals(p, this)) throw new InvalidOperationException($"'{Name}' can't become a child of its own descendant '{newParent.Name}'");

        var (position, rotation, scale) = keepPlacement ? (Position, Rotation, WorldScale) : default;
        bool wasActive = IsActiveInTree;
        Detach();
        parent = newParent;
        var newScene = newParent == null ? scene : newParent.scene;
        if (HasSiblings) Siblings.Insert(Siblings.Count, this);
        PlacementChanged();
        if (keepPlacement)
        {
            (Position, Rotation) = (position, rotation);
            WorldScale = scale;
        }
        if (!ReferenceEquals(newScene, scene)) Enter(newScene);
        ParentChanged();
        ActivityChanged(wasActive);
    }

    /// <summary>The place among the siblings: the order of drawing, hits and layout.</summary>
    public int SiblingIndex
    {
        get => HasSiblings ? Siblings.IndexOf(this) : 0;
        set
        {
            if (IsDestroyed || !HasSiblings || SiblingIndex == value) return;
            Siblings.Remove(this);
            Siblings.Insert(Math.Clamp(value, 0, Siblings.Count), this);
            if (parent != null) parent.ChildrenChanged();
        }
    }

    public void MoveToFront() => SiblingIndex = 0;
    public void MoveToBack() => SiblingIndex = int.MaxValue;

    /// <summary>A template's root stands alone.</summary>
    bool HasSiblings => (object)parent != null || scene != null;

    ref ChildStore Siblings => ref (object)parent != null ? ref parent.children : ref scene.Roots;

    void Detach()
    {
        if (!HasSiblings) return;
        Siblings.Remove(this);
        if (parent != null) parent.ChildrenChanged();
    }

    /// <summary>Takes the object with all below it into a scene.</summary>
    void Enter(Scene newScene)
    {
        if (scene != null) scene.App.Index.Remove(this);
        scene = newScene;
        if (scene != null) scene.App.Index.Add(this);
        foreach (var child in children.Span) child.Enter(newScene);
    }

    internal void MoveToScene(Scene newScene)
    {
        Detach();
        parent = null;
        Enter(newScene);
        newScene.Roots.Insert(newScene.Roots.Count, this);
        PlacementChanged();
    }

    /// <summary>Marks the object, which becomes a root, to outlive scene changes.</summary>
    public void KeepAcrossScenes()
    {
        if (scene != null) MoveToScene(scene.App.Scenes.Kept);
    }

    /// <summary>Told after children came, went or changed order. Layout listens.</summary>
    partial void ChildrenChanged();

    /// <summary>Told after the object got another parent. Canvases and rectangles listen.</summary>
    partial void ParentChanged();

    // --- Activity ---

    /// <summary>The object's own flag; whether it is really active also depends on all above it.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || IsDestroyed) return;
            bool wasActive = IsActiveInTree;
            active = value;
            ActivityChanged(wasActive);
            if (parent != null) parent.ChildrenChanged();
        }
    }

    public bool IsActiveInTree { get; private set; }

    void ActivityChanged(bool wasActive)
    {
        bool isActive = active && scene is { IsAwake: true } && (parent == null || parent.IsActiveInTree);
        if (isActive == wasActive) return;
        if (isActive) Activate();
        else Deactivate();
    }

    /// <summary>Parents wake before their children, siblings in order; the hierarchy stands as a whole before the first wakes.</summary>
    internal void Activate()
    {
        MarkActive();
        WakeAll();
    }

    void MarkActive()
    {
        if (!active) return;
        IsActiveInTree = true;
        foreach (var child in children.Span) child.MarkActive();
    }

    void WakeAll()
    {
        if (!IsActiveInTree) return;
        for (int i = 0; i < components.Count; i++) components[i].ObjectShown();
        foreach (var child in Children) child.WakeAll();
    }

    internal void Deactivate()
    {
        if (!IsActiveInTree) return;
        IsActiveInTree = false;
        for (int i = 0; i < components.Count; i++) components[i].ObjectHidden();
        foreach (var child in Children) child.Deactivate();
    }

    // --- Components ---

    public IReadOnlyList<Component> Components => components;

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type));

    Component Add(Component component)
    {
        Attach(component);
        if (IsActiveInTree) component.ObjectShown();
        return component;
    }

    /// <summary>Adds a component without waking it, for builders that set it up before its object is shown.</summary>
    internal void Attach(Component component)
    {
        component.Object = this;
        components.Add(component);
        component.Attached();
    }

    internal void Detach(Component component)
    {
        components.Remove(component);
        component.Detached();
    }

    // --- The end ---

    /// <summary>Gone at once for everybody who looks; its last callbacks and its release come at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        var app = scene?.App;
        Detach();
        MarkDestroyed();
        app?.Release.Add(this);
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
        IsDestroyed = true;
        if (scene != null) scene.App.Index.Remove(this);
        foreach (var component in components) component.IsDestroyed = true;
        foreach (var child in children.Span) child.MarkDestroyed();
    }

    internal void ReleaseAll()
    {
        bool wasActive = IsActiveInTree;
        IsActiveInTree = false;
        foreach (var component in components) component.Finish(wasActive);
        foreach (var child in children.Span) child.ReleaseAll();
    }
}
