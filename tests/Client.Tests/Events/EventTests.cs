using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What comes by itself, and on the first day to nobody.</summary>
public sealed class PromotionTests
{
    const string Banner = "PanelPopupBanner0";

    [Theory, InlineData(0, false), InlineData(15, true)]
    public void No_banner_comes_while_a_newcomer_may_be_the_one_who_asks_for_it(float secondsLater, bool isShown)
    {
        using var game = new PlayedGame((_, hero) => hero.Of<StoryProgress>().QuestId = Meadow.Steps.Length + 1) { Promotes = true };
        game.Restart(atChoice: () =>
        {
            game.Realm.Features.OfType<Coupons>().Single().Describe(new Hero { Self = new() { accountHeroId = int.MaxValue } }, snapshot: null);
            game.Seconds(secondsLater);
        });
        game.Seconds(0.3f);
        Assert.Equal(isShown, IsShown(Banner));
    }

    [Fact]
    public void Banners_that_come_after_the_hero_greet_him_all_the_same()
    {
        using var game = new PlayedGame((_, hero) => hero.Of<StoryProgress>().QuestId = Meadow.Steps.Length + 1) { Promotes = true };
        game.Restart(atChoice: () =>
        {
            game.Seconds(15);
            game.Started.Slow.Add("Banners");
        });
        game.Seconds(2);
        Assert.False(IsShown(Banner));
        game.Started.AnswerLate();
        game.Seconds(0.3f);
        Assert.True(IsShown(Banner));
    }

    [Fact]
    public void A_hero_is_spared_promotions_until_he_has_done_the_first_chapter()
    {
        using var game = new PlayedGame { Promotes = true };
        Assert.Equal(new bool[5], Seen());
        game.Saved.Of<StoryProgress>().QuestId = Meadow.Steps.Length + 1;
        Assert.Equal([true, true, true, true, true], Seen());

        // The back key closes what lies on top.
        Ui.OpenConfigPopup();
        Assert.Equal((false, true), AfterBack());
        Assert.Equal((false, false), AfterBack());

        const string sale = "PanelWarning/Warnings/ButtonWarning9";
        Assert.True(IsShown(sale));
        PlayAnewAs("Rowan");
        Assert.False(IsShown(sale));

        (bool Settings, bool Banner) AfterBack()
        {
            game.App.Input.Add(new(InputKind.Back));
            game.Frame(2);
            return (IsShown("PanelPopupConfig"), IsShown(Banner));
        }

        void PlayAnewAs(string newcomer)
        {
            Ui.GotoCharacterSelect();
            game.Started.Until(IntroOperation.CharacterSelect);
            game.Started.Controller.CreateCharacter(1, 2, newcomer);
            game.Until(() => Own.Name == newcomer && PlayedGame.Player != null && !Ui.IsSceneChanging);
        }

        bool[] Seen()
        {
            game.Restart();
            game.Seconds(0.3f);
            return [IsShown(Banner), Config.FlashProduct != null, Config.IsWorldCupServer, Config.GameConfig.IsTeamBattlefieldWinnerPredictionEvent,
                IsShown("PanelMenuRightTop/Grid/ButtonMenuNewServerEvent")];
        }
    }
}

/// <summary>A veteran plays the events from the second day of a month on.</summary>
public sealed class EventTests : IDisposable
{
    const string Special = "PanelPopupSpecialEvent/PopupBackground", Races = "PanelPopupNewServer/PopupBackground";

    readonly PlayedGame game = Veteran();

    public EventTests()
    {
        game.Promotes = true;
        RestartOn(day: 2, months: 1);
    }

    public void Dispose() => game.Dispose();

    void RestartOn(int day, int months = 0)
    {
        var today = game.Realm.Now.Date;
        game.Restart(() => game.Clock.Skip(today.AddDays(1 - today.Day).AddMonths(months).AddDays(day - 1) - today));
        game.Settle();
    }

    int Letters(string subject) => game.Saved.Of<Mailbox>().Letters.Count(letter => letter.TitleKey == $"MAIL_NAME_{subject}");

    static string Claim(string window, int row) => $"{window}/StepsPage/Frame/Steps/Viewport/Content/Row{row}/Button_Receive";

