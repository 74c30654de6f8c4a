namespace Zererizoz.LocalRealm;

/// <summary>How far a hero is in the story.</summary>
[Saved("StoryProgress")]
sealed class StoryProgress
{
    public int QuestId { get; set; } = 1;
    public int Count { get; set; }
    public bool ObjectiveCompleted { get; set; }

    /// <summary>He has lost to the foe of his quest, who will spare him.</summary>
    public bool HasFallen { get; set; }

    /// <summary>The story doesn't ask him again for what he has found by himself.</summary>
    public HashSet<Facility> Used { get; init; } = [];

    /// <summary>The gear in his bag of which he has been reminded.</summary>
    public HashSet<Guid> Mentioned { get; init; } = [];

    /// <summary>Where the piece is worn of which the talk of his quest reminds him; 0 for none.</summary>
    public int MentionedSlot { get; set; }

    /// <summary>That piece has come by letter.</summary>
    public bool IsMentionedPosted { get; set; }

    /// <summary>The chapter in which he was last reminded.</summary>
    public int RemindedIn { get; set; }
}

/// <summary>The main quest that a hero is on: counting what he does for it, and handing it in.</summary>
sealed class MainQuests : Feature
{
    const int NotDone = 101, NotNow = 102;

    public override void Add(RealtimeCommands commands) =>
        commands.Play<CompleteMainQuestCommandBody, CompleteMainQuestResponseBody>(HandIn);

    /// <summary>A step of an old save may have become another one, or belong to another chapter.</summary>
    public override void Open()
    {
        foreach (var hero in Realm.Accounts.Heroes)
        {
            var progress = hero.Of<StoryProgress>();
            if (Quests.ObjectiveOf(progress.QuestId) is not { } goal) continue;
            if (goal.Kind == QuestKind.Talk) progress.ObjectiveCompleted = false; // clients take that for handed in
            // Clients go by the count: it must be full if the hunt is over, and only then.
            if (goal.Kind == QuestKind.Kill && (progress.ObjectiveCompleted |= progress.Count >= goal.Count)) progress.Count = goal.Count;
            hero.Self.lastCompletedMainChapterId = Quests.ChapterBefore(progress.QuestId).Chapter - 1;
        }
    }

    /// <returns>what the hero's quest asks of him; null once he has done it.</returns>
    public static Objective OpenObjective(Hero hero) =>
        hero.Of<StoryProgress>() is { ObjectiveCompleted: false } progress ? Quests.ObjectiveOf(progress.QuestId) : null;

    /// <summary>To be told of every monster that a hero defeats.</summary>
    public static void OnKill(Hero hero, int monsterId)
    {
        if (OpenObjective(hero) is not { Kind: QuestKind.Kill } goal || goal.MonsterId != monsterId) return;
        if (++hero.Of<StoryProgress>().Count >= goal.Count) Complete(hero);
    }

    /// <summary>Whether the hero's quest still asks for a victory there. Until then his runs are its exercise.</summary>
    public static bool AsksToWin(Hero hero, Venture venture) => OpenObjective(hero) is { Feat: Feat.Win } goal && goal.Ventures.Contains(venture);

    /// <summary>Whether the hero's quest leads there. It still does once he has done what it asks.</summary>
    public static bool Leads(Hero hero, QuestWay way) => Quests.ObjectiveOf(hero.Of<StoryProgress>().QuestId)?.Continent == (int)way;

    /// <summary>Whether his quest brings the story's people together in the town.</summary>
    public static bool GathersInTown(Hero hero) =>
        Quests.ObjectiveOf(hero.Of<StoryProgress>().QuestId) is { Feat: Feat.Visit, Continent: Continents.Town };

    public override void OnDeed(Hero hero, Deed deed)
    {
        if (deed is Deed.Used used) hero.Of<StoryProgress>().Used.Add(used.Facility);
        if (deed is not Deed.Cleared cleared || OpenObjective(hero) is not { Feat: Feat.Win } goal) return;
        if (goal.Ventures.Contains(cleared.Venture) && goal.DungeonId == cleared.Id) Complete(hero);
    }

    /// <summary>Other feats show in how a hero is, so nobody has to report them, and none comes too early to count.</summary>
    public override void Service()
    {
        foreach (var player in Realm.Players)
            if (Realm.World.Find(player) is { Place: not null } person && OpenObjective(person.Hero) is { } goal && HasDone(person, goal)) Complete(person.Hero);
    }

