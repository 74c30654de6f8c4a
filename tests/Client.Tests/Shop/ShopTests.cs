using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>The shops, the exchange and the VIP window, by their buttons.</summary>
public sealed class ShopTests : IDisposable
{
    const string Variety = "PanelPopupVarietyShop", Luxury = "PanelPopupLuxuryShop", Rows = "/Viewport/Content/", Card = "/EquipmentInfo/ImageItemInfo/";
    const string Pages = Luxury + "/PopupBackground/Displays/", BuyBack = Pages + "LuxuryShopProductDisplayBuyBack/";
    const string Exchange = "PanelPopupDailyExchangeShop/PopupBackground/Displays/", Gifts = "PanelPopupVip/PopupBackground/Displays/Display0/";

    readonly PlayedGame game = Veteran();

    public void Dispose() => game.Dispose();

    static long[] Purses => [Own.Dia, Own.OwnDia, Own.Gold, Own.OwnGold];

    static void Choose(string shop, int tab) => Switch($"{shop}/PopupBackground/Toggles/Toggle{tab}", isOn: true);

    void Open(string shop, int tab)
    {
        Ui.CloseVarietyMarketPopup();
        Ui.CloseLuxuryMarketPopup();
        Ui.OpenMarketPopup();
        Press($"PanelPopupShop/PopupBackground/ImageFrontMenu/ButtonNpc{(shop == Variety ? 0 : 1)}");
        game.Until(() => IsShown($"{shop}/PopupBackground/Goods"));
        game.Ask(() => Choose(shop, tab));
    }

    [Fact]
    public void Every_shelf_and_sale_takes_exactly_the_purse_that_it_names()
    {
        (string Shop, int Tab, string List, int Purse, int Price, int ItemId, int Count)[] cases =
        [
            (Variety, 2, "Shelf", 3, 500, Items.Orichalcum, 1), (Variety, 3, "Shelf", 2, 8_000, Items.Moonstone, 1),
            (Variety, 0, "Sale", 2, 8_000, Items.MediumPotion, 50), (Luxury, 1, "Shelf", 1, 10, Items.Crystal, 1),
            (Luxury, 2, "Shelf", 0, 10, 16001, 1), (Luxury, 9, "Sale", 0, 200, Items.GearTicket, 5),
        ];
        foreach (var (shop, tab, list, purse, price, itemId, count) in cases)
        {
            Open(shop, tab);
            var (expected, had) = (Purses, Own.GetItemCount(itemId));
            expected[purse] -= price;
            Assert.Equal(Say("A21_TXT_030", Config.ItemList.Find(itemId).Name, count), BuyFirst(shop, list));
            Assert.Equal(expected, Purses);
            Assert.Equal(had + count, Own.GetItemCount(itemId));
        }

        game.Change(hero =>
        {
            hero.Bag.Clear();
            FillBag(hero);
        });
        long[] before = Purses;
        foreach (var (shop, tab, list, _, _, _, _) in cases)
        {
            Open(shop, tab);
            Assert.Equal(Config.Dic["A24_TXT_028"], BuyFirst(shop, list));
        }
        Assert.Equal(before, Purses);

        // The other three purses are full, and don't help out.
        foreach (var (shop, tab, list, purse, price, _, _) in cases)
        {
            long[] poor = [.. before];
            poor[purse] = price - 1;
            game.Change(hero =>
            {
                hero.Bag.Clear();
                (hero.Self.dia, hero.Self.ownDia, hero.Self.gold, hero.Self.ownGold) = ((int)poor[0], (int)poor[1], poor[2], poor[3]);
            });
            Open(shop, tab);
            BuyFirst(shop, list);
            Assert.True(IsShown("PanelPopupGetWay"), $"{shop} {tab} shows no way to money.");
            Press("PanelPopupGetWay/PopupBackground/ButtonClose");
            var store = Config.StoreList[shop == Variety ? GameUI.VarietyShop : GameUI.LuxuryShop];
            game.Ask(list == "Sale"
                ? () => Requests.SendBuyLimitedProduct(store.StoreId, store.StoreId, store.LimitedProductMasterList[0].LimitedProductList[0].ProductId)
                : () => Requests.SendBuyProduct(store.StoreCategoryList[tab - 1].ProductList[0].ProductId, 1));
            Assert.Equal(poor, Purses);
            Assert.Empty(Own.InventoryList);
        }
    }

