namespace Zererizoz.Client;

public partial class InGameController
{
    public void CreateDropItem(object dropObject) => NotBuilt();
    public void DisplayAcquiredToast(object dropObject) => NotBuilt();
    public bool IsExistDropItem() => NotBuilt<bool>();
    public void ReceiveDropObjectAcquiredEvent(SEBDropObjectAcquiredEventBody eventBody) => NotBuilt();
    public void ReceiveDropObjectLootedEvent(SEBDropObjectLootedEventBody eventBody) => NotBuilt();
    public void ReceiveItemRemoveEvent(long lnItemId) => NotBuilt();
    public void ReceiveMonsterDrop(SEBMonsterDropEventBody body) => NotBuilt();
}
