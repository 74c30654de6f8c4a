namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupAssignmentControl> AssignmentWindow = new("gui_assignment", "PanelPopupAssignment", Popup.Assignment) { IsNotBuilt = true };

    public void GoToLastTaskReward()
    {
        OpenAssignmentPopup();
        WhenOpen(AssignmentWindow, window => window.DisplayMenuPage(1));
    }

    public void SendLastTaskInfo() => _controller.SendLastTaskInfo();

    public void UpdateLastTaskInfo()
    {
        UpdateAssignmentButton();
        UpdateAssignSet(false);
        WhenOpen(AssignmentWindow, window => window.UpdateDisplay1());
    }

    public void CloseAssignmentPopup() => NotBuilt();
    public void OnCloseAssignmentPopup() => NotBuilt();
    public void OpenAssignmentPopup() => NotBuiltWindow();
    public void UpdateLastTaskRewardAccomplished() => NotBuilt();
}
