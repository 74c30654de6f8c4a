using static Zererizoz.LocalRealm.BattleCommands;

namespace Zererizoz.LocalRealm;

/// <summary>
/// The battlefields open soon after a start of the realm. A player who only connects anew knows the hours of before, so a short pause changes none;
/// and where somebody has fought, there is no second battle on that day.
/// </summary>
[Saved("BattlefieldHours")]
sealed class BattlefieldHours
{
    /// <summary>For so long a player may wait for the realm.</summary>
    static readonly TimeSpan Break = TimeSpan.FromMinutes(10);

    /// <summary>In seconds after midnight; null until new game data names the next hour.</summary>
    public int? Team { get; set; }

    /// <inheritdoc cref="Team"/>
    public int? Guild { get; set; }

    public static void OnStart(Realm realm)
    {
        var hours = realm.Of<BattlefieldHours>();
        if ((realm.Now - realm.Of<ClockMemory>().Latest).Duration() <= Break) return;
        if (!HasSeenBattle(Venture.TeamBattlefield)) hours.Team = null;
        if (!HasSeenBattle(Venture.GuildBattlefield)) hours.Guild = null;

        bool HasSeenBattle(Venture field) => realm.Accounts.Heroes.Any(hero => realm.Today(hero)[field.Plays()] > 0);
    }

    public void PutInto(WPDGameDatas data)
    {
        const int beforeBattle = 3600;
        data.teamBattlefield.openTime = Team ??= data.teamBattlefield.openTime;
        data.guildBattlefield.openTime = Guild ??= data.guildBattlefield.openTime;
        data.gameConfig.teamBattlefieldWinnerPredictionEventstartTime = Math.Max(0, data.teamBattlefield.openTime - beforeBattle);
    }
}

/// <summary>The battlefield of two teams, and the bets on it.</summary>
sealed class TeamBattlefields() : BattleMode<TeamBattle>(Venture.TeamBattlefield)
{
    /// <summary>What a hero's day counts of his bet. Of those in older saves, only won ones are settled.</summary>
    const string Vote = "TeamVote", Settled = "TeamVoteWon";
    const int NoSuchTeam = 101, HasVoted = 102;

    readonly Pulse pulse = new(every: 1);
    DateTime lastSettled;

    WPDTeamBattlefield Row => Tables.teamBattlefield;

    protected override Terms Terms =>
        new(new([Row.openTime], Battles.Daily), Row.startDelayTime, Row.startDelayTime, Row.requiredMainQuestId, Row.requiredMountTier, Row.maxMemberCount);

