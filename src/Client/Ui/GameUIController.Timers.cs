namespace Zererizoz.Client;

public partial class GameUIController
{
    public void SendPingLogAdd(int nMax, int nMin, float fAvg) => NotBuilt();
}
