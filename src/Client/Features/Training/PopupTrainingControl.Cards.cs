namespace Zererizoz.Client;

// The cards of the timed modes, and the popup from which they are entered.
public sealed partial class PopupTrainingControl
{
    readonly WindowPart<EnterPopup> enterDialog = new(Bundle, "EnterPopup");

    /// <summary>The one that the popup shows.</summary>
    FlightMission entered;

    /// <summary>The timed modes in the order of their cards.</summary>
    static FlightMission[] Missions => [Config.DararTomb, Config.BossAnnihilation, Config.TradeShip, Config.Arena, Config.TournamentArenaTrial];

    /// <param name="missions">null for one that the game data doesn't have.</param>
    static void ShowCards(PagedView shelf, params FlightMission[] missions) =>
        shelf.Show(missions.OfType<FlightMission>(), (EntryCard card, FlightMission mission) => card.Show(mission));

    public void OpenEnterPopup(FlightMission mission, TimedStanding standing)
    {
        if (standing.WasMadeUpFor) Ui.Tell("A07_TXT_116");
        if (!enterDialog.IsAwaited) return;
        entered = mission;
        enterDialog.Show(Dialogs, popup => Ui.DayChange.Begun.On(popup, AskAgain)).Show(mission, standing);
    }

    /// <summary>Its counts are the server's.</summary>
    void AskAgain()
    {
        if (enterDialog.IsShown) entered.Ask(entersAtOnce: false);
    }
}
