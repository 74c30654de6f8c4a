namespace Zererizoz.Client;

// The buffs that are sold in town.
public partial class InGameController
{
    public void SendNpcBuffReceive() => SendGenericCommand(new NpcBuffReceiveCommandBody());

    public void ReceiveNpcBuffReceive(NpcBuffreceiveResponseBody body)
    {
        Character.OwnGold -= body.usedOwnGold;
        Character.Gold -= body.usedUnOwnGold;
        Ui.SaveCurrentBattlePower();
        Character.AddNpcBuff(body.appliedBuffs);
        RememberedBlessing.Keep(Character.CharacterAccountId, body.appliedBuffs);
        Ui.UpdateBuffs();
    }
}

// --- Messages ---

sealed class NpcBuffReceiveHandler(InGameController scene) : ReplyHandler<NpcBuffreceiveResponseBody>(scene.ReceiveNpcBuffReceive);
