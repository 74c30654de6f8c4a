using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class RewardHubTests : IDisposable
{
    const string Hub = "PanelPopupReward/PopupBackground/", Pages = Hub + "Displays/", Rows = "/Scroll View/Viewport/Content/";
    const string Cards = Pages + "Display1/Pages/DailyBottom", NotNow = "A22_TXT_039";

    readonly PlayedGame game = Veteran();

    public void Dispose() => game.Dispose();

    void Open(int tab, int page = 0)
    {
        Ui.OnCloseRewardPopup();
        Ui.OpenRewardsPopup(tab);
        game.Until(() => IsShown($"{Pages}Display{tab}"));
        if (page > 0) Press($"{Pages}Display{tab}/ToggleTop/Toggle{page}");
    }

    static string Step(int tab, int row) =>
        tab == RewardTab.Activity ? $"{Pages}Display2/ImageRight{Rows}ActivitiesReward{row}/" : $"{Pages}Display{tab}/ImageItems{Rows}List{row}/";

    static bool IsMarked(int tab) => IsShown($"{Hub}Toggles/Toggle{tab}/ContentsNoticeMark");
    static string SpinButton(int tab) => $"{Pages}Display{tab}/ImageDisplay/ButtonGetReward";
    static Reel ReelOf(int tab, int place) => Hud($"{Pages}Display{tab}/ImageDisplay/ImageItems/Item{place}").Get<Reel>();
    static int[] Spinning(int tab, int reels) => [.. Enumerable.Range(0, reels).Where(place => ReelOf(tab, place).Aim != null)];

    int Things => game.Saved.Bag.Sum(slot => Math.Max(slot.cm_count, 1));

    void Claim(int tab, int row)
    {
        int before = Things;
        game.Ask(() => Press(Step(tab, row) + "ButtonGetItem"));
        Assert.True(Things > before && IsShown(Step(tab, row) + "ImageComplete"), $"row {row} of tab {tab} wasn't given");
    }

    void AssertRefused(Action claim, string key = NotNow)
    {
        int before = Things;
        Assert.Equal(key == null ? null : Say(key), game.Ask(claim));
        Assert.Equal(before, Things);
    }

    void Buy(Action press)
    {
        int before = game.Saved.Of<PurchaseLog>().Completed;
        press();
        game.Until(() => game.Saved.Of<PurchaseLog>().Completed > before && Config.ListSendedCommands.Count == 0);
        game.AssertAlike();
    }

    void Charge(int pack) => Buy(() => Ui.SendPurchaseProductBegin(game.NumberOf(pack), pack, ProductKind.Product));

    /// <summary>Lets the reels run out, and compares what each showed last with what the bag has gained.</summary>
    void Spin(int tab, int reels, params int[] expected)
    {
        var before = Config.ItemList.ToDictionary(item => item.ItemId, item => Own.GetItemCount(item.ItemId));
        game.Ask(() => Press(SpinButton(tab)));
        Assert.Equal(expected, Spinning(tab, reels));
        Assert.False(CanPress(SpinButton(tab)));
        var prizes = Array.ConvertAll(expected, place => ReelOf(tab, place).Aim);
        var strip = ReelOf(tab, expected[0]).Object.Need("ImageMask/ImageItems");
        Assert.Equal($"item_{prizes[0].ItemId}", strip.Need<Image>("item9/ImageEquipment").Sprite.Name);
        float travelled = 0;
        game.Until(() => (travelled = Math.Max(travelled, strip.Rectangle.AnchoredPosition.Y)) >= 0 && Spinning(tab, reels).Length == 0);
        Assert.Equal(9 * (strip.Child(0).Rectangle.Height + 3), travelled, tolerance: 1);
        Assert.Equal($"item_{prizes[0].ItemId}", strip.Need<Image>("item0/ImageEquipment").Sprite.Name);
        foreach (var won in prizes.GroupBy(prize => prize.ItemId)) Assert.Equal(won.Sum(prize => prize.Count), Own.GetItemCount(won.Key) - before[won.Key]);
    }

    [Fact]
    public void The_hub_greets_the_hero_until_he_has_spun_for_every_day_of_his_streak()
    {
        game.Dismissal.IsOn = false;
        game.Skip(days: 1);
        game.Skip(days: 1);
        game.Reenter();
        game.Until(() => IsShown(SpinButton(RewardTab.Streak)));
        Assert.True(IsMarked(RewardTab.Streak));
        Spin(RewardTab.Streak, 7, 0, 1, 2);
        Assert.False(IsMarked(RewardTab.Streak));

        game.Restart();
        Assert.Null(Ui.RewardPopup);
        AssertRefused(Requests.SendContinuationLoginGetReward);

        // Who closes the window before the answer comes is told what he has won.
        game.Skip(days: 1);
        Open(RewardTab.Streak);
        Press(SpinButton(RewardTab.Streak));
        Ui.OnCloseRewardPopup();
        game.Until(() => !RewardsDue.Streak);
        foreach (var won in Config.ContinuationLoginRewardItemList.Where(prize => prize.ReceivedRewardNo > 0))
            game.UntilToast("A08_TXT_034", Config.ItemList.Find(won.ItemId).Name, won.Count);
    }

    [Fact]
    public void A_server_without_prizes_for_a_streak_or_for_play_time_asks_nobody_to_fetch_one()
    {
        const string Warning = "PanelWarning/Warnings/ButtonWarning5";
        Running.Hero.LoginTime = 30 * 60;
        Ui.RewardMarks.NoticeDailyAccessReward();
        Assert.Equal((true, true), (RewardsDue.Streak, IsShown(Warning)));
        Config.ContinuationLoginRewardItemList.Clear();
        Config.DailyAccessRewardList.Clear();
        Ui.RewardMarks.NoticeDailyAccessReward();
        Ui.OpenContinuationPopup();
        Assert.Equal((false, false), (Ui.RewardPopup != null, IsShown(Warning)));
    }

    [Fact]
    public void Play_time_spins_the_stages_that_were_drawn_and_begins_anew_at_midnight()
    {
        const int Tab = RewardTab.PlayTime;
        game.Skip(minutes: (game.Realm.Now.Date.AddDays(1) - game.Realm.Now.DateTime).TotalMinutes + 1);
        Open(Tab);
        AssertRefused(() => Requests.SendDailyAccessGetReard(10), "A20_TXT_069");
        game.Skip(minutes: 24);
        Ui.UpdatePurchasePopup();
        Spin(Tab, 4, 0, 1);
        game.Restart();
        Assert.InRange(Config.DailyActiveEntryList.Find(static task => task.ObjectType, DailyActiveKind.PlayTime).Progress, 24, 27);
        Open(Tab);
        Assert.False(CanPress(SpinButton(Tab)));
        game.Skip(minutes: 6);
        Spin(Tab, 4, 2);

        // Who closes the window while it spins is told at once what he has won.
        game.Skip(minutes: 30);
        Ui.UpdatePurchasePopup();
        game.Ask(() => Press(SpinButton(Tab)));
        var prize = ReelOf(Tab, 3).Aim;
        Ui.OnCloseRewardPopup();
        game.UntilToast("A08_TXT_034", Config.ItemList.Find(prize.ItemId).Name, prize.Count);
        Open(Tab);

        game.Skip(minutes: (game.Realm.Now.Date.AddDays(1) - game.Realm.Now.DateTime).TotalMinutes + 0.1);
        game.Skip(minutes: 11);
        Spin(Tab, 4, 0);
    }

    [Fact]
    public void The_tab_of_play_time_is_marked_while_its_button_can_draw_whatever_its_stages_are()
    {
        Config.DailyAccessRewardList = new(Config.DailyAccessRewardList.Select(prize =>
            new DailyAccessReward(new() { rewardNo = prize.RewardNo, accessTime = prize.AccessTime / 2, itemId = prize.ItemId, count = prize.Count })));
        Running.Hero.LoginTime = 0;
        Open(RewardTab.PlayTime);
        Assert.Equal((false, false), (CanPress(SpinButton(RewardTab.PlayTime)), IsMarked(RewardTab.PlayTime)));
        Running.Hero.LoginTime = 6 * 60;
        game.Until(() => CanPress(SpinButton(RewardTab.PlayTime)));
        Assert.True(IsMarked(RewardTab.PlayTime));
    }

    [Fact]
    public void Levels_login_days_and_activity_pay_once()
    {
        game.Change(hero => hero.Of<LoginDays>().InAll = 3);
        Open(RewardTab.LoginDays);
        int gears = game.Saved.Gears.Count;
        foreach (var cell in Hud(Step(RewardTab.LoginDays, 2) + "Items").GetInChildren<ThingCell>()) cell.Tapped?.Invoke();
        Assert.Equal("", TextOf("PanelPopupReward/EquipmentInfo/ImageEquipmentInfo/Item/Slot/TextCount"));
        InfoCard.Over(Hud("PanelPopupReward")).Close();
        Claim(RewardTab.LoginDays, 2);
        Assert.Equal(gears + 1, game.Saved.Gears.Count);
        Assert.False(CanPress(Step(RewardTab.LoginDays, 3) + "ButtonGetItem"));

        game.Saved.Did(new Deed.Played { Count = 60 });
        game.Until(() => Ui.MainCanvas.GetInChildren<Text>().Any(text => text.Content == "Play for 60 minutes"));
        Open(RewardTab.Levels);
        Claim(RewardTab.Levels, 0);
        // The activity tab isn't built, and both claims are under way together.
        game.Ask(() => Ui.SendHeroLevelGetReward(3), () => Ui.SendDailyActiveGetReward(1));
        Assert.Equal([1, 0, 3], Config.HeroLevelRewardList.Take(3).Select(step => step.ReceivedRewardNo));
        Assert.Equal([1, 0, 0], Config.DailyActiveRewardList.Take(3).Select(step => step.ReceivedRewardNo));

        game.Restart();
        Open(RewardTab.Activity);
        Assert.True(IsShown(Step(RewardTab.Activity, 0) + "ImageComplete"));
        foreach (int number in (int[])[1, 13, 99]) AssertRefused(() => Ui.SendHeroLevelGetReward(number));
        foreach (int day in (int[])[3, 4, 0]) AssertRefused(() => Ui.SendAccumulateLoginGetReward(day));
        foreach (int number in (int[])[1, 5]) AssertRefused(() => Ui.SendDailyActiveGetReward(number));
    }

    [Fact]
    public void Who_claims_down_a_list_before_the_first_answer_gets_each_step_once()
    {
        int[] rows = [0, 1, 2, 0];
        Open(RewardTab.Levels);
        game.Ask([.. rows.Select(row => (Action)(() => Press(Step(RewardTab.Levels, row) + "ButtonGetItem")))]);
        Assert.Equal(3, game.Sent.Count(sent => sent == ClientCommandName.kCommand_HeroLevelGetReward));
        Assert.All(rows, row => Assert.True(IsShown(Step(RewardTab.Levels, row) + "ImageComplete")));
    }

    [Fact]
    public void A_reward_without_gold_and_powder_tells_of_none()
    {
        game.Realm.Commands.Instead = name => name == ClientCommandName.kCommand_HeroLevelGetReward
            ? new HeroLevelGetRewardResponseBody { totalOwnGold = Own.OwnGold, totalMagicPowder = Own.MagicPowder, changedInventorySlots = [] } : null;
        Assert.Null(game.Ask(() => Ui.SendHeroLevelGetReward(1)));
    }

    [Fact]
    public void All_ten_tasks_are_counted_with_the_bonus_of_the_VIP_level()
    {
        game.Change(hero => game.Realm.RaiseVip(hero, 200));
        Deed[] deeds =
        [
            new Deed.Played(), new Deed.Spent(Currency.Dia, 100), new Deed.Cleared(Venture.StoryDungeon), new Deed.Entered(Venture.TradeShip),
            new Deed.Entered(Venture.Tomb), new Deed.Enchanted(game.Saved.Gears[0], true), new Deed.Slew(1, false), new Deed.Hunted(false),
            new Deed.Entered(Venture.Arena), new Deed.LitStar(),
        ];
        foreach (var (done, deed) in deeds.Index())
        {
            game.Saved.Did(deed with { Count = 300 });
            game.Settle();
            Assert.Equal(done + 1, Config.DailyActiveEntryList.Count(task => task.IsDone));
        }
        Open(RewardTab.Activity);
        Assert.Equal(Say("A20_TXT_029", 110 + 10 * game.Realm.VipOf(game.Saved).additionalActivePoint), TextOf(Pages + "Display2/ImageRight/Text"));
        Claim(RewardTab.Activity, 4);
        game.Skip(days: 1);
        AssertRefused(() => Ui.SendDailyActiveGetReward(4));
    }

    [Fact]
    public void A_full_bag_refuses_and_keeps_the_reward()
    {
        game.Change(hero =>
        {
            while (new Bag(hero).Put(NewGear.Make(game.Realm.Data, Gears.Id(GearKind.Sword, 1, 1), 1, new(1)))) { }
        });
        Open(RewardTab.Streak);
        AssertRefused(() => Press(SpinButton(RewardTab.Streak)), "A20_TXT_081");
        Open(RewardTab.Levels);
        long gold = Own.OwnGold;
        AssertRefused(() => Press(Step(RewardTab.Levels, 3) + "ButtonGetItem"), "A24_TXT_028");
        Assert.Equal((gold, 0), (game.Saved.Self.ownGold, game.Saved.Of<RewardsTaken>().Levels.Count));
    }

    [Fact]
    public void Charges_are_rewarded_by_the_day_and_in_all()
    {
        const int Tab = RewardTab.Charges, Thousand = 3;
        Charge(Thousand);
        game.Saved.PayDia(1_000);
        game.Reenter();
        for (int track = 0; track < 4; track++)
        {
            Open(Tab, track);
            Claim(Tab, 0);
        }
        game.Restart();
        AssertRefused(() => Requests.SendContinuationChargeRewardReceive(1));
        AssertRefused(() => Requests.SendDailyChargeRewardReceive(1));
        AssertRefused(() => Requests.SendAccumulateChargeRewardReceive(1));
        AssertRefused(() => Requests.SendAccumulateConsumeRewardReceive(2));

        game.Skip(days: 1);
        AssertRefused(() => Requests.SendContinuationChargeRewardReceive(1));
        Press("PanelMenuRightTop/Grid/ButtonMenuRewards");
        game.Until(() => IsShown(Step(Tab, 0) + "ButtonCharge"));
        Assert.Equal([false, true, false], Enumerable.Range(0, 3).Select(row => CanPress(Step(Tab, row) + "ButtonCharge")));
        Charge(1);
        Claim(Tab, 1);
        Claim(Tab, 0);
        Press(Pages + "Display0/ToggleTop/Toggle1");
        Press(Step(Tab, 1) + "ButtonCharge");
        Assert.True(Ui.RewardPopup == null && Ui.LuxuryShopPopup != null);
    }

    [Fact]
    public void A_step_whose_claim_was_lost_with_the_link_can_be_claimed_again()
    {
        Charge(1);
        var before = Own;
        game.Cable.Pull();
        Requests.SendDailyChargeRewardReceive(1);
        game.Cable.IsPulled = false;
        game.Seconds(0.2f);
        if (PeerEngine.Instance.State == GameState.Disconnected) Ui.Reconnection.Reconnect();
        game.Until(() => Own != before && game.IsIn(game.Saved.ContinentId) && Config.ListSendedCommands.Count == 0);
        Assert.DoesNotContain(ClientCommandName.kCommand_DailyChargeRewardReceive, game.Sent);
        Open(RewardTab.Charges, 1);
        Claim(RewardTab.Charges, 0);
    }

    [Fact]
    public void Cards_pay_their_days_once_and_can_be_bought_again_after_their_end()
    {
        const string Month = Cards + "0/ImageReward/", HalfYear = Cards + "2/ImageReward/", Diamonds = Pages + "Display7/ImageReward/";
        int dia = Own.Dia, bound = Own.OwnDia, pockets = Own.GetItemCount(Items.OwnDiaPocket), tickets = Own.GetItemCount(Items.GearTicket);
        Each(page => Buy(() => Press(page + "ButtonCharge")));
        Assert.Equal(dia + 3_000, Own.Dia);

        game.Restart(meanwhile: () => game.Clock.Skip(TimeSpan.FromDays(9)));
        Each(page => game.Ask(() => Press(page + "ButtonGetReward")));
        var days = Config.Day30RewardEvent.Day30RewardList.Take(10).ToLookup(day => day.ItemId, day => day.ItemCount);
        Assert.Equal((dia + 3_200, bound + 300), (Own.Dia, Own.OwnDia));
        Assert.Equal(pockets + 11 + days[Items.OwnDiaPocket].Sum(), Own.GetItemCount(Items.OwnDiaPocket));
        Assert.Equal(tickets + 3 + days[Items.GearTicket].Sum(), Own.GetItemCount(Items.GearTicket));

        game.Restart();
        Each(page => Assert.True(IsShown(page + "ImageReceived") && !CanPress(page + "ButtonGetReward")));
        foreach (var claim in (Action[])[Requests.SendDay30RewardReceive, Requests.SendDay180RewardReceive, () => Requests.SendDay30DiaRewardReceive(10)])
            AssertRefused(claim, null);
        Assert.Equal(bound + 300, Own.OwnDia);

        game.Skip(days: 21);
        Charge(1);
        Open(RewardTab.Cards);
        Buy(() => Press(Month + "ButtonCharge"));
        Assert.True(CanPress(Month + "ButtonGetReward"));

        // Nobody sells them any more, but they go on.
        Config.PurchaseProductList.Clear();
        Ui.RewardPopup.Init();
        Assert.True(CanPress(Month + "ButtonGetReward"));

        void Each(Action<string> act)
        {
            (int, int, string)[] pages = [(RewardTab.Cards, 0, Month), (RewardTab.Cards, 2, HalfYear), (RewardTab.DiamondCard, 0, Diamonds)];
            foreach (var (tab, card, page) in pages)
            {
                Open(tab, card);
                act(page);
            }
        }
    }

    [Fact]
    public void The_daily_benefit_writes_each_day_and_is_owned_again_when_bought_again()
    {
        const string Sheet = Cards + "1/ImageReward/";
        int bound = Own.OwnDia, letters = Letters();
        Open(RewardTab.Cards, 1);
        game.Ask(() => Press(Sheet + "ButtonCharge"));
        AssertRefused(() => Requests.SendDailyBenefitProductPurchase(game.NumberOf(1)));
        game.Skip(days: 2);
        Assert.Equal((bound - 500, letters + 3, 3), (Own.OwnDia, Letters(), Own.HeroDailyBenefitProductList[0].RewardedDay));

        game.Skip(days: 13);
        game.Ask(() => Press(Sheet + "ButtonCharge"));
        Own.HeroDailyBenefitProductList.Insert(0, new(new() { productId = game.NumberOf(1), startDate = ServerNow.AddDays(-30), endDate = ServerNow.AddDays(-17) }));
        Open(RewardTab.Cards, 1);
        Assert.True(IsShown(Sheet + "ImageBuyComplete"));

        int Letters() => game.Saved.Of<Mailbox>().Letters.Count(letter => letter.TitleKey == "MAIL_NAME_BENEFIT");
    }

    [Fact]
    public void The_hub_shows_without_products_and_shares_the_invitation()
    {
        string copied = null;
        game.App.Ui.Clipboard.Write = text => copied = text;
        Config.PurchaseProductList = null;
        Ui.OpenRewardsPopup(RewardTab.Sharing);
        Assert.False(HasDiamondCard());
        Requests.ShopListRefused(1);
        Assert.False(HasDiamondCard());
        Press(Pages + "Display8/PopupBackground/Button");
        game.Frame(3);
        Assert.Equal("Come and play with me!", copied);

        static bool HasDiamondCard() => IsShown($"{Hub}Toggles/Toggle{RewardTab.DiamondCard}");
    }
}
