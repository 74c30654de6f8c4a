/*
 * Defines the shops' shelves, diamond packs, money blessings and VIP levels, and turns them into
 * the client's data. Categories is the source: Products is made from it once, with the money that
 * pays for each row. Fill writes the texts and game data shared by all heroes, while Describe puts
 * stores, categories and products into a hero's snapshot, with text keys that must match those
 * from Fill. Charge and IsBound turn a shop's kind of money into a currency and a purse.
 * AddInAppProduct extends the lists for the device's store and also serves the packages in Sales.
 */
using static Zererizoz.Protocol.AttributeId;
using static Zererizoz.Protocol.StorePayment;

namespace Zererizoz.LocalRealm;

/// <summary>
/// What is sold, and for what. Store 1 sells everyday goods, 2 luxury, 3 is the exchange, 4 the draws; pages of their windows
/// stand for the numbers of categories.
/// </summary>
static class Shops
{
    /// <summary>
    /// One kind of money pays for the whole category. Products may be empty: the page then still
    /// appears in the window but adds no rows to the shelves.
    /// </summary>
    readonly record struct Category(int Store, int Id, Words Name, int Money, params (int Item, int Price)[] Products);

    /// <summary>
    /// The place of an item within its category becomes part of its product id, so append new items
    /// at the end; one put in the middle shifts the ids of those behind it. Pairs are item id and
    /// price. Each store needs a category 1, because Describe opens it first.
    /// </summary>
    static readonly Category[] Categories =
    [
        new(StoreNo.Variety, 1, ("Potions", "물약"), OwnGold, (1001, 50), (1002, 200), (1003, 600), (1004, 2_000), (1005, 6_000)),
        new(StoreNo.Variety, 2, ("Materials", "재료"), OwnGold, (Items.Orichalcum, 500), (Items.ElementStone + 1, 400), (Items.ElementStone + 2, 400),
            (Items.ElementStone + 3, 400), (Items.ElementStone + 4, 400), (Items.ElementStone + 5, 400), (Items.WaterOfLife, 1_000)),
        new(StoreNo.Variety, 3, ("Curios", "진귀한 물건"), Gold, (Items.Moonstone, 8_000), (Items.Crystal, 6_000), (Items.RevivalStone, 6_000),
            (Items.MarblePiece, 3_000), (53001, 1_500), (35001, 20_000)),
        new(StoreNo.Luxury, 1, ("Bound Diamonds", "귀속 다이아"), OwnDia, (Items.Crystal, 10), (Items.BeadPowder, 20), (Items.ProtectionScroll, 15),
            (Items.RevivalStone, 5), (29001, 10), (Items.StarEssence, 15), (Items.ExpTicket, 10), (Items.VipToken, 120),
            (Items.ShiningCrystal, 60), (Items.GearTicket, 80)),
        new(StoreNo.Luxury, 2, ("Consumables", "소모품"), Dia, (16001, 10), (16002, 10), (16003, 10), (16004, 10),
            (Items.ElixirOfLearning, 20), (Items.GreatElixirOfLearning, 40), (Items.NameTicket, 500)),
        new(StoreNo.Luxury, 3, ("Daily Deals", "오늘의 상품"), Dia, (Items.GearTicket, 60), (Items.PetTicket, 60), (Items.ShiningCrystal, 50),
            (45001, 100)),
        new(StoreNo.Luxury, 4, ("Free Diamonds", "무료 다이아"), Dia), new(StoreNo.Luxury, 5, ("Buy Back", "재구매"), Dia),
        new(StoreNo.Luxury, 6, ("Costumes", "코스튬"), Dia, (Items.CostumeTicket + 1, 400), (Items.CostumeTicket + 2, 400),
            (Items.CostumeTicket + 3, 600), (Items.CostumeThread, 5), (Items.CostumeSeal, 50)),
        new(StoreNo.Exchange, 1, ("Daily Exchange", "일일 교환"), OwnGold), new(StoreNo.Exchange, 2, ("Magic Powder", "마법 가루"), OwnGold),
        new(StoreNo.Draws, 1, ("Item Draw", "아이템 뽑기"), Dia), new(StoreNo.Draws, 2, ("Pet Draw", "펫 뽑기"), Dia),
        new(StoreNo.Draws, 6, ("Costume Draw", "코스튬 뽑기"), Dia), new(StoreNo.Draws, 7, ("Weapon Draw", "무기 뽑기"), Dia),
        new(StoreNo.Draws, 8, ("Armor Draw", "방어구 뽑기"), Dia), new(StoreNo.Draws, 9, ("Free Item", "무료 아이템"), Dia),
        new(StoreNo.Draws, 10, ("Free Pet", "무료 펫"), Dia),
    ];

