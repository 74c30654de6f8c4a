/*
 * Takes the server's word that a monster has begun an attack or a cast and passes it to the
 * monster's object. The place decides how: in the cursed dock the object is updated at once,
 * elsewhere the attack is added to those it shows in turn. Both methods look the object up by
 * instance id first and drop the message if there is none. The handlers at the end connect the
 * message bodies to the Receive methods.
 */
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

    // Monsters show their attacks one after the other; in the cursed dock there are too many of them to wait.

    public void ReceiveMonsterBeginAttackEvent(float fRotateY, int nAttackNo, long monsterInstanceId)
    {
        var monster = FindMonster(monsterInstanceId);
        // Nothing is kept for a monster without an object, so this attack is not shown later if
        // the object appears.
        if (monster == null) return;
        // A plain attack has no skill number and no target position, so 0 and default fill those
        // places. Motion 3 at rotation 90 is queued as (3, 0, default, 90).
        if (Character.InDungeonInfo.Location == PlayerLocation.CursedDock) monster.UpdateAttack(nAttackNo, fRotateY);
        else monster.AddAttackInfo(nAttackNo, 0, default, fRotateY);
    }

    public virtual void ReceiveMonsterBeginCastEvent(SEBMonsterBeginCastEventBody body)
    {
        // In AddAttackInfo the first argument is the motion number for a plain attack, and -1
        // stands there for a cast. The skill number is fixed at 1 and is not read from the
        // message.
        const int skill = -1, number = 1;
        var monster = FindMonster(body.monsterInstanceId);
        // A cast needs the monster's data as well as its object, where a plain attack needs the
        // object alone.
        if (monster == null || FindMonsterData(body.monsterInstanceId) == null) return;
        if (Character.InDungeonInfo.Location == PlayerLocation.CursedDock) monster.UpdateSkill(body.rotationY, number, body.targetPosition);
        else monster.AddAttackInfo(skill, number, body.targetPosition, body.rotationY);
    }
}

// --- Messages ---

sealed class HeroBeginAttackEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroBeginAttackEventBody>(body => scene.ReceiveHeroBeginAttackEvent(body.accountHeroId, body.attackMotionNo, body.rotationY));

sealed class HeroBeginSkillEventHandler(InGameController scene) : ServerEventHandler<SEBHeroBeginCastEventBody>(scene.ReceiveHeroBeginCastEvent);

/// <summary>
/// The order changes on the way: the rotation goes first and the instance id last.
/// </summary>
sealed class MonsterBeginAttackEventHandler(InGameController scene)
    : ServerEventHandler<SEBMonsterBeginAttackEventBody>(body => scene.ReceiveMonsterBeginAttackEvent(body.rotationY, body.attackMotionNo, body.monsterInstanceId));

sealed class MonsterBeginCastEventHandler(InGameController scene) : ServerEventHandler<SEBMonsterBeginCastEventBody>(scene.ReceiveMonsterBeginCastEvent);
