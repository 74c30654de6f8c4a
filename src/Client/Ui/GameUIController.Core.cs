namespace Zererizoz.Client;

public partial class GameUIController
{
    public void InitializeCharacterInfo() => NotBuilt();
    public void RegisterHandlers() => NotBuilt();
    public void SendGenericCommand(Body body, string name, bool bReliable, bool bEncrypt) => NotBuilt();
    public void SendGenericEvent(Body body, string name, bool bReliable, bool bEncrypt) => NotBuilt();
}
