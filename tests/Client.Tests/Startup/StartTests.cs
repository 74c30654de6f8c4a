using System.Text.Json;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

/// <summary>The road from the first frame to a hero in play, as a new player and as one who comes back.</summary>
public sealed class StartTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("start").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    Realm Open(bool fromOutside = false, int languageId = Language.English, string save = "realm.json") => new(StartedGame.RealmOptions with
    {
        Languages = [languageId], PlayersLanguage = () => languageId,
        BundleFolder = BuiltContent.Bundles,
        SaveFile = Path.Combine(folder, save),
        Network = fromOutside ? new TcpNetwork() : new MemoryNetwork(), WebPort = 0,
        SystemSettings = new Dictionary<string, string> { ["clientTimeoutLimit"] = "0" }, // sockets don't keep up with hurried frames
    });

    static void EnterWorld(StartedGame game, int heroId)
    {
        game.Until(() => SceneObject.Any<StartedGame.Place>() is { Entry: not null });
        Assert.Equal(heroId, SceneObject.Any<StartedGame.Place>().Entry.myAccountHero.accountHeroId);
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_player_gets_a_hero_and_finds_him_again(bool fromOutside)
    {
        int heroId;
        using (var realm = Open(fromOutside))
        using (var game = new StartedGame(realm, folder))
        {
            game.ComeToLobby();
            game.EnterServer();
            Assert.Equal(IntroOperation.CharacterCreate, game.View.CurrentOperation);
            game.CreateHero("Mirabel");
            game.Until(() => Running.Config.CharacterList.Count > 0);
            EnterWorld(game, heroId = Running.Config.SelectedPlayCharacter.CharacterAccountId);
        }
        using (var realm = Open(fromOutside))
        using (var game = new StartedGame(realm, folder, delay: 0)) // to see how long the game itself takes
        {
            game.Until(IntroOperation.MainLobby);
            Assert.True(fromOutside || game.App.Time.Now < 1, $"{game.App.Time.Now} s to the lobby");
            game.EnterServer();
            Assert.True(fromOutside || game.App.Time.Now < 5, $"{game.App.Time.Now} s to the heroes");
            Assert.DoesNotContain(game.Asked, name => name is "ClientTextMetaDatas" or "GameMetaDatas" or "CreateGuestUser");
            Assert.DoesNotContain(game.Asked, name => name.StartsWith(realm.Web.BundleAddress, StringComparison.Ordinal));
            var hero = Assert.Single(Running.Config.CharacterList);
            Assert.Equal((heroId, "Mirabel", 5), (hero.CharacterAccountId, hero.Name, hero.EquippedHeroGearList.Count));
            game.Press("CharacterSelect/GameStartButton");
            game.Press("CharacterSelect/GameStartButton");
            EnterWorld(game, heroId);
            Assert.True(fromOutside || game.Asked.Count(name => name == "AccountHeroPacketInfo") == 1);
        }
    }

    /// <summary>Both servers number their texts from 1 on.</summary>
    [Fact]
    public void Who_plays_at_home_and_elsewhere_finds_a_hero_and_the_texts_of_each_place()
    {
        (string Gate, string Save, string Hero)[] places = [(null, "realm.json", "Mirabel"), ("https://far.example/gate", "far.json", "Rowan")];
        foreach (bool isBack in (bool[])[false, true])
        foreach (var (gate, save, name) in places)
        {
            using var realm = Open(save: save);
            realm.Options.SystemSettings = new Dictionary<string, string> { ["clientTextVersion"] = "1" };
            string motto = realm.Data.Texts.Add("MOTTO", 1, (name, name));
            using var game = new StartedGame(realm, ServerFolder.Find(folder, gate));
            if (isBack) game.Until(IntroOperation.MainLobby);
            else game.ComeToLobby();
            game.EnterServer();
            if (!isBack) game.CreateHero(name);
            game.Until(() => Running.Config.CharacterList.Count > 0);
            Assert.Equal((name, name), (Running.Config.CharacterList.Single().Name, Running.Config.Dic[motto]));
            Assert.Equal(!isBack, game.Asked.Contains("CreateGuestUser"));
        }
    }

    /// <param name="files">what lies there from the time before servers were told apart.</param>
    /// <param name="visits">one after another. "!" stands where the data folder itself is the server's.</param>
    [Theory]
    [InlineData("", "home! far near home!")]
    [InlineData("", "far! home near far!")]
    [InlineData("realm.json.previous sign-in", "far home! far")]
    [InlineData("sign-in", "home far! near home")]
    public void A_data_folder_belongs_to_one_server_and_every_other_has_its_own(string files, string visits)
    {
        foreach (string file in files.Split(' ', StringSplitOptions.RemoveEmptyEntries)) File.Create(Path.Combine(folder, file)).Dispose();
        foreach (string visit in visits.Split(' '))
        {
            string server = visit.TrimEnd('!'), gate = server == "home" ? null : $"https://{server}.example/gate";
            Assert.Equal((visit, visit.EndsWith('!')), (visit, ServerFolder.Find(folder, gate) == folder));
        }
    }

    [Theory]
    [InlineData(null)]
    [InlineData("https://far.example/gate")]
    public void Who_serves_his_own_realm_is_at_home_in_it_wherever_he_has_played_first(string first)
    {
        const string gate = "http://127.0.0.1:4520/gate", later = "http://127.0.0.1:4521/gate";
        ServerFolder.Find(folder, first);
        string home = ServerFolder.Find(folder);
        File.Create(Path.Combine(ServerFolder.Find(folder, gate), App.SignInFile)).Dispose();
        ServerFolder.ServeFrom(folder, gate);
        Assert.True(File.Exists(Path.Combine(home, App.SignInFile)));
        Assert.Equal(home, ServerFolder.Find(folder, gate));
        ServerFolder.ServeFrom(folder, later);
        Assert.Equal([home, home], [ServerFolder.Find(folder), ServerFolder.Find(folder, later)]);
        Assert.NotEqual(home, ServerFolder.Find(folder, gate));
    }

    [Theory]
    [InlineData("http://127.0.0.1:4520/gate", false, true)]
    [InlineData("http://127.0.0.1:4520/gate", true, true)]
    [InlineData("https://far.example/gate", false, false)]
    public void A_realm_at_this_machine_still_knows_who_played_there_when_all_shared_a_sign_in(string gate, bool beginsAtHome, bool isKnown)
    {
        File.Create(Path.Combine(folder, ServerFolder.Save)).Dispose();
        File.Create(Path.Combine(folder, App.SignInFile)).Dispose();
        if (beginsAtHome) ServerFolder.Find(folder);
        Assert.Equal(isKnown, File.Exists(Path.Combine(ServerFolder.Find(folder, gate), App.SignInFile)));
    }

    [Theory]
    [InlineData("Google", AccountKind.Google)]
    [InlineData("Facebook", AccountKind.Facebook)]
    public void Players_who_sign_in_with_the_same_provider_have_an_account_each_and_one_of_old_finds_his(string provider, int type)
    {
        using var realm = Open();
        var old = realm.Accounts.Create(type, $"{provider.ToLowerInvariant()}-player");
        using (var before = new App(Path.Combine(folder, "old"))) before.Preferences.Set(PreferenceKeys.ClientText, "1");
        string[] players = ["ann", "old", "ben", "old", "ann"];
        string[] accounts = [.. players.Select(SignIn)];
        Assert.Equal((old.UserId, accounts[1], accounts[0]), (accounts[1], accounts[3], accounts[4]));
        Assert.Equal(3, accounts.Distinct().Count());

        string SignIn(string player)
        {
            using var game = new StartedGame(realm, Path.Combine(folder, player));
            game.ComeToLogin();
            game.Press($"Login/Group/Button{provider}");
            game.Until(() => Running.Config.CurrentUser != null);
            // The next visit is to begin at the sign-in.
            game.App.ProtectedStore.Delete(PreferenceKeys.UserCredentialId);
            game.App.Preferences.Delete(PreferenceKeys.FirstLogin);
            return Running.Config.CurrentUser.userId;
        }
    }

    [Fact]
    public void A_server_with_one_language_decides_for_itself_and_the_player_for_all_others()
    {
        using (var korean = Open(languageId: Language.Korean))
        using (var game = new StartedGame(korean, folder)) game.SkipStory();

        using var realm = new Realm(StartedGame.RealmOptions with { Languages = [Language.English, Language.Korean] });
        foreach (string server in (string[])["second", "third", ""]) // the first one has learned another language meanwhile
        {
            using var game = new StartedGame(realm, Path.Combine(folder, server), deviceFolder: folder);
            if (server == "second")
            {
                game.Until(IntroOperation.Languages);
                game.Controller.ChooseLanguage(EnServerLanguage.English);
            }
            game.SkipStory();
            Assert.Equal((server, "en", "OK"), (server, Running.Config.Language, Running.Config.Dic["A03_BTN_011"]));
        }
    }

    [Theory]
    [InlineData(Language.English, "Veterans")]
    [InlineData(Language.Korean, "베테랑")]
    public void A_guest_who_changes_to_an_older_account_sees_its_last_server(int languageId, string server)
    {
        using var realm = Open(languageId: languageId);
        using var game = new StartedGame(realm, folder);
        game.ComeToLobby();
        var older = realm.Accounts.Create(AccountKind.Google, $"google-{game.App.ProtectedStore.Get(PreferenceKeys.DesktopPlayer)}");
        older.Heroes.Add(new() { Self = new() { name = "Rowan" }, ServerId = GameServers.ForVeterans });
        Assert.Equal(Running.Config.Dic["A01_NAME_001"], ServerLine());
        game.Press("MainLobby/Login/Button");
        game.Press("Login/Group/ButtonGoogle");
        game.Press();
        game.Until(() => Running.Config.CurrentUser.userId == older.UserId);
        Assert.Equal(server, ServerLine());

        static string ServerLine() => SceneObject.Named("Canvas/MainLobby/Server/Title/Text").Get<Text>().Content;
    }

    [Fact]
    public void An_impatient_player_gets_one_account()
    {
        using var realm = Open();
        using var game = new StartedGame(realm, folder);
        game.Slow.Add("Login");
        game.SignIn();
        Assert.False(game.App.Ui.TakesInput);
        game.Until(() => game.Asked.Contains("Login"));
        game.Press("Login/Group/ButtonGuest");
        game.AnswerLate();
        game.Until(IntroOperation.MainLobby);
        Assert.Single(game.Asked, "CreateGuestUser");
    }

    [Fact]
    public void A_slow_download_shows_its_bar_until_it_has_ended()
    {
        using var realm = Open();
        using var game = new StartedGame(realm, folder);
        game.Slow.UnionWith(["ClientTextMetaDatas", "GameMetaDatas"]);
        AssertWaits("ClientTextMetaDatas", "Logo");
        game.ComeToLobby();
        game.StartGame();
        AssertWaits("GameMetaDatas", "MainLobby");
        Assert.False(SceneObject.Named("Canvas/MainLobby/ProgressBar").Active);

        void AssertWaits(string command, string panel)
        {
            game.Until(() => game.Asked.Contains(command));
            game.Frame(10);
            var bar = SceneObject.Named($"Canvas/{panel}/ProgressBar");
            Assert.True(bar.IsActiveInTree, panel);
            Assert.DoesNotContain("100", bar.Get<ProgressBar>().Text.Content);
            game.AnswerLate();
        }
    }

    [Fact]
    public void Banners_that_come_late_still_count_and_their_failure_is_only_logged()
    {
        using var realm = Open();
        using var game = new StartedGame(realm, folder);
        game.Slow.UnionWith(["Banners", "StoreBanners"]);
        game.Answers["StoreBanners"] = null;
        game.Answers["Banners"] = JsonSerializer.Serialize(new
        {
            result = 0,
            banners = new[]
            {
                Banner("third", 2, "2001-01-01"), Banner("later", 1, "2999-01-01"), Banner("second", 1, "soon"), Banner("first", 1, "2001-01-01"),
            },
        });
        game.ComeToLobby();
        game.EnterServer();
        game.CreateHero("Mirabel");
        game.Until(() => SceneObject.Any<StartedGame.Place>() is { Entry: not null });
        game.AnswerLate();
        Assert.Equal(["first", "second", "third"], Running.Config.BannersList.Select(banner => banner.BannerId));
        Assert.Single(game.Errors, error => error.Contains("StoreBanners"));
        Assert.Null(game.Question);

        static object Banner(string bannerId, int sortNo, string startTime) =>
            new { bannerId, startTime, endTime = "", sortNo, maxRepetitionCount = 1, dailyRepetitionCount = 1, imageUrl = "" };
    }

    [Fact]
    public void A_picture_stays_in_its_folder_and_is_fetched_once_a_version()
    {
        using var realm = Open();
        using var game = new StartedGame(realm, folder);
        int downloads = 0;
        game.App.Web.Serve("http://pictures/", call =>
        {
            downloads++;
            call.Answer(Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8DwHwAFBQIAX8jx0gAAAABJRU5ErkJggg=="), 200);
        });
        game.ComeToLobby();
        foreach (var (version, expected) in ((int, int)[])[(5, 1), (5, 1), (4, 2)])
        {
            game.Answers["ImageResources"] = JsonSerializer.Serialize(new
            {
                result = 0,
                imageResources = new[] { new { languageId = Language.English, imageId = 7, imageUrl = @"http://pictures/..\..\sale.png", version } },
            });
            game.EnterServer();
            game.View.CharacterSelect_Close();
            Assert.Equal(expected, downloads);
        }
        Assert.Equal([Path.Combine(folder, "images", "en", "sale.png")], Directory.GetFiles(folder, "*.png", SearchOption.AllDirectories));
    }

    [Fact]
    public void A_player_back_from_play_changes_heroes_and_looks_for_another_server()
    {
        using var realm = Open();
        using var game = new StartedGame(realm, folder);
        game.ComeToLobby();
        game.EnterServer();
        game.CreateHero("Mirabel");
        game.Until(() => SceneObject.Any<StartedGame.Place>() is { Entry: not null });

        Running.Config.isTransform_CharacterSelect = true;
        game.App.Scenes.Load(0);
        game.Until(IntroOperation.CharacterSelect);
        Assert.Null(SceneObject.Any<LobbyPanel>());

        game.Press("CharacterSelect/RightPanel/Slot/Empty2");
        game.CreateHero("mirabel");
        game.Until(IntroOperation.MessageLog);
        Assert.Contains(Running.Config.Dic["A01_TXT_032"], SceneObject.Named("Canvas/MessageLog/Popup/Text").Get<Text>().Content);
        game.Errors.Clear();
        game.Press("MessageLog/Popup/ButtonConfirm");
        game.Press("CharacterCreate/BackButton");
        Assert.Equal(IntroOperation.CharacterSelect, game.View.CurrentOperation);

        game.Press("CharacterSelect/RightPanel/Character/Character1/DeleteButton");
        game.Write("CharacterSelect/DeletePanel/Popup/InputField", "delete");
        game.Press("CharacterSelect/DeletePanel/Popup/ButtonConfirm");
        Assert.Equal(IntroOperation.MessageLog, game.View.CurrentOperation);
        game.Press("MessageLog/Popup/ButtonConfirm");
        game.Write("CharacterSelect/DeletePanel/Popup/InputField", "DELETE");
        game.Press("CharacterSelect/DeletePanel/Popup/ButtonConfirm");
        game.Until(IntroOperation.CharacterCreate);
        Assert.Empty(Running.Config.CharacterList);

        game.Press("CharacterCreate/BackButton");
        Assert.Equal(IntroOperation.MainLobby, game.View.CurrentOperation);
        game.Press("MainLobby/Server/Button");
        game.Until(IntroOperation.Server);
        game.Frame(180);
        Assert.Empty(game.Errors);
        Assert.Null(game.Question);
    }
}
