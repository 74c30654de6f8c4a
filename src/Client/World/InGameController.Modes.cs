/*
 * Gives the controller its sender for monster movement, which goes to NotBuilt.
 */
using System.Numerics;

namespace Zererizoz.Client;

public partial class InGameController
{
    public void SendMonsterMovementEvent(long lnMonsterInstanceId, Vector3 position, object rotationY) => NotBuilt();
}
