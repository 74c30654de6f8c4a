namespace Zererizoz.Client;

public partial class GameUIController
{
    public void SendMoneyBuffUse(int nBuffId) => NotBuilt();
}
