namespace Zererizoz.Client;

// Prices and times count from the first slot that is sold: one slot costs the difference to the one before it.

public partial class InventorySlotExtendRecipe(WPDInventorySlotExtendRecipe row) : IRecord
{
    public int SlotNo { get; } = row.slotNo; // the slot that it opens
    public int UnOwnDia { get; } = row.unOwnDia;
    public int RequiredTime { get; } = row.requiredTime; // seconds logged in, after which it opens without payment
    int IRecord.Id => SlotNo;
}

public partial class WarehouseSlotExtendRecipe(WPDWarehouseSlotExtendRecipe row) : IRecord
{
    public int SlotNo { get; } = row.slotNo;
    public int UnOwnDia { get; } = row.unOwnDia;
    public int RequiredTime { get; } = row.requiredTime;
    int IRecord.Id => SlotNo;
}