    bool HasDone(Person person, Objective goal) => (person.Hero, goal.Feat) switch
    {
        (var hero, Feat.Visit) => hero.ContinentId == goal.Continent
            && float.Hypot(hero.Position.x - goal.Position.x, hero.Position.z - goal.Position.z) <= Quests.Radius,
        (var hero, Feat.ReachLevel) => hero.TotalLevel >= goal.Count,
        (var hero, Feat.WearNecklace) => hero.Worn.Any(gear => gear.equippedGearSlotId == GearKind.SlotOf(GearKind.Necklace))
            || !hero.Gears.Exists(gear => Realm.Data.Gear(gear.gearId).gearType == GearKind.Necklace), // his bag was full, and a letter has it
        (var hero, Feat.Ride) => hero.Gait == Gait.Riding || !hero.HasPets,
        (var hero, Feat.Fly) => hero.Gait == Gait.Flying || hero.Self.fp <= 0,
        (var hero, Feat.MakeRoom) => new Bag(hero).FreeSlots >= Objective.Room,
        (var hero, Feat.DailyRound) => DailyHunts.DayOf(Realm, hero).Daily.currentRound is not { no: 1 },
        (var hero, Feat.SuppressionRound) => DailyHunts.DayOf(Realm, hero).Suppression.currentRound is not { no: 1 },
        (var hero, Feat.Draw) => hero.Self.freeItemPickTime != HeroCreation.Never,
        (var hero, Feat.Enter) => person.Member?.Run is { } run and not PartyRun { IsRoom: true } && goal.Ventures.Contains(run.Venture)
            || goal.Ventures.All(venture => IsClosed(hero, venture)),
        (var hero, Feat.Use) => hero.Of<StoryProgress>().Used.Contains(goal.Facility) || goal.Needs.Any(need => Lacks(hero, need)),
        _ => false,
    };

    /// <summary>Who has parted with what he was given for a step is let off. Enchanted gear is of use while he wears a piece that can inherit.</summary>
    static bool Lacks(Hero hero, Gift need) => need switch
    {
        Gift.Item item => new Bag(hero).CountOf(item.Id) < item.Count,
        Gift.Money money => hero.Balance(money.Currency) < money.Amount,
        Gift.Gear gear => !hero.Gears.Exists(own => own.gearId == IdFor(hero, gear) && own.enchantLevel == gear.Enchant)
            || !hero.Worn.Any(worn => worn.equippedGearSlotId == GearKind.SlotOf(gear.Type) && worn.enchantLevel < gear.Enchant),
        _ => false,
    };

    /// <summary>The story doesn't wait: who has used up what the day, his flight points or his company allow is let off.</summary>
    bool IsClosed(Hero hero, Venture venture) => Realm.Features.OfType<IMode>().Where(mode => mode.Venture == venture).All(mode => mode.IsClosedTo(hero));

    /// <summary>Necklace and pet are offered once, when they come: who leaves at that moment is let off the feat that needs them.</summary>
    public override void OnLeft(Player player)
    {
        if (player.Hero is not { } hero) return;
        var feat = OpenObjective(hero)?.Feat;
        if (feat == Feat.WearNecklace || feat == Feat.Ride && !Rides.HasMount(Realm.Data, hero)) hero.Of<StoryProgress>().ObjectiveCompleted = true;
    }

    /// <summary>
    /// The slots of the bag for a new kind of potions, and for what the story has the hero gather or gives him for his next step. Nothing else that
    /// comes by itself fills them.
    /// </summary>
    public static int RoomForSupplies(Hero hero) => hero.Of<StoryProgress>().QuestId > Quests.Story.Length ? 0 : Quests.MostNeeded;

    /// <summary>Those that the story needs for its next gifts, too. Common loot leaves them free.</summary>
    public static int RoomNeeded(Hero hero)
    {
        const int steps = 2;
        return RoomForSupplies(hero) + Quests.Story.Skip(hero.Of<StoryProgress>().QuestId - 1).Take(steps).Sum(step => step.Slots);
    }

