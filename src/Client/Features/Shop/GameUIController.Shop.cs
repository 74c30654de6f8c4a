/*
 * Sends the commands for buying and exchanging, and applies their answers to the hero, the
 * inventory and the product lists. A Send method passes a command body to SendGenericCommand, at
 * times with a small record of what was asked, and the matching Response method reads that back
 * with Request. A purchase's answer carries new totals and changed slots, which go into Hero and
 * the inventory before the window is told of the purchase. Purchase counts are kept on the
 * products in Config: count lists set them, and some purchases raise them by one in between.
 */
namespace Zererizoz.Client;

// Buying for the game's own money: from the shelves, from a sale, back again, and at the exchanges.
public partial class GameUIController
{
    /// <summary>
    /// Kept with the command because its body carries the product's id alone, while the answer has
    /// to be traced through store, sale and product.
    /// </summary>
    sealed record SaleRequest(int StoreId, int MasterId, int ProductId);

    /// <summary>What a buy-back is called when it has come.</summary>
    sealed record BuyBackRequest(string Name, int Count);

    /// <summary>
    /// The amounts are new totals that overwrite the old ones, not differences to add. Code that
    /// wants to show a gain must read Hero before this runs.
    /// </summary>
    static void TakeMoney(int dia, int ownDia, long gold, long ownGold, long magicPowder)
    {
        Hero.SetDia(dia);
        (Hero.OwnDia, Hero.Gold, Hero.OwnGold, Hero.MagicPowder) = (ownDia, gold, ownGold, magicPowder);
    }

    /// <summary>
    /// Without gear, Gears stays null instead of becoming a list with an empty entry; with gear it
    /// is a list of one. What MergeSlots returns is dropped, so a caller that wants to announce
    /// each change has to call MergeSlots itself.
    /// </summary>
    void TakeGoods(PDInventorySlot[] changedSlots, PDAccountHeroGearEx gear = null) =>
        MergeSlots(changedSlots, new() { Gears = gear == null ? null : [MakeHeroGear(gear)], OffersItems = true });

    // --- The shelves ---

    public void SendBuyProduct(int productId, int count) => SendGenericCommand(new BuyProductCommandBody { productId = productId, count = count });

    public void ResponseBuyProduct(BuyProductResponseBody buyProduct)
    {
        // The product and the count come from the command that was sent; the answer is read for
        // money and slots only.
        var asked = Request<BuyProductCommandBody>();
        TakeMoney(buyProduct.dia, buyProduct.ownDia, buyProduct.gold, buyProduct.ownGold, buyProduct.magicPowder);
        MarbleInventorySlotList.Restart();
        TakeGoods(buyProduct.changedInventorySlots);
        // Flattens stores and their categories into one run of products, searched only up to the
        // first with the asked id. If none has it, money and goods are already taken over and just
        // the notice to the window is left out.
        var products = Config.StoreList.SelectMany(store => store.StoreCategoryList).SelectMany(category => category.ProductList);
        if (products.FirstOrDefault(product => product.ProductId == asked.productId) is { } bought)
            Ui.UpdateBuyProduct(bought.StoreId, bought.ItemId, asked.count);
    }

    // --- Sales ---

    /// <param name="shopNum">the shop that waits for them.</param>
    public void SendLimitedProductMasterInfo(int shopNum) => SendGenericCommand(new LimitedProductMasterInfoCommandBody(), new Asker(shopNum));

    public void ResponseLimitedProductMasterInfo(LimitedProductMasterInfoResponseBody response)
    {
        // Each store gets a new list, so one without a sale in the answer ends up with an empty
        // list instead of its old sales. With sales for stores 1, 1 and 3, store 1 gets two, store
        // 2 none and store 3 one.
        foreach (var store in Config.StoreList)
            store.LimitedProductMasterList =
                [.. from sale in response.limitedProductMasters where sale.storeId == store.StoreId select new LimitedProductMaster(sale)];
        Ui.UpdateLimitedProductMasterInfo(Request<Asker>().Number);
    }

    public void SendBuyLimitedProduct(int storeId, int masterId, int productId) =>
        SendGenericCommand(new BuyLimitedProductCommandBody { productId = productId }, new SaleRequest(storeId, masterId, productId));