    void Do(Action action)
    {
        action();
        game.Settle();
        game.AssertAlike();
    }

    void Tap(string path) => Do(() => Press(path));

    void Report(Deed deed) => Do(() => game.Saved.Did(deed));

    void ShowSpecial(int page)
    {
        Do(Ui.UpdateSpecialEventPopup);
        if (!IsOn($"{Special}/Toggles/Toggle{page}")) Tap($"{Special}/Toggles/Toggle{page}");
    }

    [Fact]
    public void Every_page_of_the_special_events_pays_once()
    {
        foreach (var (page, again) in ((int, Action<int>)[])
                 [
                     (1, id => Requests.SendLevelUpPackageEventRewardReceive(id)), (5, id => Requests.SendLevelUpPackageEvent2RewardReceive(id)),
                     (6, id => Requests.SendLevelUpPackageEvent3RewardReceive(id)),
                 ])
        {
            int before = Own.Dia + Own.OwnDia;
            Do(() => again(1));
            Assert.Equal(before, Own.Dia + Own.OwnDia);
            ShowSpecial(page);
            Tap($"{Special}/StepsPage/Buy/Button");
            Tap(Claim(Special, 0));
            Assert.False(IsShown(Claim(Special, 0)));
            Do(() => again(1));
            Assert.Equal(before + (page == 6 ? 150 : 75), Own.Dia + Own.OwnDia);
        }
        Report(new Deed.Cleared(Venture.StoryDungeon) { Count = 3 });
        int pets = Own.PetInventorySlotList.Count;
        ShowSpecial(0);
        Tap($"{Special}/StepsPage/Buy/Button");
        Assert.False(IsShown($"{Special}/StepsPage/Buy"));
        foreach (int page in (int[])[2, 8])
        {
            ShowSpecial(page);
            Tap(Claim(Special, 0));
        }
        Assert.Equal(pets + 1, Own.PetInventorySlotList.Count);
        ShowSpecial(7);
        Tap($"{Special}/OfferPage/ButtonBuy");
        Assert.False(IsShown($"{Special}/Toggles/Toggle7"));
        Assert.Equal(Config.GameConfig.InventorySlotMaxCount, game.Saved.Self.inventorySlotCount);
        ShowSpecial(4);
        var packages = Config.PackageProductList;
        int twoAfter = (packages.FindIndex(package => package.BuyLimitCount == 1) + 2) % packages.Count;
        Do(() => Hud("PanelPopupSpecialEvent").Get<PopupSpecialEventControl>().Call("SetPackageToggle", packages[twoAfter].ProductId));
        Assert.True(IsOn($"{Special}/OfferPage/Paging/Toggles/Toggle{twoAfter}"));
        Tap($"{Special}/OfferPage/Paging/ButtonPrev");
        Tap($"{Special}/OfferPage/Paging/ButtonPrev");
        Tap($"{Special}/OfferPage/ButtonBuy");
        Assert.Equal((1, false), (Letters("PACKAGE"), IsUsable($"{Special}/OfferPage/ButtonBuy")));

        RestartOn(day: 3);
        foreach (int page in (int[])[0, 1, 2, 8])
        {
            ShowSpecial(page);
            Assert.False(IsShown(Claim(Special, 0)));
        }
    }

    [Fact]
    public void A_package_that_is_sold_no_more_still_tells_its_buyer_how_long_it_pays()
    {
        ShowSpecial(1);
        Tap($"{Special}/StepsPage/Buy/Button");
        var products = Config.PurchaseProductList;
        var sold = products.First(product => product.Type == 3);
        products[products.IndexOf(sold)] = new(new()
        {
            productId = sold.ProductId, type = sold.Type, nameKey = sold.NameKey, imgFileName = sold.ImgFileName, display = true, saleable = false,
            startTime = sold.StartTime, endTime = sold.EndTime,
        });
        Hud("PanelPopupSpecialEvent").Get<PopupSpecialEventControl>().Draw();
        Assert.Equal((false, Say("A35_TXT_036", 29)),
            (IsShown($"{Special}/StepsPage/Buy"), TextOf($"{Special}/StepsPage/Frame/Status")[..Say("A35_TXT_036", 29).Length]));

        products.Clear();
        Hud("PanelPopupSpecialEvent").Get<PopupSpecialEventControl>().Init();
        Assert.True(IsOn($"{Special}/Toggles/Toggle1"));
        Tap(Claim(Special, 0));
        Assert.False(IsShown(Claim(Special, 0)));
    }

