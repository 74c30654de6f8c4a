/*
 * Runs two pages on which the player buys room. An offer for the bag or the warehouse goes through
 * Offer, which checks the slot, opens the page and keeps the store and the slot number; from then
 * on Frame redraws the page until CloseExtendSlot clears the store. Accepting does not close that
 * page: it goes by itself once the store no longer offers the slot. The rental page is filled
 * once, on opening, and its button only raises a signal.
 */
namespace Zererizoz.Client;

// The offers of more room: slots of the bag or the warehouse, and the rented bag.
public sealed partial class PopupCharacterPopupControl
{
    const string Extension = "ImageExtendSlot/", Rental = "ImageBuyRentalBag/";

    [Child("ImageExtendSlot")] SceneObject extensionPage;
    [Child(Extension + "ImageBackground/TextExtSlot/Image/Text")] Text slotsToOpen;
    [Child(Extension + "ImageBackground/TextTime/Image/Text")] Text timeToWait;
    [Child(Extension + "ImageBackground/TextDia/Image")] PriceTag extensionPrice;
    [Child(Extension + "ButtonExtend")] Button extend;
    [Child(Extension + "ButtonCancel")] Button cancelExtension;
    [Child("ImageBuyRentalBag")] SceneObject rentalPage;
    [Child(Rental + "ImageBackground/TextExtSlot/Image/Text")] Text rentedSlots;
    [Child(Rental + "ImageBackground/TextPeriod/Image/Text")] Text rentedDays;
    [Child(Rental + "ImageBackground/TextPrice/Image")] PriceTag rentalPrice;
    [Child(Rental + "ButtonExtend")] Button rent;
    [Child(Rental + "ButtonCancel")] Button cancelRental;

    /// <summary>Null while the page is closed.</summary>
    Func<SlotExtension> offeredStore;

    int offeredSlotNo;

    /// <summary>Offers all closed slots of the bag up to this one.</summary>
    public void OpenExtendSlot(int slotNo) => Offer(() => SlotExtension.OfBag, slotNo, OnExtendSlots);

    public void OpenExtendWarehouseSlot(int slotNo, Action accepted) => Offer(() => SlotExtension.OfWarehouse, slotNo, accepted);

    void Offer(Func<SlotExtension> store, int slotNo, Action accepted)
    {
        // A slot that the store does not offer changes nothing, not even a page already open for
        // another slot.
        if (!store().Offers(slotNo)) return;
        ShowPage(extensionPage);
        extend.Does(accepted);
        cancelExtension.Does(CloseExtendSlot);
        (offeredStore, offeredSlotNo) = (store, slotNo);
        // Fills the page without waiting for the next frame. It reads the two fields, so they must
        // be set first.
        DisplayExtendsReq();
    }

    protected override void Frame()
    {
        if (offeredStore != null) DisplayExtendsReq();
    }

    /// <summary>
    /// Fetches the store anew on each call, so call it only while offeredStore is set.
    /// </summary>
    public void DisplayExtendsReq()
    {
        var store = offeredStore();
        if (!store.Offers(offeredSlotNo))
        {
            CloseExtendSlot(); // the reply to an earlier offer has opened these slots
            return;
        }
        // Slots count from zero and the chosen one is included: with 10 open and slot 12 chosen,
        // 12 - 10 + 1 = 3, for slots 10, 11 and 12.
        slotsToOpen.Content = $"{offeredSlotNo - store.OpenCount + 1}";
        timeToWait.Content = store.SecondsLeft < 1 ? Say("A03_TXT_269") : GameUI.FormatTime(store.SecondsLeft);
        extensionPrice.Show(Money.Dia, store.PriceUpTo(offeredSlotNo));
    }

    public void OnExtendSlots() => ExtendSlots.Raise(offeredSlotNo);

    public void CloseExtendSlot()
    {
        // Without this, Frame would go on redrawing a hidden page.
        offeredStore = null;
        HidePage(extensionPage);
    }

    public void OpenBuyRentalBag()
    {
        var terms = Config.GameConfig;
        ShowPage(rentalPage);
        rent.Does(SendBuyRentalBag);
        cancelRental.Does(CloseBuyRentalBag);
        (rentedSlots.Content, rentedDays.Content) = ($"{terms.ExtraInventorySlotCount}", $"{terms.ExtraInventorySlotRentalDay}");
        rentalPrice.Show(Money.Dia, terms.ExtraInventorySlotUnOwnDia);
    }

    /// <summary>The page stays until the server has answered.</summary>
    public void SendBuyRentalBag() => SendBuyRentalBagEvent.Raise();

    public void CloseBuyRentalBag() => HidePage(rentalPage);
}
