/*
 * Forwards the call for a beginning attack to NotBuilt, nothing more.
 */
namespace Zererizoz.Client;

public partial class InGameController
{
    public void SendPlayerBeginAttackEvent() => NotBuilt();
}
