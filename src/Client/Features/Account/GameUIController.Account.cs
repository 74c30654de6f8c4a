namespace Zererizoz.Client;

public partial class GameUIController
{
    public void AchievementUnlock(string sAchievementId) => NotBuilt();
    public void Coupon(string sCouponNumber) => NotBuilt();
    public void ExitPopup() => NotBuilt();
    public object GetPush() => NotBuilt<object>();
    public void Linking() => NotBuilt();
    public void OpenEvent() => NotBuilt();
    public void OpenHelp() => NotBuilt();
    public void OpenHomepage() => NotBuilt();
    public void SendUserWithdraw() => NotBuilt();
    public void TogglePush() => NotBuilt();
    public void UnRegister() => NotBuilt();
}
