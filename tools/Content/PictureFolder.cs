using System.Collections.Concurrent;
using System.Xml;

namespace Zererizoz.Content;

/// <summary>The pictures that a realm serves. Each drawing becomes a PNG file in the folder of each language.</summary>
static class PictureFolder
{
    static readonly string[] Languages = ["en", "ko"];

    public static void Build(string folder, string output, Drawings drawings, ConcurrentBag<string> mistakes)
    {
        foreach (string language in Languages) Directory.CreateDirectory(Path.Combine(output, language));
        string[] paths = Directory.GetFiles(folder, "*.svg");
        Parallel.ForEach(paths, path =>
        {
            try
            {
                foreach (string language in Languages)
                    Save(Path.Combine(output, language, Path.GetFileNameWithoutExtension(path) + ".png"), drawings.Draw(path, [], language).Png);
            }
            catch (Exception e) when (e is FormatException or XmlException or ArgumentException)
            {
                mistakes.Add($"{path}: {e.Message}");
            }
        });
        var names = paths.Select(Path.GetFileNameWithoutExtension).ToHashSet();
        foreach (string file in Directory.GetFiles(output, "*", SearchOption.AllDirectories))
            if (!names.Contains(Path.GetFileNameWithoutExtension(file))) File.Delete(file);
    }

    /// <summary>A realm may be serving the picture: it always finds a finished one.</summary>
    static void Save(string path, byte[] png)
    {
        string draft = $"{path}.new";
        File.WriteAllBytes(draft, png);
        File.Move(draft, path, overwrite: true);
    }
}
