namespace Zererizoz.Client;

public partial class GameUIController
{
    public void AccountHeroInfo() => NotBuilt();
    public void OnExitPopupNACommand_Finished() => NotBuilt();
    public void ResponseAccountHeroAdvance(AccountHeroAdvanceResponseBody body) => NotBuilt();
    public void ResponseMoneyBuffUse(MoneyBuffUseResponseBody body) => NotBuilt();
    public void SendAccountHeroAdvance() => NotBuilt();
    public void SendMyAccountHeroInfo() => NotBuilt();
    public void UpdatePingLogAdd() => NotBuilt();
}
