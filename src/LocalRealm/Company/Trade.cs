namespace Zererizoz.LocalRealm;

/// <summary>Gear or a stack that is offered. A player's lies in his bag until the trade is done, so that no crash can lose it.</summary>
/// <param name="Gear">null for a stack.</param>
sealed record Lot(PDInventorySlot Slot, PDAccountHeroGearEx Gear = null);

/// <summary>One of the two heroes of a trade, and what he offers. Each change is told to the other.</summary>
sealed class Trader(Person person)
{
    public Person Person => person;
    public Hero Hero => person.Hero;
    public Trade Trade { get; init; }
    public Trader Other => Trade.Asker == this ? Trade.Asked : Trade.Asker;

    /// <summary>By their numbers in the trade.</summary>
    public Dictionary<int, Lot> Lots { get; } = [];

    public long Gold { get; private set; }
    public bool IsLocked { get; private set; }
    public bool HasConfirmed { get; private set; }

    public void Tell(SEBServerEventBody what) => person.Player?.Send(what);

    /// <returns>its number in the trade.</returns>
    public int Offer(Lot lot)
    {
        int number = Lots.Keys.FirstFree(first: 1);
        Lots[number] = lot;
        Hero.Offered.Add(lot.Slot);
        Other.Tell(new SEBTradeRegisterInventoryEventBody
        {
            tradeSlotNo = number, type = lot.Slot.inventoryItemType, accountHeroGear = lot.Gear, itemId = lot.Slot.cm_itemId, count = lot.Slot.cm_count,
        });
        return number;
    }

    /// <returns>null if nothing lies there.</returns>
    public Lot TakeBack(int number)
    {
        if (!Lots.Remove(number, out var lot)) return null;
        Hero.Offered.Remove(lot.Slot);
        Other.Tell(new SEBTradeDeleteInventoryEventBody { tradeSlotNo = number });
        return lot;
    }

    public void OfferGold(long gold) => Other.Tell(new SEBTradeRegisterGoldEventBody { gold = Gold = gold });

    public void Lock()
    {
        IsLocked = true;
        Other.Tell(new SEBTradeLockEventBody());
    }

    public void Confirm(bool confirms)
    {
        HasConfirmed = confirms;
        Other.Tell(confirms ? new SEBTradeConfirmEventBody() : new SEBTradeConfirmCancelEventBody());
    }

    /// <summary>All that the trade takes from him and gives to him. A resident's wares come from nowhere, and what he gets is gone.</summary>
    public Deal Exchange()
    {
        var deal = new Deal(Hero);
        if (person.IsResident) return deal;
        deal.Withdraw(Currency.Gold, Gold, Purse.Tradeable).Deposit(Currency.Gold, Other.Gold, isBound: false);
        foreach (var (slot, gear) in Lots.Values) _ = gear != null ? deal.Take(gear) : deal.Take(slot, slot.cm_count);
        foreach (var (slot, gear) in Other.Lots.Values) _ = gear != null ? deal.Give(gear) : deal.Give(slot.cm_itemId, slot.cm_count, isBound: false);
        return deal;
    }
}

sealed class Trade
{
    public Trade(Person asker, Person asked, double now) => (Asker, Asked, AskedAt) = (new(asker) { Trade = this }, new(asked) { Trade = this }, now);

    public Trader Asker { get; }
    public Trader Asked { get; }
    public Trader[] Both => [Asker, Asked];
    public double AskedAt { get; }
    public bool IsAgreed { get; private set; }

    public void Agree()
    {
        IsAgreed = Asker.Person.IsTrading = Asked.Person.IsTrading = true;
        Asker.Tell(new SEBTradeAcceptEventBody());
    }
}
