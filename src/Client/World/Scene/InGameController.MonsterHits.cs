namespace Zererizoz.Client;

// Hits on monsters, and their end.
public partial class InGameController
{
    public virtual void ReceiveMonsterHitEvent(SEBMonsterHitEventBody body)
    {
        if (MissingOf(body) is { } missing)
        {
            Log.Error($"ReceiveMonsterHitEvent {missing}");
            return;
        }
        var result = body.hitResult;
        int attackerId = IdOf(result.attacker);
        var monster = IsMiss(result) ? FindMonster(body.monsterInstanceId) : NoteMonsterHp(body.monsterInstanceId, body.hp);
        if (FindMonsterData(body.monsterInstanceId) is { } record)
        {
            (record.MaxHP, record.MoveSpeed) = (body.maxHP, body.moveSpeed);
            if (Pushes(result) && !IsMiss(result) && CanBePushed(record)) record.UpdatePosition(result.position, record.RotationY);
        }
        if (monster == null)
        {
            if (body.hp < 1) FellMonster(attackerId, body.monsterInstanceId);
            return;
        }
        // In case that the blow is never seen to land.
        if (body.hp < 1) _view.Run(_view.RemoveObject(attackerId, body.monsterInstanceId));
        TakeState(monster, result);

        var attacker = FindHeroData(attackerId) == null ? null : FindStriker(result);
        if (result.skillId != 0)
        {
            if (attacker == null || Config.HeroSkillList.Find(result.skillId)?.SkillType == SkillAim.Directly) HandleMonsterSkillHitResult(body);
            else if (attacker.Keep(body, attacker.SkillReceivedBodyList, result.skillId, hit => hit.monsterInstanceId == body.monsterInstanceId) is { } due)
                HandleMonsterSkillHitResult(due);
        }
        else if (attacker == null) HandleMonsterHitResult(body);
        else
        {
            if (attacker.AttackReceiveBody is { } earlier) HandleMonsterHitResult(earlier);
            attacker.AttackReceiveBody = body;
        }
    }

    string MissingOf(SEBMonsterHitEventBody body) =>
        _view == null ? "_view NULL "
        : body == null ? "body NULL"
        : body.hitResult == null ? "body.hitResult NULL"
        : body.hitResult.attacker == null ? "body.hitResult.attacker NULL"
        : null;

    /// <summary>The record knows at once. The bar follows when the blow is seen to land; without an object there is nothing to see.</summary>
    /// <returns>the monster's object, if it has one.</returns>
    CMonsterObject NoteMonsterHp(long id, int hp)
    {
        var monster = FindMonster(id);
        var record = monster != null ? monster.Record : FindMonsterData(id);
        record?.UpdateHp(hp);
        if (record != null) StoryVoices.Follow(record);
        if (monster != null) monster.LastHp = hp;
        else record?.HpBar = hp;
        return monster;
    }

    // --- The blow lands ---

    public virtual void HandleMonsterHitResult(SEBMonsterHitEventBody body)
    {
        var (attacker, monster) = Parties(body);
        if (!ShowHit(attacker, monster, body)) return;
        if (attacker != null && monster != null && (attacker.IsOwn || !HidesOthersEffects)) attacker.CreateAttackHitEffect(monster.HitPoint);
        Settle(body);
    }

    public virtual void HandleMonsterSkillHitResult(SEBMonsterHitEventBody body)
    {
        var result = body.hitResult;
        var (attacker, monster) = Parties(body);
        if (!ShowHit(attacker, monster, body)) return;
        if (attacker != null && monster != null)
        {
            if (attacker.IsOwn && OwnControl.Target == monster) attacker.CreateSkillHitEffect(result.skillId, monster.HitPoint);
            else attacker.CreateDefaultHitEffect(monster.HitPoint);
        }
        if (monster != null && Pushes(result) && CanBePushed(monster.Record) && !result.isDodged) _view.Run(Knockback(monster, result.position));
        Settle(body);
    }

