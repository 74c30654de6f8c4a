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
    public override int PlaysADay => Row.maxPlayCount;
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
    /// <summary>The trial leads here.</summary>
    public override bool IsClosedTo(Hero hero) => true;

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

    /// <summary>The part of the round that a hero has fought for his pay. Who falls and stays down has done so until then; who leaves on his feet, has not.</summary>
    static double Fought(Member member) => member.Outcome != Outcome.GaveUp ? 1 : member.HasFallen ? member.Done : 0;

    protected override Wage Earnings(Member member)
    {
        var (row, points, part) = (Rewards.First(row => row.tradition == member.Hero.Self.tradition), member.Points, Fought(member));
        return new()
        {
            RewardExp = (long)(part * row.exp) + (long)Math.Min(points, row.expPointLimit) * row.pointPerExp,
            RewardAchievePoint = (int)(part * row.achievePoint) + Math.Min(points / row.pointPerAchievePoint, row.achievePointLimit),
            RewardFamePoint = (int)(part * row.famePoint) + Math.Min(points / row.pointPerFamePoint, row.famePointLimit),
        };
    }

    protected override Stack[] Prizes(int rank) =>
        [.. RankingRewards.Where(row => row.ranking == rank).Select(row => new Stack(row.itemId, row.count, row.owned))];
}

sealed class TournamentTrial : TournamentRound
{
    const int Residents = 13;

    readonly Hero first;

    /// <summary>Null until the trial is over.</summary>
    TournamentFinal final;

    public TournamentTrial(Realm realm, WPDTournamentArenaTrial row, Hero first, double wait) : base(realm, wait, row.limitTime, row.pointPerKill) =>
        Gather(Rivals.Of(realm, this.first = first).Take(Residents));

    protected override IEnumerable<WPDTournamentArenaTrialResurrection> Prices => Tables.tournamentArenaTrialResurrections;
    protected override IEnumerable<WPDTournamentArenaTrialReward> Rewards => Tables.tournamentArenaTrialRewards;
    protected override IEnumerable<WPDTournamentArenaTrialRankingReward> RankingRewards => Tables.tournamentArenaTrialRankingRewards;

    protected override Words[] Outlook =>
    [
        ($"Only the best {Tables.tournamentArenaFinal.cutoffRanking} of us go on to the final.",
            $"결승에는 {Tables.tournamentArenaFinal.cutoffRanking}위까지만 올라가요."),
        ("Your first fall is free. After that, getting up costs stones, and more each time.", "처음 한 번은 공짜로 일어나요. 그다음부턴 부활석이 점점 더 들어요."),
        ("Whoever stays down is out. Do your thinking on your feet.", "누워 있으면 탈락이에요. 고민은 일어나서 하세요."),
        ("I go for those who are tired already. It isn't noble, but it's points.", "전 지친 사람부터 노려요. 멋은 없어도 점수는 되거든요."),
    ];

    protected override PlayerLocation Location => PlayerLocation.TournamentArenaTrial;
    protected override IEnumerable<SEBServerEventBody> Opening => [new SEBTournamentArenaTrialStartEventBody { date = Today }];
    protected override SEBServerEventBody Scored(Member member) => Standing<SEBTournamentArenaTrialMemberPointChangedEventBody>(member);
    protected override SEBServerEventBody Result(Member member) => Statement<SEBTournamentArenaTrialCompleteEventBody>(member);

    public override void OnTimeOver()
    {
        Member[] best = [.. Ranking.Take(Tables.tournamentArenaFinal.cutoffRanking)];
        final = new(Realm, Tables.tournamentArenaFinal, first, [.. best.Select(member => member.Hero.Id)]);
        foreach (var member in best.Where(member => !member.IsPresent)) final.Expect(member.Hero);
        final.Unpaid.UnionWith(Unpaid);
        End(best.Contains);
    }

    /// <summary>A finalist whose link breaks while he reads his result is called into the final, too.</summary>
    protected override void OnLeft(Member member)
    {
        if (member.Person.IsCutOff && final?.Awaits(member.Hero) == true) final.Expect(member.Hero);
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

    public int SecondsToStart => Math.Max((int)(startsAt - Now), 0);

    public override bool Awaits(Hero hero) => Phase == Phase.Waiting && qualified.Contains(hero.Id) || base.Awaits(hero);

    protected override IEnumerable<WPDTournamentArenaTrialResurrection> Prices =>
        Tables.tournamentArenaFinalResurrections.Select(Alike<WPDTournamentArenaFinalResurrection, WPDTournamentArenaTrialResurrection>.Of);

    protected override IEnumerable<WPDTournamentArenaTrialReward> Rewards =>
        Tables.tournamentArenaFinalRewards.Select(Alike<WPDTournamentArenaFinalReward, WPDTournamentArenaTrialReward>.Of);

    protected override IEnumerable<WPDTournamentArenaTrialRankingReward> RankingRewards =>
        Tables.tournamentArenaFinalRankingRewards.Select(Alike<WPDTournamentArenaFinalRankingReward, WPDTournamentArenaTrialRankingReward>.Of);

    protected override Words[] Outlook =>
    [
        ("So these are the best. I expected them to be taller.", "여기가 결승이군요. 다들 더 클 줄 알았는데요."),
        ("One of us leaves as the champion. The others leave hungry.", "우승자는 한 명, 나머지는 배고픈 채로 돌아가요."),
    ];

    protected override PlayerLocation Location => PlayerLocation.TournamentArenaFinal;
    protected override IEnumerable<SEBServerEventBody> Opening => [new SEBTournamentArenaFinalStartEventBody { date = Today }];
    public override void OnTimeOver() => CrownTheBest(row.winnerPoint);
    protected override SEBServerEventBody Scored(Member member) => Standing<SEBTournamentArenaFinalMemberPointChangedEventBody>(member);

    protected override SEBServerEventBody Result(Member member)
    {
        var result = Statement<SEBTournamentArenaFinalCompleteEventBody>(member);
        if (member.Outcome == Outcome.Won) result.winnerBuffRemainingTime = Champions.BuffLeft(Realm, member.Hero, Venture);
        return result;
    }
}
