using System.Text.Json.Nodes;

namespace Zererizoz.Client;

/// <summary>Asks the gate whether this build may play, and for the way in.</summary>
public sealed class ZarudIvodVersionGateServerCommand() : GateServerCommand<ZarudIvodVersionGateServerResponse>("ZarudIvodVersion")
{
    public int PlatformId;
    public string VersionName;
    public int BuildNo;

    public static ZarudIvodVersionGateServerCommand ForThisBuild() =>
        new() { PlatformId = (int)Config.PlatformID, VersionName = Config.VersionName, BuildNo = Config.VersionCode };
}

public sealed class ZarudIvodVersionGateServerResponse : GateServerResponse
{
    public const int UpdateNeeded = 101;

    /// <summary>Of the set of servers that this build belongs to.</summary>
    public string Name { get; private set; }

    /// <summary>The auth server for this build.</summary>
    public string ServerUrl { get; private set; }

    /// <summary>Where to get the build that is needed.</summary>
    public string DownloadUrl { get; private set; }

    protected override void HandleBody()
    {
        if (Result == UpdateNeeded) DownloadUrl = Content.Get<string>("downloadUrl");
        else
        {
            var servers = Content.Get<JsonObject>("zarudIvodVersion");
            (Name, ServerUrl) = (servers.Get<string>("name"), servers.Get<string>("serverUrl"));
        }
    }
}
