namespace Zererizoz.Protocol;

/// <summary>A slot and what lies in it. The fields of gear and of items always travel; the type tells which ones count.</summary>
public sealed partial class PDInventorySlot : PDPacketData
{
    public const int kInventoryItemType_None = 0;
    public const int kInventoryItemType_Gear = 1;
    public const int kInventoryItemType_Item = 2;

    public bool isExtraSlot; // in the extra bag
    public int slotNo;
    public int inventoryItemType;
    public Guid eq_accountHeroGearId; // gear
    public int cm_itemId; // items
    public bool cm_owned;
    public int cm_count; // items
}

/// <summary>Names a slot without its content.</summary>
public sealed partial class PDInventorySlotSimple : PDPacketData
{
    public bool isExtraSlot; // in the extra bag
    public int slotNo;
}

public sealed partial class PDWarehouseSlot : PDPacketData
{
    public const int kWarehouseItemType_None = 0;
    public const int kWarehouseItemType_Gear = 1;
    public const int kWarehouseItemType_Item = 2;

    public int slotNo;
    public int warehouseItemType;
    public Guid eq_accountHeroGearId; // gear
    public int cm_itemId; // items
    public bool cm_owned;
    public int cm_count; // items
}

/// <summary>A slot of the store that picks fill.</summary>
public sealed partial class PDPickWarehouseSlot : PDPacketData
{
    public const int kPickWarehouseItemType_None = 0;
    public const int kPickWarehouseItemType_Gear = 1;
    public const int kPickWarehouseItemType_Item = 2;

    public int slotNo;
    public int pickWarehouseItemType;
    public Guid eq_accountHeroGearId; // gear
    public int cm_itemId; // items
    public bool cm_owned;
    public int cm_count; // items
}

public sealed partial class PDTradeInventoryItem : PDPacketData
{
    public int id;
    public int count;
}

/// <summary>Something that lies in the world to be picked up. All fields always travel; the type tells which ones count.</summary>
public sealed partial class PDDropObject : PDPacketData
{
    public const int kType_Gear = 1;
    public const int kType_Item = 2;
    public const int kType_Gold = 3;

    public long id;
    public int type;
    public bool owned;
    public int ownerId; // a hero
    public PDVector3 position;
    public int itemId; // items
    public int gold;
    public int eq_gearId; // gear
    public int eq_grade; // gear
}
