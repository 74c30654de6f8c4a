namespace Zererizoz.Client;

public partial class GameUIController
{
    public void EventAdvertisementPlayUpdate(Body body) => NotBuilt();
    public void FyberOfferWallNACommand_Finished(object args) => NotBuilt();
    public void OpenFyberOfferWall() => NotBuilt();
    public void ResponseAdvertisementComplete(AdvertisementCompleteResponseBody body) => NotBuilt();
    public void ResponseAdvertisementRewardReceive(AdvertisementRewardReceiveResponseBody body) => NotBuilt();
    public void ResponseAdvertisementStart(AdvertisementStartResponseBody body) => NotBuilt();
    public void SendAdvertisementCancel(int gLogId) => NotBuilt();
    public void SendAdvertisementComplete(int nContentId) => NotBuilt();
    public void SendAdvertisementRewardReceive(int nContentId) => NotBuilt();
    public void SendAdvertisementStart(int nContentId) => NotBuilt();
    public void SendCouponInfo(int nPromotionId) => NotBuilt();
    public void SendDailyBenefitProductPurchase(int nProductId) => NotBuilt();
    public void SendReviewRegister(int nSatisfaction) => SendGenericCommand(new ReviewRegisterCommandBody { satisfaction = nSatisfaction });
}
