namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupEventCouponControl> CouponWindow = new("popup", "PanelPopupEventCoupon", Popup.EventCoupon);
    static readonly Window<PopupSelectWinnerTeamControl> VoteWindow =
        new("popup", "PanelPopupSelectWinnerTeam", Popup.SelectWinnerTeam) { Name = "PanelPopupWinnerTeamSelect" };

    [Child(".")] public CouponDialog CouponDialog { get; private set; }

    public void OpenEventCouponPopup() => Open(CouponWindow);
    public void ResponseCouponInfo(string sCouponId) => WhenOpen(CouponWindow, window => window.ResponseCouponInfo(sCouponId));

    public void SendCouponInfo(int nPromotionId)
    {
        Log.Info($"nPromotionId ::: {nPromotionId}");
        Requests.SendCouponInfo(nPromotionId);
    }

    public void CopyCoupon(string sCouponNumber)
    {
        var copy = new ClipboardNACommand { CouponText = sCouponNumber };
        copy.Run(() =>
        {
            if (!TellFailure(copy) && copy.Response.IsSuccess) Tell("A43_TXT_011");
        });
    }

    // --- The vote on the battlefield's winner ---

    public void OpenWinnerTeamSelectPopup() => Open(VoteWindow);

    public void ResponseTeamBattlefieldEventVote()
    {
        App.Preferences.Set(PreferenceKeys.TeamBattlefieldVote, 1);
        App.Preferences.Save();
        WhenOpen(VoteWindow, window => window.ResponseTeamBattlefieldEventVote(Requests.VotedTeamId));
    }

    // --- Called by name only ---

    public void SendEventCoupon(string sCouponNumber) => Requests.Coupon(sCouponNumber);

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
