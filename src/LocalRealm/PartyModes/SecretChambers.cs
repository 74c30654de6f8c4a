namespace Zererizoz.LocalRealm;

sealed class SecretChambers() : PartyMode<ChamberRun>(Venture.SecretChamber)
{
    protected override IEnumerable<PartyTerms> Dungeons =>
        from chamber in (WPDSecretChamber[])[Tables.secretChamber]
        let start = new PDVector3(0, 0, (float)Tables.secretChamberFloors[0].startZPosition)
        select new PartyTerms(Venture.SecretChamber, chamber.requiredMainQuestId, chamber.requiredMountTier, start,
            new(chamber.startDelayTime, chamber.limitTime, chamber.rewardDuration)) { ClearsADay = chamber.enterCount };

    protected override ChamberRun NewRun(Founding founding) => new(Realm, founding);

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<SecretChamberListCommandBody, SecretChamberListResponseBody>((player, _) => new SecretChamberListResponseBody { items = List(player) });
        commands.Play<SecretChamberCreateCommandBody, SecretChamberCreateResponseBody>((player, command) =>
            Create(player, command.requiredBattlePower, command.autoStart, (run, member) => new SecretChamberCreateResponseBody
            {
                instanceId = run.Founding.InstanceId, lastAdvertisementTime = member.Hero.Of<PartyAdvertisement>().Last, myAccountHero = member.Own,
            }));
        commands.Play<SecretChamberEnterCommandBody, SecretChamberEnterResponseBody>((player, command) =>
            Join(player, command.instanceId, (run, member) => new SecretChamberEnterResponseBody
            {
                requiredBattlePower = run.Founding.RequiredPower, autoStart = run.Founding.AutoStart, masterId = run.Master.Hero.Id,
                lastAdvertisementTime = member.Hero.Of<PartyAdvertisement>().Last, myAccountHero = member.Own, members = run.Beside(member),
            }));
        commands.Play<SecretChamberStartCommandBody, SecretChamberStartResponseBody>((player, _) => Launch(player, _ => new SecretChamberStartResponseBody()));
        commands.Play<SecretChamberPortalEnterCommandBody, SecretChamberPortalEnterResponseBody>((player, command) =>
            MemberOf(player) is { Run: ChamberRun run } member && run.Pass(member, command.portalId) is { } floor
                ? new SecretChamberPortalEnterResponseBody { floor = floor }
                : NotOpen);
        commands.Play<SecretChamberPortalExitCommandBody, SecretChamberPortalExitResponseBody>((player, _) =>
            MemberOf(player) is { Run: ChamberRun { IsRoom: false } run } member ? run.Arrive(member) : NotOpen);
        LetOut<SecretChamberAbandonCommandBody, SecretChamberAbandonResponseBody>(commands,
            hero => new() { myAccountHero = Own(hero), continentId = hero.ContinentId });
        LetOut<SecretChamberExitCommandBody, SecretChamberExitResponseBody>(commands, hero => new() { continentId = hero.ContinentId });
    }

    public override void Describe(Player player, HeroLoginResponseBody entry) =>
        (entry.secretChamberPlayCount, entry.secretChamberPlayCountOfLastDate) = (PlaysToday(player.Hero), PlaysYesterday(player.Hero));
}

/// <summary>
/// Six floors with a watcher each, joined by portals whose links are drawn anew for every run. The boss on the fifth ends it; who has
/// beaten the one in the hidden room before gets more.
/// </summary>
sealed class ChamberRun : PartyRun
{
    static readonly PDVector3 Middle = new(0, 0, 4);

    readonly Place[] floors;

    /// <summary>Where heroes are while their clients load a floor, so that no monster strikes them.</summary>
    readonly Place between;

    readonly Dictionary<Member, int> arriving = [];
    readonly HashSet<PDSecretChamberPortalInstance> explored = [];
    bool isHiddenBossDead;

    public ChamberRun(Realm realm, Founding founding) : base(realm, founding)
    {
        floors = [Place, .. Tables.secretChamberFloors.Skip(1).Select(_ => AddPlace())];
        between = AddPlace();
        int secret = Luck.Next(1, ChamberFloor.Boss);
        Links = [.. Tables.secretChamberFloorPortals.GroupBy(portal => portal.floor).SelectMany(floor => Draw([.. floor], secret))];
    }

    public PDSecretChamberPortalInstance[] Links { get; }

