/*
 * Fills the config's tables for buffs, gear enchanting, sky dungeons, costumes, events and
 * collections from the rows in data. LoadBuffEnhancementAndCostumeTables runs the other loaders in
 * turn; they make lists with Build or hang rows under the parent object whose key they carry.
 * Parents have to exist before their children, so ContinentList and GearList must be filled before
 * this step starts. Costumes take a path of their own, since HasTexts can turn a row away.
 */
namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadBuffEnhancementAndCostumeTables()
    {
        config.FullMoonBuffList = Build(data.fullMoonBuffs, row => new FullMoonBuff(row));
        LoadEssenceExchange();
        LoadAttributeAndRuneEnchanting();
        LoadSkyDungeons();
        LoadCostumes();
        config.DeadTipLowLevelEntryList = Build(data.deadTipLowLevelEntries, row => new DeadTipLowLevelEntry(row));
        config.DeadTipHighLevelEntryList = Build(data.deadTipHighLevelEntries, row => new DeadTipHighLevelEntry(row));
        config.HeroLevelDeadTipHighLevelEntryList =
            Build(data.heroLevelDeadTipHighLevelEntries, row => new HeroLevelDeadTipHighLevelEntry(row));
        config.PickAvailableCostumeList = Build(data.pickCostumeAvailableProducts, row => new PickAvailableCostume(row));
        config.EventList = Build(data.eventLists, row => new Event(row));
        // Orders the finished list by SortNo, so that readers don't depend on the order of the
        // rows.
        config.EventList.Sort(entry => entry.SortNo);
        LoadUltimateGear();
        // What follows is skipped for the viewer. A table that the viewer needs must be loaded
        // above this line.
        if (isForViewer) return;
        LoadCollections();
        config.CostumeProductMasterList = Build(data.costumeProductMasters, row => new CostumeProductMaster(row));
        config.CostumeProductList = Build(data.costumeProducts, row => new CostumeProduct(row));
    }

    void LoadEssenceExchange()
    {
        // Rounds go in first, because both calls below search them as parents.
        Attach(
            data.essenceExchangeRounds, row => row.continentId, config.ContinentList,
            (continent, row) => continent.EssenceExchangeRoundList.Add(new(row)));
        // A lazy query over the continents: it's walked when an Attach below enumerates it, and
        // yields the same round objects that the continents hold.
        var rounds = config.ContinentList.SelectMany(continent => continent.EssenceExchangeRoundList);
        // A round is found by its continent and number together. A row with continentId 2 and
        // round 3 goes to round 3 of continent 2, even if continent 1 has a round 3 as well.
        Attach(
            data.essenceExchangeRoundEntries, row => (row.continentId, row.round), rounds, round => (round.ContinentId, round.Round),
            (round, row) => round.EssenceExchangeRoundEntryList.Add(new(row)));
        Attach(
            data.essenceExchangeRoundRewardEntries, row => (row.continentId, row.round), rounds, round => (round.ContinentId, round.Round),
            (round, row) => round.EssenceExchangeRoundRewardEntryList.Add(new(row.entryNo, row.itemId, row.count, row.owned)));
    }

    void LoadAttributeAndRuneEnchanting()
    {
        // GearList isn't built here; an earlier step must have filled it, as a row is added to the
        // gear with its gearId.
        AttachKnown(
            data.gearAttrEnchantLevelAttrs, row => row.gearId, config.GearList,
            (gear, row) => gear.GearAttrEnchantLevelAttrList.Add(new(row)));
        config.GearAttrEnchantRecipeList = Build(data.gearAttrEnchantRecipes, row => new GearAttrEnchantRecipe(row));
        config.GearRuneList = Build(data.gearRunes, row => new GearRune(row));
        config.GearRuneEnchantSettingList = Build(data.gearRuneEnchantSettings, row => new GearRuneEnchantSetting(row));
        config.GearRuneEnchantRecipeList = Build(data.gearRuneEnchantRecipes, row => new GearRuneEnchantRecipe(row));
        config.GearTypeRuneList = Build(data.gearTypeRunes, row => new GearTypeRune(row));
        config.PetEquippedSlotExtendRecipeList = Build(data.petEquippedSlotExtendRecipes, row => new PetEquippedSlotExtendRecipe(row));
        config.PatternList = Build(data.patterns, row => new Pattern(row));
        config.GearAttrEnchantLevelInheritRecipeList =
            Build(data.gearAttrEnchantLevelInheritRecipes, row => new GearAttrEnchantLevelInheritRecipe(row));
    }

    void LoadSkyDungeons()
    {
        config.SkyDungeonList = Build(data.skyDungeons, row => new SkyDungeon(row));
        // Rewards and obstacles are added to the dungeon objects built just above. Building
        // SkyDungeonList again after this would lose them.
        AttachKnown(
            data.skyDungeonAvailableRewards, row => row.dungeonId, config.SkyDungeonList,
            (dungeon, row) => dungeon.SkyDungeonAvailableRewardList.Add(new(row.rewardNo, row.itemId)));
        AttachKnown(
            data.skyDungeonObstacles, row => row.dungeonId, config.SkyDungeonList,
            (dungeon, row) => dungeon.SkyDungeonObstacleList.Add(new(row)));
        config.SkyDungeonClearGradeList = Build(data.skyDungeonClearGrades, row => new SkyDungeonClearGrade(row));
    }

    void LoadCostumes()
    {
        // The local and the config share one list, so what is added below is in the config at
        // once. It starts empty, so a repeated load keeps nothing of the previous one.
        var types = config.CostumeTypeList = [];
        ForEach(data.costumeTypes, row =>
        {
            // Only the name is checked for a type, while a costume below needs its description as
            // well.
            if (HasTexts("costumeTypes", row.nameKey)) types.Add(new(row));
        }, "data.costumeTypes");
        var costumes = config.CostumeList = [];
        ForEach(data.costumes, row =>
        {
            if (HasTexts("costumes", row.nameKey, row.descriptionKey)) costumes.Add(new(row));
        }, "data.costumes");

        // Levels of a costume that HasTexts turned away have no parent in this list. The levels
        // must be in place before the attributes, which look for their level among them.
        AttachKnown(data.costumeLevels, row => row.costumeId, costumes, (costume, row) => costume.CostumeLevelList.Add(new(row)));
        // Level numbers can repeat between costumes, so the key is the pair: costumeId 7 with
        // level 2 leads to level 2 of costume 7 alone. The value is narrowed to float on the way
        // in.
        AttachKnown(
            data.costumeLevelAttrs, row => (row.costumeId, row.level),
            costumes.SelectMany(costume => costume.CostumeLevelList), level => (level.CostumeId, level.Level),
            (level, row) => level.CostumeLevelAttrList.Add(new(row.attrId, (float)row.value)));
    }

    /// <summary>A costume without texts is left out, so that it can't keep everybody from playing.</summary>
    bool HasTexts(string source, string nameKey, params string[] otherKeys)
    {
        // The viewer skips the lookup. Otherwise nameKey and all otherKeys must be in Dic; with no
        // otherKeys, All is true for the empty array and nameKey alone decides.
        if (isForViewer || (config.Dic.ContainsKey(nameKey) && otherKeys.All(config.Dic.ContainsKey))) return true;
        Log.Error($"gameData.{source}[i].nameKey : {nameKey}");
        return false;
    }

    void LoadUltimateGear()
    {
        config.GearUltimateAttrList = Build(data.gearUltimateAttrs, row => new GearUltimateAttr(row));
        config.UltimateAwakeLevelList = Build(data.ultimateAwakeLevels, row => new UltimateAwakeLevel(row));
        config.UltimateAwakeLevelAttrList = Build(data.ultimateAwakeLevelAttrs, row => new UltimateAwakeLevelAttr(row));
        config.HeroAdvanceQuestList = Build(data.heroAdvanceQuests, row => new HeroAdvanceQuest(row));
        config.UltimateGemExtractRecipeList = Build(data.ultimateGemExtractRecipes, row => new UltimateGemExtractRecipe(row));
        config.UltimateGemCreateRecipeList = Build(data.ultimateGemCreateRecipes, row => new UltimateGemCreateRecipe(row));
        config.UltimateGemEnchantRecipeList = Build(data.ultimateGemEnchantRecipes, row => new UltimateGemEnchantRecipe(row));
        config.UltimateEnchantRecipeList = Build(data.ultimateEnchantRecipes, row => new UltimateEnchantRecipe(row));
        config.UltimateEnchantResultList = Build(data.ultimateEnchantResults, row => new UltimateEnchantResult(row));
        config.UltimateGearComposeRecipeList = Build(data.ultimateGearComposeRecipes, row => new UltimateGearComposeRecipe(row));
        config.UltimateAwakeRecipeList = Build(data.ultimateAwakeRecipes, row => new UltimateAwakeRecipe(row));
        // Works on the complete list with UltimateAwakeningLevel as its key, so it has to come
        // after Build.
        SortForPlay(config.UltimateAwakeRecipeList, recipe => recipe.UltimateAwakeningLevel);
    }

    void LoadCollections()
    {
        // Entries and buffs aren't hung under their collection here; the lists stay side by side.
        config.CostumeCollectionList = Build(data.costumeCollections, row => new CostumeCollection(row));
        config.CostumeCollectionEntryList = Build(data.costumeCollectionEntries, row => new CostumeCollectionEntry(row));
        config.CostumeCollectionBuffList = Build(data.costumeCollectionBuffs, row => new CostumeCollectionBuff(row));
        config.CostumeSeriesList = Build(data.costumeSeriess, row => new CostumeSeries(row));
        config.PetCollectionList = Build(data.petCollections, row => new PetCollection(row));
        config.PetCollectionEntryList = Build(data.petCollectionEntries, row => new PetCollectionEntry(row));
        config.PetCollectionBuffList = Build(data.petCollectionBuffs, row => new PetCollectionBuff(row));
    }
}
