namespace Zererizoz.Client;

public partial class InGameController
{
    public void ChangePvpEnemy(int nAccountId, bool bIsEnemy) => NotBuilt();
    public void DisplayWinner(string sDescription, string sArgs) => NotBuilt();
    public void ReceiveArenaWinnerChangeEvent(SEBArenaWinnerChangeEventBody body) => NotBuilt();
    public void ReceiveBossAnnihilationFinishedEvent(SEBBossAnnihilationFinishedEventBody body) => NotBuilt();
    public void ReceiveEnemyAdd() => NotBuilt();
    public void ReceiveGuildBattlefieldWinnerChangeEvent(SEBGuildBattlefieldWinnerChangeEventBody body) => NotBuilt();
    public void ReceiveNpcBuffReceive() => NotBuilt();
    public void ReceivePKPointChange(SEBPKPointChangeEventBody body) => NotBuilt();
    public void ReceivePartyMemberPlaceEnterEvent(SEBPartyMemberPlaceEnterEventBody body) => NotBuilt();
    public void ReceivePartyMemberPlaceExitEvent(SEBPartyMemberPlaceExitEventBody body) => NotBuilt();
    public void ReceivePartyMemberPositionChangedEvent(SEBPartyMemberPositionChangedEventBody body) => NotBuilt();
    public void ReceiveTournamentArenaWinnerChangeEvent(SEBTournamentArenaWinnerChangeEventBody body) => NotBuilt();
    public void SendNpcBuffReceive() => NotBuilt();
    public void SetFieldPvpMode(int nPvpMode) => NotBuilt();
}
