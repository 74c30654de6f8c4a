using System.Runtime.InteropServices;

namespace Zererizoz.Engine.Desktop;

/// <summary>
/// Counts how often the mouse button went down. The window library only tells whether it is down now, so a click that
/// begins and ends within one slow frame would be lost.
/// </summary>
sealed unsafe partial class QuickTaps
{
    const int AllMice = 1, ButtonDown = 15, GenericEvent = 35, LeftButton = 1;

    readonly nint connection;

    public QuickTaps(NativeScreen screen)
    {
        try
        {
            int major = 2, minor = 2;
            if (XIQueryVersion(screen.Connection, ref major, ref minor) != 0) return;
            byte* wanted = stackalloc byte[4];
            wanted[ButtonDown / 8] = 1 << ButtonDown % 8;
            var mask = new Mask { Device = AllMice, Length = 4, Bits = wanted };
            _ = XISelectEvents(screen.Connection, XDefaultRootWindow(screen.Connection), &mask, 1);
            connection = screen.Connection;
        }
        catch (DllNotFoundException)
        {
            // Then only quick clicks are lost.
        }
    }

    /// <summary>How often it went down since the last call, anywhere on the screen.</summary>
    public int Count()
    {
        int count = 0;
        while (connection != 0 && XPending(connection) > 0)
        {
            var told = new Event();
            _ = XNextEvent(connection, &told);
            if (told.Type != GenericEvent || XGetEventData(connection, &told) == 0) continue;
            if (told.Kind == ButtonDown && told.Data->Button == LeftButton) count++;
            XFreeEventData(connection, &told);
        }
        return count;
    }

    struct Mask
    {
        public int Device, Length;
        public byte* Bits;
    }

    [StructLayout(LayoutKind.Explicit, Size = 192)]
    struct Event
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(36)] public int Kind;
        [FieldOffset(48)] public Details* Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    struct Details
    {
        [FieldOffset(56)] public int Button;
    }

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint connection, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint connection, nint window, Mask* masks, int count);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint connection);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint connection);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint connection, Event* told);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint connection, Event* told);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint connection, Event* told);
}
