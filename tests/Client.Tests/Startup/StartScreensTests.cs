using System.Text.Json;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

/// <summary>What the panels of the start scene show, and what a player does there.</summary>
public sealed class StartScreensTests : IDisposable
{
    readonly Realm realm = new(StartedGame.RealmOptions with { BundleFolder = BuiltContent.Bundles });
    readonly StartedGame game;

    public StartScreensTests() => game = new(realm);

    public void Dispose()
    {
        game.Dispose();
        realm.Dispose();
    }

    static SceneObject Panel(string path) => SceneObject.Named($"Canvas/{path}");
    static bool IsShown(string path) => Panel(path) is var panel && panel != null && panel.IsActiveInTree;
    static void Switch(string path, bool isOn) => Panel(path).Get<Toggle>().IsOn = isOn;

    void GoBack()
    {
        game.App.Input.Add(new(InputKind.Back));
        game.Frame(2);
    }

    [Fact]
    public void The_address_of_the_terms_is_shown_for_whoever_has_no_browser()
    {
        const string address = "https://example.org/terms";
        string opened = null;
        game.App.AddressOpened += url => opened = url;
        game.SkipStory();
        Running.Config.SystemSettingList["termsOfServiceUrl"] = address;
        game.Press("Agreement/Background/Panel/Agreement1/Button");
        Assert.Equal(address, opened);
        Assert.Contains(address, game.Question);
        Assert.Equal("OK", game.Caption());
    }

