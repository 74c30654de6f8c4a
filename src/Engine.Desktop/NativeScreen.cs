using System.Runtime.InteropServices;

namespace Zererizoz.Engine.Desktop;

/// <summary>Asks the system for a screen first: opening a window without one would end the process without a word.</summary>
static partial class NativeScreen
{
    /// <returns>why no window can be opened, or none.</returns>
    public static string FindObstacle()
    {
        try
        {
            nint screen = XOpenDisplay(null);
            if (screen == 0) return "There is no display to open a window on.";
            bool draws = glXQueryExtension(screen, out _, out _) != 0;
            _ = XCloseDisplay(screen);
            return draws ? null : "This display cannot draw with OpenGL.";
        }
        catch (DllNotFoundException e)
        {
            return $"A window needs a library that this machine lacks: {e.Message.Split('\n')[0]}";
        }
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint screen);

    [LibraryImport("libGL.so.1")]
    private static partial int glXQueryExtension(nint screen, out int errors, out int events);
}
