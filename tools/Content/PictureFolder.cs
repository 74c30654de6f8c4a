using System.Collections.Concurrent;
using System.Xml;

namespace Zererizoz.Content;

/// <summary>The pictures that a realm serves. Each drawing becomes a PNG file in the folder of each language.</summary>
static class PictureFolder
{
    static readonly string[] Languages = ["en", "ko"];

    public static void Build(string folder, string output, Drawings drawings, ConcurrentBag<string> mistakes)
    {
        if (Directory.Exists(output)) Directory.Delete(output, recursive: true);
        foreach (string language in Languages) Directory.CreateDirectory(Path.Combine(output, language));
        Parallel.ForEach(Directory.GetFiles(folder, "*.svg"), path =>
        {
            try
            {
                foreach (string language in Languages)
                    File.WriteAllBytes(Path.Combine(output, language, Path.GetFileNameWithoutExtension(path) + ".png"), drawings.Draw(path, [], language).Png);
            }
            catch (Exception e) when (e is FormatException or XmlException or ArgumentException)
            {
                mistakes.Add($"{path}: {e.Message}");
            }
        });
    }
}
