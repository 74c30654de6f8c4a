using System.Numerics;

namespace Zererizoz.LocalRealm;

[Saved("TradeAcquaintance")]
sealed class TradeAcquaintance
{
    public bool WasAsked { get; set; }
}

// Residents agree to every trade, and answer an offer with wares and gold of nearly its worth.
sealed partial class Trades
{
    const double ThinkingTime = 1.5, AsksAfter = 240; // seconds
    internal const double Fairness = 0.95;
    const int LargestStack = 99;

    internal static readonly int[] Wares = [Items.Orichalcum, Items.Moonstone, Items.LargePotion, Items.MediumPotion];

    /// <summary>What the player's offer was worth when the resident last answered it.</summary>
    readonly Dictionary<Trade, long> haggled = [];

    readonly Dictionary<Player, double> inTownSince = [];
    readonly Dictionary<Player, Vector3> seenAt = [];
    readonly Pulse thoughts = new(ThinkingTime);

    void LetResidentsTrade(double now)
    {
        foreach (var resident in trades.SelectMany(trade => trade.Both).Where(side => side.Person.IsResident)) Answer(resident, now);
        foreach (var player in inTownSince.Keys.Where(player => !IsInTown(Realm.World.Find(player))).ToArray())
        {
            inTownSince.Remove(player);
            seenAt.Remove(player);
        }
        foreach (var person in Realm.Players.Select(player => Realm.World.Find(player)).Where(IsInTown))
        {
            bool walks = HasMoved(person);
            if (!inTownSince.TryAdd(person.Player, now) && walks && now > inTownSince[person.Player] + AsksAfter) AskOnce(person);
        }
    }

    /// <summary>Whoever stands still may be reading or writing in a window, which the request would close.</summary>
    bool HasMoved(Person person)
    {
        Vector3 place = person.Position;
        bool hasMoved = seenAt.TryGetValue(person.Player, out var before) && place != before;
        seenAt[person.Player] = place;
        return hasMoved;
    }

    void AskOnce(Person player)
    {
        var acquaintance = player.Hero.Of<TradeAcquaintance>();
        if (acquaintance.WasAsked || Realm.World.Residents.Find(resident => Refusal(resident, player) == 0) is not { } asker) return;
        acquaintance.WasAsked = true;
        Ask(asker, player);
    }

    void Answer(Trader resident, double now)
    {
        var (trade, player) = (resident.Trade, resident.Other);
        if (!trade.IsAgreed && resident == trade.Asked && now >= trade.AskedAt + ThinkingTime) trade.Agree();
        if (!trade.IsAgreed || resident.IsLocked) return;
        long goods = player.Lots.Values.Sum(WorthOf);
        if (haggled.GetValueOrDefault(trade) != goods + player.Gold) Match(resident, goods, player.Gold);
        haggled[trade] = goods + player.Gold;
        if (!player.IsLocked) return;
        resident.Lock();
        resident.Confirm(true);
    }

    /// <summary>For gold he gives wares, and for goods half in wares and half in gold. What his wares don't make up is gold, too.</summary>
    void Match(Trader resident, long goods, long gold)
    {
        foreach (int number in resident.Lots.Keys.ToArray()) resident.TakeBack(number);
        long owed = (long)((goods + gold) * Fairness), forWares = owed - (long)(goods * Fairness / 2);
        foreach (var (index, itemId) in Wares.Index())
        {
            var stack = new PDInventorySlot { inventoryItemType = PDInventorySlot.kInventoryItemType_Item, cm_itemId = itemId };
            stack.cm_count = (int)Math.Min(forWares / (Wares.Length - index) / Math.Max(PriceOf(stack), 1), LargestStack);
            if (stack.cm_count == 0) continue;
            resident.Offer(new(stack));
            (owed, forWares) = (owed - WorthOf(new(stack)), forWares - WorthOf(new(stack)));
        }
        resident.OfferGold(owed);
    }

    /// <summary>Among heroes a thing is worth twice what a shop pays for it.</summary>
    long PriceOf(PDInventorySlot stack) => 2L * Realm.Data.ItemIn(stack).sellingPrice;

    long WorthOf(Lot lot) => lot.Gear != null ? PlayerMarket.WorthOfGear(Realm.Data, lot.Gear) : PriceOf(lot.Slot) * lot.Slot.cm_count;
}
