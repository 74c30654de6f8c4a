using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class PlateTests : IDisposable
{
    readonly PlayedGame game = new();
    readonly SceneObject plate;

    public PlateTests() => plate = Ui.Overheads.CreateHUD(12);

    public void Dispose() => game.Dispose();

    void Fill(int fame = 0, string guild = "", int title = 0, bool isGM = false, bool arena = false, bool tournament = false, int buff = 0) =>
        plate.Get<HUDControl>().SetHUD("Tamsin", fame, "Knight", 2, guild, title, "Wolf's Bane", isGM, arena, tournament, buff);

    string[] Lines => [.. plate.GetInChildren<Text>().Select(line => line.Content)];

    [Fact]
    public void A_plate_shows_only_what_the_hero_has()
    {
        var moon = Config.FullMoonBuffList[0];
        Fill(fame: 3, guild: "Lantern Watch", title: 2, buff: moon.BuffId);
        Assert.Equal([$"<color={moon.Color}>{moon.Name}</color>", "Wolf's Bane", "Lantern Watch", "[Knight]", "Tamsin"], Lines);
        Assert.Equal("ico_transmission_02", plate.Need<Image>("Titles/TextName/Image1").Sprite.Name);

        Fill(guild: null, buff: 999);
        Assert.Equal(["Tamsin"], Lines);
    }

    [Fact]
    public void A_title_has_its_colours_and_from_the_sixth_on_its_brackets()
    {
        var line = plate.Find("AchieveTitle");
        foreach (var (title, color, pattern) in ((int, Color, string)[])
        [
            (6, new(202, 198, 198), "ico_achpatten_06"), (5, new(255, 108, 0), null), (18, new(15, 213, 255), "ico_achpatten_18"),
            (19, new(255, 108, 0), "ico_achpatten_19"), (21, new(255, 174, 0), "ico_achpatten_21"),
        ])
        {
            Fill(title: title);
            Assert.Equal(color, line.Need<Gradient>("Text").EndColor);
            Assert.Equal(pattern == null ? [] : [pattern, pattern], line.GetInChildren<Image>().Select(bracket => bracket.Sprite.Name));
        }
    }

    [Fact]
    public void A_winners_ribbon_takes_the_place_of_a_game_masters()
    {
        var ribbon = plate.Find<Image>("Class");
        foreach (var (arena, tournament, frame, key) in ((bool, bool, string, string)[])
        [
            (false, false, "frm_title_01", "A02_TXT_138"), (true, false, "frm_title_02", "A02_TXT_139"),
            (false, true, "frm_title_03", "A02_TXT_220"), (true, true, "frm_title_04", "A02_TXT_221"),
        ])
        {
            Fill(isGM: true, arena: arena, tournament: tournament);
            Assert.Equal((frame, Say(key)), (ribbon.Sprite.Name, Lines[0]));
        }
        Fill();
        Assert.False(ribbon.Object.Active);
    }

    [Fact]
    public void The_own_plate_is_over_the_head()
    {
        Player.SetHUDAutoBattle();
        game.Frame();
        Assert.InRange(TopOf("Titles"), Camera.Main.ToScreen(Player.Position + new Vector3(0, 2, 0)).Y, TopOf("AutoBattle"));

        static float TopOf(string name)
        {
            var line = Hud($"PanelHUD/{Player.Id}/{name}").Rectangle;
            return line.ToScreen(new(0, line.Area.Top)).Y;
        }
    }

    [Fact]
    public void Only_the_own_mark_of_the_automatic_battle_can_be_touched()
    {
        Assert.False(plate.Need("AutoBattle/HUDButton").Active);

        var own = Hud($"PanelHUD/{Player.Id}");
        int touches = 0;
        own.Get<HUDControl>().OnClickedHud.On(own, () => touches++);
        own.Need<Button>("AutoBattle/HUDButton").Press();
        Player.SetHUDAutoBattle();
        Press($"PanelHUD/{Player.Id}/AutoBattle/HUDButton");
        Assert.Equal(1, touches);
    }
}
