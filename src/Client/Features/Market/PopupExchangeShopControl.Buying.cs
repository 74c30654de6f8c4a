namespace Zererizoz.Client;

public sealed partial class PopupExchangeShopControl
{
    /// <summary>The listings that the player has opened. A reply finds its own here, whatever page has come since.</summary>
    readonly Dictionary<Guid, MarketProduct> products = [];

    MarketBrowsePage Browse => tabs.Made<MarketBrowsePage>();

    public void UpdateSearchMarketProducts(PDSearchMarketProductItem[] found, int totalCount, int page) => Browse.Show(found, totalCount, page);

    internal void SendDetailMarketProduct(MarketProduct product)
    {
        products[product.ProductId] = product;
        if (product.Type == ProductType.Gear) SendGearDetailMarketProductEvent.Raise(product.ProductId);
        else if (product.Type == ProductType.Pet) SendPetDetailMarketProductEvent.Raise(product.ProductId);
        else if (product.Item != null) Card.Show(product.Item, (int)product.Count, options: ForPurchase(product));
        else if (product.Type == ProductType.Gold)
            Card.Show(new PlainThing(product.Title, Say("A24_TXT_052"), Money.Gold.Icon(), 1) { Type = product.Name }, ForPurchase(product));
    }

    public void UpdateGearDetailMarketProduct(Guid productId, HeroGear gear)
    {
        if (products.TryGetValue(productId, out var product)) Card.Show(gear, ForPurchase(product, gear) with { HidesPrice = !gear.Identified });
    }

    public void UpdatePetDetailMarketProduct(Guid productId, HeroPet pet)
    {
        if (products.TryGetValue(productId, out var product)) Card.Show(pet, ForPurchase(product));
    }

    CardOptions ForPurchase(MarketProduct product, HeroGear gear = null)
    {
        string caption = Say(product.Type is ProductType.Item or ProductType.Gold ? "A24_BTN_037" : "A24_BTN_036");
        return Options(new("ButtonPurchase", caption, () => SendBuyMarketProduct(product)), gear) with
        {
            Price = CardPrice.Of(product.Cost) with { Label = Say("A24_TXT_061") },
        };
    }

    void SendBuyMarketProduct(MarketProduct product)
    {
        if (!HasRoomFor(product.Type)) return;
        Config.SendTrackEvent("Abandon Shop");
        if (product.Cost.IsAffordable) SendBuyMarketProductEvent.Raise(product.ProductId);
        else OpenGetWayEvent.Raise(product.Cost.Money.Shortage().Value, Object);
    }

    public void UpdateBuyMarketProduct(Guid productId)
    {
        UpdateInventorySlotAll();
        if (products.Remove(productId, out var product)) Toast("A24_TXT_012", product.Name, product.Count);
        Browse.SendSearchMarketProducts();
    }
}
