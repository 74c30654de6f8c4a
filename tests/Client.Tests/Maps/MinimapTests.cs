/*
 * Checks the play screen's minimap by the names and places of its markers in the HUD tree. Apart
 * from the memory test, which builds a bare App, each test starts a PlayedGame, plays or calls map
 * methods, and reads the outcome back from the HUD. The markers hang under the map's image, so
 * Seen takes their place relative to View, where the hero is. A test that sets angles directly has
 * to call Frame before it looks.
 */
using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class MinimapTests
{
    const string View = "PanelMinimap/Map/View";

    static SceneObject Marker(string name) => Hud($"{View}/Offset/Image/{name}");
    static string[] Markers(string kind) =>
        [.. Hud($"{View}/Offset/Image").Children.Select(icon => icon.Name).Where(name => name.StartsWith(kind, StringComparison.Ordinal)).Order()];

    /// <summary>From the hero's marker, in units of the canvas.</summary>
    static Vector3 Seen(SceneObject marker) => Vector3.Round(marker.Position - Hud(View).Position);

    [Fact]
    public void The_map_moves_under_the_hero_and_turns_with_the_camera()
    {
        using var game = new PlayedGame();
        var camera = Camera.Main.Get<CameraControl>();
        game.StepTo(new(8, 0, 0));
        Ui.CreateNpcOnMap(77, new(8, 0, 10), true);
        Ui.CreateMonsterOnMap(77, new(13, 0, 0));
        // One unit of the world is four on the canvas: 10 along Z gives 40 upwards, and 13 - 8 = 5
        // along X gives 20 to the right.
        Assert.Equal((new(0, 40, 0), new(20, 0, 0)), (Seen(Marker("npcIcon_0077")), Seen(Marker("monsterIcon_0077"))));

        game.StepTo(new(9, 0, 0));
        Assert.Equal(new(16, 0, 0), Seen(Marker("monsterIcon_0077")));

        // Both look east.
        (camera.Angle, Player.Object.Angles) = (270, new(0, 90, 0));
        game.Frame();
        // Looking east turns the map: the monster, 13 - 9 = 4 units away along X, was 16 to the
        // right and is now 16 straight up.
        Assert.Equal(new(0, 16, 0), Seen(Marker("monsterIcon_0077")));
        Assert.Equal(1, Marker("npcIcon_0077").Up.Y, 3);
        Assert.Equal(-1, Hud(View).FindDeep("Sight").Up.Y, 3);

        Ui.UpdateNpcOnMap(77, new(9, 0, 0), false);
        Assert.Equal((default, false), (Seen(Marker("npcIcon_0077")), Marker("npcIcon_0077").Need<Image>("QuestMark").Enabled));
        Ui.RemoveNpcOnMap(77);
        game.Frame();
        Assert.True(Marker("npcIcon_0077") == null);
    }

    [Fact]
    public void Markers_come_and_go_each_in_their_own_kind_and_only_the_partys_outlast_a_scene()
    {
        using var game = new PlayedGame();
        game.Until(() => Markers("npcIcon").Length == 6);
        Assert.Equal("Eldermoor", TextOf("PanelMinimap/Image/Text"));
        Assert.Equal(["portalIcon_0001", "portalIcon_0003", "portalIcon_0005", "portalIcon_0007", "portalIcon_0100"], Markers("portalIcon"));

        Ui.CreateNpcOnMap(2, default, true);
        Assert.True(Marker("npcIcon_0002").Need<Image>("QuestMark").Enabled);
        // Two calls for monster 2 make one marker, and moving the unknown monster 3 makes none.
        Ui.CreateMonsterOnMap(2, default);
        Ui.CreateMonsterOnMap(2, default);
        Ui.UpdateMonsterOnMap(3, default);
        Hud(View).Get<MapViewHUD>().RemoveNpcIcon(2);
        Assert.Null(Marker("npcIcon_0002"));
        Assert.Equal(["monsterIcon_0002"], Markers("monsterIcon"));

        Ui.CreatePartyMemberOnMap(501, default);
        Ui.CreatePartyMemberOnMap(502, default);
        game.TravelTo(1);
        Assert.Equal(("Meadow of Mornings", "MapImage_Region_01"), (TextOf("PanelMinimap/Image/Text"), Hud($"{View}/Offset/Image").Get<Image>().Sprite.Name));
        Assert.Equal(["portalIcon_0002"], Markers("portalIcon"));
        Assert.Null(Marker("npcIcon_0001"));
        Assert.Single(Hud(View).Children, child => child.Name.StartsWith("PlayerIcon", StringComparison.Ordinal));

        // Only 501 is in the party now, and the call takes away the markers of the party's
        // members. That 502 is left shows that it came through the change of scene.
        Hero.MyParty = new(1) { PartyMemberList = { new(new() { id = 501 }) } };
        Ui.AllRemovePartyMemberOnMap();
        Assert.Equal(["partyMemberIcon_0502"], Markers("partyMemberIcon"));

        var herd = Config.ContinentList.Find(1).MonstersOnMap.First();
        game.StepTo(new(herd.XPosition, 0, herd.ZPosition));
        game.Until(() => InGameController.Inst.MonsterManager.Count > 0);
        Assert.Equal(InGameController.Inst.MonsterManager.Keys.Select(id => $"monsterIcon_{id:0000}").Order(), Markers("monsterIcon"));
        game.TravelTo(0);
        Assert.Empty(Markers("monsterIcon"));
    }

    [Fact]
    public void Following_the_hero_and_the_monsters_costs_no_memory()
    {
        using var app = new App();
        app.AddBuiltBundle("gui_map");
        var ui = app.AddPlayScreen();
        var map = Hud(View).Get<MapViewHUD>();
        ui.CreateMonsterOnMap(1, default);
        // Initialize clears the monsters' markers, so monster 1 has to be added again before the
        // measuring.
        map.Initialize("Town");
        Assert.Empty(Markers("monsterIcon"));
        map.AddMonsterIcon(1, default);

        // The least of three rounds counts, since the first may allocate for things that are set
        // up only once. A cost in each frame would show in all three.
        Assert.Equal(0, Enumerable.Range(0, 3).Min(round =>
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int step = 0; step < 20; step++)
            {
                // Whole-number division holds each place for two frames, so both a moving and a
                // resting hero are measured.
                map.UpdatePlayerIcon(new(step / 2, 0, round), step / 2);
                map.UpdateMonsterIcon(1, new(step / 2));
                app.Frame(1 / 60f);
            }
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }));
    }

    [Fact]
    public void The_switch_hides_other_heroes_and_is_remembered()
    {
        using var game = new PlayedGame();
        game.Until(() => InGameController.Inst.HeroManager.Count > 1);
        var skin = InGameController.Inst.HeroManager.Values.First(hero => hero != Player).Find("Skin");
        // The first press hides, the second shows again; the preference holds 1 while the others
        // are hidden.
        foreach (bool isShown in (bool[])[false, true])
        {
            Press("PanelMinimap/Image/LoadingUserToggle");
            Assert.Equal((isShown, isShown ? 0 : 1), (skin.Active, game.App.Preferences.GetInt(PreferenceKeys.NotLoadingUserId)));
        }
    }

    [Fact]
    public void Every_place_has_a_name()
    {
        using var game = new PlayedGame();
        // The pattern asks for at least one character and no underscore, so a bare text key such
        // as A28_TXT_003 doesn't pass for a name.
        Assert.All(Enum.GetValues<PlayerLocation>().Except([PlayerLocation.Dungeon, PlayerLocation.SkyDungeon]),
            place => Assert.Matches("^[^_]+$", GameUI.NameOf(place)));
        // The floor is counted from 0 and shown from 1, so 4 is named as 5.
        Hero.AbyssTowerFloor = 4;
        Assert.Equal(Say("A28_TXT_003", 5), GameUI.NameOf(PlayerLocation.AbyssTower));
        Assert.Equal(("Guild Dungeon", "Eldermoor"), (GameUI.NameOf(PlayerLocation.GuildDungeon), GameUI.NameOf(PlayerLocation.PartyDungeon)));
    }
}
