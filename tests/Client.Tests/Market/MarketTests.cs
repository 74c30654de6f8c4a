/*
 * Plays the player market from both sides: tests list, buy, withdraw and collect goods by the
 * window's buttons or by direct requests, and then compare bags, purses and the realm's
 * MarketHall. xUnit makes a new instance for each test, so each begins with its own game and the
 * goods prepared for it. Own, Ui and Hud show the player whose turn it is: Join, Ask and TakeTurn
 * on game or buyer change sides, and what is read afterwards belongs to that player.
 */
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>The player market, by its buttons.</summary>
public sealed class MarketTests : IDisposable
{
    const string Window = "PanelPopupExchangeShop/", Browse = Window + "PopupBackground/Displays/Display0/";
    const string Sell = Window + "PopupBackground/Displays/Display1/";
    const string Dialog = Window + "PopupProduct/PopupBackground/", Cards = Browse + "Panel/ScrollView/Viewport/Content/PurchaseProduct";
    const string Board = Sell + "SellBoard/SellingProduct", Pad = "PopupCalculator/PopupBackground/";
    const int Shards = Items.JewelShard + 4;
    const string HudMark = "PanelMenuRightTop/Grid/ButtonMenuExchange/ContentsNoticeMark";

    /// <summary>
    /// The counts in the tests rest on these 20 shards, one sword and one pet. Sword and Pet find
    /// theirs by its not being bound, so a second free one put in here could be picked in its
    /// place.
    /// </summary>
    readonly PlayedGame game = Veteran((realm, hero) =>
    {
        var bag = new Bag(hero);
        bag.Put(Shards, 20, owned: false);
        bag.Put(NewGear.Make(realm.Data, Gears.Id(GearKind.Sword, 1, tier: 2), grade: 3, new(1)));
        hero.Of<PetsOwned>().AtHome[0].owned = false;
    });

    public void Dispose() => game.Dispose();

    List<Listing> Listings => game.Realm.Of<MarketHall>().Listings;
    /// <summary>
    /// Residents' listings have a Stall, so these are what players have put up, in the order of the
    /// hall. Each use takes a new snapshot.
    /// </summary>
    Listing[] Mine => [.. Listings.Where(listing => listing.Stall == null)];
    /// <summary>
    /// Searched anew at each use: null once the sword is listed, and the buyer's sword when it is
    /// his turn.
    /// </summary>
    static InventorySlot Sword => Own.InventoryList.Find(slot => slot.SlotItem is HeroGear { Owned: false, GearType: GearKind.Sword });
    static PetInventorySlot Pet => Own.PetInventorySlotList.Find(slot => !slot.HeroPet.Owned);

    static void Tab(int tab) => Press($"{Window}PopupBackground/Toggles/Toggle{tab}");
    static void PressOnCard(string name) => Hud(Window + "EquipmentInfo").GetInChildren<Button>().Single(button => button.Name == name).Clicked.Raise();
    static void Pick(int slotNo) => Hud(Sell + "Inventory").Get<BagGrid>().CellOf(slotNo).Tapped();

    static void Choose(string dropdown, int option)
    {
        Press(dropdown + "/ButtonCategory");
        Press($"{dropdown}/Viewport/Category{option}");
    }

    /// <summary>
    /// Enters a number digit by digit: 9_000 presses Button9 and then Button0 three times. It must
    /// not be negative, as the sign would be sought as a button. Another way to leave, such as
    /// ButtonClose, drops what was typed.
    /// </summary>
    void Type(string button, long number, string leave = "NumberList/ButtonOk")
    {
        Press(Dialog + "Sheet/" + button);
        foreach (char digit in $"{number}") Press($"{Pad}NumberList/Button{digit}");
        Press(Pad + leave);
        game.Frame();
    }

    /// <summary>
    /// Puts up the picked thing and returns what the game says. If the dialog is already open, as
    /// after ButtonGoldSelling, the card's button is left out. setTerms runs in the open dialog,
    /// before the price is typed.
    /// </summary>
    string Register(long price, Action setTerms = null)
    {
        if (!IsShown(Dialog + "ButtonRegister")) PressOnCard("ButtonRegister");
        setTerms?.Invoke();
        Type("Controls/ButtonInput", price);
        return game.Ask(() => Press(Dialog + "ButtonRegister"));
    }

