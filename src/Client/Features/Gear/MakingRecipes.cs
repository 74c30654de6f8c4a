/*
 * Holds the cost of making things, copied once from rows of the game data into get-only
 * properties. Recipe is the common shape of one item, its gold and one material; its public
 * constructors map the differently named columns of the rune and jewel tables onto it.
 * ShineOrichalcumRecipe adds a second material, while MarbleRecipe stands apart, with two
 * materials and a success rate but no item id.
 */
namespace Zererizoz.Client;

/// <summary>What making a rune, a jewel or a shining orichalcum costs.</summary>
public partial class Recipe
{
    /// <summary>
    /// Passed on by the constructors below, so that RecipeType tells which table a recipe came
    /// from.
    /// </summary>
    public const int Rune = 2, Jewel = 3, ShineOrichalcum = 4;

    public Recipe(WPDRuneRecipe row) : this(Rune, row.itemId, row.requiredGold, row.runePieceId, row.count) { }
    public Recipe(WPDJewelRecipe row) : this(Jewel, row.itemId, row.requiredGold, row.jewelPieceId, row.count) { }

    protected Recipe(int recipeType, int itemId, int requiredGold, int pieceId, int count)
    {
        RecipeType = recipeType;
        ItemId = itemId;
        RequiredGold = requiredGold;
        PieceId = pieceId;
        Count = count;
    }

    public int RecipeType { get; }
    public int ItemId { get; } // what is made
    public int RequiredGold { get; }
    public int PieceId { get; } // the material
    public int Count { get; }
}

public partial class ShineOrichalcumRecipe(WPDShineOrichalcumRecipe row)
    : Recipe(ShineOrichalcum, row.itemId, row.requiredGold, row.orichalcumId, row.orichalcumCount)
{
    public int MoonstoneId { get; } = row.moonstoneId;
    public int MoonstoneCount { get; } = row.moonstoneCount;
}

public partial class MarbleRecipe(WPDMarbleRecipe row)
{
    public int RequiredGold { get; } = row.requiredGold;
    public int MarblePieceId { get; } = row.marblePieceId;
    public int MarblePieceCount { get; } = row.marblePieceCount;
    public int QuestionPieceId { get; } = row.questionPieceId;
    public int QuestionPieceCount { get; } = row.questionPieceCount;
    public int SuccessRate { get; } = row.successRate; // of 10000
}
