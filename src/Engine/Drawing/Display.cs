namespace Zererizoz.Engine;

/// <summary>How the game wants to be shown. A window follows it from frame to frame; without a window it is only remembered.</summary>
public sealed class Display
{
    /// <summary>From 0, plain and fast, to 3, as fine as it gets.</summary>
    public int Quality { get; set; } = 3;

    /// <summary>The scenery casts shadows, lamps shine, and figures have a rim of light.</summary>
    public bool HasLight => Quality >= 1;

    public bool HasFigureShadows => Quality >= 3;

    /// <summary>With many pixels the shadows are sharper.</summary>
    public bool IsFine => Quality >= 3 && Height >= 1080;

    /// <summary>Things keep their detail, and small plants are drawn, so many times as far as usual.</summary>
    public float DetailReach => IsFine ? 1.4f : Quality >= 3 ? 1 : Quality >= 1 ? 0.8f : 0.55f;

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
