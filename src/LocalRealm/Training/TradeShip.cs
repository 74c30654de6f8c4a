namespace Zererizoz.LocalRealm;

sealed class TradeShips() : Expedition<ShipRun>(Venture.TradeShip)
{
    WPDTradeShip Ship => Tables.tradeShip;

    protected override Terms Terms =>
        new(TrainingGrounds.ShipHours, Ship.startDelayTime, Ship.startDelayTime, Ship.requiredMainQuestId, Ship.requiredMountTier, Ship.maxMemberCount)
        {
            Fp = Ship.teleportConsumeFp,
        };

    public override int PlaysADay => Ship.enterCount;
    protected override int MostPlays(Hero hero) => PlaysADay + Realm.VipOf(hero).additionalTradeShipEnterCount;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<TradeShipInfoCommandBody, TradeShipInfoResponseBody>(Inform);
        commands.Play<TradeShipEnterCommandBody, TradeShipEnterResponseBody>((player, _) => Admit(player, run => Welcome(run.Enter(player))));
        commands.Play<TradeShipReceiveAdditionalRewardCommandBody, TradeShipReceiveAdditionalRewardResponseBody>((player, command) =>
            SellExperience(player.Hero, command.rewardExpType, Ship.exp2xUnOwnDia, Ship.exp3xUnOwnDia,
                (exp, own) => new TradeShipReceiveAdditionalRewardResponseBody { rewardExp = exp, dia = player.Hero.Self.dia, accountHero = own }));
        LeadOut<TradeShipExitCommandBody, TradeShipExitResponseBody>(commands, member => new() { continentId = member.Hero.ContinentId });
        LeadOut<TradeShipAbandonCommandBody, TradeShipAbandonResponseBody>(commands, member =>
        {
            var pay = ((ShipRun)member.Run).PayOf(member);
            return new()
            {
                point = member.Points, rewardExp = pay.Exp, rewardOwnGold = pay.Gold, myAccountHero = member.Own, continentId = member.Hero.ContinentId,
            };
        });
    }

    public override void Describe(Player player, HeroLoginResponseBody entry) =>
        (entry.tradeShipPlayCount, entry.tradeShipPlayCountOfLastDate) = (PlaysToday(player.Hero), PlaysYesterday(player.Hero));

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot) =>
        snapshot.tradeShipDifficulties = [.. BestsOf(hero).Select(best => new WPDAHTradeShipDifficulty { tradition = best.Tradition, point = best.Points })];

    Reply<TradeShipInfoResponseBody> Inform(Player player, TradeShipInfoCommandBody command)
    {
        var (hero, board) = (player.Hero, BoardOf(player.Hero.Self.tradition));
        return new TradeShipInfoResponseBody
        {
            date = Today, playCount = PlaysToday(hero), myBestRecord = Told(board.Of(hero)), bestRecord = Told(board.OnServer(Realm, hero, par: 380)),
        };

        PDTradeShipBestRecord Told(Best best) => best == null ? null : new()
        {
            tradition = board.Difficulty, isAdvnaced = hero.IsAdvanced, accountHeroId = best.Hero.Id, name = best.Hero.Self.name, point = best.Value,
        };
    }

    protected override ShipRun NewRun(Hero first, double wait)
    {
        var (tradition, isAdvanced) = (first.Self.tradition, first.IsAdvanced);
        var row = Tables.tradeShipDifficulties.First(row => row.tradition == tradition && row.isAdvanced == isAdvanced);
        var prizes = from prize in Tables.tradeShipAvailableRewards where prize.tradition == tradition && prize.isAdvanced == isAdvanced select prize.itemId;
        return new(Realm, Ship, wait, PurposeFor(first, row.exp, row.ownGold, prizes), first);
    }

    TradeShipEnterResponseBody Welcome(Member member) => new()
    {
        date = Today, startRemainingTime = SecondsToStart, myAccountHero = member.Own,
        accountHeroes = member.Person.Surroundings.Heroes, monsters = member.Person.Surroundings.Monsters,
    };
}

/// <summary>
/// From the stern to the bow, a part of the deck in each step: its crew and one thing to break. All are there from the beginning, and sleep
/// until their step.
/// </summary>
sealed class ShipRun : ExpeditionRun
{
    const int CrewPoints = 10;
    const double BetweenSteps = 2, CrewRing = 6;

    readonly WPDTradeShip ship;
    int step, stepsDone;

    /// <summary>Who has broken the last thing.</summary>
    Hero destroyer;

