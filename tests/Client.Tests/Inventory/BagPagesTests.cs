using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>The offers of more room and the pages of the stats, over a window that passes their signals on as the character window does.</summary>
public sealed class BagPagesTests : IDisposable
{
    const string Pages = "Host/PanelPopupCharacterPopup", Offer = $"{Pages}/ImageExtendSlot", Rental = $"{Pages}/ImageBuyRentalBag";

    sealed class HostWindow : Behaviour, IBagWindow
    {
        public BagHost Host { get; set; }
        public int Redrawn { get; private set; }
        public void UpdateInventorySlotAll() => Redrawn++;
    }

    readonly PlayedGame game = new((_, hero) => (hero.ContinentId, hero.Self.dia) = (1, 400));
    PopupCharacterPopupControl pages;
    HostWindow host;

    public BagPagesTests() => OpenHost();

    public void Dispose() => game.Dispose();

    void OpenHost()
    {
        var template = Config.LoadBundleAsset<SceneObject>("gui_popupcharacter", "TextBuff2");
        if (template.Get<HostWindow>() == null) template.Add<HostWindow>();
        Ui.Open(new Window<HostWindow>("gui_popupcharacter", "TextBuff2") { Name = "Host" }, window => host = window);
        pages = PopupCharacterPopupControl.Create(host.Object);
        pages.ExtendSlots.On(host, slotNo => Ui.OnExtendSlots(0, slotNo));
        pages.ExtendSlots.On(host, _ => pages.CloseExtendSlot());
        pages.SendBuyRentalBagEvent.On(host, Requests.SendExtraInventoryPurchase);
        pages.InitiateStats.On(host, Ui.InitiateStats);
        pages.ChangeStats.On(host, Ui.ChangeStats);
    }

    void Restart(TimeSpan away)
    {
        game.Restart(() => game.Clock.Skip(away));
        OpenHost();
    }

    static string Term(string name) => TextOf($"{Offer}/ImageBackground/Text{name}/Image/Text");

    [Theory]
    [InlineData(3600, 60, 1000, 45)]
    [InlineData(3600, 100, 1000, 75)]
    [InlineData(3600, 100, 1800, 50)]
    [InlineData(3600, 100, 3599, 5)]
    [InlineData(3600, 100, 3600, 0)]
    [InlineData(10, 60, 9, 60)]
    [InlineData(10, 0, 9, 1)]
    [InlineData(10, 0, 10, 0)]
    public void The_price_of_a_slot_falls_with_the_time_played(int seconds, int dia, int played, int price) =>
        Assert.Equal(price, new SlotStep(seconds, dia).PriceAfter(played));

    [Fact]
    public void Slots_cost_what_is_shown_and_only_time_in_play_counts()
    {
        game.Skip(minutes: 19.5);
        game.Frame();
        Restart(away: TimeSpan.FromHours(5));
        pages.OpenExtendSlot(49);
        Assert.False(IsShown(Offer));
        pages.OpenExtendSlot(52);
        Assert.Equal(("3", "25", "00:10:"), (Term("ExtSlot"), Term("Dia"), Term("Time")[..6]));
        game.Ask(() => Press($"{Offer}/ButtonExtend"));
        Assert.Equal((53, 375, 1), (Own.InventorySlotCount, Own.Dia, host.Redrawn));

        game.Skip(minutes: 11);
        game.Frame();
        Restart(away: TimeSpan.Zero);
        pages.OpenExtendSlot(53);
        Assert.Equal("10", Term("Dia"));
        pages.OpenExtendWarehouseSlot(60, () => Ui.OnExtendWarehouseSlots(60));
        Assert.Equal(("0", Say("A03_TXT_269")), (Term("Dia"), Term("Time")));
        game.Ask(() => Press($"{Offer}/ButtonExtend"));
        Assert.Equal((61, 375, 1800), (Own.WarehouseSlotCount, Own.Dia, SlotExtension.OfWarehouse.SecondsLeft));
    }

