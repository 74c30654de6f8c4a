namespace Zererizoz.Client;

/// <summary>The account's warehouse beside the hero's bag.</summary>
public sealed partial class PopupWarehouseControl : Behaviour, IBagWindow
{
    public BagHost Host => BagHost.Warehouse;

    public void UpdateInventorySlotAll() => NotBuilt();
    public void UpdateExtendWarehouseSlot() => NotBuilt();
    public void UpdateInventorySlot(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
}
