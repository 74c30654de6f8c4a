namespace Zererizoz.Client;

/// <summary>Goods for diamonds, and diamonds for money. A category's page has the category's number; the pages from 7 are the shop's own.</summary>
public sealed partial class PopupLuxuryShopControl : ShopControl
{
    public const int FreeDiamonds = 4, BuyBack = 5, Posters = 7, Charge = 8, Packages = 10;

    [Child("PopupBackground/Purses")] SceneObject purses;
    [Child("Popup")] SceneObject dialogs;

    /// <summary>Where the player returns to when the things to buy back can't be had.</summary>
    int previousPage = Charge;

    public override Store Store => Config.StoreList[GameUI.LuxuryShop];
    protected override int SalePage => 9;

    static bool OffersFreeDiamonds => Config.IsSwitchedOn("offerwallVirtualCurrencyYn");

    static bool HasNewPackage => Config.PremiumPackageCategoryList?.SelectMany(category => category.PremiumPackageProductList)
        .Any(package => ServerNow < package.StartTime.AddDays(Config.GameConfig.PremiumPackageNewDisplayDay)) ?? false;

    public bool IsFilled => tabs.Current >= 0;

    /// <summary>All that the shop sells has come. That may happen again while it is open.</summary>
    public void Init()
    {
        bool isFirst = !IsFilled;
        PosterPage.DropEnded();
        if (isFirst) MakePages();
        ShowOrFirst(isFirst ? Store.DefaultCategoryId : -1, lastResort: Charge);
    }

    void MakePages()
    {
        tabs.Label(Enumerable.Repeat("", Packages + 1));
        foreach (var tab in tabs.Object.Children) tab.Active = false;
        NameTab(Posters, Say("A33_TXT_011"), Pictures.Common("menu_horn"), Config.StoreBannersList is { Count: > 0 });
        NameTab(Charge, Say("A21_BTN_096"), Money.Dia.Icon());
        NameTab(Packages, Say("SHOPLIST_NAME_0023"), Pictures.Common("menu_gift"));
        NameSaleTab();
        foreach (var category in Store.StoreCategoryList.Where(category => category.CategoryId is > 0 and < Posters))
        {
            if (category.CategoryId == FreeDiamonds)
                NameTab(FreeDiamonds, category.Name, Pictures.Common("menu_fortune"), OffersFreeDiamonds && Config.MayOfferAds);
            else if (category.CategoryId == BuyBack) NameTab(BuyBack, category.Name, Pictures.Common("menu_trade"));
            else if (ShopMoney.Of(category.PaymentMoneyType) == Money.OwnDia)
                NameTab(category.CategoryId, category.Name, Money.OwnDia.Icon(), category.ProductList.Count > 0);
            else NameTab(category.CategoryId, category);
        }
        tabs.SetNotice(Packages, HasNewPackage);

        tabs.Page<FreeDiamondsPage>(FreeDiamonds, Bundle, "DisplayFreeDia", made: page => page.Begin());
        tabs.Page<BuyBackPage>(BuyBack, Bundle, "LuxuryShopProductDisplayBuyBack", made: page => page.Begin(Object), shown: page => page.Ask(1));
        tabs.Page<PosterPage>(Posters, Bundle, "PurchaseEventBanner", made: page => page.Begin());
        tabs.Page<ChargePage>(Charge, Bundle, "DisplayChargeDia", made: page => page.Begin(dialogs), shown: page => page.Fill());
        tabs.Page<PackagePage>(Packages, Bundle, "DisplayPremiumPackage", made: page => page.Begin(dialogs), shown: page => page.FillCategories());
    }

    protected override void AskAnew()
    {
        base.AskAnew();
        Requests.SendPremiumPackageProductList(refreshesShop: true);
    }

    /// <summary>Whoever is led to a sale that has ended reads so.</summary>
    public void DisplayMenuPage(int num)
    {
        if (HasTab(num) || num == SalePage) tabs.Show(num);
    }

    protected override StoreCategory ShelfOf(int page) =>
        page is FreeDiamonds or BuyBack or >= Posters ? null : Store.StoreCategoryList.Find(static category => category.CategoryId, page);

    protected override void ShowPage(int page)
    {
        base.ShowPage(page);
        var asked = (ShelfOf(page)?.PaymentMoneyType ?? (page == SalePage ? Sale?.PaymentMoneyType : null)) is { } type ? ShopMoney.Of(type) : Money.Dia;
        foreach (var purse in purses.Children)
        {
            var money = Enum.Parse<Money>(purse.Name);
            purse.Active = money is Money.Dia or Money.OwnDia || money == asked || page == BuyBack || (page == Packages && money != Money.MagicPowder);
        }
        if (page != BuyBack) previousPage = page;
    }

    protected override void ShowBanner(string picture) => Config.SetImage(banner, picture);
    protected override string TimeLeft(TimeSpan left) => Say("A21_TXT_090", left.Days, left.Hours, left.Minutes);
    protected override void Close() => Ui.CloseLuxuryMarketPopup();

    // --- News for the pages. One that is hidden is filled when it is shown ---

    public void UpdateBuyBackProductList(BuybackProductListResponseBody response, int returnCode)
    {
        if (tabs.Current != BuyBack) return;
        if (returnCode == 0) tabs.Made<BuyBackPage>().Fill(response);
        else tabs.Show(previousPage);
    }

    public void UpdateBuyBackProductBuy(string name, int count)
    {
        Ui.Tell("A21_TXT_030", name, count);
        tabs.TellShown<BuyBackPage>(page => page.AskAgain());
    }

    public void InitChargeDisplay() => tabs.TellShown<ChargePage>(page => page.Fill());

    public void InitPremiumPackageDisplay()
    {
        if (IsFilled) tabs.SetNotice(Packages, HasNewPackage);
        tabs.TellShown<PackagePage>(page => page.FillCategories());
    }

    public void UpdatePremiumPackageDisplay() => tabs.TellShown<PackagePage>(page => page.UpdateAfterPurchase());
}
