namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadGear()
    {
        config.GearTypeList = Build(data.gearTypes, row => new GearType(row));
        config.GearAttrList = Build(data.gearAttrs, row => isForViewer ? new GearAttr(row) { UltimateNormalEnchantMaxValue = 0 } : new(row));
        config.GearOptionAttrList = Build(data.gearOptionAttrs, row => new GearOptionAttr(row));
        config.GearTierList = Build(data.gearTiers, row => new GearTier(row));
        config.GearList = Build(data.gears, row => new Gear(row));
        config.GradeList = Build(data.grades, row => new Grade(row));
        config.ElementalList = Build(data.elementals, row => new Elemental(row));
    }

    void LoadMakingRecipes()
    {
        config.GearDisassembleResultList = Build(data.gearDisassembleResults, row => new GearDisassembleResult(row));
        config.RecipeList =
        [
            .. Build(data.runeRecipes, row => new Recipe(row)),
            .. Build(data.jewelRecipes, row => new Recipe(row)),
            .. Build(data.shineOrichalcumRecipes, row => new ShineOrichalcumRecipe(row)),
        ];
    }

    void LoadGearRecipes()
    {
        config.GearEnchantRecipeList = Build(data.gearEnchantRecipes, row => new GearEnchantRecipe(row));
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

    void LoadGearLevels()
    {
        config.GearEnchantLevelAttrList = Build(data.gearEnchantLevelAttrs, row => new GearEnchantLevelAttr(row));
        config.GearElementalLevelList = Build(data.gearElementalLevels, row => new GearElementalLevel(row));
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

    void LoadMarbleRecipe() => config.MarbleRecipe = new(data.marbleRecipe);

    void LoadDisassembling()
    {
        Attach(
            data.gearGradeDisassembleResults, row => row.gearId, config.GearList,
            (gear, row) => gear.GearGradeDisassembleResultList.Add(new(row)));
    }

    void LoadGearGrades()
    {
        Attach(data.gearGrades, row => row.gearId, config.GearList, (gear, row) => gear.GearGradeList.Add(new(row)));
        Attach(
            data.gearSkillDegreeSteps, row => (row.gearId, row.grade),
            config.GearList.SelectMany(gear => gear.GearGradeList), grade => (grade.GearId, grade.Grade),
            (grade, row) => grade.GearSkillDegreeStepList.Add(new(row)));
    }

    void LoadElementsAndRunes()
    {
        AttachKnown(
            data.gearAttrEnchantLevelAttrs, row => row.gearId, config.GearList,
            (gear, row) => gear.GearAttrEnchantLevelAttrList.Add(new(row)));
        config.GearAttrEnchantRecipeList = Build(data.gearAttrEnchantRecipes, row => new GearAttrEnchantRecipe(row));
        config.GearRuneList = Build(data.gearRunes, row => new GearRune(row));
        config.GearRuneEnchantSettingList = Build(data.gearRuneEnchantSettings, row => new GearRuneEnchantSetting(row));
        config.GearRuneEnchantRecipeList = Build(data.gearRuneEnchantRecipes, row => new GearRuneEnchantRecipe(row));
        config.GearTypeRuneList = Build(data.gearTypeRunes, row => new GearTypeRune(row));
    }

    void LoadElementInheriting()
    {
        config.GearAttrEnchantLevelInheritRecipeList =
            Build(data.gearAttrEnchantLevelInheritRecipes, row => new GearAttrEnchantLevelInheritRecipe(row));
    }

    void LoadUltimateAttributes() => config.GearUltimateAttrList = Build(data.gearUltimateAttrs, row => new GearUltimateAttr(row));
}
