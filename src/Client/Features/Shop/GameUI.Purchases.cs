namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void ClosePurchasePopup() => NotBuilt();
    public object GetPackageProductPrice(int productId) => NotBuilt<object>();
    public void InitChargeDisplay() => NotBuilt();
    public void ResponsePurchaseFlashSalePackage() => NotBuilt();
    public void RetryPurchase() => NotBuilt();
    public void SendDailyBenefitProductPurchase(int nProductId) => NotBuilt();
    public void SendPurchaseProductBegin(int productId, int nInAppProductId, int productType) => NotBuilt();
    public void SendPurchaseProductComplete() => NotBuilt();
    public void SendStoreKitGetProduct() => NotBuilt();
    public void SendStoreKitInit() => NotBuilt();
    public void SendStoreKitInitNACommand(object key) => NotBuilt();
    public void UpdatePackageProductBuyCount(int productId) => NotBuilt();
    public void UpdatePackageProductList(object list, int nDv) => NotBuilt();
    public void UpdatePurchasePopup() => NotBuilt();
    public void UpdatePurchaseProductBegin(int nReturnCode) => NotBuilt();
    public void UpdatePurchaseProductComplete(int productId) => NotBuilt();
    public void UpdatePurchaseProductList() => NotBuilt();
    public void UpdateRewardPopup() => NotBuilt();
    public void UpdateSpecialEventPurchase() => NotBuilt();
}
