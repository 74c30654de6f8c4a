namespace Zererizoz.Client;

public partial class GameUIController
{
    public void EventPartyApplicationAccepted(SEBPartyApplicationAcceptedEventBody body) => NotBuilt();
    public void EventPartyApplicationReceived(SEBPartyApplicationReceivedEventBody body) => NotBuilt();
    public void EventPartyMemberBanished() => NotBuilt();
    public void EventPartySettingsChange(PartySettingsChangeResponseBody body) => NotBuilt();
    public void PartyException(int nExceptionIndex) => NotBuilt();
    public void ReceivePartyDropObjectAcquiredEvent(SEBPartyDropObjectAcquiredEventBody body) => NotBuilt();
    public void ResponseMyParty(Body body) => NotBuilt();
    public void ResponsePartyAccept() => NotBuilt();
    public void ResponsePartyApplicationList(PartyApplicationListResponseBody body) => NotBuilt();
    public void ResponsePartyApply(PartyApplyResponseBody body) => NotBuilt();
    public void ResponsePartyCreate(PartyCreateResponseBody body) => NotBuilt();
    public void ResponsePartyExit() => NotBuilt();
    public void ResponsePartySettingsChange(PartySettingsChangeResponseBody body) => NotBuilt();
    public void SendMyParty() => NotBuilt();
    public void SendPartyAccept(long lAppId) => NotBuilt();
    public void SendPartyApplicationList() => NotBuilt();
    public void SendPartyApply(long lInstanceId) => NotBuilt();
    public void SendPartyBanish(int nMemberId) => NotBuilt();
    public void SendPartyChangeMaster(int nMemberId) => NotBuilt();
    public void SendPartyCreate() => NotBuilt();
    public void SendPartyExit() => NotBuilt();
    public void SendPartyReject(long lAppId) => NotBuilt();
    public void SendPartySettingsChange(bool bAutoAccept, int nDistributeType) => NotBuilt();
    public void SendPartySurroundingPartyList() => NotBuilt();
    public void SendPartySurroundingUserList() => NotBuilt();
}
