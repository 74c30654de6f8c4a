namespace Zererizoz.Client;

// The downloaded asset bundles and what is taken out of them.
public partial class ConfigStore
{
    readonly Dictionary<string, Bundle> AssetBundlesDic = [];

    /// <summary>The folder of this version's bundles.</summary>
    public string AssetBundleVersion
    {
        get => ConnectMode != EnConnectMode.CLIENT_ONLY ? field : ServerType switch
        {
            EnServerType.DEV => "dev2/",
            EnServerType.LIVE => "6-0-7/",
            _ => "1-0-8/",
        };
        set;
    }

    /// <summary>What there is to download: folder, file name and version of each bundle, with a backquote between them.</summary>
    public List<string> VersionList { get; set; }

    /// <summary>The open bundles by address and version.</summary>
    public Dictionary<(string Url, int Version), Bundle> AssetBundleRefList { get; } = [];

    /// <summary>Where an entry of <see cref="VersionList"/> lies.</summary>
    /// <returns>no address as long as the settings name no server for bundles.</returns>
    public (string Url, int Version) GetAssetBundleAddress(string entry)
    {
        if (!SystemSettingList.TryGetValue("assetBundleUrl", out string server)) return default;
        string[] parts = entry.Split('`');
        return (server + parts[0] + AssetBundleVersion + parts[1], int.Parse(parts[2]));
    }

    public Bundle GetAssetBundle(string url, int version) => AssetBundleRefList.GetValueOrDefault((url, version));

    /// <summary>The bundle of that name; if there is none, the first one with the word in its name.</summary>
    public Bundle GetAssetBundle(string name)
    {
        string entry = VersionList?.Find(entry => entry.Split('`')[1] == name) ?? VersionList?.Find(entry => entry.Contains(name));
        return entry == null ? null : AssetBundleRefList.GetValueOrDefault(GetAssetBundleAddress(entry));
    }

    /// <summary>As <see cref="GetAssetBundle(string)"/>, but searches for each name only until its bundle is found.</summary>
    public Bundle GetAssetBundleFromDic(string name)
    {
        if (string.IsNullOrEmpty(name)) return null;
        if (AssetBundlesDic.TryGetValue(name, out var bundle)) return bundle;
        bundle = GetAssetBundle(name);
        if (bundle != null) AssetBundlesDic.Add(name, bundle);
        return bundle;
    }

    /// <summary>Counts templates that one file makes for many names, too.</summary>
    public bool ContainsBundleAsset(string bundleName, string assetName) =>
        GetAssetBundleFromDic(bundleName) is { } bundle && (bundle.Contains(assetName) || bundle.Load<SceneObject>(assetName) != null);

    /// <summary>The one way to a template, a sprite, a sound or anything else that was downloaded.</summary>
    /// <returns>none if the bundle or the asset is missing; the log says which.</returns>
    public T LoadBundleAsset<T>(string bundleName, string assetName) where T : class
    {
        if (string.IsNullOrEmpty(bundleName) || string.IsNullOrEmpty(assetName)) return null;
        var bundle = GetAssetBundleFromDic(bundleName);
        if (bundle == null)
        {
            Log.Info($"Cannot Find Bundle :: Bundle Name :{bundleName}");
            return null;
        }
        var asset = bundle.Load<T>(assetName);
        if (asset == null) Log.Info($"Cannot Find Assset :: Bundle Name : {bundleName} :: Asset Name : {assetName}");
        if (asset is SceneObject template) SetObjectFont(template);
        return asset;
    }

    // --- Called by name only ---

    /// <summary>Closes a bundle. What was taken out of it stays.</summary>
    public void Unload(string url, int version)
    {
        if (!AssetBundleRefList.Remove((url, version), out var bundle)) return;
        App.Current.Bundles.Close(bundle);
        foreach (var (name, known) in AssetBundlesDic)
            if (known == bundle) AssetBundlesDic.Remove(name);
    }
}