    [Fact]
    public void Monsters_drop_bags_that_buy_the_moons_buff()
    {
        Do(() => Enumerable.Range(0, 60).ToList().ForEach(_ => game.Saved.Did(new Deed.Slew(1, IsBoss: false))));
        Assert.Equal(3, Own.GetItemCount(Items.LuckyBag));
        ShowSpecial(3);
        Tap(Claim(Special, 0));
        Assert.Equal((0, true), (Own.GetItemCount(Items.LuckyBag), Own.FullMoonBuffId > 0));
        game.AssertEquallyStrong();

        string moon = Config.FullMoonBuffList.Find(buff => buff.BuffId == Own.FullMoonBuffId).Name;
        PlayedGame.Scene.ReceiveFameAcquisition(new() { accountHeroId = game.Saved.Id, fameId = 1 });
        Assert.Contains(SceneObject.Named($"{game.Saved.Id}").GetInChildren<Text>(), line => line.Content.Contains(moon));
    }

    [Fact]
    public void Races_pay_their_ranks_after_the_end_and_begin_anew()
    {
        Report(new Deed.Slew(1, IsBoss: true) { Count = 19 });
        Report(new Deed.Spent(Currency.Dia, 2_000) { Count = 2_000 });
        Report(new Deed.Cleared(Venture.StoryDungeon) { Count = 61 });
        Report(new Deed.Drew(6) { Count = 101 });
        Assert.Equal(5, Letters("PICKPOINTS"));
        Do(Ui.OpenNewServerPopup);
        Tap(Claim(Races, 0));
        Assert.False(IsShown(Claim(Races, 0)));

        game.Skip(days: 1);
        int before = Own.Dia;
        Tap($"{Races}/Toggles/Toggle4");
        Tap(Claim(Races, 0));
        Do(() => Requests.SendSuperCashbackEventRewardReceive(1));
        Assert.Equal((before + 1_000, false), (Own.Dia, IsShown(Claim(Races, 0))));

        RestartOn(day: 22);
        Assert.Equal((2, 1, game.NumberOf(2)), (Config.BossSlayerEvent.MyRanking, Letters("PICKRANK"), Own.EventId));
        Do(Ui.OpenNewServerPopup);
        Tap($"{Races}/Toggles/Toggle1");
        before = Own.GetItemCount(Items.OwnDiaPocket);
        Tap(Claim(Races, 1));
        Do(() => Requests.SendBossSlayerEventRewardReceive(2));
        Assert.Equal(before + 18, Own.GetItemCount(Items.OwnDiaPocket));

        RestartOn(day: 1, months: 1);
        Assert.Equal((0, 0), (Config.BossSlayerEvent.MyRanking, Config.DungeonKingEvent.DungeonKingEventClearCount));
        Assert.Equal((1, 1), (Letters("KING"), Letters("PICKRANK")));
    }

    [Fact]
    public void Who_claims_down_a_race_before_the_first_answer_gets_each_step_once_and_can_turn_to_the_next()
    {
        int[] rows = [0, 1, 2, 0];
        Do(Ui.OpenNewServerPopup);
        game.Ask([.. rows.Select(row => (Action)(() => Press(Claim(Races, row)))), () => Press($"{Races}/Toggles/Toggle1")]);
        Assert.Equal(3, game.Sent.Count(sent => sent == ClientCommandName.kCommand_LevelUpMasterEventEntryRewardReceive));
        Assert.True(IsOn($"{Races}/Toggles/Toggle1"));
        Tap($"{Races}/Toggles/Toggle0");
        Assert.All(rows, row => Assert.False(IsShown(Claim(Races, row))));
    }

    [Fact]
    public void A_days_cashback_is_gone_with_the_next_day()
    {
        Report(new Deed.Spent(Currency.Dia, 2_000) { Count = 2_000 });
        game.Skip(days: 1);
        Do(Ui.OpenNewServerPopup);
        Tap($"{Races}/Toggles/Toggle4");
        Assert.True(CanPress(Claim(Races, 0)));
        game.Skip(days: 1);
        Assert.False(CanPress(Claim(Races, 0)));
    }

