namespace Zererizoz.Client;

/// <summary>The premium packages, by their categories.</summary>
public sealed partial class PackagePage : Behaviour
{
    [Child("Categories")] Tabs categories;
    [Child("ImageItems/Scroll View")] Rows packages;

    readonly WindowPart<PackageDialog> confirmation = new("gui_shop", "PanelConfirmBuyPackage");
    SceneObject dialogs;

    static List<PremiumPackageCategory> All => Config.PremiumPackageCategoryList ?? [];

    public void Begin(SceneObject placeOfDialogs)
    {
        dialogs = placeOfDialogs;
        categories.Changed.On(this, _ => FillPackages());
    }

    /// <summary>A category without packages has no tab. The chosen one stays chosen while it has.</summary>
    public void FillCategories()
    {
        categories.Label(All.Select(category => Say(category.NameKey)));
        foreach (var (index, category) in All.Index()) categories[index].Object.Active = HasPackages(category);
        categories.Show(HasPackages(All.ElementAtOrDefault(categories.Current)) ? categories.Current : All.FindIndex(HasPackages));
    }

    static bool HasPackages(PremiumPackageCategory category) => category?.PremiumPackageProductList.Count > 0;

    void FillPackages() => packages.Show(All.ElementAtOrDefault(categories.Current)?.PremiumPackageProductList ?? [],
        (PackageTile tile, PremiumPackageProduct package) => tile.Fill(package, () => confirmation.Show(dialogs).Ask(package)));

    public void UpdateAfterPurchase()
    {
        confirmation.Hide();
        FillPackages();
    }
}

public sealed partial class PackageTile : Behaviour
{
    [Child("TextName")] Text packageName;
    [Child("ImagePackage")] Image picture;
    [Child("TextVipPoint")] Text vipPoints;
    [Child("TextPeriod")] Text period;
    [Child("TextLimit")] Text limit;
    [Child("TextRefreshTime")] Countdown renewal;
    [Child("ButtonBuy")] Button buy;
    [Child("ButtonBuy/Icon")] Image money;
    [Child("ButtonBuy/TextPrice")] Text price;

    public void Fill(PremiumPackageProduct package, Action pressed)
    {
        (packageName.Content, picture.Sprite) = (Say(package.NameKey), Config.LoadBundleAsset<Sprite>("gui_shop", package.ImageName));
        vipPoints.Content = package.ProvisionVipPoint > 0 ? Say("A21_TXT_120", package.ProvisionVipPoint) : "";
        period.Content = package.IsEvent ? Say("A21_TXT_119", $"{package.StartTime:yyyy-MM-dd}", $"{package.EndTime:yyyy-MM-dd}") : "";
        string limitKey = (PackagePeriod)package.Type switch
        {
            PackagePeriod.Day => "A21_TXT_116", PackagePeriod.Week => "A21_TXT_117",
            PackagePeriod.Month => "A21_TXT_118", _ => null,
        };
        limit.Content = limitKey == null ? "" : Say(limitKey, package.BuyCount, package.BuyLimitCount);
        renewal.Format = left => Say(package.Buyable ? "A21_TXT_121" : "A21_TXT_122", left.Days, left.Hours, left.Minutes);
        renewal.Until(package.RenewsAfter(ServerNow));

        (money.Object.Active, money.Sprite, price.Content) = (package.Money != null, package.Money?.Icon(), package.PriceText);
        buy.IsInteractable = package.Buyable;
        buy.Does(pressed);
    }
}

/// <summary>Lists what a package holds. It stays open until the purchase has succeeded.</summary>
public sealed partial class PackageDialog : ClosableDialog
{
    [Child("PopupBackground/ImageBg/ImagePackage")] Image picture;
    [Child("PopupBackground/ImageBg/TextName")] Text packageName;
    [Child("PopupBackground/ImageBg/TextContent")] Text content;
    [Child("PopupBackground/ImageBg/TextNoMoney")] SceneObject noMoney;
    [Child("PopupBackground/ImageBg/Items")] Rows items;
    [Child("PopupBackground/Buttons/Button0")] Button buy;
    [Child("PopupBackground/Buttons/Button1")] Button cancel;

    public void Ask(PremiumPackageProduct package)
    {
        var stacks = package.PremiumPackageProductItemList;
        packageName.Content = $"{Say(package.NameKey)} · {package.PriceText} {package.Money?.Name()}";
        picture.Sprite = Config.LoadBundleAsset<Sprite>("gui_shop", package.ImageName);
        content.Content = string.Join('\n', stacks.Select(stack => Say("A44_TXT_004", Config.ItemList.Find(stack.ItemId)?.Name, stack.Count)));
        noMoney.Active = package.PurchaseType != PackagePayment.ForGameMoney;
        items.Show(stacks, (ThingCell cell, PackageProductItem stack) =>
        {
            cell.ShowItem(stack.ItemId, stack.Count, stack.Owned);
            cell.Tapped = () => Inspect(stack);
        });
        cancel.Does(Hide);
        buy.Does(() => Buy(package));
    }

    void Inspect(PackageProductItem stack)
    {
        if (Config.ItemList.Find(stack.ItemId) is { } item) InfoCard.Over(Object).Show(item, isBound: stack.Owned);
    }

    static void Buy(PremiumPackageProduct package)
    {
        Log.Info($"BuyPremiumPackage : {package.ProductId} ::: {package.Type}");
        if (package.PurchaseType == PackagePayment.ForGameMoney) Ui.SendPremiumPackageProductBuy(package.ProductId);
        else Ui.SendPurchaseProductBegin(package.ProductId, package.InAppProductId, ProductKind.PremiumPackage);
    }
}
