namespace Zererizoz.Client;

public sealed partial class GameUI
{
    [Child(".")] public PvpModePanel PvpModePanel { get; private set; }
}
