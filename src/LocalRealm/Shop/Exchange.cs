/*
 * Runs three exchanges with daily limits: money for a yield of gold, essence, hearts and
 * experience, and magic powder or pick points for gear or items. How often a hero has used a
 * product stands in his tally of the day, under a name for each exchange. ExchangeMoney does its
 * own checks and deal, while ExchangePowder and ExchangePoints put a price into a Deal and leave
 * the rest to Buy. The Count methods and Describe report the same tallies to the player.
 */
namespace Zererizoz.LocalRealm;

/// <summary>Money for experience and materials, and magic powder or the points of draws for gear and items, each a few times a day.</summary>
sealed class Exchange : Feature
{
    /// <summary>
    /// Unknown also covers a menu that isn't open to the hero yet, and NoRoom a hero who is
    /// trading.
    /// </summary>
    const int Unknown = 1, HadEnough = 101, TooPoor = 102, NoRoom = 103;
    /// <summary>
    /// The names keep the tallies apart, so that product 5 of one exchange doesn't use up product 5
    /// of another.
    /// </summary>
    const string Daily = "DailyExchanges", Powder = "PowderExchanges", Points = "PointExchanges";

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<DailyExchangeProductBuyCountListCommandBody, DailyExchangeProductBuyCountListResponseBody>(CountMoney);
        commands.Play<MagicPowderExchangeProductBuyCountListCommandBody, MagicPowderExchangeProductBuyCountListResponseBody>(CountPowder);
        commands.Play<DailyExchangeProductBuyCommandBody, DailyExchangeProductBuyResponseBody>(ExchangeMoney);
        commands.Play<MagicPowderExchangeProductBuyCommandBody, MagicPowderExchangeProductBuyResponseBody>(ExchangePowder);
        commands.Play<PickPointExchangeProductBuyCountListCommandBody, PickPointExchangeProductBuyCountListResponseBody>(CountPoints);
        commands.Play<PickPointExchangeProductBuyCommandBody, PickPointExchangeProductBuyResponseBody>(ExchangePoints);
    }

    Reply<DailyExchangeProductBuyCountListResponseBody> CountMoney(Player player, DailyExchangeProductBuyCountListCommandBody command)
    {
        // The tally maps a product's id to the number of times it was exchanged today.
        var counts = Realm.Today(player.Hero).All(Daily).Select(made => new PDDailyExchangeProductBuyCount { productId = made.Key, count = made.Value });
        return new DailyExchangeProductBuyCountListResponseBody { date = Today, dailyExchangeProductBuyCounts = [.. counts] };
    }

    Reply<MagicPowderExchangeProductBuyCountListResponseBody> CountPowder(Player player, MagicPowderExchangeProductBuyCountListCommandBody command)
    {
        var counts = Realm.Today(player.Hero).All(Powder).Select(made => new PDMagicPowderExchangeProductBuyCount { productId = made.Key, count = made.Value });
        return new MagicPowderExchangeProductBuyCountListResponseBody { date = Today, magicPowderExchangeProductBuyCounts = [.. counts] };
    }

    Reply<PickPointExchangeProductBuyCountListResponseBody> CountPoints(Player player, PickPointExchangeProductBuyCountListCommandBody command)
    {
        var counts = Realm.Today(player.Hero).All(Points).Select(made => new PDPickPointExchangeProductBuyCount { productId = made.Key, count = made.Value });
        return new PickPointExchangeProductBuyCountListResponseBody { date = Today, buyCounts = [.. counts] };
    }

    Reply<DailyExchangeProductBuyResponseBody> ExchangeMoney(Player player, DailyExchangeProductBuyCommandBody command)
    {
        var (hero, today, vip) = (player.Hero, Realm.Today(player.Hero), Realm.VipOf(player.Hero));
        if (!Realm.IsMenuOpen(hero, MenuNo.Exchange)
            || Exchanges.Daily.FirstOrDefault(row => row.productId == command.productId) is not { } product) return Unknown;
        // The kind of payment decides both what is charged and which VIP bonus raises the limit.
        // Whatever is neither Dia nor OwnDia is paid in the hero's own gold.
        var (money, extra) = product.sourceMoneyType switch
        {
            ExchangePayment.Dia => (StorePayment.Dia, vip.additionalExchangeDiaCount),
            ExchangePayment.OwnDia => (StorePayment.OwnDia, vip.additionalExchangeOwnDiaCount),
            _ => (StorePayment.OwnGold, vip.additionalExchangeOwnGoldCount),
        };
        // With a limit of 3 and 2 extra, the fifth exchange passes (4 >= 5 is false) and the sixth
        // is refused.
        if (today[Daily, product.productId] >= product.limitCount + extra) return HadEnough;
        // The same product yields differently by the hero's tradition; Describe sends the yields
        // for all traditions.
        var yield = Exchanges.Yield(product, hero.Self.tradition);
        var deal = new Deal(hero).Charge(money, product.sourceMoneyAmount)
            .Give(Currency.Gold, yield.ownGold).Give(Currency.StarEssence, yield.starEssense).Give(Currency.Hearts, yield.heart);
        if (Realm.IsTrading(player)) return NoRoom;
        // Counting and experience come after this, so a refused exchange neither uses up the limit
        // nor teaches the hero anything.
        if (deal.Close() is { } lack) return lack == Lack.Room ? NoRoom : TooPoor;
        today[Daily, product.productId]++;
        // Experience isn't part of the deal, and is granted separately once the deal has closed.
        hero.Gain(Realm.Data, yield.exp);
        hero.Did(new Deed.Used(Facility.Exchange));
        return new DailyExchangeProductBuyResponseBody { dia = hero.Self.dia, date = Today, accountHero = HeroForms.Own(Realm.Data, hero) };
    }

    Reply<MagicPowderExchangeProductBuyResponseBody> ExchangePowder(Player player, MagicPowderExchangeProductBuyCommandBody command)
    {
        var hero = player.Hero;
        // The product is sought only among those for this hero's heroId, so an id from another
        // hero's selection is Unknown.
        if (!Realm.IsMenuOpen(hero, MenuNo.Exchange)
            || Exchanges.ForPowder(hero.Self.heroId).FirstOrDefault(row => row.productId == command.productId) is not { } goods)
            return Unknown;
        // Holds only the price so far. Buy adds the goods to this same deal and closes it, which
        // is why deal.Changes is read only after Buy has returned null.
        var deal = new Deal(hero).Pay(Currency.MagicPowder, goods.price);
        if (Buy(player, deal, Powder, new(goods.productId, goods.limitCount, goods.gearId, goods.itemId, goods.itemCount), out var gear) is { } code)
            return code;
        hero.Did(new Deed.Used(Facility.Exchange));
        return new MagicPowderExchangeProductBuyResponseBody
        {
            magicPowder = hero.Self.magicPowder, date = Today, changedInventorySlots = deal.Changes, accountHeroGear = gear,
        };
    }

    Reply<PickPointExchangeProductBuyResponseBody> ExchangePoints(Player player, PickPointExchangeProductBuyCommandBody command)
    {
        var hero = player.Hero;
        // Points come from draws, so this exchange depends on the menu of draws and not on that of
        // the exchange.
        if (!Realm.IsMenuOpen(hero, MenuNo.Draws)
            || Exchanges.ForPoints(hero.Self.heroId).FirstOrDefault(row => row.productId == command.productId) is not { } goods)
            return Unknown;
        var deal = new Deal(hero).Pay(Currency.PickPoints, goods.pickPoint);
        if (Buy(player, deal, Points, new(goods.productId, goods.limitCount, goods.gearId, goods.itemId, goods.itemCount), out var gear) is { } code)
            return code;
        return new PickPointExchangeProductBuyResponseBody
        {
            pickPoint = hero.Self.pickPoint, date = Today, changedInventorySlots = deal.Changes, accountHeroGear = gear,
        };
    }

    /// <param name="GearId">0 for items.</param>
    readonly record struct Goods(int ProductId, int Limit, int GearId, int ItemId, int ItemCount);

    /// <param name="deal">holds the price.</param>
    /// <returns>null if the goods are the hero's, and counted; otherwise the refusal.</returns>
    int? Buy(Player player, Deal deal, string countName, Goods goods, out PDAccountHeroGearEx gear)
    {
        var today = Realm.Today(player.Hero);
        // Made before any check, because an out parameter must be set before the first return.
        // Callers use it only when Buy returns null. A null gear means that the goods are items,
        // and decides below what the deal gives.
        gear = goods.GearId == 0 ? null : Unidentified(goods.GearId);
        if (today[countName, goods.ProductId] >= goods.Limit) return HadEnough;
        if (Realm.IsTrading(player)) return NoRoom;
        // Price and goods close together: if either fails, the refusal returns before the count is
        // raised.
        if ((gear == null ? deal.Give(goods.ItemId, goods.ItemCount) : deal.Give(gear)).Close() is { } lack) return lack == Lack.Room ? NoRoom : TooPoor;
        today[countName, goods.ProductId]++;
        return null;
    }

    PDAccountHeroGearEx Unidentified(int gearId)
    {
        // The roll runs from 0 to 99: 0 to 49 gives grade 2 (50%), 50 to 84 grade 3 (35%), 85 to
        // 96 grade 4 (12%) and 97 to 99 grade 5 (3%). The arms are tried from the top, so their
        // bounds must stay in rising order.
        var gear = NewGear.Make(Realm.Data, gearId, grade: Luck.Next(100) switch { < 50 => 2, < 85 => 3, < 97 => 4, _ => 5 }, Luck, owned: true);
        gear.identified = false;
        return gear;
    }

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot)
    {
        var today = Realm.Today(hero);
        snapshot.dailyExchangeProducts = [.. Exchanges.Daily];
        // One row for each pair of product and tradition: 4 products and 3 traditions make 12
        // rows, grouped by product.
        snapshot.dailyExchangeProductTargets =
        [
            .. from product in snapshot.dailyExchangeProducts
               from tradition in Tables.traditions
               select Exchanges.Yield(product, tradition.tradition),
        ];
        snapshot.magicPowderExchangeProducts = [.. Exchanges.ForPowder(hero.Self.heroId)];
        // The spread above makes a new array but doesn't copy the rows, so the count is written
        // onto the objects that Exchanges handed out. It is set anew for the hero whenever he is
        // described.
        foreach (var product in snapshot.dailyExchangeProducts) product.exchangedCount = today[Daily, product.productId];
        foreach (var product in snapshot.magicPowderExchangeProducts) product.exchangedCount = today[Powder, product.productId];
        snapshot.pickPointExchangeProducts = [.. Exchanges.ForPoints(hero.Self.heroId)];
        foreach (var product in snapshot.pickPointExchangeProducts) product.exchangedCount = today[Points, product.productId];
    }
}
