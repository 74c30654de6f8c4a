namespace Zererizoz.LocalRealm;

sealed class Tombs() : Expedition<TombRun>(Venture.Tomb)
{
    WPDDararTomb Tomb => Tables.dararTomb;

    protected override Terms Terms =>
        new(TrainingGrounds.TombHours, Tomb.startDelayTime, Tomb.startDelayTime, Tomb.requiredMainQuestId, Tomb.requiredMountTier, Tomb.maxMemberCount)
        {
            Fp = Tomb.teleportConsumeFp,
        };

    public override int PlaysADay => Tomb.enterCount;
    protected override int MostPlays(Hero hero) => PlaysADay + Realm.VipOf(hero).additionalTombEnterCount;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<DararTombInfoCommandBody, DararTombInfoResponseBody>(Inform);
        commands.Play<DararTombEnterCommandBody, DararTombEnterResponseBody>((player, _) => Admit(player, run => Welcome(run.Enter(player))));
        commands.Play<DararTombReceiveAdditionalRewardCommandBody, DararTombReceiveAdditionalRewardResponseBody>((player, command) =>
            SellExperience(player.Hero, command.rewardExpType, Tomb.exp2xUnOwnDia, Tomb.exp3xUnOwnDia,
                (exp, own) => new DararTombReceiveAdditionalRewardResponseBody { rewardExp = exp, dia = player.Hero.Self.dia, accountHero = own }));
        LeadOut<DararTombExitCommandBody, DararTombExitResponseBody>(commands, member => new() { continentId = member.Hero.ContinentId });
        LeadOut<DararTombAbandonCommandBody, DararTombAbandonResponseBody>(commands, member =>
        {
            var pay = ((TombRun)member.Run).PayOf(member);
            return new()
            {
                point = member.Points, rewardExp = pay.Exp, rewardOwnGold = pay.Gold, myAccountHero = member.Own, continentId = member.Hero.ContinentId,
            };
        });
    }

    public override void Describe(Player player, HeroLoginResponseBody entry) =>
        (entry.dararTombPlayCount, entry.dararTombPlayCountOfLastDate) = (PlaysToday(player.Hero), PlaysYesterday(player.Hero));

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot) => snapshot.dararTombDifficulties =
        [.. BestsOf(hero).Select(best => new WPDAHDararTombDifficulty { tradition = best.Tradition, isAdvanced = hero.IsAdvanced, point = best.Points })];

    Reply<DararTombInfoResponseBody> Inform(Player player, DararTombInfoCommandBody command)
    {
        var (hero, board) = (player.Hero, BoardOf(player.Hero.Self.tradition));
        return new DararTombInfoResponseBody
        {
            date = Today, playCount = PlaysToday(hero), myBestRecord = Told(board.Of(hero)), bestRecord = Told(board.OnServer(Realm, hero, par: 420)),
        };

        PDDararTombBestRecord Told(Best best) => best == null ? null : new()
        {
            tradition = board.Difficulty, isAdvanced = hero.IsAdvanced, accountHeroId = best.Hero.Id, name = best.Hero.Self.name, point = best.Value,
        };
    }

    protected override TombRun NewRun(Hero first, double wait)
    {
        var (tradition, isAdvanced) = (first.Self.tradition, first.IsAdvanced);
        var row = Tables.dararTombDifficulties.First(row => row.tradition == tradition && row.isAdvanced == isAdvanced);
        var prizes = from prize in Tables.dararTombAvailableRewards where prize.tradition == tradition && prize.isAdvanced == isAdvanced select prize.itemId;
        return new(Realm, Tomb, wait, PurposeFor(first, row.exp, row.ownGold, prizes), first);
    }

    DararTombEnterResponseBody Welcome(Member member) => new()
    {
        date = Today, startRemainingTime = SecondsToStart, myAccountHero = member.Own, accountHeroes = member.Person.Surroundings.Heroes,
    };
}

