namespace Zererizoz.Client;

/// <summary>
/// Sends every in-game command, keeps what a reply will need but doesn't carry, applies results to the model and
/// refreshes the windows.
/// </summary>
public sealed partial class GameUIController(GameUI ui)
{
    public readonly GameUI _view = ui;

    public TeleportSameCommandBody teleportSameCommandBody { get; set; }
    public TeleportOtherCommandBody teleportOtherCommandBody { get; set; }
}
