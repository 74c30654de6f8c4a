/*
 * Answers the commands for story dungeons and runs their fights. Play looks up a Story, which is
 * one dungeon at one difficulty, lets Admit count and charge the play, and puts the player into a
 * new StoryRun. The run fills the rooms, brings the boss once they are empty, and in Conclude pays
 * through the same Story. Sweep goes through Admit and Story.Pay too, but without a run, and it
 * relies on a best time that an earlier win put on the Story's Board. The quest difficulty stands
 * apart: it goes round Admit, so it is neither counted nor charged, and it can't be swept.
 */
namespace Zererizoz.LocalRealm;

/// <summary>The difficulty at which a hero played each story dungeon last.</summary>
[Saved("StoryDungeonChoices")]
sealed class StoryDungeonChoices
{
    /// <summary>
    /// Keyed by the dungeon's id. Admit writes it, so a run at the quest difficulty leaves it as it
    /// was.
    /// </summary>
    public Dictionary<int, int> Difficulties { get; init; } = [];
}

/// <summary>The story dungeons. Each can be played a few times a day for free, and as often again for an item; who was fast enough may sweep it.</summary>
sealed class StoryDungeons() : Mode<StoryRun>(Venture.StoryDungeon)
{
    const int SweptEnough = 1, NoItem = 103, TooSlow = 104;