    /// <summary>
    /// Lists without the dialog. An offer that names no quantity, as for gear or a pet, has 0,
    /// which becomes 1.
    /// </summary>
    void List(MarketOffer offer, long price, WealthType wealth = WealthType.Gold) =>
        game.Ask(() => Requests.SendAddMarketProduct(offer with { Quantity = Math.Max(offer.Quantity, 1), Price = price, Wealth = wealth }));

    [Fact]
    public void One_hero_lists_all_four_kinds_and_another_buys_them_after_a_restart()
    {
        var (gold, dia, swordId, petId) = (Own.Gold, Own.Dia, ((HeroGear)Sword.SlotItem).AccountHeroGearId, Pet.HeroPet.AccountHeroPetId);
        game.Ask(Ui.OpenExchangeShopPopup, () => Tab(1));
        Pick(Sword.SlotNo);
        Assert.Equal(Say("A24_TXT_067"), Register(1));
        Pick(Sword.SlotNo);
        Assert.Equal(Say("A24_TXT_053"), Register(9_000));
        Pick(SlotOf(Shards).SlotNo);
        Register(5_000_000, () =>
        {
            // The 3 typed after this is left by ButtonClose and doesn't count, so 7 of the 20
            // shards are sold and 13 stay.
            Type("ButtonValue", 7);
            Type("ButtonValue", 3, leave: "ButtonClose");
            Press(Dialog + "Sheet/WealthSection/ToggleGold");
        });
        Press(Sell + "ButtonGoldSelling");
        Register(8_000, () => Type("ButtonValue", 1_000));
        Choose(Sell + "Dropdown", 1);
        Pick(Pet.SlotNo);
        Register(7_000);
        Assert.Equal((null, null, 13, gold - 1_000), (Sword, Pet, Own.GetItemCount(Shards), Own.Gold));

        game.Restart();
        using var buyer = game.Join("Bruno");
        buyer.Ask(Ui.OpenExchangeShopPopup);
        buyer.Ask(() => Press(Browse + "ImageTagBg/TextPrice")); // the dearest first
        // After each purchase the next of the four listings moves up to the first card. That rests
        // on their coming before the residents' goods in this order.
        for (int i = 0; i < 4; i++)
        {
            buyer.Ask(() => Press(Cards + 0));
            Assert.StartsWith("You have bought", buyer.Ask(() => PressOnCard("ButtonPurchase")));
        }
        Assert.Equal((swordId, petId, 7), (((HeroGear)Sword.SlotItem).AccountHeroGearId, Pet.HeroPet.AccountHeroPetId, Own.GetItemCount(Shards, false)));

        game.Ask(() => Ui.OpenExchangeShopPopup(), () => Tab(1));
        Assert.True(IsShown(Window + "PopupBackground/Toggles/Toggle1/ContentsNoticeMark"));
        // A collected listing leaves the board, so the next one is again at 0.
        for (int i = 0; i < 4; i++) game.Ask(() => Press(Board + "0/Product/ImageDim/ButtonReceive"));
        // The fee keeps 5 of 100: 5,000,000 gold leave 4,750,000, and 9,000 + 8,000 + 7,000 =
        // 24,000 diamonds leave 22,800. The 1,000 gold that he sold are gone.
        Assert.Equal((gold - 1_000 + 4_750_000, dia + 22_800), (Own.Gold, Own.Dia));
        Assert.False(Hud(HudMark).Active);
        game.Ask(() => Tab(2));
        Assert.Equal("Bruno", TextOf(Window + "PopupBackground/Displays/Display2/ScrollView/Viewport/Content/ExchangeLog3/TextBuyer"));
    }

