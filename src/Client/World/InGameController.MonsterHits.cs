/*
 * Applies hits, reflected damage and healing to monsters, and takes them out of the scene when
 * their HP falls below 1. ReceiveMonsterHitEvent notes the new HP at once, then either handles the
 * result directly or leaves the body with the attacker's object until the blow lands. The result
 * handlers show the hit if both sides are in sight, and Settle then writes the final values and
 * calls FellMonster on a death. A monster's object and its data are looked up separately, and
 * either may be missing.
 */
namespace Zererizoz.Client;

// Hits on monsters, and their end.
public partial class InGameController
{
    public virtual void ReceiveMonsterHitEvent(SEBMonsterHitEventBody body)
    {
        // The steps below read through body, hitResult and attacker without further checks, so an
        // incomplete message has to stop here.
        if (MissingOf(body) is { } missing)
        {
            Log.Error($"ReceiveMonsterHitEvent {missing}");
            return;
        }
        var result = body.hitResult;
        int attackerId = IdOf(result.attacker);
        // Sets just the last known HP on the object. MobData.Hp and the bar wait until the blow is
        // handled.
        var monster = NoteMonsterHp(body.monsterInstanceId, body.hp);
        // In case that the blow is never seen to land.
        if (body.hp < 1) _view.Run(_view.RemoveObject(attackerId, body.monsterInstanceId));
        if (monster != null)
        {
            monster.MobData.MoveSpeed = body.moveSpeed; // a state that slows it goes by this
            TakeState(monster, result);
        }

        // The attacker counts only if he has both data and an object. Otherwise nobody could carry
        // the pending blow, and it is handled at once.
        var attacker = FindHeroData(attackerId) == null ? null : FindHero(attackerId);
        if (result.skillId != 0)
        {
            // A skill that is not in the list gives null, which does not equal HitsDirectly, so
            // its body waits in the attacker's list. That list can hold several skill hits, unlike
            // the single place for a plain blow.
            if (attacker == null || Config.HeroSkillList.Find(result.skillId)?.SkillType == HitsDirectly) HandleMonsterSkillHitResult(body);
            else attacker.SkillReceivedBodyList.Add(body);
        }
        else if (attacker == null) HandleMonsterHitResult(body);
        else
        {
            // There is room for one pending blow. If one that leaves 40 HP is waiting when one
            // that leaves 10 arrives, the first is handled now and the second takes its place;
            // overwriting it would lose its damage on the bar.
            if (attacker.AttackReceiveBody is { } earlier) HandleMonsterHitResult(earlier);
            attacker.AttackReceiveBody = body;
        }
    }

    /// <summary>
    /// Checks from the outside in, so each test can rely on the one before, and the first missing
    /// link is the one named. Null means that the message is complete.
    /// </summary>
    string MissingOf(SEBMonsterHitEventBody body) =>
        _view == null ? "_view NULL "
        : body == null ? "body NULL"
        : body.hitResult == null ? "body.hitResult NULL"
        : body.hitResult.attacker == null ? "body.hitResult.attacker NULL"
        : null;

    /// <returns>the monster's object, if it has one.</returns>
    CMonsterObject NoteMonsterHp(long id, int hp)
    {
        var monster = FindMonster(id);
        // This runs ahead of what is shown, as a waiting blow has not moved the bar yet.
        if (monster != null) monster.m_nLastHP = hp;
        return monster;
    }

    // --- The blow lands ---

    public virtual void HandleMonsterHitResult(SEBMonsterHitEventBody body)
    {
        // The pattern fails on null, so this block is skipped unless both are in sight. Settle
        // still runs then, and the HP and a death count all the same.
        if (Meet(body) is var (attacker, monster))
        {
            // A miss by the player ends the method before Settle, so MobData keeps its values.
            if (!ShowHit(attacker, monster, body)) return;
            // The player's own effects appear regardless of HidesOthersEffects, which applies to
            // other heroes.
            if (attacker.m_bPlayer || !HidesOthersEffects) attacker.CreateAttackHitEffect(monster.HitPoint);
        }
        Settle(body);
    }