    string BuyFirst(string shop, string list) => game.Ask(() => Press($"{shop}/PopupBackground/Goods/{list}{Rows}item0"),
        () => Press(shop + Card + "Buttons/ButtonBuy"));

    [Fact]
    public void The_count_follows_the_purse_and_what_is_too_dear_leads_to_the_ways_to_money()
    {
        const string Count = Variety + Card + "SellDiv/TextCount/", Pad = "PopupCalculator/PopupBackground/NumberList/Button";
        game.Change(hero => hero.Self.ownGold = 170);
        Open(Variety, 1);
        Press($"{Variety}/PopupBackground/Goods/Shelf{Rows}item0");
        Press(Count + "ButtonMax");
        Assert.Equal(("3", "150"), (TextOf(Count + "Stepper/Text"), TextOf(Variety + Card + "SellDiv/TextSellPrice/Text")));

        Press(Count + "Stepper");
        string tooMany = $"{Config.ItemList.Find(Items.SmallPotion).MaxQuantity + 1}";
        Assert.Equal(Config.Dic["A21_TXT_029"], game.Ask([.. tooMany.Select(digit => (Action)(() => Press(Pad + digit)))]));
        game.Sent.Clear();
        game.Ask(() => Press(Pad + "4"), () => Press(Pad + "Ok"), () => Press(Variety + Card + "Buttons/ButtonBuy"));
        foreach (string dear in (string[])["SellDiv/TextSellPrice/Text", "SellDiv/TextCount/Stepper/Text"])
            Assert.Equal(PriceTag.Short, Hud(Variety + Card + dear).Get<Text>().Color);
        Assert.DoesNotContain(ClientCommandName.kCommand_BuyProduct, game.Sent);

        Assert.Equal(Config.Dic["A21_TXT_031"], game.Ask(() => Requests.SendBuyProduct(game.NumberOf(10101), 4)));
        game.Ask([.. from count in (int[])[-4, 0] select (Action)(() => Requests.SendBuyProduct(game.NumberOf(10101), count))]);
        Assert.Equal(170, Own.OwnGold);
    }

    [Fact]
    public void A_mount_stands_on_its_shelf_after_the_products_and_can_be_looked_at()
    {
        var category = Config.StoreList[GameUI.LuxuryShop].StoreCategoryList[0];
        category.EquipmentProductList.Add(new(new()
        {
            mountId = 1, price = 4_321, startTime = "2018-03-01 10:00:00 +09:00", endTime = "2018-03-02 10:00:00 +09:00",
        }));
        Assert.Equal(new(2018, 3, 1, 10, 0, 0), category.EquipmentProductList[0].StartTime);
        Open(Luxury, category.CategoryId);
        string row = $"{Luxury}/PopupBackground/Goods/Shelf{Rows}item{category.ProductList.Count}";
        Assert.Equal("4,321", TextOf(row + "/Price/Text"));
        Press(row);
        const string card = Luxury + "/EquipmentInfo/ImageQuestItemInfo/";
        Assert.Contains("4,321", TextOf(card + "TextDescription"));
        Press(card + "Buttons/ButtonBuy");
        Assert.False(IsShown(card + "TextDescription"));
    }

    [Fact]
    public void A_kind_of_ultimate_gear_names_its_grade()
    {
        int gearId = Config.GearList.First(gear => gear.IsUltimateGear).GearId;
        InfoCard.Over(Ui.MainCanvas).Show(new HeroGear { GearId = gearId });
        Assert.Equal(Say("A03_TXT_447", Config.GetGradeName(5)), TextOf("EquipmentInfo/ImageUndefinedItem/Item/TextTier"));
    }

