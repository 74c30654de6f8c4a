/*
 * Opens and closes the assignment window and carries changes in the tasks to whatever shows them.
 * The two update methods run after the controller has stored a server reply, so they only redraw
 * from data already held. The menu mark is refreshed each time, the window's page only when it is
 * open.
 */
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
        // 1 must match PastTab in PopupAssignmentControl, which is private there.
        WhenOpen(AssignmentWindow, window => window.DisplayMenuPage(1));
    }

    public void UpdateLastTaskInfo()
    {
        MenuMarks.UpdateAssignmentButton();
        // False lets the quest panel turn to this line when the day has just become done.
        AssignmentLine.UpdateAssignSet(false);
        WhenOpen(AssignmentWindow, window => window.UpdateDisplay1());
    }

    public void UpdateLastTaskRewardAccomplished()
    {
        MenuMarks.UpdateAssignmentButton();
        WhenOpen(AssignmentWindow, window => window.UpdatePastAssignment());
    }

    public AssignmentLine AssignmentLine { get; } = new();

    // --- Called by name only ---

    public int GetAssignmentCount(TaskEntry assignment) => AssignmentCounts.GetAssignmentCount(assignment);
    public int GetPastAssignmentCount(TaskEntry assignment) => AssignmentCounts.GetPastAssignmentCount(assignment);
    public void UpdateAssignSet(bool keepsQuestPanel) => AssignmentLine.UpdateAssignSet(keepsQuestPanel);
}
