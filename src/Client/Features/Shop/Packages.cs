namespace Zererizoz.Client;

/// <summary>A tab of the luxury shop's packages.</summary>
public partial class PremiumPackageCategory(PDPremiumPackageCategory row)
{
    public int CategoryId { get; } = row.categoryId;
    public string NameKey { get; } = row.nameKey;
    public int SortNo { get; } = row.sortNo;
    public List<PremiumPackageProduct> PremiumPackageProductList { get; init; } = [];
}

/// <summary>Items that a hero can buy a few times a day, a week or a month.</summary>
public partial class PremiumPackageProduct(PDPremiumPackageProduct row)
{
    public int ProductId { get; } = row.productId;
    public int InAppProductId { get; } = row.inAppProductId;
    public int CategoryId { get; } = row.categoryId;
    public string NameKey { get; } = row.nameKey;
    public string ImageName { get; } = row.imageName;
    public int Type { get; } = row.type; // a PackagePeriod
    public int BuyLimitCount { get; } = row.buyLimitCount;
    public bool IsEvent { get; } = row.isEvent; // it tells from when to when it is sold
    public DateTime StartTime { get; } = row.startTime;
    public DateTime EndTime { get; } = row.endTime;
    public int PurchaseType { get; } = row.purchaseType;
    public int MoneyType { get; } = row.moneyType; // see <see cref="ShopMoney"/>
    public int Price { get; } = row.price;
    public int ProvisionVipPoint { get; } = row.provisionVipPoint;
    public int SortNo { get; } = row.sortNo;
    public string InAppProductKey { get; } = row.inAppProductKey;
    public string PriceString { get; } = row.priceString;
    public DateTime BuyDate { get; } = row.buyDate;
    public int BuyCount { get; set; } = row.buyCount; // in this period
    public List<PackageProductItem> PremiumPackageProductItemList { get; init; } = [];

    public bool Buyable => BuyCount < BuyLimitCount;

    /// <summary>Null for a package that is free, or sold for real money.</summary>
    public Money? Money => PurchaseType == PackagePayment.ForRealMoney || Price == 0 ? null : ShopMoney.Of(MoneyType);

    public string PriceText => PurchaseType == PackagePayment.ForRealMoney ? PriceString : Price == 0 ? Say("A21_TXT_053") : $"{Price:n0}";

    /// <summary>When the count begins anew: at midnight, on Monday or on the first. Without a period, that is now.</summary>
    public DateTime RenewsAfter(DateTime now) => (PackagePeriod)Type switch
    {
        PackagePeriod.Day => now.Date.AddDays(1),
        PackagePeriod.Week => now.Date.AddDays(7 - ((int)now.DayOfWeek + 6) % 7),
        PackagePeriod.Month => now.Date.AddDays(1 - now.Day).AddMonths(1),
        _ => now,
    };
}

/// <summary>A package of the events, for real money.</summary>
public partial class PackageProduct(PDPackageProduct row)
{
    public int ProductId { get; } = row.productId;
    public int BuyCount { get; set; } = row.buyCount;
    public int BuyLimitCount { get; } = row.buyLimitCount;
    public string ImageName { get; } = row.imageName; // a downloaded picture
    public int InAppProductId { get; } = row.inAppProductId;
    public string InAppProductKey { get; } = row.inAppProductKey;
    public string PriceString { get; } = row.priceString;
    public string OriginalPriceString { get; } = row.originalPriceString; // "0" without a discount
    public List<PackageProductItem> PackageProductItemList { get; init; } = [];

    public bool Buyable => BuyCount < BuyLimitCount;
}

/// <summary>What lies in a package of either kind.</summary>
/// <param name="Owned">it comes bound to the account.</param>
public sealed record PackageProductItem(int ProductId, int ItemId, int Count, bool Owned);