    [Fact]
    public void A_sales_stock_is_shared_its_limit_is_each_heros_and_both_end_with_the_week()
    {
        const int FewInStock = 205, OneEach = 206;
        Open(Luxury, 9);
        Assert.Equal(Config.Dic["A21_TXT_060"], Buy(game, OneEach, times: 2));
        Buy(game, FewInStock, times: 5);
        using (var other = game.Join("Bruno"))
        {
            int had = Own.GetItemCount(Items.BlessScroll + 1);
            Assert.Equal(Config.Dic["A21_TXT_047"], Buy(other, FewInStock, times: 4));
            Assert.Equal(had + 3 * 3, Own.GetItemCount(Items.BlessScroll + 1));
            Assert.Null(Buy(other, OneEach, times: 1));
        }
        game.Restart();
        Open(Luxury, 9);
        Assert.EndsWith(" 0", TextOf($"{Luxury}/PopupBackground/Goods/Sale{Rows}item4/TextReminingCount"));
        game.Skip(days: 7);
        game.Ask();
        Assert.EndsWith(" 8", TextOf($"{Luxury}/PopupBackground/Goods/Sale{Rows}item4/TextReminingCount"));
        Assert.Equal(Say("A21_TXT_030", Config.ItemList.Find(Items.GearChest + 14).Name, 1), Buy(game, OneEach, times: 1));

        Config.StoreList[GameUI.LuxuryShop].LimitedProductMasterList.Clear();
        Ui.LuxuryShopPopup.Init();
        Hud($"{Luxury}/PopupBackground/Toggles/Toggle9").Active = false;
        Ui.LuxuryShopPopup.DisplayMenuPage(9);
        game.Frame();
        Assert.True(IsShown($"{Luxury}/PopupBackground/Goods/Sale/Filler/Ornament/Note"));

        static string Buy(PlayedGame buyer, int productId, int times) =>
            buyer.Ask([.. Enumerable.Repeat(() => Requests.SendBuyLimitedProduct(StoreNo.Luxury, StoreNo.Luxury, buyer.NumberOf(productId)), times)]);
    }

    [Fact]
    public void Packages_come_by_mail_up_to_their_limit_and_again_the_next_day()
    {
        const string Tiles = Pages + "DisplayPremiumPackage/ImageItems/Scroll View" + Rows, Dialog = Luxury + "/Popup/PanelConfirmBuyPackage";
        Open(Luxury, PopupLuxuryShopControl.Packages);
        long[] expected = Purses;
        (expected[3], expected[1]) = (expected[3] - 30_000, expected[1] - 40);
        for (int package = 0; package < 4; package++)
        {
            game.Ask(() => Press($"{Tiles}Package{package}/ButtonBuy"), () => Press(Dialog + "/PopupBackground/Buttons/Button0"));
            game.Until(() => !IsShown(Dialog));
        }
        Assert.Equal(expected, Purses);
        Assert.Equal((4, 10), (game.Saved.Of<Mailbox>().Letters.Count(letter => letter.TitleKey == "MAIL_NAME_PACKAGE"), Own.VIPPoint));
        Assert.Equal([false, true, true, false], Buyable());
        Assert.Equal(Config.Dic["A21_TXT_060"], game.Ask(() => Ui.SendPremiumPackageProductBuy(game.NumberOf(1))));
        game.Saved.Self.ownGold = Own.OwnGold = 0;
        Assert.Equal(Config.Dic["A31_TXT_082"], game.Ask(() => Ui.SendPremiumPackageProductBuy(game.NumberOf(2))));

        game.Skip(days: 1);
        game.Ask();
        Assert.Equal([true, true, true, true], Buyable());

        static IEnumerable<bool> Buyable() => Enumerable.Range(0, 4).Select(package => IsUsable($"{Tiles}Package{package}/ButtonBuy"));
    }

    [Fact]
    public void The_VIP_window_leads_to_the_diamonds_and_a_journey_gives_the_shop_back()
    {
        const string Pack = Pages + "DisplayChargeDia/ImageItems/Scroll View" + Rows + "item1/";
        Ui.OpenVIPPopup(0);
        Press(Gifts + "ImageTop/Button");
        game.Until(() => IsShown(Pack + "TextFirst"));
        Press(Pack + "Button");
        Press(Luxury + "/Popup/PopupBuyDia/PopupBackground/Buttons/Button0");
        game.Until(() => ModalPanel.Instance().IsOpen);
        Assert.Equal((100_550, false), (Own.Dia, IsShown(Pack + "TextFirst")));
        Assert.Equal(Say("A21_TXT_010", 1), TextOf(Pages + "DisplayChargeDia/ImageTopBackground/TextLevel"));
        ModalPanel.Instance().ClosePanel();

        Choose(Luxury, PopupLuxuryShopControl.FreeDiamonds);
        game.Frame(3);
        Assert.Equal(Config.Dic["A21_TXT_089"], game.Ask(() => Press(Pages + "DisplayFreeDia/Button")));
        game.TravelTo(1);
        game.Until(() => IsShown(Luxury), seconds: 3);
    }

