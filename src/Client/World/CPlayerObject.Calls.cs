using System.Numerics;

namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void AttackProjectileRoutine() => NotBuilt();
    public void CollectSmoke(object trnf, int nArrangeId, long lnInstanceId) => NotBuilt();
    public void CreateEffect(string name, Vector3 position, object sound, object lifeTime) => NotBuilt();
    public void DigMineral() => NotBuilt();
    public bool IsTournamentArenaWinner() => NotBuilt<bool>();
    public void PlayDurationEffect(string effectName, SceneObject trnfParent, bool isPlay, bool isParentPos, Vector3 vecPos, object rotation, bool isSecond) => NotBuilt();
    public void SendCounterAttackTargetSetting() => NotBuilt();
    public void UpdateHudName(string sName) => NotBuilt();
    public void UserCompleteCollectSmoke() => NotBuilt();
    public void UserStartCollectSmoke() => NotBuilt();
    public void UserStopCollectSmoke() => NotBuilt();
}
