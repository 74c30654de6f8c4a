namespace Zererizoz.LocalRealm;

sealed class FallenCities() : PartyMode<CityRun>(Venture.FallenCity)
{
    protected override IEnumerable<PartyTerms> Dungeons =>
        from city in (WPDFallenCity[])[Tables.fallenCity]
        select new PartyTerms(Venture.FallenCity, city.requiredMainQuestId, city.requiredMountTier,
            new(0, 0, (float)city.startZPosition), new(city.startDelayTime, city.limitTime, city.rewardDuration)) { ClearsADay = city.enterCount };

    protected override CityRun NewRun(Founding founding) => new(Realm, founding);

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<FallenCityListCommandBody, FallenCityListResponseBody>((player, _) => new FallenCityListResponseBody { items = List(player) });
        commands.Play<FallenCityCreateCommandBody, FallenCityCreateResponseBody>((player, command) =>
            Create(player, command.requiredBattlePower, command.autoStart, (run, member) => new FallenCityCreateResponseBody
            {
                instanceId = run.Founding.InstanceId, lastAdvertisementTime = member.Hero.Of<PartyAdvertisement>().Last, myAccountHero = member.Own,
            }));
        commands.Play<FallenCityEnterCommandBody, FallenCityEnterResponseBody>((player, command) =>
            Join(player, command.instanceId, (run, member) => new FallenCityEnterResponseBody
            {
                requiredBattlePower = run.Founding.RequiredPower, autoStart = run.Founding.AutoStart, masterId = run.Master.Hero.Id,
                lastAdvertisementTime = member.Hero.Of<PartyAdvertisement>().Last, myAccountHero = member.Own, members = run.Beside(member),
            }));
        commands.Play<FallenCityStartCommandBody, FallenCityStartResponseBody>((player, _) =>
            Launch(player, run => new FallenCityStartResponseBody { monsters = run.Monsters }));
        PlayCards<FallenCityRewardPickCommandBody, FallenCityRewardPickResponseBody>(commands, isAll: false, pick => new()
        {
            dia = pick.Dia, pickedPickEntryId = pick.EntryId, rewardGear = pick.Gears.FirstOrDefault(), changedInventorySlots = pick.Slots,
        });
        PlayCards<FallenCityRewardPickAllCommandBody, FallenCityRewardPickAllResponseBody>(commands, isAll: true, pick => new()
        {
            dia = pick.Dia, rewardGears = pick.Gears, changedInventorySlots = pick.Slots,
        });
        LetOut<FallenCityAbandonCommandBody, FallenCityAbandonResponseBody>(commands,
            hero => new() { myAccountHero = Own(hero), continentId = hero.ContinentId });
        LetOut<FallenCityExitCommandBody, FallenCityExitResponseBody>(commands, hero => new() { continentId = hero.ContinentId });
    }

    public override void Describe(Player player, HeroLoginResponseBody entry) =>
        (entry.fallenCityPlayCount, entry.fallenCityPlayCountOfLastDate) = (PlaysToday(player.Hero), PlaysYesterday(player.Hero));
}

/// <summary>The regent waits behind the great square. Two bands of guards stand there, and the fall of each calls up a hidden boss.</summary>
sealed class CityRun(Realm realm, Founding founding) : PartyRun(realm, founding)
{
    const int AtTheGate = 5;
    const float Spread = 3.5f;

    static readonly PDVector3 Gate = new(0, 0, -22), Throne = new(0, 0, 48);

    /// <summary>So near to the way that a party sees who stands there, and so far apart that it meets one band after the other.</summary>
    static readonly PDVector3[] Posts = [new(-7.5f, 0, -2), new(6, 0, 10)];

    /// <summary>The monsters of whom each member's client knew when it loaded the city.</summary>
    readonly Dictionary<Member, Creature[]> named = [];

    public PDFallenCityMonsterInstance[] Monsters => Records<PDFallenCityMonsterInstance>();

    WPDFallenCity City => Tables.fallenCity;

    protected override PlayerLocation Location => PlayerLocation.FallenCity;

    protected override SEBServerEventBody StartEvent(Member member)
    {
        named[member] = [.. Creatures];
        return new SEBFallenCityStartEventBody { monsters = Monsters };
    }

    protected override SEBServerEventBody ExitEvent(int continentId) => new SEBFallenCityExitEventBody { continentId = continentId };
    protected override void OnStart() => Tell(new SEBFallenCityPlayStartEventBody());

    /// <summary>He finds the monsters that the start has named, so he has to hear who has come or fallen since.</summary>
    protected override IEnumerable<SEBServerEventBody> StoryFor(Member latecomer) =>
    [
        new SEBFallenCityPlayStartEventBody(),
        .. named[latecomer].Where(creature => creature.Place == null).Select(creature => creature.Went),
        .. Creatures.Except(named[latecomer]).Select(creature => creature.Came),
    ];

    protected override IEnumerable<int> Host =>
    [
        City.bossMonsterId, .. Enumerable.Repeat(PartyDungeons.CityHound, AtTheGate),
        .. Tables.fallenCityHiddenBossMonsters
            .SelectMany(hidden => Enumerable.Repeat(hidden.requiredMonsterId, hidden.requiredMonsterCount).Append(hidden.monsterId)),
    ];

    protected override void Populate()
    {
        Post(PartyDungeons.CityHound, Gate, AtTheGate);
        foreach (var (hidden, post) in Tables.fallenCityHiddenBossMonsters.Zip(Posts)) Post(hidden.requiredMonsterId, post, hidden.requiredMonsterCount);
        Spawn<PDFallenCityBossMonsterInstance>(City.bossMonsterId, Throne, Manner.Guards).RotationY = 180;
    }

    void Post(int monsterId, PDVector3 middle, int count)
    {
        for (int i = 0; i < count; i++) Spawn<PDFallenCityNormalMonsterInstance>(monsterId, Around(middle, Spread, i, count), Manner.Guards);
    }

    protected override void OnSlain(Creature creature, Member by)
    {
        int slain = creature.Kind.monsterId, index = Array.FindIndex(Tables.fallenCityHiddenBossMonsters, hidden => hidden.requiredMonsterId == slain);
        if (slain == City.bossMonsterId) End(isWon: true);
        else if (index >= 0 && !Creatures.Any(other => other.Kind == creature.Kind))
            Tell(Spawn<PDFallenCityHiddenBossMonsterInstance>(Tables.fallenCityHiddenBossMonsters[index].monsterId, Posts[index], Manner.Guards).Came);
    }

    protected override void Conclude(Member member)
    {
        var (exp, gold) = PayOf(member);
        if (member.Outcome == Outcome.Lost)
        {
            member.Reward((long)(exp * City.failRewardFactor), (long)(gold * City.failRewardFactor));
            member.Send(new SEBFallenCityFailEventBody { accountHero = member.Own });
        }
        if (member.Outcome != Outcome.Won) return;
        member.Reward(exp, gold);
        member.Cards = new(member, Tables.fallenCityAvailableRewards.Select(reward => reward.itemId),
            [City.rewardPickAllUnOwnDia, City.rewardPick2UnOwnDia, City.rewardPick3UnOwnDia, City.rewardPick4UnOwnDia]);
        member.Send(new SEBFallenCityClearEventBody
        {
            accountHero = member.Own, date = Today, playTime = PlayTime, rewardExp = exp, rewardOwnGold = gold,
            pickEntries = member.Cards.As((id, prize) => new PDFallenCityRewardPickEntry
            {
                id = id, type = prize.Type, rewardGear = prize.Preview(), itemId = prize.ItemId, count = 1,
            }),
        });
    }
}