    [Fact]
    public void The_bonuses_of_a_VIP_level_that_tokens_bring_are_shown_at_once()
    {
        game.Give(Items.VipToken, 10);
        const string icons = "PanelBuff/ImageBuffList/Grid";
        var (power, count) = (Own.BattlePower, Hud(icons).ChildCount);
        game.Ask(() => Ui.ItemHandling.OnUseHeroItem(SlotOf(Items.VipToken).SlotNo, 10, false));
        Assert.Equal((true, count + 1), (Own.BattlePower > power, Hud(icons).ChildCount));
        Assert.Equal(Say("A02_TXT_001", Own.BattlePower), TextOf("PanelCharacterInfo/TextBattlePower"));
    }

    [Fact]
    public void The_way_to_the_diamonds_turns_an_open_shop_and_is_forgotten_with_it()
    {
        Open(Luxury, PopupLuxuryShopControl.Packages);
        Ui.OpenVIPPopup(0);
        Press(Gifts + "ImageTop/Button");
        Assert.True(IsShown(Pages + "DisplayChargeDia"));
        Ui.CloseLuxuryMarketPopup();
        game.Ask(Ui.OpenLuxuryMarketPopup);
        Assert.False(IsShown(Pages + "DisplayChargeDia"));
    }

    [Fact]
    public void The_diamonds_window_of_its_own_lists_all_kinds_and_starts_no_purchase()
    {
        const string window = "PanelPopupChargeDia/", packs = window + "PopupBackground/ImageItems/Scroll View" + Rows;
        Open(Luxury, PopupLuxuryShopControl.Charge);
        Ui.CloseLuxuryMarketPopup();
        Ui.OpenChargeDiaPopup();
        Assert.Equal(Config.PurchaseProductList.Count(pack => pack.StartTime < ServerNow && ServerNow < pack.EndTime),
            Hud(packs.TrimEnd('/')).Children.Count(pack => pack.Active));
        game.Sent.Clear();
        game.Ask(() => Press(packs + "item0/Button"), () => Press(window + "Popup/PopupBuyDia/PopupBackground/Buttons/Button0"));
        Assert.False(IsShown(window + "Popup/PopupBuyDia"));
        Assert.DoesNotContain(ClientCommandName.kCommand_PurchaseProductBegin, game.Sent);

        var first = Config.PurchaseProductList[0];
        Assert.True(IsShown(packs + "item0/TextFirst"));
        Own.TotalPurchasedDia = 7;
        Ui.UpdatePurchaseProductComplete(first.ProductId);
        Assert.False(IsShown(packs + "item0/TextFirst"));
        Assert.StartsWith("7 /", TextOf(window + "PopupBackground/ImageTopBackground/ImageGaugeBg/Text"));
        Press(window + "PopupBackground/ImageTopBackground/Button");
        Assert.True(IsShown("PanelPopupVip"));
    }

    [Fact]
    public void The_exchange_is_closed_until_its_quest_is_done()
    {
        const string Keeper = "PanelPopupShop/PopupBackground/ImageFrontMenu/ButtonNpc2";
        game.Saved.Of<StoryProgress>().QuestId = 19;
        game.Restart();
        Ui.OpenMarketPopup();
        Assert.Equal(Config.Dic["A03_TXT_280"], game.Ask(() => Press(Keeper)));
        Assert.Equal(Say("A10_TXT_115", 19), TextOf(Keeper + "/ImageLock/Text"));
        long[] before = Purses;
        game.Ask(() => Requests.SendDailyExchangeProductBuy(game.NumberOf(1)));
        Assert.Equal(before, Purses);
    }

