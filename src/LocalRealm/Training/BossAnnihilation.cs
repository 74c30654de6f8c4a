namespace Zererizoz.LocalRealm;

/// <summary>One great boss for all who come, until he falls or his time is over.</summary>
sealed class BossAnnihilations() : TimedMode<BossRun>(Venture.BossAnnihilation)
{
    WPDBossAnnihilation Hunt => Tables.bossAnnihilation;

    protected override Terms Terms =>
        new(TrainingGrounds.BossHours, Hunt.startDelayTime, Hunt.startDelayTime + Hunt.limitTime, Hunt.requiredMainQuestId, Hunt.requiredMountTier,
            Hunt.maxMemberCount)
        {
            Fp = Hunt.teleportConsumeFp,
        };

    public static Board BoardOf(int tradition) => new(Venture.BossAnnihilation, Difficulty: tradition, IsOfTime: false);

    public override int PlaysADay => Hunt.maxPlayCount;
    protected override bool CountsEntries => false;

    public override void OnDeed(Hero hero, Deed deed)
    {
        if (deed is Deed.Ended { Venture: Venture.BossAnnihilation, Outcome: not Outcome.GaveUp }) CountPlay(hero, int.MaxValue);
    }

    protected override BossRun NewRun(Hero first, double wait)
    {
        var run = new BossRun(Realm, Hunt, wait, first);
        run.Fell += () =>
        {
            if (RunFor(first) == run) Realm.TellAll(new SEBBossAnnihilationFinishedEventBody());
        };
        return run;
    }

    bool IsFinished(Hero hero) => RunFor(hero)?.Phase == Phase.Over;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<BossAnnihilationInfoCommandBody, BossAnnihilationInfoResponseBody>(Inform);
        commands.Play<BossAnnihilationEnterCommandBody, BossAnnihilationEnterResponseBody>(
            (player, _) => Admit(player, run => run.Welcome(player, SecondsToStart)));
        LeadOut<BossAnnihilationExitCommandBody, BossAnnihilationExitResponseBody>(commands, member => new()
        {
            hp = member.Person.Hp, continentId = member.Hero.ContinentId,
        });
    }

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        (entry.bossAnnihilationPlayCount, entry.bossAnnihilationPlayCountOfLastDate) = (PlaysToday(player.Hero), PlaysYesterday(player.Hero));
        entry.isBossAnnihilationEnterable = IsOpen && !IsFinished(player.Hero);
    }

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot) => snapshot.bossAnnihilationDifficulties =
    [
        .. from tradition in SoloDungeons.Traditions
           let best = BoardOf(tradition).Of(hero)
           where best != null
           select new WPDAHBossAnnihilationDifficulty { tradition = tradition, damage = best.Value },
    ];

    Reply<BossAnnihilationInfoResponseBody> Inform(Player player, BossAnnihilationInfoCommandBody command)
    {
        var (hero, board) = (player.Hero, BoardOf(player.Hero.Self.tradition));
        return new BossAnnihilationInfoResponseBody
        {
            isEnterableTime = IsOpen, isOpened = IsOpen, isFinished = IsFinished(hero),
            memberCount = IsOpen ? RunFor(hero)?.Members.Count() ?? BossRun.Residents : 0,
            myBestRecord = Told(board.Of(hero)), bestRecord = Told(board.OnServer(Realm, hero, par: 146_250 * (board.Difficulty + 1))),
        };

        PDBossAnnihilationBestRecord Told(Best best) =>
            best == null ? null : new() { tradition = board.Difficulty, accountHeroId = best.Hero.Id, name = best.Hero.Self.name, damage = best.Value };
    }
}

/// <summary>The fight. Heroes and parties are ranked by their damage, and the boss calls for help as he weakens.</summary>
sealed class BossRun : SharedRun
{
    /// <summary>The first four come in two parties.</summary>
    public const int Residents = 6;

    const int Calls = 3, Helpers = 4;

    /// <summary>Of the pay, for a victory at the fourth rank.</summary>
    const int UsualShare = 28;

    readonly WPDBossAnnihilation hunt;
    readonly Dictionary<int, long> bands = [];
    readonly Hero first;
    Creature boss;
    int arrivals, calls;

