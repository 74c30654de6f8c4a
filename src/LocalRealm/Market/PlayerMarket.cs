namespace Zererizoz.LocalRealm;

/// <summary>Heroes list goods, buy them, take them back and collect what they have fetched. Only tradeable goods and money count.</summary>
sealed partial class PlayerMarket : Feature
{
    const int NotNow = 101, Gone = 101, NoRoomToCancel = 102, CannotBuy = 103, RentalEnded = 107;
    const int ListsGold = 1, ListsSlot = 2, ListsPet = 3;
    const long LeastPrice = 2;

    GameData Data => Realm.Data;
    List<Listing> Listings => Realm.Of<MarketHall>().Listings;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<SearchMarketProductsCommandBody, SearchMarketProductsResponseBody>(Search);
        commands.Play<AddMarketProductCommandBody, AddMarketProductResponseBody>(List);
        commands.Play<BuyMarketProductCommandBody, BuyMarketProductResponseBody>(Buy);
        commands.Play<CancelMarketProductCommandBody, CancelMarketProductResponseBody>(Cancel);
        commands.Play<ReceivedMarketProductCommandBody, ReceivedMarketProductResponseBody>(Collect);
        commands.Play<GearDetailMarketProductCommandBody, GearDetailMarketProductResponseBody>((player, command) =>
            OnOffer(player, command.productId)?.Gear is { } gear ? new GearDetailMarketProductResponseBody { accountHeroGearEx = gear } : Gone);
        commands.Play<PetDetailMarketProductCommandBody, PetDetailMarketProductResponseBody>((player, command) =>
            OnOffer(player, command.productId)?.Pet is { } pet ? new PetDetailMarketProductResponseBody { accountHeroPetEx = pet } : Gone);
        commands.Play<MarketProductCommandBody, MarketProductResponseBody>((player, command) =>
            Own(player.Hero, command.productId) is { } listing ? new MarketProductResponseBody { marketProductItem = listing.ForSeller(Data) } : Gone);
        commands.Play<MarketProductsCommandBody, MarketProductsResponseBody>((player, _) =>
        {
            LetResidentsBuy();
            return new MarketProductsResponseBody { marketProductItems = [.. BoardOf(player.Hero).Select(listing => listing.ForSeller(Data))] };
        });
        commands.Play<MarketProductLogsCommandBody, MarketProductLogsResponseBody>((player, _) =>
        {
            LetResidentsBuy();
            return new MarketProductLogsResponseBody { marketProductLogItems = [.. player.Hero.Of<MarketLog>().Entries] };
        });
    }

    List<Listing> BoardOf(Hero hero) => Listings.FindAll(listing => listing.SellerId == hero.Id);
    Listing Own(Hero hero, Guid id) => BoardOf(hero).Find(listing => listing.Id == id);
    Listing OnOffer(Player player, Guid id) => Listings.Find(listing => listing.Id == id && IsOfferedTo(player.Hero, listing));

    /// <summary>Players buy of those on their own server: see <see cref="Roster.AreOnOneServer"/>.</summary>
    static bool IsOfferedTo(Hero hero, Listing listing) => !listing.IsSold && (listing.Stall != null || listing.ServerId == hero.ServerId);

    /// <summary>Older saves don't tell where something was listed.</summary>
    public override void Open()
    {
        foreach (var listing in Listings.Where(listing => listing.ServerId == 0))
            listing.ServerId = Realm.FindHero(listing.SellerId)?.ServerId ?? GameServers.ForBeginners;
    }

    bool MayTrade(Hero hero, int level) => hero.TotalLevel >= level && (hero.ContinentId == 0 || hero.TotalLevel >= Rules.remoteMarketAvailableLevel);

    // --- Selling ---

    Reply<AddMarketProductResponseBody> List(Player player, AddMarketProductCommandBody command)
    {
        var (hero, bag) = (player.Hero, new Bag(player.Hero));
        if (command.type == ListsSlot && bag.IsLocked(command.isExtraSlot)) return RentalEnded;
        if (command is not { price: >= LeastPrice and <= Limits.Money, paymentMoneyType: (int)WealthType.Dia or (int)WealthType.Gold }) return NotNow;
        if (!MayTrade(hero, Rules.marketRegistLimitLevel) || BoardOf(hero).Count >= Rules.marketRegistLimitCount) return NotNow;
        var listing = command.type switch
        {
            ListsGold when command.paymentMoneyType == (int)WealthType.Dia => TakeGold(hero, command.unOwnGold),
            ListsSlot => TakeFromSlot(hero, bag, bag[command.InventorySlotNo, command.isExtraSlot], command.cm_Count),
            ListsPet => TakePet(hero, command.accountHeroPetId),
            _ => null,
        };
        if (listing == null) return NotNow;
        Offer(listing, hero, command.paymentMoneyType, command.price);
        return new AddMarketProductResponseBody { gold = hero.Self.gold, changedInventorySlots = bag.Changes };
    }

    void Offer(Listing listing, Hero seller, int payment, long price)
    {
        (listing.SellerId, listing.SellerName, listing.ServerId, listing.ListedAt) = (seller.Id, seller.Self.name, seller.ServerId, Realm.Now);
        (listing.Payment, listing.Price) = (payment, price);
        Listings.Add(listing);
    }

    // Each of the three takes nothing, and answers null, if the hero can't sell that.

    static Listing TakeGold(Hero hero, long amount) =>
        amount > 0 && hero.Withdraw(Currency.Gold, amount, Purse.Tradeable) != null ? new() { Kind = ProductType.Gold, Count = amount } : null;

    static Listing TakeFromSlot(Hero hero, Bag bag, PDInventorySlot slot, int count)
    {
        var gear = hero.Gears.Find(gear => gear.id == slot?.eq_accountHeroGearId);
        if (slot == null || (gear?.owned ?? slot.cm_owned) || !bag.Take(slot, count)) return null;
        return hero.Gears.Remove(gear) ? new() { Kind = ProductType.Gear, Gear = gear }
            : new() { Kind = ProductType.Item, ItemId = slot.cm_itemId, Count = count };
    }

    static Listing TakePet(Hero hero, Guid id)
    {
        var atHome = hero.Of<PetsOwned>().AtHome;
        var pet = atHome.Find(pet => pet.accountHeroPetId == id && !pet.owned);
        return atHome.Remove(pet) ? new() { Kind = ProductType.Pet, Pet = pet } : null;
    }

    Reply<CancelMarketProductResponseBody> Cancel(Player player, CancelMarketProductCommandBody command)
    {
        var (hero, deal) = (player.Hero, new Deal(player.Hero));
        if (Own(hero, command.productId) is not { IsSold: false } listing) return Gone;
        if (!HandOver(listing, hero, deal)) return NoRoomToCancel;
        Listings.Remove(listing);
        return new CancelMarketProductResponseBody
        {
            gold = hero.Self.gold, changedInventorySlots = deal.Changes, accountHeroGear = listing.Gear, accountHeroPet = listing.Pet,
        };
    }

    Reply<ReceivedMarketProductResponseBody> Collect(Player player, ReceivedMarketProductCommandBody command)
    {
        var hero = player.Hero;
        if (Own(hero, command.productId) is not { IsSold: true } listing) return Gone;
        if (hero.Deposit(listing.PaidWith, listing.Price - listing.Fee(Data), isBound: false) == null) return NotNow;
        Listings.Remove(listing);
        return new ReceivedMarketProductResponseBody { dia = hero.Self.dia, gold = hero.Self.gold };
    }

    // --- Buying ---

    Reply<BuyMarketProductResponseBody> Buy(Player player, BuyMarketProductCommandBody command)
    {
        var hero = player.Hero;
        if (OnOffer(player, command.productId) is not { } listing) return Gone;
        var deal = listing.PaidWith == Currency.Dia
            ? new Deal(hero).PayTrader(listing.Price) : new Deal(hero).Withdraw(listing.PaidWith, listing.Price, Purse.Tradeable);
        if (listing.SellerId == hero.Id || !MayTrade(hero, Rules.marketPurchaseLimitLevel) || !HandOver(listing, hero, deal)) return CannotBuy;
        Note(hero, listing.ForLog(Data, MarketLog.Bought, listing.SellerId, listing.SellerName, Realm.Now));
        Sell(listing, hero, Realm.Now);
        return new BuyMarketProductResponseBody
        {
            gold = hero.Self.gold, dia = hero.Self.dia, changedInventorySlots = deal.Changes, accountHeroGear = listing.Gear, accountHeroPet = listing.Pet,
        };
    }

    /// <summary>Closes a deal with the goods in it.</summary>
    /// <returns>whether the hero has them now. If not, nothing has changed.</returns>
    static bool HandOver(Listing listing, Hero hero, Deal deal)
    {
        switch (listing.Kind)
        {
            case ProductType.Gear: deal.Give(listing.Gear); break;
            case ProductType.Item: deal.Give(listing.ItemId, (int)listing.Count, isBound: false); break;
            case ProductType.Gold: deal.Deposit(Currency.Gold, listing.Count, isBound: false); break;
            case ProductType.Pet when hero.RoomForPets < 1: return false;
        }
        if (deal.Close() != null) return false;
        if (listing.Pet != null) hero.TakeInPet(listing.Pet);
        return true;
    }

    void Sell(Listing listing, Hero buyer, DateTimeOffset time)
    {
        listing.IsSold = true;
        if (listing.Stall != null || Realm.FindHero(listing.SellerId) is not { } seller) Listings.Remove(listing);
        else Note(seller, listing.ForLog(Data, MarketLog.Sold, buyer.Id, buyer.Self.name, time));
    }

    static void Note(Hero hero, PDMarketProductLogItem entry) => hero.Of<MarketLog>().Entries.AddNewest(entry, MarketLog.Length);
}
