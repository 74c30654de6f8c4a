namespace Zererizoz.Client;

// What all windows share that sell for real money.
public sealed partial class GameUI
{
    /// <summary>The page on which the special events open; -1 for their first.</summary>
    int specialEventTab = -1;

    /// <summary>Whether the device's store may be opened where the hero stands. If not, he is told.</summary>
    public bool MayPurchaseHere()
    {
        if (Config.PlatformID == EnPlatformID.IOS || Whereabouts.ByServer.IsField()) return true;
        Tell("A28_TXT_145");
        return false;
    }

    /// <param name="productType">one of <see cref="ProductKind"/>.</param>
    public void SendPurchaseProductBegin(int productId, int inAppProductId, int productType)
    {
        if (!MayPurchaseHere()) return;
        // A server may list what the device's store doesn't sell.
        if (Config.InAppProductList.Find(inAppProductId) == null) Tell("SHOP_CLOSED");
        else Requests.SendPurchaseProductBegin(productId, inAppProductId, productType);
    }

    /// <summary>A package can't be bought.</summary>
    public void UpdatePurchaseProductBegin(int returnCode)
    {
        if (returnCode is not (1 or 101)) return;
        Action then = PopupCode == (int)Popup.Package ? OnClosePackagePopup : UpdateSpecialEventPopup;
        Alert(Say(returnCode == 1 ? "A35_TXT_067" : "A35_TXT_068"), Say("A03_BTN_011"), then);
    }

    // --- The list of products, and the store that sells them ---

    public void UpdatePurchaseProductList()
    {
        if (Config.ServiceMode == EnServiceMode.Vadu && !Config.StorekitInitialized) PrepareStore();
        else UpdatePurchasePopup();
    }

    void PrepareStore()
    {
        string setting = Config.PlatformID switch
        {
            EnPlatformID.ANDROID => "googlePublicKey",
            EnPlatformID.ONESTORE => Config.MarketMoneyTypeServerSetting ? "oneStorePublicKeyAll" : "oneStorePublicKey",
            _ => "",
        };
        var init = new StoreKitInitNACommand { PublicKey = Config.SystemSettingList.GetValueOrDefault(setting) };
        init.Run(() => HearFromStore(init));
    }

    void HearFromStore(StoreKitInitNACommand init)
    {
        Log.Info("StoreKitInitNACommand_Finished");
        Config.StorekitInitialized |= init.IsAllOK;
        if (init.IsAllOK) UpdatePurchasePopup();
        else Alert(init.IsOK ? init.Response.ErrorMessage : init.Error?.Message, Say("A03_BTN_011"), ClosePurchasePopup);
    }

    /// <summary>Lets the open windows show what is sold.</summary>
    public void UpdatePurchasePopup()
    {
        if (LuxuryShopPopup != null) Requests.SendLimitedProductMasterInfo(LuxuryShop);
        WhenOpen(RewardWindow, window => window.Init());
        WhenOpen(SpecialEventWindow, window =>
        {
            window.Init();
            if (specialEventTab >= 0) window.SetToggle($"Toggle{specialEventTab}");
            specialEventTab = -1;
        });
        // The luxury shop goes on to wait for its sales. Whoever else has asked may be closed by now, as when a mode ends.
        if (LuxuryShopPopup == null) BusySign.SetLoading(false, true);
    }

    /// <summary>The reward hub and the events have more to show than products, and make do with those they know.</summary>
    public void ShopListRefused()
    {
        if ((RewardPopup != null || Find(SpecialEventWindow) != null || Find(FlashSaleWindow) != null) && LuxuryShopPopup == null)
        {
            UpdatePurchasePopup();
            return;
        }
        ClosePurchasePopup();
        Tell("SHOP_CLOSED");
    }

    /// <summary>Nothing can be sold now.</summary>
    public void ClosePurchasePopup()
    {
        BusySign.SetLoading(false, true);
        if (LuxuryShopPopup != null) OnCloseLuxuryMarketPopup();
        if (Find(RewardWindow) != null) OnCloseRewardPopup();
        if (Find(SpecialEventWindow) != null) CloseSpecialEventPopup();
    }

    /// <param name="asker">who has asked: 1 the special events, 2 the package window.</param>
    public void UpdatePackageProductList(List<PackageProduct> list, int asker)
    {
        if (asker == 1) WhenOpen(SpecialEventWindow, window => window.UpdatePackageProductList(list));
        if (PackagePopup == null) return;
        if (list.Exists(package => package.Buyable)) PackagePopup.DisplayPackage(list);
        else OnClosePackagePopup();
    }

    public void SendPremiumPackageProductBuy(int productId)
    {
        if (!MustWaitFor(ClientCommandName.kCommand_PremiumPackageProductBuy)) Requests.SendPremiumPackageProductBuy(productId);
    }

    // --- After a purchase ---

    public void UpdateSpecialEventPurchase() => WhenOpen(SpecialEventWindow, window => window.UpdateDisplay());
    public void UpdateRewardPopup() => WhenOpen(RewardWindow, window => window.UpdateDisplay());

    /// <returns>how often the package has been bought now; -1 if it isn't listed.</returns>
    public static int UpdatePackageProductBuyCount(int productId) =>
        Config.PackageProductList?.Find(static package => package.ProductId, productId) is { } bought ? ++bought.BuyCount : -1;

    /// <param name="productId">yesterday's, if midnight came during the purchase.</param>
    public void ResponsePurchaseFlashSalePackage(int productId)
    {
        if (productId == Config.FlashProduct?.ProductId) Config.FlashProductBuyCount++;
        WhenOpen(FlashSaleWindow, window => window.ResponsePurchaseFlashSalePackage());
    }

    public void ResponsePurchaseSpecialPass(int eventId)
    {
        Hero.PassState(eventId)?.PurchasedSpecialPass = true;
        WhenOpen(QuestWindow, window => window.ResponsePurchaseSpecialPass());
    }

    // --- After a lost link ---

    /// <summary>Comes with every entry of the hero.</summary>
    public void RetryPurchase()
    {
        BusySign.SetLoading(false, true);
        ModalPanel.Instance().SetButton1(true);
        if (Config.LastestReturnValue == ReturnValue.Error_InventoryIsFull) Config.LastestReturnValue = ReturnValue.None;
        Requests.ResumePurchases();
    }

    /// <summary>Brings the player back to the window in which he has bought.</summary>
    public void ReopenSeller(Purchase purchase)
    {
        if (purchase.Kind is not (ProductKind.Product or ProductKind.Package)) return;
        int page = purchase.Product?.Type switch { 3 => 1, 4 => 5, 5 => 6, _ => -1 };
        if (purchase.Product != null && page < 0)
        {
            OnCloseLuxuryMarketPopup();
            OpenLuxuryMarketPopup();
            return;
        }
        CloseSpecialEventPopup();
        if (purchase.Product != null || purchase.Kind == ProductKind.Package) OpenSpecialEventPopup(page);
    }
}