    [Fact]
    public void A_listing_is_bought_once_and_only_its_seller_takes_it_back()
    {
        List(new(Sword), 900_000);
        List(new(PetSlot: Pet), 900_000);
        var (sword, pet) = (Mine[0].Id, Mine[1].Id);
        Assert.Equal(Say("A22_TXT_039"), game.Ask(() => Ui.SendBuyMarketProduct(sword)));

        using var buyer = game.Join("Bruno");
        long gold = Own.Gold;
        Assert.Equal(Say("A24_TXT_011"), buyer.Ask(() => Requests.SendCancelMarketProduct(pet)));
        // The second request finds the sword sold and is refused, so the price of 900,000 is paid
        // only once.
        Assert.Equal(Say("A24_TXT_011"), buyer.Ask(() => Ui.SendBuyMarketProduct(sword), () => Ui.SendBuyMarketProduct(sword)));
        Assert.Equal((gold - 900_000, true), (Own.Gold, Sword != null));

        Assert.Equal(Say("A24_TXT_011"), game.Ask(() => Requests.SendCancelMarketProduct(sword)));
        // The sword's money is asked for twice and the unsold pet's once, but only one sum
        // arrives: 900,000 less the fee, 855,000.
        foreach (var id in (Guid[])[sword, sword, pet]) game.Ask(() => Requests.SendReceivedMarketProduct(id));
        game.Ask(Ui.OpenExchangeShopPopup, () => Tab(1));
        game.Ask(() => Press(Board + "0/Product"));
        Assert.Equal(Say("A24_TXT_054"), game.Ask(() => Press(Dialog + "ButtonCancel")));
        // gold was read from the buyer. It serves for the seller too because both start with the
        // same purse.
        Assert.Equal((gold + 855_000, true, 0), (Own.Gold, Pet != null, Mine.Length));
    }

    [Fact]
    public void What_is_bound_or_not_there_or_badly_priced_is_not_listed()
    {
        var shards = new MarketOffer(SlotOf(Shards)) { Quantity = 1, Price = 100, Wealth = WealthType.Dia };
        // This offer is valid, and each refused one spoils it: more than the 20 shards there are,
        // none at all, a price too low or too high, an odd WealthType, two of a single sword, more
        // gold than he has, gold for gold, or a bound pet.
        MarketOffer[] refused =
        [
            shards with { Quantity = 21 }, shards with { Quantity = 0 }, shards with { Price = 1 }, shards with { Price = long.MaxValue },
            shards with { Wealth = (WealthType)3 }, shards with { Slot = SlotOf(Items.LargePotion) }, shards with { Slot = Sword, Quantity = 2 },
            shards with { Slot = null, Quantity = (int)Own.Gold + 1 }, shards with { Slot = null, Wealth = WealthType.Gold },
            shards with { Slot = null, PetSlot = Own.PetInventorySlotList.Find(slot => slot.HeroPet.Owned) },
        ];
        foreach (var offer in refused) Assert.Equal(Say("A22_TXT_039"), game.Ask(() => Ui.SendAddMarketProduct(offer)));
        Assert.Equal(Say("A03_TXT_518"), game.Ask(() => Ui.SendAddMarketProduct(shards with { Slot = new() { IsExtraSlot = true } })));
        Assert.Empty(Mine);

        // One more than allowed: 16 listings stand, the seventeenth is refused, and 20 - 16 = 4
        // shards are left.
        for (int i = 0; i < 17; i++) game.Ask(() => Ui.SendAddMarketProduct(shards));
        Assert.Equal((16, 4), (Mine.Length, Own.GetItemCount(Shards)));
    }

    [Fact]
    public void The_open_board_says_what_another_player_has_bought()
    {
        List(new(Sword), 900_000);
        List(new(SlotOf(Shards)) { Quantity = 5 }, 900_000);
        game.Ask(Ui.OpenExchangeShopPopup, () => Tab(1));
        using var buyer = game.Join("Bruno");
        buyer.Ask(() => Ui.SendBuyMarketProduct(Mine[0].Id));
        Assert.Equal(Say("A24_TXT_011"), game.Ask(() => Requests.SendCancelMarketProduct(Mine[0].Id)));
        game.Ask();
        Assert.Equal([true, false], Sold());
        buyer.Ask(() => Ui.SendBuyMarketProduct(Mine[1].Id));
        // The second sale has to reach the open board without any request by the test: the seller
        // only gets his turn back, and six seconds pass.
        game.TakeTurn();
        game.Seconds(6);
        Assert.Equal([true, true], Sold());

        static bool[] Sold() => [IsShown(Board + "0/Product/ImageDim"), IsShown(Board + "1/Product/ImageDim")];
    }

