namespace Zererizoz.LocalRealm;

/// <summary>The shelves of the variety and the luxury shop, and the sale that each has every week. All heroes share a sale's stock.</summary>
sealed class Stores : Feature
{
    const string Sold = "SaleSold", Bought = "SaleBought";

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<BuyProductCommandBody, BuyProductResponseBody>(Buy);
        commands.Play<LimitedProductMasterInfoCommandBody, LimitedProductMasterInfoResponseBody>((player, _) =>
            new LimitedProductMasterInfoResponseBody { limitedProductMasters = [.. Sales.Weekly.Select(sale => Describe(sale, player.Hero))] });
        commands.Play<BuyLimitedProductCommandBody, BuyLimitedProductResponseBody>(BuyOnSale);
    }

    Reply<BuyProductResponseBody> Buy(Player player, BuyProductCommandBody command)
    {
        const int Unknown = 1, NotNow = 101, TooPoor = 102, NoRoom = 103;
        var (hero, self) = (player.Hero, player.Hero.Self);
        var (product, money) = Shops.Products.FirstOrDefault(row => row.Product.productId == command.productId);
        if (product == null || command.count < 1) return Unknown;
        if (Realm.IsTrading(player)) return NotNow;
        var deal = new Deal(hero).Charge(money, (long)product.price * command.count).Give(product.itemId, command.count, product.isItemOwned);
        if (deal.Close() is { } lack) return lack == Lack.Room ? NoRoom : TooPoor;
        return new BuyProductResponseBody
        {
            dia = self.dia, ownDia = self.ownDia, gold = self.gold, ownGold = self.ownGold, magicPowder = self.magicPowder,
            changedInventorySlots = deal.Changes,
        };
    }

    Tally Week => Realm.SharedCounts.Week;

    PDLimitedProductMaster Describe(Sales.Sale sale, Hero hero) => new()
    {
        masterId = sale.StoreId, storeId = sale.StoreId, name = sale.Banner, paymentMoneyType = sale.Money,
        // The variety shop fetches its banner; the luxury shop has downloaded it.
        bannerImage = sale.StoreId == StoreNo.Variety ? Realm.Web.AddressOf(sale.Banner, Realm.Options.Languages[0]) : sale.Banner,
        startTime = Week.Since.AddMinutes(-1), // the clocks of clients lag a little
        endTime = Week.Since.AddDays(7),
        limitedProducts = [.. sale.Goods.Select((bargain, i) => new PDLimitedProduct
        {
            productId = bargain.Id, masterId = sale.StoreId, itemId = bargain.ItemId, itemCount = bargain.Count, isItemOwned = Shops.IsBound(sale.Money),
            totalCount = bargain.Stock, limitCount = bargain.Limit, originalPrice = bargain.Usual, price = bargain.Price,
            discountRate = 100 - bargain.Price * 100 / bargain.Usual, sortNo = i + 1,
            sellCount = Week[Sold, bargain.Id], buyCount = Realm.ThisWeek(hero)[Bought, bargain.Id],
        })],
    };

    Reply<BuyLimitedProductResponseBody> BuyOnSale(Player player, BuyLimitedProductCommandBody command)
    {
        const int SoldOut = 101, NotOnSale = 102, HadEnough = 104, NotNow = 105, TooPoor = 106;
        var (hero, self, id) = (player.Hero, player.Hero.Self, command.productId);
        var (bargain, money) =
            Sales.Weekly.SelectMany(sale => sale.Goods, (sale, bargain) => (bargain, sale.Money)).FirstOrDefault(row => row.bargain.Id == id);
        if (bargain == null) return NotOnSale;
        if (bargain.Stock > 0 && Week[Sold, id] >= bargain.Stock) return SoldOut;
        if (bargain.Limit > 0 && Realm.ThisWeek(hero)[Bought, id] >= bargain.Limit) return HadEnough;
        if (Realm.IsTrading(player)) return NotNow;
        var deal = new Deal(hero).Charge(money, bargain.Price).Give(bargain.ItemId, bargain.Count, Shops.IsBound(money));
        if (deal.Close() is { } lack) return lack == Lack.Room ? NotNow : TooPoor;
        Realm.ThisWeek(hero)[Bought, id]++;
        return new BuyLimitedProductResponseBody
        {
            dia = self.dia, ownDia = self.ownDia, gold = self.gold, ownGold = self.ownGold, magicPowder = self.magicPowder,
            sellCount = ++Week[Sold, id], changedInventorySlots = deal.Changes,
        };
    }
}
