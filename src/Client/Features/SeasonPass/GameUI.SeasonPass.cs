namespace Zererizoz.Client;

// What the season pass's replies change on the screen.
public sealed partial class GameUI
{
    internal void UpdatePassPage() => WhenOpen(QuestWindow, window => window.UpdateDeduzPassRewardPopup());

    /// <summary>A reward has found no room in the bag.</summary>
    public void CreateInventoryWarningPopup()
    {
        var warning = CopyOntoCanvas("gui_quests", "PanelPopupDeduzPassWarning");
        warning.Name = "PopupDeduzPassWarning";
        foreach (string button in (string[])["ButtonClose", "ButtonCancel2"])
            warning.Need<Button>($"PopupBackground/{button}").Clicked.On(this, warning.Destroy);
    }

    // --- Called by name only ---

    public void ResponseDeduzPassEventEntryComplete() => UpdatePassPage();
    public void ResponseDeduzPassEventEntryAllComplete() => UpdatePassPage();
    public void ResponseDeduzPassLevelRewardReceive() => UpdatePassPage();
    public void ResponseReceiveSpecialPassReward() => UpdatePassPage();
}