    [Fact]
    public void Residents_fill_every_category_and_buy_at_a_fair_price_but_never_at_their_own()
    {
        game.Ask(Ui.OpenExchangeShopPopup);
        // Each category is to be had for gold and for diamonds, but gold itself only for diamonds,
        // hence the 1.
        Assert.All(Config.MarketCategoryList, category =>
            Assert.Equal(category.Name == "Gold" ? 1 : 2,
                Listings.Where(listing => MarketCategories.Holds(category.CategoryId, game.Realm.Data, listing))
                    .DistinctBy(listing => listing.Payment).Count()));
        Assert.DoesNotContain(Listings, listing => listing.Pet?.petId == Pets.Button); // there is only one of him
        // Starts from a later page, so that 1 / 1 below shows that a search goes back to the
        // first. It also has to find Orichalcum by a middle part of its name in capitals.
        game.Ask(() => Press(Browse + "ImagePageBg/ButtonRight"));
        game.Ask(() => Press(Browse + "ImageCategoryBg/ButtonSearch"), () => Press(Browse + "Wealth/ToggleDia"));
        TypeInto(Browse + "ImageCategoryBg/Search/InputField", "RICHAL");
        game.Ask(() => Press(Browse + "ImageCategoryBg/Search/ButtonSearch"));
        Assert.Equal(("1 / 1", "Orichalcum", false), (TextOf(Browse + "ImagePageBg/TextPage"), TextOf(Cards + "0/TextName"), IsShown(Cards + 1)));

        // The card keeps its listing, whatever page comes meanwhile.
        long gold = Own.Gold;
        game.Ask(() => Press(Cards + 0), () => Press(Browse + "ImageCategoryBg/ButtonCancel"));
        Assert.Contains("Orichalcum", game.Ask(() => PressOnCard("ButtonPurchase")));
        var bought = Own.InventoryList.Find(slot => slot.SlotItem is HeroItem { ItemId: Items.Orichalcum, Owned: false });
        // The orichalcum is offered for exactly what it cost him, and no resident may take it,
        // since they sell above its worth. The sword for 3 diamonds is a bargain and goes within
        // the minute.
        List(new(bought) { Quantity = bought.Count }, gold - Own.Gold);
        List(new(Sword), 3, WealthType.Dia);
        Assert.Equal([false, false], Mine.Select(listing => listing.IsSold));
        game.Skip(minutes: 1);
        game.Ask(Requests.SendMarketProducts);
        Assert.Equal([false, true], Mine.Select(listing => listing.IsSold));
        Assert.True(Hud(HudMark).Active);
    }

    [Fact]
    public void What_two_heroes_gain_by_paying_each_other_is_worth_less_than_the_fee()
    {
        var tables = game.Realm.Data.Tables;
        int worth = 0;
        foreach (var step in tables.accumulateConsumeEntries)
        {
            worth += tables.accumulateConsumeEntryRewards.Where(reward => reward.entryId == step.entryId).Sum(reward => reward.count * PriceOf(reward.itemId));
            // worth runs on from step to step, so it holds all rewards up to this one and is
            // compared with the fee on this step's diamonds. At a rate of 500, 10,000 diamonds
            // cost 500 in fees. The lower bound of 1 catches a table that gives nothing.
            Assert.InRange(worth, 1, step.consumeDia * tables.gameConfig.marketFeeRate / 10_000);
        }

        // Takes the cheapest price in diamonds, bound or free. Min throws for a reward that no
        // shop sells for diamonds, so such a reward needs a case of its own, as OwnDiaPocket has.
        static int PriceOf(int itemId) => itemId == Items.OwnDiaPocket ? 50
            : Shops.Products.Where(sold => sold.Product.itemId == itemId && sold.Money is (StorePayment.Dia or StorePayment.OwnDia)).Min(sold => sold.Product.price);
    }

