using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Operations that templates and other servers call by name, played where they can go wrong.</summary>
public sealed class HudOperationTests : IDisposable
{
    readonly PlayedGame game = Veteran();

    public void Dispose() => game.Dispose();

    static SceneObject[] Shown => [.. Ui.MainCanvas.Children.Where(panel => panel.Active)];

    [Fact]
    public void A_remembered_code_opens_its_window_on_its_page()
    {
        (int Code, string Window)[] ways =
        [
            (103, "Character"), (201, "Achieve"), (300, "Honor"), (400, "Friend"), (502, "Ranking"), (600, "Illustrated"), (610, "ExchangeEssence"),
            (703, "LuxuryShop"), (801, "Quest"), (901, "Pet"), (1000, "GameSetting"), (1101, "Dungeon"), (1203, "Training"), (1301, "ExchangeShop"),
            (1401, "GachaShop"), (1504, "Reward"), (1601, "Growth"), (1701, "Assignment"), (1801, "DailyExchangeShop"), (1900, "Refinery"),
            (1941, "Refinery"), (2101, "VarietyShop"), (2200, "Guild"), (2310, "Guild"), (2500, "Chat"),
            (102, ""), (705, ""), (1103, ""), (1507, ""), (1933, ""), (2600, ""), (0, ""),
        ];
        foreach (var (code, window) in ways)
        {
            var before = Shown;
            game.Ask(() =>
            {
                Ui.PopupCode = code;
                Ui.RecoveryPopup();
            });
            string opened = string.Join('+', Shown.Except(before).Select(panel => panel.Name.Replace("PanelPopup", "")));
            Assert.Equal((code, window), (code, opened));
            if (code is 103 or 703 or 801 or 1101 or 1203 or 1801) Assert.Equal(code, Ui.PopupCode);
            if (window != "") game.Ask(() => Assert.True(Ui.Call($"{(code % 2 == 0 ? "On" : "")}Close{window}Popup")));
            Assert.Equal(before, Shown);
        }
    }

    [Fact]
    public void Every_page_opens_by_its_name_or_the_player_reads_why_not()
    {
        var closed = new List<GameUI.Popup>();
        foreach (var page in Enum.GetValues<GameUI.Popup>())
        {
            var before = Shown;
            string told = game.Ask(() => Ui.Open(page));
            if (told == null && !Shown.Except(before).Any()) closed.Add(page);
            game.Ask(Ui.ClearPopup, () => Ui.CloseLuxuryMarketPopup());
        }
        Assert.Equal([GameUI.Popup.Banner], closed); // the operator has none
    }

    [Fact]
    public void Bag_and_market_come_back_in_the_next_region_and_a_window_that_leads_elsewhere_does_not()
    {
        game.Ask(() => Ui.OpenCharacterPopup(1));
        game.TravelTo(1);
        game.Until(() => IsShown("PanelPopupCharacter"), seconds: 3);
        Assert.Equal((int)GameUI.Popup.Inventory, Ui.PopupCode);
        game.Ask(Ui.ClearPopup);

        game.Ask(Ui.OpenExchangeShopPopup);
        game.TravelTo(2);
        game.Until(() => IsShown("PanelPopupExchangeShop"), seconds: 3);
        game.Ask(Ui.ClearPopup);

        game.Ask(() => Ui.OpenDungeonPopup(1));
        game.TravelTo(0);
        game.Seconds(3);
        Assert.Equal((0, false), (Ui.PopupCode, IsShown("PanelPopupDungeon")));
    }