    public ShipRun(Realm realm, WPDTradeShip ship, double wait, Purpose purpose, Hero first)
        : base(realm, Venture.TradeShip, new(wait, ship.limitTime, ship.rewardDuration), purpose, first, ship.startZPosition)
    {
        this.ship = ship;
        foreach (var (stepId, count) in Tables.tradeShipSteps.Select(row => (row.stepId, row.requiredMonsterCount)))
        {
            var row = ObjectOf(stepId);
            PDVector3 middle = new((float)row.xPosition, 0, (float)row.zPosition);
            var thing = Spawn<PDTradeShipObjectInstance>(row.monsterId, middle, Manner.Sleeps);
            var record = (PDTradeShipObjectInstance)thing.Record;
            (thing.HasLoot, record.objectId, record.stepId) = (false, row.objectId, stepId);
            for (int i = 0; i < count; i++)
            {
                var sailor = Spawn<PDTradeShipMonsterInstance>(TrainingGrounds.Sailor(Difficulty, stepId), Around(middle, CrewRing, i, count), Manner.Sleeps);
                ((PDTradeShipMonsterInstance)sailor.Record).stepId = stepId;
            }
        }
    }

    protected override IEnumerable<int> Host => Tables.tradeShipSteps.SelectMany(row =>
        Enumerable.Repeat(TrainingGrounds.Sailor(Difficulty, row.stepId), row.requiredMonsterCount).Prepend(ObjectOf(row.stepId).monsterId));

    protected override double Pace => 1.15;

    protected override double Progress => (double)stepsDone / Tables.tradeShipSteps.Length;

    WPDTradeShipObject ObjectOf(int stepId) => Tables.tradeShipObjects.First(row => row.tradition == Difficulty && row.stepId == stepId);

    protected override Words[] Outlook =>
    [
        ("We go from the stern to the bow. Each part has a crew, and something to break.", "고물에서 뱃머리까지 가요. 구역마다 선원과 부술 물건이 있어요."),
        ("Whoever breaks the last thing gets a gold bar. I'm only mentioning it.", "마지막 물건을 부순 사람은 금괴를 받아요. 그냥 그렇다고요."),
        ("Don't look down at the water. It looks back.", "바다를 내려다보지 마세요. 바다도 쳐다봐요."),
    ];

    protected override PlayerLocation Location => PlayerLocation.TradeShip;

    /// <summary>Each step has cleared a part of the way.</summary>
    protected override IEnumerable<SEBServerEventBody> StoryFor(Member latecomer) =>
    [
        new SEBTradeShipStartEventBody { date = Today }, .. Enumerable.Range(1, step).Select(StartOf),
        new SEBTradeShipPointAcquisitionEventBody { acquiredPoint = latecomer.Points },
    ];

    SEBTradeShipStepStartEventBody StartOf(int stepId) => new() { stepId = stepId, objectId = ObjectOf(stepId).objectId };

    protected override void OnStart()
    {
        Tell(new SEBTradeShipStartEventBody { date = Today });
        BeginStep();
    }

    void BeginStep()
    {
        step++;
        foreach (var creature in Creatures)
        {
            if (creature.Record is PDTradeShipMonsterInstance sailor && sailor.stepId == step) creature.Manner = Manner.Guards;
            if (creature.Record is PDTradeShipObjectInstance thing && thing.stepId == step) creature.Manner = Manner.Stands;
        }
        Tell(StartOf(step));
    }

    protected override void OnSlain(Creature creature, Member by)
    {
        bool isThing = creature.Record is PDTradeShipObjectInstance;
        if (isThing) destroyer = by.Hero;
        int points = isThing ? ship.objectPoint : CrewPoints;
        by.Score(points);
        by.Send(new SEBTradeShipPointAcquisitionEventBody { acquiredPoint = points });
        if (Creatures.Any(other => other.Manner != Manner.Sleeps)) return;
        if (++stepsDone == Tables.tradeShipSteps.Length) End(isWon: true);
        else After(BetweenSteps, BeginStep);
    }

    public override void OnTimeOver()
    {
        Tell(new SEBTradeShipRemoveAllMonsterEventBody());
        base.OnTimeOver();
    }

    protected override int BonusOf(Member winner) => winner.Hero == destroyer ? Items.GoldBar : 0;

    protected override SEBServerEventBody Result(Member member, Pay pay) => member.Outcome == Outcome.Lost
        ? new SEBTradeShipFailEventBody { accountHero = member.Own, point = member.Points, rewardExp = pay.Exp, rewardOwnGold = pay.Gold }
        : new SEBTradeShipClearEventBody
        {
            accountHero = member.Own, point = member.Points, rewardExp = pay.Exp, rewardOwnGold = pay.Gold, changedInventorySlots = pay.Slots,
            randomRewardItemId = pay.ItemId, randomRewardItemCount = 1,
            destroyerRewardItemId = pay.BonusItemId, destroyerRewardItemCount = Math.Sign(pay.BonusItemId),
        };

    protected override SEBServerEventBody ExitEvent(int continentId) => new SEBTradeShipExitEventBody { continentId = continentId };
}
