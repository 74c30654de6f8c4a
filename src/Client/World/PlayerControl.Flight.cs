/*
 * Holds the place number that FlyToTomb stores before ForceMovePlay, and passes the flight calls
 * to NotBuilt.
 */
namespace Zererizoz.Client;

public partial class PlayerControl
{
    int m_nForceMovePlaceId;

    public int Fly(bool bFlying, bool isInAirQuest) => NotBuilt<int>();
    public void ForceFlyForEnterDungeon() => NotBuilt();
    public void ForceMovePlay(bool bFly) => NotBuilt();
    public void ForceMoveToFlyDungeon(int nPlaceId) => NotBuilt();
}
