namespace Zererizoz.Client;

/// <summary>What the game server offers for real money just now.</summary>
public partial class PurchaseProduct(PDPurchaseProduct row)
{
    public const int Diamonds = 1, MonthCard = 2, DiamondCard = 6, StarterPackage = 7, HalfYearPackage = 8;

    public int ProductId { get; } = row.productId;
    public int InAppProductId { get; } = row.inAppProductId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int AddOwnDia { get; } = row.addOwnDia; // on top of each purchase
    public int AddUnOwnDia { get; } = row.addUnOwnDia;
    public int DiscountRate { get; } = row.discountRate; // percent
    public int EventLimitCount { get; } = row.eventLimitCount;
    public int TagType { get; } = row.tagType; // its ribbon: 0 none, 1 yellow, 2 red, 3 green
    public int SortNo { get; } = row.sortNo;
    public DateTime StartTime { get; } = row.startTime;
    public DateTime EndTime { get; } = row.endTime;
    public string ImgFileName { get; } = row.imgFileName;
    public bool Saleable { get; } = row.saleable;
    public bool Display { get; } = row.display;
    public InAppProduct InAppProduct { get; } = Config.InAppProductList.Find(row.inAppProductId);
    public int Type { get; } = row.type; // up to 1 diamonds; 2, 6 and 8 cards; 3 to 5 level-up packages; 7 the starter package

    public bool IsOnSale => Display && IsNowWithin(StartTime, EndTime);

    public string PriceString => InAppProduct?.PriceString ?? "";

    /// <returns>the one that is on sale, or else the first; null if the server lists none of that type.</returns>
    public static PurchaseProduct OfType(int type)
    {
        var all = Config.PurchaseProductList?.FindAll(product => product.Type == type) ?? [];
        return all.Find(static product => product.IsOnSale) ?? all.FirstOrDefault();
    }

    /// <summary>How often the hero has bought it.</summary>
    public int BuyCount { get => Bought.BuyCount; set => Bought.BuyCount = value; }

    PurchaseProductBuyCount Bought
    {
        get
        {
            var counts = Config.PurchaseProductBuyCountList;
            if (counts.Find(static count => count.ProductId, ProductId) is not { } known) counts.Add(known = new(ProductId, 0, 0));
            return known;
        }
    }
}

/// <summary>One purchase for real money, from its first request to its last.</summary>
public sealed record Purchase(int AccountHeroId, int ProductId, int InAppProductId, int Kind)
{
    /// <summary>Null until the game server has opened a log for it.</summary>
    public string LogId { get; set; }

    public ReturnValue Outcome { get; set; }
    public string FailReason { get; set; }

    /// <summary>The store answered while the link was down.</summary>
    public bool WasHeldUp { get; set; }

    /// <summary>How often its outcome was sent to the server.</summary>
    public int Reports { get; set; }

    /// <summary>Null for what the list of purchase products doesn't have. Several of them may be one product for the device's store.</summary>
    public PurchaseProduct Product =>
        Kind == ProductKind.Product ? Config.PurchaseProductList?.Find(static product => product.ProductId, ProductId) : null;
}