    [Fact]
    public void While_one_event_of_VIP_points_still_pays_the_next_one_waits()
    {
        var own = Config.VipPointEventList[0];
        Config.VipPointEventList.Insert(0, new(new()
        {
            eventId = 7, startTime = $"{own.StartTime:s}", endTime = $"{own.EndTime:s}", rewardEndTime = $"{own.RewardEndTime:s}",
        }));
        Report(new Deed.EarnedVipPoints { Count = 100 });
        ShowSpecial(8);
        Tap(Claim(Special, 0));
        Assert.False(IsShown(Claim(Special, 0)));
    }

    [Fact]
    public void After_the_event_or_in_a_pause_the_cashback_of_its_last_day_can_be_claimed()
    {
        var days = Config.SuperCashbackEvent.SuperCashbackEventEntryList;
        days.RemoveAll(day => day.EventDate >= ServerNow.Date);
        int last = days.MinBy(day => day.EventDate).EntryId;
        Requests.EventSuperCashbackEventRankingDetermined(last, 2, 500);
        Do(Ui.OpenNewServerPopup);
        Tap($"{Races}/Toggles/Toggle4");
        Assert.False(CanPress(Claim(Races, 0)));
        Requests.EventSuperCashbackEventRankingDetermined(last, 2, 500);
        Requests.ReceiveSuperCashbackEventInfo(new() { lastEntryId = last, isLastRankingFinal = true, rankings = [] });
        Assert.True(CanPress(Claim(Races, 0)));
    }

    [Theory, InlineData(2, Items.GearTicket), InlineData(3, Items.PetTicket)]
    public void Who_has_charged_or_spent_the_most_claims_the_first_rank_once_the_race_is_over(int race, int prize)
    {
        Report(race == 2 ? new Deed.Charged { Count = 10_002 } : new Deed.Spent(Currency.Dia, 10_002) { Count = 10_002 });
        RestartOn(day: 21);
        game.Skip(days: 1);
        Do(Ui.OpenNewServerPopup);
        Tap($"{Races}/Toggles/Toggle{race}");
        int before = Own.GetItemCount(prize);
        Tap(Claim(Races, 0));
        Do(() => (race == 2 ? (Action<int>)Requests.SendChargeMasterEventRewardReceive : Requests.SendConsumeMasterEventRewardReceive)(1));
        Assert.Equal((before + 20, false), (Own.GetItemCount(prize), IsShown(Claim(Races, 0))));
    }

    [Fact]
    public void The_next_race_of_the_draws_takes_over_the_open_window()
    {
        const string Title = "PanelPopupPickEvent/PopupBackground/ImageTitle/Text";
        Report(new Deed.Drew(6) { Count = 3 });
        RestartOn(day: 15);
        Do(Ui.OpenPickEventPopup);
        Assert.Equal((Say("A45_NAME_003"), 30), (TextOf(Title), Own.PickEventPoint));
        game.Skip(days: 1);
        Assert.Equal((Say("A45_NAME_004"), 0), (TextOf(Title), Own.PickEventPoint));
    }

    [Fact]
    public void The_race_of_a_new_month_is_open_to_who_plays_through_midnight()
    {
        const string Button = "PanelMenuRightTop/Grid/ButtonMenuPickEvent";
        RestartOn(day: 0, months: 1);
        int before = Own.EventId;
        game.Skip(days: 1);
        Assert.Equal((true, true), (Own.EventId != before, IsShown(Button)));
        Do(() => Press(Button));
        Assert.Equal(Say("A45_NAME_003"), TextOf("PanelPopupPickEvent/PopupBackground/ImageTitle/Text"));
    }

    [Theory, InlineData(2, 3), InlineData(3, 2)]
    public void An_event_that_ends_while_it_is_shown_says_so_and_leaves_the_menu(int shown, int other)
    {
        const int Bags = 3; // the next month's have come at once
        RestartOn(day: 0, months: 1);
        ShowSpecial(shown);
        game.Skip(days: 1);
        Assert.Equal((Say("A35_TXT_069"), other == Bags), (game.Started.Question, IsShown($"{Special}/Toggles/Toggle{other}")));
        Do(() => game.Started.Press());
        Assert.Equal((true, shown == Bags), (IsOn($"{Special}/Toggles/Toggle4"), IsShown($"{Special}/Toggles/Toggle{shown}")));
        foreach (int page in (int[])[5, 2])
        {
            Ui.CloseSpecialEventPopup();
            Do(() => Ui.OpenSpecialEventPopup(page));
            Assert.Equal(page == 5, IsOn($"{Special}/Toggles/Toggle{page}"));
        }
    }

