namespace Zererizoz.Client;

/// <summary>Makes a gem of pieces of its kind.</summary>
public sealed partial class GemCreateDisplay : ItemListDisplay
{
    PopupUltimateRefineryControl Hub => (PopupUltimateRefineryControl)Page.Hub;

    protected override IEnumerable<MadeItem> Offered =>
        from gem in Config.UltimateGemCreateRecipeList.DistinctBy(gem => gem.ItemId)
        orderby gem.ItemId
        select new MadeItem(gem.ItemId, new(gem.RequiredGold, new EnchantResource(gem.UltimateGemPieceId, gem.RequiredCount)),
            () => Hub.SendCreateGemEvent.Raise(gem.ItemId, UseOwned), gem.SuccessRate);
}
