namespace Zererizoz.Client;

// Times as the HUD writes them.
public sealed partial class GameUI
{
    /// <summary>Hours, minutes and seconds.</summary>
    public static string FormatTime(float fSec) => $"{(int)fSec / 3600:00}:{(int)fSec / 60 % 60:00}:{(int)fSec % 60:00}";

    /// <summary>Minutes and seconds.</summary>
    public static string FormatFPTime(float fSec) => $"{(int)fSec / 60 % 60:00}:{(int)fSec % 60:00}";
}
