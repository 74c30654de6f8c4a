namespace Zererizoz.LocalRealm;

[Saved("TowerClimb")]
sealed class TowerClimb
{
    /// <summary>The highest floor that he has cleared.</summary>
    public int Floor { get; set; }
}

/// <summary>The tower: one floor after the other, each rewarded once, and one sweep a day over all that are cleared.</summary>
sealed class AbyssTowers() : Mode<TowerRun>(Venture.Tower)
{
    const int BagIsFull = 103;
    const string Sweeps = "TowerSweeps";

    /// <summary>Residents have come as far as their levels take them.</summary>
    public static int FloorOf(Realm realm, Hero hero) => Townsfolk.Includes(hero.Id)
        ? realm.Data.Tables.abyssTowerFloors.Count(floor => TrainingGrounds.TowerLevel(floor.floor) * 1.5 < hero.TotalLevel)
        : hero.Of<TowerClimb>().Floor;

    public override bool IsClosedTo(Hero hero) => hero.Of<TowerClimb>().Floor >= Tables.abyssTowerFloors.Length;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<AbyssTowerInfoCommandBody, AbyssTowerInfoResponseBody>(Inform);
        commands.Play<AbyssTowerChallengeCommandBody, AbyssTowerChallengeResponseBody>(Challenge);
        commands.Play<AbyssTowerSweepCommandBody, AbyssTowerSweepResponseBody>(Sweep);
        LeadOut<AbyssTowerExitCommandBody, AbyssTowerExitResponseBody>(commands,
            member => new() { hp = member.Person.Hp, continentId = member.Hero.ContinentId });
    }

    /// <summary>The floors of the levels that a veteran has behind him.</summary>
    public override void Outfit(Hero veteran) =>
        veteran.Of<TowerClimb>().Floor = Tables.abyssTowerFloors.Count(floor => TrainingGrounds.TowerLevel(floor.floor) < veteran.TotalLevel - 5);

    public override void Describe(Player player, HeroLoginResponseBody entry) =>
        (entry.abyssTowerFloor, entry.abyssTowerSweepCount) = (player.Hero.Of<TowerClimb>().Floor, Realm.Today(player.Hero)[Sweeps]);

    Reply<AbyssTowerInfoResponseBody> Inform(Player player, AbyssTowerInfoCommandBody command) => new AbyssTowerInfoResponseBody
    {
        topRankingFloor = Realm.PeersOf(player.Hero).Max(hero => FloorOf(Realm, hero)),
    };

    Reply<AbyssTowerChallengeResponseBody> Challenge(Player player, AbyssTowerChallengeCommandBody command)
    {
        var floor = Tables.abyssTowerFloors.ElementAtOrDefault(player.Hero.Of<TowerClimb>().Floor);
        if (floor?.floor != command.targetFloor || !player.Hero.IsPast(Tables.abyssTower.requiredMainQuestId)) return NotOpen;
        var member = new TowerRun(Realm, Tables.abyssTower, floor).Enter(player, new(0, 0, (float)floor.startZPosition));
        return new AbyssTowerChallengeResponseBody { myAccountHero = member.Own };
    }

    Reply<AbyssTowerSweepResponseBody> Sweep(Player player, AbyssTowerSweepCommandBody command)
    {
        var hero = player.Hero;
        var floors = Tables.abyssTowerFloors[..hero.Of<TowerClimb>().Floor];
        if (floors.Length == 0) return NotOpen;
        if (Realm.Today(hero)[Sweeps] > 0) return NoPlaysLeft;
        var deal = new Deal(hero)
            .Give(Currency.Gold, floors.Sum(floor => floor.sweepOwnGold)).Give(Currency.StarEssence, floors.Sum(floor => floor.sweepStarEssense))
            .Give(from floor in floors where floor.sweepItemId != 0
                  group floor.sweepItemCount by floor.sweepItemId into kind select new Stack(kind.Key, kind.Sum()));
        if (deal.Close() != null) return BagIsFull;
        Realm.Today(hero)[Sweeps]++;
        hero.Did(new Deed.Cleared(Venture.Tower, floors.Length));
        return new AbyssTowerSweepResponseBody
        {
            date = Today, ownGold = hero.Self.ownGold, starEssense = hero.Self.starEssense, changedInventorySlots = deal.Changes,
        };
    }
}

/// <summary>A floor, whose monsters come all at once. Every fifth has a warden among them.</summary>
sealed class TowerRun : Run
{
    const int Common = 6;

    readonly WPDAbyssTowerFloor floor;

    public TowerRun(Realm realm, WPDAbyssTower tower, WPDAbyssTowerFloor floor)
        : base(realm, Venture.Tower, new(tower.startDelayTime, tower.limitTime, Stay: double.PositiveInfinity)) => (this.floor, Id) = (floor, floor.floor);

    /// <summary>A floor is as hard for everybody. Who has the floor's level and the usual gear finds his match there.</summary>
    protected override IEnumerable<Hero> Challengers =>
        from hero in base.Challengers select Townsfolk.Usual(Realm.Data, hero.BaseClass, TrainingGrounds.TowerLevel(Id));

    bool HasWarden => Id % 5 == 0;

    protected override double Pace => 3.8;

    protected override IEnumerable<int> Host =>
    [
        .. Enumerable.Repeat(TrainingGrounds.TowerMonster(Id, isWarden: false), Common),
        .. HasWarden ? [TrainingGrounds.TowerMonster(Id, isWarden: true)] : Array.Empty<int>(),
    ];

    protected override void OnStart()
    {
        PDVector3 middle = new(0, 0, (float)floor.spawnZPosition);
        for (int i = 0; i < Common; i++) Call(TrainingGrounds.TowerMonster(Id, isWarden: false), Around(middle, floor.spawnRadius, i, Common));
        if (HasWarden) Call(TrainingGrounds.TowerMonster(Id, isWarden: true), middle);
        Tell(new SEBAbyssTowerStartEventBody { monsters = Records<PDAbyssTowerMonsterInstance>() });

        void Call(int monsterId, PDVector3 at) => Spawn<PDAbyssTowerMonsterInstance>(monsterId, at, Manner.Hunts).HasLoot = false;
    }

    protected override void OnSlain(Creature creature, Member by)
    {
        if (!Creatures.Any()) End(isWon: true);
    }

    protected override void Conclude(Member member)
    {
        var hero = member.Hero;
        if (member.Outcome == Outcome.Lost) member.Send(new SEBAbyssTowerFailEventBody { hp = member.Person.Hp, continentId = hero.ContinentId });
        if (member.Outcome != Outcome.Won) return;

        hero.Of<TowerClimb>().Floor = Id;
        hero.Earn(Currency.Gold, floor.clearOwnGold);
        hero.Earn(Currency.StarEssence, floor.clearStarEssense);
        member.Send(new SEBAbyssTowerClearEventBody
        {
            hp = member.Person.Hp, ownGold = hero.Self.ownGold, starEssense = hero.Self.starEssense,
            changedInventorySlots = Mail.Deliver(Realm, hero, [new(floor.clearItemId, floor.clearItemCount)]),
        });
    }

    protected override SEBServerEventBody ExitEvent(int continentId) => null;
}
