using System.Text.Json.Nodes;
using static Zererizoz.Client.PreferenceKeys;

namespace Zererizoz.Client;

/// <summary>
/// Takes the viewer from an empty scene to a usable one: gate, texts, a guest's sign-in, bundles and game data. Each answer
/// begins the next step. The viewer asks nobody anything, so a failure stops it where it is, or ends the program.
/// </summary>
public sealed class CharacterMonitorController : ViewController
{
    readonly CharacterMonitor view;
    readonly UserCredential credential = UserCredential.Load(UserCredentialId, UserCredentialSecret);
    readonly UserCredential guestCredential = UserCredential.Load(GuestUserCredentialId, GuestUserCredentialSecret);
    Server[] servers;
    User user;
    JsonObject loginReply;

    public CharacterMonitorController(CharacterMonitor view) : base(view)
    {
        this.view = view;
        // The viewer's texts are Korean whatever the player's are, so the game must never find them in its cache.
        Config.NameCacheFiles(texts: "ViewerTexts.json");
        AskDevice();
    }

    public Server SelectedServer { get; private set; }

    // --- Asking ---

    /// <param name="failed">gets the reason, once the command's trace is in the log.</param>
    static void Ask<T>(T command, Action<T> succeeded, Action<string> failed = null) where T : JsonCommand => command.Run(() =>
    {
        if (command.IsAllOK)
        {
            succeeded(command);
            return;
        }
        Log.Error(command.Trace());
        failed?.Invoke(command.IsOK ? $"{command.FailureName} : result {command.Response.Result}" : command.Error.Message);
    });

    void Quit(string reason)
    {
        view.LogError(reason);
        App.Current.Quit();
    }

    // --- The way to the auth server ---

    void AskDevice() => Ask(new AuthServerInfoNACommand(), device =>
    {
        Config.TakeBuild(device.Response);
        AskVersion();
    }, view.LogError);

    void AskVersion() => Ask(new NativeClientInfoNACommand(), client =>
    {
        (Config.VersionName, Config.VersionCode) = (client.Response.VersionName, client.Response.BuildNo);
        EnterGate();
    }, view.LogError);

    void EnterGate() => Ask(ZarudIvodVersionGateServerCommand.ForThisBuild(), gate =>
    {
        Config.AuthServerApiUrl = gate.Response.ServerUrl;
        GetSystemSettings();
        GetSupportedLanguage();
    }, view.LogError);

    // --- At the auth server ---

    /// <summary>Nothing waits for the settings.</summary>
    static void GetSystemSettings() => Ask(new SystemSettingsASCommand(), _ => { }, Log.Info);

    void GetSupportedLanguage()
    {
        Config.Language = "ko";
        Ask(new SupportedLanguageASCommand(), _ => GetClientTexts(), Log.Info);
    }

    void GetClientTexts() => Ask(new ClientTextsASCommand { LanguageId = Config.LanguageId }, _ => GetServerList(), view.LogError);

    void GetServerList() => Ask(new GameServersASCommand(), list =>
    {
        servers = list.Response.GameServers;
        if (servers.Length == 0) Quit("There is no game server.");
        else Init();
    }, Quit);

    /// <summary>The viewer is always the device's guest.</summary>
    void Init()
    {
        if (guestCredential != null) Login(guestCredential);
        else Ask(new CreateGuestUserASCommand(), guest => Login(new(guest.Response.UserId, guest.Response.UserSecret)));
    }

    void Login(UserCredential guest)
    {
        var login = new LoginASCommand { UserId = guest.UserId, UserSecret = guest.UserSecret, LanguageId = Config.LanguageId };
        Ask(login, _ => OnSignedIn(guest, login.Response), _ => App.Current.Quit());
        login.Finished += view.GetAssetBundleList;
    }

    void OnSignedIn(UserCredential guest, LoginASResponse account)
    {
        user = new()
        {
            userType = AccountKind.Guest, userId = guest.UserId, accessToken = account.AccessToken, LastVirtualGameServer = account.LastVirtualGameServerId,
        };
        // A player who is signed in to the game stays so.
        if (credential == null) guest.Save(UserCredentialId, UserCredentialSecret);
        guest.Save(GuestUserCredentialId, GuestUserCredentialSecret);
        SelectedServer = Array.Find(servers, server => server.VirtualGameServerId == user.LastVirtualGameServer) ?? servers[0];
        view.LogDebug("OnInit_LoginASCommand_Finished");
    }

    public void GetGameAssetBundleList() => Ask(new GameAssetBundlesASCommand(), list =>
    {
        Config.VersionList = list.Response.AssetBundleList;
        view.LogDebug("GameAssetBundlesASCommand_Finished");
        view.StartDownloadBundles();
    }, Quit);

    // --- At the game server ---

    public void GameServerLogin()
    {
        Config.GameServerApiUrl = SelectedServer.ApiUrl;
        PeerEngine.Instance.ServerAddress = $"{SelectedServer.ProxyServerIp}:{SelectedServer.ProxyServerPort}";
        Ask(new LoginGSCommand { UserAccessToken = user.accessToken }, login =>
        {
            loginReply = login.Response.Content;
            // Such a reply has neither a token nor the data's version.
            if (login.Response.IsMaintenance) view.LogError(Config.Dic["A01_TXT_043"]);
            else GetGameData();
        }, Quit);
    }

    /// <summary>The viewer and the game share the cache of the game data.</summary>
    void GetGameData()
    {
        var preferences = App.Current.Preferences;
        string kept = preferences.GetText(GameMetaData), version = $"{Config.GameEnvSetting.MetaDataVersion}";
        Log.Info(kept);
        if (kept == version && TextCache.TryLoad(Config.FN_GAME_DATA, record => ParseGameData(GameDataLoad.Decode(record))))
        {
            Log.Info($"{App.Current.DataFolder}/GameData.json 파일이 로드되었습니다.");
            ParseCharacterData();
            DoAfterGameServerLogin();
            return;
        }
        Ask(new GameDataGSCommand { GameAccessToken = Config.AccessToken }, data =>
        {
            ParseGameData(data.Response.GameData);
            ParseCharacterData();
            preferences.Set(GameMetaData, version);
            preferences.Save();
            DoAfterGameServerLogin();
        });
    }

    static void ParseGameData(WPDGameDatas gameData) => new GameDataLoad(gameData, Config, isForViewer: true).Run();

    void ParseCharacterData() => IntroController.ParseCharacterData(loginReply);

    /// <summary>The link is opened, and nothing is ever sent on it.</summary>
    void DoAfterGameServerLogin()
    {
        view.Initialize();
        PeerEngine.Instance.Initialize();
    }
}
