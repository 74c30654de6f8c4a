/*
 * Builds the single configuration object that carries the game's limits, prices, intervals and
 * switches. Make takes only the season, which sets the server time and the coupon window; the rest
 * is fixed or drawn from the tables of quests, pets, guilds, items and yields, so that a number
 * lives in one place. The named constants above it are for values that other code needs as well:
 * the training rewards of the traditions, for example, are worked out from DrillForMinute. Change
 * such a value at its constant, not in the initializer, or the two will disagree.
 */
namespace Zererizoz.LocalRealm;

/// <summary>The game's constants. Times are in seconds, rates of 10000.</summary>
static class Constants
{
    /// <summary>From this total level on, heroes count as grown.</summary>
    public const int HighLevel = 60;

    /// <summary>Seconds between what is given once a day, so that who plays at the same hour doesn't come too early.</summary>
    public const int OnceADay = 20 * 3600;

    /// <summary>So many minutes of drill teach as much as one of hunting.</summary>
    public const int DrillForMinute = 60;

    /// <summary>
    /// Of each pair of slot counts, only the larger goes into the configuration, as the maximum.
    /// The base counts must not exceed it: 50 of 100 for the inventory and 60 of 120 for the
    /// warehouse, which leaves 50 and 60 slots between base and maximum. EssenceRounds is passed on
    /// as the number of rounds in an essence exchange.
    /// </summary>
    public const int EssenceRounds = 5, BaseInventorySlots = 50, BaseWarehouseSlots = 60, InventorySlots = 100, WarehouseSlots = 120;