    int FreePlays => Rules.storyDungeonEnterCount;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<StoryDungeonInfoCommandBody, StoryDungeonInfoResponseBody>(Inform);
        commands.Play<StoryDungeonPlayCommandBody, StoryDungeonPlayResponseBody>(Play);
        commands.Play<StoryDungeonSweepCommandBody, StoryDungeonSweepResponseBody>(Sweep);
        // A single card shows at most one gear and one slot, so this reply takes the first of
        // each, or null if there is none. The reply for all cards takes the whole arrays.
        PlayCards<StoryDungeonClearRewardPickCommandBody, StoryDungeonClearRewardPickResponseBody>(commands, isAll: false, pick => new()
        {
            dia = pick.Dia, pickedPickEntryId = pick.EntryId, rewardGear = pick.Gears.FirstOrDefault(), changedInventorySlot = pick.Slots.FirstOrDefault(),
        });
        PlayCards<StoryDungeonClearRewardPickAllCommandBody, StoryDungeonClearRewardPickAllResponseBody>(commands, isAll: true, pick => new()
        {
            dia = pick.Dia, rewardGears = pick.Gears, changedInventorySlots = pick.Slots,
        });
        LeadOut<CEBStoryDungeonAbandonEventBody>(commands);
        LeadOut<CEBStoryDungeonExitEventBody>(commands);
    }

    /// <summary>
    /// Every dungeon gets an entry, also one with no plays today.
    /// </summary>
    public override void Describe(Player player, HeroLoginResponseBody entry) => entry.storyDungeonPlayCounts =
    [
        .. from dungeon in Tables.storyDungeons
           select new PDStoryDungeonPlayCount { storyDungeonId = dungeon.storyDungeonId, count = PlaysToday(player.Hero, dungeon.storyDungeonId) },
    ];

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot) => snapshot.storyDungeonDifficulties =
    [
        .. from row in Tables.storyDungeonDifficulties
           let best = new Story(Tables, row).Board.Of(hero)
           where best != null
           select new WPDAHStoryDungeonDifficulty
           {
               // The grade is worked out from the best time at each call and not stored, so a
               // change to the grade table also changes the grade of old records.
               storyDungeonId = row.storyDungeonId, difficulty = row.difficulty, bestPlayTime = best.Value,
               storyDungeonClearGradeId = new Story(Tables, row).GradeOf(best.Value).storyDungeonClearGradeId,
           },
    ];

    public override void Outfit(Hero veteran) => new Bag(veteran).Put(Items.RiddlePiece, 30);

    /// <returns>null if there is no such dungeon, or not at that difficulty.</returns>
    Story Find(int id, int difficulty) =>
        Array.Find(Tables.storyDungeonDifficulties, row => (row.storyDungeonId, row.difficulty) == (id, difficulty)) is { } row ? new(Tables, row) : null;

    Reply<StoryDungeonInfoResponseBody> Inform(Player player, StoryDungeonInfoCommandBody command)
    {
        var (hero, id) = (player.Hero, command.storyDungeonId);
        var stories = SoloDungeons.Difficulties.Select(difficulty => Find(id, difficulty)).ToArray();
        // One missing difficulty refuses the whole request. Records below depends on this, as it
        // uses each story without a check for null.
        if (stories.Contains(null)) return NotOpen;
        // A dungeon that was not played yet gives 0 as its last difficulty. The par handed to the
        // server's board grows with dungeon and difficulty: dungeon 2 at difficulty 3 gives 52 + 6
        // + 21 = 79.
        return new StoryDungeonInfoResponseBody
        {
            date = Today, playCount = PlaysToday(hero, id), lastDifficulty = hero.Of<StoryDungeonChoices>().Difficulties.GetValueOrDefault(id),
            myBestRecords = Records(story => story.Board.Of(hero)),
            bestRecords = Records(story => story.Board.OnServer(Realm, hero, par: 52 + 3 * id + 7 * story.Difficulty)),
        };

        // Shared by the hero's own records and the server's; only the source of the best differs.
        // A difficulty without a best is left out, so the array can be shorter than the list of
        // difficulties.
        PDStoryDungeonBestRecord[] Records(Func<Story, Best> bestOf) =>
        [
            .. from story in stories
               let best = bestOf(story)
               where best != null
               select new PDStoryDungeonBestRecord
               {
                   storyDungeonId = id, difficulty = story.Difficulty, accountHeroId = best.Hero.Id, name = best.Hero.Self.name, bestPlayTime = best.Value,
               },
        ];
    }

    Reply<StoryDungeonPlayResponseBody> Play(Player player, StoryDungeonPlayCommandBody command)
    {
        var (hero, bag) = (player.Hero, new Bag(player.Hero));
        // Stays null for a quest run, which has paid nothing that could be given back.
        Action giveBack = null;
        if (Find(command.storyDungeonId, command.difficulty) is not { } story) return NotOpen;
        if (story.Difficulty == SoloDungeons.ForQuest)
        {
            // Here the required quest must be the hero's current one, with an objective open.
            // Admit asks the opposite for the other difficulties: that quest must lie behind him.
            if (MainQuests.OpenObjective(hero) == null || hero.Of<StoryProgress>().QuestId != story.Dungeon.requiredMainQuestId) return NotOpen;
        }
        else if (Admit(hero, story, bag, out giveBack) is { } refusal) return refusal;

        // The run is made after the last possible refusal, so a refused command leaves no empty
        // run behind.
        var run = new StoryRun(Realm, story, Rules);
        // The hero must enter before Start, because OnStart reads the first member at the quest
        // difficulty. The reply is built after Start, when the monsters that it lists have been
        // spawned.
        var member = run.Enter(player, new(0, 0, (float)story.Dungeon.startZPosition));
        member.GiveBack = giveBack;
        run.Start();
        return new StoryDungeonPlayResponseBody
        {
            date = Today, myAccountHero = member.Own, changedInventorySlot = bag.Changes.FirstOrDefault(),
            monsters = [.. member.Person.Surroundings.Monsters.Cast<PDStoryDungeonMonsterInstance>()],
        };
    }

    /// <returns>null if the play is counted and paid for.</returns>
    int? Admit(Hero hero, Story story, Bag bag, out Action giveBack)
    {
        // An out parameter needs a value before the first return. It stays null on each refusal,
        // when there is nothing to undo.
        giveBack = null;
        if (!hero.IsPast(story.Dungeon.requiredMainQuestId)) return NotOpen;
        // Zero or less means a free play; from 1 on it is the number of the paid play. With 3 free
        // plays, a hero who has played twice gets 2 - 3 + 1 = 0, and one who has played three
        // times gets 1.
        int turn = PlaysToday(hero, story.Id) - FreePlays + 1;
        WPDStoryDungeonAdditionalEnter price = null;
        if (turn > 0)
        {
            // The table sets the limit of paid plays: a turn without a row for this difficulty
            // can't be bought.
            price = Array.Find(Tables.storyDungeonAdditionalEnters, row => (row.difficulty, row.turn) == (story.Difficulty, turn));
            if (price == null) return NoPlaysLeft;
            // Taking the item is the last step that can refuse. The count goes up after it, so a
            // refused play costs neither a turn nor an item.
            if (!bag.Take(price.itemId, 1)) return NoItem;
        }
        CountPlay(hero, int.MaxValue, story.Id);
        hero.Of<StoryDungeonChoices>().Difficulties[story.Id] = story.Difficulty;
        // Kept in a local because Today moves on. A play given back after midnight must come off
        // the day on which it was counted.
        var day = Today;
        giveBack = () =>
        {
            UncountPlay(hero, day, story.Id);
            // The item returns by mail, bound if the one taken was bound. A free play has no
            // price, and only its count is undone.
            if (price != null) Mail.Deliver(Realm, hero, [new(price.itemId, 1, bag.TookBound)]);
        };
        return null;
    }

    /// <summary>Pays as the best grade does, with one of the cards.</summary>
    Reply<StoryDungeonSweepResponseBody> Sweep(Player player, StoryDungeonSweepCommandBody command)
    {
        // The first row of the grade table is taken as the best grade, so the order of that table
        // matters.
        var (hero, bag, grade) = (player.Hero, new Bag(player.Hero), Tables.storyDungeonClearGrades[0]);
        if (Find(command.storyDungeonId, command.difficulty) is not { Difficulty: not SoloDungeons.ForQuest } story) return NotOpen;
        // The negation also catches a hero without a record, since a comparison with null is
        // false. The limit itself is too slow: with a limit of 60, a best of 59 passes and 60
        // doesn't.
        if (!(story.Board.Of(hero)?.Value < grade.playTimeLimit)) return TooSlow;
        // Sweeps use free plays only. Past this check the turn in Admit is at most 0, so no item
        // is taken there and the giveBack can be dropped.
        if (PlaysToday(hero, story.Id) >= FreePlays) return SweptEnough;
        if (Admit(hero, story, bag, out _) is { } refusal) return refusal;
        var prize = Prize.Of(Realm, hero, Luck.OneOf(story.Prizes));
        var received = Prize.Deliver(Realm, hero, prize);
        // Pays and counts as a won run does, but writes nothing to the Board, so a sweep sets no
        // record.
        story.Pay(Realm.Data, hero, grade);
        hero.Did(new Deed.Cleared(Venture.StoryDungeon, story.Id, story.Difficulty));
        // The gear is looked up among the hero's own, so the list is empty if the prize is no gear
        // or the gear isn't with him. No changed slot is reported to the client as sent by mail.
        return new StoryDungeonSweepResponseBody
        {
            date = Today, accountHero = HeroForms.Own(Realm.Data, hero), acquiredGears = [.. hero.Gears.Where(gear => gear == prize.Gear)],
            changedInventorySlots = received, mailSended = received.Length == 0,
        };
    }
}