    [Theory]
    [InlineData("", false, 470)]
    [InlineData("DE", true, 570)]
    public void Only_the_first_two_boxes_are_a_condition(string country, bool asksForAge, float height)
    {
        game.Answers["IpInfo"] = $$"""{"result":0,"ipAddress":"1.2.3.4","countryCode":"{{country}}"}""";
        game.SkipStory();
        Assert.Equal((asksForAge, height), (IsShown("Agreement/Background/Panel/Agreement3"), Panel("Agreement/Background").Rectangle.Height));

        const string box = "Agreement/Background/Panel/Agreement{0}/Toggle", button = "Agreement/Background/Button";
        Switch(string.Format(box, 1), true);
        Assert.False(IsShown(button));
        Switch(string.Format(box, 2), true);
        Assert.True(IsShown(button));
        Switch(string.Format(box, 1), false);
        Assert.False(IsShown(button));
        Switch(string.Format(box, 1), true);
        Switch(string.Format(box, 3), asksForAge);
        game.Press(button);
        game.Until(IntroOperation.Login);
        Assert.Equal(asksForAge, game.App.Preferences.Has(PreferenceKeys.AgeSetting));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_the_story_music_swells_through_the_downloads_unless_it_is_off(bool isOn)
    {
        game.App.Preferences.Switch(PreferenceKeys.BackgroundSoundId, isOn);
        game.App.Web.Delay = 0; // so that he is in the lobby before it has swollen
        game.ComeToLobby();
        var music = game.View.Find<SoundSource>("Music");
        Assert.InRange(music.Volume, 0.1f, 0.9f);
        game.Until(() => music.Volume == 1, seconds: 10);
        Assert.Equal(isOn, music.IsPlaying);
    }

    static object Group(int id, int region, string name, int order = 0, bool isSecret = false) => new
    {
        groupId = id, name, regionId = region, serviceCode = 6, recommendServerAuto = false, recommendServerConditionType = order,
        isAccessRestriction = isSecret, accessAllowed = false,
    };

    static object Server(int id, int place, string name, int state = 1, int players = 0, bool isInRepair = false, bool isFierce = false) => new
    {
        virtualGameServerId = id, gameServerId = id, groupId = id / 10, name, displayNo = place, apiUrl = "http://nowhere/",
        proxyGameServerIp = "127.0.0.1", proxyGameServerPort = 1, stateCode = state, currentUserCount = players, recommendable = players > 0,
        isMaintenance = isInRepair, pkEnabled = isFierce, heroCreateEnabled = !isFierce, recommendDisplayNo = place, timeZone = "+09:00",
        beforehandCreateable = false, isWorldcup = false, openTime = $"{FrameClock.Start.AddDays(-place * 6):yyyy-MM-dd HH:mm:ss}",
    };

    /// <summary>Two regions, one of them with a group for the invited, and more of them than the row has room for.</summary>
    static readonly string Servers = JsonSerializer.Serialize(new
    {
        result = 0,
        gameServerRegions = Enumerable.Range(1, 9).Select(id => new { regionId = id, name = id switch { 1 => "East", 2 => "West", _ => $"Isle {id}" } }),
        gameServerGroups = new[] { Group(1, 1, "Dawn"), Group(2, 2, "Dusk", order: 1), Group(3, 2, "Secret", isSecret: true) },
        gameServers = new[]
        {
            Server(11, 1, "Lark"), Server(21, 3, "Owl", state: 4, players: 9), Server(22, 2, "Bat", players: 5, isFierce: true),
            Server(23, 1, "Moth", isInRepair: true),
        },
    });

    static string[] Names(string list) =>
        [.. Panel($"Server/Background/{list}").Children.Where(entry => entry.Active).Select(entry => entry.Need<Text>("ServerName").Content)];

    [Fact]
    public void A_new_player_chooses_region_and_server()
    {
        game.Answers["GameServers"] = Servers;
        game.ComeToLobby();
        game.Press("MainLobby/GameStart");
        game.Until(IntroOperation.Server);
        Assert.True(IsShown("Server/Background/TextBackground"));
        Assert.False(IsShown("Server/Background/ServerList"));

        var (row, last) = (Panel("Server/Background/ServerRegionList/Content"), Panel("Server/Background/ServerRegionList/Content/RegionGroup:9"));
        row.Get<LayoutScroll>().Reveal(last.Rectangle);
        game.Frame();
        Assert.True(row.Rectangle.IsAt(last.Rectangle.ScreenPoint));

        Switch("Server/Background/ServerRegionList/Content/RegionGroup:2", true);
        Assert.Null(Panel("Server/Background/ServerGroupList/ViewPort/Content/ServerGroup:3"));
        Assert.Equal(["Bat", "Owl"], Names("RecomendServer/Content"));
        Assert.Equal(["Moth", "Bat", "Owl"], Names("ServerList/Content"));
        var marks = Panel("Server/Background/ServerList/Content/ServerItem:22");
        Assert.Equal((true, true, false), (marks.Need("tagPK").Active, marks.Need("IcoLock").Active, marks.Need("tagLogin").Active));
        Assert.Equal([false, true, true], from id in (int[])[21, 22, 23] select Panel($"Server/Background/ServerList/Content/ServerItem:{id}/NewTag").Active);
        Assert.Equal([false, true, false], from id in (int[])[21, 22, 23]
            select Panel($"Server/Background/ServerList/Content/ServerItem:{id}/Button").Get<Button>().IsInteractable);

        game.Press("Server/Background/ServerList/Content/ServerItem:22/Button");
        Assert.Equal((IntroOperation.MainLobby, "Bat"), (game.View.CurrentOperation, Panel("MainLobby/Server/Title/Text").Get<Text>().Content));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Options_are_kept_and_the_back_key_leaves_one_panel_after_the_other()
    {
        game.ComeToLobby();
        var (preferences, music) = (game.App.Preferences, game.View.Find<SoundSource>("Music"));
        game.Press("MainLobby/Config/Button");
        Assert.True(music.IsPlaying);
        Switch("Config/PopupBackground/ImageSound/Items/SoundItem0", false);
        Switch("Config/PopupBackground/ImageGraphic/Items/GraphicItem0", true);
        Assert.Equal((0, 0, false), (preferences.GetInt(PreferenceKeys.BackgroundSoundId), preferences.GetInt(PreferenceKeys.QualityLevelId), music.IsPlaying));
        Switch("Config/PopupBackground/ImageSound/Items/SoundItem0", true);
        Assert.Equal((3.5f, true), (music.Time, music.IsPlaying));

        GoBack();
        Assert.Equal(IntroOperation.MainLobby, game.View.CurrentOperation);
        game.Press("MainLobby/Login/Button");
        GoBack();
        Assert.Equal(IntroOperation.MainLobby, game.View.CurrentOperation);
        GoBack();
        Assert.Equal(Running.Config.Dic["A99_TXT_001"], game.Question);
        GoBack();
        Assert.Equal((null, false), (game.Question, game.App.WantsToQuit));
    }

    [Fact]
    public void Whoever_signed_out_in_play_sees_the_lobby_and_nothing_before_it()
    {
        game.ComeToLobby();
        Running.Config.isTransform_Logout = true;
        game.View.StartLoadScene();
        game.Until(() => game.View.CurrentOperation == IntroOperation.Logo);
        game.Until(IntroOperation.MainLobby);
        game.Frame();
        Assert.Equal((false, true), (IsShown("Logo"), IsShown("MainLobby")));
        Assert.Equal(1, game.Asked.Count(name => name == "GameAssetBundles"));
    }
}