    public event Action Fell;

    public BossRun(Realm realm, WPDBossAnnihilation hunt, double wait, Hero first)
        : base(realm, Venture.BossAnnihilation, new(Math.Max(wait, 0), hunt.limitTime + Math.Min(wait, 0), hunt.rewardDuration))
    {
        (this.hunt, this.first, Difficulty) = (hunt, first, first.Self.tradition);
        var party = realm.World.Find(first.Id)?.Party;
        var residents = Rivals.Of(realm, first).OrderBy(resident => party == null || realm.World.Find(resident.Id).Party != party);
        foreach (var (i, resident) in residents.Take(Residents).Index())
        {
            Enter(resident, NextPlace());
            if (i < 4) bands[resident.Id] = -1 - i / 2;
        }
    }

    protected override bool GoesOnAlone => true;
    protected override PlayerLocation Location => PlayerLocation.BossAnnihilation;
    protected override double Loading => 0;
    protected override IEnumerable<SEBServerEventBody> StoryFor(Member latecomer) => [];
    protected override Hero First => first;
    protected override double Pace => 1.25;

    /// <summary>The boss's life fits the time that is left when the first hero comes. He pays for such a part of a whole fight.</summary>
    double Part => Limit / hunt.limitTime;

    /// <summary>They are rivals here.</summary>
    public override double HelpOfResidents => 1;

    protected override IEnumerable<int> Host =>
        Enumerable.Repeat(TrainingGrounds.Shard(Difficulty), Calls * Helpers).Prepend(TrainingGrounds.Colossus(Difficulty));

    PDVector3 Lair => new(0, 0, (float)hunt.spawnZPosition);

    PDVector3 NextPlace() => Around(new(0, 0, (float)hunt.startZPosition), hunt.startRadius, 3 * arrivals++, 10);

    /// <returns>0 for one who fights alone.</returns>
    long PartyOf(Member member) => Realm.World.Find(member.Hero.Id)?.Party?.Id ?? bands.GetValueOrDefault(member.Hero.Id);

    int DamageOf(long party) => Members.Where(member => PartyOf(member) == party).Sum(member => member.Points);

    public BossAnnihilationEnterResponseBody Welcome(Player player, int secondsToStart)
    {
        var entered = Enter(player, NextPlace());
        if (entered.Points > 0) Later(entered, 0, () => TellDamage(entered, entered.Points)); // he has his rank again
        var strikers = Members.Where(member => member.Points > 0).ToArray();
        return new()
        {
            startRemainingTime = secondsToStart, myAccountHero = entered.Own,
            accountHeroes = entered.Person.Surroundings.Heroes, monsters = entered.Person.Surroundings.Monsters,
            monsterDamages = [.. strikers.Select(member => new PDMonsterDamage
            {
                accountHeroId = member.Hero.Id, name = member.Hero.Self.name, damage = member.Points, updateTime = member.ScoredAt.DateTime,
            })],
            monsterPartyDamages = [.. strikers.GroupBy(PartyOf).Where(party => party.Key != 0).Select(party => new PDBossAnnihilationMonsterPartyDamage
            {
                partyInstanceId = party.Key, partyDamage = DamageOf(party.Key), updateTime = party.Max(member => member.ScoredAt).DateTime,
            })],
        };
    }

    protected override Words[] Outlook =>
    [
        ("The more you hurt him, the more you get. Looking on pays badly.", "많이 때릴수록 많이 받아요. 구경만 하면 얼마 못 받고요."),
        ("He calls for help when he weakens. Look behind you now and then.", "약해지면 부하를 불러요. 가끔 뒤도 보세요."),
        ("Either he has grown since last time, or I have shrunk.", "지난번보다 커졌거나, 제가 줄었거나 둘 중 하나예요."),
    ];

    protected override void OnStart()
    {
        boss = Spawn<PDBossAnnihilationMonsterInstance>(TrainingGrounds.Colossus(Difficulty), Lair, Manner.Hunts);
        boss.HasLoot = false;
        Tell(new SEBBossAnnihilationStartEventBody { monster = (PDBossAnnihilationMonsterInstance)boss.Record });
    }

