namespace Zererizoz.Client;

public partial class GameUIController
{
    public void EventDeduzPassEventEntriesUpdated() => NotBuilt();
    public void ResponseDeduzPassEventEntryAllComplete() => NotBuilt();
    public void ResponseDeduzPassEventEntryComplete(DeduzPassEventEntryCompleteResponseBody body) => NotBuilt();
    public void ResponseDeduzPassLevelRewardReceive(int nReturnCode) => NotBuilt();
    public void ResponseDeduzPassSpecialPassRewardReceive() => NotBuilt();
    public void SendDeduzPassEventEntryAllComplete() => NotBuilt();
    public void SendDeduzPassEventEntryComplete(int nEventId, int nEntryId) => NotBuilt();
    public void SendDeduzPassLevelRewardReceive(int nEventId, int nLevel) => NotBuilt();
    public void SendDeduzPassSpecialPassRewardReceive(int eventId) => NotBuilt();
}
