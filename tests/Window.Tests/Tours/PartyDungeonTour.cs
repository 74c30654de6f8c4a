/*
 * Shows party dungeons from the choice of a card to the fight, with residents as companions.
 * Browse picks a page and a card in the dungeon window, SetOut joins the party there and launches
 * its run, and the tests then take pictures inside and leave again. SetOut taps within the page
 * that Browse left open, so Browse has to come first. Both the window and the running dungeon are
 * found through static instances, which change with every scene.
 */
using Xunit;
using Zererizoz.Client;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public sealed class PartyDungeonTour
{
    const string Frame = "PanelPopupDungeon/PopupBackground/", NewParty = "PanelPopupDungeon/Popup/PopupParty/PopupBackground/";

    static GameUI Ui => GameUI.Inst;
    /// <summary>
    /// Worked out at each use, because CurrentPage follows the toggles: page 3 gives
    /// PanelPopupDungeon/PopupBackground/Displays/Display3/. A copy kept in a variable would go on
    /// naming the former page.
    /// </summary>
    static string Page => $"{Frame}Displays/Display{Ui.DungeonPopup.CurrentPage}/";

    static void Browse(Tour tour, int page, int card)
    {
        // The window is opened just when there is none, so two calls in a row, as in the gathering
        // test, work in the same window.
        if (Ui.DungeonPopup == null) tour.Open("Dungeon");
        tour.Tap($"{Frame}Toggles/Toggle{page}");
        // Page is read in the next tap, so CurrentPage needs this moment to follow the toggle.
        tour.Wait(0.3f);
        tour.Tap($"{Page}Dungeon/Scroll View/Viewport/Content/Card{card}");
        tour.Wait(0.3f);
    }

    /// <summary>Joins residents, whose master starts at once.</summary>
    static PartyRun SetOut(Tour tour)
    {
        tour.Tap(Page + "Party/Buttons/Button0");
        tour.Until("the room", () => Running.Hero.IsDungeonParty);
        // Single throws unless the world holds exactly one run, so a tour must have left its last
        // dungeon before it sets out again.
        var run = (PartyRun)tour.Realm.World.Runs.Single();
        run.Launch();
        // Callers reach for the player right away, so both the dungeon's controller and the end of
        // the scene change are awaited.
        tour.Until("the dungeon", () => InGameController.Inst is PartyDungeonController && !Ui.IsSceneChanging);
        tour.Wait(0.5f);
        return run;
    }

    [Theory, InBothLanguages]
    public void A_veteran_gathers_a_party(string language)
    {
        using var tour = new Tour(language);
        Browse(tour, PopupDungeonControl.SkyPage, 1);
        tour.Look("party-sky-page");
        Browse(tour, PopupDungeonControl.PartyPage, 1);
        tour.Look("party-page");
        tour.Tap(Page + "Party/Buttons/Button1");
        tour.Look("party-found");
        tour.Tap(NewParty + "Button");
        tour.Wait(0.3f);
        tour.Tap(Page + "Party/Buttons/ButtonGroup/Button2");
        // The list is given time until Card3 stands in it; Card1 is tapped after that.
        tour.Until(Page + "Party/ImageBg/Scroll View1/Card3/PopupBackground");
        tour.Tap(Page + "Party/ImageBg/Scroll View1/Card1/PopupBackground");
        tour.Look("party-room", after: 0.2f);
        tour.Visit(Frame + "ButtonClose", "party-room-leave");
    }

    [Theory, InBothLanguages]
    public void A_veteran_goes_along_with_residents(string language)
    {
        using var tour = new Tour(language);
        // Page and card are numbers as Browse takes them: the dock is card 1 of page 2. The name
        // goes into the pictures and also decides the ending, since the chamber and the sky are
        // ended as won while the city and the dock are left without a call to End.
        foreach (var (name, page, card) in ((string, int, int)[])[("city", 2, 0), ("dock", 2, 1), ("chamber", 2, 2), ("sky", 3, 0)])
        {
            Browse(tour, page, card);
            var run = SetOut(tour);
            tour.Look($"party-{name}-start");
            tour.Look($"party-{name}", after: 14);
            if (name is "chamber" or "sky")
            {
                run.End(isWon: true);
                tour.Look($"party-{name}-won", after: 3);
            }
            tour.Leave();
        }
    }

    [Theory, InBothLanguages]
    public void A_veteran_sees_every_floor_and_every_sky(string language)
    {
        using var tour = new Tour(language);
        Browse(tour, PopupDungeonControl.PartyPage, 2);
        // The third card of the party page must yield a ChamberRun, whose Links tell which portals
        // join which floors.
        var run = (ChamberRun)SetOut(tour);
        tour.Wait(9);
        // Each round moves one floor up and the loop stops before Boss, so the last pass is from
        // Boss - 1 to Boss.
        for (int floor = 1; floor < ChamberFloor.Boss; floor++)
        {
            // A hidden floor is a detour: the party goes in and comes back to the same floor, so
            // the pass to floor + 1 below still starts from where it should.
            if (run.Links.Any(link => link.floor == floor && link.linkedFloor == ChamberFloor.Hidden))
            {
                Pass(floor, ChamberFloor.Hidden);
                Pass(ChamberFloor.Hidden, floor);
            }
            Pass(floor, floor + 1);
        }
        tour.Leave();
        // Skies count from 1 and cards from 0, so sky 1 is card 0 and sky 5 is card 4.
        for (int sky = 1; sky <= 5; sky++)
        {
            Browse(tour, PopupDungeonControl.SkyPage, sky - 1);
            var dungeon = SetOut(tour);
            InGameController.Inst.FindPlayer().SetPositionByForce(new(-3, 0, 8), -1);
            tour.Look($"party-sky-{sky}", after: 1.5f);
            tour.FightByItself();
            tour.Until("monsters", () => dungeon.Creatures.Any());
            // ToArray takes a copy, so the loop holds even if a death changes Creatures. Each one
            // is struck until it is no longer alive, which clears the way to the boss.
            foreach (var creature in dungeon.Creatures.ToArray())
                while (creature.IsAlive) tour.Realm.World.Combat.Strike(tour.Member.Person, creature, new(1_000));
            tour.LookAtBoss($"party-sky-{sky}-boss");
            tour.Leave();
        }

        void Pass(int floor, int goal)
        {
            // The old controller is kept because arrival is told by another instance having taken
            // its place, with a player already in it.
            var before = SecretChamberController.Inst;
            // Links number their portals one higher than this call takes them: portalId 3 is sent
            // as 2. First throws when no link joins the two floors.
            before.SendSecretChamberPortalEnter(run.Links.First(link => link.floor == floor && link.linkedFloor == goal).portalId - 1);
            tour.Until("the next floor", () => InGameController.Inst != before && InGameController.Inst.FindPlayer() != null);
            tour.Wait(0.5f);
            InGameController.Inst.FindPlayer().SetPositionByForce(new(-3, 0, 9), -1);
            tour.Look($"party-chamber-{goal}", after: 1);
        }
    }
}
