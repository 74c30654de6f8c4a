/*
 * Remembers goods that a hero gave up and sells them back. The public Keep methods turn gear or a
 * stack into a product, and the private one gives it an id and the current day. Keep, List and Buy
 * all reach the hero's list through ThingsOf, which first drops what has grown too old. Buy takes
 * a thing off that list only once its Deal has closed.
 */
namespace Zererizoz.LocalRealm;

[Saved("PartedWith")]
sealed class PartedWith
{
    public sealed record Thing(DateTime Day, PDBuybackProduct Product);

    /// <summary>The newest first.</summary>
    public List<Thing> Things { get; init; } = [];
}

/// <summary>What a hero has sold or taken apart is kept for some days. He gets it back once, for what it brought and a few diamonds.</summary>
sealed class Buyback : Feature
{
    /// <summary>
    /// Gone also answers a hero who is in the middle of a trade.
    /// </summary>
    const int Gone = 101, TooPoor = 102, NoRoom = 104;

    /// <summary>Of a hunter's heaps of loot, only the latest are kept.</summary>
    const int MostKept = 300;

    public static void Keep(Realm realm, Hero hero, PDAccountHeroGearEx gear, int powder) =>
        Keep(realm, hero, new() { type = ThingKind.Gear, accountHeroGear = gear, magicPowder = powder });

    /// <summary>Stock that brought more than a price can name isn't kept.</summary>
    public static void Keep(Realm realm, Hero hero, Stack stack, long gold)
    {
        // The price is stored as an int, and a larger sum would be mangled by the cast below.
        if (gold > int.MaxValue) return;
        Keep(realm, hero, new() { type = ThingKind.Item, itemId = stack.ItemId, itemCount = stack.Count, itemOwned = stack.IsBound, ownGold = (int)gold });
    }

    static void Keep(Realm realm, Hero hero, PDBuybackProduct product)
    {
        // Buy finds the thing by this id, so two equal stacks sold one after the other stay
        // distinct.
        product.productId = Guid.NewGuid();
        ThingsOf(realm, hero).AddNewest(new(realm.Now.Date, product), MostKept);
    }

    static List<PartedWith.Thing> ThingsOf(Realm realm, Hero hero)
    {
        var things = hero.Of<PartedWith>().Things;
        // Whole days are compared, whatever the hour. With a setting of 3, a thing of the 1st is
        // still there on the 4th (3 > 3 is false) and goes on the 5th. Nothing else clears old
        // things here, so read the list through this method.
        things.RemoveAll(thing => (realm.Now.Date - thing.Day).Days > realm.Data.Tables.gameConfig.buybackListSettingDay);
        return things;
    }

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<BuybackProductListCommandBody, BuybackProductListResponseBody>(List);
        commands.Play<BuybackProductBuyCommandBody, BuybackProductBuyResponseBody>(Buy);
    }

    /// <summary>A request for a page beyond the last gets the last.</summary>
    Reply<BuybackProductListResponseBody> List(Player player, BuybackProductListCommandBody command)
    {
        var products = ThingsOf(Realm, player.Hero).Where(thing => thing.Day == command.date.Date).Select(thing => thing.Product).ToArray();
        // With nothing to show there is still one empty page. Without it pages.Length would be 0,
        // and Clamp would throw because its minimum of 1 exceeds its maximum.
        var pages = products.Chunk(Rules.buybackListRowsPerPage).DefaultIfEmpty([]).ToArray();
        // With 25 products at 10 a page there are 3 pages: a request for 9 gets 3, and one for 0
        // gets 1.
        int page = Math.Clamp(command.nPage, 1, pages.Length);
        return new BuybackProductListResponseBody { page = page, totalCount = products.Length, buybackProducts = pages[page - 1] };
    }

    Reply<BuybackProductBuyResponseBody> Buy(Player player, BuybackProductBuyCommandBody command)
    {
        var (hero, self, things) = (player.Hero, player.Hero.Self, ThingsOf(Realm, player.Hero));
        if (Realm.IsTrading(player) || things.Find(thing => thing.Product.productId == command.productId) is not { Product: var product } wanted) return Gone;
        var deal = new Deal(hero).Pay(Currency.Dia, Rules.buybackRequiredDia);
        // Gear costs the magic powder it yielded, and a stack the gold it brought; the diamonds
        // above come on top of either.
        if (product.type == ThingKind.Gear) deal.Pay(Currency.MagicPowder, product.magicPowder).Give(product.accountHeroGear);
        else deal.Pay(Currency.Gold, product.ownGold).Give(product.itemId, product.itemCount, product.itemOwned);
        // A lack returns before the removal below, so the thing can still be bought back later.
        if (deal.Close() is { } lack) return lack == Lack.Room ? NoRoom : TooPoor;
        things.Remove(wanted);
        return new BuybackProductBuyResponseBody
        {
            dia = self.dia, ownDia = self.ownDia, gold = self.gold, ownGold = self.ownGold, magicPowder = self.magicPowder,
            accountHeroGear = product.accountHeroGear, changedInventorySlots = deal.Changes,
        };
    }
}
