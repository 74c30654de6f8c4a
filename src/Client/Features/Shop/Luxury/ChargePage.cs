/*
 * Lists the diamond packs on offer and starts their purchase once the player has confirmed. Fill
 * picks the packs and gives each to a ChargeTile; a press goes through AskToBuy to ChargeDialog,
 * whose confirm button sends the purchase through Ui. Begin has to run before a tile is pressed,
 * since it sets where the dialog opens. RefundPolicyLink works apart from this and takes its
 * address from the system settings.
 */
namespace Zererizoz.Client;

/// <summary>Diamonds for real money, below the hero's way to his next VIP level.</summary>
public sealed partial class ChargePage : Behaviour
{
    [Child("ImageTopBackground")] VipGauge vip;
    [Child("ImageTopBackground/Button")] Button privileges;
    [Child("ImageItems/Scroll View")] Rows packs;

    readonly WindowPart<ChargeDialog> chargeDialog = new("gui_shop", "PopupBuyDia");
    SceneObject dialogs;

    public void Begin(SceneObject placeOfDialogs)
    {
        dialogs = placeOfDialogs;
        privileges.Does(() => Ui.OpenVIPPopup(0));
        Config.SendTrackEvent("IAP_Open");
    }

    public void Fill()
    {
        vip.Show("A21_TXT_010", "A08_TXT_001", next => Say("A21_TXT_011", next.RequiredTotalVipPoint - Hero.VIPPoint, next.VipLevel));
        var offered = Config.PurchaseProductList.Where(pack => pack is { Type: <= PurchaseProduct.Diamonds, Display: true });
        // The sale period is checked at the moment of filling, so a pack that starts or ends later
        // changes the list at the next Fill.
        packs.Show(offered.Where(pack => IsNowWithin(pack.StartTime, pack.EndTime)),
            (ChargeTile tile, PurchaseProduct pack) => tile.Fill(pack, () => AskToBuy(pack)));
    }

    void AskToBuy(PurchaseProduct pack)
    {
        // Asked before the dialog opens, so the player confirms nothing where purchases are not
        // allowed.
        if (Ui.MayPurchaseHere())
            chargeDialog.Show(dialogs).Ask(pack, () => Ui.SendPurchaseProductBegin(pack.ProductId, pack.InAppProductId, ProductKind.Product));
    }
}

/// <summary>Leads to the operator's page about refunds. A server that has none shows no link.</summary>
public sealed partial class RefundPolicyLink : Behaviour
{
    /// <summary>
    /// Read again at each use: Open follows the setting as it is when pressed, while Wake decides
    /// whether the link shows.
    /// </summary>
    static string Address => Config.SystemSettingList.GetValueOrDefault("refundPolicyUrl", "");

    protected override void Wake()
    {
        Object.Active = !string.IsNullOrEmpty(Address);
        Get<Button>().Does(Open);
    }

    public static void Open() => App.Current.OpenAddress(Address);
}

public sealed partial class ChargeTile : Behaviour
{
    [Child("ImageItem")] Image picture;
    [Child("TextName")] Text packName;
    [Child("TextFirst")] SceneObject firstTime;
    [Child("TextBonus")] Text bonus;
    [Child("ImageYellowRibbon")] SceneObject yellow;
    [Child("ImageRedRibbon")] SceneObject red;
    [Child("ImageGreenRibbon")] SceneObject green;
    [Child("Button")] Button buy;
    [Child("Button/TextPrice")] Text price;

    public void Fill(PurchaseProduct pack, Action pressed) => Fill(pack, pack.ImgFileName, pressed);

    void Fill(PurchaseProduct pack, string image, Action pressed)
    {
        (packName.Content, price.Content, picture.Sprite) = (pack.Name, pack.PriceString, Config.LoadBundleAsset<Sprite>("gui_shop", image));
        (yellow.Active, red.Active, green.Active) = (pack.TagType == 1, pack.TagType == 2, pack.TagType == 3);
        // A pack without an InAppProduct fails the pattern and simply shows no mark.
        firstTime.Active = Config.ServiceCode != EnServiceCode.JP && pack is { InAppProduct.IsAvailableFirstPurchase: true, BuyCount: 0 };
        (string Key, int Amount)[] extras = [("A21_TXT_018", pack.DiscountRate), ("A21_TXT_078", pack.AddOwnDia), ("A21_TXT_077", pack.AddUnOwnDia)];
        // One line for each extra above zero: a discount of 10, no own diamonds and 50 unowned
        // ones give two lines, and all zeros give an empty text.
        bonus.Content = string.Join('\n', from extra in extras where extra.Amount > 0 select Say(extra.Key, extra.Amount));
        buy.Does(pressed);
    }

    /// <summary>As the window of its own has it: with one line of bonus at most, and a picture by the product's number.</summary>
    public void FillApart(PurchaseProduct pack, Action pressed)
    {
        // Product 0 looks for img_commodity_01 and product 11 for img_commodity_12; if the bundle
        // lacks the picture, the first one stands in.
        string own = $"img_commodity_{pack.ProductId + 1:00}";
        Fill(pack, Config.ContainsBundleAsset("gui_shop", own) ? own : "img_commodity_01", pressed);
        price.Content = Say("A21_TXT_058", pack.PriceString);
        // This and the texts around it replace what Fill has just set, so they must come after it.
        // Here the service does not matter, but a pack with the green ribbon shows no
        // first-purchase mark.
        firstTime.Active = pack is { InAppProduct.IsAvailableFirstPurchase: true, BuyCount: 0, TagType: not 3 };
        // Own diamonds win over the discount: with 30 diamonds and 10 percent, only the 30 are
        // shown.
        bonus.Content = pack.AddOwnDia > 0 ? Say("A21_TXT_017", pack.AddOwnDia) : pack.DiscountRate > 0 ? Say("A21_TXT_018", pack.DiscountRate) : "";
    }
}

public sealed partial class ChargeDialog : ClosableDialog
{
    [Child("PopupBackground/ImageBg/ImageItem")] Image picture;
    [Child("PopupBackground/ImageBg/TextName")] Text offer;
    [Child("PopupBackground/Buttons/Button0")] Button confirm;
    [Child("PopupBackground/Buttons/Button1")] Button cancel;

    public void Ask(PurchaseProduct pack, Action buy)
    {
        (offer.Content, picture.Sprite) = ($"{pack.Name} · {pack.PriceString}", Config.LoadBundleAsset<Sprite>("gui_shop", pack.ImgFileName));
        cancel.Does(Hide);
        confirm.Does(() =>
        {
            // Closes first, so the dialog is out of the way before the purchase begins and its
            // button cannot be pressed again.
            Hide();
            buy();
        });
    }
}
