namespace Zererizoz.Engine;

/// <summary>How the game wants to be shown. A window follows it from frame to frame; without a window it is only remembered.</summary>
public sealed class Display
{
    /// <summary>From 0, plain and fast, to 3, as fine as it gets.</summary>
    public int Quality { get; set; } = 3;

    /// <summary>The most pixels that the world is painted with; a larger window stretches it. The interface has all of the window's.</summary>
    public int Width { get; set; } = 1920;
    public int Height { get; set; } = 1080;

    /// <summary>The most frames a second; 0 sets no limit.</summary>
    public int FrameCap { get; set; } = 60;

    public bool IsFullScreen { get; set; }

    /// <summary>The player's whole screen in pixels.</summary>
    public int ScreenWidth { get; set; } = 1920;
    public int ScreenHeight { get; set; } = 1080;

    /// <summary>How fine the screen is; 0 if it doesn't say.</summary>
    public float DotsPerInch { get; set; } = 96;
}
