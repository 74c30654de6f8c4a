using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class TradeTests
{
    const string Window = "PanelPopupDeal", Table = Window + "/PopupDealInventory/PopupBackground", Bottom = Table + "/ImageLeft/ImageBottom";
    const int Ware = Items.MarblePiece;

    static void Stock(Realm realm, Hero hero)
    {
        hero.Bag.Clear();
        hero.Gears.RemoveAll(gear => gear.equippedGearSlotId == 0);
        new Bag(hero).Put(Items.SmallPotion, 5);
        new Bag(hero).Put(Ware, 7, owned: false);
        new Bag(hero).Put(NewGear.Make(realm.Data, Gears.Id(GearKind.Boots, 1, 2), 2, new Random(1)));
    }

    static void AskToTrade(PlayedGame game, Hero other)
    {
        game.Ask(() => Ui.InquiryCharacter(other.Id));
        game.Ask(() => Press("PanelPopupDetail/PopupBackground/Section2/ButtonExchange"));
    }

    static void PressOnCard(string button) => InfoCard.Over(Hud(Window)).Object.GetInChildren<Button>().Single(found => found.Name == button).Press();

    static void Offer(int slotNo)
    {
        Hud($"{Table}/ImageRight/ImageInventory").Get<BagGrid>().CellOf(slotNo).Object.Get<Button>().Press();
        PressOnCard("ButtonIn");
    }

    /// <summary>Mirabel gives gear and a stack, and Bruno gold.</summary>
    static Action[] Steps(PlayedGame mirabel, PlayedGame bruno) =>
    [
        () => AskToTrade(mirabel, bruno.Saved),
        () => bruno.Ask(() => Press($"{Window}/PopupDealRequested/PopupBackground/ButtonOk")),
        () => mirabel.Ask(() => Offer(1), () => Offer(2)),
        () => bruno.Ask(() => Requests.SendTradeRegisterGold(5_000), () => Press($"{Bottom}/ButtonLock")),
        () => mirabel.Ask(() => Press($"{Bottom}/ButtonLock"), () => Press($"{Bottom}/ButtonDeal")),
        () => bruno.Ask(() => Press($"{Bottom}/ButtonDeal")),
    ];

    static void NameGold(string digits)
    {
        const string key = "PopupCalculator/PopupBackground/NumberList/Button";
        Press($"{Table}/ImageLeft/ImageMyInven/ButtonGold");
        foreach (char digit in digits) Press(key + digit);
        Press(key + "Ok");
    }

    static string Owned(Hero hero) => $"{hero.Self.gold}, {hero.Bag.Sum(slot => slot.cm_count)}, {hero.Gears.Count}, {hero.Bag.Count}";

    /// <summary>His claim was under way when they agreed to trade.</summary>
    [Fact]
    public void Whoever_trades_is_told_why_his_reward_must_wait()
    {
        using var mirabel = Veteran();
        using var bruno = mirabel.Join("Bruno");
        foreach (var step in Steps(mirabel, bruno)[..2]) step();
        Assert.Equal("Finish your trade first.", mirabel.Ask(() => Ui.SendHeroLevelGetReward(1)));
    }

    [Fact]
    public void Gear_items_and_gold_change_hands_and_stay_there()
    {
        using var mirabel = Veteran(Stock);
        using var bruno = mirabel.Join("Bruno", Stock);
        var (gold, boots) = (bruno.Saved.Self.gold, mirabel.Saved.Gears[^1].id);
        foreach (var step in Steps(mirabel, bruno)) step();
        mirabel.AssertAlike();
        Assert.False(IsShown(Window));

        bruno.Restart();
        Assert.Equal((gold - 5_000, 14), (Own.Gold, Own.GetItemCount(Ware)));
        Assert.Contains(bruno.Saved.Gears, gear => gear.id == boots);
        Assert.Equal((gold + 5_000, 1), (mirabel.Saved.Self.gold, mirabel.Saved.Bag.Count));
        Assert.DoesNotContain(mirabel.Saved.Gears, gear => gear.id == boots);
    }

    [Fact]
    public void Whatever_step_the_link_is_lost_at_both_own_what_they_owned()
    {
        using var mirabel = Veteran(Stock);
        using var bruno = mirabel.Join("Bruno", Stock);
        string[] before = [Owned(mirabel.Saved), Owned(bruno.Saved)];
        for (int done = 1; done <= 5; done++)
        {
            foreach (var step in Steps(mirabel, bruno)[..done]) step();
            (done % 2 == 1 ? mirabel : bruno).Reenter();
            foreach (var game in new[] { mirabel, bruno })
            {
                game.Until(() => Hud(Window) == null);
                game.AssertAlike();
            }
            Assert.Equal(before, new[] { Owned(mirabel.Saved), Owned(bruno.Saved) });
        }
    }

    [Fact]
    public void After_a_sort_the_card_still_offers_what_it_shows()
    {
        using var mirabel = Veteran(Stock);
        using var bruno = mirabel.Join("Bruno", Stock);
        foreach (var step in Steps(mirabel, bruno)[..2]) step();
        mirabel.TakeTurn();
        Hud($"{Table}/ImageRight/ImageInventory").Get<BagGrid>().CellOf(1).Object.Get<Button>().Press();
        mirabel.Ask(() => Press($"{Table}/ImageRight/ButtonArrange"));
        mirabel.Ask(() => PressOnCard("ButtonIn"));
        Assert.Equal(Ware, Assert.Single(mirabel.Saved.Offered).cm_itemId);
    }

    [Fact]
    public void What_is_offered_keeps_its_place_and_can_be_neither_sold_nor_changed_after_the_lock()
    {
        using var mirabel = Veteran(Stock);
        using var bruno = mirabel.Join("Bruno", Stock);
        foreach (var step in Steps(mirabel, bruno)[..3]) step();
        string before = Owned(mirabel.Saved);
        mirabel.Ask(() => Requests.SendSellInventoryItem(1, 7, false), () => Press($"{Table}/ImageRight/ButtonArrange"));
        Assert.Equal(Say("A22_TXT_042"), mirabel.Ask(() => Requests.SendTradeRegisterInventory(0, false)));
        Assert.Equal(Say("A22_TXT_042"), mirabel.Ask(() => Requests.SendTradeRegisterGold(-1)));
        Assert.Equal(Say("A22_TXT_016"), mirabel.Ask(() => Press($"{Bottom}/ButtonDeal")));
        Assert.Equal(Say("A21_TXT_007"), mirabel.Ask(() => NameGold("1234567890")));
        mirabel.Ask(() => NameGold("999999999"));
        Assert.Equal($"{Own.Gold:n0}", TextOf($"{Table}/ImageLeft/ImageMyInven/ImageGold/Text"));

        Press($"{Table}/ImageLeft/ImageMyInven/ImageItemList/Cell1");
        const string Gear = Window + "/EquipmentInfo/ImageEquipmentInfo/Item";
        Assert.Equal(("", true), (TextOf($"{Gear}/Slot/TextCount"), TextOf($"{Gear}/TextTier") != ""));
        mirabel.Ask(() => PressOnCard("ButtonOut"));
        Assert.NotNull(Own.GetInventorySlot(2, false));
        Assert.Equal(Say("A22_TXT_042"), mirabel.Ask(() => Press($"{Bottom}/ButtonLock"), () => Press($"{Bottom}/ButtonDeal"))); // the other hasn't
        Assert.Equal(Say("A22_TXT_042"), mirabel.Ask(() => Requests.SendTradeDeleteInventory(1)));
        bruno.Ask(() => Press($"{Table}/ButtonClose"));
        mirabel.AssertAlike();
        Assert.Equal(before, Owned(mirabel.Saved));
    }

    [Fact]
    public void If_one_lacks_the_gold_at_the_end_nothing_moves()
    {
        using var mirabel = Veteran(Stock);
        using var bruno = mirabel.Join("Bruno", Stock);
        var steps = Steps(mirabel, bruno);
        foreach (var step in steps[..5]) step();
        bruno.TakeTurn();
        Own.Gold = bruno.Saved.Self.gold = 4_999;
        string before = Owned(mirabel.Saved);
        Assert.Equal(Say("A22_TXT_040"), bruno.Ask(() => Press($"{Bottom}/ButtonDeal")));
        Assert.Equal(before, Owned(mirabel.Saved));
    }

    [Fact]
    public void A_request_is_declined_or_runs_out()
    {
        using var mirabel = Veteran();
        using var bruno = mirabel.Join("Bruno");
        AskToTrade(mirabel, bruno.Saved);
        bruno.Ask(() => Press($"{Window}/PopupDealRequested/PopupBackground/ButtonCancel"));
        mirabel.UntilToast("A22_TXT_037");
        AskToTrade(mirabel, bruno.Saved);
        Assert.Null(bruno.Ask(() => { }));
        bruno.TakeTurn();
        Assert.Null(Hud(Window));
        mirabel.Seconds(61);
        AskToTrade(mirabel, bruno.Saved);
        mirabel.Until(() => Hud(Window) == null, seconds: 11);
        bruno.Until(() => Hud(Window) == null, seconds: 1);
    }

    [Fact]
    public void Who_waits_for_an_answer_sees_each_second_for_as_long()
    {
        using var game = Veteran();
        game.Ask(() => Ui.InquiryCharacter(game.Realm.HeroNamed("Tamsin").Id));
        SceneObject.Any<PopupDetailControl>().OpenDuelRequestPopup(); // no button leads there
        const string window = "PanelPopupDetail/PopupAlert/PopupBackground";
        game.Seconds(0.9f);
        Assert.Equal(Say("A22_TXT_014", 10), TextOf($"{window}/Display/Text/ImageTime/TextCount"));
        game.Seconds(10);
        Assert.Equal(Say("A22_TXT_014", 0), TextOf($"{window}/Display/Text/ImageTime/TextCount"));
        game.Seconds(0.2f);
        Assert.False(IsShown(window));
    }

    [Fact]
    public void A_resident_asks_for_a_trade_only_a_while_after_the_last_one_and_only_who_walks_by()
    {
        var clock = new FrameClock();
        using var realm = new Realm(new() { Time = clock, Warn = Assert.Fail });
        using var visitor = new Visitor(realm);
        int heroId = visitor.Play("Mirabel").HeroId;
        realm.FindHero(heroId).Self.tradition = 1;
        visitor.Send<HeroLoginResponseBody>(new HeroLoginCommandBody());
        Pass(seconds: 230);
        Assert.Contains(realm.World.Residents, other => visitor.Send<TradeBeginResponseBody>(new TradeBeginCommandBody { accountHeroId = other.Hero.Id }).Code == 0);
        visitor.Send<TradeCancelResponseBody>(new TradeCancelCommandBody());
        Pass(seconds: 60);
        Assert.Empty(visitor.Heard<SEBTradeBeginEventBody>());
        Pass(seconds: 200);
        Assert.Empty(visitor.Heard<SEBTradeBeginEventBody>()); // who stands still may have a window open
        WorldTests.Walk(visitor, heroId, 12, 3);
        Pass(seconds: 3);
        Assert.Single(visitor.Heard<SEBTradeBeginEventBody>());

        void Pass(int seconds)
        {
            for (int i = 0; i < seconds; i++)
            {
                clock.Pass(1);
                visitor.Frame();
            }
        }
    }

    [Fact]
    public void Who_has_set_out_before_the_answer_comes_doesnt_trade()
    {
        using var mirabel = Veteran();
        using var bruno = mirabel.Join("Bruno");
        mirabel.Ask(() => Ui.InquiryCharacter(bruno.Saved.Id));
        Press("PanelPopupDetail/PopupBackground/Section2/ButtonExchange");
        mirabel.TravelTo(1);
        Assert.Null(Hud(Window));
        bruno.Ask(() => { });
        Assert.Null(Hud(Window));
    }

    [Fact]
    public void Who_is_only_asked_to_trade_can_buy()
    {
        using var mirabel = Veteran();
        using var bruno = mirabel.Join("Bruno");
        AskToTrade(mirabel, bruno.Saved);
        int potions = bruno.Saved.Bag.Sum(slot => slot.cm_count);
        bruno.Ask(() => Requests.SendBuyProduct(bruno.NumberOf(10101), 4));
        Assert.Equal(potions + 4, bruno.Saved.Bag.Sum(slot => slot.cm_count));
    }

    [Fact]
    public void A_resident_answers_gear_with_unbound_wares_and_gold_and_a_restart_at_any_step_loses_nothing()
    {
        using var game = Veteran(Stock);
        string before = Owned(game.Saved);
        Action[] steps =
        [
            () => AskToTrade(game, game.Realm.HeroNamed("Korvath")),
            () => game.Until(() => IsShown(Table)),
            () => game.Ask(() => Offer(2)),
            () => game.Ask(() => Press($"{Bottom}/ButtonLock")),
            () => game.Until(() => IsShown($"{Table}/ImageLeft/ImageTargetInven/ImageLock")),
        ];
        for (int done = 1; done <= steps.Length; done++)
        {
            foreach (var step in steps[..done]) step();
            game.Restart();
            Assert.Equal(before, Owned(game.Saved));
        }

        long gold = Own.Gold;
        foreach (var step in steps) step();
        Assert.Equal(Say("A22_TXT_017"), game.Ask(() => Press($"{Bottom}/ButtonDeal")));
        Assert.InRange(Own.Gold - gold, 1, 800);
        Assert.Contains(game.Saved.Bag, slot => slot is { cm_owned: false, cm_count: > 0, cm_itemId: not Ware });
    }
}
