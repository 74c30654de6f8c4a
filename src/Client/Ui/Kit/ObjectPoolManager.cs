using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Idle objects of one kind, the last returned on top. An empty pool makes a whole batch.</summary>
sealed class CObjectPool(int creationCount, Func<SceneObject> create)
{
    readonly Stack<SceneObject> idle = new(creationCount);

    public int Count => idle.Count;

    public void Allocate()
    {
        for (int i = 0; i < creationCount; i++) idle.Push(create());
    }

    public SceneObject Pop()
    {
        if (idle.Count == 0) Allocate();
        return idle.Pop();
    }

    /// <summary>An object that lies here already is taken back once.</summary>
    public void Push(SceneObject o)
    {
        if (!idle.Contains(o)) idle.Push(o);
    }
}

/// <summary>
/// Effects, drops, toasts and combat texts that come and go many times a second, kept ready by key: a built-in path, or
/// "bundle:asset". Every pooled object is named after its key.
/// </summary>
public sealed partial class ObjectPoolManager : Behaviour
{
    readonly Dictionary<string, CObjectPool> pools = [];
    readonly Dictionary<SceneObject, Routine> returns = new(ReferenceEqualityComparer.Instance as IEqualityComparer<SceneObject>);

    /// <summary>Where idle objects lie. The owner places it below itself.</summary>
    public SceneObject container { get; private set; }

    protected override void Wake() => container = new SceneObject("PoolingObjects");

    public void AddObjectPoolByResources(string path, int creationCount)
    {
        foreach (string name in App.Resources?.Names<SceneObject>(path) ?? [])
            AddObjectPool(name, creationCount, () => App.Resources.Load<SceneObject>(name));
    }

    public void AddObjectPoolByAssetBundle(string bundleName, int creationCount)
    {
        foreach (string name in Config.GetAssetBundleFromDic(bundleName)?.Names<SceneObject>() ?? [])
            AddObjectPoolByAssetBundle(bundleName, name, creationCount);
    }

    public void AddObjectPoolByAssetBundle(string bundleName, string assetName, int creationCount) =>
        AddObjectPool($"{bundleName}:{assetName}", creationCount, () => Config.LoadBundleAsset<SceneObject>(bundleName, assetName));

    public void AddObjectPoolByAssetBundle(string bundleName, SceneObject template, int creationCount) =>
        AddObjectPool($"{bundleName}:{template.Name}", creationCount, () => template);

    /// <summary>Registers the bundle's templates one a frame. Before its turn a key has no pool.</summary>
    public IEnumerator<Wait> AddObjectPoolByAssetBundleAsync(string bundleName, int creationCount)
    {
        if (Config.GetAssetBundleFromDic(bundleName) is not { } bundle) yield break;
        foreach (string name in bundle.Names<SceneObject>())
        {
            var load = bundle.LoadLater<SceneObject>(name);
            yield return load;
            if (load.Asset != null) AddObjectPoolByAssetBundle(bundleName, load.Asset, creationCount);
        }
    }

    void AddObjectPool(string key, int creationCount, Func<SceneObject> template)
    {
        if (pools.ContainsKey(key)) return;
        var pool = new CObjectPool(Math.Max(creationCount, 1), Create);
        pool.Allocate();
        pools[key] = pool;

        SceneObject Create()
        {
            var source = template();
            var copy = source == null ? new SceneObject(key) : CopyHidden(source);
            copy.Active = false;
            copy.SetParent(container, keepPlacement: false);
            copy.Name = key;
            return copy;
        }
    }

    /// <summary>The copy lies hidden from the start: it wakes when it is first taken.</summary>
    SceneObject CopyHidden(SceneObject template)
    {
        bool wasActive = template.Active;
        template.Active = false;
        var copy = template.Copy(container);
        template.Active = wasActive;
        return copy;
    }

    public bool ContainsKey(string key) => pools.ContainsKey(key);

    /// <param name="lifetime">after so many game seconds the object returns by itself; 0 for never.</param>
    /// <returns>null for a key without a pool.</returns>
    public SceneObject PopObject(string key, float lifetime = 0, bool activate = true)
    {
        if (!pools.TryGetValue(key, out var pool)) return null;
        var taken = pool.Pop();
        if (taken == null)
        {
            Log.Info($"{key} :: NULL");
            return null;
        }
        taken.Active = activate;
        (taken.Position, taken.Rotation) = (Vector3.Zero, Quaternion.Identity);
        if (lifetime > 0)
        {
            ForgetReturn(taken);
            returns[taken] = Run(PushObjectAfterTime(key, taken, lifetime));
        }
        return taken;
    }

    public void PushObject(string key, SceneObject o)
    {
        if (o == null || !pools.TryGetValue(key, out var pool)) return;
        ForgetReturn(o);
        o.Active = false;
        o.SetParent(container);
        pool.Push(o);
    }

    IEnumerator<Wait> PushObjectAfterTime(string key, SceneObject o, float seconds)
    {
        yield return Wait.Seconds(seconds);
        // It may have been destroyed meanwhile, and then nobody else forgets it.
        returns.Remove(o);
        PushObject(key, o);
    }

    void ForgetReturn(SceneObject o)
    {
        if (returns.Remove(o, out var routine)) routine.Stop();
    }

    // --- Called by name only ---

    public void RemoveObjectPool(string key)
    {
        if (!pools.Remove(key, out var pool)) return;
        while (pool.Count > 0) pool.Pop().Destroy();
    }
}

/// <summary>Holds the pools that all play scenes share, and what the start scene fills them with.</summary>
public sealed partial class ResourceContainer : Behaviour
{
    public readonly record struct LoadTag(string name, int count);

    sealed class Shared { public ResourceContainer Current; }

    public static ResourceContainer Instance => App.Current.Part<Shared>().Current;

    public ObjectPoolManager ObjectPoolManager { get; private set; }
    public List<LoadTag> BundleLoadTagList { get; } = [];
    public List<LoadTag> ResourcesLoadTagList { get; } = [];

    protected override void Wake()
    {
        var shared = App.Part<Shared>();
        if (shared.Current != null)
        {
            Destroy();
            return;
        }
        shared.Current = this;
        Object.KeepAcrossScenes();
        ObjectPoolManager = Object.Add<ObjectPoolManager>();
        ObjectPoolManager.container.SetParent(Object);
    }
}
