namespace Zererizoz.Client;

/// <summary>Everyday goods for gold. Its first tab is the sale, and the others are the store's categories in their order.</summary>
public sealed partial class PopupVarietyShopControl : ShopControl
{
    string shownBanner;

    public override Store Store => Config.StoreList[GameUI.VarietyShop];
    protected override int SalePage => 0;

    public void Init()
    {
        var categories = Store.StoreCategoryList;
        tabs.Label(Enumerable.Repeat("", categories.Count + 1));
        NameSaleTab();
        foreach (var (index, category) in categories.Index()) NameTab(index + 1, category);
        int first = categories.FindIndex(category => category.CategoryId == Store.DefaultCategoryId);
        ShowOrFirst(first < 0 ? -1 : first + 1, lastResort: SalePage);
    }

    protected override StoreCategory ShelfOf(int page) => page > 0 ? Store.StoreCategoryList[page - 1] : null;

    protected override string TimeLeft(TimeSpan left) => SayClock("A21_TXT_003", left);

    protected override void Close() => Ui.CloseVarietyMarketPopup();

    /// <summary>What can't be fetched from an address may be the name of a sprite.</summary>
    protected override void ShowBanner(string picture)
    {
        if (picture == shownBanner) return;
        (shownBanner, banner.Sprite) = (picture, Config.LoadBundleAsset<Sprite>(Bundle, PlainBanner));
        if (!Uri.TryCreate(picture, UriKind.Absolute, out var address) || address.IsFile) Show(Config.LoadBundleAsset<Sprite>(Bundle, picture));
        else Run(GameUI.LoadPicture(picture, Show));

        void Show(Sprite sprite)
        {
            if (sprite != null && picture == shownBanner) banner.Sprite = sprite;
        }
    }

    protected override void EndSale()
    {
        InfoCard.Over(Object).Close();
        tabs[SalePage].Object.Active = Sale != null;
        ShowOrFirst(SalePage, lastResort: SalePage);
    }

    // --- Called by name only ---

    /// <param name="tab">a tab; -1 for none.</param>
    public void InitToggle(int tab)
    {
        if (HasTab(tab)) tabs.Show(tab);
    }
}
