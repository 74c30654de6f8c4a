namespace Zererizoz.Client;

// A hero in a dungeon's party is asked before the window turns away from it.
public sealed partial class PopupDungeonControl
{
    /// <summary>What the player wanted when he was asked: another dungeon, another page, or the window closed.</summary>
    public enum ExitType { DUNGEON, MENU, CLOSE, SKYDUNGEON, SKYMENU }

    public enum DungeonType { FallenCity, CursedDock, SecretChamber }

    [Child("PopupBackground/ButtonClose")] Button close;

    readonly WindowPart<QuestionDialog> exitDialog = new(Bundle, "PopupExit");

    /// <summary>The player has said that he leaves the party to close the window.</summary>
    bool closesAfterLeaving;

    /// <summary>The chosen dungeon of the party page.</summary>
    public DungeonType _selectDungeon { get; set; }

    /// <summary>The chosen dungeon of the sky page; null on the party page.</summary>
    public SkyDungeon ChosenSky { get; set; }

    /// <summary>The window shows the hero's own party.</summary>
    public bool hasParty { get; set; }

    /// <summary>A refused tab or card is never marked as chosen, so whoever stays finds all as it was.</summary>
    public void OpenExitPopup(ExitType type) => exitDialog.Show(dialogs).Ask(null, () =>
    {
        closesAfterLeaving |= type == ExitType.CLOSE;
        OnClickLeaveParty();
    });

    public void CloseExitPopup() => exitDialog.Hide();

    /// <summary>Asks whether the hero leaves. Whoever goes back from that question stays.</summary>
    public void AskOrStay()
    {
        if (exitDialog.IsShown) CloseExitPopup();
        else OpenExitPopup(ExitType.CLOSE);
    }

    /// <summary>The reply takes the hero to another scene, and the window with him.</summary>
    public void OnClickLeaveParty() =>
        (ChosenSky != null ? SkyDungeonExitEvent : OfChosen(FallenCityExitEvent, CursedDockExitEvent, SecretChamberExitEvent)).Raise();

    T OfChosen<T>(T city, T dock, T chamber) =>
        _selectDungeon switch { DungeonType.FallenCity => city, DungeonType.CursedDock => dock, _ => chamber };

    /// <summary>The hero has been banished from his party.</summary>
    public void UpdateLeaveState()
    {
        (Hero.IsDungeonParty, hasParty, Hero.InDungeonInfo.PartyInstanceId) = (false, false, 0);
        CloseExitPopup();
        if (closesAfterLeaving)
        {
            Ui.CloseDungeonPopup();
            return;
        }
        close.Does(Ui.OnCloseDungeonPopup);
        AskForParties();
    }

    /// <summary>The window closes, and its room with it.</summary>
    public void ReadyToMoveOut() => Hero?.IsDungeonParty = false;

    // --- Flight points for videos ---

    readonly WindowPart<FlightVideoDialog> videoDialog = new(Bundle, "PopupViewAdd");

    public void OpenViewAddPopup()
    {
        if (Advertisement.IsUsedUp(VideoPlace.Dungeons)) Ui.Tell("A25_TXT_061");
        else videoDialog.Show(dialogs).ShowState();
    }

    public void UpdateViewAdvertisementPopup() => videoDialog.Tell(made => made.ShowState());

    // --- The names by which others know them ---

    public SkyDungeon m_SkyDungeon { get => ChosenSky; set => ChosenSky = value; }
}
