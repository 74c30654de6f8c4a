using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What leads from the HUD into a window, or from one window to another, arrives there.</summary>
public sealed class RelayTests : IDisposable
{
    const string Detail = "PanelPopupDetail/PopupBackground", Chat = "PanelPopupChat", Menu = "PanelGame/TargetPlayer/ImageMenu/ImageBg";
    const string Assignment = "PanelQuest/ImageQuestScroll/List/ImageQuest2";

    readonly PlayedGame game = Veteran();

    public void Dispose() => game.Dispose();

    /// <returns>the open windows, each with the labels of its chosen tabs, or with the work that it shows.</returns>
    internal static string OpenPage() => string.Join(" + ",
        from window in Ui.MainCanvas.Children
        where window.Active && window.Name.StartsWith("PanelPopup", StringComparison.Ordinal)
        let tabs = from tab in window.GetInChildren<Toggle>()
                   where tab.IsOn && tab.Object.IsActiveInTree
                   select tab.Object.GetInChildren<Text>().Select(text => text.Content).FirstOrDefault(label => label.Any(char.IsLetter))
        let work = from display in window.GetInChildren<WorkDisplay>() where display.Object.IsActiveInTree select display.GetType().Name
        select string.Join('/', [window.Name["PanelPopup".Length..], .. tabs.OfType<string>().Take(2), .. work]));

    [Fact]
    public void The_assignment_line_leads_through_the_day_s_contents_in_turn()
    {
        (string Page, Action UseUp)[] day =
        [
            ("Dungeon/Daily", () => Config.ExpDungeonList[0].PlayCount = 9),
            ("Training/Missions", () => Config.DararTomb.PlayCount = Config.TradeShip.PlayCount = 9),
            ("Training/Coral Island", () => Config.ActualTraining.SetRemainTime(0)),
            ("Training/Missions", () => Config.Arena.PlayCount = 9),
            ("Training/Honor", () => Config.FOH.FreePlayCount = 99),
            ("Training/Missions", () => Config.BossAnnihilation.PlayCount = 9),
            ("Training/Mine", () => Config.GameConfig.RedevevMineMiningCount = 0),
            ("Dungeon/Party", () => Config.CursedDock.PlayCount = 9),
            ("Dungeon/Daily", () => Config.GoldDungeonList[0].PlayCount = 9),
            ("Training/Abyss Tower", () => Own.AbyssTowerSweepCount = 1),
        ];
        List<string> pages = [];
        for (int step = 0; step < day.Length; step++)
        {
            // Each window asks the realm for its counts anew.
            (Own.AbyssTowerFloor, Own.AbyssTowerSweepCount) = (1, 0);
            foreach (var (_, useUp) in day[..step]) useUp();
            game.Ask(() => Press(Assignment));
            pages.Add(OpenPage());
            Ui.ClearPopup();
            game.Frame();
        }
        Assert.True(day.Select(step => step.Page).SequenceEqual(pages), string.Join('\n', pages));
    }

    [Fact]
    public void The_assignment_line_is_true_again_when_the_board_closes()
    {
        game.Ask(Ui.OpenAssignmentPopup);
        Config.ExpDungeonList[0].PlayCount = 1;
        Press("PanelPopupAssignment/PopupBackground/ButtonClose");
        Assert.Equal(Say("Q-LOG_DESC_0002", 1, Config.ExpDungeonList[0].EnterCount), TextOf($"{Assignment}/Text"));
    }

    [Theory]
    [InlineData("ButtonClose", true)]
    [InlineData("Section2/ButtonWhisper", true)]
    [InlineData("Section2/ButtonExchange", false)]
    [InlineData("back", true)]
    [InlineData("clear", false)]
    public void The_chat_makes_room_for_a_hero_s_details_and_returns_unless_something_else_takes_over(string way, bool returns)
    {
        using var other = game.Join("Bruno");
        game.TakeTurn();
        Ui.OpenChatPopup();
        game.Ask(() => Ui.InquiryCharacter(other.Saved.Id));
        Assert.Equal((true, false, 0), (IsShown(Detail), IsShown(Chat), Ui.PopupCode));

        game.Ask(way switch { "back" => game.PressBack, "clear" => Ui.ClearPopup, _ => () => Press($"{Detail}/{way}") });
        Assert.Equal((false, returns, returns ? (int)GameUI.Popup.Chatting : 0), (IsShown(Detail), IsShown(Chat), Ui.PopupCode));
    }

    [Theory]
    [InlineData("ButtonCharInfo", "PanelPopupDetail")]
    [InlineData("ButtonWhisper", Chat)]
    [InlineData("ButtonTrade", "PanelPopupDeal")]
    public void A_touched_hero_s_menu_opens_its_window_with_his_name(string button, string window)
    {
        using var other = game.Join("Bruno");
        game.TakeTurn();
        game.Until(() => InGameController.Inst.FindHero(other.Saved.Id) != null);
        Ui.TargetPanels.OpenTargetPlayerInfo(InGameController.Inst.FindHero(other.Saved.Id).Record);
        Press("PanelGame/TargetPlayer");
        game.Ask(() => Press($"{Menu}/{button}"));
        Assert.False(IsShown(Menu));
        Assert.Contains(Hud(window).GetInChildren<Text>(), text => text.Object.IsActiveInTree && text.Content.Contains("Bruno"));
    }

    [Fact]
    public void A_statue_gives_way_to_its_winner_s_details()
    {
        Ui.OpenStatuePopup(GameUI.StatueType.ARENA);
        game.Ask(() => Press("PanelPopupStatue/PopupBackground/BottomInfo/Button"));
        Assert.Equal((false, true), (IsShown("PanelPopupStatue"), IsShown(Detail)));
    }

    [Fact]
    public void News_of_a_boss_reach_the_ticker_the_chat_and_his_open_page()
    {
        game.Ask(() => Ui.OpenTrainingPopup(PopupTrainingControl.BossPage));
        var land = Config.ContinentList.Find(1);
        string boss = Config.MonsterList.Find(land.BossMonsterId).Name;
        string page = Hear(new SEBContinentBossMonsterSpawnedEventBody { continentId = 1 }, messageId: 28, land.Name);
        Assert.True(land.IsSpawned);
        Assert.NotEqual(page, Hear(new SEBContinentBossMonsterDeadEventBody { continentId = 1, killerName = "Bruno" }, messageId: 29, "Bruno"));
        Assert.False(land.IsSpawned);

        string Hear(SEBServerEventBody news, int messageId, string subject)
        {
            string line = string.Format(Config.SystemMessageList.Find(messageId).Description, subject, boss);
            game.Realm.TellAll(news);
            game.Until(() => Read(SceneObject.Any<SystemMessageControl>().Object).Contains(line), seconds: 200);
            Assert.Contains(ChatText.WithoutColors(line).Replace(" ", ""), Read(Hud("PanelChat")).Replace(" ", "")); // the chat breaks its lines
            return string.Join(' ', SceneObject.Any<FieldBossPage>().Object.GetInChildren<Text>().Where(text => text.Object.IsActiveInTree)
                .Select(text => text.Content).Where(text => !text.Any(char.IsDigit)));
        }

        static string Read(SceneObject panel) => string.Concat(panel.GetInChildren<Text>().Select(text => text.Content));
    }
}
