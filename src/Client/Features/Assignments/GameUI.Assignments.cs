namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupAssignmentControl> AssignmentWindow = new("gui_assignment", "PanelPopupAssignment", Popup.Assignment)
    {
        Closed = ui => ui.UpdateLastTaskInfo(),
    };

    public void OpenAssignmentPopup() => Open(AssignmentWindow);
    public void OnCloseAssignmentPopup() => OnClose(AssignmentWindow);

    public void GoToLastTaskReward()
    {
        OpenAssignmentPopup();
        WhenOpen(AssignmentWindow, window => window.DisplayMenuPage(1));
    }

    public void UpdateLastTaskInfo()
    {
        UpdateAssignmentButton();
        UpdateAssignSet(false);
        WhenOpen(AssignmentWindow, window => window.UpdateDisplay1());
    }

    public void UpdateLastTaskRewardAccomplished()
    {
        UpdateAssignmentButton();
        WhenOpen(AssignmentWindow, window => window.UpdatePastAssignment());
    }

    public int GetAssignmentCount(TaskEntry assignment) => AssignmentCounts.GetAssignmentCount(assignment);
    public int GetPastAssignmentCount(TaskEntry assignment) => AssignmentCounts.GetPastAssignmentCount(assignment);

    public AssignmentLine AssignmentLine { get; } = new();
    public void UpdateAssignSet(bool bPassQuestPanel) => AssignmentLine.UpdateAssignSet(bPassQuestPanel);
}
