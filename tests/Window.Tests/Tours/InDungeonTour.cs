using Zererizoz.Client;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;

namespace Zererizoz.WindowTests;

public sealed class InDungeonTour
{
    const string Panel = "PanelInDungeon/", Victory = Panel + "PanelResult/NewDisplayDungeonWin/PopupBackground/", Auto = "PanelMenuRight/ToggleAuto";

    static Run Enter(Tour tour, string scene)
    {
        GameUI.Inst.Run(GameUI.Inst.LoadScene, scene);
        tour.UntilInPlay();
        tour.Until("the panel", () => tour.CanTap(Auto));
        return tour.Realm.World.Find(tour.Saved.Id).Member.Run;
    }

    [Theory, InBothLanguages]
    public void A_veteran_clears_the_quarry_and_picks_cards(string language)
    {
        using var tour = new Tour(language);
        var (hero, quarry) = (Running.Hero, Config.ContinentList.Get(3).StoryDungeonList[0]);
        (hero.ContinentId, hero.StoryDungeonId, hero.StoryDungeonDifficultyLevel) = (3, quarry.StoryDungeonId, 2);
        Enter(tour, quarry.SceneName);
        tour.Tap(Panel + "PanelBackground/ButtonBuff");
        tour.Look("dungeon-buff");
        tour.Tap(Panel + "PopupBPBuff/PopupBackground/ButtonApply");
        tour.Tap(Auto);
        tour.Look("dungeon-story", after: 4);
        tour.Until("DisplayBossAppears/PopupBackground", 120);
        tour.Look("dungeon-boss", after: 2);
        tour.Until(Victory + "ImageTitle", 120);
        tour.Look("dungeon-cards-dealt", after: 4);
        tour.Wait(5);
        tour.Tap(Victory + "Toggles/Toggle1/Toggle");
        tour.Look("dungeon-card-picked", after: 1);
    }

    [Theory, InBothLanguages]
    public void A_veteran_loses_the_trial_and_leaves_the_vault(string language)
    {
        using var tour = new Tour(language);
        GameUI.Inst.OpenEnterAlertPopup();
        tour.Look("mode-event-alert");
        tour.Tap("PanelPopupEnterAlert/EnterAlertPopup/Button1");
        var trial = Enter(tour, "a01_pvp_01");
        tour.Until(Panel + "PanelBackground/fx_count");
        tour.Look("dungeon-countdown", after: 0.4f);
        tour.Tap(Auto);
        tour.Look("dungeon-trial", after: 20);
        trial.End(isWon: false);
        tour.Look("dungeon-lost");
        tour.Tap(Panel + "PanelResult/DisplayDungeonLose/PopupBackground/Button");
        tour.Until("the town", () => InGameController.Inst.IsField && StartScreens.IsInPlay);

        Enter(tour, "GoldDungeon");
        tour.Look("dungeon-vault", after: 13);
        tour.Wait(5);
        tour.Tap(Panel + "PanelBackground/ImageTimeBg/ButtonOut");
        tour.Look("dungeon-leave");
    }
}
