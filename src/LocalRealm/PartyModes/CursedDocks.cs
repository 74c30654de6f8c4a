namespace Zererizoz.LocalRealm;

sealed class CursedDocks() : PartyMode<DockRun>(Venture.CursedDock)
{
    protected override IEnumerable<PartyTerms> Dungeons =>
        from dock in (WPDCursedDock[])[Tables.cursedDock]
        let start = new PDVector3(0, DockEscort.Height, (float)dock.startZPosition)
        select new PartyTerms(Venture.CursedDock, dock.requiredMainQuestId, dock.requiredMountTier, start,
            new(dock.startDelayTime, dock.limitTime, dock.rewardDuration)) { ClearsADay = dock.enterCount };

    protected override DockRun NewRun(Founding founding) => new(Realm, founding);

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<CursedDockListCommandBody, CursedDockListResponseBody>((player, _) => new CursedDockListResponseBody { items = List(player) });
        commands.Play<CursedDockCreateCommandBody, CursedDockCreateResponseBody>((player, command) =>
            Create(player, command.requiredBattlePower, command.autoStart, (run, member) => new CursedDockCreateResponseBody
            {
                instanceId = run.Founding.InstanceId, lastAdvertisementTime = member.Hero.Of<PartyAdvertisement>().Last, myAccountHero = member.Own,
                npc = run.Npc,
            }));
        commands.Play<CursedDockEnterCommandBody, CursedDockEnterResponseBody>((player, command) =>
            Join(player, command.instanceId, (run, member) => new CursedDockEnterResponseBody
            {
                requiredBattlePower = run.Founding.RequiredPower, autoStart = run.Founding.AutoStart, npc = run.Npc, masterId = run.Master.Hero.Id,
                lastAdvertisementTime = member.Hero.Of<PartyAdvertisement>().Last, myAccountHero = member.Own, members = run.Beside(member),
            }));
        commands.Play<CursedDockStartCommandBody, CursedDockStartResponseBody>((player, _) => Launch(player, _ => new CursedDockStartResponseBody()));
        commands.Hear<CEBCursedDockNpcMoveEventBody>((player, step) =>
        {
            if (MemberOf(player) is { Run: DockRun run } member && member == run.Master) run.Lead(step.position, step.rotationY);
        });
        PlayCards<CursedDockRewardPickCommandBody, CursedDockRewardPickResponseBody>(commands, isAll: false, pick => new()
        {
            dia = pick.Dia, pickedPickEntryId = pick.EntryId, rewardGear = pick.Gears.FirstOrDefault(), changedInventorySlots = pick.Slots,
        });
        PlayCards<CursedDockRewardPickAllCommandBody, CursedDockRewardPickAllResponseBody>(commands, isAll: true, pick => new()
        {
            dia = pick.Dia, rewardGears = pick.Gears, changedInventorySlots = pick.Slots,
        });
        LetOut<CursedDockAbandonCommandBody, CursedDockAbandonResponseBody>(commands, hero => new() { continentId = hero.ContinentId });
        LetOut<CursedDockExitCommandBody, CursedDockExitResponseBody>(commands, hero => new() { continentId = hero.ContinentId });
    }

    public override void Describe(Player player, HeroLoginResponseBody entry) =>
        (entry.cursedDockPlayCount, entry.cursedDockPlayCountOfLastDate) = (PlaysToday(player.Hero), PlaysYesterday(player.Hero));
}

/// <summary>
/// The quartermaster walks down the dock. At each way point a wave goes for him, and he waits until it has fallen. A player who is master
/// reports his steps; under a resident he is walked here.
/// </summary>
sealed class DockRun : PartyRun
{
    /// <summary>The escort, whom nobody heals, takes as many blows as so many heroes.</summary>
    const double Stoutness = 20;

    const double StepsEvery = 0.25, BetweenBlows = 2, Arrived = 1, Ring = 8, Tolerance = 0.5;

    readonly Dictionary<Creature, double> nextBlows = [];

    /// <summary>The player whose client moves the wave.</summary>
    Member driver;

    int waves;

    public DockRun(Realm realm, Founding founding) : base(realm, founding) =>
        Npc = new() { hp = Tables.cursedDockNpc.maxHp, position = PartyDungeons.EscortStart };

    public PDCursedDockNpcInstance Npc { get; }

    WPDCursedDock Dock => Tables.cursedDock;

    PDVector3 Goal => Tables.cursedDockWayPoints.ElementAtOrDefault(waves) is { } point
        ? new((float)point.xPosition, (float)point.yPosition, (float)point.zPosition)
        : new((float)Dock.endXPosition, (float)Dock.endYPosition, (float)Dock.endZPosition);

    float WayLeft => float.Hypot(Goal.x - Npc.position.x, Goal.z - Npc.position.z);

    protected override PlayerLocation Location => PlayerLocation.CursedDock;
    protected override SEBServerEventBody StartEvent(Member member) => new SEBCursedDockStartEventBody();
    protected override SEBServerEventBody ExitEvent(int continentId) => new SEBCursedDockExitEventBody { continentId = continentId };

    /// <summary>Each wave that he hears of leads his escort's way on, from where the escort is.</summary>
    protected override IEnumerable<SEBServerEventBody> StoryFor(Member latecomer) =>
    [
        new SEBCursedDockNpcMoveEventBody { position = Npc.position, rotationY = Npc.rotationY }, new SEBCursedDockPlayStartEventBody(),
        .. from wave in Enumerable.Range(1, waves)
           select new SEBCursedDockBattleStartEventBody { monsters = wave == waves ? Records<PDCursedDockMonsterInstance>() : [] },
    ];