    /// <summary>
    /// The place in the list plus one is the store's number, so the order must follow StoreNo.
    /// </summary>
    static readonly Words[] Stores = [("General Store", "잡화점"), ("Luxury Store", "고급 상점"), ("Exchange", "교환소"), ("Draws", "뽑기")];

    /// <summary>All that lies on the shelves, and which money pays for it.</summary>
    public static readonly (WPDProduct Product, int Money)[] Products =
    [
        .. from category in Categories
           from i in Enumerable.Range(0, category.Products.Length)
           let product = category.Products[i]
           select (new WPDProduct
           {
               productId = category.Store * 10_000 + category.Id * 100 + i + 1, storeId = category.Store, categoryId = category.Id, itemId = product.Item,
               isItemOwned = IsBound(category.Money), originalPrice = product.Price, price = product.Price, sortNo = i + 1,
               startTime = Season.Always.From, endTime = Season.Always.To,
           }, category.Money),
    ];

    /// <summary>
    /// Dia is the amount bought and Bonus the tradeable diamonds on top. The place plus one serves
    /// as product id, store product id, and number of name and picture, so new packs belong at the
    /// end. They must stay below 21, where the ids of packages begin.
    /// </summary>
    static readonly (int Dia, int Cents, int Bonus, int Ribbon)[] Packs =
        [(100, 99, 0, 0), (500, 499, 50, 0), (1_000, 999, 150, 1), (2_000, 1_999, 400, 0), (5_000, 4_999, 1_250, 2), (10_000, 9_999, 3_000, 3)];

    /// <summary>
    /// Carries only the extras: the bought amount itself stands in the store product that
    /// FillPurchases enters under the same id. The 500 pack adds 50 tradeable diamonds as bonus and
    /// 500 / 10 = 50 bound ones. The objects are built anew at each enumeration.
    /// </summary>
    public static IEnumerable<PDPurchaseProduct> DiamondPacks => Packs.Select((pack, i) => new PDPurchaseProduct
    {
        productId = i + 1, inAppProductId = i + 1, type = 1, nameKey = $"PURCHASE_NAME_{i + 1:0000}", imgFileName = $"img_commodity_{i + 1:00}",
        addUnOwnDia = pack.Bonus, addOwnDia = pack.Dia / 10, tagType = pack.Ribbon, sortNo = i + 1, startTime = Season.Dawn, endTime = Season.Dusk,
    });

    /// <summary>What bound money buys is bound, too.</summary>
    public static bool IsBound(int money) => money is OwnDia or OwnGold;

    /// <summary>Takes a price from exactly the purse that a shop's kind of money names.</summary>
    public static Deal Charge(this Deal deal, int money, long price) =>
        deal.Pay(money is Dia or OwnDia ? Currency.Dia : Currency.Gold, price, IsBound(money) ? Purse.Bound : Purse.Tradeable);

    /// <summary>Enters a product of the device's store, with its price in all stores. Ten cents bring a VIP point.</summary>
    /// <returns>its id. Those below 50 are the shops' own.</returns>
    public static int AddInAppProduct(WPDGameDatas data, int id, string key, int cents, int dia = 0)
    {
        // Prices end in 99, so one cent is added before dividing: 99 gives 10 VIP points and 1,999
        // gives 200, where plain division would give 9 and 199. The price is put together from
        // whole numbers, 1,999 becoming 19.99, so the culture's decimal sign has no part in it.
        var product = new WPDInAppProduct
        {
            inAppProductId = id, inAppProductKey = key, price = $"{cents / 100}.{cents % 100:00}", unOwnDia = dia, provisionVipPoint = (cents + 1) / 10,
        };
        // Appended at the end, where FillPurchases looks for it. Nothing checks for an id already
        // there, so entering one twice leaves two products.
        data.inAppProducts = [.. data.inAppProducts, product];
        // The price is written once for each store type from 1 to 5, with the same string.
        data.inAppProductPrices =
        [
            .. data.inAppProductPrices,
            .. Enumerable.Range(1, 5).Select(store => new WPDInAppProductPrice { inAppProductId = id, storeType = store, priceString = PriceString(product) }),
        ];
        return id;
    }

