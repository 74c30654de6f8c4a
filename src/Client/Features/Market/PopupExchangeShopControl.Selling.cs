namespace Zererizoz.Client;

public sealed partial class PopupExchangeShopControl
{
    /// <summary>This window's number among those that sort the bag.</summary>
    const int Sorter = 3;

    readonly WindowPart<MarketProductDialog> dialog = new(Bundle, "PopupProduct");
    readonly WindowPart<QuestionDialog> alert = new(Bundle, "PopupAlert");
    PDMarketProductItem[] listings = [];
    BagOffers bagOffers;

    MarketProductDialog Dialog => dialog.Show(Object);

    void EnterSell(MarketSellPage page)
    {
        page.UpdateInventory();
        page.UpdateSellingProduct(listings);
        SendMarketProductsEvent.Raise();
    }

    public void UpdateInventorySlotAll() => tabs.TellShown<MarketSellPage>(page => page.UpdateInventory());

    internal void Arrange(bool pets)
    {
        if (pets) SendArrangePetInventoryEvent.Raise();
        else SendArrangeInventoryEvent.Raise(Sorter);
    }

    internal void BuyRentalBag() => (bagOffers ??= new(this, SendBuyRentalBagEvent.Raise)).OfferRental();

    // --- Listing ---

    internal void OfferGold() => Dialog.OpenRegisterPopup(new(), SendAddMarketProduct);

    internal void Inspect(MarketOffer offer)
    {
        if (!IsAtHand(offer)) return;
        var goods = MarketProduct.Of(offer);
        string caption = Say(goods switch { { Item: not null } => "A24_BTN_043", { Gear.Identified: false } => "A24_BTN_045", _ => "A24_BTN_041" });
        var options = Options(new("ButtonRegister", caption, () => OpenRegisterPopup(offer)), goods.Gear) with { StaysOpen = true };
        if (goods.Pet != null) Card.Show(goods.Pet, options);
        else if (goods.Item != null) Card.Show(offer.Slot, options with { Price = CardPrice.OfSelling(goods.Item, isBound: false) });
        else Card.Show(offer.Slot, options);
    }

    /// <summary>The rental of the extra bag may end at any step.</summary>
    bool IsAtHand(MarketOffer offer)
    {
        if (offer.Slot is not { IsExpired: true }) return true;
        Card.Close();
        Toast("A03_TXT_518");
        return false;
    }

    void OpenRegisterPopup(MarketOffer offer)
    {
        if (IsAtHand(offer)) Dialog.OpenRegisterPopup(offer, SendAddMarketProduct);
    }

    void SendAddMarketProduct(MarketOffer offer)
    {
        Card.Close();
        if (!IsAtHand(offer)) return;
        if (offer.Quantity < 1) Toast("A24_TXT_046");
        else if (offer.Price < 1) Toast("A24_TXT_047");
        else if (listings.Length >= MarketSellPage.k_nSellingProductMaxCount) alert.Show(Object);
        else if (offer.Price == 1) Toast("A24_TXT_067");
        else SendAddMarketProductEvent.Raise(offer);
    }

    public void UpdateAddMarketProduct() => Settle("A24_TXT_053");
    public void UpdateCancelMarketProduct() => Settle("A24_TXT_054");
    public void UpdateReceivedMarketProduct() => Settle("A24_TXT_055");

    void Settle(string news)
    {
        UpdateInventorySlotAll();
        SendMarketProductsEvent.Raise();
        Toast(news);
    }

    // --- The board ---

    /// <summary>Nobody tells of a sale, so the window asks as long as something is for sale.</summary>
    IEnumerator<Wait> WatchSales()
    {
        const float pause = 5;
        while (true)
        {
            yield return Wait.Seconds(pause);
            if (listings.Any(MarketProduct.IsWaiting)) SendMarketProductsEvent.Raise();
        }
    }

    public void UpdateMarketProducts(PDMarketProductItem[] marketProducts)
    {
        listings = marketProducts;
        tabs.SetNotice(SellTab, listings.Any(MarketProduct.IsSold));
        tabs.TellShown<MarketSellPage>(page => page.UpdateSellingProduct(listings));
    }

    public void UpdateMarketProduct(PDMarketProductItem listing)
    {
        var product = MarketProduct.Of(listing);
        if (Enum.IsDefined(product.Type)) Dialog.OpenProductPopup(product, () => SendCancelMarketProduct(product));
    }

    void SendCancelMarketProduct(MarketProduct product)
    {
        if (product.Type == ProductType.Gold || HasRoomFor(product.Type)) SendCancelMarketProductEvent.Raise(product.ProductId);
    }
}
