namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseAssignmentPopup() => NotBuilt();
    public int GetAssignmentCount(TaskEntry assignment) => NotBuilt<int>();
    public int GetPastAssignmentCount(TaskEntry assignment) => NotBuilt<int>();
    public void OnCloseAssignmentPopup() => NotBuilt();
    public void UpdateLastTaskRewardAccomplished() => NotBuilt();
    public void OpenAssignmentPopup() => NotBuiltWindow();
}
