/*
 * Sells packages of items in two ways and limits how many a hero gets in each period. Packages for
 * real money are put forward through Offers, whose Grant delivers them; those for game money go
 * through Buy, which charges the hero first. Both ways end in Deliver, which posts the content and
 * raises the count that IsLeft checks. List shows all packages with their counts, whichever way
 * they are sold.
 */
namespace Zererizoz.LocalRealm;

/// <summary>The luxury shop's packages, of which a hero gets a few a day, a week or a month. They come by mail.</summary>
sealed class Packages : Feature
{
    /// <summary>
    /// SoldInStore refuses a package that only real money buys.
    /// </summary>
    const int Trading = 101, TooPoor = 102, Unknown = 103, SoldInStore = 104, HadEnough = 106;
    const string Bought = "Packages";

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<PremiumPackageProductListCommandBody, PremiumPackageProductListResponseBody>(List);
        commands.Play<PremiumPackageProductBuyCommandBody, PremiumPackageProductBuyResponseBody>(Buy);
    }

    public override IEnumerable<Offer> Offers() =>
        from package in Sales.Packages
        where package.IsSoldInStore
        select new Offer(ProductKind.PremiumPackage, package.Id, package.InAppProductId)
        {
            // Grant doesn't check the limit itself; that is the part of IsFor. Deliver runs while
            // the receipt is being filled in, so the count on the receipt already includes this
            // package.
            IsFor = hero => IsLeft(package, hero),
            Grant = (hero, receipt) => (receipt.premiumPackageProductId, receipt.premiumPackageProductBuyDate, receipt.premiumPackageProductBuyCount) =
                (package.Id, Today, Deliver(package, hero)),
        };

    /// <summary>
    /// The tally itself stands for the period, so one name serves all three. A period other than
    /// Day or Week counts by the month.
    /// </summary>
    Tally CountsOf(Sales.Package package, Hero hero) => package.Period switch
    {
        PackagePeriod.Day => Realm.Today(hero),
        PackagePeriod.Week => Realm.ThisWeek(hero),
        _ => Realm.ThisMonth(hero),
    };

    /// <summary>
    /// With a limit of 3, counts of 0 to 2 leave the package on offer and 3 ends it.
    /// </summary>
    bool IsLeft(Sales.Package package, Hero hero) => CountsOf(package, hero)[Bought, package.Id] < package.Limit;

    /// <returns>how many the hero has had in its period.</returns>
    int Deliver(Sales.Package package, Hero hero)
    {
        Mail.Post(Realm, hero, new("MAIL_NAME_PACKAGE", "MAIL_DESC_PACKAGE") { Values = [package.NameKey], Items = package.Content });
        // Raised before it is returned: a hero who had 2 gets 3 as the answer. The limit isn't
        // checked here, so callers ask IsLeft first.
        return ++CountsOf(package, hero)[Bought, package.Id];
    }

    /// <summary>
    /// A category's id is the number of its period, which Describe repeats in each product's
    /// categoryId; items point to their package by productId.
    /// </summary>
    Reply<PremiumPackageProductListResponseBody> List(Player player, PremiumPackageProductListCommandBody command) => new PremiumPackageProductListResponseBody
    {
        premiumPackageCategories = [.. Enum.GetValues<PackagePeriod>().Select(period => new PDPremiumPackageCategory
        {
            categoryId = (int)period, nameKey = Sales.NameKey(period), sortNo = (int)period,
        })],
        premiumPackageProducts = [.. Sales.Packages.Select(package => Describe(package, player.Hero))],
        premiumPackageProductItems =
        [
            .. from package in Sales.Packages
               from stack in package.Content
               select new PDPremiumPackageProductItem { productId = package.Id, itemId = stack.ItemId, count = stack.Count, owned = stack.IsBound },
        ],
    };

    PDPremiumPackageProduct Describe(Sales.Package package, Hero hero)
    {
        // inStore is null when the package's InAppProductId has no row in the table; its key and
        // price text are then empty and its VIP points 0.
        var (season, inStore) = (new Season(Realm.Now), Tables.inAppProducts.FirstOrDefault(row => row.inAppProductId == package.InAppProductId));
        // A festive package ends a second before the season's EndDate: midnight on the 8th is
        // shown as 23:59:59 on the 7th. Others run from Season.Dawn to Season.Dusk.
        return new()
        {
            productId = package.Id, categoryId = (int)package.Period, nameKey = package.NameKey, imageName = $"package_{package.Id}", sortNo = package.Id,
            type = (int)package.Period, buyLimitCount = package.Limit, buyCount = CountsOf(package, hero)[Bought, package.Id], isEvent = package.IsFestive,
            startTime = package.IsFestive ? season.StartDate : Season.Dawn, endTime = package.IsFestive ? season.EndDate.AddSeconds(-1) : Season.Dusk,
            purchaseType = package.IsSoldInStore ? PackagePayment.ForRealMoney : PackagePayment.ForGameMoney, moneyType = package.Money, price = package.Price,
            inAppProductId = package.InAppProductId, inAppProductKey = inStore?.inAppProductKey ?? "", provisionVipPoint = inStore?.provisionVipPoint ?? 0,
            priceString = inStore == null ? "" : Shops.PriceString(inStore),
        };
    }

    Reply<PremiumPackageProductBuyResponseBody> Buy(Player player, PremiumPackageProductBuyCommandBody command)
    {
        var (hero, self) = (player.Hero, player.Hero.Self);
        if (Realm.IsTrading(player)) return Trading;
        if (Array.Find(Sales.Packages, package => package.Id == command.productId) is not { } wanted) return Unknown;
        if (wanted.IsSoldInStore) return SoldInStore;
        if (!IsLeft(wanted, hero)) return HadEnough;
        // The deal holds only a price, as the content goes by mail, so any lack means too little
        // money. It must close before Deliver below, or an unpaid package would be posted and
        // counted.
        if (new Deal(hero).Charge(wanted.Money, wanted.Price).Close() != null) return TooPoor;
        return new PremiumPackageProductBuyResponseBody
        {
            ownGold = self.ownGold, unOwnGold = self.gold, ownDia = self.ownDia, unOwnDia = self.dia, buyDate = Today,
            buyCount = Deliver(wanted, hero),
        };
    }
}
