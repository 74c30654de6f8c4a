namespace Zererizoz.Client;

public partial class GameUIController
{
    public void EventSoldMarketProduct() => NotBuilt();
    public void NotFoundProduct() => NotBuilt();
    public void ResponseAddMarketProduct() => NotBuilt();
    public void ResponseBuyMarketProduct() => NotBuilt();
    public void ResponseCancelMarketProduct() => NotBuilt();
    public void ResponseGearDetailMarketProduct(GearDetailMarketProductResponseBody body) => NotBuilt();
    public void ResponseMarketProduct() => NotBuilt();
    public void ResponseMarketProductLogs() => NotBuilt();
    public void ResponseMarketProducts() => NotBuilt();
    public void ResponseReceivedMarketProduct() => NotBuilt();
    public void ResponseSearchMarketProducts() => NotBuilt();
    public void SendAddMarketProduct() => NotBuilt();
    public void SendBuyMarketProduct() => NotBuilt();
    public void SendCancelMarketProduct() => NotBuilt();
    public void SendGearDetailMarketProduct() => NotBuilt();
    public void SendMarketProduct() => NotBuilt();
    public void SendMarketProductLogs() => NotBuilt();
    public void SendMarketProducts() => NotBuilt();
    public void SendReceivedMarketProduct() => NotBuilt();
    public void SendSearchMarketProducts(bool bNameAsc, bool bPriceAsc, bool bTierAsc, bool bPerPriceAsc, int nCategoryId1, int nCategoryId2,
        int nCategoryId3, int nPage, int nPaymentMoneyType, int nRowsPerPage, int nSearchGrade, string sSearchWord) => NotBuilt();
}
