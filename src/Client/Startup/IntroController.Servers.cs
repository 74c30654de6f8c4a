namespace Zererizoz.Client;

// The game servers, and which one the player enters.
public sealed partial class IntroController
{
    /// <summary>The player chose the server in this scene.</summary>
    bool hasChosen;

    public IReadOnlyList<GameServerRegion> GameServerRegionList { get; private set; } = [];
    public List<GameServerGroup> GameServerGroupList { get; private set; } = [];
    public List<Server> ServerList { get; private set; } = [];
    public Server SelectedServer { get; private set; }

    /// <summary>The account was on the selected server before. Otherwise the player has to look at the list first.</summary>
    public bool IsServerKnown
    {
        get => Preferences.Has(PreferenceKeys.FirstLogin);
        private set
        {
            if (value) Preferences.Set(PreferenceKeys.FirstLogin, 1);
            else Preferences.Delete(PreferenceKeys.FirstLogin);
            Preferences.Save();
        }
    }

    IEnumerator<Wait> GetServerList()
    {
        if (!IsOnline()) yield break;
        var list = Sent(new GameServersASCommand());
        yield return list;
        if (IsFatal(list, Config.Dic["A01_BTN_016"])) yield break;

        GameServerRegionList = list.Response.GameServerRegions;
        GameServerGroupList = [.. list.Response.GameServerGroups];
        ServerList = [.. list.Response.GameServers];
        IsServerKnown = true;
        if (ServerList.Count == 0)
        {
            view.ReTry(Config.Dic["A01_TXT_080"]);
            yield break;
        }
        Config.SendTrackEvent("Complete_SplashScreen");
        view.Init();
        if (IsFirstVisit) view.IntroMovie_Open();
        else AuthenticateUser();
    }

    /// <summary>Shows the list as it is by now.</summary>
    public void OpenServerListPopup()
    {
        if (!IsOnline()) return;
        view.SimpleLoading_Open();
        Begin(RefreshServers());
    }

    IEnumerator<Wait> RefreshServers()
    {
        var list = Sent(new GameServersASCommand());
        yield return list;
        if (IsFatal(list, Config.Dic["A01_BTN_016"])) yield break;
        foreach (var server in list.Response.GameServers) Update(server);
        view.SimpleLoading_Close();
        view.Server_OpenPopup();
    }

    void Update(Server server)
    {
        int index = ServerList.FindIndex(known => known.VirtualGameServerId == server.VirtualGameServerId);
        if (index < 0) ServerList.Add(server);
        else ServerList[index] = server;
        if (SelectedServer?.VirtualGameServerId == server.VirtualGameServerId) SelectedServer = server;
    }

    /// <summary>The server that the account was on last. Who has none gets one, and is shown the list before the game starts.</summary>
    void PreselectServer(int lastVirtualId)
    {
        var last = ServerList.Find(server => server.VirtualGameServerId == lastVirtualId);
        if (last != null) GroupOf(last)?.LastVirtualGameServerId = lastVirtualId;
        IsServerKnown = last != null;
        hasChosen = false;
        Select(last ?? (lastVirtualId < 1 ? ServerList.Find(server => server.Recommendable) : null) ?? ServerList[^1]);
    }

    /// <summary>The player's choice.</summary>
    public void SelectServer(int virtualId)
    {
        Select(ServerList.Find(server => server.VirtualGameServerId == virtualId));
        if (GroupOf(SelectedServer) is { } group) Config.ServiceCode = Config.ConvertServiceCode(group.ServiceCode);
        hasChosen = true;
        view.Server_SetServerText(SelectedServer);
        view.Server_Close();
    }

    void Select(Server server)
    {
        SelectedServer = server;
        currentUser?.LastVirtualGameServer = server.VirtualGameServerId;
        Config.SelectedVirtualServerId = server.VirtualGameServerId;
        Config.SelectedServerId = server.GameServerId;
        Config.SelectedServerName = server.ServerName;
        Config.SelectedServerTimeZone = server.TimeZone;
        Config.SelectedServerOpenTime = server.OpenTime;
        Config.BeforeHandCreateable = server.BeforeHandCreateable;
        Config.IsWorldCupServer = server.IsWorldCup;
        if (GroupOf(server) is not { } group) return;
        Config.SelectedServerGroupName = group.Name;
        Config.SelectedServerRegionName = GameServerRegionList.FirstOrDefault(region => region.RegionId == group.RegionId)?.Name;
    }

    GameServerGroup GroupOf(Server server) => GameServerGroupList.Find(group => group.GroupId == server.GroupId);

    bool IsOnline()
    {
        if (App.Current.Web.IsReachable(Config.AuthServerApiUrl)) return true;
        view.Alert(Config.Dic["A01_TXT_080"], Config.Dic["A01_BTN_019"], App.Current.Quit);
        return false;
    }

    // --- Called by name only ---

    /// <summary>Enters the server that the auth server names. Only this way the game learns whether accounts may move there.</summary>
    public void GetGameServerInfo() => Begin(EnterNamedServer());

    IEnumerator<Wait> EnterNamedServer()
    {
        var info = Sent(new GameServerInfoASCommand());
        yield return info;
        if (HasFailed(info)) yield break;
        SelectedServer = info.Response.ServerInfo;
        Begin(GameServerLogin());
    }

    /// <summary>Nothing reads the answer; <see cref="RirarovevServer"/> is what it lists.</summary>
    public static void UpdateRirarovevServerList()
    {
        Log.Info("[Native] GetServerList");
        new ServerListNACommand().Run();
    }
}