/// <summary>A story dungeon at one of its difficulties.</summary>
sealed class Story(WPDGameDatas tables, WPDStoryDungeonDifficulty row)
{
    public WPDStoryDungeonDifficulty Row => row;
    /// <summary>
    /// Throws if the dungeon has no row, so each row of difficulties needs its dungeon in the
    /// tables.
    /// </summary>
    public WPDStoryDungeon Dungeon => tables.storyDungeons.First(dungeon => dungeon.storyDungeonId == Id);
    public int Id => row.storyDungeonId;
    public int Difficulty => row.difficulty;
    /// <summary>
    /// Records are kept apart for each dungeon and difficulty. A fast time at difficulty 1 doesn't
    /// open the sweep at difficulty 2.
    /// </summary>
    public Board Board => new(Venture.StoryDungeon, Id, Difficulty);

    public int[] Prizes =>
        [.. from reward in tables.storyDungeonAvailableRewards where (reward.storyDungeonId, reward.difficulty) == (Id, Difficulty) select reward.itemId];

    public WPDStoryDungeonClearGrade GradeOf(int playTime) => tables.storyDungeonClearGrades.ByTime(playTime, grade => grade.playTimeLimit);

    /// <summary>The hardest difficulty asks for all that a hero has, and the rooms on the story's way for a quarter of it.</summary>
    public double Severity => (1 + Difficulty) / 4.0;

