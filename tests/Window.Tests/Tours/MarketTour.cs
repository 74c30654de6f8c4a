using Zererizoz.Client;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public sealed class MarketTour
{
    const string Market = "PanelPopupExchangeShop/", Tabs = Market + "PopupBackground/Toggles/Toggle", Pages = Market + "PopupBackground/Displays/";
    const string Essences = "PanelPopupExchangeEssence/PopupBackground/";

    [Theory, InBothLanguages]
    public void A_veteran_buys_and_sells_and_hands_in_essences(string language)
    {
        using var tour = new Tour(language, (realm, hero) =>
        {
            var bag = new Bag(hero);
            bag.Put(Items.Moonstone, 20, owned: false);
            for (int shape = 1; shape <= 6; shape++) bag.Put(Items.Essence + shape, 2 * shape, owned: false);
            for (int grade = 1; grade <= 4; grade++) bag.Put(NewGear.Make(realm.Data, Gears.Id(Gears.Sword, 1, grade), grade, new(grade)));
        });
        var (ui, bag) = (GameUI.Inst, Running.Hero.InventoryList);
        foreach (var slot in bag.FindAll(slot => slot.SlotItem is HeroGear { Owned: false }).Skip(1))
            ui.SendAddMarketProduct(new(slot) { Quantity = 1, Wealth = WealthType.Dia, Price = slot.SlotNo * 25 });
        ui.SendAddMarketProduct(new() { Quantity = 250_000, Wealth = WealthType.Dia, Price = 450 });
        tour.Wait(0.3f);
        ui.OpenExchangeShopPopup();
        tour.Look("market-browse");
        tour.Tap(Pages + "Display0/ImageTagBg/TextTier");
        tour.Tap(Pages + "Display0/ImageCategoryBg/Category/Dropdown3/ButtonCategory");
        tour.Look("market-categories");
        tour.Tap(Pages + "Display0/ImageCategoryBg/Category/Dropdown3/Viewport/Category1");
        tour.Wait(0.3f);
        tour.Tap(Pages + "Display0/Panel/ScrollView/Viewport/Content/PurchaseProduct0");
        tour.Look("market-card");
        InfoCard.Over(ui.m_popExchangeShopCtrl.Object).Close();

        var listings = tour.Realm.Of<MarketHall>().Listings;
        ui.SendBuyMarketProduct(listings.Find(listing => listing.Pet != null).Id);
        foreach (var listing in listings.FindAll(listing => listing.Stall == null)) listing.ListedAt -= TimeSpan.FromMinutes(1);
        tour.Tap(Tabs + 1);
        tour.Look("market-sell");
        tour.Tap(Pages + "Display1/SellBoard/SellingProduct0/Product");
        tour.Look("market-listing");
        tour.Tap(Market + "PopupProduct/PopupBackground/ButtonClose");
        tour.Tap(Pages + "Display1/ButtonGoldSelling");
        tour.Look("market-offer");
        tour.Tap(Market + "PopupProduct/PopupBackground/ButtonClose");
        tour.Tap(Tabs + 2);
        tour.Look("market-log");
        ui.OnCloseExchangeShopPopup();

        ui.OpenExchangeEssencePopup();
        tour.Look("essence-lands");
        ui.m_trnfCanvas.Need<PagedView>(Essences + "DisplayExchangeEssence/Panel/Continents")[0].Get<Engine.Button>().Clicked.Raise();
        tour.Tap(Essences + "DisplayExchangeEssenceDetail/Button");
        tour.Look("essence-round");
    }
}
