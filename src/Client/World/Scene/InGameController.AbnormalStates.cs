using System.Numerics;

namespace Zererizoz.Client;

// States that last: what they do from moment to moment, and their end.
public partial class InGameController
{
    public virtual void ReceiveMonsterAbnormalStateHitEvent(SEBMonsterAbnormalStateHitEventBody body)
    {
        HurtMonster(body.monsterInstanceId, body.hp, body.damage, body.hpDamage, body.attacker);
        if (body.hp < 1) FellMonster(IdOf(body.attacker), body.monsterInstanceId);
    }

    public void ReceiveHeroAbnormalStateHit(SEBHeroAbnormalStateHitEventBody body)
    {
        var hero = NoteHeroHp(body.accountHeroId, body.hp);
        if (hero != null)
        {
            if (hero.IsOwn) ShowOwnPain(hero, body.damage);
            else ShowPain(hero, FindHero(IdOf(body.attacker)), body.damage);
            if (body.hp < 1) FellHero(hero, body.killer);
        }
        MoveBar(body.accountHeroId, body.hp, -body.hpDamage);
    }

    void ShowOwnPain(CPlayerObject hero, int damage)
    {
        Ui.Overheads.PlayerDisplayHUDText(hero.Position, "", damage.ToString());
        PlayHitEffect(hero, PlainHit);
    }

    void ShowPain(CPlayerObject hero, CPlayerObject attacker, int damage)
    {
        if (attacker == null) return;
        if (attacker.IsOwn)
        {
            Ui.Overheads.DisplayHUDText(hero.Position, "ATTACKED", damage.ToString());
            PlayHitEffect(hero, PlainHit);
            _view.CameraDamageAction();
        }
        if (attacker.IsOwn || !HidesOthersEffects)
            _view.PlayHeroEffect(attacker.BaseClass, $"mzorel_{attacker.WeaponIndex}_AttackHit", hero.HitPoint, Quaternion.Identity, HitEffectTime);
    }

    public void ReceiveHeroAbnormalStateFinishEvent(SEBHeroAbnormalStateFinishedEventBody body)
    {
        FindHeroData(body.accountHeroId)?.EndState(body.abnormalStateInstanceId);
        WithHero(body.accountHeroId, hero => hero.RemoveAbnormalState(body.abnormalStateInstanceId, null));
    }

    public void ReceiveMonsterABnormalStateFinishEvent(SEBMonsterAbnormalStateFinishedEventBody body)
    {
        FindMonsterData(body.monsterInstanceId)?.MoveSpeed = body.moveSpeed;
        var monster = FindMonster(body.monsterInstanceId);
        if (monster != null) monster.RemoveAbnormalState(body.abnormalStateInstanceId, body);
    }

    // --- The one whom the hero strikes back at ---

    public void SendCounterAttackTraceTargetSetting(int accountHeroId)
    {
        Log.Info($"SendCounterAttackTraceTargetSetting ::: nAccountHeroId ::: {accountHeroId}");
        SendGenericCommand(new CounterAttackTraceTargetSettingCommandBody { targetId = accountHeroId });
    }

    public void ReceiveCounterAttackTraceSetting(CounterAttackTraceTargetSettingResponseBody body)
    {
        if (FindPlayer() is not { AttackerId: > 0 } player) return;
        player.IsAttackedByHero = true;
        OwnControl.CounterAttackTraceTargetSetting();
    }

    public void SendCounterAttackTraceTargetClear()
    {
        FindPlayer().AttackerId = 0;
        SendGenericEvent(new CEBCounterAttackTraceTargetClearEventBody());
    }
}

// --- Messages ---

sealed class HeroAbnormalStateHitEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroAbnormalStateHitEventBody>(scene.ReceiveHeroAbnormalStateHit);

sealed class HeroAbnormalStateFinishEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroAbnormalStateFinishedEventBody>(scene.ReceiveHeroAbnormalStateFinishEvent);

sealed class MonsterAbnormalFinishEventHandler(InGameController scene)
    : ServerEventHandler<SEBMonsterAbnormalStateFinishedEventBody>(scene.ReceiveMonsterABnormalStateFinishEvent);

sealed class MonsterAbnormalStateHitEventHandler(InGameController scene) : ServerEventHandler<SEBMonsterAbnormalStateHitEventBody>(body =>
{
    MonsterReflectionDamageHitEventHandler.LogDeath(body.hp, body.monsterInstanceId, body.attacker);
    scene.ReceiveMonsterAbnormalStateHitEvent(body);
});

/// <summary>The hero to strike back at may be gone already.</summary>
sealed class CounterAttackTraceTargetSettingHandler(InGameController scene) : ReplyHandler<CounterAttackTraceTargetSettingResponseBody>(
    scene.ReceiveCounterAttackTraceSetting, refused: _ => Log.Info("Not Find Target Player"));
