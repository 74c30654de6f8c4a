/*
 * Turns the single gameConfig object of the data into the GameConfig that the config holds.
 * LoadConstants copies the values that every load gets, notes the clock reading that goes with the
 * server time, and then, unless the load is for the viewer, has LoadPlayConstants add the rest to
 * the same object. Nearly all values are copied as they are, so a constant is changed in the data
 * and not here. A new constant needs a property on GameConfig and a line in one of the two
 * methods.
 */
namespace Zererizoz.Client;

partial class GameDataLoad
{
    /// <summary>
    /// Which method a constant belongs in depends on who reads it: those that the viewer needs go
    /// into the initializer here, those for play alone into LoadPlayConstants.
    /// </summary>
    void LoadConstants()
    {
        // One object and not a table, so there are no keys to match. It's read without a null
        // check and has to be in the data.
        var source = data.gameConfig;
        // The new object reaches config.GameConfig only once the whole initializer has run, so if
        // ServerDate.Parse throws, the config keeps its earlier constants. Apart from the parsed
        // ServerTime, MonsterReturnDistance is narrowed to float. Two names differ from their
        // source: ChattingDelayTime comes from chattingMinInterval, and
        // PartyInvitationPopupDisplayed from a field that spells PopUp with a capital U.
        config.GameConfig = new GameConfig
        {
            ServerTime = ServerDate.Parse(source.serverTime),
            ElementalLevelWeightingFactor = source.elementalLevelWeightingFactor,
            DailyQuestRoundCount = source.dailyQuestRoundCount,
            SuppressionQuestRoundCount = source.suppressionQuestRoundCount,
            StoryDungeonEnterCount = source.storyDungeonEnterCount,
            StoryDungeonLimitTime = source.storyDungeonLimitTime,
            StoryDungeonRewardDuration = source.storyDungeonRewardDuration,
            TrainingStartDelayTime = source.trainingStartDelayTime,
            TrainingTimeMaxAmount = source.trainingTimeMaxAmount,
            Training2xExpInterval = source.training2xExpInterval,
            Training2xExpGold = source.training2xExpGold,
            Training4xExpInterval = source.training4xExpInterval,
            Training4xExpUnOwnDia = source.training4xExpUnOwnDia,
            PickWarehouseSlotCount = source.pickWarehouseSlotCount,
            PickFreeInterval = source.pickFreeInterval,
            Pick1xUnOwnDia = source.pick1xUnOwnDia,
            Pick10xUnOwnDia = source.pick10xUnOwnDia,
            PickGear1xUnOwnDia = source.pickGear1xUnOwnDia,
            PickGear10xUnOwnDia = source.pickGear10xUnOwnDia,
            MaxFriendCount = source.maxFriendCount,
            MaxEnemyFriendCount = source.maxEnemyFriendCount,
            MaxBlockFriendCount = source.maxBlockFriendCount,
            TradeRequestDuration = source.tradeRequestDuration,
            TradeSlotCount = source.tradeSlotCount,
            MarketRegistLimitCount = source.marketRegistLimitCount,
            ResurrectionUnOwnDia = source.resurrectionUnOwnDia,
            DailyQuestRoundClearUnOwnDia = source.dailyQuestRoundClearUnOwnDia,
            DailyQuestStarGradeUpGold = source.dailyQuestStarGradeUpGold,
            DailyQuestClearUnOwnDiaPerRound = source.dailyQuestClearUnOwnDiaPerRound,
            SuppressionQuestRewardOwnDia = source.suppressionQuestRewardOwnDia,
            MaxDailyGoldBarUseCount = source.maxDailyGoldBarUseCount,
            PartyMemberMaxCount = source.partyMemberMaxCount,
            PartyRequestReceiveMaxCount = source.partyRequestReceiveMaxCount,
            SurroundingPartyMaxCount = source.surroundingPartyMaxCount,
            SurroundingUserMaxCount = source.surroundingUserMaxCount,
            PraiseTotalGoldExp = source.praiseTotalGoldExp,
            PraiseTotalGoldFame = source.praiseTotalGoldFame,
            PraiseUnOwnDiaExp = source.praiseUnOwnDiaExp,
            PraiseUnOwnDiaFame = source.praiseUnOwnDiaFame,
            FlyRequiredMainQuestId = source.flyRequiredMainQuestId,
            MountEnchantRequiredMainQuestId = source.mountEnchantRequiredMainQuestId,
            PraiseTotalGold = source.praiseTotalGold,
            PraiseUnOwnDia = source.praiseUnOwnDia,
            TownWaitingPkPointDecInterval = source.townWaitingPkPointDecInterval,
            TownWaitingPkPointDecAmount = source.townWaitingPkPointDecAmount,
            BeadInventorySlotCount = source.beadInventorySlotCount,
            BeadSocketCount = source.beadSocketCount,
            BeadMakeStepChangeUnOwnDia = source.beadMakeStepChangeUnOwnDia,
            PickPetWarehouseSlotCount = source.pickPetWarehouseSlotCount,
            PetInventorySlotCount = source.petInventorySlotCount,
            PetEquipSlotCount = source.petEquipSlotCount,
            PickPetFreeInterval = source.pickPetFreeInterval,
            PickPet1xUnOwnDia = source.pickPet1xUnOwnDia,
            PickPet10xUnOwnDia = source.pickPet10xUnOwnDia,
            GuildRequiredMainQuestId = source.guildRequiredMainQuestId,
            GuildExecutiveMemberCount = source.guildExecutiveMemberCount,
            GuildMemberMaxCount = source.guildMemberMaxCount,
            GuildMakeRequiredHeroLevel = source.guildMakeRequiredHeroLevel,
            GuildMakeRequiredOwnGold = source.guildMakeRequiredOwnGold,
            GuildBuffLevelMax = source.guildBuffLevelMax,
            MarketFeeRate = source.marketFeeRate,
            TakeoffMotionDuration = source.takeoffMotionDuration,
            HelpDisplayDuration = source.helpDisplayDuration,
            HelpDisplayInterval = source.helpDisplayInterval,
            PartyDungeonAdInterval = source.partyDungeonAdInterval,
            EssenceExchangeDuration = source.essenceExchangeDuration,
            EssenceExchangeRoundCount = source.essenceExchangeRoundCount,
            InventorySlotMaxCount = source.inventorySlotMaxCount,
            WarehouseSlotMaxCount = source.warehouseSlotMaxCount,
            MonsterReturnDistance = (float)source.monsterReturnDistance,
            GuildJoinInterval = source.guildJoinInterval,
            GearRuneInheritGold = source.gearRuneInheritGold,
            GearRuneInheritGoldRate = source.gearRuneInheritGoldRate,
            GearRuneInheritUnOwnDia = source.gearRuneInheritUnOwnDia,
            GearComposeBlessRate1 = source.gearComposeBlessRate1,
            GearComposeBlessRate2 = source.gearComposeBlessRate2,
            GearComposeBlessRate3 = source.gearComposeBlessRate3,
            HeroHighLevelMinLevel = source.heroHighLevelMinLevel,
            FpRecoveryAmount = source.fpRecoveryAmount,
            FpRecoveryInterval = source.fpRecoveryInterval,
            NameRegex = source.nameRegex,
            GuildNameRegex = source.guildNameRegex,
            GuildBreakUpDelayTime = source.guildBreakUpDelayTime,
            GuildBreakUpInformInterval = source.guildBreakUpInformInterval,
            AutomaticHpPotionCoolTime = source.automaticHpPotionCoolTime,
            ManualHpPotionCoolTime = source.manualHpPotionCoolTime,
            PartyInvitationLifetime = source.partyInvitationLifetime,
            MarketPetSaleable = source.marketPetSaleable,
            LanguageChatEnabled = source.languageChatEnabled,
            AutoBattleBaseSetting = source.autoBattleBaseSetting,
            AutoQuestBaseSetting = source.autoQuestBaseSetting,
            BlessScrollEnabled = source.blessScrollEnabled,
            MarketRegistLimitLevel = source.marketRegistLimitLevel,
            MarketPurchaseLimitLevel = source.marketPurchaseLimitLevel,
            AutoBattleConditionEnabled = source.autoBattleConditionEnabled,
            SpecialPackagePopupHeroLevel = source.specialPackagePopupHeroLevel,
            SpecialPackagePopupVipLevel = source.specialPackagePopupVipLevel,
            AutoCounterAttackTraceDistance = source.autoCounterAttackTraceDistance,
            MarketMoneyType = source.marketMoneyType,
            HeroAdvanceActivationLevel = source.heroAdvanceActivationLevel,
            PartyInvitationPopupDisplayed = source.partyInvitationPopUpDisplayed,
            ChattingDelayTime = source.chattingMinInterval,
        };
        // Read right after the server time is stored, so that the two form a pair: what the clock
        // gains from here on is what has passed since ServerTime was taken over. If RealNow is 40
        // here and 100 later, 60 of the clock's units have gone by. Moving this line away from the
        // parsing would shift any time worked out from the pair.
        config.GameConfig.RealtimeSinceStartup = Clock.RealNow;
        // For the viewer the play constants stay as a new GameConfig has them, so code that the
        // viewer shares can't count on them. The object is already in the config here, and the
        // call completes that same object.
        if (!isForViewer) LoadPlayConstants(config.GameConfig, source);
    }

