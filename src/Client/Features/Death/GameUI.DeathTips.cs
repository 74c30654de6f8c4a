/*
 * Picks one piece of advice for a death, puts it on the death panel and later opens the window
 * where it can be followed. DisplayDeadTip empties both fields and chooses by level; for a young
 * hero the tips are filtered, sorted by DisplaySeq and tried against HoldsLowLevelTip until one
 * holds. SettingDeadTip reads the chosen entry, so it belongs after the choice and before the
 * ShowDeadTip methods, which use the advice up. An EntryId ties a tip to its check and to its
 * window, so a new kind needs a branch in both switches.
 */
namespace Zererizoz.Client;

// The death panel's advice on how to grow stronger. A young hero is told of something that he can do right now.
public sealed partial class GameUI
{
    /// <summary>Always holds, and stands in where a seasoned hero needs no advice.</summary>
    const int EssenceExchangeTip = 36;

    // The advice of the current death; at most one of them is set.
    internal DeadTipLowLevelEntry m_DeadTipLowLevelEntry;
    internal DeadTipHighLevelEntry m_DeadTipHighLevelEntry;

    void DropDeadTip() => (m_DeadTipLowLevelEntry, m_DeadTipHighLevelEntry) = (null, null);

    /// <summary>
    /// The old advice goes first, since each branch fills its own field. Without that, a hero who
    /// has just reached the high level could keep a low-level tip beside his new one.
    /// </summary>
    public void DisplayDeadTip()
    {
        DropDeadTip();
        // The limit itself belongs to the seasoned side: with a HeroHighLevelMinLevel of 100,
        // level 99 gets a low-level tip and level 100 a high-level one.
        if (Hero.TotalLevel < Config.GameConfig.HeroHighLevelMinLevel) DisplayDeadTipLowLevelEntry();
        else DisplayDeadTipHightLevelEntry();
    }

    public void DisplayDeadTipLowLevelEntry()
    {
        // The checks run in DisplaySeq order and stop at the first that holds, so a low DisplaySeq
        // hides later tips for as long as its condition lasts. When none holds the field is null.
        m_DeadTipLowLevelEntry = GetDeadTipLowLevelEntryList().OrderBy(tip => tip.DisplaySeq).FirstOrDefault(tip => HoldsLowLevelTip(tip.EntryId));
        // Choosing counts as showing. The count sits on the configured entry itself, where the
        // next filtering compares it with RepeatCount.
        if (m_DeadTipLowLevelEntry != null) m_DeadTipLowLevelEntry.CurrentCount++;
    }

    /// <returns>the tips of the hero's level that aren't worn out, and whose menus are open to him.</returns>
    public static List<DeadTipLowLevelEntry> GetDeadTipLowLevelEntryList()
    {
        int level = Hero.TotalLevel;
        // Both level bounds are inclusive, and a RepeatCount of 0 means no limit. With a
        // RepeatCount of 3, a tip passes at counts 0, 1 and 2 and drops out at 3. ToList makes a
        // new list, so the removal below leaves the configuration whole.
        var tips = Config.DeadTipLowLevelEntryList
            .Where(tip => tip.MinLevel <= level && level <= tip.MaxLevel && (tip.RepeatCount == 0 || tip.CurrentCount < tip.RepeatCount)).ToList();
        // A tip is locked when its menu is found and not yet activated. A menu number of 0, or one
        // that isn't in the list, leaves the tip open.
        var locked = tips
            .Where(tip => tip.RequiredMenuActivationNo != 0 && Config.MenuActivationList.Find(tip.RequiredMenuActivationNo) is { IsMenuActivated: false })
            .Select(tip => tip.EntryId).ToHashSet();
        tips.RemoveAll(tip => locked.Contains(tip.EntryId));
        return tips;
    }

    /// <summary>
    /// The flags decide what is shown, but the text comes from the field: bExistDeadTipLowLevel may
    /// be true only while m_DeadTipLowLevelEntry is set, or reading its icon fails.
    /// </summary>
    public void SettingDeadTip(bool bExistDeadTipLowLevel, bool bExistDeadTipHighLevel)
    {
        var area = m_trnfPanelDead.Find("Image2");
        bool hasTip = bExistDeadTipLowLevel || bExistDeadTipHighLevel;
        foreach (string part in (string[])["Text0", "Text1", "Button"]) Show(area, part, hasTip);
        Show(area, "TextNone", !hasTip);
        Show(area, "Tip/LowLv", bExistDeadTipLowLevel);
        Show(area, "Tip/HighLv", bExistDeadTipHighLevel);
        // If both flags are set, the low-level label wins.
        if (hasTip) area.Find<Text>("Button/Text").Content = Config.Dic[bExistDeadTipLowLevel ? "A02_BTN_079" : "A02_BTN_080"];
        // The rest fills the low-level part, which needs the entry; a high-level tip or none ends
        // here.
        if (!bExistDeadTipLowLevel) return;
        area.Find<Text>("Text0").Content = Config.Dic["A02_TXT_157"];
        area.Find<Image>("Tip/LowLv/Icon").Sprite = Config.LoadBundleAsset<Sprite>("gui_game", m_DeadTipLowLevelEntry.IconName);
        area.Find<Text>("Tip/LowLv/Text").Content = m_DeadTipLowLevelEntry.Name;
    }

