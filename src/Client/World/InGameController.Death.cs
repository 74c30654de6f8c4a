/*
 * Connects the replies to three ways of reviving, and the server's revival event, to Receive
 * methods of the controller. Each handler gets the scene through its constructor and passes the
 * whole body on. The revival stone's handler also gives a callback for refusals, which shows a
 * toast for one return code.
 */
namespace Zererizoz.Client;

// Heroes who fall and get up again.
public partial class InGameController
{
    /// <summary>The player has killed another hero.</summary>
    public readonly Signal OnPlayerKillUser = new();

    public void PlayerDeadProcess(SEBHeroHitEventBody body) => NotBuilt();

    public void SendHeroInstantRevival() => NotBuilt();
    public void SendDiaInstantRevival() => NotBuilt();
    public void SendRevivalStoneInstantRevival() => NotBuilt();
    public void ReceiveHeroInstantRevival(InstantRevivalResponseBody body) => NotBuilt();
    public void ReceiveDiaInstantRevival(DiaInstantRevivalResponseBody body) => NotBuilt();
    public void ReceiveRevivalStoneInstantRevival(RevivalStoneInstantRevivalResponseBody body) => NotBuilt();
    public void ReceiveHeroInstantRevivalEvent(SEBHeroRevivalEventBody body) => NotBuilt();
}

// --- Messages ---

sealed class HeroInstantRevivalHandler(InGameController scene) : ReplyHandler<InstantRevivalResponseBody>(scene.ReceiveHeroInstantRevival);

sealed class DiaInstantRevivalHandler(InGameController scene) : ReplyHandler<DiaInstantRevivalResponseBody>(scene.ReceiveDiaInstantRevival);

sealed class RevivalStoneInstantRevivalHandler(InGameController scene)
    : ReplyHandler<RevivalStoneInstantRevivalResponseBody>(scene.ReceiveRevivalStoneInstantRevival, refused: code =>
    {
        /// <summary>
        /// The code has its meaning within this reply: StartTakeOffHandler reads the same 103 as
        /// too tired, so the constant cannot be shared. Other codes show no toast here, and the
        /// callback does not call the scene.
        /// </summary>
        const int noStone = 103;
        if (code == noStone) GameUI.Inst.DisplayToastMessage(Config.Dic["A22_TXT_039"], 0, GameUI.ToastPosition.Center);
    });

/// <summary>
/// One event body serves here, whereas the three replies above have a type each.
/// </summary>
sealed class InstanteRevivalEventHandler(InGameController scene) : ServerEventHandler<SEBHeroRevivalEventBody>(scene.ReceiveHeroInstantRevivalEvent);
