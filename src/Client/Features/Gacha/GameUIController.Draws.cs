using System.Globalization;

namespace Zererizoz.Client;

// Draws, and the two warehouses in which their prizes wait.
public partial class GameUIController
{
    public void SendPickProduct(int pickMethod, int categoryId) =>
        SendGenericCommand(new PickProductCommandBody { pickMethod = pickMethod, pickCategoryId = categoryId });
    public void SendPickTenProduct(int categoryId) => SendGenericCommand(new PickTenProductCommandBody { categoryId = categoryId });
    public void SendPickCostume() => SendGenericCommand(new PickCostumeCommandBody());
    public void SendPickTenCostume() => SendGenericCommand(new PickTenCostumeCommandBody());
    public void SendPickPet(int pickMethod, int categoryId) =>
        SendGenericCommand(new PickPetCommandBody { pickMethod = pickMethod, pickCategoryId = categoryId });
    public void SendPickTenPet() => SendGenericCommand(new PickTenPetCommandBody());

    /// <remarks>A free draw whose count of videos hasn't risen was the clock's.</remarks>
    public void ResponsePickProduct(PickProductResponseBody product)
    {
        var request = Request<PickProductCommandBody>();
        PayDraw(request.pickMethod, product.dia, product.pickPoint, Items.GearTicket, product.changedInventorySlot);
        if (request.pickMethod == PickMethod.Free && Config.FreeItemPickAdvertisementCount >= product.freeItemPickAdvertisementCount)
            Hero.SetFreeItemPickDuration(0);
        Log.Info($"### ResponsePickProduct ::: freeItemPickAdvertisementCount : {product.freeItemPickAdvertisementCount}   ###");
        Config.FreeItemPickAdvertisementCount = product.freeItemPickAdvertisementCount;
        KeepDrawn(request.pickCategoryId, [product.addedPickWarehouseSlot], product.addedGear);
    }

    public void ResponsePickTenProduct(PickTenProductResponseBody product)
    {
        PayDraw(PickMethod.Dia, product.dia, product.pickPoint);
        KeepDrawn(Request<PickTenProductCommandBody>().categoryId, product.addedPickWarehouseSlots, product.addedGears);
    }

    public void ResponsePickCostume(PickCostumeResponseBody body)
    {
        Hero.SetDia(body.dia);
        KeepDrawn(DrawId.Costumes, [body.addedPickWarehouseSlot]);
    }

    public void ResponsePickTenCostume(PickTenCostumeResponseBody body)
    {
        Hero.SetDia(body.dia);
        KeepDrawn(DrawId.Costumes, body.addedPickWarehouseSlots);
    }

    public void ResponsePickPet(PickPetResponseBody body)
    {
        var request = Request<PickPetCommandBody>();
        PayDraw(request.pickMethod, body.dia, body.pickPoint, Items.PetTicket, body.changedInventorySlot);
        if (request.pickMethod == PickMethod.Free && Config.FreePetPickAdvertisementCount >= body.freePetPickAdvertisementCount)
        {
            Hero.FreePetPickTime = ServerNow.ToString("yyyy-MM-dd HH:mm:ss zzz", CultureInfo.InvariantCulture);
            Hero.SetFreePetPickDuration();
        }
        Config.FreePetPickAdvertisementCount = body.freePetPickAdvertisementCount;
        KeepDrawnPets(request.pickCategoryId, body.addedPet);
    }

    public void ResponsePickTenPet(PickTenPetResponseBody body)
    {
        PayDraw(PickMethod.Dia, body.dia, body.pickPoint);
        KeepDrawnPets(DrawId.Pets, body.addedPets);
    }

    /// <param name="changed">may name the stack that the ticket came from. Not every server tells.</param>
    static void PayDraw(int pickMethod, int dia, int pickPoint, int ticketId = 0, PDInventorySlot changed = null)
    {
        if (pickMethod == PickMethod.Ticket)
        {
            var stacks = Hero.SlotsAtHand.Where(slot => slot.SlotItem is HeroItem item && item.ItemId == ticketId);
            if (stacks.MaxBy(slot => (slot.SlotNo, slot.IsExtraSlot) == (changed?.slotNo, changed?.isExtraSlot)) is { } tickets)
                TakeOut(Hero.InventoryList, tickets, 1);
        }
        if (pickMethod != PickMethod.Dia) return;
        Hero.SetDia(dia);
        Hero.PickPoint = pickPoint;
    }