    [Fact]
    public void The_vote_is_offered_before_the_battle_until_it_is_cast()
    {
        const string Offer = "PanelWarning/Warnings/ButtonWarning7", Vote = "PanelPopupWinnerTeamSelect/PopupBackground";
        Assert.InRange(Config.TeamBattlefield.OpenTime - Config.GameConfig.TeamBattlefieldWinnerPredictionEventStartTime, 0, 3600);
        Tap(Offer);
        Tap($"{Vote}/Button1");
        Assert.Equal((2, false, false), (game.Realm.Today(game.Saved)["TeamVote"], IsShown($"{Vote}/Button1"), IsShown(Offer)));
        game.Skip(days: 1);
        Assert.True(IsShown(Offer));
    }

    [Fact]
    public void A_bet_is_settled_though_no_player_comes_to_the_battle()
    {
        using var rival = new Visitor(game.Realm);
        int id = rival.Play("Rowan").HeroId;
        Hero[] heroes = [game.Saved, game.Realm.FindHero(id)];
        foreach (var (i, hero) in heroes.Index()) game.Realm.Today(hero)["TeamVote"] = i + 1;
        game.Seconds(2);
        Assert.Equal(0, Won());
        game.Skip(minutes: 30);
        game.Seconds(2);
        Assert.Equal(1, Won());

        int Won() => heroes.Sum(hero => hero.Of<Mailbox>().Letters.Count(letter => letter.TitleKey == "MAIL_NAME_BET"));
    }

    [Fact]
    public void The_calendar_of_a_deleted_hero_goes_on_with_another()
    {
        var calendars = game.Realm.Of<Opening>().Calendars;
        var (account, own) = calendars.Single();
        calendars[account] = own with { HeroId = -1 };
        game.Restart();
        game.Skip(days: 1);
        Do(() => Requests.SendNewServerEventRewardReceive(2));
        Assert.Equal([1, 2], Config.NewServerEvent.NewServerEventRewardReceiveDays);
    }