    [Fact]
    public void What_was_sold_or_taken_apart_comes_back_once_and_only_for_seven_days()
    {
        var gear = NewGear.Make(game.Realm.Data, Gears.Id(GearKind.Sword, 1, 2), grade: 2, new(1));
        game.Change(hero => new Deal(hero).Give(gear).Give(Items.Moonstone, 9).Close());
        var stack = SlotOf(Items.Moonstone);
        long powder = Own.MagicPowder, gold = Own.OwnGold;
        game.Ask(() => Requests.SendDisassembleGear($"{gear.id}"), () => Requests.SendSellInventoryItem(stack.SlotNo, 4, false),
            () => Requests.SendSellInventoryItem(stack.SlotNo, 5, false));
        game.Skip(days: 1);
        game.Restart();
        Open(Luxury, PopupLuxuryShopControl.BuyBack);
        Assert.False(IsShown(BuyBack + "ImageItems/Scroll View" + Rows + "item0"));
        game.Ask(() => Press(BuyBack + "ImageDate/Prev"));

        var sold = game.Saved.Of<PartedWith>().Things.Select(thing => thing.Product.productId).ToArray();
        game.Ask(() => Press(BuyBack + "ImageItems/Scroll View" + Rows + "item2"), () => Press(Luxury + "/EquipmentInfo/ImageEquipmentInfo/Buttons/ButtonBuy"));
        game.Ask(() => Press(BuyBack + "ImageItems/Scroll View" + Rows + "item0"), () => Press(Luxury + Card + "Buttons/ButtonBuy"));
        Assert.Contains(Own.InventoryList, slot => (slot.SlotItem as HeroGear)?.AccountHeroGearId == $"{gear.id}");
        Assert.Equal((powder, gold + 4 * Config.ItemList.Find(Items.Moonstone).SellingPrice, 100_000 - 20), (Own.MagicPowder, Own.OwnGold, Own.OwnDia));
        Assert.False(IsShown(BuyBack + "ImageItems/Scroll View" + Rows + "item1"));

        Assert.Equal(Config.Dic["A19_TXT_060"], game.Ask(() => Requests.SendBuyBackProductBuy(sold[0], "", 1)));
        game.Skip(days: 7);
        Assert.Equal(Config.Dic["A19_TXT_060"], game.Ask(() => Requests.SendBuyBackProductBuy(sold[1], "", 1)));
    }

    [Fact]
    public void Daily_exchanges_grow_with_the_VIP_level_and_the_first_of_a_new_day_is_counted()
    {
        const string Tile = Exchange + "DailyExchange_Display0/ImageBackground/ImageExchangeMenu/item2";
        game.Change(hero => game.Realm.RaiseVip(hero, 20));
        game.Ask(() => Ui.OpenDailyExchangeShopPopup(0), () => Press(Tile));
        long[] expected = Purses;
        expected[3] -= 4 * 50_000;
        for (int made = 0; made < 4; made++) Assert.NotEqual(Config.Dic["A21_TXT_038"], Make());
        Assert.Equal(Config.Dic["A21_TXT_038"], Make());
        Assert.Equal(Config.Dic["A21_TXT_038"], game.Ask(() => Requests.SendDailyExchangeProductBuy(game.NumberOf(3))));
        Assert.Equal(expected, Purses);

        game.Skip(days: 1);
        game.Ask(() => Requests.SendDailyExchangeProductBuy(game.NumberOf(3)));
        Assert.Equal(Say("A21_TXT_032", 3), TextOf(Tile + "/TextPossible"));

        // By a double click.
        string Make() => game.Ask(() => Array.ForEach([1, 2], _ => Press(Exchange + "DailyExchange_Display0/ButtonChange")));
    }

    [Fact]
    public void Magic_powder_buys_gear_and_items_until_it_or_the_days_limit_ends()
    {
        const string Page = Exchange + "DailyExchange_Display1/", Row = Page + "ImageItems/Scroll View" + Rows + "item";
        game.Change(hero => hero.Self.magicPowder = 1_050);
        game.Ask(() => Ui.OpenDailyExchangeShopPopup(1));
        Assert.Equal(Say("A21_TXT_008", Config.ItemList.Find(Items.Crystal).Name, 1), game.Ask(() => Press(Row + "0/ButtonGetItem")));
        Press(Page + "ImageTopToggles/Toggle0");
        for (int made = 0; made < 3; made++) game.Ask(() => Press(Row + "0/ButtonGetItem"));
        Assert.Equal((50, 3), (Own.MagicPowder, Own.InventoryList.Count(slot => slot.SlotItem is HeroGear { Identified: false })));
        Assert.False(IsUsable(Row + "1/ButtonGetItem"));
        Assert.Equal(Config.Dic["A21_TXT_060"], game.Ask(() => Requests.SendMagicPowderExchangeProductBuy(game.NumberOf(1))));
        Assert.Equal(Config.Dic["A21_TXT_031"], game.Ask(() => Requests.SendMagicPowderExchangeProductBuy(game.NumberOf(2))));
    }

