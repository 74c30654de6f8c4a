/*
 * Puts members on the view and on the scene's controller whose bodies go straight to NotBuilt
 * without reading their arguments, so nothing passed in is used here.
 */
using System.Numerics;

namespace Zererizoz.Client;

public partial class InGame
{
    public void FollowBackCamera(bool flag) => NotBuilt();
    public void PushObjectInPool(string key, SceneObject pushObject) => NotBuilt();
}

public partial class InGameController
{
    public void SendPlayerMovement(int nAccountHeroId, Vector3 position, float rotationY, bool bSend) => NotBuilt();
    public void SendHeroMoveStartEventBody(int nAccountHeroId) => NotBuilt();
    public void SendHeroMoveEndEventBody(int nAccountHeroId) => NotBuilt();
}
