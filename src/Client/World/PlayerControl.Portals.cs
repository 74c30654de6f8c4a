namespace Zererizoz.Client;

public partial class PlayerControl
{
    public void EnterAirMission(int placeId) => NotBuilt();
    public void EnterAirPortal() => NotBuilt();
    public void EnterDungeonPortal() => NotBuilt();
    public void EnterGroundPortal() => NotBuilt();
    public void HandleAirPortalRejectMessage(int conditions, int requiredMainQuestId) => NotBuilt();
    public void LandingToPortal(bool bFlying) => NotBuilt();
    public void MoveFlyDungeon(int nPlaceId) => NotBuilt();
    public void SetDestinationContinentPortal(int nContinentId) => NotBuilt();
    public void StartFlyCasting() => NotBuilt();
    public void UpdateFlyCasting() => NotBuilt();
}
