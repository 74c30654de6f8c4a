/*
 * Runs the gold dungeon, where thieves must be caught before they reach the exit. GoldDungeons
 * answers the commands, counts the day's plays and starts a GoldRun at the hero's tradition. The
 * run sends thieves one by one on a timer, whether or not earlier ones have fallen. Each fall and
 * each escape that a client reports leads to Judge, which decides between loss, win and going on.
 * The gold is carried by the thieves, so Conclude only notes the time and tells the outcome.
 */
namespace Zererizoz.LocalRealm;

/// <summary>The gold dungeon, a few times a day. It is as hard as the hero's tradition.</summary>
sealed class GoldDungeons() : Mode<GoldRun>(Venture.GoldDungeon)
{
    WPDGoldDungeon Dungeon => Tables.goldDungeons[0];

    static Board BoardOf(int tradition) => new(Venture.GoldDungeon, Difficulty: tradition);

    public override int PlaysADay => Dungeon.enterCount;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<GoldDungeonInfoCommandBody, GoldDungeonInfoResponseBody>(Inform);
        commands.Play<GoldDungeonPlayCommandBody, GoldDungeonPlayResponseBody>(Play);
        // The client reports an escape, but LetGo decides whether the thief is near enough to the
        // exit. NotOpen answers a player outside such a run as well as a report that does not
        // hold.
        commands.Play<GoldDungeonMonsterRunAwayCommandBody, GoldDungeonMonsterRunAwayResponseBody>((player, command) =>
            MemberOf(player)?.Run is GoldRun run && run.LetGo(command.monsterInstanceId)
                ? new GoldDungeonMonsterRunAwayResponseBody { monsterInstanceId = command.monsterInstanceId }
                : NotOpen);
        LeadOut<CEBGoldDungeonAbandonEventBody>(commands);
        LeadOut<CEBGoldDungeonExitEventBody>(commands);
    }

    public override void Describe(Player player, HeroLoginResponseBody entry) =>
        (entry.goldDungeonPlayCount, entry.goldDungeonPlayCountOfLastDate) = (PlaysToday(player.Hero), PlaysYesterday(player.Hero));

    static PDGoldDungeonBestRecord[] Records(Func<Board, Best> bestOf) =>
    [
        .. from tradition in SoloDungeons.Traditions
           let best = bestOf(BoardOf(tradition))
           where best != null
           select new PDGoldDungeonBestRecord { tradition = tradition, accountHeroId = best.Hero.Id, name = best.Hero.Self.name, bestPlayTime = best.Value },
    ];

    /// <summary>
    /// The par for the server's records is 92 plus the tradition, so 97 at 5.
    /// </summary>
    Reply<GoldDungeonInfoResponseBody> Inform(Player player, GoldDungeonInfoCommandBody command) => new GoldDungeonInfoResponseBody
    {
        date = Today, playCount = PlaysToday(player.Hero), myBestRecords = Records(board => board.Of(player.Hero)),
        bestRecords = Records(board => board.OnServer(Realm, player.Hero, par: 92 + board.Difficulty)),
    };

    Reply<GoldDungeonPlayResponseBody> Play(Player player, GoldDungeonPlayCommandBody command)
    {
        // Kept now, so that GiveBack returns the play to the day it was counted on, even past
        // midnight.
        var (hero, day) = (player.Hero, Today);
        if (!hero.IsPast(Dungeon.requiredMainQuestId)) return NotOpen;
        if (!CountPlay(hero, PlaysADay)) return NoPlaysLeft;
        var member = new GoldRun(Realm, Dungeon, BoardOf(hero.Self.tradition)).Enter(player, new(0, 0, (float)Dungeon.startZPosition));
        member.GiveBack = () => UncountPlay(hero, day);
        return new GoldDungeonPlayResponseBody { date = Today, myAccountHero = member.Own };
    }
}

/// <summary>
/// Thieves run for the exit, wave by wave, and drop their gold when they fall; the last of each wave has a pocket of it besides, a heavy one
/// if nobody has got away.
/// It is lost when more than half get away.
/// </summary>
sealed class GoldRun : Run
{
    const int InEachWave = 4;

    /// <summary>A thief's place is reported only once a second.</summary>
    const double Tolerance = 8;

