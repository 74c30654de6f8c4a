using static Zererizoz.LocalRealm.BattleCommands;

namespace Zererizoz.LocalRealm;

/// <summary>The tournament's trial.</summary>
sealed class TournamentTrials() : BattleMode<TournamentTrial>(Venture.Tournament)
{
    WPDTournamentArenaTrial Row => Tables.tournamentArenaTrial;

    protected override Terms Terms =>
        new(Battles.TournamentHours, Row.startDelayTime, Row.startDelayTime, Row.requiredMainQuestId, Row.requiredMountTier, Row.maxMemberCount)
        {
            FullCode = 102,
        };

    protected override bool AdmitsUnpaid => true;
    protected override int MostPlays(Hero hero) => Row.maxPlayCount;
    protected override TournamentTrial NewRun(Hero first, double wait) => new(Realm, Row, first, wait);

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<TournamentArenaTrialInfoCommandBody, TournamentArenaTrialInfoResponseBody>((player, _) =>
        {
            player.Hero.Did(new Deed.Used(Facility.Tournament));
            return Info(StateFor(player.Hero));
        });
        commands.Play<TournamentArenaTrialEnterCommandBody, TournamentArenaTrialEnterResponseBody>((player, _) => Admit(player, (own, others) =>
            new TournamentArenaTrialEnterResponseBody { startRemainingTime = SecondsToStart, myAccountHero = own, accountHeroes = others }));
        commands.Play<TournamentArenaTrialRevivalCommandBody, TournamentArenaTrialRevivalResponseBody>((player, _) =>
            TournamentRound.Revive(MemberOf(player), revival => revival));
        LeadOut<TournamentArenaTrialExitCommandBody, TournamentArenaTrialExitResponseBody>(commands, Farewell<TournamentArenaTrialExitResponseBody>);
        LeadOut<TournamentArenaTrialAbandonCommandBody, TournamentArenaTrialAbandonResponseBody>(commands, Farewell<TournamentArenaTrialAbandonResponseBody>);
    }

    static TournamentArenaTrialInfoResponseBody Info(State state) => new()
    {
        isEnterableTime = state.IsEnterable, isOpened = state.IsOpened, isFinished = state.IsFinished,
        myBestRecord = Record<PDTournamentArenaBestRecord>(state.Own), bestRecord = Record<PDTournamentArenaBestRecord>(state.Best),
    };

    public override void Describe(Player player, HeroLoginResponseBody entry) =>
        (entry.tournamentArenaPlayCount, entry.tournamentArenaPlayCountOfLastDate) = (PlaysToday(player.Hero), PlaysYesterday(player.Hero));
}

/// <summary>The tournament's final, which a trial opens for its best.</summary>
sealed class TournamentFinals() : Mode<TournamentFinal>(Venture.Tournament)
{
    public override void Add(RealtimeCommands commands)
    {
        commands.Play<TournamentArenaFinalEnterCommandBody, TournamentArenaFinalEnterResponseBody>((player, _) =>
            Realm.World.Runs.OfType<TournamentFinal>().FirstOrDefault(final => final.Awaits(player.Hero)) is not { } final ? NotOpen
            : final.Entry(player, (own, others) =>
                new TournamentArenaFinalEnterResponseBody { startRemainingTime = final.SecondsToStart, myAccountHero = own, accountHeroes = others }));
        commands.Play<TournamentArenaFinalRevivalCommandBody, TournamentArenaFinalRevivalResponseBody>((player, _) =>
            TournamentRound.Revive(MemberOf(player), Alike<TournamentArenaTrialRevivalResponseBody, TournamentArenaFinalRevivalResponseBody>.Whole));
        LeadOut<TournamentArenaFinalExitCommandBody, TournamentArenaFinalExitResponseBody>(commands, Farewell<TournamentArenaFinalExitResponseBody>);
        LeadOut<TournamentArenaFinalAbandonCommandBody, TournamentArenaFinalAbandonResponseBody>(commands, Farewell<TournamentArenaFinalAbandonResponseBody>);
    }
}

/// <summary>In trial and final each revival costs more than the one before. The final's tables have the trial's form.</summary>
abstract class TournamentRound(Realm realm, double wait, int limit, int pointPerKill) : FreeForAll(realm, Venture.Tournament, wait, limit, pointPerKill)
{
    const int NotDead = 101, CannotPay = 102;

    protected abstract IEnumerable<WPDTournamentArenaTrialResurrection> Prices { get; }
    protected abstract IEnumerable<WPDTournamentArenaTrialReward> Rewards { get; }
    protected abstract IEnumerable<WPDTournamentArenaTrialRankingReward> RankingRewards { get; }

    public override bool MayRise(Member member) => false;