    public void ResponseBuyLimitedProduct(BuyLimitedProductResponseBody body)
    {
        var (storeId, masterId, productId) = Request<SaleRequest>();
        TakeMoney(body.dia, body.ownDia, body.gold, body.ownGold, body.magicPowder);
        TakeGoods(body.changedInventorySlots);
        // Searches the lists as they are now, which may have been replaced since the command went
        // out. If store, sale or product is gone, the method ends here with money and goods
        // already applied; only the counts and the window's notice are skipped.
        var sale = Config.StoreList.Find(storeId)?.LimitedProductMasterList.Find(static sale => sale.MasterId, masterId);
        if (sale?.LimitedProductList.Find(static product => product.ProductId, productId) is not { } bought) return;
        // The hero's own count rises by one for each purchase, whereas the number sold to all
        // heroes is taken from the answer, as others buy too. With a stock of 100 and a sellCount
        // of 47, RemainCount becomes 53 whatever it was before.
        bought.UpdateCount();
        bought.SetSellCount(body.sellCount);
        Ui.UpdateBuyProduct(storeId, bought.ItemId, bought.ItemCount);
    }

    // --- Buying back ---

    public void SendBuyBackProductList(int page, DateTime dateTime) =>
        SendGenericCommand(new BuybackProductListCommandBody { date = dateTime, nPage = page });

    /// <summary>
    /// Passes the return code on unexamined, so the receiver in Ui has to tell success from
    /// failure.
    /// </summary>
    public void ResponseBuyBackProductList(BuybackProductListResponseBody response, int returnCode) => Ui.UpdateBuyBackProductList(response, returnCode);

    /// <summary>
    /// Name and count stay on this side, for the announcement when the answer comes; the command
    /// itself needs the id alone.
    /// </summary>
    public void SendBuyBackProductBuy(Guid productId, string name, int count) =>
        SendGenericCommand(new BuybackProductBuyCommandBody { productId = productId }, new BuyBackRequest(name, count));

    public void ResponseBuyBackProductBuy(BuybackProductBuyResponseBody response)
    {
        var (name, count) = Request<BuyBackRequest>();
        TakeMoney(response.dia, response.ownDia, response.gold, response.ownGold, response.magicPowder);
        MarbleInventorySlotList.Restart();
        // Gear comes beside the slots. When accountHeroGear is null, TakeGoods merges the slots
        // alone, so one call serves both kinds of goods.
        TakeGoods(response.changedInventorySlots, response.accountHeroGear);
        Ui.UpdateBuyBackProductBuy(name, count);
    }

    // --- Costumes ---

    public void SendCostumeProductBuy(int masterId, int productId) =>
        SendGenericCommand(new CostumeProductBuyCommandBody { masterId = masterId, productId = productId });

    public void ResponseCostumeProductBuy(CostumeProductBuyResponseBody response)
    {
        // Of the money only the diamonds are updated here, hence SetDia instead of TakeMoney.
        Hero.SetDia(response.dia);
        MarbleInventorySlotList.Restart();
        // Calls MergeSlots directly because the toasts need the name and gain of each change,
        // which TakeGoods drops. Changes without a slot give no toast.
        foreach (var change in MergeSlots([response.changedInventorySlot], new() { OffersItems = true }).Where(change => change.Slot != null))
            Toast("A21_TXT_030", change.Name, change.Gain);
    }

    // --- The daily exchange ---

    public void SendDailyExchangeProductBuyCountList() => SendGenericCommand(new DailyExchangeProductBuyCountListCommandBody());

    public void ResponseDailyExchangeProductBuyCountList(DailyExchangeProductBuyCountListResponseBody productList)
    {
        // Turns the answer's entries into pairs of product and count, the one shape Recount takes
        // from all three exchanges, whose answers differ in type.
        ExchangeProduct.Recount(Config.DailyExchangeProductList, productList.dailyExchangeProductBuyCounts.Select(made => (made.productId, made.count)));
        Ui.UpdateDailyExchangeProductBuyCountList(productList.date);
    }

