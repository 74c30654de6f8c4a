/*
 * Lets a player tidy, split and sell what is in his bag, and move things out of the extra one. Add
 * ties each command to its handler, and all but Arrange work through a Bag made for that one call.
 * They test Bag.Take last, after the other conditions, so that nothing has been taken when one of
 * those refuses. Divide and EmptyExtraSlot then place a CopyOf the slot that holds just the part
 * taken out.
 */
namespace Zererizoz.LocalRealm;

/// <summary>What a player does with the bags themselves: sorting, splitting, selling, and emptying the rented one.</summary>
sealed class Bags : Feature
{
    /// <summary>
    /// The numbers count per command: 102 means an ended rental to Divide and Sell, but a full main
    /// bag to EmptyExtraSlot.
    /// </summary>
    const int NotNow = 101, RentalHasEnded = 102, NoRoom = 102;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<ArrangeInventoryCommandBody, ArrangeInventoryResponseBody>(Arrange);
        commands.Play<DivideInventoryItemCommandBody, DivideInventoryItemResponseBody>(Divide);
        commands.Play<SellInventoryItemCommandBody, SellInventoryItemResponseBody>(Sell);
        commands.Play<ExtraInventoryWithdrawItemCommandBody, ExtraInventoryWithdrawItemResponseBody>(EmptyExtraSlot);
    }

    static Reply<ArrangeInventoryResponseBody> Arrange(Player player, ArrangeInventoryCommandBody command)
    {
        var hero = player.Hero;
        Sort(hero.Bag, slot => !slot.isExtraSlot && !hero.Offered.Contains(slot));
        return new ArrangeInventoryResponseBody { inventorySlots = [.. hero.Bag.Except(hero.Offered)] };
    }

    /// <summary>Gear first, then items by their numbers; equal ones lie together.</summary>
    internal static void Sort(List<PDInventorySlot> slots, Func<PDInventorySlot, bool> isSorted)
    {
        // Bound and unbound pieces of an item form separate stacks. ToArray must run before
        // RemoveAll, or the lazy query would find the slots already gone.
        var stacks = slots.Where(isSorted)
            .GroupBy(slot => (slot.inventoryItemType, slot.eq_accountHeroGearId, slot.cm_itemId, slot.cm_owned))
            .OrderBy(same => (same.Key.inventoryItemType, same.Key.cm_itemId)).ToArray();
        slots.RemoveAll(slot => isSorted(slot));
        int[] kept = [.. slots.Where(slot => !slot.isExtraSlot).Select(slot => slot.slotNo)];
        // Numbers of main slots that stay are passed over: if 1 is kept, the stacks get 0, 2, 3
        // and so on.
        foreach (var (stack, no) in stacks.Zip(Enumerable.Range(0, int.MaxValue).Except(kept)))
        {
            var slot = stack.First();
            (slot.cm_count, slot.slotNo) = (stack.Sum(part => part.cm_count), no);
            slots.Add(slot);
        }
    }

    static Reply<DivideInventoryItemResponseBody> Divide(Player player, DivideInventoryItemCommandBody command)
    {
        var bag = new Bag(player.Hero);
        if (bag.IsLocked(command.isExtraSlot)) return RentalHasEnded;
        var source = bag[command.inventorySlotNo, command.isExtraSlot];
        // Something must stay behind: of 10 pieces, 9 can be split off but not 10.
        if (source == null || command.divideCount >= source.cm_count || bag.FreeSlots < 1 || !bag.Take(source, command.divideCount)) return NotNow;
        var part = CopyOf(source, command.divideCount);
        bag.Place(part);
        return new DivideInventoryItemResponseBody { newInventorySlotNo = part.slotNo, isExtraSlot = part.isExtraSlot };
    }

    internal static PDInventorySlot CopyOf(PDInventorySlot slot, int count) => new()
    {
        inventoryItemType = slot.inventoryItemType, eq_accountHeroGearId = slot.eq_accountHeroGearId, cm_itemId = slot.cm_itemId,
        cm_owned = slot.cm_owned, cm_count = count,
    };

    Reply<SellInventoryItemResponseBody> Sell(Player player, SellInventoryItemCommandBody command)
    {
        var bag = new Bag(player.Hero);
        if (bag.IsLocked(command.isExtraSlot)) return RentalHasEnded;
        var slot = bag[command.targetItemSlotNo, command.isExtraSlot];
        var item = Realm.Data.ItemIn(slot);
        if (item is not { saleable: true } || !bag.Take(slot, command.sellCount)) return NotNow;
        // Multiplied as long, since 50,000 pieces at 50,000 gold make 2,500,000,000, more than an
        // int holds.
        long gold = (long)item.sellingPrice * command.sellCount;
        player.Hero.Earn(Currency.Gold, gold);
        Buyback.Keep(Realm, player.Hero, new Stack(item.itemId, command.sellCount, slot.cm_owned), gold);
        return new SellInventoryItemResponseBody { ownGold = player.Hero.Self.ownGold };
    }

    static Reply<ExtraInventoryWithdrawItemResponseBody> EmptyExtraSlot(Player player, ExtraInventoryWithdrawItemCommandBody command)
    {
        var bag = new Bag(player.Hero);
        // IsLocked isn't asked here, unlike in Divide and Sell: what lies in the extra bag can be
        // fetched after the rental has ended.
        var slot = player.Hero.Bag.Except(player.Hero.Offered).FirstOrDefault(slot => slot.isExtraSlot && slot.slotNo == command.withdrawExtraInventorySlotNo);
        if (slot == null) return NotNow;
        if (bag.FreeMainSlots < 1) return NoRoom;
        if (!bag.Take(slot, command.withdrawCount)) return NotNow;
        bag.Place(CopyOf(slot, command.withdrawCount));
        return new ExtraInventoryWithdrawItemResponseBody { changedInventorySlots = bag.Changes };
    }
}
