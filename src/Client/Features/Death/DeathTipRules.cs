namespace Zererizoz.Client;

/// <summary>Whether a tip for a young hero is of use: he can follow it right now.</summary>
public static class DeathTipRules
{
    public static bool HoldsLowLevelTip(int kind) => kind switch
    {
        1 => IsDeadTipLowLevelEntryUnequippedHeroGear(),
        2 => IsDeadTipLowLevelEntryEnchant((int)EnGearSlot.Suit),
        3 => IsDeadTipLowLevelEntryEnchant((int)EnGearSlot.Weapon),
        4 => IsDeadTipLowLevelEntryEnchant((int)EnGearSlot.Helmet),
        5 => IsDeadTipLowLevelEntryEnchant((int)EnGearSlot.Gauntlet),
        6 => IsDeadTipLowLevelEntryEnchant((int)EnGearSlot.Boots),
        7 => DeathGoals.JewelrySlots.Any(slot => IsDeadTipLowLevelEntryEnchant((int)slot)),
        8 => IsDeadTipLowLevelEntryInherit(),
        9 => IsDeadTipLowLevelEntryCompose(),
        10 => IsDeadTipLowLevelEntryMountEnchant(),
        11 => IsDeadTipLowLevelEntryMountEvolution(),
        12 => IsDeadTipLowLevelEntryAttrEnchant(),
        13 => IsDeadTipLowLevelEntryRuneEnchant(),
        14 => IsDeadTipLowLevelEntrySkillLevelUp(),
        15 => IsDeadTipLowLevelEntryFreeCacha(),
        16 => IsDeadTipLowLevelEntryFreePet(),
        17 => IsDeadTipLowLevelEntryConstellation(),
        18 => IsDeadTipLowLevelEntryFame(),
        19 => IsDeadTipLowLevelEntryAchieve(),
        20 => IsDeadTipLowLevelEntryStat(),
        21 => IsDeadTipLowLevelEntryUseMarble(),
        22 => IsDeadTipLowLevelEntryMonsterBook(),
        23 => IsDeadTipLowLevelEntryPotion(),
        24 => IsDeadTipLowLevelEntryStoryDungeon(),
        25 => IsDeadTipLowLevelEntrySkyDungeon(),
        26 => IsDeadTipLowLevelEntryExchange(),
        27 => IsDeadTipLowLevelEntryExpDungeon(),
        28 => IsDeadTipLowLevelEntryDararTomb(),
        29 => IsDeadTipLowLevelEntryTradeShip(),
        30 => IsDeadTipLowLevelEntryDailyQuest(),
        31 => IsDeadTipLowLevelEntrySuppressionQuest(),
        32 => IsDeadTipLowLevelEntryActualTraining(),
        33 => IsDeadTipLowLevelEntryBossAnnihilation(),
        34 => IsDeadTipLowLevelEntryRedevevMineMining(),
        35 => IsDeadTipLowLevelEntryPastAssignment(),
        _ => kind == DeathTips.EssenceExchangeTip,
    };

    // Gear

    public static IEnumerable<HeroGear> WornGear => Hero.EquippedHeroGearList.Select(worn => worn.HeroGear);
    static IEnumerable<HeroGear> GearInBag => Hero.SlotsAtHand.Select(slot => slot.SlotItem).OfType<HeroGear>();

    public static HeroGear WornAt(EnGearSlot slot) => Hero.GetEquippedHeroGear((int)slot);

    static bool IsDeadTipLowLevelEntryUnequippedHeroGear()
    {
        // Earrings and rings name the left one of their slots, and two hands on the weapon leave none for a shield.
        var empty = Enum.GetValues<EnGearSlot>()
            .Where(slot => WornAt(slot) == null && !(slot == EnGearSlot.Shield && WornAt(EnGearSlot.Weapon) is { TwoHand: true }))
            .Select(slot => (int)(slot is EnGearSlot.EarringR or EnGearSlot.RingR ? slot - 1 : slot)).ToHashSet();
        return GearInBag.Any(gear => empty.Contains(gear.EquippedSlotId) && Hero.IsWearable(gear) && Hero.GetExpectBattlePower(gear) > 0);
    }

    static bool IsDeadTipLowLevelEntryEnchant(int slotId)
    {
        const int lastAdvisedLevel = 5;
        return Hero.GetEquippedHeroGear(slotId) is { EnchantLevel: <= lastAdvisedLevel and var level }
            && Hero.GetItemCount(Items.Orichalcum) >= Config.GearEnchantRecipeList.Find(recipe => recipe.EnchantLevel == level + 1)?.OrichalcumCount;
    }

    static bool IsDeadTipLowLevelEntryInherit() => WornGear.Any(worn =>
        GearInBag.Any(old => old.CharacterId == worn.CharacterId && old.EquippedSlotId == worn.EquippedSlotId && old.EnchantLevel > worn.EnchantLevel));

    static bool IsDeadTipLowLevelEntryCompose() => WornGear.Any(worn => GearInBag.Count(twin => twin.GearId == worn.GearId && twin.Grade == worn.Grade) >= 2);

    static bool IsDeadTipLowLevelEntryAttrEnchant() => !WornGear.Any(gear => gear.AttrEnchantLevel > 0);

