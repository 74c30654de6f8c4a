namespace Zererizoz.LocalRealm;

/// <summary>The pictures that don't come in bundles: PNG files, in a folder for each language.</summary>
sealed class PictureShelf(string folder)
{
    /// <summary>Pictures with such a name are fetched by their address when they are shown. Clients download all others at the start.</summary>
    const string Linked = "web_";

    public static string PathOf(string name, int languageId) => $"{FolderOf(languageId)}/{name}.png";

    static string FolderOf(int languageId) => languageId == Language.Korean ? "ko" : "en";

    IEnumerable<FileInfo> In(string language) =>
        folder == null || !Directory.Exists(Path.Combine(folder, language)) ? [] : new DirectoryInfo(Path.Combine(folder, language)).EnumerateFiles("*.png");

    public IEnumerable<(string Name, int Version)> Downloaded(int languageId) =>
        from file in In(FolderOf(languageId))
        where !file.Name.StartsWith(Linked, StringComparison.Ordinal)
        orderby file.Name
        select (Path.GetFileNameWithoutExtension(file.Name), BundleShelf.Version(file));

    /// <summary>Only what is listed is handed out, so no path leads anywhere else.</summary>
    public WebAnswer Get(string path) =>
        path.Split('/') is [("en" or "ko") and var language, var name] && In(language).FirstOrDefault(file => file.Name == name) is { } found
            ? new(200, File.ReadAllBytes(found.FullName)) : WebAnswer.NotFound;
}
