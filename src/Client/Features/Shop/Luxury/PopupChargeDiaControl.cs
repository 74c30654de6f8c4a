namespace Zererizoz.Client;

// --- Called by name only ---

/// <summary>The diamonds for real money in a window of their own, which lists all kinds of products. Its question starts no purchase.</summary>
public sealed partial class PopupChargeDiaControl : Behaviour
{
    [Child("PopupBackground/ImageTopBackground")] VipGauge vip;
    [Child("PopupBackground/TextTitle")] Text heading;
    [Child("PopupBackground/ImageItems/Scroll View")] Rows packs;
    [Child("Popup")] SceneObject dialogs;

    readonly WindowPart<ChargeDialog> chargeDialog = new("gui_shop", "PopupBuyDia");
    PurchaseProduct[] offered = [];

    protected override void Wake()
    {
        string note = Config.Dic["A21_TXT_015"]; // some servers' text has a place for the number
        heading.Content = $"{Say("A21_TXT_014")} · <color=#FFD52CFF>{string.Format(note, 22)}</color>";
        vip.Button.Does(DisplayPrivilege);
        InitDisplay();
        OnCreateItem();
    }

    public void InitDisplay() => vip.ShowPurchases();

    public void OnCreateItem()
    {
        offered = [.. Config.PurchaseProductList.Where(pack => pack.StartTime < ServerNow && ServerNow < pack.EndTime)];
        packs.Show(offered, (ChargeTile tile, PurchaseProduct pack) => tile.FillApart(pack, () => AskToBuy(pack)));
    }

    void AskToBuy(PurchaseProduct pack) => chargeDialog.Show(dialogs).Ask(pack, () => SendPurchaseProductBegin(pack.ProductId));

    public void SendPurchaseProductBegin(int productId) => CloseBuyItemAlert();
    public void CloseBuyItemAlert() => chargeDialog.Hide();

    public void UpdatePurchaseProductComplete(int productId)
    {
        int place = Array.FindIndex(offered, pack => pack.ProductId == productId);
        if (place >= 0) packs[place].Need("TextFirst").Active = false;
        InitDisplay();
    }

    public static void DisplayPrivilege() => Ui.OpenVIPPopup(0);
    public static void OnOpenRefundPolicyWeb() => RefundPolicyLink.Open();
}

public sealed partial class GameUI
{
    static readonly Window<PopupChargeDiaControl> ChargeWindow = new("gui_shop", "PanelPopupChargeDia");

    public PopupChargeDiaControl m_popChargeDiaCtrl => Find(ChargeWindow);

    public void OpenChargeDiaPopup() => Open(ChargeWindow);

    public void UpdatePurchaseProductComplete(int productId)
    {
        WhenOpen(ChargeWindow, window => window.UpdatePurchaseProductComplete(productId));
        RewardMarks.CheckRewardNotice();
        HeroCorner.SetVIPLevel();
    }
}
