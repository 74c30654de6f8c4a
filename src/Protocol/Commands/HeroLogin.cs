/*
 * Delivers in one reply the state that the client starts from when a hero enters the world:
 * surroundings, balances, guild, event progress, purchases and the day's counters. The request is
 * empty, so account and hero must have been settled before it is sent. Later replies for single
 * actions update parts of this snapshot, so a value misread here stays wrong until such a reply
 * replaces it. Counters by the day belong to the date field sent with them, and those ending in
 * OfLastDate belong to the day before.
 */
namespace Zererizoz.Protocol;

public sealed partial class HeroLoginCommandBody : CommandBody;
public sealed partial class HeroLoginResponseBody : ResponseBody
{
    // The scene that the hero enters
    public int arenaWinnerId;
    public int tournamentArenaWinnerId;
    public PDWorldBuff[] worldBuffs;
    /// <summary>
    /// Ids alone, while monsters holds full instances for the scene.
    /// </summary>
    public int[] spawnedContinentBossMonsters;
    public int continentId;
    public PDAccountHero[] accountHeroes;
    public PDMonsterInstance[] monsters;
    public PDDropObject[] dropObjects;
    public PDArenaStatue arenaStatue;
    public PDGuildBattlefieldStatue guildBattlefieldStatue;
    /// <summary>
    /// The hero logging in, given apart from accountHeroes, as GuildDungeonEnterResponseBody does
    /// too.
    /// </summary>
    public PDAccountHero myAccountHero;

    // The account and its balances
    public bool isGM;
    public int userVipLevel;
    public int vipLevel;
    public int vipPoint;
    public int dia;
    /// <summary>
    /// This and totalConsumedDia are running totals; what can be spent is dia.
    /// </summary>
    public int totalPurchasedDia;
    public int totalConsumedDia;
    public int fp;
    /// <summary>
    /// Time left, whereas freeItemPickElapsedTime below is time gone by, so the two timers are read
    /// in opposite directions.
    /// </summary>
    public float fpAutoRecoveryRemainingTime;
    public int trainingTime;
    /// <summary>
    /// Take it from the interval to get the wait: if the interval were 600, a 200 here would leave
    /// 400.
    /// </summary>
    public int freeItemPickElapsedTime; // seconds; negative: a whole interval
    public int freeItemPickAdvertisementCount;
    public int freePetPickAdvertisementCount;
    public PDAccountHeroElixirBuff[] elixirBuffs;

    // Counters, rankings and winners' buffs
    public int continuationLoginCount;
    public int accumulateLoginCount;
    public int fieldOfHonorRanking;
    public int fieldOfHonorBestSuccessiveVictories;
    public float fieldOfHonorWaitingRemainingTime;
    public float fieldOfHonorRankingRewardRemainingTime;
    /// <summary>
    /// Remaining times are spans counted from the reply, so the client runs them down itself and
    /// needs no clock in step with the server's.
    /// </summary>
    public float arenaWinnerBuffRemainingTime;
    public float tournamentArenaWinnerBuffRemainingTime;
    public int abyssTowerFloor;

    // Fighting other heroes, beads
    public bool isBossAnnihilationEnterable;
    public int pvpModeId;
    public int pkPoint;
    /// <summary>
    /// Ids without names or levels; AccountHeroInfoCommandBody takes such an id to fetch the
    /// details.
    /// </summary>
    public int[] enemyIds;
    public long heart;
    public int beadMakeStepId;

    // Guild
    public PDAccountHeroGuildBuff[] guildBuffs;
    public float jobBattlefieldWinnerBuffRemainingTime;
    public bool guildAutoJoinRefused;
    public Guid? guildId; // none: no guild
    /// <summary>
    /// This and the guild fields below it mean something only when guildId has a value; the numbers
    /// among them cannot be null.
    /// </summary>
    public string guildName;
    public float guildBattlefieldWinnerBuffRemainingTime;
    public int guildMemberGrade;
    public int guildPoint;

    // Mount
    public int mountTier;
    /// <summary>
    /// Tier and level are separate tracks, each with its own experience, so do not feed one from
    /// the other.
    /// </summary>
    public int mountTierExp;
    public int mountLevel;
    public int mountLevelExp;

