namespace Zererizoz.LocalRealm;

/// <summary>Something that the device's store sells. A feature names its own in <see cref="Feature.Offers"/>.</summary>
/// <param name="InAppProductId">one of its own, from <see cref="Shops.AddInAppProduct"/>. It brings that product's diamonds and VIP points.</param>
public sealed record Offer(int Kind, int ProductId, int InAppProductId)
{
    /// <summary>An offer that stands in the clients' list of purchase products. Its bonus diamonds are paid, too.</summary>
    public Offer(PDPurchaseProduct listing) : this(ProductKind.Product, listing.productId, listing.inAppProductId) => Listing = listing;

    public PDPurchaseProduct Listing { get; }

    /// <summary>Whether the hero may buy it now. It is asked at the beginning, and again before anything is paid.</summary>
    public Func<Hero, bool> IsFor { get; init; } = _ => true;

    /// <summary>Whether it can be ordered now. An order that was begun in time is still completed.</summary>
    public bool IsOnSale { get; init; } = true;

    /// <summary>Gives what it brings beside diamonds and VIP points, and may add to the reply. It must not fail, so things go by mail.</summary>
    public Action<Hero, PurchaseProductCompleteResponseBody> Grant { get; init; }
}

[Saved("PurchaseLog")]
sealed class PurchaseLog
{
    public sealed record Order(Guid Id, int Kind, int ProductId);

    /// <summary>Begun, and neither completed nor given up.</summary>
    public List<Order> Open { get; init; } = [];

    /// <summary>How often each purchase product was bought.</summary>
    public Dictionary<int, int> Counts { get; init; } = [];

    /// <summary>Purchases of every kind.</summary>
    public int Completed { get; set; }
}

/// <summary>Purchases in the device's store, where no money moves: each is begun, and then completed once, cancelled or failed.</summary>
sealed class Purchases : Feature
{
    const int Unknown = 1, NotForHim = 101;

    /// <summary>Orders that nobody ends would fill the save.</summary>
    const int MostOpen = 20;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<PurchaseProductListCommandBody, PurchaseProductListResponseBody>((_, _) =>
            new PurchaseProductListResponseBody { purchaseProducts = [.. All.Select(offer => offer.Listing).OfType<PDPurchaseProduct>()] });
        commands.Play<PurchaseProductBeginCommandBody, PurchaseProductBeginResponseBody>(Begin);
        commands.Play<PurchaseProductCompleteCommandBody, PurchaseProductCompleteResponseBody>(Complete);
        commands.Play<PurchaseProductCancelCommandBody, PurchaseProductCancelResponseBody>((player, command) =>
            End(player.Hero, command.logId) == null ? Unknown : new PurchaseProductCancelResponseBody());
        commands.Play<PurchaseProductFailCommandBody, PurchaseProductFailResponseBody>((player, command) =>
            End(player.Hero, command.logId) == null ? Unknown : new PurchaseProductFailResponseBody());
    }

    public override IEnumerable<Offer> Offers() => Shops.DiamondPacks.Select(pack => new Offer(pack));

    IEnumerable<Offer> All => Realm.Features.SelectMany(feature => feature.Offers());

    Offer Find(int kind, int productId) => All.FirstOrDefault(offer => (offer.Kind, offer.ProductId) == (kind, productId));

    Reply<PurchaseProductBeginResponseBody> Begin(Player player, PurchaseProductBeginCommandBody command)
    {
        var now = Realm.Now.DateTime;
        if (Find(command.productType, command.productId) is not { } offer) return Unknown;
        if (!offer.IsOnSale) return Unknown;
        if (offer.Listing is { } listing && (!listing.saleable || now < listing.startTime || now >= listing.endTime)) return Unknown;
        if (!offer.IsFor(player.Hero)) return NotForHim;
        var open = player.Hero.Of<PurchaseLog>().Open;
        if (open.Count == MostOpen) open.RemoveAt(0);
        open.Add(new(Guid.NewGuid(), offer.Kind, offer.ProductId));
        return new PurchaseProductBeginResponseBody { logId = open[^1].Id };
    }

    /// <returns>null if the hero has no such order, or has ended it before.</returns>
    static PurchaseLog.Order End(Hero hero, Guid logId)
    {
        var open = hero.Of<PurchaseLog>().Open;
        var order = open.Find(order => order.Id == logId);
        open.Remove(order);
        return order;
    }

    Reply<PurchaseProductCompleteResponseBody> Complete(Player player, PurchaseProductCompleteCommandBody command)
    {
        var (hero, self, log) = (player.Hero, player.Hero.Self, player.Hero.Of<PurchaseLog>());
        if (End(hero, command.logId) is not { } order || Find(order.Kind, order.ProductId) is not { } offer) return Unknown;
        var product = Tables.inAppProducts.First(row => row.inAppProductId == offer.InAppProductId);
        if (!offer.IsFor(hero) || !PayDiamonds(hero, product, offer.Listing)) return NotForHim;

        if (offer.Listing != null) log.Counts[offer.ProductId] = log.Counts.GetValueOrDefault(offer.ProductId) + 1;
        Realm.RaiseVip(hero, product.provisionVipPoint);
        var receipt = new PurchaseProductCompleteResponseBody { isFirstPurchase = ++log.Completed == 1, purchaseTime = Realm.Now };
        offer.Grant?.Invoke(hero, receipt);
        foreach (var feature in Realm.Features) feature.Describe(hero, receipt);
        (receipt.dia, receipt.ownDia, receipt.totalPurchasedDia) = (self.dia, self.ownDia, self.totalPurchasedDia);
        (receipt.vipLevel, receipt.vipPoint) = (self.vipLevel, hero.Of<TokenPoints>().Vip);
        return receipt;
    }

    static bool PayDiamonds(Hero hero, WPDInAppProduct product, PDPurchaseProduct listing)
    {
        bool isFirst = listing != null && product.isAvailableFirstPurchase && !hero.Of<PurchaseLog>().Counts.ContainsKey(listing.productId);
        var deal = new Deal(hero).Give(Currency.Dia, product.unOwnDia + (listing?.addUnOwnDia ?? 0), isBound: false)
            .Give(Currency.Dia, (listing?.addOwnDia ?? 0) + (isFirst ? product.firstPurchaseOwnDia : 0));
        if (deal.Close() != null) return false;
        hero.Self.totalPurchasedDia = (int)Math.Min((long)hero.Self.totalPurchasedDia + product.unOwnDia, int.MaxValue);
        hero.Did(new Deed.Charged { Count = product.unOwnDia });
        return true;
    }

    public override void Describe(Player player, HeroLoginResponseBody entry) => entry.purchaseProductBuyCounts =
        [.. player.Hero.Of<PurchaseLog>().Counts.Select(bought => new PDPurchaseProductBuyCount { productId = bought.Key, count = bought.Value })];
}
