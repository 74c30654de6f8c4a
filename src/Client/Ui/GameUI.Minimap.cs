using System.Numerics;

namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CreatePlayerOnMap(Vector3 position, float fRotationY) => NotBuilt();
    public void CreateMonsterOnMap(long lnMonsterId, Vector3 position) => NotBuilt();
    public void CreateNpcOnMap(int nNpcId, Vector3 position, bool bVisibleQuestMark) => NotBuilt();
    public void UpdateMonsterOnMap(long lnMonsterId, Vector3 position) => NotBuilt();
    public void UpdatePlayerOnMap(Vector3 position, float fRotationY) => NotBuilt();
    public void RemoveMonsterOnMap(long lnMonsterInstanceId) => NotBuilt();
}
