using System.Globalization;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>The shop of wishes, by its buttons.</summary>
public sealed class DrawTests : IDisposable
{
    const string Shop = "PanelPopupGachaShop/", Pages = Shop + "PopupBackground/Displays/", Box = "Gacha_PopupItemBox/";
    const string Prizes = Shop + "PopupGachaDetail/PopupBackground/", Things = Pages + "NewGacha_Display1/", PetPage = Pages + "NewGacha_Display2/";
    const string Catalog = Shop + "DrawCatalog/PopupBackground/";
    const string FirstCell = "ImageWarehouse/View/List/Grid0/InvenItem000";
    static readonly int[] Tiles = [1, 2, 6, 7, 8, 9, 10];

    readonly PlayedGame game = Veteran((_, hero) => hero.Self.dia = 20_000);

    public void Dispose() => game.Dispose();

    static int Waiting => Own.PickProductList.Count + Own.PickPetWarehouseSlotList.Count;

    static string Warehouses => string.Join(' ', Own.PickProductList
        .Select(slot => $"{slot.SlotNo}:{(slot.SlotItem as HeroGear)?.AccountHeroGearId ?? $"{slot.SlotItemId}x{slot.Count}"}")
        .Concat(Own.PickPetWarehouseSlotList.Select(slot => $"{slot.SlotNo}:{slot.HeroPet.AccountHeroPetId}")).Order());

    static void OpenPrizes(int categoryId)
    {
        Ui.OpenGachaMarketPopup(0);
        Press($"{Pages}NewGacha_Display0/Scroll View/Viewport/Content/item{Array.IndexOf(Tiles, categoryId)}/ButtonPick");
    }

    void Reveal()
    {
        game.Until(() => IsShown(Box + "ButtonOpen") || IsShown(Box + "Buttons"));
        if (IsShown(Box + "ButtonOpen")) Press(Box + "ButtonOpen");
        game.Until(() => IsShown(Box + "Buttons"));
    }

    [Fact]
    public void Every_category_and_way_to_pay_leads_through_the_reveal_to_the_bag()
    {
        game.Give(Items.GearTicket);
        game.Give(Items.PetTicket);
        int tickets = Own.GetItemCount(Items.GearTicket) + Own.GetItemCount(Items.PetTicket);
        (int Category, int Button, int Dia, int Points, int Count)[] cases =
        [
            (1, 1, 60, 10, 1), (1, 10, 540, 100, 10), (2, 1, 100, 10, 1), (2, 10, 900, 100, 10), (6, 1, 150, 0, 1), (6, 10, 1_350, 0, 10),
            (7, 10, 1_080, 100, 10), (8, 1, 120, 10, 1), (9, 1, 0, 0, 1), (9, 10, 0, 0, 1), (10, 1, 0, 0, 1), (10, 10, 0, 0, 1),
        ];
        foreach (var (category, button, dia, points, count) in cases)
        {
            var expected = (category, Own.Dia - dia, Own.PickPoint + points, Waiting + count);
            OpenPrizes(category);
            game.Ask(() => Press($"{Prizes}Button{button}"));
            Assert.Equal(expected, (category, Own.Dia, Own.PickPoint, Waiting));
            Reveal();
            Assert.Equal(count, Hud(Box.TrimEnd('/')).GetInChildren<DrawCard>().Count(card => card.HasTurned));
            Press(Box + "Buttons/ButtonOk");
        }
        Assert.Equal(tickets - 2, Own.GetItemCount(Items.GearTicket) + Own.GetItemCount(Items.PetTicket));

        Ui.OpenGachaMarketPopup(1);
        game.Ask(() => Press(Things + "Bar/ButtonWarehouseArrange"));
        var gear = Assert.IsType<HeroGear>(Own.PickProductList.Find(slot => slot.SlotNo == 0).SlotItem);
        game.Ask(() => Press(Things + FirstCell));
        Assert.Same(gear, Own.GetInventoryHeroGear(gear.AccountHeroGearId));

        Ui.OpenGachaMarketPopup(2);
        game.Ask(() => Press(PetPage + "Pets/Bar/ButtonWarehouseArrange"));
        var pet = Own.PickPetWarehouseSlotList.Find(slot => slot.SlotNo == 0).HeroPet;
        Press(PetPage + "Pets/Bar/ButtonAuto");
        Press(PetPage + "Pets/" + FirstCell);
        game.Ask(Hud(Shop + "EquipmentInfo").FindDeep("ButtonEquip").Get<Button>().Press);
        Assert.Same(pet, Own.PetInventorySlotList[^1].HeroPet);

        string before = Warehouses;
        game.Restart();
        Assert.Equal((before, 330), (Warehouses, Own.PickPoint));
        Assert.All([9, 10], id => Assert.True(DrawCategory.Of(id).SecondsToWait > 70_000));
    }

