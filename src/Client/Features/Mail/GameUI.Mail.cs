namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void ClosePostPopup() => NotBuilt();
    public void OpenPostPopup() => NotBuiltWindow();
    public void SendDeletedMail(string mailId) => NotBuilt();
    public void SendMailInfo(string mailId) => NotBuilt();
    public void SendMailList() => NotBuilt();
    public void SendReceivedMail(string mailId) => NotBuilt();
    public void TurnPostButton(bool bVisible) => NotBuilt();
    public void UpdateMailDeleted() => NotBuilt();
    public void UpdateMailInfo(object mail) => NotBuilt();
    public void UpdateMailList(object mailList, bool bTransition) => NotBuilt();
    public void UpdateMailReceived(string receivedMailId) => NotBuilt();
}
