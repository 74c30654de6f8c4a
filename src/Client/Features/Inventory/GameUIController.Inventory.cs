namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ResponseArrangeInventory(object inventorySlots) => NotBuilt();
    public void ResponseArrangeWarehouse(ArrangeWarehouseResponseBody body) => NotBuilt();
    public void ResponseDivideInventoryItem(DivideInventoryItemResponseBody body) => NotBuilt();
    public void ResponseExtendInventorySlot(ExtendInventorySlotResponseBody response) => NotBuilt();
    public void ResponseExtendWarehouseSlot(ExtendWarehouseSlotResponseBody response) => NotBuilt();
    public void ResponseExtraInventoryPurchase(ExtraInventoryPurchaseResponseBody body) => NotBuilt();
    public void ResponseExtraInventoryWithdrawItem(ExtraInventoryWithdrawItemResponseBody body) => NotBuilt();
    public void ResponseSellInventoryItem(SellInventoryItemResponseBody body) => NotBuilt();
    public void ResponseWarehouseDepositGold(object warehouseDepositGoldResponseBody) => NotBuilt();
    public void ResponseWarehouseDepositItem(object warehouseDepositItemResponseBody) => NotBuilt();
    public void ResponseWarehouseWithdrawGold(object warehouseWithdrawGoldResponseBody) => NotBuilt();
    public void ResponseWarehouseWithdrawItem(object warehouseWithdrawItemResponseBody) => NotBuilt();
    public void SendArrangeInventory() => NotBuilt();
    public void SendArrangeWarehouse() => NotBuilt();
    public void SendDisassembleGear(string sAccountHeroGears) => NotBuilt();
    public void SendDivideInventoryItem(int nInvenSlotNo, int nCnt, bool bIsExtraSlot) => NotBuilt();
    public void SendExtendInventorySlot(int nSlotNo) => NotBuilt();
    public void SendExtendWarehouseSlot(int nSlotNo) => NotBuilt();
    public void SendExtraInventoryPurchase() => NotBuilt();
    public void SendExtraInventoryWithdrawItem(int nWithdrawExtraInventorySlotNo, int nWithdrawCount) => NotBuilt();
    public void SendSellInventoryItem(int nInvenSlotNo, int nCnt, bool bIsExtraSlot) => NotBuilt();
    public void SendWarehouseDepositGold(int nCost, bool isOwnGold) => NotBuilt();
    public void SendWarehouseDepositItem(int nItemCnt, int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void SendWarehouseWithdrawGold(int nCost, bool isOwnGold) => NotBuilt();
    public void SendWarehouseWithdrawItem(int nItemCnt, int nSlotNo) => NotBuilt();
}
