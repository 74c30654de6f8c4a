namespace Zererizoz.LocalRealm;

/// <summary>A thing that a run has brought: one item, or gear.</summary>
sealed record Prize(int ItemId, PDAccountHeroGearEx Gear = null, bool IsBound = true)
{
    /// <summary>An item from a mode's list of rewards. A box there stands for the gear in it.</summary>
    public static Prize Of(Realm realm, Hero hero, int itemId)
    {
        var item = realm.Data.Item(itemId);
        return item.itemType == ItemKind.GearBox ? new(0, NewGear.InBox(realm.Data, item, hero, realm.World.Luck)) : new(itemId);
    }

    public int Type => Gear == null ? ThingKind.Item : ThingKind.Gear;

    /// <summary>The gear as a card shows it; null for an item.</summary>
    public PDPickEntryGear Preview() => Gear == null ? null : Alike<PDAccountHeroGearEx, PDPickEntryGear>.Of(Gear);

    /// <param name="leaving">so many slots must stay free.</param>
    /// <returns>whether there was room.</returns>
    public bool PutInto(Bag bag, int leaving = 0)
    {
        bool needsSlot = Gear != null || bag.CountOf(ItemId, IsBound ? Purse.Bound : Purse.Tradeable) == 0;
        if (needsSlot && bag.FreeSlots <= leaving) return false;
        Gear?.owned = IsBound;
        return Gear == null ? bag.Put(ItemId, 1, IsBound) : bag.Put(Gear);
    }

    /// <summary>Puts the prize into the bag, or keeps it until the bag has room.</summary>
    public void HandTo(Hero hero, Bag bag)
    {
        if (!PutInto(bag, MainQuests.RoomForSupplies(hero))) hero.Of<WaitingPrizes>().Prizes.Add(this);
    }

    /// <inheritdoc cref="Mail.Deliver"/>
    public static PDInventorySlot[] Deliver(Realm realm, Hero hero, params Prize[] prizes)
    {
        foreach (var prize in prizes) prize.Gear?.owned = prize.IsBound;
        var kinds = prizes.ToLookup(prize => prize.Gear != null);
        return Mail.Deliver(realm, hero, kinds[false].Select(prize => new Stack(prize.ItemId, 1, prize.IsBound)), [.. kinds[true].Select(prize => prize.Gear)]);
    }
}

/// <summary>What a hero has won while his bag was full, or without being there to take it.</summary>
[Saved("WaitingPrizes")]
sealed class WaitingPrizes
{
    public List<Prize> Prizes { get; init; } = [];
}

/// <summary>Hands prizes in as soon as their hero stands somewhere and has room, as if he had picked them up.</summary>
sealed class LatePrizes : Feature
{
    readonly Pulse looks = new(every: 1);

    public override void Service()
    {
        if (!looks.IsDue(Realm.World)) return;
        foreach (var player in Realm.Players)
        {
            if (Realm.World.Find(player) is not { Place: not null, Hero: var hero } || hero.Of<WaitingPrizes>().Prizes is not [var prize, ..] waiting) continue;
            var bag = new Bag(hero);
            if (!prize.PutInto(bag, MainQuests.RoomForSupplies(hero))) continue;
            waiting.RemoveAt(0);
            player.Send(new SEBDropObjectAcquiredEventBody
            {
                gold = hero.Self.gold, ownGold = hero.Self.ownGold, changedInventorySlot = bag.Changes[0], gear = prize.Gear,
            });
        }
    }
}

/// <summary>What a pick has brought, for its reply.</summary>
/// <param name="EntryId">of the first card that it turned, from 1.</param>
sealed record Pick(int Dia, int EntryId, PDAccountHeroGearEx[] Gears, PDInventorySlot[] Slots);

/// <summary>The four cards of a victory. The first that is turned is free and bound; the others cost diamonds, and can be traded.</summary>
sealed class Cards
{
    const int Count = 4, NoCards = 101, TooPoor = 103;

    readonly Prize[] prizes;
    readonly int[] prices;

    /// <summary>The cards that lie face down, the next to be turned first.</summary>
    readonly Queue<int> left;

    /// <param name="itemIds">the mode's rewards, at least four.</param>
    /// <param name="prices">of all cards at once, then of the second, third and fourth.</param>
    public Cards(Member member, IEnumerable<int> itemIds, int[] prices)
    {
        var realm = member.Run.Realm;
        int[] drawn = [.. itemIds], order = [.. Enumerable.Range(0, Count)];
        realm.World.Luck.Shuffle(drawn);
        realm.World.Luck.Shuffle(order);
        (prizes, this.prices, left) = ([.. drawn.Take(Count).Select(itemId => Prize.Of(realm, member.Hero, itemId))], prices, new(order));
    }

    /// <summary>The cards in the form of the mode's event.</summary>
    public T[] As<T>(Func<int, Prize, T> entry) => [.. prizes.Select((prize, i) => entry(i + 1, prize))];

    /// <summary>Plays a mode's command for one card or for all.</summary>
    public static Reply<TReply> Turn<TReply>(Member member, bool isAll, Func<Pick, TReply> reply) where TReply : ResponseBody
    {
        if (member?.Cards is not { left.Count: > 0 } cards || isAll && cards.left.Count < Count) return NoCards;
        var (hero, turned) = (member.Hero, Count - cards.left.Count);
        if (!hero.PayDia(isAll || turned > 0 ? cards.prices[turned] : 0)) return TooPoor;
        int[] taken = isAll ? [.. Enumerable.Range(0, Count)] : [cards.left.Dequeue()];
        if (isAll) cards.left.Clear();
        var bag = new Bag(hero);
        foreach (var (i, card) in taken.Index()) (cards.prizes[card] with { IsBound = turned + i == 0 }).HandTo(hero, bag);
        member.Run.LetStay(member);
        return reply(new(hero.Self.dia, taken[0] + 1, [.. taken.Select(card => cards.prizes[card].Gear).Where(hero.Gears.Contains)], bag.Changes));
    }

    /// <summary>Who leaves before he has turned a card gets the free one later.</summary>
    public void KeepFreeOne(Hero hero)
    {
        if (left.Count == Count) hero.Of<WaitingPrizes>().Prizes.Add(prizes[left.Dequeue()]);
    }
}
