namespace Zererizoz.Client;

public partial class PlayerControl
{
    public void EnterDungeonEndLoadingScene(int nPlaceId) => NotBuilt();
    public int Fly(bool bFlying, bool isInAirQuest) => NotBuilt<int>();
    public void ForceFlyForEnterDungeon() => NotBuilt();
    public void StartAutoMoveEndLoadingScene() => NotBuilt();
    public void ForceMoveToFlyDungeon(int nPlaceId) => NotBuilt();
}
