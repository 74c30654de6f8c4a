using System.Numerics;

namespace Zererizoz.Client;

// Hits on heroes, the player's own and others.
public partial class InGameController
{
    const string PlainHit = "mzorel_PlayerHitDefault";
    const float HitEffectTime = 3;

    public virtual void ReceiveHeroHitEvent(SEBHeroHitEventBody body)
    {
        var hero = NoteHeroHp(body.accountHeroId, body.hp);
        if (body.hp < 1)
        {
            TakeLastHit(hero, body);
            return;
        }
        if (body.accountHeroId != PlayerId && FindHeroData(body.accountHeroId) is { } record)
        {
            record.TakeState(body.hitResult);
            if (Pushes(body.hitResult) && !IsMiss(body.hitResult)) record.UpdatePosition(body.hitResult.position);
        }
        if (hero == null)
        {
            HandleHidePlayerHitResult(body);
            return;
        }
        TakeState(hero, body.hitResult);
        if (hero.IsOwn && body.hitResult.attacker is PDHeroAttacker foe && !IsOwn(foe)) hero.Control.FeelBlowOf(foe.accountHeroId);
        bool isTaken = body.hitResult.attacker is PDMonsterAttacker monster
            ? LeaveWith(FindMonster(monster.monsterInstanceId), body)
            : LeaveWith(FindStriker(body.hitResult), body);
        if (!isTaken) HandlePlayerHitResult(body, 0);
    }

    /// <inheritdoc cref="NoteMonsterHp"/>
    /// <returns>the hero's object, if he has one.</returns>
    CPlayerObject NoteHeroHp(int id, int hp)
    {
        var (hero, record) = (FindHero(id), RecordWithBar(id));
        record?.UpdateHeroHP(hp);
        if (hero != null) hero.LastHp = hp;
        else record?.HpBar = hp;
        return hero;
    }

    /// <returns>false for a hit that is to be shown at once. Others wait with the attacker, or count unseen.</returns>
    bool LeaveWith(CMonsterObject attacker, SEBHeroHitEventBody body)
    {
        if (body.hitResult.skillId == 0)
        {
            if (attacker == null || FindMonsterData(attacker.InstanceId) == null) return false;
            attacker.AddAttackHitResult(body, isSkill: false);
            return true;
        }
        int type = attacker == null ? 0 : attacker.Kind?.MonsterSkill?.SkillType ?? 0;
        if (type == SkillAim.Directly) return false;
        if (type == SkillAim.ByArea) attacker.AddAttackHitResult(body, isSkill: true);
        else HandleHidePlayerHitResult(body);
        return true;
    }

    /// <inheritdoc cref="LeaveWith(CMonsterObject, SEBHeroHitEventBody)"/>
    bool LeaveWith(CPlayerObject attacker, SEBHeroHitEventBody body)
    {
        var result = body.hitResult;
        if (result.skillId == 0)
        {
            if (attacker == null || FindHeroData(attacker.Id) == null) return false;
            if (attacker.AttackReceiveHeroHitBody is { } earlier) HandlePlayerHitResult(earlier, 0);
            attacker.AttackReceiveHeroHitBody = body;
            return true;
        }
        if (Config.HeroSkillList.Find(result.skillId)?.SkillType == SkillAim.Directly) return result.damage == 0; // a buff
        if (attacker == null) return false;
        if (attacker.Keep(body, attacker.SkillReceivedPlayerBodyList, result.skillId, hit => hit.accountHeroId == body.accountHeroId) is { } due)
            HandlePlayerHitResult(due, 0);
        return true;
    }

    /// <summary>Death doesn't wait for the blow: the monster strikes it now.</summary>
    void TakeLastHit(CPlayerObject hero, SEBHeroHitEventBody body)
    {
        bool isOwn = body.accountHeroId == PlayerId;
        if (isOwn && hero != null && body.hitResult.damage > 0) Ui.Overheads.PlayerDisplayHUDText(hero.Position, "ATTACKED", body.hitResult.damage.ToString());
        PlayerDeadProcess(body);
        var killer = isOwn && body.hitResult.attacker is PDMonsterAttacker attacker ? FindMonster(attacker.monsterInstanceId) : null;
        if (killer != null && killer.AttackInfoQueue is [var blow, ..]) killer.Play(blow);
        ForgetBlowsOn(body.accountHeroId);
    }

    /// <summary>Drops what monsters have done to a hero and not shown yet.</summary>
    void ForgetBlowsOn(int heroId)
    {
        foreach (var monster in MonsterManager.Values)
            if (monster != null) monster.RemoveAttackInfoUserId(heroId);
    }

    // --- The blow lands ---

    /// <param name="addedDamage">what blows have done that there was no time to show.</param>
    public virtual void HandlePlayerHitResult(SEBHeroHitEventBody body, int addedDamage)
    {
        var hero = FindHero(body.accountHeroId);
        bool isUp = hero != null && !hero.Dead;
        bool counts = body.accountHeroId == PlayerId ? isUp && ShowOwnWound(hero, body.hitResult) : !isUp || ShowWound(hero, body.hitResult);
        // Whoever dodges this blow has still felt those before it.
        if (counts || isUp && addedDamage > 0) MoveBar(body.accountHeroId, body.hp, -addedDamage - (counts ? body.hitResult.hpDamage : 0), body.maxHP);
    }

