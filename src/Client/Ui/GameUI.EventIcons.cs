namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public bool CheckHonorSymbolCount() => NotBuilt<bool>();
    public void TurnAssignmentButton(bool bVisible) => NotBuilt();
    public void TurnCharacterButton(bool bVisible) => NotBuilt();
    public void UpdateDeduzPassEventIcon() => NotBuilt();
    public void UpdateFlashSalePackageIcon() => NotBuilt();
    public void UpdatePickEventButton(int nEventId) => NotBuilt();
    public void UpdateTeamBattlefieldVoteEventIcon() => NotBuilt();
    public void UpdateWorldCupEventIcon() => NotBuilt();
}