    [Fact]
    public void Diamonds_paid_here_count_as_spent_but_not_for_what_gives_some_back_and_gold_only_changes_hands()
    {
        List(new(SlotOf(Shards)) { Quantity = 5 }, 5_000, WealthType.Dia);
        List(new(SlotOf(Shards)) { Quantity = 5 }, 9_000);
        using var buyer = game.Join("Bruno");
        var (spent, earned) = (buyer.Saved.Of<ChargeHistory>().Spent, game.Saved.Of<Earnings>().Gold);
        foreach (var id in Array.ConvertAll(Mine, listing => listing.Id)) buyer.Ask(() => Ui.SendBuyMarketProduct(id));
        Assert.Equal((spent + 5_000, spent + 5_000), (buyer.Saved.Of<ChargeHistory>().Spent, Own.TotalConsumedDia));
        // The 5,000 diamonds are in the buyer's totals but must stay out of cashback and race, or
        // two heroes could gain by paying each other.
        Assert.Equal((0, 0), (game.Realm.Today(buyer.Saved)["CashbackSpent"], game.Realm.ThisMonth(buyer.Saved)["SpendingRace"]));
        foreach (var id in Array.ConvertAll(Mine, listing => listing.Id)) game.Ask(() => Requests.SendReceivedMarketProduct(id));
        Assert.Empty(Mine);
        Assert.Equal(earned, game.Saved.Of<Earnings>().Gold);
    }

    [Fact]
    public void A_veteran_hands_nothing_to_a_hero_of_the_other_server()
    {
        List(new(SlotOf(Shards)) { Quantity = 5 }, 2);
        using var story = new OtherPlayer(game, prepare: hero => (hero.Self.level, hero.Self.gold) = (99, 1_000));
        var found = story.Ask<SearchMarketProductsResponseBody>(new SearchMarketProductsCommandBody { nPage = 1, nRowsPerPage = 50, sSearch = "Shard" }).Body;
        Assert.DoesNotContain(found.searchMarketProductItems, listing => listing.productId == Mine[0].Id);
        // Hiding the listing from the search isn't enough: buying it by its id has to fail as
        // well, and any code but 0 is a refusal.
        Assert.NotEqual(0, story.Ask<BuyMarketProductResponseBody>(new BuyMarketProductCommandBody { productId = Mine[0].Id }).Code);
        Assert.False(Mine[0].IsSold);
        Assert.Equal(Say("A22_TXT_041"), game.Ask(() => Requests.SendTradeBegin(story.Id)));
    }

    [Fact]
    public void What_ten_draws_yield_sells_for_less_than_half_their_price()
    {
        (int Category, int Price)[] draws =
            [(DrawId.Items, 540), (DrawId.Pets, 900), (DrawId.Costumes, 1_350), (DrawId.Weapons, 1_080), (DrawId.Armor, 1_080)];
        // Before the fee, ten draws may bring back half their price on average: 270 diamonds for
        // the 540 of items. The prices above are written by hand and don't follow gameConfig.
        Assert.All(draws, draw => Assert.InRange(10 * Draws.Categories[draw.Category].Prizes.Sum(ResaleInDia), 0, draw.Price / 2.0));

        // A prize's share in one draw: its chance in thousandths times its worth in gold, turned
        // into diamonds by GoldPerDia. Gear is valued as a sword of the highest tier.
        double ResaleInDia(DrawPrize prize) => prize.Chance / 1_000.0 / Yields.GoldPerDia * PlayerMarket.WorthOf(game.Realm.Data, prize.Kind switch
        {
            PrizeKind.Item => new() { Kind = ProductType.Item, ItemId = prize.Id, Count = prize.Count },
            PrizeKind.Pet => new() { Kind = ProductType.Pet, Pet = new() { petId = prize.Id } },
            _ => new() { Kind = ProductType.Gear, Gear = new() { gearId = Gears.Id(GearKind.Sword, 1, Gears.Tiers), grade = prize.Id } },
        });
    }

