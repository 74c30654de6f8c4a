/*
 * Connects server messages about flight and counterattacks to the scene. Each class only picks a
 * message body type and gives its base the scene's method to call: ReplyHandler for responses,
 * ServerEventHandler for events. That method is bound when the handler is made, so a handler stays
 * with its scene and another scene needs handlers of its own.
 */
namespace Zererizoz.Client;

sealed class CompleteTakeOffHandler(InGameController scene) : ReplyHandler<CompleteTakeOffResponseBody>(scene.ReceiveCompleteTakeOff);
sealed class CompleteTakeOffEventHandler(InGameController scene) : ServerEventHandler<SEBCompleteTakeOffEventBody>(scene.ReceiveCompleteTakeOffEvent);
sealed class CompleteLandingHandler(InGameController scene) : ReplyHandler<CompleteLandingResponseBody>(scene.ReceiveCompleteLanding);
sealed class CompleteLandingEventHandler(InGameController scene) : ServerEventHandler<SEBCompleteLandingEventBody>(scene.ReceiveCompleteLandingEvent);
/// <summary>
/// Has no reply handler beside it, unlike take-off and landing, which have one for the response and
/// one for the event.
/// </summary>
sealed class ConsumeMountFPEventHandler(InGameController scene) : ServerEventHandler<SEBConsumeMountFPEventBody>(scene.ReceiveConsumeMountFPEvent);

/// <summary>The hero to strike back at may be gone already.</summary>
sealed class CounterAttackTraceTargetSettingHandler(InGameController scene) : ReplyHandler<CounterAttackTraceTargetSettingResponseBody>(
    scene.ReceiveCounterAttackTraceSetting, refused: _ => Log.Info("Not Find Target Player"));