    [Fact]
    public void A_hero_who_cannot_pay_for_all_the_slots_is_shown_the_way_to_diamonds()
    {
        foreach (Action extend in (Action[])[() => Ui.OnExtendSlots(0, 99), () => Ui.OnExtendWarehouseSlots(119)])
        {
            extend();
            Assert.Equal("Where to get diamonds", TextOf("PanelPopupGetWay/PopupBackground/ImageTitle/Text"));
            Ui.CloseGetWayPopup();
        }
        game.Frame(5);
        Assert.DoesNotContain(game.Sent, name => $"{name}".Contains("Extend"));
        game.Ask(() => Requests.SendExtendInventorySlot(100), () => Requests.SendExtendInventorySlot(10), () => Requests.SendExtendWarehouseSlot(119));
        Assert.Equal((50, 60, 400), (Own.InventorySlotCount, Own.WarehouseSlotCount, Own.Dia));
    }

    [Fact]
    public void Sorting_and_extending_number_their_windows_differently()
    {
        host.Host = BagHost.GachaShop;
        foreach (int code in (int[])[0, 2, 5]) game.Ask(() => Ui.OnArrangeInventory(code));
        Assert.Equal(1, host.Redrawn);
        game.Ask(() => Ui.OnExtendSlots(2, 50));
        Assert.Equal(2, host.Redrawn);
    }

    [Fact]
    public void The_rented_bag_takes_what_the_full_one_cannot_and_gives_it_back_after_its_time()
    {
        string Rent()
        {
            pages.OpenBuyRentalBag();
            string toast = game.Ask(() => Press($"{Rental}/ButtonExtend"));
            Assert.False(IsShown(Rental));
            return toast;
        }
        Rent();
        Assert.Equal((100, true, 1), (Own.Dia, Own.IsExtraInventoryUseable, host.Redrawn));
        Assert.Equal(Say("A22_TXT_039"), Rent());

        var bag = new Bag(game.Saved);
        while (bag.FreeMainSlots > 0) bag.Put(NewGear.Make(game.Realm.Data, Gears.Id(GearKind.Ring, 0, 1), grade: 1, new(1)));
        bag.Put(Items.Crystal, 5);
        Restart(away: TimeSpan.FromDays(29));
        Assert.InRange(Own.ExtraInventoryRemainingTime.Value, 86_000, 86_400);
        game.Ask(() => Ui.OnSplitHeroItem(0, 2, isExtraSlot: true));
        Assert.Equal((3, 2), (Own.GetInventorySlot(0, true).Count, Own.GetInventorySlot(1, true).Count));

        Restart(away: TimeSpan.FromDays(2));
        Assert.Equal((false, 0, 0), (Own.IsExtraInventoryUseable, new Bag(game.Saved).CountOf(Items.Crystal), new Bag(game.Saved).FreeSlots));
        Assert.Equal(Say("A03_TXT_518"), game.Ask(() => Ui.OnSellHeroItem(0, 1, isExtraSlot: true)));
        Assert.Equal(Say("A19_TXT_059"), game.Ask(() => Requests.SendExtraInventoryWithdrawItem(0, 3)));
        Assert.Equal(Say("A35_TXT_064"), game.Ask(() => Ui.OnTakeOffGear(6)));
        game.Ask(() => Ui.OnDisassembleGear(((HeroGear)Own.GetInventorySlot(49, false).SlotItem).AccountHeroGearId, remembersCheck: false),
            () => Ui.OnDisassembleGear(((HeroGear)Own.GetInventorySlot(48, false).SlotItem).AccountHeroGearId, remembersCheck: false));
        game.Ask(() => Requests.SendExtraInventoryWithdrawItem(0, 3));
        Assert.Equal(3, Own.GetItemCount(Items.Crystal));
        Assert.Equal(Say("A28_TXT_139"), Rent());
    }