    /// <summary>The monsters grow with a hero who is above the dungeon's level, and so does the prize.</summary>
    public (int Exp, int Gold) PrizeFor(Hero hero) =>
        (Math.Max(row.exp, Yields.ExpAt(hero.TotalLevel, Severity)), Math.Max(row.ownGold, Yields.GoldAt(hero.TotalLevel, 2 * Severity)));

    /// <summary>Pays and counts a clear.</summary>
    public (int Exp, int Gold) Pay(GameData data, Hero hero, WPDStoryDungeonClearGrade grade)
    {
        // The whole prize depends on the hero's level, so it is fixed before Gain. Otherwise a
        // level won by this exp could raise the gold of the same clear.
        var (self, whole) = (hero.Self, PrizeFor(hero));
        var (exp, gold) = (whole.Exp.AtRate(grade.expRewardRate), whole.Gold.AtRate(grade.goldRewardRate));
        hero.Gain(data, exp);
        hero.Earn(Currency.Gold, gold);
        // A clear at a difficulty other than these three is paid but raises none of the counters.
        switch (Difficulty)
        {
            case 1: self.difficulty1DungeonClearCount++; break;
            case 2: self.difficulty2DungeonClearCount++; break;
            case 3: self.difficulty3DungeonClearCount++; break;
        }
        return (exp, gold);
    }
}

/// <summary>Three rooms of monsters. When they are empty, the boss comes.</summary>
sealed class StoryRun : Run
{
    const int InEachRoom = 4;
    const float Spread = 3.5f;

    readonly Story story;
    /// <summary>
    /// Null until the rooms are empty, so no monster of the rooms can be taken for the boss in
    /// OnSlain.
    /// </summary>
    Creature boss;

    public StoryRun(Realm realm, Story story, WPDGameConfig rules)
        : base(realm, Venture.StoryDungeon, new(null, rules.storyDungeonLimitTime, rules.storyDungeonRewardDuration))
        => (this.story, Id, Difficulty) = (story, story.Id, story.Difficulty);

    protected override double Severity => story.Severity;

    /// <summary>
    /// Lists the boss and each monster that OnStart adds, so the two must change together. Three
    /// rooms of four give 1 + 12 = 13 ids.
    /// </summary>
    protected override IEnumerable<int> Host =>
        [story.Row.monsterId, .. from room in Enumerable.Range(0, Rooms.Length) from i in Enumerable.Range(0, InEachRoom) select InRoom(room, i)];

    PDVector3[] Rooms => SoloDungeons.RoomsOf(Id);

    /// <summary>
    /// Two kinds alternate in a room, and each room moves up by one: the first has kinds 1, 2, 1, 2
    /// and the third 3, 4, 3, 4.
    /// </summary>
    int InRoom(int room, int i) => SoloDungeons.StoryMonster(Id, Difficulty, kind: 1 + room + i % 2);

    protected override void OnStart()
    {
        foreach (var (room, middle) in Rooms.Index())
            for (int i = 0; i < InEachRoom; i++) Add(InRoom(room, i), Around(middle, Spread, i, InEachRoom), CommonMonster);
        // The var pattern matches whatever it gets; it is there to name the reader. His position
        // at this moment is the point from which his first step is measured.
        if (Difficulty == SoloDungeons.ForQuest && Members.First().Person is var reader) AwaitFirstStep(reader, reader.Position);
    }

    /// <summary>The story's runs begin with a talk. The hero can't walk while his player reads, so his time begins with his first step.</summary>
    void AwaitFirstStep(Person reader, PDVector3 from)
    {
        const double glance = 0.25;
        const float step = 0.5f;
        // The starting point is passed on unchanged with each call, so small moves add up until he
        // is half a unit away from it.
        bool isReading = reader.IsWithin(from, step);
        // Also done on the last look, when he has just moved, so that none of the reading counts
        // towards his play time. Until then the clock is sent without an end.
        BeginTimeAnew();
        Tell(new RunClock((int)Limit, isReading ? null : Realm.Now.AddSeconds(Limit)).AsMessage);
        // Looks again every quarter of a second. Once he has moved, nothing more is scheduled and
        // the time runs on.
        if (isReading) After(glance, () => AwaitFirstStep(reader, from));
    }

