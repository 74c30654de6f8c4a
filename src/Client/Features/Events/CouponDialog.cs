/*
 * Shows the coupon popup, sends the typed number to the server and closes without waiting for the
 * answer, which CouponUseHandler later shows as a toast.
 */
namespace Zererizoz.Client;

/// <summary>Where the player types the number of a coupon.</summary>
public sealed partial class CouponDialog : HudBehaviour
{
    [Child("Canvas2/PanelCoupon")] SceneObject couponDialog;
    [Child("Canvas2/PanelCoupon/PopupBackground/ImageBg/ImageInput")] InputField couponInput;

    protected override void Wake()
    {
        On(couponDialog, "PopupBackground/Buttons/Button0", SendCoupon);
        On(couponDialog, "PopupBackground/Buttons/Button1", CloseCouponPopup);
        On(couponDialog, "PopupBackground/ButtonClose", CloseCouponPopup);
    }

    public void ShowCouponDialog() => couponDialog.Active = true;

    void SendCoupon()
    {
        // With nothing but blanks typed, the popup stays open for another try.
        if (string.IsNullOrWhiteSpace(couponInput.Content))
        {
            Ui.Tell("A33_TXT_004");
            return;
        }
        // Must come before closing, which empties the input.
        Requests.Coupon(couponInput.Content);
        CloseCouponPopup();
    }

    public void CloseCouponPopup()
    {
        couponInput.Content = "";
        couponDialog.Active = false;
    }
}
