/*
 * Passes the continent bosses' news to GameUIController: the reply about their state, and the
 * events of a spawn and a death, which first go through a shared filter on the message's code.
 */
using Zererizoz.Wire;

namespace Zererizoz.Client;

sealed class ContinentBossInfoHandler(GameUIController ui) : ReplyHandler<ContinentBossInfoResponseBody>(ui.ResponseContinentBossInfo, log: Silent);

/// <summary>Everyone hears of it. Only events without a code are about the boss of a continent.</summary>
abstract class ContinentBossEventHandler<TBody>(Action<TBody> heard) : ServerEventHandler<TBody>(heard) where TBody : SEBServerEventBody, new()
{
    /// <summary>
    /// Sealed, so that neither event can go round the test. A message with code 5, say, ends here
    /// without a word and never reaches the callback.
    /// </summary>
    protected sealed override void OnHandleEvent(LinkMessage message)
    {
        if (message.Code == 0) base.OnHandleEvent(message);
    }
}

sealed class ContinentBossMonsterSpawnedEventHandler(GameUIController ui)
    : ContinentBossEventHandler<SEBContinentBossMonsterSpawnedEventBody>(ui.EventContinentBossSpawned);

sealed class ContinentBossMonsterDeadEventHandler(GameUIController ui)
    : ContinentBossEventHandler<SEBContinentBossMonsterDeadEventBody>(ui.EventContinentBossDead);