    public static string PriceString(WPDInAppProduct product) => $"${product.price}";

    /// <summary>
    /// Needs data whose in-app product arrays are already set, as the purchases extend them. The
    /// other lists assigned here are replaced.
    /// </summary>
    public static void Fill(WPDGameDatas data, Texts texts)
    {
        for (int i = 0; i < Stores.Length; i++) texts.Add("STORE_NAME", i + 1, Stores[i]);
        // Store 2 and category 3 give number 203. Describe builds its keys from the same sum, so
        // change both together; category ids must stay below 100 or they run into the next store.
        foreach (var category in Categories) texts.Add("STORECAT_NAME", category.Store * 100 + category.Id, category.Name);
        // The one description shared by the categories outside the draws; Describe names it by its
        // full key.
        texts.Add("STORECAT_DESC", 0, ("Today's goods.", "오늘의 상품입니다."));
        FillPurchases(data, texts);
        MarketCategories.Fill(data, texts);
        FillVip(data);
        data.moneyBuffs =
        [
            new()
            {
                buffId = MoneyBuffNo.ForGold, nameKey = texts.Add("MONEYBUFF_NAME", 1, ("Silver Blessing", "은빛 축복")), duration = 1800, moneyType = Gold,
                price = 10_000,
            },
            new()
            {
                buffId = MoneyBuffNo.ForDia, nameKey = texts.Add("MONEYBUFF_NAME", 2, ("Diamond Blessing", "금강 축복")), duration = 1800, moneyType = Dia,
                price = 20,
            },
        ];
        // Reads the buffs set just above, so it has to come after them. Both buffs raise the same
        // three attributes, by 1,000 times their id, so renumbering MoneyBuffNo changes their
        // strength.
        data.moneyBuffAttrs =
        [
            .. from buff in data.moneyBuffs
               from attribute in new[] { PhysicalOffenseAmp, MagicalOffenseAmp, HpAmp }
               select new WPDMoneyBuffAttr { buffId = buff.buffId, attrId = attribute, value = 1_000 * buff.buffId },
        ];
    }

    static void FillPurchases(WPDGameDatas data, Texts texts)
    {
        // Ids count from 1 as in DiamondPacks, which points to these products by the same number.
        foreach (var (id, pack) in Packs.Select((pack, i) => (i + 1, pack)))
        {
            // The product just added is the last of the array, so nothing may be added between
            // this call and the next line. That line grants as many bound diamonds again on a
            // first purchase: 500 for the 500 pack.
            AddInAppProduct(data, id, $"dia_{pack.Dia}", pack.Cents, pack.Dia);
            (data.inAppProducts[^1].isAvailableFirstPurchase, data.inAppProducts[^1].firstPurchaseOwnDia) = (true, pack.Dia);
            // The invariant culture keeps the comma in 10,000 whatever the machine's settings.
            string amount = FormattableString.Invariant($"{pack.Dia:#,##0}");
            texts.Add("PURCHASE_NAME", id, new Words($"{amount} Diamonds", $"다이아 {amount}개"));
        }
        CardProduct.Fill(data, texts);
        data.promotions = [new() { promotionId = 1, nameKey = texts.Add("PROMOTION_NAME", 1, ("Opening Celebration", "오픈 기념")) }];
        data.dailyBenefitProducts =
        [
            new()
            {
                productId = 1, nameKey = texts.Add("BENEFIT_NAME", 1, ("Two Good Weeks", "알찬 2주")),
                contentKey = texts.Add("BENEFIT_DESC", 1, ("A gift each day for fourteen days.", "14일 동안 매일 선물을 드립니다.")),
                rewardDurationDay = 14, paymentMoneyType = 2, price = 500, isDisplay = true, saleable = true,
            },
        ];
        // Days 7 and 14 bring a GearTicket, the others an OwnDiaPocket. The range must cover the
        // same 14 days as rewardDurationDay above, and the product id must match.
        data.dailyBenefitProductRewards = [.. Enumerable.Range(1, 14).Select(day => new WPDDailyBenefitProductReward
        {
            productId = 1, day = day, itemId = day % 7 == 0 ? Items.GearTicket : Items.OwnDiaPocket, itemCount = 1, itemOwned = true,
        })];
    }

