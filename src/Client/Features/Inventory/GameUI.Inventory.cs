namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void OpenInventoryPopup() => OpenCharacterPopup(PopupCharacterControl.InventoryTab);

    /// <summary>Whichever window shows the bag draws that slot anew.</summary>
    public void UpdateInventorySlot(int nSlotNo, bool bIsExtraSlot)
    {
        UpdateSlotOfCharacter(nSlotNo, bIsExtraSlot);
        WhenOpen(WarehouseWindow, window => window.UpdateInventorySlot(nSlotNo, bIsExtraSlot));
    }

    void OfferNewItems()
    {
        if (MarbleInventorySlotList.Count > 0) OfferCards.OpenMarblePopup();
    }

    internal OfferQueue GearOffers => Requests.GearInventorySlotList;
    public OfferQueue MarbleInventorySlotList => Requests.MarbleInventorySlotList;

    [Child(".")] public OfferCards OfferCards { get; private set; }

    // --- Called by name only ---

    public void SetChangedInventorySlots(PDInventorySlot[] changedInventorySlots) => Requests.UpdateInventorySlots(changedInventorySlots, null, true);
}