    // --- On arrival: the window in which the advice can be followed ---

    public void ShowDeadTipLowLevel()
    {
        // Takes the id out before the field is emptied; with no advice pending there is nothing to
        // open.
        if (m_DeadTipLowLevelEntry is not { EntryId: var kind }) return;
        // The advice is used up before its window opens, so a second call does nothing. A kind
        // without a case below is dropped in the same way.
        m_DeadTipLowLevelEntry = null;
        switch (kind)
        {
            case 1 or 21: OpenCharacterPopup(1); break;
            case >= 2 and <= 7: ShortCutRefinery(11, ""); break;
            case 8: ShortCutRefinery(31, ""); break;
            case 9: ShortCutRefinery(21, ""); break;
            case 10 or 11: OpenCharacterPopup(5); break;
            case 12: ShortCutRefinery(12, ""); break;
            case 13: ShortCutRefinery(13, ""); break;
            case 14: OpenCharacterPopup(3); break;
            case 15: OpenGachaMarketPopup(0); break;
            case 16:
                OpenPetPopup();
                // The pet window may not be there after the call, so its inventory page is opened
                // only if it is.
                if (m_popPetCtrl != null) m_popPetCtrl.OpenPetInventory();
                break;
            case 17: OpenCharacterPopup(6); break;
            case 18: OpenHonorPopup(); break;
            case 19: OpenAchievePopup(0); break;
            case 20: OpenCharacterPopup(0); break;
            case 22: OpenIllustedPopup(); break;
            case 23: SendVarietyMarketLimitedProduct(-1); break;
            case 24: OpenDungeonPopup(0); break;
            case 25: OpenDungeonPopup(3); break;
            case 26: OpenDailyExchangeShopPopup(0); break;
            case 27: OpenDungeonPopup(1); break;
            case 28 or 29 or 33: OpenTrainingPopup(2); break;
            case 30: OpenQuestPopup(1); break;
            case 31: OpenQuestPopup(2); break;
            case 32: OpenTrainingPopup(1); break;
            case 34: OpenTrainingPopup(3); break;
            case 35: GoToLastTaskReward(); break;
            case EssenceExchangeTip: OpenExchangeEssencePopup(); break;
        }
    }

    public void ShowDeadTipHighLevel()
    {
        // Here the entry matters only by being there: whichever goal was advised, the same growth
        // window opens.
        if (m_DeadTipHighLevelEntry == null) return;
        m_DeadTipHighLevelEntry = null;
        OpenGrowthPopup();
    }

    // --- Whether a tip is of use ---

    internal bool HoldsLowLevelTip(int kind) => kind switch
    {
        1 => IsDeadTipLowLevelEntryUnequippedHeroGear(),
        2 => IsDeadTipLowLevelEntryEnchant((int)EnGearSlot.Suit),
        3 => IsDeadTipLowLevelEntryEnchant((int)EnGearSlot.Weapon),
        4 => IsDeadTipLowLevelEntryEnchant((int)EnGearSlot.Helmet),
        5 => IsDeadTipLowLevelEntryEnchant((int)EnGearSlot.Gauntlet),
        6 => IsDeadTipLowLevelEntryEnchant((int)EnGearSlot.Boots),
        7 => JewelrySlots.Any(slot => IsDeadTipLowLevelEntryEnchant((int)slot)),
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
        _ => kind == EssenceExchangeTip,
    };

    // Gear

    static IEnumerable<HeroGear> WornGear => Hero.EquippedHeroGearList.Select(worn => worn.HeroGear);
    /// <summary>
    /// OfType passes over empty slots and items that aren't gear.
    /// </summary>
    static IEnumerable<HeroGear> GearInBag => Hero.InventoryList.Select(slot => slot.SlotItem).OfType<HeroGear>();

    static HeroGear WornAt(EnGearSlot slot) => Hero.GetEquippedHeroGear((int)slot);

