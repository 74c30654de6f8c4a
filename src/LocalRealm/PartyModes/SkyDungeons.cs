namespace Zererizoz.LocalRealm;

/// <summary>The sky dungeons have no limit a day: each start takes flight points.</summary>
sealed class SkyDungeons() : PartyMode<SkyRun>(Venture.SkyDungeon)
{
    protected override IEnumerable<PartyTerms> Dungeons =>
        from sky in Tables.skyDungeons
        select new PartyTerms(Venture.SkyDungeon, sky.requiredMainQuestId, sky.requiredMountTier,
            new(0, 0, (float)sky.startZPosition), new(sky.startDelayTime, sky.limitTime, sky.rewardDuration))
        {
            Id = sky.dungeonId, Fp = sky.requiredConsumeFp,
        };

    protected override SkyRun NewRun(Founding founding) => new(Realm, founding);

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<SkyDungeonListCommandBody, SkyDungeonListResponseBody>((player, command) =>
            new SkyDungeonListResponseBody { items = List(player, command.dungeonId) });
        commands.Play<SkyDungeonCreateCommandBody, SkyDungeonCreateResponseBody>((player, command) =>
            Create(player, command.requiredBattlePower, command.autoStart,
                (run, member) => new SkyDungeonCreateResponseBody { instanceId = run.Founding.InstanceId, myAccountHero = member.Own }, command.dungeonId));
        commands.Play<SkyDungeonEnterCommandBody, SkyDungeonEnterResponseBody>((player, command) =>
            Join(player, command.instanceId, (run, member) => new SkyDungeonEnterResponseBody
            {
                requiredBattlePower = run.Founding.RequiredPower, autoStart = run.Founding.AutoStart, masterId = run.Master.Hero.Id,
                myAccountHero = member.Own, members = run.Beside(member),
            }));
        commands.Play<SkyDungeonStartCommandBody, SkyDungeonStartResponseBody>((player, _) =>
            Launch(player, _ => new SkyDungeonStartResponseBody { fp = player.Hero.Self.fp }));
        PlayCards<SkyDungeonClearRewardPickCommandBody, SkyDungeonClearRewardPickResponseBody>(commands, isAll: false, pick => new()
        {
            dia = pick.Dia, pickedPickEntryId = pick.EntryId, rewardGear = pick.Gears.FirstOrDefault(), changedInventorySlot = pick.Slots.FirstOrDefault(),
        });
        PlayCards<SkyDungeonClearRewardPickAllCommandBody, SkyDungeonClearRewardPickAllResponseBody>(commands, isAll: true, pick => new()
        {
            dia = pick.Dia, rewardGears = pick.Gears, changedInventorySlots = pick.Slots,
        });
        LetOut<SkyDungeonAbandonCommandBody, SkyDungeonAbandonResponseBody>(commands,
            hero => new() { myAccountHero = Own(hero), continentId = hero.ContinentId });
        LetOut<SkyDungeonExitCommandBody, SkyDungeonExitResponseBody>(commands, hero => new() { continentId = hero.ContinentId });
    }
}

/// <summary>Two islands of monsters. When they are empty, the boss comes to the third.</summary>
sealed class SkyRun(Realm realm, Founding founding) : PartyRun(realm, founding)
{
    const int OnEachIsland = 6;

    /// <summary>For so many seconds the clients show the boss, and nobody fights.</summary>
    const double Entrance = 6.5;

    static readonly PDVector3[] Islands = [new(0, 0, -18), new(0, 0, 8)];
    static readonly PDVector3 Lair = new(0, 0, 38);

    Creature boss;

    PDSkyDungeonMonsterInstance[] Monsters => Records<PDSkyDungeonMonsterInstance>();

    protected override PlayerLocation Location => PlayerLocation.SkyDungeon;
    protected override SEBServerEventBody StartEvent(Member member) => new SEBSkyDungeonStartEventBody { fp = member.Hero.Self.fp };
    protected override SEBServerEventBody ExitEvent(int continentId) => new SEBSkyDungeonExitEventBody { continentId = continentId };

