namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void BattlefieldBattleStart() => NotBuilt();
    public void EnterBattleField(int nDv) => NotBuilt();
    public void GoToTournamentArena() => NotBuilt();
    public void SendGuildBattlefieldEnter() => NotBuilt();
    public void UpdateArenaMember(object list) => NotBuilt();
    public void UpdateBattleFieldMember(object list) => NotBuilt();
    public void UpdateGoldPraise(long lnExp, int nFamePoint) => NotBuilt();
    public void UpdateTournamentArenaFinalMember(object list) => NotBuilt();
    public void UpdateTournamentArenaTrialMember(object list) => NotBuilt();
    public void UpdateUnOwnDiaPraise(object rewardExp, object rewardFamePoint) => NotBuilt();
}
