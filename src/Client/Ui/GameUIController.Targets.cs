namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ResponseAccountHeroInfo(AccountHeroInfoResponseBody body) => NotBuilt();
    public void SendAccountHeroInfo(int nAccountHeroId) => NotBuilt();
    public void SendTradeBegin() => NotBuilt();
}
