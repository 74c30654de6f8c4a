namespace Zererizoz.Client;

// Putting the bags in order: sorting, splitting, selling, taking gear apart, and more slots.
public partial class GameUIController
{
    const char Separator = '`';

    // --- Taking gear apart ---

    /// <param name="gearIds">the gears' ids, a grave accent between them.</param>
    public void SendDisassembleGear(string gearIds) =>
        SendGenericCommand(new DisassembleGearCommandBody { accountHeroGears = [.. gearIds.Split(Separator).Select(Guid.Parse)] });

    /// <param name="magicPowder">the powder that it yields.</param>
    /// <param name="items">what else it yields, as the result shows it.</param>
    public void ResponseDisassembleGear(int magicPowder, PDGearDisassembleResultItem[] items, PDInventorySlot[] invenSlots)
    {
        foreach (var gearId in Request<DisassembleGearCommandBody>().accountHeroGears)
        {
            if (FindGearSlot($"{gearId}") is not { } slot) continue;
            Hero.InventoryList.Remove(slot);
            Ui.UpdateInventorySlot(slot.SlotNo, slot.IsExtraSlot);
        }
        Hero.MagicPowder += magicPowder;
        foreach (var change in MergeSlots(invenSlots, new() { ItemsOnly = true, KeepsOthers = true }))
            Ui.UpdateInventorySlot(change.Entry.slotNo, change.Entry.isExtraSlot);
        Ui.OpenDisassembleGearResult(magicPowder, items);
    }

    // --- Sorting ---

    public void SendArrangeInventory() => SendGenericCommand(new ArrangeInventoryCommandBody());

    public void ResponseArrangeInventory(PDInventorySlot[] invenSlots)
    {
        Rebuild(Hero.InventoryList, invenSlots);
        Ui.UpdateInventorySlotAll();
    }

    /// <summary>Puts the slots into their new order. Each goes along with its thing, for whoever keeps it.</summary>
    static void Rebuild(List<InventorySlot> slots, PDInventorySlot[] entries)
    {
        List<InventorySlot> left = [.. slots];
        slots.Clear();
        foreach (var entry in entries)
        {
            if (left.Where(slot => SlotMerge.Holds(slot, entry)).MaxBy(slot => slot.Count == entry.cm_count) is not { } slot) continue;
            left.Remove(slot);
            (slot.SlotNo, slot.IsExtraSlot) = (entry.slotNo, entry.isExtraSlot);
            slots.Add(slot);
        }
        new SlotMerge().Apply(slots, entries);
    }

    // --- Splitting and selling ---

    public void SendDivideInventoryItem(int slotNo, int count, bool isExtraSlot) =>
        SendForSlot(new DivideInventoryItemCommandBody { inventorySlotNo = slotNo, divideCount = count, isExtraSlot = isExtraSlot });

    public void ResponseDivideInventoryItem(DivideInventoryItemResponseBody response)
    {
        var request = Request<DivideInventoryItemCommandBody>();
        if (Hero.GetInventorySlot(request.inventorySlotNo, request.isExtraSlot) is not { SlotItem: HeroItem item } source) return;
        TakeOut(Hero.InventoryList, source, request.divideCount);
        var slot = new InventorySlot
        {
            SlotNo = response.newInventorySlotNo, IsExtraSlot = response.isExtraSlot, SlotItemType = source.SlotItemType,
            SlotItem = new HeroItem { ItemId = item.ItemId, Owned = item.Owned }, Count = request.divideCount,
        };
        Hero.InventoryList.Add(slot);
        OfferUse(slot);
        Ui.UpdateDivideInventoryItem(request.inventorySlotNo, response.newInventorySlotNo, request.isExtraSlot, response.isExtraSlot);
    }

    public void SendSellInventoryItem(int slotNo, int count, bool isExtraSlot) =>
        SendForSlot(new SellInventoryItemCommandBody { targetItemSlotNo = slotNo, sellCount = count, isExtraSlot = isExtraSlot });

    public void ResponseSellInventoryItem(SellInventoryItemResponseBody response)
    {
        var request = Request<SellInventoryItemCommandBody>();
        var slot = Hero.GetInventorySlot(request.targetItemSlotNo, request.isExtraSlot);
        if (slot != null) TakeOut(Hero.InventoryList, slot, request.sellCount);
        long gain = response.ownGold - Hero.OwnGold;
        Hero.OwnGold = response.ownGold;
        Ui.UpdateSellInventoryItem(request.targetItemSlotNo, request.isExtraSlot);
        Toast("A02_TXT_070", gain);
        UpdateMarks(slot);
    }

