/*
 * Lists the weekly sales of two shops and the packages for a day, week or month, with prices and
 * limits. A package is paid either with the game's money or, when its Money is Cents, through the
 * device's store. Fill enters the names of periods and packages as texts and passes the
 * store-bought packages to Shops.AddInAppProduct, which appends them to the game data. The sales
 * and the contents of packages are not written there by Fill; they are read from the tables
 * themselves.
 */
namespace Zererizoz.LocalRealm;

/// <summary>What the shops offer for a time or a few times: their weekly sales, and the packages.</summary>
static class Sales
{
    /// <param name="Stock">for all heroes together; 0 for no end.</param>
    /// <param name="Limit">for each hero; 0 for none.</param>
    public sealed record Bargain(int Id, int ItemId, int Count, int Usual, int Price, int Stock, int Limit);

    /// <summary>
    /// Money holds for all goods of the sale, so a bargain in another currency needs a Sale of its
    /// own.
    /// </summary>
    public sealed record Sale(int StoreId, int Money, string Banner, Bargain[] Goods);

    /// <summary>
    /// Usual is written by hand and not worked out from the shelves: 20 Orichalcum at 500 in Shops
    /// make the 10,000 given here, and 5 GearTicket at 60 make 300. When a shelf price changes,
    /// carry it over, or the discount shown no longer fits. The ids are in hundreds by shop and
    /// must not repeat.
    /// </summary>
    public static readonly Sale[] Weekly =
    [
        new(StoreNo.Variety, StorePayment.Gold, "web_variety_sale",
        [
            new(101, Items.MediumPotion, 50, 10_000, 8_000, Stock: 0, Limit: 5), new(102, Items.Orichalcum, 20, 10_000, 6_000, Stock: 40, Limit: 3),
            new(103, Items.WaterOfLife, 10, 10_000, 7_500, Stock: 30, Limit: 3), new(104, Items.Crystal, 5, 30_000, 18_000, Stock: 20, Limit: 2),
            new(105, Items.Moonstone, 3, 24_000, 15_000, Stock: 12, Limit: 0), new(106, Items.RevivalStone, 3, 18_000, 9_000, Stock: 20, Limit: 1),
        ]),
        new(StoreNo.Luxury, StorePayment.Dia, "banner_luxury_sale",
        [
            new(201, Items.GearTicket, 5, 300, 200, Stock: 50, Limit: 3), new(202, Items.PetTicket, 5, 300, 200, Stock: 50, Limit: 3),
            new(203, Items.ProtectionScroll, 10, 150, 90, Stock: 0, Limit: 5), new(204, Items.ShiningCrystal, 10, 500, 350, Stock: 30, Limit: 2),
            new(205, Items.BlessScroll + 1, 3, 240, 150, Stock: 8, Limit: 0), new(206, Items.GearChest + 14, 1, 900, 450, Stock: 5, Limit: 1),
        ]),
    ];

    /// <param name="Money">as the shops number it; <see cref="Cents"/> for the device's store.</param>
    public sealed record Package(int Id, PackagePeriod Period, Words Name, int Money, int Price, int Limit, params Stack[] Content)
    {
        /// <summary>A festive package is sold from the first of a month to its end.</summary>
        public bool IsFestive { get; init; }

        /// <summary>
        /// The only test that parts the two ways of paying. It also decides whether Price means
        /// cents or an amount of the game's money.
        /// </summary>
        public bool IsSoldInStore => Money == Cents;
        /// <summary>
        /// Moves the id past those of the diamond packs, which take 1 to 6: package 4 becomes
        /// product 24 and package 12 becomes 32. Ids must stay below 30 to keep the result under
        /// 50, the range left to the shops. 0 means there is no such product.
        /// </summary>
        public int InAppProductId => IsSoldInStore ? 20 + Id : 0;
        public string NameKey => $"PACKAGE_NAME_{Id:0000}";
    }

    /// <summary>
    /// Shares the field Money with the StorePayment numbers, so it must differ from all of them;
    /// otherwise a package for gold or diamonds would be entered in the device's store.
    /// </summary>
    const int Cents = 0;

