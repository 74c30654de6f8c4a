/*
 * Hands the hero's effect, smoke, mining and projectile calls straight to NotBuilt. No argument is
 * read and no field of the hero is touched here, so these methods ask for no order among
 * themselves.
 */
using System.Numerics;

namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void AttackProjectileRoutine() => NotBuilt();
    public void CollectSmoke(object trnf, int nArrangeId, long lnInstanceId) => NotBuilt();
    /// <summary>
    /// sound and lifeTime are plain objects, so the compiler accepts anything for them.
    /// </summary>
    public void CreateEffect(string name, Vector3 position, object sound, object lifeTime) => NotBuilt();
    public void DigMineral() => NotBuilt();
    public void PlayDurationEffect(string effectName, SceneObject trnfParent, bool isPlay, bool isParentPos, Vector3 vecPos, Vector3 rotation, bool isSecond) => NotBuilt();
    public void PlayCompleteEffect(string effectName) => NotBuilt();
    public void SetVisibleDurationEffect(bool bVisible) => NotBuilt();
    public void UserCompleteCollectSmoke() => NotBuilt();
    public void UserStartCollectSmoke() => NotBuilt();
    public void UserStopCollectSmoke() => NotBuilt();
}