    /// <summary>His quest may have been done since his game has asked for all about him.</summary>
    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        if (player.Hero.Of<StoryProgress>().ObjectiveCompleted) Complete(player.Hero);
    }

    static void Complete(Hero hero)
    {
        var progress = hero.Of<StoryProgress>();
        progress.ObjectiveCompleted = true;
        hero.Player?.Send(new SEBMainQuestObjectiveCompletedEventBody { mainQuestId = progress.QuestId });
    }

    Reply<CompleteMainQuestResponseBody> HandIn(Player player, CompleteMainQuestCommandBody command)
    {
        var hero = player.Hero;
        var progress = hero.Of<StoryProgress>();
        var quest = Quests.Begin(progress.QuestId);
        if (quest == null || command.mainQuestId != progress.QuestId) return NotNow;
        if (!IsDone(quest, progress, new Bag(hero))) return NotDone;

        var rewards = Quests.Rewards(progress.QuestId).Where(reward => reward.itemType != PDMainQuestReward.kType_Gear || IsFor(hero, reward.gearId)).ToArray();
        var (handedIn, reply) = (new Deal(hero), Blank.Of<CompleteMainQuestResponseBody>());
        if (quest.itemCount > 0) handedIn.Take(quest.itemId, quest.itemCount);
        if (handedIn.Close() != null) return NotNow;
        PDAccountHeroGearEx[] gears = [.. rewards.Where(reward => reward.itemType == PDMainQuestReward.kType_Gear).Select(MakeGear)];
        Reminders.Choose(Realm, hero, gears);
        var items = rewards.Where(reward => reward.itemType == PDMainQuestReward.kType_Item).Select(reward => new Stack(reward.itemId, reward.count));
        var received = Deliver(player, [.. items], gears);
        reply.rewardGears = [.. gears.Where(hero.Gears.Contains)];

        hero.Gain(Realm.Data, quest.exp);
        hero.Earn(Currency.Gold, quest.gold);
        foreach (var (currency, amount) in Quests.Money(progress.QuestId)) hero.Earn(currency, amount);
        foreach (var reward in rewards)
            if (reward.itemType == PDMainQuestReward.kType_Mount) reply.mountTier = reply.mountLevel = hero.MountTier = 1;
            else if (reward.itemType == PDMainQuestReward.kType_Pet) reply.rewardPet = hero.TakeInPet(reward.petId);

        (progress.QuestId, progress.Count, progress.ObjectiveCompleted) = (progress.QuestId + 1, 0, false);
        progress.HasFallen = false;
        var next = Quests.Begin(progress.QuestId);
        hero.Self.lastCompletedMainChapterId = next?.chapterId - 1 ?? quest.chapterId;
        var hunts = DailyHunts.DayOf(Realm, hero);
        (reply.dailyQuest, reply.suppressionQuest) = (hunts.Daily, hunts.Suppression);
        reply.nextMainQuest = next == null ? null : Announce(hero, next);
        (reply.changedInventorySlots, reply.accountHero, reply.date) = (Bag.AllChanges(handedIn.Changes, received), HeroForms.Own(Realm.Data, hero), Today);
        return reply;
    }

    /// <summary>
    /// What the next step needs takes the room that is kept for it. All else comes as far as there is room beside that, and a letter brings the rest.
    /// </summary>
    PDInventorySlot[] Deliver(Player player, Stack[] items, PDAccountHeroGearEx[] gears)
    {
        var (hero, bag) = (player.Hero, new Bag(player.Hero));
        var next = Quests.ObjectiveOf(hero.Of<StoryProgress>().QuestId + 1);
        var (needs, kept) = next == null ? ([], 0) : (next.Needs, RoomForSupplies(hero));
        List<Stack> itemsLeft = [];
        foreach (var item in items)
        {
            bool hasRoom = bag.CountOf(item.ItemId, Purse.Bound) > 0 || HasRoom(need => need is Gift.Item own && own.Id == item.ItemId);
            if (!hasRoom || !bag.Put(item.ItemId, item.Count)) itemsLeft.Add(item);
        }
        List<PDAccountHeroGearEx> gearsLeft = [];
        foreach (var gear in gears)
            if (!HasRoom(need => need is Gift.Gear own && IdFor(hero, own) == gear.gearId) || !bag.Put(gear)) gearsLeft.Add(gear);
        if (itemsLeft.Count + gearsLeft.Count == 0) return bag.Changes;

        Mail.PostForLackOfRoom(Realm, hero, [.. itemsLeft], [.. gearsLeft]);
        // Where nothing has come, the client says so by itself.
        if (bag.Changes.Length > 0) player.Send(Guidance.Tell(hero, Guidance.RestIsPosted));
        return bag.Changes;

        bool HasRoom(Predicate<Gift> isThis) => bag.FreeSlots > (Array.Exists(needs, isThis) ? 0 : kept);
    }

    static int IdFor(Hero hero, Gift.Gear gear) => Gears.Id(gear.Type, hero.BaseClass, gear.Tier);

    static bool IsDone(WPDMainQuest quest, StoryProgress progress, Bag bag) => (QuestKind)quest.type switch
    {
        QuestKind.Talk => true,
        QuestKind.Gather => bag.CountOf(quest.itemId) >= quest.itemCount,
        _ => progress.ObjectiveCompleted,
    };

    /// <summary>Quests name gear for each class. Some is for all, which are class 0.</summary>
    bool IsFor(Hero hero, int gearId)
    {
        int heroId = Realm.Data.Gear(gearId).heroId;
        return heroId == 0 || heroId == hero.BaseClass;
    }

    PDAccountHeroGearEx MakeGear(WPDMainQuestReward reward)
    {
        var shown = Quests.GearInstances(reward.mainQuestId).First(instance => instance.rewardId == reward.rewardId);
        var gear = NewGear.Make(Realm.Data, reward.gearId, shown.grade, LuckOf(reward), owned: true);
        gear.enchantLevel = shown.enchantLevel;
        return gear;
    }

    /// <summary>A reward is always rolled alike, so the hero gets what he was shown.</summary>
    static Random LuckOf(WPDMainQuestReward reward) => new(reward.gearId);

    IEnumerable<WPDGearInstanceAttr> ValuesOf(WPDGearInstance gear, int questId)
    {
        var reward = Quests.Rewards(questId).First(reward => reward.rewardId == gear.rewardId);
        return NewGear.Roll(Realm.Data, reward.gearId, gear.grade, LuckOf(reward)).Select(rolled => new WPDGearInstanceAttr
        {
            rewardId = gear.rewardId, gearInstanceId = gear.gearInstanceId, type = rolled.Type, attrId = rolled.AttrId, value = rolled.Value,
        });
    }

    // --- What the client loads, and what it gets with the end of the quest before ---

    PDMainQuest Announce(Hero hero, WPDMainQuest quest)
    {
        var next = Alike<WPDMainQuest, PDMainQuest>.Of(quest);
        (next.id, next.mainChapterId) = (quest.mainQuestId, quest.chapterId);
        next.targetPosition = new((float)quest.targetXPosition, (float)quest.targetYPosition, (float)quest.targetZPosition);
        next.dialogues =
        [
            .. from line in Reminders.Extend(Quests.Dialogues(next.id), hero, quest)
               select new PDMainQuestDialogue
               {
                   mainQuestId = next.id, id = line.dialogueId, npcId = line.npcId, dialogueKey = line.dialogueKey,
               },
        ];
        var instances = Quests.GearInstances(next.id);
        next.rewards = [.. from reward in Quests.Rewards(next.id)
                           let gear = instances.FirstOrDefault(instance => instance.rewardId == reward.rewardId)
                           select new PDMainQuestReward
                           {
                               mainQuestId = next.id, id = reward.rewardId, type = reward.itemType, gearId = reward.gearId, itemId = reward.itemId,
                               count = reward.count, petId = reward.petId, gearInstance = gear == null ? null : InstanceOf(gear, next.id),
                               petInstance = reward.petInstanceId == 0 ? null : InstanceOf(reward.petInstanceId),
                           }];
        return next;
    }

    static PDPetInstance InstanceOf(int petInstanceId) => new()
    {
        id = petInstanceId, level = 1,
        attributes = [.. from row in Pets.InstanceAttributes
                         where row.petInstanceId == petInstanceId
                         select new PDPetInstanceAttribute { petInstanceId = petInstanceId, id = row.attrId, value = (float)row.value }],
    };

    PDGearInstance InstanceOf(WPDGearInstance gear, int questId) => new()
    {
        id = gear.gearInstanceId, grade = gear.grade, owned = gear.owned, enchantLevel = gear.enchantLevel, elemental = gear.elemental,
        elementalLevel = gear.elementalLevel, socketCount = gear.socketCount,
        attributes = [.. from row in ValuesOf(gear, questId)
                         select new PDGearInstanceAttribute
                         {
                             gearInstanceId = row.gearInstanceId, type = row.type, id = row.attrId, value = (float)row.value,
                         }],
    };

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot)
    {
        var progress = hero.Of<StoryProgress>();
        var (chapter, completed) = Quests.ChapterBefore(progress.QuestId);
        snapshot.mainQuestComplete = new() { chapterId = chapter, mainQuestCompletedCount = completed };
        snapshot.mainQuest = Quests.Begin(progress.QuestId);
        if (snapshot.mainQuest == null) return;
        snapshot.mainQuest.objectiveCompleted = progress.ObjectiveCompleted;
        if (snapshot.mainQuest.itemCount > 0) snapshot.mainQuest.holdItemCount = new Bag(hero).CountOf(snapshot.mainQuest.itemId);
        else snapshot.mainQuest.monsterKilledCount = progress.Count;
        snapshot.mainQuestDialogues = Reminders.Extend(Quests.Dialogues(progress.QuestId), hero, snapshot.mainQuest);
        snapshot.mainQuestRewards = Quests.Rewards(progress.QuestId);
        snapshot.gearInstances = Quests.GearInstances(progress.QuestId);
        snapshot.gearInstanceAttrs = [.. snapshot.gearInstances.SelectMany(gear => ValuesOf(gear, progress.QuestId))];
    }
}
