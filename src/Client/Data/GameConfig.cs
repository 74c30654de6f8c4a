/*
 * Holds the constants of one game-data load next to two pieces of changing state, the server clock
 * and the minings left. A writer fills the properties and the rest of the game reads them through
 * Config.GameConfig; IsFirstTimeToday, for example, takes its date from the clock here.
 * MaxHeroLevel is worked out on every read from the last row of Config.CharacterLevelList, so that
 * list must be filled and end with its highest row: Level 100 with Trandition 3 gives 400. Since
 * state and constants share one object, a fresh instance starts with neither clock nor count until
 * they are written again.
 */
namespace Zererizoz.Client;

/// <summary>The game-wide constants of one game-data load, and the server's clock.</summary>
public partial class GameConfig
{
    // --- The server's clock: the last time received plus the seconds since then ---

    /// <summary>The last server time received. The writer also stamps <see cref="RealtimeSinceStartup"/>.</summary>
    public DateTime ServerTime { get; set; }

    /// <summary>
    /// The reading of Clock.RealNow at the moment ServerTime was received. Both must be written
    /// together: a new ServerTime with a stamp that is 300 seconds old puts the clock 300 seconds
    /// ahead.
    /// </summary>
    public float RealtimeSinceStartup { get; set; }

    /// <summary>
    /// Adds the real seconds elapsed since the stamp, so the device's own date plays no part. With
    /// ServerTime 12:00:00, a stamp of 100 and RealNow at 130.5, the result is 12:00:30.5. Before
    /// the first server time arrives it counts from the year 1, the default DateTime.
    /// </summary>
    public DateTime GetCurrentServerTime() => ServerTime.AddSeconds(Clock.RealNow - RealtimeSinceStartup);

    /// <summary>The hero's minings left; written at hero login and by the mine.</summary>
    public int RedevevMineMiningCount { get; set; }

    /// <summary>The highest total level of any hero.</summary>
    public int MaxHeroLevel => Config.CharacterLevelList[^1].Level + Config.CharacterLevelList[^1].Trandition * 100;

    // --- Constants ---