    [Fact]
    public void The_calendar_a_coupon_and_the_flash_sale_keep_their_limits()
    {
        const string Coupon = "PanelPopupEventCoupon/PopupBackground", Flash = "PanelPopupFlashSalePackage/PopupBackground";
        game.Skip(days: 1);
        Do(Ui.OpenNewServerEventPopup);
        Tap("PanelPopupNewServerEvent/PopupBackground/Panel/RewardPanel/Viewport/Content/Day1/Button");
        Do(() => Requests.SendNewServerEventRewardReceive(2));
        Assert.Equal([1, 2], Config.NewServerEvent.NewServerEventRewardReceiveDays);
        Assert.Equal(2, Letters("ATTENDANCE"));

        Do(Ui.OpenEventCouponPopup);
        Tap($"{Coupon}/PanelEventList/Promotions/Viewport/Content/Row0");
        Tap($"{Coupon}/PanelCouponNumber/UseButton");
        Tap($"{Coupon}/PanelCouponNumber/UseButton");
        Assert.Equal(1, Letters("COUPON"));

        Do(Ui.OpenFlashSalePackagePopup);
        Tap($"{Flash}/Offer/ButtonBuy");
        Tap($"{Flash}/Offer/ButtonBuy");
        Assert.Equal((2, false), (Letters("PACKAGE"), IsShown(Flash)));
        Requests.EventFlashProductSaleStart(new());
        Assert.True(Config.FlashProduct is { IsRunning: true, IsSoldOut: false });
        game.Skip(days: 1);
        Assert.Equal(0, Config.FlashProductBuyCount);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_open_calendar_turns_to_the_new_day_until_its_last(bool isGameFirst)
    {
        const string Mark = "PanelMenuRightTop/Grid/ButtonMenuNewServerEvent/ContentsNoticeMark";
        Config.NewServerEventRewardEntryList.Reverse();
        game.Skip(days: 1);
        Do(Ui.OpenNewServerEventPopup);
        Assert.Equal([1], OpenDays());
        game.Skip(TimeSpan.FromDays(1), isGameFirst);
        Assert.Equal([2], OpenDays());
        Assert.True(IsShown(Mark));
        game.Skip(days: (Config.NewServerEvent.NewServerEventEndDate.Value.Date.AddDays(1) - game.Realm.Now.Date).Days);
        Assert.False(IsShown(Mark));

        static IEnumerable<int> OpenDays() => Enumerable.Range(0, 5)
            .Where(day => IsShown($"PanelPopupNewServerEvent/PopupBackground/Panel/RewardPanel/Viewport/Content/Day{day}/Button"));
    }

    /// <summary>All windows close when a mode ends, for one.</summary>
    [Fact]
    public void A_shop_that_is_closed_before_its_goods_have_come_leaves_no_busy_sign()
    {
        const string Busy = "Loading";
        foreach (Action open in (Action[])[Ui.OpenFlashSalePackagePopup, Ui.OpenSpecialEventPopup, Ui.OpenLuxuryMarketPopup])
        {
            open();
            Ui.ClearPopup();
            Ui.CloseLuxuryMarketPopup();
            Assert.True(IsShown(Busy));
            game.Settle();
            Assert.False(IsShown(Busy), open.Method.Name);
        }
    }

    [Fact]
    public void The_package_on_offer_is_ordered_in_its_window_which_closes()
    {
        Do(Ui.OpenPackagePopup);
        Press("PanelPackage/PopupBackground/Offer/ButtonBuy");
        Assert.Null(Ui.PackagePopup);
        game.Until(() => Letters("PACKAGE") == 1);
    }

    [Fact]
    public void A_flash_sale_that_was_ordered_before_midnight_is_delivered_after_it()
    {
        game.Skip(days: 1);
        Do(Ui.OpenFlashSalePackagePopup);
        Press("PanelPopupFlashSalePackage/PopupBackground/Offer/ButtonBuy");
        game.Until(() => game.Saved.Of<PurchaseLog>().Open.Count > 0);
        game.Clock.Skip(TimeSpan.FromDays(1));
        game.Until(() => game.Saved.Of<PurchaseLog>().Open.Count == 0);
        game.Settle();
        Assert.Equal((1, 0), (Letters("PACKAGE"), Config.FlashProductBuyCount));
    }

    [Theory]
    [InlineData("2024-06-01 00:00", "2099-06-30 23:59", true)]
    [InlineData("", "2099-06-30T12:00:00", true)]
    [InlineData("2024-06-01", "soon", false)]
    [InlineData("2099-06-01", "2099-06-30", false)]
    public void Coupons_are_taken_between_two_times_of_any_form(string start, string end, bool isShown)
    {
        (Config.GameConfig.CouponPopupStartTime, Config.GameConfig.CouponPopupEndTime) = (start, end);
        game.Frame(2);
        Assert.Equal(isShown, IsShown("PanelWarning/Warnings/ButtonWarning8"));
    }

    [Fact]
    public void A_page_of_the_server_opens_in_the_browser_with_the_account()
    {
        const string Button = "PanelWarning/Warnings/ButtonEventPage";
        string opened = null;
        App.Current.AddressOpened += address => opened = address;
        Assert.False(IsShown(Button));
        Config.SystemSettingList["cbtEvent"] = "https://events.example/open";
        game.Frame(2);
        Press(Button);
        Assert.Equal($"https://events.example/open?accountId={Config.AccountId}", opened);
    }

    [Fact]
    public void The_vote_names_the_team_that_was_accepted()
    {
        const string Vote = "PanelPopupWinnerTeamSelect/PopupBackground", Warning = "PanelWarning/Warnings/ButtonWarning7";
        Assert.True(IsShown(Warning));
        Do(Ui.OpenWinnerTeamSelectPopup);
        Press($"{Vote}/Button1");
        Tap($"{Vote}/Button2");
        Assert.Equal((Say("A43_TXT_005"), false), (TextOf($"{Vote}/SelectTeam"), IsShown(Warning)));
    }
}
