namespace Zererizoz.Client;

partial class GameDataLoad
{
    /// <summary>
    /// The game goes through levels, floors, steps and the like from the first to the last, and looks for the highest at the end. A server may list
    /// them in any order.
    /// </summary>
    void PutStepsInOrder()
    {
        Order(ref data.continents, row => row.continentId);
        Order(ref data.traditions, row => row.tradition);
        Order(ref data.heroLevels, row => (row.tradition, row.level, row.heroId));
        Order(ref data.heroAchieves, row => row.achieveId);
        Order(ref data.fames, row => row.fameId);
        Order(ref data.achieveTrophies, row => row.trophyId);
        Order(ref data.achieveTrophySwitchs, row => row.switchId);
        Order(ref data.achieveTrophySwitchEntries, row => row.entryId);
        Order(ref data.fameTrophies, row => row.trophyId);
        Order(ref data.fameTrophySwitchs, row => row.switchId);
        Order(ref data.fameTrophySwitchEntries, row => row.entryId);
        Order(ref data.vipLevels, row => row.vipLevel);
        Order(ref data.mainChapters, row => row.chapterId);
        Order(ref data.chaoticSteps, row => row.chaoticStepId);
        Order(ref data.petLevels, row => row.level);
        Order(ref data.beadLevels, row => row.level);
        Order(ref data.beadMakeSteps, row => row.stepId);
        Order(ref data.gearSkillDegreeSteps, row => row.step);
        Order(ref data.gearEnchantRecipes, row => row.enchantLevel);
        Order(ref data.ultimateAwakeRecipes, row => row.ultimateAwakeningLevel);
        Order(ref data.mountTiers, row => row.tier);
        Order(ref data.mountTierLevels, row => row.level);
        Order(ref data.mountBreaths, row => row.breathId);
        Order(ref data.mountBreathTiers, row => row.tier);
        Order(ref data.mountBreathTierLevels, row => row.level);
        Order(ref data.mountAddtionalEnchantEntries, row => row.entryId);
        Order(ref data.costumeLevels, row => row.level);
        Order(ref data.constellations, row => row.constellationId);
        Order(ref data.constellationSteps, row => row.step);
        Order(ref data.constellationCycles, row => row.cycle);
        Order(ref data.constellationStepEntries, row => row.entryId);
        Order(ref data.guildBuffLevels, row => row.level);
        Order(ref data.guildDungeons, row => row.dungeonId);
        Order(ref data.heroAdvanceQuests, row => row.advanceQuestId);
        Order(ref data.abyssTowerFloors, row => row.floor);
        Order(ref data.secretChamberFloors, row => row.floor);
        Order(ref data.tradeShipSteps, row => row.stepId);
        Order(ref data.tournamentArenaTrialResurrections, row => row.resurrectionCount);
        Order(ref data.tournamentArenaFinalResurrections, row => row.resurrectionCount);
        Order(ref data.fieldOfHonorRankingRewards, row => row.minRank);
        Order(ref data.arenaOpenSchedules, row => row.openTime);
        Order(ref data.tournamentArenaTrialOpenSchedules, row => row.openTime);
        Order(ref data.dararTombOpenSchedules, row => row.openTime);
        Order(ref data.bossAnnihilationOpenSchedules, row => row.openTime);
        Order(ref data.tradeShipOpenSchedules, row => row.openTime);
        Order(ref data.redevevMineEventSchedules, row => row.startTime);
        Order(ref data.continentBossMonsterSpawnSchedules, row => row.spawnTime);
        Order(ref data.essenceExchangeRounds, row => row.round);
        Order(ref data.deduzPassEventLevels, row => row.level);
        Order(ref data.newServerEventRewardEntries, row => row.day);
        Order(ref data.day30Rewards, row => row.day);
        Order(ref data.day30DiaRewards, row => row.day);
        Order(ref data.dailyChargeEntries, row => row.chargeDia);
        Order(ref data.continuationChargeEntries, row => row.dayCount);
        Order(ref data.accumulateChargeEntries, row => row.chargeDia);
        Order(ref data.accumulateConsumeEntries, row => row.consumeDia);
        Order(ref data.levelUpPackageEventEntries, row => row.entryId);
        Order(ref data.levelUpPackageEvent2Entries, row => row.entryId);
        Order(ref data.levelUpPackageEvent3Entries, row => row.entryId);
        Order(ref data.levelUpMasterEventEntries, row => row.entryId);
        Order(ref data.dungeonKingEventEntries, row => row.entryId);
        Order(ref data.vipPointEventEntries, row => row.entryId);
        Order(ref data.bossSlayerEventRankings, row => row.ranking);
        Order(ref data.chargeMasterEventRankings, row => row.ranking);
        Order(ref data.consumeMasterEventRankings, row => row.ranking);
        Order(ref data.superCashbackEventRankings, row => row.ranking);
        Order(ref data.pickEventRankings, row => row.ranking);
        Order(ref data.pickEventRankingRewards, row => row.rewardNo);
        Order(ref data.pickEventPointRewards, row => row.targetPoint);
        Order(ref data.limitedPickEventRewards, row => row.rewardNo);
        Order(ref data.dailyBenefitProductRewards, row => row.day);
    }

    /// <summary>All titles, levels, sets and the like tell what they give in one order, so that the player can compare them.</summary>
    void PutGainsInOrder()
    {
        Order(ref data.traditionBuffs, row => row.attrId);
        Order(ref data.heroAchieveBuffs, row => row.attrId);
        Order(ref data.achieveTrophyBuffs, row => row.attrId);
        Order(ref data.fameBuffs, row => row.attrId);
        Order(ref data.fameTrophyBuffs, row => row.attrId);
        Order(ref data.vipLevelBuffs, row => row.attrId);
        Order(ref data.mainChapterBuffs, row => row.attrId);
        Order(ref data.monsterBookContinentBuffs, row => row.attrId);
        Order(ref data.equippedGearEnchantSetBuffs, row => row.attrId);
        Order(ref data.equippedGearGradeSetBuffs, row => row.attrId);
        Order(ref data.mountBreathEnchantSetBuffs, row => row.attrId);
        Order(ref data.costumeLevelAttrs, row => row.attrId);
        Order(ref data.costumeCollectionBuffs, row => row.attrId);
        Order(ref data.petCollectionBuffs, row => row.attrId);
        Order(ref data.moneyBuffAttrs, row => row.attrId);
        Order(ref data.npcBuffAttrs, row => row.attrId);
    }

    internal static void Order<TRow, TNumber>(ref TRow[] rows, Func<TRow, TNumber> number) => rows = [.. rows.OrderBy(number)];
}
