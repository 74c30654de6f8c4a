using System.Numerics;

namespace Zererizoz.Client;

// Blows and casts, as they begin.
public partial class InGameController
{
    PlayerControl OwnControl => FindPlayer().Control;

    // --- What the server is told ---

    public void SendPlayerBeginAttackEvent(int attackerId, int attackNo, Vector3 position, float rotationY) =>
        SendGenericEvent(new CEBHeroBeginAttackEventBody { attackerId = attackerId, attackMotionNo = attackNo, position = position, rotationY = rotationY });

    /// <param name="targetType">1 if the id is a hero's.</param>
    public void SendPlayerAttackHitEvent(int attackerId, long targetId, int targetType)
    {
        var hit = new CEBHeroAttackHitEventBody { attackerId = attackerId, isAutoBattle = OwnControl.IsBlowAutomatic };
        if (targetType == PDHitTarget.kType_Hero) hit.accountHeroId = (int)targetId;
        else hit.monsterInstanceId = targetId;
        SendGenericEvent(hit);
    }

    public void SendPlayerBeginCastEvent(int attackerId, int skillId, float rotationY, Vector3 position, Vector3 targetPosition) =>
        SendGenericEvent(new CEBHeroBeginCastEventBody
        {
            attackerId = attackerId, skillId = skillId, heroPosition = position, heroRotationY = rotationY,
            targetPosition = PlayerControl.IsBuff(skillId) ? position : targetPosition,
        });

    public void SendPlayerBeginSkillEvent(int attackerId, int skillId) =>
        SendGenericEvent(new CEBHeroBeginSkillEventBody { attackerId = attackerId, skillId = skillId, isAutoBattle = OwnControl.IsSkillAutomatic });

    /// <summary>Names those in a skill's area who are still in the scene, each with the place where the skill leaves him.</summary>
    public void SendPlayerSkillHitEvent(int attackerId, List<long> monsterInstanceIds, int skillId, List<int> accountHeroIds, bool tellsServer)
    {
        const int knockBack = 3;
        CMonsterObject[] monsters = [.. monsterInstanceIds.Select(FindMonster).Where(monster => monster != null)];
        CPlayerObject[] heroes = [.. accountHeroIds.Where(id => id != attackerId).Select(FindHero).Where(hero => hero != null)];
        var attacker = FindHero(attackerId);
        if (monsters.Length + heroes.Length == 0 || attacker == null || Config.HeroSkillList.Find(skillId) is not { } skill) return;

        var push = skill.AbnormalState is { AbnormalStateId: knockBack } state ? state : null;
        PDHitTarget[] targets =
        [
            .. monsters.Select(monster => new PDMonsterHitTarget
            {
                monsterInstanceId = monster.InstanceId, position = Landing(monster, monsters[0], !monster.isBoss && CanBePushed(monster.Record)),
            }),
            .. heroes.Select(hero => new PDHeroHitTarget { accountHeroId = hero.Id, position = Landing(hero, heroes[0], true) }),
        ];
        if (tellsServer)
            SendGenericEvent(new CEBHeroSkillHitEventBody
            {
                attackerId = attackerId, skillId = skillId, isAutoBattle = OwnControl.IsSkillAutomatic, targets = targets,
            });

        Vector3 Landing(CObject target, CObject first, bool givesWay)
        {
            var goal = target.Position;
            if (push != null && givesWay)
            {
                // The one in the middle of the area is pushed away from the caster.
                target.Face(skill.AnchorType == SkillAnchor.AtCaster || target == first ? attacker.Position : first.Position);
                goal -= target.Object.Forward with { Y = 0 } * push.Value1;
            }
            Navigation.Blocked(target.Position, goal, out var end, NavigationAreas.Walkable);
            return end;
        }
    }

    static bool CanBePushed(Mob monster) => Config.MonsterList.Find(monster.MonsterId) is not { KnockBackImmune: true };

    // --- What others begin ---

    public virtual void ReceiveHeroBeginAttackEvent(int characterAccountId, int attackNo, float rotationY)
    {
        var hero = FindHero(characterAccountId);
        if (hero != null) hero.UpdateAttack(attackNo, rotationY);
    }

    /// <summary>The player's own hero casts already, and hears only how well he knows the skill by now.</summary>
    public virtual void ReceiveHeroBeginCastEvent(SEBHeroBeginCastEventBody body)
    {
        var hero = FindHero(body.accountHeroId);
        if (hero == null) return;
        if (body.accountHeroId != PlayerId)
        {
            hero.UpdateSkill(body.heroRotationY, body.skillId, body.targetPosition);
            return;
        }
        OwnSkill(body.skillId)?.UpdateSkillDegree(body.skillDegree);
        Ui.UpdateCharacterButton();
    }

    static AccountHeroSkill OwnSkill(int skillId) => Hero.AccountHeroSkillList.Find(skill => skill.HeroSkillId == skillId);

    /// <summary>Monsters show their attacks one after the other.</summary>
    protected virtual bool DoAttacksWait => true;

    public void ReceiveMonsterBeginAttackEvent(float rotationY, int attackNo, long monsterInstanceId)
    {
        var monster = FindMonster(monsterInstanceId);
        if (monster == null) return;
        if (DoAttacksWait) monster.AddAttackInfo(attackNo, 0, default, rotationY);
        else monster.UpdateAttack(attackNo, rotationY);
    }

    public virtual void ReceiveMonsterBeginCastEvent(SEBMonsterBeginCastEventBody body)
    {
        const int skill = -1, number = 1;
        var monster = FindMonster(body.monsterInstanceId);
        if (monster == null || FindMonsterData(body.monsterInstanceId) == null) return;
        if (DoAttacksWait) monster.AddAttackInfo(skill, number, body.targetPosition, body.rotationY);
        else monster.UpdateSkill(body.rotationY, number, body.targetPosition);
    }
}

// --- Messages ---

sealed class HeroBeginAttackEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroBeginAttackEventBody>(body => scene.ReceiveHeroBeginAttackEvent(body.accountHeroId, body.attackMotionNo, body.rotationY));

sealed class HeroBeginSkillEventHandler(InGameController scene) : ServerEventHandler<SEBHeroBeginCastEventBody>(scene.ReceiveHeroBeginCastEvent);

sealed class MonsterBeginAttackEventHandler(InGameController scene)
    : ServerEventHandler<SEBMonsterBeginAttackEventBody>(body =>
        scene.ReceiveMonsterBeginAttackEvent(body.rotationY, body.attackMotionNo, body.monsterInstanceId));

sealed class MonsterBeginCastEventHandler(InGameController scene) : ServerEventHandler<SEBMonsterBeginCastEventBody>(scene.ReceiveMonsterBeginCastEvent);
