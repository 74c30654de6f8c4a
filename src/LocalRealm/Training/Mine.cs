namespace Zererizoz.LocalRealm;

/// <summary>The mine, which all share. A hero digs a number of times a day; in the rich hours a mineral gives more.</summary>
sealed class Mine() : Mode<MineRun>(Venture.Mine)
{
    const int NotThere = 101, TooEarly = 103;

    public override int PlaysADay => Tables.redevevMine.miningCount;

    /// <summary>Whoever has worked enough may still look round.</summary>
    public override bool IsClosedTo(Hero hero) => false;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<RedevevMineEnterCommandBody, RedevevMineEnterResponseBody>(Enter);
        commands.Play<RedevevMineMiningStartCommandBody, RedevevMineMiningStartResponseBody>(Begin);
        commands.Play<RedevevMineMiningCompleteCommandBody, RedevevMineMiningCompleteResponseBody>(End);
        LeadOut<RedevevMineExitCommandBody, RedevevMineExitResponseBody>(commands,
            member => new() { hp = member.Person.Hp, continentId = member.Hero.ContinentId });
    }

    public override void Describe(Player player, HeroLoginResponseBody entry) =>
        (entry.redevevMineMiningCount, entry.redevevMineMiningCountOfLastDate) = (PlaysToday(player.Hero), PlaysYesterday(player.Hero));

    Reply<RedevevMineEnterResponseBody> Enter(Player player, RedevevMineEnterCommandBody command)
    {
        if (!player.Hero.IsPast(Tables.redevevMine.requiredMainQuestId)) return NotOpen;
        var run = Realm.World.Runs.OfType<MineRun>().FirstOrDefault() ?? new(Realm);
        var member = run.Enter(player, run.Camp);
        var others = member.Person.Surroundings.Heroes;
        foreach (var other in others) other.redevevMineMiningMineralInstId = run.MineralOf(other.accountHeroId);
        return new RedevevMineEnterResponseBody
        {
            mineId = Tables.redevevMineMineralArranges[0].mineId, myAccountHero = member.Own, accountHeroes = others, mineralInsts = run.Minerals,
        };
    }

    Reply<RedevevMineMiningStartResponseBody> Begin(Player player, RedevevMineMiningStartCommandBody command)
    {
        if (PlaysToday(player.Hero) >= PlaysADay) return NoPlaysLeft;
        return MemberOf(player) is { Run: MineRun run, Person.IsAlive: true } member && run.BeginWork(member, command.mineralInstanceId)
            ? new RedevevMineMiningStartResponseBody() : NotThere;
    }

    Reply<RedevevMineMiningCompleteResponseBody> End(Player player, RedevevMineMiningCompleteCommandBody command)
    {
        var hero = player.Hero;
        if (MemberOf(player) is not { Run: MineRun run } member || run.MineralOf(hero.Id) != command.mineralInstanceId) return NotThere;
        if (run.FinishWork(member) is not { } mineral) return TooEarly;
        CountPlay(hero, PlaysADay);

        double now = Realm.Now.TimeOfDay.TotalSeconds;
        double factor = Array.Find(Tables.redevevMineEventSchedules, rich => rich.startTime <= now && now < rich.endTime)?.rewardFactor ?? 1;
        var (gold, powder, dia) = ((int)(mineral.ownGold * factor), (int)(mineral.magicPowder * factor), (int)(mineral.ownDia * factor));
        int exp = (int)(Realm.Data.TraditionOf(hero.Self).redevevMineMineralExp * mineral.expFactor * factor);
        new Deal(hero).Give(Currency.Gold, gold).Give(Currency.MagicPowder, powder).Give(Currency.Dia, dia).Close();
        hero.Gain(Realm.Data, exp);
        hero.Did(new Deed.Cleared(Venture.Mine, mineral.mineralId));
        return new RedevevMineMiningCompleteResponseBody
        {
            date = Today, minedOwnGold = gold, minedMagicPowder = powder, minedOwnDia = dia, minedExp = exp,
        }.WithGrowthOf(hero);
    }
}

/// <summary>The craters and those who work at them, some residents among them.</summary>
sealed class MineRun : EndlessRun
{
    const int Residents = 4;

    sealed record Work(long Mineral, double Ends);

    /// <summary>The craters that hold a mineral, by the mineral's number.</summary>
    readonly Dictionary<long, WPDRedevevMineMineralArrange> grown = [];
    readonly Dictionary<int, Work> works = [];
    readonly Dictionary<Member, PDVector3> goals = [];
    long lastMineral;

    public MineRun(Realm realm) : base(realm, Venture.Mine)
    {
        foreach (var crater in Tables.redevevMineMineralArranges) grown[++lastMineral] = crater;
        foreach (var (i, resident) in Townsfolk.Doubles(realm).Skip(1).Take(Residents).Index())
        {
            var member = Enter(resident, Around(Camp, 4, i, Residents));
            After(1 + i, () => SetOut(member));
        }
    }

