namespace Zererizoz.Client;

// Paying with real money. Whoever asked for it waits for LastestReturnValue.
public partial class ConfigStore
{
    public ReturnValue LastestReturnValue { get; set; }
    public string LastestErrorMessage { get; set; }

    /// <summary>The store has answered, and the server has not confirmed it yet. It hears of them whenever their hero enters.</summary>
    public List<Purchase> UnreportedPurchases { get; } = [];

    /// <summary>The store's details of the last purchase, until the offerwall was told of it.</summary>
    public string TempSku { get; set; }

    /// <summary>False until the tracker was told of the last purchase.</summary>
    public bool IsSendedAdjustRevenue { get; set; }

    /// <summary>The device's store as servers and price lists number it.</summary>
    public int GetStoreType() => PlatformID switch
    {
        EnPlatformID.ANDROID => 1,
        EnPlatformID.IOS => 2,
        EnPlatformID.ONESTORE => 3,
        EnPlatformID.TW_MYCARD => 4,
        _ => 5,
    };

    /// <param name="logId">what the game server calls this purchase.</param>
    public void PurchaseProduct(int inAppProductId, Guid logId)
    {
        Log.Info("[Native] PurchaseProduct");
        var product = InAppProductList.Get(inAppProductId);
        if (ServiceMode == EnServiceMode.Rirarovev) BuyFromPublisher(product, logId);
        else BuyFromStore(product, logId);
    }

    void BuyFromPublisher(InAppProduct product, Guid logId)
    {
        var charge = new ChargeNACommand
        {
            PlayerId = SelectedPlayCharacter.CharacterAccountId.ToString(),
            InAppProductKey = product.InAppProductKey,
            PurchaseLogId = logId,
        };
        charge.Finished += () =>
        {
            Log.Info("OnChargeNACommand_Finished");
            LastestReturnValue = OutcomeOf(charge);
        };
        charge.Run();
    }

    void BuyFromStore(InAppProduct product, Guid logId)
    {
        Log.Info("[Native] StoreKitPurchaseNACommand_Begin");
        TempSku = "";
        IsSendedAdjustRevenue = true;
        var purchase = new StoreKitPurchaseNACommand
        {
            AuthServerUrl = AuthServerApiUrl,
            UserAccessToken = CurrentUser.accessToken,
            ServerId = SelectedServerId,
            AccountHeroId = SelectedPlayCharacter.CharacterAccountId,
            ProductId = product.InAppProductKey,
            LogId = logId,
        };
        purchase.Finished += () => TakeOutcome(purchase, product);
        purchase.Run();
    }

    void TakeOutcome(StoreKitPurchaseNACommand purchase, InAppProduct product)
    {
        Log.Info("StoreKitPurchaseNACommand_Finished");
        var outcome = OutcomeOf(purchase);
        if (outcome == ReturnValue.Purchase_Complete)
        {
            (TempSku, IsSendedAdjustRevenue) = (purchase.Response.SkuDetails, false);
            if (UseOfferwall()) ReportLastPurchase(product.InAppProductId);
        }
        LastestReturnValue = outcome;
    }

    /// <summary>Without a readable reply nobody has paid, as far as the game knows: that counts as cancelled.</summary>
    ReturnValue OutcomeOf(JsonCommand command)
    {
        if (command.IsAllOK) return ReturnValue.Purchase_Complete;
        if (!command.IsOK || command.Response.Result == StoreResult.Cancelled) return ReturnValue.Purchase_Cancel;
        LastestErrorMessage = command.Response.ErrorMessage;
        return ReturnValue.Purchase_Fail;
    }

    /// <summary>Tells the offerwall and the tracker what they don't know yet.</summary>
    public void ReportLastPurchase(int inAppProductId)
    {
        if (UseOfferwall() && App.Current.Part<Offerwall>() is { IsConnected: true } offerwall && PlatformID != EnPlatformID.ONESTORE
            && TempSku is not (null or ""))
        {
            offerwall.TrackPurchase(TempSku);
            TempSku = "";
        }
        if (IsSendedAdjustRevenue) return;
        SendTrackEvent("revenue", Amount(InAppProductList.Find(inAppProductId)?.PriceString));
        SendTrackEvent("Buyer");
        IsSendedAdjustRevenue = true;
    }

    /// <summary>A price as a plain number: "1200" for "₩1,200".</summary>
    static string Amount(string price) => string.IsNullOrEmpty(price) ? null : price[1..].Replace(",", "").Replace("、", "").Trim();
}
