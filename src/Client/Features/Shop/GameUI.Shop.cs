namespace Zererizoz.Client;

// The shop front, the variety shop and the luxury shop.
public sealed partial class GameUI
{
    /// <summary>Their places in the list of stores.</summary>
    public const int VarietyShop = StoreNo.Variety - 1, LuxuryShop = StoreNo.Luxury - 1;

    /// <summary>Asks for the sales of the shops that are open, in place of a shop's number.</summary>
    public const int OpenShops = -1;

    static readonly Window<PopupShopControl> ShopFrontWindow = new("popup", "PanelPopupShop", Popup.Shop);
    static readonly Window<PopupVarietyShopControl> VarietyShopWindow = new("gui_shop", "PanelPopupVarietyShop", Popup.ShopVariety);
    static readonly Window<PopupLuxuryShopControl> LuxuryShopWindow = new("gui_shop", "PanelPopupLuxuryShop", Popup.LuxuryMarket)
    {
        StaysOpen = true, Closed = ui => ui.luxuryMarketPage = 0,
    };

    /// <summary>The page on which the luxury shop opens.</summary>
    int luxuryMarketPage;

    public PopupVarietyShopControl VarietyShopPopup => Find(VarietyShopWindow);
    public PopupLuxuryShopControl LuxuryShopPopup => Find(LuxuryShopWindow);

    public void OpenMarketPopup() => Open(ShopFrontWindow);
    public void CloseMarketPopup() => Close(ShopFrontWindow);

    // --- The variety shop opens when its sales have come ---

    /// <param name="toggleNum">has no effect: the shop opens on its store's first category.</param>
    public void SendVarietyMarketLimitedProduct(int toggleNum)
    {
        if (VarietyShopPopup != null) return;
        BusySign.SetLoading(true, true);
        Requests.SendLimitedProductMasterInfo(VarietyShop);
    }

    public void OpenVarietyMarketPopup() => Open(VarietyShopWindow, window => window.Init());
    public void CloseVarietyMarketPopup() => Close(VarietyShopWindow);

    /// <summary>A hero who stops in the field isn't on his way to the variety shop any more.</summary>
    public void ShowVarietyMarket(bool goesThere)
    {
        if (!goesThere && InGameController.Inst is { IsField: true }) GoesToVarietyMarket = false;
    }

    // --- The luxury shop opens at once, and waits for its packages, its diamonds and its sales ---

    public void OpenLuxuryMarketPopup() => Open(LuxuryShopWindow, _ =>
    {
        BusySign.SetLoading(true, true);
        Requests.SendPremiumPackageProductList(refreshesShop: true);
        Requests.SendPurchaseProductList();
    });

    public void OpenLuxuryMarketPopup(int page)
    {
        if (LuxuryShopPopup is { IsFilled: true } shop) shop.DisplayMenuPage(page);
        else
        {
            luxuryMarketPage = page;
            OpenLuxuryMarketPopup();
        }
        PopupCode = (int)Popup.LuxuryMarket + page;
    }

    public void OnCloseLuxuryMarketPopup() => OnClose(LuxuryShopWindow);
    public void CloseLuxuryMarketPopup() => Close(LuxuryShopWindow);

    public void UpdateLimitedProductMasterInfo(int shopNum)
    {
        if (shopNum == OpenShops)
        {
            WhenOpen(VarietyShopWindow, window => window.RenewSale());
            WhenOpen(LuxuryShopWindow, window => window.RenewSale());
            return;
        }
        if (shopNum == VarietyShop) OpenVarietyMarketPopup();
        else
        {
            WhenOpen(LuxuryShopWindow, window =>
            {
                window.Init();
                if (luxuryMarketPage > 0) window.DisplayMenuPage(luxuryMarketPage);
            });
            luxuryMarketPage = 0;
        }
        // The buy-back page may have a sign of its own by now.
        if (!IsUnanswered(ClientCommandName.kCommand_BuybackProductList)) BusySign.SetLoading(false, true);
    }

    // --- Buying ---

    /// <summary>Something from a store's shelves or from its sale has come.</summary>
    public void UpdateBuyProduct(int storeId, int itemId, int count)
    {
        foreach (var shop in (ShopControl[])[VarietyShopPopup, LuxuryShopPopup])
            if (shop != null && shop.Store.StoreId == storeId) shop.UpdateBuyProduct(itemId, count);
        OfferNewItems();
    }

    public void SendBuyBackProductList(int page, DateTime dateTime)
    {
        BusySign.SetLoading(true, true);
        Requests.SendBuyBackProductList(page, dateTime);
    }

    public void UpdateBuyBackProductList(BuybackProductListResponseBody response, int returnCode)
    {
        BusySign.SetLoading(false, true);
        WhenOpen(LuxuryShopWindow, window => window.UpdateBuyBackProductList(response, returnCode));
    }

    public void UpdateBuyBackProductBuy(string name, int count)
    {
        OfferNewItems();
        WhenOpen(LuxuryShopWindow, window => window.UpdateBuyBackProductBuy(name, count));
    }

    public void InitChargeDisplay() => WhenOpen(LuxuryShopWindow, window => window.InitChargeDisplay());
    public void ResponsePremiumPackageProductList() => WhenOpen(LuxuryShopWindow, window => window.InitPremiumPackageDisplay());
    public void ResponsePremiumPackageProductBuy() => WhenOpen(LuxuryShopWindow, window => window.UpdatePremiumPackageDisplay());

    /// <summary>The variety shop opens after the next change.</summary>
    internal bool GoesToVarietyMarket;

    // --- Called by name only ---

    public void OpenStorePopup() => OpenLuxuryMarketPopup();
    public void CloseStorePopup() => CloseMarketPopup();

    public void OnCloseMarketPopup() => OnClose(ShopFrontWindow);
    public void OnCloseVarietyMarketPopup() => OnClose(VarietyShopWindow);
    public void OnCloseDailyExchangeMarketPopup() => OnClose(DailyExchangeWindow);
    public void CloseDailyExchangeMarketPopup() => Close(DailyExchangeWindow);

    /// <summary>No command buys a mount yet.</summary>
    public void SendBuyEquipmentProduct(EquipmentProduct mount) { }

    public void UpdateBuyEquipmentProduct(Mount mount) => Tell("A21_TXT_063", mount.OrgName);
}
