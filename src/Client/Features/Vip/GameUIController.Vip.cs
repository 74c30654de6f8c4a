namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ResponseAcquireVipLevelReward() => NotBuilt();
    public void ResponseVipPointEventInfo(VipPointEventInfoResponseBody body) => NotBuilt();
    public void ResponseVipPointEventRewardReceive(VipPointEventEntryRewardReceiveResponseBody body) => NotBuilt();
    public void SendAcquireVipLevelReward(int nSelectedVip) => NotBuilt();
    public void SendVipPointEventRewardReceive(int nEventId, int nEntryId) => NotBuilt();
}
