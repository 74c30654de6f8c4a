namespace Zererizoz.Client;

/// <summary>The offers of more room, over a window with the hero's bag. Their pages are made when the first one is asked for.</summary>
/// <param name="rent">asks the server for the rented bag.</param>
/// <param name="extend">asks it to open the bag up to a slot; null in a window that doesn't offer that.</param>
/// <param name="extendWarehouse">likewise for the warehouse.</param>
public sealed class BagOffers(Behaviour window, Action rent, Action<int> extend = null, Action<int> extendWarehouse = null)
{
    PopupCharacterPopupControl Pages => field != null ? field : field = Make();

    /// <summary>A bag's closed slots and its button for the rental open the offers.</summary>
    public void Serve(BagGrid bag)
    {
        bag.ClosedTapped.On(window, OfferSlots);
        bag.RentalAsked.On(window, OfferRental);
    }

    public void OfferSlots(int slotNo) => Pages.OpenExtendSlot(slotNo);

    public void OfferWarehouseSlots(int slotNo) => Pages.OpenExtendWarehouseSlot(slotNo, () => Accept(extendWarehouse, slotNo));

    public void OfferRental() => Pages.OpenBuyRentalBag();

    PopupCharacterPopupControl Make()
    {
        var pages = PopupCharacterPopupControl.Create(window.Object);
        pages.SendBuyRentalBagEvent.On(window, rent);
        pages.ExtendSlots.On(window, slotNo => Accept(extend, slotNo));
        return pages;
    }

    void Accept(Action<int> ask, int slotNo)
    {
        Pages.CloseExtendSlot();
        ask(slotNo);
    }
}
