namespace Zererizoz.Client;

/// <summary>Offers one of the packages, by chance.</summary>
public sealed partial class PopupPackageControl : Behaviour
{
    public readonly Signal OpenPackageItems = new();

    [Child("PopupBackground/Offer")] OfferView offer;
    [Child("PopupBackground/ButtonMore")] Button more;

    protected override void Wake() => more.Does(OpenPackageItems.Raise);

    public void DisplayPackage(List<PackageProduct> list)
    {
        var package = list[App.Chance.Next(list.Count)];
        Object.Active = true;
        offer.Show(package, () =>
        {
            Ui.OnClosePackagePopup();
            Ui.SendPurchaseProductBegin(package.ProductId, package.InAppProductId, ProductKind.Package);
        });
    }
}

public sealed partial class PopupFlashSalePackageControl : Behaviour
{
    [Child("PopupBackground/Offer")] OfferView offer;
    [Child("PopupBackground/TextTime")] Countdown time;

    static FlashProduct Sale => Config.FlashProduct;

    protected override void Wake() => UpdateFlashSalePackage();

    public void UpdateFlashSalePackage()
    {
        if (Sale == null) return;
        offer.Show(Sale.ImageFileName, Say(Sale.NameKey), $"{Say(Sale.ContentKey)}\n\n{Say("A44_TXT_003")}",
            Sale.FlashProductItemList.Select(item => (item.ItemId, item.Count, item.Owned)),
            Say("A44_TXT_001", Config.FlashProductBuyCount, Sale.BuyLimitCount));
        var usual = Sale.OriginalPriceList.Find(price => (price.ProductId, price.StoreType) == (Sale.ProductId, Config.GetStoreType()));
        offer.Sell(Config.InAppProductList.Find(Sale.InAppProductId)?.PriceString, usual?.Price, !Sale.IsSoldOut, BuyFlashSalePackage);
        time.Format = left => $"{Say("A44_TXT_002")} {EventStep.TimeLeft(left)}";
        time.Follow(() => Sale.RemainingTime - Clock.RealNow);
    }

    static void BuyFlashSalePackage()
    {
        if (!Sale.IsRunning) Ui.Tell("A44_TXT_008");
        else Ui.SendPurchaseProductBegin(Sale.ProductId, Sale.InAppProductId, ProductKind.Flash);
    }

    public void ResponsePurchaseFlashSalePackage()
    {
        Ui.Tell("A44_TXT_007");
        if (Sale.IsSoldOut) Ui.OnCloseFlashSalePackagePopup();
        else UpdateFlashSalePackage();
    }

    // --- Called by name only ---

    public static void OnPlaySound(string sound) => Ui.PlaySound(sound);
}

/// <summary>Fetches the hero's number for a promotion, to be copied or redeemed.</summary>
public sealed partial class PopupEventCouponControl : Behaviour
{
    [Child("PopupBackground/PanelEventList/Promotions")] Rows promotions;
    [Child("PopupBackground/PanelCouponNumber/CouponNumber/Text")] Text number;
    [Child("PopupBackground/PanelCouponNumber/CopyButton")] Button copy;
    [Child("PopupBackground/PanelCouponNumber/UseButton")] Button use;

    protected override void Wake()
    {
        promotions.Show(Config.PromotionList, (SceneObject row, Promotion promotion) => row.Need<Text>("Text").Content = Say(promotion.NameKey),
            chosen: promotion => Ui.SendCouponInfo(promotion.PromotionId));
        copy.Does(() => Ui.CopyCoupon(number.Content));
        use.Does(SendUseCoupon);
    }

    /// <param name="couponId">null if the promotion has no coupon for the hero.</param>
    public void ResponseCouponInfo(string couponId)
    {
        number.Content = couponId ?? "";
        if (couponId == null) Ui.Alert(Say("A43_TXT_010"), Say("A27_BTN_076"), null);
    }

    void SendUseCoupon()
    {
        if (string.IsNullOrEmpty(number.Content)) Ui.Tell("A43_TXT_010");
        else Requests.Coupon(number.Content);
    }
}

/// <summary>The vote on who wins today's team battlefield.</summary>
public sealed partial class PopupSelectWinnerTeamControl : Behaviour
{
    [Child("PopupBackground/Button1")] Button first;
    [Child("PopupBackground/Button2")] Button second;
    [Child("PopupBackground/SelectTeam")] Text choice;

    protected override void Wake()
    {
        first.Does(() => Requests.SendTeamBattlefieldEventVote(2));
        second.Does(() => Requests.SendTeamBattlefieldEventVote(1));
    }

    public void ResponseTeamBattlefieldEventVote(int teamId)
    {
        first.Object.Active = second.Object.Active = false;
        choice.Content = Say(teamId == 1 ? "A43_TXT_004" : "A43_TXT_005");
    }
}