    public virtual void HandleMonsterSkillHitResult(SEBMonsterHitEventBody body)
    {
        var result = body.hitResult;
        if (Meet(body) is var (attacker, monster))
        {
            if (!ShowHit(attacker, monster, body)) return;
            // The skill's own effect appears on the monster that the player has as his target.
            // Others caught by the same skill, and hits by other heroes, get the default effect.
            if (attacker.m_bPlayer && OwnControl.Target == monster) attacker.CreateSkillHitEffect(result.skillId, monster.HitPoint);
            else attacker.CreateDefaultHitEffect(monster.HitPoint);
        }
        // Looked up again because Meet gives nothing when the attacker is out of sight, and the
        // push needs the monster alone.
        var pushed = FindMonster(body.monsterInstanceId);
        // Comes before Settle, which may remove the monster. A dodged hit does not push.
        if (pushed != null && Pushes(result) && CanBePushed(pushed) && !result.isDodged) _view.Run(Knockback(pushed, result.position));
        Settle(body);
    }

    /// <summary>It counts, but nobody sees it land.</summary>
    public virtual void HandleHideMonsterSkillHitResult(SEBMonsterHitEventBody body)
    {
        // hpDamage is the amount lost, so it is negated to lower the bar.
        if (Meet(body) is var (_, monster)) MoveBar(monster.MobData, body.hp, -body.hitResult.hpDamage, body.maxHP);
        Settle(body);
    }

    /// <returns>none unless both are in sight.</returns>
    (CPlayerObject Attacker, CMonsterObject Monster)? Meet(SEBMonsterHitEventBody body)
    {
        var (attacker, monster) = (FindHero(IdOf(body.hitResult.attacker)), FindMonster(body.monsterInstanceId));
        return attacker != null && monster != null ? (attacker, monster) : null;
    }

    /// <returns>false if the player has missed.</returns>
    bool ShowHit(CPlayerObject attacker, CMonsterObject monster, SEBMonsterHitEventBody body)
    {
        // The flash, the camera and the test for a miss belong to the player's own blows; for
        // other heroes just the bar moves.
        if (attacker.m_bPlayer)
        {
            if (!ShowOwnBlow(monster, body.hitResult)) return false;
            monster.PlayHitShining();
            _view.CameraDamageAction(); // also against a block
        }
        MoveBar(monster.MobData, body.hp, -body.hitResult.hpDamage, body.maxHP);
        return true;
    }

    /// <summary>
    /// hp is the new total and change is a difference. With the bar at 100, a hit of 30 that leaves
    /// 70 calls UpdateHp(70) and adds -30. The display gets HpBar, which follows the blows as they
    /// are shown, and not hp.
    /// </summary>
    void MoveBar(Mob monster, int hp, int change, int maxHp)
    {
        monster.UpdateHp(hp);
        monster.HpBar += change;
        Ui.UpdateTargetHp(0, monster.InstanceId, monster.Level, monster.HpBar, maxHp);
    }

    void Settle(SEBMonsterHitEventBody body)
    {
        var monster = FindMonster(body.monsterInstanceId);
        if (monster != null) (monster.MobData.Hp, monster.MobData.MaxHP, monster.MobData.MoveSpeed) = (body.hp, body.maxHP, body.moveSpeed);
        // Tests the message and not the object, so a monster without an object is also cleared
        // from the data and the map.
        if (body.hp < 1) FellMonster(IdOf(body.hitResult.attacker), body.monsterInstanceId);
    }

