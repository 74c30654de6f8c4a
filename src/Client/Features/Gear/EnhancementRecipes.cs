namespace Zererizoz.Client;

// What improving gear costs. Rates are of 10000; diamonds are the tradeable ones.

public partial class GearEnchantRecipe(WPDGearEnchantRecipe row) : IRecord
{
    public int EnchantLevel { get; } = row.enchantLevel; // the level that it leads to
    public int Gold { get; } = row.gold;
    public int OrichalcumId { get; } = row.orichalcumId;
    public int OrichalcumCount { get; } = row.orichalcumCount;
    public int SuccessRate { get; } = row.successRate;
    public int Material1ItemId { get; } = row.material1ItemId;
    public int Material1ItemCount { get; } = row.material1ItemCount;
    public int Material2ItemId { get; } = row.material2ItemId;
    public int Material2ItemCount { get; } = row.material2ItemCount;
    public int ProtectionScrollCount { get; } = row.protectionScrollCount;
    int IRecord.Id => EnchantLevel;
}

public partial class GearAttrEnchantRecipe(WPDGearAttrEnchantRecipe row) : IRecord
{
    public int AttrEnchantLevel { get; } = row.attrEnchantLevel; // the level that it leads to
    public int Gold { get; } = row.gold;
    public int MaterialItemCount { get; } = row.materialItemCount; // of the gear type's own material
    int IRecord.Id => AttrEnchantLevel;
}

public partial class GearElementalEnchantRecipe(WPDGearElementalEnchantRecipe row)
{
    public int ElementalLevel { get; } = row.elementalLevel;
    public int Gold { get; } = row.gold;
    public int CardCount { get; } = row.cardCount;
    public int SuccessRate { get; } = row.successRate;
}

public partial class GearElementalChangeRecipe(WPDGearElementalChangeRecipe row) : IRecord
{
    public int ElementalLevel { get; } = row.elementalLevel; // the gear's level now
    public int Dia { get; } = row.dia;
    int IRecord.Id => ElementalLevel;
}

public partial class GearElementalLevelInheritRecipe(WPDGearElementalLevelInheritRecipe row)
{
    public int ElementalLevel { get; } = row.elementalLevel;
    public int Gold { get; } = row.gold;
}

public partial class GearEnchantLevelInheritRecipe(WPDGearEnchantLevelInheritRecipe row) : IRecord
{
    public int EnchantLevel { get; } = row.enchantLevel; // enchant or awakening level of the gear that gives it
    public int Gold { get; } = row.gold;
    public int GoldRate { get; } = row.goldRate;
    public int UnOwnDia { get; } = row.unOwnDia;
    int IRecord.Id => EnchantLevel;
}

public partial class GearAttrEnchantLevelInheritRecipe(WPDGearAttrEnchantLevelInheritRecipe row) : IRecord
{
    public int AttrEnchantLevel { get; } = row.attrEnchantLevel;
    public int Gold { get; } = row.gold;
    public int GoldRate { get; } = row.goldRate;
    public int UnOwnDia { get; } = row.unOwnDia;
    int IRecord.Id => AttrEnchantLevel;
}

public partial class GearRuneEnchantRecipe(WPDGearRuneEnchantRecipe row)
{
    public int Tier { get; } = row.tier;
    public int Grade { get; } = row.grade;
    public int Gold { get; } = row.gold;
    public int MaterialItemCount { get; } = row.materialItemCount;
}

public partial class GearComposeRecipe(WPDGearComposeRecipe row) : IRecord
{
    public int Tier { get; } = row.tier; // the tier that it leads to
    public int MagicPowder { get; } = row.magicPowder;
    int IRecord.Id => Tier;
}

public partial class GearTranscendRecipe(WPDGearTranscendRecipe row) : IRecord
{
    public int Grade { get; } = row.grade; // the grade that it leads to
    public int Gold { get; } = row.gold;
    public int ShineOrichalcumId { get; } = row.shineOrichalcumId;
    public int ShineOrichalcumCount { get; } = row.shineOrichalcumCount;
    public int JewelId { get; } = row.jewelId;
    public int JewelCount { get; } = row.jewelCount;
    public int SuccessRate { get; } = row.successRate;
    int IRecord.Id => Grade;
}

/// <summary>One for all ultimate gear.</summary>
public partial class GearUltimateNormalEnchantRecipe(WPDUltimateNormalEnchantRecipe row)
{
    public int RequiredGold { get; } = row.requiredGold;
    public int Material1ItemId { get; } = row.material1ItemId;
    public int Material1ItemCount { get; } = row.material1ItemCount;
    public int Material2ItemId { get; } = row.material2ItemId;
    public int Material2ItemCount { get; } = row.material2ItemCount;
    public int SubMaterialItemType { get; } = row.subMaterialItemType; // of items that may help
}
