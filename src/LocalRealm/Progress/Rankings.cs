/*
 * Answers requests for five ranking boards and lets heroes cheer for one another. Each board is
 * computed at the request: Best or Ladder puts the heroes in order, and Board cuts the list,
 * numbers the rows and collects the worn gear. Both cheer commands find their target in their own
 * way and then share Cheer, which keeps the day's limits, the realm's totals and the sender's
 * reward.
 */
namespace Zererizoz.LocalRealm;

/// <summary>How often each hero has been cheered. Residents aren't saved, so the realm keeps it for all.</summary>
[Saved("Cheers")]
sealed class Cheers
{
    /// <summary>
    /// Keyed by hero id. Cheer also copies the new total to the ranker, but replies to count
    /// requests read it from here.
    /// </summary>
    public Dictionary<int, int> Received { get; init; } = [];
}

/// <summary>The five boards of a server, and the cheers for those who stand on them.</summary>
sealed class Rankings : Feature
{
    const int NotFound = 101, NotAgain = 102, Places = 100;
    const string Cheered = "Cheered";

    public override void Add(RealtimeCommands commands)
    {
        // Each handler supplies an order and a row with only its board's own value, since Board
        // fills in what the rows have in common.
        commands.Play<BattlePowerRankingsCommandBody, BattlePowerRankingsResponseBody>((player, _) =>
        {
            var (rows, gear) = Board(Best(player, Power), hero => new PDBattlePowerRanking { battlePower = Power(hero) });
            return new BattlePowerRankingsResponseBody { battlePowerRankings = rows, rankingEquippedGear = gear };
        });
        commands.Play<LevelRankingsCommandBody, LevelRankingsResponseBody>((player, _) =>
        {
            // Tuples compare from left to right, so experience only decides between equal levels:
            // level 50 with 10 points stands above level 49 with 900.
            var (rows, gear) = Board(Best(player, hero => (hero.TotalLevel, hero.Self.exp)), hero => new PDLevelRanking { level = hero.TotalLevel });
            return new LevelRankingsResponseBody { levelRankings = rows, rankingEquippedGear = gear };
        });
        commands.Play<GoldRankingsCommandBody, GoldRankingsResponseBody>((player, _) =>
        {
            var (rows, gear) = Board(Best(player, hero => hero.Balance(Currency.Gold)), hero => new PDGoldRanking { gold = hero.Balance(Currency.Gold) });
            return new GoldRankingsResponseBody { goldRankings = rows, rankingEquippedGear = gear };
        });
        commands.Play<FieldOfHonorRankingsCommandBody, FieldOfHonorRankingsResponseBody>((player, _) =>
        {
            // The order is the ladder's own, so the battle power shown needn't fall from row to
            // row.
            var (rows, gear) = Board(Ladder(player), hero => new PDFieldOfHonorRanking { battlePower = Power(hero) });
            return new FieldOfHonorRankingsResponseBody { fieldOfHonorRankings = rows, rankingEquippedGears = gear };
        });
        commands.Play<AbyssTowerRankingsCommandBody, AbyssTowerRankingsResponseBody>((player, _) =>
        {
            // Heroes without a floor are dropped before Board takes its places, so they use up
            // none.
            var (rows, gear) = Board(Best(player, Floor).Where(hero => Floor(hero) > 0), hero => new PDAbyssTowerRanking { floor = Floor(hero) });
            return new AbyssTowerRankingsResponseBody { abyssTowerRankings = rows, rankingEquippedGear = gear };
        });
        AddCheers(commands);
    }

    int Power(Hero hero) => HeroValues.BattlePower(Realm.Data, hero);

    int Floor(Hero hero) => AbyssTowers.FloorOf(Realm, hero);

    /// <summary>
    /// The sort is lazy and stable: it runs when Board reads it, and equal heroes keep the order of
    /// PeersOf.
    /// </summary>
    IEnumerable<Hero> Best<T>(Player asker, Func<Hero, T> value) => Realm.PeersOf(asker.Hero).OrderByDescending(value);

    List<Hero> Ladder(Player asker) => new Ladder(Realm, asker.Hero.ServerId).Heroes;

