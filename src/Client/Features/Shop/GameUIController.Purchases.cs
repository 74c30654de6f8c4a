namespace Zererizoz.Client;

// A purchase for real money: the game server opens a log, the device's store takes the payment, and the server hears how it went.
public partial class GameUIController
{
    /// <summary>There is one at a time; null while there is none.</summary>
    Purchase purchase;

    /// <summary>What the tracker hears of: how often the last product or package was bought.</summary>
    int buyCount;

    public void SendPurchaseProductList() => SendGenericCommand(new PurchaseProductListCommandBody());

    public void ResponsePurchaseProductList(PurchaseProductListResponseBody response)
    {
        Config.PurchaseProductList = [.. response.purchaseProducts.OrderBy(row => row.sortNo).Select(row => new PurchaseProduct(row))];
        Ui.UpdatePurchaseProductList();
    }

    /// <summary>A window has waited in vain for what it sells.</summary>
    public void ShopListRefused(int returnCode) => Ui.ShopListRefused();

    // --- The beginning ---

    /// <param name="productType">one of <see cref="ProductKind"/>.</param>
    public void SendPurchaseProductBegin(int productId, int inAppProductId, int productType)
    {
        if (purchase != null) return;
        purchase = new(Hero.CharacterAccountId, productId, inAppProductId, productType);
        SendGenericCommand(new PurchaseProductBeginCommandBody { productId = productId, productType = productType, storeType = Config.GetStoreType() });
    }

    public void ReceivePurchaseProductBegin(int returnCode)
    {
        bool isPackage = purchase?.Kind == ProductKind.Package;
        purchase = null;
        if (isPackage) Ui.UpdatePurchaseProductBegin(returnCode);
    }

    public void ReceivePurchaseProductBegin(PurchaseProductBeginResponseBody body)
    {
        if (purchase == null) return;
        purchase.LogId = $"{body.logId}";
        Ui.BusySign.SetLoading(true, true);
        Config.LastestReturnValue = ReturnValue.None;
        Config.PurchaseProduct(purchase.InAppProductId, body.logId);
        Ui.Run(WaitPurchaseProduct());
    }

    // --- The store's answer ---

    static bool IsLinked => PeerEngine.Instance.State == GameState.Connected;

    IEnumerator<Wait> WaitPurchaseProduct()
    {
        yield return Wait.While(() => Config.LastestReturnValue is ReturnValue.None or ReturnValue.Error_InventoryIsFull);
        var answered = purchase;
        (answered.Outcome, answered.FailReason, Config.LastestReturnValue) = (Config.LastestReturnValue, Config.LastestErrorMessage, ReturnValue.None);
        // A new link takes no commands until the hero has entered.
        yield return Wait.While(() => IsLinked && Whereabouts.ByServer == PlayerLocation.None);
        purchase = null;
        Config.UnreportedPurchases.Add(answered);
        answered.WasHeldUp = !IsLinked;
        if (IsLinked) Report(answered);
        else Ui.Reconnection.ReconnectForPurchase();
    }

    /// <summary>The hero has entered. A purchase whose beginning a lost link took along is over; an unconfirmed outcome is told now.</summary>
    public void ResumePurchases()
    {
        if (purchase is { LogId: null }) purchase = null;
        foreach (var waiting in Config.UnreportedPurchases.FindAll(waiting => waiting.AccountHeroId == Hero.CharacterAccountId))
        {
            if (waiting is { Outcome: ReturnValue.Purchase_Complete, Reports: 0 }) Config.ReportLastPurchase(waiting.InAppProductId);
            Report(waiting);
        }
    }

    void Report(Purchase ended)
    {
        var logId = Guid.Parse(ended.LogId);
        ended.Reports++;
        if (ended.Outcome == ReturnValue.Purchase_Complete)
        {
            SendGenericCommand(new PurchaseProductCompleteCommandBody { logId = logId }, ended);
            return;
        }
        bool hasFailed = ended.Outcome == ReturnValue.Purchase_Fail;
        if (hasFailed) SendGenericCommand(new PurchaseProductFailCommandBody { logId = logId, failReason = ended.FailReason }, ended);
        else SendGenericCommand(new PurchaseProductCancelCommandBody { logId = logId }, ended);
        if (ended.Reports > 1) return;
        Config.SendTrackEvent(hasFailed ? "InAppPurchase-ErrorPuchasing" : "Abandon IAP");
        if (ended.Product?.Type == PurchaseProduct.Diamonds) Config.SendTrackEvent("Abandon Diamonds IAP");
    }

    // --- The end ---

