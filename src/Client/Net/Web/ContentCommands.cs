using System.Text.Json.Nodes;

namespace Zererizoz.Client;

// What the auth server lists for the start scene: pictures, notices, offers, bundles and game servers.

public sealed class ImageResourcesASCommand() : AuthServerCommand<ImageResourcesASResponse>("ImageResources")
{
    public int LanguageId;
}

public sealed class ImageResourcesASResponse : CommandResponse
{
    public ImageResource[] ImageResources;

    protected override void HandleBody() => Config.ImageResourceList = [.. ImageResources];
}

public sealed class NoticesASCommand() : AuthServerCommand<NoticesASResponse>("Notices");

public sealed class NoticesASResponse : CommandResponse
{
    public sealed record Notice(string LinkUrl);

    public Notice[] Notices;
}

public sealed class FreeChargesASCommand() : AuthServerCommand<FreeChargesASResponse>("FreeCharges")
{
    public int LanguageId;
}

public sealed class FreeChargesASResponse : CommandResponse
{
    public FreeCharge[] FreeCharges;

    protected override void HandleBody() => Config.FreeChargeList = [.. FreeCharges];
}

public sealed class GameAssetBundlesASCommand() : AuthServerCommand<GameAssetBundlesASResponse>("GameAssetBundles");

public sealed class GameAssetBundlesASResponse : CommandResponse
{
    /// <summary>Objects with "isCommon", "fileName" and "android_ver", the version. Bundles of other languages need none.</summary>
    public JsonArray GameAssetBundles;

    /// <summary>The bundles for the player's language, each as folder, name and version with ` between them.</summary>
    public List<string> AssetBundleList { get; } = [];

    protected override void HandleBody()
    {
        foreach (var bundle in GameAssetBundles.Select(b => b.As<JsonObject>()))
        {
            string name = bundle.Get<string>("fileName");
            if (bundle.Get<bool>("isCommon") || name == Config.GetLanguageAssetBundleName())
                AssetBundleList.Add($"Android/`{name}`{bundle.Get<int>("android_ver")}");
        }
    }
}

public sealed class GameServersASCommand() : AuthServerCommand<GameServersASResponse>("GameServers");

public sealed class GameServersASResponse : CommandResponse
{
    public GameServerRegion[] GameServerRegions;
    public GameServerGroup[] GameServerGroups;
    public Server[] GameServers;
}

public sealed class GameServerInfoASCommand() : AuthServerCommand<GameServerInfoASResponse>("GameServerInfo")
{
    public int GameServerId;
}

public sealed class GameServerInfoASResponse : CommandResponse
{
    /// <summary>A server as the list has it, with "isTransUserEnabled" in place of the group.</summary>
    public JsonObject GameServer;

    public Server ServerInfo { get; private set; }

    protected override void HandleBody()
    {
        GameServer["groupId"] = 0;
        ServerInfo = GameServer.As<Server>();
        ServerInfo.IsTransUserEnabled = GameServer.Get<bool>("isTransUserEnabled");
    }
}
