namespace Zererizoz.Protocol;

/// <summary>A slot of the warehouse, like WPDInventory.</summary>
public sealed partial class WPDWarehouseSlotItem : WPDPacketData
{
    public int accountHeroId;
    public int slotNo;
    public int slotType; // 1 gear, 2 item
    public string eq_AccountHeroGearId;
    public int cm_ItemId;
    public bool cm_Owned;
    public int cm_Count;
}

/// <summary>A gear in the warehouse.</summary>
public sealed partial class WPDWarehouseSlotGear : WPDStoredGear
{
    public int slotNo;
    public bool equipRequirementIgnored;
}

/// <summary>A filled socket of a gear in the warehouse.</summary>
public sealed partial class WPDWarehouseSlotGearSocket : WPDPacketData
{
    public string accountHeroGearId;
    public int socketNo;
    public int itemId;
}

public sealed partial class WPDWarehouseSlotGearRune : WPDPacketData
{
    public string accountHeroGearId;
    public int runeId;
    public double value;
}