    /// <param name="gears">one for each slot that holds gear, in their order.</param>
    void KeepDrawn(int categoryId, PDPickWarehouseSlot[] slots, params PDAccountHeroGearEx[] gears)
    {
        int next = 0;
        var drawn = Array.ConvertAll(slots, slot => PickSlot(slot, () => MakeHeroGear(gears[next++])));
        Hero.PickProductList.AddRange(drawn);
        Ui.UpdatePickProduct(categoryId, drawn);
    }

    static InventorySlot PickSlot(PDPickWarehouseSlot slot, Func<HeroGear> gear)
    {
        var made = new InventorySlot { SlotNo = slot.slotNo, SlotItemType = slot.pickWarehouseItemType };
        if (slot.pickWarehouseItemType == PDPickWarehouseSlot.kPickWarehouseItemType_Gear) (made.SlotItem, made.Count) = (gear(), 1);
        else (made.SlotItem, made.Count) = (new HeroItem { ItemId = slot.cm_itemId, Owned = slot.cm_owned }, slot.cm_count);
        return made;
    }

    void KeepDrawnPets(int categoryId, params PDAccountHeroPetEx[] pets)
    {
        var drawn = Array.ConvertAll(pets, pet => new PetInventorySlot(pet.pickWarehouseSlotNo, new HeroPet(pet)));
        Hero.PickPetWarehouseSlotList.AddRange(drawn);
        Ui.UpdatePickPet(categoryId, drawn);
    }

    // --- The warehouses ---

    public void SendPickWarehouseWithdrawItem(int itemCount, int slotNo) =>
        SendForSlot(new PickWarehouseWithdrawItemCommandBody { withdrawPickWarehouseSlotNo = slotNo, withdrawCount = itemCount },
            ClientCommandName.kCommand_ArrangePickWarehouse);

    public void ResponsePickWarehouseWithdrawItem(PickWarehouseWithdrawItemResponseBody product)
    {
        var request = Request<PickWarehouseWithdrawItemCommandBody>();
        var source = Hero.PickProductList.Find(slot => slot.SlotNo == request.withdrawPickWarehouseSlotNo);
        if (source != null) TakeOut(Hero.PickProductList, source, request.withdrawCount);
        MergeSlots(product.changedInventorySlots, new() { Gears = source?.SlotItem is HeroGear gear ? [gear] : [] });
        Ui.UpdatePickWarehouseSlotAll();
    }

    public void SendArrangePickWarehouse() => SendGenericCommand(new ArrangePickWarehouseCommandBody());

    public void ResponseArrangePickWarehouse(ArrangePickWarehouseResponseBody inven)
    {
        Rebuild(Hero.PickProductList, [.. inven.pickWarehouseSlots.Select(slot => new PDInventorySlot
        {
            slotNo = slot.slotNo, inventoryItemType = slot.pickWarehouseItemType, eq_accountHeroGearId = slot.eq_accountHeroGearId,
            cm_itemId = slot.cm_itemId, cm_owned = slot.cm_owned, cm_count = slot.cm_count,
        })]);
        Ui.UpdatePickWarehouseSlotAll();
    }

    public void SendPickPetWarehouseWithdraw(int slotNum) =>
        SendForSlot(new PickPetWarehouseWithdrawCommandBody { withdrawPickWarehouseSlotNo = slotNum }, ClientCommandName.kCommand_ArrangePickPetWarehouse);

    public void ResponsePickPetWarehouseWithdraw(PickPetWarehouseWithdrawResponseBody body)
    {
        int slotNo = Request<PickPetWarehouseWithdrawCommandBody>().withdrawPickWarehouseSlotNo;
        if (Hero.PickPetWarehouseSlotList.Find(slot => slot.SlotNo == slotNo) is not { } source) return;
        Hero.PickPetWarehouseSlotList.Remove(source);
        Hero.PetInventorySlotList.Add(new(body.petInventorySlotsNo, source.HeroPet));
        Ui.UpdatePickPetWarehouse();
    }

