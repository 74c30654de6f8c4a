namespace Zererizoz.Client;

public partial class GameUIController
{
    public void SendEnterTown() => NotBuilt();
}
