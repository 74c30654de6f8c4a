namespace Zererizoz.Protocol;

/// <summary>What an awakening level adds to an ultimate gear.</summary>
public sealed partial class WPDUltimateAwakeLevel : WPDPacketData
{
    public int gearId;
    public int awakeLevel;
    public int weightingFactor; // of 10000: the share of the gear's base option value that the level adds
}

/// <summary>How far an attribute of an ultimate gear can grow at an awakening level.</summary>
public sealed partial class WPDUltimateAwakeLevelAttr : WPDPacketData
{
    public int gearId;
    public int awakeLevel;
    public int type;
    public int attrId;
    public int attrMaxValue;
}

public sealed partial class WPDUltimateAwakeRecipe : WPDPacketData
{
    public int ultimateAwakeningLevel;
    public int requiredGold;
    public int baseMaterialItemId;
    public int baseMaterialItemCount;
    public int subMaterial1ItemId;
    public int subMaterial1ItemCount;
    public int subMaterial2ItemId;
    public int subMaterial2ItemCount;
    public int subMaterial3ItemId;
    public int subMaterial3ItemCount;
    public int rateIncrease1ItemId;
    public int rateIncrease2ItemId;
    public int rateIncreaes3ItemId;
    public int successRate; // of 10000
}

public sealed partial class WPDUltimateEnchantRecipe : WPDPacketData
{
    public int ultimateAwakeningLevel;
    public int gold;
    public int unOwnDia;
    public int materialItemId;
    public int materialItemCount;
}

/// <summary>How much an ultimate enchant raises an attribute.</summary>
public sealed partial class WPDUltimateEnchantResult : WPDPacketData
{
    public int ultimateAwakeningLevel;
    public int gearId;
    public int attrId;
    public int increaseRate;
}

/// <summary>The one recipe of its kind.</summary>
public sealed partial class WPDUltimateNormalEnchantRecipe : WPDPacketData
{
    public int requiredGold;
    public int material1ItemId;
    public int material1ItemCount;
    public int material2ItemId;
    public int material2ItemCount;
    public int subMaterialItemType;
}

/// <summary>What a material gear gives to an attribute.</summary>
public sealed partial class WPDUltimateNormalEnchantResult : WPDPacketData
{
    public int materialGearId;
    public int type;
    public int attrId;
    public float value; // four bytes
}

public sealed partial class WPDUltimateGearComposeRecipe : WPDPacketData
{
    public int tier;
    public int successRate; // of 10000
    public int magicPowder;
    public int assist1ItemId;
    public int assist2ItemId;
    public int assist3ItemId;
}

/// <summary>What protects the gears of a risky composition.</summary>
public sealed partial class WPDUltimateGearComposeProtectionRecipe : WPDPacketData
{
    public int failRate; // of 10000; needed from here on
    public int protectionItemId;
    public int protectionItemCount;
}

public sealed partial class WPDUltimateGemCreateRecipe : WPDPacketData
{
    public int itemId; // the gem made
    public int requiredGold;
    public int ultimateGemPieceId;
    public int requiredCount;
    public int successRate; // of 10000
}

/// <summary>The pieces that come out of a gem.</summary>
public sealed partial class WPDUltimateGemExtractRecipe : WPDPacketData
{
    public int itemId;
    public int ultimateGemPieceId;
    public int acquiredCount;
}

public sealed partial class WPDUltimateGemEnchantRecipe : WPDPacketData
{
    public int ultimateAwakeningLevel;
    public int attrId;
    public int gold;
    public int unOwnDia;
    public int materialItemId;
    public int materialItemCount;
    public int randomMinValue;
    public int randomMaxValue;
}
