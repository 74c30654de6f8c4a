namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void OpenInventoryPopup() => OpenCharacterPopup(PopupCharacterControl.InventoryTab);

    public void UpdateInventorySlots(PDInventorySlot[] changedInventorySlots, IReadOnlyList<HeroGear> gearList, bool bUsePopup) =>
        _controller.UpdateInventorySlots(changedInventorySlots, gearList, bUsePopup);

    /// <summary>Whichever window shows the bag draws that slot anew.</summary>
    public void UpdateInventorySlot(int nSlotNo, bool bIsExtraSlot)
    {
        UpdateSlotOfCharacter(nSlotNo, bIsExtraSlot);
        WhenOpen(WarehouseWindow, window => window.UpdateInventorySlot(nSlotNo, bIsExtraSlot));
    }
}
