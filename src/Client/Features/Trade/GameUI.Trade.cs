namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseDealPopup() => NotBuilt();
    public void EventTradeBegin(string name) => NotBuilt();
    public void OpenDealPopup() => NotBuilt();
    public void SendTradeAccept() => NotBuilt();
    public void SendTradeCancel() => NotBuilt();
    public void SendTradeConfirm() => NotBuilt();
    public void SendTradeConfirmCancel() => NotBuilt();
    public void SendTradeDeleteInventory(int nSlotNo) => NotBuilt();
    public void SendTradeLock() => NotBuilt();
    public void SendTradeRegisterGold(object gold) => NotBuilt();
    public void SendTradeRegisterInventory(int nCount, int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateEventTradeAccept() => NotBuilt();
    public void UpdateEventTradeCancel() => NotBuilt();
    public void UpdateEventTradeComplete() => NotBuilt();
    public void UpdateEventTradeLock() => NotBuilt();
    public void UpdateEventTradeRegisterGold(object gold) => NotBuilt();
    public void UpdateEventTradeRegisterInventory(object invenSlot, int nTradeSlotNo) => NotBuilt();
    public void UpdateEventTradeReject() => NotBuilt();
    public void UpdateTradeAccept() => NotBuilt();
    public void UpdateTradeBegin() => NotBuilt();
    public void UpdateTradeCancel() => NotBuilt();
    public void UpdateTradeConfirm() => NotBuilt();
    public void UpdateTradeConfirmCancel() => NotBuilt();
    public void UpdateTradeDeleteInventory(int inventorySlotNo, bool isExtraSlot) => NotBuilt();
    public void UpdateTradeLock() => NotBuilt();
    public void UpdateTradeRegisterGold() => NotBuilt();
    public void UpdateTradeRegisterInventory(object invenSlot, int nSlotNo, bool isRegisterd, bool bIsExtraSlot) => NotBuilt();
    public void UpdateTradeReject() => NotBuilt();
}
