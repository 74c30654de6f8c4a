namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ResponseAccountHeroAdvance(AccountHeroAdvanceResponseBody body) => NotBuilt();
    public void ResponseMoneyBuffUse(MoneyBuffUseResponseBody body) => NotBuilt();
    public void SendAccountHeroAdvance() => NotBuilt();
    public void UpdatePingLogAdd() => NotBuilt();
}
