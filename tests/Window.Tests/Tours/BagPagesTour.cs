/*
 * Walks a prepared hero through the small pop-ups that open from the character window, then
 * through the pop-up that tells where missing gold can be got. Both tests set the hero's values in
 * the callback given to the Tour constructor, since the window is opened straight afterwards. The
 * first test leaves the character window open throughout and closes just the pop-up on top, so
 * each visit starts on the tab the previous one left.
 */
using Zererizoz.Client;
using static Zererizoz.Client.Running;

namespace Zererizoz.WindowTests;

public sealed class BagPagesTour
{
    const string Window = "PanelPopupCharacter/PopupBackground/", Bag = "Display1/ImageInventory/";
    const string Buffs = "Display1/ImageCenterBackground/Inventory/BottomButtons/", Sky = "Display6/ImageCenterBackground/";

    [Theory, InBothLanguages]
    public void The_small_pages_of_the_character_window(string language)
    {
        using var tour = new Tour(language, (_, hero) =>
            (hero.Self.statPoint, hero.Self.statAgility, hero.Self.statAutoDistribution, hero.Self.inventorySlotCount) = (25, 12, false, 87));
        // Buttons are looked up under the character window, but the close button under
        // PanelPopupCharacterPopup, a separate root. Because the window keeps its tab,
        // "stat-advice" needs a single button: "stat-reset" has already chosen Toggle0 and its
        // Toggle1.
        void Visit(string name, string closeButton, params string[] buttons)
        {
            foreach (string button in buttons)
            {
                tour.Tap(Window + button);
                tour.Wait(0.3f);
            }
            tour.Look(name);
            tour.Tap($"PanelPopupCharacterPopup/{closeButton}");
        }
        tour.Open("Inventory");
        Visit("title-buffs", "ImageBuffInfo/ButtonClose", Buffs + "ButtonHonor");
        Visit("enchant-sets", "ImageBuffInfo/ButtonClose", Buffs + "ButtonEnchant");
        Visit("grade-sets", "ImageBuffInfo/ButtonClose", Buffs + "ButtonRare");
        // The hero was given 87 slots, so InvenItem089 lies beyond them and a tap on it asks about
        // extending the bag.
        Visit("slots", "ImageExtendSlot/ButtonCancel", Bag + "Pages/Toggle4", Bag + "View/List/Grid4/InvenItem089");
        Visit("rental", "ImageBuyRentalBag/ButtonCancel", Bag + "Pages/Toggle5", Bag + "Rental/ButtonBuy");
        Visit("stat-reset", "ImageInit/ButtonCancel", "Toggles/Toggle0", "Display0/Toggles/Toggle1", "Display0/DisplayStat/ButtonInitStat");
        Visit("stat-advice", "ImageRcmdStat/ButtonCancel", "Display0/DisplayStat/ButtonRcmdStat");
        // The step must have its second cycle before the next visit opens the sky tab and asks for
        // the cycles.
        Config.ConstellationList[0].GetConstellationStep(1).MaxCycle = 2;
        Visit("cycles", "ImageActive/ButtonClose", "Toggles/Toggle6", Sky + "ImageMain/Constels/ButtonConstel01", Sky + "Constel/ImageAttrs/Button");
        Visit("tradition", "ImageResult/ButtonClose", "Toggles/Toggle4", "Display4/ButtonTradition");
    }

    [Theory, InBothLanguages]
    public void A_veteran_without_gold_is_shown_the_ways_to_it(string language)
    {
        // Both gold and ownGold are emptied, so the last tap below leads to PanelPopupGetWay.
        using var tour = new Tour(language, (_, hero) => (hero.Self.gold, hero.Self.ownGold) = (0, 0));
        tour.Open("Character");
        foreach (string button in (string[])["Toggles/Toggle6", Sky + "ImageMain/Constels/ButtonConstel01", Sky + "Constel/ImageCnd/Button"])
            tour.Tap(Window + button);
        tour.Until("PanelPopupGetWay");
        tour.Look("ways");
        // The same pop-up is opened directly for another shortage, with no callback to run.
        GameUI.Inst.OpenGetWayPopup(ShortageItem.MoonStone, (Action)null);
        tour.Look("ways-moonstone");
    }
}
