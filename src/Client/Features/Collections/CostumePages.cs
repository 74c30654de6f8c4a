namespace Zererizoz.Client;

/// <summary>Costume tickets for diamonds. A tap buys, as does a double click, and the server says if it can't be.</summary>
public sealed partial class SpecialOfferPage : CollectionPage
{
    [Child("Background/ImageBanner")] Image banner;
    [Child("Background/Products")] Rows products;

    protected override void Wake()
    {
        if (Config.CostumeProductMasterList.FirstOrDefault() is { } offer) Config.SetImage(banner, offer.ImgFileName);
    }

    public override void Draw() => products.Show(Config.CostumeProductList, (SceneObject card, CostumeProduct product) =>
    {
        card.Need<ThingCell>("Cell").ShowItem(product.ItemId, product.Count, product.Owned);
        var ticket = Config.ItemList.Find(product.ItemId);
        card.Need<Text>("TextName").Content = ticket?.Name ?? "";
        card.Need("TextOwned").Active = ticket is { ItemType: ItemKind.CostumeTicket } && Costume.IsTypeOwned(ticket.Value1);
        card.Need<Text>("Button/Text").Content = $"{product.UnOwnDiaPrice:n0}";
        card.Need<Button>("Button").Does(() => Window.SendCostumeProductBuyEvent.Raise(product.MasterId, product.ProductId));
    });
}

/// <summary>All costumes of the hero's class, to try on.</summary>
public sealed partial class CostumeListPage : CollectionPage
{
    const int MostValues = 10;

    [Child("Stage/Model")] ModelView model;
    [Child("Costumes/Scroll View")] Rows costumes;
    [Child("ImageInfo/Scroll View")] Rows values;
    [Child("ImageInfo/TextDescription")] Text description;

    public override void Draw()
    {
        costumes.Show(Config.CostumeList.Where(costume => costume.IsForHero), (SceneObject row, Costume costume) =>
        {
            row.Need<ThingCell>("Cell").ShowCostume(costume.CostumeId);
            (row.Need<Text>("Label").Content, row.Need("TextOwned").Active) = (costume.Name, costume.IsOwned);
        }, ShowDetails);
        costumes.Choose(Math.Max(costumes.ChosenIndex, 0));
    }

    void ShowDetails(Costume costume)
    {
        model.ShowHero(HeroLook.Of(Hero) with { CostumeId = costume.CostumeId });
        var (first, next) = (costume.CostumeLevelList.Find(row => row.Level == 0), costume.CostumeLevelList.Find(row => row.Level == 1));
        values.Show((first?.CostumeLevelAttrList ?? []).Take(MostValues)
            .Select(attr => Gain.Of(attr.AttrId, attr.Value, next?.GetAttributeValue(attr.AttrId))));
        description.Content = costume.Description;
    }
}
