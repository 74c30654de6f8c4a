namespace Zererizoz.Engine.Desktop;

public sealed class WindowOptions
{
    public string Title { get; init; } = "Zererizoz";
    public Texture Icon { get; init; }
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;

    /// <summary>Addresses that the game opens go to the player's browser.</summary>
    public bool OpensBrowser { get; init; } = true;

    /// <summary>Edges of shapes without steps; unless told, wherever a graphics card does the drawing.</summary>
    public bool? HasSmoothEdges { get; init; }

    /// <summary>Every frame lasts this long for the game, whatever the clock says, and none is waited for: pictures come out alike.</summary>
    public float? FrameLength { get; init; }

    /// <summary>
    /// Steps that drive the window in place of a player. Each runs when a frame has been painted and tells how many frames
    /// to let pass before the next one; after the last the window closes.
    /// </summary>
    public Func<DesktopWindow, IEnumerable<int>> Script { get; init; }

    /// <summary>Somebody sits in front of it. Otherwise its size is exactly what it was given, on any desktop.</summary>
    public bool IsPlayed => Script == null && FrameLength == null;
}
