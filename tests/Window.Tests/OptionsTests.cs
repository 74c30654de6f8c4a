/*
 * Starts the built program as a child process for each row of arguments, then checks its exit code
 * and what it wrote to standard error: the expected complaint comes first, and there is no second
 * line.
 */
using System.Diagnostics;

namespace Zererizoz.WindowTests;

/// <summary>The real program, whose player has mistyped something or may not write where it would: it says so in a line, and ends.</summary>
public sealed class OptionsTests
{
    /// <summary>Not even an administrator can write there.</summary>
    const string Closed = "/proc/nowhere";

    [Theory]
    [InlineData("--script missing.play", 2, "--script missing.play: missing.play doesn't exist")]
    [InlineData("--serve 65535", 2, "--serve 65535: a port is at most 65534, and 0 takes a free one")]
    [InlineData("--size wide", 2, "--size wide: a size looks like 1280x720, and no side is longer than 16384")]
    [InlineData("--realm localhost:4520", 2, "--realm localhost:4520: a realm's address looks like http://127.0.0.1:4520/gate")]
    [InlineData("--data --log", 2, "--data: name a folder")]
    [InlineData($"--picture {Closed}.png", 2, $"--picture {Closed}.png: no picture can be saved there: ")]
    [InlineData("--show gui_guild/Nothing", 1, "There is no template or scene gui_guild/Nothing.")]
    [InlineData("--serve 0", 1, $"The data folder {Closed}/.local/share/Zererizoz can't be used: ")]
    [InlineData("--help", 0, "")]
    public void What_cannot_be_done_is_told_in_one_line(string arguments, int code, string complaint)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Zererizoz.dll");
        var start = new ProcessStartInfo("dotnet", [program, .. arguments.Split(' ')]) { RedirectStandardOutput = true, RedirectStandardError = true };
        // With XDG_DATA_HOME unset, the data folder falls back to .local/share under HOME, which
        // is how the --serve 0 row meets a folder that can't be made.
        start.Environment["HOME"] = Closed;
        start.Environment.Remove("XDG_DATA_HOME");
        using var run = Process.Start(start);
        // Drained without waiting: a full output pipe would block the program, and the read below
        // would never end.
        run.StandardOutput.ReadToEndAsync();
        string said = run.StandardError.ReadToEnd().TrimEnd();
        run.WaitForExit();
        Assert.Equal(code, run.ExitCode);
        // The empty complaint of --help matches any text, so that row rests on the exit code and
        // the check for one line.
        Assert.StartsWith(complaint, said);
        Assert.DoesNotContain('\n', said);
    }
}
