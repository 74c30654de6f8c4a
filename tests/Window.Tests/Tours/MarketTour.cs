/*
 * Takes a veteran through the market and the exchange of essences, with pictures of each step. The
 * hero's bag is filled in the realm before he enters. Listings are then sent straight through
 * GameUI, to have something on show, while the windows themselves are worked by taps. The test
 * also reaches into the realm's market hall to find a listing to buy, to shift times and to count
 * what is on sale.
 */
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
            // Runs on the realm's hero before he enters. The six essences come in amounts of 2, 4
            // and so on up to 12, and the swords in grades 1 to 4.
            var bag = new Bag(hero);
            bag.Put(Items.Moonstone, 20, owned: false);
            for (int shape = 1; shape <= 6; shape++) bag.Put(Items.Essence + shape, 2 * shape, owned: false);
            for (int grade = 1; grade <= 4; grade++) bag.Put(NewGear.Make(realm.Data, Gears.Id(GearKind.Sword, 1, grade), grade, new(grade)));
        });
        var (ui, bag) = (GameUI.Inst, Running.Hero.InventoryList);
        // Skip keeps the first gear that isn't owned in the bag and lists the rest. The price
        // follows the slot, so slot 4 asks 100.
        foreach (var slot in bag.FindAll(slot => slot.SlotItem is HeroGear { Owned: false }).Skip(1))
            ui.SendAddMarketProduct(new(slot) { Quantity = 1, Wealth = WealthType.Dia, Price = slot.SlotNo * 25 });
        // This offer names no slot, only a quantity.
        ui.SendAddMarketProduct(new() { Quantity = 250_000, Wealth = WealthType.Dia, Price = 450 });
        tour.Wait(0.3f);
        tour.Open("Exchange");
        tour.Look("market-browse");
        tour.Tap(Pages + "Display0/ImageTagBg/TextTier");
        tour.Tap(Pages + "Display0/ImageCategoryBg/Category/Dropdown3/ButtonCategory");
        tour.Look("market-categories");
        tour.Tap(Pages + "Display0/ImageCategoryBg/Category/Dropdown3/Viewport/Category1");
        tour.Wait(0.3f);
        tour.Tap(Pages + "Display0/Panel/ScrollView/Viewport/Content/PurchaseProduct0");
        tour.Look("market-card");
        tour.CloseCard();

        var listings = tour.Realm.Of<MarketHall>().Listings;
        // The realm must have a pet on sale, or Find gives null and the test stops here.
        ui.SendBuyMarketProduct(listings.Find(listing => listing.Pet != null).Id);
        // Listings without a stall are those that OfferOneTooMany counts against the limit. They
        // are set back a minute before the sell page is opened.
        foreach (var listing in listings.FindAll(listing => listing.Stall == null)) listing.ListedAt -= TimeSpan.FromMinutes(1);
        tour.Tap(Tabs + 1);
        tour.Look("market-sell");
        tour.Tap(Pages + "Display1/SellBoard/SellingProduct0/Product");
        tour.Look("market-listing");
        tour.Tap(Market + "PopupProduct/PopupBackground/ButtonClose");
        tour.Tap(Pages + "Display1/ButtonGoldSelling");
        tour.Look("market-offer");
        OfferOneTooMany(tour);
        tour.Tap(Tabs + 2);
        tour.Look("market-log");
        tour.Tap(Market + "PopupBackground/ButtonClose");

        // The spelling has to match the button's name in the scene, or MenuButton finds nothing
        // and throws.
        tour.Open("Essense");
        tour.Look("essence-lands");
        tour.Tap(ui.MainCanvas.Need<PagedView>(Essences + "DisplayExchangeEssence/Panel/Continents")[0]);
        tour.Tap(Essences + "DisplayExchangeEssenceDetail/Button");
        tour.Look("essence-round");
        tour.Visit(Essences + "DisplayExchangeEssenceDetail/ButtonAllReset", "essence-question");
    }

    /// <summary>
    /// Expects the offer sheet to be open. It closes the sheet, fills the free places with direct
    /// commands, and then makes one more offer by hand to picture the answer.
    /// </summary>
    static void OfferOneTooMany(Tour tour)
    {
        const string sheet = Market + "PopupProduct/PopupBackground/";
        tour.Tap(sheet + "ButtonClose");
        // Counts once, in the realm, and sends only what is missing: with four on sale and a limit
        // of ten it would send six.
        for (int n = tour.Realm.Of<MarketHall>().Listings.Count(listing => listing.Stall == null); n < MarketSellPage.k_nSellingProductMaxCount; n++)
        {
            GameUI.Inst.SendAddMarketProduct(new() { Quantity = 10_000, Wealth = WealthType.Dia, Price = 900 });
            // Waits until the command is no longer listed as sent, so the offers go out one at a
            // time.
            tour.Until("the market's answer", () => !Running.Config.ListSendedCommands.Contains(ClientCommandName.kCommand_AddMarketProduct));
        }
        tour.Tap(Pages + "Display1/ButtonGoldSelling");
        tour.Tap(sheet + "Sheet/Controls/ButtonMax");
        tour.Tap(sheet + "Sheet/Controls/ButtonInput");
        // The keys enter 90 and confirm it.
        foreach (string key in (string[])["9", "0", "Ok"]) tour.Tap($"NumberList/Button{key}");
        tour.Visit(sheet + "ButtonRegister", "market-full");
        tour.Tap(Market + "PopupAlert/PopupBackground/ButtonClose");
        // The sheet may still be open behind the alert, and the caller goes on to tap a tab.
        if (tour.CanTap(sheet + "ButtonClose")) tour.Tap(sheet + "ButtonClose");
    }
}