    [Fact]
    public void Coming_back_to_the_first_tab_forgets_the_outer_categories()
    {
        const string Lists = Browse + "ImageCategoryBg/Category/Dropdown";
        game.Ask(Ui.OpenExchangeShopPopup);
        string allPages = TextOf(Browse + "ImagePageBg/TextPage");
        game.Ask(() => Choose(Lists + 1, 3), () => Choose(Lists + 3, 1)); // no pet is a sword
        Assert.False(IsShown(Cards + 0));
        // Leaving for another tab and coming back has to drop both choices, or the list would stay
        // empty.
        game.Ask(() => Tab(2), () => Tab(0));
        Assert.Equal(allPages, TextOf(Browse + "ImagePageBg/TextPage"));
    }

    [Fact]
    public void Nothing_is_lost_or_doubled_wherever_the_link_is_cut()
    {
        foreach (float way in (float[])[0.5f, 1.5f, 2.5f]) // on the way there, on the way back, and when all is said
        {
            Ui.SendAddMarketProduct(new(SlotOf(Shards)) { Quantity = 2, Price = 900_000, Wealth = WealthType.Gold });
            game.Seconds(way * (float)Cable.Delay);
            game.CutLinkInTown();
            // Each shard is either in the bag or in a listing, whether the request arrived or not:
            // three listings would make 14 + 6. The check after the loop makes sure that at least
            // one got through.
            Assert.Equal(20, Own.GetItemCount(Shards) + Mine.Sum(listing => listing.Count));
        }
        Assert.NotEmpty(Mine);
    }

    [Fact]
    public void The_sell_tab_rents_the_extra_bag_and_redraws_arranged_pets()
    {
        game.Ask(Ui.OpenExchangeShopPopup, () => Tab(1));
        var bag = Hud(Sell + "Inventory").Get<BagGrid>();
        bag.GoTo(5);
        Press(Sell + "Inventory/Rental/ButtonBuy");
        game.Ask(() => Press(Window + "PanelPopupCharacterPopup/ImageBuyRentalBag/ButtonExtend"));
        Assert.True(Own.IsExtraInventoryUseable);

        Choose(Sell + "Dropdown", 1);
        // Kept as a number, since Pet is searched anew after the arranging. The old cell must then
        // be covered and the new one open, which needs the pet to have moved.
        int before = Pet.SlotNo;
        game.Ask(() => Press(Sell + "ButtonArrange"));
        Assert.Equal((true, false), (bag.CellOf(before).IsCovered, bag.CellOf(Pet.SlotNo).IsCovered));
    }

    [Fact]
    public void Each_press_on_a_column_s_head_turns_its_order_round()
    {
        const string Head = Browse + "ImageTagBg/TextPrice";
        game.Ask(Ui.OpenExchangeShopPopup);
        // One press puts the dearest first, and the second has to turn that back.
        for (int press = 0; press < 2; press++) game.Tap(Hud(Head));
        Assert.Equal(90, Hud($"{Head}/Arrow").LocalAngles.Z); // the cheapest first, as in the beginning
    }

    [Fact]
    public void Sorting_changes_nothing_about_what_is_put_up_for_sale()
    {
        game.Ask(Ui.OpenExchangeShopPopup, () => Tab(1));
        int before = SlotOf(Shards).SlotNo;
        Pick(before);
        // The bag is arranged while the dialog is open. The shards then lie in another slot, yet
        // the listing must be of them and not of what took their old place.
        Register(900_000, setTerms: () => game.Ask(Requests.SendArrangeInventory));
        Assert.NotEqual(before, SlotOf(Shards).SlotNo);
        Assert.Equal(Shards, Assert.Single(Mine).ItemId);
    }

    [Fact]
    public void The_terms_name_an_item_in_its_grades_colour_and_unknown_gear_has_a_button_of_its_own()
    {
        game.Change(hero => hero.Gears.Find(gear => gear.gearId == Gears.Id(GearKind.Sword, 1, tier: 2)).identified = false);
        game.Ask(Ui.OpenExchangeShopPopup, () => Tab(1));
        Pick(Sword.SlotNo);
        var button = Hud(Window + "EquipmentInfo").GetInChildren<Button>().Single(found => found.Name == "ButtonRegister");
        Assert.Equal(Say("A24_BTN_045"), button.Object.Need<Text>("Text").Content);
        Pick(SlotOf(Shards).SlotNo);
        PressOnCard("ButtonRegister");
        Assert.Equal(ColorUtility.GetGradeColor32(4), Hud(Dialog + "Sheet/TextName").Get<Text>().Color);
    }

