namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ResponseDeleteMail() => NotBuilt();
    public void ResponseMailInfo(object mailInfoResponseBody) => NotBuilt();
    public void ResponseMailList(object mailListResponseBody) => NotBuilt();
    public void ResponseReceiveMail(object mailReceiveResponseBody) => NotBuilt();
    public void SendDeleteMail(int mailId) => NotBuilt();
    public void SendMailInfo(int mailId) => NotBuilt();
    public void SendMailList() => NotBuilt();
    public void SendReceiveMail(int mailId) => NotBuilt();
}