    /// <summary>
    /// An empty slot isn't enough: the bag must hold a piece for it that the hero can wear and that
    /// would add battle power. Taking 1 from a right-hand slot works because the left one stands
    /// directly before it in EnGearSlot, and gear in the bag carries the left number.
    /// </summary>
    static bool IsDeadTipLowLevelEntryUnequippedHeroGear()
    {
        // Earrings and rings name the left one of their slots, and two hands on the weapon leave none for a shield.
        var empty = Enum.GetValues<EnGearSlot>()
            .Where(slot => WornAt(slot) == null && !(slot == EnGearSlot.Shield && WornAt(EnGearSlot.Weapon) is { TwoHand: true }))
            .Select(slot => (int)(slot is EnGearSlot.EarringR or EnGearSlot.RingR ? slot - 1 : slot)).ToHashSet();
        return GearInBag.Any(gear => empty.Contains(gear.EquippedSlotId) && Hero.IsWearable(gear) && Hero.GetExpectBattlePower(gear) > 0);
    }

    /// <summary>
    /// Holds while the worn piece is at level 5 or lower and the orichalcum for its next step is in
    /// the bag; a piece at level 5 is measured by the recipe for 6. An empty slot or a missing
    /// recipe gives false, because a comparison with null is false.
    /// </summary>
    static bool IsDeadTipLowLevelEntryEnchant(int nSlotId)
    {
        const int orichalcum = 10001, lastAdvisedLevel = 5;
        return Hero.GetEquippedHeroGear(nSlotId) is { EnchantLevel: <= lastAdvisedLevel and var level }
            && Hero.GetItemCount(orichalcum) >= Config.GearEnchantRecipeList.Find(recipe => recipe.EnchantLevel == level + 1)?.OrichalcumCount;
    }

    /// <summary>
    /// Some piece in the bag must match a worn one in character and slot and have a strictly higher
    /// enchant level; an equal level gives nothing to inherit.
    /// </summary>
    static bool IsDeadTipLowLevelEntryInherit() => WornGear.Any(worn =>
        GearInBag.Any(old => old.CharacterId == worn.CharacterId && old.EquippedSlotId == worn.EquippedSlotId && old.EnchantLevel > worn.EnchantLevel));

    /// <summary>
    /// Two twins in the bag are needed besides the worn piece, three in all, alike in both GearId
    /// and Grade.
    /// </summary>
    static bool IsDeadTipLowLevelEntryCompose() => WornGear.Any(worn => GearInBag.Count(twin => twin.GearId == worn.GearId && twin.Grade == worn.Grade) >= 2);

    /// <summary>
    /// One enchanted piece is enough to silence this tip. A hero who wears nothing gets it too,
    /// since Any is false for an empty list.
    /// </summary>
    static bool IsDeadTipLowLevelEntryAttrEnchant() => !WornGear.Any(gear => gear.AttrEnchantLevel > 0);

    static bool IsDeadTipLowLevelEntryRuneEnchant() => !WornGear.Any(gear => gear.HeroGearRuneList.Exists(rune => rune.Value > 0));

    // Mount and pets

    const int MountLevelOfEvolution = 10;

    /// <summary>
    /// Shares its limit with the evolution check below, so the two can't hold together: a mount at
    /// level 9 may be enchanted, one at level 10 may evolve. Without a mount both are false.
    /// </summary>
    static bool IsDeadTipLowLevelEntryMountEnchant() =>
        Hero is { MountTier: { } mount, MountLevel: < MountLevelOfEvolution }
            && Hero.GetItemCount(mount.EnchantMaterialItemId) >= mount.EnchantMaterialItemCount;

    /// <summary>
    /// The last entry of MountTierList is taken as the highest tier, so the list must stay in
    /// ascending order.
    /// </summary>
    static bool IsDeadTipLowLevelEntryMountEvolution() =>
        Hero is { MountTier: { } mount, MountLevel: MountLevelOfEvolution } && mount.Tier < Config.MountTierList[^1].Tier
        && Hero.GetItemCount(mount.EvolutionMaterialItemId) >= mount.EvolutionMaterialItemCount;

    /// <summary>
    /// Any of three reasons will do: the free pick has come round, a ticket is in the bag, or the
    /// hero's tradition allows more pet slots than he has. An unknown tradition makes the last one
    /// false.
    /// </summary>
    static bool IsDeadTipLowLevelEntryFreePet() =>
        Hero.CurrentFreePetPickDuration >= Config.GameConfig.PickPetFreeInterval || Hero.GetItemCount(PetPickTicket) > 0
        || Hero.PetEquipSlotCount < Config.TraditionList.Find(Hero.Tradition)?.PetEquipSlotCount;

    // The hero himself

    static bool IsDeadTipLowLevelEntrySkillLevelUp() =>
        Hero.AccountHeroSkillList.Exists(skill => skill.Level < skill.MaxHeroSkillLevel && skill.RequiredHeroLevel <= Hero.TotalLevel);

