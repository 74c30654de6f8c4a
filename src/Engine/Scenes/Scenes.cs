namespace Zererizoz.Engine;

/// <summary>
/// The game's scenes. Loading and unloading happen at the end of the frame, in the order in which they were asked for:
/// a routine may unload its own scene and go on to its next wait, and an old scene is wholly gone before the next wakes.
/// </summary>
public sealed class Scenes
{
    readonly App app;
    readonly List<(string Name, Action<Scene> Build)> known = [];
    readonly List<Scene> loaded = [];
    readonly Queue<Action> changes = new();
    double loadedAt;

    internal Scenes(App app)
    {
        this.app = app;
        Kept = new(app, "Kept", -1) { IsAwake = true, IsLoaded = true };
        Active = new(app, "", -1) { IsAwake = true, IsLoaded = true };
        loaded.Add(Active);
    }

    /// <summary>Where the objects live that outlive scene changes.</summary>
    internal Scene Kept { get; }

    /// <summary>New objects join this scene.</summary>
    public Scene Active { get; private set; }

    /// <summary>The loaded scenes in the order in which they were loaded.</summary>
    public IReadOnlyList<Scene> Loaded => loaded;

    internal IEnumerable<Scene> All => loaded.Append(Kept);

    public float SecondsSinceLoad => (float)(app.Time.Game - loadedAt);

    /// <summary>Makes a scene known. The first one has the index 0.</summary>
    public void Define(string name, Action<Scene> build)
    {
        int index = known.FindIndex(k => k.Name == name);
        if (index < 0) known.Add((name, build));
        else known[index] = (name, build);
    }

    public Scene Find(string name) => loaded.Find(s => s.Name == name);

    /// <param name="added">beside the loaded scenes instead of in their place.</param>
    public SceneLoad Load(string name, bool added = false)
    {
        var load = new SceneLoad(name, added);
        changes.Enqueue(() => Run(load));
        return load;
    }

    public SceneLoad Load(int index, bool added = false) =>
        Load((uint)index < (uint)known.Count ? known[index].Name : $"#{index}", added);

    public void Unload(Scene scene) => changes.Enqueue(() => Remove(scene));

    public bool Activate(Scene scene)
    {
        if (scene == null || !loaded.Contains(scene)) return false;
        Active = scene;
        return true;
    }

    internal void RunChanges()
    {
        for (int count = changes.Count; count > 0; count--) changes.Dequeue()();
    }

    internal void DestroyAll()
    {
        foreach (var scene in loaded.ToArray()) Clear(scene);
        Clear(Kept);
        loaded.Clear();
    }

    void Run(SceneLoad load)
    {
        int index = known.FindIndex(k => k.Name == load.SceneName);
        if (index < 0)
        {
            load.Error = $"there is no scene '{load.SceneName}'";
            Log.Error(load.Error);
            return;
        }
        if (!load.IsAdded)
            foreach (var old in loaded.ToArray()) Remove(old);

        var scene = new Scene(app, load.SceneName, index);
        loaded.Add(scene);
        var before = Active;
        if (!load.IsAdded || before == null) Active = scene;
        Build(scene, known[index].Build);
        scene.Wake();
        loadedAt = app.Time.Game;
        load.Scene = scene;
    }

    void Build(Scene scene, Action<Scene> build)
    {
        // What the builder makes without naming a parent belongs to its scene.
        var active = Active;
        Active = scene;
        try
        {
            build(scene);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"building the scene '{scene.Name}'");
        }
        Active = active;
    }

    void Remove(Scene scene)
    {
        if (!loaded.Remove(scene)) return;
        Clear(scene);
        scene.IsLoaded = false;
        if (ReferenceEquals(Active, scene)) Active = loaded.LastOrDefault();
    }

    void Clear(Scene scene)
    {
        foreach (var root in scene.Objects) root.Destroy();
        app.Release.Run();
    }
}
