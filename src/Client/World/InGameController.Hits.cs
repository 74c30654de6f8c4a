/*
 * Declares what the controller receives about hits, changes of HP and lasting states, for heroes
 * and for monsters. The handlers at the end bind each message type to one Receive method of the
 * scene, and where that method is virtual a derived controller's override is reached. Two of the
 * monster handlers first log a death through a shared LogDeath and then pass the body on. The
 * controller's methods here go to NotBuilt.
 */
namespace Zererizoz.Client;

// What blows do: results, HP, and states that last.
public partial class InGameController
{
    /// <summary>
    /// The handler binds this through the scene object, so a scene that overrides it gets the
    /// message without a handler of its own.
    /// </summary>
    public virtual void ReceiveHeroHitEvent(SEBHeroHitEventBody body) => NotBuilt();
    public virtual void ReceiveMonsterHitEvent(SEBMonsterHitEventBody body) => NotBuilt();
    public virtual void HandleMonsterHitResult(SEBMonsterHitEventBody body) => NotBuilt();
    public virtual void HandleMonsterSkillHitResult(SEBMonsterHitEventBody body) => NotBuilt();
    public virtual void HandleHideMonsterSkillHitResult(SEBMonsterHitEventBody body) => NotBuilt();
    public virtual void HandlePlayerHitResult(SEBHeroHitEventBody body, int nAddDamage) => NotBuilt();
    public virtual void HandleHidePlayerHitResult(SEBHeroHitEventBody body) => NotBuilt();
    public void ReceiveHeroReflectionHitEvent(SEBHeroReflectionDamageHitEventBody body) => NotBuilt();
    public virtual void ReceiveMonsterReflectionHitEvent(SEBMonsterReflectionDamageHitEventBody body) => NotBuilt();
    public void ReceiveHeroHPChangedEvent(SEBHeroHPRestorationEventBody body) => NotBuilt();
    /// <summary>
    /// Takes single values where its neighbours take a body, so MonsterHPRestorationEventHandler
    /// unpacks the message for it.
    /// </summary>
    public void ReceiveMonsterHPRestorationEvent(long lnMonsterInstanceId, int nHp, int nRestoredHP) => NotBuilt();

    // --- States that last ---

    public void ReceiveHeroAbnormalStateHit(SEBHeroAbnormalStateHitEventBody body) => NotBuilt();
    public void ReceiveHeroAbnormalStateFinishEvent(SEBHeroAbnormalStateFinishedEventBody body) => NotBuilt();
    public virtual void ReceiveMonsterAbnormalStateHitEvent(SEBMonsterAbnormalStateHitEventBody body) => NotBuilt();
    public void ReceiveMonsterABnormalStateFinishEvent(SEBMonsterAbnormalStateFinishedEventBody body) => NotBuilt();

    // --- The one whom the hero strikes back at ---

    public void SendCounterAttackTraceTargetSetting(int nAccountHeroId) => NotBuilt();
    public void SendCounterAttackTraceTargetClear() => NotBuilt();
    /// <summary>
    /// An argument of this exact type selects this method over the overload that takes a Body.
    /// </summary>
    public void ReceiveCounterAttackTraceSetting(CounterAttackTraceTargetSettingResponseBody body) => NotBuilt();
}

// --- Messages ---

sealed class HeroHitEventHandler(InGameController scene) : ServerEventHandler<SEBHeroHitEventBody>(scene.ReceiveHeroHitEvent);

sealed class HeroReflectionDamageHitEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroReflectionDamageHitEventBody>(scene.ReceiveHeroReflectionHitEvent);

/// <summary>
/// The names differ on the two sides: the restoration message arrives in ReceiveHeroHPChangedEvent.
/// </summary>
sealed class HeroHPRestorationEventHandler(InGameController scene) : ServerEventHandler<SEBHeroHPRestorationEventBody>(scene.ReceiveHeroHPChangedEvent);

sealed class HeroAbnormalStateHitEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroAbnormalStateHitEventBody>(scene.ReceiveHeroAbnormalStateHit);

sealed class HeroAbnormalStateFinishEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroAbnormalStateFinishedEventBody>(scene.ReceiveHeroAbnormalStateFinishEvent);

sealed class MonsterHitEventHandler(InGameController scene) : ServerEventHandler<SEBMonsterHitEventBody>(scene.ReceiveMonsterHitEvent);

/// <summary>
/// The order matters, as both HP values are plain numbers and a swap would compile: first the HP
/// the monster now has, then the amount it got back.
/// </summary>
sealed class MonsterHPRestorationEventHandler(InGameController scene)
    : ServerEventHandler<SEBMonsterHPRestorationEventBody>(body => scene.ReceiveMonsterHPRestorationEvent(body.monsterInstanceId, body.hp, body.restoredHP));

sealed class MonsterAbnormalFinishEventHandler(InGameController scene)
    : ServerEventHandler<SEBMonsterAbnormalStateFinishedEventBody>(scene.ReceiveMonsterABnormalStateFinishEvent);

/// <summary>
/// The lambda is an argument of the base constructor, where the handler itself cannot be used yet.
/// It can therefore call LogDeath only because that is static.
/// </summary>
sealed class MonsterReflectionDamageHitEventHandler(InGameController scene) : ServerEventHandler<SEBMonsterReflectionDamageHitEventBody>(body =>
{
    /// <summary>
    /// Logged before the controller acts, so this line comes ahead of whatever the death sets off.
    /// </summary>
    LogDeath(body.hp, body.monsterInstanceId, body.attacker);
    scene.ReceiveMonsterReflectionHitEvent(body);
})
{
    // Internal rather than private, because MonsterAbnormalStateHitEventHandler calls it too.
    internal static void LogDeath(int hp, long monsterInstanceId, PDAttacker attacker)
    {
        // HP 0 or below counts as dead, and 1 does not. If the attacker is null or not a hero, the
        // cast gives null and the place after "Killer ::" stays empty.
        if (hp < 1) Log.Info($"Monster Dead :: {monsterInstanceId} Killer :: {(attacker as PDHeroAttacker)?.accountHeroId}");
    }
}

/// <summary>
/// A lasting state can also kill, so this goes the same way as reflected damage: first the log,
/// then the controller.
/// </summary>
sealed class MonsterAbnormalStateHitEventHandler(InGameController scene) : ServerEventHandler<SEBMonsterAbnormalStateHitEventBody>(body =>
{
    MonsterReflectionDamageHitEventHandler.LogDeath(body.hp, body.monsterInstanceId, body.attacker);
    scene.ReceiveMonsterAbnormalStateHitEvent(body);
});