    static bool IsDeadTipLowLevelEntryRuneEnchant() => !WornGear.Any(gear => gear.HeroGearRuneList.Exists(rune => rune.Value > 0));

    // Mount and pets

    const int MountLevelOfEvolution = 10;

    static bool IsDeadTipLowLevelEntryMountEnchant() =>
        Hero is { MountTier: { } mount, MountLevel: < MountLevelOfEvolution }
            && Hero.GetItemCount(mount.EnchantMaterialItemId) >= mount.EnchantMaterialItemCount;

    static bool IsDeadTipLowLevelEntryMountEvolution() =>
        Hero is { MountTier: { } mount, MountLevel: MountLevelOfEvolution } && mount.Tier < Config.MountTierList[^1].Tier
        && Hero.GetItemCount(mount.EvolutionMaterialItemId) >= mount.EvolutionMaterialItemCount;

    static bool IsDeadTipLowLevelEntryFreePet() =>
        Hero.CurrentFreePetPickDuration >= Config.GameConfig.PickPetFreeInterval || Hero.GetItemCount(Items.PetTicket) > 0
        || Hero.PetEquipSlotCount < Config.TraditionList.Find(Hero.Tradition)?.PetEquipSlotCount;

    // The hero himself

    static bool IsDeadTipLowLevelEntrySkillLevelUp() =>
        Hero.AccountHeroSkillList.Exists(skill => skill.Level < skill.MaxHeroSkillLevel && skill.RequiredHeroLevel <= Hero.TotalLevel);

    static bool IsDeadTipLowLevelEntryConstellation() => Config.ConstellationList
        .Where(constellation => constellation.RequiredHeroLevel <= Hero.TotalLevel)
        .Select(constellation => constellation.ConstellationStepList
            .Select(step => step.GetConstellationStepEntry(step.MaxCycle, step.MaxEntryId)).FirstOrDefault(star => star != null))
        .Any(star => star != null && Hero.OwnGold >= star.RequiredGold && Hero.StarEssense >= star.StarEssense);

    static bool IsDeadTipLowLevelEntryFame() => GameUI.CheckAcquirableFame(Hero);
    static bool IsDeadTipLowLevelEntryAchieve() => GameUI.CheckAcquirableAchieve(Hero);
    static bool IsDeadTipLowLevelEntryStat() => Hero.StatPoint > 0;

    // The bag and the shops

    static bool IsDeadTipLowLevelEntryUseMarble()
    {
        const int marbles = 4;
        return Enumerable.Range(Items.StatMarble + 1, marbles).Any(marble =>
            Hero.GetItemCount(marble) > 0 && ItemHandling.GetAvailableUsedMarbleCount(marble) >= 1);
    }

    static bool IsDeadTipLowLevelEntryMonsterBook() => Config.ContinentList
        .Where(continent => continent.ContinentId <= Hero.OpenedContinentId)
        .SelectMany(continent => continent.MonsterBookList)
        .Any(book => !book.IsEnd && Hero.GetItemCount(book.EssenceItemId) > 0);

    static bool IsDeadTipLowLevelEntryPotion() => Hero.GetItemCount(Items.LargePotion) == 0;

    static bool IsDeadTipLowLevelEntryFreeCacha() =>
        Hero.CurrentFreeItemPickDuration >= Config.GameConfig.PickFreeInterval || Hero.GetItemCount(Items.GearTicket) > 0;

    static bool IsDeadTipLowLevelEntryExchange() => !Config.DailyExchangeProductList.Any(product => product.ExchangedCount > 0);

    // What the day still offers

    static bool IsDeadTipLowLevelEntryStoryDungeon() =>
        Config.ContinentList.SelectMany(continent => continent.StoryDungeonList).Sum(dungeon => dungeon.PlayCount) <= 2;

    static bool IsDeadTipLowLevelEntrySkyDungeon() => Config.SkyDungeonList.Any(dungeon => dungeon.Enterable);

    static bool IsDeadTipLowLevelEntryExpDungeon() => Config.ExpDungeonList is [{ PlaysLeft: > 0 }, ..];

    static bool IsDeadTipLowLevelEntryDararTomb() => Config.DararTomb is { PlaysLeft: > 0 };

    static bool IsDeadTipLowLevelEntryTradeShip() => Config.TradeShip is { PlaysLeft: > 0 };

    static bool IsDeadTipLowLevelEntryDailyQuest() => Hero.DailyQuest?.CurrentRound?.No <= Config.GameConfig.DailyQuestRoundCount;

    static bool IsDeadTipLowLevelEntrySuppressionQuest() => Hero.SuppressionQuest?.CurrentRound?.No <= Config.GameConfig.SuppressionQuestRoundCount;

    static bool IsDeadTipLowLevelEntryActualTraining() => Config.ActualTraining is { RemainTime: >= 60 };

    static bool IsDeadTipLowLevelEntryBossAnnihilation() => Config.BossAnnihilation is { PlaysLeft: > 0 };

    static bool IsDeadTipLowLevelEntryRedevevMineMining() => Config.GameConfig.RedevevMineMiningCount > 0;

    static bool IsDeadTipLowLevelEntryPastAssignment() =>
        Config.TaskEntryList.Any(task => task.IsLastTask && AssignmentCounts.GetPastAssignmentCount(task) > 0);
}
