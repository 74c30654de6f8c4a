namespace Zererizoz.Client;

// The buffs that gold and diamonds buy. One of them runs at a time.
public partial class GameUIController
{
    const int GoldBuff = 1;

    public void SendMoneyBuffUse(int buffId) => SendGenericCommand(new MoneyBuffUseCommandBody { buffId = buffId });

    /// <summary>The reply has what was spent, not what is left.</summary>
    public void ResponseMoneyBuffUse(MoneyBuffUseResponseBody body)
    {
        Hero.Dia -= body.usedDia;
        Hero.Gold -= body.usedGold;
        Hero.OwnGold -= body.usedOwnGold;
        Ui.SaveCurrentBattlePower();
        if (Request<MoneyBuffUseCommandBody>().buffId == GoldBuff) Hero.AddGoldBuff();
        else Hero.AddDiaBuff();
        Ui.UpdateBuffs();
    }
}