    /// <summary>
    /// For each constellation within the hero's level, the first step that yields an entry is the
    /// one priced; later steps aren't looked at. Gold and star essence must both suffice for the
    /// same entry.
    /// </summary>
    static bool IsDeadTipLowLevelEntryConstellation() => Config.ConstellationList
        .Where(constellation => constellation.RequiredHeroLevel <= Hero.TotalLevel)
        .Select(constellation => constellation.ConstellationStepList
            .Select(step => step.GetConstellationStepEntry(step.MaxCycle, step.MaxEntryId)).FirstOrDefault(star => star != null))
        .Any(star => star != null && Hero.OwnGold >= star.RequiredGold && Hero.StarEssense >= star.StarEssense);

    static bool IsDeadTipLowLevelEntryFame() => HasEarnedFame(Hero);
    static bool IsDeadTipLowLevelEntryAchieve() => HasEarnedAchieve(Hero);
    static bool IsDeadTipLowLevelEntryStat() => Hero.StatPoint > 0;

    // The bag and the shops

    static bool IsDeadTipLowLevelEntryUseMarble()
    {
        // The second argument of Range is a count, not an end, so this covers items 18001 to
        // 18004. A marble must be in the bag and also have a use left.
        const int firstMarble = 18001, marbles = 4;
        return Enumerable.Range(firstMarble, marbles).Any(marble => Hero.GetItemCount(marble) > 0 && GetAvailableUsedMarbleCount(marble) >= 1);
    }

    /// <summary>
    /// Comparing ids works as long as continents are opened in the order of their ids. Books that
    /// are finished don't count, even if their essence is in the bag.
    /// </summary>
    static bool IsDeadTipLowLevelEntryMonsterBook() => Config.ContinentList
        .Where(continent => continent.ContinentId <= Hero.OpenedContinentId)
        .SelectMany(continent => continent.MonsterBookList)
        .Any(book => !book.IsEnd && Hero.GetItemCount(book.EssenceItemId) > 0);

    static bool IsDeadTipLowLevelEntryPotion()
    {
        const int goodPotion = 1003;
        return Hero.GetItemCount(goodPotion) == 0;
    }

    static bool IsDeadTipLowLevelEntryFreeCacha() =>
        Hero.CurrentFreeItemPickDuration >= Config.GameConfig.PickFreeInterval || Hero.GetItemCount(ItemPickTicket) > 0;

    /// <summary>
    /// The first exchange of any product ends this tip; an empty product list leaves it standing.
    /// </summary>
    static bool IsDeadTipLowLevelEntryExchange() => !Config.DailyExchangeProductList.Any(product => product.ExchangedCount > 0);

    // What the day still offers

    static bool IsDeadTipLowLevelEntryStoryDungeon() =>
        Config.ContinentList.SelectMany(continent => continent.StoryDungeonList).Sum(dungeon => dungeon.PlayCount) <= 2;

    static bool IsDeadTipLowLevelEntrySkyDungeon() => Config.SkyDungeonList.Any(dungeon => dungeon.Enterable);

    /// <summary>
    /// Looks at the first dungeon of the list and no other; an empty list gives false.
    /// </summary>
    static bool IsDeadTipLowLevelEntryExpDungeon() => Config.ExpDungeonList is [var dungeon, ..] && dungeon.PlayCount < dungeon.EnterCount;

    /// <summary>
    /// VIP entries are added to the daily ones: with an EnterCount of 2 and 1 extra, the tip holds
    /// at 0, 1 and 2 plays and stops at 3.
    /// </summary>
    static bool IsDeadTipLowLevelEntryDararTomb() =>
        Config.DararTomb is { } tomb && tomb.PlayCount < tomb.EnterCount + VipExtra(vip => vip.AdditionalTombEnterCount);

    static bool IsDeadTipLowLevelEntryTradeShip() =>
        Config.TradeShip is { } ship && ship.PlayCount < ship.EnterCount + VipExtra(vip => vip.AdditionalTradeShipEnterCount);

    /// <summary>
    /// The last round still counts, hence the &lt;=. Without a quest or a current round the number
    /// is null and the comparison false.
    /// </summary>
    static bool IsDeadTipLowLevelEntryDailyQuest() => Hero.DailyQuest?.CurrentRound?.No <= Config.GameConfig.DailyQuestRoundCount;

    static bool IsDeadTipLowLevelEntrySuppressionQuest() => Hero.SuppressionQuest?.CurrentRound?.No <= Config.GameConfig.SuppressionQuestRoundCount;

    static bool IsDeadTipLowLevelEntryActualTraining() => Config.ActualTraining is { RemainTime: >= 60 };

    static bool IsDeadTipLowLevelEntryBossAnnihilation() => Config.BossAnnihilation is { } mode && mode.PlayCount < mode.MaxPlayCount;

    static bool IsDeadTipLowLevelEntryRedevevMineMining() => Config.GameConfig.RedevevMineMiningCount > 0;

    bool IsDeadTipLowLevelEntryPastAssignment() => Config.TaskEntryList.Any(task => task.IsLastTask && GetPastAssignmentCount(task) > 0);
}
