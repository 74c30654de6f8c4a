namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void UpdateAcquireVipLevelReward() => NotBuilt();
    public void OpenVIPPopup(int type) => NotBuiltWindow();
}
