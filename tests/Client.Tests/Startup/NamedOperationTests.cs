using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

/// <summary>What no step of the start calls, but other templates, clips and the device can.</summary>
public sealed class NamedOperationTests : IDisposable
{
    readonly Realm realm = new(StartedGame.RealmOptions with { BundleFolder = BuiltContent.Bundles });
    readonly StartedGame game;

    public NamedOperationTests() => game = new(realm);

    public void Dispose()
    {
        game.Dispose();
        realm.Dispose();
    }

    [Fact]
    public void The_story_is_told_again_from_its_beginning()
    {
        game.Until(() => SceneObject.Any<CutSceneController>() != null);
        var scenes = SceneObject.Named("MovieCanvas").Children;
        game.Until(() => scenes[1].Active);
        SceneObject.Any<CutSceneController>().StartMovie();
        game.Frame();
        Assert.Equal([true, false], scenes.Take(2).Select(scene => scene.Active));
        game.SkipStory();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_start_runs_again_and_enters_the_server_that_the_auth_server_names()
    {
        game.ComeToLobby();
        game.View.Quit();
        game.Until(() => game.Asked.Count(name => name == "Login") == 2);
        game.Frame(3);
        Assert.Equal(IntroOperation.MainLobby, game.View.CurrentOperation);
        game.Controller.GetGameServerInfo();
        game.Until(IntroOperation.CharacterCreate);

        game.View.Run(game.Controller.StartLoadEquipments());
        game.Until(() => Running.Config.GearList.All(gear => gear.CharacterId == 0 || gear.GearObject != null), seconds: 60);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Who_signed_in_by_the_publisher_and_linked_anew_can_still_make_a_hero_or_leave()
    {
        game.ComeToLogin();
        game.View.CloseLoginPanel();
        Assert.False(SceneObject.Named("Canvas/Login").Active);
        game.View.LoginRirarovev();
        game.Until(IntroOperation.MainLobby);
        Assert.Equal(AccountKind.Publisher, Running.Config.CurrentUser.userType);
        game.EnterServer();
        game.Controller.GameServerLogin(isReConnect: true);
        game.Frame(60);
        game.View.ExitGame();
        game.Until(() => game.App.WantsToQuit);
        game.CreateHero("Mirabel");
        game.Until(() => GameUI.Inst != null && SceneObject.Any<StartedGame.Place>() is { Entry: not null });
    }

    [Fact]
    public void Records_and_requests_that_only_others_use_do_their_work()
    {
        game.ComeToLobby();
        MountLevel[] levels = [.. from level in (int[])[1, 2] select new MountLevel(new() { level = level }, 7, 0, 0, 0)];
        var mount = new Mount(7, "A01_BTN_016", level: 0, failPoint: 0) { MountLevelList = [.. levels], Level = 2 };
        Assert.Equal(($"{mount.OrgName} +2", levels[1], null), (mount.Name, mount.MountLevel, mount.NextMountLevel));
        mount.Level = -1;
        Assert.Equal((mount.OrgName, levels[0], levels[1]), (mount.Name, mount.MountLevel, mount.NextMountLevel));
        Assert.Equal(new DateTime(2026, 3, 1, 9, 30, 0), new Character { TaskOpenTimeString = "2026-03-01 09:30:00" }.TaskOpenTime);
        Assert.Equal([1, 101, 102], Enumerable.Range(0, 300).Where(UserType.IsDefined));

        string replied = null;
        game.App.Web.Serve("memory:/form", call => call.Answer([.. call.Body.Concat("!"u8.ToArray())]));
        Util.Single<WebService>().Send("memory:/form", new Dictionary<string, string> { ["a"] = "b c" }, 5, text => replied = text, (_, _) => { });
        game.Until(() => replied != null);
        Assert.Equal("a=b+c!", replied);

        PKOmbrik.instance.Init();
        Assert.True(PKOmbrik.instance.isNativeBuild);
    }

    [Fact]
    public void The_publishers_account_is_asked_for_when_a_link_needs_it()
    {
        game.ComeToLobby();
        var device = ListeningSdk.Join(game.App);
        game.Controller.Linking();
        game.Frame(5);
        Assert.Equal(["Linking"], device.Commands);
        device.Results["Linking"] = LinkingNACommand.SignInAnew;
        game.Controller.Linking();
        game.Until(() => Running.Config.CurrentUser.userType == AccountKind.Publisher);
        device.Results["Linking"] = 1;
        game.Controller.Linking();
        game.Until(() => game.Question != null);
        Assert.Equal(Intro.Retry, game.Caption());
    }
}
