/*
 * Runs the program's Main as the viewer, with a script that takes pictures, and checks exit code,
 * error output, log and pictures. Console output and the current directory belong to the whole
 * process, so the test swaps them for its own and Dispose puts them back.
 */
using Zererizoz.Engine;

namespace Zererizoz.WindowTests;

public sealed class ViewerTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("viewer");
    /// <summary>
    /// Filled before the test's body runs, and thus before anything is swapped.
    /// </summary>
    readonly (TextWriter Out, TextWriter Error, string Folder) before = (Console.Out, Console.Error, Environment.CurrentDirectory);

    public void Dispose()
    {
        Console.SetOut(before.Out);
        Console.SetError(before.Error);
        Environment.CurrentDirectory = before.Folder;
        folder.Delete(recursive: true);
    }

    /// <summary>It runs in this process, where only the game's own words are heard: libraries for sound and drawing may have complaints of theirs.</summary>
    [Fact]
    public void The_program_starts_as_the_viewer_and_plays_its_script_without_a_complaint()
    {
        string script = Path.Combine(BuiltContent.Folder, "../../tools/viewer.play");
        var pictures = Directory.CreateDirectory(Path.Combine(Sitting.PictureFolder, "viewer"));
        // Pictures of an earlier run would otherwise be counted below.
        foreach (var old in pictures.GetFiles()) old.Delete();
        Environment.CurrentDirectory = pictures.FullName;
        StringWriter log = new(), errors = new();
        Console.SetOut(log);
        Console.SetError(errors);
        int code = Program.Main(["--data", folder.FullName, "--viewer", "--script", script]);

        Assert.Equal((0, ""), (code, errors.ToString()));
        Assert.DoesNotContain("Cannot Find", log.ToString());
        int taken = File.ReadLines(script).Count(line => line.StartsWith("picture ", StringComparison.Ordinal));
        // Files are compared by content, so two equal pictures count as one and fail the test,
        // just like a missing one.
        Assert.Equal(taken, pictures.GetFiles().Select(picture => Convert.ToBase64String(File.ReadAllBytes(picture.FullName))).Distinct().Count());
    }
}
