using static Zererizoz.LocalRealm.BattleCommands;

namespace Zererizoz.LocalRealm;

/// <summary>The arena. Its victor stands in the town as a statue.</summary>
sealed class Arenas() : BattleMode<ArenaMatch>(Venture.Arena)
{
    const int EventEvery = 4, EventLevel = 60, NotInvited = 104;

    WPDArena Row => Tables.arena;

    protected override Terms Terms =>
        new(Battles.ArenaHours, Row.startDelayTime, Row.startDelayTime, Row.requiredMainQuestId, Row.requiredMountTier, Row.maxMemberCount);

    protected override bool AdmitsUnpaid => true;
    public override int PlaysADay => Row.maxPlayCount;
    protected override ArenaMatch NewRun(Hero first, double wait) => new(Realm, Row, first, wait);

    /// <summary>The last opening of each hour is an event for seasoned heroes.</summary>
    bool IsEvent => IsOpen
        && Array.IndexOf(Terms.Hours.Times, (int)Terms.Hours.Last(Realm.Now.DateTime).TimeOfDay.TotalSeconds) % EventEvery == EventEvery - 1;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<ArenaInfoCommandBody, ArenaInfoResponseBody>((player, _) =>
        {
            player.Hero.Did(new Deed.Used(Facility.Arena));
            return Info(player.Hero, StateFor(player.Hero));
        });
        commands.Play<ArenaEnterCommandBody, ArenaEnterResponseBody>((player, _) => IsEvent && player.Hero.TotalLevel < EventLevel ? NotInvited
            : Admit(player, (own, others) => new ArenaEnterResponseBody { startRemainingTime = SecondsToStart, myAccountHero = own, accountHeroes = others }));
        LeadOut<ArenaExitCommandBody, ArenaExitResponseBody>(commands, Farewell<ArenaExitResponseBody>);
        LeadOut<ArenaAbandonCommandBody, ArenaAbandonResponseBody>(commands, Farewell<ArenaAbandonResponseBody>);
    }

    ArenaInfoResponseBody Info(Hero hero, State state) => new()
    {
        isEnterableTime = state.IsEnterable, isOpened = state.IsOpened, isFinished = state.IsFinished, memberCount = state.MemberCount,
        myBestRecord = Record<PDArenaBestRecord>(state.Own), bestRecord = Record<PDArenaBestRecord>(state.Best),
        isEvent = IsEvent, isEventEnterable = hero.TotalLevel >= EventLevel,
    };

    public override void Describe(Player player, HeroLoginResponseBody entry) =>
        (entry.arenaPlayCount, entry.arenaPlayCountOfLastDate) = (PlaysToday(player.Hero), PlaysYesterday(player.Hero));
}

sealed class ArenaMatch : FreeForAll
{
    const int Residents = 9, BaseShares = 10;

    readonly WPDArena row;

    public ArenaMatch(Realm realm, WPDArena row, Hero first, double wait) : base(realm, Venture.Arena, wait, row.limitTime, row.pointPerKill)
    {
        this.row = row;
        Gather(Rivals.Of(realm, first, strongest: 1.6, step: 0.1).Take(Residents));
    }

    protected override Words[] Outlook =>
    [
        ("You get points for each of us whom you floor. Do start with somebody else.", "한 명 쓰러뜨릴 때마다 점수예요. 저 말고 다른 분부터요."),
        ("Whoever falls gets up again for free. I call that a tactic.", "쓰러져도 공짜로 다시 일어나요. 전 그걸 작전이라고 불러요."),
        ("The best of us gets a statue in town. I have practised the pose.", "1등은 마을에 동상이 서요. 자세는 벌써 연습해 뒀어요."),
        ("Keep the wall behind you. It's the only one here who won't strike.", "벽을 등지세요. 여기서 안 때리는 건 벽뿐이에요."),
    ];

    protected override PlayerLocation Location => PlayerLocation.Arena;
    protected override IEnumerable<SEBServerEventBody> Opening => [new SEBArenaStartEventBody { date = Today }];
    public override void OnTimeOver() => CrownTheBest(row.winnerPoint);
    protected override SEBServerEventBody Scored(Member member) => Standing<SEBArenaMemberPointChangedEventBody>(member);

    protected override Wage Earnings(Member member)
    {
        var tradition = Realm.Data.TraditionOf(member.Hero.Self);
        int shares = (member.Outcome == Outcome.GaveUp ? 0 : BaseShares) + member.Points / row.pointPerKill;
        return new() { RewardExp = (long)tradition.arenaRewardExp * shares, RewardAchievePoint = tradition.arenaRewardAchievePoint * shares / BaseShares };
    }

    protected override SEBServerEventBody Result(Member member)
    {
        if (member.Outcome != Outcome.Won) return Statement<SEBArenaDefeatEventBody>(member);
        var victory = Statement<SEBArenaVictoryEventBody>(member);
        victory.winnerBuffRemainingTime = Champions.BuffLeft(Realm, member.Hero, Venture);
        return victory;
    }
}
