namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupExchangeShopControl> MarketWindow = new("gui_exchangeshop", "PanelPopupExchangeShop", Popup.ExchangeShop);

    public PopupExchangeShopControl MarketPopup => Find(MarketWindow);

    /// <summary>A hero who has learnt to trade needs a certain level to do so outside of town.</summary>
    bool IsMarketAtHand => Whereabouts.InScene == PlayerLocation.Town || !IsExchangeShopTutorialOver
        || Hero.TotalLevel >= Config.GameConfig.RemoteMarketAvailableLevel;

    public void OpenExchangeShopPopup()
    {
        if (IsMarketAtHand) Open(MarketWindow, WireMarket);
        else
        {
            Confirm(
                Say("A02_TXT_151", Config.GameConfig.RemoteMarketAvailableLevel), Say("A02_BTN_074"), Say("A02_BTN_075"), () => TeleportTownDelay(), null);
        }
    }

    void WireMarket(PopupExchangeShopControl window)
    {
        window.SendSearchMarketProductsEvent.On(this, Requests.SendSearchMarketProducts);
        window.SendAddMarketProductEvent.On(this, SendAddMarketProduct);
        window.SendGearDetailMarketProductEvent.On(this, Requests.SendGearDetailMarketProduct);
        window.SendPetDetailMarketProductEvent.On(this, Requests.SendPetDetailMarketProduct);
        window.SendBuyMarketProductEvent.On(this, SendBuyMarketProduct);
        window.SendMarketProductsEvent.On(this, Requests.SendMarketProducts);
        window.SendMarketProductEvent.On(this, Requests.SendMarketProduct);
        window.SendCancelMarketProductEvent.On(this, Requests.SendCancelMarketProduct);
        window.SendReceivedMarketProductEvent.On(this, Requests.SendReceivedMarketProduct);
        window.SendMarketProductLogsEvent.On(this, Requests.SendMarketProductLogs);
        window.SendArrangeInventoryEvent.On(this, OnArrangeInventory);
        window.SendArrangePetInventoryEvent.On(this, Requests.SendArrangePetInventory);
        window.SendBuyRentalBagEvent.On(this, Requests.SendExtraInventoryPurchase);
        window.ToastingEvent.On(this, DisplayToastMessage);
        window.OpenGetWayEvent.On(this, OpenGetWayPopup);
        window.EntryAction();
    }

    public void SendAddMarketProduct(MarketOffer offer)
    {
        if (HasMarketLevel(Config.GameConfig.MarketRegistLimitLevel, "A24_TXT_064")) Requests.SendAddMarketProduct(offer);
    }

    public void SendBuyMarketProduct(Guid productId)
    {
        if (HasMarketLevel(Config.GameConfig.MarketPurchaseLimitLevel, "A24_TXT_065")) Requests.SendBuyMarketProduct(productId);
    }

    bool HasMarketLevel(int level, string refusal)
    {
        if (Hero.TotalLevel < level) OnDisplayMessage(Say(refusal, level));
        return Hero.TotalLevel >= level;
    }

    public void UpdateSearchMarketProducts(PDSearchMarketProductItem[] found, int totalCount, int page) =>
        WhenOpen(MarketWindow, window => window.UpdateSearchMarketProducts(found, totalCount, page));

    public void UpdateGearDetailMarketProduct(Guid productId, HeroGear gear) =>
        WhenAwaited(MarketWindow, window => window.UpdateGearDetailMarketProduct(productId, gear));

    public void UpdatePetDetailMarketProduct(Guid productId, HeroPet pet) =>
        WhenAwaited(MarketWindow, window => window.UpdatePetDetailMarketProduct(productId, pet));

    public void UpdateAddMarketProduct() => WhenOpen(MarketWindow, window => window.UpdateAddMarketProduct());
    public void UpdateMarketProduct(PDMarketProductItem listing) => WhenAwaited(MarketWindow, window => window.UpdateMarketProduct(listing));
    public void UpdateCancelMarketProduct() => WhenOpen(MarketWindow, window => window.UpdateCancelMarketProduct());
    public void UpdateReceivedMarketProduct() => WhenOpen(MarketWindow, window => window.UpdateReceivedMarketProduct());
    public void UpdateMarketProductLogs(PDMarketProductLogItem[] entries) => WhenOpen(MarketWindow, window => window.UpdateMarketProductLogs(entries));

    public void UpdateBuyMarketProduct(Guid productId)
    {
        WhenOpen(MarketWindow, window => window.UpdateBuyMarketProduct(productId));
        OfferNewItems();
    }

    public void UpdateMarketProducts(PDMarketProductItem[] listings)
    {
        WhenOpen(MarketWindow, window => window.UpdateMarketProducts(listings));
        MenuMarks.NoticeProductSold(listings.Any(MarketProduct.IsSold));
    }

    public void NotFoundProduct()
    {
        Tell("A24_TXT_011");
        WhenOpen(MarketWindow, window => window.NotFoundProduct());
    }
}