    static (TRow[] Rows, PDRankingEquippedGear[] Gear) Board<TRow>(IEnumerable<Hero> inOrder, Func<Hero, TRow> begin) where TRow : PDRanking
    {
        // Made into a list because rows and gear both go through it. Otherwise the whole sort
        // would run twice.
        var heroes = inOrder.Take(Places).ToList();
        return ([.. heroes.Select(Row)], [.. heroes.SelectMany(hero => hero.Worn.Select(gear => Worn(hero, gear)))]);

        // The index comes from Select and starts at 0, so the first hero gets ranking 1. The row
        // from begin is filled in place.
        TRow Row(Hero hero, int index)
        {
            var (row, self) = (begin(hero), hero.Self);
            (row.ranking, row.accountHeroId, row.heroId, row.name) = (index + 1, hero.Id, self.heroId, self.name);
            (row.heroLevel, row.tradition) = (self.level, self.tradition);
            (row.costumeId, row.costumeVisible, row.mountTier) = (hero.CostumeId, hero.CostumeVisible, hero.MountTier);
            return row;
        }
    }

    /// <summary>
    /// Gear travels as one flat list for the whole board, so each piece carries the id of its
    /// wearer.
    /// </summary>
    static PDRankingEquippedGear Worn(Hero hero, PDAccountHeroGearEx gear) => new()
    {
        accountHeroId = hero.Id, gearId = gear.gearId, grade = gear.grade, enchantLevel = gear.enchantLevel, elemental = gear.elemental,
        elementalLevel = gear.elementalLevel, slotId = gear.equippedGearSlotId,
    };

    // --- Cheers ---

    void AddCheers(RealtimeCommands commands)
    {
        commands.Play<AccountHeroCheerCountCommandBody, AccountHeroCheerCountResponseBody>((_, command) =>
            new AccountHeroCheerCountResponseBody { receivedCheerCount = Realm.Of<Cheers>().Received.GetValueOrDefault(command.accountHeroId) });
        commands.Play<SendCheerCommandBody, SendCheerResponseBody>((player, command) => Cheer(
            player.Hero, Realm.FindHero(command.accountHeroId),
            (own, count) => new SendCheerResponseBody { date = Realm.Now.DateTime, accountHero = own, tagetAccountHeroReceivedCheerCount = count }));
        // Ranks count from 1, so rank 1 is element 0. A rank of 0 or beyond the ladder gives null,
        // which Cheer answers with NotFound. The ladder is read anew, so the cheer goes to whoever
        // holds the place now.
        commands.Play<SendFieldOfHonorRankingCheerCommandBody, SendFieldOfHonorRankingCheerResponseBody>((player, command) => Cheer(
            player.Hero, Ladder(player).ElementAtOrDefault(command.targetRanking - 1),
            (own, count) => new SendFieldOfHonorRankingCheerResponseBody
            {
                date = Realm.Now.DateTime, accountHero = own, tagetAccountHeroReceivedCheerCount = count,
            }));
    }

    Reply<T> Cheer<T>(Hero hero, Hero ranker, Func<PDAccountHero, int, T> reply) where T : ResponseBody, new()
    {
        if (ranker == null) return NotFound;
        var (today, received) = (Realm.Today(hero), Realm.Of<Cheers>().Received);
        // TryAdd records the cheer as well as testing it, so it must stay the last check. The
        // first test limits how many heroes can be cheered in a day, and limit 1 allows each of
        // them once.
        if (today.All(Cheered).Count >= Limits.Cheers || !today.TryAdd(Cheered, limit: 1, id: ranker.Id)) return NotAgain;
        ranker.Self.receivedCheerCount = received[ranker.Id] = received.GetValueOrDefault(ranker.Id) + 1;
        hero.Gain(Realm.Data, Realm.Data.TraditionOf(hero.Self).trainingRewardExp);
        // The hero's form is made after Gain, so it includes the experience for this cheer.
        return reply(HeroForms.Own(Realm.Data, hero), received[ranker.Id]);
    }

    public override void Describe(Player player, HeroLoginResponseBody entry) => entry.cheerAccountHeroes = [.. Realm.Today(player.Hero).All(Cheered).Keys];
}
