namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseAssignmentPopup() => NotBuilt();
    public int GetAssignmentCount(object assignment) => NotBuilt<int>();
    public object GetCountAssign(object assignment) => NotBuilt<object>();
    public int GetPastAssignmentCount(object assignment) => NotBuilt<int>();
    public bool IsDeadTipLowLevelEntryPastAssignment() => NotBuilt<bool>();
    public void OnCloseAssignmentPopup() => NotBuilt();
    public void UpdateLastTaskRewardAccomplished() => NotBuilt();
}
