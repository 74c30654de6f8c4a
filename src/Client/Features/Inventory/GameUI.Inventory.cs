namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupWarehouseControl> WarehouseWindow = new("gui_warehouse", "PanelPopupWarehouse") { IsNotBuilt = true };

    public PopupWarehouseControl m_popWarehouseCtrl => Find(WarehouseWindow);

    public void OpenWarehousePopup() => Open(WarehouseWindow);
    public void CloseWarehousePopup() => Close(WarehouseWindow);

    public void UpdateInventorySlots(PDInventorySlot[] changedInventorySlots, IReadOnlyList<HeroGear> gearList, bool bUsePopup) =>
        _controller.UpdateInventorySlots(changedInventorySlots, gearList, bUsePopup);

    /// <summary>Whichever window shows the bag draws that slot anew.</summary>
    public void UpdateInventorySlot(int nSlotNo, bool bIsExtraSlot)
    {
        UpdateSlotOfCharacter(nSlotNo, bIsExtraSlot);
        WhenOpen(WarehouseWindow, window => window.UpdateInventorySlot(nSlotNo, bIsExtraSlot));
    }

    public void OpenInventoryPopup() => NotBuiltWindow();
    public void SendArrangeWarehouse() => NotBuilt();
    public void SendWarehouseDepositGold(object amount, bool isOwn) => NotBuilt();
    public void SendWarehouseDepositItem(int nItemCnt, int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void SendWarehouseWithdrawGold() => NotBuilt();
    public void SendWarehouseWithdrawItem(int nItemCnt, int nSlotNo) => NotBuilt();
    public void UpdateArrangeWarehouse() => NotBuilt();
    public void UpdateWarehouseDepositGold() => NotBuilt();
    public void UpdateWarehouseDepositItem(bool isShortage) => NotBuilt();
    public void UpdateWarehouseInvenSlot(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateWarehouseSlot(int slotNo) => NotBuilt();
    public void UpdateWarehouseWithdrawGold() => NotBuilt();
    public void UpdateWarehouseWithdrawItem(bool isShortage) => NotBuilt();
}