    [Theory]
    [InlineData("Town"), InlineData("DararTomb")]
    public void A_scene_that_is_told_in_advance_has_its_hero_at_once_and_does_not_ask_for_him(string scene)
    {
        var own = Own.MyAccountHero.ToPDAccountHero();
        game.Sent.Clear();
        Ui.LoadSceneWithData(scene, $"{scene}View", own, [], [], []);
        game.Until(() => Player != null && !Ui.IsSceneChanging && !Ui.LoadingCtrl.IsLoadingActiveSelf);
        Assert.Equal(scene, game.App.Scenes.Active.Name);
        Assert.DoesNotContain(game.Sent, command => $"{command}".Contains("Enter"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Bought_buffs_end_with_their_strength()
    {
        var (power, icons) = (Own.BattlePower, Hud("PanelBuff/ImageBuffList/Grid").ChildCount);
        game.Ask(() => Ui.SendMoneyBuffUse(1));
        Assert.True(Own.BattlePower > power);
        Ui.Object.Send("ClearGoodsBuffs");
        game.Frame();
        Assert.Equal((power, icons), (Own.BattlePower, Hud("PanelBuff/ImageBuffList/Grid").ChildCount));
    }

    [Fact]
    public void A_request_that_is_called_by_name_goes_out_once_whoever_has_it()
    {
        (string Name, int Argument, ClientCommandName Command)[] requests =
        [
            ("SendAccountHeroInfo", Own.CharacterAccountId, ClientCommandName.kCommand_AccountHeroInfo), // the controller has it
            ("SendPotionSetting", Own.ManualHpPotionId, ClientCommandName.kCommand_HpPotionSetting),     // a piece of the HUD
            ("SendMoneyBuffUse", 1, ClientCommandName.kCommand_MoneyBuffUse),                            // the interface, which looks at the price first
        ];
        foreach (var (name, argument, command) in requests)
        {
            game.Sent.Clear();
            game.Ask(() => Assert.True(Ui.Object.Send(name, $"{argument}")));
            Assert.Single(game.Sent, sent => sent == command);
        }
        Assert.False(Ui.Object.Send("SendNothing"));
    }

    [Fact]
    public void A_running_hint_comes_from_the_right_and_goes_out_at_the_left()
    {
        Hud("PanelGame/HelpMessage").Active = true;
        var line = Hud("PanelGame/HelpMessage/ImageMask/Text");
        float Left() => line.Position.X - line.Parent.Position.X;
        Ui.Object.Send("StartMarquee");
        List<float> places = [];
        for (int frame = 0; frame < 900; frame++)
        {
            game.Frame();
            places.Add(Left());
        }
        Assert.Equal(line.Parent.Rectangle.Width, places.Max(), 2f);
        Assert.Equal(-line.Rectangle.Width, places.Min(), 2f);
        Assert.Equal(1.5f, places[0] - places[1], 0.01f);
    }

    [Fact]
    public void Windows_and_pictures_open_by_their_operations_and_quitting_asks_first()
    {
        Ui.Object.Send("StartOpenContinuationPopup");
        game.Until(() => IsShown("PanelPopupReward") && IsShown("PanelPackage"));
        game.Ask(Ui.ClearPopup);

        game.Ask(() => Ui.OpenCharacterPopup(0));
        Ui.Object.Send("SelectCharacterMenu", "1");
        game.Frame(8);
        var page = Ui.CharacterPopup.Object.GetInChildren<InventoryPage>()[0];
        var picture = page.Object.GetInChildren<Image>()[0];
        foreach (string sprite in (string[])["grd_03", "nothing"]) page.Run(page.LoadSpriteAsync(picture.Object, "gui_equipments", sprite));
        game.Until(() => picture.Sprite?.Name == "grd_03");

        foreach (string button in (string[])["Button2", "Button1"])
        {
            Ui.Object.Send("OpenQuitGamePopup");
            Assert.False(game.App.WantsToQuit);
            Press($"Modal Panel/Model Dialogue Panel/Button Panel/{button}");
        }
        Assert.True(game.App.WantsToQuit);
    }

    [Fact]
    public void The_hud_comes_back_as_it_was()
    {
        var before = Shown;
        Ui.PanelOff();
        Assert.Empty(Shown);
        var passing = new SceneObject("Passing", Ui.MainCanvas);
        passing.MoveFirst();
        foreach (bool isTranslucent in (bool[])[true, false])
        {
            Ui.OpenPanelPopup(isTranslucent);
            Assert.Equal(["PanelPopup"], Shown.Select(panel => panel.Name));
        }
        Ui.DestroyTarget(passing);
        Ui.PanelOn();
        Assert.Equal(before, Shown);

        const string MailMark = "PanelMenuRight/ButtonSubMenu/ContentsNoticeMark";
        Ui.MenuMarks.TurnPostButton(true);
        Assert.False(IsShown(MailMark));
        Press("PanelMenuRight/ButtonSubMenu");
        Assert.False(IsShown("PanelMenuRight/ImageSubMenu"));
        Assert.True(IsShown(MailMark));
        Press("PanelMenuRight/ButtonSubMenu");
        Assert.True(IsShown("PanelMenuRight/ImageSubMenu"));
        Assert.False(IsShown(MailMark));
    }

    [Fact]
    public void Behind_a_hidden_hud_heroes_come_and_are_struck_and_the_next_region_has_it_back()
    {
        Ui.PanelOff();
        using (var other = game.Join("Bruno")) game.Seconds(1);
        game.TakeTurn();
        Ui.Overheads.DisplayHUDText(Player.Position, "ATTACKED", "7");
        game.TravelTo(1);
        Assert.True(IsShown("PanelMinimap"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_world_buff_is_the_one_of_the_hero_s_class()
    {
        Requests.EventWorldBuffUpdated(new() { worldBuffs = [new() { heroId = Own.ParentHeroId + 1, rate = 7 }] });
        Assert.Equal(0, Own.WorldBuff.Value);
        Requests.EventWorldBuffUpdated(new() { worldBuffs = [new() { heroId = Own.ParentHeroId, rate = 9 }] });
        Assert.Equal(9, Own.WorldBuff.Value);
    }

    [Fact]
    public void A_drag_of_the_lesson_s_button_opens_the_choice_for_its_slot()
    {
        Ui.OpenSkillTutorial(isOverlap: false);
        var overlay = Hud("PanelPopupTutorial2");
        App.Current.Ui.Selected = overlay.Need("ButtonSkill1");
        overlay.Get<PointerTrigger>().Dragged.Raise(null);
        Assert.Equal((true, 1, true), (overlay.IsDestroyed, Ui.SkillBar.DesIdx, Ui.SkillBar.SkillPopup.Active));
    }
}