    /// <summary>Stones pay if he has enough of them, and diamonds otherwise.</summary>
    public static Reply<T> Revive<T>(Member member, Func<TournamentArenaTrialRevivalResponseBody, T> reply) where T : ResponseBody
    {
        if (member is not { Run: TournamentRound round, Person: { IsAlive: false } person }) return NotDead;
        var price = round.Prices.FirstOrDefault(row => row.resurrectionCount == member.Deaths) ?? round.Prices.Last();
        var bag = new Bag(member.Hero);
        int dia = bag.Take(Items.RevivalStone, price.revivalStone) ? 0 : price.unOwnDia;
        if (!member.Hero.PayDia(dia)) return CannotPay;
        return reply(new()
        {
            hp = person.Rise(), position = person.Position, rotationY = person.RotationY, revivalInvincibilityRemainingTime = Revivals.Invincible,
            changedInventorySlot = bag.Changes, usedDia = dia,
        });
    }

    protected override Wage Earnings(Member member)
    {
        var (row, points) = (Rewards.First(row => row.tradition == member.Hero.Self.tradition), member.Points);
        int stayed = member.Outcome == Outcome.GaveUp ? 0 : 1;
        return new()
        {
            RewardExp = stayed * row.exp + (long)Math.Min(points, row.expPointLimit) * row.pointPerExp,
            RewardAchievePoint = stayed * row.achievePoint + Math.Min(points / row.pointPerAchievePoint, row.achievePointLimit),
            RewardFamePoint = stayed * row.famePoint + Math.Min(points / row.pointPerFamePoint, row.famePointLimit),
        };
    }

    protected override Stack[] Prizes(int rank) =>
        [.. RankingRewards.Where(row => row.ranking == rank).Select(row => new Stack(row.itemId, row.count, row.owned))];
}

sealed class TournamentTrial : TournamentRound
{
    const int Residents = 13;

    readonly Hero first;

    public TournamentTrial(Realm realm, WPDTournamentArenaTrial row, Hero first, double wait) : base(realm, wait, row.limitTime, row.pointPerKill) =>
        Gather(Rivals.Of(realm, this.first = first).Take(Residents));

    protected override IEnumerable<WPDTournamentArenaTrialResurrection> Prices => Tables.tournamentArenaTrialResurrections;
    protected override IEnumerable<WPDTournamentArenaTrialReward> Rewards => Tables.tournamentArenaTrialRewards;
    protected override IEnumerable<WPDTournamentArenaTrialRankingReward> RankingRewards => Tables.tournamentArenaTrialRankingRewards;

    protected override void OnStart() => Tell(new SEBTournamentArenaTrialStartEventBody { date = Today });
    protected override SEBServerEventBody Scored(Member member) => Standing<SEBTournamentArenaTrialMemberPointChangedEventBody>(member);
    protected override SEBServerEventBody Result(Member member) => Statement<SEBTournamentArenaTrialCompleteEventBody>(member);

    public override void OnTimeOver()
    {
        Member[] best = [.. Ranking.Take(Tables.tournamentArenaFinal.cutoffRanking)];
        var final = new TournamentFinal(Realm, Tables.tournamentArenaFinal, first, [.. best.Select(member => member.Hero.Id)]);
        final.Unpaid.UnionWith(Unpaid);
        End(best.Contains);
    }
}

sealed class TournamentFinal : TournamentRound
{
    readonly WPDTournamentArenaFinal row;
    readonly HashSet<int> qualified;
    readonly double startsAt;

    /// <param name="measure">the hero at whose strength the residents fight.</param>
    public TournamentFinal(Realm realm, WPDTournamentArenaFinal row, Hero measure, HashSet<int> qualified)
        : base(realm, row.startDelayTime, row.limitTime, row.pointPerKill)
    {
        (this.row, this.qualified, startsAt) = (row, qualified, Now + row.startDelayTime);
        Gather(Rivals.Of(realm, measure).Where(rival => qualified.Contains(rival.Id)));
    }

    public int SecondsToStart => (int)(startsAt - Now);

    public bool Awaits(Hero hero) => Phase == Phase.Waiting && qualified.Contains(hero.Id);

    protected override IEnumerable<WPDTournamentArenaTrialResurrection> Prices =>
        Tables.tournamentArenaFinalResurrections.Select(Alike<WPDTournamentArenaFinalResurrection, WPDTournamentArenaTrialResurrection>.Of);

    protected override IEnumerable<WPDTournamentArenaTrialReward> Rewards =>
        Tables.tournamentArenaFinalRewards.Select(Alike<WPDTournamentArenaFinalReward, WPDTournamentArenaTrialReward>.Of);

    protected override IEnumerable<WPDTournamentArenaTrialRankingReward> RankingRewards =>
        Tables.tournamentArenaFinalRankingRewards.Select(Alike<WPDTournamentArenaFinalRankingReward, WPDTournamentArenaTrialRankingReward>.Of);

    protected override void OnStart() => Tell(new SEBTournamentArenaFinalStartEventBody { date = Today });
    public override void OnTimeOver() => CrownTheBest(row.winnerPoint);
    protected override SEBServerEventBody Scored(Member member) => Standing<SEBTournamentArenaFinalMemberPointChangedEventBody>(member);

    protected override SEBServerEventBody Result(Member member)
    {
        var result = Statement<SEBTournamentArenaFinalCompleteEventBody>(member);
        if (member.Outcome == Outcome.Won) result.winnerBuffRemainingTime = Champions.BuffLeft(Realm, member.Hero, Venture);
        return result;
    }
}
