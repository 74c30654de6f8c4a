namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadHeroItemAndGearTables()
    {
        config.AttrList = Build(data.attrs, row => new Attr(row));
        config.ItemTypeList = Build(data.itemTypes, row => new ItemType(row));
        config.ItemList = BuildItems();
        LoadTraditionsAndLevels();
        config.DefaultCharacterList = Build(data.heros, row => new DefaultCharacter(row));
        Attach(data.faces, row => row.heroId, config.DefaultCharacterList, (hero, row) => hero.FaceList.Add(new(row)));

        config.GearTypeList = Build(data.gearTypes, row => new GearType(row));
        config.GearAttrList = Build(data.gearAttrs, row => isForViewer ? new GearAttr(row) { UltimateNormalEnchantMaxValue = 0 } : new(row));
        config.GearOptionAttrList = Build(data.gearOptionAttrs, row => new GearOptionAttr(row));
        config.GearTierList = Build(data.gearTiers, row => new GearTier(row));
        config.GearList = Build(data.gears, row => new Gear(row));
        config.GradeList = Build(data.grades, row => new Grade(row));
        config.ElementalList = Build(data.elementals, row => new Elemental(row));

        config.FameList = Build(data.fames, row => new Fame(row));
        Attach(data.fameBuffs, row => row.fameId, config.FameList, (fame, row) => fame.FameBuffList.Add(new FameBuff(row)));
        config.AchieveList = Build(data.heroAchieves, row => new Achieve(row));
        Attach(
            data.heroAchieveBuffs, row => (row.heroId, row.achieveId), config.AchieveList, title => (title.CharacterId, title.AchieveId),
            (title, row) => title.AchieveBuffList.Add(new AchieveBuff(row)));

        config.GearDisassembleResultList = Build(data.gearDisassembleResults, row => new GearDisassembleResult(row));
        config.RecipeList =
        [
            .. Build(data.runeRecipes, row => new Recipe(row)),
            .. Build(data.jewelRecipes, row => new Recipe(row)),
            .. Build(data.shineOrichalcumRecipes, row => new ShineOrichalcumRecipe(row)),
        ];
        config.HeroSkillList = Build(data.heroSkills, row => new HeroSkill(row));

        config.ContinentList = Build(data.continents, row => new Continent(row));
        Attach(data.regions, row => row.continentId, config.ContinentList, (continent, row) => continent.RegionList.Add(new(row)));
        Attach(data.portals, row => row.continentId, config.ContinentList, (continent, row) => continent.PortalList.Add(new(row)));
        Attach(data.npcs, row => row.continentId, config.ContinentList, (continent, row) => continent.NpcList.Add(new(row)));
        config.ChapterList = Build(data.mainChapters, row => new Chapter(row));
        Attach(data.mainChapterBuffs, row => row.chapterId, config.ChapterList, (chapter, row) => chapter.ChapterBuffList.Add(new(row)));
        config.MonsterList = Build(data.monsters, row => new Monster(row));

        LoadGearRecipes();
        Attach(
            data.continentMonsterPositions, row => row.continentId, config.ContinentList,
            (continent, row) => continent.ContinentMonsterList.Add(new(row)));
        config.InventorySlotExtendRecipeList = Build(data.inventorySlotExtendRecipes, row => new InventorySlotExtendRecipe(row));
        config.WarehouseSlotExtendRecipeList = Build(data.warehouseSlotExtendRecipes, row => new WarehouseSlotExtendRecipe(row));
        config.GearEnchantLevelAttrList = Build(data.gearEnchantLevelAttrs, row => new GearEnchantLevelAttr(row));
        config.GearElementalLevelList = Build(data.gearElementalLevels, row => new GearElementalLevel(row));
        config.AchieveMasterList = Build(data.achieveMasters, row => new AchieveMaster(row));
        Attach(
            data.monsterBookContinentBuffs, row => row.continentId, config.ContinentList,
            (continent, row) => continent.MonsterBookContinentBuffList.Add(new(row)));
        Attach(
            data.traditionBuffs, row => row.tradition, config.TraditionList,
            (tradition, row) => tradition.TraditionBuffList.Add(new(row)));
        AttachMonsterSkills();

        config.VIPLevelList = Build(data.vipLevels, row => new VIPLevel(row));
        Attach(
            data.vipLevelBuffs, row => row.vipLevel, config.VIPLevelList,
            (level, row) => level.VipLevelBuffList.Add(new VipLevelBuff(row)));
        Attach(data.vipLevelRewards, row => row.vipLevel, config.VIPLevelList, (level, row) => level.VipLevelRewardList.Add(new(row)));
        config.StatWeightingFactorList = Build(data.statWeightingFactors, row => new StatWeightingFactor(row));
        LoadGearSets();
    }

    /// <summary>An item without texts is left out, so that one new item can't keep everybody from playing.</summary>
    Table<Item> BuildItems()
    {
        var items = new Table<Item>();
        ForEach(data.items, row =>
        {
            if (isForViewer || (config.Dic.ContainsKey(row.nameKey) && config.Dic.ContainsKey(row.descriptionKey)))
            {
                items.Add(new Item(row));
                return;
            }
            Log.Error($"gameData.items[i].itemId : {row.itemId}");
            Log.Error($"gameData.items[i].nameKey : {row.nameKey}");
        }, "data.items");
        return items;
    }

    void LoadTraditionsAndLevels()
    {
        // What a tradition grants and costs stands in each of its levels, too.
        var traditions = new WPDTradition[data.traditions.Length];
        config.TraditionList = Build(data.traditions, row => new Tradition(traditions[row.tradition] = row));
        config.CharacterLevelList = Build(data.heroLevels, row => new CharacterLevel(row, traditions[row.tradition]));
    }

    void LoadGearRecipes()
    {
        config.GearEnchantRecipeList = Build(data.gearEnchantRecipes, row => new GearEnchantRecipe(row));
        SortForPlay(config.GearEnchantRecipeList, recipe => recipe.EnchantLevel);
        config.GearEnchantLevelInheritRecipeList =
            Build(data.gearEnchantLevelInheritRecipes, row => new GearEnchantLevelInheritRecipe(row));
        config.GearElementalEnchantRecipeList = Build(data.gearElementalEnchantRecipes, row => new GearElementalEnchantRecipe(row));
        config.GearElementalChangeRecipeList = Build(data.gearElementalChangeRecipes, row => new GearElementalChangeRecipe(row));
        config.GearElementalLevelInheritRecipeList =
            Build(data.gearElementalLevelInheritRecipes, row => new GearElementalLevelInheritRecipe(row));
        config.GearComposeRecipeList = Build(data.gearComposeRecipes, row => new GearComposeRecipe(row));
        config.GearTranscendRecipeList = Build(data.gearTranscendRecipes, row => new GearTranscendRecipe(row));
        if (isForViewer) return;
        config.GearUltimateNormalEnchantRecipe = new(data.ultimateNormalEnchantRecipe);
        config.GearUltimateNormalEnchantResultList =
            Build(data.ultimateNormalEnchantResults, row => new GearUltimateNormalEnchantResult(row));
        config.UltimateGearComposeProtectionRecipeList =
            Build(data.ultimateGearComposeProtectionRecipe, row => new UltimateGearComposeProtectionRecipe(row));
    }

    /// <summary>Each kind of monster gets a copy of its own, since a skill keeps its cooldown.</summary>
    void AttachMonsterSkills()
    {
        var monsters = config.MonsterList.ToLookup(monster => monster.MonsterSkillId);
        ForEach(data.monsterSkills, row =>
        {
            foreach (var monster in monsters[row.monsterSkillId]) monster.MonsterSkillList.Add(new(row));
        }, "data.monsterSkills");
    }

    void LoadGearSets()
    {
        config.EquippedGearEnchantSetList = Build(data.equippedGearEnchantSets, row => new EquippedGearEnchantSet(row));
        SortForPlay(config.EquippedGearEnchantSetList, set => -set.SetId);
        Attach(
            data.equippedGearEnchantSetBuffs, row => row.setId, config.EquippedGearEnchantSetList,
            (set, row) => set.EquippedGearEnchantSetBuffList.Add(new(row)));

        config.EquippedGearGradeSetList = Build(data.equippedGearGradeSets, row => new EquippedGearGradeSet(row));
        SortForPlay(config.EquippedGearGradeSetList, set => -set.SetId);
        Attach(
            data.equippedGearGradeSetBuffs, row => row.setId, config.EquippedGearGradeSetList,
            (set, row) => set.EquippedGearGradeSetBuffList.Add(new(row)));
    }
}