    [Fact]
    public void A_ticket_leaves_the_bag_even_if_the_reply_names_no_slot()
    {
        game.Give(Items.PetTicket, 3);
        game.Give(Items.PetTicket, 2, isBound: false);
        int had = Own.GetItemCount(Items.PetTicket);
        game.Ask(() => Ui.SendPickGacha(DrawId.FreePet, 10));
        Assert.Equal(had - 1, Own.GetItemCount(Items.PetTicket));
        var pet = game.Saved.Of<DrawnThings>().Pets[0];
        var unanswered = Running.Config.ListSendedCommands;
        foreach (var slot in (PDInventorySlot[])[null, new()])
        {
            unanswered.Add(new PickPetCommandBody { pickCategoryId = DrawId.FreePet, pickMethod = PickMethod.Ticket });
            unanswered.BeginReply(ClientCommandName.kCommand_PickPet);
            Requests.ResponsePickPet(new() { addedPet = pet, changedInventorySlot = slot });
            unanswered.EndReply();
        }
        Assert.Equal(had - 3, Own.GetItemCount(Items.PetTicket));
    }

    [Fact]
    public void A_guide_leads_from_the_prize_list_through_one_draw_to_the_bag()
    {
        Ui.OpenGachaMarketPopup(0);
        Ui.GachaTutorialScenario(0);
        Assert.True(CanPress(Catalog + "Buttons/Button1"));
        game.Ask(() => Ui.GachaTutorialScenario(1));
        Assert.Equal((1, false), (Waiting, IsShown(Catalog + "Buttons")));
        Ui.DrawsPopup.TurnOverCardFromOut(null, isUnique: false);
        Assert.True(IsShown(Box + "ImageItem"));
        Reveal();
        Ui.GachaTutorialScenario(3);
        Ui.GachaTutorialScenario(4);
        Assert.Equal((false, true), (IsShown(Box.TrimEnd('/')), IsShown(Things + "ImageWarehouse")));
        game.Ask(() => Ui.GachaTutorialScenario(5));
        Ui.GachaTutorialScenario(6);
        Assert.Equal((0, false), (Waiting, IsShown(Shop.TrimEnd('/'))));
    }

    [Fact]
    public void Each_catalogue_lists_its_offers_and_draws()
    {
        const string first = Catalog + "Panel/ItemList/Viewport/Content/item0";
        Ui.OpenGachaMarketPopup(0);
        var shop = Ui.DrawsPopup;
        (Action List, int Offers, int Dia, string Title)[] lists =
        [
            (shop.CreateDisplay0Items, Config.PickAvailableProductList.Count, 60, "ImageItemInfo/ItemName"),
            (shop.CreateDisplay5Costums, Config.PickAvailableCostumeList.Count, 150, "ImageItemInfo/ItemName"),
            (shop.CreateGachaPetList, Config.PickPetAvailableProductList.Count, 100, "PopupPetInfo/BasicOption/TextName"),
        ];
        foreach (var (list, offers, price, title) in lists)
        {
            list();
            Assert.Contains(TextOf(Catalog + "ImageTitle/Text"), DrawsPage.Categories.Select(category => category.Name));
            Assert.Equal(offers, Hud(Catalog + "Panel/ItemList/Viewport/Content").Children.Count(cell => cell.Active));
            Press(first);
            Assert.NotEmpty(TextOf($"{Shop}EquipmentInfo/{title}"));
            InfoCard.Over(Hud(Shop.TrimEnd('/'))).Close();
            var (dia, waiting) = (Own.Dia, Waiting);
            Press(Catalog + "ButtonGetItem");
            game.Ask(() => Press(Catalog + "Buttons/Button1"));
            Assert.Equal((dia - price, waiting + 1), (Own.Dia, Waiting));
            Reveal();
            Press(Box + "Buttons/ButtonOk");
        }
    }

    [Fact]
    public void Each_kind_can_be_drawn_by_name_and_things_from_the_list_that_was_opened_last()
    {
        OpenPrizes(DrawId.Armor);
        Press(Prizes + "ButtonClose");
        var shop = Ui.DrawsPopup;
        foreach (var (draw, dia, count) in ((Action, int, int)[])
                 [
                     (shop.OnPick1xItem, 120, 1), (shop.OnPick1xCostume, 150, 1), (shop.OnPick10xCostume, 1_350, 10), (shop.SendPickPet, 100, 1),
                     (shop.SendPickTenPet, 900, 10),
                 ])
        {
            var expected = (Own.Dia - dia, Waiting + count);
            game.Ask(draw);
            Assert.Equal(expected, (Own.Dia, Waiting));
        }
    }

