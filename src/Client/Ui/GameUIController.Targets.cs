namespace Zererizoz.Client;

public partial class GameUIController
{
    public void SendTradeBegin() => NotBuilt();
}
