namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void Clipboard() => NotBuilt();
    public void CloseServiceRelocationPopup() => NotBuilt();
    public void CloseServiceTransferPopup() => NotBuilt();
    public void FirebaseDynamicLinkReceive() => NotBuilt();
    public void OnCloseServiceRelocationPopup() => NotBuilt();
    public void OnCloseServiceTransferPopup() => NotBuilt();
    public void OpenMarketReview() => NotBuilt();
    public void OpenServiceRelocationPopup() => NotBuilt();
    public void OpenServiceTransferPopup() => NotBuilt();
    public void SendReviewRegister(int nSatisfaction) => NotBuilt();
    public void SendServiceRelocationInfo() => NotBuilt();
    public void ShowAchievement() => NotBuilt();
}
