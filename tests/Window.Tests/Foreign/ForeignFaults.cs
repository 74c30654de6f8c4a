using System.Text.RegularExpressions;
using Zererizoz.Client;
using Zererizoz.Engine;

namespace Zererizoz.WindowTests;

/// <summary>What a tour with foreign data has found. The file way.txt tells meanwhile where it is.</summary>
sealed partial class ForeignFaults(Tour tour, string language, string data) : IDisposable
{
    /// <summary>By flaw and place; what was seen first.</summary>
    readonly SortedDictionary<string, string> found = new(StringComparer.Ordinal);

    [GeneratedRegex(@"at Zererizoz\.Client\.([\w.]+)")]
    private static partial Regex Method { get; }

    readonly string folder = FolderOf(language, data);
    readonly StreamWriter way = new(Path.Combine(FolderOf(language, data), "way.txt")) { AutoFlush = true };
    int pictures;

    public void Look(string tapped)
    {
        way.WriteLine($"{tour.App.Time.RealNow,7:0.0} {tapped}");
        List<SceneObject> shown = [.. Proofreader.Shown()];
        int before = found.Count;
        foreach (var finding in Proofreader.Outside(shown).ToArray()) Note($"{finding.Flaw} {Explorer.NameOf(ListOf(finding.Object))}", $"{finding}");
        foreach (var finding in Proofreader.Read(shown, tour.Frame)) Note($"{finding.Flaw} {Explorer.NameOf(finding.Object)}", $"{finding}");
        // The other server has pictures for what it has more.
        foreach (string complaint in tour.Complaints.Where(line => !line.Contains("Cannot Find", StringComparison.Ordinal)))
            Note($"Error {(Method.Match(complaint) is { Success: true } method ? method.Groups[1].Value : complaint.Split('\n')[0].Split(": ", 2)[^1])}", complaint);
        tour.Complaints.Clear();
        if (found.Count > before) tour.Picture(Path.Combine(folder, $"{++pictures:00}"));

        void Note(string fault, string detail)
        {
            if (found.TryAdd(fault, $"Picture {pictures + 1:00}, after {tapped}: {detail}")) way.WriteLine($"    FAULT {detail}");
        }
    }

    /// <summary>In artifacts/pictures.</summary>
    static string FolderOf(string language, string data) => Directory.CreateDirectory(Path.Combine(Sitting.PictureFolder, "foreign", $"{data}-{language}")).FullName;

    /// <summary>A row that has got too long is one fault, whichever of its cells sticks out.</summary>
    static SceneObject ListOf(SceneObject one)
    {
        for (var above = one.Parent; above != null; above = above.Parent)
            if (above.Get<Rows>() != null) return above;
        return one;
    }

    public void Dispose() => way.Dispose();

    /// <summary>Leaves beside the pictures what was found.</summary>
    /// <returns>what was found.</returns>
    public string Report()
    {
        string report = string.Join('\n', found.Select(fault => $"{fault.Key}\n    {fault.Value}"));
        File.WriteAllText(Path.Combine(folder, "faults.txt"), report);
        return report;
    }
}
