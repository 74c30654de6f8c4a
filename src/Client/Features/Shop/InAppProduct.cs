using System.Text.Json.Nodes;

namespace Zererizoz.Client;

/// <summary>What the device's store sells.</summary>
public partial class InAppProduct : IRecord
{
    public int InAppProductId { get; set; }

    /// <summary>The store's name for it.</summary>
    public string InAppProductKey { get; set; }

    public List<InAppProductPrice> InAppProductPriceList { get; } = [];

    /// <summary>The store's own description, once it was asked.</summary>
    public JsonObject SkuDetails { get; set; }

    int IRecord.Id => InAppProductId;
}

/// <summary>What a product costs in one store.</summary>
public partial class InAppProductPrice
{
    /// <summary>See <see cref="ConfigStore.GetStoreType"/>.</summary>
    public int StoreType { get; set; }

    /// <summary>As it is shown, with the currency's sign in front.</summary>
    public string PriceString { get; set; }
}
