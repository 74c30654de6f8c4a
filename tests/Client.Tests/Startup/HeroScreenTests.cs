using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

/// <summary>The screens where heroes are chosen and made.</summary>
public sealed class HeroScreenTests : IDisposable
{
    readonly Realm realm = new(StartedGame.RealmOptions with { BundleFolder = BuiltContent.Bundles });
    readonly StartedGame game;

    public HeroScreenTests()
    {
        ForeignRealm.Settle(realm);
        game = new(realm);
        game.ComeToLobby();
    }

    public void Dispose()
    {
        game.Dispose();
        realm.Dispose();
    }

    static SceneObject Part(string path) => SceneObject.Named($"Canvas/{path}");

    static string[] Shown(string parent) => [.. Part(parent).Children.Where(child => child.Active).Select(child => child.Name)];

    [Fact]
    public void Who_was_signed_out_by_another_login_reads_so_also_when_the_link_ends()
    {
        game.EnterServer();
        realm.Players.Single().Send(new SEBUserLoginDuplicatedEventBody());
        game.Until(() => game.Question != null);
        game.Cable.Pull();
        game.Frame(15 * StartedGame.FramesPerSecond);
        Assert.Equal((GameState.Disconnected, Running.Config.Dic["A02_TXT_141"]), (PeerEngine.Instance.State, game.Question));
    }

    [Fact]
    public void Another_account_was_last_on_servers_of_its_own()
    {
        var group = game.Controller.GameServerGroupList[0];
        group.LastVirtualGameServerId = GameServers.ForVeterans;
        game.Press("MainLobby/Login/Button");
        game.Press("Login/Group/ButtonGoogle");
        game.Press();
        game.Until(() => game.Asked.Count(name => name == "Login") == 2);
        game.Frame(3);
        Assert.Equal(-1, group.LastVirtualGameServerId);
    }

    [Fact]
    public void More_than_three_heroes_take_turns()
    {
        game.EnterServer();
        var heroes = Running.Config.CharacterList;
        for (int i = 1; i <= 4; i++)
            heroes.Add(new() { CharacterAccountId = i, CharacterId = 1 + i % 3, FaceId = 1, Name = $"Hero{i}", Level = i, EquippedHeroGearList = [] });
        Running.Config.SelectedPlayCharacter = heroes[3];
        game.View.CharacterSelect_Open();
        Assert.Equal("2/2", Part("CharacterSelect/Page/Text").Get<Text>().Content);
        Assert.Equal(["PrevButton", "Text"], Shown("CharacterSelect/Page"));
        Assert.Equal(["Character1"], Shown("CharacterSelect/RightPanel/Character"));
        Assert.Empty(Shown("CharacterSelect/RightPanel/Slot"));
        Assert.Equal("Hero4", Part("CharacterSelect/RightPanel/Character/Character1/frame/NickName").Get<Text>().Content);

        game.Press("CharacterSelect/Page/PrevButton");
        Assert.Equal(3, Shown("CharacterSelect/RightPanel/Character").Length);
        Assert.Same(heroes[0], Running.Config.SelectedPlayCharacter);
        game.Press("CharacterSelect/RightPanel/Character/Character3/frame");
        Assert.Same(heroes[2], Running.Config.SelectedPlayCharacter);
        Assert.Equal([false, false, true], SceneObject.All<SwitchEquipment>().Select(hero => hero.Object.Position.Y < 1));
    }

    [Fact]
    public void The_chosen_class_is_told_of()
    {
        game.EnterServer();
        foreach (int classId in (int[])[3, 2, 1])
        {
            game.Press($"CharacterCreate/LeftPanel/Character/Character{classId}");
            var chosen = Running.Config.DefaultCharacterList.Get(classId);
            Assert.Equal((chosen.Name, chosen.Description), (TextOf("Name"), TextOf("Text")));
        }

        static string TextOf(string line) => Part($"CharacterCreate/RightPanel/Description/{line}").Get<Text>().Content;
    }

    [Fact]
    public void A_name_that_breaks_a_rule_is_not_sent()
    {
        game.EnterServer();
        Running.Config.NameBanWordList = [new(new() { type = 1, word = "Admin" })];
        string rule = Running.Config.GameConfig.NameRegex, anyLength = @"^[\p{L}]+$";
        foreach (var (name, message, regex) in new[] { ("Two words", "A01_TXT_071", rule),
            ("Two\u3000words", "A01_TXT_071", rule), ("xADMINx", "A01_TXT_060", rule), ("M", "A01_TXT_094", rule), ("M4ry", "A01_TXT_060", anyLength) })
        {
            Running.Config.GameConfig.NameRegex = regex;
            game.CreateHero(name);
            Assert.Equal(string.Format(Running.Config.Dic[message], 2, 12), Part("MessageLog/Popup/Text").Get<Text>().Content);
            game.Press("MessageLog/Popup/ButtonConfirm");
        }
        game.Frame(5);
        Assert.DoesNotContain("CreateAccountHero", game.Asked);
    }

    [Theory]
    [InlineData("2999-05-04 03:02:00 +00:00")]
    [InlineData("2999-05-04 03:02:00")]
    [InlineData("2999-05-04T03:02")]
    public void A_hero_made_early_waits_for_his_server(string openTime)
    {
        var server = game.Controller.ServerList[0];
        (server.BeforeHandCreateable, server.OpenTime) = (true, openTime);
        game.Controller.SelectServer(server.VirtualGameServerId);
        game.EnterServer();
        game.CreateHero("Mirabel");
        game.Until(() => Part("BeforeHandCreatablePopup") != null);
        Assert.Equal(Running.Say("A43_TXT_001", "05", "04", "03", "02"),
            Part("BeforeHandCreatablePopup/BeforeHandCreateablePopup/Scroll View/Viewport/Text").Get<Text>().Content);

        game.Press("BeforeHandCreatablePopup/BeforeHandCreateablePopup/Button1");
        Assert.Equal(IntroOperation.MainLobby, game.View.CurrentOperation);
        game.EnterServer();
        Assert.False(Part("CharacterSelect/GameStartButton").Active);
    }

    [Fact]
    public void A_hero_turns_with_the_hand_and_on_when_let_go()
    {
        game.EnterServer();
        game.Frame(150);
        var hero = SceneObject.All<IntroCharacterRotation>().Single(hero => hero.Object.Position.Y < 1).Object;
        var point = Camera.Main.ToScreen(hero.Position + new System.Numerics.Vector3(0, 1, 0));
        var finger = new System.Numerics.Vector2(point.X, point.Y);
        game.App.Input.Add(new(InputKind.PointerDown, finger));
        game.Frame();
        float angle = hero.LocalAngles.Y;
        for (int i = 0; i < 10; i++)
        {
            game.App.Input.Add(new(InputKind.PointerMove, finger += new System.Numerics.Vector2(5, 0)));
            game.Frame();
        }
        float turned = hero.LocalAngles.Y - angle;
        Assert.InRange(turned, -90, -10);
        game.App.Input.Add(new(InputKind.PointerUp, finger));
        game.Frame();
        angle = hero.LocalAngles.Y;
        game.Frame(60);
        Assert.InRange(hero.LocalAngles.Y - angle, turned, -0.01f);
    }
}
