using System.Numerics;

namespace Zererizoz.Client;

// Blows and casts, as they begin.
public partial class InGameController
{
    public void SendPlayerBeginAttackEvent(int nAttackerId, int nAttackNo, Vector3 position, float fRotationY) => NotBuilt();
    public void SendPlayerAttackHitEvent(int nAttackerId, long lnMonsterInstanceId, int nDv) => NotBuilt();
    public void SendPlayerBeginCastEvent(int nAttackerId, int nAttackNo, float fRotationY, Vector3 position, Vector3 targetPosition) => NotBuilt();
    public void SendPlayerBeginSkillEvent(int nAttackerId, int nSkillId) => NotBuilt();
    public void SendPlayerSkillHitEvent(int nAttackerId, List<long> lnMonstersInstanceIds, int nAttackNo, List<int> nAccountIds, bool bSend) => NotBuilt();

    public virtual void ReceiveHeroBeginAttackEvent(int characterAccountId, int nAttackNo, float fRotationY) => NotBuilt();
    public virtual void ReceiveHeroBeginCastEvent(SEBHeroBeginCastEventBody body) => NotBuilt();
    public void ReceiveMonsterBeginAttackEvent(float fRotateY, int nAttackNo, long monsterInstanceId) => NotBuilt();
    public virtual void ReceiveMonsterBeginCastEvent(SEBMonsterBeginCastEventBody body) => NotBuilt();
}

// --- Messages ---

sealed class HeroBeginAttackEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroBeginAttackEventBody>(body => scene.ReceiveHeroBeginAttackEvent(body.accountHeroId, body.attackMotionNo, body.rotationY));

sealed class HeroBeginSkillEventHandler(InGameController scene) : ServerEventHandler<SEBHeroBeginCastEventBody>(scene.ReceiveHeroBeginCastEvent);

sealed class MonsterBeginAttackEventHandler(InGameController scene)
    : ServerEventHandler<SEBMonsterBeginAttackEventBody>(body => scene.ReceiveMonsterBeginAttackEvent(body.rotationY, body.attackMotionNo, body.monsterInstanceId));

sealed class MonsterBeginCastEventHandler(InGameController scene) : ServerEventHandler<SEBMonsterBeginCastEventBody>(scene.ReceiveMonsterBeginCastEvent);
