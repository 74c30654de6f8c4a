using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Zererizoz.Engine.Desktop;

/// <summary>
/// Each move and click of the mouse, in its order and at its place. The window library only tells where the mouse is and whether its button is
/// down by the time it is asked: a click in a slow frame would be reported elsewhere, or not at all. So this reads along on the window's own
/// connection, and takes nothing away from the library.
/// </summary>
sealed unsafe partial class MouseSteps
{
    const int ButtonDown = 4, ButtonUp = 5, Moved = 6, Entered = 7, LeftButton = 1;

    /// <param name="IsDown">null if the button stays as it is.</param>
    /// <param name="Point">in the window's pixels, from its top left.</param>
    public readonly record struct Step(bool? IsDown, Vector2 Point);

    /// <summary>The driver may read the connection on a thread of its own.</summary>
    readonly ConcurrentQueue<Step> steps = new();

    /// <summary>The connection calls them until the window is closed.</summary>
    readonly List<Reader> readers = [];

    /// <summary>To be made when the window stands.</summary>
    public MouseSteps()
    {
        nint connection = glXGetCurrentDisplay();
        foreach (int kind in (int[])[ButtonDown, ButtonUp, Moved, Entered]) Follow(connection, kind);
    }

    /// <summary>Reads what comes of a kind before the connection's usual reader does.</summary>
    void Follow(nint connection, int kind)
    {
        delegate* unmanaged<nint, nint, Message*, int> usual = null;
        Reader reader = (display, made, message) =>
        {
            Note(kind, *message);
            return usual(display, made, message);
        };
        readers.Add(reader);
        usual = (delegate* unmanaged<nint, nint, Message*, int>)XESetWireToEvent(connection, kind, Marshal.GetFunctionPointerForDelegate(reader));
    }

    void Note(int kind, Message message)
    {
        bool isButton = kind is ButtonDown or ButtonUp;
        if (isButton && message.Button != LeftButton) return;
        steps.Enqueue(new(isButton ? kind == ButtonDown : null, new(message.X, message.Y)));
    }

    public bool TryTake(out Step step) => steps.TryDequeue(out step);

    delegate int Reader(nint display, nint made, Message* message);

    /// <summary>As the display sends it.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 32)]
    struct Message
    {
        [FieldOffset(1)] public byte Button;
        [FieldOffset(24)] public short X;
        [FieldOffset(26)] public short Y;
    }

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDisplay();

    [LibraryImport("libX11.so.6")]
    private static partial nint XESetWireToEvent(nint connection, int kind, nint reader);
}