/// <summary>Waves of the dead. Darar himself comes with the last.</summary>
sealed class TombRun(Realm realm, WPDDararTomb tomb, double wait, Purpose purpose, Hero first)
    : ExpeditionRun(realm, Venture.Tomb, new(wait, tomb.limitTime, tomb.rewardDuration), purpose, first, tomb.startZPosition)
{
    const double BetweenWaves = 2;

    int wave, wavesDone;

    protected override double Progress => (double)wavesDone / tomb.waveCount;

    protected override IEnumerable<int> Host =>
    [
        TrainingGrounds.TombMonster(Difficulty, TrainingGrounds.TombKinds),
        .. from wave in Enumerable.Range(1, tomb.waveCount) from i in Enumerable.Range(0, Size(wave)) select InWave(wave, i),
    ];

    static int Size(int wave) => 6 + wave;

    int InWave(int wave, int i) => TrainingGrounds.TombMonster(Difficulty, (wave + i % 2) % TrainingGrounds.TombKinds);

    protected override Words[] Outlook =>
    [
        ($"They come {tomb.waveCount} times, and Darar himself with the last of them.", $"{tomb.waveCount}번 몰려와요. 마지막엔 다라르가 직접 나오고요."),
        ("Let them crowd together. Then one blow counts for several.", "한데 모이게 두세요. 그래야 한 번에 여럿을 맞혀요."),
        ("Granny says not to wake the dead before breakfast. Well, I've eaten.", "할머니가 아침 먹기 전엔 죽은 사람 깨우지 말랬어요. 전 먹었어요."),
    ];

    protected override PlayerLocation Location => PlayerLocation.DararTomb;

    protected override IEnumerable<SEBServerEventBody> StoryFor(Member latecomer) =>
    [
        new SEBDararTombStartEventBody { date = Today },
        new SEBDararTombWaveStartEventBody { wave = wave, monsters = Records<PDDararTombMonsterInstance>() },
        new SEBDararTombPointAcquisitionEventBody { acquiredPoint = latecomer.Points },
    ];

    protected override void OnStart()
    {
        Tell(new SEBDararTombStartEventBody { date = Today });
        SendWave();
    }

    void SendWave()
    {
        int count = Size(++wave);
        PDVector3 middle = new(0, 0, (float)tomb.spawnZPosition);
        for (int i = 0; i < count; i++)
            Raise(InWave(wave, i), Around(middle, tomb.spawnRadius, i, count), CommonMonster);
        if (wave == tomb.waveCount) Raise(TrainingGrounds.TombMonster(Difficulty, TrainingGrounds.TombKinds), middle, BossMonster);
        Tell(new SEBDararTombWaveStartEventBody { wave = wave, monsters = Records<PDDararTombMonsterInstance>() });

        void Raise(int monsterId, PDVector3 at, int type) =>
            ((PDDararTombMonsterInstance)Spawn<PDDararTombMonsterInstance>(monsterId, at, Manner.Hunts).Record).monsterType = type;
    }

    protected override void OnSlain(Creature creature, Member by)
    {
        int points = creature.Record is PDDararTombMonsterInstance { monsterType: BossMonster } ? tomb.bossPoint : tomb.monsterPoint;
        by.Score(points);
        by.Send(new SEBDararTombPointAcquisitionEventBody { acquiredPoint = points });
        if (Creatures.Any()) return;
        if (++wavesDone == tomb.waveCount) End(isWon: true);
        else After(BetweenWaves, SendWave);
    }

    /// <summary>All hear of gear that is found.</summary>
    public override void OnLooted(Drop drop)
    {
        var finder = drop.Owner.Hero;
        if (drop.Gear != null)
            Tell(new SEBDararTombDropObjectAcquiredEventBody { accountHeroId = finder.Id, accountHeroName = finder.Self.name, dropObject = drop.Record });
    }

    protected override SEBServerEventBody Result(Member member, Pay pay) => member.Outcome == Outcome.Lost
        ? new SEBDararTombFailEventBody { accountHero = member.Own, point = member.Points, rewardExp = pay.Exp, rewardOwnGold = pay.Gold }
        : new SEBDararTombClearEventBody
        {
            accountHero = member.Own, point = member.Points, rewardExp = pay.Exp, rewardOwnGold = pay.Gold,
            randomRewardItemId = pay.ItemId, randomRewardItemCount = 1, changedInventorySlots = pay.Slots,
        };

    protected override SEBServerEventBody ExitEvent(int continentId) => new SEBDararTombExitEventBody { continentId = continentId };
}
