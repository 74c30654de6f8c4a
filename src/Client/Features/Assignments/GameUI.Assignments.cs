namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseAssignmentPopup() => NotBuilt();
    public void OnCloseAssignmentPopup() => NotBuilt();
    public void OpenAssignmentPopup() => NotBuiltWindow();
    public void UpdateLastTaskRewardAccomplished() => NotBuilt();
}