    /// <summary>It counts, but nobody sees it land. The server has him where it pushed him.</summary>
    public virtual void HandleHidePlayerHitResult(SEBHeroHitEventBody body)
    {
        if (body.hp < 1) PlayerDeadProcess(body);
        var hero = FindHero(body.accountHeroId);
        if (hero != null && Pushes(body.hitResult))
        {
            if (hero.IsOwn) hero.AniResetTrigger();
            if (!hero.Dead && !IsMiss(body.hitResult)) _view.Run(Knockback(hero, body.hitResult.position));
        }
        MoveBar(body.accountHeroId, body.hp, -body.hitResult.hpDamage, body.maxHP);
    }

    /// <returns>whether the hit counts.</returns>
    bool ShowOwnWound(CPlayerObject hero, PDHitResult result)
    {
        if (IsMiss(result))
        {
            Ui.Overheads.PlayerDisplayHUDText(hero.Position, "EVASION", "");
            return false;
        }
        if (result.isBlocked) Ui.Overheads.PlayerDisplayHUDText(hero.Position, "BLOCK", "");
        Ui.Overheads.PlayerDisplayHUDText(hero.Position, result.isCritical ? "CRITICAL" : "ATTACKED", result.damage.ToString());
        if (result.attacker is not PDMonsterAttacker biter) PlayHitEffect(hero, "mzorel_SkillHitDefault");
        else if (FindMonsterData(biter.monsterInstanceId) is { MonsterCharacterId: var model } && FindHeroData(PlayerId) is { } record)
        {
            SoundController.Instance.PlayMonsterSoundFalloff($"sound_mon_{model:0000}_attack_hit", record.Position, 0.5f);
            PlayHitEffect(hero, model is 86 or 105 or 188 ? $"mzorel_PlayerHit_mon{model:0000}" : PlainHit);
        }
        if (!Pushes(result)) return true;
        var attacker = FindHero(IdOf(result.attacker));
        if (attacker != null) hero.Face(attacker.Position);
        hero.AniResetTrigger();
        _view.Run(Knockback(hero, result.position));
        return true;
    }

    /// <inheritdoc cref="ShowOwnWound"/>
    bool ShowWound(CPlayerObject hero, PDHitResult result)
    {
        if (result.attacker is PDMonsterAttacker)
        {
            PlayHitEffect(hero, PlainHit);
            return true;
        }
        var attacker = FindHero(IdOf(result.attacker));
        if (attacker != null)
        {
            if (attacker.IsOwn && !ShowOwnBlow(hero, result)) return false;
            if (attacker.IsOwn || !HidesOthersEffects) attacker.CreateDefaultHitEffect(hero.HitPoint);
        }
        if (Pushes(result)) _view.Run(Knockback(hero, result.position));
        return true;
    }

    void PlayHitEffect(CPlayerObject hero, string name) => _view.PlayCommonEffect(name, hero.Position + Vector3.UnitY, Quaternion.Identity, HitEffectTime);

    // --- Bars ---

    /// <param name="maxHp">none if the server hasn't said.</param>
    void MoveBar(int heroId, int hp, int change, int? maxHp = null)
    {
        if (heroId == PlayerId)
        {
            (Hero.Hp, Hero.HpBar) = (hp, hp < 1 ? 0 : Hero.HpBar + change);
            Ui.HeroCorner.SetHP();
            return;
        }
        if (RecordWithBar(heroId) is not { } record) return;
        if (maxHp is { } most) record.UpdateHeroMaxHP(most);
        if (FindHero(heroId) != null) record.MoveBar(change);
        Ui.TargetPanels.UpdateTargetHp(heroId, 0, record.TotalLevel, record.HpBar, record.MaxHp);
        if (FindHeroData(heroId) != null) Ui.TargetPanels.UpdateTargetPlayerHp(heroId, record.TotalLevel, record.HpBar, record.MaxHp);
    }

    protected virtual AccountHero RecordWithBar(int heroId) => FindHeroData(heroId);

    // --- Without a blow ---

    /// <summary>A hero has hurt himself on the one whom he struck.</summary>
    public void ReceiveHeroReflectionHitEvent(SEBHeroReflectionDamageHitEventBody body)
    {
        var hero = NoteHeroHp(body.accountHeroId, body.hp);
        if (hero != null)
        {
            if (hero.IsOwn) Ui.Overheads.PlayerDisplayHUDText(hero.Position, "ATTACKED", body.damage.ToString());
            else if (IsOwn(body.attacker)) Ui.Overheads.DisplayHUDText(hero.Position, "ATTACK", body.damage.ToString());
            PlayHitEffect(hero, PlainHit);
            if (body.hp < 1) FellHero(hero, body.killer);
        }
        MoveBar(body.accountHeroId, body.hp, -body.hpDamage);
    }

    public void ReceiveHeroHPChangedEvent(SEBHeroHPRestorationEventBody body)
    {
        NoteHeroHp(body.accountHeroId, body.hp);
        MoveBar(body.accountHeroId, body.hp, body.restoredHP);
    }
}

// --- Messages ---

sealed class HeroHitEventHandler(InGameController scene) : ServerEventHandler<SEBHeroHitEventBody>(scene.ReceiveHeroHitEvent);

sealed class HeroReflectionDamageHitEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroReflectionDamageHitEventBody>(scene.ReceiveHeroReflectionHitEvent);

sealed class HeroHPRestorationEventHandler(InGameController scene) : ServerEventHandler<SEBHeroHPRestorationEventBody>(scene.ReceiveHeroHPChangedEvent);
