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

    static SceneObject[] Shown => [.. Ui.m_trnfCanvas.Children.Where(panel => panel.Active)];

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
                Ui.m_nPopup = code;
                Ui.RecoveryPopup();
            });
            string opened = string.Join('+', Shown.Except(before).Select(panel => panel.Name.Replace("PanelPopup", "")));
            Assert.Equal((code, window), (code, opened));
            if (code is 103 or 703 or 801 or 1101 or 1203 or 1801) Assert.Equal(code, Ui.m_nPopup);
            game.Ask(Ui.ClearPopup);
        }
    }

    [Fact]
    public void The_bag_comes_back_in_the_next_region_and_a_window_that_leads_elsewhere_does_not()
    {
        game.Ask(() => Ui.OpenCharacterPopup(1));
        game.TravelTo(1);
        game.Until(() => IsShown("PanelPopupCharacter"), seconds: 3);
        Assert.Equal((int)GameUI.Popup.Inventory, Ui.m_nPopup);
        game.Ask(Ui.ClearPopup);

        game.Ask(() => Ui.OpenDungeonPopup(1));
        game.TravelTo(0);
        game.Seconds(3);
        Assert.Equal((0, false), (Ui.m_nPopup, IsShown("PanelPopupDungeon")));
    }

    [Fact]
    public void A_scene_that_is_told_in_advance_has_its_hero_at_once()
    {
        var own = Own.MyAccountHero.ToPDAccountHero();
        game.Sent.Clear();
        Ui.LoadSceneWithData("Town", "TownView", own, [], [], []);
        game.Until(() => Player != null && !Ui.IsSceneChanging && !Ui.LoadingCtrl.IsLoadingActiveSelf);
        Assert.Equal("Town", game.App.Scenes.Active.Name);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_hud_comes_back_as_it_was()
    {
        var before = Shown;
        Ui.PanelOff();
        Assert.Empty(Shown);
        var passing = new SceneObject("Passing", Ui.m_trnfCanvas);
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
        Ui.TurnPostButton(true);
        Assert.False(IsShown(MailMark));
        Press("PanelMenuRight/ButtonSubMenu");
        Assert.False(IsShown("PanelMenuRight/ImageSubMenu"));
        Assert.True(IsShown(MailMark));
        Press("PanelMenuRight/ButtonSubMenu");
        Assert.True(IsShown("PanelMenuRight/ImageSubMenu"));
        Assert.False(IsShown(MailMark));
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