    /// <summary>
    /// Writes into the object it's given. Being static, it can't reach the loader's data or config
    /// fields, so a value from elsewhere has to come in as a parameter. Nothing is checked for its
    /// range: a zero in the data arrives as a zero.
    /// </summary>
    static void LoadPlayConstants(GameConfig constants, WPDGameConfig source)
    {
        // The other pick prices are set in LoadConstants for every load; those for costumes are
        // set for play alone.
        constants.PickCostume1xUnOwnDia = source.pickCostume1xUnOwnDia;
        constants.PickCostume10xUnOwnDia = source.pickCostume10xUnOwnDia;
        // Copied without being tried out, so a malformed pattern isn't noticed during the load.
        // NameRegex and GuildNameRegex are set for the viewer too, these two aren't.
        constants.SubNameRegex = source.subNameRegex;
        constants.SubGuildNameRegex = source.subGuildNameRegex;
        constants.BuybackRequiredDia = source.buybackRequiredDia;
        constants.BuybackListRowsPerPage = source.buybackListRowsPerPage;
        constants.IsTradeAvailable = source.isTradeAvailable;
        // The names are shorter than in the data, where both begin with costumeCollectionShuffle.
        // A search for the source's full name won't find the property's other uses.
        constants.ShuffleItemId = source.costumeCollectionShuffleItemId;
        constants.ShuffleItemCount = source.costumeCollectionShuffleItemCount;
        constants.AchieveTrophyFreeEnchantCount = source.achieveTrophyFreeEnchantCount;
        constants.FameTrophyFreeEnchantCount = source.fameTrophyFreeEnchantCount;
        constants.AchieveTrophyEnchantDia = source.achieveTrophyEnchantDia;
        constants.FameTrophyEnchantDia = source.fameTrophyEnchantDia;
        constants.NewServerEventActivationAvailableDay = source.newServerEventActivationAvailableDay;
        constants.NewServerEventMinimumVipLevel = source.newServerEventMinimumVipLevel;
        constants.TradeAvailableLevel = source.tradeAvailableLevel;
        constants.RemoteMarketAvailableLevel = source.remoteMarketAvailableLevel;
        // Both ids are stored without a lookup in an item table, so an id that matches no item
        // passes through here unnoticed.
        constants.FameTrophyEnchantItemId = source.fameTrophyEnchantItemId;
        constants.FameTrophyEnchantReplacementItemId = source.fameTrophyEnchantReplacementItemId;
        // Spelled BuyBack here but Buyback in the two properties above, which matters when
        // searching by name.
        constants.BuyBackListSettingDay = source.buybackListSettingDay;
        constants.ReviewTargetLevel = source.reviewTargetLevel;
        constants.StoreReviewAvailableSatisfaction = source.storeReviewAvailableSatisfaction;
        constants.IsTeamBattlefieldWinnerPredictionEvent = source.isTeamBattlefieldWinnerPredictionEvent;
        // The source field has a small s in startTime, so a case-sensitive search for the
        // property's name misses it.
        constants.TeamBattlefieldWinnerPredictionEventStartTime = source.teamBattlefieldWinnerPredictionEventstartTime;
        // Start and end are taken over as the data gives them; ServerTime is the one value that
        // goes through ServerDate.Parse.
        constants.CouponPopupStartTime = source.couponPopupStartTime;
        constants.CouponPopupEndTime = source.couponPopupEndTime;
        // These three are stored on their own. InventorySlotMaxCount, set in LoadConstants, isn't
        // raised by them here.
        constants.ExtraInventorySlotUnOwnDia = source.extraInventorySlotUnOwnDia;
        constants.ExtraInventorySlotRentalDay = source.extraInventorySlotRentalDay;
        constants.ExtraInventorySlotCount = source.extraInventorySlotCount;
        constants.PremiumPackageNewDisplayDay = source.premiumPackageNewDisplayDay;
    }
}
