namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ResponseEssenceExchangeContinentInit(EssenceExchangeContinentInitResponseBody body) => NotBuilt();
    public void ResponseEssenceExchangeNextRound(EssenceExchangeNextRoundResponseBody body) => NotBuilt();
    public void ResponseEssenceExchangeRoundRewardReceive(EssenceExchangeRoundRewardReceiveResponseBody body) => NotBuilt();
    public void ResponseEssenceExchangeSubmit(EssenceExchangeSubmitResponseBody body) => NotBuilt();
    public void SendEssenceExchangeContinentInit(int nContinentId) => NotBuilt();
    public void SendEssenceExchangeNextRound(int nContinentId) => NotBuilt();
    public void SendEssenceExchangeRoundRewardReceive(int nContinentId, int nRound) => NotBuilt();
    public void SendEssenceExchangeSubmit(object essenceExchangeRound) => NotBuilt();
    public void UpdateEssenceExchangeInit() => NotBuilt();
}
