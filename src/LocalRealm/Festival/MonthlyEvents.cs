/*
 * Counts what heroes do while dated events run and hands out the rewards that the counts earn.
 * Deeds arrive in OnDeed, which adds to the dungeon king's saved clears or to the hero's tally of
 * the month; the reply methods later read the same counts, check them and pay through a Deal. A
 * claim is recorded only after Close has returned null, so a payment that fails leaves it open.
 * Lucky bags can also buy a timed buff, which is kept in Moonlight, ended by Service and turned
 * into attributes by Bonuses.
 */
namespace Zererizoz.LocalRealm;

/// <summary>
/// End also tells which event a record belongs to: Crown compares heroes whose End is the same.
/// </summary>
[Saved("DungeonKing")]
sealed class DungeonKing
{
    /// <summary>The end of the event in which the clears were counted.</summary>
    public DateTimeOffset End { get; set; }
    /// <summary>
    /// Above 0 means that the event of End has not been settled yet, as Crown sets the count back
    /// to 0.
    /// </summary>
    public int Clears { get; set; }
    /// <summary>
    /// The entry ids already paid in this event; emptied together with Clears.
    /// </summary>
    public List<int> Claimed { get; set; } = [];
}

/// <summary>
/// BuffId 0 stands for no buff, and End has a meaning only while BuffId is not 0.
/// </summary>
[Saved("Moonlight")]
sealed class Moonlight
{
    public int BuffId { get; set; }
    public Deadline End { get; set; }
}

