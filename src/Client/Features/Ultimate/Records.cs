namespace Zererizoz.Client;

public partial class GearUltimateAttr;
public partial class GearUltimateNormalEnchantRecipe;
public partial class GearUltimateNormalEnchantResult;
public partial class UltimateAwakeLevel;
public partial class UltimateAwakeLevelAttr;
public partial class UltimateAwakeRecipe;
public partial class UltimateEnchantRecipe;
public partial class UltimateEnchantResult;
public partial class UltimateGearComposeProtectionRecipe;
public partial class UltimateGearComposeRecipe;
public partial class UltimateGemCreateRecipe;
public partial class UltimateGemEnchantRecipe;
public partial class UltimateGemExtractRecipe;