    public override int PlaysADay => Row.maxPlayCount;
    protected override TeamBattle NewRun(Hero first, double wait) => new(Realm, Row, first, wait);

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<TeamBattlefieldInfoCommandBody, TeamBattlefieldInfoResponseBody>((player, _) => Info(StateFor(player.Hero)));
        commands.Play<TeamBattlefieldEnterCommandBody, TeamBattlefieldEnterResponseBody>((player, _) => Admit(player, (own, others) =>
            new TeamBattlefieldEnterResponseBody { startRemainingTime = SecondsToStart, myAccountHero = own, accountHeroes = others }));
        commands.Play<TeamBattlefieldEventVoteCommandBody, TeamBattlefieldEventVoteResponseBody>(Bet);
        LeadOut<TeamBattlefieldExitCommandBody, TeamBattlefieldExitResponseBody>(commands, Farewell<TeamBattlefieldExitResponseBody>);
        LeadOut<TeamBattlefieldAbandonCommandBody, TeamBattlefieldAbandonResponseBody>(commands, Farewell<TeamBattlefieldAbandonResponseBody>);
    }

    static TeamBattlefieldInfoResponseBody Info(State state) => new()
    {
        isEnterableTime = state.IsEnterable, isOpened = state.IsOpened, isFinished = state.IsFinished, memberCount = state.MemberCount,
        myBestRecord = Record<PDTeamBattlefieldBestRecord>(state.Own), bestRecord = Record<PDTeamBattlefieldBestRecord>(state.Best),
    };

    /// <summary>One bet a day, and none while the teams fight.</summary>
    Reply<TeamBattlefieldEventVoteResponseBody> Bet(Player player, TeamBattlefieldEventVoteCommandBody command)
    {
        var today = Realm.Today(player.Hero);
        if (command.teamId is not (TeamBattle.Red or TeamBattle.Blue)) return NoSuchTeam;
        if (today[Vote] != 0 || RunFor(player.Hero)?.Phase == Phase.Playing) return HasVoted;
        today[Vote] = command.teamId;
        return new TeamBattlefieldEventVoteResponseBody();
    }

    /// <summary>The teams fight each day, even if no player comes or the realm stands still: every bet is settled as soon as it can be.</summary>
    public override void Service()
    {
        if (!pulse.IsDue(Realm.World)) return;
        var (opening, run) = (Terms.Hours.Last(Realm.Now.DateTime), RunFor(hero: null));
        bool isOver = run != null ? run.Phase == Phase.Over : Elapsed > Row.startDelayTime + Row.battleDelayTime + Row.limitTime;
        if (opening == lastSettled || !isOver) return;
        lastSettled = opening;
        var bets = from hero in Realm.Accounts.Heroes
                   from day in new[] { hero.Of<Counts>().Day, hero.Of<Counts>().FormerDay }
                   where day.Since <= opening.Date && day[Vote] != 0 && day[Settled] == 0
                   select (Hero: hero, Day: day);
        if (bets.ToArray() is [_, ..] open) Settle(open, run?.Winner ?? Luck.Next(TeamBattle.Red, TeamBattle.Blue + 1));
    }

    void Settle((Hero Hero, Tally Day)[] bets, int winner)
    {
        foreach (var (hero, day) in bets)
        {
            day[Settled] = 1;
            if (day[Vote] == winner) Mail.Post(Realm, hero, new("MAIL_NAME_BET", "MAIL_DESC_BET") { Items = [new(Items.HonorSymbol, 3)] });
        }
    }

    public override void Describe(Player player, HeroLoginResponseBody entry) =>
        (entry.teamBattlefieldPlayCount, entry.teamBattlefieldPlayCountOfLastDate) = (PlaysToday(player.Hero), PlaysYesterday(player.Hero));
}

/// <summary>The battlefield of the guilds.</summary>
sealed class GuildBattlefields() : BattleMode<GuildBattle>(Venture.GuildBattlefield)
{
    const int NoGuild = 104, CampIsFull = 106;

    WPDGuildBattlefield Row => Tables.guildBattlefield;

    protected override Terms Terms =>
        new(new([Row.openTime], Battles.Daily), Row.startDelayTime, Row.startDelayTime, Row.requiredMainQuestId, Row.requiredMountTier, Row.maxMemberCount);

    public override int PlaysADay => Row.maxPlayCount;
    protected override GuildBattle NewRun(Hero first, double wait) => new(Realm, Row, first, wait);

    int CampCount(Hero hero) => RunFor(hero) is { Phase: not Phase.Over } run ? run.Members.Count(member => run.CampOf(member).Id == hero.Guild?.Id) : 0;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<GuildBattlefieldInfoCommandBody, GuildBattlefieldInfoResponseBody>((player, _) => Info(player.Hero, StateFor(player.Hero)));
        commands.Play<GuildBattlefieldEnterCommandBody, GuildBattlefieldEnterResponseBody>((player, _) =>
            RunAwaiting(player.Hero) == null && Refusal(player.Hero) is { } refusal ? refusal : Admit(player, (own, others) =>
                new GuildBattlefieldEnterResponseBody { startRemainingTime = SecondsToStart, myAccountHero = own, accountHeroes = others }));
        LeadOut<GuildBattlefieldExitCommandBody, GuildBattlefieldExitResponseBody>(commands, Farewell<GuildBattlefieldExitResponseBody>);
        LeadOut<GuildBattlefieldAbandonCommandBody, GuildBattlefieldAbandonResponseBody>(commands, Farewell<GuildBattlefieldAbandonResponseBody>);
    }

    int? Refusal(Hero hero) => hero.Guild == null ? NoGuild : CampCount(hero) >= Row.maxMemberCountPerGuild ? CampIsFull : null;

    GuildBattlefieldInfoResponseBody Info(Hero hero, State state) => new()
    {
        isEnterableTime = state.IsEnterable, isOpened = state.IsOpened, isFinished = state.IsFinished, memberCount = state.MemberCount,
        campMemberCount = CampCount(hero),
        myBestRecord = Record<PDGuildBattlefieldBestRecord>(state.Own), bestRecord = Record<PDGuildBattlefieldBestRecord>(state.Best),
    };

    public override void Describe(Player player, HeroLoginResponseBody entry) =>
        (entry.guildBattlefieldPlayCount, entry.guildBattlefieldPlayCountOfLastDate) = (PlaysToday(player.Hero), PlaysYesterday(player.Hero));
}

