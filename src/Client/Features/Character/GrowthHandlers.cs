/*
 * Connects the server's replies and an event about growth to the methods that apply them.
 * GameUIController takes the replies, InGameController the event. A handler takes the body apart
 * where the method wants single values.
 */
namespace Zererizoz.Client;

sealed class InitStatHandler(GameUIController ui) : ReplyHandler<InitStatResponseBody>(body => ui.UpdateCharacterStats(
    body.statStrength, body.statAgility, body.statStamina, body.statIntelligence, body.statPoint, body.dia));

/// <summary>
/// The -1 stands for no new diamond count: UpdateCharacterStats writes the count only from 0
/// upwards.
/// </summary>
sealed class SetStatHandler(GameUIController ui) : ReplyHandler<SetStatResponseBody>(body => ui.UpdateCharacterStats(
    body.statStrength, body.statAgility, body.statStamina, body.statIntelligence, body.statPoint, -1));

/// <summary>
/// The method also takes the return code, since a refusal has to refresh the window as well.
/// </summary>
sealed class SetStatAutoDistributionHandler(GameUIController ui)
    : ReplyHandler<SetStatAutoDistributionResponseBody>(ui.UpdateStatAutoDistribution);

// --- Traditions and constellations ---

sealed class AcquireTraditionHandler(GameUIController ui)
    : ReplyHandler<AcquireTraditionResponseBody>(ui.ResponseAcquireTradition, refused: Toasts((101, "A22_TXT_039")));

sealed class TraditionAcquisitionEventHandler(InGameController scene)
    : ServerEventHandler<SEBTraditionAcquisitionEventBody>(scene.ReceiveTraditionAcquisitionEvent);

sealed class AcquireConstellationHandler(GameUIController ui) : ReplyHandler<AcquireConstellationResponseBody>(body =>
{
    ui.ResponseAcquireConstellation(body);
    /// <summary>
    /// Counted for a failed attempt too, as isSuccess isn't looked at.
    /// </summary>
    Config.CountDailyActivity(DailyActiveKind.Stars);
});

sealed class AcquireConstellationStepHandler(GameUIController ui)
    : ReplyHandler<AcquireConstellationStepResponseBody>(ui.ResponseAcquireConstellationStep);
