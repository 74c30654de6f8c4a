namespace Zererizoz.Client;

// The dungeon window, and what passes between its story and daily pages and the request controller.
public sealed partial class GameUI
{
    static readonly Window<PopupDungeonControl> DungeonWindow = new("gui_popupdungeon", "PanelPopupDungeon", Popup.DungeonStory)
    {
        Remains = ui => ui.KeepRoom(), Closing = ui => ui.LeaveDungeonRoom(), Closed = ui => ui.PartyAdvertising.StopAdvertiseTimer(),
    };

    public PopupDungeonControl DungeonPopup => Find(DungeonWindow);

    public void OpenDungeonPopup() => Open(DungeonWindow, window =>
    {
        window.StoryDungeonInfoEvent.On(this, Requests.SendStoryDungeonInfo);
        window.StoryDungeonSweepEvent.On(this, Requests.SendStoryDungeonSweep);
        window.ExpDungeonInfoEvent.On(this, Requests.SendExpDungeonInfo);
        window.GoldDungeonInfoEvent.On(this, Requests.SendGoldDungeonInfo);
        WireDungeonParties(window);
    });

    public void OpenDungeonPopup(int page)
    {
        GoToDungeonPage(page);
        PopupCode = (int)Popup.DungeonStory + page;
    }

    public void OnCloseDungeonPopup()
    {
        Hero.SucceededStoryDungeonId = 0;
        OnClose(DungeonWindow);
    }

    public void CloseDungeonPopup() => Close(DungeonWindow);

    // --- Short ways ---

    public void GoToStoryDungeon() => GoToDungeonPage(PopupDungeonControl.StoryPage);
    public void GoToDailyDungeon() => GoToDungeonPage(PopupDungeonControl.DailyPage);
    public void GotoPartyDungeon() => GoToDungeonPage(PopupDungeonControl.PartyPage);

    void GoToDungeonPage(int page)
    {
        OpenDungeonPopup();
        TellDungeons(window => window.DisplayMenuPage(page));
    }

    // --- Requests and replies ---

    internal void TellDungeons(Action<PopupDungeonControl> tell) => WhenOpen(DungeonWindow, tell);

    public void UpdateStoryDungeonInfo(int id, StoryDungeonInfoResponseBody body)
    {
        TellDungeons(window => window.UpdateStoryDungeonInfo(id, body));
        WhenOpen(AdvanceWindow, window => window.StoryDungeonEnter(id, body));
    }

    public void UpdateExpDungeonInfo(ExpDungeonInfoResponseBody body) => TellDungeons(window => window.UpdateExpDungeonInfo(body));
    public void UpdateGoldDungeonInfo(GoldDungeonInfoResponseBody body) => TellDungeons(window => window.UpdateGoldDungeonInfo(body));
    public void RefuseStoryDungeonSweep() => TellDungeons(window => window.RefuseStoryDungeonSweep());

    public void UpdateStoryDungeonSweep()
    {
        TellDungeons(window => window.UpDateStoryDungeonSweep());
        MenuMarks.UpdateAssignmentButton();
        AssignmentLine.UpdateAssignSet(false);
        OfferNewItems();
    }

    // --- Called by name only ---

    public void GoToCursedDock() => GotoPartyDungeon();
    public void GoToFallenCity() => GotoPartyDungeon();
    public void GoToSecretChamber() => GotoPartyDungeon();
}
