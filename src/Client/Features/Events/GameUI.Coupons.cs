namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupEventCouponControl> CouponWindow = new("popup", "PanelPopupEventCoupon", Popup.EventCoupon);
    static readonly Window<PopupSelectWinnerTeamControl> VoteWindow =
        new("popup", "PanelPopupSelectWinnerTeam", Popup.SelectWinnerTeam) { Name = "PanelPopupWinnerTeamSelect" };

    [Child(".")] public CouponDialog CouponDialog { get; private set; }

    public void OpenEventCouponPopup() => Open(CouponWindow);
    public void ResponseCouponInfo(string couponId) => WhenOpen(CouponWindow, window => window.ResponseCouponInfo(couponId));

    public void SendCouponInfo(int promotionId)
    {
        Log.Info($"nPromotionId ::: {promotionId}");
        Requests.SendCouponInfo(promotionId);
    }

    public void CopyCoupon(string couponNumber)
    {
        var copy = new ClipboardNACommand { CouponText = couponNumber };
        copy.Run(() =>
        {
            if (!TellFailure(copy) && copy.Response.IsSuccess) Tell("A43_TXT_011");
        });
    }

    // --- The vote on the battlefield's winner ---

    public void OpenWinnerTeamSelectPopup() => Open(VoteWindow);

    public void ResponseTeamBattlefieldEventVote()
    {
        Hero.HasVotedToday = true;
        WhenOpen(VoteWindow, window => window.ResponseTeamBattlefieldEventVote(Requests.VotedTeamId));
    }

    // --- Called by name only ---

    public void SendEventCoupon(string couponNumber) => Requests.Coupon(couponNumber);

    /// <summary>Empties the device's clipboard.</summary>
    public void Clipboard()
    {
        var copy = new ClipboardNACommand { CouponText = "" };
        copy.Run(() =>
        {
            if (!TellFailure(copy)) Log.Info("ClipboardNACommand_Finished");
        });
    }
}
