/*
 * Defines the goods sold for real money and writes them into the game data. Listed holds the
 * level-up packages and the starter offer, while Packages and Flashes hold bundles of items. Fill
 * registers all three as in-app products with their names and then builds the tables of the
 * level-up packages from Steps. Products gives the Listed goods as purchase rows. IdOf ties them
 * together, since the ids in Products must be those that Fill registers.
 */
namespace Zererizoz.LocalRealm;

/// <summary>What the events sell for real money. Each thing has the id of its product in the device's store.</summary>
static class EventGoods
{
    /// <summary>The type of the starter offer. Types 3, 4 and 5 are the level-up packages.</summary>
    public const int Starter = 7;

    /// <summary>
    /// Goes into rewardDay of all three level-up events, so a change moves them together.
    /// </summary>
    public const int LadderDays = 30;

    public sealed record Bundle(int Id, Words Name, int Cents, int UsualCents, int Limit, params Stack[] Content)
    {
        /// <summary>
        /// Four digits with leading zeros, so bundle 81 has PURCHASE_NAME_0081. Products spells its
        /// keys the same way.
        /// </summary>
        public string NameKey => $"PURCHASE_NAME_{Id:0000}";
        public string Picture => $"offer_{Id}";
        /// <summary>
        /// Splits cents without floating point: 1,999 becomes "19.99". The 00 format keeps a
        /// leading zero, so 1,905 would be "19.05" and not "19.5".
        /// </summary>
        public string UsualPrice => Shops.PriceString(new() { price = $"{UsualCents / 100}.{UsualCents % 100:00}" });
    }

    /// <summary>The event's packages, whose limits are for a month.</summary>
    public static readonly Bundle[] Packages =
    [
        new(81, ("Traveller's Pack", "여행자의 꾸러미"), 299, 599, Limit: 3, new(Items.MediumPotion, 200), new(Items.ExpTicket, 5), new(Items.RevivalStone, 5)),
        new(82, ("Smith's Pack", "대장장이의 꾸러미"), 999, 1_999, Limit: 2, new(Items.ShiningCrystal, 20), new(Items.ProtectionScroll, 20),
            new(Items.Orichalcum, 50), new(Items.GoldBar, 5)),
        new(83, ("Collector's Pack", "수집가의 꾸러미"), 1_999, 3_499, Limit: 1, new(Items.GearTicket, 20), new(Items.PetTicket, 20),
            new(Items.CostumeTicket + 2, 1)),
    ];

    /// <summary>The flash sales take turns, a day each.</summary>
    public static readonly Bundle[] Flashes =
    [
        new(86, ("Shooting Star", "별똥별 꾸러미"), 199, 699, Limit: 2, new(Items.StarEssence, 10), new(Items.GearTicket, 3), new(Items.OwnDiaPocket, 2)),
        new(87, ("Thunderclap", "천둥 꾸러미"), 499, 1_499, Limit: 2, new(Items.PetTicket, 5), new(Items.Heart, 30), new(Items.Crystal, 20),
            new(Items.GoldBar, 3), new(Items.ExpTicket, 3)),
    ];

    /// <summary>
    /// Only the starter offer has a BoundDia, which Products passes on as addOwnDia. The types must
    /// stay apart, for IdOf makes the ids from them.
    /// </summary>
    static readonly (int Type, Words Name, int Cents, int BoundDia)[] Listed =
    [
        (3, ("Level-up Package", "레벨업 패키지"), 999, 0), (4, ("Veteran's Package", "베테랑 패키지"), 1_499, 0),
        (5, ("Legend's Package", "전설 패키지"), 1_999, 0), (Starter, ("Starter Offer", "스타터 패키지"), 499, 500),
    ];

    /// <summary>
    /// Runs anew for each enumeration, so a caller that changes a row must keep the list it got.
    /// One id serves as product, store product and sort number.
    /// </summary>
    public static IEnumerable<PDPurchaseProduct> Products =>
        from product in Listed
        let id = IdOf(product.Type)
        select new PDPurchaseProduct
        {
            productId = id, inAppProductId = id, type = product.Type, nameKey = $"PURCHASE_NAME_{id:0000}", imgFileName = $"offer_{id}",
            addOwnDia = product.BoundDia, sortNo = id, startTime = Season.Dawn, endTime = Season.Dusk,
        };

    /// <summary>
    /// Types 3 to 7 become ids 73 to 77. Bundles have fixed ids from 81 up in the same number
    /// space, so a type of 11 would clash with the Traveller's Pack.
    /// </summary>
    static int IdOf(int type) => 70 + type;

    /// <summary>The steps of a level-up package. The first is there at once.</summary>
    public static IEnumerable<WPDLevelUpPackageEvent2Entry> Steps(int type) => Enumerable.Range(1, 8).Select(step => new WPDLevelUpPackageEvent2Entry
    {
        entryId = step, requiredHeroLevel = Math.Max(1, (step - 1) * (type - 2) * 10), moneyType = type == 4 ? 2 : 1, amount = (type == 5 ? 150 : 75) * step,
        itemId = type == 4 ? Items.GearTicket : 0, itemCount = type == 4 ? step : 0,
    });

    public static void Fill(WPDGameDatas data, Texts texts)
    {
        // Both sources are brought to the same (id, name, cents) shape, so one loop registers
        // every product. The name is added twice: under its PURCHASE_NAME key and under the
        // picture's name.
        foreach (var (id, name, cents) in Listed.Select(product => (IdOf(product.Type), product.Name, product.Cents))
                     .Concat(Packages.Concat(Flashes).Select(bundle => (bundle.Id, bundle.Name, bundle.Cents))))
        {
            texts.Add("PURCHASE_NAME", Shops.AddInAppProduct(data, id, $"offer_{id}", cents), name);
            texts.Add($"offer_{id}", name);
        }
        var (from, to) = Season.Always;
        data.levelUpPackageEvent = new() { startTime = from, endTime = to, rewardDay = LadderDays };
        data.levelUpPackageEvent2 = new() { startTime = from, endTime = to, rewardDay = LadderDays };
        data.levelUpPackageEvent3 = new() { startTime = from, endTime = to, rewardDay = LadderDays };
        // This row type and the one for type 5 are filled without item fields. An item given to
        // those types in Steps would be dropped here.
        data.levelUpPackageEventEntries = [.. Steps(3).Select(step => new WPDLevelUpPackageEventEntry
        {
            entryId = step.entryId, requiredHeroLevel = step.requiredHeroLevel, moneyType = step.moneyType, amount = step.amount,
        })];
        data.levelUpPackageEvent2Entries = [.. Steps(4)];
        data.levelUpPackageEvent3Entries = [.. Steps(5).Select(step => new WPDLevelUpPackageEvent3Entry
        {
            entryId = step.entryId, requiredHeroLevel = step.requiredHeroLevel, moneyType = step.moneyType, amount = step.amount,
        })];
    }
}
