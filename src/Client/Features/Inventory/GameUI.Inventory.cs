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

    public void ChangeStats(int nStrength, int nAgility, int nStemian, int nIntelligence) => NotBuilt();
    public void InitiateStats() => NotBuilt();
    public void OnArrangeInventory(int nDv) => NotBuilt();
    public void OnDisassembleGear(string sAccountHeroGearId, bool bCheck) => NotBuilt();
    public void OnExtendSlots(int nDv, int nSlotNo) => NotBuilt();
    public void OnExtendWarehouseSlots(int nSlotNo) => NotBuilt();
    public void OnIdentifyGear(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void OnPutOnGear(int nSlotId, string sAccountHeroGearId) => NotBuilt();
    public void OnSellHeroItem() => NotBuilt();
    public void OnSplitHeroItem() => NotBuilt();
    public void OnTakeOffGear(int nSlotId) => NotBuilt();
    public void OpenDisassembleGearResult(int nMagicCnt, PDGearDisassembleResultItem[] items) => NotBuilt();
    public void OpenInventoryPopup() => NotBuiltWindow();
    public void RefreshInventory(object changedSlotNoList, bool bIsExtraSlot) => NotBuilt();
    public void SendArrangeWarehouse() => NotBuilt();
    public void SendChangeAutoDistribute(bool bAuto) => NotBuilt();
    public void SendWarehouseDepositGold(object amount, bool isOwn) => NotBuilt();
    public void SendWarehouseDepositItem(int nItemCnt, int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void SendWarehouseWithdrawGold() => NotBuilt();
    public void SendWarehouseWithdrawItem(int nItemCnt, int nSlotNo) => NotBuilt();
    public void UpdateArrangeWarehouse() => NotBuilt();
    public void UpdateDivideInventoryItem(int nOldSlot, int nNewSlot, bool bIsExtraOldSlot, bool bIsExtraNewSlot) => NotBuilt();
    public void UpdateExtendInventorySlot() => NotBuilt();
    public void UpdateExtendWarehouseSlot() => NotBuilt();
    public void UpdateIdentifyGear(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateInventorySlotAll() => NotBuilt();
    public void UpdatePlayerAllGear() => NotBuilt();
    public void UpdateSellInventoryItem(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateStatAutoDistribution() => NotBuilt();
    public void UpdateStats() => NotBuilt();
    public void UpdateUnequipGear(int nEquipSlotId, int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateWarehouseDepositGold() => NotBuilt();
    public void UpdateWarehouseDepositItem(bool isShortage) => NotBuilt();
    public void UpdateWarehouseInvenSlot(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateWarehouseSlot(int slotNo) => NotBuilt();
    public void UpdateWarehouseWithdrawGold() => NotBuilt();
    public void UpdateWarehouseWithdrawItem(bool isShortage) => NotBuilt();
}
