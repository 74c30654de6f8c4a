/*
 * Fills the hero's lists of worn gear, bag, warehouse and pick warehouse from the rows in info.
 * Slots go in first; then, except for the pick warehouse, sockets and runes are hung on gear
 * looked up by its accountHeroGearId, so the slots have to stay ahead of them. AddItem and AddGear
 * build the slots, while Fill and Engrave extend a gear's own lists.
 */
namespace Zererizoz.Client;

// Gear and items: worn, in the bag, in the warehouse, and picked but not yet fetched. A filled socket or a rune whose gear
// isn't there is passed over.
partial class HeroInfoLoad
{
    void LoadWornGear()
    {
        foreach (var row in info.equipedGears) hero.EquippedHeroGearList.Add(new() { SlotId = row.slotId, HeroGear = new(row) });
        foreach (var row in info.equippedGearSockets) Fill(hero.GetEquippedHeroGear(row.accountHeroGearId), row.socketNo, row.itemId);
        foreach (var row in info.equippedGearRunes) Engrave(hero.GetEquippedHeroGear(row.accountHeroGearId), row.runeId, row.value);
        // Comes last, so that the gear handed over already has its sockets and runes.
        hero.UpdateCharacterStat(hero.EquippedHeroGearList);
    }

    void LoadBag()
    {
        foreach (var row in info.inventories)
            AddItem(hero.InventoryList, row.inventoryType, row.slotNo, row.cm_ItemId, row.cm_Owned, row.cm_Count, row.isExtraSlot);
        // Gear with a negative slotNo gets no bag slot.
        foreach (var row in info.accountHeroGears)
            if (row.slotNo >= 0) AddGear(hero.InventoryList, row.slotNo, new(row), row.isExtraSlot);
        // Items and gear were appended one after the other: items in slots 0 and 3 and gear in
        // slot 1 stand as 0, 3, 1 until this makes them 0, 1, 3.
        Sort(hero.InventoryList);
        foreach (var row in info.sockets) Fill(hero.GetInventoryHeroGear(row.accountHeroGearId), row.socketNo, row.itemId);
        foreach (var row in info.inventorySlotGearRunes) Engrave(hero.GetInventoryHeroGear(row.accountHeroGearId), row.runeId, row.value);
    }

    void LoadWarehouse()
    {
        foreach (var row in info.warehouseSlotItems)
            AddItem(hero.WarehouseList, row.slotType, row.slotNo, row.cm_ItemId, row.cm_Owned, row.cm_Count);
        foreach (var row in info.warehouseSlotGears) AddGear(hero.WarehouseList, row.slotNo, new(row));
        Sort(hero.WarehouseList);
        foreach (var row in info.warehouseSlotGearSockets) Fill(hero.GetWarehouseHeroGear(row.accountHeroGearId), row.socketNo, row.itemId);
        foreach (var row in info.warehouseSlotGearRunes) Engrave(hero.GetWarehouseHeroGear(row.accountHeroGearId), row.runeId, row.value);
    }

    void LoadPickWarehouse()
    {
        foreach (var row in info.pickProductWarehouseSlotItems)
            AddItem(hero.PickProductList, row.slotType, row.slotNo, row.cm_ItemId, row.cm_Owned, row.cm_Count);
        foreach (var row in info.pickProductWarehouseSlotGears)
            if (row.slotNo >= 0) AddGear(hero.PickProductList, row.slotNo, new(row));
        Sort(hero.PickProductList);
    }

    /// <summary>Slots with gear are passed over: the gear comes with a slot number of its own.</summary>
    static void AddItem(List<InventorySlot> slots, int type, int slotNo, int itemId, bool owned, int count, bool isExtraSlot = false)
    {
        if (type == PDInventorySlot.kInventoryItemType_Gear) return;
        var item = new HeroItem { ItemId = itemId, Owned = owned };
        slots.Add(new() { SlotNo = slotNo, SlotItemType = type, SlotItem = item, Count = count, IsExtraSlot = isExtraSlot });
    }

    /// <summary>
    /// A gear takes a slot to itself, hence the fixed count of 1.
    /// </summary>
    static void AddGear(List<InventorySlot> slots, int slotNo, HeroGear gear, bool isExtraSlot = false) => slots.Add(new()
    {
        SlotNo = slotNo, SlotItemType = PDInventorySlot.kInventoryItemType_Gear, SlotItem = gear, Count = 1, IsExtraSlot = isExtraSlot,
    });

    static void Sort(List<InventorySlot> slots) => slots.Sort(static (a, b) => a.SlotNo.CompareTo(b.SlotNo));

    /// <summary>
    /// With a null gear the expression ends before the socket is made, which is how a row without
    /// its gear drops out.
    /// </summary>
    static void Fill(HeroGear gear, int socketNo, int itemId) => gear?.HeroGearSocketList.Add(new(socketNo, itemId));

    /// <summary>
    /// The arguments aren't evaluated for a null gear, so reading its id here can't fail. The value
    /// is narrowed from double to float.
    /// </summary>
    static void Engrave(HeroGear gear, int runeId, double value) =>
        gear?.HeroGearRuneList.Add(new(gear.AccountHeroGearId, runeId, (float)value));
}
