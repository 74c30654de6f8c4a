namespace Zererizoz.Client;

/// <summary>The daily exchange and the one for magic powder. A category's page is its number less one.</summary>
public sealed partial class PopupDailyExchangeShopControl : Behaviour
{
    const int Daily = 0, Powder = 1;

    [Child("PopupBackground/ImageTitle/Text")] Text title;
    [Child("PopupBackground/Toggles")] Tabs tabs;

    /// <summary>The days that the counts of the two exchanges belong to; null until they have come.</summary>
    DateTime? dailyDate, powderDate;

    public void InitDisplay()
    {
        var store = Config.StoreList.Find(StoreNo.Exchange);
        title.Content = store.Name;
        tabs.Label(store.StoreCategoryList.OrderBy(category => category.CategoryId).Select(category => category.Name));
        tabs.Page<DailyExchangePage>(Daily, "gui_shop", "DailyExchange_Display0", shown: page => page.Fill(knowsCounts: dailyDate != null));
        tabs.Page<GoodsExchangePage>(Powder, "gui_shop", "DailyExchange_Display1",
            made: page => page.Begin(Config.MagicPowderExchangeProductList, Requests.SendMagicPowderExchangeProductBuy), shown: page => page.Fill());
        tabs.Show(store.DefaultCategoryId - 1 == Powder ? Powder : Daily);
    }

    public void DisplayMenuPage(int num) => tabs.Show(num);

    /// <summary>Goes to a tab of the page for magic powder, which is shown.</summary>
    public void ChangeToggle(int index) => tabs.Made<GoodsExchangePage>().ShowTab(index);

    public void UpdateDailyExchangeProductBuyList(DateTime date) => Take(date, ref dailyDate);
    public void UpdateMagicPowderList(DateTime date) => Take(date, ref powderDate);
    public void UpdateDailyExchangeProductBuy(int productId, DateTime date) => Count(Config.DailyExchangeProductList, productId, date, ref dailyDate);
    public void UpdateMagicPowderExchangeProductBuy(int productId, DateTime date) =>
        Count(Config.MagicPowderExchangeProductList, productId, date, ref powderDate);

    /// <summary>The first exchange of a new day is its only one so far.</summary>
    void Count(IEnumerable<ExchangeProduct> products, int productId, DateTime date, ref DateTime? known)
    {
        if (known != null && date.Date != known.Value.Date) ExchangeProduct.Recount(products, (productId, 1));
        Take(date, ref known);
    }

    void Take(DateTime date, ref DateTime? known)
    {
        known = date;
        tabs.Show(tabs.Current);
    }
}

/// <summary>The player chooses which money he gives, and exchanges it.</summary>
public sealed partial class DailyExchangePage : Behaviour
{
    [Child("ImageBackground/ImageExchangeMenu")] Rows products;
    [Child("TextEvent")] Text hint;
    [Child("ButtonChange")] Button exchange;

    public void Fill(bool knowsCounts)
    {
        hint.Content = Say("A21_TXT_033", "x2");
        products.Show(Config.DailyExchangeProductList, (DailyExchangeTile tile, DailyExchangeProduct product) => tile.Fill(product, knowsCounts),
            chosen: product => exchange.Does(() => Exchange(product)));
        products.Choose(Math.Max(products.ChosenIndex, 0));
    }

    static void Exchange(DailyExchangeProduct product)
    {
        var source = ExchangeSource.Of(product);
        if (source != null && source.Money.Balance() < product.SourceMoneyAmount) Ui.Tell("A21_TXT_037", Say(source.NameKey));
        else if (source != null && product.LeftToday == 0) Ui.Tell("A21_TXT_038");
        else Requests.SendDailyExchangeProductBuy(product.ProductId);
    }
}

/// <summary>The money that a daily exchange takes.</summary>
sealed record ExchangeSource(Money Money, string NameKey, string TitleKey)
{
    /// <returns>null for a kind that the game doesn't know.</returns>
    public static ExchangeSource Of(DailyExchangeProduct product) => product.SourceMoneyType switch
    {
        ExchangePayment.Dia => new(Money.Dia, "A26_NAME_006", "A21_BTN_052"),
        ExchangePayment.OwnDia => new(Money.OwnDia, "A26_NAME_005", "A21_BTN_053"),
        ExchangePayment.OwnGold => new(Money.OwnGold, "A26_NAME_002", "A21_BTN_054"),
        _ => null,
    };
}