/// <summary>Sides against each other. Each has a camp at the field's edge, in which its heroes arrive and get up.</summary>
/// <param name="camps">how many camps there are.</param>
abstract class FieldBattle(Realm realm, Venture venture, double wait, int limit, int pointPerKill, int camps)
    : Battle(realm, venture, wait, limit, pointPerKill)
{
    const int SpotsInCamp = 9, PowderPerShare = 20, SharesOfWinner = 20;

    int lastSpot;

    /// <summary>The points of each side, with those of heroes who have left.</summary>
    protected Dictionary<int, int> Totals { get; } = [];

    /// <summary>The side that has got ahead last; 0 until somebody has scored.</summary>
    protected int Leader { get; private set; }

    PDVector3 SpotOf(int side) => Around(Battles.CampOf(side, camps), Battles.CampRadius, lastSpot += 2, SpotsInCamp);

    float Inwards(int side)
    {
        var camp = Battles.CampOf(side, camps);
        return Headings.Along(-camp.x, -camp.z);
    }

    public override PDVector3 RisesAt(Member member) => SpotOf(member.Side);

    protected Member Enlist(Player player, int side) => Enter(player, SpotOf(side), Inwards(side), side);

    public void Enlist(Hero resident, int side) => Enter(resident, SpotOf(side), Inwards(side), side);

    /// <summary>Who comes back fights on for his side, whatever has become of his party or guild meanwhile.</summary>
    public sealed override Member Welcome(Player player) =>
        Enlist(player, Missing.FirstOrDefault(lost => lost.Hero == player.Hero)?.Side ?? SideFor(player.Hero));

    /// <summary>The side of a player who comes for the first time.</summary>
    protected abstract int SideFor(Hero hero);

    protected int CountOf(int side) => Members.Count(member => member.Side == side);

    protected override void OnFallen(Member member, Member by)
    {
        if (by == null) return;
        int before = by.Points;
        base.OnFallen(member, by);
        Totals[by.Side] = Totals.GetValueOrDefault(by.Side) + by.Points - before;
        if (Totals[by.Side] > Totals.GetValueOrDefault(Leader)) Leader = by.Side;
    }

    /// <summary>A share for each kill, and more for staying and for winning.</summary>
    protected static int SharesOf(Member member) => member.HeroKills + member.Outcome switch { Outcome.Won => SharesOfWinner, Outcome.Lost => 8, _ => 0 };

    protected override Wage Earnings(Member member) => new()
    {
        RewardExp = (long)SharesOf(member) * Yields.ExpOf(Venture, member.Hero.Self.tradition) / SharesOfWinner,
        RewardMagicPowder = SharesOf(member) * PowderPerShare,
    };
}

sealed class TeamBattle : FieldBattle
{
    public const int Red = 1, Blue = 2;

    readonly WPDTeamBattlefield row;
    bool isUnderWay;

    public TeamBattle(Realm realm, WPDTeamBattlefield row, Hero first, double wait)
        : base(realm, Venture.TeamBattlefield, wait, row.battleDelayTime + row.limitTime, row.pointPerKill, Battles.Teams)
    {
        this.row = row;
        foreach (var rival in Rivals.Of(realm, first)) Enlist(rival, SmallerTeam());
    }

    /// <summary>Red wins if nobody has scored.</summary>
    public int Winner => Math.Max(Leader, Red);

    int SmallerTeam() => CountOf(Red) == CountOf(Blue) ? Luck.Next(Red, Blue + 1) : CountOf(Red) < CountOf(Blue) ? Red : Blue;

