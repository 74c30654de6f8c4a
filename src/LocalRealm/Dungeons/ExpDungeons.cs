/*
 * Runs the experience dungeon, where a hero fights waves of monsters and is paid when the run
 * ends. ExpDungeons answers the commands, counts the day's plays and starts an ExpRun at the
 * hero's tradition. The run sends a wave, waits until OnSlain finds no creature left, and then
 * sends the next or ends as won. Conclude pays experience by the outcome, and for a win also notes
 * the time on the board and deals the reward cards.
 */
namespace Zererizoz.LocalRealm;

/// <summary>The experience dungeon, a few times a day. It is as hard as the hero's tradition.</summary>
sealed class ExpDungeons() : Mode<ExpRun>(Venture.ExpDungeon)
{
    WPDExpDungeon Dungeon => Tables.expDungeons[0];

    /// <summary>
    /// Each tradition has a board of its own, so times are compared only at equal difficulty.
    /// </summary>
    static Board BoardOf(int tradition) => new(Venture.ExpDungeon, Difficulty: tradition);

    public override int PlaysADay => Dungeon.enterCount;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<ExpDungeonInfoCommandBody, ExpDungeonInfoResponseBody>(Inform);
        commands.Play<ExpDungeonPlayCommandBody, ExpDungeonPlayResponseBody>(Play);
        // Picking one card and picking all share this path; the single reply takes the first gear
        // or slot, and whichever the prize is not stays empty.
        PlayCards<ExpDungeonClearRewardPickCommandBody, ExpDungeonClearRewardPickResponseBody>(commands, isAll: false, pick => new()
        {
            dia = pick.Dia, pickedPickEntryId = pick.EntryId, rewardGear = pick.Gears.FirstOrDefault(), changedInventorySlot = pick.Slots.FirstOrDefault(),
        });
        PlayCards<ExpDungeonClearRewardPickAllCommandBody, ExpDungeonClearRewardPickAllResponseBody>(commands, isAll: true, pick => new()
        {
            dia = pick.Dia, rewardGears = pick.Gears, changedInventorySlots = pick.Slots,
        });
        LeadOut<CEBExpDungeonAbandonEventBody>(commands);
        LeadOut<CEBExpDungeonExitEventBody>(commands);
    }

    public override void Describe(Player player, HeroLoginResponseBody entry) =>
        (entry.expDungeonPlayCount, entry.expDungeonPlayCountOfLastDate) = (PlaysToday(player.Hero), PlaysYesterday(player.Hero));

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot) => snapshot.expDungeonDifficulties =
    [
        .. from record in Records(tradition => BoardOf(tradition).Of(hero))
           select new WPDAHExpDungeonDifficulty { expDungeonId = Dungeon.expDungeonId, tradition = record.tradition, bestPlayTime = record.bestPlayTime },
    ];

    /// <summary>
    /// The caller says whose best is wanted, the hero's or the server's. Traditions without one are
    /// left out.
    /// </summary>
    static PDExpDungeonBestRecord[] Records(Func<int, Best> bestOf) =>
    [
        .. from tradition in SoloDungeons.Traditions
           let best = bestOf(tradition)
           where best != null
           select new PDExpDungeonBestRecord { tradition = tradition, accountHeroId = best.Hero.Id, name = best.Hero.Self.name, bestPlayTime = best.Value },
    ];

    /// <summary>
    /// The par for the server's records grows with the tradition: at 3 it is 71 + 4 × 3 = 83.
    /// </summary>
    Reply<ExpDungeonInfoResponseBody> Inform(Player player, ExpDungeonInfoCommandBody command) => new ExpDungeonInfoResponseBody
    {
        date = Today, playCount = PlaysToday(player.Hero), myBestRecords = Records(tradition => BoardOf(tradition).Of(player.Hero)),
        bestRecords = Records(tradition => BoardOf(tradition).OnServer(Realm, player.Hero, par: 71 + 4 * tradition)),
    };

    Reply<ExpDungeonPlayResponseBody> Play(Player player, ExpDungeonPlayCommandBody command)
    {
        // The day is kept from before the play is counted, so that giving it back after midnight
        // still returns it to the day it was taken from.
        var (hero, day) = (player.Hero, Today);
        // The quest is checked before CountPlay, so a refused hero loses no play.
        if (!hero.IsPast(Dungeon.requiredMainQuestId)) return NotOpen;
        if (!CountPlay(hero, PlaysADay)) return NoPlaysLeft;
        var member = new ExpRun(Realm, Dungeon, BoardOf(hero.Self.tradition)).Enter(player, new(0, 0, (float)Dungeon.startZPosition));
        member.GiveBack = () => UncountPlay(hero, day);
        return new ExpDungeonPlayResponseBody { date = Today, myAccountHero = member.Own };
    }
}

