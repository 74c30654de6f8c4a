using System.Text;
using Zererizoz.Engine;

namespace Zererizoz.Client.Tests;

/// <summary>Small asset bundles for a test's own game, found by name like downloaded ones.</summary>
static class TestBundles
{
    public static void AddBundle(this App app, string name, string kind, params (string Name, string Text)[] assets)
    {
        var writer = new BundleWriter();
        foreach (var (asset, text) in assets) writer.Add(kind, asset, Encoding.UTF8.GetBytes(text));
        string path = Path.Combine(app.DataFolder, name);
        writer.Save(path);
        app.AddBundle(name, path);
    }

    /// <summary>The game's own bundle of that name.</summary>
    public static void AddBuiltBundle(this App app, string name) => app.AddBundle(name, Path.Combine(BuiltContent.Bundles, name));

    static void AddBundle(this App app, string name, string path)
    {
        var config = app.Part<ConfigStore>();
        config.SystemSettingList["assetBundleUrl"] = "memory:";
        (config.VersionList ??= []).Add($"Android/`{name}`1");
        config.AssetBundleRefList[config.GetAssetBundleAddress(config.VersionList[^1])] = app.Bundles.OpenFile(path);
    }
}
