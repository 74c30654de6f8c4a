/*
 * Runs boxes with a limited stock that all heroes share. Pay checks the box, the menu, the stock
 * and the purse; Pick then draws, counts and mails the prizes, and a single pick is a total pick
 * of one. Two counts are kept by the month: what all heroes took of each entry, from which the
 * stock is derived, and how often each hero picked, which decides his step rewards. Pick must run
 * only after Pay has answered null.
 */
namespace Zererizoz.LocalRealm;

/// <summary>Boxes that all heroes pick from until they are empty. They are counted by the month, so each month finds them full.</summary>
sealed class LimitedPicks : Feature
{
    const int NotRunning = 101, TooFewLeft = 102, TooPoor = 103;
    const string Picks = "LimitedPicks";

    /// <summary>
    /// Counts what is gone, not what is left. It is looked up at each use, so the month's tally is
    /// the current one.
    /// </summary>
    Tally Taken => Realm.SharedCounts.Month;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<LimitedPickEventInfoCommandBody, LimitedPickEventInfoResponseBody>(Tell);
        commands.Play<LimitedPickEventPickCommandBody, LimitedPickEventPickResponseBody>(PickOnce);
        commands.Play<LimitedPickEventPickTotallyCommandBody, LimitedPickEventPickTotallyResponseBody>(PickTotally);
    }

    WPDLimitedPickEvent Box(int eventId) => Array.Find(Tables.limitedPickEvents, box => box.eventId == eventId);
    WPDLimitedPickEventEntry[] Entries(int eventId) => Array.FindAll(Tables.limitedPickEventEntries, entry => entry.eventId == eventId);
    /// <summary>
    /// An entry of 50 with 12 taken has 38 left. The box's id is part of the key, so entries with
    /// the same number in two boxes are counted apart.
    /// </summary>
    int Left(WPDLimitedPickEventEntry entry) => entry.pickCount - Taken[$"{Picks}{entry.eventId}", entry.entryNo];

    PDLimitedPickEvent Stock(int eventId) => new()
    {
        eventId = eventId,
        entries = [.. Entries(eventId).Select(entry => new PDLimitedPickEventEntry { entryNo = entry.entryNo, remainingCount = Left(entry) })],
    };

    /// <summary>
    /// All rewards reached with so many picks, not only the newest: with targets of 10, 30 and 50,
    /// a hero at 30 gets the first two.
    /// </summary>
    IEnumerable<WPDLimitedPickEventReward> Steps(int eventId, int picks) =>
        Tables.limitedPickEventRewards.Where(step => step.eventId == eventId && step.targetPickCount <= picks);

    Reply<LimitedPickEventInfoResponseBody> Tell(Player player, LimitedPickEventInfoCommandBody command) =>
        Box(command.eventId) == null ? NotRunning : new LimitedPickEventInfoResponseBody { limitedPickEvent = Stock(command.eventId) };

    Reply<LimitedPickEventPickResponseBody> PickOnce(Player player, LimitedPickEventPickCommandBody command)
    {
        if (Pay(player, command.eventId, 1) is { } code) return code;
        var all = Pick(player.Hero, command.eventId, 1);
        // The single reply has one result where the total has a list, so it is set by hand.
        var reply = Alike<LimitedPickEventPickTotallyResponseBody, LimitedPickEventPickResponseBody>.Of(all);
        (reply.limitedPickEvent, reply.result, reply.receivedRewardNos) = (all.limitedPickEvent, all.results[0], all.receivedRewardNos);
        return reply;
    }

    Reply<LimitedPickEventPickTotallyResponseBody> PickTotally(Player player, LimitedPickEventPickTotallyCommandBody command)
    {
        // An unknown box gives 0 here, and Pay refuses it before the count matters.
        int count = Box(command.eventId)?.totalPickCount ?? 0;
        return Pay(player, command.eventId, count) is { } code ? code : Pick(player.Hero, command.eventId, count);
    }

    /// <returns>null if the picks are paid for; otherwise the refusal.</returns>
    int? Pay(Player player, int eventId, int count)
    {
        if (Box(eventId) is not { } box || !Realm.IsMenuOpen(player.Hero, MenuNo.Draws)) return NotRunning;
        // Stock is checked before money, so that paying is the last step and no refusal can follow
        // it.
        if (Entries(eventId).Sum(Left) < count) return TooFewLeft;
        // The payment type decides two things: OwnGold is gold from the bound purse, Gold is gold
        // from the tradeable one, and diamonds are split likewise.
        var currency = box.moneyType is BoxPayment.OwnGold or BoxPayment.Gold ? Currency.Gold : Currency.Dia;
        var purse = box.moneyType is BoxPayment.OwnGold or BoxPayment.OwnDia ? Purse.Bound : Purse.Tradeable;
        return !Realm.IsTrading(player) && player.Hero.Pay(currency, box.pick1Price * count, purse) ? null : TooPoor;
    }

    LimitedPickEventPickTotallyResponseBody Pick(Hero hero, int eventId, int count)
    {
        var (box, entries, self) = (Box(eventId), Entries(eventId), hero.Self);
        // Made into an array at once, so the draws happen a single time and before the stock is
        // summed below.
        PDLimitedPickEventPickResult[] results = [.. Enumerable.Range(0, count).Select(_ => TakeOne(entries))];
        // Holds the new total: 8 picks before and 5 now give 13.
        int picks = Realm.ThisMonth(hero)[Picks, eventId] += count;
        bool isLast = entries.Sum(Left) == 0;

        // Equal prizes are joined into one stack, bound and unbound kept apart.
        var kinds = results.GroupBy(won => (won.itemId, won.itemOwned));
        Post("PICK", [.. kinds.Select(kind => new Stack(kind.Key.itemId, kind.Sum(won => won.itemCount), kind.Key.itemOwned))]);
        // Only steps crossed by these picks are paid: going from 8 to 13 brings the one at 10, but
        // not the one at 5 again.
        foreach (var step in Steps(eventId, picks).Except(Steps(eventId, picks - count)))
            Post("PICKSTEP", new Stack(step.itemId, step.itemCount, step.itemOwned));
        // The hero whose pick empties the box gets a further prize, and everyone is told.
        if (isLast)
        {
            Post("LASTPICK", new Stack(box.lastPickRewardItemId, box.lastPickRewardItemCount, box.lastPickRewardItemOwned));
            Realm.TellAll(new SEBLimitedPickEventLastPickedEventBody { eventId = eventId });
        }
        return new()
        {
            ownGold = self.ownGold, unOwnGold = self.gold, ownDia = self.ownDia, unOwnDia = self.dia, limitedPickEvent = Stock(eventId), results = results,
            receivedRewardNos = [.. Steps(eventId, picks).Select(step => step.rewardNo)], totalPickCount = picks, isLastPicked = isLast,
        };

        void Post(string kind, params Stack[] items) =>
            Mail.Post(Realm, hero, new($"MAIL_NAME_{kind}", $"MAIL_DESC_{kind}") { Values = [box.nameKey], Items = items });
    }

    PDLimitedPickEventPickResult TakeOne(WPDLimitedPickEventEntry[] entries)
    {
        // What is left of an entry is its weight, so with 3 of one and 1 of another the first
        // comes three times in four.
        var won = Luck.OneOf(entries, Left);
        // Counted at once, so the next draw of the same command already sees the smaller stock.
        Taken[$"{Picks}{won.eventId}", won.entryNo]++;
        return new() { itemId = won.itemId, itemCount = won.itemCount, itemOwned = won.itemOwned };
    }

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        entry.limitedPickEvents = [.. Tables.limitedPickEvents.Select(box => Stock(box.eventId))];
        // A hero's own picks are kept under the event's id, which is therefore the key here.
        entry.accountHeroLimitedPickEvents = [.. Realm.ThisMonth(player.Hero).All(Picks).Select(made => new PDAccountHeroLimitedPickEvent
        {
            eventId = made.Key, totalPickCount = made.Value, receivedLimitedPickEventRewardNos = [.. Steps(made.Key, made.Value).Select(step => step.rewardNo)],
        })];
    }
}
