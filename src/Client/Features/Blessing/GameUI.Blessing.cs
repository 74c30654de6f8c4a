/*
 * Gives the UI one blessing dialog, which it keeps for reuse.
 */
namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public BlessingDialog BlessingDialog { get; } = new();
}
