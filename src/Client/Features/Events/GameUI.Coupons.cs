namespace Zererizoz.Client;

public sealed partial class GameUI
{
    [Child("Canvas2/PanelCoupon/PopupBackground/ImageBg/ImageInput")] InputField couponInput;

    public void SendCoupon()
    {
        if (string.IsNullOrWhiteSpace(couponInput.Content))
        {
            Refuse("A33_TXT_004");
            return;
        }
        _controller.Coupon(couponInput.Content);
        CloseCouponPopup();
    }

    public void CloseCouponPopup()
    {
        couponInput.Content = "";
        couponDialog.Active = false;
    }

    public void CloseEventCouponPopup() => NotBuilt();
    public void CloseWinnerTeamSelectPopup() => NotBuilt();
    public void OnCloseEventCouponPopup() => NotBuilt();
    public void OnCloseWinnerTeamSelectPopup() => NotBuilt();
    public void ResponseCouponInfo(string sCouponId, int nStatus) => NotBuilt();
    public void ResponseTeamBattlefieldEventVote() => NotBuilt();
    public void SendCouponInfo(int nPromotionId) => NotBuilt();
    public void SendEventCoupon(string sCouponNumber) => NotBuilt();
    public void SendTeamBattlefieldEventVote(int nTeamId) => NotBuilt();
}
