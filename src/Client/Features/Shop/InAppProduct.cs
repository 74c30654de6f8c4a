using System.Text.Json.Nodes;

namespace Zererizoz.Client;

/// <summary>What the device's store sells.</summary>
public partial class InAppProduct(WPDInAppProduct row) : IRecord
{
    public int InAppProductId { get; } = row.inAppProductId;
    public string InAppProductKey { get; } = row.inAppProductKey; // the store's name for it
    public string Price { get; } = row.price;
    public int UnOwnDia { get; } = row.unOwnDia;
    public bool IsAvailableFirstPurchase { get; } = row.isAvailableFirstPurchase;
    public int FirstPurchaseOwnDia { get; } = row.firstPurchaseOwnDia;
    public int FirstPurchaseDiscountRate { get; } = row.firstPurchaseDiscountRate;
    public int ProvisionVipPoint { get; } = row.provisionVipPoint;
    public List<InAppProductPrice> InAppProductPriceList { get; } = [];

    /// <summary>In the device's store; empty if that has no price for it.</summary>
    public string PriceString => InAppProductPriceList.Find(static price => price.StoreType, Config.GetStoreType())?.PriceString ?? "";

    /// <summary>The store's own description, once it was asked.</summary>
    public JsonObject SkuDetails { get; set; }

    int IRecord.Id => InAppProductId;
}

/// <summary>What a product costs in one store.</summary>
public partial class InAppProductPrice(WPDInAppProductPrice row)
{
    public int InAppProductId { get; } = row.inAppProductId;
    public int StoreType { get; } = row.storeType; // see <see cref="ConfigStore.GetStoreType"/>
    public string PriceString { get; set; } = row.priceString; // as it is shown, with the currency's sign in front
}

/// <summary>How often the hero has bought a product.</summary>
public partial class PurchaseProductBuyCount(int productId, int eventCount, int buyCount) : IRecord
{
    public int ProductId { get; } = productId;
    public int EventCount { get; set; } = eventCount; // during the event
    public int BuyCount { get; set; } = buyCount;
    int IRecord.Id => ProductId;
}
