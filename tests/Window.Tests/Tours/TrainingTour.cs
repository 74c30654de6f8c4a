/*
 * Shows the training window's pages and takes a veteran into the modes behind them: mine, island,
 * tower and the timed missions. OpenPage is the way in for the rest: Enter taps a button on a
 * page, while EnterByCard goes through a card and its enter popup, and both return the realm's
 * Run. Tests hold on to that Run to wait for its phase or to end it with a chosen result, so that
 * result screens don't depend on how a fight goes. StoryTour uses EnterByCard too.
 */
using Zererizoz.Client;
using Zererizoz.Client.Tests;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public sealed class TrainingTour
{
    const string Window = "PanelPopupTraining/", Pages = Window + "PopupBackground/Displays/", Panel = "PanelInDungeon/";

    internal static void OpenPage(Tour tour, int page)
    {
        // Opens the window just when it isn't there yet, so pages can be changed in a row without
        // closing it.
        if (GameUI.Inst.TrainingPopup == null) tour.Open("Training");
        tour.Tap($"{Window}PopupBackground/Toggles/Toggle{page}");
    }

    /// <summary>Enters a mode that opens at set times, and looks at its enter popup on the way.</summary>
    internal static Run EnterByCard(Tour tour, string card, string picture = null)
    {
        // Page and shelf follow from the end of the card's name: "DararTomb" lands on the timed
        // page in Grid0, a name ending in "Arena" in Grid1, and one ending in "BattleField" on the
        // battlefield page. A new card has to keep to these endings.
        int page = card.EndsWith("BattleField", StringComparison.Ordinal) ? PopupTrainingControl.BattlefieldPage : PopupTrainingControl.TimedPage;
        int shelf = card.EndsWith("Arena", StringComparison.Ordinal) ? 1 : 0;
        OpenPage(tour, page);
        if (shelf > 0) tour.Tap($"{Pages}Display{page}/Pages/Toggle{shelf}");
        tour.Visit($"{Pages}Display{page}/Scroll View/List/Grid{shelf}/{card}", $"enter-{picture ?? card}");
        return tour.Enter(Window + "Popup/EnterPopup/PopupBackground/Button");
    }

    static Run Enter(Tour tour, int page, string button)
    {
        OpenPage(tour, page);
        return tour.Enter($"{Pages}Display{page}/{button}");
    }

    /// <summary>
    /// Needs the tower's clear screen to be up, and leads to the next floor from inside the dungeon
    /// without going back to the page.
    /// </summary>
    static Run Climb(Tour tour)
    {
        tour.Tap(Panel + "PanelResult/DisplayTowerClear/Board/ButtonClose");
        return tour.Enter(Panel + "PanelBackground/ImageInfoBg/ImageBg/ButtonNext2");
    }

    [Theory, InBothLanguages]
    public void A_veteran_reads_the_pages(string language)
    {
        // The hero comes with floors climbed, training time spent and arena plays used today, so
        // the pages have something to show: the sweep needs cleared floors, and the last arena
        // picture needs earlier plays.
        using var tour = new Tour(language, (realm, hero) =>
        {
            (hero.Of<TowerClimb>().Floor, realm.Today(hero)["TrainingSeconds"], realm.Today(hero)[Venture.Arena.Plays()]) = (12, 3600, 2);
        }, later: TimeSpan.FromMinutes(1));
        // The tower comes last, because the sweep button tapped after the loop is on its page.
        foreach (var (page, name) in (ValueTuple<int, string>[])[(0, "drill"), (1, "island"), (3, "mine"), (6, "bosses"), (7, "battlefields"), (5, "tower")])
        {
            OpenPage(tour, page);
            tour.Look($"training-{name}");
        }
        tour.Visit(Pages + "Display5/ButtonClear", "training-sweep-question");
        tour.Tap(Window + "Popup/PopupAlert/PopupBackground/Buttons/Button0");
        tour.Look("training-sweep", after: 5);
        tour.Tap(Window + "Popup/PopupSweepResult/PopupBackground/ButtonApply");
        OpenPage(tour, PopupTrainingControl.ActualPage);
        tour.Visit(Pages + "Display1/FreeAddEnterButton", "training-video");
        tour.Tap(Window + "Popup/PopupViewAdds/PopupBackground/ButtonClose");
        OpenPage(tour, PopupTrainingControl.TimedPage);
        tour.Look("training-missions");
        tour.Tap(Pages + "Display2/Pages/Toggle1");
        tour.Look("training-arenas");
        tour.Visit($"{Pages}Display2/Scroll View/List/Grid1/Arena", "training-arena-unpaid");

        // What is heard of a fight afterwards.
        tour.CloseWindows();
        // The windows are closed first, since this message is shown outside them. It is built here
        // from texts and sample numbers, without a fight.
        ModeResults.TellOutside(Running.Say("A28_TXT_917", Running.Say("A07_NAME_035"), "68,900", "4,500"));
        tour.Look("defeat-told");
    }

    [Theory, InBothLanguages]
    public void A_veteran_visits_mine_island_and_tower(string language)
    {
        using var tour = new Tour(language);
        Enter(tour, PopupTrainingControl.MinePage, "Button");
        // Picks the crater with the smallest Z and starts collecting by a direct call, so he
        // needn't walk there or be steered.
        var crater = RedevevMineController.Inst.CraterObject.Values.MinBy(crater => crater.Object.Position.Z);
        InGameController.Inst.FindPlayer().CollectSmoke(crater.Object, crater.ArrangeId, crater.InstanceId);
        tour.Until(Panel + "PopupGauge");
        tour.Look("mode-mine", after: 3);
        tour.Leave();

        Enter(tour, PopupTrainingControl.ActualPage, "Button");
        tour.Look("mode-island-shore");
        tour.FightByItself();
        tour.Look("mode-island", after: 6);
        tour.Leave();

        for (int floor = 1; floor <= 3; floor++)
        {
            // The first floor is entered from the page, the later ones from the clear screen of
            // the floor before. That is why each round ends by waiting for that screen.
            var run = floor == 1 ? Enter(tour, PopupTrainingControl.TowerPage, "ButtonChallenge") : Climb(tour);
            tour.Look($"mode-tower-{floor}", after: 6.5f);
            run.End(isWon: true);
            tour.Until(Panel + "PanelResult/DisplayTowerClear");
        }
        tour.Look("mode-tower-won");
    }

    [Theory, InBothLanguages]
    public void A_veteran_flies_the_three_missions(string language)
    {
        (string Scene, int StartMinute, string Result)[] missions =
        [
            ("DararTomb", 2, "DisplayTrainingWin"), ("TradeShip", 7, "DisplayTrainingWin"), ("DararTomb_01", 12, "DisplayTrainingLose"),
            ("BossAnnihilation", 19, "DisplayBossWin"),
        ];
        foreach (var (scene, start, result) in missions)
        {
            // Both forms of the tomb share one card: Split turns "DararTomb_01" into "DararTomb",
            // and the hero's id decides which he gets. Pictures keep the full scene name, so
            // neither overwrites the other.
            bool isAdvanced = scene == "DararTomb_01";
            // Puts the clock 58 seconds before the mission's start: minute 7 gives 7 * 60 - 58 =
            // 362 seconds. That is the time for entering the game and the card, and the wait for
            // the start allows 70.
            using var tour = new Tour(language, isAdvanced ? (_, hero) => hero.Self.heroId = 11 : null, later: TimeSpan.FromSeconds(start * 60 - 58));
            var run = EnterByCard(tour, scene.Split('_')[0], picture: scene);
            tour.Look($"mode-{scene}-waiting");
            tour.Until("the start", () => run.Phase == LocalRealm.Phase.Playing, seconds: 70);
            tour.FightByItself();
            tour.Look($"mode-{scene}", after: 6);
            // The expected screen decides how the run is ended, so the lost mission is lost on
            // purpose.
            run.End(isWon: result != "DisplayTrainingLose");
            tour.Until($"{Panel}PanelResult/{result}");
            tour.Look($"mode-{scene}-result");
        }
    }
}
