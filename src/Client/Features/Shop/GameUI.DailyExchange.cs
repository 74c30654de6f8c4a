namespace Zererizoz.Client;

// The exchange: money for experience and materials, and magic powder for goods.
public sealed partial class GameUI
{
    static readonly Window<PopupDailyExchangeShopControl> DailyExchangeWindow = new("gui_shop", "PanelPopupDailyExchangeShop", Popup.ExchangeDaily);

    public void OpenDailyExchangeMarketPopup() => Open(DailyExchangeWindow, window =>
    {
        AskForCounts();
        DayChange.Begun.On(window, AskForCounts);
        window.InitDisplay();

        void AskForCounts()
        {
            Requests.SendDailyExchangeProductBuyCountList();
            Requests.SendMagicPowderExchangeProductBuyCountList();
        }
    });

    /// <param name="page">0 the daily exchange; 1 the one for magic powder, on its last tab.</param>
    public void OpenDailyExchangeShopPopup(int page)
    {
        OpenDailyExchangeMarketPopup();
        WhenOpen(DailyExchangeWindow, window =>
        {
            window.DisplayMenuPage(page);
            if (page == 1) window.ChangeToggle(3);
        });
        PopupCode = (int)Popup.ExchangeDaily + page;
    }

    public void UpdateDailyExchangeProductBuyCountList(DateTime date) =>
        WhenOpen(DailyExchangeWindow, window => window.UpdateDailyExchangeProductBuyList(date));
    public void UpdateMagicPowderExchangeProductBuyCountList(DateTime date) => WhenOpen(DailyExchangeWindow, window => window.UpdateMagicPowderList(date));

    public void UpdateDailyExchangeProductBuy(int productId, DateTime date) =>
        WhenOpen(DailyExchangeWindow, window => window.UpdateDailyExchangeProductBuy(productId, date));

    public void UpdateMagicPowderExchangeProductBuyCount(int productId, DateTime date)
    {
        WhenOpen(DailyExchangeWindow, window => window.UpdateMagicPowderExchangeProductBuy(productId, date));
        OfferNewItems();
    }

    // --- Called by name only ---

    public void OpenSelectionPopup() => OpenGachaMarketPopup();
    public void OpenExchangePopup() => OpenDailyExchangeMarketPopup();
}
