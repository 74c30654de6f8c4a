namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ResponseAccountHeroAdvanceQuestReceive(AccountHeroAdvanceQuestReceiveResponseBody response) => NotBuilt();
    public void ResponseHeroAdvanceQuestClearCountChanged(object heroAdvanceQuestClearCountChangedEventBody) => NotBuilt();
    public void SendAccountHeroAdvanceQuestReceive(int nAdvanceQuestId) => NotBuilt();
}
