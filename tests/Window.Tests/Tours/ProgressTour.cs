/*
 * Goes through the windows that tell a hero what he has achieved and what is left: assignments,
 * achievements, honor, the book, rankings and growth. The local Visit does the work for all of
 * them from a list of taps, each with the name of a picture or null. It opens the window by its
 * menu name, follows the taps and closes the window again, so the next one starts with a clear
 * screen. The hero's titles, points and essences are set before the tour starts.
 */
using Zererizoz.Client;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public sealed class ProgressTour
{
    const string Enchant = "Displays/Trophies/Panel/EnchantButton";

    [Theory, InBothLanguages]
    public void A_veteran_looks_at_all_that_he_has_done_and_has_still_to_do(string language)
    {
        // A title's id and its text key belong together, 6 with ACHTITLE_NAME_0006 and 3 with
        // FAMETITLE_NAME_0003, so change them in pairs.
        using var tour = new Tour(language, (_, hero) =>
        {
            (hero.Self.achieveId, hero.Self.achieveTitleKey, hero.Self.achievePoint) = (6, "ACHTITLE_NAME_0006", 1_900);
            (hero.Self.fameId, hero.Self.fameTitleKey, hero.Of<TrophyProgress>().Achieve) = (3, "FAMETITLE_NAME_0003", 71);
            hero.Of<TrophyProgress>().Fame = 15;
            new Bag(hero).Put(Items.Essence + 1, 20);
            new Bag(hero).Put(Items.Essence + 2, 12);
        });
        // The second tap on DropMenu has no picture; it puts the menu away again before the task
        // below it is tapped.
        Visit("PanelPopupAssignment", "Assignment", "assignments",
            ("Displays/Display0/DropMenu", "filter"), ("Displays/Display0/DropMenu", null),
            ("Displays/Display0/Panel/Scroll View/Viewport/Content/Task0/Button", "video"), ("/PanelPopupFreeExchange/PopupBackground/ButtonClose", null),
            ("Toggles/Toggle1", "yesterday"), ("Displays/Display1/Display1/Button", "question"), ("/PopupMessage/PopupBackground/Button0", "bought"));
        Visit("PanelPopupAchieve", "Achieve", "achievements",
            ("Toggles/Toggle1", "missions"), ("Toggles/Toggle2", "trophies"), ("Displays/Trophies/Shelf/Button", "bonuses"),
            ("/BackgroundAdditionalBuff/PopupBackground/ButtonClose", null));
        // The honor window is reached by way of the training window, so Visit gets no menu to
        // open.
        TrainingTour.OpenPage(tour, PopupTrainingControl.HonorPage);
        tour.Tap("PanelPopupTraining/PopupBackground/Displays/Display4/ImageBg/MenuBox/ButtonMenu0");
        // Enchant is tapped three times and the third tap is pictured with the caution, which the
        // last step then closes.
        Visit("PanelPopupHonor", menu: null, "honor", ("Toggles/Toggle1", "trophies"),
            (Enchant, null), (Enchant, null), (Enchant, "caution"), ("/CautionPopup/PopupBackground/ButtonClose", null));
        // Visit closed just the honor window, and the training window it came from would still be
        // in the way of the book.
        tour.CloseWindows();
        Visit("PanelPopupIllustrated", "Illust", "book",
            ("Display0/Panel/Continents/ScrollView/Viewport/Content/Page0/IllustContinent0", null), ("Display1/Button", "pages"),
            ("Display1/Panel/Scroll View/Viewport/Content/Monster1/BackgroundIcon", "essence"), ("/DetailPopup/PopupBackground/ButtonApply", null),
            ("Display1/ButtonBack", null), ("Display0/Button", "bonuses"), ("/InfoPopup/PopupBackground/ButtonApply", null));
        // Toggle2 is tapped without a picture to bring back the page on which ButtonCheer is
        // tapped.
        Visit("PanelPopupRanking", "Ranking", "rankings",
            ("Toggles/Toggle1", "level"), ("Toggles/Toggle3", "honor"), ("Toggles/Toggle4", "tower"), ("Toggles/Toggle2", null), ("ButtonCheer", "gold"));
        Visit("PanelPopupGrowth", "Growth", "growth",
            ("Toggles/Toggle1", null), ("Displays/Display1/ImageRightBackground/TierToggles/Viewport/Content/Toggle4", "sets"));

        // A path that begins with a slash leads into one of the window's dialogs.
        void Visit(string window, string menu, string name, params (string Path, string Picture)[] taps)
        {
            if (menu != null) tour.Open(menu);
            tour.Look(name);
            foreach (var (path, picture) in taps)
            {
                // In the book, /DetailPopup/PopupBackground/ButtonApply becomes
                // PanelPopupIllustrated/Popup/DetailPopup/PopupBackground/ButtonApply, while
                // Display1/Button becomes PanelPopupIllustrated/PopupBackground/Display1/Button. A
                // path must not be empty, as its first character is read.
                tour.Tap(path[0] == '/' ? $"{window}/Popup{path}" : $"{window}/PopupBackground/{path}");
                // The picture's name joins the window's and the tap's, as in book-essence. Without
                // one, a short pause lets the window follow before the next tap.
                if (picture != null) tour.Look($"{name}-{picture}");
                else tour.Wait(0.3f);
            }
            tour.Tap($"{window}/PopupBackground/ButtonClose");
        }
    }
}
