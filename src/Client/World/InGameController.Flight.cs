/*
 * Routes the messages about ridden pets and about flight to the scene's controller. Taking off has
 * three steps (motion, start, complete) and landing has two (start, complete), and each step has a
 * Send method, a method for the reply and one for the server's event. Replies come through
 * ReplyHandler and events through ServerEventHandler, so the two reach different methods even when
 * they concern the same step. The controller's methods here go to NotBuilt.
 */
using System.Numerics;

namespace Zererizoz.Client;

// Pets that are ridden, and heroes in the air.
public partial class InGameController
{
    public void SendRidePet() => NotBuilt();
    public void SendUnRidePet() => NotBuilt();
    public void ReceiveRidePet(RidePetResponseBody body) => NotBuilt();
    /// <summary>
    /// Takes the bare return code, since a refusal is told by its code and not by a response body.
    /// </summary>
    public void ReceiveRidePetError(int returnCode) => NotBuilt();
    public void ReceiveUnRidePet(UnRidePetResponseBody body) => NotBuilt();
    public void ReceiveRidePetEvent(SEBRidePetEventBody body) => NotBuilt();
    /// <summary>
    /// The parameter type is what separates this from the overload for UnRidePetResponseBody, so a
    /// handler bound to the wrong body type would pick the other method.
    /// </summary>
    public void ReceiveUnRidePetEvent(SEBUnRidePetEventBody body) => NotBuilt();
    /// <summary>
    /// The player's own pet is named by a string id, while UpdateUserParticipatePet takes a hero's
    /// id and an int pet id. The two kinds of id are not interchangeable.
    /// </summary>
    public void UpdatePlayerParticipatePet(string sActivateAccountHeroPetId) => NotBuilt();
    public void UpdatePlayerUnParticipatePet() => NotBuilt();
    public void UpdateUserParticipatePet(int nAccountHeroId, int nPetId) => NotBuilt();

    // --- Taking off ---

    public void SendStartTakeOffMotion(Vector3 position) => NotBuilt();
    public void SendStartTakeOff() => NotBuilt();
    public void SendCompleteTakeOff() => NotBuilt();
    /// <summary>
    /// It has no parameter, so nothing of the StartTakeOffMotionResponseBody reaches the
    /// controller, just the fact that the reply came.
    /// </summary>
    public void ReceiveStartTakeOffMotion() => NotBuilt();
    public void ReceiveStartTakeOff(StartTakeOffResponseBody body) => NotBuilt();
    /// <summary>
    /// Called by StartTakeOffHandler for each refusal, whatever its code, and after the toast if
    /// there is one.
    /// </summary>
    public void ReceiveStartTakeOffFail() => NotBuilt();
    public void ReceiveCompleteTakeOff(CompleteTakeOffResponseBody body) => NotBuilt();
    public void ReceiveStartTakeOffMotionEvent(SEBStartTakeOffMotionEventBody body) => NotBuilt();
    public void ReceiveHeroTakeOffMotionCanceledEvent(SEBHeroTakeOffMotionCanceledEventBody body) => NotBuilt();
    public void ReceiveStartTakeOffEvent(SEBStartTakeOffEventBody body) => NotBuilt();
    public void ReceiveCompleteTakeOffEvent(SEBCompleteTakeOffEventBody body) => NotBuilt();

    // --- In the air ---

    public void ReceiveConsumeMountFPEvent(SEBConsumeMountFPEventBody body) => NotBuilt();

    // --- Landing ---

    public void SendStartLanding(Vector3 landingPosition, float fRotationY) => NotBuilt();
    public void SendCompleteLanding() => NotBuilt();
    public void ReceiveStartLanding(StartLandingResponseBody body) => NotBuilt();
    public void ReceiveCompleteLanding(CompleteLandingResponseBody body) => NotBuilt();
    public void ReceiveStartLandingEvent(SEBStartLandingEventBody body) => NotBuilt();
    public void ReceiveCompleteLandingEvent(SEBCompleteLandingEventBody body) => NotBuilt();
    public void ReceiveEndFlyEvent(SEBEndFlyEventBody body) => NotBuilt();
    /// <summary>
    /// Has its own body type and handler beside ReceiveEndFlyEvent, so a change to one does not
    /// carry over to the other.
    /// </summary>
    public void ReceiveMyEndFlyEvent(SEBMyEndFlyEventBody body) => NotBuilt();
}

// --- Messages ---

sealed class StartTakeOffMotionHandler(InGameController scene) : ReplyHandler<StartTakeOffMotionResponseBody>(scene.ReceiveStartTakeOffMotion);

/// <summary>
/// An accepted reply goes to ReceiveStartTakeOff, a refused one through the callback to
/// ReceiveStartTakeOffFail.
/// </summary>
sealed class StartTakeOffHandler(InGameController scene) : ReplyHandler<StartTakeOffResponseBody>(scene.ReceiveStartTakeOff, refused: code =>
{
    /// <summary>
    /// This meaning of 103 holds for this reply; the revival stone's reply uses the same number for
    /// another reason.
    /// </summary>
    const int tooTired = 103;
    if (code == tooTired) GameUI.Inst.DisplayToastMessage(Config.Dic["A02_TXT_098"]);
    /// <summary>
    /// Stands outside the condition so that the controller learns of every refusal. Code 103 gives
    /// the toast and then this call, code 104 this call alone.
    /// </summary>
    scene.ReceiveStartTakeOffFail();
});

sealed class StartLandingHandler(InGameController scene) : ReplyHandler<StartLandingResponseBody>(scene.ReceiveStartLanding);

sealed class StartTakeOffMotionEventHandler(InGameController scene)
    : ServerEventHandler<SEBStartTakeOffMotionEventBody>(scene.ReceiveStartTakeOffMotionEvent);

sealed class HeroTakeOffMotionCanceledEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroTakeOffMotionCanceledEventBody>(scene.ReceiveHeroTakeOffMotionCanceledEvent);

sealed class StartTakeOffEventHandler(InGameController scene) : ServerEventHandler<SEBStartTakeOffEventBody>(scene.ReceiveStartTakeOffEvent);

sealed class StartLandingEventHandler(InGameController scene) : ServerEventHandler<SEBStartLandingEventBody>(scene.ReceiveStartLandingEvent);

sealed class EndFlyEventHandler(InGameController scene) : ServerEventHandler<SEBEndFlyEventBody>(scene.ReceiveEndFlyEvent);

sealed class MyEndFlyEventHandler(InGameController scene) : ServerEventHandler<SEBMyEndFlyEventBody>(scene.ReceiveMyEndFlyEvent);