    protected override PlayerLocation Location => PlayerLocation.RedevevMine;

    public PDVector3 Camp => new(0, 0, (float)Tables.redevevMine.startZPosition);
    public PDRedevevMineMineralInstance[] Minerals => [.. grown.Keys.Select(Told)];

    PDRedevevMineMineralInstance Told(long mineral) => new() { instanceId = mineral, arrangeId = grown[mineral].arrangeId };

    WPDRedevevMineMineral KindOf(long mineral) => Array.Find(Tables.redevevMineMinerals, kind => kind.mineralId == grown[mineral].mineralId);

    static PDVector3 PlaceOf(WPDRedevevMineMineralArrange crater) => new((float)crater.xPosition, 0, (float)crater.zPosition);

    // --- Work ---

    /// <returns>the mineral at which a hero works; 0 for none.</returns>
    public long MineralOf(int heroId) => works.GetValueOrDefault(heroId)?.Mineral ?? 0;

    /// <returns>whether there is such a mineral.</returns>
    public bool BeginWork(Member member, long mineral)
    {
        if (!grown.ContainsKey(mineral)) return false;
        works[member.Hero.Id] = new(mineral, Now + KindOf(mineral).miningDuration);
        Place.Announce(member.Person,
            new SEBRedevevMineMiningStartEventBody { accountHeroId = member.Hero.Id, mineralInstanceId = mineral }, knows: member.Person);
        return true;
    }

    /// <summary>Takes the mineral away, also from others who work at it.</summary>
    /// <returns>its kind; null if the hero's work isn't done.</returns>
    public WPDRedevevMineMineral FinishWork(Member member)
    {
        if (!works.TryGetValue(member.Hero.Id, out var work) || Now < work.Ends) return null;
        var (kind, crater) = (KindOf(work.Mineral), grown[work.Mineral]);
        grown.Remove(work.Mineral);
        foreach (var (heroId, _) in works.Where(other => other.Value.Mineral == work.Mineral).ToArray()) works.Remove(heroId);
        Place.Announce(member.Person, new SEBRedevevMineMiningCompleteEventBody { accountHeroId = member.Hero.Id }, knows: member.Person);
        After(kind.regenDuration, () =>
        {
            grown[++lastMineral] = crater;
            Tell(new SEBRedevevMineMineralAddEventBody { mineralInsts = [Told(lastMineral)] });
        });
        return kind;
    }

    protected override void OnFallen(Member member, Member by) => works.Remove(member.Hero.Id);
    protected override void OnLeft(Member member) => works.Remove(member.Hero.Id);

    // --- Residents go from crater to crater, and leave those alone at which somebody works ---

    public override PDVector3? GoalOf(Member resident) => goals.TryGetValue(resident, out var goal) ? goal : null;

    bool IsFree(long mineral) => grown.ContainsKey(mineral) && !works.Values.Any(work => work.Mineral == mineral);

    void SetOut(Member resident)
    {
        const int choices = 5;
        const float beside = 1.2f;
        long[] near = [.. grown.Keys.Where(IsFree).OrderBy(mineral => resident.Person.DistanceTo(PlaceOf(grown[mineral]))).Take(choices)];
        if (near.Length == 0)
        {
            After(5, () => SetOut(resident));
            return;
        }
        long chosen = Luck.OneOf(near);
        var (crater, from) = (PlaceOf(grown[chosen]), resident.Person.Position);
        float part = Math.Min(beside / resident.Person.DistanceTo(crater), 1);
        goals[resident] = new(float.Lerp(crater.x, from.x, part), 0, float.Lerp(crater.z, from.z, part));
        After(resident.Person.DistanceTo(crater) / resident.Person.Speed + 2, () => Dig(resident, chosen));
    }

    void Dig(Member resident, long mineral)
    {
        const double rests = 4;
        goals.Remove(resident);
        double seconds = IsFree(mineral) && BeginWork(resident, mineral) ? KindOf(mineral).miningDuration + 1 : 0;
        After(seconds, () => FinishWork(resident));
        After(seconds + rests, () => SetOut(resident));
    }

    // --- Beyond the camp, players fight as they do in the field ---

    public override bool HasFieldRules => true;

    public override bool AreFoes(Member member, Member other) =>
        Tables.redevevMine.pkEnabled && IsExposed(member) && IsExposed(other) && FieldPvp.IsHostile(Realm, member.Person, other.Person);

    bool IsExposed(Member member) => !member.IsResident && !member.Person.IsWithin(Camp, Tables.redevevMine.safezoneRadius);
}
