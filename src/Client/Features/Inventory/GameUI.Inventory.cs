namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void OpenInventoryPopup() => OpenCharacterPopup(PopupCharacterControl.InventoryTab);

    /// <summary>Every window that shows the bag draws that slot anew.</summary>
    public void UpdateInventorySlot(int slotNo, bool isExtraSlot)
    {
        foreach (var window in BagWindows) window.UpdateInventorySlot(slotNo, isExtraSlot);
    }

    /// <summary>The HUD offers to use what has come. Prizes of a roulette wait for this until it stands.</summary>
    internal void OfferNewItems()
    {
        if (MarbleInventorySlotList.Count > 0) OfferCards.OpenMarblePopup();
    }

    internal OfferQueue GearOffers => Requests.GearInventorySlotList;
    public OfferQueue MarbleInventorySlotList => Requests.MarbleInventorySlotList;

    [Child(".")] public OfferCards OfferCards { get; private set; }

    // --- Called by name only ---

    public void SetChangedInventorySlots(PDInventorySlot[] changedInventorySlots) => Requests.UpdateInventorySlots(changedInventorySlots, null, true);
}
