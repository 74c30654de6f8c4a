namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseExchangeShopPopup() => NotBuilt();
    public void NotFoundProduct() => NotBuilt();
    public void NoticeProductSold(bool bTransition) => NotBuilt();
    public void OnCloseExchangeShopPopup() => NotBuilt();
    public void SendAddMarketProduct(int nCount, int nInvenSlotNo, int nPaymentType, object lPrice, int nType, int nUnownGold, bool bIsExtraSlot) => NotBuilt();
    public void SendBuyMarketProduct(int productId) => NotBuilt();
    public void SendCancelMarketProduct() => NotBuilt();
    public void SendGearDetailMarketProduct() => NotBuilt();
    public void SendMarketProduct() => NotBuilt();
    public void SendMarketProductLogs() => NotBuilt();
    public void SendMarketProducts() => NotBuilt();
    public void SendPetDetailMarketProduct() => NotBuilt();
    public void SendReceivedMarketProduct() => NotBuilt();
    public void SendSearchMarketProducts() => NotBuilt();
    public void UpdateAddMarketProduct() => NotBuilt();
    public void UpdateBuyMarketProduct() => NotBuilt();
    public void UpdateCancelMarketProduct() => NotBuilt();
    public void UpdateGearDetailMarketProduct(object heroGear) => NotBuilt();
    public void UpdateMarketProduct(object marketProductItem) => NotBuilt();
    public void UpdateMarketProductLogs(object marketProductLogItems) => NotBuilt();
    public void UpdateMarketProducts(object marketProducts) => NotBuilt();
    public void UpdatePetDetailMarketProduct(object heroPet) => NotBuilt();
    public void UpdateReceivedMarketProduct() => NotBuilt();
    public void UpdateSearchMarketProducts(object searchMarketProducts, int nTotalCount, int nPage) => NotBuilt();
}
