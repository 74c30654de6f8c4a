namespace Zererizoz.LocalRealm;

/// <summary>What a hero has done in a battle and gets for it, by the names that the messages give it.</summary>
sealed class Wage
{
    public int KillCount, Point, Ranking, RewardAchievePoint, RewardFamePoint, RewardMagicPowder, ContinentId;
    public long RewardExp;

    public void PayTo(GameData data, Hero hero)
    {
        hero.Gain(data, RewardExp);
        hero.Earn(Currency.AchievePoints, RewardAchievePoint);
        hero.Earn(Currency.FamePoints, RewardFamePoint);
        hero.Earn(Currency.MagicPowder, RewardMagicPowder);
    }

    /// <summary>A message with these amounts, and with the hero's level, stats and totals as they are now.</summary>
    public T As<T>(Hero hero) where T : Body, new()
    {
        ContinentId = hero.ContinentId;
        return Alike<Wage, T>.Into(Alike<WPDAccountHero, T>.Of(hero.Self), this);
    }
}

/// <summary>A run in which heroes strike each other down for points. No event leads out of it, so each stays until he asks to go.</summary>
abstract class Battle(Realm realm, Venture venture, double wait, int limit, int pointPerKill)
    : SharedRun(realm, venture, new(wait, limit, double.PositiveInfinity))
{
    readonly Dictionary<Member, Wage> wages = [];

    /// <summary>Heroes who have used up the day's paid plays, and fight for nothing.</summary>
    public HashSet<Hero> Unpaid { get; } = [];

    public override bool HasFreeRevivals => true;
    public override double? RestOfResidents => 6;

    /// <summary>In the middle, which every player sees from where he begins.</summary>
    public override PDVector3? Clash => default(PDVector3);

    protected override bool GoesOnAlone => true;
    protected override SEBServerEventBody ExitEvent(int continentId) => null;

    public static Board Records(Venture venture) => new(venture, IsOfTime: false);

    // --- What a battle adds ---

    /// <summary>Lets a player in, on the side and at the place that are his.</summary>
    public abstract Member Welcome(Player player);

    /// <summary>Tells clients that the fight is on.</summary>
    protected abstract IEnumerable<SEBServerEventBody> Opening { get; }

    protected abstract SEBServerEventBody Scored(Member member);

    /// <summary>What his points and his outcome are worth.</summary>
    protected abstract Wage Earnings(Member member);

    /// <summary>The event with a member's result.</summary>
    protected abstract SEBServerEventBody Result(Member member);

    /// <summary>What comes by mail to those who have stayed to the end.</summary>
    protected virtual Stack[] Prizes(int rank) => Battles.PrizesOf(rank);

    protected override void OnStart()
    {
        foreach (var news in Opening) Tell(news);
    }

    protected override IEnumerable<SEBServerEventBody> StoryFor(Member latecomer) =>
        [.. Opening, .. Ranking.Where(member => member.Points > 0).Select(Scored)];

    // --- Points and pay ---

    protected override void OnFallen(Member member, Member by)
    {
        if (by != null) Award(by, pointPerKill);
    }

    protected void Award(Member member, int points)
    {
        member.Score(points);
        Tell(Scored(member));
    }

    /// <summary>All battles tell of points with the same four fields.</summary>
    protected static T Standing<T>(Member member) where T : SEBServerEventBody, new() => Alike<SEBArenaMemberPointChangedEventBody, T>.Whole(new()
    {
        id = member.Hero.Id, killCount = member.HeroKills, point = member.Points, pointUpdateTime = member.ScoredAt,
    });

    protected override void Conclude(Member member)
    {
        var (hero, isPaid) = (member.Hero, !Unpaid.Contains(member.Hero));
        var wage = wages[member] = isPaid ? Earnings(member) : new();
        (wage.KillCount, wage.Point, wage.Ranking) = (member.HeroKills, member.Points, Ranking.IndexOf(member) + 1);
        wage.PayTo(Realm.Data, hero);
        Records(Venture).NoteResidents(this);
        if (member.Points > 0) Records(Venture).Note(hero, member.Points);
        if (member.Outcome == Outcome.GaveUp) return;
        if (isPaid && Prizes(wage.Ranking) is [_, ..] prizes)
            Mail.Post(Realm, hero, new("MAIL_NAME_BATTLE", "MAIL_DESC_BATTLE") { Values = [$"{wage.Ranking}"], Items = prizes });
        member.Send(Result(member));
    }

    /// <summary>A message with a member's wage, which is nothing if he has left before the start.</summary>
    public T Statement<T>(Member member) where T : Body, new() => (wages.GetValueOrDefault(member) ?? new()).As<T>(member.Hero);
}

