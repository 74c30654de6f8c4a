namespace Zererizoz.Client;

/// <summary>A trade between two heroes, from the question to the last confirmation. Each stage is a panel that is made when it is reached.</summary>
public sealed partial class PopupDealControl : Behaviour, IBagWindow
{
    public readonly Signal<int> ArrangeInventory = new();
    public readonly Signal<int, int> ExtendInvenSlots = new();
    public readonly Signal<string> PlaySound = new();
    public readonly Signal SendBuyRentalBagEvent = new();

    public BagHost Host => BagHost.Deal;

    public void UpdateInventorySlotAll() => NotBuilt();
    public void SelectedPlayerName(string name) => NotBuilt();
    public void OtherPlayerName(string name) => NotBuilt();
    public void DisplayRequest() => NotBuilt();
    public void DisplayRequested() => NotBuilt();
    public void DisplayDealWindow() => NotBuilt();
    public void UpdateInventorySlot(int nSlotNo, bool isRegisterd, bool bIsExtraSlot) => NotBuilt();
    public void UpdateDealMyInventorySlot(InventorySlot invenSlot, int nTradeSlotNo) => NotBuilt();
    public void UpdateDealTargetInventorySlot(InventorySlot invenSlot, int nTradeSlotNo) => NotBuilt();
    public void UpdateInputGold(long gold) => NotBuilt();
    public void UpdateOtherInputGold(long gold) => NotBuilt();
    public void UpdateLockDeal() => NotBuilt();
    public void OnTargetLockDeal() => NotBuilt();
    public void UpdateOnDeal() => NotBuilt();
    public void UpdateOnDealCancel() => NotBuilt();
}
