using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedDungeon;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public class RewardCardTests
{
    const string More = Victory + "ButtonPick", Take = Victory + "Button";

    static PlayedGame AtTheCards(int dia, Action<Hero> prepare = null, Venture dungeon = Venture.ExpDungeon)
    {
        var game = Veteran((_, hero) =>
        {
            hero.Self.dia = dia;
            hero.Bag.Clear();
            prepare?.Invoke(hero);
        });
        game.Enter(dungeon);
        game.SkipToTheCards();
        return game;
    }

    static bool IsOpen(int place) => IsShown($"{Card(place)}/ImageOpen");

    static string[] OnTheTable => [.. Enumerable.Range(0, 4).Where(IsOpen).Select(place => TextOf($"{Card(place)}/ImageOpen/Text")).Order()];

    static string[] InTheBag =>
        [.. Own.InventoryList.Select(slot => slot.SlotItem is HeroGear gear ? gear.Name : ((HeroItem)slot.SlotItem).Item.Name).Order()];

    [Theory]
    [InlineData(Venture.StoryDungeon)]
    [InlineData(Venture.ExpDungeon)]
    public void The_first_card_is_free_and_each_further_one_costs_more(Venture dungeon)
    {
        using var game = AtTheCards(dia: 35, dungeon: dungeon);
        Assert.Equal(Config.Dic["A28_TXT_139"], game.Ask(() => Press(More)));
        Press(Card(3));
        Assert.False(CanPress(More));
        Assert.Equal(Config.Dic["A28_TXT_099"], game.Ask(() => Press(Card(0))));
        game.Until(() => CanPress(More));
        Assert.Equal(OnTheTable, InTheBag);

        foreach (var (place, left) in ((int, int)[])[(0, 25), (1, 5)])
        {
            Press(More);
            Assert.False(CanPress(Card(place)));
            game.Until(() => CanPress(Card(place)));
            Press(Card(place));
            Assert.False(CanPress(Take));
            game.Until(() => CanPress(More));
            Assert.Equal(left, Own.Dia);
            Assert.Contains(Assert.Single(OnTheTable), InTheBag);
        }
        Assert.Equal(Config.Dic["A28_TXT_139"], game.Ask(() => Press(More)));
        Assert.Equal(3, InTheBag.Distinct().Count());
    }

    [Fact]
    public void Refused_cards_lie_face_down_again()
    {
        using var game = AtTheCards(dia: 50);
        game.Saved.Self.dia = 49;
        Press(More);
        game.Seconds(2);
        Assert.Empty(OnTheTable);
        Assert.Equal((false, true, true), (CanPress(Take), CanPress(More), CanPress(Card(0))));

        game.Saved.Self.dia = 50;
        Press(More);
        game.Seconds(2);
        Assert.Equal((0, 4, true), (Own.Dia, InTheBag.Length, CanPress(Take)));
        Assert.Equal(OnTheTable, InTheBag);
        game.AssertAlike();
    }

    [Fact]
    public void Who_does_not_choose_gets_a_card_all_the_same()
    {
        using var game = AtTheCards(dia: 0);
        game.Until(() => !IsShown(Take) && Hud(Panel + "PanelResult") == null);
        Assert.Single(InTheBag);

        game.UntilInside(() => Press(Again));
        game.SkipToTheCards();
        Assert.False(CanPress(Again));
        game.LeaveFor(0);
        game.Until(() => Own.InventoryList.Sum(slot => slot.Count) == 2, 3);
        game.AssertAlike();
    }

    [Fact]
    public void Prizes_wait_for_room_in_the_bag_through_a_restart()
    {
        using var game = AtTheCards(dia: 50, hero => hero.Self.inventorySlotCount = MainQuests.RoomForSupplies(hero) + 1);
        Press(More);
        game.UntilToast("A28_TXT_904");
        game.Seconds(2);
        string[] won = OnTheTable;
        Assert.Single(InTheBag);
        game.Restart();
        game.Change(hero => hero.Self.inventorySlotCount = 80);
        game.Seconds(4);
        Assert.Equal(won, InTheBag);
        game.AssertAlike();
    }
}
