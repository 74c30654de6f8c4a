namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void UpdateAcquireVipLevelReward() => NotBuilt();
    public void UpdateUseVipPointToken(int m_nSlotNo, object m_bIsExtraSlot) => NotBuilt();
}
