namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void UpdateAcquireVipLevelReward() => NotBuilt();
    public void UpdateUseVipPointToken(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
}
