namespace Zererizoz.Client;

public partial class GameUIController
{
    public void EventFlashProductSaleStart(Body eventBody) => NotBuilt();
    public void ReceiveLevelUpPackageEvent2RewardReceive(LevelUpPackageEvent2RewardReceiveResponseBody body) => NotBuilt();
    public void ReceiveLevelUpPackageEvent3RewardReceive(LevelUpPackageEvent3RewardReceiveResponseBody body) => NotBuilt();
    public void ReceiveLevelUpPackageEventRewardReceive(LevelUpPackageEventRewardReceiveResponseBody body) => NotBuilt();
    public void ResponseBuyBackProductBuy(Body response) => NotBuilt();
    public void ResponseBuyBackProductList(Body response, int nReturnCode) => NotBuilt();
    public void ResponseBuyLimitedProduct(object limitedProduct, int returnCode) => NotBuilt();
    public void ResponseBuyProduct(object buyProduct, int returnCode) => NotBuilt();
    public void ResponseCostumeProductBuy(CostumeProductBuyResponseBody response) => NotBuilt();
    public void ResponseDailyExchangeProductBuy(object product, int responseCode) => NotBuilt();
    public void ResponseDailyExchangeProductBuyCountList(object productList) => NotBuilt();
    public void ResponseLimitedProductMasterInfo(LimitedProductMasterInfoResponseBody response) => NotBuilt();
    public void ResponseMagicPowderExchangeProductBuy(object product, int responseCode) => NotBuilt();
    public void ResponseMagicPowderMagicPowderExchangeProductBuyCountList(object productList) => NotBuilt();
    public void SendBuyBackProductBuy(int productId) => NotBuilt();
    public void SendBuyBackProductList(int nPage, object dateTime) => NotBuilt();
    public void SendBuyLimitedProduct(int nStoreId, int nMasterId, int productId) => NotBuilt();
    public void SendBuyProduct(int productId, int count) => NotBuilt();
    public void SendCostumeProductBuy(int nMasterId, int nProductId) => NotBuilt();
    public void SendDailyExchangeProductBuy(int productId) => NotBuilt();
    public void SendDailyExchangeProductBuyCountList() => NotBuilt();
    public void SendLevelUpPackageEvent2RewardReceive(object entryID) => NotBuilt();
    public void SendLevelUpPackageEvent3RewardReceive(object entryID) => NotBuilt();
    public void SendLevelUpPackageEventRewardReceive(object entryID) => NotBuilt();
    public void SendLimitedProductMasterInfo() => NotBuilt();
    public void SendMagicPowderExchangeProductBuy(int productId) => NotBuilt();
    public void SendMagicPowderExchangeProductBuyCountList() => NotBuilt();
}
