namespace Zererizoz.Client;

public partial class PlayerControl
{
    /// <summary>A mission behind an air portal.</summary>
    /// <param name="targetContinentId">what a main quest names that leads there.</param>
    public readonly record struct LinkedPlaceEntranceInfo(int targetContinentId, FlightMission flightMission);

    /// <summary>By the place's number.</summary>
    public readonly Dictionary<int, LinkedPlaceEntranceInfo> m_linkedPlaceInfoDic = new()
    {
        [1] = new(-7, Config.DararTomb),
        [2] = new(-8, Config.TradeShip),
        [3] = new(-9, Config.BossAnnihilation),
        [4] = new(-10, Config.Arena),
    };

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
