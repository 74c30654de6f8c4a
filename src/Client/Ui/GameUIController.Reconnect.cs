namespace Zererizoz.Client;

public partial class GameUIController
{
    public void OnHealthCheckServerNACommand_Finished() => NotBuilt();
    public void OnLinkingNACommand_Finished() => NotBuilt();
}
