using Xunit;
using Zererizoz.Client;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public sealed class ShopTour
{
    const string Variety = "PanelPopupVarietyShop/PopupBackground/", Luxury = "PanelPopupLuxuryShop/PopupBackground/", Pages = Luxury + "Displays/";
    const string Exchange = "PanelPopupDailyExchangeShop/PopupBackground/", Vip = "PanelPopupVip/PopupBackground/", Rows = "/Viewport/Content/";

    [Theory, InBothLanguages]
    public void Through_the_shops(string language)
    {
        using var tour = new Tour(language, (realm, hero) =>
        {
            realm.RaiseVip(hero, 200);
            foreach (int item in (int[])[Items.Orichalcum, Items.MediumPotion, Items.Moonstone]) Buyback.Keep(realm, hero, new Stack(item, 12), gold: 1_200);
            Buyback.Keep(realm, hero, NewGear.Make(realm.Data, Gears.Id(Gears.Sword, 1, 4), grade: 4, new(1)), powder: 240);
        });
        GameUI.Inst.OpenMarketPopup();
        tour.Look("shop-front", after: 1.5f);
        tour.Tap("PanelPopupShop/PopupBackground/ImageFrontMenu/ButtonNpc0");
        tour.Until(Variety + "Goods");
        tour.Look("shop-variety");
        Visit(Variety + "Goods/Shelf" + Rows + "item1", "shop-product");
        tour.Tap("PanelPopupVarietyShop/EquipmentInfo/ImageItemInfo/Buttons/ButtonBuy");
        Visit(Variety + "Toggles/Toggle0", "shop-variety-sale");
        tour.Tap(Variety + "ButtonClose");

        GameUI.Inst.OpenLuxuryMarketPopup();
        tour.Until(Luxury + "Goods");
        tour.Look("shop-luxury", after: 2);
        Visit(Luxury + "Toggles/Toggle9", "shop-luxury-sale");
        Visit(Luxury + "Toggles/Toggle7", "shop-events");
        Visit(Luxury + "Toggles/Toggle4", "shop-free");
        Visit(Luxury + "Toggles/Toggle5", "shop-buy-back");
        Visit(Pages + "LuxuryShopProductDisplayBuyBack/ImageItems/Scroll View" + Rows + "item0", "shop-buy-back-gear");
        InfoCard.Over(GameUI.Inst.m_popLuxuryShopCtrl.Object).Close();
        tour.Tap(Luxury + "Toggles/Toggle10");
        Visit(Pages + "DisplayPremiumPackage/Categories/Toggle2", "shop-packages");
        Visit(Pages + "DisplayPremiumPackage/ImageItems/Scroll View" + Rows + "Package3/ButtonBuy", "shop-package");
        tour.Tap("PanelPopupLuxuryShop/Popup/PanelConfirmBuyPackage/PopupBackground/ButtonClose");
        Visit(Luxury + "Toggles/Toggle8", "shop-charge");
        Visit(Pages + "DisplayChargeDia/ImageItems/Scroll View" + Rows + "item2/Button", "shop-charge-question");
        tour.Tap("PanelPopupLuxuryShop/Popup/PopupBuyDia/PopupBackground/Buttons/Button1");

        Visit(Pages + "DisplayChargeDia/ImageTopBackground/Button", "vip-gifts");
        Visit(Vip + "Toggles/Toggle1", "vip-table");
        Visit(Vip + "Toggles/Toggle2", "vip-afar");
        Visit(Vip + "Toggles/Toggle3", "vip-buffs");
        tour.Tap(Vip + "ButtonClose");
        tour.Tap(Luxury + "ButtonClose");

        GameUI.Inst.OpenDailyExchangeShopPopup(0);
        tour.Look("exchange-daily");
        Visit(Exchange + "Toggles/Toggle1", "exchange-powder");

        void Visit(string path, string picture)
        {
            tour.Tap(path);
            tour.Look(picture);
        }
    }
}