    public override PDVector3? GoalOf(Member resident) => Near(Npc.position, resident);

    protected override void OnStart()
    {
        Tell(new SEBCursedDockPlayStartEventBody());
        After(StepsEvery, GoOnEscorting);
    }

    void GoOnEscorting()
    {
        After(StepsEvery, GoOnEscorting);
        if (Creatures.Any()) Besiege();
        else if (Master.IsResident) Walk();
    }

    // --- The way ---

    void Walk()
    {
        var (here, goal) = (Npc.position, Goal);
        float part = Math.Min((float)(Tables.cursedDockNpc.moveSpeed * StepsEvery) / WayLeft, 1);
        Lead(new(float.Lerp(here.x, goal.x, part), goal.y, float.Lerp(here.z, goal.z, part)), Headings.Along(goal.x - here.x, goal.z - here.z));
    }

    public void Lead(PDVector3 position, float rotationY)
    {
        if (Phase != Phase.Playing || Creatures.Any() || !Place.Contains(position, rotationY)) return;
        (Npc.position, Npc.rotationY) = (position, rotationY);
        foreach (var member in Members.Where(member => member != Master && !member.IsLoading))
            member.Send(new SEBCursedDockNpcMoveEventBody { position = position, rotationY = rotationY });
        if (WayLeft > Arrived) return;
        if (waves < Tables.cursedDockWayPoints.Length) SendWave();
        else End(isWon: true);
    }

    // --- The waves ---

    /// <summary>The escort's way between them takes time.</summary>
    protected override double Pace => 0.85;

    protected override IEnumerable<int> Host =>
        from wave in Enumerable.Range(1, Tables.cursedDockWayPoints.Length) from i in Enumerable.Range(0, Size(wave - 1)) select InWave(wave, i);

    static int Size(int wavesBefore) => 4 + wavesBefore;

    int InWave(int wave, int i) =>
        i == 0 && wave == Tables.cursedDockWayPoints.Length ? PartyDungeons.DockBoss : PartyDungeons.DockMonster(wave + i % 2);

    void SendWave()
    {
        var (middle, count) = (Goal, Size(waves++));
        var monsters = new PDCursedDockMonsterInstance[count];
        for (int i = 0; i < count; i++)
        {
            var creature = Spawn<PDCursedDockMonsterInstance>(InWave(waves, i), Around(middle, Ring, i, count), Manner.Runs);
            (creature.HasLoot, nextBlows[creature]) = (false, Now + BetweenBlows * Luck.NextDouble());
            monsters[i] = (PDCursedDockMonsterInstance)creature.Record;
            monsters[i].monsterType = creature.Kind.monsterId == PartyDungeons.DockBoss ? BossMonster : CommonMonster;
        }
        driver = null;
        Tell(new SEBCursedDockBattleStartEventBody { monsters = monsters });
    }

    void Besiege()
    {
        if (driver is not { IsPresent: true } && (driver = Members.FirstOrDefault(member => !member.IsResident)) != null)
            foreach (var creature in Creatures)
                Tell(new SEBMonsterOwnershipChangeEventBody
                {
                    monsterInstanceId = creature.Record.instanceId, ownerId = driver.Hero.Id, ownerType = MonsterOwnerType.Target,
                });
        foreach (var creature in Creatures.ToArray())
            if (Phase == Phase.Playing && Now >= nextBlows[creature] && !creature.IsStunned
                && creature.IsWithin(Npc.position, creature.Record.attackRange + Tolerance)) Strike(creature);
    }

    void Strike(Creature creature)
    {
        const double dodges = 0.05;
        nextBlows[creature] = Now + BetweenBlows;
        Tell(new SEBMonsterBeginAttackEventBody
        {
            monsterInstanceId = creature.Record.instanceId, position = creature.Position, rotationY = creature.Face(Npc.position),
        });
        var result = Blank.Of<PDHitResult>();
        (result.attacker, result.isDodged) = (creature.AsAttacker, Luck.NextDouble() < dodges);
        if (!result.isDodged) result.damage = (int)(Tables.cursedDockNpc.maxHp * Challenge.BiteOf(creature) / Stoutness);
        Npc.hp = Math.Max(Npc.hp - result.damage, 0);
        Tell(new SEBCursedDockNpcHitEventBody { hp = Npc.hp, hitResult = result });
        if (Npc.hp == 0) End(isWon: false);
    }

    protected override void Conclude(Member member)
    {
        if (member.Outcome == Outcome.Lost) member.Send(new SEBCursedDockFailEventBody());
        if (member.Outcome != Outcome.Won) return;
        var grades = Tables.cursedDockClearGrades;
        var grade = Array.Find(grades, grade => Npc.hp >= Tables.cursedDockNpc.maxHp.AtRate(grade.npcRemainHpRate)) ?? grades[^1];
        var (exp, gold) = PayOf(member, rate: grade.rewardRate);
        member.Reward(exp, gold);
        member.Cards = new(member, Tables.cursedDockAvailableRewards.Select(reward => reward.itemId),
            [Dock.rewardPickAllUnOwnDia, Dock.rewardPick2UnOwnDia, Dock.rewardPick3UnOwnDia, Dock.rewardPick4UnOwnDia]);
        member.Send(new SEBCursedDockClearEventBody
        {
            accountHero = member.Own, date = Today, clearGradeId = grade.clearGradeId, playTime = PlayTime, rewardExp = exp, rewardOwnGold = gold,
            pickEntries = member.Cards.As((id, prize) => new PDCursedDockRewardPickEntry
            {
                id = id, type = prize.Type, rewardGear = prize.Preview(), itemId = prize.ItemId, count = 1,
            }),
        });
    }
}