/// <summary>Everybody against everybody, in a ring.</summary>
abstract class FreeForAll(Realm realm, Venture venture, double wait, int limit, int pointPerKill) : Battle(realm, venture, wait, limit, pointPerKill)
{
    const int Spots = 16, PlayersSpots = 3, ResidentsSpots = Spots - PlayersSpots, Stride = 7;

    int lastSpot, lastPlayersSpot;

    /// <summary>Each player's camera looks north at first. So players stand in the south, and have all others before them.</summary>
    PDVector3 NextPlayersSpot() => SpotAt(++lastPlayersSpot % PlayersSpots);

    /// <summary>Those who come one after the other stand far apart.</summary>
    PDVector3 NextSpot() => SpotAt(PlayersSpots + (lastSpot += Stride) % ResidentsSpots);

    /// <param name="place">clockwise, from a little east of the south.</param>
    static PDVector3 SpotAt(int place) => Around(default, Battles.RingRadius, (Spots - PlayersSpots + 1) / 2 + place, Spots);

    static float Inwards(PDVector3 spot) => Headings.Along(-spot.x, -spot.z);

    public override PDVector3 RisesAt(Member member) => !member.IsResident ? NextPlayersSpot() : NextSpot();

    public override Member Welcome(Player player)
    {
        var spot = NextPlayersSpot();
        return Enter(player, spot, Inwards(spot), side: player.Hero.Id);
    }

    protected void Gather(IEnumerable<Hero> rivals)
    {
        foreach (var (rival, spot) in rivals.Select(rival => (rival, NextSpot()))) Enter(rival, spot, Inwards(spot), side: rival.Id);
    }

    /// <summary>Ends the battle. The best takes the title and its points, unless nobody has scored.</summary>
    protected void CrownTheBest(int winnerPoint)
    {
        var best = Ranking.Find(member => member.Points > 0);
        if (best != null)
        {
            Award(best, winnerPoint);
            Champions.Crown(Realm, Venture, best.Hero.Id);
        }
        End(member => member == best);
    }
}

static class BattleCommands
{
    /// <summary>The reply to an entry. All battles answer with the same three fields.</summary>
    public static T Entry<T>(this Battle battle, Player player, Func<PDAccountHero, PDAccountHero[], T> reply)
    {
        var member = battle.Welcome(player);
        return reply(member.Own, member.Person.Surroundings.Heroes);
    }

    /// <summary>The reply to an exit or an abandon.</summary>
    public static T Farewell<T>(Member member) where T : Body, new() => ((Battle)member.Run).Statement<T>(member);
}

/// <summary>A battle that opens at its hours. A play is counted when the fight begins.</summary>
abstract class BattleMode<TRun>(Venture venture) : TimedMode<TRun>(venture) where TRun : Battle
{
    /// <summary>The points of the resident who holds the record until somebody does better.</summary>
    const int Par = 120;

    protected override bool CountsEntries => false;

    public override void OnDeed(Hero hero, Deed deed)
    {
        if (deed is not Deed.Entered entered || entered.Venture != Venture || Realm.World.Find(hero.Id)?.Member is not { Run: TRun run } member) return;
        CountPlay(hero, int.MaxValue);
        var day = Today;
        member.GiveBack += () => UncountPlay(hero, day);
        if (PlaysToday(hero) > MostPlays(hero)) run.Unpaid.Add(hero);
    }

    protected Reply<TReply> Admit<TReply>(Player player, Func<PDAccountHero, PDAccountHero[], TReply> reply) where TReply : ResponseBody =>
        RunFor(player.Hero) is { Phase: not Phase.Waiting } && RunAwaiting(player.Hero) == null ? NotOpen
        : Admit(player, (TRun run) => run.Entry(player, reply));

    /// <summary>The part of an info reply that all battles have in common.</summary>
    protected sealed record State(bool IsEnterable, bool IsOpened, bool IsFinished, int MemberCount, Best Own, Best Best);

    protected State StateFor(Hero hero)
    {
        var (run, records) = (RunFor(hero), Battle.Records(Venture));
        bool isOver = run?.Phase == Phase.Over;
        return new(IsOpen, IsOpen || run != null, isOver, isOver ? 0 : run?.Members.Count() ?? 0, records.Of(hero), records.OnServer(Realm, hero, Par));
    }

    /// <returns>null for no result.</returns>
    protected static T Record<T>(Best best) where T : PDPacketData, new() => best == null ? null
        : Alike<PDArenaBestRecord, T>.Of(new() { accountHeroId = best.Hero.Id, name = best.Hero.Self.name, point = best.Value });
}
