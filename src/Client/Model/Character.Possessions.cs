namespace Zererizoz.Client;

// Gear, inventory and warehouse.
public partial class Character
{
    public List<EquippedHeroGear> EquippedHeroGearList { get; set; }
    public List<EquippedHeroGear> EquippedHeroGearExpectList { get; set; }
    public List<InventorySlot> InventoryList { get; set; }
    public int InventorySlotCount { get; set; }
    public List<InventorySlot> WarehouseList { get; set; }
    public int WarehouseSlotCount { get; set; }
    public List<InventorySlot> PickProductList { get; set; }
    public int InventoryExtendLoginDuration { get; set; }
    public int WarehouseExtendLoginDuration { get; set; }
    public float RealtimeSinceStartup { get; set; }
    public float WarehouseRealtimeSinceStartup { get; set; }
}
