namespace Zererizoz.Client;

// The account's warehouse. Its slots have numbers of their own, and no extra bag.
public partial class GameUIController
{
    public void SendArrangeWarehouse() => SendGenericCommand(new ArrangeWarehouseCommandBody());

    public void ResponseArrangeWarehouse(ArrangeWarehouseResponseBody body)
    {
        Rebuild(Hero.WarehouseList, [.. body.warehouseSlots.Select(AsBagSlot)]);
        Ui.UpdateArrangeWarehouse();
    }

    // --- Items ---

    public void SendWarehouseDepositItem(int count, int slotNo, bool isExtraSlot) =>
        SendForSlot(new WarehouseDepositItemCommandBody { depositInventorySlotNo = slotNo, depositCount = count, isExtraSlot = isExtraSlot });

    /// <param name="body">null if the warehouse is full.</param>
    public void ResponseWarehouseDepositItem(WarehouseDepositItemResponseBody body)
    {
        if (body == null)
        {
            Ui.UpdateWarehouseDepositItem(isShortage: true);
            return;
        }
        var request = Request<WarehouseDepositItemCommandBody>();
        var source = Hero.GetInventorySlot(request.depositInventorySlotNo, request.isExtraSlot);
        if (source != null) TakeOut(Hero.InventoryList, source, request.depositCount);
        UpdateMarks(source);
        var merge = new SlotMerge { Gears = source?.SlotItem is HeroGear gear ? [gear] : [] };
        foreach (var change in merge.Apply(Hero.WarehouseList, [.. body.changedWarehouseSlots.Select(AsBagSlot)]))
            Ui.UpdateWarehouseSlot(change.Entry.slotNo);
        Ui.UpdateWarehouseInvenSlot(request.depositInventorySlotNo, request.isExtraSlot);
    }

    public void SendWarehouseWithdrawItem(int count, int slotNo) =>
        SendForSlot(new WarehouseWithdrawItemCommandBody { withdrawWarehouseSlotNo = slotNo, withdrawCount = count },
            ClientCommandName.kCommand_ArrangeWarehouse);

    /// <param name="body">null if the bag is full.</param>
    public void ResponseWarehouseWithdrawItem(WarehouseWithdrawItemResponseBody body)
    {
        if (body == null)
        {
            Ui.UpdateWarehouseWithdrawItem(isShortage: true);
            return;
        }
        MarbleInventorySlotList.Restart();
        var request = Request<WarehouseWithdrawItemCommandBody>();
        var warehouse = Hero.WarehouseList;
        var source = warehouse.Find(slot => slot.SlotNo == request.withdrawWarehouseSlotNo);
        if (source != null) TakeOut(warehouse, source, request.withdrawCount);
        Ui.UpdateWarehouseSlot(request.withdrawWarehouseSlotNo);
        foreach (var change in MoveIn(source, body.changedInventorySlots))
            Ui.UpdateWarehouseInvenSlot(change.Entry.slotNo, change.Entry.isExtraSlot);
    }

    static PDInventorySlot AsBagSlot(PDWarehouseSlot slot) => new()
    {
        slotNo = slot.slotNo, inventoryItemType = slot.warehouseItemType, eq_accountHeroGearId = slot.eq_accountHeroGearId,
        cm_itemId = slot.cm_itemId, cm_owned = slot.cm_owned, cm_count = slot.cm_count,
    };

    // --- Gold ---

    public void SendWarehouseDepositGold(long gold, bool isOwnGold) =>
        SendGenericCommand(new WarehouseDepositGoldCommandBody { count = gold, isOwnGold = isOwnGold });

    public void ResponseWarehouseDepositGold(WarehouseDepositGoldResponseBody body)
    {
        SetGold(body.gold, body.ownGold, body.warehouseGold, body.warehouseOwnGold);
        var request = Request<WarehouseDepositGoldCommandBody>();
        Ui.UpdateWarehouseDepositGold(request.count, request.isOwnGold);
    }

    public void SendWarehouseWithdrawGold(long gold, bool isOwnGold) =>
        SendGenericCommand(new WarehouseWithdrawGoldCommandBody { count = gold, isOwnGold = isOwnGold });

    public void ResponseWarehouseWithdrawGold(WarehouseWithdrawGoldResponseBody body)
    {
        SetGold(body.gold, body.ownGold, body.warehouseGold, body.warehouseOwnGold);
        var request = Request<WarehouseWithdrawGoldCommandBody>();
        Ui.UpdateWarehouseWithdrawGold(request.count, request.isOwnGold);
    }

    static void SetGold(long gold, long ownGold, long warehouseGold, long warehouseOwnGold) =>
        (Hero.Gold, Hero.OwnGold, Hero.WarehouseGold, Hero.WarehouseOwnGold) = (gold, ownGold, warehouseGold, warehouseOwnGold);
}

// Refused with 101 there is no room, which the window tells.

sealed class WarehouseDepositItemHandler(GameUIController ui) : ReplyHandler<WarehouseDepositItemResponseBody>(
    ui.ResponseWarehouseDepositItem,
    refused: Only(() => ui.ResponseWarehouseDepositItem(null), 101) + Toasts((102, "A22_TXT_039"), (103, "A03_TXT_518")));

sealed class WarehouseWithdrawItemHandler(GameUIController ui) : ReplyHandler<WarehouseWithdrawItemResponseBody>(
    ui.ResponseWarehouseWithdrawItem, refused: Only(() => ui.ResponseWarehouseWithdrawItem(null), 101) + Toasts((102, "A22_TXT_039")),
    log: "WarehouseWithdrawItem");

sealed class WarehouseDepositGoldHandler(GameUIController ui)
    : ReplyHandler<WarehouseDepositGoldResponseBody>(ui.ResponseWarehouseDepositGold, refused: Toasts((101, "A22_TXT_039")));

sealed class WarehouseWithdrawGoldHandler(GameUIController ui)
    : ReplyHandler<WarehouseWithdrawGoldResponseBody>(ui.ResponseWarehouseWithdrawGold, refused: Toasts((101, "A22_TXT_039")));