public sealed partial class DailyExchangeTile : Behaviour
{
    [Child("TextTitle")] Text title;
    [Child("ImageSource")] Image picture;
    [Child("Price")] PriceTag price;
    [Child("Yields")] Rows yields;
    [Child("TextPossible")] Text left;

    readonly record struct Yield(string NameKey, string Icon, int? Amount);

    public void Fill(DailyExchangeProduct product, bool knowsCounts)
    {
        var (source, target) = (ExchangeSource.Of(product), product.Target);
        title.Object.Active = picture.Object.Active = price.Object.Active = source != null;
        left.Content = Say("A21_TXT_032", knowsCounts && source != null ? product.LeftToday : "-");
        if (source != null)
        {
            (title.Content, picture.Sprite) = (Say(source.TitleKey), source.Money.Icon());
            price.Show(source.Money, product.SourceMoneyAmount);
        }
        Yield[] all =
        [
            new("A21_TXT_067", "ico_exp_01", target?.Exp), new("A21_TXT_068", Money.OwnGold.IconName(), target?.OwnGold),
            new("A21_TXT_069", Money.StarEssence.IconName(), target?.StarEssense), new("A21_TXT_076", Money.Heart.IconName(), target?.Heart),
        ];
        yields.Show(all.Where(gain => gain.Amount > 0), (SceneObject row, Yield gain) =>
        {
            row.Need<Image>("Icon").Sprite = Pictures.Common(gain.Icon);
            (row.Need<Text>("TextName").Content, row.Need<Text>("Text").Content) = (Say(gain.NameKey), $"{gain.Amount:n0}");
        });
    }
}

/// <summary>Gear and items for magic powder or for the points of draws, on tabs.</summary>
public sealed partial class GoodsExchangePage : Behaviour
{
    [Child("ImageTopToggles")] Tabs tabs;
    [Child("ImageItems/Scroll View")] Rows rows;

    IEnumerable<GoodsExchangeProduct> products;
    Action<int> send;

    /// <param name="exchange">asks the server for the product of that id.</param>
    public void Begin(IEnumerable<GoodsExchangeProduct> all, Action<int> exchange)
    {
        (products, send) = (all, exchange);
        tabs.Changed.On(this, _ =>
        {
            Fill();
            rows.ScrollToTop();
        });
        ShowTab(0);
    }

    public void ShowTab(int tab) => tabs.Show(tab);

    public void Fill() => rows.Show(products.Where(product => product.Division == tabs.Current + 1),
        (GoodsExchangeRow row, GoodsExchangeProduct product) => row.Fill(product, () => Exchange(product)));

    void Exchange(GoodsExchangeProduct product)
    {
        if (product.LeftToday == 0) Ui.Tell("A21_TXT_056");
        else if (Ui.HasRoomFor(product.IsGear ? new() { Gears = 1 } : new() { Items = [product.ItemId] })) send(product.ProductId);
    }
}

public sealed partial class GoodsExchangeRow : Behaviour
{
    [Child("Cell")] ThingCell cell;
    [Child("TextName")] Text goodsName;
    [Child("Price")] PriceTag price;
    [Child("TextPossible")] Text left;
    [Child("ButtonGetItem")] Button get;
    [Child("ButtonGetItem/Icon")] SceneObject padlock;

    public void Fill(GoodsExchangeProduct product, Action pressed)
    {
        if (product.IsGear) cell.Show(new HeroGear { GearId = product.GearId, Owned = true });
        else cell.ShowItem(product.ItemId, product.ItemCount, isBound: true, CardOptions.OfPrize);
        (goodsName.Content, left.Content) = (product.Name, Say("A21_TXT_055", product.LeftToday));
        (get.IsInteractable, padlock.Active) = (product.Cost.IsAffordable, !product.Cost.IsAffordable);
        price.Show(product.Cost);
        get.Does(pressed);
    }
}
