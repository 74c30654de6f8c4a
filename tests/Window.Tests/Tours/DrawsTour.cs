/*
 * Visits the shop of draws: weapons, pets, the exchange and the limited pick, and finally its
 * catalogue. The first part goes by taps and follows one draw of ten through its animation, so its
 * pauses decide which moment each picture catches. The last part calls the shop's own methods
 * directly to fill the catalogue.
 */
using Zererizoz.Client;

namespace Zererizoz.WindowTests;

public sealed class DrawsTour
{
    const string Shop = "PanelPopupGachaShop/", Board = Shop + "PopupBackground/", Box = "Gacha_PopupItemBox/";

    [Theory, InBothLanguages]
    public void A_veteran_draws_ten_weapons_and_a_pet_and_picks_from_a_box(string language)
    {
        // The draws below are paid for, so the hero gets his dia before the shop opens.
        using var tour = new Tour(language, (_, hero) => hero.Self.dia = 9_000);
        tour.Open("Select");
        tour.Look("draws");
        tour.Tap(Board + "Displays/NewGacha_Display0/Scroll View/Viewport/Content/item6/ButtonPick");
        tour.Look("draws-prizes-free");
        tour.Tap(Shop + "PopupGachaDetail/PopupBackground/ButtonClose");
        tour.Tap(Board + "Displays/NewGacha_Display0/Scroll View/Viewport/Content/item0/ButtonPick");
        tour.Look("draws-prizes");
        tour.Tap(Shop + "PopupGachaDetail/PopupBackground/Button10");
        // The chest is caught in mid-animation, and ButtonOpen marks the end of that stage. Fixed
        // pauses then catch the dealing and the turning, while waiting for Buttons makes sure that
        // the ten prizes are settled before their picture.
        tour.Look("draws-chest", after: 3);
        tour.Until(Box + "ButtonOpen");
        tour.Look("draws-dealing", after: 0.9f);
        tour.Tap(Box + "ButtonOpen");
        tour.Look("draws-turning", after: 1.6f);
        tour.Until(Box + "Buttons");
        tour.Look("draws-ten");
        // Sent without a tap while the box of ten is still open. The pet is shown in that same
        // box, so one ButtonOk closes it for both draws.
        GameUI.Inst.SendPickGacha(DrawId.FreePet, 1);
        tour.Look("draws-pet", after: 3.6f);
        tour.Tap(Box + "Buttons/ButtonOk");
        tour.Tap(Board + "Toggles/Toggle1");
        tour.Look("draws-warehouse");
        tour.Tap(Board + "Toggles/Toggle2");
        tour.Look("draws-pets");
        tour.Tap(Board + "Displays/NewGacha_Display2/Pets/ButtonExchange");
        tour.Look("draws-exchange");
        tour.LeafThrough(Board + "Displays/NewGacha_Display2/Exchange/ImageTopToggles", "draws-exchange");
        tour.Tap(Board + "Toggles/Toggle6");
        // Choosing this tab brings up its description first, which must be closed before Button10
        // beneath it can be tapped. The tab's number differs from its display's: Toggle6 leads to
        // LimitedPick_Display4.
        tour.Look("draws-help");
        tour.Tap(Shop + "PanelPopupLimitedPickDescription/PopupBackground/ButtonApply");
        tour.Tap(Board + "Displays/LimitedPick_Display4/Button10");
        tour.Look("draws-question");
        tour.Tap(Shop + "PanelPopupLimitedPickConfirm/PopupBackground/ButtonPick");
        tour.Look("draws-won");
        tour.Tap(Shop + "PanelPopupLimitedPickReward/PopupBackground/ButtonClose");
        tour.Look("draws-limited");

        var shop = GameUI.Inst.DrawsPopup;
        shop.CreateDisplay0Items();
        tour.Look("draws-catalog-items");
        // The costumes are created before they are asked for, and the pets below are likewise set
        // up before their list is requested.
        shop.CreateDisplay5Costums();
        shop.GetCostumeButtonEvent();
        tour.Look("draws-catalog-costumes");
        shop.InitPetGacha();
        shop.DisplayFreePetPickReq();
        tour.Look("draws-catalog-pets");
        // Taps the first entry of the catalogue that the pet calls have just filled, so it has to
        // stay last.
        tour.Visit(Shop + "DrawCatalog/PopupBackground/Panel/ItemList/Viewport/Content/item0", "draws-catalog-pet");
    }
}