/// <summary>Waves that close in from all sides, each larger than the one before. The next comes when the last has fallen.</summary>
sealed class ExpRun : Run
{
    const double BetweenWaves = 2, Ring = 11;

    readonly WPDExpDungeon dungeon;
    readonly Board board;
    /// <summary>
    /// The number of the wave last sent, and 0 until the first.
    /// </summary>
    int wave;

    public ExpRun(Realm realm, WPDExpDungeon dungeon, Board board)
        : base(realm, Venture.ExpDungeon, new(dungeon.startDelayTime, dungeon.limitTime, dungeon.rewardDuration)) =>
        (this.dungeon, this.board, Difficulty) = (dungeon, board, board.Difficulty);

    protected override double Pace => 2;

    /// <summary>
    /// Every monster the run will send, wave by wave: three waves give 4 + 5 + 6 = 15. It must
    /// agree with SendWave in size and kind, or it would describe other monsters than those that
    /// come.
    /// </summary>
    protected override IEnumerable<int> Host =>
        from wave in Enumerable.Range(1, dungeon.waveCount) from _ in Enumerable.Range(0, Size(wave)) select SoloDungeons.TrialMonster(Difficulty, wave);

    static int Size(int wave) => 3 + wave;

    protected override void OnStart() => SendWave();

    void SendWave()
    {
        // Raised before use, so the first wave is 1 and the monsters, their number and the event
        // all go by the same wave.
        int count = Size(++wave);
        var monsters = new PDExpDungeonMonsterInstance[count];
        for (int i = 0; i < count; i++)
        {
            // The monsters are spread evenly by their index on a ring around the center.
            var creature = Spawn<PDExpDungeonMonsterInstance>(SoloDungeons.TrialMonster(Difficulty, wave), Around(default, Ring, i, count), Manner.Hunts);
            // They drop nothing, as this run pays through Conclude and the cards.
            creature.HasLoot = false;
            monsters[i] = (PDExpDungeonMonsterInstance)creature.Record;
        }
        Tell(new SEBExpDungeonWaveStartEventBody { wave = wave, monsters = monsters });
    }

    protected override void OnSlain(Creature creature, Member by)
    {
        // While any of the wave still stands, nothing happens; the next wave depends on the last
        // one falling.
        if (Creatures.Any()) return;
        if (wave == dungeon.waveCount) End(isWon: true);
        else After(BetweenWaves, SendWave);
    }

    protected override void Conclude(Member member)
    {
        const int rateOfWave = 1_000;
        // Who gives up gets neither experience nor an event from here.
        if (member.Outcome == Outcome.GaveUp) return;
        var grade = Tables.expDungeonClearGrades.ByTime(PlayTime, grade => grade.playTimeLimit);
        // A win is paid by the grade of its time. A loss is paid for the waves that fell whole, so
        // losing in the fourth gives 3 × 1,000 = 3,000; the one under way does not count.
        int rate = member.Outcome == Outcome.Won ? grade.expRewardRate : (wave - 1) * rateOfWave;
        int exp = Tables.expDungeonDifficulties.First(row => row.tradition == Difficulty).exp.AtRate(rate);
        member.Reward(exp);
        if (member.Outcome == Outcome.Lost)
        {
            member.Send(new SEBExpDungeonFailEventBody { accountHero = member.Own, rewardExp = exp });
            return;
        }
        // Only a win gets this far, so lost runs leave no time on the board.
        board.Note(member.Hero, PlayTime);
        // The prices are for taking all cards, then for the second, third and fourth; none is
        // listed for the first.
        member.Cards = new(member, from reward in Tables.expDungeonAvailableRewards where reward.tradition == Difficulty select reward.itemId,
            [dungeon.rewardPickAllUnOwnDia, dungeon.rewardPick2UnOwnDia, dungeon.rewardPick3UnOwnDia, dungeon.rewardPick4UnOwnDia]);
        member.Send(new SEBExpDungeonClearEventBody
        {
            accountHero = member.Own, clearGradeId = grade.expDungeonClearGradeId, playTime = PlayTime, rewardExp = exp,
            pickEntries = member.Cards.As((id, prize) => new PDExpDungeonClearRewardPickEntry
            {
                id = id, type = prize.Type, rewardGear = prize.Preview(), itemId = prize.ItemId,
            }),
        });
    }

    protected override SEBServerEventBody ExitEvent(int continentId) => new SEBExpDungeonExitEventBody { continentId = continentId };
}
