namespace Zererizoz.Client;

// What the publisher is told.
public partial class ConfigStore
{
    public void SendLogRirarovev(string logName)
    {
        if (ServiceMode == EnServiceMode.Rirarovev) NotBuilt();
    }
}
