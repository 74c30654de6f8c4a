namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void RemovePet() => NotBuilt();
    public void UpdateRidePet() => NotBuilt();
}