    public void ReceivePurchaseProductCancel(PurchaseProductCancelResponseBody body, int returnCode) => EndPurchase("A21_TXT_075");
    public void ReceivePurchaseProductFail(PurchaseProductFailResponseBody body, int returnCode) => EndPurchase("A21_TXT_074");

    public void ReceivePurchaseProductComplete(PurchaseProductCompleteResponseBody body, int returnCode)
    {
        var ended = Request<Purchase>();
        Config.UnreportedPurchases.Remove(ended);
        // Only the first reply was lost, and the hero has come back with all that he bought.
        if (body == null && ended.Reports > 1) return;
        if (body != null)
        {
            CountPurchase(ended, body.isFirstPurchase);
            TakeOffers(body);
            TakeDiamonds(body);
            if (ended.Product?.Type == PurchaseProduct.StarterPackage)
                (Hero.InventorySlotCount, Hero.InventoryExtendLoginDuration) = (Config.GameConfig.InventorySlotMaxCount, 0);
        }
        EndPurchase(body == null ? "A21_TXT_074" : "A21_TXT_073");
        if (ended.Kind != ProductKind.PremiumPackage) Ui.InitChargeDisplay();
        Ui.UpdateSpecialEventPurchase();
        Ui.UpdateRewardPopup();
        if (body == null) return;
        if (ended.Kind == ProductKind.Flash) Ui.ResponsePurchaseFlashSalePackage(ended.ProductId);
        Ui.ResponsePurchaseSpecialPass(body.deduzPassSpecialPurchasedEventId);
        CountPremiumPackage(body.premiumPackageProductId, body.premiumPackageProductBuyCount);
    }

    void EndPurchase(string news)
    {
        var ended = Request<Purchase>();
        Config.UnreportedPurchases.Remove(ended);
        Ui.BusySign.SetLoading(false, true);
        ModalPanel.Instance().SetButton1(true);
        Ui.Alert(Config.Dic[news], Say("A04_BTN_016"), null);
        if (ended.WasHeldUp) Ui.ReopenSeller(ended);
    }

    void CountPurchase(Purchase bought, bool isFirst)
    {
        if (bought.Product is { } product) buyCount = ++product.BuyCount;
        else if (bought.Kind == ProductKind.Package) buyCount = GameUI.UpdatePackageProductBuyCount(bought.ProductId);
        if (isFirst) Config.SendTrackEvent("first_InAppPurchase");
        Config.SendTrackEvent("InAppPurchase-PurchaseSuccess");
        Config.SendTrackEvent("purchase_count", $"{buyCount}");
    }

    /// <summary>The cards and packages that a purchase may have started.</summary>
    static void TakeOffers(PurchaseProductCompleteResponseBody body)
    {
        (Config.Day30RewardEvent.StartDate, Config.Day30RewardEvent.EndDate) = (body.day30StartDate, body.day30EndDate);
        (Config.Day30DiaRewardEvent.StartDate, Config.Day30DiaRewardEvent.EndDate) = (body.day30DiaStartDate, body.day30DiaEndDate);
        (Config.Day180RewardEvent.StartDate, Config.Day180RewardEvent.EndDate) = (body.day180StartDate, body.day180EndDate);
        Config.FirstChargeEvent?.FirstChargeEventAccomplished = body.firstChargeEventAccomplished;
        Config.LevelUpPackageEvent?.RewardEndTime = Clock.RealNow + body.levelUpPackageRemainingTime;
        Config.LevelUpPackageEvent2?.RewardEndTime = Clock.RealNow + body.levelUpPackage2RemainingTime;
        Config.LevelUpPackageEvent3?.RewardEndTime = Clock.RealNow + body.levelUpPackage3RemainingTime;
    }

    void TakeDiamonds(PurchaseProductCompleteResponseBody body)
    {
        Hero.UpdateChargeDia(body.purchaseTime.Date, body.totalPurchasedDia - Hero.TotalPurchasedDia);
        Hero.SetDia(body.dia);
        (Hero.OwnDia, Hero.TotalPurchasedDia, Hero.VIPPoint) = (body.ownDia, body.totalPurchasedDia, body.vipPoint);
        TakeVipLevel(body.vipLevel);
    }

    // --- Packages ---

    /// <param name="asker">who asks: 1 the special events, 2 the package window.</param>
    public void SendPackageProductList(int asker) => SendGenericCommand(new PackageProductListCommandBody { storeType = Config.GetStoreType() }, new Asker(asker));

    sealed record Asker(int Number);

    public void ResponsePackageProductList(PackageProductListResponseBody response)
    {
        var items = response.packageProductItems.ToLookup(row => row.id, row => new PackageProductItem(row.id, row.itemId, row.count, row.owned));
        Config.PackageProductList = [.. response.packageProducts.Select(row => new PackageProduct(row) { PackageProductItemList = [.. items[row.productId]] })];
        Ui.UpdatePackageProductList(Config.PackageProductList, Request<Asker>().Number);
    }

