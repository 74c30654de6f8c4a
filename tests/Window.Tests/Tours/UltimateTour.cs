/*
 * Takes an advanced hero through the tabs of the ultimate refinery and pictures each with
 * something laid in. Prepare equips him on the realm's side before he enters, and the test then
 * taps paths relative to whichever page is open. The tabs share one bag, so what a step spends is
 * gone for those after it; questions about composing and extracting are therefore cancelled, while
 * the enchantment is carried out.
 */
using Zererizoz.Client;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public sealed class UltimateTour
{
    const string Window = "PanelPopupUltimateRefinery", Alert = $"{Window}/PopupAlert/PopupBackground";

    /// <summary>
    /// Has the shape of Tour's prepare argument and must run before the hero enters. The powder and
    /// the hero's id come first, then the gear and gems go into his bag.
    /// </summary>
    internal static void Prepare(Realm realm, Hero hero)
    {
        (hero.Self.heroId, hero.Self.magicPowder) = (11, 5_000_000); // enough for the prices of other data, too
        // An owned sword that already carries awakening, ultimate and gem values, so the tabs have
        // values to show.
        var sword = NewGear.Make(realm.Data, Gears.Id(GearKind.Sword, 11, tier: 9), grade: 5, new(1), owned: true);
        (sword.awakeningLevel, sword.ultPhysicalOffense, sword.ultMaxHp, sword.ultAccuracy, sword.gemMaxHp, sword.gemDodge) = (2, 120, 300, 60, 220, 18);
        new Bag(hero).Put(sword);
        // Amounts grow with the kind, 3, 6, 9 and 12, which makes the four gems easy to tell apart
        // in the pictures.
        for (int kind = 1; kind < 5; kind++) new Bag(hero).Put(Items.UltimateGem + kind, kind * 3);
    }

    [Theory, InBothLanguages]
    public void An_advanced_hero_works_on_every_tab(string language)
    {
        using var tour = new Tour(language, Prepare);
        // The page's name is read at each tap, so the same short path works after a toggle has
        // changed the page.
        void Tap(string path) => tour.Tap($"{Window}/PopupBackground/{GameUI.Inst.UltimateRefineryPopup.Page.Name}/{path}");
        // Brings up the question, pictures it and cancels, which keeps the materials for later
        // steps.
        void LookAtQuestion(string picture)
        {
            Tap("LeftDisplay/Display0/ButtonApply");
            tour.Look(picture);
            tour.Tap($"{Alert}/ButtonCancel");
        }
        // Goes to the second toggle of the list and takes its first row. It depends on the open
        // page, so it is called again after a change of tab.
        void Pick()
        {
            Tap("RightDisplay/Toggles/Toggle1");
            Tap("RightDisplay/Panel/List/Viewport/Content/Row0/Tab");
        }

        tour.Open("UltimateRefinery");
        GameUI.Inst.ShortCutUltimateRefinery(0, "");
        tour.Look("ultimate-masters");
        tour.Tap($"{Window}/PopupBackground/ImageFrontMenu/ButtonNpc0");
        Tap("LeftDisplay/Display0/ButtonInfomation");
        tour.Look("ultimate-information");
        tour.Tap($"{Alert}/ButtonOk");
        Pick();
        // The pick before the loop lays in the piece itself. The two that follow add materials,
        // and each raises an alert that must be confirmed before the next tap.
        for (int material = 0; material < 2; material++)
        {
            Pick();
            tour.Tap($"{Alert}/ButtonApply");
        }
        Tap("LeftDisplay/Display0/ImageMidBg/Resource/SlotBlessed/Toggle0/Cell");
        tour.Look("ultimate-compose");
        LookAtQuestion("ultimate-compose-question");

        Tap("Toggles/Toggle21");
        Pick();
        Tap("LeftDisplay/Display0/SlotTopCenter/Cell");
        tour.Tap($"{Window}/PopupSelectAdjuvant/PopupBackground/Panel/Items/Viewport/Content/Row0");
        tour.Tap($"{Window}/PopupSelectAdjuvant/PopupBackground/ButtonApply");
        tour.Look("ultimate-awaken");

        Tap("Toggles/Toggle22");
        Pick();
        Tap("LeftDisplay/Display1/ImageMidBg/Resource/Bottom/ImageBotLeftBg");
        Tap("LeftDisplay/Display1/ButtonApply");
        // The enchantment really runs here, so it gets time to finish before the picture.
        tour.Wait(2);
        tour.Look("ultimate-enchant");

        Tap("Toggles/Toggle23");
        tour.Look("ultimate-enchant-question");
        // Leaving the enchanted piece for the gems raises a question; the new tab can't be worked
        // on until it is confirmed.
        tour.Tap($"{Alert}/ButtonApply");
        Pick();
        Tap("LeftDisplay/Display2/ImageMidBg/Resource/Gems/Toggle2/Cell");
        tour.Look("ultimate-gems");

        Tap("Toggles/Toggle32");
        Tap("LeftDisplay/Display1/MakingList/Slots/Viewport/Content/Row0");
        tour.Look("ultimate-make");

        Tap("Toggles/Toggle31");
        Tap("LeftDisplay/Display0/ToggleList/Toggle1");
        Tap("LeftDisplay/Display0/ToggleList/Toggle3");
        tour.Look("ultimate-extract");
        LookAtQuestion("ultimate-extract-question");
        Tap("LeftDisplay/Display0/ImageInventory/Pages/Toggle5");
        // Lets the inventory turn to the rental page before its buy button is tapped.
        tour.Wait(0.5f);
        Tap("LeftDisplay/Display0/ImageInventory/Rental/ButtonBuy");
        tour.Look("ultimate-rental");
    }
}