    [Fact]
    public void A_VIP_gift_needs_its_level_and_room_and_is_given_once()
    {
        const string Claim = Gifts + "ImageBottomRight/ButtonGetItem", Level = Gifts + "ImageBottomLeft/Scroll View" + Rows + "Toggle";
        game.Change(hero => game.Realm.RaiseVip(hero, 720));
        int pets = Own.PetInventorySlotList.Count;
        Ui.OpenVIPPopup(0);
        game.Ask(() => Press(Level + "5"), () => Press(Claim), () => Press(Level + "0"));
        Assert.True(IsShown(Claim));
        Press(Level + "5");
        Hud(Gifts + "ImageBottomRight/ImageItems").GetInChildren<ThingCell>()
            .First(cell => cell.Need<Image>("ImageEquipment").Sprite?.Name.StartsWith("img_pet", StringComparison.Ordinal) == true).Get<Button>().Press();
        var values = Hud("PanelPopupVip/EquipmentInfo/PopupPetInfo").GetInChildren<Text>().Select(text => text.Content).ToList();
        Assert.InRange(values.IndexOf(Config.GetAttrName(AttributeId.MaxHp)), 0, values.IndexOf(Config.GetAttrName(AttributeId.MoveSpeed)));
        game.Ask(() => Requests.SendAcquireVipLevelReward(6), () => Requests.SendAcquireVipLevelReward(7));
        Assert.Equal((12, pets + 1), (Own.GetItemCount(Items.OwnDiaPocket), Own.PetInventorySlotList.Count));

        game.Change(FillBag);
        game.Restart();
        Ui.OpenVIPPopup(0);
        Assert.Equal(Config.Dic["A24_TXT_028"], game.Ask(() => Press(Claim)));
        Assert.Equal("There isn't enough room in your bag for this reward.", game.Ask(() => Requests.SendAcquireVipLevelReward(1)));
        Assert.Equal([6], Config.VIPLevelList.Where(level => !level.Rewardable).Select(level => level.VipLevel));

        Assert.All(Config.VIPLevelList, level => Assert.DoesNotContain(VipPrivilege.HighlightsOf(level.VipLevel),
            privilege => privilege.IsGranted?.Invoke(level) == false || privilege.Value?.Invoke(level) == "+0"));
    }

    [Fact]
    public void No_name_of_a_picture_leads_out_of_its_folder()
    {
        string images = game.App.DataFolder + ConfigStore.ImageResourceDirectory;
        Directory.CreateDirectory($"{images}/{Config.Language}");
        foreach (string copy in (string[])[$"{Config.Language}/inside", "outside"])
            File.Copy($"{BuiltContent.Pictures}/en/banner_img_0003.png", $"{images}/{copy}.png");
        var holder = new SceneObject("Banner", Ui.MainCanvas).Add<Image>();
        Assert.Equal((true, false), (Shows("inside"), Shows("../outside")));

        holder.Rectangle.Size = new(100, 100);
        Config.SetImage(holder, "inside", stretches: false);
        var (view, picture) = (holder.Need<Image>("ImageViewer"), PictureFile.Load($"{images}/outside.png"));
        Assert.Equal(100, view.Rectangle.Width, 0.01f);
        Assert.Equal(100f * picture.Height / picture.Width, view.Rectangle.Height, 0.01f);

        var shelf = new PictureShelf(BuiltContent.Pictures);
        Assert.Equal((200, 404), (shelf.Get("ko/web_vip.png").Status, shelf.Get("ko/../en/web_vip.png").Status));

        bool Shows(string name)
        {
            Config.SetImage(holder, name);
            return holder.Need<Image>("ImageViewer").Sprite != null;
        }
    }
}
