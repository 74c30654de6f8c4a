/*
 * Keeps what heroes have drawn and serves the commands that take it out or put it in order.
 * Drawing fills the two lists of DrawnThings, one for items and gear and one for pets, and
 * DrawWarehouses empties them into the bag or among the hero's pets. A withdrawal makes sure of
 * room before it removes anything, so a refused one leaves the lists as they were. Arranging
 * renumbers the stored entries in place.
 */
namespace Zererizoz.LocalRealm;

/// <param name="Gear">null for items. It becomes the hero's when he takes it out.</param>
sealed record DrawnThing(PDPickWarehouseSlot Slot, PDAccountHeroGearEx Gear);

/// <summary>What a hero has drawn and not yet taken out.</summary>
[Saved("DrawnThings")]
sealed class DrawnThings
{
    /// <summary>
    /// An entry is found by the slot number it carries, not by its place in the list, so removing
    /// one does not shift the others.
    /// </summary>
    public List<DrawnThing> Things { get; init; } = [];
    public List<PDAccountHeroPetEx> Pets { get; init; } = [];
}

sealed class DrawWarehouses : Feature
{
    const int NoRoom = 101, NotNow = 102;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<PickWarehouseWithdrawItemCommandBody, PickWarehouseWithdrawItemResponseBody>(Withdraw);
        commands.Play<ArrangePickWarehouseCommandBody, ArrangePickWarehouseResponseBody>(Arrange);
        commands.Play<PickPetWarehouseWithdrawCommandBody, PickPetWarehouseWithdrawResponseBody>(WithdrawPet);
        commands.Play<ArrangePickPetWarehouseCommandBody, ArrangePickPetWarehouseResponseBody>(ArrangePets);
    }

    Reply<PickWarehouseWithdrawItemResponseBody> Withdraw(Player player, PickWarehouseWithdrawItemCommandBody command)
    {
        var (things, bag, count) = (player.Hero.Of<DrawnThings>().Things, new Bag(player.Hero), command.withdrawCount);
        var thing = things.Find(one => one.Slot.slotNo == command.withdrawPickWarehouseSlotNo);
        // A count below 1 must be refused, since taking away a negative count would make the stack
        // grow.
        if (thing == null || count < 1 || count > thing.Slot.cm_count || Realm.IsTrading(player)) return NotNow;
        // The bag is tried first; if it has no room, the stack has not been touched yet.
        if (!(thing.Gear == null ? bag.Put(thing.Slot.cm_itemId, count, thing.Slot.cm_owned) : bag.Put(thing.Gear))) return NoRoom;
        // A stack can be taken in portions: 3 out of 5 leaves 2 under the same slot number, and
        // the entry goes only at 0.
        thing.Slot.cm_count -= count;
        if (thing.Slot.cm_count == 0) things.Remove(thing);

        // The bag counts no gear, but clients take their slot's count from this reply.
        var changed = bag.Changes[0];
        if (thing.Gear != null)
            changed = new()
            {
                slotNo = changed.slotNo, isExtraSlot = changed.isExtraSlot, inventoryItemType = changed.inventoryItemType,
                eq_accountHeroGearId = thing.Gear.id, cm_count = 1,
            };
        return new PickWarehouseWithdrawItemResponseBody { changedInventorySlots = [changed] };
    }

    static Reply<ArrangePickWarehouseResponseBody> Arrange(Player player, ArrangePickWarehouseCommandBody command)
    {
        // Gear comes first, the highest grade leading, because items have a null grade and nulls
        // sort last in descending order. Items are then ordered by their id.
        PDPickWarehouseSlot[] sorted =
        [
            .. from thing in player.Hero.Of<DrawnThings>().Things
               orderby thing.Gear?.grade descending, thing.Gear?.gearId, thing.Slot.cm_itemId
               select thing.Slot,
        ];
        // Numbers run from 0 without gaps. The slots are the stored ones, so the new order lasts
        // although the list itself keeps its own.
        foreach (var (slotNo, slot) in sorted.Index()) slot.slotNo = slotNo;
        return new ArrangePickWarehouseResponseBody { pickWarehouseSlots = sorted };
    }

    static Reply<PickPetWarehouseWithdrawResponseBody> WithdrawPet(Player player, PickPetWarehouseWithdrawCommandBody command)
    {
        var pets = player.Hero.Of<DrawnThings>().Pets;
        if (pets.Find(one => one.pickWarehouseSlotNo == command.withdrawPickWarehouseSlotNo) is not { } pet) return NotNow;
        // Asked before the pet is removed, or a hero without room would lose it.
        if (player.Hero.RoomForPets < 1) return NoRoom;
        pets.Remove(pet);
        return new PickPetWarehouseWithdrawResponseBody { petInventorySlotsNo = player.Hero.TakeInPet(pet).inventorySlotNo };
    }

    static Reply<ArrangePickPetWarehouseResponseBody> ArrangePets(Player player, ArrangePickPetWarehouseCommandBody command)
    {
        // Pets of the same kind keep their order, as this sort is stable. The reply names only
        // ids, and the place of each is its new slot number.
        PDAccountHeroPetEx[] sorted = [.. player.Hero.Of<DrawnThings>().Pets.OrderByDescending(pet => pet.petId)];
        foreach (var (slotNo, pet) in sorted.Index()) pet.pickWarehouseSlotNo = slotNo;
        return new ArrangePickPetWarehouseResponseBody { pickPetWarehouseSlots = [.. sorted.Select(pet => pet.accountHeroPetId)] };
    }

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot)
    {
        var drawn = hero.Of<DrawnThings>();
        // The one list is told as two, split by whether an entry has gear.
        snapshot.pickProductWarehouseSlotItems = [.. drawn.Things.Where(thing => thing.Gear == null).Select(thing =>
        {
            var form = Alike<PDPickWarehouseSlot, WPDPickProductWarehouseSlotItem>.Of(thing.Slot);
            (form.accountHeroId, form.slotType) = (hero.Id, thing.Slot.pickWarehouseItemType);
            return form;
        })];
        snapshot.pickProductWarehouseSlotGears = [.. drawn.Things.Where(thing => thing.Gear != null).Select(thing =>
        {
            // The form is made from the gear, which does not know where it lies, so the slot
            // number has to come from the entry's slot.
            var form = Alike<PDAccountHeroGearEx, WPDPickProductWarehouseSlotGear>.Of(thing.Gear);
            (form.accountHeroId, form.accountHeroGearId) = (hero.Id, $"{thing.Gear.id}");
            (form.slotNo, form.socketCount) = (thing.Slot.slotNo, thing.Gear.sockets.Length);
            return form;
        })];
        snapshot.pickPetWarehouseSlots = [.. drawn.Pets.Select(pet =>
        {
            var form = Alike<PDAccountHeroPetEx, WPDPickPetWarehouseSlot>.Of(pet);
            (form.accountHeroId, form.accountHeroPetId, form.slotNo) = (hero.Id, $"{pet.accountHeroPetId}", pet.pickWarehouseSlotNo);
            return form;
        })];
    }
}
