/*
 * Init ties a monster to its mob and sets its scale, spawn place and speed; the other methods only
 * call NotBuilt.
 */
using System.Numerics;

namespace Zererizoz.Client;

public partial class CMonsterObject
{
    public void ChangeTarget() => NotBuilt();

    /// <param name="spawnedPosition">where the monster belongs. The origin stands for the place where it is.</param>
    public void Init(Mob mob, Vector3 spawnedPosition, float fSpawnedRotationY)
    {
        (m_mob, InstanceId, m_monster) = (mob, mob.InstanceId, Config.MonsterList.Find(mob.MonsterId));
        // Multiplies the present scale, so a second Init with a scale of 2 would leave the monster
        // four times as large.
        if (m_monster != null) Object.LocalScale *= m_monster.Scale;
        m_vcSpawnedPosition = spawnedPosition == default ? Position : spawnedPosition;
        m_fSpawnedRotationY = fSpawnedRotationY;
        // Must precede the speed, since Init may run before Start has fetched the agent.
        FetchParts();
        if (m_nav != null) m_nav.Speed = mob.MoveSpeed;
    }

    public void KillHero() => NotBuilt();
    public void SetMonsterOwnership(MonsterOwnerType ownerType, int nOwner, SceneObject trnfOwner) => NotBuilt();
    public void SetMonsterTeleport() => NotBuilt();
    public void SetMonsterType(int nType) => NotBuilt();
    public void SetUserTarget() => NotBuilt();
}