    [Fact]
    public void Stats_are_split_as_recommended_and_can_be_reset_once_some_are_allotted()
    {
        Own.StatPoint = game.Saved.Self.statPoint = 30;
        pages.OpenInitStat();
        Assert.False(IsShown($"{Pages}/ImageInit"));
        pages.OpenRecommendStat();
        Own.StatPoint = game.Saved.Self.statPoint = 33; // he has risen meanwhile
        game.Frame(2);
        game.Ask(() => Press($"{Pages}/ImageRcmdStat/ButtonApply"));
        Assert.Equal((0, 0, 33), (Own.StatPoint, Own.StatIntelligence, PopupCharacterPopupControl.GetInitStatPoint()));
        pages.OpenInitStat();
        game.Ask(() => Press($"{Pages}/ImageInit/ButtonInit"));
        Assert.Equal((33, 0, 350), (Own.StatPoint, Own.StatStrength, Own.Dia));
    }

    [Fact]
    public void The_recommendation_fills_the_main_stat_first_and_takes_nothing_back()
    {
        var usual = Config.DefaultCharacterList.Find(1);
        int[] start = [usual.StatStrength * 8, usual.StatAgility * 8, usual.StatHealth * 8];
        string Advice(int free, int strength, int agility, int stamina)
        {
            (Own.StatPoint, Own.StatStrength, Own.StatAgility, Own.StatStamina) = (free, start[0] + strength, start[1] + agility, start[2] + stamina);
            pages.OpenRecommendStat();
            return string.Join(' ', from stat in (string[])["Strength", "Agility", "Stemina", "Intelligence"]
                                    select TextOf($"{Pages}/ImageRcmdStat/ImageBackground/Image{stat}/TextAddedStat"));
        }
        Assert.Equal("+5 +5 +0 +0", Advice(10, -5, -5, 0));
        Assert.Equal("+0 +10 +0 +0", Advice(10, 5, -10, -5));
        Assert.Equal("+4 +0 +0 +0", Advice(4, -9, 8, -3));
    }

    [Fact]
    public void A_buff_list_that_is_filled_again_has_only_its_new_lines()
    {
        string[] Lines() => [.. Hud($"{Pages}/ImageBuffInfo/Buffs/Viewport/Content").Children.Select(row => row.Get<Text>().Content)];
        pages.OpenBuffInfo2(2);
        Assert.Equal(Config.EquippedGearGradeSetList.Select(set => set.Blessed), Lines().Select(line => line.Contains("blessed")));
        pages.OpenBuffInfo2(1);
        Assert.Equal(Config.EquippedGearEnchantSetList.Count, Lines().Length);
        Assert.Single(Lines(), line => line.EndsWith("+2.5%", StringComparison.Ordinal));
        pages.OpenBuffInfo("Hunter", [new(AttributeId.Dodge, 12)]);
        Assert.Equal([Config.GetAttrName(AttributeId.Dodge)], Lines());
    }

    [Fact]
    public void A_constellation_shows_the_cycle_that_is_reached_and_the_next()
    {
        var constellation = Config.ConstellationList[0];
        (int Cycle, int Entry, string Shown)[] cases =
            [(1, 11, "1 (to come) 2 (to come)"), (3, 12, "3 (active)"), (2, 5, "1 (active) 2 (to come)"), (2, 12, "2 (active) 3 (to come)")];
        foreach (var (cycle, entry, shown) in cases)
        {
            (constellation.GetConstellationStep(1).MaxCycle, constellation.GetConstellationStep(1).MaxEntryId) = (cycle, entry);
            pages.OpenConstellationBuff(constellation, 1);
            Assert.Equal(shown, string.Join(' ', from block in (string[])[$"{Pages}/ImageActive/ActiveInfo1", $"{Pages}/ImageActive/ActiveInfo2"]
                                                 where IsShown(block) select TextOf($"{block}/TextTit").Split("Cycle ")[1].Replace("</color>", "")));
        }
    }
}
