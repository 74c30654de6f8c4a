namespace Zererizoz.Client;

// The warehouse: its window, what it asks for, and what it is told.
public sealed partial class GameUI
{
    static readonly Window<PopupWarehouseControl> WarehouseWindow = new("gui_warehouse", "PanelPopupWarehouse");

    public PopupWarehouseControl WarehousePopup => Find(WarehouseWindow);

    public void OpenWarehousePopup() => Open(WarehouseWindow, window =>
    {
        Log.Info("OpenWarehousePopup");
        SetBackgroundTemp(window.Object);
        window.ExtendSlots.On(this, OnExtendWarehouseSlots);
        window.ExtendInvenSlots.On(this, OnExtendSlots);
        window.ArrangeInventory.On(this, OnArrangeInventory);
        window.SendBuyRentalBagEvent.On(this, Requests.SendExtraInventoryPurchase);
    });

    public void CloseWarehousePopup() => Close(WarehouseWindow);

    // --- Things ---

    public void UpdateWarehouseDepositItem(bool isShortage) => TellInWarehouse(isShortage, "A06_TXT_014");
    public void UpdateWarehouseWithdrawItem(bool isShortage) => TellInWarehouse(isShortage, "A06_TXT_015");

    void TellInWarehouse(bool isShortage, string key)
    {
        if (isShortage && WarehousePopup != null) Tell(key);
    }

    public void UpdateWarehouseInvenSlot(int slotNo, bool isExtraSlot) =>
        WhenOpen(WarehouseWindow, window => window.UpdateInventorySlot(slotNo, isExtraSlot));
    public void UpdateWarehouseSlot(int slotNo) => WhenOpen(WarehouseWindow, window => window.UpdateWarehouseSlot(slotNo));
    public void UpdateArrangeWarehouse() => WhenOpen(WarehouseWindow, window => window.UpdateWarehouseSlotAll());

    // --- Gold. The player is told of it when it has arrived ---

    public void UpdateWarehouseDepositGold(long amount, bool isOwn) => TellOfGold(isOwn ? "A06_TXT_006" : "A06_TXT_005", amount);
    public void UpdateWarehouseWithdrawGold(long amount, bool isOwn) => TellOfGold(isOwn ? "A06_TXT_008" : "A06_TXT_007", amount);

    void TellOfGold(string key, long amount) => WhenOpen(WarehouseWindow, window =>
    {
        window.UpdateUserGold();
        OnDisplayMessage(Say(key, amount));
    });
}
