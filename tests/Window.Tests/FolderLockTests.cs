using System.Diagnostics;

namespace Zererizoz.WindowTests;

/// <summary>The real program, started twice on one data folder.</summary>
public sealed class FolderLockTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("locked");
    readonly List<Process> started = [];

    Process Start(params string[] arguments)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Zererizoz.dll");
        started.Add(Process.Start(new ProcessStartInfo("dotnet", [program, "--data", folder.FullName, .. arguments])
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
        }));
        return started[^1];
    }

    Process Serve()
    {
        var realm = Start("--serve", "0");
        Assert.StartsWith("The realm is open", realm.StandardOutput.ReadLine());
        return realm;
    }

    [Fact]
    public void A_second_realm_says_so_and_ends_and_a_crash_leaves_the_folder_free()
    {
        var first = Serve();
        foreach (var second in new[] { Start("--serve", "0"), Start() })
        {
            string said = second.StandardError.ReadToEnd();
            second.WaitForExit();
            Assert.Equal(1, second.ExitCode);
            Assert.StartsWith("Another game or realm is running", Assert.Single(said.Split('\n', StringSplitOptions.RemoveEmptyEntries)));
        }
        first.Kill();
        first.WaitForExit();
        Serve();
    }

    public void Dispose()
    {
        foreach (var process in started)
        {
            process.Kill();
            process.WaitForExit();
            process.Dispose();
        }
        folder.Delete(recursive: true);
    }
}
