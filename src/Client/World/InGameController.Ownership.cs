/*
 * Passes calls about monster targets, ownership and interest straight to NotBuilt, without reading
 * an argument or changing the controller's collections here.
 */
namespace Zererizoz.Client;

public partial class InGameController
{
    public void AddHeroData(object hero) => NotBuilt();
    public void ChangeMonsterTarget() => NotBuilt();
    public void ReceiveInterestTargetChagneEvent(object addedAccountHeroes, object addedDropObjects, object addedMonsters, object removedAccountHeroes, object removedDropObjects, object removedMonsters) => NotBuilt();
    public void ReceiveMonsterInterestTargetExit(long lnMonsterInstanceId) => NotBuilt();
    public void ReceiveMonsterOwnershipChangeEvent(SEBMonsterOwnershipChangeEventBody body) => NotBuilt();
    /// <summary>
    /// Differs by its empty parameter list from the overload that queues an id.
    /// </summary>
    public void SendMonsterTeleport() => NotBuilt();
}
