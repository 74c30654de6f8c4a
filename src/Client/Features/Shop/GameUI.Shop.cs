namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupLuxuryShopControl> LuxuryShopWindow = new("gui_shop", "PanelPopupLuxuryShop", Popup.LuxuryMarket) { StaysOpen = true };

    public PopupLuxuryShopControl m_popLuxuryShopCtrl => Find(LuxuryShopWindow);

    const int LuxuryShop = 1;

    public void InitChargeDisplay() => NotBuilt();
    public void ResponsePremiumPackageProductBuy() => NotBuilt();
    public void ResponsePremiumPackageProductList() => NotBuilt();
    public void CloseLuxuryMarketPopup() => NotBuilt();
    public void CloseMarketPopup() => NotBuilt();
    public void CloseStorePopup() => NotBuilt();
    public void CloseVarietyMarketPopup() => NotBuilt();
    public void OnCloseMarketPopup() => NotBuilt();
    public void OnCloseVarietyMarketPopup() => NotBuilt();
    public void OpenDailyExchangeShopPopup(int nType) => NotBuiltWindow();
    public void OpenFlashSalePackagePopup() => NotBuiltWindow();
    public void OpenGachaMarketPopup(int nPage = 0) => NotBuiltWindow();
    public void OpenLuxuryMarketPopup() => NotBuiltWindow();
    public void OpenMarketPopup() => NotBuiltWindow();
    public void OpenStorePopup() => NotBuiltWindow();
    public void OpenVarietyMarketPopup() => NotBuiltWindow();
    public void SendBuyBackProductBuy(int productId) => NotBuilt();
    public void SendBuyBackProductList(int nPage, object dateTime) => NotBuilt();
    public void SendBuyEquipmentProduct() => NotBuilt();
    public void SendBuyLimitedProduct(int storeId, int masterId, int productId) => NotBuilt();
    public void SendBuyProduct(int shopNum, int productId, int count) => NotBuilt();
    public void SendDailyExchangeProductBuy(int productId) => NotBuilt();
    public void SendDailyExchangeProductBuyCountList() => NotBuilt();
    public void SendLimitedProductMasterInfo(int shopNum) => NotBuilt();
    public void SendMagicPowderExchangeProductBuy(int productId) => NotBuilt();
    public void SendMagicPowderExchangeProductBuyCountList() => NotBuilt();
    public void SendVarietyMarketLimitedProduct(int toggleNum) => NotBuiltWindow();
    public void UpdateBuyBackProductBuy() => NotBuilt();
    public void UpdateBuyBackProductList(Body response, int nReturnCode) => NotBuilt();
    public void UpdateBuyEquipmentProduct() => NotBuilt();
    public void UpdateBuyLimitedProduct(int productId, int returnCode) => NotBuilt();
    public void UpdateBuyProduct(int returnCode) => NotBuilt();
    public void UpdateDailyExchangeProductBuy(int productId, object date, int responseCode) => NotBuilt();
    public void UpdateDailyExchangeProductBuyCountList(DailyExchangeProductBuyCountListResponseBody body) => NotBuilt();
    public void UpdateLimitedProductMasterInfo(LimitedProductMasterInfoResponseBody body) => NotBuilt();
    public void UpdateMagicPowderExchangeProductBuyCount(int productId, object date, int responseCode) => NotBuilt();
    public void UpdateMagicPowderExchangeProductBuyCountList(MagicPowderExchangeProductBuyCountListResponseBody body) => NotBuilt();

    public void OpenLuxuryMarketPopup(int nType)
    {
        m_nLuxuryMarketPopupToggleIndex = nType;
        OpenLuxuryMarketPopup();
        if (m_popLuxuryShopCtrl != null) m_nPopup = (int)Popup.LuxuryMarket + nType;
    }

    public void OnCloseLuxuryMarketPopup()
    {
        m_nPopup = 0;
        if (m_popLuxuryShopCtrl != null) CloseLuxuryMarketPopup();
    }
}
