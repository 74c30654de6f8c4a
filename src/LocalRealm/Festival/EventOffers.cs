/*
 * Sells the events' goods through the device's store and hands out the rewards that follow from a
 * purchase. Offers tells the store who may buy what and what a purchase grants: starter and
 * level-up products go through Grant, monthly packages and daily flash sales through Limited. A
 * level-up package opens a Ladder in the hero's saved EventPurchases, and Climb pays its steps one
 * by one until it ends. The first-charge reward needs any completed purchase and is paid once. The
 * Describe methods report the same state to the client on entry and after each purchase.
 */
namespace Zererizoz.LocalRealm;

[Saved("EventPurchases")]
sealed class EventPurchases
{
    public sealed record Ladder(DateTimeOffset End, List<int> Claimed);

    /// <summary>The level-up packages that he has bought, by their product's type.</summary>
    public Dictionary<int, Ladder> Ladders { get; init; } = [];

    /// <summary>
    /// Set by RewardFirstCharge once the items have been handed over, and read to refuse a second
    /// claim.
    /// </summary>
    public bool HasFirstChargeReward { get; set; }
}

/// <summary>What the events sell in the device's store, and what it pays afterwards.</summary>
sealed class EventOffers : Festivity
{
    /// <summary>
    /// Together with a bundle's id these are the keys of the hero's tallies. Limited writes under
    /// them, while List and the entry's Describe read them, so all must use the same name.
    /// </summary>
    const string Packages = "EventPackages", Flashes = "FlashSales";

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<PackageProductListCommandBody, PackageProductListResponseBody>(List);
        commands.Play<FirstChargeEventRewardReceiveCommandBody, FirstChargeEventRewardReceiveResponseBody>(RewardFirstCharge);
        // The numbers 3, 4 and 5 in these handlers are the product types under which Grant stores
        // the ladders. This reply has no field for slots, so the changes are dropped.
        commands.Play<LevelUpPackageEventRewardReceiveCommandBody, LevelUpPackageEventRewardReceiveResponseBody>((player, command) =>
            Climb(player, 3, command.entryId, out _) is { } refusal ? refusal
                : new LevelUpPackageEventRewardReceiveResponseBody { dia = player.Hero.Self.dia, ownDia = player.Hero.Self.ownDia });
        commands.Play<LevelUpPackageEvent2RewardReceiveCommandBody, LevelUpPackageEvent2RewardReceiveResponseBody>((player, command) =>
            Climb(player, 4, command.entryId, out var changes) is { } refusal ? refusal : new LevelUpPackageEvent2RewardReceiveResponseBody
            {
                dia = player.Hero.Self.dia, ownDia = player.Hero.Self.ownDia, changedInventorySlots = changes,
            });
        commands.Play<LevelUpPackageEvent3RewardReceiveCommandBody, LevelUpPackageEvent3RewardReceiveResponseBody>((player, command) =>
            Climb(player, 5, command.entryId, out _) is { } refusal ? refusal
                : new LevelUpPackageEvent3RewardReceiveResponseBody { dia = player.Hero.Self.dia, ownDia = player.Hero.Self.ownDia });
    }

    /// <summary>
    /// A product can be bought once by each hero, as his purchase log is asked. Packages are
    /// limited by the month and flash sales by the day. All flash sales are listed, but only
    /// today's is marked as on sale.
    /// </summary>
    public override IEnumerable<Offer> Offers() =>
    [
        .. EventGoods.Products.Select(product => new Offer(product)
        {
            IsFor = hero => !hero.Of<PurchaseLog>().Counts.ContainsKey(product.productId),
            Grant = (hero, _) => Grant(hero, product.type),
        }),
        .. EventGoods.Packages.Select(bundle => Limited(ProductKind.Package, bundle, Packages, Realm.ThisMonth)),
        .. EventGoods.Flashes.Select(sale => Limited(ProductKind.Flash, sale, Flashes, Realm.Today) with { IsOnSale = sale == TodaysFlash }),
    ];

    /// <summary>
    /// The tally is fetched anew on each check and each grant, so the limit follows the current
    /// month or day. With a limit of 2, counts of 0 and 1 may buy and 2 may not.
    /// </summary>
    Offer Limited(int kind, EventGoods.Bundle bundle, string name, Func<Hero, Tally> counts) => new(kind, bundle.Id, bundle.Id)
    {
        IsFor = hero => counts(hero)[name, bundle.Id] < bundle.Limit,
        Grant = (hero, _) =>
        {
            // Counted when the goods are granted, not when the offer is checked, so an abandoned
            // purchase uses up nothing. The content goes by mail and needs no room in the bag.
            counts(hero)[name, bundle.Id]++;
            Mail.Post(Realm, hero, new("MAIL_NAME_PACKAGE", "MAIL_DESC_PACKAGE") { Values = [bundle.NameKey], Items = bundle.Content });
        },
    };

    void Grant(Hero hero, int type)
    {
        // The starter product opens all slots of the bag at once. Every other type begins a ladder
        // that ends LadderDays from now, with no step claimed.
        if (type == EventGoods.Starter) (hero.Self.inventorySlotCount, hero.Self.inventoryExtendLoginDuration) = (Rules.inventorySlotMaxCount, 0);
        else hero.Of<EventPurchases>().Ladders[type] = new(Realm.Now.AddDays(EventGoods.LadderDays), []);
    }

    /// <summary>
    /// Packages that are used up stay in the list, and the client gets count and limit to tell.
    /// Items are sent apart and joined by the bundle's id. A package without a row in the store's
    /// products makes this throw.
    /// </summary>
    Reply<PackageProductListResponseBody> List(Player player, PackageProductListCommandBody command) => new PackageProductListResponseBody
    {
        packageProducts =
        [
            .. from bundle in EventGoods.Packages
               let inStore = Tables.inAppProducts.First(row => row.inAppProductId == bundle.Id)
               select new PDPackageProduct
               {
                   productId = bundle.Id, inAppProductId = bundle.Id, imageName = bundle.Picture, buyLimitCount = bundle.Limit,
                   inAppProductKey = inStore.inAppProductKey, priceString = Shops.PriceString(inStore), originalPriceString = bundle.UsualPrice,
                   buyCount = Realm.ThisMonth(player.Hero)[Packages, bundle.Id],
               },
        ],
        packageProductItems =
        [
            .. from bundle in EventGoods.Packages
               from stack in bundle.Content
               select new PDPackageProductItem { id = bundle.Id, itemId = stack.ItemId, count = stack.Count, owned = stack.IsBound },
        ],
    };

    // --- The flash sale, which lasts until midnight ---

    EventGoods.Bundle TodaysFlash => EventGoods.Flashes[Realm.Now.DayOfYear % EventGoods.Flashes.Length];

    /// <summary>
    /// The time left runs to midnight: at 22:00 it is 7200 seconds. The usual price is the same for
    /// all five store types.
    /// </summary>
    PDFlashProduct Describe(EventGoods.Bundle sale) => new()
    {
        productId = sale.Id, inAppProductId = sale.Id, buyLimitCount = sale.Limit, nameKey = sale.NameKey, contentKey = "A44_TXT_009",
        imgFileName = sale.Picture, remainingTime = (float)(TimeSpan.FromDays(1) - Realm.Now.TimeOfDay).TotalSeconds,
        originalPrices = [.. Enumerable.Range(1, 5).Select(store => new PDOriginalPrice
        {
            productId = sale.Id, storeType = store, originalPrice = sale.UsualPrice,
        })],
        items = [.. sale.Content.Select(stack => new PDFlashProductItem
        {
            productId = sale.Id, itemId = stack.ItemId, count = stack.Count, owned = stack.IsBound,
        })],
    };

    public override void OnMidnight(Player player)
    {
        // The day has changed by now, so TodaysFlash gives the new sale. The day of the year picks
        // it by remainder: with 4 sales, day 101 gives index 1 and day 102 index 2.
        if (Realm.PromotesTo(player.Hero)) player.Send(new SEBOnSaleFlashProductChangeEventBody { product = Describe(TodaysFlash) });
    }

    // --- Rewards ---

    Reply<FirstChargeEventRewardReceiveResponseBody> RewardFirstCharge(Player player, FirstChargeEventRewardReceiveCommandBody command)
    {
        const int Trading = 102, NotCharged = 104, Had = 105, BagIsFull = 106, PetBagIsFull = 107;
        // Splits the rewards in two: true holds the items, false the pets. A key without rows
        // gives an empty sequence.
        var (hero, rewards) = (player.Hero, Tables.firstChargeEventRewards.ToLookup(row => row.type == GiftKind.Item));
        if (Realm.IsTrading(player)) return Trading;
        if (!HasCharged(hero)) return NotCharged;
        if (hero.Of<EventPurchases>().HasFirstChargeReward) return Had;
        // Room for the pets is checked before the items are dealt, because the pets are taken in
        // last, when a refusal would come too late.
        if (hero.RoomForPets < rewards[false].Count()) return PetBagIsFull;
        var deal = new Deal(hero).Give(rewards[true].Select(row => new Stack(row.itemId, row.itemCount)));
        // Close gives null on success. The reward is marked as had only after that, so a hero with
        // a full bag can make room and try again.
        if (deal.Close() != null) return BagIsFull;
        hero.Of<EventPurchases>().HasFirstChargeReward = true;
        return new FirstChargeEventRewardReceiveResponseBody
        {
            changedInventorySlots = deal.Changes, pets = [.. rewards[false].Select(row => hero.TakeInPet(row.petId))],
        };
    }

    static bool HasCharged(Hero hero) => hero.Of<PurchaseLog>().Completed > 0;

    /// <summary>Pays a step of a level-up package. An item that the bag has no room for comes by mail.</summary>
    /// <returns>the return code of a refusal.</returns>
    int? Climb(Player player, int type, int entryId, out PDInventorySlot[] changes)
    {
        const int NotRunning = 102, NotReached = 103, Had = 104;
        var (hero, ladder) = (player.Hero, player.Hero.Of<EventPurchases>().Ladders.GetValueOrDefault(type));
        // Stays empty for a step without an item and for an item sent by mail.
        changes = [];
        if (ladder == null || ladder.End <= Realm.Now) return NotRunning;
        // An unknown entry and a level that is too low get the same code.
        if (EventGoods.Steps(type).FirstOrDefault(row => row.entryId == entryId) is not { } step || hero.TotalLevel < step.requiredHeroLevel) return NotReached;
        // Closing the deal pays the dia, so the test for a claimed step must come first and stop
        // the condition there. A deal that fails is answered with the same code.
        if (ladder.Claimed.Contains(entryId) || new Deal(hero).Give(Currency.Dia, step.amount, isBound: step.moneyType != 1).Close() != null) return Had;
        // Marked as soon as the dia is paid. Nothing below refuses any more, so a step can't end
        // up paid but unclaimed.
        ladder.Claimed.Add(entryId);
        if (step.itemId == 0) return null;
        var gift = new Deal(hero).Give(step.itemId, step.itemCount);
        // A full bag is no refusal here: the item is posted, and the caller gets null as for any
        // success.
        if (gift.Close() == null) changes = gift.Changes;
        else Post(hero, "EVENT", [new(step.itemId, step.itemCount)]);
        return null;
    }

    /// <summary>
    /// A package that was not bought has 0 seconds left.
    /// </summary>
    float SecondsLeft(Hero hero, int type) =>
        hero.Of<EventPurchases>().Ladders.TryGetValue(type, out var ladder) ? Realm.SecondsUntil(ladder.End) : 0;

    public override void Describe(Hero hero, PurchaseProductCompleteResponseBody receipt)
    {
        receipt.firstChargeEventAccomplished = HasCharged(hero);
        (receipt.levelUpPackageRemainingTime, receipt.levelUpPackage2RemainingTime, receipt.levelUpPackage3RemainingTime) =
            (SecondsLeft(hero, 3), SecondsLeft(hero, 4), SecondsLeft(hero, 5));
    }

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var (hero, bought) = (player.Hero, player.Hero.Of<EventPurchases>());
        (entry.firstChargeEventAccomplished, entry.firstChargeEventRewardReceived) = (HasCharged(hero), bought.HasFirstChargeReward);
        (entry.levelUpPackageRemainingTime, entry.levelUpPackageEventEntryLogs) = Ladder(3);
        (entry.levelUpPackage2RemainingTime, entry.levelUpPackageEvent2EntryLogs) = Ladder(4);
        (entry.levelUpPackage3RemainingTime, entry.levelUpPackageEvent3EntryLogs) = Ladder(5);
        // Without promotion the flash fields are left unset. A ladder that was not bought gives an
        // empty list of claimed steps, not null.
        if (Realm.PromotesTo(hero)) (entry.flashProduct, entry.flashProductBuyCount) = (Describe(TodaysFlash), Realm.Today(hero)[Flashes, TodaysFlash.Id]);

        (float, int[]) Ladder(int type) => (SecondsLeft(hero, type), [.. bought.Ladders.GetValueOrDefault(type)?.Claimed ?? []]);
    }
}
