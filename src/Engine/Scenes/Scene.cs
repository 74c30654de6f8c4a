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

    internal void Wake()
    {
        IsAwake = true;
        foreach (var root in Objects) root.Activate();
        IsLoaded = true;
    }
}

/// <summary>A scene on its way. A routine can wait for it.</summary>
public sealed class SceneLoad : Pending
{
    internal SceneLoad(string name, bool added) => (SceneName, IsAdded) = (name, added);

    public string SceneName { get; }
    internal bool IsAdded { get; }

    public Scene Scene { get; internal set; }
    public float Progress => IsDone ? 1 : 0;

    /// <summary>Why there is no scene; none after a success.</summary>
    public string Error { get; internal set; }

    public override bool IsDone => Scene != null || Error != null;
}
