namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void UpdateGoldPraise(long lnExp, int nFamePoint) => NotBuilt();
    public void UpdateUnOwnDiaPraise(object rewardExp, object rewardFamePoint) => NotBuilt();
}
