namespace Zererizoz.Client;

/// <summary>The package that is on a short sale now.</summary>
public partial class FlashProduct(PDFlashProduct product)
{
    public int ProductId { get; } = product.productId;
    public int InAppProductId { get; } = product.inAppProductId;
    public int BuyLimitCount { get; } = product.buyLimitCount; // for each hero
    public float RemainingTime { get; set; } = Clock.RealNow + product.remainingTime; // when it ends, in real time since the start
    public string NameKey { get; } = product.nameKey;
    public string ContentKey { get; } = product.contentKey;
    public string ImageFileName { get; } = product.imgFileName;
    public List<FlashProductItem> FlashProductItemList { get; } = [.. from item in product.items select new FlashProductItem(item)];
    public List<OriginalPrice> OriginalPriceList { get; } = [.. from price in product.originalPrices select new OriginalPrice(price)];

    public bool IsRunning => RemainingTime > Clock.RealNow;
    public bool IsSoldOut => Config.FlashProductBuyCount >= BuyLimitCount; // for the selected hero
}

public partial class FlashProductItem(PDFlashProductItem item)
{
    public int ProductId { get; } = item.productId;
    public int ItemId { get; } = item.itemId;
    public int Count { get; } = item.count;
    public bool Owned { get; } = item.owned; // comes bound to the account
}

/// <summary>What a product costs without its discount, in one store.</summary>
public partial class OriginalPrice(PDOriginalPrice price)
{
    public int ProductId { get; } = price.productId;
    public int StoreType { get; } = price.storeType; // see <see cref="ConfigStore.GetStoreType"/>
    public string Price { get; } = price.originalPrice; // as it is shown
}
