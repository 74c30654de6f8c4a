using static Zererizoz.Protocol.PDDropObject;

namespace Zererizoz.LocalRealm;

/// <summary>
/// What monsters leave behind. It lies long enough to be seen; then its owner picks it up by himself, if he is near, wants such
/// things and has room. The rest is gone after a while; only a prize waits for him.
/// </summary>
sealed class Loot : Feature
{
    const double PickedUpAfter = 2, GoneAfter = 60, UsualReach = 20, Scatter = 1.2;

    /// <summary>What the wind carries past the hero is his only if he runs after it in time.</summary>
    const double BlownAwayAfter = 12, BlownPast = 6, ReachOfHand = 2;

    /// <summary>The chances of each kind of drop. Gold always drops.</summary>
    const double QuestItemChance = 0.7, KeptFromWind = 0.35, PotionChance = 0.06, EssenceChance = 0.12, GearChance = 0.1, RevivalStoneChance = 0.02;

    /// <summary>Of gold and items, one drop in so many can be traded. Gear always can, and what a quest asks for never.</summary>
    const int TradeableEvery = 4;

    readonly List<(Drop Drop, double Since)> lying = [];

    /// <summary>When a hero last read of such a thing, by the message.</summary>
    readonly Dictionary<(Hero, int Message), double> told = [];

    long lastId;

    public override void Open() => Realm.World.Slain += Leave;

    public override void Service()
    {
        double now = Realm.World.Now;
        for (int i = lying.Count - 1; i >= 0; i--)
        {
            var (drop, since) = lying[i];
            if (drop.Place != null && now > since + (drop.IsBlown ? BlownAwayAfter : GoneAfter)) TakeAway(drop);
            else if (now > since + PickedUpAfter) PickUp(drop);
            if (drop.Place == null) lying.RemoveAt(i);
        }
    }

    /// <summary>What he was about to pick up goes with him, for it may be gone when he is back.</summary>
    public override void OnLeft(Player player)
    {
        var hero = player.Hero;
        foreach (var (drop, _) in lying.Where(entry => entry.Drop.Place != null && entry.Drop.Owner.Hero == hero))
        {
            bool isNear = drop.Place.Run != null || IsInReach(drop);
            if (isNear && IsWanted(hero.Self, drop.Record) && Put(drop, new(hero))) drop.Place.Leave(drop);
            else if (drop.IsPrize) TakeAway(drop);
        }
    }

    static void TakeAway(Drop drop)
    {
        drop.Place.Leave(drop);
        if (drop.IsPrize) Keep(drop.Owner.Hero, drop.Record);
    }

    static void Keep(Hero hero, PDDropObject prize) => hero.Of<WaitingPrizes>().Prizes.Add(new(prize.itemId, IsBound: prize.owned));

    // --- Falling ---

