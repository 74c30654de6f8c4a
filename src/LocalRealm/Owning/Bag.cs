namespace Zererizoz.LocalRealm;

/// <summary>
/// Puts things into a hero's bags and takes them out, and knows which slots that changed: replies list them.
/// <code>
/// var bag = new Bag(hero);
/// if (!bag.Take(Items.Orichalcum, 5)) return NotEnough;
/// bag.Put(Items.ShiningOrichalcum, 1);
/// return new CreateMarbleResponseBody { changedInventorySlots = bag.Changes };
/// </code>
/// </summary>
sealed class Bag(Hero hero)
{
    readonly List<(int SlotNo, bool IsExtraSlot)> changed = [];

    /// <summary>The changed slots as they are now, those that are empty included.</summary>
    public PDInventorySlot[] Changes =>
        [.. changed.Distinct().Select(place => At(place.SlotNo, place.IsExtraSlot) ?? new() { slotNo = place.SlotNo, isExtraSlot = place.IsExtraSlot })];

    /// <returns>null if the slot is empty, or one of a bag whose rental has ended.</returns>
    public PDInventorySlot this[int slotNo, bool isExtraSlot] => At(slotNo, isExtraSlot) is { } slot && IsAtHand(slot) ? slot : null;

    PDInventorySlot At(int slotNo, bool isExtraSlot) => hero.Bag.Find(slot => slot.slotNo == slotNo && slot.isExtraSlot == isExtraSlot);

    int RentedSlots => hero.Of<RentedBag>().Slots;

    bool IsAtHand(PDInventorySlot slot) => !IsLocked(slot.isExtraSlot) && !hero.Offered.Contains(slot);

    /// <summary>Whether a slot belongs to a bag whose rental has ended. Commands have a return code for such things, which can only be taken out.</summary>
    public bool IsLocked(bool isExtraSlot) => isExtraSlot && RentedSlots == 0;

    public bool IsLocked(PDAccountHeroGearEx gear) => hero.Bag.Exists(slot => slot.eq_accountHeroGearId == gear.id && IsLocked(slot.isExtraSlot));

    public int FreeMainSlots => hero.Self.inventorySlotCount - hero.Bag.Count(slot => !slot.isExtraSlot);

    public int FreeSlots => FreeMainSlots + Math.Max(RentedSlots - hero.Bag.Count(slot => slot.isExtraSlot), 0);

    /// <summary>Whether bound items were among those taken out.</summary>
    public bool TookBound { get; private set; }

    public int CountOf(int itemId, Purse purse = Purse.BoundFirst) => (int)Math.Min(Stacks(itemId, purse).Sum(slot => (long)slot.cm_count), int.MaxValue);

    /// <summary>In the order in which they are used up.</summary>
    IEnumerable<PDInventorySlot> Stacks(int itemId, Purse purse) =>
        from slot in hero.Bag
        where HoldsItem(slot, itemId) && IsAtHand(slot) && purse != (slot.cm_owned ? Purse.Tradeable : Purse.Bound)
        orderby slot.cm_owned == (purse == Purse.TradeableFirst), slot.isExtraSlot, slot.slotNo
        select slot;

    // --- Out ---

    /// <returns>whether there were so many.</returns>
    public bool Take(int itemId, int count, Purse purse = Purse.BoundFirst)
    {
        if (count < 0 || CountOf(itemId, purse) < count) return false;
        foreach (var slot in Stacks(itemId, purse).ToArray())
        {
            int part = Math.Min(slot.cm_count, count);
            if (part > 0) Take(slot, part);
            count -= part;
        }
        return true;
    }

    /// <returns>whether the slot held so many. Gear is one.</returns>
    public bool Take(PDInventorySlot slot, int count)
    {
        if (!hero.Bag.Contains(slot) || hero.Offered.Contains(slot) || count < 1 || count > Math.Max(slot.cm_count, 1)) return false;
        TookBound |= slot.cm_owned;
        slot.cm_count -= count;
        if (slot.cm_count < 1) hero.Bag.Remove(slot);
        changed.Add((slot.slotNo, slot.isExtraSlot));
        return true;
    }

    /// <summary>Takes gear out of its slot. The hero still owns it.</summary>
    public bool Take(PDAccountHeroGearEx gear) => Take(SlotOf(gear), 1);

    public PDInventorySlot SlotOf(PDAccountHeroGearEx gear) => hero.Bag.Find(slot => IsGear(slot) && IsAtHand(slot) && slot.eq_accountHeroGearId == gear.id);

    // --- In ---

    /// <summary>Adds to a stack of the same, or begins one.</summary>
    /// <returns>whether there was room.</returns>
    public bool Put(int itemId, int count, bool owned = true)
    {
        var slot = Stacks(itemId, owned ? Purse.Bound : Purse.Tradeable).FirstOrDefault();
        if (count < 0 || count > int.MaxValue - slot?.cm_count) return false;
        if (count == 0) return true;
        if (slot == null)
        {
            slot = new() { inventoryItemType = PDInventorySlot.kInventoryItemType_Item, cm_itemId = itemId, cm_owned = owned };
            if (!Place(slot)) return false;
        }
        slot.cm_count += count;
        changed.Add((slot.slotNo, slot.isExtraSlot));
        return true;
    }

    /// <summary>Gear that the hero doesn't own yet becomes his.</summary>
    public bool Put(PDAccountHeroGearEx gear)
    {
        if (!Place(new() { inventoryItemType = PDInventorySlot.kInventoryItemType_Gear, eq_accountHeroGearId = gear.id })) return false;
        gear.equippedGearSlotId = 0;
        if (!hero.Gears.Contains(gear)) hero.Gears.Add(gear);
        return true;
    }

    /// <summary>Puts a filled slot where there is room: in the main bag, or else in the rented one.</summary>
    public bool Place(PDInventorySlot slot)
    {
        if (FreeSlots < 1) return false;
        slot.isExtraSlot = FreeMainSlots < 1;
        slot.slotNo = hero.Bag.Where(other => other.isExtraSlot == slot.isExtraSlot).Select(other => other.slotNo).FirstFree();
        hero.Bag.Add(slot);
        changed.Add((slot.slotNo, slot.isExtraSlot));
        return true;
    }

    /// <summary>What several steps have changed, for one reply: each slot once.</summary>
    public static PDInventorySlot[] AllChanges(params IEnumerable<PDInventorySlot[]> steps) =>
        [.. steps.SelectMany(changes => changes).DistinctBy(slot => (slot.slotNo, slot.isExtraSlot))];

    static bool IsGear(PDInventorySlot slot) => slot.inventoryItemType == PDInventorySlot.kInventoryItemType_Gear;
    static bool HoldsItem(PDInventorySlot slot, int itemId) => !IsGear(slot) && slot.cm_itemId == itemId;
}
