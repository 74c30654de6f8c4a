using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>All that the HUD can show at once has a place of its own.</summary>
public sealed class HudLayoutTests
{
    static readonly string[] Common =
    [
        "PanelCharacterInfo/ImageFrame", "PanelCharacterInfo/ButtonBuff", "PanelCharacterInfo/ButtonParty", "PanelCharacterInfo/ButtonPvp",
        "PanelMinimap", "PanelMenuRight/ButtonSubMenu", "PanelMenuRight/ImageSubMenu", "PanelMenuRight/ToggleAuto", "PanelMenuRight/ToggleAutoPotion",
        "PanelMenuRight/ButtonPotion", "PanelMenuRightBottom2/ButtonAction", "PanelMenuRightBottom2/ButtonSkill0", "PanelMenuRightBottom2/ButtonSkill2",
        "PanelMenuRightBottom2/ButtonSkill3", "PanelMenuBottom/Default", "PanelMenuBottom/Toggle",
        "PanelChat/ButtonChat", "PanelChat/Image", "PanelBottomNotice/Layout/PanelMissionTimeNotice", "PanelBottomNotice/Layout/PopupTrainingRes",
        "PanelGame/ImageEqmpt", "PanelGame/ImageMarble", "PanelGame/HelpMessage", "SystemMessagePanel/SystemMessage",
    ];

    static readonly string[] InField =
    [
        "PanelQuest/ImageTitle", "PanelQuest/ImageQuest1", "PanelQuest/ImageQuestScroll", "PanelQuest/Toggle", "PanelMenuLeftTop/Toggle",
        "PanelMenuLeftTop/Grid", "PanelMenuRightTop/Toggle", "PanelMenuRightTop/Grid", "PanelGame/Target", "PanelBottomNotice/Layout/PanelCastingGauge",
    ];

    const string Mode = "PanelInDungeon/PanelBackground/";

    static readonly string[] InMine =
        [Mode + "ImageInfoBg/TitleTextList", Mode + "ImageInfoBg/ImageBg", Mode + "ImageTimeBg", "PanelInDungeon/PopupGauge", "PanelGame/TargetPlayer"];

    [Theory, InlineData(false), InlineData(true)]
    public void No_two_things_lie_in_the_same_place(bool isInMine)
    {
        using var game = Veteran((_, hero) => hero.ContinentId = 1);
        if (isInMine) game.Visit(Venture.Mine);
        game.Until(() => !Ui.IsSceneChanging);
        string plate = $"PanelHUD/{Own.CharacterAccountId}";
        string[] all = [.. Common, .. isInMine ? InMine : InField, .. Hud(plate).Children.Where(line => line.Name != "AutoRun").Select(line => $"{plate}/{line.Name}")];
        foreach (string path in all)
            for (var part = Hud(path); part != Ui.MainCanvas && part != Ui.TopCanvas; part = part.Parent) part.Active = true;
        game.Frame(2);

        var places = Array.ConvertAll(all, path => (Path: path, Place: PlaceOf(Hud(path).Rectangle)));
        var common = from one in places.Index()
                     from other in places[..one.Index]
                     where Overlap(one.Item.Place, other.Place)
                     select $"{other.Path} {other.Place}, {one.Item.Path} {one.Item.Place}";
        Assert.True(!common.Any(), string.Join('\n', common));
    }

    [Fact]
    public void What_the_player_opens_comes_before_the_lines_of_a_mode()
    {
        using var game = Veteran();
        game.Visit(Venture.Mine);
        Hud(Mode + "ImageCountBg").Active = true;
        foreach (var (panel, part, open) in new (string, string, Action)[]
                 {
                     ("PanelPvpMode", "/PvpModeList/PvpMode0", Ui.PvpModePanel.TogglePvpModePopup), ("PanelBuff", "/ImageBuffList", Ui.BuffPanel.OpenBuffPopup),
                     ("PanelGame", "/TargetPlayer/ImageMenu/ImageBg/ButtonInvite", OpenMenuOfHero),
                 })
        {
            open();
            game.Until(() => game.App.Ui.Hits(Hud(panel + part).Rectangle.ScreenPoint) is [var front, ..]
                && Parents(front.Object).Contains(Hud(panel)), seconds: 2);
            game.PressBack();
        }

        Assert.True(ShowsTarget());
        Ui.DungeonPanel.OpenBuffPopup();
        Assert.False(ShowsTarget());

        bool ShowsTarget()
        {
            Ui.TargetPanels.OpenTargetInfo(Own.CharacterAccountId, 0, Own.Name, 1, 1, 1);
            game.Frame();
            return IsShown("PanelGame/Target");
        }

        static void OpenMenuOfHero()
        {
            Ui.TargetPanels.OpenTargetPlayerInfo(Running.Hero.MyAccountHero);
            Ui.TargetPanels.OpenTargetPlayerMenu();
        }

        static IEnumerable<SceneObject> Parents(SceneObject part)
        {
            for (; part != null; part = part.Parent) yield return part;
        }
    }

    static (Vector2 Min, Vector2 Max) PlaceOf(Rectangle part)
    {
        var area = part.Area;
        return (part.ToScreen(new(area.X, area.Y)), part.ToScreen(new(area.X + area.Width, area.Y + area.Height)));
    }

    /// <summary>Rounded corners may touch.</summary>
    static bool Overlap((Vector2 Min, Vector2 Max) one, (Vector2 Min, Vector2 Max) other)
    {
        const float corner = 3;
        var common = Vector2.Min(one.Max, other.Max) - Vector2.Max(one.Min, other.Min);
        return common.X > corner && common.Y > corner;
    }
}
