namespace Zererizoz.Client;

public partial class PackageProduct;
public partial class PurchaseProduct;
