/*
 * Sends the purchase of blessings and applies the reply to the hero.
 */
namespace Zererizoz.Client;

// The buffs that are sold in town.
public partial class InGameController
{
    public void SendNpcBuffReceive() => SendGenericCommand(new NpcBuffReceiveCommandBody());

    public void ReceiveNpcBuffReceive(NpcBuffreceiveResponseBody body)
    {
        Hero.OwnGold -= body.usedOwnGold;
        Hero.Gold -= body.usedUnOwnGold;
        // Must run before the buffs are added, so that the power saved is the one without them.
        Ui.SaveCurrentBattlePower();
        Hero.AddNpcBuff(body.appliedBuffs);
        RememberedBlessing.Keep(Hero.CharacterAccountId, body.appliedBuffs);
        Ui.UpdateBuffs();
    }
}

// --- Messages ---

sealed class NpcBuffReceiveHandler(InGameController scene) : ReplyHandler<NpcBuffreceiveResponseBody>(scene.ReceiveNpcBuffReceive);