    [Fact]
    public void Draws_come_out_as_their_lists_say()
    {
        const int Tries = 40_000;
        foreach (var (id, (_, prizes)) in Draws.Categories)
        {
            var luck = new Random(id);
            var drawn = Enumerable.Range(0, Tries).Select(_ => Draws.Draw(id, luck)).CountBy(prize => prize)
                .Select(count => 100.0 * count.Value / Tries).Order();
            var lines = Config.Dic[Draws.PrizesKey(id)].Split('\n').Where(line => line.Contains('·'));
            double[] told = [.. lines.Select(line => double.Parse(line.Split('·')[1].Trim(' ', '%'), CultureInfo.InvariantCulture))];
            Assert.Equal((prizes.Length, 100), (told.Length, Math.Round(told.Sum(), 3)));
            Assert.All(told.Order().Zip(drawn), pair => Assert.InRange(pair.Second, pair.First - 1, pair.First + 1));
        }
    }

    [Fact]
    public void A_card_turns_once_and_a_refused_draw_leaves_the_window_usable()
    {
        var view = (InGame)InGameController.Inst.ControlledView;
        string music = view.PlayedBgmKey;
        OpenPrizes(1);
        game.Ask(() => Press(Prizes + "Button10"));
        game.Seconds(7);
        Assert.Equal("BGM_A_Gacha10_2", view.PlayedBgmKey);
        for (int tap = 0; tap < 10; tap++) Press(Box + "ImageItems10/item0/Paper");
        game.Seconds(1);
        Assert.False(IsShown(Box + "Buttons"));
        Reveal();

        game.Saved.Self.dia = 0;
        Press(Box + "Buttons/Button1");
        game.Seconds(1);
        Assert.Equal((false, 10, true), (IsShown(Shop + "FakeBackground"), Waiting, PopupGachaShopControl.IsReceive));
        Assert.Equal((music, true), (view.PlayedBgmKey, view.PlayedBgmLoop));
    }

    [Fact]
    public void The_free_draw_takes_the_clock_and_then_a_video()
    {
        OpenPrizes(9);
        game.Ask(() => Press(Prizes + "Button1"));
        Reveal();
        Assert.Equal(Config.Dic["A21_TXT_082"], game.Ask(() => Press(Box + "Buttons/Button1")));
        Press(Box + "Buttons/ButtonOk");
        OpenPrizes(9);
        Assert.False(IsShown(Prizes + "Button1"));
        Press(Prizes + "ButtonViewAdd");
        game.Until(() => IsShown(Prizes + "Button1"), seconds: 60);
        game.Ask(() => Press(Prizes + "Button1"));
        Assert.Equal((2, 1), (Waiting, Config.FreeItemPickAdvertisementCount));
    }

    [Fact]
    public void A_box_is_emptied_for_its_own_money_and_is_full_again_next_month()
    {
        const string page = Pages + "LimitedPick_Display4/", question = Shop + "PanelPopupLimitedPickConfirm/PopupBackground/";
        const string result = Shop + "PanelPopupLimitedPickReward/PopupBackground/";
        game.Ask(() => Ui.OpenGachaMarketPopup(6));
        Press(page + "Button10");
        Switch(question + "Toggle", isOn: true);
        Press(question + "ButtonClose");
        for (int picks = 0; picks < 11; picks++)
        {
            game.Ask(() => Press(page + "Button10"));
            Assert.Equal(picks < 10, IsShown(result + "Buttons/ButtonPostMail"));
            Press(result + "Buttons/ButtonCancel");
        }
        Assert.Equal((12_000, 0), (Own.Dia, Config.LimitedPickEventList.Find(game.NumberOf(4)).Stock));
        Assert.Equal([1, 2, 3, 4, 5], Config.AccountHeroLimitedPickEventList.Single().ReceivedLimitedPickEventRewardNoList);
        game.Restart();
        Assert.Equal([100, 100, 100, 0], Config.LimitedPickEventList.Select(box => box.Stock));
        game.Restart(meanwhile: () => game.Clock.Pass(TimeSpan.FromDays(31).TotalSeconds));
        Assert.Equal(100, Config.LimitedPickEventList.Find(game.NumberOf(4)).Stock);

        game.Ask(() => Ui.OpenGachaMarketPopup(6));
        int dia = Own.Dia;
        Press(page + "Button1");
        game.Ask(() => Press(question + "ButtonPick"));
        Assert.Equal((dia - 80, 99, true), (Own.Dia, Config.LimitedPickEventList.Find(game.NumberOf(4)).Stock, IsShown(result + "Buttons/ButtonPostMail")));
        Hud(result + "ImageContent/RewardedItemList").GetInChildren<ThingCell>()[0].Tapped();
        Assert.Equal((true, false), (IsShown(Shop + "EquipmentInfo/ImageItemInfo"), IsShown(Shop + "EquipmentInfo/ImageItemInfo/SellDiv/TextSellPrice")));
    }

