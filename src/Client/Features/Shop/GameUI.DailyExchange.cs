namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupDailyExchangeShopControl> DailyExchangeWindow = new("gui_shop", "PanelPopupDailyExchangeShop", Popup.ExchangeDaily)
    {
        IsNotBuilt = true,
    };

    public PopupDailyExchangeShopControl m_popDailyExchangeShopCtrl => Find(DailyExchangeWindow);

    /// <summary>The caller chooses the page.</summary>
    public void OpenDailyExchangeMarketPopup() => Open(DailyExchangeWindow, window =>
    {
        Log.Info("OpenDailyExchangeMarketPopup");
        window.PlaySound.On(this, PlaySound);
    });

    public void OnCloseDailyExchangeMarketPopup() => OnClose(DailyExchangeWindow);
    public void CloseDailyExchangeMarketPopup() => Close(DailyExchangeWindow);

    // What the shop front calls the exchange and the shop of wishes.
    public void OpenExchangePopup() => OpenDailyExchangeMarketPopup();
    public void OpenSelectionPopup() => OpenGachaMarketPopup();
}
