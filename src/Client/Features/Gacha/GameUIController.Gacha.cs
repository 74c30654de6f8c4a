namespace Zererizoz.Client;

public partial class GameUIController
{
    public void EventPickEventChange(SEBPickEventChangeEventBody body) => NotBuilt();
    public void ResponsePickEventInfo(PickEventInfoResponseBody body) => NotBuilt();
    public void SendPickEventInfo() => NotBuilt();
}
