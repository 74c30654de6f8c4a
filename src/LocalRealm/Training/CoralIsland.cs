namespace Zererizoz.LocalRealm;

/// <summary>The training island. A hero has a time there each day, and three further turns for diamonds or videos.</summary>
sealed class CoralIsland() : Mode<IslandRun>(Venture.Training)
{
    const int TooPoor = 103;
    const string Turn = "TrainingTurn", Seconds = "TrainingSeconds";

    double nextTick;

    WPDActualTraining Island => Tables.actualTraining;

    int TimeLeft(Tally day) => (day[Turn] == 0 ? Island.availableTime : Island.additionalAvailableTime) - day[Seconds];

    /// <returns>null while there is time left, and after the last turn.</returns>
    WPDActualTrainingAdditionalEnter NextTurn(Tally day) => TimeLeft(day) > 0 ? null : Tables.actualTrainingAdditionalEnters.ElementAtOrDefault(day[Turn]);

    static void BeginNextTurn(Tally day) => (day[Turn], day[Seconds]) = (day[Turn] + 1, 0);

    /// <summary>A day with a visit can't be bought back.</summary>
    public override int PlaysADay => 1;

    public override bool IsClosedTo(Hero hero) => TimeLeft(Realm.Today(hero)) <= 0;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<ActualTrainingEnterCommandBody, ActualTrainingEnterResponseBody>(Enter);
        LeadOut<ActualTrainingExitCommandBody, ActualTrainingExitResponseBody>(commands, member => new()
        {
            hp = member.Person.Hp, continentId = member.Hero.ContinentId, date = Today,
            turn = Realm.Today(member.Hero)[Turn], remainingTime = TimeLeft(Realm.Today(member.Hero)),
        });
    }

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var (today, yesterday) = (Realm.Today(player.Hero), Realm.Yesterday(player.Hero));
        (entry.actualTrainingTurn, entry.actualTrainingRemainingTime) = (today[Turn], TimeLeft(today));
        (entry.actualTrainingTurnOfLastDate, entry.actualTrainingRemainingTimeOfLastDate) = (yesterday[Turn], TimeLeft(yesterday));
        entry.actualTrainingAdvertisementPlayCount = Videos.RewardsToday(Realm, player.Hero, VideoPlace.Training);
    }

    Reply<ActualTrainingEnterResponseBody> Enter(Player player, ActualTrainingEnterCommandBody command)
    {
        var (hero, today) = (player.Hero, Realm.Today(player.Hero));
        if (!hero.IsPast(Island.requiredMainQuestId)) return NotOpen;
        if (TimeLeft(today) <= 0)
        {
            // Only who asks for the next turn has agreed to its price.
            if (NextTurn(today) is not { } next || command.turn != next.turn) return NoPlaysLeft;
            if (!hero.PayDia(next.unOwnDia)) return TooPoor;
            BeginNextTurn(today);
        }

        CountPlay(hero, PlaysADay);
        var run = Realm.World.Runs.OfType<IslandRun>().FirstOrDefault(run => run.Suits(hero)) ?? new(Realm, hero);
        var member = run.Enter(player, new(0, 0, (float)Island.startZPosition));
        var around = member.Person.Surroundings;
        int videos = Videos.RewardsToday(Realm, hero, VideoPlace.Training);
        return new ActualTrainingEnterResponseBody
        {
            myAccountHero = member.Own, date = Today, turn = today[Turn], remainingTime = TimeLeft(today), dia = hero.Self.dia,
            advertisementRewardCount = videos, advertisementPlayCount = videos,
            accountHeroes = around.Heroes, monsters = [.. around.Monsters.Cast<PDActualTrainingMonsterInstance>()], dropObjects = around.Drops,
        };
    }

    public override void OnVideoReward(Hero hero, int place, AdvertisementRewardReceiveResponseBody reply)
    {
        var today = Realm.Today(hero);
        if (place == VideoPlace.Training && NextTurn(today) != null) BeginNextTurn(today);
        (reply.actualTrainingTurn, reply.actualTrainingRemainingTime) = (today[Turn], TimeLeft(today));
    }

    public override void Service()
    {
        if (Realm.World.Now < nextTick) return;
        nextTick = Math.Floor(Realm.World.Now) + 1;
        foreach (var player in Realm.Players)
        {
            if (MemberOf(player) is not { } member) continue;
            var today = Realm.Today(member.Hero);
            today[Seconds]++;
            if (TimeLeft(today) > 0) continue;
            member.Run.Leave(member);
            player.Send(new SEBActualTrainingExitEventBody { hp = member.Person.Hp, continentId = member.Hero.ContinentId });
        }
    }

    public override void OnMidnight(Player player) =>
        MemberOf(player)?.Send(new SEBActualTrainingDateChangeEventBody { date = Today, remainingTime = TimeLeft(Realm.Today(player.Hero)) });
}

/// <summary>The island of one tradition: four herds, whose fallen come back soon.</summary>
sealed class IslandRun : EndlessRun
{
    const int Heads = 7, LevelsApart = 10;
    const double ComesBackAfter = 8, HerdRing = 19, Spread = 7;

    readonly Hero first;

    public IslandRun(Realm realm, Hero first) : base(realm, Venture.Training)
    {
        int tradition = Difficulty = first.Self.tradition;
        this.first = first;
        for (int herd = 0; herd < TrainingGrounds.IslandHerds; herd++)
            for (int head = 0; head < Heads; head++)
            {
                var home = Around(default, HerdRing, 2 * herd + 1, 2 * TrainingGrounds.IslandHerds);
                Spawn<PDActualTrainingMonsterInstance>(TrainingGrounds.IslandMonster(tradition, herd),
                    Around(home, head == 0 ? 0 : Spread, head, Heads - 1), Manner.Guards);
            }
    }

    protected override PlayerLocation Location => PlayerLocation.ActualTraining;

    protected override Hero First => first;

    /// <summary>He stays for an hour, and his potions have to last.</summary>
    protected override double Severity => 0.6;

    /// <summary>Whether he would find his match here.</summary>
    public bool Suits(Hero hero) => hero.Self.tradition == Difficulty && Math.Abs(hero.TotalLevel - Challenge.Level) <= LevelsApart;

    protected override void OnSlain(Creature creature, Member by) => After(ComesBackAfter, () =>
        Spawn<PDActualTrainingMonsterInstance>(creature.Record.monsterId, creature.Record.spawnedPosition, Manner.Guards, isTold: true));
}
