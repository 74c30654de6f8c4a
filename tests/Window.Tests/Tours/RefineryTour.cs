/*
 * Works through every page of the refinery, from enchanting to inheriting and making. Prepare
 * fills the bag with gear and materials that the pages need, since most steps pick a row from what
 * the hero carries. In the test, the local functions Tap, Pick and LookAtQuestion share the
 * variable page, which names the page whose objects they reach. It has to be changed whenever a
 * tap leads to another page, and no sooner.
 */
using Zererizoz.Client;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public sealed class RefineryTour
{
    const string Window = "PanelPopupRefinery", Dialog = $"{Window}/PopupSelectAdjuvant/PopupBackground";

    static void Prepare(Realm realm, Hero hero)
    {
        // Makes a gear of grade 4, puts it into the bag and returns it, so that the caller can go
        // on to change it. The tier also seeds the random numbers, which keeps the gear the same
        // from run to run.
        PDAccountHeroGearEx Carry(int type, int classId, int tier)
        {
            var gear = NewGear.Make(realm.Data, Gears.Id(type, classId, tier), grade: 4, new(tier), owned: true);
            new Bag(hero).Put(gear);
            return gear;
        }
        Carry(GearKind.Sword, 11, tier: 9);
        // This sword is given blessing, attribute level and a rune, so that the later pages have
        // values to show and to pass on.
        var spare = Carry(GearKind.Sword, 1, tier: 7);
        (spare.blessingStrength, spare.attrEnchantLevel, spare.runes) = (9, 2, [new() { id = 2, value = 30 }]);
        foreach (var helmet in hero.Gears.Where(gear => realm.Data.Gear(gear.gearId).gearType == GearKind.Helmet))
            (helmet.enchantLevel, helmet.blessingStrength) = (4, 9);
        // First throws if the hero wears nothing, so the tour needs a hero with gear on.
        var weapon = hero.Worn.First();
        (weapon.attrEnchantLevel, weapon.runes) = (3, [new() { id = 1, value = 48 }, new() { id = 3, value = 70 }]);
        foreach (int itemId in (int[])[Items.BrilliantOrichalcum, Items.ShiningOrichalcum, Items.Catalyst + 1, Items.EnchantAid + 1])
            new Bag(hero).Put(itemId, 2);
    }

    [Theory, InBothLanguages]
    public void A_veteran_works_on_every_page(string language)
    {
        using var tour = new Tour(language, Prepare);
        // Tap reads this variable at the time of the call, so a new value redirects Tap, Pick and
        // LookAtQuestion at once. With EnchantRefinery, Pick(1) goes to
        // PanelPopupRefinery/PopupBackground/EnchantRefinery(Clone)/RightDisplay/Panel/List/Viewport/Content/Row1/Tab.
        string page = "ReinforcementRefinery";
        void Tap(string path) => tour.Tap($"{Window}/PopupBackground/{page}(Clone)/{path}");
        void Pick(int row) => Tap($"RightDisplay/Panel/List/Viewport/Content/Row{row}/Tab");
        // Asks for the work and then cancels it, so the gear and materials are still there for the
        // steps that follow.
        void LookAtQuestion(string display, string picture)
        {
            Tap($"LeftDisplay/{display}/ButtonApply");
            tour.Look(picture);
            tour.Tap($"{Window}/PopupAlert/PopupBackground/ButtonCancel");
        }

        tour.Open("Refinery");
        tour.Look("refinery-opened");
        Pick(0);
        Tap("LeftDisplay/Display0/SlotTopCenter/Cell");
        // The row is tapped to choose the aid and its cell, two steps on, to show the aid's card.
        // The card must be closed before the dialog's own ButtonApply is tapped.
        tour.Tap($"{Dialog}/Panel/Items/Viewport/Content/Row1");
        tour.Look("refinery-aids");
        tour.Visit($"{Dialog}/Panel/Items/Viewport/Content/Row1/Cell", "refinery-aid");
        tour.CloseCard();
        tour.Tap($"{Dialog}/ButtonApply");
        tour.Look("refinery-enchant");
        Tap("LeftDisplay/Display0/ButtonApply");
        tour.Look("refinery-alert");
        // Here the question is accepted, unlike in LookAtQuestion, so this enchantment is really
        // carried out.
        tour.Tap($"{Window}/PopupAlert/PopupBackground/ButtonApply");
        tour.Look("refinery-result");
        tour.Wait(1.5f);

        Tap("RightDisplay/Toggles/Toggle1");
        Pick(0);
        Tap("LeftDisplay/Display0/ImageMidBg/Resource/ResourcesSlot/SlotGearMaterial/Cell");
        tour.Tap($"{Dialog}/Panel/Gears/Viewport/Content/Row0/Tab");
        tour.Tap($"{Dialog}/ButtonApply");
        tour.Look("refinery-ultimate");
        LookAtQuestion("Display0", "refinery-ultimate-question");

        Tap("Toggles/Toggle1");
        // Row 2 is picked for the element dialog it brings up; that has to be closed before row 0
        // can be picked for the page itself.
        Pick(2);
        tour.Look("refinery-element-dialog");
        tour.Tap($"{Window}/PopupSelectElement/PopupBackground/ButtonClose");
        Pick(0);
        tour.Look("refinery-element");
        Tap("Toggles/Toggle2");
        Pick(0);
        tour.Look("refinery-runes");

        Tap("Toggles/Button0");
        // Changed after the tap, because Button0 still belongs to the reinforcement page. The same
        // order holds for the two changes below.
        page = "EnchantRefinery";
        Pick(1);
        Tap("LeftDisplay/Display0/ImageMidBg/SlotBlessed/Toggle0/Cell");
        tour.Look("refinery-compose");
        LookAtQuestion("Display0", "refinery-compose-question");
        Tap("LeftDisplay/Display0/ButtonHelp");
        tour.Look("refinery-compose-help");
        tour.Tap($"{Window}/HelpPopup/PopupBackground/ButtonClose");

        Tap("Toggles/Button3");
        page = "InheritRefinery";
        tour.Look("refinery-inherit-enchant");
        Tap("LeftDisplay/Display0/ToggleBg/Toggle2");
        tour.Look("refinery-inherit-runes");
        // Inheriting needs two gears: row 0 from the first list and, after the toggle, row 1 from
        // the second. The same picks are made again for Toggle1 further down.
        Pick(0);
        Tap("RightDisplay/Toggles/Toggle1");
        Pick(1);
        LookAtQuestion("Display2", "refinery-inherit-runes-question");
        Tap("LeftDisplay/Display2/ToggleBg/Toggle1");
        Pick(0);
        Tap("RightDisplay/Toggles/Toggle1");
        Pick(1);
        tour.Look("refinery-inherit");
        Tap("Toggles/Button4");
        tour.Look("refinery-marble");
        page = "MakingRefinery";
        Tap("LeftDisplay/Display3/ButtonApply");
        tour.Look("refinery-marble-made");

        // The entry is made active by hand and given time to settle, so that the tap on it finds
        // it.
        GameUI.Inst.RefineryPopup.Page.Need<MenuEntry>("Toggles/Toggle0").Object.Active = true;
        tour.Wait(1.5f);
        Tap("Toggles/Toggle0");
        tour.Look("refinery-materials");
        Tap("LeftDisplay/Display0/MakingList/Slots/Viewport/Content/Row4");
        tour.Look("refinery-orichalcum");
        Tap("LeftDisplay/Display0/ButtonApply");
        tour.Look("refinery-orichalcum-made");

        // This view is opened by a direct call and not by a tap, so page plays no part in it.
        GameUI.Inst.ShortCutRefinery(0, "");
        tour.Look("refinery-masters");
    }
}