    /// <summary>Who goes with others fights beside them. Residents who go with nobody change sides for it, so that the teams stay equal.</summary>
    protected override int SideFor(Hero hero)
    {
        var party = PartyOf(hero);
        var players = Members.Where(member => !member.IsResident).ToArray();
        var parties = players.Select(member => PartyOf(member.Hero)).Append(party).ToHashSet();
        int side = players.FirstOrDefault(IsCompanion)?.Side ?? SmallerTeam(), other = Red + Blue - side;
        foreach (var friend in Residents(other).Where(IsCompanion).ToArray()) ChangeSides(friend);
        while (CountOf(side) > CountOf(other) && Residents(side).FirstOrDefault(IsAlone) is { } stranger) ChangeSides(stranger);
        return side;

        bool IsCompanion(Member member) => party != null && PartyOf(member.Hero) == party;
        bool IsAlone(Member member) => PartyOf(member.Hero) is not { } own || !parties.Contains(own);
        IEnumerable<Member> Residents(int team) => Members.Where(member => member.IsResident && member.Side == team);
    }

    /// <summary>A double has the id of the resident, who goes with somebody.</summary>
    Party PartyOf(Hero hero) => Realm.World.Find(hero.Id)?.Party;

    void ChangeSides(Member resident)
    {
        Leave(resident);
        Enlist(resident.Hero, Red + Blue - resident.Side);
    }

    public override bool AreFoes(Member member, Member other) => isUnderWay && base.AreFoes(member, other);

    protected override Words[] Outlook =>
    [
        ("Look at the colors of the names, and strike the other one.", "이름 색을 보고 다른 색을 치세요."),
        ("The points of the whole team count. Stay with the others.", "팀 전체 점수로 이겨요. 같이 움직이세요."),
        ("I ran ahead alone last time. It was a short story.", "지난번엔 혼자 앞서 나갔어요. 이야기가 금방 끝났죠."),
        ("If you fall, you get up in your own camp. There is no soup, I asked.", "쓰러지면 자기 진영에서 일어나요. 국은 없대요, 물어봤어요."),
    ];

    protected override PlayerLocation Location => PlayerLocation.TeamBattleField;

    protected override IEnumerable<SEBServerEventBody> Opening => isUnderWay ? [Roll(), new SEBTeamBattlefieldBattleStartEventBody()] : [Roll()];

    SEBTeamBattlefieldStartEventBody Roll() => new()
    {
        date = Today,
        members =
        [
            .. from member in Members.Concat(Missing)
               select new PDTeamBattlefieldMember { id = member.Hero.Id, name = member.Hero.Self.name, teamNo = member.Side },
        ],
    };

    protected override void OnStart()
    {
        base.OnStart();
        After(row.battleDelayTime, () =>
        {
            isUnderWay = true;
            Tell(new SEBTeamBattlefieldBattleStartEventBody());
        });
    }

    protected override void OnFallen(Member member, Member by)
    {
        base.OnFallen(member, by);
        if (Totals.GetValueOrDefault(Leader) >= row.winPoint) OnTimeOver();
    }

    public override void OnTimeOver() => End(member => member.Side == Winner);

    protected override SEBServerEventBody Scored(Member member) => Standing<SEBTeamBattlefieldMemberPointChangedEventBody>(member);

    protected override Wage Earnings(Member member)
    {
        var wage = base.Earnings(member);
        wage.RewardAchievePoint = SharesOf(member);
        return wage;
    }

    protected override SEBServerEventBody Result(Member member)
    {
        var result = Statement<SEBTeamBattlefieldCompletedEventBody>(member);
        result.winnerTeamNo = Winner;
        return result;
    }
}

/// <summary>Residents fight for their guilds, and those without one hire themselves out to the smallest camp.</summary>
sealed class GuildBattle : FieldBattle
{
    /// <summary>A side's number is its place here, from 1.</summary>
    readonly List<GuildName> camps = [];

    public GuildBattle(Realm realm, WPDGuildBattlefield row, Hero first, double wait)
        : base(realm, Venture.GuildBattlefield, wait, row.limitTime, row.pointPerKill, Battles.GuildCamps)
    {
        int own = SideOf(first.Guild);
        foreach (var rival in Rivals.Of(realm, first).OrderBy(rival => rival.Guild == null))
        {
            int side = rival.Guild is { } guild ? SideOf(guild) : Enumerable.Range(1, camps.Count).MinBy(side => CountOf(side) + (side == own ? 1 : 0));
            rival.Guild = camps[side - 1];
            Enlist(rival, side);
        }
    }

