namespace Zererizoz.Engine;

/// <summary>
/// Where the built content lies: in a folder "content" beside the program, or, in a source tree, in its artifacts. The file
/// bundles.txt there has a line for each bundle: name, version, and what it was built from.
/// </summary>
public static class BuiltContent
{
    public const string ListName = "bundles.txt", ResourcesName = "resources", BundlesName = "bundles", TextsName = "texts", PicturesName = "pictures";

    /// <summary>None if the content isn't built.</summary>
    public static string Folder { get; } = Find();

    /// <summary>The bundle that comes with the game.</summary>
    public static string Resources => PathOf(ResourcesName);

    /// <summary>The bundles to download, each a file of its name.</summary>
    public static string Bundles => PathOf(BundlesName);

    /// <summary>The texts that a realm sends, one file for each group of screens.</summary>
    public static string Texts => PathOf(TextsName);

    /// <summary>The pictures that a realm serves, in a folder for each language.</summary>
    public static string Pictures => PathOf(PicturesName);

    static string PathOf(string name) => Path.Combine(Folder ?? "", name);

    static string Find()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
            foreach (string folder in (string[])["content", Path.Combine("artifacts", "content")])
                if (Path.Combine(at.FullName, folder) is var path && File.Exists(Path.Combine(path, ListName))) return path;
        return null;
    }
}
