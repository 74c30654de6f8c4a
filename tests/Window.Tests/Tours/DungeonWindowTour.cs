using Zererizoz.Client;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public sealed class DungeonWindowTour
{
    const string Frame = "PanelPopupDungeon/PopupBackground/", Story = Frame + "Displays/Display0/", Popups = "PanelPopupDungeon/Popup/";

    [Theory, InBothLanguages]
    public void A_veteran_reads_about_the_dungeons(string language)
    {
        using var tour = new Tour(language, (_, hero) => new Board(Venture.StoryDungeon, 3, 1).Note(hero, 48));
        StoryDungeon.Find(5).PlayCount = 6;
        GameUI.Inst.OpenDungeonPopup();
        foreach (int continent in (int[])[1, 2, 4, 5, 3])
        {
            tour.Tap($"{Story}Continent/Scroll View/List/Grid0/Cont{continent}");
            tour.Look($"dungeons-story-{continent}");
        }
        tour.Tap(Story + "Dungeon/Scroll View/List/Grid0/Card3");
        tour.Look("dungeons-story-sheet");
        tour.Tap(Popups + "PopupStory/PopupBackground/Display1/Scroll View/Viewport/Content/Item0");
        tour.Look("dungeons-reward");
        GameUI.Inst.CloseDungeonPopup();

        GameUI.Inst.GoToDailyDungeon();
        tour.Look("dungeons-daily");
        tour.Tap(Frame + "Displays/Display1/Scroll View/List/Grid0/CardGold");
        tour.Look("dungeons-daily-sheet");
        tour.Tap(Popups + "PopupDaily/PopupBackground/ButtonClose");
        GameUI.Inst.m_popDungeonCtrl.OpenExitPopup(PopupDungeonControl.ExitType.CLOSE);
        tour.Look("dungeons-leave-party");
        tour.Tap(Popups + "PopupExit/PopupBackground/Buttons/Button1");
        GameUI.Inst.m_popDungeonCtrl.OpenViewAddPopup();
        tour.Look("dungeons-video");
    }
}
