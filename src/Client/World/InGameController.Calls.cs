/*
 * Holds entry points of the scene's controller, nearly all of which go straight to NotBuilt
 * without using their arguments. The two statue methods differ: they are virtual with empty
 * bodies. Several names also exist with other parameter lists, so the arguments at the call decide
 * which method runs.
 */
namespace Zererizoz.Client;

public partial class InGameController
{
    /// <summary>
    /// The body is empty, not a call to NotBuilt, so a scene without an override ignores the statue
    /// and carries on.
    /// </summary>
    public virtual void CreateArenaStatue(PDArenaStatue statue) { } // only the town has statues
    public virtual void CreateGuildBattlefieldStatue(PDGuildBattlefieldStatue statue) { }
    public void CreateUser(object accountHero) => NotBuilt();
    public void MonstersCount() => NotBuilt();
    public void MovePrevScene() => NotBuilt();
    public void ReceiveCompleteLanding(CompleteLandingResponseBody body) => NotBuilt();
    public void ReceiveCompleteLandingEvent(CompleteLandingResponseBody body) => NotBuilt();
    public void ReceiveCompleteTakeOff(CompleteTakeOffResponseBody body) => NotBuilt();
    public void ReceiveCompleteTakeOffEvent(CompleteTakeOffResponseBody body) => NotBuilt();
    public void ReceiveConsumeMountFPEvent(SEBConsumeMountFPEventBody body) => NotBuilt();
    public void ReceiveCounterAttackTraceSetting(Body body) => NotBuilt();
    /// <summary>
    /// The parameters are typed object, so the compiler accepts anything here and a wrong argument
    /// order would go unnoticed.
    /// </summary>
    public void ReceiveEnterPlayer(object myAccountHero, object accountHeroes, object monsters, object dropObjects) => NotBuilt();
    public void ReceiveEnterUser(object hero) => NotBuilt();
    public void ReceiveExitUser() => NotBuilt();
    /// <summary>
    /// Chosen when the call passes nothing. The virtual method with three values is separate, so
    /// overriding that one does not change this one.
    /// </summary>
    public void ReceiveHeroBeginAttackEvent() => NotBuilt();
    public void ReceiveHeroBeginCastEvent() => NotBuilt();
    public void ReceiveHeroHitEvent() => NotBuilt();
    public void ReceiveMonsterAbnormalStateHitEvent(SEBMonsterAbnormalStateHitEventBody body) => NotBuilt();
    public void ReceiveMonsterAddEvent(object monster) => NotBuilt();
    public void ReceiveMonsterHitEvent(SEBMonsterHitEventBody body) => NotBuilt();
    public void ReceiveMonsterReflectionHitEvent(Body body) => NotBuilt();
    public void ReceiveMoveHeroEvent() => NotBuilt();
    public void ReceiveUnRidePet(UnRidePetResponseBody body) => NotBuilt();
    /// <summary>
    /// Told apart by its body type from the overload that takes SEBUnRidePetEventBody.
    /// </summary>
    public void ReceiveUnRidePetEvent(UnRidePetResponseBody body) => NotBuilt();
    public void ResetObjects() => NotBuilt();
    public void UpdateCollectQuest() => NotBuilt();
    public void UpdateNotLoadingMyPet() => NotBuilt();
    public void UpdateNotLoadingUsers() => NotBuilt();
}
