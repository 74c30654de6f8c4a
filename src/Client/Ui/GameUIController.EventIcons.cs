namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ResponseGetTime(GetTimeResponseBody body) => NotBuilt();
}
