namespace Zererizoz.Client;

/// <summary>Makes a gem of pieces of its kind.</summary>
public sealed partial class GemCreateDisplay : ItemMakingDisplay
{
    [Child("SlotTopCenter")] WorkSlot slot;
    [Child("ImageMidBg/TextDescription")] SceneObject description;
    [Child("ImageMidBg/Resource")] SceneObject resources;
    [Child("ImageMidBg/Resource/SlotCenter")] ResourceSlot pieces;
    [Child("MakingList/Slots")] Rows gems;

    /// <summary>Null while no gem is chosen.</summary>
    UltimateGemCreateRecipe recipe;

    static EnchantResource PiecesOf(UltimateGemCreateRecipe gem) => new(gem.UltimateGemPieceId, gem.RequiredCount);

    public override void InitDisplay()
    {
        recipe = null;
        gems.Choose(-1);
        base.InitDisplay();
    }

    protected override void Draw()
    {
        gems.Show(Config.UltimateGemCreateRecipeList.DistinctBy(gem => gem.ItemId).OrderBy(gem => gem.ItemId),
            (AdjuvantRow row, UltimateGemCreateRecipe gem) =>
                row.Fill(Config.ItemList.Get(gem.ItemId), $"{PiecesOf(gem).ItemName}  {ResourceSlot.CountText("A05_TXT_184", PiecesOf(gem))}"),
            chosen: gem =>
            {
                recipe = recipe == gem ? null : gem;
                if (recipe == null) gems.Choose(-1);
                Draw();
            });
        (description.Active, resources.Active) = (recipe == null, recipe != null);
        ShowTerms(new(Money.TotalGold, recipe?.RequiredGold ?? 0), recipe == null ? "" : Say("A05_TXT_006", recipe.SuccessRate / 100.0));
        if (recipe == null) slot.ShowEmpty(isAwaited: true);
        else
        {
            slot.ShowItem(recipe.ItemId);
            pieces.Show(PiecesOf(recipe), "A05_TXT_184");
        }
    }

    protected override void Apply()
    {
        if (recipe is not { ItemId: var gemId }) Toast("A05_TXT_187");
        else Make(gemId, new(recipe.RequiredGold, PiecesOf(recipe)), () => ((PopupUltimateRefineryControl)Page.Hub).SendCreateGemEvent.Raise(gemId, UseOwned));
    }
}