    [Fact]
    public void An_older_listing_for_gold_says_so_where_only_diamonds_count_now()
    {
        const string moneys = Dialog + "Sheet/WealthSection/Toggle";
        // The listing for gold has to come before the setting that leaves only diamonds, and the
        // dialog must still show gold as its money.
        List(new(SlotOf(Shards)), 900_000);
        Config.GameConfig.MarketMoneyType = (int)WealthType.Dia;
        game.Ask(Ui.OpenExchangeShopPopup, () => Tab(1));
        game.Ask(() => Press(Board + "0/Product"));
        Assert.Equal((true, true, true, false), (IsShown(moneys + "Gold"), IsOn(moneys + "Gold"), IsShown(moneys + "Dia"), IsOn(moneys + "Dia")));
    }

    [Fact]
    public void The_open_window_shows_a_sale()
    {
        List(new(Sword), 3, WealthType.Dia);
        game.Ask(Ui.OpenExchangeShopPopup, () => Tab(1));
        Assert.False(IsShown(Board + "0/Product/ImageDim"));
        // The test asks for nothing from here on: a resident buys the cheap sword, and the window
        // has to show it by itself.
        game.Until(() => IsShown(Board + "0/Product/ImageDim"), seconds: 60);
    }

    [Fact]
    public void Gear_for_sale_is_compared_only_with_what_he_wears_in_its_place()
    {
        game.Ask(Ui.OpenExchangeShopPopup, () => Tab(1));
        var cell = Hud(Sell + "Inventory").Get<BagGrid>().CellOf(Sword.SlotNo);
        var (up, down) = (cell.Object.Need("UpDown/ImageUp"), cell.Object.Need("UpDown/ImageDown"));
        Assert.True(up.Active || down.Active);
        // With nothing worn in the sword's place there is nothing to compare, so neither arrow may
        // show. The list is changed directly, so the slots have to be updated by hand.
        Own.EquippedHeroGearList.RemoveAll(worn => worn.SlotId == ((HeroGear)Sword.SlotItem).EquippedSlotId);
        Ui.MarketPopup.UpdateInventorySlotAll();
        Assert.False(up.Active || down.Active);
    }

    [Fact]
    public void Whoever_may_buy_does_so_from_the_field()
    {
        game.Change(hero => hero.Self.level = 20);
        game.TravelTo(3);
        game.Ask(Ui.OpenExchangeShopPopup);
        var potion = Listings.Find(listing => listing is { ItemId: Items.MediumPotion, Payment: (int)WealthType.Gold });
        game.Ask(() => Ui.SendBuyMarketProduct(potion.Id));
        Assert.True(potion.IsSold);
    }

    [Fact]
    public void A_young_hero_in_the_field_is_offered_the_way_to_town()
    {
        game.Change(hero => hero.Self.level = 19);
        game.TravelTo(1);
        Ui.OpenExchangeShopPopup();
        Assert.False(IsShown(Window + "PopupBackground"));
        // Below level 20 the window stays shut and a question comes instead; yes brings him to
        // town. Buying is still refused there, with the limit in the text.
        SayYes();
        game.UntilIn(0);
        Assert.Equal(Say("A24_TXT_065", 20), game.Ask(() => Ui.SendBuyMarketProduct(Guid.Empty)));
    }

    [Fact]
    public void The_most_gold_that_a_listing_can_name_is_offered_by_one_who_has_more()
    {
        // More than an int can hold. Count is an int, so ButtonMax has to stop at 2,147,483,647.
        game.Change(hero => hero.Self.gold = 5_000_000_000);
        game.Ask(Ui.OpenExchangeShopPopup, () => Tab(1));
        Press(Sell + "ButtonGoldSelling");
        Register(50, () => Press(Dialog + "Sheet/Controls/ButtonMax"));
        Assert.Equal(int.MaxValue, Mine.Single().Count);
    }
}
