namespace Zererizoz.Engine;

/// <summary>
/// Where the built content lies: in a folder "content" beside the program, or, in a source tree, in its artifacts. The file
/// bundles.txt there has a line for each bundle: name, version, and what it was built from.
/// </summary>
public static class BuiltContent
{
    public const string ListName = "bundles.txt", Ending = ".bundle";

    /// <summary>None if the content isn't built.</summary>
    public static string Folder { get; } = Find();

    public static string PathOf(string bundle) => Path.Combine(Folder ?? "", bundle + Ending);

    static string Find()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
            foreach (string folder in (string[])["content", Path.Combine("artifacts", "content")])
                if (Path.Combine(at.FullName, folder) is var path && File.Exists(Path.Combine(path, ListName))) return path;
        return null;
    }
}
