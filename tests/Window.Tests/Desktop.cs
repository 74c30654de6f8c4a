using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Zererizoz.WindowTests;

/// <summary>What a player's desktop has besides the game: frames around windows, a panel along the edge, and other programs.</summary>
sealed partial class Desktop : IDisposable
{
    readonly List<Process> programs = [];
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("desktop");

    public Desktop()
    {
        Start("openbox");
        Await("_NET_SUPPORTING_WM_CHECK", "window id");
        Start("tint2");
        Await("_NET_CLIENT_LIST", "0x"); // nobody else is there yet
    }

    /// <summary>A program that goes on until the desktop closes.</summary>
    public void Start(string name, params string[] arguments) =>
        programs.Add(Process.Start(new ProcessStartInfo(name, arguments) { RedirectStandardOutput = true, RedirectStandardError = true }));

    /// <summary>Lets the windows that open from now on write Korean: Shift and the blank switch to it.</summary>
    public void ComposeKorean()
    {
        const string locale = "ko_KR.UTF-8"; // machines seldom have it, and the input method can't do without
        using (var builder = Process.Start("localedef", ["-i", "ko_KR", "-f", "UTF-8", Path.Combine(folder.FullName, locale)])) builder.WaitForExit();
        Start("env", $"LOCPATH={folder.FullName}", $"LC_ALL={locale}", "nabi");
        Await("XIM_SERVERS", "nabi");
        SetEnvironment("XMODIFIERS", "@im=nabi");
    }

    /// <summary>Waits until the screen has a property with this in it.</summary>
    static void Await(string property, string value)
    {
        for (var time = Stopwatch.StartNew(); !Read().Contains(value); Thread.Sleep(50))
            if (time.Elapsed > TimeSpan.FromSeconds(30)) throw new TimeoutException($"The desktop has no {property}.");

        string Read()
        {
            using var reader = Process.Start(new ProcessStartInfo("xprop", ["-root", property]) { RedirectStandardOutput = true });
            return reader.StandardOutput.ReadToEnd();
        }
    }

    /// <summary>
    /// Gives letters keys of their own. Whatever has none is lent one for the moment in which it is typed, and a busy game would read it too late.
    /// </summary>
    public static void GiveKeys(string letters)
    {
        const int firstKey = 240, unicode = 0x0100_0000;
        nint display = XOpenDisplay(null);
        _ = XChangeKeyboardMapping(display, firstKey, 1, [.. letters.Select(letter => (nint)(letter < 256 ? letter : unicode + letter))], letters.Length);
        _ = XCloseDisplay(display);
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport("libX11.so.6")]
    private static partial int XChangeKeyboardMapping(nint display, int firstKey, int symbolsPerKey, nint[] symbols, int keys);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    /// <summary>For native code too, which doesn't see what .NET alone changes.</summary>
    public static void SetEnvironment(string name, string value) => _ = setenv(name, value ?? "", 1);

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int setenv(string name, string value, int overwrites);

    public void Dispose()
    {
        SetEnvironment("XMODIFIERS", null);
        foreach (var program in programs)
        {
            program.Kill();
            program.WaitForExit();
            program.Dispose();
        }
        folder.Delete(recursive: true);
    }
}