    // Purchases, and progress in the events
    public PDPurchaseProductBuyCount[] purchaseProductBuyCounts;
    public bool isFirstPurchase;
    public int[] levelUpMasterEventEntryRewardLogs;
    public int bossSlayerEventRanking;
    /// <summary>
    /// Boss slayer, charge master and consume master share this pair: a rank, and whether its
    /// reward has been taken.
    /// </summary>
    public bool bossSlayerEventRewardReceived;
    public int chargeMasterEventRanking;
    public bool chargeMasterEventRewardReceived;
    public int consumeMasterEventRanking;
    public bool consumeMasterEventRewardReceived;
    public int superCashbackEventEntryId;
    public int superCashbackEventRanking;
    /// <summary>
    /// Unbound dia, as the UnOwn in the name marks it.
    /// </summary>
    public int superCashbackEventCashbackBonusUnOwnDia;
    public bool superCashbackEventRewardReceived;
    public int continuationChargeDayCount;
    /// <summary>
    /// The one DateTimeOffset in this body; other dates are DateTime. Comparing them converts the
    /// DateTime implicitly, and one of unspecified kind is then taken as local time.
    /// </summary>
    public DateTimeOffset? lastChargeTime;
    /// <summary>
    /// Entries whose reward has been taken. The daily charge event has its own list,
    /// dailyChargeRewardReceiveEntryIds, so the two must not be mixed.
    /// </summary>
    public int[] accumulateChargeRewardReceiveEntryIds;
    public int[] accumulateConsumeRewardReceiveEntryIds;
    public int fullMoonBuffId;
    public float fullMoonBuffRemainingTime;
    public int dungeonKingEventClearCount;
    public int[] dungeonKingEventEntryLogs;
    public float levelUpPackageRemainingTime;
    public int[] levelUpPackageEventEntryLogs;
    /// <summary>
    /// The three level-up packages run side by side, each with a time and a log. The number sits
    /// after Package in the times but after Event in the logs.
    /// </summary>
    public float levelUpPackage2RemainingTime;
    public int[] levelUpPackageEvent2EntryLogs;
    public float levelUpPackage3RemainingTime;
    public int[] levelUpPackageEvent3EntryLogs;
    public bool firstChargeEventAccomplished;
    /// <summary>
    /// A reward is waiting when firstChargeEventAccomplished is true and this is false.
    /// </summary>
    public bool firstChargeEventRewardReceived;

    // Day cards
    public DateTime? day30StartDate;
    /// <summary>
    /// The three cards share one layout: start, end, date of the last reward and its day number.
    /// The dates can be null for a card not held, but the day number cannot, so check the dates
    /// first.
    /// </summary>
    public DateTime? day30EndDate;
    public DateTime? day30LastRewardDate;
    /// <summary>
    /// A day number, while day30LastRewardDate is a calendar date.
    /// </summary>
    public int day30LastRewardDay;
    public DateTime? day30DiaStartDate;
    public DateTime? day30DiaEndDate;
    public DateTime? day30DiaLastRewardDate;
    public int day30DiaLastRewardDay;
    public DateTime? day180StartDate;
    public DateTime? day180EndDate;
    public DateTime? day180LastRewardDate;
    public int day180LastRewardDay;

    // Collections, costumes, potions, trophies
    public PDAccountHeroEssenceExchangeContinent[] essenceExchangeContinents;
    public int patternId;
    public float patternRemainingTime;
    public PDAccountHeroCostume[] costumes;
    public int costumeId;
    /// <summary>
    /// Separate from costumeId, so a costume can stay chosen while it is hidden.
    /// </summary>
    public bool costumeVisible;
    public int costumeCollectionId;
    public bool costumeCollectionActivated;
    public bool smallPotionPrefered;
    public bool isAutomaticUseHpPotion;
    /// <summary>
    /// Automatic and manual use each have their own potion, so changing one must leave the other
    /// alone.
    /// </summary>
    public int automaticHpPotionId;
    public int manualHpPotionId;
    public PDAccountHeroPetCollection[] petCollections;
    /// <summary>
    /// Several quests despite the singular name.
    /// </summary>
    public PDAccountHeroAdvanceQuest[] advanceQuest;
    /// <summary>
    /// The starting value for the count that EnchantAchieveTrophyResponseBody returns as
    /// enchantCount; fameTrophyEnchantCount does the same for fame trophies.
    /// </summary>
    public int achieveTrophyEnchantCount;
    public PDAccountHeroAchieveTrophy[] achieveTrophies;
    public int fameTrophyEnchantCount;
    public PDAccountHeroFameTrophy[] fameTrophies;
    public PDAccountHeroMountBreath[] mountBreaths;
    public PDAccountHeroMountAdditionalEnchant[] mountAdditionalEnchants;

    // Events of new servers, sharing and reviews
    public DateTime? newServerEventStartDate;
    public DateTime? newServerEventEndDate;
    public int activateAccountHeroId;
    public int activateVipLevel;
    /// <summary>
    /// Days already rewarded, so a day missing here has not been collected.
    /// </summary>
    public int[] newServerEventRewardReceiveDays;
    public bool isSharingEventReceiver;
    public bool isSharingEventRewarded;
    public bool isReviewed;
    public long accumulateGold;

