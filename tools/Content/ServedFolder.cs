using System.Collections.Concurrent;

namespace Zererizoz.Content;

/// <summary>A folder that a realm reads while it runs: it always finds each file there, and only finished ones.</summary>
sealed class ServedFolder(string folder)
{
    readonly ConcurrentBag<string> saved = [];

    /// <param name="write">gets the path to write to.</param>
    public void Save(string name, Action<string> write)
    {
        string path = Path.Combine(folder, name), draft = $"{path}.new";
        Directory.CreateDirectory(Path.GetDirectoryName(path));
        write(draft);
        File.Move(draft, path, overwrite: true);
        saved.Add(path);
    }

    /// <summary>What hasn't been saved now is left from an earlier build.</summary>
    public void DeleteOthers()
    {
        Directory.CreateDirectory(folder);
        foreach (string path in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Except(saved)) File.Delete(path);
    }
}