    readonly WPDGoldDungeon dungeon;
    readonly Board board;
    /// <summary>
    /// Both count over the whole run, not by wave.
    /// </summary>
    int sent, escaped;

    public GoldRun(Realm realm, WPDGoldDungeon dungeon, Board board)
        : base(realm, Venture.GoldDungeon, new(dungeon.startDelayTime, dungeon.limitTime, dungeon.rewardDuration)) =>
        (this.dungeon, this.board, Difficulty) = (dungeon, board, board.Difficulty);

    /// <summary>The hero has to catch them first.</summary>
    protected override double Severity => 0.7;

    /// <summary>Thieves run.</summary>
    protected override double Pace => 0.8;

    protected override IEnumerable<int> Host => Enumerable.Repeat(SoloDungeons.Thief(Difficulty), Thieves);

    /// <summary>
    /// All thieves of the run; five waves make 20.
    /// </summary>
    int Thieves => dungeon.waveCount * InEachWave;

    protected override void OnStart() => SendThief();

    void SendThief()
    {
        // The count of thieves gives wave and turn, both from 0: with 5 already sent, the next is
        // wave 1, turn 1, and the event calls it wave 2.
        var (wave, turn) = Math.DivRem(sent++, InEachWave);
        if (turn == 0) Tell(new SEBGoldDungeonWaveStartEventBody { wave = wave + 1, monsterCount = InEachWave });
        var start = Around(new(0, 0, (float)dungeon.spawnZPosition), dungeon.spawnRadius / 2, turn, InEachWave);
        var thief = Spawn<PDGoldDungeonMonsterInstance>(SoloDungeons.Thief(Difficulty), start, Manner.Runs, isTold: true);
        // The pockets are taken off the promised gold before it is shared out. With 5 waves,
        // 30,000 gold and pockets of 1,000, each of 20 thieves carries (30,000 - 5,000) / 20 =
        // 1,250. A heavy pocket is not counted in this.
        int pockets = dungeon.waveCount * Realm.Data.Item(Items.GoldPocket).value1;
        (thief.HasLoot, thief.Purse) = (false, (Yields.GoldOf(Venture, Difficulty) - pockets) / Thieves);
        // This thief is already in the count, so equality marks the very last one. Whether his
        // pocket is heavy is settled as he appears; later escapes do not change it.
        if (turn == InEachWave - 1) thief.Booty = [sent == Thieves && escaped == 0 ? Items.GoldPocket + 1 : Items.GoldPocket];
        // Each thief sets the timer for the next, with a longer pause after a full wave, and the
        // last sets none.
        if (sent < Thieves) After(turn == InEachWave - 1 ? dungeon.waveInterval : dungeon.spawnInterval, SendThief);
    }

    /// <returns>whether that thief is at the exit.</returns>
    public bool LetGo(long instanceId)
    {
        var exit = new PDVector3(0, 0, (float)dungeon.targetZPosition);
        var thief = Creatures.FirstOrDefault(creature => creature.Record.instanceId == instanceId);
        // A thief who has already fallen or left is not found, so a repeated report is not counted
        // twice.
        if (thief == null || !thief.IsWithin(exit, dungeon.targetRadius + Tolerance)) return false;
        // Taken away before Judge runs, since the win depends on no creature being left.
        Place.Bury(thief);
        escaped++;
        Judge();
        return true;
    }

    protected override void OnSlain(Creature creature, Member by) => Judge();

    void Judge()
    {
        // Exactly half may escape: of 20, the tenth gives 20 > 20 and goes on, the eleventh loses.
        // This comes first, so a last thief who tips the balance makes a loss and not a win.
        if (escaped * 2 > Thieves) End(isWon: false);
        else if (sent == Thieves && !Creatures.Any()) End(isWon: true);
    }

    protected override void Conclude(Member member)
    {
        // Giving up passes both checks without an event or a record.
        if (member.Outcome == Outcome.Lost) member.Send(new SEBGoldDungeonFailEventBody());
        if (member.Outcome != Outcome.Won) return;
        board.Note(member.Hero, PlayTime);
        member.Send(new SEBGoldDungeonClearEventBody { playTime = PlayTime });
    }

    protected override SEBServerEventBody ExitEvent(int continentId) => new SEBGoldDungeonExitEventBody { continentId = continentId };
}