    /// <summary>A monster has died, seen or not.</summary>
    internal void FellMonster(int killerId, long id)
    {
        // The data must still be there for this, so it comes before MonsterDataManager.Remove. An
        // id whose data is already gone is passed over.
        FindMonsterData(id)?.UpdateHp(0); // its drops wait for this
        var monster = FindMonster(id);
        if (monster != null)
        {
            monster.PlayDeadSound();
            monster.RemoveObject();
            RemoveMonsterManger(killerId, id);
        }
        // From here on the steps run with or without an object, and the count comes last so that
        // it follows the removal.
        MonsterDataManager.Remove(id);
        Ui.RemoveMonsterOnMap(id);
        UpdateMonsterCount();
    }

    // --- Without a blow ---

    /// <summary>The monster has hurt itself on a hero.</summary>
    public virtual void ReceiveMonsterReflectionHitEvent(SEBMonsterReflectionDamageHitEventBody body)
    {
        var monster = NoteMonsterHp(body.monsterInstanceId, body.hp);
        if (monster != null)
        {
            // The player's own damage also appears as a number over the monster. For others the
            // bar moves, with the maximum taken from MobData.
            if (IsOwn(body.attacker)) ShowOwnDamage(monster, body.hp, body.damage, body.hpDamage);
            else MoveBar(monster.MobData, body.hp, -body.hpDamage, monster.MobData.MaxHP);
        }
        if (body.hp < 1) FellMonster(IdOf(body.attacker), body.monsterInstanceId);
    }

    /// <summary>The bar of a monster that the player takes on later must know of it, too.</summary>
    void ShowOwnDamage(CMonsterObject monster, int hp, int damage, int hpDamage)
    {
        // The number shown is damage, while the bar loses hpDamage, and the two can differ.
        Ui.DisplayHUDText(monster.Position, "ATTACK", damage.ToString());
        monster.MobData.Hp = hp;
        monster.MobData.HpBar -= hpDamage;
        // The player is looked up before OwnControl is used. The bar on screen is refreshed if
        // this monster is the current target.
        if (FindPlayer() != null && OwnControl.Target == monster) OwnControl.UpdateTargetHpBar(hp < 1, monster.MobData.HpBar, monster.InstanceId);
    }

    public void ReceiveMonsterHPRestorationEvent(long lnMonsterInstanceId, int nHp, int nRestoredHP)
    {
        NoteMonsterHp(lnMonsterInstanceId, nHp);
        // Works on the data, so a monster without an object heals too. The change is positive
        // here: a restoration of 20 up to 80 calls UpdateHp(80) and adds 20 to the bar.
        if (FindMonsterData(lnMonsterInstanceId) is { } monster) MoveBar(monster, nHp, nRestoredHP, monster.MaxHP);
    }
}

// --- Messages ---

sealed class MonsterHitEventHandler(InGameController scene) : ServerEventHandler<SEBMonsterHitEventBody>(scene.ReceiveMonsterHitEvent);

/// <summary>
/// Unpacks the body because the controller's method takes the id, the new HP and the restored
/// amount one by one.
/// </summary>
sealed class MonsterHPRestorationEventHandler(InGameController scene)
    : ServerEventHandler<SEBMonsterHPRestorationEventBody>(body => scene.ReceiveMonsterHPRestorationEvent(body.monsterInstanceId, body.hp, body.restoredHP));

sealed class MonsterReflectionDamageHitEventHandler(InGameController scene) : ServerEventHandler<SEBMonsterReflectionDamageHitEventBody>(body =>
{
    /// <summary>
    /// Comes first because the next call can remove the monster through FellMonster.
    /// </summary>
    LogDeath(body.hp, body.monsterInstanceId, body.attacker);
    scene.ReceiveMonsterReflectionHitEvent(body);
})
{
    internal static void LogDeath(int hp, long monsterInstanceId, PDAttacker attacker)
    {
        // Uses the same limit as FellMonster's callers, below 1, so the log and the removal agree
        // on what is a death.
        if (hp < 1) Log.Info($"Monster Dead :: {monsterInstanceId} Killer :: {(attacker as PDHeroAttacker)?.accountHeroId}");
    }
}
