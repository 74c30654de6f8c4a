namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseInventoryWarningPopup() => NotBuilt();
    public void CreateInventoryWarningPopup() => NotBuilt();
    public void ResponseDeduzPassEventEntryAllComplete() => NotBuilt();
    public void ResponseDeduzPassEventEntryComplete(int nEntryId) => NotBuilt();
    public void ResponseReceiveSpecialPassReward() => NotBuilt();
    public void ResponseVipPointEventRewardReceive() => NotBuilt();
    public void SendDeduzPassEventEntryAllComplete(int nEventId) => NotBuilt();
    public void SendDeduzPassEventEntryComplete(int nEventId, int nEntryId) => NotBuilt();
    public void SendVipPointEventRewardReceive(int nEventId, int nEntryId) => NotBuilt();
}
