using Zererizoz.Engine;

namespace Zererizoz.WindowTests;

/// <summary>What happened while chance played one seed: a line for each step, the faults, and how far it came.</summary>
sealed class Diary(int seed) : IDisposable
{
    readonly StreamWriter file = new(Path.Combine(Directory.CreateDirectory(Path.Combine(Sitting.PictureFolder, "chance")).FullName, $"{seed}.txt"));
    readonly SortedDictionary<string, SortedSet<string>> reached = [];

    public List<string> Faults { get; } = [];

    /// <summary>The name for a picture of the latest fault.</summary>
    public string PictureName => Path.Combine("chance", $"{seed}-fault-{Faults.Count}");

    public void Write(string line) => file.WriteLine($"{App.Current?.Time.RealNow,6:0.0} {line}");

    /// <summary>The same fault counts once.</summary>
    public void Fault(string what)
    {
        if (Faults.Contains(what)) return;
        Faults.Add(what);
        Write($"FAULT {what}");
        file.Flush();
    }

    public void Reach(string kind, string name)
    {
        if (!reached.TryGetValue(kind, out var names)) reached[kind] = names = [];
        names.Add(name);
    }

    public void Dispose()
    {
        foreach (var (kind, names) in reached) file.WriteLine($"{names.Count} {kind}: {string.Join(' ', names)}");
        file.Dispose();
    }
}
