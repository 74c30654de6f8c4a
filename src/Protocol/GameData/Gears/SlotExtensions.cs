namespace Zererizoz.Protocol;

public sealed partial class WPDInventorySlotExtendRecipe : WPDPacketData
{
    public int slotNo; // the slot opened
    public int unOwnDia;
    public int requiredTime;
}

public sealed partial class WPDWarehouseSlotExtendRecipe : WPDPacketData
{
    public int slotNo; // the slot opened
    public int unOwnDia;
    public int requiredTime;
}

public sealed partial class WPDBeadSocketExtendRecipe : WPDPacketData
{
    public int socketId;
    public int unOwnDia;
}

public sealed partial class WPDPetEquippedSlotExtendRecipe : WPDPacketData
{
    public int slotId;
    public int unOwnDia;
}
