using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Whom the player touches, and what he can do with him.</summary>
public sealed class TargetTests : IDisposable
{
    const string Target = "PanelGame/Target", Friend = "PanelGame/TargetPlayer", Menu = Friend + "/ImageMenu/ImageBg",
        TopMenu = "PanelMenuRightTop/Grid";

    readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    static float Bar(string path) => Hud(path).Get<Slider>().Value;

    void Click(Vector3 inWorld)
    {
        var point = Camera.Main.ToScreen(inWorld);
        game.App.Input.Add(new(InputKind.PointerDown, new(point.X, point.Y)));
        game.Frame(2);
        game.App.Input.Add(new(InputKind.PointerUp, new(point.X, point.Y)));
        game.Frame(2);
    }

    [Fact]
    public void The_target_panel_follows_only_its_own_target_and_goes_with_him()
    {
        Ui.TargetPanels.OpenTargetInfo(17, 0, "Rowan", 12, 200, 150);
        Ui.TargetPanels.UpdateTargetHp(0, 17, 3, 0, 10); // a monster with the same number
        Assert.Equal(("Rowan", "12", 0.75f, true), (TextOf($"{Target}/TextName"), TextOf($"{Target}/TextLevel"), Bar($"{Target}/Slider"), IsShown(Target)));

        Ui.TargetPanels.OpenTargetInfo(0, 9001, "Wolf", 3, 10, 10);
        Ui.TargetPanels.UpdateTargetHp(17, 0, 12, 0, 200);
        Ui.TargetPanels.UpdateTargetHp(0, 9001, 4, 5, 10);
        Assert.Equal(("4", 0.5f, true), (TextOf($"{Target}/TextLevel"), Bar($"{Target}/Slider"), IsShown(Target)));
        Ui.TargetPanels.UpdateTargetHp(0, 9001, 4, 0, 10);
        Assert.False(IsShown(Target));
    }

    [Fact]
    public void Who_has_got_away_leaves_no_panel()
    {
        Ui.TargetPanels.OpenTargetInfo(0, 9001, "Thief", 3, 10, 10);
        Assert.True(IsShown(Target));
        game.Frame();
        Assert.False(IsShown(Target));
    }

    [Fact]
    public void Who_closes_a_window_by_a_double_click_touches_nobody_behind_it()
    {
        using var other = new OtherPlayer(game);
        game.Seconds(1);
        var window = new SceneObject("Window", Ui.TopCanvas);
        window.Add<Image>();
        window.Add<Button>().Clicked.On(Ui, window.Destroy);
        window.Rectangle.Fill();
        game.Frame(2);
        for (int half = 0; half < 2; half++) Click(other.Body.Position + Vector3.UnitY);
        Assert.Equal((true, false), (window.IsDestroyed, IsShown(Friend)));
        game.Seconds(UserInterface.DoubleClick);
        Click(other.Body.Position + Vector3.UnitY);
        Assert.True(IsShown(Friend));
    }

    [Fact]
    public void A_touched_hero_shows_himself_until_the_player_touches_something_else()
    {
        using var other = new OtherPlayer(game, prepare: hero => hero.Self.hp /= 2);
        game.Seconds(1);
        Ui.BuffPanel.OpenBuffPopup();
        Click(other.Body.Position + Vector3.UnitY);
        Assert.Equal((true, "Rowan", false), (IsShown(Friend), TextOf($"{Friend}/TextName"), IsShown("PanelBuff")));
        Assert.Equal("img_job_01_01", Hud($"{Friend}/ImageFaceBg/ImageFace").Get<Image>().Sprite.Name);

        Ui.TargetPanels.UpdateTargetPlayerHp(other.Id + 1, 99, 1, 100); // somebody else is hit
        Assert.Equal("1", TextOf($"{Friend}/TextLevel"));
        Assert.InRange(Bar($"{Friend}/SliderHp"), 0.49f, 0.65f); // he may have recovered a little

        Press(Friend);
        Assert.Equal((true, false), (IsShown(Menu), IsShown(TopMenu)));
        Click(Player.Position - 2 * Camera.Main.Object.Right);
        game.Frame(2);
        Assert.Equal((false, false, true), (IsShown(Friend), Hud(Menu).Parent.Active, IsShown(TopMenu)));
    }

    [Fact]
    public void An_inquiry_finds_others_only()
    {
        Ui.InquiryCharacter(Own.CharacterAccountId);
        Assert.DoesNotContain(ClientCommandName.kCommand_AccountHeroInfo, Config.ListSendedCommands.Names);
        game.UntilToast("A22_TXT_038");
        Ui.InquiryCharacter(404);
        game.UntilToast("A22_TXT_033");
    }

    [Theory]
    [InlineData(false, PlayerLocation.Region, 1, 1, "A02_TXT_061")]
    [InlineData(true, PlayerLocation.Region, 1, 1, "A22_TXT_035")]
    [InlineData(true, PlayerLocation.Town, 29, 29, "A24_TXT_068")]
    [InlineData(true, PlayerLocation.Town, 30, 29, "A24_TXT_069")]
    public void A_trade_that_cannot_be_says_why(bool isAvailable, PlayerLocation location, int ownLevel, int otherLevel, string why)
    {
        (Config.GameConfig.IsTradeAvailable, Own.InDungeonInfo.Location, Own.Level) = (isAvailable, location, ownLevel);
        Ui.TargetPanels.OpenTargetPlayerInfo(new(new() { accountHeroId = 17, heroId = 1, faceId = 1, level = otherLevel, name = "Rowan" }));
        Press(Friend);
        Press($"{Menu}/ButtonTrade");
        game.UntilToast(why, 30);
    }

    [Fact]
    public void The_sister_blesses_for_gold_and_warns_before_she_does_it_again()
    {
        const string Apply = "PopupBuff/PopupBackground/ButtonApply";
        game.Saved.Self.ownGold = Own.OwnGold = 2500;
        Ui.BlessingDialog.OpenNpcBuffPopup();
        Press(Apply);
        game.Settle();
        Assert.Equal((1500, Config.NpcBuffList.Count, false), (Own.OwnGold, Own.NpcBuffList.Count, IsShown("PopupBuff")));

        Ui.BlessingDialog.OpenNpcBuffPopup();
        Press(Apply);
        game.Settle();
        game.PressBack(); // whoever is warned may think better of it
        game.Settle();
        Assert.Equal(1500, Own.OwnGold);
        Press(Apply);
        game.Settle();
        SayYes();
        game.Settle();
        Assert.Equal((500, 500), (Own.OwnGold, game.Saved.Self.ownGold));

        Ui.BlessingDialog.OpenNpcBuffPopup();
        Press(Apply);
        game.UntilToast("A06_TXT_010");
    }
}
