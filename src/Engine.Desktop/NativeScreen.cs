using System.Runtime.InteropServices;

namespace Zererizoz.Engine.Desktop;

/// <summary>
/// Asks the system for a screen first: opening a window without one would end the process without a word. To be kept as long
/// as the window, since a virtual screen starts anew when its last program leaves.
/// </summary>
sealed partial class NativeScreen : IDisposable
{
    readonly nint connection;

    NativeScreen(nint connection) => this.connection = connection;

    /// <returns>none, and why, if no window can be opened.</returns>
    public static NativeScreen Find(out string obstacle)
    {
        obstacle = null;
        try
        {
            nint connection = XOpenDisplay(null);
            if (connection == 0)
            {
                obstacle = "There is no display to open a window on.";
                return null;
            }
            var screen = new NativeScreen(connection);
            if (glXQueryExtension(connection, out _, out _) != 0) return screen;
            obstacle = "This display cannot draw with OpenGL.";
            screen.Dispose();
        }
        catch (DllNotFoundException e)
        {
            obstacle = $"A window needs a library that this machine lacks: {e.Message.Split('\n')[0]}";
        }
        return null;
    }

    public static bool HasGraphicsCard => File.Exists("/dev/dri/renderD128") || File.Exists("/dev/nvidia0");

    public void Dispose() => _ = XCloseDisplay(connection);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint connection);

    [LibraryImport("libGL.so.1")]
    private static partial int glXQueryExtension(nint connection, out int errors, out int events);
}
