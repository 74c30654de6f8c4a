namespace Zererizoz.LocalRealm;

/// <summary>Challenges on the ladder, its lists and its daily reward. It asks for no wait between two challenges.</summary>
sealed class Duels() : Mode<Duel>(Venture.FieldOfHonor)
{
    const int Places = 3, HasMoved = 103, IsBusy = 104, CannotPay = 105, TooEarly = 101, BagIsFull = 102;
    const string Bought = "BoughtChallenges";

    /// <summary>Seconds from one round of the residents' challenges to the next.</summary>
    const double ChallengedEvery = 1_200;

    readonly Pulse residentsChallenge = new(ChallengedEvery, firstAfter: ChallengedEvery);

    WPDFieldOfHonor Row => Tables.fieldOfHonor;

    Ladder LadderOf(Hero hero) => new(Realm, hero.ServerId);

    int Power(Hero hero) => HeroValues.BattlePower(Realm.Data, hero);

    public override int PlaysADay => Row.freeChallengeCount;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<FieldOfHonorTopRankerListCommandBody, FieldOfHonorTopRankerListResponseBody>((player, _) => ListTheBest(player.Hero));
        commands.Play<FieldOfHonorMatchingRankerListCommandBody, FieldOfHonorMatchingRankerListResponseBody>((player, _) => ListMatches(player.Hero));
        commands.Play<FieldOfHonorBattleRecordListCommandBody, FieldOfHonorBattleRecordListResponseBody>((player, _) => ListRecords(player.Hero));
        commands.Play<FieldOfHonorWaitingTimeRemoveCommandBody, FieldOfHonorWaitingTimeRemoveResponseBody>((player, _) =>
            new FieldOfHonorWaitingTimeRemoveResponseBody { dia = player.Hero.Self.dia });
        commands.Play<FieldOfHonorRankingRewardReceiveCommandBody, FieldOfHonorRankingRewardReceiveResponseBody>((player, _) => Reward(player.Hero));
        commands.Play<FieldOfHonorChallengeCommandBody, FieldOfHonorChallengeResponseBody>(Challenge);
        commands.Play<FieldOfHonorAbandonCommandBody, FieldOfHonorAbandonResponseBody>((player, _) =>
            MemberOf(player) is { Outcome: null, Run: Duel duel } ? duel.Yield() : NotOpen);
        LeadOut<FieldOfHonorExitCommandBody, FieldOfHonorExitResponseBody>(commands, member => new Wage().As<FieldOfHonorExitResponseBody>(member.Hero));
    }

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var hero = player.Hero;
        entry.fieldOfHonorRanking = hero.Self.fieldOfHonorRanking = LadderOf(hero).RankOf(hero);
        (entry.fieldOfHonorFreePlayCount, entry.fieldOfHonorFreePlayCountOfLastDate) = (PlaysToday(hero), PlaysYesterday(hero));
        entry.fieldOfHonorVipPlayCount = Realm.Today(hero)[Bought];
        entry.fieldOfHonorBestSuccessiveVictories = hero.Self.bestFieldOfHonorSuccessiveVictories;
        entry.fieldOfHonorRankingRewardRemainingTime = Realm.SecondsUntil(hero.Of<Duelist>().NextRewardAt);
    }

    // --- Lists ---

    FieldOfHonorTopRankerListResponseBody ListTheBest(Hero hero)
    {
        var ladder = LadderOf(hero);
        return new() { myRanking = ladder.RankOf(hero), rankers = Rankers(ladder, ladder.Heroes) };
    }

    /// <summary>Of those between the hero and the best three, the nearest to what he can beat.</summary>
    FieldOfHonorMatchingRankerListResponseBody ListMatches(Hero hero)
    {
        const double beatable = 0.85;
        var (ladder, power) = (LadderOf(hero), Power(hero) * beatable);
        var matches = ladder.Heroes.TakeWhile(other => other != hero).Skip(Places).OrderBy(other => Math.Abs(Power(other) - power)).Take(Places);
        return new() { myRanking = ladder.RankOf(hero), rankers = Rankers(ladder, [.. matches.OrderBy(ladder.RankOf)]) };
    }

    /// <returns>three places; null is an empty one.</returns>
    PDFieldOfHonorRanker[] Rankers(Ladder ladder, List<Hero> heroes) => [.. Enumerable.Range(0, Places).Select(place =>
    {
        if (place >= heroes.Count) return null;
        var ranker = Alike<PDAccountHero, PDFieldOfHonorRanker>.Whole(HeroForms.ForOthers(Realm.Data, heroes[place]));
        ranker.ranking = ladder.RankOf(heroes[place]);
        return ranker;
    })];

    static FieldOfHonorBattleRecordListResponseBody ListRecords(Hero hero) => new()
    {
        records = [.. hero.Of<Duelist>().Records.Select(duel => new PDFieldOfHonorBattleRecord
        {
            challengerId = duel.ChallengerId, challengerName = duel.ChallengerName, challengerRanking = duel.ChallengerRank,
            targetId = duel.TargetId, targetName = duel.TargetName, targetRanking = duel.TargetRank, isChallengerVictory = duel.IsWon,
        })],
    };

    Reply<FieldOfHonorRankingRewardReceiveResponseBody> Reward(Hero hero)
    {
        if (!hero.IsPast(Row.requiredMainQuestId) || Realm.Now.AddSeconds(1) < hero.Of<Duelist>().NextRewardAt) return TooEarly;
        int rank = LadderOf(hero).RankOf(hero) is > 0 and < LadderRank.Unranked and var ranked ? ranked : LadderRank.Unranked;
        var range = Tables.fieldOfHonorRankingRewards.First(row => row.minRank <= rank && rank <= row.maxRank);
        var items = Tables.fieldOfHonorRankingRewardItems.Where(row => row.minRank == range.minRank);
        var deal = new Deal(hero).Give(items.Select(row => new Stack(row.itemId, row.itemCount)));
        if (deal.Close() != null) return BagIsFull;
        hero.Gain(Realm.Data, range.exp);
        hero.Of<Duelist>().NextRewardAt = Realm.In(Row.rankingRewardInterval);
        var reply = Alike<WPDAccountHero, FieldOfHonorRankingRewardReceiveResponseBody>.Of(hero.Self);
        (reply.rankingRewardRemainingTime, reply.changedInventorySlots) = (Row.rankingRewardInterval, deal.Changes);
        return reply;
    }

    // --- Challenges ---

    Reply<FieldOfHonorChallengeResponseBody> Challenge(Player player, FieldOfHonorChallengeCommandBody command)
    {
        var hero = player.Hero;
        if (!hero.IsPast(Row.requiredMainQuestId) || command.targetAccountHeroId == hero.Id) return NotOpen;
        if (MemberOf(player) != null) return IsBusy;
        var target = LadderOf(hero).Heroes.ElementAtOrDefault(command.targetRanking - 1);
        if (target?.Id != command.targetAccountHeroId) return HasMoved;

        int earned = Videos.RewardsToday(Realm, hero, VideoPlace.FieldOfHonor);
        if (command.isFree ? !CountPlay(hero, PlaysADay + earned) : Realm.Today(hero)[Bought] >= Realm.VipOf(hero).fieldOfHonorBuyLimitCount)
            return NoPlaysLeft;
        if (!command.isFree && !hero.PayDia(Row.additionalChallengeUnOwnDia)) return CannotPay;
        if (!command.isFree) Realm.Today(hero)[Bought]++;

        var (duel, day) = (new Duel(Realm, Row, player, target), Today);
        MemberOf(player).GiveBack = () =>
        {
            Uncount(hero, day, command.isFree ? Venture.Plays() : Bought);
            if (!command.isFree) hero.Earn(Currency.Dia, Row.additionalChallengeUnOwnDia, isBound: false);
        };
        return new FieldOfHonorChallengeResponseBody
        {
            date = Today, advertisementRewardCount = earned, targetAccountHero = duel.Copy.Person.Look, dia = hero.Self.dia, hp = hero.Self.hp,
        };
    }

    /// <summary>Out of sight, the next resident below each player tries his luck. The stronger of them wins more often.</summary>
    public override void Service()
    {
        if (!residentsChallenge.IsDue(Realm.World)) return;
        foreach (var player in Realm.Players)
        {
            if (player.Hero is not { Self.fieldOfHonorRanking: > 0 } hero || MemberOf(player) != null) continue;
            var ladder = LadderOf(hero);
            if (ladder.Heroes.Skip(ladder.RankOf(hero)).Except(Realm.Accounts.Heroes).FirstOrDefault() is not { } resident) continue;
            ladder.Settle(resident, hero, isWon: Luck.NextDouble() * (1 + Math.Pow((double)Power(hero) / Power(resident), 4)) < 1);
        }
    }
}

