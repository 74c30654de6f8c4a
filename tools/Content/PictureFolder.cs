using System.Collections.Concurrent;
using System.Xml;

namespace Zererizoz.Content;

/// <summary>The pictures that a realm serves. Each drawing becomes a PNG file in the folder of each language.</summary>
static class PictureFolder
{
    static readonly string[] Languages = ["en", "ko"];

    public static void Build(string folder, string output, Drawings drawings, ConcurrentBag<string> mistakes)
    {
        var pictures = new ServedFolder(output);
        Parallel.ForEach(Directory.GetFiles(folder, "*.svg"), path =>
        {
            try
            {
                foreach (string language in Languages)
                {
                    byte[] png = drawings.Draw(path, [], language).Png;
                    pictures.Save(Path.Combine(language, Path.GetFileNameWithoutExtension(path) + ".png"), draft => File.WriteAllBytes(draft, png));
                }
            }
            catch (Exception e) when (e is FormatException or XmlException or ArgumentException)
            {
                mistakes.Add($"{path}: {e.Message}");
            }
        });
        pictures.DeleteOthers();
    }
}
