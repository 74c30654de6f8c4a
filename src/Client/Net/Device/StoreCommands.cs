using System.Buffers.Text;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Zererizoz.Client;

// The device's store. All four commands answer 101 when the player cancels.

public static class StoreResult
{
    public const int Cancelled = 101;
}

public sealed class StoreKitInitNACommand() : NativeApiCommand("StoreKitInit")
{
    /// <summary>The store's key for checking purchases; none where it needs none.</summary>
    public string PublicKey;
}

/// <summary>Asks the store what its products cost.</summary>
/// <param name="products">the store's names for them.</param>
public sealed class StoreKitGetProductsNACommand(params string[] products) : NativeApiCommand<StoreKitGetProductsNAResponse>("StoreKitGetProducts")
{
    public string Products = string.Join('/', products);
}

public sealed class StoreKitGetProductsNAResponse : CommandResponse
{
    /// <summary>Objects with "productId", "price", and what else the store tells.</summary>
    public JsonArray Products;

    protected override void HandleBody()
    {
        foreach (var details in Products.Select(p => p.As<JsonObject>()))
        {
            string key = details.Get<string>("productId"), price = details.Get<string>("price");
            var product = Config.InAppProductList.Find(p => p.InAppProductKey == key) ?? throw new KeyNotFoundException($"The game doesn't sell \"{key}\".");
            product.SkuDetails = details;
            foreach (var entry in product.InAppProductPriceList.Where(p => p.StoreType == Config.GetStoreType())) entry.PriceString = price;
        }
    }
}

/// <summary>Buys a product in the device's store.</summary>
public sealed class StoreKitPurchaseNACommand() : NativeApiCommand<StoreKitPurchaseNAResponse>("StoreKitPurchase")
{
    /// <summary>The auth server, which checks the receipt.</summary>
    [JsonPropertyName("url")]
    public string AuthServerUrl = "";

    public string UserAccessToken = "";
    public int ServerId, AccountHeroId;
    public string ProductId = "";

    /// <summary>The purchase as the game server knows it, in two forms.</summary>
    public string DeveloperPayload = "", LogIdBase64String;

    public Guid LogId { set => (DeveloperPayload, LogIdBase64String) = (value.ToString(), Base64Url.EncodeToString(value.ToByteArray())); }
}

public sealed class StoreKitPurchaseNAResponse : CommandResponse
{
    public string LogId;

    /// <summary>The store's "skuDetails", which only the offerwall needs.</summary>
    public string SkuDetails { get; private set; }

    protected override void HandleBody()
    {
        if (Config.UseOfferwall() && Config.ServiceMode != EnServiceMode.Rirarovev) SkuDetails = Content.Get<string>("skuDetails");
    }
}

/// <summary>Buys a product through the publisher's own payment service.</summary>
public sealed class ChargeNACommand() : NativeApiCommand<ChargeNAResponse>("Charge")
{
    /// <summary>The hero's account id.</summary>
    public string PlayerId;

    public string InAppProductKey, LogId, LogIdBase64String;

    public Guid PurchaseLogId { set => (LogId, LogIdBase64String) = (value.ToString(), Base64Url.EncodeToString(value.ToByteArray())); }
}

public sealed class ChargeNAResponse : CommandResponse
{
    public string LogId;
}
