namespace Zererizoz.Client;

public partial class DailyExchangeProduct;
public partial class FlashProduct;
public partial class HeroDailyBenefitProduct;
public partial class MagicPowderExchangeProduct;
public partial class PackageProduct;
public partial class PurchaseProduct;
public partial class PurchaseProductBuyCount;
public partial class Store;
