namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseChangeHeroNamePopup() => NotBuilt();
    public void CloseEventCouponPopup() => NotBuilt();
    public void CloseWinnerTeamSelectPopup() => NotBuilt();
    public void OnCloseEventCouponPopup() => NotBuilt();
    public void OnCloseWinnerTeamSelectPopup() => NotBuilt();
    public void ResponseCouponInfo(string sCouponId, int nStatus) => NotBuilt();
    public void ResponseTeamBattlefieldEventVote() => NotBuilt();
    public void SendCoupon() => NotBuilt();
    public void SendCouponInfo(int nPromotionId) => NotBuilt();
    public void SendEventCoupon(string sCouponNumber) => NotBuilt();
    public void SendHeroName(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void SendTeamBattlefieldEventVote(int nTeamId) => NotBuilt();
    public void UpdateChangeHeroName() => NotBuilt();
}