    protected override void OnHurt(Creature creature, Member by, int lost)
    {
        if (creature != boss) return;
        by.Score(lost);
        TellDamage(by, by.Points);
        if (boss.IsAlive && boss.Hp < (long)boss.MaxHp * (Calls - calls) / (Calls + 1)) CallForHelp();
    }

    void TellDamage(Member of, int damage)
    {
        var now = Realm.Now.DateTime;
        Tell(new SEBBossAnnihilationDamageChangeEventBody { accountHeroId = of.Hero.Id, currentBossMonsterHp = boss.Hp, damage = damage, updateTime = now });
        if (PartyOf(of) is not 0 and var party)
            Tell(new SEBBossAnnihilationPartyDamageChangeEventBody { partyInstanceId = party, damage = DamageOf(party), updateTime = now });
    }

    /// <summary>Who goes loses his rank.</summary>
    protected override void OnLeft(Member member)
    {
        if (Phase == Phase.Playing && member.Points > 0) TellDamage(member, -1);
    }

    void CallForHelp()
    {
        calls++;
        Tell(new SEBBossAnnihilationSummonedEventBody { monsters = [.. Enumerable.Range(0, Helpers).Select(Summon)] });

        PDBossAnnihilationSummonMonsterInstance Summon(int i)
        {
            var at = Around(Lair, hunt.spawnRadius, i, Helpers);
            var helper = Spawn<PDBossAnnihilationSummonMonsterInstance>(TrainingGrounds.Shard(Difficulty), at, Manner.Hunts);
            helper.HasLoot = false;
            return (PDBossAnnihilationSummonMonsterInstance)helper.Record;
        }
    }

    protected override void OnSlain(Creature creature, Member by)
    {
        if (creature != boss) return;
        End(isWon: true);
        Fell?.Invoke();
    }

    /// <summary>The better the rank, the more fame, gold and prizes. Who hasn't struck gets the least.</summary>
    protected override void Conclude(Member member)
    {
        if (member.Outcome == Outcome.GaveUp) return;
        var (hero, rank, isWon) = (member.Hero, Ranking.IndexOf(member) + 1, member.Outcome == Outcome.Won);
        double share = Part * (member.Points == 0 ? 1 : Math.Max(11 - rank, 2)) * (isWon ? 4 : MainQuests.AsksToWin(hero, Venture) ? 0 : 1) / UsualShare;
        var (fame, gold) = ((int)Math.Round(Yields.Of(Venture).Fame * share), (int)Math.Round(Yields.GoldOf(Venture, hero.Self.tradition) * share));
        hero.Earn(Currency.FamePoints, fame);
        hero.Earn(Currency.Gold, gold);
        var board = BossAnnihilations.BoardOf(hero.Self.tradition);
        board.NoteResidents(this);
        if (member.Points > 0) board.Note(hero, member.Points);
        if (!isWon)
        {
            member.Send(new SEBBossAnnihilationFailEventBody { damage = member.Points, rank = rank, rewardFamePoint = fame, rewardOwnGold = gold });
            return;
        }

        int count = member.Points == 0 ? 0 : (int)Math.Round(Part * Math.Max(5 - rank, 2));
        Prize[] prizes = [.. Tables.bossAnnihilationAvailableRewards.Where(row => row.tradition == 0).Take(count)
            .Select(row => Prize.Of(Realm, hero, row.itemId))];
        var received = Prize.Deliver(Realm, hero, prizes);
        member.Send(new SEBBossAnnihilationClearEventBody
        {
            damage = member.Points, rank = rank, rewardFamePoint = fame, rewardOwnGold = gold, changedInventorySlots = received,
            rewardGear = prizes.Select(prize => prize.Gear).FirstOrDefault(hero.Gears.Contains), rewards = Array.ConvertAll(prizes, Told),
        });

        static PDReward Told(Prize prize) => prize.Gear is { } gear
            ? new PDGearReward { accountHeroGearId = gear.id, gearId = gear.gearId, grade = gear.grade, owned = true }
            : new PDItemReward { itemId = prize.ItemId, count = 1, owned = true };
    }

    protected override SEBServerEventBody ExitEvent(int continentId) => new SEBBossAnnihilationExitEventBody { continentId = continentId };
}
