namespace Zererizoz.LocalRealm;

/// <summary>So many of an item, as a reward or in a letter.</summary>
sealed record Stack(int ItemId, int Count, bool IsBound = true);

/// <summary>What kept a <see cref="Deal"/> from being closed.</summary>
enum Lack { Money, Stock, Room }

/// <summary>
/// Prices and rewards that count whole or not at all. The steps are taken in their order, so what is taken first makes room.
/// <code>
/// var deal = new Deal(hero).Pay(Currency.Gold, 500, Purse.Bound).Take(Items.Orichalcum, 5).Give(Items.ShiningOrichalcum, 1);
/// if (deal.Close() is { } lack) return lack == Lack.Room ? BagIsFull : NotEnough;
/// return new CreateMarbleResponseBody { changedInventorySlots = deal.Changes };
/// </code>
/// </summary>
sealed class Deal(Hero hero)
{
    readonly List<(Func<bool> Take, Lack Otherwise)> steps = [];
    readonly List<Deed> deeds = [];
    Bag bag = new(hero);
    Lack? lacking;

    /// <summary>The slots that the closed deal has changed, for the reply.</summary>
    public PDInventorySlot[] Changes => bag.Changes;

    /// <summary>Whether bound items were among those taken: what is made of them is bound, too.</summary>
    public bool TookBound => bag.TookBound;

    public Deal Pay(Currency currency, long price, Purse purse = Purse.BoundFirst) => Step(() => Note(hero.Withdraw(currency, price, purse)), Lack.Money);

    /// <summary>Pays another hero with diamonds. They count as spent, as the client counts them, but not for what gives diamonds back.</summary>
    public Deal PayTrader(long dia) =>
        Step(() => Note(hero.Withdraw(Currency.Dia, dia, Purse.Tradeable) is { } spent ? spent with { IsTrade = true } : null), Lack.Money);

    /// <summary>Money that goes to another hero, or comes from one, is neither spent nor earned: else two could pass it to and fro, and be rewarded.</summary>
    public Deal Withdraw(Currency currency, long amount, Purse purse) => Step(() => hero.Withdraw(currency, amount, purse) != null, Lack.Money);

    /// <inheritdoc cref="Withdraw"/>
    public Deal Deposit(Currency currency, long amount, bool isBound) => Step(() => hero.Deposit(currency, amount, isBound) != null, Lack.Room);

    public Deal Take(int itemId, int count, Purse purse = Purse.BoundFirst) => Step(() => bag.Take(itemId, count, purse), Lack.Stock);

    public Deal Take(PDInventorySlot slot, int count) => Step(() => bag.Take(slot, count), Lack.Stock);

    /// <summary>Gear out of the bag, which is the hero's no more.</summary>
    public Deal Take(PDAccountHeroGearEx gear) => Step(() => bag.Take(gear) && hero.Gears.Remove(gear), Lack.Stock);

    public Deal Give(Currency currency, long amount, bool isBound = true) => Step(() => Note(hero.Deposit(currency, amount, isBound)), Lack.Room);

    public Deal Give(int itemId, int count, bool isBound = true) => Step(() => bag.Put(itemId, count, isBound), Lack.Room);

    public Deal Give(IEnumerable<Stack> stacks) => stacks.Aggregate(this, (deal, stack) => deal.Give(stack.ItemId, stack.Count, stack.IsBound));

    /// <summary>Gear that the hero doesn't own yet.</summary>
    public Deal Give(PDAccountHeroGearEx gear) => Step(() => bag.Put(gear), Lack.Room);

    Deal Step(Func<bool> take, Lack otherwise)
    {
        steps.Add((take, otherwise));
        return this;
    }

    bool Note(Deed deed)
    {
        if (deed is { Count: > 0 }) deeds.Add(deed);
        return deed != null;
    }

    /// <returns>null if all is done. Otherwise what the first failing step lacked, and the hero is as he was.</returns>
    public Lack? Close() => CloseAll(this)?.lacking;

    /// <summary>Closes the deals of several heroes, all of them or none.</summary>
    /// <returns>the first deal that failed; null if all are done.</returns>
    public static Deal CloseAll(params Deal[] deals)
    {
        var waysBack = Array.ConvertAll(deals, deal => deal.WayBack());
        var failed = Array.Find(deals, deal => !deal.TakeSteps());
        if (failed != null) Array.ForEach(waysBack, undo => undo());
        else Array.ForEach(deals, deal => deal.Report());
        return failed;
    }

    bool TakeSteps()
    {
        lacking = steps.Where(step => !step.Take()).Select(step => (Lack?)step.Otherwise).FirstOrDefault();
        return lacking == null;
    }

    void Report() => deeds.ForEach(deed => hero.Did(deed));

    Action WayBack()
    {
        var balances = Array.ConvertAll(Enum.GetValues<Currency>(), currency => (currency, Purses.Read(hero.Self, currency)));
        var slots = hero.Bag.ConvertAll(slot => (Slot: slot, Count: slot.cm_count));
        var gears = hero.Gears.ToArray();
        return () =>
        {
            foreach (var (currency, balance) in balances) Purses.Write(hero.Self, currency, balance);
            foreach (var (slot, count) in slots) slot.cm_count = count;
            hero.Bag.Clear();
            hero.Bag.AddRange(slots.Select(held => held.Slot));
            hero.Gears.Clear();
            hero.Gears.AddRange(gears);
            deeds.Clear();
            bag = new(hero);
        };
    }
}
