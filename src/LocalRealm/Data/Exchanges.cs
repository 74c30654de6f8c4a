/*
 * Makes the product rows of three exchanges: Daily for money, ForPowder for magic powder and
 * ForPoints for the points of draws. Yield works out what a daily product gives, by its money and
 * the hero's tradition. ForPoints builds on ForPowder, so a change to the powder goods shows up in
 * both, with the same product numbers.
 */
using static Zererizoz.Protocol.ExchangePayment;

namespace Zererizoz.LocalRealm;

/// <summary>What the exchange gives for money and for magic powder. The rows are made anew each time, for they carry a hero's counts.</summary>
static class Exchanges
{
    /// <summary>
    /// Numbers of the tabs, stored as each powder product's division.
    /// </summary>
    const int Weapons = 1, Armor = 2, Boxes = 3, Materials = 4;

    /// <summary>
    /// The money type doubles as productId, so there can be one product for each money. Bound gold
    /// costs 50,000, the two kinds of dia 50.
    /// </summary>
    public static IEnumerable<WPDDailyExchangeProduct> Daily =>
        from money in (int[])[Dia, OwnDia, OwnGold]
        select new WPDDailyExchangeProduct
        {
            productId = money, storeId = StoreNo.Exchange, categoryId = 1, sourceMoneyType = money, sourceMoneyAmount = money == OwnGold ? 50_000 : 50,
            limitCount = 3,
        };

    /// <summary>
    /// Anything but Dia and OwnDia falls to the last case, which gives no gold, so gold doesn't buy
    /// gold. Essence and hearts grow by tradition + 1, so tradition 0 still gives the base: Dia at
    /// tradition 2 gives 60 * 3 = 180 essence and 40 * 3 = 120 hearts. Exp and gold grow as Yields
    /// decides.
    /// </summary>
    public static WPDDailyExchangeProductTarget Yield(WPDDailyExchangeProduct product, int tradition)
    {
        var (exp, gold, essence, hearts) = product.sourceMoneyType switch
        {
            Dia => (6, 60, 60, 40),
            OwnDia => (5, 40, 40, 0),
            _ => (4, 0, 20, 20),
        };
        int times = tradition + 1;
        return new()
        {
            productId = product.productId, tradition = tradition, exp = Yields.Exp(tradition, exp), ownGold = Yields.Gold(tradition, gold),
            starEssense = essence * times, heart = hearts * times,
        };
    }

    /// <summary>The gear is for the hero's class.</summary>
    public static IEnumerable<WPDMagicPowderExchangeProduct> ForPowder(int heroId)
    {
        int classId = Classes.BaseOf(heroId);
        // Weapons come in every tier, armor in three. Chest ids add kind and grade to GearChest,
        // so kind 20 of grade 3 is GearChest + 23.
        WPDMagicPowderExchangeProduct[] all =
        [
            .. Enumerable.Range(1, Gears.Tiers).Select(tier => Gear(Weapons, GearKind.WeaponOf(classId), tier, price: 300)),
            .. from tier in (int[])[2, 4, 6]
               from type in (int[])[GearKind.Helmet, GearKind.Suit, GearKind.Gauntlet, GearKind.Boots]
               select Gear(Armor, type, tier, price: 200),
            .. from grade in (int[])[3, 4]
               from kind in (int[])[10, 20, 30]
               select Item(Boxes, Items.GearChest + kind + grade, 1, price: grade == 3 ? 2_000 : 10_000, limit: 1),
            Item(Materials, Items.Crystal, 1, 100), Item(Materials, Items.ShiningCrystal, 1, 400), Item(Materials, Items.BrilliantCrystal, 1, 1_600, limit: 2),
            Item(Materials, Items.Moonstone, 1, 200), Item(Materials, Items.Orichalcum, 5, 150), Item(Materials, Items.ProtectionScroll, 1, 500),
        ];
        // Ids are positions, so a row put in the middle shifts all later ones. The number of rows
        // doesn't depend on the class, so an id stands for the same slot for every hero.
        foreach (var (index, product) in all.Index())
            (product.productId, product.sortNo, product.storeId, product.categoryId) = (index + 1, index + 1, StoreNo.Exchange, 2);
        return all;

        // The price given is for one tier: a weapon of tier 4 costs 300 * 4 = 1,200.
        WPDMagicPowderExchangeProduct Gear(int tab, int type, int tier, int price) =>
            new() { division = tab, type = ThingKind.Gear, gearId = Gears.Id(type, classId, tier), price = price * tier, limitCount = 3 };
    }

    /// <summary>The points of draws buy the same goods as powder does, at a tenth of the price.</summary>
    public static IEnumerable<WPDPickPointExchangeProduct> ForPoints(int heroId) => ForPowder(heroId).Select(goods =>
    {
        // The store, category and price are set after the conversion, so these values stand. The
        // division is in whole numbers: 150 powder becomes 15 points, and a price below 10 would
        // become 0.
        var product = Alike<WPDMagicPowderExchangeProduct, WPDPickPointExchangeProduct>.Of(goods);
        (product.storeId, product.categoryId, product.pickPoint) = (StoreNo.Draws, DrawId.Items, goods.price / 10);
        return product;
    });

    static WPDMagicPowderExchangeProduct Item(int tab, int itemId, int count, int price, int limit = 5) =>
        new() { division = tab, type = ThingKind.Item, itemId = itemId, itemCount = count, price = price, limitCount = limit };
}
