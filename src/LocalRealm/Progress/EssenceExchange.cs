/*
 * Runs a timed exchange on each continent in which a hero hands in essences for items, claims the
 * round's reward and pays gold for the next round. Describe at login and Service during play renew
 * ended turns through Renew and Begin, and Forms turns them into messages. The commands share one
 * stored EssenceTurn per continent and work only while Running returns it. Within a round the
 * order is HandIn until nothing is missing, then Claim, then GoOn, while Restart swaps the whole
 * turn for a new one at any point.
 */
namespace Zererizoz.LocalRealm;

/// <summary>A hero's present turn on each continent.</summary>
[Saved("EssenceTurns")]
sealed class EssenceTurns
{
    /// <summary>
    /// Keyed by continent id. An ended turn stays here until Begin replaces it, because its number
    /// is needed to count on.
    /// </summary>
    public Dictionary<int, EssenceTurn> ByContinent { get; init; } = [];
}

sealed class EssenceTurn
{
    public int No { get; init; }
    public Deadline End { get; set; }
    public int Round { get; set; } = 1;
    /// <summary>
    /// Claim sets this and GoOn clears it, so a round pays once and can't be left before it has
    /// paid.
    /// </summary>
    public bool IsClaimed { get; set; }

    /// <summary>The essences handed in this round, by monster.</summary>
    public Dictionary<int, int> Handed { get; init; } = [];
}

/// <summary>Essences are handed in round by round, for as long as a continent's turn lasts.</summary>
sealed class EssenceExchange : Feature
{
    const int Outdated = 101, BagIsFull = 102, NotNow = 103;

    readonly Pulse looks = new(every: 1);

