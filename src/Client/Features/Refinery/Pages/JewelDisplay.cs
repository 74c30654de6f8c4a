namespace Zererizoz.Client;

/// <summary>Makes jewels of their shards, and shining orichalcum of orichalcum and moonstones. Neither can fail.</summary>
public sealed partial class JewelDisplay : ItemListDisplay
{
    PopupRefineryControl Hub => (PopupRefineryControl)Page.Hub;

    protected override IEnumerable<MadeItem> Offered =>
    [
        .. Config.RecipeList.Where(recipe => recipe.RecipeType == Recipe.Jewel).DistinctBy(jewel => jewel.ItemId).Select(jewel =>
            new MadeItem(jewel.ItemId, new(jewel.RequiredGold, PieceOf(jewel)), () => Hub.SendCreateJewelEvent.Raise(jewel.ItemId, UseOwned))),
        .. Config.RecipeList.OfType<ShineOrichalcumRecipe>().Take(1).Select(metal =>
            new MadeItem(metal.ItemId, new(metal.RequiredGold, PieceOf(metal), new(metal.MoonstoneId, metal.MoonstoneCount)),
                () => Hub.SendCreateShiningOrichalcumEvent.Raise(UseOwned))),
    ];

    static EnchantResource PieceOf(Recipe recipe) => new(recipe.PieceId, recipe.Count);

    protected override ShortageItem? ShortageOf(int itemId) => itemId switch
    {
        > Items.JewelShard and <= Items.JewelShard + 4 => ShortageItem.JewelPiece,
        Items.Moonstone => ShortageItem.MoonStone,
        _ => base.ShortageOf(itemId),
    };
}
