namespace Zererizoz.Client;

/// <summary>The account's warehouse beside the hero's bag.</summary>
public sealed partial class PopupWarehouseControl : Behaviour
{
    public void UpdateInventorySlot(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
}
