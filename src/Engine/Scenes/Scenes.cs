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
        Kept = NewScene("Kept");
        AddEmpty();
    }

    /// <summary>Where the objects live that outlive scene changes.</summary>
    internal Scene Kept { get; }

    /// <summary>New objects join this scene. There always is one.</summary>
    public Scene Active { get; private set; }

    /// <summary>With this frame's end, another scene comes or goes.</summary>
    public bool IsChanging => changes.Count > 0;

    /// <summary>The loaded scenes in the order in which they were loaded.</summary>
    public IReadOnlyList<Scene> Loaded => loaded;

    /// <summary>All scenes with objects, a preferred one first.</summary>
    internal Scene[] AllFrom(Scene first)
    {
        first ??= Active;
        return [first, .. loaded.Append(Kept).Where(s => !ReferenceEquals(s, first))];
    }

    /// <summary>Game seconds since a scene was last loaded.</summary>
    public float SecondsSinceLoad => (float)(app.Time.Game - loadedAt);

    /// <summary>Makes a scene known. The first one has the index 0.</summary>
    /// <param name="build">makes the scene's objects; they wake when all of them stand.</param>
    public void Define(string name, Action<Scene> build)
    {
        int index = known.FindIndex(k => k.Name == name);
        if (index < 0) known.Add((name, build));
        else known[index] = (name, build);
    }

    /// <summary>Finds scenes that aren't in the list, such as those in downloaded bundles: gives what makes their objects, or none.</summary>
    public Func<string, Action<Scene>> Others { get; set; }

    /// <summary>Whether a scene of that name can be loaded.</summary>
    public bool Has(string name) => known.Exists(k => k.Name == name) || Others?.Invoke(name) != null;

    /// <returns>the loaded scene of that name, or none.</returns>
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

    /// <summary>A scene that isn't loaded any more is no error.</summary>
    public SceneUnload Unload(Scene scene)
    {
        var unload = new SceneUnload();
        changes.Enqueue(() =>
        {
            if (scene != null) Remove(scene);
            unload.IsGone = true;
        });
        return unload;
    }

    public SceneUnload Unload(string name) => Unload(Find(name));

    /// <returns>false if the scene isn't loaded.</returns>
    public bool Activate(Scene scene)
    {
        if (scene == null || !loaded.Contains(scene)) return false;
        Active = scene;
        return true;
    }

    /// <summary>What the changes themselves ask for comes with the next frame's end.</summary>
    internal void RunChanges()
    {
        for (int count = changes.Count; count > 0; count--) changes.Dequeue()();
    }

    internal void DestroyAll()
    {
        foreach (var scene in loaded.Append(Kept).ToArray()) scene.Clear();
    }

    void Run(SceneLoad load)
    {
        var scene = Build(load);
        if (scene == null) return;
        if (!load.IsAdded)
        {
            foreach (var old in loaded.ToArray()) old.Clear();
            loaded.Clear();
            Active = scene;
        }
        loaded.Add(scene);
        scene.Wake();
        loadedAt = app.Time.Game;
        load.Scene = scene;
    }

    /// <summary>Makes the scene's objects, still asleep. Until they stand, nothing old is touched.</summary>
    /// <returns>none after an error, which the load then tells.</returns>
    Scene Build(SceneLoad load)
    {
        int index = known.FindIndex(k => k.Name == load.SceneName);
        var build = index < 0 ? Others?.Invoke(load.SceneName) : known[index].Build;
        if (build == null)
        {
            load.Error = $"there is no scene '{load.SceneName}'";
            Log.Error(load.Error);
            return null;
        }
        var scene = new Scene(app, load.SceneName, index);
        // What the builder makes without naming a parent belongs to its scene.
        var active = Active;
        Active = scene;
        try
        {
            build(scene);
            return scene;
        }
        catch (Exception e)
        {
            load.Error = $"the scene '{load.SceneName}' can't be built: {e.Message}";
            Log.Exception(e, $"building the scene '{load.SceneName}'");
            scene.Clear();
            return null;
        }
        finally
        {
            Active = active;
        }
    }

    void Remove(Scene scene)
    {
        if (!loaded.Contains(scene)) return;
        scene.Clear();
        loaded.Remove(scene);
        if (loaded.Count == 0) AddEmpty();
        else if (ReferenceEquals(Active, scene)) Active = loaded[^1];
    }

    void AddEmpty() => loaded.Add(Active = NewScene(""));

    Scene NewScene(string name) => new(app, name, -1) { IsAwake = true, IsLoaded = true };
}
