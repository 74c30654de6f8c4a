/*
 * Reads through the dungeon window: the story continents with one dungeon's sheet and reward, the
 * daily dungeons, and a party page with its video. Progress is noted in the realm before the tour
 * begins, while the play count and Fp are set on the client's own objects. Each sheet is closed
 * before the next tab is chosen.
 */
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
        tour.Open("Dungeon");
        // Continent 3 comes last on purpose: its dungeons stay on show, and Card3 below is tapped
        // among them.
        foreach (int continent in (int[])[1, 2, 4, 5, 3])
        {
            tour.Tap($"{Story}Continent/Scroll View/List/Grid0/Cont{continent}");
            tour.Look($"dungeons-story-{continent}");
        }
        tour.Tap(Story + "Dungeon/Scroll View/List/Grid0/Card3");
        tour.Look("dungeons-story-sheet");
        tour.Tap(Popups + "PopupStory/PopupBackground/Display1/Scroll View/Viewport/Content/Item0");
        tour.Look("dungeons-reward");
        tour.CloseCard();
        tour.Tap(Popups + "PopupStory/PopupBackground/ButtonClose");

        tour.Tap(Frame + "Toggles/Toggle1");
        tour.Look("dungeons-daily");
        tour.Tap(Frame + "Displays/Display1/Scroll View/List/Grid0/CardGold");
        tour.Look("dungeons-daily-sheet");
        tour.Tap(Popups + "PopupDaily/PopupBackground/ButtonClose");
        // Set before the tab is chosen, so that the page is drawn for a hero without any Fp.
        Running.Hero.Fp = 0;
        tour.Tap(Frame + "Toggles/Toggle3");
        tour.Tap(Frame + "Displays/Display3/Dungeon/Scroll View/Viewport/Content/Card0");
        tour.Wait(0.3f);
        tour.Visit(Frame + "Displays/Display3/Party/Buttons/Button1", "dungeons-video");
    }
}