    void Leave(Creature creature, Person by)
    {
        var (monster, hero) = (creature.Record, by.Hero);
        int wanted = QuestItemOf(monster.monsterId, hero);
        if (creature.Purse > 0) Lay(new() { type = kType_Gold, gold = creature.Purse });
        foreach (var (i, winner) in WinnersOf(creature, by).Index()) Lay(new() { type = kType_Item, itemId = creature.Booty[i] }, prizeOf: winner);
        if (!creature.HasLoot) return;
        Lay(new() { type = kType_Gold, gold = (int)(Monsters.GoldOf(monster.level) * (0.7 + 0.6 * Luck.NextDouble())) });
        bool isWindy = MainQuests.OpenObjective(hero)?.Knack == Knack.Catching;
        if (wanted > 0) Maybe(isWindy ? KeptFromWind : QuestItemChance, wanted);
        if (isWindy && QuestItemOf(monster.monsterId, hero) > 0) Lay(new() { type = kType_Item, itemId = wanted }, isBlown: true);
        Maybe(PotionChance, ItemData.PotionFor(monster.level));
        Maybe(EssenceChance, Items.Essence + Monsters.ShapeOf(monster.monsterCharacterId));
        Maybe(RevivalStoneChance, Items.RevivalStone);
        if (Materials.Find(monster.level, Luck) is > 0 and var material) Lay(new() { type = kType_Item, itemId = material });
        if (Luck.NextDouble() >= GearChance) return;
        var gear = RollGear(hero, monster.level);
        Lay(new() { type = kType_Gear, eq_gearId = gear.gearId, eq_grade = gear.grade }, gear);

        void Maybe(double chance, int itemId)
        {
            if (Luck.NextDouble() < chance) Lay(new() { type = kType_Item, itemId = itemId });
        }

        void Lay(PDDropObject record, PDAccountHeroGearEx gear = null, Person prizeOf = null, bool isBlown = false)
        {
            const double goldenAngle = 2.4;
            double turn = ++lastId * goldenAngle;
            var (at, scatter) = isBlown ? (by.Position, BlownPast) : (creature.Position, Scatter);
            bool isTradeable = gear != null || lastId % TradeableEvery == 0 && (record.type == kType_Gold || record.itemId != wanted);
            bool isShared = record.type != kType_Gold && prizeOf == null && (gear != null || record.itemId != wanted);
            var share = isShared ? by.Party?.ShareOut(by, creature, Luck) : null;
            var owner = prizeOf ?? share?.Winner ?? by;
            (record.id, record.ownerId, record.owned) = (lastId, owner.Hero.Id, !isTradeable);
            if (prizeOf is { Place: null }) // his link has broken since he did his part
            {
                Keep(owner.Hero, record);
                return;
            }
            record.position = new(at.x + (float)(scatter * Math.Sin(turn)), at.y, at.z + (float)(scatter * Math.Cos(turn)));
            var drop = new Drop(record, gear, creature, owner) { Share = share, IsPrize = prizeOf != null, IsBlown = isBlown };
            by.Place.Enter(drop);
            lying.Add((drop, Realm.World.Now));
        }
    }

    /// <summary>
    /// To each by what he has done: of those who have a claim, the next prize is for the one who has done most for each that he would have then.
    /// </summary>
    static IEnumerable<Person> WinnersOf(Creature creature, Person by)
    {
        var won = new Dictionary<Person, int>();
        foreach (int _ in creature.Booty)
        {
            var next = creature.Claims?.MaxBy(claim => (double)claim.Value / (won.GetValueOrDefault(claim.Key) + 1)).Key ?? by;
            won[next] = won.GetValueOrDefault(next) + 1;
            yield return next;
        }
    }

    /// <returns>what the hero's quest asks for, if this monster has it and he lacks some; else 0.</returns>
    int QuestItemOf(int monsterId, Hero hero)
    {
        if (Quests.Begin(hero.Of<StoryProgress>().QuestId) is not { itemCount: > 0 } quest || quest.monsterId != monsterId) return 0;
        int found = new Bag(hero).CountOf(quest.itemId)
            + lying.Count(other => other.Drop.Owner.Hero == hero && other.Drop.Record.itemId == quest.itemId && !other.Drop.IsBlown);
        return found < quest.itemCount ? quest.itemId : 0;
    }

    /// <summary>For the hero's own class; strong monsters leave all its kinds. Each grade is a third as frequent as the one below.</summary>
    PDAccountHeroGearEx RollGear(Hero hero, int level)
    {
        const int kinds = 5;
        int grade = 1;
        while (grade < Gears.Grades && Luck.Next(3) == 0) grade++;
        bool isRarity = level >= Gears.Levels[GearRank.FirstFineTier - 1] && Luck.Next(2) == 0;
        int gearId = isRarity ? NewGear.RarityFor(hero, level, Luck) : NewGear.IdFor(hero, level, isWeapon: Luck.Next(kinds) == 0, Luck);
        return NewGear.Find(Realm.Data, gearId, grade, Luck);
    }

    // --- Picking up ---