    /// <summary>It counts, but nobody sees it land.</summary>
    public virtual void HandleHideMonsterSkillHitResult(SEBMonsterHitEventBody body)
    {
        MoveBar(Parties(body).Monster, -body.hitResult.hpDamage);
        Settle(body);
    }

    /// <returns>the objects of both, as far as they are in sight.</returns>
    (CPlayerObject Attacker, CMonsterObject Monster) Parties(SEBMonsterHitEventBody body) =>
        (FindHero(IdOf(body.hitResult.attacker)), FindMonster(body.monsterInstanceId));

    /// <returns>false if the player has missed.</returns>
    bool ShowHit(CPlayerObject attacker, CMonsterObject monster, SEBMonsterHitEventBody body)
    {
        if (monster == null) return true;
        if (attacker != null && attacker.IsOwn)
        {
            if (!ShowOwnBlow(monster, body.hitResult)) return false;
            monster.PlayHitShining();
            _view.CameraDamageAction(); // also against a block
        }
        MoveBar(monster, -body.hitResult.hpDamage);
        return true;
    }

    void MoveBar(CMonsterObject monster, int change)
    {
        if (monster == null) return;
        var record = monster.Record;
        record.MoveBar(change);
        Ui.TargetPanels.UpdateTargetHp(0, record.InstanceId, record.Level, record.HpBar, record.MaxHP);
    }

    void Settle(SEBMonsterHitEventBody body)
    {
        if (body.hp < 1) FellMonster(IdOf(body.hitResult.attacker), body.monsterInstanceId);
    }

    /// <summary>A monster has died, seen or not.</summary>
    internal void FellMonster(int killerId, long id)
    {
        FindMonsterData(id)?.HasFallen = true;
        var monster = FindMonster(id);
        if (monster != null)
        {
            MoveBar(monster, -monster.Record.HpBar);
            monster.PlayDeadSound();
            monster.RemoveObject();
            RemoveMonsterManger(killerId, id);
        }
        MonsterDataManager.Remove(id);
        Ui.RemoveMonsterOnMap(id);
        UpdateMonsterCount();
    }

    // --- Without a blow ---

    /// <summary>The monster has hurt itself on a hero.</summary>
    public virtual void ReceiveMonsterReflectionHitEvent(SEBMonsterReflectionDamageHitEventBody body)
    {
        HurtMonster(body.monsterInstanceId, body.hp, body.damage, body.hpDamage, body.attacker);
        if (body.hp < 1) FellMonster(IdOf(body.attacker), body.monsterInstanceId);
    }

    void HurtMonster(long id, int hp, int damage, int hpDamage, PDAttacker by)
    {
        var monster = NoteMonsterHp(id, hp);
        if (monster != null && IsOwn(by)) Ui.Overheads.DisplayHUDText(monster.Position, "ATTACK", damage.ToString());
        MoveBar(monster, -hpDamage);
    }

    public void ReceiveMonsterHPRestorationEvent(long monsterInstanceId, int hp, int restoredHp) =>
        MoveBar(NoteMonsterHp(monsterInstanceId, hp), restoredHp);
}

// --- Messages ---

sealed class MonsterHitEventHandler(InGameController scene) : ServerEventHandler<SEBMonsterHitEventBody>(scene.ReceiveMonsterHitEvent);

sealed class MonsterHPRestorationEventHandler(InGameController scene)
    : ServerEventHandler<SEBMonsterHPRestorationEventBody>(body => scene.ReceiveMonsterHPRestorationEvent(body.monsterInstanceId, body.hp, body.restoredHP));

sealed class MonsterReflectionDamageHitEventHandler(InGameController scene) : ServerEventHandler<SEBMonsterReflectionDamageHitEventBody>(body =>
{
    LogDeath(body.hp, body.monsterInstanceId, body.attacker);
    scene.ReceiveMonsterReflectionHitEvent(body);
})
{
    internal static void LogDeath(int hp, long monsterInstanceId, PDAttacker attacker)
    {
        if (hp < 1) Log.Info($"Monster Dead :: {monsterInstanceId} Killer :: {(attacker as PDHeroAttacker)?.accountHeroId}");
    }
}
