namespace Zererizoz.Client;

/// <summary>Whether a tip for a young hero is of use: he can follow it right now.</summary>
public static class DeathTipRules
{
    public static bool HoldsLowLevelTip(int kind) => kind switch
    {
        1 => CanWearMore(),
        2 => CanEnchant((int)EnGearSlot.Suit),
        3 => CanEnchant((int)EnGearSlot.Weapon),
        4 => CanEnchant((int)EnGearSlot.Helmet),
        5 => CanEnchant((int)EnGearSlot.Gauntlet),
        6 => CanEnchant((int)EnGearSlot.Boots),
        7 => DeathGoals.JewelrySlots.Any(slot => CanEnchant((int)slot)),
        8 => CanInherit(),
        9 => CanCompose(),
        10 => CanEnchantMount(),
        11 => CanEvolveMount(),
        12 => LacksElements(),
        13 => LacksRunes(),
        14 => CanRaiseSkill(),
        15 => CanDrawForFree(),
        16 => CanHaveMorePets(),
        17 => CanLightStar(),
        18 => CanTakeFame(),
        19 => CanTakeTitle(),
        20 => HasPointsLeft(),
        21 => CanUseMarble(),
        22 => CanFillBook(),
        23 => LacksPotions(),
        24 => HasHardlyPlayedStory(),
        25 => CanEnterSky(),
        26 => HasNotExchanged(),
        27 => HasExpDungeonLeft(),
        28 => HasTombLeft(),
        29 => HasTradeShipLeft(),
        30 => HasDailyQuestLeft(),
        31 => HasSuppressionQuestLeft(),
        32 => HasTrainingLeft(),
        33 => HasBossesLeft(),
        34 => HasMiningLeft(),
        35 => HasMissedAssignments(),
        _ => kind == DeathTips.EssenceExchangeTip,
    };

    // Gear

    public static IEnumerable<HeroGear> WornGear => Hero.EquippedHeroGearList.Select(worn => worn.HeroGear);
    static IEnumerable<HeroGear> GearInBag => Hero.SlotsAtHand.Select(slot => slot.SlotItem).OfType<HeroGear>();

    public static HeroGear WornAt(EnGearSlot slot) => Hero.GetEquippedHeroGear((int)slot);

    static bool CanWearMore()
    {
        // Earrings and rings name the left one of their slots, and two hands on the weapon leave none for a shield.
        var empty = Enum.GetValues<EnGearSlot>()
            .Where(slot => WornAt(slot) == null && !(slot == EnGearSlot.Shield && WornAt(EnGearSlot.Weapon) is { TwoHand: true }))
            .Select(slot => (int)(slot is EnGearSlot.EarringR or EnGearSlot.RingR ? slot - 1 : slot)).ToHashSet();
        return GearInBag.Any(gear => empty.Contains(gear.EquippedSlotId) && Hero.IsWearable(gear) && Hero.GetExpectBattlePower(gear) > 0);
    }

    static bool CanEnchant(int slotId)
    {
        const int lastAdvisedLevel = 5;
        return Hero.GetEquippedHeroGear(slotId) is { EnchantLevel: <= lastAdvisedLevel and var level }
            && Hero.GetItemCount(Items.Orichalcum) >= Config.GearEnchantRecipeList.Find(recipe => recipe.EnchantLevel == level + 1)?.OrichalcumCount;
    }

    static bool CanInherit() => WornGear.Any(worn =>
        GearInBag.Any(old => old.CharacterId == worn.CharacterId && old.EquippedSlotId == worn.EquippedSlotId && old.EnchantLevel > worn.EnchantLevel));

    static bool CanCompose() => WornGear.Any(worn => GearInBag.Count(twin => twin.GearId == worn.GearId && twin.Grade == worn.Grade) >= 2);

    static bool LacksElements() => !WornGear.Any(gear => gear.AttrEnchantLevel > 0);

    static bool LacksRunes() => !WornGear.Any(gear => gear.HeroGearRuneList.Exists(rune => rune.Value > 0));

    // Mount and pets

    const int MountLevelOfEvolution = 10;

    static bool CanEnchantMount() =>
        Hero is { MountTier: { } mount, MountLevel: < MountLevelOfEvolution }
            && Hero.GetItemCount(mount.EnchantMaterialItemId) >= mount.EnchantMaterialItemCount;

