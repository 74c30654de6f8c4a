namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ReceivePurchaseProductBegin(int nReturnCode) => NotBuilt();
    public void ReceivePurchaseProductCancel(PurchaseProductCancelResponseBody body) => NotBuilt();
    public void ReceivePurchaseProductComplete(PurchaseProductCompleteResponseBody body) => NotBuilt();
    public void ReceivePurchaseProductFail(PurchaseProductFailResponseBody body) => NotBuilt();
    public void ResponseDailyBenefitProductPurchase(DailyBenefitProductPurchaseResponseBody body) => NotBuilt();
    public void ResponsePurchaseProductList(PurchaseProductListResponseBody response) => NotBuilt();
    public void SendPurchaseProductBegin(int productId, int nInAppProductId, int productType) => NotBuilt();
    public void SendPurchaseProductCancel(int logId) => NotBuilt();
    public void SendPurchaseProductComplete(int logId) => NotBuilt();
    public void SendPurchaseProductFail(object failReason, int logId) => NotBuilt();
    public void SendPurchaseProductList() => NotBuilt();
    public void WaitPurchaseProduct(int logId) => NotBuilt();
}
