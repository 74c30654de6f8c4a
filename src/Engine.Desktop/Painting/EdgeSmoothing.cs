using System.Runtime.InteropServices;

namespace Zererizoz.Engine.Desktop;

/// <summary>Smooth edges of shapes. The window must be opened for them; then they can be switched.</summary>
static partial class EdgeSmoothing
{
    const int Multisample = 0x809D;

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
