/*
 * Runs the client's web commands against a web server played by the test, and checks what is sent,
 * how a reply is judged and what it leaves in Running.Config. The constructor points both API
 * addresses at that server, whose handler notes the call in `calls` and passes it to the `server`
 * delegate. Ask sets the delegate, runs a command and plays two frames, so its caller gets a
 * finished command; the tests of a timeout and a broken connection set it and play the frames
 * themselves. Request then shows the latest body sent, which `cipher` deciphers where it went to
 * the auth server.
 */
using System.Text;
using Xunit;
using Zererizoz.Engine;

namespace Zererizoz.Client.Tests;

/// <summary>
/// xUnit makes a new instance for each test and each row of a theory, so the app, the noted calls
/// and the delegate start afresh.
/// </summary>
public sealed class WebCommandTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor's body, so the App exists when FileOf asks
    /// App.Current for the data folder.
    /// </summary>
    readonly App app = new();
    readonly List<WebCall> calls = [];
    readonly AuthCipher cipher = new();
    /// <summary>
    /// Has to be set before a command runs, since the handler calls it without a null check.
    /// </summary>
    Action<WebCall> server;

    public WebCommandTests()
    {
        (Running.Config.AuthServerApiUrl, Running.Config.GameServerApiUrl) = ("http://auth/", "http://game/");
        (Running.Config.FN_CLIENT_TEXTS, Running.Config.FN_GAME_DATA) = (FileOf("texts"), FileOf("data"));
        // Both addresses set above begin with this prefix, so one handler gets the calls to either
        // server.
        app.Web.Serve("http://", call =>
        {
            // Noted before it is answered, so a test can also answer or inspect the call later
            // through calls[^1].
            calls.Add(call);
            server(call);
        });
    }

    public void Dispose()
    {
        app.Dispose();
        cipher.Dispose();
    }

    static string FileOf(string name) => Path.Combine(App.Current.DataFolder, name);

    string Request => Encoding.UTF8.GetString(calls[^1].Body);

    /// <summary>Runs a command to its end.</summary>
    T Ask<T>(T command, string answer) where T : JsonCommand
    {
        server = call => call.Answer(answer);
        command.Run();
        // Even a reply that is given at once may not end the command inside Run; callers can count
        // on it being unfinished until frames have passed.
        Assert.False(command.IsDone);
        app.Frame(1 / 60f);
        app.Frame(1 / 60f);
        Assert.True(command.IsDone);
        return command;
    }

    // --- The ways in which a command ends ---

    [Theory]
    [InlineData("""{"result":0,"enabled":true}""", CommandResult.OK, true, null)]
    [InlineData("""{"result":0,"enabled":false,"errMsg":null}""", CommandResult.OK, true, null)]
    [InlineData("""{"result":105,"errMsg":"closed"}""", CommandResult.OK, false, "IpCheckASResponse Error")]
    [InlineData("""{"result":0}""", CommandResult.Error, true, "IpCheckASCommand Error")]
    [InlineData("""{"result":0,"enabled":1}""", CommandResult.Error, true, "IpCheckASCommand Error")]
    [InlineData("""{"enabled":true}""", CommandResult.Error, true, "IpCheckASCommand Error")]
    [InlineData("""[]""", CommandResult.Error, true, "IpCheckASCommand Error")]
    [InlineData("<html>", CommandResult.Error, true, "IpCheckASCommand Error")]
    public void A_reply_is_read_or_it_isn_t(string reply, CommandResult result, bool agreed, string failure)
    {
        var command = Ask(new IpCheckASCommand(), reply);
        // Response.IsOK stays true for replies that can't be read, even for <html>, so it doesn't
        // prove success by itself. A refusal such as 105 is the reverse: the command ends with OK,
        // though "enabled" is missing, and the response disagrees.
        Assert.Equal((result, agreed, failure), (command.Result, command.Response.IsOK, command.FailureName));
        Assert.Equal(failure == null, command.IsAllOK);
        // Error belongs to the command's own failure. A refusal by the server leaves it null and
        // shows in FailureName, which then names the response instead of the command.
        Assert.Equal(result == CommandResult.Error, command.Error != null);
        if (!agreed) Assert.Equal((105, "closed"), (command.Response.Result, command.Response.ErrorMessage));
    }

    [Fact]
    public void A_command_without_an_answer_ends_when_its_time_is_up()
    {
        // The limit is a text in seconds: after nine frames of 1 s the command still runs, and the
        // tenth ends it.
        Running.Config.SystemSettingList["clientTimeoutLimit"] = "10";
        var command = new IpInfoASCommand();
        int finished = 0;
        command.Finished += () => finished++;
        server = _ => { };
        command.Run();
        // A command that is under way can't be started a second time.
        Assert.Throws<InvalidOperationException>(command.Run);
        for (int second = 0; second < 9; second++) app.Frame(1);
        // IsAllOK is already true while the command runs, so it means something only once IsDone
        // is true.
        Assert.Equal((CommandStatus.Running, true), (command.Status, command.IsAllOK));
        app.Frame(1);
        Assert.Equal((CommandResult.Timeout, "Timeout.", null), (command.Result, command.Error.Message, command.Response));
        Assert.True(calls[^1].IsAborted);

        // An answer after the timeout changes nothing: Finished isn't raised again and the result
        // stays Timeout.
        calls[^1].Answer("""{"result":0,"ipAddress":"","countryCode":""}""");
        app.Frame(1);
        Assert.Equal((1, CommandResult.Timeout), (finished, command.Result));
    }

    [Fact]
    public void A_broken_connection_is_told_with_its_error()
    {
        server = call => call.Fail("no route");
        var command = new IpInfoASCommand();
        command.Run();
        app.Frame(1);
        app.Frame(1);
        Assert.Equal((CommandResult.WebError, "no route", null), (command.Result, command.Error.Message, command.Response));
    }

    // --- The auth server's cipher ---

    [Fact]
    public void Requests_to_the_auth_server_are_enciphered_and_so_are_its_replies_with_credentials()
    {
        // Both texts come from another program's AES.
        Ask(new IpInfoASCommand(), "{}");
        // The reply {} doesn't matter here, as Ask only needs the command to end. The exact
        // comparison holds because the same request enciphers to the same text each time; a
        // changed key order in the JSON would break it too.
        Assert.Equal("CJVF972VgrVQvx0RxCIILLvG0ngHNSHXTiTj6UiqtWI=", Request);
        var command = Ask(new CreateGuestUserASCommand(), "ENaWnIwTX+JT0MesCUXWpJP/MAnzveXTbuotJt53/Gfeel9lBpEACOtLAYHporGgFtev7AbsJI6Ze9efdDx2FQ==");
        Assert.Equal(("u1", "비밀"), (command.Response.UserId, command.Response.UserSecret));

        // This command expects an enciphered reply, so readable JSON is an error and leaves no
        // response at all. The Apple command below accepts the very same text.
        var garbled = Ask(new CreateGuestUserASCommand(), """{"result":0,"userId":"u1","userSecret":"s"}""");
        Assert.Equal((CommandResult.Error, null), (garbled.Result, garbled.Response));
        Assert.True(Ask(new CreateAppleUserASCommand(), """{"result":0,"userId":"u1","userSecret":"s"}""").IsAllOK);
    }

    [Fact]
    public void What_a_login_sends_and_keeps()
    {
        var login = Ask(new LoginASCommand { UserId = "u1", UserSecret = "hidden-1", LanguageId = 11, TimeZone = "+09:00" }, cipher.Encipher("""
            {"result":0,"userType":1,"accessToken":"hidden-2","lastVirtualGameServerId":7,"userId":"u1","userSecret":"hidden-1",
             "serviceRelocated":false,"userGameServers":[{"virtualGameServerId":7}],
             "userGameServerLasts":[{"groupId":3,"virtualGameServerId":6},{"groupId":3,"virtualGameServerId":7}]}
            """));
        Assert.Equal("""{"cmd":"Login","userId":"u1","userSecret":"hidden-1","languageId":11,"timezone":"+09:00"}""", cipher.Decipher(Request));
        // Both entries of group 3 are kept in the order of the reply, so index 1 is server 7.
        Assert.Equal(("hidden-2", 7), (login.Response.AccessToken, login.Response.UserGameServerLasts[1].VirtualGameServerId));
        Assert.Contains("\"accessToken\":\"***\"", login.Trace());
        // The secret sent and the token received both begin with "hidden", so one check covers
        // request and reply in the trace.
        Assert.DoesNotContain("hidden", login.Trace());
    }

    // --- What replies bring about ---

    [Fact]
    public void Downloaded_texts_are_loaded_and_cached()
    {
        // The spaces around " A01 " and "Hello " test the trimming of both keys and values.
        var texts = new WPDClientTexts { clientTexts = [new() { name = " A01 ", value = "Hello " }, new() { name = "A02", value = "é 한" }] };
        string record = Convert.ToBase64String(Bytes(texts));
        Assert.True(Ask(new ClientTextsASCommand(), $$"""{"result":0,"clientTexts":"{{PackedText.ZipToBase64(record)}}"}""").IsAllOK);
        Assert.Equal(new() { ["A01"] = "Hello", ["A02"] = "é 한" }, Running.Config.Dic);
        // The cache holds the Base64 record as it was before zipping, not the text that came in
        // the reply.
        Assert.Equal(record, TextCache.Read(Running.Config.FN_CLIENT_TEXTS));

        // One key twice: nothing is left half-filled, and the cache keeps the good texts.
        texts.clientTexts[1].name = "A01";
        // The first name is still " A01 ", so the two keys clash only after trimming.
        string twice = PackedText.ZipToBase64(Convert.ToBase64String(Bytes(texts)));
        Assert.False(Ask(new ClientTextsASCommand(), $$"""{"result":0,"clientTexts":"{{twice}}"}""").IsOK);
        // The texts loaded by the first command are gone as well, so after a failure the good ones
        // exist only in the cache.
        Assert.Empty(Running.Config.Dic);
        Assert.Equal(record, TextCache.Read(Running.Config.FN_CLIENT_TEXTS));
    }

    static byte[] Bytes(Wire.WireRecord record)
    {
        var writer = new Wire.PacketWriter();
        record.Serialize(writer);
        return writer.ToArray();
    }

    [Fact]
    public void Settings_are_replaced_once_there_are_new_ones()
    {
        var config = Running.Config;
        config.PlatformID = EnPlatformID.ONESTORE;
        config.SystemSettingList["old"] = "1";
        Assert.False(Ask(new SystemSettingsASCommand(), """{"result":0}""").IsOK);
        Assert.Equal("""{"cmd":"SystemSettings","storeType":"onestore"}""", cipher.Decipher(Request));
        // A reply without the list fails before the old settings are touched. With a list, the new
        // settings replace the old ones and aren't merged with them: "old" disappears below.
        Assert.Equal(["old"], config.SystemSettingList.Keys);
        Assert.True(Ask(new SystemSettingsASCommand(), """{"result":0,"systemSettings":[{"name":"a","value":"b"}]}""").IsOK);
        Assert.Equal(["a"], config.SystemSettingList.Keys);
    }

    [Fact]
    public void Only_tracking_points_of_the_own_platform_count()
    {
        var point = new WPDTrackingLocation { locationId = "Login ", aosTrackingId = "a", iosTrackingId = " i", commonTrackingId = "c" };
        // Unlike the client texts, this record travels as plain Base64, without zipping.
        string record = Convert.ToBase64String(Bytes(new WPDTrackingLocations { trackingLocations = [point] }));
        Running.Config.PlatformID = EnPlatformID.IOS;
        Assert.True(Ask(new TrackingLocationsASCommand(), $$"""{"result":0,"trackingLocations":"{{record}}"}""").IsAllOK);
        // On iOS " i" is taken and trimmed, "a" is dropped, and the common id is kept beside it.
        Assert.Equal([new("Login", "i", "c", false)], Running.Config.TrackingLocationList);
    }

    [Fact]
    public void Bundles_of_other_languages_are_left_out()
    {
        var bundles = Ask(new GameAssetBundlesASCommand(), """
            {"result":0,"gameAssetBundles":[{"isCommon":true,"fileName":"gui_pet","android_ver":12},
             {"isCommon":false,"fileName":"res_ko"},{"isCommon":false,"fileName":"res_en","android_ver":3}]}
            """);
        // An entry joins platform, file name and that platform's version: gui_pet with android_ver
        // 12 gives Android/`gui_pet`12. Common bundles stay whatever the language.
        Assert.Equal(["Android/`gui_pet`12", "Android/`res_en`3"], bundles.Response.AssetBundleList);
    }

    /// <summary>
    /// Has no outer braces, so that each test can add the keys in which a listed server and a
    /// single one differ.
    /// </summary>
    const string ServerKeys = """
        "virtualGameServerId":7,"gameServerId":3,"name":"Aren","apiUrl":"http://game/","proxyGameServerIp":"10.0.0.1","proxyGameServerPort":4530,
        "isMaintenance":false,"stateCode":2,"displayNo":7,"pkEnabled":true,"timeZone":"+09:00","recommendDisplayNo":1,"recommendable":true,
        "openTime":"2024-01-01","currentUserCount":5,"heroCreateEnabled":true,"beforehandCreateable":false,"isWorldcup":false
        """;

    [Fact]
    public void A_server_comes_alone_or_in_a_list()
    {
        string list = """
            {"result":0,"gameServerRegions":[],"gameServers":[{KEYS,"groupId":4}],
             "gameServerGroups":[{"groupId":4,"name":"A","regionId":1,"serviceCode":6,"recommendServerAuto":true,
                                  "recommendServerConditionType":1,"isAccessRestriction":false,"accessAllowed":true}]}
            """;
        var servers = Ask(new GameServersASCommand(), list.Replace("KEYS", ServerKeys)).Response;
        var listed = Assert.Single(servers.GameServers);
        // isTransUserEnabled is missing from the list's server and is read as false, so it is
        // optional there.
        Assert.Equal((4, "Aren", 4530, false), (listed.GroupId, listed.ServerName, listed.ProxyServerPort, listed.IsTransUserEnabled));
        Assert.Equal(-1, servers.GameServerGroups[0].LastVirtualGameServerId);
        // With stateCode renamed, a required key is missing, and one such server makes the whole
        // reply fail.
        Assert.False(Ask(new GameServersASCommand(), list.Replace("KEYS", ServerKeys.Replace("stateCode", "state"))).IsOK);

        var alone = Ask(new GameServerInfoASCommand(), """{"result":0,"gameServer":{KEYS,"isTransUserEnabled":true}}""".Replace("KEYS", ServerKeys))
            .Response.ServerInfo;
        // A server that comes alone names no group, which leaves GroupId at 0.
        Assert.Equal((0, 7, true), (alone.GroupId, alone.VirtualGameServerId, alone.IsTransUserEnabled));
    }

    [Fact]
    public void The_game_login_keeps_what_came_before_an_error_and_nothing_during_maintenance()
    {
        var config = Running.Config;
        config.AccessToken = "old";
        var login = Ask(new LoginGSCommand { UserAccessToken = "t", VirtualGameServerId = 7 }, """{"result":0,"isMaintenance":true}""");
        // Requests to the game server go out as readable JSON, so nothing is deciphered here.
        Assert.Equal("""{"cmd":"GameLogin","userAccessToken":"t","virtualGameServerId":7}""", Request);
        // Maintenance counts as success although the token is missing, so callers must look at
        // IsMaintenance before they rely on the login.
        Assert.Equal((true, true, "old"), (login.IsAllOK, login.Response.IsMaintenance, config.AccessToken));

        // Left without its closing brace, so that each use below can end it with or without
        // gameEnvSetting.
        const string reply =
            """{"result":0,"isMaintenance":false,"gameAccessToken":"new","lastAccountHeroId":12,"accountId":"9","serverTime":"2024-05-01 13:45:00 +09:00" """;
        Assert.False(Ask(new LoginGSCommand(), reply + "}").IsOK);
        // The token is stored before the missing gameEnvSetting is noticed, so a failed login has
        // already replaced "old" with "new".
        Assert.Equal(("new", null), (config.AccessToken, config.GameEnvSetting));
        Assert.True(Ask(new LoginGSCommand(), reply + ""","gameEnvSetting":{"metaDataVersion":41}}""").IsOK);
        Assert.Equal(("9", 41), (config.AccountId, config.GameEnvSetting.MetaDataVersion));
    }
}
