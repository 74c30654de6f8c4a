/*
 * Visits the shops one after another: the variety shop, the luxury shop with its charge and
 * package pages, the VIP window and the daily exchange. Before it starts, the hero is raised in
 * VIP and given goods to buy back. Each shop is a window with its own path, closed before the next
 * is opened; the VIP window alone is opened from within another.
 */
using Xunit;
using Zererizoz.Client;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public sealed class ShopTour
{
    const string Variety = "PanelPopupVarietyShop/PopupBackground/", Luxury = "PanelPopupLuxuryShop/PopupBackground/", Pages = Luxury + "Displays/";
    /// <summary>
    /// Rows begins with a slash and follows the name of a list: Variety + Goods/Shelf + Rows +
    /// item1 ends in Goods/Shelf/Viewport/Content/item1.
    /// </summary>
    const string Exchange = "PanelPopupDailyExchangeShop/PopupBackground/", Vip = "PanelPopupVip/PopupBackground/", Rows = "/Viewport/Content/";

    [Theory, InBothLanguages]
    public void Through_the_shops(string language)
    {
        using var tour = new Tour(language, (realm, hero) =>
        {
            realm.RaiseVip(hero, 200);
            // The goods get both kinds of price, gold for the three stacks of twelve and powder
            // for the sword.
            foreach (int item in (int[])[Items.Orichalcum, Items.MediumPotion, Items.Moonstone]) Buyback.Keep(realm, hero, new Stack(item, 12), gold: 1_200);
            Buyback.Keep(realm, hero, NewGear.Make(realm.Data, Gears.Id(GearKind.Sword, 1, 4), grade: 4, new(1)), powder: 240);
        });
        tour.Tap("PanelMenuRightBottom1/Grid/ButtonMenuMarket");
        tour.Look("shop-front", after: 1.5f);
        tour.Tap("PanelPopupShop/PopupBackground/ImageFrontMenu/ButtonNpc0");
        // The goods are not there as soon as the shopkeeper is tapped, so the shelf is awaited
        // before the picture.
        tour.Until(Variety + "Goods");
        tour.Look("shop-variety");
        tour.Visit(Variety + "Goods/Shelf" + Rows + "item1", "shop-product");
        // The button lies in the product's card, which the visit to item1 opened.
        tour.Tap("PanelPopupVarietyShop/EquipmentInfo/ImageItemInfo/Buttons/ButtonBuy");
        tour.Visit(Variety + "Toggles/Toggle0", "shop-variety-sale");
        tour.Tap(Variety + "ButtonClose");

        tour.Open("Market");
        tour.Until(Luxury + "Goods");
        tour.Look("shop-luxury", after: 2);
        tour.Visit(Luxury + "Toggles/Toggle9", "shop-luxury-sale");
        tour.Visit(Luxury + "Toggles/Toggle7", "shop-events");
        tour.Visit(Luxury + "Toggles/Toggle4", "shop-free");
        // Goes through the list of tools on the free page, with the name of the page's picture
        // passed along again.
        tour.LeafThrough(Pages + "DisplayFreeDia/ToolList/List", "shop-free");
        tour.Visit(Luxury + "Toggles/Toggle5", "shop-buy-back");
        // The picture is meant to show a gear, so item0 has to be the sword kept for powder, not
        // one of the stacks.
        tour.Visit(Pages + "LuxuryShopProductDisplayBuyBack/ImageItems/Scroll View" + Rows + "item0", "shop-buy-back-gear");
        tour.CloseCard();
        tour.Tap(Luxury + "Toggles/Toggle10");
        tour.Visit(Pages + "DisplayPremiumPackage/Categories/Toggle2", "shop-packages");
        tour.LeafThrough(Pages + "DisplayPremiumPackage/Categories", "shop-packages");
        tour.Visit(Pages + "DisplayPremiumPackage/ImageItems/Scroll View" + Rows + "Package3/ButtonBuy", "shop-package");
        tour.Tap("PanelPopupLuxuryShop/Popup/PanelConfirmBuyPackage/PopupBackground/ButtonClose");
        tour.Visit(Luxury + "Toggles/Toggle8", "shop-charge");
        tour.Visit(Pages + "DisplayChargeDia/ImageItems/Scroll View" + Rows + "item2/Button", "shop-charge-question");
        // The question about buying diamonds is answered with Button1, which must happen before
        // the button behind it can be tapped.
        tour.Tap("PanelPopupLuxuryShop/Popup/PopupBuyDia/PopupBackground/Buttons/Button1");

        tour.Visit(Pages + "DisplayChargeDia/ImageTopBackground/Button", "vip-gifts");
        tour.Visit(Vip + "Toggles/Toggle1", "vip-table");
        tour.Visit(Vip + "Toggles/Toggle2", "vip-afar");
        tour.Visit(Vip + "Toggles/Toggle3", "vip-buffs");
        // The VIP window was opened from the charge page and lies over the luxury shop, so it is
        // closed first.
        tour.Tap(Vip + "ButtonClose");
        tour.Tap(Luxury + "ButtonClose");
        // Charging has a window of its own besides the page in the luxury shop. It is opened by a
        // direct call once the shop is closed, and its path starts with PanelPopupChargeDia.
        GameUI.Inst.OpenChargeDiaPopup();
        tour.Look("shop-charge-alone");
        tour.Tap("PanelPopupChargeDia/PopupBackground/ButtonClose");

        tour.Open("Swap");
        tour.Look("exchange-daily");
        tour.Visit(Exchange + "Toggles/Toggle1", "exchange-powder");
    }
}