    static void FillVip(WPDGameDatas data)
    {
        var levels = Enumerable.Range(1, 12).ToArray();
        data.vipLevels =
        [
            .. from level in levels
               select new WPDVipLevel
               {
                   // The points needed grow with the square: 20 for level 1, 80 for level 2, 2,880
                   // for level 12. Extra entries to tomb and trade ship use whole division, so
                   // levels 1 and 2 have none, level 3 has one and level 12 has four.
                   vipLevel = level, requiredTotalVipPoint = level * level * 20, rewardMagicPowder = 500 * level,
                   rewardStarEssence = 50 * level, teleportEnabled = level >= 1, remoteWarehouseEnabled = level >= 2,
                   remotePotionShopEnabled = level >= 2,
                   dailyQuestCompleteEnabled = level >= 3, fieldOfHonorWaitingTimeRemoved = level >= 3,
                   additionalEnchantSuccessRate = level * 50, resurrectionCount = level, additionalUseGoldCount = level,
                   additionalActivePoint = level,
                   fieldOfHonorBuyLimitCount = level, training2xExpEnabled = level >= 2, training4xExpEnabled = level >= 5,
                   additionalTombEnterCount = level / 3, additionalTradeShipEnterCount = level / 3,
                   additionalExchangeGoldCount = level, additionalExchangeOwnGoldCount = level,
                   additionalExchangeDiaCount = level, additionalExchangeOwnDiaCount = level,
                   vipBossDungeonEnabled = level >= 6, vipGoldDungeonEnabled = level >= 8,
               },
        ];
        // Values grow in a straight line with the level: level 12 has 2,400 MaxHp and 120 of each
        // offense.
        data.vipLevelBuffs =
        [
            .. from level in levels
               from buff in new[] { (MaxHp, 200), (PhysicalOffense, 10), (MagicalOffense, 10) }
               select new WPDVipLevelBuff { vipLevel = level, attrId = buff.Item1, value = buff.Item2 * level },
        ];
        int[] extras = [Items.RevivalStone, Items.ProtectionScroll, Items.GearTicket, Items.ShiningCrystal, Items.PetTicket, Items.BlessScroll + 2];
        // Three rewards a level. The second goes round the six extras: level 7 starts over with
        // RevivalStone, 9 of them. The third is a pet at levels 6 and 12, where level / 12 is 0
        // and then 1, giving pets 3003 and 3004; other levels get gold pockets.
        data.vipLevelRewards = [.. levels.SelectMany(level => new WPDVipLevelReward[]
        {
            new() { vipLevel = level, rewardNo = 1, type = GiftKind.Item, itemId = Items.OwnDiaPocket, count = level * 2 },
            new() { vipLevel = level, rewardNo = 2, type = GiftKind.Item, itemId = extras[(level - 1) % extras.Length], count = level + 2 },
            level % 6 == 0
                ? new() { vipLevel = level, rewardNo = 3, type = GiftKind.Other, count = 1, petId = 3003 + level / 12, petInstanceId = 3003 + level / 12 }
                : new() { vipLevel = level, rewardNo = 3, type = GiftKind.Item, itemId = Items.GoldPocket + 1, count = level },
        })];
    }

    /// <summary>The stores as a hero finds them.</summary>
    public static void Describe(WPDAccountHeroInfo snapshot)
    {
        snapshot.stores = [.. Stores.Select((_, i) => new WPDStore
        {
            storeId = i + 1, nameKey = $"STORE_NAME_{i + 1:0000}", defaultCategoryId = 1,
        })];
        // Draw categories take their descriptions and contents from Draws by category id; the rest
        // share one text for both. The category carries the kind of money, as the product rows
        // sent below do not.
        snapshot.storeCategories =
        [
            .. from category in Categories
               select new WPDStoreCategory
               {
                   storeId = category.Store, categoryId = category.Id,
                   nameKey = $"STORECAT_NAME_{category.Store * 100 + category.Id:0000}",
                   descriptionKey = category.Store == StoreNo.Draws ? LocalRealm.Draws.DescriptionKey(category.Id) : "STORECAT_DESC_0000",
                   contentKey = category.Store == StoreNo.Draws ? LocalRealm.Draws.PrizesKey(category.Id) : "STORECAT_DESC_0000",
                   paymentMoneyType = category.Money, sortNo = category.Id,
               },
        ];
        // Leaves out the money kept beside each product. The array is new, but its elements come
        // straight from the shared table.
        snapshot.products = [.. Products.Select(row => row.Product)];
    }
}
