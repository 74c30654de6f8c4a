namespace Zererizoz.Client;

/// <summary>The listings of others, page by page. Every change of a filter asks the server, which finds and sorts.</summary>
public sealed partial class MarketBrowsePage : Behaviour
{
    static readonly string[] Columns = ["TextName", "TextTier", "TextPrice", "TextPerPrice"];

    [Child("ImageCategoryBg/Category")] SceneObject categories;
    [Child("ImageCategoryBg/ButtonSearch")] Button openSearch;
    [Child("ImageCategoryBg/ButtonCancel")] Button cancelSearch;
    [Child("ImageCategoryBg/Search")] SceneObject searchBar;
    [Child("ImageCategoryBg/Search/InputField")] InputField word;
    [Child("ImageCategoryBg/Search/ButtonSearch")] Button runSearch;
    [Child("ImageTagBg")] SceneObject headers;
    [Child("Panel/ScrollView")] Rows cards;
    [Child("Wealth/ToggleGold")] Toggle forGold;
    [Child("Wealth/ToggleDia")] Toggle forDia;
    [Child("ImagePageBg/ButtonLeft")] Button back;
    [Child("ImagePageBg/ButtonRight")] Button forth;
    [Child("ImagePageBg/TextPage")] Text pageNumber;

    readonly MarketSearch search = new();
    Dropdown[] dropdowns;
    int lastPage = 1;

    PopupExchangeShopControl Window => Object.GetInParents<PopupExchangeShopControl>();

    protected override void Wake()
    {
        dropdowns = [.. search.CategoryIds.Select((_, index) => MakeDropdown(index))];
        foreach (var (column, name) in Columns.Index()) headers.Need<Button>(name).Does(() => Sort(column));
        openSearch.Does(() => ShowSearchBar(true));
        cancelSearch.Does(CancelSearch);
        runSearch.Does(RunSearch);
        word.Submitted.On(this, RunSearch);
        back.Does(() => Turn(-1, search.Page > 1, "A24_TXT_006"));
        forth.Does(() => Turn(1, search.Page < lastPage, "A24_TXT_007"));

        var only = PopupExchangeShopControl.OnlyWealth;
        (search.PaymentType, forGold.Object.Active, forDia.Object.Active) = ((int?)only ?? 0, only != WealthType.Dia, only != WealthType.Gold);
        forGold.Changed.On(this, _ => Filter(forGold, forDia));
        forDia.Changed.On(this, _ => Filter(forDia, forGold));
        ShowPageNumber();
    }

    public void SendSearchMarketProducts() => Window.SendSearchMarketProductsEvent.Raise(search);

    // --- Filters ---

    Dropdown MakeDropdown(int index)
    {
        var dropdown = categories.Need<Dropdown>($"Dropdown{index + 1}");
        var offered = Config.MarketCategoryList.Where(category => category.Depth == index + 1).ToList();
        dropdown.Offer([Say("A24_BTN_004"), .. offered.Select(category => category.Name)]);
        dropdown.Chosen.On(this, option =>
        {
            (search.CategoryIds[index], search.Page) = (option == 0 ? 0 : offered[option - 1].CategoryId, 1);
            SendSearchMarketProducts();
        });
        return dropdown;
    }

    /// <summary>One currency always stays on.</summary>
    void Filter(Toggle changed, Toggle other)
    {
        if (!other.Object.Active)
        {
            changed.SetSilently(true);
            return;
        }
        if (!changed.IsOn) other.SetSilently(true);
        search.PaymentType = forGold.IsOn == forDia.IsOn ? 0 : (int)(forDia.IsOn ? WealthType.Dia : WealthType.Gold);
        SendSearchMarketProducts();
    }

    void ShowSearchBar(bool isShown)
    {
        searchBar.Active = cancelSearch.Object.Active = isShown;
        dropdowns[0].Object.Active = dropdowns[1].Object.Active = openSearch.Object.Active = !isShown;
        if (isShown) word.Focus();
    }

    void RunSearch()
    {
        search.Word = word.Content;
        SendSearchMarketProducts();
    }

    /// <summary>Coming to the page forgets the word and the choices of the first and the third list.</summary>
    public void Enter()
    {
        if (search.CategoryIds[0] != 0 && search.CategoryIds[2] != 0) dropdowns[0].Choose(0);
        CancelSearch();
    }

    /// <summary>Forgets the word, and the first list's choice or else the third's.</summary>
    void CancelSearch()
    {
        (search.Word, word.Content) = (null, "");
        ShowSearchBar(false);
        if (search.CategoryIds[0] != 0) dropdowns[0].Choose(0);
        else if (search.CategoryIds[2] != 0) dropdowns[2].Choose(0);
        else SendSearchMarketProducts();
    }

    void Sort(int column)
    {
        bool isAscending = search.IsAscending[column] = !search.IsAscending[column];
        foreach (string name in Columns) headers.Need($"{name}/Arrow").Active = name == Columns[column];
        headers.Need($"{Columns[column]}/Arrow").LocalAngles = new(0, 0, isAscending ? 90 : -90);
        SendSearchMarketProducts();
    }

    // --- Pages ---

    void Turn(int by, bool isThere, string refusal)
    {
        if (!isThere)
        {
            Window.Toast(refusal);
            return;
        }
        search.Page += by;
        ShowPageNumber();
        SendSearchMarketProducts();
    }

    void ShowPageNumber() => pageNumber.Content = Say("A24_TXT_005", search.Page, Math.Max(lastPage, 1));

    public void Show(PDSearchMarketProductItem[] found, int total, int page)
    {
        (search.Page, lastPage) = (page, (total + MarketSearch.k_nRowsPerPage - 1) / MarketSearch.k_nRowsPerPage);
        ShowPageNumber();
        if (!IsActiveInTree) return; // coming back to the page searches anew
        cards.Show(found, (MarketProductView card, PDSearchMarketProductItem row) => Fill(card, row));
        cards.ScrollToTop();
    }

    void Fill(MarketProductView card, PDSearchMarketProductItem row)
    {
        var product = MarketProduct.Of(row);
        card.Show(product, () => Window.SendDetailMarketProduct(product));
        int? power = product.Gear is { Identified: true } ? row.battlePower : product.Pet != null ? row.petBattlePower : null;
        card.Object.Need<Text>("TextPower").Content = power == null ? "" : Say("A24_TXT_059", power);
        card.Object.Need<Text>("TextTier").Content = $"{product.Gear?.Tier ?? 1}";
        card.Object.Need<Text>("TextEach").Content = product.Each(row.unitPrice);
    }
}
