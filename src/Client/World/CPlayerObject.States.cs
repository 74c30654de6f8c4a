namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void AwakeCollect() => NotBuilt();
}
