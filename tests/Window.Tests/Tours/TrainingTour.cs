using Zererizoz.Client;
using Zererizoz.Client.Tests;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public sealed class TrainingTour
{
    const string Window = "PanelPopupTraining/", Pages = Window + "PopupBackground/Displays/", Panel = "PanelInDungeon/";

    static void OpenPage(Tour tour, int page)
    {
        GameUI.Inst.OpenTrainingPopup();
        tour.Tap($"{Window}PopupBackground/Toggles/Toggle{page}");
    }

    static Run Enter(Tour tour, string scene)
    {
        GameUI.Inst.Run(GameUI.Inst.LoadScene, scene);
        tour.UntilInPlay();
        return tour.Realm.World.Find(tour.Saved.Id).Member.Run;
    }

    static void Fight(Tour tour)
    {
        const string auto = "PanelMenuRight/ToggleAuto";
        if (!SceneObject.Named(auto).Get<Toggle>().IsOn) tour.Tap(auto);
    }

    static void Leave(Tour tour)
    {
        GameUI.Inst.m_DungeonUI.Mode.DungeonExit();
        tour.Until("the town", () => InGameController.Inst.IsField && StartScreens.IsInPlay);
    }

    [Theory, InBothLanguages]
    public void A_veteran_reads_the_pages(string language)
    {
        using var tour = new Tour(language, (realm, hero) => (hero.Of<TowerClimb>().Floor, realm.Today(hero)["TrainingSeconds"]) = (12, 3600),
            later: TimeSpan.FromMinutes(1));
        foreach (var (page, name) in (ValueTuple<int, string>[])[(0, "drill"), (1, "island"), (3, "mine"), (6, "bosses"), (7, "battlefields"), (5, "tower")])
        {
            OpenPage(tour, page);
            tour.Look($"training-{name}");
        }
        tour.Tap(Pages + "Display5/ButtonClear");
        tour.Tap(Window + "Popup/PopupAlert/PopupBackground/Buttons/Button0");
        tour.Look("training-sweep", after: 5);
        tour.Tap(Window + "Popup/PopupSweepResult/PopupBackground/ButtonApply");
        OpenPage(tour, 2);
        tour.Look("training-missions");
        tour.Tap(Pages + "Display2/Scroll View/List/Grid0/DararTomb");
        tour.Look("training-enter");
        tour.Tap(Window + "Popup/EnterPopup/PopupBackground/ButtonClose");
        tour.Tap(Pages + "Display2/Pages/Toggle1");
        tour.Look("training-arenas");
    }

    [Theory, InBothLanguages]
    public void A_veteran_visits_mine_island_and_tower(string language)
    {
        using var tour = new Tour(language);
        Enter(tour, "Velmoria");
        var crater = RedevevMineController.Inst.CraterObject.Values.MinBy(crater => crater.Object.Position.Z);
        InGameController.Inst.FindPlayer().CollectSmoke(crater.Object, crater.ArrangeId, crater.InstanceId);
        tour.Until(Panel + "PopupGauge");
        tour.Look("mode-mine", after: 3);
        Leave(tour);

        Enter(tour, "CoralIsland");
        tour.Look("mode-island-shore");
        Fight(tour);
        tour.Look("mode-island", after: 6);
        Leave(tour);

        for (int floor = 1; floor <= 3; floor++)
        {
            var run = Enter(tour, $"Abyss0{floor}");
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
            ("DararTomb", 3, "DisplayTrainingWin"), ("TradeShip", 8, "DisplayTrainingWin"), ("DararTomb_01", 13, "DisplayTrainingLose"),
            ("BossAnnihilation", 19, "DisplayBossWin"),
        ];
        foreach (var (scene, start, result) in missions)
        {
            using var tour = new Tour(language, later: TimeSpan.FromSeconds(start * 60 - 58));
            var run = Enter(tour, scene);
            tour.Look($"mode-{scene}-waiting");
            tour.Until("the start", () => run.Phase == LocalRealm.Phase.Playing, seconds: 70);
            Fight(tour);
            tour.Look($"mode-{scene}", after: 6);
            run.End(isWon: result != "DisplayTrainingLose");
            tour.Until($"{Panel}PanelResult/{result}");
            tour.Look($"mode-{scene}-result");
        }
    }
}
