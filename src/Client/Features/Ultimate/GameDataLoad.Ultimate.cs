namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadAwakening()
    {
        config.UltimateAwakeLevelList = Build(data.ultimateAwakeLevels, row => new UltimateAwakeLevel(row));
        config.UltimateAwakeLevelAttrList = Build(data.ultimateAwakeLevelAttrs, row => new UltimateAwakeLevelAttr(row));
    }

    void LoadUltimateRecipes()
    {
        config.UltimateGemExtractRecipeList = Build(data.ultimateGemExtractRecipes, row => new UltimateGemExtractRecipe(row));
        config.UltimateGemCreateRecipeList = Build(data.ultimateGemCreateRecipes, row => new UltimateGemCreateRecipe(row));
        config.UltimateGemEnchantRecipeList = Build(data.ultimateGemEnchantRecipes, row => new UltimateGemEnchantRecipe(row));
        config.UltimateEnchantRecipeList = Build(data.ultimateEnchantRecipes, row => new UltimateEnchantRecipe(row));
        config.UltimateEnchantResultList = Build(data.ultimateEnchantResults, row => new UltimateEnchantResult(row));
        config.UltimateGearComposeRecipeList = Build(data.ultimateGearComposeRecipes, row => new UltimateGearComposeRecipe(row));
        config.UltimateAwakeRecipeList = Build(data.ultimateAwakeRecipes, row => new UltimateAwakeRecipe(row));
    }
}
