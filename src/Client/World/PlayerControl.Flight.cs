namespace Zererizoz.Client;

public partial class PlayerControl
{
    public void ForceMoveToFlyDungeon(int nPlaceId) => NotBuilt();
}
