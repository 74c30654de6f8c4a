using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Tips, warnings and lines of the HUD lead into the real windows, each to its page.</summary>
public sealed class ShortWayTests : IDisposable
{
    const string Prefix = "PanelPopup";

    readonly PlayedGame game = Veteran();

    public void Dispose() => game.Dispose();

    /// <returns>the window that the way has opened, with its page.</returns>
    string Follow(Action way)
    {
        SceneObject[] before = [.. Ui.MainCanvas.Children];
        game.Ask(way);
        var opened = Ui.MainCanvas.Children.Except(before).Where(o => o.Name.StartsWith(Prefix, StringComparison.Ordinal));
        string where = string.Join(" and ", opened.Select(window => $"{window.Name[Prefix.Length..]} {PageOf(window)}".Trim()));
        Assert.False(IsShown("Loading"), $"{where} still waits");
        game.Ask(Ui.ClearPopup);
        return where;
    }

    static string PageOf(SceneObject window) => window.Get<RefineryHub>() is { Page: var page }
        ? $"{page.Object.Name.Replace("Refinery(Clone)", "")} {page.DisplayIndex}"
        : window.GetInChildren<Tabs>().MinBy(tabs => DepthOf(tabs.Object)) is { } main ? $"{main.Current}" : "";

    static int DepthOf(SceneObject o) => o.Parent == null ? 0 : DepthOf(o.Parent) + 1;

    [Fact]
    public void Every_tip_for_young_heroes_opens_the_page_on_which_it_can_be_followed()
    {
        (string Page, int[] Kinds)[] ways =
        [
            ("Character 0", [20]), ("Character 1", [1, 21]), ("Character 3", [14]), ("Character 5", [10, 11]), ("Character 6", [17]),
            ("Refinery Reinforcement 0", [2, 3, 4, 5, 6, 7]), ("Refinery Reinforcement 1", [12]), ("Refinery Reinforcement 2", [13]),
            ("Refinery Enchant 0", [9]), ("Refinery Inherit 0", [8]), ("GachaShop 0", [15]), ("Pet 0", [16]), ("Honor 0", [18]), ("Achieve 0", [19]),
            ("Illustrated 0", [22]), ("VarietyShop 1", [23]), ("DailyExchangeShop 0", [26]), ("ExchangeEssence 0", [36]), ("Assignment 1", [35]),
            ("Dungeon 0", [24]), ("Dungeon 1", [27]), ("Dungeon 3", [25]), ("Quest 1", [30]), ("Quest 2", [31]),
            ("Training 1", [32]), ("Training 2", [28, 29, 33]), ("Training 3", [34]),
        ];
        foreach (var tip in Config.DeadTipLowLevelEntryList)
        {
            Ui.DeathTips.LowLevelTip = tip;
            Assert.Equal((tip.EntryId, ways.Single(way => way.Kinds.Contains(tip.EntryId)).Page), (tip.EntryId, Follow(Ui.DeathTips.ShowDeadTipLowLevel)));
        }
    }

    [Fact]
    public void The_short_ways_to_modes_and_resources_end_on_their_pages()
    {
        (Action Way, string Page)[] ways =
        [
            (Ui.GoToStoryDungeon, "Dungeon 0"), (Ui.GoToDailyDungeon, "Dungeon 1"), (Ui.GotoPartyDungeon, "Dungeon 2"), (Ui.AssignmentLine.DoQuest4, "Dungeon 1"),
            (Ui.GoToActualTraining, "Training 1"), (Ui.GoToArena, "Training 2"), (Ui.GoToRedevevMine, "Training 3"), (Ui.GoToFieldOfHonor, "Training 4"),
            (Ui.GotoInfiniteTop, "Training 5"), (Ui.GoToBattleField, "Training 7"), (Ui.OpenAchieveAllPopup, "Achieve 1"),
            (Resource(2), "GachaShop 0"), (Resource(4), "DailyExchangeShop 1"), (Resource(5), "Achieve 0"), (Resource(6), "Honor 0"),
            (Resource(7), "Character 6"), (Resource(8), "Pet 0"), (Resource(9), "Pet 1"),
        ];
        Assert.Equal(ways.Select(row => row.Page), ways.Select(row => Follow(row.Way)));

        static Action Resource(int number) => () => Ui.OnGoResource(number);
    }

    [Fact]
    public void Who_asks_for_the_arena_sees_its_card_though_others_come_first()
    {
        game.Ask(Ui.GoToArena);
        var shelf = Hud($"{Prefix}Training/PopupBackground/Displays/Display2");
        var card = shelf.GetInChildren<EntryCard>().Single(card => card.Name == "Arena");
        Assert.Equal(card.Object.Parent.SiblingIndex, shelf.GetInChildren<PageView>().Single().Page);
    }

    [Theory]
    [InlineData(0, "Displays/Display0/ButtonGetWay", "GachaShop 0")]
    [InlineData(1, "Displays/Display1/ButtonGetWay", "GachaShop 0")]
    [InlineData(0, "Toggles/Toggle5", "Character 2")]
    public void The_collections_lead_to_the_draws_and_to_the_costumes(int page, string button, string goal)
    {
        Ui.OpenCollectionPopup(page);
        Assert.Equal(goal, Follow(() => Press($"PanelPopupCollection/PopupBackground/{button}")));
        Assert.Null(Ui.CollectionPopup);
    }

    [Fact]
    public void A_warning_leads_to_where_its_trouble_ends()
    {
        foreach (var (warning, page) in ((int, string)[])[(1, "Character 4"), (2, "VarietyShop 1"), (3, "Character 1"), (5, "Reward 6")])
        {
            string button = $"PanelWarning/Warnings/ButtonWarning{warning}";
            Hud(button).Active = true;
            Assert.Equal(page, Follow(() => Press(button)));
        }
    }
}