    /// <summary>Gear, and the last of a stack, leave the slot empty.</summary>
    static void TakeOut(List<InventorySlot> slots, InventorySlot slot, int count)
    {
        slot.Count -= count;
        if (slot.Count < 1 || slot.SlotItem is HeroGear) slots.Remove(slot);
    }

    // --- More slots ---

    /// <param name="slotNo">the last one to open.</param>
    public void SendExtendInventorySlot(int slotNo)
    {
        Log.Info($"SendExtendInventorySlot : {slotNo}");
        SendGenericCommand(new ExtendInventorySlotCommandBody { extendInventorySlotNo = slotNo });
    }

    public void ResponseExtendInventorySlot(ExtendInventorySlotResponseBody response)
    {
        Hero.SetDia(response.dia);
        Hero.InventorySlotCount = Request<ExtendInventorySlotCommandBody>().extendInventorySlotNo + 1;
        Hero.InventoryExtendLoginDuration = 0;
        Ui.UpdateExtendInventorySlot();
    }

    public void SendExtendWarehouseSlot(int slotNo)
    {
        Log.Info($"SendExtetndWarehouseSlot : {slotNo}");
        SendGenericCommand(new ExtendWarehouseSlotCommandBody { extendWarehouseSlotNo = slotNo });
    }

    public void ResponseExtendWarehouseSlot(ExtendWarehouseSlotResponseBody response)
    {
        Hero.SetDia(response.dia);
        Hero.WarehouseSlotCount = Request<ExtendWarehouseSlotCommandBody>().extendWarehouseSlotNo + 1;
        Hero.WarehouseExtendLoginDuration = 0;
        Ui.UpdateExtendWarehouseSlot();
    }

    // --- The extra bag ---

    public void SendExtraInventoryPurchase() => SendGenericCommand(new ExtraInventoryPurchaseCommandBody());

    public void ResponseExtraInventoryPurchase(ExtraInventoryPurchaseResponseBody body)
    {
        (Hero.Dia, Hero.ExtraInventoryRemainingTime) = (body.dia, body.remainingTime);
        Ui.ResponseExtraInventoryPurchase(isSuccess: true);
    }

    public void ResponseExtraInventoryPurchase(int returnCode)
    {
        if (returnCode == 101) Toast("A22_TXT_039");
        else if (returnCode == 103) Toast("A28_TXT_139");
        Ui.ResponseExtraInventoryPurchase(isSuccess: false);
    }

    public void SendExtraInventoryWithdrawItem(int slotNo, int count) =>
        SendForSlot(new ExtraInventoryWithdrawItemCommandBody
        {
            withdrawExtraInventorySlotNo = slotNo, withdrawCount = count,
        });

    public void ResponseExtraInventoryWithdrawItem(ExtraInventoryWithdrawItemResponseBody body)
    {
        var request = Request<ExtraInventoryWithdrawItemCommandBody>();
        var source = Hero.GetInventorySlot(request.withdrawExtraInventorySlotNo, isExtraSlot: true);
        if (source != null) TakeOut(Hero.InventoryList, source, request.withdrawCount);
        Ui.UpdateInventorySlot(request.withdrawExtraInventorySlotNo, true);
        foreach (var change in MoveIn(source, body.changedInventorySlots))
            Ui.UpdateInventorySlot(change.Entry.slotNo, change.Entry.isExtraSlot);
    }

    /// <summary>Things come into the bags from elsewhere, and the HUD offers to use them.</summary>
    List<SlotChange> MoveIn(InventorySlot source, PDInventorySlot[] entries)
    {
        var changes = MergeSlots(entries, new() { Gears = source?.SlotItem is HeroGear gear ? [gear] : [], OffersItems = true });
        if (MarbleInventorySlotList.Count > 0) Ui.OfferCards.OpenMarblePopup();
        return changes;
    }
}

sealed class DisassembleGearHandler(GameUIController ui) : ReplyHandler<DisassembleGearResponseBody>(
    body => ui.ResponseDisassembleGear(body.resultMagicPowder, body.resultItems, body.changedInventorySlots),
    refused: Toasts((101, "A22_TXT_039"), (102, "A03_TXT_518")));