    /// <summary>
    /// Only continents that have rounds in the tables take part. The query runs afresh at each use.
    /// </summary>
    IEnumerable<int> Continents => Tables.essenceExchangeRounds.Select(round => round.continentId).Distinct();

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<EssenceExchangeSubmitCommandBody, EssenceExchangeSubmitResponseBody>(HandIn);
        commands.Play<EssenceExchangeRoundRewardReceiveCommandBody, EssenceExchangeRoundRewardReceiveResponseBody>(Claim);
        commands.Play<EssenceExchangeNextRoundCommandBody, EssenceExchangeNextRoundResponseBody>(GoOn);
        commands.Play<EssenceExchangeContinentInitCommandBody, EssenceExchangeContinentInitResponseBody>(Restart);
    }

    // --- Turns ---

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        Renew(player.Hero);
        entry.essenceExchangeContinents = Forms(player.Hero, Continents);
    }

    public override void Service()
    {
        // Ended turns are looked for only when the pulse is due. A player without a place in the
        // world is passed over, and the turn still counts as ended at a later look.
        if (!looks.IsDue(Realm.World)) return;
        foreach (var player in Realm.Players)
            if (Realm.World.Find(player)?.Place != null && HasEndedTurn(player.Hero))
                player.Send(new SEBEssenceExchangeInitEventBody { essenceExchangeContinents = Forms(player.Hero, Renew(player.Hero)) });
    }

    /// <summary>
    /// Uses End &lt;= Now, the exact opposite of the test in Running, so a turn is over for both at
    /// the very moment it ends. A continent without a stored turn isn't noticed here, but Renew
    /// begins one for it.
    /// </summary>
    bool HasEndedTurn(Hero hero)
    {
        foreach (var (_, turn) in hero.Of<EssenceTurns>().ByContinent)
            if (turn.End <= Realm.Now) return true;
        return false;
    }

    /// <returns>the continents on which a turn has begun.</returns>
    int[] Renew(Hero hero)
    {
        // The ids are put into an array before any turn begins. A lazy query read after the loop
        // would find every turn running and return nothing.
        int[] ended = [.. Continents.Where(id => Running(hero, id) == null)];
        foreach (int id in ended) Begin(hero, id);
        return ended;
    }

    EssenceTurn Begin(Hero hero, int continentId)
    {
        var turns = hero.Of<EssenceTurns>().ByContinent;
        // The old number is read before the entry is overwritten: no turn gives 0 and so turn 1,
        // and turn 4 is followed by turn 5. Round, claim and handed essences start from their
        // defaults.
        int last = turns.GetValueOrDefault(continentId)?.No ?? 0;
        return turns[continentId] = new() { No = last + 1, End = Realm.In(Rules.essenceExchangeDuration) };
    }

    /// <returns>null if there is no turn, or its time is over.</returns>
    EssenceTurn Running(Hero hero, int continentId) =>
        hero.Of<EssenceTurns>().ByContinent.GetValueOrDefault(continentId) is { } turn && turn.End > Realm.Now ? turn : null;

    /// <summary>
    /// Reads the stored turn by index, which throws if there is none, so Renew has to run first for
    /// these continents.
    /// </summary>
    PDAccountHeroEssenceExchangeContinent[] Forms(Hero hero, IEnumerable<int> continentIds) =>
    [
        .. from id in continentIds
           let turn = hero.Of<EssenceTurns>().ByContinent[id]
           select new PDAccountHeroEssenceExchangeContinent
           {
               continentId = id, turn = turn.No, turnRemainingTime = Realm.SecondsUntil(turn.End),
               round = new() { no = turn.Round, received = turn.IsClaimed, entries = [.. Entries(id, turn).Select(entry => Form(turn, entry))] },
           },
    ];

    Reply<EssenceExchangeContinentInitResponseBody> Restart(Player player, EssenceExchangeContinentInitCommandBody command)
    {
        var hero = player.Hero;
        // Only a running turn can be restarted for diamonds, since an ended one is renewed without
        // charge.
        if (Running(hero, command.continentId) == null) return Outdated;
        // Paying is the last check, so a refusal leaves the old turn with its rounds and essences
        // in place.
        if (!hero.PayDia(Tables.continents.First(row => row.continentId == command.continentId).essenceExchangeResetUnOwnDia)) return NotNow;
        var turn = Begin(hero, command.continentId);
        return new EssenceExchangeContinentInitResponseBody { turn = turn.No, turnRemainingTime = Realm.SecondsUntil(turn.End), dia = hero.Self.dia };
    }

    // --- Rounds ---

    WPDEssenceExchangeRound RoundOf(int continentId, int round) =>
        Array.Find(Tables.essenceExchangeRounds, row => (row.continentId, row.round) == (continentId, round));

    IEnumerable<WPDEssenceExchangeRoundEntry> Entries(int continentId, EssenceTurn turn) =>
        Tables.essenceExchangeRoundEntries.Where(row => (row.continentId, row.round) == (continentId, turn.Round));

    /// <summary>
    /// An entry that wants 10 essences with 4 handed in misses 6. A monster not yet in Handed
    /// counts as 0.
    /// </summary>
    static int Missing(EssenceTurn turn, WPDEssenceExchangeRoundEntry entry) => entry.essenceCount - turn.Handed.GetValueOrDefault(entry.monsterCharacterId);

    static PDAccountHeroEssenceExchangeRoundEntry Form(EssenceTurn turn, WPDEssenceExchangeRoundEntry entry) => new()
    {
        monsterCharacterId = entry.monsterCharacterId, useEssenceCount = entry.essenceCount - Missing(turn, entry), received = Missing(turn, entry) <= 0,
    };

    Reply<EssenceExchangeSubmitResponseBody> HandIn(Player player, EssenceExchangeSubmitCommandBody command)
    {
        var (hero, deal) = (player.Hero, new Deal(player.Hero));
        // The turn and round named by the client must be the present ones, so a request made
        // before a renewal or a new round isn't booked on the wrong one.
        if (Running(hero, command.continentId) is not { } turn || (turn.No, turn.Round) != (command.turn, command.round)) return Outdated;
        var parts = new Dictionary<WPDEssenceExchangeRoundEntry, int>();
        foreach (var entry in Entries(command.continentId, turn))
        {
            // Two monsters can leave the same essence.
            int held = new Bag(hero).CountOf(entry.essenceItemId) - parts.Where(part => part.Key.essenceItemId == entry.essenceItemId).Sum(part => part.Value);
            // Puts the count into both the deal and parts. With 5 of a shared essence, a first
            // entry that misses 3 takes 3, and a second that misses 4 gets the remaining 2.
            if (Math.Min(held, Missing(turn, entry)) is > 0 and var count) deal.Take(entry.essenceItemId, parts[entry] = count);
        }
        // Only entries that this hand-in completes give their item. Missing must still show the
        // state before the hand-in here, so this comes ahead of the update of Handed.
        deal.Give(from part in parts where part.Value == Missing(turn, part.Key) select new Stack(part.Key.itemId, part.Key.count, part.Key.owned));
        if (parts.Count == 0) return NotNow;
        if (deal.Close() != null) return BagIsFull;
        // Progress is written only once the deal has closed, so a refused deal leaves the counts
        // as they were. The reply below then reads the new counts.
        foreach (var (entry, count) in parts) turn.Handed[entry.monsterCharacterId] = turn.Handed.GetValueOrDefault(entry.monsterCharacterId) + count;
        hero.Did(new Deed.Used(Facility.Essences));
        return new EssenceExchangeSubmitResponseBody
        {
            changedEntries = [.. parts.Keys.Select(entry => Form(turn, entry))], changedInventorySlots = deal.Changes,
        };
    }

    Reply<EssenceExchangeRoundRewardReceiveResponseBody> Claim(Player player, EssenceExchangeRoundRewardReceiveCommandBody command)
    {
        var hero = player.Hero;
        if (Running(hero, command.continentId) is not { IsClaimed: false } turn || (turn.No, turn.Round) != (command.turn, command.round)) return Outdated;
        // A round is complete when no entry misses anything, so partial hand-ins can add up over
        // several requests.
        if (Entries(command.continentId, turn).Any(entry => Missing(turn, entry) > 0)) return NotNow;
        var deal = new Deal(hero).Give(
            from row in Tables.essenceExchangeRoundRewardEntries
            where (row.continentId, row.round) == (command.continentId, turn.Round)
            select new Stack(row.itemId, row.count, row.owned));
        if (deal.Close() != null) return BagIsFull;
        // Set after the deal has closed, so a hero with a full bag can make room and claim again.
        turn.IsClaimed = true;
        hero.Gain(Realm.Data, RoundOf(command.continentId, turn.Round).exp);
        return new EssenceExchangeRoundRewardReceiveResponseBody { changedInventorySlots = deal.Changes }.WithGrowthOf(hero);
    }

    Reply<EssenceExchangeNextRoundResponseBody> GoOn(Player player, EssenceExchangeNextRoundCommandBody command)
    {
        var hero = player.Hero;
        // After the last round there is no next row, so the turn stays claimed until it ends or is
        // restarted.
        if (Running(hero, command.continentId) is not { IsClaimed: true } turn || RoundOf(command.continentId, turn.Round + 1) == null) return Outdated;
        // The price stands in the row of the round being left: going from round 2 to 3 costs the
        // gold of row 2.
        if (!hero.PayGold(RoundOf(command.continentId, turn.Round).requiredGold)) return NotNow;
        (turn.Round, turn.IsClaimed) = (turn.Round + 1, false);
        // Handed is keyed by monster alone, so old counts would otherwise be credited to the same
        // monster in the new round.
        turn.Handed.Clear();
        return new EssenceExchangeNextRoundResponseBody { nextRound = turn.Round, unOwnGold = hero.Self.gold, ownGold = hero.Self.ownGold };
    }
}
