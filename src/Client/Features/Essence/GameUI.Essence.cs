namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void SendEssenceExchangeContinentInit(object m_Continent) => NotBuilt();
    public void SendEssenceExchangeNextRound(int m_nContinentId) => NotBuilt();
    public void SendEssenceExchangeRoundRewardReceive(int nContinentId, int nRound) => NotBuilt();
    public void SendEssenceExchangeSubmit(object m_CurrentRound) => NotBuilt();
    public void UpdateEssenceExchangeSubmit() => NotBuilt();
}