    /// <summary>
    /// Each call makes a new object. Some values hang together and should be changed together: ten
    /// draws cost nine times one, as 540 to 60 or 1,350 to 150, and both free draws wait OnceADay.
    /// Rates read as 500 for 5 per cent and 10_000 for the whole. Training stops adding up after 12
    /// hours, which at DrillForMinute is worth twelve minutes of hunting before any multiplier.
    /// Flying asks for the quest after the one that opens Flight, mount enchanting for that quest
    /// itself. Praise is paid at the yield of tradition 0, whatever the hero's level.
    /// </summary>
    public static WPDGameConfig Make(Season season) => new()
    {
        serverTime = season.Start, nameRegex = "^[A-Za-z0-9가-힣]{2,12}$", subNameRegex = "", guildNameRegex = "^[A-Za-z0-9가-힣]{2,12}$",
        subGuildNameRegex = "", couponPopupStartTime = season.Start, couponPopupEndTime = season.End,
        elementalLevelWeightingFactor = 10_000, dailyQuestRoundCount = 10, dailyQuestRoundClearUnOwnDia = 5,
        dailyQuestStarGradeUpGold = 500, dailyQuestClearUnOwnDiaPerRound = 5, suppressionQuestRewardOwnDia = 20,
        suppressionQuestRoundCount = 10,
        storyDungeonEnterCount = 3, storyDungeonLimitTime = 240, storyDungeonRewardDuration = 60, trainingStartDelayTime = 60,
        trainingTimeMaxAmount = 12 * 3600, training2xExpInterval = 600, training2xExpGold = 300, training4xExpInterval = 3600,
        training4xExpUnOwnDia = 10,
        hpPotionCoolTime = 10, automaticHpPotionCoolTime = 10, manualHpPotionCoolTime = 10,
        pickWarehouseSlotCount = 100, pickFreeInterval = OnceADay, pick1xUnOwnDia = 60, pick10xUnOwnDia = 540, pickGear1xUnOwnDia = 120,
        pickGear10xUnOwnDia = 1_080, pickPetFreeInterval = OnceADay, pickPet1xUnOwnDia = 100, pickPet10xUnOwnDia = 900,
        pickPetWarehouseSlotCount = 60, pickCostume1xUnOwnDia = 150, pickCostume10xUnOwnDia = 1_350,
        maxFriendCount = 50, maxEnemyFriendCount = 30, maxBlockFriendCount = 30, tradeRequestDuration = 10, tradeSlotCount = 5,
        isTradeAvailable = true, tradeAvailableLevel = 30,
        marketRegistLimitLevel = 30, marketPurchaseLimitLevel = 20, marketFeeRate = 500, marketRegistLimitCount = 16,
        marketPetSaleable = true, marketMoneyType = 3,
        remoteMarketAvailableLevel = 20, // nobody who may buy has to go to town for it
        resurrectionUnOwnDia = 5, maxDailyGoldBarUseCount = 10, partyInvitationPopUpDisplayed = true, partyMemberMaxCount = 4,
        partyRequestReceiveMaxCount = 10, surroundingPartyMaxCount = 20, surroundingUserMaxCount = 20, partyInvitationLifetime = 10,
        partyDungeonAdInterval = 30,
        praiseTotalGold = 5_000, praiseTotalGoldExp = Yields.Exp(tradition: 0, minutes: 0.5), praiseTotalGoldFame = 1,
        praiseUnOwnDia = 10, praiseUnOwnDiaExp = Yields.Exp(tradition: 0, minutes: 1), praiseUnOwnDiaFame = 5,
        flyRequiredMainQuestId = Quests.QuestThatOpens(MenuNo.Flight) + 1, mountEnchantRequiredMainQuestId = Quests.QuestThatOpens(MenuNo.Flight),
        guildRequiredMainQuestId = Quests.QuestThatOpens(MenuNo.Guild), townWaitingPkPointDecInterval = 600, townWaitingPkPointDecAmount = 1,
        petInventorySlotCount = Pets.InventorySlots, petEquipSlotCount = Classes.Traditions, beadInventorySlotCount = 60,
        beadSocketCount = Classes.Traditions, beadMakeStepChangeUnOwnDia = 10,
        guildExecutiveMemberCount = 3, guildMemberMaxCount = 30, guildMakeRequiredHeroLevel = 30, guildMakeRequiredOwnGold = 100_000,
        guildBuffLevelMax = Guilds.MaxBuffLevel, guildJoinInterval = 24 * 3600, guildBreakUpDelayTime = 24 * 3600,
        guildBreakUpInformInterval = 3600,
        gearSkillDegreeIncreaseAmount = 5, gearDurabilityDecreaseAmount = 1, gearDurabilityIncreaseTotalGold = 10,
        gearRuneInheritGold = 5_000, gearRuneInheritGoldRate = 7000, gearRuneInheritUnOwnDia = 50,
        gearComposeBlessRate1 = 1000, gearComposeBlessRate2 = 3000, gearComposeBlessRate3 = 10_000, blessScrollEnabled = true,
        takeoffMotionDuration = 2, helpDisplayDuration = 20, helpDisplayInterval = 60, essenceExchangeDuration = 24 * 3600,
        essenceExchangeRoundCount = EssenceRounds,
        inventorySlotMaxCount = InventorySlots, extraInventorySlotUnOwnDia = 300, extraInventorySlotRentalDay = 30,
        extraInventorySlotCount = 20, warehouseSlotMaxCount = WarehouseSlots,
        monsterReturnDistance = 10, autoCounterAttackTraceDistance = 15, heroHighLevelMinLevel = HighLevel,
        heroAdvanceActivationLevel = 100, fpRecoveryAmount = 1, fpRecoveryInterval = 60,
        languageChatEnabled = true, chattingMinInterval = 100, autoBattleBaseSetting = true, autoBattleConditionEnabled = true,
        autoQuestBaseSetting = true, specialPackagePopupVipLevel = 3, specialPackagePopupHeroLevel = 110,
        buybackRequiredDia = 10, buybackListRowsPerPage = 10, buybackListSettingDay = 7,
        costumeCollectionShuffleItemId = Items.CostumeShuffle, costumeCollectionShuffleItemCount = 1,
        achieveTrophyEnchantDia = 10, achieveTrophyFreeEnchantCount = 3, fameTrophyEnchantDia = 10, fameTrophyFreeEnchantCount = 3,
        fameTrophyEnchantItemId = Items.HonorSymbol, fameTrophyEnchantReplacementItemId = Items.GrandHonorSymbol,
        newServerEventActivationAvailableDay = 14, newServerEventMinimumVipLevel = 0, reviewTargetLevel = 30,
        storeReviewAvailableSatisfaction = 4,
        premiumPackageNewDisplayDay = 7,
    };
}
