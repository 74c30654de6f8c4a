using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

/// <summary>Whatever fails on the road into the game ends in a dialog that says what the player can do.</summary>
public sealed class StartFailureTests : IDisposable
{
    readonly Realm realm = new(StartedGame.RealmOptions);
    readonly string folder = Directory.CreateTempSubdirectory("failures").FullName;
    readonly StartedGame game;
    string openedPage;

    public StartFailureTests()
    {
        game = new(realm, folder);
        game.App.AddressOpened += address => openedPage = address;
    }

    public void Dispose()
    {
        game.Dispose();
        realm.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <param name="question">a text's key, or what is said before there are texts.</param>
    void AssertAsked(string question, string button)
    {
        game.Until(() => game.Question != null, seconds: 300);
        Assert.Equal((TextOf(question), TextOf(button)), (game.Question, game.Caption()));
        game.Press();
    }

    static string TextOf(string key) => Running.Config.Dic.GetValueOrDefault(key, key);

    [Theory]
    [InlineData("ZarudIvodVersion", null, "ZarudIvodVersionGateServerCommand Error", "Close")]
    [InlineData("SystemSettings", """{"result":1}""", "SystemSettingsASResponse Error", "Close")]
    [InlineData("ClientTextMetaDatas", null, "ClientTextsASCommand Error", "Close")]
    [InlineData("IpCheck", """{"result":0,"enabled":false}""", "A01_TXT_090", "A01_BTN_019")]
    [InlineData("GameServers", """{"result":1}""", "GameServersASResponse Error", "A01_BTN_016")]
    public void Without_an_answer_at_the_start_the_player_can_only_leave(string command, string reply, string question, string button)
    {
        game.Answers[command] = reply;
        AssertAsked(question, button);
        Assert.True(game.App.WantsToQuit);
    }

    [Theory]
    [InlineData("ZarudIvodVersion", """{"result":101,"downloadUrl":"http://new"}""",
        "Please update the Game Version and try again.\nClick the 'OK' button to go to the update page.", "OK", "http://new")]
    [InlineData("SystemSettings", """{"result":0,"systemSettings":[{"name":"clientVersion","value":"0"},{"name":"updateUrl","value":"http://shop"}]}""",
        "A01_TXT_041", "A01_BTN_017", "http://shop")]
    [InlineData("SystemSettings", """{"result":0,"systemSettings":[{"name":"isMaintenance","value":"Y"}]}""", "A01_TXT_040", "A01_BTN_033", "http://news")]
    public void An_old_version_and_maintenance_lead_to_a_page(string command, string reply, string question, string button, string page)
    {
        game.Answers["SupportedLanguages"] =
            """{"result":0,"supportedLanguages":[{"languageId":11,"maintenanceInfoUrl":"http://news"}],"defaultLanguageId":11}""";
        game.Answers[command] = reply;
        AssertAsked(question, button);
        Assert.Equal(page, openedPage);
    }

    [Theory]
    [InlineData("GameAssetBundles", null, "no answer")]
    [InlineData("GameAssetBundles", """{"result":0,"gameAssetBundles":[{"isCommon":true,"fileName":"ghosts","android_ver":1}]}""",
        "The servers can't be reached.\nPlease check your network.\n404 Not Found")]
    [InlineData("FreeCharges", null, "no answer")]
    [InlineData("ImageResources", """{"result":0,"imageResources":[{"languageId":11,"imageId":1,"imageUrl":"memory:/a.png","version":1}]}""",
        "'memory:/a.png' is no web address")]
    [InlineData("GameLogin", null, "no answer")]
    [InlineData("GameMetaDatas", """{"result":1,"errMsg":"the world is gone"}""", "the world is gone")]
    public void What_breaks_later_can_be_tried_again(string command, string reply, string reason)
    {
        game.Answers[command] = reply;
        game.App.Web.Delay = 0; // a missing bundle is asked for a thousand times
        if (command == "GameAssetBundles") game.SignIn();
        else
        {
            game.ComeToLobby();
            game.StartGame();
        }
        var before = game.View;
        AssertAsked(reason, Intro.Retry);
        game.Answers.Clear();
        game.Until(() => game.View != before);
        game.Until(IntroOperation.MainLobby);
    }

    [Theory]
    [InlineData("""{"result":102}""", "A01_TXT_056")]
    [InlineData("""{"result":0,"isMaintenance":true}""", "A01_TXT_043")]
    public void A_server_that_lets_nobody_in_leaves_the_player_in_the_lobby(string reply, string question)
    {
        game.ComeToLobby();
        game.Answers["GameLogin"] = reply;
        game.StartGame();
        AssertAsked(question, "A01_BTN_016");
        Assert.Equal((IntroOperation.MainLobby, true), (game.View.CurrentOperation, game.App.Ui.TakesInput));
        game.Answers.Clear();
        game.EnterServer();
    }

    [Theory]
    [InlineData("ko_KR.UTF-8", "확인")]
    [InlineData("zh_TW:en", "確認")]
    [InlineData("zh_CN.UTF-8", "OK")]
    [InlineData("C.UTF-8", "OK")]
    public void Before_there_are_texts_the_game_speaks_the_language_of_the_device(string locale, string button)
    {
        game.Device.Locale = locale;
        game.Answers["ZarudIvodVersion"] = """{"result":101,"downloadUrl":"http://new"}""";
        game.Until(() => game.Question != null);
        Assert.Equal(button, game.Caption());
    }

    [Theory]
    [InlineData("Google", OutsideAnswer.Refuse)]
    [InlineData("Google", OutsideAnswer.Accept)]
    [InlineData("Facebook", OutsideAnswer.Accept)]
    public void An_account_that_its_provider_or_the_server_refuses_is_not_signed_in(string provider, OutsideAnswer answer)
    {
        game.Device.Accounts = answer;
        game.Answers[$"Create{provider}User"] = """{"result":1}""";
        game.ComeToLogin();
        game.Press($"Login/Group/Button{provider}");
        AssertAsked("A01_TXT_091", Intro.Retry);
        Assert.DoesNotContain("Login", game.Asked);
    }

    [Fact]
    public void Who_is_refused_for_the_moment_is_signed_in_as_before_when_he_tries_again()
    {
        game.ComeToLobby();
        string known = Running.Config.CurrentUser.userId;
        game.Answers["Login"] = """{"result":1,"errMsg":"The server is busy."}""";
        game.View.StartLoadScene();
        AssertAsked("LoginASResponse Error : The server is busy.", Intro.Retry);
        AssertAsked("LoginASResponse Error : The server is busy.", Intro.Retry);
        game.Answers.Clear();
        game.Until(IntroOperation.MainLobby);
        Assert.Equal(known, Running.Config.CurrentUser.userId);
    }

    void StartAnew()
    {
        var before = game.View;
        before.StartLoadScene();
        game.Until(() => game.View != before);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(101)]
    public void A_guest_whom_the_server_refuses_can_become_another_and_finds_the_old_ones_again(int result)
    {
        game.ComeToLobby();
        List<string> guests = [Running.Config.CurrentUser.userId];
        while (guests.Count < 3)
        {
            game.Answers["Login"] = $$"""{"result":{{result}},"errMsg":"unknown account"}""";
            StartAnew();
            for (int refused = 1; refused <= guests.Count; refused++)
            {
                game.Until(() => game.Question != null);
                game.Press(button: 2);
                Assert.Equal((IntroOperation.Login, guests[^1]), (game.View.CurrentOperation, game.App.ProtectedStore.Get(PreferenceKeys.UserCredentialId)));
                if (refused == guests.Count) game.Answers.Clear();
                game.Press("Login/Group/ButtonGuest");
            }
            game.Until(IntroOperation.MainLobby);
            Assert.DoesNotContain(Running.Config.CurrentUser.userId, guests);
            guests.Add(Running.Config.CurrentUser.userId);
        }
        StartAnew();
        foreach (string guest in guests)
        {
            game.Until(IntroOperation.MainLobby);
            game.Press("MainLobby/Login/Button");
            game.Until(IntroOperation.Login);
            game.Press("Login/Group/ButtonGuest");
            game.Until(() => Running.Config.CurrentUser.userId == guest);
        }
    }

    [Fact]
    public void A_sign_in_without_news_leaves_the_credential_and_of_two_entries_the_later_counts()
    {
        game.ComeToLobby();
        string known = Running.Config.CurrentUser.userId;
        game.Answers["Login"] = $$"""
            {"result":0,"userType":1,"accessToken":"","userId":"","userSecret":"","lastVirtualGameServerId":0,"serviceRelocated":false,"userGameServers":[],
             "userGameServerLasts":[{"groupId":{{GameServers.Group}},"virtualGameServerId":21},{"groupId":{{GameServers.Group}},"virtualGameServerId":22}]}
            """;
        StartAnew();
        game.Until(IntroOperation.MainLobby);
        Assert.Equal((known, 22), (game.App.ProtectedStore.Get(PreferenceKeys.UserCredentialId), game.Controller.GameServerGroupList[0].LastVirtualGameServerId));
    }

    [Fact]
    public void A_link_that_does_not_come_about_offers_a_new_start()
    {
        game.ComeToLobby();
        game.Controller.ServerList[0].ProxyServerPort++;
        game.StartGame();
        AssertAsked("A01_TXT_074", "A01_BTN_026");
        game.Until(IntroOperation.MainLobby);
    }
}