    /// <summary>On each floor one portal leads to the next, and on the secret one another to the hidden room. The rest lead anywhere but onwards.</summary>
    IEnumerable<PDSecretChamberPortalInstance> Draw(WPDSecretChamberFloorPortal[] portals, int secret)
    {
        int floor = portals[0].floor;
        int[] goals = [.. portals.Select((_, i) => i == 0 ? floor + 1 : i == 1 && floor == secret ? ChamberFloor.Hidden : Math.Max(floor - Luck.Next(2), 1))];
        if (floor == ChamberFloor.Hidden) Array.Fill(goals, secret);
        Luck.Shuffle(goals);
        return portals.Zip(goals, (portal, goal) => new PDSecretChamberPortalInstance { floor = floor, portalId = portal.portalId, linkedFloor = goal });
    }

    /// <returns>0 between two floors.</returns>
    int FloorOf(Member member) => Array.IndexOf(floors, member.Person.Place) + 1;

    protected override PlayerLocation Location => PlayerLocation.SecretChamber;
    protected override SEBServerEventBody StartEvent(Member member) => new SEBSecretChamberStartEventBody();
    protected override SEBServerEventBody ExitEvent(int continentId) => new SEBSecretChamberExitEventBody { continentId = continentId };
    protected override void OnStart() => Tell(new SEBSecretChamberPlayStartEventBody());

    protected override IEnumerable<SEBServerEventBody> StoryFor(Member latecomer) => [new SEBSecretChamberPlayStartEventBody()];

    /// <summary>The hidden room's boss counts, too, so that there is time for both.</summary>
    protected override IEnumerable<int> Host => Tables.secretChamberFloors.Select(floor => floor.monsterId);

    protected override void Populate()
    {
        foreach (var (floor, place) in Tables.secretChamberFloors.Zip(floors))
            Spawn<PDSecretChamberMonsterInstance>(floor.monsterId, Middle, Manner.Guards, place: place).RotationY = 180;
    }

    // --- From floor to floor ---

    /// <returns>the floor that the portal leads to; null if he can't pass.</returns>
    public int? Pass(Member member, int portalId)
    {
        var link = Array.Find(Links, portal => portal.floor == FloorOf(member) && portal.portalId == portalId);
        if (link == null || Phase != Phase.Playing || !member.Person.IsAlive) return null;
        Put(member, between, Terms.Start);
        if (explored.Add(link))
        {
            Tell(new SEBSecretChamberPortalExploredEventBody { floor = link.floor, portalId = link.portalId, linkedFloor = link.linkedFloor });
            if (explored.Count == Links.Length) Tell(new SEBSecretChamberAllPortalExploredEventBody());
        }
        return arriving[member] = link.linkedFloor;
    }

    /// <summary>Residents who were left without a player come along.</summary>
    public SecretChamberPortalExitResponseBody Arrive(Member member)
    {
        if (arriving.Remove(member, out int floor))
        {
            var left = Members.Where(other => other.IsResident && !other.Person.Place.People.Any(person => !person.IsResident)).ToList();
            foreach (var resident in left) Put(resident, floors[floor - 1], Near(Terms.Start, resident));
            Put(member, floors[floor - 1], Terms.Start);
        }
        var around = member.Person.Surroundings;
        return new()
        {
            position = member.Person.Position, rotationY = member.Person.RotationY, portals = [.. explored.Where(link => link.floor == FloorOf(member))],
            myAccountHero = member.Own, members = around.Heroes, monster = (PDSecretChamberMonsterInstance)around.Monsters.FirstOrDefault(),
            dropObjects = around.Drops,
        };
    }

    // --- The end ---

    protected override void OnSlain(Creature creature, Member by)
    {
        int floor = Array.Find(Tables.secretChamberFloors, row => row.monsterId == creature.Kind.monsterId).floor;
        if (floor < ChamberFloor.Boss) return;
        Tell(new SEBSecretChamberMonsterDeadEventBody { isBoss = floor == ChamberFloor.Boss, killerId = by.Hero.Id, killerName = by.Hero.Self.name });
        if (floor == ChamberFloor.Boss) End(isWon: true);
        else isHiddenBossDead = true;
    }

    protected override void Conclude(Member member)
    {
        if (member.Outcome == Outcome.GaveUp) return;
        var (chamber, isWon) = (Tables.secretChamber, member.Outcome == Outcome.Won);
        double factor = !isWon ? chamber.failRewardFactor : isHiddenBossDead ? chamber.clearCrackRewardFactor : 1;
        var (exp, gold) = PayOf(member, (int)(factor * Odds.Certain));
        int powder = isWon ? (int)(chamber.beadPowder * factor) : 0;
        member.Reward(exp, gold);
        member.Hero.Earn(Currency.BeadPowder, powder);
        member.Send(!isWon ? new SEBSecretChamberFailEventBody { accountHero = member.Own } : new SEBSecretChamberClearEventBody
        {
            accountHero = member.Own, date = Today, isBonusReward = isHiddenBossDead, playTime = PlayTime, rewardExp = exp, rewardOwnGold = gold,
            rewardBeadPowder = powder,
        });
    }
}
