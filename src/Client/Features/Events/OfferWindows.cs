namespace Zererizoz.Client;

public sealed partial class PopupSpecialEventControl : Behaviour
{
    public void Init() => NotBuilt();
    public void SetToggle(string sName) => NotBuilt();
    public void UpdateDisplay() => NotBuilt();
    public void UpdatePackageProductList(List<PackageProduct> list) => NotBuilt();
}

public sealed partial class PopupFlashSalePackageControl : Behaviour
{
    public void ResponsePurchaseFlashSalePackage() => NotBuilt();
}
