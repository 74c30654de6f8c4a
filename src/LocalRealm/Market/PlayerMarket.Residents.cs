namespace Zererizoz.LocalRealm;

// Residents ask more than a thing is worth and pay no more than that, so nothing that is bought of them can be sold to them at a profit.
// What is drawn is worth less than half of what the draw costs, since an event may give half of it back.
// They act when somebody looks at the market.
sealed partial class PlayerMarket
{
    const int GoldPerDia = Yields.GoldPerDia;
    internal const int LeastMarkup = 110, MostMarkup = 140; // the markups in per cent
    const int GearStallsPerKind = 4, PetStalls = 22, GoldStalls = 22;

    internal static readonly TimeSpan RestocksEvery = TimeSpan.FromMinutes(5);
    static readonly TimeSpan BuysAfter = TimeSpan.FromSeconds(45), StaysOnOffer = TimeSpan.FromDays(1);

    internal static readonly int[] Wares =
    [
        Items.MediumPotion, Items.LargePotion, Items.Orichalcum, Items.Moonstone, Items.ElementStone + 1, Items.ElementStone + 3,
        Items.Crystal, Items.WaterOfLife, Items.RevivalStone, Items.Essence + 1, Items.Essence + 2, Items.Essence + 3,
    ];

    static long PriceInGold(Listing listing) => listing.Price * (listing.Payment == (int)WealthType.Dia ? GoldPerDia : 1);

    /// <summary>In gold, as in a trade by hand.</summary>
    internal static long WorthOf(GameData data, Listing listing) => listing.Kind switch
    {
        ProductType.Gear => WorthOfGear(data, listing.Gear),
        ProductType.Item => 2L * listing.ItemKind(data).sellingPrice * listing.Count,
        ProductType.Pet => 5_000L * listing.PetKind(data).phaseId * listing.PetKind(data).phaseId,
        _ => listing.Count,
    };

    internal static long WorthOfGear(GameData data, PDAccountHeroGearEx gear) => 100L * data.Gear(gear.gearId).tier * gear.grade * gear.grade;

    Hero Resident(int number) => Realm.World.Residents[number % Realm.World.Residents.Count].Hero;

    void LetResidentsBuy()
    {
        var bargains = Listings.FindAll(listing =>
            listing is { Stall: null, IsSold: false } && listing.ListedAt + BuysAfter <= Realm.Now && PriceInGold(listing) <= WorthOf(Data, listing));
        foreach (var listing in bargains) Sell(listing, Resident(Listings.IndexOf(listing) + listing.ListedAt.Second), listing.ListedAt + BuysAfter);
    }

    /// <summary>Every stall keeps to its kind of goods and its currency, so that no category is ever empty for long.</summary>
    void Restock()
    {
        var hall = Realm.Of<MarketHall>();
        if (Realm.Now < hall.NextRestock) return;
        hall.NextRestock = Realm.In(RestocksEvery);
        Listings.RemoveAll(listing => listing.Stall != null && listing.ListedAt + StaysOnOffer <= Realm.Now);

        foreach (var (stall, listing) in FreshGoods(Luck).Index())
        {
            if (Listings.Exists(other => other.Stall == stall)) continue;
            long asked = WorthOf(Data, listing) * Luck.Next(LeastMarkup, MostMarkup + 1) / 100;
            bool isForDia = listing.Kind == ProductType.Gold || stall % 2 == 0;
            listing.Stall = stall;
            Offer(listing, Resident(stall), (int)(isForDia ? WealthType.Dia : WealthType.Gold),
                isForDia ? Math.Max(asked / GoldPerDia + 1, LeastPrice) : asked);
        }
    }

    IEnumerable<Listing> FreshGoods(Random luck)
    {
        foreach (var kind in Gears.Kinds)
        {
            var rows = Array.FindAll(Data.Tables.gears, row => row.gearType == kind.Type && !row.isUltimateGear);
            foreach (var row in luck.GetItems(rows, GearStallsPerKind))
                yield return new() { Kind = ProductType.Gear, Gear = NewGear.Find(Data, row.gearId, luck.Next(1, Gears.Grades), luck) };
        }
        foreach (int itemId in Wares.SelectMany(id => Enumerable.Repeat(id, 2)))
            yield return new() { Kind = ProductType.Item, ItemId = itemId, Count = 5 * luck.Next(2, 13) };
        for (int i = 0; i < PetStalls; i++)
        {
            var pet = NewPets.Roll(Pets.Draw(luck), luck);
            pet.owned = false;
            yield return new() { Kind = ProductType.Pet, Pet = pet };
        }
        for (int i = 0; i < GoldStalls; i++) yield return new() { Kind = ProductType.Gold, Count = 10_000 * luck.Next(1, 51) };
    }
}