    protected override IEnumerable<SEBServerEventBody> StoryFor(Member latecomer) => boss == null
        ? [new SEBSkyDungeonPlayStartEventBody { monsters = Monsters }]
        : [new SEBSkyDungeonPlayStartEventBody { monsters = [] }, new SEBSkyDungeonBossBattleStartEventBody { monsters = Monsters }];

    protected override IEnumerable<int> Host =>
    [
        PartyDungeons.SkyMonster(Id, 0),
        .. from island in Enumerable.Range(0, Islands.Length) from i in Enumerable.Range(0, OnEachIsland) select OnIsland(island, i),
    ];

    int OnIsland(int island, int i) => PartyDungeons.SkyMonster(Id, 1 + (island + i) % 2);

    protected override void OnStart()
    {
        foreach (var (island, middle) in Islands.Index())
            for (int i = 0; i < OnEachIsland; i++)
                Add(OnIsland(island, i), Around(middle, 5, i, OnEachIsland), CommonMonster, Place);
        Tell(new SEBSkyDungeonPlayStartEventBody { monsters = Monsters });
    }

    Creature Add(int monsterId, PDVector3 position, int type, Place place)
    {
        var creature = Spawn<PDSkyDungeonMonsterInstance>(monsterId, position, Manner.Guards, place: place);
        (((PDSkyDungeonMonsterInstance)creature.Record).monsterType, creature.RotationY) = (type, 180);
        return creature;
    }

    protected override void OnSlain(Creature creature, Member by)
    {
        if (creature == boss) End(isWon: true);
        else if (!Creatures.Any())
        {
            boss = Add(PartyDungeons.SkyMonster(Id, 0), Lair, BossMonster, AddPlace());
            Tell(new SEBSkyDungeonBossBattleStartEventBody { monsters = Monsters });
            After(Entrance, () => Place.Enter(boss, isTold: false));
        }
    }

    protected override void Conclude(Member member)
    {
        const int runeNo = 2;
        if (member.Outcome == Outcome.Lost) member.Send(new SEBSkyDungeonFailEventBody { accountHero = member.Own });
        if (member.Outcome != Outcome.Won) return;
        var (sky, grade) = (Tables.skyDungeons.First(row => row.dungeonId == Id), Tables.skyDungeonClearGrades.ByTime(PlayTime, row => row.playTimeLimit));
        var rewards = Array.FindAll(Tables.skyDungeonAvailableRewards, row => row.dungeonId == Id);
        var (exp, gold) = PayOf(member, (int)(grade.expRewardFactor * Odds.Certain));
        member.Reward(exp, gold);
        var (bag, rune) = (new Bag(member.Hero), rewards.First(row => row.rewardNo == runeNo).itemId);
        bool hasRoom = bag.Put(rune, Id, true);
        if (!hasRoom) Mail.Post(Realm, member.Hero, new Letter("MAIL_NAME_SKY", "MAIL_DESC_SKY") { Items = [new(rune, Id)] });
        member.Cards = new(member, rewards.Select(row => row.itemId),
            [sky.rewardPickAllUnOwnDia, sky.rewardPick2UnOwnDia, sky.rewardPick3UnOwnDia, sky.rewardPick4UnOwnDia]);
        member.Send(new SEBSkyDungeonClearEventBody
        {
            accountHero = member.Own, clearGrade = grade.clearGradeId, playTime = PlayTime, rewardExp = exp, rewardOwnGold = gold,
            rewardRunePiece = new() { itemId = rune, count = Id }, mailSended = !hasRoom, changedInventorySlots = bag.Changes,
            pickEntries = member.Cards.As((id, prize) =>
            {
                var entry = Blank.Of<PDSkyDungeonClearRewardPickEntry>();
                (entry.id, entry.type, entry.rewardGear, entry.itemId) = (id, prize.Type, prize.Preview(), prize.ItemId);
                return entry;
            }),
        });
    }
}