    [Fact]
    public void A_free_draw_offers_no_video_where_the_server_has_none()
    {
        game.Ask(() => Ui.SendPickGacha(DrawId.FreeItem, 1));
        foreach (bool hasVideos in (bool[])[true, false])
        {
            if (!hasVideos) Config.AdvertisementList = new([]);
            OpenPrizes(DrawId.FreeItem);
            Assert.Equal((hasVideos, !hasVideos), (IsShown(Prizes + "ButtonViewAdd"), IsShown(Prizes + "Button1")));
            Press(Prizes + "ButtonClose");
        }
    }

    [Fact]
    public void A_box_is_explained_to_who_looks_at_it_when_the_answer_comes()
    {
        const string explanation = Shop + "PanelPopupLimitedPickDescription";
        Ui.OpenGachaMarketPopup(6);
        Ui.OnCloseGachaMarketPopup();
        Ui.OpenGachaMarketPopup();
        game.Settle();
        Assert.False(IsShown(explanation));
        game.Ask(() => Ui.OpenGachaMarketPopup(6));
        Assert.True(IsShown(explanation));
    }

    [Fact]
    public void A_box_that_somebody_else_has_emptied_shows_it()
    {
        game.Ask(() => Ui.OpenGachaMarketPopup(6));
        string left = Pages + "LimitedPick_Display4/Prizes/Scroll View/Viewport/Content/Item0/Text";
        Assert.NotEqual(Say("A21_TXT_098", 0), TextOf(left));
        game.Realm.Players.Single().Send(new SEBLimitedPickEventLastPickedEventBody { eventId = 4 });
        game.Until(() => TextOf(left) == Say("A21_TXT_098", 0));
    }

    [Theory]
    [InlineData(1, Money.OwnGold, 5_000), InlineData(2, Money.Gold, 10_000), InlineData(3, Money.OwnDia, 50), InlineData(4, Money.Dia, 80)]
    public void Each_box_takes_its_own_money_and_none_from_who_lacks_it(int box, Money money, int price)
    {
        const string question = Shop + "PanelPopupLimitedPickConfirm/PopupBackground/", result = Shop + "PanelPopupLimitedPickReward/PopupBackground/";
        string page = $"{Pages}LimitedPick_Display{box}/";
        game.Change(hero => hero.Self.ownGold = hero.Self.gold = hero.Self.ownDia = hero.Self.dia = 11 * price);
        game.Ask(() => Ui.OpenGachaMarketPopup(2 + box));
        foreach (string button in (string[])["Button1", "Button10"])
        {
            Press(page + button);
            game.Ask(() => Press(question + "ButtonPick"));
            Press(result + "Buttons/ButtonCancel");
        }
        Money[] purses = [Money.OwnGold, Money.Gold, Money.OwnDia, Money.Dia];
        Assert.Equal([money], purses.Where(purse => !new Cost(purse, 1).IsAffordable));

        Press(page + "Button1");
        if (IsShown(question + "ButtonPick")) game.Ask(() => Press(question + "ButtonPick"));
        Assert.Equal((89, false), (Config.LimitedPickEventList.Find(game.NumberOf(box)).Stock, IsShown(result + "Buttons/ButtonCancel")));
    }

    [Fact]
    public void Points_buy_gear_up_to_the_limit_of_the_day()
    {
        game.Change(hero => hero.Self.pickPoint = 1_000);
        Ui.OpenGachaMarketPopup(2);
        game.Ask(() => Press(PetPage + "Pets/ButtonExchange"));
        var product = Config.PickPointExchangeProductList[0];
        foreach (string toast in (string[])[product.News, product.News, product.News, Config.Dic["A21_TXT_056"]])
            Assert.Equal(toast, game.Ask(() => Press(PetPage + "Exchange/ImageItems/Scroll View/Viewport/Content/item0/ButtonGetItem")));
        Assert.Equal(910, Own.PickPoint);
    }
}
