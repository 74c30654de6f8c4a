using System.IO.Compression;
using System.Net.Sockets;
using System.Text;
using System.Text.Json.Nodes;
using Xunit;
using Zererizoz.LocalRealm;
using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

/// <summary>The way from a client's first question to its hero in the world, and what is refused on it.</summary>
public sealed class RoadTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("realm").FullName;
    readonly List<string> log = [];

    public void Dispose() => Directory.Delete(folder, recursive: true);

    string SaveFile => Path.Combine(folder, "saves", "accounts.json");

    /// <param name="fromOutside">reached over TCP and HTTP instead of memory.</param>
    Realm Open(bool fromOutside = false) => new(new()
    {
        Network = fromOutside ? new TcpNetwork() : new MemoryNetwork(), WebPort = fromOutside ? 0 : null,
        SaveFile = SaveFile, BundleFolder = folder, Log = log.Add, Warn = Assert.Fail, Time = new FrameClock(),
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_stranger_becomes_a_hero_in_the_town(bool fromOutside)
    {
        File.WriteAllText(Path.Combine(folder, "gui_pet"), "a bundle");
        File.WriteAllText(Path.Combine(folder, "res_en"), "English pictures");
        using var realm = Open(fromOutside);
        using var visitor = new Visitor(realm);

        // Before anybody signs in
        var version = visitor.Gate(new { cmd = "ZarudIvodVersion", platformId = 1, versionName = "3.2.65", buildNo = 269 });
        visitor.AuthUrl = (string)version["zarudIvodVersion"]["serverUrl"];
        Assert.Equal("AQAAAAA=", (string)visitor.Auth(new { cmd = "TrackingLocations" })["trackingLocations"]);
        Assert.True((bool)visitor.Auth(new { cmd = "IpCheck" })["enabled"]);
        var settings = visitor.Auth(new { cmd = "SystemSettings", storeType = "playstore" })["systemSettings"].AsArray()
            .ToDictionary(one => (string)one["name"], one => (string)one["value"]);
        Assert.Equal(("1.0.12", "N"), (settings["clientVersion"], settings["isMaintenance"]));
        int languageId = (int)visitor.Auth(new { cmd = "SupportedLanguages" })["defaultLanguageId"];
        var texts = new WPDClientTexts();
        texts.DeserializeFromBase64String(Unzip(visitor.Auth(new { cmd = "ClientTextMetaDatas", languageId })["clientTexts"]));
        Assert.Equal("Mercenary", texts.clientTexts.Single(text => text.name == "HERO_NAME_0001").value);

        var bundles = visitor.Auth(new { cmd = "GameAssetBundles" })["gameAssetBundles"].AsArray();
        Assert.Equal([("gui_pet", true), ("res_en", false)], bundles.Select(one => ((string)one["fileName"], (bool)one["isCommon"])));
        Assert.Equal("a bundle", Encoding.UTF8.GetString(visitor.Fetch(settings["assetBundleUrl"] + "Android/gui_pet").Data));

        // An account, a server and its game data
        var server = visitor.Auth(new { cmd = "GameServers" })["gameServers"][0];
        visitor.GameUrl = (string)server["apiUrl"];
        visitor.SignIn(visitor.Auth(new { cmd = "CreateGuestUser" }, secret: true));
        Assert.Empty(visitor.EnterGame()["accountHeros"].AsArray());
        var data = new WPDGameDatas();
        data.DeserializeFromBase64String(Unzip(visitor.Game(new { cmd = "GameMetaDatas", accessToken = visitor.AccessToken })["gameDatas"]));
        Assert.Equal(11, data.continents.Length);

        // A hero
        visitor.Connect($"{server["proxyGameServerIp"]}:{server["proxyGameServerPort"]}");
        int heroId = (int)visitor.CreateHero("Mirabel")["accountHero"]["accountHeroId"];
        var snapshot = visitor.Snapshot(heroId);
        GameDataTests.AssertComplete(snapshot, realm.Data.Texts);
        Assert.Equal(("Mirabel", 1), (snapshot.accountHero.name, snapshot.mainQuest.mainQuestId));
        Assert.Equal([6, 8, 9, 10, 11], snapshot.equipedGears.Select(gear => gear.slotId));
        Assert.All(snapshot.equipedGears, gear => Assert.True(gear.physicalOffense + gear.physicalDefense > 0));

        // Into the world
        visitor.Choose(heroId);
        var whereabouts = visitor.Send<MyAccountHeroInfoResponseBody>(new MyAccountHeroInfoCommandBody { accountHeroId = heroId });
        Assert.Equal(Continents.Town, whereabouts.Body.continentId);
        var entry = visitor.Send<HeroLoginResponseBody>(new HeroLoginCommandBody()).Body;
        Assert.Equal((heroId, "Mirabel"), (entry.myAccountHero.accountHeroId, entry.myAccountHero.name));
        Assert.Equal(snapshot.accountHero.hp, entry.myAccountHero.realMaxHP);
        Assert.Equal(0, visitor.Send<LastTaskInfoResponseBody>(new LastTaskInfoCommandBody()).Code);
        var time = visitor.Send<GetTimeResponseBody>(new GetTimeCommandBody()).Body.time;
        Assert.Equal(FrameClock.Start.DateTime, time);
        Assert.Empty(log);
    }

    static string Unzip(JsonNode packed)
    {
        using var zip = new GZipStream(new MemoryStream(Convert.FromBase64String((string)packed)), CompressionMode.Decompress);
        return new StreamReader(zip).ReadToEnd();
    }

    // --- What lasts ---

    [Fact]
    public void Accounts_and_heroes_outlive_the_realm()
    {
        JsonNode credentials;
        string token;
        WPDAccountHeroInfo before;
        int heroId;
        using (var realm = Open())
        using (var visitor = new Visitor(realm))
        {
            (credentials, heroId) = visitor.Play("Mirabel");
            before = visitor.Snapshot(heroId);
            token = visitor.AccessToken;
            int accountHeroId = (int)visitor.CreateHero("Shortlived")["accountHero"]["accountHeroId"];
            visitor.Game(new { cmd = "DeleteAccountHero", accessToken = visitor.AccessToken, accountHeroId });
        }
        string saved = File.ReadAllText(SaveFile);
        Assert.Contains((string)credentials["userId"], saved);
        Assert.DoesNotContain((string)credentials["userSecret"], saved);
        Assert.DoesNotContain(token, saved);

        using (var realm = Open())
        using (var visitor = new Visitor(realm) { AccessToken = token })
        {
            // Whoever was in play comes back without signing in.
            Assert.Equal("Mirabel", visitor.Snapshot(heroId).accountHero.name);
            Assert.Equal(1, (int)visitor.SignIn(credentials)["lastVirtualGameServerId"]);
            var entrance = visitor.EnterGame();
            Assert.Equal(heroId, (int)entrance["lastAccountHeroId"]);
            Assert.Equal("Mirabel", (string)Assert.Single(entrance["accountHeros"].AsArray())["name"]);
            Assert.Equal(5, entrance["accountHeroEquipedGears"].AsArray().Count);
            Assert.Equal(before.SerializeBase64String(), visitor.Snapshot(heroId).SerializeBase64String());
            // The number of the hero that is gone is never used again.
            Assert.Equal(heroId + 2, (int)visitor.CreateHero("Another")["accountHero"]["accountHeroId"]);
        }
    }

    [Fact]
    public void Whom_the_realm_has_forgotten_starts_anew_with_his_credentials()
    {
        using var realm = Open();
        using var visitor = new Visitor(realm);
        Assert.Equal(0, (int)visitor.SignIn(new JsonObject { ["userId"] = "somebody", ["userSecret"] = "secret" })["result"]);
        Assert.Equal(101, (int)visitor.SignIn(new JsonObject { ["userId"] = "somebody", ["userSecret"] = "a guess" })["result"]);
    }

    // --- What is refused ---

    [Fact]
    public void An_unknown_command_is_refused_and_never_answered_with_zeros()
    {
        const short name = short.MaxValue;
        using var realm = Open();
        using var visitor = new Visitor(realm);
        visitor.Play("Mirabel");
        var answer = visitor.Send(name, []);
        Assert.Equal((1, name, 0), (answer.Code, answer.Name, answer.Body.Length));
        Assert.Contains($"{name} isn't played", Assert.Single(log));
        Assert.Equal(1, (int)visitor.Game(new { cmd = "Conquer" })["result"]);
    }

    [Fact]
    public void Strangers_get_nothing_and_nobody_gets_what_is_another_s()
    {
        using var realm = Open();
        using Visitor owner = new(realm), thief = new(realm);
        int accountHeroId = owner.Play("Mirabel").HeroId;

        int Ask(string cmd) => (int)thief.Game(new { cmd, accessToken = thief.AccessToken, accountHeroId })["result"];
        thief.AccessToken = "made up";
        foreach (string command in new[] { "GameMetaDatas", "AccountHeroPacketInfo", "CreateAccountHero", "DeleteAccountHero" })
            Assert.Equal(101, Ask(command));
        thief.Connect(realm.LinkAddress);
        Assert.Equal(1, thief.Send<LoginResponseBody>(new LoginCommandBody { accessToken = thief.AccessToken }).Code);
        Assert.Equal(1, thief.Send<HeroLoginResponseBody>(new HeroLoginCommandBody()).Code);

        thief.Play("Robin");
        Assert.Equal(101, Ask("AccountHeroPacketInfo"));
        Assert.Equal(102, Ask("DeleteAccountHero"));
        Assert.Equal(1, thief.Send<ChangeHeroResponseBody>(new ChangeHeroCommandBody { targetAccountHeroId = accountHeroId }).Code);
    }

    [Theory]
    [InlineData("Mirabel", 1, 102)]
    [InlineData("mirabel", 1, 102)]
    [InlineData("M", 1, 103)]
    [InlineData("Two Words", 1, 103)]
    [InlineData("TheAdmin", 1, 103)]
    [InlineData("Newcomer", 4, 1)]
    [InlineData("Newcomer", -1, 1)]
    public void A_hero_needs_a_name_of_his_own_and_a_class(string name, int heroId, int result)
    {
        using var realm = Open();
        using var visitor = new Visitor(realm);
        visitor.Play("Mirabel");
        Assert.Equal(result, (int)visitor.CreateHero(name, heroId)["result"]);
        foreach (string other in new[] { "Second", "Third" }) Assert.Equal(0, (int)visitor.CreateHero(other)["result"]);
        Assert.Equal(101, (int)visitor.CreateHero("Fourth")["result"]);
    }

    [Fact]
    public void Whoever_signs_in_twice_plays_where_he_came_last()
    {
        using var realm = Open();
        using Visitor first = new(realm), second = new(realm);
        var (credentials, heroId) = first.Play("Mirabel");
        second.SignIn(credentials);
        second.Choose(heroId);
        first.Until(() => first.Events.Count > 0);
        Assert.Equal((short)ServerEventName.kEvent_UserLoginDuplicated, Assert.Single(first.Events).Parameters[0].AsInt16);
        Assert.Equal(1, first.Send<HeroLoginResponseBody>(new HeroLoginCommandBody()).Code);
        Assert.Equal(0, second.Send<HeroLoginResponseBody>(new HeroLoginCommandBody()).Code);
    }

    [Fact]
    public void A_game_hears_at_once_that_another_one_has_asked_for_its_hero()
    {
        using var realm = Open();
        using Visitor first = new(realm), second = new(realm);
        var (credentials, heroId) = first.Play("Mirabel");
        first.Send<HeroLoginResponseBody>(new HeroLoginCommandBody());
        first.Events.Clear();
        second.SignIn(credentials);
        second.Snapshot(heroId);
        first.Until(() => first.Events.Count > 0);
        Assert.Equal((short)ServerEventName.kEvent_UserLoginDuplicated, Assert.Single(first.Events).Parameters[0].AsInt16);
    }

    [Fact]
    public void Who_withdraws_is_gone()
    {
        using var realm = Open();
        using var visitor = new Visitor(realm);
        visitor.Play("Mirabel");
        Assert.Equal(0, visitor.Send<UserWithdrawalCheckResponseBody>(new UserWithdrawalCheckCommandBody()).Code);
        Assert.Equal(0, visitor.Send<UserWithdrawResponseBody>(new UserWithdrawCommandBody()).Code);
        Assert.Equal(101, (int)visitor.CreateHero("Second")["result"]);
        Assert.DoesNotContain("Mirabel", File.ReadAllText(SaveFile));
    }

    // --- Hostile requests ---

    [Theory]
    [InlineData("")]
    [InlineData("[]")]
    [InlineData("{}")]
    [InlineData("""{"cmd":7}""")]
    [InlineData("""{"cmd":"CreateAccountHero"}""")]
    [InlineData("\0\uffff{")]
    [InlineData("""{"cmd":"\ud800"}""")]
    [InlineData("""{"\ud800":7}""")]
    public void Nonsense_to_a_web_server_is_an_error_and_no_more(string request)
    {
        using var realm = Open();
        using var visitor = new Visitor(realm);
        foreach (string url in new[] { realm.Web.GateAddress, realm.Web.GameAddress, realm.Web.AuthAddress })
            Assert.Equal(1, (int)JsonNode.Parse(visitor.Post(url, request))["result"]);
        Assert.NotEmpty(log);
    }

    [Theory]
    [InlineData("saves/accounts.json")]
    [InlineData("Android/../saves/accounts.json")]
    [InlineData("")]
    public void Only_bundles_leave_the_bundle_folder(string path)
    {
        using var realm = Open();
        using var visitor = new Visitor(realm);
        visitor.Play("Mirabel");
        Assert.True(File.Exists(SaveFile));
        Assert.Equal(404, visitor.Fetch(realm.Web.BundleAddress + path).Status);
    }

    [Fact]
    public void A_request_of_any_length_doesn_t_fill_the_memory()
    {
        using var realm = Open(fromOutside: true);
        using var visitor = new Visitor(realm);
        Assert.Equal(413, visitor.Fetch(realm.Web.GameAddress, new byte[16 << 20]).Status);
        visitor.Play("Mirabel");
    }

    [Fact]
    public async Task Visitors_of_the_web_hold_up_no_frame()
    {
        const int visitors = 5;
        using var door = new HttpDoor(0);
        using var http = new HttpClient();
        Task[] calls = [.. Enumerable.Range(0, visitors).Select(_ => http.GetAsync(door.Address + "gate"))];
        int answered = 0;
        while (answered < visitors)
        {
            int before = answered;
            door.Service((_, _) =>
            {
                answered++;
                Thread.Sleep(100); // in which the others come in
                return WebAnswer.Text("");
            });
            Assert.InRange(answered - before, 0, 1);
        }
        await Task.WhenAll(calls);
    }

    [Fact]
    public void Long_ids_are_not_kept()
    {
        using var realm = Open();
        using var visitor = new Visitor(realm);
        foreach (string service in (string[])["google", "facebook", "apple", "rirarovev"])
        {
            string cmd = $"Create{char.ToUpperInvariant(service[0])}{service[1..]}User";
            var command = new JsonObject { ["cmd"] = cmd, [service + "UserId"] = new string('7', 500_000) };
            Assert.Equal(1, (int)visitor.Auth(command, secret: service != "apple")["result"]);
        }
        visitor.Play("Mirabel");
        Assert.InRange(new FileInfo(SaveFile).Length, 1, 100_000);
    }

    [Fact]
    public void Slow_visitors_give_way_to_new_ones()
    {
        using var realm = Open(fromOutside: true);
        var door = new Uri(realm.Web.GateAddress);
        var slow = Enumerable.Range(0, 150).Select(_ => new TcpClient(door.Host, door.Port)).ToArray();
        foreach (var one in slow)
            one.GetStream().Write(Encoding.ASCII.GetBytes($"POST /gate HTTP/1.1\r\nHost: {door.Authority}\r\nContent-Length: 2\r\n\r\n{{"));
        Assert.Equal("HTTP/1.1 408", new StreamReader(slow[0].GetStream()).ReadLine()[..12]); // so all have come in
        using var visitor = new Visitor(realm);
        visitor.Play("Mirabel");
        foreach (var one in slow) one.Dispose();
    }

    [Fact]
    public void A_realm_inside_the_game_lets_in_only_the_browser()
    {
        using var realm = new Realm(new() { WebPort = 0, Time = new FrameClock(), Warn = Assert.Fail });
        using var browser = new Visitor(realm);
        Assert.Equal(200, browser.Fetch(realm.Web.PageAddress + "terms").Status);
        Assert.Equal(404, browser.Fetch(realm.Web.PageAddress.Replace("pages/", "gate"), "{}"u8.ToArray()).Status);
    }

    [Fact]
    public void Nonsense_on_the_link_harms_nobody()
    {
        using var realm = Open();
        using var visitor = new Visitor(realm);
        visitor.Play("Mirabel");
        Assert.Equal(1, visitor.Send((short)ClientCommandName.kCommand_ChangeHero, [1, 2]).Code);
        Assert.Equal(1, visitor.Send(-1, [255]).Code);
        visitor.Operate(0, []);
        visitor.Operate(1, new() { [0] = (short)-5, [1] = new byte[] { 1 } });
        visitor.Operate(99, new() { [0] = (short)6 });
        Assert.Equal(0, visitor.Send<HeroLoginResponseBody>(new HeroLoginCommandBody()).Code);
    }
}
