namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public bool IsCollecting() => NotBuilt<bool>();
}
