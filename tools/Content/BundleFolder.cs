/*
 * Turns one content folder into a filled BundleWriter. Build hands the files to AddFile on several
 * threads, and the extension decides whether a file's bytes go in as they are or are first drawn,
 * synthesised or shaped into one or more assets. All of them end in Add, which guards the shared
 * writer with a lock. A file that fails with an expected exception leaves a line in the shared bag
 * of mistakes, and the others go on; ContentBuilder compares that bag's count to decide whether
 * the folder must be built again next time.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using System.Xml;
using Zererizoz.Engine;

namespace Zererizoz.Content;

/// <summary>
/// A folder whose files become the assets of one bundle. Folders below it only sort them, except in the game's own
/// resources, whose assets are named by their paths.
/// </summary>
sealed class BundleFolder(string folder, Drawings drawings, ConcurrentBag<string> mistakes)
{
    readonly BundleWriter writer = new();

    public BundleWriter Build()
    {
        // Returns only when all files are done, so the caller gets a complete writer and can save
        // it without the lock.
        Parallel.ForEach(Directory.GetFiles(folder, "*", SearchOption.AllDirectories), AddFile);
        return writer;
    }

    void AddFile(string path)
    {
        try
        {
            string name = NameOf(path);
            switch (Path.GetExtension(path))
            {
                case ".xml": Add(KindOfXml(path), name, File.ReadAllBytes(path), Path.GetRelativePath(folder + "/../..", path)); break;
                // Must stand before the plain ".svg" case, or drawings that only serve rules would
                // become sprites too.
                case ".svg" when Drawings.IsOnlyForRules(path): break;
                case ".svg": AddSprite(name, drawings.Draw(path, [])); break;
                case ".png": Add("sprite", name, File.ReadAllBytes(path)); break;
                case ".sprites": AddFamily(path, name); break;
                case ".sounds": AddSounds(path); break;
                case ".font": Add("font", name, File.ReadAllBytes(path)); break;
                case ".models" or ".clips" or ".animators" or ".effects" or ".materials":
                    // The kind is the extension without its dot: ".clips" gives "clips".
                    Add(Path.GetExtension(path)[1..], name, File.ReadAllBytes(path));
                    break;
                case ".land": AddLand(path, name); break;
                case ".txt": Add("text", name, File.ReadAllBytes(path)); break;
                default: throw new FormatException("nobody knows what to make of this kind of file");
            }
        }
        catch (Exception e) when (e is FormatException or XmlException or ArgumentException or IOException)
        {
            mistakes.Add($"{path}: {e.Message}");
        }
    }

    /// <summary>
    /// For "ui/ok.png" this gives "ui/ok" in the resources folder, with forward slashes on every
    /// system, and just "ok" elsewhere.
    /// </summary>
    string NameOf(string path)
    {
        string name = Path.GetRelativePath(folder, path);
        return Path.GetFileName(folder) == BuiltContent.ResourcesName
            ? Path.ChangeExtension(name, null).Replace('\\', '/') : Path.GetFileNameWithoutExtension(name);
    }

    void Add(string kind, string name, byte[] data, string info = "")
    {
        lock (writer) writer.Add(kind, name, data, info);
    }

    void AddSprite(string name, Drawing drawing) => Add("sprite", name, drawing.Png, drawing.Info);

    /// <summary>The rules themselves, and every picture that they need.</summary>
    void AddFamily(string path, string name)
    {
        string text = File.ReadAllText(path);
        // Parsed before anything is added, so rules that can't be read leave no asset behind.
        var family = new SpriteFamily(text);
        Add("sprites", name, Encoding.UTF8.GetBytes(text));
        foreach (var rule in family.Rules)
            Parallel.ForEach(rule.Pictures(), picture =>
            {
                // Caught for each picture, so that one failure doesn't stop the rest. Outside,
                // Parallel.ForEach would wrap it in an AggregateException, which AddFile doesn't
                // catch.
                try
                {
                    AddSprite(picture.Key, drawings.Draw(drawings.Find(path, picture.Value["drawing"]), picture.Value));
                }
                catch (Exception e) when (e is FormatException or XmlException or ArgumentException or IOException or KeyNotFoundException)
                {
                    mistakes.Add($"{path}: {picture.Key}: {e.Message}");
                }
            });
    }

    void AddSounds(string path)
    {
        // One file can yield several sounds, named by its contents and not by its path.
        foreach (var (name, samples, variation) in new SoundFile(File.ReadAllText(path)).Make())
            Add("sound", name, MemoryMarshal.AsBytes<short>(samples).ToArray(), string.Create(CultureInfo.InvariantCulture, $"{Mixer.Rate} {variation}"));
    }

    /// <summary>The scene, its ground, and its two pictures.</summary>
    void AddLand(string path, string name)
    {
        var plan = new LandPlan(File.ReadAllText(path), path);
        var places = plan.IsEnclosed ? new Places(name, plan) : new(Places.IdOf(name));
        var shaped = new LandShaper(plan, places);
        // These don't stop the land: its assets are still added below.
        foreach (string mistake in shaped.Mistakes) mistakes.Add($"{path}: {mistake}");
        Add("scene", name, Encoding.UTF8.GetBytes(LandScene.Write(name, plan, shaped, places)), Path.GetRelativePath(folder + "/../..", path));
        Add("land", name, shaped.Land.ToBytes());
        AddSprite($"HeightMap_{name}", new(LandPictures.Heights(shaped.Land), ""));
        AddSprite($"MapImage_{name}", new(new MapPainter(plan, shaped, places).Paint(), ""));
    }

    static string KindOfXml(string path)
    {
        // Reads only as far as the root element, whose name decides the kind; any other name, or
        // none after an error, means a template.
        using var reader = XmlReader.Create(path);
        try
        {
            reader.MoveToContent();
        }
        catch (XmlException)
        {
            // The game tells what is wrong when it reads the template.
        }
        return reader.Name switch { "Look" => "look", "Scene" => "scene", _ => "template" };
    }
}
