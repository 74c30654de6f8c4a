using System.Numerics;

namespace Zererizoz.Client;

public partial class CMonsterObject
{
    public void ChangeTarget() => NotBuilt();
    public void Init(object record, Vector3 spawnedPosition, object spawnedRotationY) => NotBuilt();
    public void KillHero() => NotBuilt();
    public void SetMonsterOwnership(int ownerType, int nOwner, SceneObject trnfOwner) => NotBuilt();
    public void SetMonsterTeleport() => NotBuilt();
    public void SetMonsterType(int nType) => NotBuilt();
    public void SetUserTarget() => NotBuilt();
}
