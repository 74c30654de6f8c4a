namespace Zererizoz.Client;

/// <summary>A store's sale, which runs for a time.</summary>
public partial class LimitedProductMaster(PDLimitedProductMaster row)
{
    public int MasterId { get; } = row.masterId;
    public int StoreId { get; } = row.storeId;
    public string Name { get; } = row.name;
    public string BannerImage { get; } = row.bannerImage; // an address or a sprite in the variety shop, a downloaded picture in the luxury shop
    public int PaymentMoneyType { get; } = row.paymentMoneyType; // see <see cref="ShopMoney"/>
    public DateTime StartTime { get; } = row.startTime;
    public DateTime EndTime { get; } = row.endTime;
    public List<LimitedProduct> LimitedProductList { get; } =
        [.. from product in row.limitedProducts orderby product.sortNo select new LimitedProduct(product)];
}

public partial class LimitedProduct(PDLimitedProduct row)
{
    public int ProductId { get; } = row.productId;
    public int MasterId { get; } = row.masterId;
    public int ItemId { get; } = row.itemId;
    public int ItemCount { get; } = row.itemCount;
    public bool IsItemOwned { get; } = row.isItemOwned;
    public int TotalCount { get; } = row.totalCount; // the stock for all heroes; 0 for no end
    public int LimitCount { get; } = row.limitCount; // for each hero; 0 for none
    public int OriginalPrice { get; } = row.originalPrice;
    public int Price { get; } = row.price;
    public int DiscountRate { get; } = row.discountRate;
    public int SortNo { get; } = row.sortNo;
    public int SellCount { get; private set; } = row.sellCount; // to all heroes
    public int BuyCount { get; private set; } = row.buyCount;

    public int RemainCount => TotalCount - SellCount;

    public void UpdateCount() => BuyCount++;
    public void SetSellCount(int sellCount) => SellCount = sellCount;
}

public static class ShopMoney
{
    /// <summary>The money that stores, sales and packages mean by a number.</summary>
    public static Money Of(int paymentMoneyType) => paymentMoneyType switch
    {
        StorePayment.Dia => Money.Dia, StorePayment.OwnDia => Money.OwnDia, StorePayment.Gold => Money.Gold, _ => Money.OwnGold,
    };
}