    /// <summary>All look towards the entrance.</summary>
    Creature Add(int monsterId, PDVector3 position, int type)
    {
        // Play casts all monsters around the hero to this record type, so a creature spawned as
        // another type would make its reply fail.
        var creature = Spawn<PDStoryDungeonMonsterInstance>(monsterId, position, Manner.Guards);
        ((PDStoryDungeonMonsterInstance)creature.Record).monsterType = type;
        creature.RotationY = creature.Record.spawnedRotationY = 180;
        return creature;
    }

    protected override void OnSlain(Creature creature, Member by)
    {
        // The boss must be tested first. His death also leaves no creatures, and the other branch
        // would then bring a second boss.
        if (creature == boss) End(isWon: true);
        else if (!Creatures.Any())
        {
            if (Difficulty == SoloDungeons.ForQuest) Challenge = AwaitedFight();
            boss = Add(story.Row.monsterId, SoloDungeons.Lair, BossMonster);
            // Sent after the boss is spawned, since the event carries his record.
            Tell(new SEBStoryDungeonBossBattleStartEventBody { monsters = [(PDStoryDungeonMonsterInstance)boss.Record] });
        }
    }

    /// <summary>A whole chapter leads up to the boss of the story's run. He alone takes more than a minute, and half of a hero's health.</summary>
    Challenge AwaitedFight() => new(Realm.Data, [.. Challengers], residents: 0, Limit, [Realm.Data.Monster(story.Row.monsterId)], severity: 0.45);

    protected override void Conclude(Member member)
    {
        // Any outcome other than won or lost is paid nothing here.
        if (member.Outcome == Outcome.Won) Praise(member);
        else if (member.Outcome == Outcome.Lost)
        {
            const int rateOfKill = 250;
            var whole = story.PrizeFor(member.Hero);
            // A lost run pays by kills: 3 kills give a rate of 3 * 250 = 750 of the whole prize.
            // It doesn't go through Story.Pay, so it raises no clear counter, sets no record and
            // brings no cards.
            int rate = member.MonsterKills * rateOfKill, exp = whole.Exp.AtRate(rate), gold = whole.Gold.AtRate(rate);
            member.Reward(exp, gold);
            member.Send(new SEBStoryDungeonFailEventBody { accountHero = member.Own, rewardExp = exp, rewardOwnGold = gold });
        }
    }

    void Praise(Member member)
    {
        var (dungeon, grade) = (story.Dungeon, story.GradeOf(PlayTime));
        var (exp, gold) = story.Pay(Realm.Data, member.Hero, grade);
        // This is the time that Sweep compares with the best grade's limit later on.
        story.Board.Note(member.Hero, PlayTime);
        // The order of the prices matters: first the one for all cards, then those for the second,
        // third and fourth pick. The first pick has no entry. The cards must exist before the
        // event below, which lists them.
        member.Cards = new(member, story.Prizes,
            [dungeon.rewardPickAllUnOwnDia, dungeon.rewardPick2UnOwnDia, dungeon.rewardPick3UnOwnDia, dungeon.rewardPick4UnOwnDia]);
        member.Send(new SEBStoryDungeonClearEventBody
        {
            accountHero = member.Own, clearGradeId = grade.storyDungeonClearGradeId, playTime = PlayTime, rewardExp = exp, rewardOwnGold = gold,
            pickEntries = member.Cards.As((id, prize) => new PDStoryDungeonClearRewardPickEntry
            {
                id = id, type = prize.Type, rewardGear = prize.Preview(), itemId = prize.ItemId,
            }),
        });
    }

    protected override SEBServerEventBody ExitEvent(int continentId) => new SEBStoryDungeonExitEventBody { continentId = continentId };
}
