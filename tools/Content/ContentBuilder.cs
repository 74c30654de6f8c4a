using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Zererizoz.Engine;

namespace Zererizoz.Content;

/// <summary>
/// Builds the content: each folder is a bundle. A list beside the bundles tells their versions and what they were built
/// from, so that only what changed is built anew.
/// </summary>
public sealed class ContentBuilder(string content, string output)
{
    readonly ConcurrentBag<string> mistakes = [];
    int builtCount;

    /// <summary>What is wrong, each with its file. The rest was built all the same.</summary>
    public IEnumerable<string> Mistakes => mistakes.Order();

    public int BuiltCount => builtCount;

    /// <param name="Version">follows from the bundle's bytes: the same content has the same version everywhere.</param>
    readonly record struct Entry(string Name, int Version, string Source);

    public void Build()
    {
        string bundles = Path.Combine(output, BuiltContent.BundlesName);
        Directory.CreateDirectory(bundles);
        using var turn = WaitForTurn();
        var known = ReadList();
        var drawings = new Drawings(content);
        string tool = $"{typeof(ContentBuilder).Module.ModuleVersionId} {typeof(BundleWriter).Module.ModuleVersionId} {drawings.Shared}";
        var entries = Directory.GetDirectories(content).Order().AsParallel().AsOrdered().Select(folder =>
        {
            string name = Path.GetFileName(folder);
            string source = SourceOf(folder, Directory.EnumerateFiles(folder, "*.land").Any() ? tool + Places.Everything : tool);
            var old = known.GetValueOrDefault(name);
            return old.Source == source && Path.Exists(PathOf(name)) ? old : BuildOne(folder, name, source, drawings);
        }).ToList();
        File.WriteAllLines(Path.Combine(output, BuiltContent.ListName), entries.Select(e => $"{e.Name} {e.Version} {e.Source}"));
        foreach (string file in Directory.GetFiles(bundles))
            if (!entries.Exists(e => PathOf(e.Name) == file)) File.Delete(file);
    }

    Entry BuildOne(string folder, string name, string source, Drawings drawings)
    {
        Interlocked.Increment(ref builtCount);
        int mistakesBefore = mistakes.Count, version = 0;
        if (name == BuiltContent.TextsName) TextFolder.Build(folder, PathOf(name), mistakes);
        else if (name == BuiltContent.PicturesName) PictureFolder.Build(folder, PathOf(name), drawings, mistakes);
        else
        {
            // Games take every file in the folder of bundles for one, at any time: it only gets finished ones.
            string draft = Path.Combine(output, name);
            new BundleFolder(folder, drawings, mistakes).Build().Save(draft);
            version = BitConverter.ToInt32(SHA256.HashData(File.ReadAllBytes(draft))) & int.MaxValue;
            File.Move(draft, PathOf(name), overwrite: true);
        }
        // What may have mistakes is looked at again next time.
        return new(name, version, mistakes.Count == mistakesBefore ? source : "?");
    }

    string PathOf(string name) => name is BuiltContent.ResourcesName or BuiltContent.TextsName or BuiltContent.PicturesName
        ? Path.Combine(output, name) : Path.Combine(output, BuiltContent.BundlesName, name);

    static string SourceOf(string folder, string tool)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(Encoding.UTF8.GetBytes(tool));
        foreach (string file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(Path.GetRelativePath(folder, file)));
            hash.AppendData(SHA256.HashData(File.ReadAllBytes(file)));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset())[..16];
    }

    Dictionary<string, Entry> ReadList()
    {
        string path = Path.Combine(output, BuiltContent.ListName);
        if (!File.Exists(path)) return [];
        return File.ReadAllLines(path).Select(l => l.Split(' ')).Where(w => w.Length == 3 && int.TryParse(w[1], out _))
            .ToDictionary(w => w[0], w => new Entry(w[0], int.Parse(w[1]), w[2]));
    }

    /// <summary>Several builds may start at once; the later ones find everything done.</summary>
    FileStream WaitForTurn()
    {
        for (int tries = 0; ; tries++)
        {
            try
            {
                return new(Path.Combine(output, ".lock"), FileMode.Create, FileAccess.Write, FileShare.None, 1, FileOptions.DeleteOnClose);
            }
            catch (IOException) when (tries < 1200)
            {
                Thread.Sleep(100);
            }
        }
    }
}