    /// <summary>The package window isn't seen yet, and everything else that comes unasked waits for it.</summary>
    public void PackageListRefused(int returnCode)
    {
        if (Ui.PackagePopup != null) Ui.OnClosePackagePopup();
    }

    /// <param name="refreshesShop">the open shop draws its packages anew.</param>
    public void SendPremiumPackageProductList(bool refreshesShop)
    {
        const int OtherStore = 5;
        int store = Config.GetStoreType();
        SendGenericCommand(new PremiumPackageProductListCommandBody { storeType = store == OtherStore ? 0 : store }, new Refresh(refreshesShop));
    }

    sealed record Refresh(bool IsWanted);

    public void ResponsePremiumPackageProductList(PremiumPackageProductListResponseBody body)
    {
        var now = ServerNow;
        var items =
            body.premiumPackageProductItems.ToLookup(row => row.productId, row => new PackageProductItem(row.productId, row.itemId, row.count, row.owned));
        var packages = body.premiumPackageProducts.Where(row => row.startTime <= now && now < row.endTime).OrderBy(row => row.sortNo)
            .ToLookup(row => row.categoryId, row => new PremiumPackageProduct(row) { PremiumPackageProductItemList = [.. items[row.productId]] });
        Config.PremiumPackageCategoryList = [.. from row in body.premiumPackageCategories
                                                orderby row.sortNo
                                                select new PremiumPackageCategory(row) { PremiumPackageProductList = [.. packages[row.categoryId]] }];
        if (Request<Refresh>().IsWanted) Ui.ResponsePremiumPackageProductList();
    }

    public void SendPremiumPackageProductBuy(int productId) => SendGenericCommand(new PremiumPackageProductBuyCommandBody { productId = productId });

    public void ResponsePremiumPackageProductBuy(PremiumPackageProductBuyResponseBody body)
    {
        Toast("A44_TXT_007");
        (Hero.OwnGold, Hero.Gold, Hero.OwnDia, Hero.Dia) = (body.ownGold, body.unOwnGold, body.ownDia, body.unOwnDia);
        CountPremiumPackage(Request<PremiumPackageProductBuyCommandBody>().productId, body.buyCount);
    }

    void CountPremiumPackage(int productId, int buyCount)
    {
        if (Config.PremiumPackageCategoryList == null) return;
        foreach (var category in Config.PremiumPackageCategoryList)
            category.PremiumPackageProductList.Find(static package => package.ProductId, productId)?.BuyCount = buyCount;
        Ui.ResponsePremiumPackageProductBuy();
    }

    // --- Daily benefits ---

    public void SendDailyBenefitProductPurchase(int productId) => SendGenericCommand(new DailyBenefitProductPurchaseCommandBody { productId = productId });

    public void ResponseDailyBenefitProductPurchase(DailyBenefitProductPurchaseResponseBody body)
    {
        (Hero.Dia, Hero.OwnDia, Hero.Gold, Hero.OwnGold) = (body.dia, body.ownDia, body.gold, body.ownGold);
        (Hero.MagicPowder, Hero.StarEssense, Hero.BeadPowder, Hero.Heart) = (body.magicPowder, body.starEssence, body.beadPowder, body.heart);
        Hero.HeroDailyBenefitProductList.RemoveAll(ended => ended.EndDate < body.product.startDate);
        Hero.HeroDailyBenefitProductList.Add(new(body.product));
        Ui.UpdateRewardPopup();
    }

    public void EventDailyBenefitProductRewarded(SEBDailyBenefitProductRewardedEventBody body)
    {
        var paid = body.product;
        // An ended one may still be listed beside the one that pays.
        var benefit = Hero.HeroDailyBenefitProductList?.Where(held => held.ProductId == paid.productId).MaxBy(held => held.EndDate);
        if (benefit == null) return;
        (benefit.RewardedDate, benefit.RewardedDay) = (paid.rewardedDate, paid.rewardedDay);
        Ui.UpdateRewardPopup();
    }

    // --- Called by name only ---

    /// <summary>The start has fetched the shop's banners. This asks for those that have begun since, and then for the products.</summary>
    public void StoreBannersInfo()
    {
        var banners = new StoreBannersInfoGSCommand { LanguageId = Config.LanguageId };
        banners.Run(() =>
        {
            if (!banners.IsOK)
            {
                Log.Error(banners.Trace());
                return;
            }
            if (!banners.Response.IsOK) Log.Error(banners.Response.ErrorMessage);
            SendPurchaseProductList();
        });
    }
}
