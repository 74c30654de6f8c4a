namespace Zererizoz.LocalRealm;

/// <summary>Two heroes in town hand each other what isn't bound. Nothing moves before both have locked and confirmed, and then all at once.</summary>
sealed partial class Trades : Feature
{
    const int NotNow = 101, NotThat = 102;

    const double RestsAfterNo = 60; // seconds

    readonly List<Trade> trades = [];

    /// <summary>Who has lately declined whose request.</summary>
    readonly List<(Hero Asked, Hero Asker, double At)> declined = [];

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<TradeBeginCommandBody, TradeBeginResponseBody>(Begin);
        commands.Play<TradeAcceptCommandBody, TradeAcceptResponseBody>(Accept);
        commands.Play<TradeRejectCommandBody, TradeRejectResponseBody>(Reject);
        commands.Play<TradeRegisterInventoryCommandBody, TradeRegisterInventoryResponseBody>(Offer);
        commands.Play<TradeDeleteInventoryCommandBody, TradeDeleteInventoryResponseBody>(TakeBack);
        commands.Play<TradeRegisterGoldCommandBody, TradeRegisterGoldResponseBody>(OfferGold);
        commands.Play<TradeLockCommandBody, TradeLockResponseBody>(Lock);
        commands.Play<TradeConfirmCommandBody, TradeConfirmResponseBody>(Confirm);
        commands.Play<TradeConfirmCancelCommandBody, TradeConfirmCancelResponseBody>(Unconfirm);
        commands.Play<TradeCancelCommandBody, TradeCancelResponseBody>((player, _) =>
        {
            OnLeft(player);
            return new TradeCancelResponseBody { gold = player.Hero.Self.gold };
        });
    }

    Trader SideOf(Player player) => trades.SelectMany(trade => trade.Both).FirstOrDefault(side => side.Person.Player == player);

    /// <returns>null unless the player may still change his offer.</returns>
    Trader Open(Player player) => SideOf(player) is { Trade.IsAgreed: true, IsLocked: false } side ? side : null;

    static bool IsInTown(Person person) => person?.Place?.ContinentId == Continents.Town;

    // --- Asking ---

    Reply<TradeBeginResponseBody> Begin(Player player, TradeBeginCommandBody command)
    {
        var (asker, asked) = (Realm.World.Find(player), Realm.World.Find(command.accountHeroId));
        if (Refusal(asker, asked) is not 0 and var refusal) return refusal;
        Ask(asker, asked);
        return new TradeBeginResponseBody();
    }

    /// <returns>0 if the one may ask the other.</returns>
    int Refusal(Person asker, Person asked)
    {
        const int askerIsBusy = 101, takesNoRequests = 102, askedIsBusy = 103, notThere = 104, outOfTown = 105, tooYoung = 106;
        if (!Rules.isTradeAvailable || !IsInTown(asker)) return outOfTown;
        if (!IsInTown(asked) || asked == asker || !Roster.AreOnOneServer(asker.Hero, asked.Hero)) return notThere;
        if (Math.Min(asker.Hero.TotalLevel, asked.Hero.TotalLevel) < Rules.tradeAvailableLevel) return tooYoung;
        if (asked.Hero.Self.tradeRequestRefused || Friends.TypeOf(asked.Hero, asker.Hero.Id) == FriendKind.Blocked) return takesNoRequests;
        if (declined.Exists(no => no.Asked == asked.Hero && no.Asker == asker.Hero)) return takesNoRequests;
        return IsBusy(asker) ? askerIsBusy : IsBusy(asked) ? askedIsBusy : 0;
    }

    /// <summary>A request is enough. Only an agreed trade keeps a hero from buying, though: <see cref="Person.IsTrading"/>.</summary>
    bool IsBusy(Person person) => trades.Exists(trade => trade.Asker.Person == person || trade.Asked.Person == person);

    void Ask(Person asker, Person asked)
    {
        trades.Add(new(asker, asked, Realm.World.Now));
        asked.Player?.Send(new SEBTradeBeginEventBody { accountHeroId = asker.Hero.Id, name = asker.Hero.Self.name });
    }

    Reply<TradeAcceptResponseBody> Accept(Player player, TradeAcceptCommandBody command)
    {
        if (SideOf(player) is not { Trade: { IsAgreed: false } trade } side || side != trade.Asked) return NotNow;
        trade.Agree();
        return new TradeAcceptResponseBody();
    }

    Reply<TradeRejectResponseBody> Reject(Player player, TradeRejectCommandBody command)
    {
        // A trade that is agreed already is cancelled instead, so that both sides take their offers back.
        if (SideOf(player) is { Trade.IsAgreed: true } agreed) Cancel(agreed, CalledOff);
        else if (SideOf(player) is { } side)
        {
            End(side.Trade);
            declined.Add((side.Hero, side.Other.Hero, Realm.World.Now));
            side.Other.Tell(new SEBTradeRejectEventBody());
        }
        return new TradeRejectResponseBody();
    }

    // --- Offering ---

    Reply<TradeRegisterInventoryResponseBody> Offer(Player player, TradeRegisterInventoryCommandBody command)
    {
        const int rentalHasEnded = 103;
        var hero = player.Hero;
        if (Open(player) is not { } side || side.Lots.Count >= Rules.tradeSlotCount) return NotNow;
        if (new Bag(hero).IsLocked(command.isExtraSlot)) return rentalHasEnded;
        if (new Bag(hero)[command.slotNo, command.isExtraSlot] is not { } slot) return NotThat;
        var gear = slot.inventoryItemType == PDInventorySlot.kInventoryItemType_Gear ? hero.Gears.Find(gear => gear.id == slot.eq_accountHeroGearId) : null;
        if (gear?.owned ?? (slot.cm_owned || Realm.Data.ItemIn(slot).itemType == ItemKind.Quest)) return NotThat;
        return new TradeRegisterInventoryResponseBody { tradeSlotNo = side.Offer(new(slot, gear)) };
    }

    Reply<TradeDeleteInventoryResponseBody> TakeBack(Player player, TradeDeleteInventoryCommandBody command) =>
        Open(player)?.TakeBack(command.tradeSlotNo) is { Slot: var slot }
            ? new TradeDeleteInventoryResponseBody { inventorySlotNo = slot.slotNo, isExtraSlot = slot.isExtraSlot } : NotNow;

    Reply<TradeRegisterGoldResponseBody> OfferGold(Player player, TradeRegisterGoldCommandBody command)
    {
        if (Open(player) is not { } side) return NotNow;
        if (command.gold < 0 || command.gold > player.Hero.Balance(Currency.Gold, Purse.Tradeable)) return NotThat;
        side.OfferGold(command.gold);
        return new TradeRegisterGoldResponseBody();
    }

    // --- Agreeing ---

    Reply<TradeLockResponseBody> Lock(Player player, TradeLockCommandBody command)
    {
        if (Open(player) is not { } side) return NotNow;
        side.Lock();
        return new TradeLockResponseBody();
    }

    Reply<TradeConfirmResponseBody> Confirm(Player player, TradeConfirmCommandBody command)
    {
        const int otherLacks = 102, heLacks = 103;
        if (SideOf(player) is not { IsLocked: true, Other.IsLocked: true } side) return NotNow;
        if (!side.Other.HasConfirmed) side.Confirm(true);
        else if (Complete(side.Trade) is { } lacking) return lacking == side ? heLacks : otherLacks;
        return new TradeConfirmResponseBody();
    }

    Reply<TradeConfirmCancelResponseBody> Unconfirm(Player player, TradeConfirmCancelCommandBody command)
    {
        if (SideOf(player) is not { HasConfirmed: true } side) return NotNow;
        side.Confirm(false);
        return new TradeConfirmCancelResponseBody();
    }

    /// <returns>who lacks the room or the gold; null if the trade is done.</returns>
    Trader Complete(Trade trade)
    {
        var (sides, deals) = (trade.Both, Array.ConvertAll(trade.Both, side => side.Exchange()));
        foreach (var side in sides) side.Hero.Offered.Clear();
        if (Deal.CloseAll(deals) is { } failed)
        {
            foreach (var side in sides) side.Hero.Offered.UnionWith(side.Lots.Values.Select(lot => lot.Slot));
            return sides[Array.IndexOf(deals, failed)];
        }
        End(trade);
        foreach (var (side, deal) in sides.Zip(deals))
        {
            side.Tell(new SEBTradeCompleteEventBody
            {
                gold = side.Hero.Self.gold, changeInventorySlots = deal.Changes,
                gears = [.. side.Other.Lots.Values.Select(lot => lot.Gear).OfType<PDAccountHeroGearEx>()],
            });
        }
        return null;
    }

    // --- The end ---

    static readonly Words CalledOff = ("{0} has called the trade off.", "{0} 님이 거래를 취소했습니다."),
        LostLink = ("{0}'s link has broken, so the trade is off.", "{0} 님의 연결이 끊겨 거래가 취소되었습니다."),
        HasGone = ("{0} has left the town, so the trade is off.", "{0} 님이 마을을 떠나 거래가 취소되었습니다."),
        KeptSilent = ("{0} hasn't answered your request to trade.", "{0} 님이 거래 요청에 답하지 않았습니다.");

    public override void OnLeft(Player player)
    {
        if (SideOf(player) is { } side) Cancel(side, side.Person.IsCutOff ? LostLink : CalledOff, knows: true);
    }

    /// <summary>A client that enters anew has forgotten its trade.</summary>
    public override void Describe(Player player, HeroLoginResponseBody entry) => OnLeft(player);

    /// <param name="by">it is his doing, and the other one hears of it.</param>
    /// <param name="knows">his client ends the trade by itself.</param>
    void Cancel(Trader by, Words news, bool knows = false)
    {
        End(by.Trade);
        foreach (var side in by.Trade.Both.Where(side => side != by || !knows)) side.Tell(new SEBTradeCancelEventBody { gold = side.Hero.Self.gold });
        Chats.Report([by.Other.Person.Player], ChatType.Whisper, by.Hero, news);
    }

    void End(Trade trade)
    {
        trades.Remove(trade);
        haggled.Remove(trade);
        foreach (var side in trade.Both)
        {
            side.Person.IsTrading = false;
            if (side.Person.Player is { } player) inTownSince[player] = Realm.World.Now; // the next request leaves him time to read how this one ended
            side.Hero.Offered.Clear();
        }
    }

    public override void Service()
    {
        double now = Realm.World.Now;
        declined.RemoveAll(no => now > no.At + RestsAfterNo);
        for (int i = trades.Count - 1; i >= 0; i--)
        {
            var trade = trades[i];
            if (Array.Find(trade.Both, side => !IsInTown(side.Person)) is { } gone) Cancel(gone, HasGone);
            else if (!trade.IsAgreed && now > trade.AskedAt + Rules.tradeRequestDuration) Cancel(trade.Asked, KeptSilent);
        }
        if (!thoughts.IsDue(Realm.World)) return;
        LetResidentsTrade(now);
    }
}