    static bool CanEvolveMount() =>
        Hero is { MountTier: { } mount, MountLevel: MountLevelOfEvolution } && mount.Tier < Config.MountTierList[^1].Tier
        && Hero.GetItemCount(mount.EvolutionMaterialItemId) >= mount.EvolutionMaterialItemCount;

    static bool CanHaveMorePets() =>
        Hero.CurrentFreePetPickDuration >= Config.GameConfig.PickPetFreeInterval || Hero.GetItemCount(Items.PetTicket) > 0
        || Hero.PetEquipSlotCount < Config.TraditionList.Find(Hero.Tradition)?.PetEquipSlotCount;

    // The hero himself

    static bool CanRaiseSkill() =>
        Hero.AccountHeroSkillList.Exists(skill => skill.Level < skill.MaxHeroSkillLevel && skill.RequiredHeroLevel <= Hero.TotalLevel);

    static bool CanLightStar() => Config.ConstellationList
        .Where(constellation => constellation.RequiredHeroLevel <= Hero.TotalLevel)
        .Select(constellation => constellation.ConstellationStepList
            .Select(step => step.GetConstellationStepEntry(step.MaxCycle, step.MaxEntryId)).FirstOrDefault(star => star != null))
        .Any(star => star != null && Hero.OwnGold >= star.RequiredGold && Hero.StarEssense >= star.StarEssense);

    static bool CanTakeFame() => GameUI.CheckAcquirableFame(Hero);
    static bool CanTakeTitle() => GameUI.CheckAcquirableAchieve(Hero);
    static bool HasPointsLeft() => Hero.StatPoint > 0;

    // The bag and the shops

    static bool CanUseMarble()
    {
        const int marbles = 4;
        return Enumerable.Range(Items.StatMarble + 1, marbles).Any(marble =>
            Hero.GetItemCount(marble) > 0 && ItemHandling.GetAvailableUsedMarbleCount(marble) >= 1);
    }

    static bool CanFillBook() => Config.ContinentList
        .Where(continent => continent.ContinentId <= Hero.OpenedContinentId)
        .SelectMany(continent => continent.MonsterBookList)
        .Any(book => !book.IsEnd && Hero.GetItemCount(book.EssenceItemId) > 0);

    static bool LacksPotions() => Hero.GetItemCount(Items.LargePotion) == 0;

    static bool CanDrawForFree() =>
        Hero.CurrentFreeItemPickDuration >= Config.GameConfig.PickFreeInterval || Hero.GetItemCount(Items.GearTicket) > 0;

    static bool HasNotExchanged() => !Config.DailyExchangeProductList.Any(product => product.ExchangedCount > 0);

    // What the day still offers

    static bool HasHardlyPlayedStory() =>
        Config.ContinentList.SelectMany(continent => continent.StoryDungeonList).Sum(dungeon => dungeon.PlayCount) <= 2;

    static bool CanEnterSky() => Config.SkyDungeonList.Any(dungeon => dungeon.Enterable);

    static bool HasExpDungeonLeft() => Config.ExpDungeonList is [{ PlaysLeft: > 0 }, ..];

    static bool HasTombLeft() => Config.DararTomb is { PlaysLeft: > 0 };

    static bool HasTradeShipLeft() => Config.TradeShip is { PlaysLeft: > 0 };

    static bool HasDailyQuestLeft() => Hero.DailyQuest?.CurrentRound?.No <= Config.GameConfig.DailyQuestRoundCount;

    static bool HasSuppressionQuestLeft() => Hero.SuppressionQuest?.CurrentRound?.No <= Config.GameConfig.SuppressionQuestRoundCount;

    static bool HasTrainingLeft() => Config.ActualTraining is { RemainTime: >= 60 };

    static bool HasBossesLeft() => Config.BossAnnihilation is { PlaysLeft: > 0 };

    static bool HasMiningLeft() => Config.GameConfig.RedevevMineMiningCount > 0;

    static bool HasMissedAssignments() =>
        Config.TaskEntryList.Any(task => task.IsLastTask && AssignmentCounts.GetPastAssignmentCount(task) > 0);
}