    /// <summary>
    /// Ids make the text keys, the product ids and the store keys, so an entry can move within the
    /// list but should keep its id. A price of 0 in the game's money, as in package 1, is a free
    /// gift bounded by its limit. Prices of Cents packages are whole cents: 499 is shown as $4.99.
    /// </summary>
    public static readonly Package[] Packages =
    [
        new(1, PackagePeriod.Day, ("Morning Gift", "아침 선물"), StorePayment.OwnGold, 0, Limit: 1, new(Items.SmallPotion, 20), new(Items.GoldPocket, 1), new(Items.VipToken, 1)),
        new(2, PackagePeriod.Day, ("Hunter's Lunch", "사냥꾼의 도시락"), StorePayment.OwnGold, 30_000, Limit: 3, new(Items.MediumPotion, 100), new(Items.ExpTicket, 1)),
        new(3, PackagePeriod.Day, ("Smith's Share", "대장장이의 몫"), StorePayment.OwnDia, 40, Limit: 2, new(Items.Orichalcum, 20), new(Items.ProtectionScroll, 3)),
        new(4, PackagePeriod.Day, ("Daily Luck", "오늘의 행운"), Cents, 99, Limit: 1, new(Items.GearTicket, 2), new(Items.OwnDiaPocket, 1)),
        new(5, PackagePeriod.Week, ("Caravan Crate", "대상의 상자"), StorePayment.Gold, 200_000, Limit: 2, new(Items.Crystal, 20), new(Items.Moonstone, 10),
            new(Items.WaterOfLife, 20)),
        new(6, PackagePeriod.Week, ("Stargazer's Kit", "별지기의 꾸러미"), StorePayment.Dia, 300, Limit: 2, new(Items.StarEssence, 15), new(Items.MagicPowder, 5)),
        new(7, PackagePeriod.Week, ("Pet Lover's Basket", "펫 사랑 바구니"), StorePayment.OwnDia, 250, Limit: 1, new(Items.PetTicket, 3), new(Items.Heart, 30),
            new(Items.BeadPowder, 3)),
        new(8, PackagePeriod.Week, ("Adventurer's Week", "모험가의 한 주"), Cents, 499, Limit: 2, new(Items.GearTicket, 7), new(Items.ExpTicket, 7),
            new(Items.RevivalStone, 7)),
        new(9, PackagePeriod.Month, ("Lantern Festival Box", "등불 축제 상자"), StorePayment.Dia, 800, Limit: 1, new(Items.CostumeTicket + 1, 1), new(Items.CostumeThread, 100),
            new(Items.PetTicket, 3)) { IsFestive = true },
        new(10, PackagePeriod.Month, ("Master's Chest", "장인의 보물함"), StorePayment.Dia, 1_500, Limit: 3, new(Items.ShiningOrichalcum, 20), new(Items.BlessScroll + 2, 5),
            new(Items.ProtectionScroll, 30)),
        new(11, PackagePeriod.Month, ("Champion's Arsenal", "용사의 무기고"), Cents, 1_999, Limit: 1, new(Items.GearChest + 14, 1), new(Items.GearChest + 24, 2),
            new(Items.GearChest + 34, 1), new(Items.ShiningCrystal, 20)),
        new(12, PackagePeriod.Month, ("Royal Treasury", "왕실의 보고"), Cents, 4_999, Limit: 1, new(Items.GearChest + 15, 1), new(Items.GearTicket, 30),
            new(Items.PetTicket, 30),
            new(Items.GoldBar, 20), new(Items.OwnDiaPocket, 20)) { IsFestive = true },
    ];

    /// <summary>
    /// Uses the number of the enum value, padded to four digits, so renumbering PackagePeriod
    /// changes the keys.
    /// </summary>
    public static string NameKey(PackagePeriod period) => $"PACKAGECAT_NAME_{(int)period:0000}";

    public static void Fill(WPDGameDatas data, Texts texts)
    {
        texts.Add(NameKey(PackagePeriod.Day), ("Daily", "일일"));
        texts.Add(NameKey(PackagePeriod.Week), ("Weekly", "주간"));
        texts.Add(NameKey(PackagePeriod.Month), ("Monthly", "월간"));
        foreach (var package in Packages)
        {
            texts.Add(package.NameKey, package.Name);
            // The arrays for products and prices in data must exist already, since they are
            // extended and not created. Package 4 goes in as product 24 with the key package_4, at
            // 99 cents.
            if (package.IsSoldInStore) Shops.AddInAppProduct(data, package.InAppProductId, $"package_{package.Id}", package.Price);
        }
    }
}
