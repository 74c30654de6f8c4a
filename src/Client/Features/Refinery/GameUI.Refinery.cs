namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void UpdateEssenceExchangeContinentInit() => NotBuilt();
    public void UpdateEssenceExchangeNextRound() => NotBuilt();
    public void UpdateEssenceExchangeRoundRewardReceive() => NotBuilt();
}
