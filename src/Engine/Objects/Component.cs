using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>A part of a scene object. The engine's own parts derive from it; the game derives from <see cref="Behaviour"/>.</summary>
public abstract class Component : EngineObject
{
    /// <summary>What templates can name and set; classes with settings or children have their own.</summary>
    public static readonly ComponentClass ComponentClass = new(typeof(Component), null, null, [], []);

    public SceneObject Object { get; internal set; }

    public override string Name { get => Object.Name; set => Object.Name = value; }

    public Vector3 Position { get => Object.Position; set => Object.Position = value; }
    public bool IsActiveInTree => !IsDestroyed && Object.IsActiveInTree;

    protected App App => Object.Scene.App;

    public T Get<T>() where T : class => Object.Get<T>();
    public SceneObject Find(string path) => Object.Find(path);
    public T Find<T>(string path) where T : class => Object.Find<T>(path);

    /// <summary>Destroys this part alone; its object stays.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        if (Object.Scene != null) Object.Scene.App.Release.Add(this);
        else Object.Detach(this);
    }

    // What the object tells its parts.

    /// <summary>The part has its object; nothing else stands yet.</summary>
    internal virtual void Attached() { }
    internal virtual void Detached() { }
    internal virtual void ObjectShown() { }
    internal virtual void ObjectHidden() { }
    /// <summary>The end of the frame in which the part was destroyed.</summary>
    internal virtual void Finish(bool wasActive) { if (wasActive) ObjectHidden(); Detached(); }

    internal void TakeSettings(Component from, Copier copier) => CopySettings(from, copier);

    /// <summary>
    /// Takes over from another part of the same type what a template can set. The build writes it for members with
    /// <see cref="SettingAttribute"/>.
    /// </summary>
    protected virtual void CopySettings(Component from, Copier copier) { }
}
