using System.Diagnostics;
using Zererizoz.Engine;

namespace Zererizoz.WindowTests;

public sealed class ViewerTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("viewer");

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public async Task The_program_starts_as_the_viewer_and_plays_its_script_without_a_complaint()
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Zererizoz.dll"), script = Path.Combine(BuiltContent.Folder, "../../tools/viewer.play");
        var pictures = Directory.CreateDirectory(Path.Combine(Sitting.PictureFolder, "viewer"));
        foreach (var old in pictures.GetFiles()) old.Delete();
        using var viewer = Process.Start(new ProcessStartInfo("dotnet", [program, "--data", folder.FullName, "--viewer", "--script", script])
        {
            WorkingDirectory = pictures.FullName, RedirectStandardOutput = true, RedirectStandardError = true,
        });
        string[] said = await Task.WhenAll(viewer.StandardOutput.ReadToEndAsync(), viewer.StandardError.ReadToEndAsync());
        await viewer.WaitForExitAsync();

        Assert.Equal((0, ""), (viewer.ExitCode, said[1]));
        Assert.DoesNotContain("Cannot Find", said[0]);
        int taken = File.ReadLines(script).Count(line => line.StartsWith("picture ", StringComparison.Ordinal));
        Assert.Equal(taken, pictures.GetFiles().Select(picture => Convert.ToBase64String(File.ReadAllBytes(picture.FullName))).Distinct().Count());
    }
}