    void PickUp(Drop drop)
    {
        var (owner, record, self) = (drop.Owner, drop.Record, drop.Owner.Hero.Self);
        if (!owner.IsAlive || !owner.Sight.Contains(drop) || !IsInReach(drop) || !drop.IsPrize && !IsWanted(self, record)) return;
        var bag = new Bag(owner.Hero);
        if (!Put(drop, bag))
        {
            Tell(owner.Hero, drop.IsPrize ? Guidance.PrizeWaits : bag.FreeSlots > 0 ? Guidance.LootStays : Guidance.BagIsFull);
            if (drop.IsPrize) TakeAway(drop);
            return;
        }
        drop.Place.Announce(drop, new SEBDropObjectLootedEventBody { dropObjectId = record.id, accountHeroId = owner.Hero.Id });
        drop.Place.Run?.OnLooted(drop);
        drop.Place.Bury(drop);
        owner.Player.Send(new SEBDropObjectAcquiredEventBody
        {
            gold = self.gold, ownGold = self.ownGold, changedInventorySlot = bag.Changes.FirstOrDefault(), gear = drop.Gear,
            accumulateGold = owner.Hero.Of<Earnings>().Gold + record.gold, // the deed is counted later in this frame
        });
        drop.Share?.Tell(record);
    }

    /// <summary>What the wind has comes to nobody by itself, and there may be more of it than he needs.</summary>
    bool IsInReach(Drop drop) => drop.IsBlown
        ? drop.IsWithin(drop.Owner, ReachOfHand) && QuestItemOf(drop.MonsterId, drop.Owner.Hero) > 0
        : drop.IsWithin(drop.Owner, ReachOf(drop.Owner.Hero));

    /// <summary>A pattern draws loot from further away.</summary>
    double ReachOf(Hero hero)
    {
        var gifts = hero.Of<ItemGifts>();
        return gifts.PatternEnd > Realm.Now ? UsualReach + Tables.patterns.First(pattern => pattern.patternId == gifts.PatternId).lootingRange : UsualReach;
    }

    /// <returns>whether there was room. All but what the story asks for leaves some to it.</returns>
    static bool Put(Drop drop, Bag bag)
    {
        var (hero, record) = (drop.Owner.Hero, drop.Record);
        if (record.type == kType_Gold)
        {
            hero.Earn(Currency.Gold, record.gold, record.owned);
            return true;
        }
        var found = new Prize(record.itemId, drop.Gear, record.owned);
        if (record.itemId > 0 && record.itemId == MainQuests.OpenObjective(hero)?.ItemId) return found.PutInto(bag);
        return found.PutInto(bag, leaving: drop.IsPrize ? MainQuests.RoomForSupplies(hero) : MainQuests.RoomNeeded(hero));
    }

    /// <summary>The player reads why something stays on the ground, or where his prize is; but not of each thing.</summary>
    void Tell(Hero hero, int message)
    {
        const double pause = 180;
        double now = Realm.World.Now;
        if (now < told.GetValueOrDefault((hero, message), double.MinValue) + pause) return;
        told[(hero, message)] = now;
        hero.Player?.Send(Guidance.Tell(hero, message));
    }

    /// <summary>By the player's settings. What a quest asks for is always wanted.</summary>
    bool IsWanted(WPDAccountHero self, PDDropObject drop) => drop.type switch
    {
        kType_Gold => self.isLootGold,
        kType_Gear =>
            ((bool[])[self.isLootGearGrade1, self.isLootGearGrade2, self.isLootGearGrade3, self.isLootGearGrade4, self.isLootGearGrade5])[drop.eq_grade - 1],
        _ => Realm.Data.Item(drop.itemId).itemType switch
        {
            ItemKind.Quest => true,
            ItemKind.HpPotion => self.isLootPotion,
            ItemKind.MonsterEssence => self.isLootMonsterEssense,
            _ => self.isLootEtc,
        },
    };
}
