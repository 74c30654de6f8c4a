namespace Zererizoz.Engine;

/// <summary>A loaded scene: the roots of a tree of objects that come and go together.</summary>
public sealed class Scene
{
    internal ChildStore Roots;

    internal Scene(App app, string name, int index) => (App, Name, Index) = (app, name, index);

    public App App { get; }
    public string Name { get; }

    /// <summary>The scene's number in the game's list of scenes; -1 for those that are not in it.</summary>
    public int Index { get; }

    public ChildList Objects => Roots.Snapshot();

    public bool IsLoaded { get; internal set; }

    /// <summary>From the moment on at which the whole hierarchy stands, objects wake as they come.</summary>
    internal bool IsAwake;

    /// <summary>Everything in the scene is active before the first wakes.</summary>
    internal void Wake()
    {
        IsAwake = true;
        var roots = Objects;
        foreach (var root in roots) root.MarkActive();
        foreach (var root in roots) root.TellShown();
        IsLoaded = true;
    }

    /// <summary>Destroys all there is, also what last callbacks leave behind, unless they never stop.</summary>
    internal void Clear()
    {
        for (int round = 0; Roots.Count > 0 && round < 100; round++)
        {
            foreach (var root in Objects) root.Destroy();
            App.Release.Run();
        }
        IsLoaded = false;
    }
}

/// <summary>A scene on its way in. A routine can wait for it.</summary>
public sealed class SceneLoad : Pending
{
    internal SceneLoad(string name, bool added) => (SceneName, IsAdded) = (name, added);

    public string SceneName { get; }
    internal bool IsAdded { get; }

    /// <summary>The loaded scene, after all in it woke.</summary>
    public Scene Scene { get; internal set; }
    public float Progress => IsDone ? 1 : 0;

    /// <summary>Why there is no scene; none after a success.</summary>
    public string Error { get; internal set; }

    public override bool IsDone => Scene != null || Error != null;
}

/// <summary>A scene on its way out. A routine can wait for it, though not one that goes with it.</summary>
public sealed class SceneUnload : Pending
{
    internal bool IsGone;
    public override bool IsDone => IsGone;
}