/// <summary>The special events that are played for: dungeon king, lucky bags and VIP points.</summary>
sealed class MonthlyEvents : Festivity
{
    /// <summary>
    /// Exchanges names a count in two tallies, the hero's own and the one that the realm shares. It
    /// and VipRewards are kept per entry id, the other two as single numbers.
    /// </summary>
    const string Kills = "LuckyBagKills", Exchanges = "LuckyBagExchanges", VipPoints = "VipEventPoints", VipRewards = "VipEventRewards";
    /// <summary>
    /// ResidentsBestClears is the least that can win the crown, even if no hero has done as much.
    /// </summary>
    const int KillsForABag = 20, ResidentsBestClears = 60;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<DungeonKingEventRewardReceiveCommandBody, DungeonKingEventRewardReceiveResponseBody>(RewardClears);
        commands.Play<LuckyBagEventInfoCommandBody, LuckyBagEventInfoResponseBody>(DescribeBags);
        commands.Play<LuckyBagEventRewardReceiveCommandBody, LuckyBagEventRewardReceiveResponseBody>(Exchange);
        commands.Play<VipPointEventEntryRewardReceiveCommandBody, VipPointEventEntryRewardReceiveResponseBody>(RewardVipPoints);
        commands.Play<VipPointEventInfoCommandBody, VipPointEventInfoResponseBody>((player, _) => new VipPointEventInfoResponseBody
        {
            vipPointEvent = new()
            {
                eventId = Vip.eventId, vipPoint = Realm.ThisMonth(player.Hero)[VipPoints],
                receivedRewardEntryIds = [.. Realm.ThisMonth(player.Hero).All(VipRewards).Keys],
            },
        });
    }

    WPDLuckyBagEvent Bags => Tables.luckyBagEvent;
    /// <summary>
    /// Only the first row is used, so the table must have at least one.
    /// </summary>
    WPDVipPointEvent Vip => Tables.vipPointEvents[0];
    bool IsKingSought => IsBetween(Tables.dungeonKingEvent.startTime, Tables.dungeonKingEvent.endTime);

    public override void OnDeed(Hero hero, Deed deed)
    {
        switch (deed)
        {
            // No clock ends the dungeon king's event: it is settled when a hero with open clears
            // comes, or when Reign is next called for one.
            case Deed.Came:
                Crown(hero);
                break;
            // The comparison goes by the order of Venture's values, so a value placed before
            // SecretChamber would count as well. Reign runs before the addition, so clears of an
            // event that is over are settled and not added to.
            case Deed.Cleared { Venture: <= Venture.SecretChamber } when IsKingSought:
                int clears = Reign(hero).Clears += (int)deed.Count;
                hero.Player?.Send(new SEBDungeonKingEventClearCountChangedEventBody { clearCount = clears });
                break;
            // Each deed adds one kill whatever its Count. The remainder is 0 at 20, 40, 60 and so
            // on, so the tally itself need not be reset after a bag.
            case Deed.Slew when Realm.PromotesTo(hero) && IsBetween(Bags.startTime, Bags.endTime):
                if (++Realm.ThisMonth(hero)[Kills] % KillsForABag == 0) DropBag(hero);
                break;
            case Deed.EarnedVipPoints when IsBetween(Vip.startTime, Vip.endTime):
                Realm.ThisMonth(hero).Add(VipPoints, deed.Count);
                break;
        }
    }

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        // Reign settles an event that is over first, so the player never sees its old clears at
        // login.
        var (king, moon) = (Reign(player.Hero), player.Hero.Of<Moonlight>());
        (entry.dungeonKingEventClearCount, entry.dungeonKingEventEntryLogs) = (king.Clears, [.. king.Claimed]);
        if (moon.BuffId != 0) (entry.fullMoonBuffId, entry.fullMoonBuffRemainingTime) = (moon.BuffId, Realm.SecondsUntil(moon.End));
    }

    // --- The dungeon king ---

    DungeonKing Reign(Hero hero)
    {
        // Crown must see the old End. Were End replaced first by that of a coming event, Crown
        // would find it still ahead and return, and the old clears would count in the new event.
        Crown(hero);
        hero.Of<DungeonKing>().End = Season.Read(Tables.dungeonKingEvent.endTime);
        return hero.Of<DungeonKing>();
    }

    /// <summary>When the hero's event is over, the best of all who took part get the winner's rewards, and all begin anew.</summary>
    void Crown(Hero hero)
    {
        // The end is copied here because it picks the contestants below, whichever hero's call has
        // brought the settlement about.
        if (hero.Of<DungeonKing>() is not { Clears: > 0, End: var end } || Realm.Now < end) return;
        var contestants = Realm.Accounts.Heroes.Where(other => other.Of<DungeonKing>().End == end).ToArray();
        // With a best of 45 clears most is 60 and nobody wins; with 72 it is 72, and two heroes
        // who both have 72 both win.
        int most = Math.Max(ResidentsBestClears, contestants.Max(other => other.Of<DungeonKing>().Clears));
        foreach (var other in contestants)
        {
            // The count is compared before it is set to 0. As all contestants are reset in one go,
            // the next of them to come has no clears left and starts no second payment.
            var king = other.Of<DungeonKing>();
            if (king.Clears == most) Post(other, "KING", Tables.dungeonKingEventWinnerRewards.Select(row => new Stack(row.itemId, row.count, row.owned)));
            (king.Clears, king.Claimed) = (0, []);
        }
    }

    Reply<DungeonKingEventRewardReceiveResponseBody> RewardClears(Player player, DungeonKingEventRewardReceiveCommandBody command)
    {
        const int Trading = 102, Over = 103, NotReached = 104, Had = 105, NoRoom = 106;
        // Reign comes first, so clears from an event that is over cannot pay for a step of the
        // next. An unknown entry id gives null, which is answered as NotReached.
        var (king, step) = (Reign(player.Hero), Array.Find(Tables.dungeonKingEventEntries, row => row.entryId == command.entryId));
        if (Realm.IsTrading(player)) return Trading;
        if (!IsKingSought) return Over;
        if (step == null || king.Clears < step.requiredClearCount) return NotReached;
        if (king.Claimed.Contains(step.entryId)) return Had;
        var deal = new Deal(player.Hero).Give(step.itemId, step.itemCount);
        if (deal.Close() != null) return NoRoom;
        king.Claimed.Add(step.entryId);
        // The reply carries one slot, and Single throws unless the gift has changed exactly one.
        return new DungeonKingEventRewardReceiveResponseBody { changedInventorySlot = deal.Changes.Single() };
    }

    // --- Lucky bags ---

    Tally Everybodys => Realm.SharedCounts.Month;

    void DropBag(Hero hero)
    {
        var deal = new Deal(hero).Give(Bags.luckyBagItemId, 1);
        // Any lack on Close sends the bag by mail instead, so the kills that earned it are not
        // lost; the client learns which way it came from isMail.
        bool isMail = deal.Close() != null;
        if (isMail) Post(hero, "EVENT", [new(Bags.luckyBagItemId, 1)]);
        hero.Player?.Send(new SEBLuckyBagAcquiredEventBody { count = 1, isMail = isMail, changedInventorySlots = deal.Changes });
    }

    Reply<LuckyBagEventInfoResponseBody> DescribeBags(Player player, LuckyBagEventInfoCommandBody command)
    {
        // The ids and the counts sent below are parallel lists drawn from this one tally. The
        // exchangedCount of each ware comes from the shared tally instead.
        var had = Realm.ThisMonth(player.Hero).All(Exchanges);
        return new LuckyBagEventInfoResponseBody
        {
            eventId = Bags.eventId, startTime = Season.Read(Bags.startTime), endTime = Season.Read(Bags.endTime),
            rewardEndTime = Season.Read(Bags.rewardEndTime),
            buffDuration = Bags.buffDuration, luckyBagItemId = Bags.luckyBagItemId, imageFileName = Bags.imageFileName,
            receiveRewardEntries = [.. had.Keys], receiveRewardCounts = [.. had.Values],
            lukcyBagEventRewardEntries = [.. Tables.luckyBagEventRewardEntries.Select(row => new PDLuckyBagEventRewardEntry
            {
                entryId = row.entryId, sortNo = row.entryId, requiredLuckyBagCount = row.requiredLuckyBagCount, type = row.type, itemId = row.itemId,
                itemCount = row.itemCount, exchangeableCount = row.exchangeableCount, serverExchangeableCount = row.serverExchangeableCount,
                exchangedCount = Everybodys[Exchanges, row.entryId],
            })],
        };
    }

    Reply<LuckyBagEventRewardReceiveResponseBody> Exchange(Player player, LuckyBagEventRewardReceiveCommandBody command)
    {
        const int Unknown = 101, Trading = 102, Over = 103, TooFew = 104, NoRoom = 105, HadEnough = 106, SoldOut = 107;
        var (hero, id, own) = (player.Hero, command.entryId, Realm.ThisMonth(player.Hero));
        if (Array.Find(Tables.luckyBagEventRewardEntries, row => row.entryId == id) is not { } ware) return Unknown;
        if (Realm.IsTrading(player)) return Trading;
        // Exchanging goes on until rewardEndTime, whereas bags drop only until endTime.
        if (!IsBetween(Bags.startTime, Bags.rewardEndTime)) return Over;
        // A limit of 0 means none, for the hero's own limit as for the realm's. With a limit of 3,
        // a hero who has had 2 passes and is then told that 0 remain.
        if (ware.exchangeableCount > 0 && own[Exchanges, id] >= ware.exchangeableCount) return HadEnough;
        if (ware.serverExchangeableCount > 0 && Everybodys[Exchanges, id] >= ware.serverExchangeableCount) return SoldOut;
        // The price and the gift are in one deal. A ware that is no item gives nothing here, only
        // takes the bags, and its buff follows below.
        var deal = new Deal(hero).Take(Bags.luckyBagItemId, ware.requiredLuckyBagCount);
        if (ware.type == GiftKind.Item) deal.Give(ware.itemId, ware.itemCount);
        if (deal.Close() is { } lack) return lack == Lack.Room ? NoRoom : TooFew;
        // Building the reply is also what counts the exchange: the two increments write to the
        // hero's tally and to the shared one. It must therefore happen once, and only after the
        // deal has closed.
        var reply = new LuckyBagEventRewardReceiveResponseBody
        {
            changedInventorySlots = deal.Changes, remainExchangeableCount = ware.exchangeableCount - ++own[Exchanges, id],
            remainServerExchangeableCount = ware.serverExchangeableCount - ++Everybodys[Exchanges, id],
        };
        if (ware.type == GiftKind.Item) return reply;
        // A new buff replaces one that still runs; the time left of the old one is not added.
        var moon = hero.Of<Moonlight>();
        (moon.BuffId, moon.End) = (Luck.OneOf(Tables.fullMoonBuffs).buffId, Realm.In(Bags.buffDuration));
        (reply.fullMoonBuffId, reply.fullMonnBuffRemainingTime) = (moon.BuffId, Bags.buffDuration);
        return reply;
    }

    /// <summary>
    /// Only heroes of present players are looked at, so the buff of an absent one stays recorded
    /// until he is back.
    /// </summary>
    public override void Service()
    {
        foreach (var player in Realm.Players)
            if (player.Hero?.Of<Moonlight>() is { BuffId: > 0 } moon && moon.End <= Realm.Now) moon.BuffId = 0;
    }

    /// <summary>
    /// The end time is not checked here: a buff works until Service has set its id to 0.
    /// </summary>
    public static IEnumerable<Bonus> Bonuses(GameData data, Hero hero) =>
        from moon in data.Tables.fullMoonBuffs where moon.buffId == hero.Of<Moonlight>().BuffId select new Bonus(moon.attrId, moon.value);

    // --- VIP points ---

    Reply<VipPointEventEntryRewardReceiveResponseBody> RewardVipPoints(Player player, VipPointEventEntryRewardReceiveCommandBody command)
    {
        const int NotReached = 101, Had = 102, NoRoom = 103, Trading = 104;
        var (counts, id) = (Realm.ThisMonth(player.Hero), command.entryId);
        var step = Array.Find(Tables.vipPointEventEntries, row => (row.eventId, row.entryId) == (command.eventId, id));
        if (Realm.IsTrading(player)) return Trading;
        // An unknown step, a time outside the period and too few points share one answer. Points
        // can be claimed until rewardEndTime, though they are earned only until endTime.
        if (step == null || !IsBetween(Vip.startTime, Vip.rewardEndTime) || counts[VipPoints] < step.requiredVipPoint) return NotReached;
        if (counts[VipRewards, id] > 0) return Had;
        var deal = new Deal(player.Hero)
            .Give(from row in Tables.vipPointEventEntryRewards where row.entryId == id select new Stack(row.itemId, row.itemCount, row.itemOwned));
        if (deal.Close() != null) return NoRoom;
        // The mark lies in the same tally as the points, under the entry id, and the test above
        // reads it.
        counts[VipRewards, id] = 1;
        return new VipPointEventEntryRewardReceiveResponseBody { changedInventorySlots = deal.Changes };
    }

    public override void Outfit(Hero veteran)
    {
        if (Realm.Options.Promotes) new Deal(veteran).Give(Bags.luckyBagItemId, 30).Close();
    }
}
