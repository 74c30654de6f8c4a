/*
 * Passes the pass's requests on to the controller and redraws the pass in the quest window once a
 * reply is in. The reply methods get no data: they redraw from the hero's state, so that must be
 * changed before they are called.
 */
namespace Zererizoz.Client;

// What the pass's page of the quest window asks of the server, and what the replies change.
public sealed partial class GameUI
{
    public void SendDeduzPassEventEntryComplete(int nEventId, int nEntryId) => _controller.SendDeduzPassEventEntryComplete(nEventId, nEntryId);
    public void ResponseDeduzPassEventEntryComplete() => UpdatePassPage();

    public void SendDeduzPassEventEntryAllComplete(int nEventId) => _controller.SendDeduzPassEventEntryAllComplete(nEventId);
    public void ResponseDeduzPassEventEntryAllComplete() => UpdatePassPage();

    public void SendDeduzPassLevelRewardReceive(int nEventId, int nLevel) => _controller.SendDeduzPassLevelRewardReceive(nEventId, nLevel);
    public void ResponseDeduzPassLevelRewardReceive() => UpdatePassPage();

    public void SendDeduzPassSpecialPassRewardReceive(int nEventId) => _controller.SendDeduzPassSpecialPassRewardReceive(nEventId);
    public void ResponseReceiveSpecialPassReward() => UpdatePassPage();

    /// <summary>
    /// One redraw serves all four replies, because the window reads everything afresh from the
    /// pass's state.
    /// </summary>
    void UpdatePassPage() => WhenOpen(QuestWindow, window => window.UpdateDeduzPassRewardPopup());

    /// <summary>A reward has found no room in the bag.</summary>
    public void CreateInventoryWarningPopup()
    {
        var warning = CopyOntoCanvas("gui_quests", "PanelPopupDeduzPassWarning");
        warning.Name = "PopupDeduzPassWarning";
        // Both buttons only destroy this copy. Nothing is sent, and the next warning makes a copy
        // of its own.
        foreach (string button in (string[])["ButtonClose", "ButtonCancel2"])
            warning.Need<Button>($"PopupBackground/{button}").Clicked.On(this, warning.Destroy);
    }
}