    public void SendDailyExchangeProductBuy(int productId) => SendGenericCommand(new DailyExchangeProductBuyCommandBody { productId = productId });

    public void ResponseDailyExchangeProductBuy(DailyExchangeProductBuyResponseBody body)
    {
        int productId = Request<DailyExchangeProductBuyCommandBody>().productId;
        // The gains must be worked out before UpdateAccountHero, since they are the new totals
        // less those Hero still holds. Own gold going from 5,000 to 7,500 gives 2,500, while an
        // unchanged heart gives 0 and no toast. Experience is no difference: it is read from the
        // product's target, and is 0 if the product is not found.
        var (product, after) = (Config.DailyExchangeProductList.Find(productId), body.accountHero);
        (string Name, long Amount)[] gains =
        [
            ("A21_TXT_067", product?.Target?.Exp ?? 0), ("A21_TXT_068", after.owndGold - Hero.OwnGold),
            ("A21_TXT_069", after.starEssense - Hero.StarEssense), ("A21_TXT_076", after.heart - Hero.Heart),
        ];
        Hero.SetDia(body.dia);
        product?.UpdateExchangedCount();
        // Has to run before UpdateAccountHero, so that the battle power saved is the one from
        // before the exchange.
        Ui.SaveCurrentBattlePower();
        UpdateAccountHero(after);
        Ui.UpdateDailyExchangeProductBuy(productId, body.date);
        foreach (var gain in gains.Where(gain => gain.Amount > 0)) Toast("A21_TXT_030", Config.Dic[gain.Name], $"{gain.Amount:n0}");
    }

    // --- Magic powder ---

    public void SendMagicPowderExchangeProductBuyCountList() => SendGenericCommand(new MagicPowderExchangeProductBuyCountListCommandBody());

    public void ResponseMagicPowderMagicPowderExchangeProductBuyCountList(MagicPowderExchangeProductBuyCountListResponseBody productList)
    {
        ExchangeProduct.Recount(Config.MagicPowderExchangeProductList,
            productList.magicPowderExchangeProductBuyCounts.Select(made => (made.productId, made.count)));
        Ui.UpdateMagicPowderExchangeProductBuyCountList(productList.date);
    }

    public void SendMagicPowderExchangeProductBuy(int productId) => SendGenericCommand(new MagicPowderExchangeProductBuyCommandBody { productId = productId });

    public void ResponseMagicPowderExchangeProductBuy(MagicPowderExchangeProductBuyResponseBody body)
    {
        Hero.MagicPowder = body.magicPowder;
        TakeGoods(body.changedInventorySlots, body.accountHeroGear);
        // An id that Config does not know ends the method after powder and goods are applied; the
        // count, the toast and the window are then left alone.
        if (Config.MagicPowderExchangeProductList.Find(Request<MagicPowderExchangeProductBuyCommandBody>().productId) is not { } product) return;
        product.UpdateExchangedCount();
        DisplayToastMessage(product.News);
        Ui.UpdateMagicPowderExchangeProductBuyCount(product.ProductId, body.date);
    }

    // --- The points of draws. Their window counts and announces an exchange ---

    public void SendPickPointExchangeProductBuyCountList() => SendGenericCommand(new PickPointExchangeProductBuyCountListCommandBody());

    public void ResponsePickPointExchangeProductBuyCountList(PickPointExchangeProductBuyCountListResponseBody productList)
    {
        ExchangeProduct.Recount(Config.PickPointExchangeProductList, productList.buyCounts.Select(made => (made.productId, made.count)));
        Ui.UpdatePickPointExchangeProductBuyCountList(productList);
    }

    public void SendPickPointExchangeProductBuy(int productId) => SendGenericCommand(new PickPointExchangeProductBuyCommandBody { productId = productId });

    public void ResponsePickPointExchangeProductBuy(PickPointExchangeProductBuyResponseBody body)
    {
        Hero.PickPoint = body.pickPoint;
        TakeGoods(body.changedInventorySlots, body.accountHeroGear);
        // The product is not looked up in Config here, so its id reaches the window even if the
        // list lacks it.
        Ui.UpdatePickPointExchangeProductBuy(Request<PickPointExchangeProductBuyCommandBody>().productId, body.date);
    }
}