/// <summary>A hero against the copy of a ranker, which his own client moves. It runs from the challenge on.</summary>
sealed class Duel : Run
{
    /// <summary>The client's clock begins when it has loaded the scene and counted down.</summary>
    const int Preparation = 6;

    const int DefeatPaysOneIn = 5;

    readonly Member challenger;
    readonly Hero target;
    Wage wage;
    bool hasYielded;

    public Duel(Realm realm, WPDFieldOfHonor row, Player player, Hero target)
        : base(realm, Venture.FieldOfHonor, new(Wait: null, Preparation + row.limitTime, double.PositiveInfinity))
    {
        this.target = target;
        challenger = Enter(player, new((float)row.startXPosition, (float)row.startYPosition, (float)row.startZPosition), side: 1);
        PDVector3 opposite = new((float)row.targetXPosition, (float)row.targetYPosition, (float)row.targetZPosition);
        Copy = Enter(Rivals.CopyOf(realm.Data, target), opposite, rotationY: 180, side: 2, mover: challenger);
        Start();
    }

    public Member Copy { get; }

    protected override bool RaisesTheFallen => false;
    public override bool MayRise(Member member) => false;
    protected override SEBServerEventBody ExitEvent(int continentId) => null;
    protected override void OnFallen(Member member, Member by) => End(other => other != member);

