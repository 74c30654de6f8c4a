/*
 * Leads a veteran through dungeons by tapping the client's windows, and takes pictures on the way.
 * One test wins a story dungeon, the other loses one daily dungeon and taps the way out of a
 * second. The paths are put together from shared beginnings that end in a slash. Nothing is
 * asserted here: the tour gathers complaints at each look and fails the test when it is disposed.
 */
using Zererizoz.Client;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public sealed class InDungeonTour
{
    const string Panel = "PanelInDungeon/", Victory = Panel + "PanelResult/NewDisplayDungeonWin/PopupBackground/";

    const string Window = "PanelPopupDungeon/", Pages = Window + "PopupBackground/Displays/", Shelf = "Scroll View/List/Grid0/";

    /// <summary>
    /// Starts from the HUD, since Open taps a menu button there. It returns once the mode is in
    /// play, with the realm's run, through which a test can end the mode itself.
    /// </summary>
    static Run EnterDaily(Tour tour, string card)
    {
        tour.Open("Dungeon");
        tour.Tap(Window + "PopupBackground/Toggles/Toggle1");
        tour.Tap($"{Pages}Display1/{Shelf}{card}");
        return tour.Enter(Window + "Popup/PopupDaily/PopupBackground/ButtonEnter");
    }

    [Theory, InBothLanguages]
    public void A_veteran_clears_the_quarry_and_picks_cards(string language)
    {
        using var tour = new Tour(language);
        tour.Open("Dungeon");
        tour.Tap($"{Pages}Display0/Continent/{Shelf}Cont3");
        tour.Tap($"{Pages}Display0/Dungeon/{Shelf}Card3");
        tour.Enter(Window + "Popup/PopupStory/PopupBackground/ButtonEnter");
        tour.Tap(Panel + "PanelBackground/ButtonBuff");
        tour.Look("dungeon-buff");
        tour.Tap(Panel + "PopupBPBuff/PopupBackground/ButtonApply");
        tour.FightByItself();
        tour.Look("dungeon-story", after: 4);
        tour.LookAtBoss("dungeon-boss");
        tour.Until(Victory + "ImageTitle", 120);
        tour.Look("dungeon-cards-dealt", after: 4);
        // With the four seconds of the last look, at least nine pass between the victory title and
        // the tap on a card.
        tour.Wait(5);
        tour.Tap(Victory + "Toggles/Toggle1/Toggle");
        tour.Look("dungeon-card-picked", after: 2);
    }

    [Theory, InBothLanguages]
    public void A_veteran_loses_the_trial_and_leaves_the_vault(string language)
    {
        using var tour = new Tour(language);
        var trial = EnterDaily(tour, "CardExp");
        tour.Until(Panel + "PanelBackground/fx_count");
        tour.Look("dungeon-countdown", after: 0.4f);
        tour.FightByItself();
        tour.Look("dungeon-trial", after: 20);
        // Ends the run on the realm's side, so the defeat doesn't hang on how the fight goes.
        trial.End(isWon: false);
        tour.Look("dungeon-lost");
        tour.Tap(Panel + "PanelResult/DisplayDungeonLose/PopupBackground/Button");
        // The windows must be closed before EnterDaily can reach the menu again.
        tour.BackInTown();

        EnterDaily(tour, "CardGold");
        tour.Look("dungeon-vault", after: 13);
        tour.Wait(5);
        tour.Tap(Panel + "PanelBackground/ImageTimeBg/ButtonOut");
        tour.Look("dungeon-leave");
    }
}
