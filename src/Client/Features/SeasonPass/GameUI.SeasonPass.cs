namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void ResponseVipPointEventRewardReceive() => NotBuilt();
    public void SendVipPointEventRewardReceive(int nEventId, int nEntryId) => NotBuilt();
}
