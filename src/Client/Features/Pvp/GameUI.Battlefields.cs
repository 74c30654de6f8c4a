namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void EnterBattleField(int nDv) => NotBuilt();
    public void GoToTournamentArena() => NotBuilt();
    public void SendGuildBattlefieldEnter() => NotBuilt();
    public void UpdateGoldPraise(long lnExp, int nFamePoint) => NotBuilt();
    public void UpdateUnOwnDiaPraise(object rewardExp, object rewardFamePoint) => NotBuilt();
}
