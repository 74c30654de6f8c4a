namespace Zererizoz.Protocol;

public sealed partial class WPDGearEnchantRecipe : WPDPacketData
{
    public int enchantLevel;
    public int gold;
    public int orichalcumId; // all materials are items
    public int orichalcumCount;
    public int material1ItemId;
    public int material1ItemCount;
    public int material2ItemId;
    public int material2ItemCount;
    public int protectionScrollCount;
    public int successRate; // of 10000
}

/// <summary>The price of handing a level on to another gear.</summary>
public sealed partial class WPDGearEnchantLevelInheritRecipe : WPDPacketData
{
    public int enchantLevel;
    public int gold;
    public int goldRate; // of 10000
    public int unOwnDia;
}

public sealed partial class WPDGearAttrEnchantRecipe : WPDPacketData
{
    public int attrEnchantLevel;
    public int gold;
    public int materialItemCount;
}

/// <summary>The price of handing a level on to another gear.</summary>
public sealed partial class WPDGearAttrEnchantLevelInheritRecipe : WPDPacketData
{
    public int attrEnchantLevel;
    public int gold;
    public int goldRate;
    public int unOwnDia;
}

public sealed partial class WPDGearElementalEnchantRecipe : WPDPacketData
{
    public int elementalLevel;
    public int gold;
    public int cardCount;
    public int successRate;
}

/// <summary>The price of another element for a gear.</summary>
public sealed partial class WPDGearElementalChangeRecipe : WPDPacketData
{
    public int elementalLevel;
    public int dia;
}

/// <summary>The price of handing a level on to another gear.</summary>
public sealed partial class WPDGearElementalLevelInheritRecipe : WPDPacketData
{
    public int elementalLevel;
    public int gold;
}

public sealed partial class WPDGearComposeRecipe : WPDPacketData
{
    public int tier;
    public int magicPowder;
}

public sealed partial class WPDGearTranscendRecipe : WPDPacketData
{
    public int grade;
    public int gold;
    public int shineOrichalcumId; // an item, as is the jewel
    public int shineOrichalcumCount;
    public int jewelId;
    public int jewelCount;
    public int successRate; // of 10000
}

public sealed partial class WPDGearRuneEnchantRecipe : WPDPacketData
{
    public int tier;
    public int grade;
    public int gold;
    public int materialItemCount;
}

/// <summary>How far a rune can grow on a gear.</summary>
public sealed partial class WPDGearRuneEnchantSetting : WPDPacketData
{
    public int gearId;
    public int grade;
    public int runeId;
    public double maxValue;
}