    public int ElementalLevelWeightingFactor { get; set; }
    /// <summary>
    /// The constants from here on are stored as written, with no range check. A number not yet
    /// loaded is 0 and can't be told from a loaded 0.
    /// </summary>
    public int DailyQuestRoundCount { get; set; }
    public int SuppressionQuestRoundCount { get; set; }
    public int StoryDungeonEnterCount { get; set; }
    public int StoryDungeonLimitTime { get; set; }
    public int StoryDungeonRewardDuration { get; set; }
    public int TrainingStartDelayTime { get; set; }
    public int TrainingTimeMaxAmount { get; set; }
    public int Training2xExpInterval { get; set; }
    public int Training2xExpGold { get; set; }
    public int Training4xExpInterval { get; set; }
    public int Training4xExpUnOwnDia { get; set; }
    public int PickWarehouseSlotCount { get; set; }
    public int PickFreeInterval { get; set; }
    public int Pick1xUnOwnDia { get; set; }
    public int Pick10xUnOwnDia { get; set; }
    public int PickGear1xUnOwnDia { get; set; }
    public int PickGear10xUnOwnDia { get; set; }
    public int MaxFriendCount { get; set; }
    public int MaxEnemyFriendCount { get; set; }
    public int MaxBlockFriendCount { get; set; }
    public int TradeRequestDuration { get; set; }
    public int TradeSlotCount { get; set; }
    public int MarketRegistLimitCount { get; set; }
    public int ResurrectionUnOwnDia { get; set; }
    public int DailyQuestRoundClearUnOwnDia { get; set; }
    public int DailyQuestStarGradeUpGold { get; set; }
    public int DailyQuestClearUnOwnDiaPerRound { get; set; }
    public int SuppressionQuestRewardOwnDia { get; set; }
    public int MaxDailyGoldBarUseCount { get; set; }
    public int PartyMemberMaxCount { get; set; }
    public int PartyRequestReceiveMaxCount { get; set; }
    public int SurroundingPartyMaxCount { get; set; }
    public int SurroundingUserMaxCount { get; set; }
    public int PraiseTotalGoldExp { get; set; }
    public int PraiseTotalGoldFame { get; set; }
    public int PraiseUnOwnDiaExp { get; set; }
    public int PraiseUnOwnDiaFame { get; set; }
    /// <summary>
    /// A main quest's id, not a hero level. LastCompletedQuest counts these ids in steps of one:
    /// with quest 41 unfinished, the last completed is 40.
    /// </summary>
    public int FlyRequiredMainQuestId { get; set; }
    public int MountEnchantRequiredMainQuestId { get; set; }
    public int PraiseTotalGold { get; set; }
    public int PraiseUnOwnDia { get; set; }
    public int TownWaitingPkPointDecInterval { get; set; }
    public int TownWaitingPkPointDecAmount { get; set; }
    public int BeadInventorySlotCount { get; set; }
    public int BeadSocketCount { get; set; }
    public int BeadMakeStepChangeUnOwnDia { get; set; }
    public int PickPetWarehouseSlotCount { get; set; }
    public int PetInventorySlotCount { get; set; }
    public int PetEquipSlotCount { get; set; }
    public int PickPetFreeInterval { get; set; }
    public int PickPet1xUnOwnDia { get; set; }
    public int PickPet10xUnOwnDia { get; set; }
    public int PickCostume1xUnOwnDia { get; set; }
    public int PickCostume10xUnOwnDia { get; set; }
    public int GuildRequiredMainQuestId { get; set; }
    public int GuildExecutiveMemberCount { get; set; }
    public int GuildMemberMaxCount { get; set; }
    public int GuildMakeRequiredHeroLevel { get; set; }
    public int GuildMakeRequiredOwnGold { get; set; }
    public int GuildBuffLevelMax { get; set; }
    /// <summary>
    /// A rate of 500 is 5%. In whole numbers, multiply before dividing: 1200 * 500 / 10000 is 60,
    /// but 500 / 10000 alone is already 0. At that rate the product overflows an int for prices
    /// above 4,294,967.
    /// </summary>
    public int MarketFeeRate { get; set; } // of 10000
    public int TakeoffMotionDuration { get; set; }
    public int HelpDisplayDuration { get; set; }
    public int HelpDisplayInterval { get; set; }
    public int PartyDungeonAdInterval { get; set; }
    public int EssenceExchangeDuration { get; set; }
    public int EssenceExchangeRoundCount { get; set; }
    public int InventorySlotMaxCount { get; set; }
    public int WarehouseSlotMaxCount { get; set; }
    public float MonsterReturnDistance { get; set; }
    public int GuildJoinInterval { get; set; }
    public int GearRuneInheritGold { get; set; }
    public int GearRuneInheritGoldRate { get; set; }
    public int GearRuneInheritUnOwnDia { get; set; }
    /// <summary>
    /// Three separate properties instead of a list, so a fourth rate needs new code and not only
    /// new data.
    /// </summary>
    public int GearComposeBlessRate1 { get; set; }
    public int GearComposeBlessRate2 { get; set; }
    public int GearComposeBlessRate3 { get; set; }
    public int HeroHighLevelMinLevel { get; set; }
    public int FpRecoveryAmount { get; set; }
    public int FpRecoveryInterval { get; set; }
    /// <summary>
    /// With [A-Z]{1,1}[a-z]{2,8} the player is told 2 to 8, so another counted group added at the
    /// end changes that message.
    /// </summary>
    public string NameRegex { get; set; } // hero names; its last {min,max} is the length range that the player is told
    /// <summary>
    /// Emptiness has to be checked before matching, because an empty pattern matches every text and
    /// would admit any name.
    /// </summary>
    public string SubNameRegex { get; set; } // a second expression that also admits a name, if not empty
    public string GuildNameRegex { get; set; }
    public string SubGuildNameRegex { get; set; }
    public int GuildBreakUpDelayTime { get; set; }
    public int GuildBreakUpInformInterval { get; set; }
    public int AutomaticHpPotionCoolTime { get; set; }
    public int ManualHpPotionCoolTime { get; set; }
    public int PartyInvitationLifetime { get; set; }
    public bool MarketPetSaleable { get; set; }
    public bool LanguageChatEnabled { get; set; }
    public bool AutoBattleBaseSetting { get; set; }
    public bool AutoQuestBaseSetting { get; set; }
    public bool BlessScrollEnabled { get; set; }
    /// <summary>
    /// A level, whereas MarketRegistLimitCount is a count; both are ints, so the compiler won't
    /// catch a mix-up.
    /// </summary>
    public int MarketRegistLimitLevel { get; set; }
    public int MarketPurchaseLimitLevel { get; set; }
    public bool AutoBattleConditionEnabled { get; set; }
    public int SpecialPackagePopupHeroLevel { get; set; }
    public int SpecialPackagePopupVipLevel { get; set; }
    public int AutoCounterAttackTraceDistance { get; set; }
    /// <summary>
    /// Independent of ConfigStore.MarketMoneyType, which TakeBuild fills from the device's build
    /// information; writing one leaves the other unchanged.
    /// </summary>
    public int MarketMoneyType { get; set; }
    public int HeroAdvanceActivationLevel { get; set; }
    public int BuybackRequiredDia { get; set; }
    public int BuybackListRowsPerPage { get; set; }
    public bool IsTradeAvailable { get; set; }
    public int AchieveTrophyFreeEnchantCount { get; set; }
    public int FameTrophyFreeEnchantCount { get; set; }
    public int AchieveTrophyEnchantDia { get; set; }
    public int FameTrophyEnchantDia { get; set; }
    public int NewServerEventActivationAvailableDay { get; set; }
    public int NewServerEventMinimumVipLevel { get; set; }
    public int TradeAvailableLevel { get; set; }
    public int RemoteMarketAvailableLevel { get; set; }
    public int FameTrophyEnchantItemId { get; set; }
    public int FameTrophyEnchantReplacementItemId { get; set; }
    public int ReviewTargetLevel { get; set; }
    public int StoreReviewAvailableSatisfaction { get; set; }
    public bool IsTeamBattlefieldWinnerPredictionEvent { get; set; }
    /// <summary>
    /// Kept as text, null until loaded, so it must be parsed before it can be compared with
    /// GetCurrentServerTime.
    /// </summary>
    public string CouponPopupStartTime { get; set; }
    public string CouponPopupEndTime { get; set; }
    public int ExtraInventorySlotUnOwnDia { get; set; }
    public int ExtraInventorySlotRentalDay { get; set; }
    public int ExtraInventorySlotCount { get; set; }
    public int PremiumPackageNewDisplayDay { get; set; }
    public bool PartyInvitationPopupDisplayed { get; set; }
    /// <summary>
    /// The configured pause only. The wait still running is ConfigStore.ChatDelay, which
    /// IsChattingAvailable tests, so a change here doesn't shorten a wait already begun.
    /// </summary>
    public int ChattingDelayTime { get; set; } // between two chat messages
    public int ShuffleItemId { get; set; }
    public int ShuffleItemCount { get; set; }
    public int BuyBackListSettingDay { get; set; }
    /// <summary>
    /// An int, unlike the textual CouponPopupStartTime, so the two can't share parsing code.
    /// </summary>
    public int TeamBattlefieldWinnerPredictionEventStartTime { get; set; }
}
