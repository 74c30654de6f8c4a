using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>A part of a scene object. The engine's own parts derive from it; the game derives from <see cref="Behaviour"/>.</summary>
public abstract class Component : EngineObject
{
    bool isShown;

    /// <summary>What templates can name and set; classes with settings or children have their own.</summary>
    public static readonly ComponentClass ComponentClass = new(typeof(Component), null, null, [], []);

    public SceneObject Object { get; internal set; }

    public override string Name { get => Object.Name; set => Object.Name = value; }

    public Vector3 Position { get => Object.Position; set => Object.Position = value; }
    public bool IsActiveInTree => !IsDestroyed && Object.IsActiveInTree;

    protected App App => Object.Scene?.App ?? App.Current;

    public T Get<T>() where T : class => Object.Get<T>();
    public SceneObject Find(string path) => Object.Find(path);
    public T Find<T>(string path) where T : class => Object.Find<T>(path);
    public SceneObject Need(string path) => Object.Need(path);
    public T Need<T>(string path) where T : class => Object.Need<T>(path);

    // --- Looking through all scenes, the part's own first ---

    /// <summary>See <see cref="SceneObject.Named"/>.</summary>
    protected SceneObject Named(string path) => SceneObject.Named(path, Object.Scene);

    protected SceneObject[] Tagged(string tag) => SceneObject.Tagged(tag, Object.Scene);
    protected T Any<T>() where T : class => SceneObject.Any<T>(Object.Scene);
    protected List<T> All<T>() where T : class => SceneObject.All<T>(Object.Scene);

    /// <summary>Destroys this part alone; its object stays.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        HideAtOnce();
        if (Object.Scene != null) Object.Scene.App.Release.Add(this);
        else Release();
    }

    // --- What the object tells its parts ---

    internal void Show()
    {
        if (isShown || IsDestroyed) return;
        isShown = true;
        try
        {
            ObjectShown();
        }
        catch (Exception e)
        {
            Log.Exception(e, $"showing the {GetType().Name} of '{Name}'");
        }
    }

    internal void Hide()
    {
        if (!isShown) return;
        isShown = false;
        try
        {
            ObjectHidden();
        }
        catch (Exception e)
        {
            Log.Exception(e, $"hiding the {GetType().Name} of '{Name}'");
        }
    }

    /// <summary>Rays, drawing and sound must miss what is destroyed from the next line on; only the game hears of it later.</summary>
    internal void HideAtOnce()
    {
        if (this is not Behaviour) Hide();
    }

    /// <summary>The end of the frame in which the part was destroyed.</summary>
    internal void Release()
    {
        Hide();
        Finish();
        Detached();
        Object.Forget(this);
    }

    /// <summary>The part has its object; nothing else stands yet.</summary>
    internal virtual void Attached() { }

    /// <summary>The part is released. It comes after <see cref="ObjectHidden"/>.</summary>
    internal virtual void Detached() { }

    /// <summary>The object became active in the tree, or the part came to an active one. Never twice without the other between.</summary>
    internal virtual void ObjectShown() { }

    internal virtual void ObjectHidden() { }

    private protected virtual void Finish() { }

    // --- What the build writes ---

    internal void TakeSettings(Component from, Copier copier) => CopySettings(from, copier);

    /// <summary>
    /// Takes over from another part of the same type what a template can set: the members with <see cref="SettingAttribute"/>.
    /// </summary>
    protected virtual void CopySettings(Component from, Copier copier) { }

    internal void TakeSignals() => OwnSignals();

    /// <summary>Makes the part the source of each signal that its class declares, so that they fall silent with it.</summary>
    protected virtual void OwnSignals() { }

    protected void Own(SignalBase signal)
    {
        if (signal != null) signal.Source = this;
    }
}
