/*
 * Adds overloads without parameters to the two hero movement senders, both going to NotBuilt.
 */
namespace Zererizoz.Client;

public partial class InGameController
{
    public void SendHeroMoveEndEventBody() => NotBuilt();
    public void SendHeroMoveStartEventBody() => NotBuilt();
}
