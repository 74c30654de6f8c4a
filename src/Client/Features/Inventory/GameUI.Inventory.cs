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

    void OfferNewItems()
    {
        if (MarbleInventorySlotList.Count > 0) OpenMarblePopup();
    }

    internal OfferQueue GearOffers => _controller.GearInventorySlotList;
    public OfferQueue MarbleInventorySlotList => _controller.MarbleInventorySlotList;

    public void SetChangedInventorySlots(PDInventorySlot[] changedInventorySlots) => _controller.UpdateInventorySlots(changedInventorySlots, null, true);

    [Child(".")] public OfferCards OfferCards { get; private set; }
    public void OpenGearPopup() => OfferCards.OpenGearPopup();
    public void OpenMarblePopup() => OfferCards.OpenMarblePopup();
}
