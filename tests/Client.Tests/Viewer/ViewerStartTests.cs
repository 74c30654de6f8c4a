/*
 * Starts the viewer, and in one test the game, over one data folder and realm, and checks what a
 * start asks for, shows and keeps. Preferences and downloads last from start to start only within
 * a test, since xUnit makes a new instance of the class, and so a new StartedViewer, for each one.
 * A new start first ends the run before it, and that fails the test if its error list isn't empty.
 * Tests that provoke errors therefore clear them before they start again or end.
 */
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.PreferenceKeys;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.StartedViewer;

namespace Zererizoz.Client.Tests;

public sealed class ViewerStartTests : IDisposable
{
    readonly StartedViewer viewer = new();

    public void Dispose() => viewer.Dispose();

    static UserCredential SignIn => UserCredential.Load(UserCredentialId, UserCredentialSecret);
    static UserCredential Guest => UserCredential.Load(GuestUserCredentialId, GuestUserCredentialSecret);

    [Fact]
    public void The_first_start_makes_a_guest_and_downloads_and_the_second_does_neither()
    {
        var run = viewer.StartReady();
        Assert.Equal(
            ["ZarudIvodVersion", "SystemSettings", "SupportedLanguages", "ClientTextMetaDatas", "GameServers", "CreateGuestUser", "Login",
                "GameAssetBundles", "GameLogin", "GameMetaDatas"],
            run.Asked.Where(name => !name.Contains('/')));
        Assert.Contains($"다운로드 중 ({Config.VersionList.Count}/{Config.VersionList.Count})", viewer.Logged);
        Assert.NotNull(Guest);
        // The new guest is stored under both pairs of keys. Below, only the sign-in pair is
        // replaced, so a second start that fell back to the guest would be noticed.
        Assert.Equal(Guest, SignIn);
        run.Until(() => PeerEngine.Instance.State == GameState.Connected);

        var other = new UserCredential("other", "secret");
        other.Save(UserCredentialId, UserCredentialSecret);
        run = viewer.StartReady();
        Assert.DoesNotContain(run.Asked, name => name is "CreateGuestUser" or "GameMetaDatas" || name.Contains('/'));
        Assert.Equal(other, SignIn);
    }

    [Fact]
    public void Settings_that_come_last_are_waited_for()
    {
        viewer.StartReady(); // later starts download no texts, and come to the bundles soon
        var run = viewer.Start();
        run.Slow.Add("SystemSettings");
        run.Until(() => run.Asked.Contains("GameAssetBundles"));
        // Nothing is asserted right after these frames. A start that went on without the settings
        // can show by an error, which fails the test on Dispose, or by never getting ready.
        run.Frame(60);
        run.AnswerLate();
        run.Until(() => StartedViewer.Console == "준비 완료.");
    }

    [Fact]
    public void The_game_keeps_its_language_when_the_viewer_has_run()
    {
        var game = viewer.Start(asViewer: false);
        game.App.Preferences.Set(PreferenceKeys.Language, "en");
        game.ComeToLobby();
        string english = Config.Dic["A01_TXT_037"];
        viewer.StartReady();
        // Without this check the last one would prove little: it shows that the viewer had put
        // other texts into the static Config.Dic in between.
        Assert.NotEqual(english, Config.Dic["A01_TXT_037"]);
        viewer.Start(asViewer: false).Until(IntroOperation.MainLobby);
        Assert.Equal(english, Config.Dic["A01_TXT_037"]);
    }

    [Fact]
    public void Game_data_that_is_old_or_damaged_is_downloaded_anew()
    {
        viewer.StartReady().App.Preferences.Set(GameMetaData, "-1");
        Assert.Contains("GameMetaDatas", viewer.StartReady().Asked);
        File.WriteAllText(Config.FN_GAME_DATA, "damaged");
        Assert.Contains("GameMetaDatas", viewer.StartReady().Asked);
        // RemoveAll returns how many it removed, so this checks that the damage was reported
        // exactly once, and also takes away the error that would fail the test on Dispose.
        Assert.Equal(1, viewer.Run.Errors.RemoveAll(error => error.StartsWith("GameData.json can't be used", StringComparison.Ordinal)));
    }

    /// <summary>
    /// The flags say whether the console ends with the refusal's number and whether the app wants
    /// to quit. A refused Login, for instance, quits without showing 77. The panel must stay hidden
    /// in every case.
    /// </summary>
    [Theory]
    [InlineData("SupportedLanguages", false, false)]
    [InlineData("ClientTextMetaDatas", true, false)]
    [InlineData("GameServers", true, true)]
    [InlineData("CreateGuestUser", false, false)]
    [InlineData("Login", false, true)]
    [InlineData("GameAssetBundles", true, true)]
    [InlineData("GameLogin", true, true)]
    [InlineData("GameMetaDatas", false, false)]
    public void A_refusal_stops_the_start(string command, bool isShown, bool quits)
    {
        var run = viewer.Start();
        run.Answers[command] = """{"result":77}""";
        run.Until(() => run.Errors.Count > 0);
        run.Frame(5);
        Assert.Equal((isShown, quits, false), (StartedViewer.Console.EndsWith("77", StringComparison.Ordinal), run.App.WantsToQuit, At("LeftTopPanel").Active));
        run.Errors.Clear();
    }

    [Fact]
    public void A_failed_download_is_tried_again_without_those_before_it()
    {
        var run = viewer.Start();
        run.Until(() => Config.VersionList != null);
        // The addresses can't be worked out before the version list is there, and the failing
        // answer must be set before the second bundle has been loaded.
        string first = Config.GetAssetBundleAddress(Config.VersionList[0]).Url, second = Config.GetAssetBundleAddress(Config.VersionList[1]).Url;
        run.Answers[second] = null;
        run.Until(() => run.Errors.Count == 3);
        Assert.StartsWith("m_www.errorm_www.error : ", StartedViewer.Console);
        run.Answers.Clear();
        run.Errors.Clear();
        run.Until(() => At("LeftTopPanel").Active);
        // The second bundle is asked for three times in vain, once per error, and a fourth time
        // with success, while the first isn't loaded again.
        Assert.Equal((1, 4), (run.Asked.Count(url => url == first), run.Asked.Count(url => url == second)));
    }
}
