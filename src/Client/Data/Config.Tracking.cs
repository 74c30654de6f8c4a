namespace Zererizoz.Client;

// What the publisher is told.
public partial class ConfigStore
{
    /// <summary>A line for the publisher, if its platform is in charge.</summary>
    public void SendLogRirarovev(string logName)
    {
        if (ServiceMode == EnServiceMode.Rirarovev) new SendLogNACommand { LogName = logName }.Run();
    }
}