    public void SendArrangePickPetWarehouse() => SendGenericCommand(new ArrangePickPetWarehouseCommandBody());

    public void ResponseArrangePickPetWarehouse(ArrangePickPetWarehouseResponseBody body)
    {
        var slots = Hero.PickPetWarehouseSlotList;
        Renumber(slots, body.pickPetWarehouseSlots, id => slots.Find(slot => slot.HeroPet.AccountHeroPetId == $"{id}"), (slot, number) => slot.SlotNo = number);
        Ui.UpdatePickPetWarehouse();
    }

    // --- The limited picks ---

    public void SendLimitedPickEventInfo(int eventId) => SendGenericCommand(new LimitedPickEventInfoCommandBody { eventId = eventId });
    public void SendLimitedPickEventPick(int eventId) => SendGenericCommand(new LimitedPickEventPickCommandBody { eventId = eventId });
    public void SendLimitedPickEventPickTotally(int eventId) => SendGenericCommand(new LimitedPickEventPickTotallyCommandBody { eventId = eventId });

    public void ResponseLimitedPickEventInfo(LimitedPickEventInfoResponseBody body)
    {
        if (TakeStock(body.limitedPickEvent) is { } box) Ui.ResponseLimitedPickInfo(box);
    }

    public void ResponseLimitedPickEventPick(LimitedPickEventPickResponseBody body)
    {
        (Hero.OwnGold, Hero.Gold, Hero.OwnDia, Hero.Dia) = (body.ownGold, body.unOwnGold, body.ownDia, body.unOwnDia);
        Config.LimitedPickEventPickResult = PickResult(body.result);
        TakePicks(body.limitedPickEvent, body.receivedRewardNos, body.totalPickCount, isTotal: false);
    }

    public void ResponseLimitedPickEventPickTotally(LimitedPickEventPickTotallyResponseBody body)
    {
        (Hero.OwnGold, Hero.Gold, Hero.OwnDia, Hero.Dia) = (body.ownGold, body.unOwnGold, body.ownDia, body.unOwnDia);
        Config.LimitedPickEventPickResultList = [.. body.results.Select(PickResult)];
        TakePicks(body.limitedPickEvent, body.receivedRewardNos, body.totalPickCount, isTotal: true);
    }

    static LimitedPickEventPickResult PickResult(PDLimitedPickEventPickResult won) => new(won.itemId, won.itemCount, won.itemOwned);

    /// <returns>null for an event that the game data lacks.</returns>
    static LimitedPickEvent TakeStock(PDLimitedPickEvent stock)
    {
        var box = Config.LimitedPickEventList.Find(stock.eventId);
        foreach (var left in stock.entries) box?.LimitedPickEventEntryList.Find(entry => entry.EntryNo == left.entryNo)?.RemainingCount = left.remainingCount;
        return box;
    }

    void TakePicks(PDLimitedPickEvent stock, int[] rewardNos, int pickCount, bool isTotal)
    {
        var all = Config.AccountHeroLimitedPickEventList;
        if (all.Find(state => state.EventId == stock.eventId) is not { } own) all.Add(own = new(stock.eventId, 0, []));
        own.TotalPickCount = pickCount;
        own.ReceivedLimitedPickEventRewardNoList.AddRange([.. rewardNos.Except(own.ReceivedLimitedPickEventRewardNoList)]);
        if (TakeStock(stock) is { } box) Ui.ResponseLimitedPick(box);
        Ui.LimitedPickReward(isTotal, hasNoReward: false);
    }

    /// <summary>Somebody has drawn the last prize, and nobody can draw from the box any more.</summary>
    public void EventAdvertisementPlayUpdate(SEBLimitedPickEventLastPickedEventBody body)
    {
        if (Config.LimitedPickEventList.Find(body.eventId) is not { } box) return;
        box.LimitedPickEventEntryList.ForEach(entry => entry.RemainingCount = 0);
        Ui.ResponseLimitedPick(box);
    }
}