    // What counts by the day. "OfLastDate" is the day before, for the tasks left over from it
    public DateTime date;
    public float dailyAccumulatePlayTime;
    public int revivalCount;
    /// <summary>
    /// Story dungeons are counted in an array with one entry per dungeon, while the others below
    /// have fixed fields.
    /// </summary>
    public PDStoryDungeonPlayCount[] storyDungeonPlayCounts;
    public int expDungeonPlayCount;
    /// <summary>
    /// What is left over is the day's limit, which is not sent here, less this count: with a limit
    /// of 2, a 1 leaves one run to make up.
    /// </summary>
    public int expDungeonPlayCountOfLastDate;
    public int goldDungeonPlayCount;
    public int goldDungeonPlayCountOfLastDate;
    public int cursedDockPlayCount;
    public int cursedDockPlayCountOfLastDate;
    public int fallenCityPlayCount;
    public int fallenCityPlayCountOfLastDate;
    public int secretChamberPlayCount;
    public int secretChamberPlayCountOfLastDate;
    public int dararTombPlayCount;
    public int dararTombPlayCountOfLastDate;
    public int tradeShipPlayCount;
    public int tradeShipPlayCountOfLastDate;
    public int bossAnnihilationPlayCount;
    public int bossAnnihilationPlayCountOfLastDate;
    public int arenaPlayCount;
    public int arenaPlayCountOfLastDate;
    public int redevevMineMiningCount;
    public int redevevMineMiningCountOfLastDate;
    public int actualTrainingTurn;
    public int actualTrainingAdvertisementPlayCount;
    public float actualTrainingRemainingTime;
    /// <summary>
    /// Turn and time have a counterpart for the day before; the advertisement count has none.
    /// </summary>
    public int actualTrainingTurnOfLastDate;
    public float actualTrainingRemainingTimeOfLastDate;
    public int abyssTowerSweepCount;
    public int teamBattlefieldPlayCount;
    public int teamBattlefieldPlayCountOfLastDate;
    public int guildBattlefieldPlayCount;
    public int guildBattlefieldPlayCountOfLastDate;
    /// <summary>
    /// Has no OfLastDate partner, so nothing is known here of the day before.
    /// </summary>
    public int jobBattlefieldPlayCount;
    public bool possibleGuildBattlefieldPraise;

    // Quests and cheers
    public PDAccountHeroDailyQuest dailyQuest;
    /// <summary>
    /// The same type as dailyQuest, so nothing but the field tells the two days apart. Keep them
    /// apart when storing.
    /// </summary>
    public PDAccountHeroDailyQuest dailyQuestOfLastDate;
    public PDAccountHeroSuppressionQuest suppressionQuest;
    public PDAccountHeroSuppressionQuest suppressionQuestOfLastDate;
    public int[] cheerAccountHeroes;

    // More counts of the day
    public int fieldOfHonorFreePlayCount;
    public int fieldOfHonorVipPlayCount;
    /// <summary>
    /// Covers the free plays; the VIP plays have no count for the day before.
    /// </summary>
    public int fieldOfHonorFreePlayCountOfLastDate;
    public bool possiblePraise;
    public PDAccountHeroItemTypeUseCount[] itemTypeUseCounts;
    /// <summary>
    /// The day's charge, to be set against the entries in dailyChargeRewardReceiveEntryIds.
    /// totalPurchasedDia is the lasting total.
    /// </summary>
    public int dailyAccumulateChargeDia;
    public int[] dailyChargeRewardReceiveEntryIds;
    public int[] continuationChargeRewardReceiveList;
    public int tournamentArenaPlayCount;
    public int tournamentArenaPlayCountOfLastDate;

    // Offers and the season pass
    public PDFlashProduct flashProduct;
    /// <summary>
    /// Belongs to the flashProduct sent with it, so it has to be replaced together with that offer.
    /// </summary>
    public int flashProductBuyCount;
    public int progressPickEventId;
    public PDAccountHeroDailyBenefitProduct[] dailyBenefitProducts;
    public PDAccountHeroAdvertisementPlay[] advertisementPlays;
    public PDLimitedPickEvent[] limitedPickEvents;
    /// <summary>
    /// The hero's own record, where limitedPickEvents describes the events. Nothing here ties the
    /// two arrays by position, so do not pair them by index.
    /// </summary>
    public PDAccountHeroLimitedPickEvent[] accountHeroLimitedPickEvents;
    public PDDeduzPassProductBuyCount[] deduzPassProductBuyCounts;
    /// <summary>
    /// The hero's progress in the pass, kept apart from deduzPassProductBuyCounts, which counts
    /// purchases.
    /// </summary>
    public PDAccountHeroDeduzPassEvent[] deduzPassEvents;
}
