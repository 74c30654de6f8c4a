namespace Zererizoz.Client;

public partial class GameUIController
{
    public void EventAchieveAccomplishedEventHandler(SEBAchieveAccomplishedEventBody body) => NotBuilt();
    public void ResponseAcquireAchieve(AcquireAchieveResponseBody body) => NotBuilt();
    public void ResponseAcquireFame(AcquireFameResponseBody body) => NotBuilt();
    public void SendAcquireAchieve() => NotBuilt();
    public void SendAcquireFame() => NotBuilt();
}