    int SideOf(GuildName guild)
    {
        if (!camps.Contains(guild)) camps.Add(guild);
        return camps.IndexOf(guild) + 1;
    }

    public GuildName CampOf(Member member) => camps[member.Side - 1];

    protected override int SideFor(Hero hero) => SideOf(hero.Guild);

    protected override Words[] Outlook =>
    [
        ("The guild with the most points is stronger for a whole day.", "점수가 가장 높은 길드는 하루 종일 강해져요."),
        ("Those without a guild fight for the smallest camp. They are cheap, and loyal until evening.",
            "길드 없는 사람은 가장 작은 진영을 도와요. 싸고, 저녁까진 의리 있어요."),
        ("If you fall, you get up in your own camp. Try not to know the way by heart.", "쓰러지면 자기 진영에서 일어나요. 길을 외울 정도면 곤란해요."),
    ];

    protected override void OnStart()
    {
        RecallHirelings();
        base.OnStart();
    }

    protected override PlayerLocation Location => PlayerLocation.GuildBattleField;
    protected override IEnumerable<SEBServerEventBody> Opening => [Roll()];

    /// <summary>Who has joined a guild since he was hired fights for that one.</summary>
    void RecallHirelings()
    {
        foreach (var member in Members.Where(member => member.IsResident).ToArray())
        {
            if (Realm.FindHero(member.Hero.Id).Guild is not { } own || own == CampOf(member) || !camps.Contains(own)) continue;
            Leave(member);
            member.Hero.Guild = own;
            Enlist(member.Hero, SideOf(own));
        }
    }

    SEBGuildBattlefieldStartEventBody Roll() => new()
    {
        date = Today, camps = [.. camps.Select(camp => new PDGuildBattlefieldCamp { id = camp.Id, name = camp.Name })],
        members =
        [
            .. from member in Members.Concat(Missing)
               select new PDGuildBattlefieldMember { id = member.Hero.Id, name = member.Hero.Self.name, campId = CampOf(member).Id },
        ],
    };

    /// <summary>The statue is that of the winning guild's best member, or else of its best hireling.</summary>
    public override void OnTimeOver()
    {
        var best = Ranking.Where(member => member.Side == Leader).OrderBy(member => Realm.FindHero(member.Hero.Id)?.Guild != CampOf(member)).FirstOrDefault();
        if (Leader != 0) Champions.Crown(Realm, camps[Leader - 1], best?.Hero.Id);
        End(member => member.Side == Leader);
        if (Leader != 0) TellThoseAtHome(camps[Leader - 1], best.Hero);
    }

    static readonly Words BuffAtHome = ("Your guild has won the battlefield! The winners' buff is yours, too, when you next sign in, and lasts a day.",
        "길드가 전장에서 승리했습니다! 다시 접속하면 당신에게도 승리 버프가 적용되며 하루 동안 유지됩니다.");

    /// <summary>Clients hear of the buff only in the battle and on entering play.</summary>
    void TellThoseAtHome(GuildName winner, Hero best) => Chats.Report(
        Realm.Players.Where(player => player.Hero?.Guild == winner && Realm.World.Find(player)?.Member?.Run != this), ChatType.Guild, best, BuffAtHome);

    protected override SEBServerEventBody Scored(Member member) => Standing<SEBGuildBattlefieldMemberPointChangedEventBody>(member);

    protected override Wage Earnings(Member member)
    {
        var wage = base.Earnings(member);
        wage.RewardFamePoint = SharesOf(member);
        return wage;
    }

    protected override void Conclude(Member member)
    {
        if (member.Outcome == Outcome.Won)
            member.Send(new SEBGuildBattlefieldWinnerBuffStartEventBody { remainingTime = Champions.ShareGuildBuff(Realm, member.Hero) });
        base.Conclude(member);
    }

    protected override SEBServerEventBody Result(Member member)
    {
        var result = Statement<SEBGuildBattlefieldCompletedEventBody>(member);
        (result.winnerGuildId, result.winnerGuildName) = Leader == 0 ? new GuildName(Guid.Empty, "") : camps[Leader - 1];
        return result;
    }
}
