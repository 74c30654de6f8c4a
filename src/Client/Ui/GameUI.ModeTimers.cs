namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void ForcedJoinParty(int nDungeonType, int nInstanceId) => NotBuilt();
    public void OpenBattleFieldResultPopup(object battleFieldResult) => NotBuilt();
    public void OpenLoginTrainingPopup() => NotBuilt();
    public void OpenTeamBattleFieldResultPopup(object teamBattleFieldResult) => NotBuilt();
    public void OpenTournamentArenaFinalResultPopup(object result) => NotBuilt();
    public void OpenTournamentArenaTrialResultPopup(object result) => NotBuilt();
    public void PartyDungoenAdvertiseButtonTimer() => NotBuilt();
}
