/*
 * Keeps items, gear and gold for a hero outside his bag, and describes the stored things to his
 * client. Items and gear lie in WarehouseContent, which is saved with the hero, while gold is held
 * in two fields of his account, bound apart from tradeable. Each transfer first makes the side
 * that can refuse, the bag or the purse, accept it, and only then changes the warehouse. A gear
 * slot holds just the id of a piece in hero.Gears and has a count of 0, on which Deposit, Withdraw
 * and Describe build.
 */
namespace Zererizoz.LocalRealm;

/// <summary>What a hero has put into the warehouse. Its gear stays among the hero's own.</summary>
[Saved("WarehouseContent")]
sealed class WarehouseContent
{
    /// <summary>
    /// Deposit appends, so the order is that of the slot numbers only after Arrange. Code that
    /// wants a slot must search by slotNo, not by index.
    /// </summary>
    public List<PDWarehouseSlot> Slots { get; init; } = [];
}

sealed class Warehouses : Feature
{
    /// <summary>
    /// 101 means a lack of room for items and gear, but any refusal for gold.
    /// </summary>
    const int Full = 101, NotNow = 102, RentalHasEnded = 103, GoldNotNow = 101;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<WarehouseDepositItemCommandBody, WarehouseDepositItemResponseBody>(Deposit);
        commands.Play<WarehouseWithdrawItemCommandBody, WarehouseWithdrawItemResponseBody>(Withdraw);
        commands.Play<WarehouseDepositGoldCommandBody, WarehouseDepositGoldResponseBody>(DepositGold);
        commands.Play<WarehouseWithdrawGoldCommandBody, WarehouseWithdrawGoldResponseBody>(WithdrawGold);
        commands.Play<ArrangeWarehouseCommandBody, ArrangeWarehouseResponseBody>(Arrange);
    }

    /// <summary>
    /// This is the stored list itself, so the handlers' changes to it last.
    /// </summary>
    static List<PDWarehouseSlot> SlotsOf(Hero hero) => hero.Of<WarehouseContent>().Slots;

    // --- Items ---

    static Reply<WarehouseDepositItemResponseBody> Deposit(Player player, WarehouseDepositItemCommandBody command)
    {
        var bag = new Bag(player.Hero);
        if (bag.IsLocked(command.isExtraSlot)) return RentalHasEnded;
        var slots = SlotsOf(player.Hero);
        var source = bag[command.depositInventorySlotNo, command.isExtraSlot];
        if (source == null) return NotNow;
        bool isGear = source.inventoryItemType == PDInventorySlot.kInventoryItemType_Gear;
        // Items join a stack of the same kind and binding. Gear never does, as each slot refers to
        // a single piece.
        var target = isGear ? null : slots.Find(slot => (slot.cm_itemId, slot.cm_owned) == (source.cm_itemId, source.cm_owned) && slot.cm_count > 0);
        // Room matters only for a new slot: a full warehouse still takes more of an item that
        // already has a stack there.
        if (target == null && slots.Count >= player.Hero.Self.warehouseSlotCount) return Full;
        // The last step that can refuse, so a failed Take leaves the warehouse untouched.
        if (!bag.Take(source, command.depositCount)) return NotNow;

        if (target == null)
        {
            target = new()
            {
                slotNo = slots.Select(slot => slot.slotNo).FirstFree(),
                warehouseItemType = source.inventoryItemType, eq_accountHeroGearId = source.eq_accountHeroGearId,
                cm_itemId = source.cm_itemId, cm_owned = source.cm_owned,
            };
            slots.Add(target);
        }
        // The count of a gear slot stays 0, which Withdraw expects.
        if (!isGear) target.cm_count += command.depositCount;
        return new WarehouseDepositItemResponseBody { changedWarehouseSlots = [target] };
    }

    static Reply<WarehouseWithdrawItemResponseBody> Withdraw(Player player, WarehouseWithdrawItemCommandBody command)
    {
        var bag = new Bag(player.Hero);
        var slots = SlotsOf(player.Hero);
        var source = slots.Find(slot => slot.slotNo == command.withdrawWarehouseSlotNo);
        bool isGear = source?.warehouseItemType == PDWarehouseSlot.kWarehouseItemType_Gear;
        // Gear isn't measured against its count, which is 0. A count below 1 is refused, since
        // subtracting a negative one would make the stack grow.
        if (source == null || command.withdrawCount < 1 || (!isGear && command.withdrawCount > source.cm_count)) return NotNow;
        // Gear has been in hero.Gears all along, so only its place changes; items are made anew in
        // the bag with the same binding.
        bool fits = isGear
            ? bag.Put(player.Hero.Gears.Find(gear => gear.id == source.eq_accountHeroGearId))
            : bag.Put(source.cm_itemId, command.withdrawCount, source.cm_owned);
        if (!fits) return Full;
        source.cm_count -= command.withdrawCount;
        // Of 10 potions 4 are taken and the slot stays with 6. For gear 0 - 1 gives -1, so its
        // slot goes at once.
        if (source.cm_count < 1) slots.Remove(source);
        return new WarehouseWithdrawItemResponseBody { changedInventorySlots = bag.Changes };
    }

    static Reply<ArrangeWarehouseResponseBody> Arrange(Player player, ArrangeWarehouseCommandBody command)
    {
        var slots = SlotsOf(player.Hero);
        // Only reorders and closes gaps: slots 2, 5 and 9 become 0, 1 and 2. Stacks aren't merged,
        // unlike in Bags.Sort, and the old number decides between equals.
        PDWarehouseSlot[] sorted = [.. slots.OrderBy(slot => (slot.warehouseItemType, slot.cm_itemId, slot.slotNo))];
        for (int no = 0; no < sorted.Length; no++) sorted[no].slotNo = no;
        // Brings the saved list into the same order. The numbers now run from 0 to Length - 1, so
        // the difference can't overflow.
        slots.Sort((one, other) => one.slotNo - other.slotNo);
        return new ArrangeWarehouseResponseBody { warehouseSlots = sorted };
    }

    // --- Gold ---

    static Reply<WarehouseDepositGoldResponseBody> DepositGold(Player player, WarehouseDepositGoldCommandBody command)
    {
        var self = player.Hero.Self;
        // Null means refused, and then nothing is stored. Gold keeps its binding on the way in and
        // out.
        if (player.Hero.Withdraw(Currency.Gold, command.count, command.isOwnGold ? Purse.Bound : Purse.Tradeable) == null) return GoldNotNow;
        Stored(self, command.isOwnGold) += command.count;
        return new WarehouseDepositGoldResponseBody
        {
            gold = self.gold, ownGold = self.ownGold, warehouseGold = self.warehouseGold, warehouseOwnGold = self.warehouseOwnGold,
        };
    }

    static Reply<WarehouseWithdrawGoldResponseBody> WithdrawGold(Player player, WarehouseWithdrawGoldCommandBody command)
    {
        var self = player.Hero.Self;
        // The purse is touched only if enough is stored, and the store shrinks only after the
        // purse has accepted.
        if (command.count > Stored(self, command.isOwnGold) || player.Hero.Deposit(Currency.Gold, command.count, command.isOwnGold) == null) return GoldNotNow;
        Stored(self, command.isOwnGold) -= command.count;
        return new WarehouseWithdrawGoldResponseBody
        {
            gold = self.gold, ownGold = self.ownGold, warehouseGold = self.warehouseGold, warehouseOwnGold = self.warehouseOwnGold,
        };
    }

    /// <summary>
    /// Returns the field itself, not its value, so that += and -= at the callers change the
    /// account.
    /// </summary>
    static ref long Stored(WPDAccountHero self, bool isBound) => ref isBound ? ref self.warehouseOwnGold : ref self.warehouseGold;

    // --- What the client loads ---

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot)
    {
        var slots = SlotsOf(hero);
        snapshot.warehouseSlotItems =
        [
            .. from slot in slots
               where slot.warehouseItemType == PDWarehouseSlot.kWarehouseItemType_Item
               select new WPDWarehouseSlotItem
               {
                   accountHeroId = hero.Id, slotNo = slot.slotNo, slotType = slot.warehouseItemType,
                   cm_ItemId = slot.cm_itemId, cm_Owned = slot.cm_owned, cm_Count = slot.cm_count,
               },
        ];
        // The join drops slots whose id matches no gear of the hero. Sockets and runes below are
        // taken from these same pairs, so worn gear and gear in the bag stay out.
        var gears = (from slot in slots
                     join gear in hero.Gears on slot.eq_accountHeroGearId equals gear.id
                     select (Slot: slot, Gear: gear)).ToArray();
        snapshot.warehouseSlotGears = [.. gears.Select(one =>
        {
            // What is set after Alike are the values that come from the hero and the slot, or need
            // another form, such as the id as text.
            var form = Alike<PDAccountHeroGearEx, WPDWarehouseSlotGear>.Of(one.Gear);
            (form.accountHeroId, form.accountHeroGearId, form.socketCount) = (hero.Id, $"{one.Gear.id}", one.Gear.sockets.Length);
            form.slotNo = one.Slot.slotNo;
            return form;
        })];
        snapshot.warehouseSlotGearSockets = GearParts.SocketsOf<WPDWarehouseSlotGearSocket>(gears.Select(one => one.Gear));
        snapshot.warehouseSlotGearRunes = GearParts.RunesOf<WPDWarehouseSlotGearRune>(gears.Select(one => one.Gear));
    }
}
