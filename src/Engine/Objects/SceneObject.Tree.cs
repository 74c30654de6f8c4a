namespace Zererizoz.Engine;

public sealed partial class SceneObject
{
    // Compared by reference in here: inside a destroyed tree the parents still stand.
    SceneObject parent;
    ChildStore children;
    Scene scene;

    /// <summary>The scene that the object stands in; none for templates.</summary>
    public Scene Scene => scene;

    public bool IsTemplate => scene == null;

    public SceneObject Parent { get => parent; set => SetParent(value); }

    public SceneObject Root => (object)parent == null ? this : parent.Root;

    /// <summary>The children as they are now: loops over them don't mind what handlers do meanwhile.</summary>
    public ChildList Children => children.Snapshot();

    public int ChildCount => children.Count;

    /// <returns>none if there are fewer children.</returns>
    public SceneObject Child(int index) => (uint)index < (uint)children.Count ? children[index] : null;

    internal ref ChildStore ChildStore => ref children;

    /// <summary>Moves the object below another one, or to its scene's root. A destroyed parent counts as none.</summary>
    /// <param name="keepPlacement">true keeps the place in the world, false the place relative to the parent.</param>
    public void SetParent(SceneObject newParent, bool keepPlacement = true)
    {
        if (newParent == null) newParent = null;
        if (IsDestroyed || ReferenceEquals(newParent, parent)) return;
        for (var p = newParent; (object)p != null; p = p.parent)
            if (ReferenceEquals(p, this)) throw new InvalidOperationException($"'{Name}' can't become a child of its own descendant '{newParent.Name}'");

        Move(newParent, (object)newParent == null ? scene : newParent.scene, keepPlacement);
    }

    /// <summary>
    /// A new object's first place: below a parent, or at the root of the active scene. What is made for a parent that was
    /// destroyed meanwhile is gone with it.
    /// </summary>
    void Settle(SceneObject newParent, bool keepPlacement)
    {
        if ((object)newParent == null) Move(null, App.Current.Scenes.Active, keepPlacement);
        else if (newParent.IsDestroyed) MarkDestroyed();
        else Move(newParent, newParent.scene, keepPlacement);
    }

    void Move(SceneObject newParent, Scene newScene, bool keepPlacement)
    {
        var (position, rotation, scale) = keepPlacement ? (Position, Rotation, WorldScale) : default;
        LeaveSiblings();
        parent = newParent;
        if (!ReferenceEquals(newScene, scene)) Enter(newScene);
        if (HasSiblings) Siblings.Insert(Siblings.Count, this);
        PlacementChanged();
        ParentChanged();
        if (keepPlacement)
        {
            (Position, Rotation) = (position, rotation);
            WorldScale = scale;
        }
        if ((object)parent != null) parent.ChildrenChanged();
        ActivityChanged();
    }

    /// <summary>Takes the object with all below it into a scene, or out of every scene.</summary>
    void Enter(Scene newScene)
    {
        if (scene != null) scene.App.Index.Remove(this);
        scene = newScene;
        if (scene != null) scene.App.Index.Add(this);
        foreach (var child in children.Span) child.Enter(newScene);
    }

    /// <summary>Marks the object, which becomes a root, to outlive scene changes.</summary>
    public void KeepAcrossScenes()
    {
        if (!IsDestroyed && scene != null && !ReferenceEquals(scene, scene.App.Scenes.Kept)) Move(null, scene.App.Scenes.Kept, keepPlacement: true);
    }

    // --- Siblings ---

    /// <summary>The place among the siblings: the order of drawing, hits and layout.</summary>
    public int SiblingIndex
    {
        get => HasSiblings ? Math.Max(Siblings.IndexOf(this), 0) : 0;
        set
        {
            if (IsDestroyed || !HasSiblings || SiblingIndex == value) return;
            Siblings.Remove(this);
            Siblings.Insert(Math.Clamp(value, 0, Siblings.Count), this);
            if ((object)parent != null) parent.ChildrenChanged();
        }
    }

    /// <summary>Before all siblings, so it is drawn behind them.</summary>
    public void MoveFirst() => SiblingIndex = 0;

    /// <summary>After all siblings, so it is drawn over them.</summary>
    public void MoveLast() => SiblingIndex = int.MaxValue;

    /// <summary>A template's root stands alone.</summary>
    bool HasSiblings => (object)parent != null || scene != null;

    ref ChildStore Siblings => ref (object)parent != null ? ref parent.children : ref scene.Roots;

    void LeaveSiblings()
    {
        if (!HasSiblings) return;
        Siblings.Remove(this);
        if ((object)parent != null) parent.ChildrenChanged();
    }

    /// <summary>Told after children came, went, changed order, were shown or hidden. Layout listens.</summary>
    partial void ChildrenChanged();

    /// <summary>Told after the object got another parent. Canvases and rectangles listen.</summary>
    partial void ParentChanged();
}
