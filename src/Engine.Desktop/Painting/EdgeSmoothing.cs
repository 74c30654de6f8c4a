using System.Runtime.InteropServices;

namespace Zererizoz.Engine.Desktop;

/// <summary>Smooth edges of shapes. The window must be opened for them; then they can be switched.</summary>
static partial class EdgeSmoothing
{
    const int Multisample = 0x809D;

    /// <summary>Where the processor does the drawing, they would take half of the frame's time.</summary>
    public static bool IsAffordable => File.Exists("/dev/dri/renderD128") || File.Exists("/dev/nvidia0");

    public static void Switch(bool on)
    {
        if (on) glEnable(Multisample);
        else glDisable(Multisample);
    }

    [LibraryImport("libGL.so.1")]
    private static partial void glEnable(int ability);

    [LibraryImport("libGL.so.1")]
    private static partial void glDisable(int ability);
}
