using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class WindowPartsTests : IDisposable
{
    const string Sheet = KitSheet.Path;

    readonly PlayedGame game = Veteran((_, hero) => hero.Self.inventorySlotCount = 82);
    readonly KitSheet sheet = new();
    readonly List<string> heard = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_page_is_made_once_and_filled_each_time_and_a_refused_tab_leaves_the_old_one()
    {
        var tabs = sheet.Tabs;
        foreach (int n in (int[])[0, 1]) tabs.Page<SceneObject>(n, "gui_equipments", "TextOpt", _ => heard.Add($"made {n}"), _ => heard.Add($"shown {n}"));
        tabs.Allows = number => number != 2;
        tabs.Show(0);
        foreach (int n in (int[])[1, 2, 0, 2]) Press($"{Sheet}/Tabs/Toggle{n}");
        Assert.Equal(["made 0", "shown 0", "made 1", "shown 1", "shown 0"], heard);
        Assert.Equal((true, false, false), (tabs[0].IsOn, tabs[1].IsOn, tabs[2].IsOn));
        Assert.Equal([true, false], Hud($"{Sheet}/Displays").Children.Select(page => page.Active));
    }

    [Fact]
    public void Rows_that_are_used_again_tell_of_their_new_things_once()
    {
        void Show(params string[] names) => sheet.Heroes.Show(names, (NameCard card, string name) => card.Show(new(name, 1)), heard.Add);
        string Rows() => string.Join(' ', from row in Hud($"{Sheet}/Heroes/List/Viewport/Content").Children where row.Active
                                          select row.Need<Text>("Line/Words/TextName").Content + (row.Need("Mark").Active ? "*" : ""));
        Show("Ada", "Bo");
        sheet.Heroes.Choose(0);
        Show("Cy", "Di", "Ed");
        Assert.Equal("Cy* Di Ed", Rows());
        Press($"{Sheet}/Heroes/List/Viewport/Content/Row2");
        Assert.Equal("Cy Di Ed*", Rows());
        Show("Flo");
        Assert.Equal(("Flo", -1), (Rows(), sheet.Heroes.ChosenIndex));
        Assert.Equal(["Ada", "Ed"], heard);
    }

    [Fact]
    public void A_price_is_red_while_the_purse_is_short_and_bound_money_that_does_not_reach_asks_first()
    {
        (Own.Gold, Own.OwnGold) = (70, 30);
        sheet.Price.Show(Money.TotalGold, 101);
        var red = sheet.Price.Need<Text>("Text").Color;
        Own.Gold++;
        game.Frame();
        Assert.NotEqual(red, sheet.Price.Need<Text>("Text").Color);
        Assert.Equal("71", TextOf($"{Sheet}/Purses/Gold/Text"));

        new Cost(Money.TotalGold, 30).Pay(() => heard.Add("bound"));
        new Cost(Money.PickPoint, 1).Pay(() => heard.Add("short"));
        sheet.Price.Cost.Pay(() => heard.Add("both"));
        Assert.Equal(["bound"], heard);
        SayYes();
        Assert.Equal(["bound", "both"], heard);
    }

    [Fact]
    public void A_countdown_ends_once()
    {
        sheet.Timer.Ended.On(sheet.Window, () => heard.Add("ended"));
        sheet.Timer.For(90_061.5f);
        Assert.Equal("1d 01:01:01", TextOf($"{Sheet}/Rewards/Timer"));
        sheet.Timer.For(2.5f);
        game.Seconds(1);
        Assert.Equal(("00:00:01", 0), (TextOf($"{Sheet}/Rewards/Timer"), heard.Count));
        game.Seconds(3);
        Assert.Equal(("00:00:00", 1), (TextOf($"{Sheet}/Rewards/Timer"), heard.Count));
    }

    [Fact]
    public void A_model_rests_under_the_card_of_a_reward_and_ends_with_its_window()
    {
        var view = sheet.Model;
        view.ShowMonster(1);
        view.ShowPet(Pets.Button);
        view.ShowHero(HeroLook.Of(Own));
        sheet.Rewards.Show([Items.Crystal], (ThingCell cell, int itemId) => cell.ShowItem(itemId, 3));
        game.Frame(10);
        Assert.Equal((true, Own.GetEquippedHeroGear(6).GearId), (view.IsPainted, view.Model.Get<SwitchEquipment>().GetGearid(6)));
        Press($"{Sheet}/Rewards/Cells/Cell0");
        game.Frame(2);
        Assert.Equal((true, false), (InfoCard.Over(sheet.Window).IsOpen, view.IsPainted));
        InfoCard.Over(sheet.Window).Close();
        game.Frame(2);
        Assert.True(view.IsPainted);
        sheet.Window.Destroy();
        game.Frame();
        Assert.True(SceneObject.Named("ModelStage") == null);
    }

    [Fact]
    public void The_bag_tells_open_from_closed_slots_and_follows_the_rental()
    {
        var bag = sheet.Bag;
        bag.Tapped.On(bag, slot => heard.Add($"thing {slot.SlotNo}"));
        bag.ClosedTapped.On(bag, slotNo => heard.Add($"closed {slotNo}"));
        bag.ShowBag();
        game.Frame(10);
        string SignOf(int slotNo, bool isExtra = false) =>
            bag.CellOf(slotNo, isExtra).Find<Image>("ImageSign") is { Object.Active: true } sign ? sign.Sprite.Name : "";
        Assert.Equal(("", "btn_add", "ico_lock", "ico_lock"), (SignOf(81), SignOf(82), SignOf(83), SignOf(0, true)));
        foreach (var cell in (ThingCell[])[bag.CellOf(0), bag.CellOf(81), bag.CellOf(85), bag.CellOf(0, true)]) cell.Get<Button>().Press();
        Assert.Equal(["thing 0", "closed 85"], heard);

        bag.GoTo(bag.Need("Pages").ChildCount - 1);
        (Own.ExtraInventoryRemainingTime, Own.InventoryExtendLoginDuration) = (3, 1_000_000);
        game.Seconds(0.5f);
        Assert.Equal(("", false), (SignOf(0, true), IsShown($"{Sheet}/Bag/Rental/ButtonBuy")));
        Assert.Equal("0h 0m 2s left", TextOf($"{Sheet}/Bag/Rental/TextRemainingTime"));
        Assert.True(bag.CellOf(82).HasNotice);
        game.Seconds(3);
        Assert.Equal(("ico_lock", true), (SignOf(0, true), IsShown($"{Sheet}/Bag/Rental/ButtonBuy")));
        Assert.Contains(Say("A35_TXT_034"), TextOf($"{Sheet}/Bag/Rental/TextRemainingTime"));
    }
}
