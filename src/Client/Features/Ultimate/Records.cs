namespace Zererizoz.Client;

public partial class UltimateAwakeLevel;
public partial class UltimateAwakeLevelAttr;
public partial class UltimateAwakeRecipe;
public partial class UltimateEnchantRecipe;
public partial class UltimateEnchantResult;
public partial class UltimateGearComposeRecipe;
public partial class UltimateGemCreateRecipe;
public partial class UltimateGemEnchantRecipe;
public partial class UltimateGemExtractRecipe;
