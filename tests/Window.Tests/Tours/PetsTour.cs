/*
 * Looks at pets, beads and collections in one walk per language. The hero is first given slots,
 * levels and seals, so that the pages have something to show and to work on. The test goes through
 * the pet page itself, then hands the same Tour to VisitBeads, which stays in that window, and to
 * VisitCollections, which closes it and opens another. The order of the two matters, because each
 * starts from the window the other steps left.
 */
using Zererizoz.Client;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public sealed class PetsTour
{
    /// <summary>
    /// Tabs and Close are pieces to be joined to a window's name: Window + Tabs + 1 gives
    /// PanelPopupPet/PopupBackground/Toggles/Toggle1. Cell lacks its last digit, which the caller
    /// adds, so {Cell}4 ends in InvenItem004.
    /// </summary>
    const string Window = "PanelPopupPet/", Tabs = "PopupBackground/Toggles/Toggle", PetPage = Window + "PopupBackground/Displays/Display0/",
        BeadPage = Window + "PopupBackground/Displays/Display1/", Cell = "Inventory/View/List/Grid0/InvenItem00", Close = "/PopupBackground/ButtonClose",
        Collections = "PanelPopupCollection/";

    [Theory, InBothLanguages]
    public void A_veteran_sees_to_his_pets_beads_and_collections(string language)
    {
        using var tour = new Tour(language, (_, hero) =>
        {
            hero.Self.petEquipSlotCount = hero.Self.beadSocketCount = 3;
            // Append adds the companion to the pets taken from home, so up to four pets reach
            // level 7; Take gives fewer when fewer are at home.
            foreach (var pet in hero.Of<PetsOwned>().AtHome.Take(3).Append(hero.Companion)) pet.level = 7;
            hero.SendOut(hero.TakeInPet(3003));
            // Companion is read again after SendOut, so the mark is taken from the pet that goes
            // along now.
            hero.Companion.owned = false;
            foreach (int seal in new[] { Items.PetSeal, Items.CostumeSeal, Items.CostumeShuffle }) new Bag(hero).Put(seal, 8);
        });
        tour.Open("Pets");
        tour.Look("pets");
        tour.Visit(PetPage + "PetEquipe/ButtonLevelUp", "pets-level-question");
        tour.Tap(Window + "PopupAlert" + Close);
        tour.Tap(PetPage + "PetBuff/ButtonShowBuff");
        tour.Look("pets-totals");
        tour.Tap(Window + "PopupBuff" + Close);
        // With three slots open and counting from 0, Slot3 is the first one still shut, and the
        // tap brings up the dialog to extend the slots.
        tour.Tap(PetPage + "PetEquipe/Stage/PetSlots/Slot3/Cell");
        tour.Look("pets-slot");
        tour.Tap(Window + "PopupExtendSlot" + Close);
        tour.Tap(PetPage + "PetEquipe/Stage/ButtonBag");
        tour.Tap(PetPage + $"PetInventory/{Cell}4");
        tour.Look("pets-card");
        tour.CloseCard();
        tour.Tap(PetPage + "PetInventory/ButtonDisassemble");
        tour.Tap(PetPage + "PetDisassemble/Table/ImagePhaseBg/Toggle1");
        tour.Look("pets-dismantling");
        tour.Visit(PetPage + "PetDisassemble/ButtonDiaDisassemble", "pets-question");
        tour.Tap(Window + "PopupAlert" + Close);

        // The pet window has to be open here, because the bead page is one of its tabs.
        VisitBeads(tour);
        VisitCollections(tour);
    }

    static void VisitBeads(Tour tour)
    {
        tour.Tap(Window + Tabs + 1);
        tour.Tap(BeadPage + "BeadInventory/ButtonFabricate");
        tour.Tap(BeadPage + "BeadFabricating/ButtonMakeDozen");
        tour.Look("beads-making");
        tour.Tap(BeadPage + "BeadFabricating/Table/ButtonHelp");
        tour.Look("beads-help", after: 1);
        tour.Tap(Window + "PopupBeadStepHelp" + Close);
        tour.Tap(BeadPage + $"BeadInventory/{Cell}0");
        tour.Look("beads-card");
        // Equipping goes through the card of the bead in cell 0, which the tap above opened; the
        // card's path does not name the cell.
        tour.Tap(Window + "PopupBeadInfo/PopupBackground/ButtonEquip");
        tour.Tap(BeadPage + "BeadInventory/ButtonFabricate");
        tour.Look("beads");
        tour.Tap(BeadPage + $"BeadInventory/{Cell}1");
        tour.Tap(Window + "PopupBeadInfo/PopupBackground/ButtonLevelUp");
        tour.Tap(BeadPage + "BeadLevelUp/Table/Grades/Toggle0");
        tour.Look("beads-enchanting");
    }

    static void VisitCollections(Tour tour)
    {
        const string pages = Collections + "PopupBackground/Displays/";
        // The pet window is closed first, since the collections are a window of their own with the
        // same kind of tabs.
        tour.Tap(Window + "PopupBackground/ButtonClose");
        tour.Open("Collection");
        tour.Tap(Collections + Tabs + 1);
        // Counts the collections before the first complete one, which is also that one's index:
        // with two unfinished ones ahead of it the result is 2, and Collection2 is tapped. At
        // least one collection must be complete, or the count would be the length of the list and
        // name no entry.
        int complete = Running.Config.PetCollectionList.TakeWhile(collection => !collection.IsComplete).Count();
        tour.Tap(pages + $"Display1/ImageCenterBackground/Scroll View/Viewport/Content/Collection{complete}/Button");
        tour.Look("collections-pets");
        tour.Tap(Collections + Tabs + 0);
        tour.Look("collections-none");
        tour.Tap(pages + "Display0/ButtonShuffle");
        tour.Look("collections-own");
        // Tab 3 comes last because the help button after the loop lies on its page, Display3.
        foreach (int tab in new[] { 2, 4, 3 })
        {
            tour.Tap(Collections + Tabs + tab);
            tour.Look($"collections-{tab}");
        }
        tour.Visit(pages + "Display3/Stage/ButtonHelp", "collections-help");
        tour.Tap("ImageCollectionHelp" + Close);
        tour.Visit(Collections + Tabs + 5, "collections-costumes");
    }
}