    /// <summary>The challenger gives up. He learns of his defeat from the reply, so no event is sent.</summary>
    public FieldOfHonorAbandonResponseBody Yield()
    {
        hasYielded = true;
        End(isWon: false);
        return wage.As<FieldOfHonorAbandonResponseBody>(challenger.Hero);
    }

    protected override void Conclude(Member member)
    {
        var (hero, self, isWon) = (member.Hero, member.Hero.Self, member.Outcome == Outcome.Won);
        new Ladder(Realm, hero.ServerId).Settle(hero, target, isWon);
        self.currentFieldOfHonorSuccessiveVictories = isWon ? self.currentFieldOfHonorSuccessiveVictories + 1 : 0;
        self.bestFieldOfHonorSuccessiveVictories = Math.Max(self.bestFieldOfHonorSuccessiveVictories, self.currentFieldOfHonorSuccessiveVictories);

        int part = isWon ? 1 : DefeatPaysOneIn;
        wage = new()
        {
            RewardExp = Yields.ExpOf(Venture, self.tradition) / part, RewardFamePoint = Yields.Of(Venture).Fame / part,
            Ranking = self.fieldOfHonorRanking,
        };
        wage.PayTo(Realm.Data, hero);
        if (isWon)
        {
            var victory = wage.As<SEBFieldOfHonorVictoryEventBody>(hero);
            victory.bestSuccessiveVictories = self.bestFieldOfHonorSuccessiveVictories;
            member.Send(victory);
        }
        else if (member.Outcome == Outcome.Lost && !hasYielded) member.Send(wage.As<SEBFieldOfHonorDefeatEventBody>(hero));
    }
}
