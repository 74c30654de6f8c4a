/*
 * Holds the game data for awakening, enchanting and composing ultimate gear and for its gems. Each
 * object copies its WPD row once, when it is constructed, and can't be changed afterwards through
 * the members declared here. Classes that implement IRecord name the one column that serves as
 * their Id. The others carry a combination of columns, such as gear, level and attribute, and have
 * no Id, so a reader has to match on those columns.
 */
namespace Zererizoz.Client;

// Ultimate gear awakes level by level. Rates are of 10000.

/// <summary>How much of its base attributes a gear gains on top at an awakening level.</summary>
public partial class UltimateAwakeLevel(WPDUltimateAwakeLevel row)
{
    public int GearId { get; } = row.gearId;
    public int AwakeLevel { get; } = row.awakeLevel;
    /// <summary>
    /// With 500 here, a gear gains 5 percent on top: a base attribute of 200 gets 10 more.
    /// </summary>
    public int WeightingFactor { get; } = row.weightingFactor; // of 10000
}

/// <summary>An attribute that a gear can have at an awakening level.</summary>
public partial class UltimateAwakeLevelAttr(WPDUltimateAwakeLevelAttr row)
{
    public int GearId { get; } = row.gearId;
    public int AwakeLevel { get; } = row.awakeLevel;
    public int Type { get; } = row.type; // 4 by enchanting, 5 by a gem
    public int AttrId { get; } = row.attrId;
    public int AttrMaxValue { get; } = row.attrMaxValue;
}

/// <summary>What reaching an awakening level costs.</summary>
public partial class UltimateAwakeRecipe(WPDUltimateAwakeRecipe row) : IRecord
{
    /// <summary>
    /// The level to be reached, not the one the gear has: going from 3 to 4 is paid for by the row
    /// of level 4.
    /// </summary>
    public int UltimateAwakeningLevel { get; } = row.ultimateAwakeningLevel;
    public int RequiredGold { get; } = row.requiredGold;
    public int BaseMaterialItemId { get; } = row.baseMaterialItemId;
    public int BaseMaterialItemCount { get; } = row.baseMaterialItemCount;
    public int SubMaterial1ItemId { get; } = row.subMaterial1ItemId;
    public int SubMaterial1ItemCount { get; } = row.subMaterial1ItemCount;
    public int SubMaterial2ItemId { get; } = row.subMaterial2ItemId;
    public int SubMaterial2ItemCount { get; } = row.subMaterial2ItemCount;
    public int SubMaterial3ItemId { get; } = row.subMaterial3ItemId;
    public int SubMaterial3ItemCount { get; } = row.subMaterial3ItemCount;
    public int RateIncrease1ItemId { get; } = row.rateIncrease1ItemId;
    public int RateIncrease2ItemId { get; } = row.rateIncrease2ItemId;
    /// <summary>
    /// The row's field is spelt this way, and the name has to match the row type, so changing it
    /// here alone won't compile.
    /// </summary>
    public int RateIncrease3ItemId { get; } = row.rateIncreaes3ItemId;
    /// <summary>
    /// Of 10000, so 2500 is one chance in four.
    /// </summary>
    public int SuccessRate { get; } = row.successRate;
    /// <summary>
    /// Implemented explicitly, so the Id is visible only through IRecord; code that holds the
    /// recipe itself reads the level by its own name.
    /// </summary>
    int IRecord.Id => UltimateAwakeningLevel;
}

/// <summary>What enchanting costs at an awakening level.</summary>
public partial class UltimateEnchantRecipe(WPDUltimateEnchantRecipe row) : IRecord
{
    public int UltimateAwakeningLevel { get; } = row.ultimateAwakeningLevel;
    public int Gold { get; } = row.gold; // either this
    public int UnOwnDia { get; } = row.unOwnDia; // or that
    public int MaterialItemId { get; } = row.materialItemId;
    public int MaterialItemCount { get; } = row.materialItemCount;
    int IRecord.Id => UltimateAwakeningLevel;
}

public partial class UltimateEnchantResult(WPDUltimateEnchantResult row)
{
    public int UltimateAwakeningLevel { get; } = row.ultimateAwakeningLevel;
    public int GearId { get; } = row.gearId;
    public int AttrId { get; } = row.attrId;
    public int IncreaseRate { get; } = row.increaseRate;
}

/// <summary>What a gear of a tier adds to composing.</summary>
public partial class UltimateGearComposeRecipe(WPDUltimateGearComposeRecipe row) : IRecord
{
    public int Tier { get; } = row.tier;
    /// <summary>
    /// Of 10000, so 300 stands for 3 percent.
    /// </summary>
    public int SuccessRate { get; } = row.successRate;
    public int MagicPowder { get; } = row.magicPowder;
    public int Assist1ItemId { get; } = row.assist1ItemId;
    public int Assist2ItemId { get; } = row.assist2ItemId;
    public int Assist3ItemId { get; } = row.assist3ItemId;
    int IRecord.Id => Tier;
}

public partial class UltimateGemCreateRecipe(WPDUltimateGemCreateRecipe row) : IRecord
{
    /// <summary>
    /// The key is the gem that comes out, not the piece that goes in; a search by piece has to go
    /// through UltimateGemPieceId.
    /// </summary>
    public int ItemId { get; } = row.itemId; // the gem
    public int RequiredGold { get; } = row.requiredGold;
    public int UltimateGemPieceId { get; } = row.ultimateGemPieceId;
    public int RequiredCount { get; } = row.requiredCount;
    public int SuccessRate { get; } = row.successRate;
    int IRecord.Id => ItemId;
}

public partial class UltimateGemExtractRecipe(WPDUltimateGemExtractRecipe row) : IRecord
{
    /// <summary>
    /// Keyed by the gem as in the create recipe, but the direction is reversed: here the gem is
    /// given up and AcquiredCount pieces come back.
    /// </summary>
    public int ItemId { get; } = row.itemId; // the gem
    public int UltimateGemPieceId { get; } = row.ultimateGemPieceId;
    public int AcquiredCount { get; } = row.acquiredCount;
    int IRecord.Id => ItemId;
}

/// <summary>What setting a gem costs at an awakening level.</summary>
public partial class UltimateGemEnchantRecipe(WPDUltimateGemEnchantRecipe row)
{
    /// <summary>
    /// The level alone doesn't settle the cost, which also depends on AttrId. That is why this
    /// class has no Id, unlike UltimateEnchantRecipe.
    /// </summary>
    public int UltimateAwakeningLevel { get; } = row.ultimateAwakeningLevel;
    public int AttrId { get; } = row.attrId;
    public int Gold { get; } = row.gold;
    public int UnOwnDia { get; } = row.unOwnDia;
    public int MaterialItemId { get; } = row.materialItemId;
    public int MaterialItemCount { get; } = row.materialItemCount;
    public int RandomMinValue { get; } = row.randomMinValue;
    public int RandomMaxValue { get; } = row.randomMaxValue;
}
