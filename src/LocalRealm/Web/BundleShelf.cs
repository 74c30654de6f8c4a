namespace Zererizoz.LocalRealm;

/// <summary>The asset bundles: plain files in one folder. Those of a language are named "res_" and its code.</summary>
sealed class BundleShelf(string folder)
{
    public const string LanguageBundles = "res_";

    public IEnumerable<(string Name, int Version)> All =>
        folder == null || !Directory.Exists(folder)
            ? []
            : from file in new DirectoryInfo(folder).EnumerateFiles()
              orderby file.Name
              select (file.Name, Version(file));

    /// <summary>Grows whenever the file is written anew: seconds since 2020.</summary>
    public static int Version(FileInfo file) => (int)Math.Max(1, (file.LastWriteTimeUtc - new DateTime(2020, 1, 1)).TotalSeconds);

    /// <param name="path">what the client makes of platform, version and file name. Only the name counts.</param>
    public WebAnswer Get(string path)
    {
        string name = path[(path.LastIndexOf('/') + 1)..];
        // Only what is listed is handed out, so no name leads anywhere else.
        if (!All.Any(bundle => bundle.Name == name)) return WebAnswer.NotFound;
        return new(200, File.ReadAllBytes(Path.Combine(folder, name)));
    }
}
